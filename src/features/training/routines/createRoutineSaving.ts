import { extractErrorStatus, isRefusal } from '../../../api/http/errors';
import {
  createRoutine,
  fetchRoutines,
  type Routine,
  type RoutineInput,
  updateRoutine,
} from '../../../api/training/routines';
import { draftInputs, type RoutineDraft, routineInputs } from './routineDraft';

const isSame = (routine: Routine, sent: RoutineInput) =>
  routine.name === sent.name &&
  (routine.notes || undefined) === sent.notes &&
  JSON.stringify(routineInputs(routine)) === JSON.stringify(sent.exercises);

/**
 * Saves what one editor holds, as often as the member asks: a new routine is made once, and changed from then on, also
 * when its start failed or the answer to its making was lost. None of those that the member had `before` is taken for it,
 * however alike.
 */
export const createRoutineSaving = (routineId?: string, before: readonly Routine[] = []) => {
  let id = routineId;
  let unanswered: RoutineInput | undefined;

  return async (draft: RoutineDraft): Promise<Routine> => {
    const [name, notes] = [draft.name.trim(), draft.notes.trim()];
    const exercises = draftInputs(draft);
    if (!id && unanswered) {
      const sent = unanswered;
      const had = before.map((routine) => routine.id);
      id = (await fetchRoutines()).find((routine) => !had.includes(routine.id) && isSame(routine, sent))?.id;
    }
    if (id) {
      try {
        return await updateRoutine(id, { name, notes: notes || null, exercises });
      } catch (error) {
        if (extractErrorStatus(error) !== 404) throw error;
        // Another phone has deleted it. What was typed here can only be kept as a new one.
        id = undefined;
      }
    }

    const routine: RoutineInput = { name, ...(notes && { notes }), exercises };
    unanswered = routine;
    try {
      const created = await createRoutine(routine);
      id = created.id;
      return created;
    } catch (error) {
      if (isRefusal(error)) unanswered = undefined;
      throw error;
    }
  };
};
