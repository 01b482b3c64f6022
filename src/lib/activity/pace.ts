/** Below this, a pace says more about the noise of the position than about the member. */
const LEAST_DISTANCE_M = 10;

export const paceSecPerKm = (distanceM: number, seconds: number): number | null =>
  distanceM < LEAST_DISTANCE_M || seconds <= 0 ? null : seconds / (distanceM / 1000);

export const speedKmh = (distanceM: number, seconds: number): number | null =>
  distanceM < LEAST_DISTANCE_M || seconds <= 0 ? null : distanceM / 1000 / (seconds / 3600);
