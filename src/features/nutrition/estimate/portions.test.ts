import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { applyLanguagePreference, fetchTexts } from '../../../i18n/translate';
import type { PortionUnit } from '../../../lib/nutrition/portionUnits';
import { convertAmount, formatAmount, portionText, rescale, shortPortion, unitOptions } from './portions';

jest.mock('../../../i18n/catalogueLoaders', () => ({
  catalogueLoaders: { hi: async () => ({ default: jest.requireActual('../../../i18n/catalogues/hi.json') }) },
}));

const dal: FoodEstimateItem = {
  name: 'Dal',
  amount: 1,
  unit: 'katori',
  grams: 150,
  calories: 100,
  proteinG: 6,
  carbsG: 14,
  fatG: 2,
};
/** Puffed seeds. */
const makhana = { ...dal, name: 'Makhana', grams: 12, calories: 42 };
const bigRoti = { ...dal, amount: 2, unit: 'roti', grams: 120 };

test.each<[number, string, string]>([
  [0.5, 'katori', '½'],
  [1.5, 'katori', '1½'],
  [2.25, 'bowl', '2¼'],
  [1.874, 'cup', '1¾'],
  [1.875, 'cup', '2'],
  [0.1, 'cup', '0'],
  [0.125, 'cup', '¼'],
  [0.1 + 0.2 + 0.7, 'piece', '1'],
  [0.5, 'g', '1'],
  [37.4, 'ml', '37'],
])('%d %s reads %s', (amount, unit, text) => expect(formatAmount(amount, unit)).toBe(text));

test.each([
  [0.5, 'bowl', '½ bowl'],
  [1, 'slice', '1 slice'],
  [1.5, 'bowl', '1½ bowls'],
  [150, 'g', '150 g'],
  [2, 'plate', '2 plate'], // the app has no word for it
])('a portion of %d %s reads %s', (amount, unit, text) => expect(portionText(amount, unit)).toBe(text));

test.each<[number, PortionUnit, english: string, hindi: string]>([
  [0.5, 'katori', '½ katori', '½ कटोरी'],
  [1.5, 'cup', '1½ cup', '1½ कप'],
  [2, 'roti', '2', '2'],
  [50, 'g', '50', '50'],
])('on a button, %d %s reads %j, in Hindi %j', async (amount, unit, english, hindi) => {
  expect(shortPortion(amount, unit)).toBe(english);
  await fetchTexts('hi');
  applyLanguagePreference('hi');
  expect(shortPortion(amount, unit)).toBe(hindi);
  applyLanguagePreference();
});

test.each<[string, PortionUnit[]]>([
  ['tsp', ['katori', 'bowl', 'cup', 'tbsp', 'g']],
  ['ml', ['glass', 'cup', 'ml']],
  ['slice', ['slice', 'g']],
  ['plate', ['piece', 'g']],
])('a food counted in %s is offered %j', (unit, offered) => {
  expect(unitOptions({ amount: 1, unit })).toEqual(offered);
});

test.each<[Partial<FoodEstimateItem>, PortionUnit, number]>([
  [{}, 'g', 150],
  [{ amount: 1.5, grams: 225 }, 'katori', 1.5],
  [{ amount: 100, unit: 'g', grams: 100 }, 'tbsp', 7],
  [{ grams: 1 }, 'bowl', 0.5],
  [{ amount: 2, unit: 'roti', grams: 120 }, 'roti', 2],
  [{ amount: 2, grams: 24 }, 'bowl', 1],
  [{ grams: 0 }, 'katori', 0.5],
  [{ grams: 0, unit: 'g', amount: 0 }, 'g', 1],
  [{ grams: 0, unit: 'piece' }, 'piece', 1],
])('%j comes to an amount in %s', (change, unit, amount) => {
  expect(convertAmount({ ...dal, ...change }, unit)).toBe(amount);
});

test('a portion scales all that a food has, by its own weight', () => {
  expect(rescale(dal, { amount: 1.5, unit: 'katori' })).toEqual({
    ...dal,
    amount: 1.5,
    grams: 225,
    calories: 150,
    proteinG: 9,
    carbsG: 21,
    fatG: 3,
  });
  expect(rescale(dal, { amount: 1, unit: 'bowl' })).toMatchObject({ grams: 250, calories: 167 });
  expect(rescale(bigRoti, { amount: 3, unit: 'roti' }).grams).toBe(180);
  expect(rescale(makhana, { amount: 1, unit: 'bowl' })).toMatchObject({ grams: 20, calories: 70 });
  expect(rescale(makhana, { amount: 30, unit: 'g' }).calories).toBe(105);
  const alt = { name: 'Sambar', question: 'Which?', calories: 80, proteinG: 3, carbsG: 11, fatG: 1 };
  const whole = { ...dal, fiberG: 3.3, micros: { iron: 1.11 }, alt };
  expect(rescale(whole, { amount: 75, unit: 'g' })).toMatchObject({
    fiberG: 1.65,
    micros: { iron: 0.56 },
    alt: { ...alt, calories: 40, proteinG: 2, carbsG: 6, fatG: 1 },
  });
  expect(rescale({ ...whole, grams: 0 }, { amount: 2, unit: 'katori' })).toMatchObject({
    calories: 0,
    fiberG: 0,
  });
});
