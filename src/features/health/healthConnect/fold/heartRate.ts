import type { DeviceSyncSample } from '../../../../api/health/deviceSync';
import type { TimedBeat } from './beats';

const HOUR_MS = 3_600_000;

type Tally = { min: number; max: number; sum: number; count: number };

const newTally = (): Tally => ({ min: Infinity, max: -Infinity, sum: 0, count: 0 });

const add = (tally: Tally, bpm: number) => {
  if (bpm < tally.min) tally.min = bpm;
  if (bpm > tally.max) tally.max = bpm;
  tally.sum += bpm;
  tally.count += 1;
};

const shown = ({ min, max, sum, count }: Tally) => ({
  min: Math.round(min),
  max: Math.round(max),
  avg: Math.round(sum / count),
});

const hourEnd = (moment: Date) =>
  moment.getTime() +
  HOUR_MS -
  (moment.getMinutes() * 60_000 + moment.getSeconds() * 1000 + moment.getMilliseconds());

/** Of the beats of one day. */
export const heartSummary = (beats: readonly TimedBeat[]): Partial<DeviceSyncSample> => {
  let latest = beats[0];
  if (!latest) return {};
  const day = newTally();
  const hours = new Map<number, Tally>();
  // The calendar is asked once an hour: for every beat it would take most of the time.
  let hour = newTally();
  let hourEnds = -Infinity;
  for (const beat of beats) {
    if (beat.at >= hourEnds) {
      const moment = new Date(beat.at);
      hour = hours.get(moment.getHours()) ?? newTally();
      hours.set(moment.getHours(), hour);
      hourEnds = hourEnd(moment);
    }
    add(day, beat.bpm);
    add(hour, beat.bpm);
    if (beat.at > latest.at) latest = beat;
  }
  const { min, max, avg } = shown(day);
  return {
    hrMin: min,
    hrMax: max,
    hrAvg: avg,
    hrLatest: Math.round(latest.bpm),
    hrLatestAt: new Date(latest.at).toISOString(),
    hrHourly: [...hours].map(([ofDay, tally]) => ({ hour: ofDay, ...shown(tally) })),
  };
};

const percentile = (sorted: Float64Array, part: number) => {
  const position = (sorted.length - 1) * part;
  const below = sorted[Math.floor(position)]!;
  return below + (sorted[Math.ceil(position)]! - below) * (position - Math.floor(position));
};

const HIGHEST_RESTING_BPM = 220;
export const RESTING_HR_MIN_SLEEP_READINGS = 20;
export const RESTING_HR_MIN_DAY_READINGS = 60;

/** For a day on which no device has worked it out itself; nothing where there are too few beats to tell. */
export const estimateRestingHr = (ofDay: readonly TimedBeat[], asleep: readonly TimedBeat[]) => {
  const sorted = (beats: readonly TimedBeat[]) =>
    Float64Array.from(beats, ({ bpm }) => bpm)
      .filter((bpm) => bpm <= HIGHEST_RESTING_BPM)
      .sort();
  const atNight = sorted(asleep);
  if (atNight.length >= RESTING_HR_MIN_SLEEP_READINGS) return percentile(atNight, 0.25);
  const allDay = sorted(ofDay);
  return allDay.length >= RESTING_HR_MIN_DAY_READINGS ? percentile(allDay, 0.1) : undefined;
};
