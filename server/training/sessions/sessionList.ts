import type { SetLog } from '../../../src/api/training/workoutSessions';
import { rowOfSet } from '../../../src/lib/training/rowOfSet';
import { swappedTargets, usualTargets } from '../../../src/lib/training/swappedTargets';
import { exerciseById } from '../../content/exerciseCatalogue';
import { HttpError, notFound } from '../../frame/httpErrors';
import type { StoredExercise } from '../../store/workouts';

/** Of an exercise that the member adds. */
const ADDED_SETS = 3;

export type Row = Omit<StoredExercise, 'memberId' | 'sessionId' | 'position'>;

const find = (list: Row[], id: string) => {
  const row = list.find((each) => each.id === id);
  if (!row) throw notFound("We couldn't find that exercise in this workout.");
  return row;
};

const planned = ({ id, workoutExerciseId }: Row) => workoutExerciseId ?? id;

/** The ids of those that have sets. */
export const begunRows = (list: Row[], sets: Pick<SetLog, 'exerciseId' | 'workoutExerciseId'>[]): string[] =>
  list
    .filter((row) => {
      const doubles = list.filter(({ exerciseId }) => exerciseId === row.exerciseId).map(planned);
      return sets.some(
        (set) =>
          set.exerciseId === row.exerciseId && rowOfSet(set.workoutExerciseId, doubles) === planned(row),
      );
    })
    .map(({ id }) => id);

/** Only a routine's own rows can name one exercise twice: sets of any other are found by their exercise. */
const refuseDouble = (list: Row[], exerciseId: string) => {
  if (list.some((row) => row.exerciseId === exerciseId)) {
    throw new HttpError(409, 'exercise_in_workout', 'This exercise is already in your workout.');
  }
};

const refuseWithSets = ({ id }: Row, begun: string[]) => {
  if (begun.includes(id)) {
    throw new HttpError(409, 'exercise_has_sets', 'You have already logged sets of this exercise.');
  }
};

/** A partner that was left alone has nobody to take turns with. */
export const withoutLetterLeftAlone = (list: Row[], letter: string | null): Row[] => {
  const members = list.filter(({ supersetGroup }) => letter !== null && supersetGroup === letter);
  return members.length === 1
    ? list.map((row) => (row === members[0] ? { ...row, supersetGroup: null } : row))
    : list;
};

/** After the last exercise of the main part. */
export const addExercise = (list: Row[], exerciseId: string, id: string): Row[] => {
  refuseDouble(list, exerciseId);
  const lastOfMain = list.findLastIndex(({ phase }) => phase === 'main');
  const place = lastOfMain >= 0 ? lastOfMain + 1 : list.filter(({ phase }) => phase === 'warmup').length;
  const row: Row = {
    id,
    workoutExerciseId: null,
    exerciseId,
    phase: 'main',
    targetSets: ADDED_SETS,
    ...usualTargets(exerciseById.get(exerciseId)!),
    restSeconds: null,
    supersetGroup: null,
    source: 'added',
    setByCoach: false,
    targetWeightKg: null,
    coachNote: null,
  };
  return [...list.slice(0, place), row, ...list.slice(place)];
};

export const removeExercise = (list: Row[], id: string, begun: string[]): Row[] => {
  const row = find(list, id);
  refuseWithSets(row, begun);
  if (list.length === 1) {
    throw new HttpError(409, 'last_exercise', 'A workout needs at least one exercise.');
  }
  return withoutLetterLeftAlone(
    list.filter((each) => each !== row),
    row.supersetGroup,
  );
};

export const swapExercise = (
  list: Row[],
  id: string,
  exerciseId: string,
  begun: string[],
  planned: ReadonlyMap<Row['workoutExerciseId'], Omit<Row, 'id'>>,
): Row[] => {
  const row = find(list, id);
  if (row.exerciseId === exerciseId) return list;
  refuseDouble(list, exerciseId);
  refuseWithSets(row, begun);
  const original = planned.get(row.workoutExerciseId);
  const swapped: Row =
    original?.exerciseId === exerciseId
      ? // With it comes back what the plan, or the coach, says of it.
        { ...original, id, phase: row.phase, supersetGroup: row.supersetGroup }
      : {
          ...row,
          exerciseId,
          ...swappedTargets(exerciseById.get(row.exerciseId)!, exerciseById.get(exerciseId)!, row.source),
        };
  return list.map((each) => (each === row ? swapped : each));
};

/**
 * Puts a row into a superset or, with null, takes it out. `order` is its new place, from 0, in the list without it; it
 * then belongs to the same part of the workout as its partner.
 */
export const regroupExercise = (
  list: Row[],
  id: string,
  { supersetGroup, order }: { supersetGroup: string | null; order?: number },
): Row[] => {
  const row = find(list, id);
  const others = list.filter((each) => each !== row);
  const partner = others.find((each) => supersetGroup !== null && each.supersetGroup === supersetGroup);
  const place = Math.min(order ?? list.indexOf(row), others.length);
  const phase = order === undefined || !partner ? row.phase : partner.phase;
  const moved = [...others.slice(0, place), { ...row, supersetGroup, phase }, ...others.slice(place)];
  return row.supersetGroup === supersetGroup ? moved : withoutLetterLeftAlone(moved, row.supersetGroup);
};

/** The current exercise stays current; the next one follows where it was removed. */
export const placeAfterChange = (before: Row[], after: Row[], index: number) => {
  const current = after.findIndex(({ id }) => id === before[index]?.id);
  return current >= 0 ? current : Math.max(0, Math.min(index, after.length - 1));
};
