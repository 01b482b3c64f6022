import { localDateString } from '../lib/dates/localDate';
import { WEEKDAY_KEYS, type Weekday, weekdayOf } from '../lib/dates/weekdays';
import { gymDayShort } from '../lib/training/gymFormat';
import { LONGEST_WORKOUT_MINUTES } from '../lib/training/longestWorkout';
import { isManagedByCoach } from './coaching/coachPlan';
import type { NextWorkout, WeekPlanDay } from './training/plans';
import type { WorkoutSession } from './training/workoutSessions';

type TrainingRecords = {
  history: readonly WorkoutSession[] | undefined;
  nextWorkout: NextWorkout | null | undefined;
  /** The weekdays on which the member trains; empty while they aren't known. */
  trainingDays: readonly Weekday[];
};

export type TrainingToday = {
  sessionInProgressToday: WorkoutSession | undefined;
  sessionCompletedToday: WorkoutSession | undefined;
  /** The day of the programme's week on which the coach planned rest, if that is today. */
  coachRestDay: WeekPlanDay | undefined;
  /** Nothing is left to train in this week of the programme. */
  weekWorkoutsDone: boolean;
  /** No day of training, by the programme's week or else by the member's own days. */
  scheduleRestDay: boolean;
  /** Those days. */
  trainingDays: readonly Weekday[];
  /** When the next workout is due; null for today's, and for one that suits any day. */
  nextWorkoutDay: Weekday | null;
};

/** The workout that the member is in. What was left open earlier is gone on with from the history. */
export const sessionInProgress = (history: readonly WorkoutSession[], now: Date) => {
  const midnight = new Date(now).setHours(0, 0, 0, 0);
  const since = Math.min(midnight, now.getTime() - LONGEST_WORKOUT_MINUTES * 60_000);
  return history.find(({ status, startedAt }) => status === 'in_progress' && Date.parse(startedAt) >= since);
};

const firstAfter = (day: Weekday, trainingDays: readonly Weekday[]) => {
  const next = WEEKDAY_KEYS.indexOf(day) + 1;
  const fromNext = [...WEEKDAY_KEYS.slice(next), ...WEEKDAY_KEYS.slice(0, next)];
  return fromNext.find((each) => trainingDays.includes(each)) ?? null;
};

/** What has been trained today, and why there may be nothing to train. */
export const trainingToday = (
  { history = [], nextWorkout, trainingDays }: TrainingRecords,
  now: Date,
): TrainingToday => {
  const today = localDateString(now);

  const sessionInProgressToday = sessionInProgress(history, now);
  let sessionCompletedToday: WorkoutSession | undefined;
  for (const session of history) {
    const { status, completedAt } = session;
    if (status !== 'completed' || !completedAt || localDateString(completedAt) !== today) continue;
    if (completedAt > (sessionCompletedToday?.completedAt ?? '')) sessionCompletedToday = session;
  }

  const week = nextWorkout?.week;
  const runs = week ? !week.finished : false;
  const rests = week?.todayIsRest === true;
  const isCoached = isManagedByCoach(nextWorkout?.plan);
  const planned = week?.days.filter(({ kind }) => kind === 'workout').flatMap(({ weekday }) => weekday ?? []);
  const isDayOff = week
    ? runs && rests && !isCoached
    : trainingDays.length > 0 && !trainingDays.includes(weekdayOf(now));
  const next = week?.days.find(({ workoutId, done }) => !done && workoutId === nextWorkout?.workout?.id);
  const undatedDay = isDayOff || sessionCompletedToday ? firstAfter(weekdayOf(now), trainingDays) : null;
  return {
    sessionInProgressToday,
    sessionCompletedToday,
    coachRestDay: runs && rests && isCoached ? week?.days.find((day) => day.isToday) : undefined,
    weekWorkoutsDone: runs && !rests && !nextWorkout?.workout,
    scheduleRestDay: isDayOff && !sessionInProgressToday && !sessionCompletedToday,
    trainingDays: planned ?? trainingDays,
    nextWorkoutDay: next?.isToday ? null : (next?.weekday ?? undatedDay),
  };
};

/** Monday first, however they were picked. */
export const trainingDaysText = (trainingDays: readonly Weekday[]) =>
  WEEKDAY_KEYS.filter((day) => trainingDays.includes(day))
    .map(gymDayShort)
    .join(', ');
