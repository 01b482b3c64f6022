import type { SetLog } from '../../../src/api/training/workoutSessions';
import { LONGEST_WORKOUT_MINUTES } from '../../../src/lib/training/longestWorkout';
import { workoutById } from '../../content/programCatalogue';
import type { CallerTools } from '../../frame/area';
import { addMinutes } from '../../frame/clock';
import type { SessionWithSets } from '../../store/workouts';
import { followProgram } from '../plan/followProgram';
import { goOnWith } from '../plan/keepPlan';
import { notePlannedDays } from '../plan/plannedDays';

type SessionTools = Pick<CallerTools, 'db' | 'clock' | 'member' | 'today'>;

/** Nobody rests for so long: before its first set a workout hadn't begun, and after its last one it was over. */
const LONGEST_REST_MINUTES = 60;

/** When a workout began whose first set is this one, if it had only been opened before; null where it had begun. */
export const beganWith = ({ setLogs, startedAt }: SessionWithSets, set: SetLog) => {
  if (setLogs.length) return null;
  const beganAt = addMinutes(new Date(set.loggedAt), -(set.durationSeconds ?? 0) / 60);
  return addMinutes(new Date(startedAt), LONGEST_REST_MINUTES) < beganAt ? beganAt.toISOString() : null;
};

const endOf = ({ setLogs, startedAt }: SessionWithSets, now: Date) => {
  const lastSetAt = setLogs
    .map(({ loggedAt }) => loggedAt)
    .toSorted()
    .at(-1);
  // Whoever logs no sets may train for longer than anybody rests.
  const longest = lastSetAt ? LONGEST_REST_MINUTES : LONGEST_WORKOUT_MINUTES;
  const lastSeenAt = lastSetAt ?? startedAt;
  return addMinutes(new Date(lastSeenAt), longest) < now ? lastSeenAt : now.toISOString();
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
  if (status === 'abandoned') followProgram(tools).leaveUnbegun(program);
  else {
    if (session.status === 'abandoned') followProgram(tools).join(program);
    goOnWith(tools, program);
  }
  notePlannedDays(tools);
};

/** Nobody is still in a workout whose last set is older than the longest one: it counts as done. */
export const endForgottenSessions = (tools: CallerTools) => {
  const { db, clock, member, noteChange } = tools;
  const memberId = member().id;
  const longAgo = addMinutes(clock.now(), -LONGEST_WORKOUT_MINUTES).toISOString();
  const forgotten = db.workoutSessions.leftBefore(memberId, longAgo);
  for (const session of forgotten) endSession(tools, session, 'completed', true);
  if (forgotten.length) noteChange(memberId);
};
