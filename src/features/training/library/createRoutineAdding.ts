import { fetchRoutine, type Routine, updateRoutine } from '../../../api/training/routines';
import { routineInputs } from '../routines/routineDraft';

/**
 * Puts an exercise at the end of a routine. A change replaces the whole list, so it is read anew first: the phone's copy
 * may be older than what the member last saved.
 */
export const createRoutineAdding = (exerciseId: string) => {
  /** How long a routine's list is if it was changed after all although no answer came. */
  const expectedLengths = new Map<string, number>();

  return async (routineId: string): Promise<Routine> => {
    const routine = await fetchRoutine(routineId);
    const exercises = routineInputs(routine);
    const wasAdded =
      exercises.length === expectedLengths.get(routineId) && exercises.at(-1)?.exerciseId === exerciseId;
    expectedLengths.set(routineId, exercises.length + 1);
    const changed = wasAdded
      ? routine
      : await updateRoutine(routineId, {
          exercises: [...exercises, { exerciseId, targetSets: 3, targetReps: 10 }],
        });
    expectedLengths.delete(routineId);
    return changed;
  };
};
