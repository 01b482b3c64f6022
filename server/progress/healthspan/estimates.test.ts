import assert from 'node:assert/strict';
import { test } from 'node:test';
import { estimatesFrom, type KnownHealth } from './estimates';

/** Told and measured everything. */
const KNOWN: KnownHealth = {
  age: 55,
  gender: 'male',
  waistCm: 90,
  restingHr: 60,
  bmi: 28,
  vo2max: null,
  pressure: { systolic: 140, diastolic: 88, readings: 3 },
  conditions: { heart: false, diabetes: false },
  answers: {
    smoking: 'former',
    bpMedication: false,
    activity: { frequency: 'two_three_weekly', intensity: 'breathless', duration: 'over_60' },
  },
};
const { answers } = KNOWN;
const NOBODY: KnownHealth = {
  ...KNOWN,
  age: null,
  gender: null,
  waistCm: null,
  restingHr: null,
  bmi: null,
  pressure: null,
  conditions: null,
  answers: {},
};
const WATCH = { value: 42, at: '2026-03-01T06:30:00.000Z' };

test('each estimate names what it lacks, and says so where its model fits nobody like the member', () => {
  const heart = 'blood_pressure height_weight smoking';
  const cases: [string, Partial<KnownHealth>, fitness: string, heart: string, risk: string][] = [
    ['all told', {}, 'ready', 'ready', 'ready'],
    [
      'new',
      NOBODY,
      'age sex waist resting_hr activity',
      `age sex ${heart} bp_medication health_answers`,
      `age sex ${heart}`,
    ],
    [
      'new, with a watch',
      { ...NOBODY, vo2max: WATCH },
      'age sex',
      `age sex ${heart} bp_medication health_answers`,
      `age sex ${heart}`,
    ],
    [
      'only age and sex told, with a watch',
      { ...NOBODY, age: 55, gender: 'female', vo2max: WATCH },
      'ready',
      `${heart} bp_medication health_answers`,
      heart,
    ],
    ['neither man nor woman', { gender: 'other' }, 'sex', 'sex', 'sex'],
    ['no date of birth', { age: null }, 'age', 'age', 'age'],
    ['no tape', { waistCm: null }, 'waist', 'ready', 'ready'],
    ['conditions not told', { conditions: null }, 'ready', 'health_answers', 'ready'],
    [
      'medicine not told',
      { answers: { ...answers, bpMedication: undefined } },
      'ready',
      'bp_medication',
      'ready',
    ],
    ['smoking not told', { answers: { ...answers, smoking: undefined } }, 'ready', 'smoking', 'smoking'],
    [
      'never exercises',
      { answers: { ...answers, activity: { frequency: 'never', intensity: null, duration: null } } },
      'ready',
      'ready',
      'ready',
    ],
    [
      'a heart condition',
      { conditions: { heart: true, diabetes: true } },
      'ready',
      'heart_condition',
      'heart_condition',
    ],
    [
      'a heart condition, little else told',
      { ...NOBODY, conditions: { heart: true, diabetes: false } },
      'age sex waist resting_hr activity',
      'heart_condition',
      'heart_condition',
    ],
    ['19', { age: 19 }, 'out_of_range', 'out_of_range', 'out_of_range'],
    ['20', { age: 20 }, 'ready', 'out_of_range', 'out_of_range'],
    [
      '29, hardly anything told',
      { ...NOBODY, age: 29 },
      'sex waist resting_hr activity',
      'out_of_range',
      'out_of_range',
    ],
    ['30', { age: 30 }, 'ready', 'ready', 'out_of_range'],
    ['40', { age: 40 }, 'ready', 'ready', 'ready'],
    ['74', { age: 74 }, 'ready', 'ready', 'ready'],
    ['75', { age: 75 }, 'ready', 'out_of_range', 'out_of_range'],
    ['90', { age: 90 }, 'ready', 'out_of_range', 'out_of_range'],
    ['91, with a watch', { age: 91, vo2max: WATCH }, 'out_of_range', 'out_of_range', 'out_of_range'],
  ];
  for (const [name, changes, ...expected] of cases) {
    const { fitness, heart, risk } = estimatesFrom({ ...KNOWN, ...changes });
    const found = [fitness, heart, risk].map(({ status, missing }) =>
      status === 'missing_inputs' ? missing.join(' ') : status,
    );
    assert.deepEqual(found, expected, name);
    const figures = [fitness.fitnessAge, heart.heartAge, risk.riskPct];
    assert.deepEqual(
      figures.map((figure) => figure !== null),
      found.map((status) => status === 'ready'),
      name,
    );
    assert.equal(fitness.vo2max === null, fitness.fitnessAge === null, name);
  }
});

test('figures are sent as they are shown, and what drives a heart age agrees with them', () => {
  const pressure = { systolic: 125.4, diastolic: 79.5, readings: 2 };
  const close = estimatesFrom({ ...KNOWN, waistCm: 88.94, restingHr: 61.5, bmi: 22.54, pressure });
  assert.deepEqual(close.fitness.inputs, { waistCm: 88.9, restingHr: 62, paIndex: 5 });
  assert.deepEqual(close.heart.inputs, {
    systolic: 125,
    diastolic: 80,
    bpReadings: 2,
    bmi: 22.5,
    smoker: false,
    bpTreated: false,
    diabetes: false,
  });
  assert.deepEqual(close.heart.drivers, []);

  const { heart, risk } = estimatesFrom({
    ...KNOWN,
    answers: { ...answers, smoking: 'current', bpMedication: true },
    conditions: { heart: false, diabetes: true },
  });
  assert.deepEqual(heart.drivers, ['blood_pressure', 'bp_medication', 'bmi', 'smoking', 'diabetes']);
  assert.deepEqual([risk.riskPct, risk.band, risk.diabetesNotIncluded], [11, '10-20', true]);

  const { fitness } = estimatesFrom({ ...KNOWN, age: 40, vo2max: WATCH });
  const { fitnessAge, vo2max, vo2Source, vo2At } = fitness;
  assert.deepEqual([fitnessAge, vo2max, vo2Source, vo2At], [57, 42, 'measured', WATCH.at]);
});
