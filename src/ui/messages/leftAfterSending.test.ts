import { leftAfterSending } from './leftAfterSending';

test.each([
  ['Hello', 'Hello', ''],
  ['Hello\nand one thing more', 'Hello', 'and one thing more'],
  ['Hullo, corrected meanwhile', 'Hello', 'Hullo, corrected meanwhile'],
])('of "%s" after sending "%s" there remains "%s"', (typed, sent, left) =>
  expect(leftAfterSending(typed, sent)).toBe(left),
);
