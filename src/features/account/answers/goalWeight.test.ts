import type { WeightUnit } from '../../../lib/measures/weight';
import { goalWeightText, readGoalWeight } from './goalWeight';

test.each<[string, WeightUnit, number | null | string]>([
  ['72,5', 'kg', 72.5],
  ['72.5 kg', 'kg', 72.5],
  [' ', 'kg', null],
  ['light', 'kg', 'ui.more.myGoals.goalWeightErrorKg'],
  ['19.9', 'kg', 'ui.more.myGoals.goalWeightErrorKg'],
  ['400', 'kg', 400],
  ['44.5', 'lb', 20.18],
  ['44', 'lb', 'ui.more.myGoals.goalWeightErrorLb'],
  ['881.9', 'lb', 'ui.more.myGoals.goalWeightErrorLb'],
])('the goal "%s" in %s is read as %p', (text, unit, expected) =>
  expect(Object.values(readGoalWeight(text, unit))).toEqual([expected]),
);

test('a goal left as it is shown is left as it was', () => {
  expect(goalWeightText(70, 'lb')).toBe('154.3');
  expect(readGoalWeight('154.3', 'lb', 70)).toEqual({});
  expect([goalWeightText(70, 'kg'), goalWeightText(null, 'kg')]).toEqual(['70', '']);
});
