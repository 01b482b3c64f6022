import type { MealLog } from '../../../api/nutrition/mealLogs';
import { complianceFor, dayCompliance } from './compliance';
import { mealChange, mealForm } from './mealForm';
import { monthBalance } from './monthBalance';

test.each([
  [0, 2000, 'none'],
  [1599, 2000, 'under'],
  [1600, 2000, 'close'],
  [1799, 2000, 'close'],
  [1800, 2000, 'perfect'],
  [2200, 2000, 'perfect'],
  [2201, 2000, 'close'],
  [2400, 2000, 'close'],
  [2401, 2000, 'over'],
  [2090, 1900, 'perfect'],
  [2091, 1900, 'close'],
])('%i of %i kcal: %s', (calories, target, band) => {
  expect(complianceFor(calories, target)).toBe(band);
});

test.each([
  [0, 'none', 'none'],
  [1500, 'inProgress', 'under'],
  [1700, 'inProgress', 'close'],
  [1900, 'perfect', 'perfect'],
  [2300, 'close', 'close'],
  [2500, 'over', 'over'],
])('%i of 2000 kcal is %s today and %s on any other day', (calories, today, later) => {
  expect(dayCompliance(calories, 2000, true)).toBe(today);
  expect(dayCompliance(calories, 2000, false)).toBe(later);
});

test('the balance leaves out today in progress, and days without calories', () => {
  const day = (date: string, calories: number, mealCount = 3) => ({ date, calories, mealCount });
  const days = [
    day('2026-03-01', 2000),
    day('2026-03-02', 1000),
    day('2026-03-03', 0),
    day('2026-03-04', 0, 0),
    day('2026-03-05', 900),
  ];
  const { bands, ...balance } = monthBalance(days, 2000, '2026-03-05');
  expect([...bands.values()]).toEqual(['perfect', 'under', 'none', 'inProgress']);
  expect(balance).toEqual({
    counts: { perfect: 1, close: 0, under: 1, over: 0 },
    countedDays: 2,
    averageCalories: 1500,
  });
  expect(monthBalance(days.slice(4), 2000, '2026-03-05').averageCalories).toBeNull();
});

const meal: MealLog = {
  id: 'm1',
  name: 'Poha',
  mealType: 'breakfast',
  calories: 250,
  proteinG: 12.5,
  carbsG: null,
  fatG: null,
  loggedAt: '2026-03-05T03:00:00Z',
  source: 'manual',
};

test.each([
  ['nothing typed', {}, {}],
  ['grams that stay unknown', { carbsG: ' ', name: 'Poha with peas' }, { name: 'Poha with peas' }],
  ['grams given at last', { carbsG: '40', fatG: '0' }, { carbsG: 40, fatG: 0 }],
  ['an emptied field', { calories: '', proteinG: '' }, { calories: 0, proteinG: 0 }],
  ['a comma', { proteinG: '13,5' }, { proteinG: 13.5 }],
  ['a comma between thousands', { calories: '1,000' }, { calories: 1000 }],
  ['the same number written otherwise', { proteinG: '12.50', calories: '250.4' }, {}],
  ['half a calorie', { calories: '250.5' }, { calories: 251 }],
  ['another meal of the day', { mealType: 'snack' as const }, { mealType: 'snack' }],
  ['a blank name', { name: '  ' }, 'nameRequired'],
  ['less than nothing', { fatG: '-5' }, 'valuesInvalid'],
  ['no number', { calories: '2OO' }, 'valuesInvalid'],
])('editing a meal: %s', (_, typed, change) => {
  expect(mealChange(meal, { ...mealForm(meal), ...typed })).toEqual(change);
});

test('what was sent without an answer is sent again, also to have it as it was', () => {
  expect(mealChange(meal, mealForm(meal), { name: 'Upma', carbsG: 40 })).toEqual({ name: 'Poha', carbsG: 0 });
});
