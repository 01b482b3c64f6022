import type { DeviceSyncWorkout, WorkoutActivity } from '../../../../api/health/deviceSync';
import { localDateString } from '../../../../lib/dates/localDate';
import { groupBy } from '../../../../lib/groupBy';
import { MAX_TEXT_LENGTH } from '../../../../lib/maxTextLength';
import { meanOf } from '../../../../lib/meanOf';
import type { Exercise } from '../reading/readHealthConnectDays';
import { beatsDuring, type TimedBeat } from './beats';
import { whole } from './values';

const MINUTE_MS = 60_000;
const SHORTEST_MS = MINUTE_MS;
const LONGEST_MS = 24 * 60 * MINUTE_MS;
export const WORKOUTS_PER_DAY_MAX = 20;
export const WORKOUT_MIN_HR_READINGS = 5;

/** Health Connect's codes of exercises. */
const EXERCISE_TYPES: Partial<Record<WorkoutActivity, number[]>> = {
  run: [56, 57],
  walk: [79],
  hike: [37],
  cycle: [8, 9],
  swim: [73, 74],
  strength: [1, 3, 6, 7, 13, 15, 17, 18, 19, 20, 21, 22, 23, 24, 30, 42, 43, 49, 67, 70, 77, 81],
  yoga: [33, 48, 71, 83],
  hiit: [10, 12, 26, 36, 40, 41],
  cardio: [25, 53, 54, 68, 69],
  sport: [
    2, 4, 5, 11, 14, 16, 27, 28, 29, 31, 32, 34, 35, 38, 39, 44, 46, 47, 50, 51, 52, 55, 58, 59, 60, 61, 62,
    63, 64, 65, 66, 72, 75, 76, 78, 80,
  ],
};
const ACTIVITY_OF = new Map(
  (Object.entries(EXERCISE_TYPES) as [WorkoutActivity, number[]][]).flatMap(([activity, codes]) =>
    codes.map((code) => [code, activity] as const),
  ),
);

export const workoutActivity = (exerciseType?: number): WorkoutActivity =>
  ACTIVITY_OF.get(exerciseType ?? -1) ?? 'other';

type Session = { start: number; end: number; activity: WorkoutActivity } & Pick<
  Exercise,
  'exerciseType' | 'title' | 'distanceM' | 'activeCalories'
>;

const isSameWorkout = (one: Session, other: Session) => {
  const shared = Math.min(one.end, other.end) - Math.max(one.start, other.start);
  const shorter = Math.min(one.end - one.start, other.end - other.start);
  return one.activity === other.activity && shared > shorter / 2;
};

/** A watch and an app on the phone may have recorded the same run; each may know what the other doesn't. */
const withoutDuplicates = (sessions: Session[]) => {
  const kept: Session[] = [];
  for (const session of sessions) {
    const known = kept.find((one) => isSameWorkout(one, session));
    if (known) {
      known.distanceM ??= session.distanceM;
      known.activeCalories ??= session.activeCalories;
      known.title ||= session.title;
    } else {
      kept.push(session);
    }
  }
  return kept;
};

const averageHr = (beats: readonly TimedBeat[], { start, end }: Session) => {
  const during = beatsDuring(beats, start, end);
  if (during.length < WORKOUT_MIN_HR_READINGS) return undefined;
  return whole(meanOf(during.map(({ bpm }) => bpm)), { min: 30, max: 230 });
};

/** Time in which two workouts overlap counts once. */
const minutesCovered = (sessions: Session[]) => {
  let covered = 0;
  let until = -Infinity;
  for (const { start, end } of sessions) {
    covered += Math.max(0, end - Math.max(start, until));
    until = Math.max(until, end);
  }
  return Math.min(24 * 60, Math.round(covered / MINUTE_MS));
};

export const workoutsByStartDay = (exercise: readonly Exercise[], beats: readonly TimedBeat[]) => {
  const sessions = exercise
    .map(
      ({ startTime, endTime, title, ...session }): Session => ({
        ...session,
        title: title?.trim(),
        start: Date.parse(startTime),
        end: Date.parse(endTime),
        activity: workoutActivity(session.exerciseType),
      }),
    )
    .filter(({ start, end }) => end - start >= SHORTEST_MS && end - start <= LONGEST_MS)
    .sort((one, other) => one.start - other.start || other.end - one.end);

  const days = groupBy(withoutDuplicates(sessions), ({ start }) => localDateString(start));
  const sent = (session: Session): DeviceSyncWorkout => ({
    start: new Date(session.start).toISOString(),
    end: new Date(session.end).toISOString(),
    activity: session.activity,
    exerciseType: Number.isInteger(session.exerciseType)
      ? (whole(session.exerciseType, { min: 0, max: 200 }) ?? 0)
      : 0,
    title: session.title?.slice(0, MAX_TEXT_LENGTH.syncedWorkoutTitle) || undefined,
    distanceM: whole(session.distanceM, { min: 1, max: 500_000 }),
    activeCalories: whole(session.activeCalories, { min: 1, max: 10_000 }),
    avgHr: averageHr(beats, session),
  });
  return new Map(
    [...days].map(([date, ofDay]) => [
      date,
      { activeMinutes: minutesCovered(ofDay), workouts: ofDay.slice(0, WORKOUTS_PER_DAY_MAX).map(sent) },
    ]),
  );
};
