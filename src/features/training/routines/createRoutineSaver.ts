import { createFormSaver } from '../../../api/createFormSaver';
import {
  createRoutine,
  fetchRoutines,
  type Routine,
  type RoutineInput,
  updateRoutine,
} from '../../../api/training/routines';
import { draftInputs, draftOf, type RoutineDraft, routineInputs } from './routineDraft';

const inputOf = (draft: RoutineDraft): RoutineInput => {
  const [name, notes] = [draft.name.trim(), draft.notes.trim()];
  return { name, ...(notes && { notes }), exercises: draftInputs(draft) };
};

const REQUESTS = {
  create: createRoutine,
  update: (id: string, { notes, ...routine }: RoutineInput) =>
    updateRoutine(id, { ...routine, notes: notes ?? null }),
  list: fetchRoutines,
  isSame: (routine: Routine, sent: RoutineInput) =>
    routine.name === sent.name &&
    (routine.notes || undefined) === sent.notes &&
    JSON.stringify(routineInputs(routine)) === JSON.stringify(sent.exercises),
  inputOf: (routine: Routine) => inputOf(draftOf(routine)),
  /** An exercise's own page adds it to a routine, also while this one is open in the editor. */
  withAdditions: (sent: RoutineInput, held: readonly RoutineInput[], now: RoutineInput): RoutineInput => {
    const known = held.flatMap(({ exercises }) => exercises.map(({ exerciseId }) => exerciseId));
    const added = now.exercises.filter(({ exerciseId }) => !known.includes(exerciseId));
    return { ...sent, exercises: [...sent.exercises, ...added] };
  },
};

/** Saves what one editor holds, also when the routine's start failed before. */
export const createRoutineSaver = (
  first?: { id: string; draft: RoutineDraft },
  before?: readonly Routine[],
) => {
  const save = createFormSaver(REQUESTS, first && { id: first.id, input: inputOf(first.draft) }, before);
  return (draft: RoutineDraft): Promise<Routine> => save(inputOf(draft));
};
