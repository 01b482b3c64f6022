import assert from 'node:assert/strict';
import { test } from 'node:test';
import { EXERCISES } from './exerciseCatalogue';
import type { CatalogueExercise, Strain } from './exercises/exercise';

type Demand = [what: string, isIn: (exercise: CatalogueExercise) => boolean, strains: Strain[]];

const says = (words: RegExp) => (exercise: CatalogueExercise) => words.test(exercise.instructions.join(' '));
const isCalled = (words: RegExp) => (exercise: CatalogueExercise) => words.test(exercise.name);

/* biome-ignore format: read it as a table */
const DEMANDS: Demand[] = [
  ['jumping, hopping and running', isCalled(/Jump|Hop|Run$/), ['Knees', 'Ankles', 'Hips', 'Core/Back', 'Head', 'Heart']],
  ['walking and standing on one leg', isCalled(/Walk|Carry|^March|Leg Stand|Leg Swings|Step/), ['Ankles']],
  ['squats and lunges', ({ movement, id }) => ['squat', 'lunge'].includes(movement) && id !== 'sit-to-stand', ['Knees', 'Ankles', 'Hips']],
  ['kneeling', says(/\b(kneel|all fours)\b/i), ['Knees']],
  ['a weight in the hands', ({ equipment }) => ['Barbell', 'Dumbbell', 'Kettlebell'].includes(equipment), ['Wrists']],
  ['a bar from the rack', ({ equipment, needsGym }) => equipment === 'Barbell' && needsGym === true, ['Head', 'Heart']],
  ['a weight above the head', isCalled(/Overhead|Shoulder Press/), ['Shoulders', 'Head']],
  ['leaning on straight arms', says(/push-up position/), ['Shoulders', 'Wrists']],
  ['the head held low', says(/head (hang|towards the floor)|forehead on the mat/), ['Head']],
  ['bending the back to its end', says(/round your back|lower back get longer|Breathe into your back/), ['Core/Back']],
];

for (const [what, isIn, strains] of DEMANDS) {
  test(`exercises agree on what ${what} strains`, () => {
    const alike = EXERCISES.filter(isIn);
    assert.ok(alike.length > 1);
    const lacking = alike.flatMap(({ id, strains: named }) =>
      strains.filter((strain) => !named.includes(strain)).map((strain) => `${id}: ${strain}`),
    );
    assert.deepEqual(lacking, []);
  });
}
