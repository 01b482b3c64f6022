import type { Beat } from '../../../../platform/healthConnect';

/** In order of time, so that a night or a workout is a stretch of the list. */
export type TimedBeat = { at: number; bpm: number };

const LOWEST = 25;
const HIGHEST = 240;

const BEATS_AT_ONCE = 10_000;

/** Lets the phone answer a touch in between: a week may have 120,000 beats. */
export const pause = () => new Promise<void>((resolve) => setTimeout(resolve, 0));

/** Each time is parsed once, for all that is worked out from it. */
export const timedBeats = async (samples: readonly Beat[]) => {
  const beats: TimedBeat[] = [];
  let isInOrder = true;
  let last = -Infinity;
  for (const [index, { time, bpm }] of samples.entries()) {
    if (index % BEATS_AT_ONCE === BEATS_AT_ONCE - 1) await pause();
    const at = Date.parse(time);
    if (Number.isNaN(at) || !(bpm >= LOWEST && bpm <= HIGHEST)) continue;
    isInOrder &&= at >= last;
    last = at;
    beats.push({ at, bpm });
  }
  return isInOrder ? beats : beats.sort((one, other) => one.at - other.at);
};

const firstFrom = (beats: readonly TimedBeat[], time: number) => {
  let from = 0;
  let to = beats.length;
  while (from < to) {
    const middle = (from + to) >> 1;
    if (beats[middle]!.at < time) from = middle + 1;
    else to = middle;
  }
  return from;
};

/** Both ends count. */
export const beatsDuring = (beats: readonly TimedBeat[], start: number, end: number) =>
  beats.slice(firstFrom(beats, start), firstFrom(beats, end + 1));

export const beatsOn = (beats: readonly TimedBeat[], date: string) => {
  const midnight = new Date(`${date}T00:00:00`);
  return beatsDuring(beats, midnight.getTime(), midnight.setHours(24) - 1);
};
