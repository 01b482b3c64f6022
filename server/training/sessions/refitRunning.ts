import { randomUUID } from 'node:crypto';
import { exerciseById } from '../../content/exerciseCatalogue';
import { workoutById } from '../../content/programCatalogue';
import type { CallerTools } from '../../frame/area';
import { memberTraining } from '../plan/memberTraining';
import { suitsTrainee } from '../workout/substitutes';
import { changeList } from './changeList';
import { exercisesOf } from './sessionExercises';
import { type Row, withoutLetterLeftAlone } from './sessionList';
import { runningSessions } from './startSession';

type SessionTools = Pick<CallerTools, 'db' | 'clock' | 'member' | 'today'>;
type Training = ReturnType<typeof memberTraining>;

export const plannedRows = ({ workout }: Training, workoutId: string) => {
  const found = workout(workoutId);
  return new Map((found ? exercisesOf(found) : []).map((row) => [row.workoutExerciseId, row]));
};

/**
 * A workout that is running has rows of its own: those still to come follow the plan from `before` to `now`. What the member chose
 * there themselves stays, unless it is this change that no longer lets them do it.
 */
const refit = (workoutId: string, before: Training, now: Training) => {
  const plannedBefore = plannedRows(before, workoutId);
  const planned = plannedRows(now, workoutId);

  /** Nothing where the plan has nothing in its place. */
  const follow = (row: Row): Row | undefined => {
    const standIn = planned.get(row.workoutExerciseId);
    if (standIn?.exerciseId === row.exerciseId) return row;
    const exercise = exerciseById.get(row.exerciseId)!;
    const isChosen = plannedBefore.get(row.workoutExerciseId)?.exerciseId !== row.exerciseId;
    const isRuledOut =
      !suitsTrainee(exercise, now.trainee) && (!isChosen || suitsTrainee(exercise, before.trainee));
    if (!isRuledOut && (isChosen || !standIn)) return row;
    return standIn && { ...standIn, id: row.id, phase: row.phase, supersetGroup: row.supersetGroup };
  };

  return (list: Row[], begun: string[]): Row[] => {
    // Nobody but the member decides about what they have added.
    const followed = list.map((row) =>
      begun.includes(row.id) || !row.workoutExerciseId ? row : follow(row),
    );
    const kept = list.filter((row) => followed.includes(row));
    const isNew = ({ exerciseId }: Pick<Row, 'exerciseId'>) =>
      kept.every((row) => row.exerciseId !== exerciseId);
    const fitting = followed
      .filter((row) => row !== undefined)
      .filter((row) => kept.includes(row) || isNew(row));

    // An answer that is taken back brings back what was left out for it.
    const returning = [...planned.values()].filter(
      (row) =>
        !plannedBefore.has(row.workoutExerciseId) &&
        isNew(row) &&
        list.every(({ workoutExerciseId }) => workoutExerciseId !== row.workoutExerciseId),
    );
    const placeOf = ({ workoutExerciseId }: Row) =>
      planned.get(workoutExerciseId)?.position ?? Number.POSITIVE_INFINITY;
    const whole = returning.reduce((rows, row) => {
      const place = rows.findLastIndex((each) => placeOf(each) < row.position) + 1;
      return rows.toSpliced(place, 0, { ...row, id: randomUUID() });
    }, fitting);

    const letters = new Set(whole.map(({ supersetGroup }) => supersetGroup));
    return whole.length ? [...letters].reduce(withoutLetterLeftAlone, whole) : list;
  };
};

/** Saves what the member tells of their body or equipment, also for the workout that they are in. */
export const refitRunning = <Saved>(tools: SessionTools, save: () => Saved): Saved => {
  // Nobody but the member decides about their own routines.
  const sessions = runningSessions(tools).filter(({ workoutId }) => workoutById.has(workoutId));
  if (!sessions.length) return save();
  const before = memberTraining(tools);
  const saved = save();
  const now = memberTraining(tools);
  for (const session of sessions) changeList(tools, session, refit(session.workoutId, before, now));
  return saved;
};
