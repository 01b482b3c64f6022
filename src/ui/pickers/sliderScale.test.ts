import { valueAfter, valueAt, valueByKey } from './sliderScale';

const rest = { min: 15, max: 120, step: 5 };
const effort = { min: 1, max: 10, step: 3 };
const tenths = { min: 0, max: 1, step: 0.1 };

test.each([
  [9, 300, rest, 15],
  [291, 300, rest, 120],
  [150, 300, rest, 70],
  [-40, 300, rest, 15],
  [900, 300, rest, 120],
  [0, 300, effort, 1],
  [300, 300, effort, 9],
  [9 + 0.3 * 282, 300, tenths, 0.3],
  [5, 18, rest, undefined],
  [5, 0, rest, undefined],
])('a finger at %d of %i on %j', (x, width, scale, value) => {
  expect(valueAt(x, width, scale)).toBe(value);
});

test('the ends and the multiples of the step are all that dragging reaches', () => {
  const reached = new Set(Array.from({ length: 300 }, (_, x) => valueAt(x, 300, effort)));
  expect([...reached]).toEqual([1, 3, 6, 9]);
});

test.each([
  [37, 1, rest, 42],
  [118, 1, rest, 120],
  [17, -1, rest, 15],
  [0.2, 1, tenths, 0.3],
])('%d after %i steps on %j is %d', (value, steps, scale, expected) => {
  expect(valueAfter(value, steps, scale)).toBe(expected);
});

test.each([
  ['ArrowUp', 65],
  ['ArrowLeft', 55],
  ['PageUp', 70],
  ['PageDown', 50],
  ['Home', 15],
  ['End', 120],
  ['a', undefined],
])('the key %s takes 60 to %s', (key, expected) => {
  expect(valueByKey(key, 60, rest)).toBe(expected);
});
