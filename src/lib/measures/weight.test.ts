import { displayToKg, kgToDisplay } from './weight';

test.each([
  [100, 'kg', 100],
  [100.04, 'kg', 100],
  [62.25, 'kg', 62.3],
  [100, 'lb', 220.5],
  [null, 'lb', 0],
] as const)('%s kg shows as %s: %s', (kg, unit, shown) => expect(kgToDisplay(kg, unit)).toBe(shown));

test.each([
  [100.04, 'kg', 100.04],
  [220.5, 'lb', 100.02],
] as const)('%s typed in %s is kept as %s kg', (typed, unit, kg) =>
  expect(displayToKg(typed, unit)).toBe(kg),
);

test('a weight typed in pounds comes back as the same pounds', () => {
  for (let typed = 5; typed <= 600; typed += 0.5) {
    expect(kgToDisplay(displayToKg(typed, 'lb'), 'lb')).toBe(typed);
  }
});
