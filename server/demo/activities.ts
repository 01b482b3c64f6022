import type { ActivityInput, ActivityKind } from '../../src/api/activity/activities';
import { haversineM } from '../../src/lib/activity/geo';
import { encodePolyline, type RoutePoint } from '../../src/lib/activity/polyline';
import { createSeededRandom, type SeededRandom } from '../../src/lib/seededRandom';
import { addMinutes } from '../frame/clock';
import type { Event } from './habits';
import type { Life } from './life';

/** Where and how somebody runs or rides every week. */
export type Outing = {
  kind: ActivityKind;
  /** 0 is Sunday. */
  weekdays: number[];
  /** Hour of the day at which they are usually back. */
  backAt: number;
  km: [least: number, most: number];
  kmh: [least: number, most: number];
  around: RoutePoint;
};

const POINTS_PER_KM = 60;
const METRES_PER_DEGREE = 111_195;
/** Now and then the phone stays at home, and the distance is typed in. */
const TYPED_IN = 0.12;

const lengthOf = (route: RoutePoint[]) =>
  route.slice(1).reduce((sum, [lat, lon], index) => {
    const [fromLat, fromLon] = route[index]!;
    return sum + haversineM({ lat: fromLat, lon: fromLon }, { lat, lon });
  }, 0);

/** A winding loop that nobody has run in the same way before. */
const loop = ([lat, lon]: RoutePoint, km: number, random: SeededRandom): RoutePoint[] => {
  const bends = [2, 3, 5].map((waves) => ({
    waves,
    depth: random.between(0.08, 0.3) / Math.sqrt(waves),
    turn: random.between(0, 2 * Math.PI),
  }));
  const start = random.between(0, 2 * Math.PI);
  const points = Math.round(km * POINTS_PER_KM);
  const drawn = (radius: number) =>
    Array.from({ length: points + 1 }, (_, index): RoutePoint => {
      // Home is reached a little before the loop closes.
      const angle = start + (index / points) * 1.95 * Math.PI;
      const reach = bends.reduce(
        (sum, { waves, depth, turn }) => sum + depth * Math.sin(waves * angle + turn),
        1,
      );
      const metres = radius * reach;
      return [
        lat + (metres * Math.sin(angle)) / METRES_PER_DEGREE,
        lon + (metres * Math.cos(angle)) / (METRES_PER_DEGREE * Math.cos((lat * Math.PI) / 180)),
      ];
    });
  return drawn((km * 1000 * 1000) / lengthOf(drawn(1000)));
};

/** What the phone sends at the end of one outing. */
const activityOn = ({ kind, km, kmh, around }: Outing, back: Date, random: SeededRandom): ActivityInput => {
  const distance = random.between(...km);
  const durationSeconds = Math.round((distance / random.between(...kmh)) * 3600);
  const startedAt = addMinutes(back, -durationSeconds / 60).toISOString();
  if (random.happens(TYPED_IN)) {
    const distanceMeters = Math.round(distance * 10) * 100;
    return { kind, startedAt, durationSeconds, distanceMeters, source: 'manual' };
  }
  const route = loop(around, distance, random);
  return {
    kind,
    startedAt,
    durationSeconds,
    distanceMeters: Math.round(lengthOf(route)),
    elevationGainM: Math.round(distance * random.between(2, 9)),
    routePolyline: encodePolyline(route),
    source: 'tracked',
    notes: random.happens(0.2)
      ? random.pick(['Felt easy.', 'Windy on the way back.', 'Heavy legs.'])
      : undefined,
  };
};

export const goOut = ({ person: { outing }, phone, calendar }: Life, daysAgo: number): Event[] => {
  if (!outing?.weekdays.includes(calendar.weekdayOf(daysAgo))) return [];
  // Random numbers of its own: the rest of the member's life stays as it is without the outing.
  const random = createSeededRandom(daysAgo);
  const act = (back: Date) => phone.ask('POST', '/activities', activityOn(outing, back, random));
  return [{ hour: outing.backAt + random.between(0, 0.6), act }];
};
