import { randomUUID } from 'node:crypto';
import type { WorkoutDetail } from '../../src/api/workouts';
import type { Db } from '../store/database';
import { exercisesOf } from './sessionExercises';

/** Gives the id of the new session, which has rows of its own from now on. */
export const startSession = (db: Db, memberId: string, workout: WorkoutDetail, startedAt: string) =>
  db.transaction(() => {
    const id = randomUUID();
    db.workoutSessions.insert({
      id,
      memberId,
      workoutId: workout.id,
      workoutName: workout.name,
      programName: workout.program.name,
      status: 'in_progress',
      startedAt,
      currentExerciseIndex: 0,
    });
    for (const row of exercisesOf(workout)) {
      db.workoutExercises.insert({ id: randomUUID(), memberId, sessionId: id, ...row });
    }
    return id;
  });
