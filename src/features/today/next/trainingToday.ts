import { isManagedByCoach } from '../../../api/coachPlan';
import type { NextWorkout, WeekPlanDay } from '../../../api/plans';
import { dateOfSession, type WorkoutSession } from '../../../api/workoutSessions';
import { addDays } from '../../../lib/calendarDates';
import { gymDayShort } from '../../../lib/gymFormat';
import { localDateString } from '../../../lib/localDate';
import { WEEKDAY_KEYS, type Weekday, weekdayOf } from '../../../lib/weekdays';

type TrainingRecords = {
  history: readonly WorkoutSession[] | undefined;
  nextWorkout: NextWorkout | null | undefined;
  /** The weekdays on which the member trains; empty while they aren't known. */
  trainingDays: readonly Weekday[];
};

export type TrainingToday = {
  sessionInProgressToday: WorkoutSession | undefined;
  /** Yesterday's, that can still be finished. */
  sessionLeftOpen: WorkoutSession | undefined;
  sessionCompletedToday: WorkoutSession | undefined;
  /** The day of the programme's week on which the coach planned rest, if that is today. */
  coachRestDay: WeekPlanDay | undefined;
  /** Nothing is left to train in this week of the programme. */
  weekWorkoutsDone: boolean;
  /** No day of training, by the programme's week or else by the member's own days. */
  scheduleRestDay: boolean;
  /** Those days. */
  trainingDays: readonly Weekday[];
};

/** Whoever has flown west since may have begun it tomorrow. */
const isOf = (today: string, session: WorkoutSession) => dateOfSession(session) >= today;

/**
 * The workout to go on with: one of today, else yesterday's until another one is begun. Many run past midnight, and others
 * stay open because the phone closed the app.
 */
export const sessionToResume = (history: readonly WorkoutSession[], today: string) => {
  const newest = history.find(({ status }) => status !== 'abandoned');
  return history.find(
    (session) =>
      session.status === 'in_progress' &&
      (isOf(today, session) || (session === newest && isOf(addDays(today, -1), session))),
  );
};

/** What has been trained today, and why there may be nothing to train. */
export const trainingToday = (
  { history = [], nextWorkout, trainingDays }: TrainingRecords,
  now: Date,
): TrainingToday => {
  const today = localDateString(now);

  const running = sessionToResume(history, today);
  const runsToday = running !== undefined && isOf(today, running);
  let sessionCompletedToday: WorkoutSession | undefined;
  for (const session of history) {
    const { status, completedAt } = session;
    if (status !== 'completed' || !completedAt || !isOf(today, session)) continue;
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
  return {
    sessionInProgressToday: runsToday ? running : undefined,
    sessionLeftOpen: runsToday ? undefined : running,
    sessionCompletedToday,
    coachRestDay: runs && rests && isCoached ? week?.days.find((day) => day.isToday) : undefined,
    weekWorkoutsDone: runs && !rests && !nextWorkout?.workout,
    scheduleRestDay: isDayOff && !runsToday && !sessionCompletedToday,
    trainingDays: planned ?? trainingDays,
  };
};

/** Monday first, however they were picked. */
export const trainingDaysText = (trainingDays: readonly Weekday[]) =>
  WEEKDAY_KEYS.filter((day) => trainingDays.includes(day))
    .map(gymDayShort)
    .join(', ');
