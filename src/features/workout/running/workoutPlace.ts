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
  isRestShown: boolean;
};

export const FIRST_PLACE: WorkoutPlace = { index: 0, entry: emptyEntry(null), isRestShown: false };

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

/** @param sets as they were before the one that is now logged */
export const afterWorkingSetAt = (
  place: WorkoutPlace,
  exercises: SessionExerciseItem[],
  sets: SetLog[],
): WorkoutPlace => {
  const currentId = exercises[place.index]?.exercise.id;
  const { nextIndex, rest } = afterWorkingSet(exercises, place.index, (exerciseId) => {
    const logged = sets.filter((set) => set.exerciseId === exerciseId && isWorkingSet(set)).length;
    return exerciseId === currentId ? logged + 1 : logged;
  });
  return placeIn({ index: nextIndex, entry: afterLogging(place.entry), isRestShown: rest }, exercises);
};

export const afterWarmUpAt = (place: WorkoutPlace, warmUp: number): WorkoutPlace => ({
  ...place,
  entry: { ...place.entry, warmUps: place.entry.warmUps.filter((_, index) => index !== warmUp) },
});
