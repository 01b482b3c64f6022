import { LOG_MARKS } from './logMarks';
import { MAP_CHIP_EDGES, MAP_SPOTS } from './mapSpots';
import { MEASURE_SVGS } from './measureSvgs';
import { OUTLINE } from './outline';

/** Where a level line through the body meets its outline on either side of a point. */
const edgesAround = (x: number, y: number) => {
  const edges = OUTLINE.flatMap(([toX, toY], index) => {
    const [fromX, fromY] = OUTLINE.at(index - 1)!;
    return fromY < y === toY < y ? [] : fromX + ((y - fromY) / (toY - fromY)) * (toX - fromX);
  }).sort((one, other) => one - other);
  const next = edges.findIndex((edge) => edge > x);
  // Every other stretch lies within the body.
  return next % 2 === 1 ? [edges[next - 1]!, edges[next]!] : undefined;
};

const PLAIN_SCALE = MEASURE_SVGS.bodyPlain.width / MEASURE_SVGS.bodyFront.width;
/** Of the tape beside the body, on the plain figure. */
const MOST_BESIDE = 3;

test.each(Object.entries(LOG_MARKS))('the tape for %s lies across it, and the marker on it', (_, mark) => {
  const edges = edgesAround(mark.point / PLAIN_SCALE, mark.y / PLAIN_SCALE);
  const beside = [mark.x1, mark.x2].map((end, side) => Math.abs(end - edges![side]! * PLAIN_SCALE));
  expect(Math.max(...beside)).toBeLessThanOrEqual(MOST_BESIDE);
});

const FIGURE = { left: 119, top: 36 };

test.each(
  Object.entries(MAP_SPOTS).flatMap(([view, spots]) =>
    spots.map((spot) => [`${spot.key} on the ${view} map`, spot] as const),
  ),
)('%s: a marker on the body, and a line from there to the chip', (_, { side, chipTop, point, leader }) => {
  const center = [point.left + 4, point.top + 4] as const;
  expect(edgesAround(center[0] - FIGURE.left, center[1] - FIGURE.top)).toBeDefined();

  const art = MEASURE_SVGS[leader.svg];
  const [fromX, fromY, toX, toY] = art.content
    .match(/ d="(.*?)"/)![1]!
    .match(/[\d.]+/g)!
    .map(Number);
  const left = leader.left - (art.width - leader.width) / 2;
  const top = leader.top - (art.height - leader.height) / 2;
  const ends = [
    [left + fromX!, top + fromY!],
    [left + toX!, top + (toY ?? fromY!)],
  ];
  const chip = [MAP_CHIP_EDGES[side], chipTop + 18];
  const expected = side === 'left' ? [chip, center] : [center, chip];
  for (const [index, end] of ends.entries()) {
    expect(Math.hypot(end[0]! - expected[index]![0]!, end[1]! - expected[index]![1]!)).toBeLessThan(1);
  }
});
