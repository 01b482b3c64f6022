export const WIDTH = 900;
export const HEIGHT = 1200;

/** `change` goes from 0, the first photo, to 1, the last. */
export type Look = { change: number; shirt: string; wall: string };

const MIDDLE = WIDTH / 2;
const SKIN = '#bd8358';
const HAIR = '#2b1b17';
const LEGGINGS = '#2b3a4a';

/** Both sides of a body that stands upright: each point is half a width at a height. */
const outline = (points: [half: number, y: number][]) => {
  const sides = [
    ...points.map(([half, y]) => [MIDDLE - half, y]),
    ...points.toReversed().map(([half, y]) => [MIDDLE + half, y]),
  ];
  // Through the middle between two points, so that no corner is left.
  const between = sides.map(([x, y], index) => {
    const [nextX, nextY] = sides[(index + 1) % sides.length]!;
    return `Q${x} ${y} ${(x! + nextX!) / 2} ${(y! + nextY!) / 2}`;
  });
  const [lastX, lastY] = sides.at(-1)!;
  const [firstX, firstY] = sides[0]!;
  return `M${(lastX! + firstX!) / 2} ${(lastY! + firstY!) / 2} ${between.join(' ')} Z`;
};

const limb = (
  side: 1 | -1,
  from: [x: number, y: number],
  to: [x: number, y: number],
  width: number,
  color: string,
) =>
  `<path d="M${MIDDLE + side * from[0]} ${from[1]} L${MIDDLE + side * to[0]} ${to[1]}" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

/** Somebody in front of a wall, as people photograph themselves every few weeks. */
export const drawPhoto = ({ change, shirt, wall }: Look) => {
  const waist = 96 - 16 * change;
  const hips = 116 - 10 * change;
  const thigh = 88 - 8 * change;
  const sides = [1, -1] as const;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH}" height="${HEIGHT}">`,
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="${wall}"/>`,
    `<rect y="1010" width="${WIDTH}" height="190" fill="#a98c6d"/><rect y="996" width="${WIDTH}" height="16" fill="#f4efe6"/>`,
    '<g fill="none">',
    ...sides.map((side) => limb(side, [128, 350], [168, 590], 46, SKIN)),
    ...sides.map((side) => limb(side, [52, 680], [56, 1020], thigh, LEGGINGS)),
    ...sides.map((side) => limb(side, [62, 1075], [78, 1082], 40, '#f4f4f2')),
    '</g>',
    `<rect x="${MIDDLE - 30}" y="240" width="60" height="80" fill="${SKIN}"/>`,
    `<path d="${outline([
      [60, 300],
      [150, 318],
      [134, 400],
      [waist, 490],
      [hips, 600],
      [hips, 660],
    ])}" fill="${shirt}"/>`,
    `<path d="${outline([
      [hips - 10, 610],
      [hips, 680],
      [hips - 12, 760],
      [20, 760],
    ])}" fill="${LEGGINGS}"/>`,
    `<circle cx="${MIDDLE}" cy="120" r="28" fill="${HAIR}"/><ellipse cx="${MIDDLE}" cy="190" rx="58" ry="66" fill="${HAIR}"/>`,
    `<ellipse cx="${MIDDLE}" cy="204" rx="46" ry="56" fill="${SKIN}"/>`,
    '</svg>',
  ].join('');
};
