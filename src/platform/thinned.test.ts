import { thinned } from './thinned';

test('a browser tells as few positions as a phone: after five metres and a second and a half', () => {
  const told: number[] = [];
  const still: number[] = [];
  const hear = thinned(
    ({ t }) => told.push(t),
    ({ t }) => still.push(t),
  );
  const steps: [seconds: number, metres: number][] = [
    [0, 0],
    [1, 40],
    [2, 4.9],
    [3, 5.1],
    [4, 11],
    [5, 17],
    [60, 18],
  ];
  for (const [seconds, metres] of steps)
    hear({ lat: 12.97 + metres / 111_195, lon: 77.59, t: seconds * 1000 });
  expect(told).toEqual([0, 3000, 5000]);
  expect(still).toEqual([2000, 60_000]);
});
