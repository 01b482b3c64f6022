import { paceSecPerKm, speedKmh } from '../../../lib/activity/pace';
import { decodePolyline, encodePolyline, type RoutePoint } from '../../../lib/activity/polyline';
import { positionOf } from '../../../platform/positionOf';
import { type GpsFix, judgeFix } from './judgeFix';
import { routeToSvgPath } from './routeToSvgPath';
import { encodeRouteWithinLimit, simplifyRoute } from './simplifyRoute';
import { TrackAccumulator } from './TrackAccumulator';

const DEGREE_M = 111_195.08;
/** So many metres north of Bengaluru's centre, after so many seconds. */
const at = (metres: number, seconds: number, more: Partial<GpsFix> = {}): GpsFix => ({
  lat: 12.97 + metres / DEGREE_M,
  lon: 77.59,
  t: seconds * 1000,
  ...more,
});

test.each([
  ['the first one, at any time', null, at(0, -5, { accuracy: 30 }), 'run', undefined],
  ['the north pole', null, { lat: 90, lon: 180, t: 0 }, 'run', undefined],
  ['beyond the pole', null, { lat: 90.0001, lon: 0, t: 0 }, 'run', 'invalid'],
  ['no number', null, { lat: Number.NaN, lon: 0, t: 0 }, 'run', 'invalid'],
  ['too rough', null, at(0, 0, { accuracy: 30.5 }), 'run', 'accuracy'],
  ['an accuracy below zero', null, at(0, 0, { accuracy: -1 }), 'run', 'accuracy'],
  ['the same moment', at(0, 5), at(5, 5), 'run', 'time'],
  ['a runner at 13 m/s', at(0, 0), at(13, 1), 'run', 'speed'],
  ['a rider at 13 m/s', at(0, 0), at(13, 1), 'ride', undefined],
  ['a rider at 26 m/s', at(0, 0), at(26, 1), 'ride', 'speed'],
  ['a trembling hand', at(0, 0), at(0.6, 1), 'run', 'jitter'],
] as const)('of positions, %s', (_, last, fix, kind, reason) =>
  expect(judgeFix(last, fix, kind)).toEqual(reason ? { accepted: false, reason } : { accepted: true }),
);

test('small steps count once they add up, and refused ones leave no trace', () => {
  const track = new TrackAccumulator('run');
  track.add(at(0, 0, { accuracy: 99 }));
  expect(track.snapshot()).toEqual({ distanceM: 0, elevationGainM: 0, points: 0 });
  for (const [index, metres] of [0, 0.6, 1.2, 900].entries()) track.add(at(metres, index));
  expect(track.snapshot().distanceM).toBeCloseTo(1.2);
  expect(track.snapshot().points).toBe(2);
});

test('whoever stands still climbs nothing, and a jump is no step', () => {
  const track = new TrackAccumulator('run');
  const uncertain = { accuracy: 20 };
  for (let second = 0; second <= 60; second += 2) {
    track.add(at(second % 4 ? 6 : 0, second, { ...uncertain, altitude: second % 8 ? 900 : 920 }));
  }
  expect(track.add(at(300, 61, uncertain))).toEqual({ accepted: false, reason: 'speed' });
  expect(track.snapshot()).toEqual({ distanceM: 0, elevationGainM: 0, points: 1 });
});

test('the time of a kilometre is taken where the step crossed it', () => {
  const track = new TrackAccumulator('ride');
  for (const fix of [at(0, 0), at(990, 300), at(1010, 306), at(1950, 400), at(3050, 500)]) track.add(fix);
  const splits = track.getSplits();
  expect(splits[0]).toBeCloseTo(303, 3);
  expect(splits[0]! + splits[1]!).toBeCloseTo(400 + 100 * (50 / 1100), 3);
  expect(splits).toHaveLength(3);
});

test('a pause adds neither way nor time', () => {
  const track = new TrackAccumulator('run');
  track.add(at(0, 0));
  track.add(at(600, 200));
  track.breakSegment();
  track.add(at(5000, 5000));
  track.add(at(5400, 5100));
  expect(track.snapshot()).toMatchObject({ distanceM: expect.closeTo(1000, 0), points: 4 });
  track.add(at(5410, 5103));
  expect(track.getSplits()[0]).toBeCloseTo(300, 0);
});

const repeat = (altitude: number) => Array<number>(5).fill(altitude);
test.each([
  ['wavering', [100, 102, 100, 102, 100, 102, 100], 0],
  ['a slow climb', [100, 101, 102, 103, 104, 105, 106], 3],
  ['a step up', [...repeat(100), ...repeat(110)], 8],
  ['up, down and up', [...repeat(100), ...repeat(110), ...repeat(100), ...repeat(110)], 16],
])('climbing: %s', (_, altitudes, gain) => {
  const track = new TrackAccumulator('run');
  for (const [index, altitude] of altitudes.entries()) track.add(at(index * 5, index * 2, { altitude }));
  expect(track.snapshot().elevationGainM).toBe(gain);
});

test('a phone that knows no altitude for a moment has not been down to the sea', () => {
  const track = new TrackAccumulator('run');
  for (const [index, altitude] of [0, 920, 920, 0, 921, 920].entries()) {
    const { lat: latitude, lon: longitude, t: timestamp } = at(index * 5, index * 2);
    track.add(positionOf({ timestamp, coords: { latitude, longitude, accuracy: 5, altitude } }));
  }
  expect(track.snapshot()).toMatchObject({ elevationGainM: 0, points: 6 });
});

test('a simplified route keeps its corners', () => {
  const corner: RoutePoint[] = [
    [12, 77],
    [12.00001, 77.001],
    [12, 77.002],
    [12.001, 77.002],
    [12.002, 77.002],
  ];
  expect(simplifyRoute(corner, 5)).toEqual([corner[0], corner[2], corner[4]]);
  expect(simplifyRoute(corner, 0)).toEqual(corner);
  expect(simplifyRoute(corner.slice(0, 2), 5)).toEqual(corner.slice(0, 2));
});

test('a long route is thinned until it fits, from its first point to its last', () => {
  const zigzag = (points: number, width: number) =>
    Array.from({ length: points }, (_, index): RoutePoint => [12 + index * 0.001, index % 2 ? width : 0]);
  const winding = Array.from(
    { length: 20_000 },
    (_, index): RoutePoint => [12 + index / 20_000, 77 + Math.sin(index / 300) / 100],
  );
  const text = encodeRouteWithinLimit(winding, 5000);
  expect(text.length).toBeLessThanOrEqual(5000);
  expect(text.length).toBeGreaterThan(500);
  expect(decodePolyline(text).at(-1)).toEqual(decodePolyline(encodePolyline(winding)).at(-1));

  // No tolerance helps here: what remains is every so many points.
  const wild = zigzag(5000, 9);
  const last = decodePolyline(encodeRouteWithinLimit(wild, 1200));
  expect(last.length).toBe(101);
  expect(last[0]).toEqual([12, 0]);
  expect(last.at(-1)).toEqual([16.999, 9]);
  expect(encodeRouteWithinLimit(wild)).toBe(encodePolyline(wild));
});

test.each([
  [
    'due north',
    [
      [12, 77],
      [13, 77],
    ],
    'M150.0 178.0 L150.0 12.0',
  ],
  [
    'due east',
    [
      [0, 77],
      [0, 78],
    ],
    'M12.0 95.0 L288.0 95.0',
  ],
  [
    'on the spot',
    [
      [12, 77],
      [12, 77],
    ],
    'M67.0 12.0 L67.0 12.0',
  ],
  ['of one point', [[12, 77]], undefined],
] as [string, RoutePoint[], string | undefined][])('a route %s in its box', (_, route, d) =>
  expect(routeToSvgPath(route, 300, 190)?.d).toBe(d),
);

test('pace and speed need ten metres and a moment', () => {
  expect([paceSecPerKm(1000, 300), speedKmh(1000, 300)]).toEqual([300, 12]);
  expect([paceSecPerKm(9.99, 60), speedKmh(500, 0)]).toEqual([null, null]);
});
