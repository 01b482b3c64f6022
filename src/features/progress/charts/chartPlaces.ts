import type { DatedValue } from '../measurements/measurementChanges';

export type Place = { x: number; y: number };

const SIDE = 8;
const NARROWEST = 40;
const PAD = 0.08;

/** The values that lie at the bottom and at the top: a little beyond the smallest and the largest. */
const rangeOf = (values: number[], leastShare = 0) => {
  const [low, high] = [Math.min(...values), Math.max(...values)];
  const middle = (low + high) / 2;
  const span = Math.max(high - low, Math.abs(middle) * leastShare) || 1;
  const reach = span * (0.5 + PAD);
  return { low: middle - reach, high: middle + reach };
};

type Room = { width: number; height: number };

/** The heights of values in a room, with `edge` left free above and below. */
const heightsIn = (range: ReturnType<typeof rangeOf>, height: number, edge: number) => (value: number) =>
  edge + (1 - (value - range.low) / (range.high - range.low)) * (height - 2 * edge);

/** A line through values as far apart as their number says, whatever their dates, and a goal that is always in sight. */
export const weightGoalPlaces = (values: number[], goal: number | null, room: Room) => {
  const width = Math.max(room.width, NARROWEST);
  const yOf = heightsIn(rangeOf(goal === null ? values : [...values, goal]), room.height, SIDE);
  const step = (width - 2 * SIDE) / (values.length - 1);
  return {
    width,
    left: SIDE,
    right: width - SIDE,
    places: values.map(
      (value, index): Place => ({ x: values.length > 1 ? SIDE + step * index : width / 2, y: yOf(value) }),
    ),
    goalY: goal === null ? null : yOf(goal),
  };
};

const TOP = 10;
/** A series that hardly changes isn't stretched over the whole height. */
const LEAST_SHARE = 0.06;

/** Two series on one axis of time, each with a height of its own. */
export const dualLinePlaces = (series: readonly (readonly DatedValue[])[], room: Room) => {
  const width = Math.max(room.width, NARROWEST);
  const times = series.flat().map(({ at }) => Date.parse(at));
  const start = Math.min(...times);
  const span = Math.max(...times) - start;
  const xOf = (at: string) => SIDE + (width - 2 * SIDE) * (span ? (Date.parse(at) - start) / span : 0.5);
  return {
    width,
    left: SIDE,
    right: width - SIDE,
    baseline: room.height - 6,
    lines: series.map((points) => {
      const yOf = heightsIn(
        rangeOf(
          points.map(({ value }) => value),
          LEAST_SHARE,
        ),
        room.height,
        TOP,
      );
      return points.map(({ at, value }): Place => ({ x: xOf(at), y: yOf(value) }));
    }),
  };
};
