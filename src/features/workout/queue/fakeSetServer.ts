import { ApiRequestError } from '../../../api/http/errors';
import type {
  SetChange,
  SetInput,
  SetLog,
  SetOrigin,
  WorkoutSession,
} from '../../../api/training/workoutSessions';

/** The failure of a request, as the client gives it; without a status there was no answer. */
export const requestFailure = (status?: number) =>
  new ApiRequestError(
    { method: 'POST', path: '/workout-sessions', options: {} },
    status === undefined ? { code: 'ERR_NETWORK' } : { response: { status, data: null } },
  );

const EMPTY_ROW = {
  weightKg: null,
  durationSeconds: null,
  rpe: null,
  note: null,
  isWarmup: false,
  isDropSet: false,
  isFailure: false,
  loggedAt: '2026-01-05T06:00:00.000Z',
};

/** Running workouts in memory. Every set that arrives becomes a row of its own, at the end, named as the phone names it. */
export const createFakeSetServer = () => {
  const sessions = new Map<string, WorkoutSession>();
  let rowCount = 0;
  const read = (id: string): WorkoutSession => {
    const session: Partial<WorkoutSession> = { id, setLogs: [], currentExerciseIndex: 0 };
    return sessions.get(id) ?? (session as WorkoutSession);
  };
  const write = (id: string, changes: Partial<WorkoutSession>) => {
    sessions.set(id, { ...read(id), ...changes });
  };
  return {
    read,
    add: (id: string, { localId, ...input }: SetInput & Partial<SetOrigin>): SetLog => {
      rowCount += 1;
      const row = { ...EMPTY_ROW, ...input, id: localId ? `${id}.${localId}` : `row-${rowCount}` };
      write(id, { setLogs: [...read(id).setLogs, row] });
      return row;
    },
    edit: (id: string, setId: string, change: SetChange) => {
      const rows = read(id).setLogs;
      if (!rows.some((row) => row.id === setId)) throw requestFailure(404);
      write(id, { setLogs: rows.map((row) => (row.id === setId ? { ...row, ...change } : row)) });
    },
    remove: (id: string, setId: string) =>
      write(id, { setLogs: read(id).setLogs.filter((row) => row.id !== setId) }),
    move: (id: string, currentExerciseIndex: number) => write(id, { currentExerciseIndex }),
  };
};
