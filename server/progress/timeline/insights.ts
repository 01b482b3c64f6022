import type { Evidence } from '../../../src/api/progress/timeline';
import { addDays, mondayOf } from '../../../src/lib/dates/calendarDates';
import { ENGLISH_MONTHS } from '../../../src/lib/dates/englishNames';
import { monthAfter, monthOf } from '../../../src/lib/dates/months';
import { meanOf } from '../../../src/lib/meanOf';
import { exerciseById } from '../../content/exerciseCatalogue';
import { duration } from '../../health/weekInsight';
import type { Journey } from './readJourney';

type Sentence = { text: string; evidence: Evidence };

/** A record that is older is no news. */
const RECENT_DAYS = 90;
const GAIN_WORTH_TELLING = 1.1;
const WEEKS_WORTH_TELLING = 4;
const HOURS_WORTH_TELLING = 0.5;
/** Fewer say nothing about a month. */
const FEWEST_NIGHTS = 10;

/** The lift that has grown most, of those with a recent record. */
const greatestGain = ({ events, today, measures }: Journey): Sentence[] => {
  const since = addDays(today, -RECENT_DAYS);
  const gains = events.flatMap(({ type, date, series, progression }) => {
    if (type !== 'pr' || date < since || !progression) return [];
    const [from, to] = [progression.first.value, progression.current.value];
    return [{ exerciseId: series, from, to, times: to / from }];
  });
  const best = gains.sort((one, other) => other.times - one.times)[0];
  if (!best || best.times < GAIN_WORTH_TELLING) return [];
  const { name } = exerciseById.get(best.exerciseId)!;
  const [from, to] = [best.from, best.to].map(measures.weightText);
  const text = `Your ${name} has gone from ${from} to ${to} since you first logged it.`;
  return [{ text, evidence: 'measured' }];
};

/** The present week counts once something was done in it. */
const weeksInARow = ({ workoutDates, today }: Journey): Sentence[] => {
  const weeks = new Set(workoutDates.map(mondayOf));
  const thisWeek = mondayOf(today);
  let monday = weeks.has(thisWeek) ? thisWeek : addDays(thisWeek, -7);
  let count = 0;
  for (; weeks.has(monday); monday = addDays(monday, -7)) count += 1;
  if (count < WEEKS_WORTH_TELLING) return [];
  return [{ text: `You have trained ${count} weeks in a row.`, evidence: 'estimated' }];
};

const hoursIn = ({ nights }: Journey, month: string) => {
  const hours = nights.filter(({ date }) => monthOf(date) === month).map(({ value }) => value);
  return hours.length < FEWEST_NIGHTS ? null : meanOf(hours);
};

const longerNights = (journey: Journey, month: string) => {
  if (!journey.usesHealth) return null;
  const before = monthAfter(month, -1);
  const [now, then] = [hoursIn(journey, month), hoursIn(journey, before)];
  if (now === null || then === null || now - then < HOURS_WORTH_TELLING) return null;
  const name = ENGLISH_MONTHS[Number(before.slice(5)) - 1];
  return `You slept ${duration(now - then)} longer a night than in ${name}.`;
};

/** What there is to say about the whole journey. */
export const journeyInsight = (journey: Journey): Sentence[] => {
  const sleep = longerNights(journey, monthAfter(monthOf(journey.today), -1));
  return [
    ...greatestGain(journey),
    ...weeksInARow(journey),
    ...(sleep ? [{ text: `Last month: ${sleep}`, evidence: 'estimated' as const }] : []),
  ].slice(0, 2);
};

/** The same for one month; null where nothing stands out. */
export const monthInsight = (journey: Journey, month: string): string | null => {
  const workoutsIn = new Map<string, number>();
  for (const date of journey.workoutDates) {
    workoutsIn.set(monthOf(date), (workoutsIn.get(monthOf(date)) ?? 0) + 1);
  }
  const count = workoutsIn.get(month) ?? 0;
  const earlier = [...workoutsIn].filter(([each]) => each < month).map(([, each]) => each);
  if (earlier.length && count > Math.max(...earlier)) {
    return `Your busiest month so far, with ${count} workouts.`;
  }
  const more = count - (workoutsIn.get(monthAfter(month, -1)) ?? count);
  if (more > 0) return `${count} workouts, ${more} more than the month before.`;
  return longerNights(journey, month);
};
