/** In centimetres: forward, as the figure looks; up from the floor; to the figure's right. */
export type Vector = readonly [forward: number, up: number, right: number];

export const add = (a: Vector, b: Vector, times = 1): Vector => [
  a[0] + b[0] * times,
  a[1] + b[1] * times,
  a[2] + b[2] * times,
];
export const minus = (a: Vector, b: Vector) => add(a, b, -1);
export const scale = (a: Vector, by: number): Vector => [a[0] * by, a[1] * by, a[2] * by];
export const dot = (a: Vector, b: Vector) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const cross = (a: Vector, b: Vector): Vector => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
];
export const length = (a: Vector) => Math.hypot(...a);
export const unit = (a: Vector) => scale(a, 1 / (length(a) || 1));
export const between = (a: Vector, b: Vector, share = 0.5) => add(a, minus(b, a), share);

/** Two directions at right angles to a third one and to each other. */
export const across = (direction: Vector): [Vector, Vector] => {
  const first = unit(
    cross(direction, Math.abs(direction[1]) > 0.9 * length(direction) ? [1, 0, 0] : [0, 1, 0]),
  );
  return [first, unit(cross(direction, first))];
};

export const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Turns a vector about an axis of length 1. */
export const turn = (a: Vector, axis: Vector, degrees: number): Vector => {
  const [sin, cos] = [Math.sin(radians(degrees)), Math.cos(radians(degrees))];
  return add(add(scale(a, cos), cross(axis, a), sin), axis, dot(axis, a) * (1 - cos));
};
