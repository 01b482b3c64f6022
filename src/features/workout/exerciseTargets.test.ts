import { translate } from '../../i18n/translate';
import type { ExerciseTargets } from '../../lib/training/targetsOf';
import { fromUnit, prescription, rirHint, sectionFormatKey, targetValue, toUnit } from './exerciseTargets';

test.each<[Partial<ExerciseTargets>, string, string]>([
  [{ targetReps: 8, targetRepsMax: 12 }, '3 × 8–12 reps', '8–12'],
  [{ targetReps: 10, targetRepsMax: 10 }, '3 × 10 reps', '10'],
  [{ targetSeconds: 30 }, '3 × 30 sec', '30 sec'],
  // The unit goes by the low end, and both ends are rounded before they are compared.
  [{ targetSeconds: 119, targetSecondsMax: 150 }, '3 × 119–150 sec', '119–150 sec'],
  [{ targetSeconds: 120, targetSecondsMax: 130 }, '3 × 2 min', '2 min'],
  [{ targetSeconds: 150 }, '3 × 3 min', '3 min'],
  [{ targetReps: 12, targetSeconds: 0 }, '3 × 12 reps', '12'],
])('%j reads %s', (targets, line, value) => {
  const target = { targetSets: 3, targetReps: 1, ...targets };
  expect([prescription(target, translate), targetValue(target, translate)]).toEqual([line, value]);
});

test('times turn into the unit shown and back', () => {
  expect([toUnit(89, 'min'), toUnit(90, 'min'), fromUnit(2, 'min'), fromUnit(45.4, 'sec')]).toEqual([
    1, 2, 120, 45,
  ]);
});

test('a hint asks for good repetitions left, and only where somebody set them', () => {
  const target = { targetSets: 3, targetReps: 8 };
  expect(rirHint({ ...target, targetRir: 2 }, translate)).toBe('Stop each set with 2 good reps left');
  expect(rirHint({ ...target, targetRir: 0, targetRirMax: 1 }, translate)).toBe(
    'Stop each set with 0–1 good rep left',
  );
  expect(rirHint({ ...target, targetRirMax: 2 }, translate)).toBeNull();
});

test('a format that this version does not know counts as straight sets', () => {
  expect(
    [sectionFormatKey('giant'), sectionFormatKey('pyramid'), sectionFormatKey()].map((key) => translate(key)),
  ).toEqual(['Giant set', 'Straight sets', 'Straight sets']);
});
