import { inOtherUnit, PLATES, plateLoad } from './plateLoad';

test.each([
  ['the bar alone', 20, 20, PLATES.kg, [], 20, true],
  ['61 kg, rounded down', 61, 20, PLATES.kg, [20], 60, false],
  ['62.5 kg', 62.5, 20, PLATES.kg, [20, 1.25], 62.5, true],
  ['100 kg', 100, 20, PLATES.kg, [25, 15], 100, true],
  ['the heaviest first, not the closest', 60, 20, [10, 15], [15], 50, false],
  ['no plates at all', 60, 20, [], [], 20, false],
  ['100 lb', 100, 45, PLATES.lb, [25, 2.5], 100, true],
])('%s', (_, target, bar, plates, perSide, loaded, exact) => {
  expect(plateLoad(target, bar, plates)).toEqual({ perSide, loaded, exact });
});

test('less than the bar is no load', () => expect(plateLoad(19.9, 20, PLATES.kg)).toBeNull());

test('weights change their unit to the nearest half', () =>
  expect([inOtherUnit(60, 'lb'), inOtherUnit(135, 'kg'), inOtherUnit(0, 'lb')]).toEqual(['132.5', '61', '']));
