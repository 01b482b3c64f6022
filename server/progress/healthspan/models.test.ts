import assert from 'node:assert/strict';
import { test } from 'node:test';
import { activityIndex, estimateVo2max, fitnessAgeOf } from './fitnessAge';
import { heartAgeOf } from './heartAge';
import { heartRiskOf, riskBand } from './heartRisk';
import type { Sex } from './sex';

/** Its index is 15. */
const ACTIVE = { frequency: 'two_three_weekly', intensity: 'breathless', duration: 'over_60' } as const;

test('fitness: the published formula and averages give VO₂max and the age that goes with it', () => {
  const body = { waistCm: 90, restingHr: 60, activity: ACTIVE };
  assert.equal(estimateVo2max('male', { age: 40, ...body }).toFixed(1), '49.3');
  const slimmer = { age: 34, waistCm: 78, restingHr: 62, activity: ACTIVE };
  assert.equal(estimateVo2max('female', slimmer).toFixed(1), '42.0');

  const indices = [
    ACTIVE,
    { frequency: 'almost_daily', intensity: 'near_exhaustion', duration: 'from_30_to_60' },
    { frequency: 'weekly', intensity: 'breathless', duration: 'under_15' },
    { frequency: 'less_than_weekly', intensity: 'near_exhaustion', duration: 'over_60' },
    { frequency: 'almost_daily', intensity: 'easy', duration: 'over_60' },
    { frequency: 'never', intensity: null, duration: null },
  ] as const;
  assert.deepEqual(indices.map(activityIndex), [15, 45, 5, 0, 0, 0]);

  const ages: [Sex, number, string][] = [
    ['male', 49.31, '35'],
    ['female', 42.05, '28'],
    ['male', 49.1, '35'],
    ['male', 35.3, '75'],
    // On the outer lines, and beyond them.
    ['male', 57.04, '20'],
    ['male', 57.1, 'under 20'],
    ['female', 28, '76'],
    ['female', 24.2, '90'],
    ['female', 24, 'over 90'],
  ];
  for (const [sex, vo2max, expected] of ages) {
    const { years, bound } = fitnessAgeOf(sex, vo2max);
    assert.equal(`${bound ?? ''} ${Math.round(years)}`.trim(), expected, `${sex} ${vo2max}`);
  }
});

test('heart age: an ideal heart is as old as its member, and none is older than 100', () => {
  const plain = { isTreated: false, smokes: false, hasDiabetes: false };
  const heavy = { age: 55, bmi: 30, systolic: 140, ...plain };
  const worst = { age: 74, bmi: 45, systolic: 200, isTreated: true, smokes: true, hasDiabetes: true };
  const cases: [Sex, Parameters<typeof heartAgeOf>[1], number][] = [
    ['male', heavy, 63],
    ['female', heavy, 65],
    ['male', { ...heavy, bmi: 22.5, systolic: 125 }, 55],
    ['female', { ...heavy, bmi: 22.5, systolic: 125 }, 55],
    ['male', worst, 100],
    ['female', worst, 100],
  ];
  for (const [sex, heart, expected] of cases) assert.equal(Math.round(heartAgeOf(sex, heart)), expected);
  for (const harm of [{ isTreated: true }, { smokes: true }, { hasDiabetes: true }]) {
    assert.ok(heartAgeOf('female', { ...heavy, ...harm }) > heartAgeOf('female', heavy));
  }
});

test('risk: the chart’s people have the chart’s risk', () => {
  const cases: [Sex, Parameters<typeof heartRiskOf>[1], number, string][] = [
    ['male', { age: 55, systolic: 140, bmi: 28, smokes: true }, 11, '10-20'],
    ['female', { age: 62, systolic: 150, bmi: 30, smokes: true }, 15, '10-20'],
    ['female', { age: 55, systolic: 140, bmi: 28, smokes: false }, 5, '5-10'],
  ];
  for (const [sex, person, percent, band] of cases) {
    const rounded = Math.round(heartRiskOf(sex, person));
    assert.deepEqual([rounded, riskBand(rounded)], [percent, band]);
  }
  assert.deepEqual([4, 9, 19, 20, 29, 30].map(riskBand), ['<5', '5-10', '10-20', '20-30', '20-30', '>=30']);
});
