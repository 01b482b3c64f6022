import type { SetLog, WorkoutSession } from '../../../api/workoutSessions';
import type { SessionExerciseItem } from '../sessionExercises';
import { afterLogging, emptyEntry, type SetEntry } from '../sets/setEntry';
import { isWorkingSet } from '../sets/setTable';
import { afterWorkingSet } from '../supersets';

/** Where the member is in a workout, and what is entered there. */
export type WorkoutPlace = {
  /** Of the current exercise. */
  index: number;
  entry: SetEntry;
  /** Null where none is due, or the member has ended it. */
  rest: DueRest | null;
};

/** `since` is in epoch milliseconds. A rest lasts until another takes its place, whatever becomes of the sets. */
export type DueRest = { since: number };

export const FIRST_PLACE: WorkoutPlace = { index: 0, entry: emptyEntry(null), rest: null };

/** What was entered for one exercise says nothing about another. */
export const placeIn = (place: WorkoutPlace, exercises: SessionExerciseItem[]): WorkoutPlace => {
  const exerciseId = exercises[place.index]?.exercise.id ?? null;
  return place.entry.exerciseId === exerciseId ? place : { ...place, entry: emptyEntry(exerciseId) };
};

/** Where a member goes on who comes back to a workout. */
export const resumePoint = (
  { currentExerciseIndex, setLogs }: Pick<WorkoutSession, 'currentExerciseIndex' | 'setLogs'>,
  exercises: SessionExerciseItem[],
) => {
  // The list may have become shorter since.
  const index = Math.min(currentExerciseIndex, exercises.length - 1);
  const exerciseId = exercises[index]?.exercise.id;
  const setCount = setLogs.filter((set) => set.exerciseId === exerciseId).length;
  return { index, setCount, hasBegun: index > 0 || setCount > 0 };
};

/**
 * @param sets as they were before the one that is now logged
 * @param now in epoch milliseconds
 */
export const afterWorkingSetAt = (
  place: WorkoutPlace,
  exercises: SessionExerciseItem[],
  sets: SetLog[],
  now: number,
): WorkoutPlace => {
  const currentId = exercises[place.index]?.exercise.id;
  const { nextIndex, rest } = afterWorkingSet(exercises, place.index, (exerciseId) => {
    const logged = sets.filter((set) => set.exerciseId === exerciseId && isWorkingSet(set)).length;
    return exerciseId === currentId ? logged + 1 : logged;
  });
  const entry = afterLogging(place.entry);
  return placeIn({ index: nextIndex, entry, rest: rest ? { since: now } : null }, exercises);
};

/** A rest that is still shown begins anew. */
const withRestAnew = ({ rest }: WorkoutPlace, now: number) => ({ rest: rest && { ...rest, since: now } });

/** A warm-up needs no rest of its own. */
export const afterWarmUpAt = (place: WorkoutPlace, warmUp: number, now: number): WorkoutPlace => ({
  ...place,
  ...withRestAnew(place, now),
  entry: { ...place.entry, warmUps: place.entry.warmUps.filter((_, index) => index !== warmUp) },
});

/** The next exercise may want a rest of another length. */
export const atNextExercise = (place: WorkoutPlace, now: number): WorkoutPlace => ({
  ...place,
  ...withRestAnew(place, now),
  index: place.index + 1,
});
