import type { Solid } from './solid';
import { dot, radians, scale, unit, type Vector } from './vector';

/** The picture's own directions: to the right, up, and towards the viewer. */
export type Camera = readonly [right: Vector, up: Vector, near: Vector];

/** `side` degrees around the figure, from its right side to its front; `above` degrees up. */
export const cameraFrom = (side: number, above: number): Camera => {
  const [sinSide, cosSide] = [Math.sin(radians(side)), Math.cos(radians(side))];
  const [sinAbove, cosAbove] = [Math.sin(radians(above)), Math.cos(radians(above))];
  return [
    [cosSide, 0, -sinSide],
    [-sinSide * sinAbove, cosAbove, -cosSide * sinAbove],
    [sinSide * cosAbove, sinAbove, cosSide * cosAbove],
  ];
};
export const FROM_ABOVE: Camera = [
  [1, 0, 0],
  [0, 0, -1],
  [0, 1, 0],
];

export const seenBy = (camera: Camera, point: Vector): Vector => [
  dot(point, camera[0]),
  dot(point, camera[1]),
  dot(point, camera[2]),
];

/** How far a solid reaches from its middle, to the right and up. */
export const reachOf = ({ form }: Solid, axes: readonly Vector[]) =>
  ([0, 1] as const).map((side) => {
    const [a, b, c] = axes.map((axis) => Math.abs(axis[side])) as [number, number, number];
    if (form === 'ball') return Math.hypot(a, b, c);
    return form === 'block' ? a + b + c : a + Math.hypot(b, c);
  }) as [number, number];

export type Frame = {
  width: number;
  height: number;
  /** What lies in the middle of the picture, to the right and up. */
  middle: readonly [number, number];
  /** Dots for a centimetre. */
  zoom: number;
};
type Surface = { depth: Float32Array; solid: Int32Array; light: Float32Array };

/** How far along its way a ray leaves a ball, if it meets it. */
const leavesBall = (a: number, b: number, c: number, da: number, db: number, dc: number) => {
  const along = da * da + db * db + dc * dc;
  const middle = a * da + b * db + c * dc;
  const inside = middle * middle - along * (a * a + b * b + c * c - 1);
  return inside < 0 ? undefined : (Math.sqrt(inside) - middle) / along;
};

/** The same for a block, which has three pairs of faces, or a drum, which has one and a mantle. */
const leavesFlat = (
  form: 'block' | 'drum',
  ...[a, b, c, da, db, dc]: [number, number, number, number, number, number]
) => {
  let [enters, leaves] = [-Infinity, Infinity];
  const passBetweenFaces = (from: number, along: number) => {
    const side = along < 0 ? -1 : 1;
    enters = Math.max(enters, (-side - from) / along);
    leaves = Math.min(leaves, (side - from) / along);
  };
  passBetweenFaces(a, da || 1e-12);
  if (form === 'block') {
    passBetweenFaces(b, db || 1e-12);
    passBetweenFaces(c, dc || 1e-12);
  } else {
    const along = db * db + dc * dc || 1e-12;
    const middle = b * db + c * dc;
    const inside = middle * middle - along * (b * b + c * c - 1);
    if (inside < 0) return undefined;
    enters = Math.max(enters, (-Math.sqrt(inside) - middle) / along);
    leaves = Math.min(leaves, (Math.sqrt(inside) - middle) / along);
  }
  return enters > leaves ? undefined : leaves;
};

const LIGHT = unit([-0.45, 0.75, 0.6]);
/** How near a dot is where there is nothing. */
export const NOTHING = -1e9;

/**
 * Finds for every dot which solid is the nearest there, how near it is and how much light falls on it. In a solid's own
 * measure it is a ball, a cube or a drum of radius 1, and a ray runs from (a, b, c) along (da, db, dc).
 */
export const look = (
  solids: readonly Solid[],
  camera: Camera,
  { width, height, middle, zoom }: Frame,
): Surface => {
  const depth = new Float32Array(width * height).fill(NOTHING);
  const nearest = new Int32Array(width * height).fill(-1);
  const light = new Float32Array(width * height);
  solids.forEach((solid, index) => {
    const { form } = solid;
    const [x, y, z] = seenBy(camera, solid.at);
    const axes = solid.axes.map((axis) => seenBy(camera, axis));
    const [reachX, reachY] = reachOf(solid, axes);
    const [p, q, r] = axes.map((axis) => scale(axis, 1 / dot(axis, axis))) as [Vector, Vector, Vector];
    const [da, db, dc] = [p[2], q[2], r[2]];
    const column = (value: number) => (value - middle[0]) * zoom + width / 2;
    const row = (value: number) => height / 2 - (value - middle[1]) * zoom;
    const left = Math.max(0, Math.floor(column(x - reachX)));
    const right = Math.min(width - 1, Math.ceil(column(x + reachX)));
    const bottom = Math.min(height - 1, Math.ceil(row(y - reachY)));
    for (let v = Math.max(0, Math.floor(row(y + reachY))); v <= bottom; v++) {
      const dy = middle[1] + (height / 2 - v - 0.5) / zoom - y;
      for (let u = left; u <= right; u++) {
        const dx = middle[0] + (u + 0.5 - width / 2) / zoom - x;
        const a = p[0] * dx + p[1] * dy;
        const b = q[0] * dx + q[1] * dy;
        const c = r[0] * dx + r[1] * dy;
        const out = form === 'ball' ? leavesBall(a, b, c, da, db, dc) : leavesFlat(form, a, b, c, da, db, dc);
        const here = v * width + u;
        if (out === undefined || z + out <= depth[here]!) continue;
        depth[here] = z + out;
        nearest[here] = index;
        // What faces outward there: all of it on a ball, one pair of faces on a block, the cap or the mantle of a drum.
        let [na, nb, nc] = [a + out * da, b + out * db, c + out * dc];
        if (form === 'block') {
          const most = Math.max(Math.abs(na), Math.abs(nb), Math.abs(nc));
          if (Math.abs(na) < most) na = 0;
          if (Math.abs(nb) < most) nb = 0;
          if (Math.abs(nc) < most) nc = 0;
        } else if (form === 'drum') {
          if (Math.abs(na) > 0.9999) nb = nc = 0;
          else na = 0;
        }
        const nx = na * p[0] + nb * q[0] + nc * r[0];
        const ny = na * p[1] + nb * q[1] + nc * r[1];
        const nz = na * p[2] + nb * q[2] + nc * r[2];
        light[here] =
          (nx * LIGHT[0] + ny * LIGHT[1] + nz * LIGHT[2]) / Math.sqrt(nx * nx + ny * ny + nz * nz);
      }
    }
  });
  return { depth, solid: nearest, light };
};
