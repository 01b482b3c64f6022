import type { PortionUnit } from '../../../lib/nutrition/portionUnits';
import { EMPTY_FOOD, type ManualFoodTexts, manualFood, parseNumber } from './manualFood';

test.each([
  ['1,5', 1.5],
  ['0,125', 0.125],
  ['1,250.5', 1250.5],
  [' 12 ', 12],
  ['0', 0],
  ['', null],
  ['-3', null],
  ['8 g', null],
  ['1e999', null],
])('%j reads as %p', (text, value) => expect(parseNumber(text)).toBe(value));

const ghee = { ...EMPTY_FOOD, name: ' Ghee ', calories: '120' };
const fault = (name: string) => ({ faultKey: `ui.components.addFoodSheet.${name}` });

test.each<[Partial<ManualFoodTexts>, PortionUnit, object]>([
  [{ name: ' ', amount: '0' }, 'g', {}],
  [{ amount: '0' }, 'g', fault('needAmount')],
  [{ amount: '5001' }, 'ml', fault('needAmount')],
  [{ amount: '51' }, 'katori', fault('needAmount')],
  [{ amount: '2' }, 'piece', fault('needGrams')],
  [{ amount: '50' }, 'bowl', fault('needGrams')],
  [{ calories: '' }, 'g', fault('needCalories')],
  [{ fibre: '200.01' }, 'g', fault('tooLarge')],
  [{ protein: '501' }, 'g', fault('tooLarge')],
])('%j in %s is no food yet', (texts, unit, expected) => {
  expect(manualFood({ ...ghee, ...texts }, unit)).toEqual(expected);
});

test('a typed food takes the usual weight of its unit, and only the figures that were typed', () => {
  const typed = { ...ghee, amount: '1,5', grams: 'much', calories: '0', fat: '13.6', carbs: '-2' };
  expect(manualFood(typed, 'katori')).toEqual({
    food: {
      name: 'Ghee',
      amount: 1.5,
      unit: 'katori',
      grams: 225,
      calories: 0,
      proteinG: 0,
      carbsG: 0,
      fatG: 14,
      added: 'manual',
    },
  });
  expect(manualFood({ ...typed, grams: '30', fibre: '1.005' }, 'piece').food).toMatchObject({
    grams: 30,
    fiberG: 1,
  });
});
