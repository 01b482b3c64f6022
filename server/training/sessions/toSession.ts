import type { WorkoutSession } from '../../../src/api/training/workoutSessions';
import type { SessionWithSets } from '../../store/workouts';
import { minutesBetween, volumeOf } from './sessionFigures';

/**
 * As the app knows it. Named field by field, since packed histories keep this form: whoever changes it adds a migration
 * that empties `packed_sessions`.
 */
export const toSession = (session: SessionWithSets): Omit<WorkoutSession, 'exercises'> => ({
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
  totalSets: session.setLogs.length,
  totalVolumeKg: volumeOf(session.setLogs),
  durationMinutes: session.completedAt ? minutesBetween(session.startedAt, session.completedAt) : null,
  setLogs: session.setLogs,
});
