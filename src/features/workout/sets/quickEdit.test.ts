import { steppedReps, steppedWeight } from './quickEdit';

test.each([
  ['60', 2.5, '62.5'],
  ['62,5', 2.5, '65'],
  ['2.5', -2.5, ''],
  ['', -2.5, ''],
])('a weight of "%s" and a step of %d give "%s"', (text, step, expected) =>
  expect(steppedWeight(text, step)).toBe(expected),
);

test.each([
  ['8', 1, '9'],
  ['1', -1, '1'],
  ['', -1, '1'],
  ['', 1, '1'],
])('"%s" repetitions and a step of %d give "%s"', (text, step, expected) =>
  expect(steppedReps(text, step)).toBe(expected),
);
