import type { SessionExercise, SessionExerciseChange } from '../../../api/training/workoutSessions';
import { nextFreeLetter } from '../supersets';

type Row = Pick<SessionExercise, 'id' | 'supersetGroup'>;

/**
 * What makes a superset of the current exercise and a partner, which then follows it: one change after the other. None
 * where one of them is gone or linked already, or all letters are in use.
 */
export const linkChanges = (
  list: readonly Row[],
  currentId: string,
  partnerId: string,
): { rowId: string; change: SessionExerciseChange }[] => {
  const [current, partner] = [currentId, partnerId].map((rowId) => list.findIndex(({ id }) => id === rowId));
  const supersetGroup = nextFreeLetter(list);
  if (current === undefined || partner === undefined || current < 0 || partner < 0 || !supersetGroup)
    return [];
  if (list[current]?.supersetGroup || list[partner]?.supersetGroup) return [];
  // Places are counted without the row that moves.
  const order = partner > current ? current + 1 : current;
  return [
    { rowId: currentId, change: { supersetGroup } },
    { rowId: partnerId, change: { supersetGroup, order } },
  ];
};
