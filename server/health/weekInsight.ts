import { addDays } from '../../src/lib/dates/calendarDates';
import { meanOf } from '../../src/lib/meanOf';
import type { HealthDay } from './healthDays';

type Change = {
  pick: (day: HealthDay) => number | null | undefined;
  /** What is smaller comes and goes by itself. */
  worthSaying: number;
  rise: (amount: number) => string;
  fall: (amount: number) => string;
};

/** Fewer nights or mornings say nothing about a week. */
const NEEDED_DAYS = 3;

export const duration = (hours: number) => {
  const minutes = Math.round(hours * 60);
  const rest = minutes % 60;
  if (minutes < 60) return `${minutes} minutes`;
  return `${Math.floor(minutes / 60)} h${rest ? ` ${rest} min` : ''}`;
};

const CHANGES: Change[] = [
  {
    pick: (day) => day.sleepHours,
    worthSaying: 0.5,
    rise: (hours) => `You sleep ${duration(hours)} longer a night than last week, and your body can use it.`,
    fall: (hours) => `You sleep ${duration(hours)} less a night than last week: try to be in bed earlier.`,
  },
  {
    pick: (day) => day.restingHeartRate,
    worthSaying: 3,
    rise: (beats) =>
      `Your resting heart rate is ${Math.round(beats)} bpm higher than last week: take it easier until it settles.`,
    fall: (beats) =>
      `Your resting heart rate is ${Math.round(beats)} bpm lower than last week, a sign that you recover well.`,
  },
  {
    pick: (day) => day.hrvMs,
    worthSaying: 6,
    rise: (ms) => `Your HRV is ${Math.round(ms)} ms higher than last week, a sign that you recover well.`,
    fall: (ms) => `Your HRV is ${Math.round(ms)} ms lower than last week: give yourself an easier day.`,
  },
  {
    pick: (day) => day.readiness.score,
    worthSaying: 8,
    rise: (points) =>
      `Your recovery score is ${Math.round(points)} points higher than last week: well rested.`,
    fall: (points) =>
      `Your recovery score is ${Math.round(points)} points lower than last week: plan some rest.`,
  },
];

const weekMean = (days: HealthDay[], pick: Change['pick']) => {
  const values = days.map(pick).filter((value) => value != null);
  if (values.length < NEEDED_DAYS) return null;
  return meanOf(values);
};

/** What changed most in the seven days up to today against the seven before; null where nothing did. */
export const weekInsight = (days: HealthDay[], today: string): string | null => {
  const start = addDays(today, -6);
  const thisWeek = days.filter(({ date }) => date >= start);
  const lastWeek = days.filter(({ date }) => date < start && date >= addDays(start, -7));
  const found = CHANGES.flatMap((change) => {
    const [now, before] = [weekMean(thisWeek, change.pick), weekMean(lastWeek, change.pick)];
    if (now === null || before === null) return [];
    const weight = Math.abs(now - before) / change.worthSaying;
    const sentence = (now > before ? change.rise : change.fall)(Math.abs(now - before));
    return weight < 1 ? [] : [{ weight, sentence }];
  });
  return found.sort((one, other) => other.weight - one.weight)[0]?.sentence ?? null;
};
