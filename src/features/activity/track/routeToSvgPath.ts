import { toRadians } from '../../../lib/activity/geo';
import type { RoutePoint } from '../../../lib/activity/polyline';

type Place = { x: number; y: number };
export type RoutePath = { d: string; start: Place; end: Place };

/** So that a route without any width or height can be divided by it. */
const LEAST_SPAN = 1e-9;

const least = (one: number, other: number) => Math.min(one, other);
const most = (one: number, other: number) => Math.max(one, other);

/** The route with north up, as large as the box allows, in its middle. */
export const routeToSvgPath = (
  route: readonly RoutePoint[],
  width: number,
  height: number,
  margin = 12,
): RoutePath | null => {
  if (route.length < 2) return null;
  const flattening = Math.cos(toRadians(route.reduce((sum, point) => sum + point[0], 0) / route.length));
  const xs = Float64Array.from(route, (point) => toRadians(point[1]) * flattening);
  const ys = Float64Array.from(route, (point) => -toRadians(point[0]));
  const minX = xs.reduce(least);
  const minY = ys.reduce(least);
  const maxX = xs.reduce(most);
  const maxY = ys.reduce(most);
  const spanX = maxX - minX || LEAST_SPAN;
  const spanY = maxY - minY || LEAST_SPAN;
  const scale = Math.min((width - 2 * margin) / spanX, (height - 2 * margin) / spanY);
  const offsetX = (width - spanX * scale) / 2;
  const offsetY = (height - spanY * scale) / 2;
  const place = (index: number): Place => ({
    x: offsetX + (xs[index]! - minX) * scale,
    y: offsetY + (ys[index]! - minY) * scale,
  });
  const d = route.map((_, index) => {
    const { x, y } = place(index);
    return `${index ? 'L' : 'M'}${x.toFixed(1)} ${y.toFixed(1)}`;
  });
  return { d: d.join(' '), start: place(0), end: place(route.length - 1) };
};
