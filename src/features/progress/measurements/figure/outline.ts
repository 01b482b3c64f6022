type Point = readonly [x: number, y: number];

/* biome-ignore format: read it as a way around the body */
/** The right half of somebody who stands there calmly, seen from the front: 120 wide, 222 high, without the head. */
const HALF: Point[] = [
  // Neck and shoulder
  [53, 22], [52.6, 29.5], [49.9, 33.8], [42.5, 37.2], [33.2, 39.2], [27, 43], [24, 51.5],
  // Down the arm, around the hand and up again
  [21.8, 64], [19.5, 77], [18.2, 90], [17.1, 101], [17.2, 111], [18.2, 122],
  [16.8, 130], [16.2, 138], [17.4, 144.6], [19.6, 145.6], [21.8, 140], [23.4, 131], [23.2, 122],
  [25.4, 111], [26.8, 100], [27.9, 89], [29.8, 77], [32.3, 60.9], [33.2, 60.5],
  // Waist, hip and thigh
  [34.6, 70], [37, 83], [38.2, 94], [36.5, 106], [34.3, 117], [33.8, 127], [35, 139], [37.3, 151], [40, 161],
  // Knee, calf, around the foot and up again
  [42.2, 170], [41.2, 180], [41.5, 189], [44.3, 200], [46.6, 209.5],
  [45.3, 214.5], [42.8, 218.6], [45.6, 221], [51.2, 220.8], [52.9, 216], [52.6, 209.5],
  [54.2, 199], [55.9, 187.5], [55.7, 179], [55.2, 170], [56.8, 159], [58, 147], [59, 134], [59.5, 128.6],
];

const mirrored = ([x, y]: Point): Point => [120 - x, y];

export const OUTLINE: Point[] = [...HALF, [60, 128], ...HALF.map(mirrored).reverse()];

/** Of the way to the next point, how much goes in the direction in which the curve leaves the last one. */
const ROUNDNESS = 0.36;

/** A closed curve through all points, which passes each as a line between its neighbours would run. */
const smoothPath = (points: Point[]) => {
  const directions = points.map((_, index) => {
    const [fromX, fromY] = points.at(index - 1)!;
    const [toX, toY] = points[(index + 1) % points.length]!;
    const length = Math.hypot(toX - fromX, toY - fromY);
    return { x: (toX - fromX) / length, y: (toY - fromY) / length };
  });
  const curves = points.slice(1).map(([x, y], index) => {
    const [fromX, fromY] = points[index]!;
    const leaving = directions[index]!;
    const arriving = directions[index + 1]!;
    const reach = ROUNDNESS * Math.hypot(x - fromX, y - fromY);
    const places = [
      fromX + leaving.x * reach,
      fromY + leaving.y * reach,
      x - arriving.x * reach,
      y - arriving.y * reach,
      x,
      y,
    ];
    return `C${places.map((place) => place.toFixed(1)).join(' ')}`;
  });
  return `M${points[0]!.join(' ')}${curves.join('')}Z`;
};

export const OUTLINE_PATH = smoothPath(OUTLINE);
