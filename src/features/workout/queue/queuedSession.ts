import type { SetChange, SetLog, WorkoutSession } from '../../../api/training/workoutSessions';
import { LOCAL_SET_PREFIX, type OfflineQueueItem, type QueuedSet } from './offlineSetQueue';
import { applyToRow, sameSet, setValues } from './setValues';

/** A row with a change that the server isn't known to have. */
export type PendingSetLog = SetLog & { pending: true };

export const isPendingRow = (row: SetLog): boolean => 'pending' in row && row.pending === true;

const plainRow = ({ localId, input, loggedAt }: QueuedSet): SetLog => ({
  id: localId,
  ...setValues(input),
  loggedAt,
});

export const pendingRow = (item: QueuedSet): PendingSetLog => ({ ...plainRow(item), pending: true });

/**
 * Whether the server's row is this set. Its id ends with the phone's own: another phone may have logged an equal one. A
 * row that came without such an id is known by its numbers.
 */
export const isCopyOf = ({ localId, sentInput, input }: QueuedSet, row: SetLog): boolean =>
  row.id.includes(LOCAL_SET_PREFIX) ? row.id.endsWith(localId) : sameSet(sentInput ?? input, row);

/** Gives the rows that are not the server's copy of a queued set. */
const withoutSentSets = (rows: SetLog[], queued: QueuedSet[]): SetLog[] => {
  const copies = new Set<SetLog>();
  for (const item of queued) {
    const copy = item.sentInput && rows.find((row) => !copies.has(row) && isCopyOf(item, row));
    if (copy) copies.add(copy);
  }
  return copies.size ? rows.filter((row) => !copies.has(row)) : rows;
};

/**
 * The session as the member should see it. Changed rows are marked as pending, unless the changes are `quiet`:
 * on their first way to the server.
 */
export const withQueuedChanges = <Session extends WorkoutSession | null | undefined>(
  session: Session,
  items: OfflineQueueItem[],
  quiet = false,
): Session => {
  const queued = session ? items.filter((item) => item.sessionId === session.id) : [];
  if (!session || queued.length === 0) return session;

  const deleted = new Set<string>();
  const changes = new Map<string, SetChange>();
  const sets: QueuedSet[] = [];
  let { currentExerciseIndex } = session;
  for (const item of queued) {
    if (item.kind === 'set') sets.push(item);
    else if (item.kind === 'delete') deleted.add(item.setId);
    else if (item.kind === 'edit') changes.set(item.setId, { ...changes.get(item.setId), ...item.change });
    else currentExerciseIndex = item.currentExerciseIndex;
  }
  // The very same sets: whatever shows them isn't drawn again.
  if (sets.length + deleted.size + changes.size === 0) return { ...session, currentExerciseIndex };

  const mark = (row: SetLog): SetLog | PendingSetLog => (quiet ? row : { ...row, pending: true });
  const stored = session.setLogs.filter(({ id }) => !deleted.has(id));
  const ids = new Set(stored.map(({ id }) => id));
  const setLogs = [
    ...withoutSentSets(stored, sets).map((row) => {
      const change = changes.get(row.id);
      return change ? mark(applyToRow(row, change)) : row;
    }),
    ...sets.filter((item) => !item.withdrawn && !ids.has(item.localId)).map((item) => mark(plainRow(item))),
  ];
  return { ...session, setLogs, currentExerciseIndex };
};

export const setLogsFor = (rows: SetLog[], exerciseId: string): SetLog[] =>
  rows.filter((row) => row.exerciseId === exerciseId).sort((a, b) => a.setNumber - b.setNumber);

export const nextSetNumber = (rows: SetLog[]): number =>
  rows.reduce((highest, { setNumber }) => Math.max(highest, setNumber), 0) + 1;

/** An answer to a logged set comes from outside: a proxy's page has no such fields. */
export const isSetRow = (row: unknown): row is SetLog => {
  const { id, exerciseId, setNumber }: Partial<SetLog> = Object(row);
  return typeof id === 'string' && typeof exerciseId === 'string' && typeof setNumber === 'number';
};

export const withSetLog = <Session extends WorkoutSession | null | undefined>(
  session: Session,
  row: SetLog,
): Session =>
  session && isSetRow(row) && !session.setLogs.some(({ id }) => id === row.id)
    ? { ...session, setLogs: [...session.setLogs, row] }
    : session;
