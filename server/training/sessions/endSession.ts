import { LONGEST_WORKOUT_MINUTES } from '../../../src/lib/training/longestWorkout';
import { workoutById } from '../../content/programCatalogue';
import type { Tools } from '../../frame/area';
import { minutesAfter } from '../../frame/clock';
import type { SessionWithSets } from '../../store/workouts';
import { followProgram } from '../plan/followProgram';
import { goOnWith } from '../plan/keepPlan';
import { notePlannedDays } from '../plan/plannedDays';

type SessionTools = Pick<Tools, 'db' | 'clock' | 'member' | 'today'>;

/** Whoever finishes a workout so long after its last set had only forgotten to. */
const FORGOTTEN_MINUTES = 60;

const endOf = ({ setLogs }: SessionWithSets, now: Date) => {
  const lastSetAt = setLogs
    .map(({ loggedAt }) => loggedAt)
    .toSorted()
    .at(-1);
  const wasForgotten = lastSetAt && minutesAfter(new Date(lastSetAt), FORGOTTEN_MINUTES) < now;
  return wasForgotten ? lastSetAt : now.toISOString();
};

export const endSession = (
  tools: SessionTools,
  session: SessionWithSets,
  status: 'completed' | 'abandoned',
  endedByItself = false,
) => {
  const { db, clock, member } = tools;
  const completedAt = status === 'completed' ? endOf(session, clock.now()) : null;
  const ended = { status, completedAt, endedByItself };
  db.workoutSessions.update({ memberId: member().id, id: session.id }, ended);
  const program = workoutById.get(session.workoutId)?.program;
  if (!program) return;
  if (status === 'abandoned') return followProgram(tools).leaveUnbegun(program);
  if (session.status === 'abandoned') followProgram(tools).join(program);
  goOnWith(tools, program);
  notePlannedDays(tools);
};

/**
 * Nobody is still in a workout whose last set is older than the longest one: it counts as done. Whatever tells what was
 * trained, or what comes next, asks this first.
 */
export const endForgottenSessions = (tools: SessionTools & Pick<Tools, 'noteChange'>) => {
  const { db, clock, member, noteChange } = tools;
  const memberId = member().id;
  const longAgo = minutesAfter(clock.now(), -LONGEST_WORKOUT_MINUTES).toISOString();
  const forgotten = db.workoutSessions.leftBefore(memberId, longAgo);
  for (const session of forgotten) endSession(tools, session, 'completed', true);
  if (forgotten.length) noteChange(memberId);
};
