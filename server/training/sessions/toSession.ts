import type { WorkoutSession } from '../../../src/api/workoutSessions';
import type { StoredSession } from '../../store/workouts';
import { minutesBetween } from './sessionFigures';

type Totals = Pick<WorkoutSession, 'totalSets' | 'totalVolumeKg'>;

/** What the app knows of a session, without its sets. Named one by one, which is fast for a history of years. */
export const toSession = (
  session: StoredSession & Totals,
): Omit<WorkoutSession, 'setLogs' | 'exercises'> => ({
  id: session.id,
  workoutId: session.workoutId,
  workoutName: session.workoutName,
  programName: session.programName,
  status: session.status,
  startedAt: session.startedAt,
  startedOn: session.startedOn,
  completedAt: session.completedAt,
  currentExerciseIndex: session.currentExerciseIndex,
  feel: session.feel,
  totalSets: session.totalSets,
  totalVolumeKg: session.totalVolumeKg,
  durationMinutes: session.completedAt ? minutesBetween(session.startedAt, session.completedAt) : null,
});
