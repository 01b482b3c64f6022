import type { Readiness, ReadinessBand } from '../../src/api/health/recovery';
import { SLEEP_NEED_HOURS } from '../../src/lib/health/sleepNeed';
import { meanOf } from '../../src/lib/meanOf';
import { formatList } from '../frame/formatList';

type Component = NonNullable<Readiness['components']>[number];
type Reading = 'sleepHours' | 'hrvMs' | 'restingHeartRate' | 'energyLevel' | 'soreness';
/** What is known about one day of a member. */
export type DayReadings = { [Name in Reading]?: number | null };

const WORST_SLEEP_HOURS = 4;

/** A score on fewer would say more about one of them than about the member. */
const NEEDED_FACTORS = 3;
/** One or two say nothing about what is usual. */
const NEEDED_EARLIER_READINGS = 3;

/** An ordinary day is a good one, with room for better. */
const ORDINARY = 75;
const READY_FROM = 70;
const MODERATE_FROM = 40;
const HOLDS_BACK_BELOW = 50;

type Factor = {
  key: Component['key'];
  reading: Reading;
  name: string;
  whenLow: string;
  /** From 0 to 100 and beyond; `usual` is the member's own mean of late. */
  scoreOf: (value: number, usual: number) => number;
};

const FACTORS: Factor[] = [
  {
    key: 'sleep',
    reading: 'sleepHours',
    name: 'sleep',
    whenLow: 'short sleep',
    scoreOf: (hours) => ((hours - WORST_SLEEP_HOURS) / (SLEEP_NEED_HOURS - WORST_SLEEP_HOURS)) * 100,
  },
  // A tenth more variability than usual, or a twentieth fewer beats, is as good as it gets.
  {
    key: 'hrv',
    reading: 'hrvMs',
    name: 'HRV',
    whenLow: 'an HRV below your usual',
    scoreOf: (ms, usual) => ORDINARY + (ms / usual - 1) * 250,
  },
  {
    key: 'restingHeartRate',
    reading: 'restingHeartRate',
    name: 'resting heart rate',
    whenLow: 'a resting heart rate above your usual',
    scoreOf: (beats, usual) => ORDINARY - (beats / usual - 1) * 500,
  },
  {
    key: 'energyLevel',
    reading: 'energyLevel',
    name: 'energy',
    whenLow: 'low energy',
    scoreOf: (level) => (level - 1) * 25,
  },
  {
    key: 'soreness',
    reading: 'soreness',
    name: 'soreness',
    whenLow: 'sore muscles',
    scoreOf: (level) => (5 - level) * 25,
  },
];

const BAND_WORDS: Record<ReadinessBand, string> = {
  ready: 'You have recovered well.',
  moderate: 'You have recovered in part.',
  rest: 'Your body needs rest.',
};

const bandOf = (score: number): ReadinessBand => {
  if (score >= READY_FROM) return 'ready';
  return score >= MODERATE_FROM ? 'moderate' : 'rest';
};

/** How ready a member is on a day, as the mean of what is known about it, held against their earlier days. */
export const readinessOf = (day: DayReadings, earlier: DayReadings[]): Omit<Readiness, 'source'> => {
  const known = FACTORS.flatMap((factor) => {
    const value = day[factor.reading];
    if (value == null) return [];
    const before = earlier.map((each) => each[factor.reading]).filter((each) => each != null);
    const usual = before.length < NEEDED_EARLIER_READINGS ? value : meanOf(before);
    const score = Math.round(Math.min(100, Math.max(0, factor.scoreOf(value, usual))));
    return [{ ...factor, score }];
  });

  const { sleepHours, hrvMs, restingHeartRate, soreness } = day;
  const metrics = { sleepHours, hrvMs, restingHeartRate, soreness };
  const names = formatList(known.map(({ name }) => name));
  if (known.length < NEEDED_FACTORS) {
    const soFar = names && ` So far, today has ${names}.`;
    const reason = `A score needs at least three of ${formatList(FACTORS.map(({ name }) => name))}.${soFar}`;
    return { score: null, band: null, reason, metrics };
  }

  const score = Math.round(meanOf(known.map((factor) => factor.score)));
  const band = bandOf(score);
  const low = known.filter((factor) => factor.score < HOLDS_BACK_BELOW).map(({ whenLow }) => whenLow);
  return {
    score,
    band,
    summary: low.length ? `${BAND_WORDS[band]} What holds you back: ${formatList(low)}.` : BAND_WORDS[band],
    basis: `Based on ${names}`,
    components: known.map((factor) => ({ key: factor.key, score: factor.score })),
    metrics,
  };
};
