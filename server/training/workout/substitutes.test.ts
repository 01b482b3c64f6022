import assert from 'node:assert/strict';
import { test } from 'node:test';
import { exerciseById } from '../../content/exerciseCatalogue';
import { anybody } from '../testTrainee';
import { EQUIPMENT_AT } from './equipment';
import { alternativesFor } from './substitutes';
import type { Trainee } from './trainee';

/* biome-ignore format: read it as a table */
const SWAPS: [who: string, exerciseId: string, trainee: Partial<Trainee>, offered: RegExp, kept: RegExp][] = [
  ['whose run hurts', 'easy-run', {}, /Easy Walk.*Bike/, /Jump|Hop|Jack|Mountain/],
  ['whose run hurts, far from a gym', 'easy-run', { equipment: EQUIPMENT_AT.none_travel }, /Easy Walk/, /Bike|Rowing/],
  ['with a heart condition', 'sit-to-stand', { conditions: ['Heart Condition'] }, /Bodyweight Squat/, /Single-Leg|Pause|Bulgarian/],
  ['of 70 who trains hard', 'sit-to-stand', { age: 70, level: 'advanced' }, /Bodyweight Squat/, /Single-Leg|Pause|Bulgarian/],
  ['who trains hard', 'sit-to-stand', { level: 'advanced' }, /Single-Leg/, /Curl/],
];

test("whoever swaps an exercise is offered what does the same and doesn't harm them", () => {
  for (const [who, exerciseId, trainee, offered, kept] of SWAPS) {
    const others = alternativesFor(exerciseById.get(exerciseId)!, { ...anybody, ...trainee });
    const names = others.map(({ name }) => name).join();
    assert.match(names, offered, who);
    assert.doesNotMatch(names, kept, who);
  }
});
