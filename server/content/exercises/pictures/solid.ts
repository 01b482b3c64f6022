import { across, add, between, length, minus, radians, scale, unit, type Vector } from './vector';

/** Everything in a picture is made of these: a ball, a block or a drum, stretched along its three half axes. */
export type Solid = {
  form: 'ball' | 'block' | 'drum';
  at: Vector;
  /** At right angles to each other; a drum stands on its first one. */
  axes: readonly [Vector, Vector, Vector];
  color: string;
};

export const ball = (at: Vector, radius: number, color: string): Solid => ({
  form: 'ball',
  at,
  axes: [
    [radius, 0, 0],
    [0, radius, 0],
    [0, 0, radius],
  ],
  color,
});

/** Its size is given forward, up and to the side; it is tilted so many degrees, its front end up. */
export const block = (at: Vector, size: Vector, color: string, tilt = 0): Solid => {
  const [sin, cos] = [Math.sin(radians(tilt)), Math.cos(radians(tilt))];
  const [x, y, z] = scale(size, 0.5);
  return {
    form: 'block',
    at,
    axes: [
      [x * cos, x * sin, 0],
      [-y * sin, y * cos, 0],
      [0, 0, z],
    ],
    color,
  };
};

export const drum = (from: Vector, to: Vector, radius: number, color: string): Solid => {
  const axis = scale(minus(to, from), 0.5);
  const [first, second] = across(axis);
  return {
    form: 'drum',
    at: between(from, to),
    axes: [axis, scale(first, radius), scale(second, radius)],
    color,
  };
};

/** Round at its ends, and as thick as each of them says. */
export const taper = (
  from: Vector,
  to: Vector,
  fromRadius: number,
  toRadius: number,
  color: string,
): Solid[] => {
  const count = Math.ceil((length(minus(to, from)) / Math.min(fromRadius, toRadius)) * 7) + 1;
  return Array.from({ length: count + 1 }, (_, index) => {
    const share = index / count;
    return ball(between(from, to, share), fromRadius + (toRadius - fromRadius) * share, color);
  });
};

/** A rope, a band or a bent tube. */
export const line = (points: readonly Vector[], radius: number, color: string): Solid[] =>
  points.slice(1).flatMap((point, index) => {
    const from = points[index]!;
    return length(minus(point, from)) > 0.01
      ? [drum(from, point, radius, color), ball(from, radius, color), ball(point, radius, color)]
      : [];
  });

/** Arrows are signs: what has this colour casts no shadow. */
export const ARROW = '#e8541f';

/** Shows where to, along a path through these points. */
export const arrow = (...points: [Vector, Vector, ...Vector[]]): Solid[] => {
  const end = points[points.length - 1]!;
  // The head takes the last 9 cm, however many points lie there.
  const shaft = points.filter((point) => length(minus(end, point)) > 9);
  const neck = add(end, unit(minus(end, shaft[shaft.length - 1] ?? points[0])), -9);
  return [...line([...shaft, neck], 1.5, ARROW), ...taper(neck, end, 4.6, 0.6, ARROW)];
};

/** An arrow on a circle about `middle`; at 0 degrees it is at `start`, and it turns from there towards `next`. */
export const roundArrow = (
  middle: Vector,
  start: Vector,
  next: Vector,
  [from, to]: readonly [number, number] = [0, 300],
): Solid[] => {
  const points = Array.from({ length: 25 }, (_, index) => {
    const angle = radians(from + ((to - from) * index) / 24);
    return add(add(middle, start, Math.cos(angle)), next, Math.sin(angle));
  });
  return arrow(...(points as [Vector, Vector]));
};
