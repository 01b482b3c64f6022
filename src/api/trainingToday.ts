import { localDateString } from '../lib/dates/localDate';
import { WEEKDAY_KEYS, type Weekday, weekdayOf } from '../lib/dates/weekdays';
import { dayOfWorkout, hasGoneBy } from '../lib/training/dayOfWorkout';
import { gymDayShort } from '../lib/training/gymFormat';
import { LONGEST_WORKOUT_MINUTES } from '../lib/training/longestWorkout';
import { isManagedByCoach } from './coaching/coachPlan';
import type { NextWorkout, PlannedWorkout, WeekPlan, WeekPlanDay } from './training/plans';
import { dateOfSession, type WorkoutSession } from './training/workoutSessions';

type TrainingRecords = {
  history: readonly WorkoutSession[] | undefined;
  nextWorkout: NextWorkout | null | undefined;
  /** The weekdays on which the member trains; empty while they aren't known. */
  trainingDays: readonly Weekday[];
};

/** What the plan has for a day. */
type PlannedDay =
  | { form: 'workout'; plan: NextWorkout['plan']; workout: PlannedWorkout }
  /** Rest that a coach has planned. */
  | { form: 'coachRest'; day: WeekPlanDay }
  /** Nothing is left to train in this week of the programme. */
  | { form: 'weekDone'; week: WeekPlan }
  /** No day of training, or its workout was done on another day. The plan's next workout can be done all the same. */
  | { form: 'dayOff'; workout: PlannedWorkout | null }
  | { form: 'programmeComplete'; programName: string };

/** What the member is in, or has done, comes before what was planned. */
export type TodaysWorkout = PlannedDay | { form: 'continue' | 'completed'; session: WorkoutSession };

export type TrainingToday = {
  /** Whoever speaks of today's workout asks here. Null for members without a plan. */
  today: TodaysWorkout | null;
  /** The workout that the plan has for today and that is still to be done. */
  toDo: PlannedWorkout | null;
  /**
   * When the plan's next workout is due, if that isn't the one to do today; null where any day suits, or where it was missed.
   */
  nextWorkoutDay: Weekday | null;
  /** On which the member trains, by the programme's week or else by their own word. */
  trainingDays: readonly Weekday[];
};

/** The workout that the member is in: today's, or last night's until the server ends it, so long after its last set. */
export const sessionInProgress = (history: readonly WorkoutSession[], now: Date) => {
  const midnight = new Date(now).setHours(0, 0, 0, 0);
  // By the hour, as pages look at the clock: the widget must not know better.
  const longAgo = new Date(now).setMinutes(0, 0, 0) - LONGEST_WORKOUT_MINUTES * 60_000;
  return history.find(({ status, startedAt, setLogs }) => {
    const lastSeenAt = Date.parse(setLogs.at(-1)?.loggedAt ?? startedAt);
    return status === 'in_progress' && (Date.parse(startedAt) >= midnight || lastSeenAt >= longAgo);
  });
};

const lastCompleted = (history: readonly WorkoutSession[], date: string) => {
  let last: WorkoutSession | undefined;
  for (const session of history) {
    const { status, completedAt } = session;
    if (status !== 'completed' || !completedAt || localDateString(completedAt) !== date) continue;
    if (completedAt > (last?.completedAt ?? '')) last = session;
  }
  return last;
};

const firstAfter = (day: Weekday, trainingDays: readonly Weekday[]) => {
  const next = WEEKDAY_KEYS.indexOf(day) + 1;
  const fromNext = [...WEEKDAY_KEYS.slice(next), ...WEEKDAY_KEYS.slice(0, next)];
  return fromNext.find((each) => trainingDays.includes(each)) ?? null;
};

const plannedDay = (
  { plan, workout, week, programComplete }: NextWorkout,
  isTrainingDay: boolean,
): PlannedDay | null => {
  const runs = week && !week.finished;
  const rest = runs && week.todayIsRest && week.days.find(({ isToday }) => isToday);
  if (rest && isManagedByCoach(plan)) return { form: 'coachRest', day: rest };
  if (runs && !week.todayIsRest && !workout) return { form: 'weekDone', week };
  if (week ? runs && (week.todayIsRest || week.todayDone) : !isTrainingDay)
    return { form: 'dayOff', workout };
  if (workout) return { form: 'workout', plan, workout };
  return programComplete ? { form: 'programmeComplete', programName: plan.programName } : null;
};

/** What there is to train today, or why there is nothing. */
export const trainingToday = (
  { history = [], nextWorkout, trainingDays }: TrainingRecords,
  now: Date,
): TrainingToday => {
  const date = localDateString(now);
  const weekday = weekdayOf(now);
  const isTrainingDay = trainingDays.length === 0 || trainingDays.includes(weekday);
  const planned = nextWorkout
    ? plannedDay(nextWorkout, isTrainingDay)
    : !isTrainingDay && ({ form: 'dayOff', workout: null } as const);
  const workout = planned && planned.form === 'workout' ? planned.workout : null;

  const week = nextWorkout?.week;
  const hasDay = week ? week.byWeekday : trainingDays.length > 0;
  const last = lastCompleted(history, date);
  // A workout that began last night doesn't stand for the one of today.
  const completed = workout && hasDay && last && dateOfSession(last) !== date ? undefined : last;
  const running = sessionInProgress(history, now);

  const toDo = completed ? null : workout;
  const next = dayOfWorkout(week?.days ?? [], nextWorkout?.workout?.id);
  const wasMissed = week && next && hasGoneBy(week.days, next);
  const days = week?.days.filter(({ kind }) => kind === 'workout').flatMap(({ weekday }) => weekday ?? []);
  return {
    today:
      (running && { form: 'continue', session: running }) ||
      (completed && { form: 'completed', session: completed }) ||
      planned ||
      null,
    toDo,
    nextWorkoutDay: toDo || wasMissed ? null : (next?.weekday ?? firstAfter(weekday, trainingDays)),
    trainingDays: days ?? trainingDays,
  };
};

/** Monday first, however they were picked. */
export const trainingDaysText = (trainingDays: readonly Weekday[]) =>
  WEEKDAY_KEYS.filter((day) => trainingDays.includes(day))
    .map(gymDayShort)
    .join(', ');
