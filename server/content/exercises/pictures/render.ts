/*
 * Turns solids into the bytes of a picture by calling look twice: from the camera, on a grid FINE
 * times as dense, and from straight above, for a map of shadows. Dots that hit a solid get its
 * colour, shaded by light, distance and outlines; the others show the floor, darkened by that map.
 * Each group of fine dots is then averaged into one dot of the picture.
 */
import { type Camera, FROM_ABOVE, type Frame, look, NOTHING, seenBy } from './look';
import { ARROW, type Solid } from './solid';

const SHADOW_SIZE = 640;

/** How dark the floor is at each centimetre, under what stands or floats above it. */
const shadowOf = (solids: readonly Solid[]) => {
  const frame = { width: SHADOW_SIZE, height: SHADOW_SIZE, middle: [0, 0] as const, zoom: 1 };
  // Arrows are left out here, so they are drawn but cast no shadow.
  const { depth } = look(
    solids.filter(({ color }) => color !== ARROW),
    FROM_ABOVE,
    frame,
  );
  // NOTHING fits a 32-bit float exactly, so the comparison holds after storage.
  let dark = depth.map((height) => (height === NOTHING ? 0 : 1));
  // Averages nine dots along rows, then columns, and both again, so an edge fades over 8 cm each
  // way. A new array is needed because the old one is still being read.
  for (const step of [1, SHADOW_SIZE, 1, SHADOW_SIZE]) {
    const soft = new Float32Array(dark.length);
    for (let index = step * 4; index < dark.length - step * 4; index++) {
      let sum = 0;
      for (let offset = -4; offset <= 4; offset++) sum += dark[index + offset * step]!;
      soft[index] = sum / 9;
    }
    dark = soft;
  }
  const half = SHADOW_SIZE / 2;
  // The bounds keep the rounded index inside the map: x = 318.9 gives column 639, the last.
  return (x: number, z: number) =>
    Math.abs(x) < half - 1 && Math.abs(z) < half - 1
      ? dark[Math.round(z + half) * SHADOW_SIZE + Math.round(x + half)]!
      : 0;
};

const rgb = (color: string) => [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));

/** Dots across one dot of the picture, for smooth edges. */
const FINE = 2;
/** How much nearer something must be, in centimetres, to draw a line around itself. */
const STEP = 2.5;

/** The red, green and blue of all dots, from the top left. */
export const render = (solids: readonly Solid[], camera: Camera, frame: Frame, background: string) => {
  // Zoom grows with the size, so the finer grid covers the same part of the scene.
  const [width, height, zoom] = [frame.width * FINE, frame.height * FINE, frame.zoom * FINE];
  const { depth, solid, light } = look(solids, camera, { ...frame, width, height, zoom });
  const colors = solids.map(({ color }) => rgb(color));
  const shadow = shadowOf(solids);
  const floor = rgb(background);
  const [cos, , sin] = camera[0];
  const sinAbove = camera[2][1];
  const middleDepth = seenBy(camera, [0, 0, 0])[2];
  const pixels = new Float32Array(frame.width * frame.height * 3);
  const reach = Math.max(1, Math.round(zoom * 0.45));
  const beside = [-reach, reach, -reach * width, reach * width];
  for (let v = 0; v < height; v++) {
    for (let u = 0; u < width; u++) {
      const index = v * width + u;
      const own = depth[index]!;
      let color = floor;
      let shade: number;
      if (own === NOTHING) {
        const x = frame.middle[0] + (u + 0.5 - width / 2) / zoom;
        const y = frame.middle[1] + (height / 2 - v - 0.5) / zoom;
        // Follows the ray to the floor at height 0: with sinAbove 0.5, a dot 10 cm below the
        // middle lies 20 cm nearer the viewer.
        const away = -y / sinAbove;
        shade = 1 - 0.2 * shadow(x * cos - away * sin, x * sin + away * cos);
      } else {
        color = colors[solid[index]!]!;
        const bright = light[index]!;
        shade = 0.8 + 0.2 * Math.min(1, Math.max(0, (bright + 0.15) / 0.5));
        shade *= 1 - 0.16 * Math.min(1, Math.max(0, (middleDepth + 5 - own) / 40));
        // The line falls on the farther solid. Beyond the array the depth is undefined, which
        // compares as false.
        const isBehind = beside.some(
          (step) => depth[index + step]! > own + STEP && solid[index + step] !== solid[index],
        );
        if (isBehind) shade *= 0.64;
      }
      const target = ((v / FINE) | 0) * frame.width * 3 + ((u / FINE) | 0) * 3;
      for (let part = 0; part < 3; part++) pixels[target + part]! += (color[part]! * shade) / FINE ** 2;
    }
  }
  // Rounds first, since storing a fraction as a byte would cut it off.
  return Uint8Array.from(pixels, Math.round);
};
