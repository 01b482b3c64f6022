import { EARTH_RADIUS_M, toRadians } from '../../../lib/activity/geo';
import { encodePolyline, type RoutePoint } from '../../../lib/activity/polyline';

export const MAX_POLYLINE_CHARS = 150_000;
/** From a metre on, doubled as long as it stays below this. */
const TOLERANCE_END_M = 5000;
/** The most that one point can take. */
const CHARS_PER_POINT = 12;

/**
 * Between two points, the one that lies farthest from the straight line between them; null when all lie within
 * the tolerance. Runs for every point several times: phones take long over pairs, closures and calls here.
 */
const farthestPoint = (xs: Float64Array, ys: Float64Array, from: number, to: number, toleranceM: number) => {
  const x = xs[from]!;
  const y = ys[from]!;
  const dx = xs[to]! - x;
  const dy = ys[to]! - y;
  const lengthSquared = dx * dx + dy * dy;
  let farthest: number | null = null;
  let most = toleranceM * toleranceM;
  for (let index = from + 1; index < to; index += 1) {
    const px = xs[index]! - x;
    const py = ys[index]! - y;
    let share = lengthSquared ? (px * dx + py * dy) / lengthSquared : 0;
    if (share < 0) share = 0;
    else if (share > 1) share = 1;
    const offX = px - share * dx;
    const offY = py - share * dy;
    const squared = offX * offX + offY * offY;
    if (squared > most) {
      farthest = index;
      most = squared;
    }
  }
  return farthest;
};

/**
 * Leaves out the points that lie within the tolerance of a straight line between others, by the algorithm of
 * Douglas and Peucker. Ranges wait in a list: a long route would exhaust the call stack.
 */
export const simplifyRoute = (route: readonly RoutePoint[], toleranceM: number): RoutePoint[] => {
  if (route.length < 3 || toleranceM <= 0) return [...route];
  const flattening = Math.cos(toRadians(route[0]![0]));
  const xs = Float64Array.from(route, ([, lon]) => EARTH_RADIUS_M * toRadians(lon) * flattening);
  const ys = Float64Array.from(route, ([lat]) => EARTH_RADIUS_M * toRadians(lat));
  const isKept = new Uint8Array(route.length);
  isKept[0] = 1;
  isKept[route.length - 1] = 1;

  const pending: [from: number, to: number][] = [[0, route.length - 1]];
  for (let range = pending.pop(); range; range = pending.pop()) {
    const [from, to] = range;
    const farthest = farthestPoint(xs, ys, from, to, toleranceM);
    if (farthest === null) continue;
    isKept[farthest] = 1;
    pending.push([from, farthest], [farthest, to]);
  }
  return route.filter((_, index) => isKept[index]);
};

/** A route that is too long loses detail, never its end. */
export const encodeRouteWithinLimit = (route: readonly RoutePoint[], limit = MAX_POLYLINE_CHARS): string => {
  let text = encodePolyline(route);
  let simplified: readonly RoutePoint[] = route;
  for (let tolerance = 1; text.length > limit && tolerance < TOLERANCE_END_M; tolerance *= 2) {
    simplified = simplifyRoute(route, tolerance);
    text = encodePolyline(simplified);
  }
  if (text.length <= limit) return text;
  const step = Math.ceil(simplified.length / Math.floor(limit / CHARS_PER_POINT));
  const last = simplified.length - 1;
  return encodePolyline(simplified.filter((_, index) => index % step === 0 || index === last));
};
