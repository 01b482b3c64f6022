import type { SetLog, WorkoutSession } from '../../../api/training/workoutSessions';
import { exerciseKey, type SessionExerciseItem, setsOfExercise } from '../sessionExercises';
import { afterLogging, emptyEntry, type SetEntry } from '../sets/setEntry';
import { isWorkingSet } from '../sets/setTable';
import { afterWorkingSet } from '../supersets';

/** Where the member is in a workout, and what is entered there. */
export type WorkoutPlace = {
  /** Of the current exercise. */
  index: number;
  /** Its row in the list, by which it is found again when the list has changed. */
  rowId: string | null;
  entry: SetEntry;
  /** Null where none is due, or the member has ended it. */
  rest: DueRest | null;
  /** The rows to which no superset leads back, also while the server hasn't heard of it. */
  skipped: readonly string[];
};

/** `since` is in epoch milliseconds. A rest lasts until another takes its place, whatever becomes of the sets. */
export type DueRest = {
  since: number;
  /** The member asked for it, so it begins whatever the settings say. */
  isAskedFor?: boolean;
};

export const FIRST_PLACE: WorkoutPlace = {
  index: 0,
  rowId: null,
  entry: emptyEntry(null),
  rest: null,
  skipped: [],
};

/** At another exercise. What was entered for one says nothing about another. */
export const placeAt = (
  place: WorkoutPlace,
  exercises: SessionExerciseItem[],
  index: number,
): WorkoutPlace => {
  const item = exercises[index];
  const key = item ? exerciseKey(item) : null;
  const entry = place.entry.exerciseKey === key ? place.entry : emptyEntry(key);
  return { ...place, index, rowId: item?.id ?? null, entry };
};

/**
 * The place in a list that may have changed: still at the same exercise, with all that was entered, or at the one that
 * came in its stead.
 */
export const placeIn = (place: WorkoutPlace, exercises: SessionExerciseItem[]): WorkoutPlace => {
  const { index, rowId, entry } = place;
  const item = exercises[index];
  if (exercises.length === 0 || (item?.id === rowId && exerciseKey(item) === entry.exerciseKey)) return place;
  const sameRow = exercises.findIndex(({ id }) => id === rowId);
  // A workout that is first drawn from the plan gets rows of its own a moment later.
  const same =
    sameRow >= 0 ? sameRow : exercises.findIndex((each) => exerciseKey(each) === entry.exerciseKey);
  return placeAt(place, exercises, same >= 0 ? same : Math.min(index, exercises.length - 1));
};

/** Where a member goes on who comes back to a workout. */
export const resumePoint = (
  { currentExerciseIndex, setLogs }: Pick<WorkoutSession, 'currentExerciseIndex' | 'setLogs'>,
  exercises: SessionExerciseItem[],
) => {
  // The list may have become shorter since.
  const index = Math.min(currentExerciseIndex, exercises.length - 1);
  const item = exercises[index];
  const setCount = item ? setsOfExercise(setLogs, item).length : 0;
  return { index, setCount, hasBegun: index > 0 || setCount > 0 };
};

/** Another exercise that is still to do, once all sets of this one are done. */
export const followingExercise = (exercises: SessionExerciseItem[], sets: SetLog[], index: number) =>
  exercises.find(
    (item, place) =>
      place > index && setsOfExercise(sets, item).filter(isWorkingSet).length < item.targetSets,
  );

const wantsRest = (item?: SessionExerciseItem) => item?.restSeconds !== 0;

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
  const { nextIndex, rest } = afterWorkingSet(exercises, place.index, (index) => {
    const item = exercises[index];
    if (item && place.skipped.includes(item.id)) return item.targetSets;
    const logged = item ? setsOfExercise(sets, item).filter(isWorkingSet).length : 0;
    return index === place.index ? logged + 1 : logged;
  });
  const entry = afterLogging(place.entry);
  const isDue = rest && wantsRest(exercises[nextIndex]);
  return placeAt({ ...place, entry, rest: isDue ? { since: now } : null }, exercises, nextIndex);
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
export const atNextExercise = (
  place: WorkoutPlace,
  exercises: SessionExerciseItem[],
  now: number,
): WorkoutPlace => {
  const { rest } = withRestAnew(place, now);
  const next = place.index + 1;
  return placeAt({ ...place, rest: wantsRest(exercises[next]) ? rest : null }, exercises, next);
};
