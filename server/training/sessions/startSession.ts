import { randomUUID } from 'node:crypto';
import type { WorkoutDetail } from '../../../src/api/training/workouts';
import { LONGEST_WORKOUT_MINUTES } from '../../../src/lib/training/longestWorkout';
import type { CallerTools } from '../../frame/area';
import { addMinutes } from '../../frame/clock';
import { HttpError } from '../../frame/httpErrors';
import { memberCalendar } from '../../frame/memberCalendar';
import { exercisesOf } from './sessionExercises';

type SessionTools = Pick<CallerTools, 'db' | 'clock' | 'member' | 'today'>;

/** Those that the member is in, the last one first: whoever trains past midnight is still in the workout of the evening. */
export const runningSessions = ({ db, clock, member, today }: SessionTools) => {
  const startOfToday = memberCalendar(member()).startOf(today(member()));
  const longAgo = addMinutes(clock.now(), -LONGEST_WORKOUT_MINUTES).toISOString();
  return db.workoutSessions.running(member().id, [startOfToday, longAgo].sort()[0]!);
};

/**
 * Goes on with today's running session of the workout, else starts one, and gives its id. The session has rows of its
 * own from then on; while it has no sets, a list changed since (`changedAt`) still takes their place.
 */
export const startSession = (tools: SessionTools, workout: WorkoutDetail, changedAt?: string) => {
  if (!workout.exercises.length) {
    throw new HttpError(422, 'no_exercises', 'Add at least one exercise to start this routine.');
  }
  const { db, clock, member, today } = tools;
  const { id: memberId } = member();
  const startedAt = clock.now().toISOString();
  const running = runningSessions(tools).find(({ workoutId }) => workoutId === workout.id);
  const isOutdated = running && !running.setLogs.length && (changedAt ?? '') > running.startedAt;
  if (running && !isOutdated) return running.id;

  return db.transaction(() => {
    const id = running?.id ?? randomUUID();
    if (running) db.workoutSessions.remove({ memberId, id });
    db.workoutSessions.insert({
      id,
      memberId,
      workoutId: workout.id,
      workoutName: workout.name,
      programName: workout.program?.name ?? null,
      status: 'in_progress',
      startedAt,
      startedOn: today(member()),
      currentExerciseIndex: 0,
    });
    for (const row of exercisesOf(workout)) {
      db.workoutExercises.insert({ id: randomUUID(), memberId, sessionId: id, ...row });
    }
    return id;
  });
};
