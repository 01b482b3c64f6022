import assert from 'node:assert/strict';
import { test } from 'node:test';
import { type Body, dailyTargets } from './dailyTargets';

const man: Body = {
  gender: 'male',
  age: 30,
  heightCm: 178,
  weightKg: 75,
  targetWeightKg: null,
  goals: ['Stay Active'],
  level: 'intermediate',
  daysPerWeek: 3,
  sessionMinutes: 60,
};
const smallWoman: Body = { ...man, gender: 'female', age: 60, heightCm: 150, weightKg: 45 };

test('targets cover what the body uses, and what its weight is to do', () => {
  assert.deepEqual(dailyTargets(man), { calories: 2540, proteinG: 90, carbsG: 385, fatG: 71 });

  const cases: [string, Partial<Body>, number][] = [
    ['loses weight', { goals: ['Lose Weight'] }, 2160],
    ['loses weight and builds muscle', { goals: ['Lose Weight', 'Build Muscle'] }, 2280],
    ['builds muscle', { goals: ['Build Muscle'] }, 2790],
    ['weighs what was aimed for', { goals: ['Lose Weight'], targetWeightKg: 75 }, 2540],
    ['weighs too little, and aims for more', { weightKg: 55, targetWeightKg: 62 }, 2450],
    ['weighs too little, and aims for nothing', { weightKg: 55 }, 2220],
    ['trains regularly, and did not say on how many days', { daysPerWeek: null }, 2580],
  ];
  for (const [name, change, calories] of cases) {
    assert.equal(dailyTargets({ ...man, ...change })?.calories, calories, name);
  }
});

test('nobody is told to eat too little', () => {
  assert.equal(dailyTargets({ ...smallWoman, goals: ['Lose Weight'] })?.calories, 1200);
  for (const [weightKg, targetWeightKg, isHelped] of [
    [55, null, false],
    [61, null, false],
    [62, null, true],
    [65, 60, true],
    [65, 55, false],
    [80, 55, true],
  ] as const) {
    const body = { ...man, weightKg, targetWeightKg };
    const [toLose, toStay] = [['Lose Weight'], []].map((goals) => dailyTargets({ ...body, goals })!.calories);
    assert.equal(toLose! < toStay!, isHelped, `from ${weightKg} to ${targetWeightKg} kg`);
  }
  // Fat tissue needs no protein.
  assert.equal(dailyTargets({ ...man, weightKg: 140, heightCm: 170, goals: ['Lose Weight'] })?.proteinG, 101);
});

test('no targets are made up for children or without a height', () => {
  assert.equal(dailyTargets({ ...man, age: 17 }), null);
  assert.equal(dailyTargets({ ...man, heightCm: null }), null);
});
