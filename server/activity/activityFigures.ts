import type { ActivityKind } from '../../src/api/activity/activities';
import { addDays, mondayOf } from '../../src/lib/dates/calendarDates';

/** Oxygen that a kilogram of body takes in a minute at rest, in millilitres; it stands for one kilocalorie an hour. */
const RESTING_OXYGEN = 3.5;
/** Up to the one, people walk, and from the other on they run. Between them it takes as much either way. */
const FASTEST_WALK_KMH = 6;
const SLOWEST_RUN_KMH = 8;

const timesAtRest = (kmh: number, oxygenPerMetre: number) =>
  ((kmh * 1000) / 60 / RESTING_OXYGEN) * oxygenPerMetre + 1;

const walking = (kmh: number) => timesAtRest(kmh, 0.1);
const running = (kmh: number) => timesAtRest(kmh, 0.2);

/** Several times what a body uses at rest, by the usual equations for level ground. */
const onFoot = (kmh: number) => {
  if (kmh <= FASTEST_WALK_KMH) return walking(kmh);
  if (kmh >= SLOWEST_RUN_KMH) return running(kmh);
  const share = (kmh - FASTEST_WALK_KMH) / (SLOWEST_RUN_KMH - FASTEST_WALK_KMH);
  return walking(FASTEST_WALK_KMH) * (1 - share) + running(SLOWEST_RUN_KMH) * share;
};

/** The same for cycling outdoors, where the air takes most of the strength. */
const ON_A_BICYCLE = [
  { kmh: 0, times: 3 },
  { kmh: 16, times: 6 },
  { kmh: 20, times: 8 },
  { kmh: 24, times: 10 },
  { kmh: 28, times: 12 },
  { kmh: 32, times: 16 },
] as const;

const onABicycle = (kmh: number) => {
  const above = ON_A_BICYCLE.findIndex((step) => step.kmh > kmh);
  if (above < 0) return ON_A_BICYCLE.at(-1)!.times;
  const [from, to] = [ON_A_BICYCLE[above - 1]!, ON_A_BICYCLE[above]!];
  return from.times + ((to.times - from.times) * (kmh - from.kmh)) / (to.kmh - from.kmh);
};

export const caloriesOf = (kind: ActivityKind, kmh: number, seconds: number, weightKg: number) =>
  Math.round((kind === 'run' ? onFoot(kmh) : onABicycle(kmh)) * weightKg * (seconds / 3600));

/** The Mondays of this week and of those before it, the oldest first. */
export const weekStarts = (today: string, count: number) =>
  Array.from({ length: count }, (_, index) => addDays(mondayOf(today), (index + 1 - count) * 7));
