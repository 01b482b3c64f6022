import type { Position } from './location';

/** Steps of a runner and seconds of a rider: more would only fill the route. */
const LEAST_STEP_M = 5;
export const LEAST_INTERVAL_MS = 1500;

const METRES_PER_DEGREE = 111_195;

/** Over the few metres that matter here the earth is flat. */
const metresApart = (one: Position, other: Position) => {
  const east = (other.lon - one.lon) * Math.cos((one.lat * Math.PI) / 180);
  return Math.hypot(other.lat - one.lat, east) * METRES_PER_DEGREE;
};

type Listener = (position: Position) => void;

/** Passes on only what adds to a route. A browser tells every position it gets, a phone keeps the interval itself. */
export const thinned = (listener: Listener, onStill: Listener, leastIntervalMs = LEAST_INTERVAL_MS) => {
  let last: Position | undefined;
  return (position: Position) => {
    if (last && position.t - last.t < leastIntervalMs) return;
    if (last && metresApart(last, position) < LEAST_STEP_M) {
      onStill(position);
      return;
    }
    last = position;
    listener(position);
  };
};
