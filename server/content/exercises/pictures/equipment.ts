import { type Point, stroke } from './figure';

const IRON = '#33414f';
const STEEL = '#8a99a6';
const WOOD = '#b98350';
const SOFT = '#7c8fa1';

const rect = (x: number, y: number, width: number, height: number, color: string, round = 6) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${color}"/>`;

/** Lengthwise, turned by so many degrees; without an angle it is seen from its end. */
export const dumbbell = ([x, y]: Point, angle?: number) =>
  angle === undefined
    ? `<circle cx="${x}" cy="${y}" r="18" fill="${IRON}"/><circle cx="${x}" cy="${y}" r="6" fill="${STEEL}"/>`
    : `<g transform="translate(${x} ${y}) rotate(${-angle})">${rect(-22, -4, 44, 8, STEEL, 2)}${rect(-34, -16, 15, 32, IRON, 5)}${rect(19, -16, 15, 32, IRON, 5)}</g>`;

/** A loaded bar, seen from its end: the plate on the far side. */
export const barbell = ([x, y]: Point) =>
  `<circle cx="${x}" cy="${y}" r="48" fill="${IRON}"/><circle cx="${x}" cy="${y}" r="36" fill="none" stroke="${STEEL}" stroke-width="3"/>`;

export const band = (...points: Point[]) => stroke(points, 7, '#e2574c');
export const cable = (from: Point, to: Point) => stroke([from, to], 4, IRON);

export const bench = (left: number, width: number, top: number, floor: number) =>
  rect(left + 14, top, 10, floor - top, STEEL) +
  rect(left + width - 24, top, 10, floor - top, STEEL) +
  rect(left, top, width, 18, IRON, 9);

/** Its back stands at `x`, its seat goes to the side of `seat`. */
export const chair = (x: number, seat: 1 | -1, floor: number) => {
  const left = seat === 1 ? x : x - 92;
  return (
    rect(x - 5, floor - 190, 10, 190, WOOD, 4) +
    rect(x + seat * 82 - 5, floor - 94, 10, 94, WOOD, 4) +
    rect(left, floor - 98, 92, 13, WOOD, 5)
  );
};

export const table = (left: number, width: number, top: number, floor: number) =>
  rect(left + 16, top, 12, floor - top, WOOD, 3) +
  rect(left + width - 28, top, 12, floor - top, WOOD, 3) +
  rect(left, top, width, 14, WOOD, 5);

export const step = (left: number, width: number, top: number, floor: number) =>
  rect(left, top, width, floor - top, SOFT, 4) + rect(left, top, width, 10, '#93a6b7', 4);

/** With its pulley at the height of `pulley`. */
export const tower = ([x, y]: Point, floor: number) =>
  rect(x - 2, 40, 22, floor - 40, SOFT, 6) +
  rect(x - 26, floor - 12, 70, 12, IRON, 5) +
  `<circle cx="${x}" cy="${y}" r="13" fill="${IRON}"/><circle cx="${x}" cy="${y}" r="5" fill="${STEEL}"/>`;

export const wall = (left: number, width: number, floor: number) =>
  rect(left, 20, width, floor - 20, '#c5d9d3', 10);
