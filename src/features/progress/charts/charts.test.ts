import { dualLinePlaces, weightGoalPlaces } from './chartPlaces';

const rounded = (places: { x: number; y: number }[]) =>
  places.map(({ x, y }) => [Number(x.toFixed(1)), Number(y.toFixed(1))]);
const room = { width: 300, height: 96 };

test.each([
  {
    name: 'above a goal',
    values: [80, 79, 78],
    goal: 75,
    places: [
      [8, 13.5],
      [150, 27.3],
      [292, 41.1],
    ],
    goalY: 82.5,
  },
  {
    name: 'without a change',
    values: [70, 70],
    goal: null,
    places: [
      [8, 48],
      [292, 48],
    ],
    goalY: undefined,
  },
  { name: 'all alone', values: [70], goal: null, places: [[150, 48]], goalY: undefined },
])('weights $name', ({ values, goal, places, goalY }) => {
  const shapes = weightGoalPlaces(values, goal, room);
  expect(rounded(shapes.places)).toEqual(places);
  expect(shapes.goalY?.toFixed(1)).toBe(goalY?.toFixed(1));
});

const on = (day: number, value: number) => ({ at: `2026-03-0${day}T06:00:00Z`, value });

test('two series share their days, and neither is stretched by a small change', () => {
  const { lines } = dualLinePlaces([[on(1, 20), on(2, 20), on(5, 20)], [on(3, 60)]], room);
  expect(rounded(lines[0]!)).toEqual([
    [8, 48],
    [79, 48],
    [292, 48],
  ]);
  expect(rounded(lines[1]!)).toEqual([[150, 48]]);
  const [change] = dualLinePlaces([[on(1, 20), on(2, 20.3)], []], room).lines;
  expect(change![0]!.y - change![1]!.y).toBeCloseTo((76 / 1.16) * (0.3 / (20.15 * 0.06)), 5);
  expect(dualLinePlaces([[on(1, 0), on(1, 0)], []], { width: 20, height: 96 }).lines[0]![0]).toEqual({
    x: 20,
    y: 48,
  });
});
