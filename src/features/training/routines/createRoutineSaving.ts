import { createSaving } from '../../../api/createSaving';
import {
  createRoutine,
  fetchRoutines,
  type Routine,
  type RoutineInput,
  updateRoutine,
} from '../../../api/training/routines';
import { draftInputs, type RoutineDraft, routineInputs } from './routineDraft';

const REQUESTS = {
  create: createRoutine,
  update: (id: string, { notes, ...routine }: RoutineInput) =>
    updateRoutine(id, { ...routine, notes: notes ?? null }),
  list: fetchRoutines,
  isSame: (routine: Routine, sent: RoutineInput) =>
    routine.name === sent.name &&
    (routine.notes || undefined) === sent.notes &&
    JSON.stringify(routineInputs(routine)) === JSON.stringify(sent.exercises),
};

/** Saves what one editor holds, also when the routine's start failed before. */
export const createRoutineSaving = (routineId?: string, before?: readonly Routine[]) => {
  const save = createSaving(REQUESTS, routineId, before);
  return (draft: RoutineDraft): Promise<Routine> => {
    const [name, notes] = [draft.name.trim(), draft.notes.trim()];
    return save({ name, ...(notes && { notes }), exercises: draftInputs(draft) });
  };
};
