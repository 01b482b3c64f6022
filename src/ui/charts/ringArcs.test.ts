import { progressArcs, sliceArcs } from './ringArcs';

const slice = (value: number) => ({ value, color: `${value}` });

test('slices lie end to end, and those without a value take no room', () => {
  expect(sliceArcs([slice(1), slice(-4), slice(2), slice(0), slice(1)])).toEqual([
    { from: 0, share: 0.25, color: '1' },
    { from: 0.25, share: 0.5, color: '2' },
    { from: 0.75, share: 0.25, color: '1' },
  ]);
  expect(sliceArcs([slice(0), slice(-1)])).toEqual([]);
});

test.each([
  [1.4, [1]],
  [0.25, [0.25]],
  [0, []],
  [-0.2, []],
  [Number.NaN, []],
])('progress %d covers %j', (progress, shares) => {
  expect(progressArcs(progress, 'red').map((arc) => arc.share)).toEqual(shares);
});
