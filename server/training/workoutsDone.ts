import type { Db } from '../store/database';

const OUTINGS = { run: 'Outdoor Run', ride: 'Outdoor Cycle' };

/** Those that began since a moment, oldest first. As in the workout history, a run is a workout, too. */
export const workoutsDone = (db: Db, memberId: string, since = '') => {
  const outings = db.activities.newestFirst(memberId).filter(({ startedAt }) => startedAt >= since);
  return [
    ...db.workoutSessions.completedSince(memberId, since),
    ...outings.map(({ id, kind, startedAt, startedOn, durationSeconds }) => ({
      id,
      workoutName: OUTINGS[kind],
      startedAt,
      startedOn,
      completedAt: new Date(Date.parse(startedAt) + durationSeconds * 1000).toISOString(),
      feel: null,
    })),
  ].sort((one, other) => one.startedAt.localeCompare(other.startedAt));
};
