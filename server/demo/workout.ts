import type { NextWorkout } from '../../src/api/training/plans';
import type { SessionExercise, SetInput, WorkoutSession } from '../../src/api/training/workoutSessions';
import { DEFAULT_REST_SECONDS } from '../../src/lib/training/defaultRest';
import { addMinutes } from '../frame/clock';
import type { Life } from './life';
import type { Lifting } from './lifting';

/** People set up and talk between exercises, and seldom rest as briefly as planned. */
const CHANGEOVER_SECONDS = 60;
const REST_STRETCHED = 1.25;

/** Exercises done in turn stand beside each other and share a letter. */
const inTurns = (exercises: SessionExercise[]) =>
  exercises.reduce<SessionExercise[][]>((groups, exercise) => {
    const last = groups.at(-1);
    const belongs = exercise.supersetGroup && last?.[0]?.supersetGroup === exercise.supersetGroup;
    if (belongs) last.push(exercise);
    else groups.push([exercise]);
    return groups;
  }, []);

const secondsFor = ({ reps, durationSeconds }: SetInput) => durationSeconds ?? reps * 4;

/** What somebody does beside their plan, and how they leave it. */
export type Extra = { daysAgo: number; workoutId: string; left?: 'forgotten' | 'abandoned' };

const HARDEST_RPE = 10;

/** Does a workout from the first set to the last, or leaves it in the middle. */
export const doWorkout = async (
  { phone, random, setTime }: Life,
  lifting: Lifting,
  start: Date,
  { workoutId, left }: Pick<Extra, 'workoutId' | 'left'>,
  isHard = false,
) => {
  const session = await phone.ask<WorkoutSession>('POST', `/workouts/${workoutId}/sessions`);
  const path = `/workout-sessions/${session.id}`;
  const exercises = session.exercises ?? [];
  let time = start;
  const pass = (seconds: number) => {
    time = addMinutes(time, seconds / 60);
    setTime(time);
  };

  const groups = inTurns(exercises);
  for (const group of left ? groups.slice(0, groups.length / 2) : groups) {
    pass(CHANGEOVER_SECONDS);
    await phone.ask('PATCH', `${path}/progress`, { currentExerciseIndex: exercises.indexOf(group[0]!) });
    const planned = group.map(lifting.setsOf);
    const rounds = Math.max(...planned.map((sets) => sets.length));
    for (let round = 0; round < rounds; round += 1) {
      if (round > 0) pass((group[0]!.restSeconds ?? DEFAULT_REST_SECONDS) * REST_STRETCHED);
      for (const set of planned.flatMap((sets) => sets[round] ?? [])) {
        pass(secondsFor(set));
        const rpe = set.rpe && (isHard ? Math.min(HARDEST_RPE, set.rpe + 1) : set.rpe);
        await phone.ask('POST', `${path}/sets`, { ...set, rpe });
      }
    }
  }
  if (left === 'abandoned') await phone.ask('POST', `${path}/abandon`);
  if (left) return;
  await phone.ask('POST', `${path}/complete`);
  const feel = random.pick(['easy', 'about_right', 'about_right', 'about_right', 'hard']);
  await phone.ask('PATCH', `${path}/feel`, { feel: isHard ? 'hard' : feel });
};

/** Does what the plan has for that day; false on a day of rest. */
export const train = async (life: Life, lifting: Lifting, start: Date, isHard: boolean) => {
  const { nextWorkout } = await life.phone.ask<{ nextWorkout: NextWorkout | null }>(
    'GET',
    `/plans/current/next-workout?tzOffsetMinutes=${life.calendar.offsetMinutes}`,
  );
  if (!nextWorkout?.workout || nextWorkout.week?.todayIsRest) return false;
  await doWorkout(life, lifting, start, { workoutId: nextWorkout.workout.id }, isHard);
  return true;
};
