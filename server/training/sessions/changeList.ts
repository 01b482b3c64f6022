import type { CallerTools } from '../../frame/area';
import type { SessionWithSets } from '../../store/workouts';
import { begunRows, placeAfterChange, type Row } from './sessionList';

/** Changes the list of a session, and keeps the place at the exercise where the member is. */
export const changeList = (
  { db, member }: Pick<CallerTools, 'db' | 'member'>,
  { id, setLogs, currentExerciseIndex }: SessionWithSets,
  change: (list: Row[], begun: string[]) => Row[],
) => {
  const memberId = member().id;
  // As stored: the member's own rests must not become the session's.
  const before = db.workoutExercises
    .list({ memberId, sessionId: id })
    .toSorted((one, other) => one.position - other.position);
  const after = change(before, begunRows(before, setLogs));
  db.transaction(() => {
    for (const row of before) db.workoutExercises.remove({ memberId, id: row.id });
    for (const [index, row] of after.entries()) {
      db.workoutExercises.insert({ ...row, memberId, sessionId: id, position: index + 1 });
    }
    const place = placeAfterChange(before, after, currentExerciseIndex);
    db.workoutSessions.update({ memberId, id }, { currentExerciseIndex: place });
  });
};
