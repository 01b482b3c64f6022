import { waterTotalText } from './water';

test.each([
  [0, '0 L', '0 oz'],
  [1, '0.25 L', '8 oz'],
  [2, '0.5 L', '17 oz'],
  [8, '2 L', '68 oz'],
  [10, '2.5 L', '85 oz'],
])('%i glasses are %s or %s', (glasses, litres, ounces) => {
  expect(waterTotalText(glasses, 'ml')).toBe(litres);
  expect(waterTotalText(glasses, 'oz')).toBe(ounces);
});
