import type { WeightUnit } from '../../../../lib/measures/weight';
import {
  cleanDecimal,
  type HeightUnit,
  heightTexts,
  possibleHeight,
  possibleWeight,
  steppedHeight,
  steppedWeight,
  typedHeight,
  typedWeight,
  weightRangeText,
  weightText,
} from './bodyMeasures';

test.each([
  ['7,5', '7.5'],
  ['7.5.3', '7.53'],
  ['.5', '.5'],
  ['7.', '7.'],
  ['7o kg', '7'],
])('%s is cleaned to %s', (typed, cleaned) => expect(cleanDecimal(typed)).toBe(cleaned));

test.each<[string, WeightUnit, number | undefined, number | undefined, string]>([
  ['70', 'kg', 70, 70, '70'],
  ['70.50', 'kg', 70.5, 70.5, '70.5'],
  ['7.', 'kg', 7, 20, '20'],
  ['400', 'kg', 400, 300, '300'],
  ['154', 'lb', 69.85, 69.85, '154'],
  ['.', 'kg', undefined, undefined, ''],
  ['', 'lb', undefined, undefined, ''],
])('%s %s is held as %s kg and left as %s kg, shown as "%s"', (typed, unit, held, left, shown) => {
  const kg = typedWeight(typed, unit);
  expect(kg).toBe(held);
  expect(possibleWeight(kg)).toBe(left);
  expect(weightText(left, unit)).toBe(shown);
});

test.each<[HeightUnit, string, string, string, number | undefined, number | undefined]>([
  ['cm', '170', '', '', 170, 170],
  ['cm', '17', '', '', 17, 90],
  ['cm', '', '5', '7', undefined, undefined],
  ['ft', '', '5', '15', 190.5, 190.5],
  ['ft', '', '5', '', 152.4, 152.4],
  ['ft', '', '', '7', 17.8, 90],
  ['ft', '170', '', '', undefined, undefined],
])(
  'in %s, the texts "%s", "%s" and "%s" are held as %s cm and left as %s',
  (unit, cm, feet, inches, held, left) => {
    const height = typedHeight({ cm, feet, inches }, unit);
    expect(height).toBe(held);
    expect(possibleHeight(height)).toBe(left);
  },
);

test('inches beyond a foot come back as feet', () =>
  expect(heightTexts(190.5)).toEqual({ cm: '191', feet: '6', inches: '3' }));

test('what was typed in one unit comes back after a look at the other', () => {
  for (let pounds = 45; pounds <= 661; pounds += 0.5) {
    const kg = typedWeight(String(pounds), 'lb');
    expect(weightText(possibleWeight(kg), 'lb')).toBe(String(pounds));
  }
  for (let total = 36; total <= 98; total += 1) {
    const texts = { cm: '', feet: String(Math.floor(total / 12)), inches: String(total % 12) };
    expect(heightTexts(possibleHeight(typedHeight(texts, 'ft')))).toMatchObject({
      ...texts,
      cm: expect.anything(),
    });
  }
});

test('a step starts from a common measure and stops at the bounds', () => {
  expect(steppedWeight(undefined, 'kg', 1)).toBe(70.5);
  expect(steppedWeight(undefined, 'lb', 1)).toBe(70.45);
  expect(steppedWeight(300, 'lb', 1)).toBe(300);
  expect(steppedHeight(undefined, 'cm', -1)).toBe(169);
  expect(steppedHeight(undefined, 'ft', -1)).toBe(167.5);
  expect(steppedHeight(90, 'ft', -1)).toBe(90);
});

test('each press is a whole pound or inch, however many there were before', () => {
  let kg = typedWeight('154', 'lb');
  for (let pounds = 155; pounds <= 300; pounds += 1) {
    kg = steppedWeight(kg, 'lb', 1);
    expect(weightText(kg, 'lb')).toBe(String(pounds));
  }
  let cm: number | undefined = 91.4;
  for (let inches = 37; inches <= 98; inches += 1) {
    cm = steppedHeight(cm, 'ft', 1);
    const { feet, inches: rest } = heightTexts(cm);
    expect(Number(feet) * 12 + Number(rest)).toBe(inches);
  }
});

test('the range in pounds lies within the one in kilograms', () =>
  expect([weightRangeText('kg'), weightRangeText('lb')]).toEqual(['20–300 kg', '45–661 lb']));
