import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import {
  formatNutrientAmount,
  mealNutrients,
  percentOfDaily,
  renameDescription,
  renamedFood,
  resolveItems,
} from './nutrientMaths';

const dal: FoodEstimateItem = {
  name: 'Dal',
  amount: 1.5,
  unit: 'katori',
  grams: 225,
  calories: 150,
  proteinG: 9,
  carbsG: 20,
  fatG: 4,
  fiberG: 0.333,
  micros: { iron: 1.1, sodium: 200 },
  alt: { name: 'Sambar', question: 'Dal or sambar?', calories: 120, proteinG: 5, carbsG: 18, fatG: 3 },
};
const { fiberG, micros, alt, ...plain } = dal;

test.each([
  [0, '0'],
  [0.004, '0'],
  [0.125, '0.13'],
  [0.995, '1'],
  [2.25, '2.3'],
  [9.96, '10'],
  [10.5, '11'],
  [1300, '1300'],
])('an amount of %d reads %s', (amount, text) => expect(formatNutrientAmount(amount)).toBe(text));

test('percents of a day are whole', () => {
  expect([2310, 2312].map((amount) => percentOfDaily(amount, 2300))).toEqual([100, 101]);
});

test('a meal adds up what its foods have figures for', () => {
  expect(mealNutrients([])).toMatchObject({ calories: 0, fiberG: null, micros: null, foodCount: 0 });
  const unread = { ...plain, micros: { iron: null } as unknown as Record<string, number> };
  expect(mealNutrients([unread])).toMatchObject({ fiberG: null, micros: null, foodsWithMicros: 1 });
  expect(mealNutrients([dal, plain, dal])).toEqual({
    calories: 450,
    proteinG: 27,
    carbsG: 60,
    fatG: 12,
    fiberG: 0.66,
    micros: { iron: 2.2, sodium: 400 },
    foodsWithMicros: 2,
    foodCount: 3,
  });
});

test("the other thing that a food may be takes its place without the first one's vitamins", () => {
  const foods = resolveItems([dal, dal, plain, dal], ['alt', 'removed', 'alt']);
  expect(foods).toEqual([
    { ...plain, name: 'Sambar', calories: 120, proteinG: 5, carbsG: 18, fatG: 3 },
    plain,
    { ...plain, fiberG, micros },
  ]);
});

test('a new name keeps the figures or takes fresh ones, and whose food it was', () => {
  expect(renamedFood(dal, ` ${'x'.repeat(100)}`)).toEqual({ ...plain, fiberG, micros, name: 'x'.repeat(80) });
  const fresh = { ...dal, name: 'Moong', calories: 180, added: 'ai' as const };
  expect(renamedFood(dal, 'Moong dal', fresh)).not.toHaveProperty('added');
  expect(renamedFood({ ...dal, added: 'manual' }, 'Moong dal', fresh)).toEqual({
    ...plain,
    fiberG,
    micros,
    name: 'Moong dal',
    calories: 180,
    added: 'ai',
  });
});

test('a food is asked for again in the portion on the screen', () => {
  expect(renameDescription(' moong dal ', dal)).toBe('1.5 katori moong dal (about 225 g)');
  expect(renameDescription('milk', { ...dal, amount: 250, unit: 'ml' })).toBe('250 ml milk');
  expect(renameDescription('x'.repeat(200), dal)).toHaveLength(120);
});
