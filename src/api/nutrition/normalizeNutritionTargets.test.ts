import { DEFAULT_TARGETS, normalizeNutritionTargets } from './normalizeNutritionTargets';

const general = { ...DEFAULT_TARGETS, note: null, setByCoach: false, coachName: null, isDefault: true };

test.each<[unknown, object]>([
  [null, {}],
  [7, {}],
  [{}, {}],
  [
    { calories: '1800', proteinG: 0, carbsG: Number.NaN, fatG: -5, isDefault: false },
    { proteinG: 0, isDefault: false },
  ],
  [{ calories: 0, proteinG: 120 }, { proteinG: 120 }],
  [
    { calories: 2150.5, setByCoach: true, coach: { fullName: ' ' }, note: ' Eat early ' },
    { calories: 2150.5, setByCoach: true, note: 'Eat early', isDefault: false },
  ],
  [{ setByCoach: 'true', coach: { fullName: 'Meera' }, note: ' ' }, {}],
])('targets sent as %j', (sent, expected) =>
  expect(normalizeNutritionTargets(sent)).toEqual({ ...general, ...expected }),
);
