import { stepsPulled, turnsWheel } from './wheelTravel';

test.each([
  [0, 6, false],
  [0, 7, true],
  [0, -7, true],
  [7, 7, false],
  [-20, 12, false],
])('a finger %i across and %i down turns the wheel: %s', (across, down, turns) => {
  expect(turnsWheel(across, down)).toBe(turns);
});

test.each([
  { reports: [25], steps: [0], used: 0 },
  { reports: [26], steps: [1], used: 26 },
  { reports: [60], steps: [2], used: 52 },
  { reports: [60, 77, 78], steps: [2, 0, 1], used: 78 },
  { reports: [30, 10, -4, -30], steps: [1, 0, -1, -1], used: -26 },
])('a finger at $reports pulls $steps steps', ({ reports, steps, used }) => {
  let sofar = 0;
  const pulled = reports.map((travel) => {
    const next = stepsPulled(travel, sofar);
    sofar = next.used;
    return next.steps;
  });
  // Adding zero: a rest that was cut towards zero may be a negative one.
  expect(pulled.map((count) => count + 0)).toEqual(steps);
  expect(sofar).toBe(used);
});
