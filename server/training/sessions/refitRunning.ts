import { exerciseById } from '../../content/exerciseCatalogue';
import type { CallerTools } from '../../frame/area';
import { memberTraining } from '../plan/memberTraining';
import { suits } from '../workout/substitutes';
import { changeList } from './changeList';
import { exercisesOf } from './sessionExercises';
import { type Row, withoutLetterLeftAlone } from './sessionList';
import { runningSessions } from './startSession';

type SessionTools = Pick<CallerTools, 'db' | 'clock' | 'member' | 'today'>;

const plannedRows = ({ workout }: ReturnType<typeof memberTraining>, workoutId: string) => {
  const found = workout(workoutId);
  const rows = found ? exercisesOf(found) : [];
  return (row: Row) => rows.find(({ workoutExerciseId }) => workoutExerciseId === row.workoutExerciseId);
};

/**
 * Saves what the member tells of their body or equipment. A workout that they are in has rows of its own: those still to come
 * follow the plan. What they chose there themselves stays, unless it is this that no longer lets them do it.
 */
export const refitRunning = <Saved>(tools: SessionTools, save: () => Saved): Saved => {
  const before = memberTraining(tools);
  const running = runningSessions(tools).map((session) => ({
    session,
    plannedBefore: plannedRows(before, session.workoutId),
  }));
  const saved = save();
  if (!running.length) return saved;
  const now = memberTraining(tools);
  for (const { session, plannedBefore } of running) {
    const planned = plannedRows(now, session.workoutId);
    const isOutdated = (row: Row) => {
      const exercise = exerciseById.get(row.exerciseId)!;
      const isAsPlanned = plannedBefore(row)?.exerciseId === row.exerciseId;
      // Nobody but the member decides about their routines, and about what they have added.
      if (!row.workoutExerciseId || planned(row)?.exerciseId === row.exerciseId) return false;
      return suits(exercise, now.trainee)
        ? isAsPlanned && planned(row) !== undefined
        : isAsPlanned || suits(exercise, before.trainee);
    };
    changeList(tools, session, (list, begun) => {
      const kept = list.filter((row) => begun.includes(row.id) || !isOutdated(row));
      const refit = list.flatMap((row): Row[] => {
        if (kept.includes(row)) return [row];
        const standIn = planned(row);
        const isThere = kept.some(({ exerciseId }) => exerciseId === standIn?.exerciseId);
        return standIn && !isThere ? [{ ...standIn, id: row.id, supersetGroup: row.supersetGroup }] : [];
      });
      const letters = new Set(list.map(({ supersetGroup }) => supersetGroup));
      return refit.length ? [...letters].reduce(withoutLetterLeftAlone, refit) : list;
    });
  }
  return saved;
};
