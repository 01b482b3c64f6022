import type { Program, ProgramWorkout } from '../../../api/training/programs';

export type QuickStart = { program: Program; workout: ProgramWorkout };

const LONGEST_MINUTES = 30;
const MOST = 6;

/** Programmes that may lend a workout to somebody with little time. */
export const quickStartCandidates = (catalogue: readonly Program[]) =>
  catalogue.filter(({ type, imageUrl }) => type !== 'nutrition' && imageUrl);

const shortestFirst = (one: ProgramWorkout, other: ProgramWorkout) =>
  one.durationMinutes - other.durationMinutes;

/** The shortest workout of each programme that has one short enough; the shortest of all come first. */
export const quickStarts = (programs: readonly Program[]): QuickStart[] =>
  programs
    .flatMap((program) => {
      const [workout] = [...program.workouts].sort(shortestFirst);
      return workout && workout.durationMinutes <= LONGEST_MINUTES ? [{ program, workout }] : [];
    })
    .sort((one, other) => shortestFirst(one.workout, other.workout))
    .slice(0, MOST);
