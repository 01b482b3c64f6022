import type { WorkoutSession } from '../../../src/api/workoutSessions';
import type { SessionWithSets } from '../../store/workouts';
import { minutesBetween, volumeOf } from './sessionFigures';

/**
 * As the app knows it. Packed histories keep this form: whoever changes it adds a migration that empties
 * `packed_sessions`.
 */
export const toSession = ({ memberId, ...session }: SessionWithSets): Omit<WorkoutSession, 'exercises'> => ({
  ...session,
  totalSets: session.setLogs.length,
  totalVolumeKg: volumeOf(session.setLogs),
  durationMinutes: session.completedAt ? minutesBetween(session.startedAt, session.completedAt) : null,
});
