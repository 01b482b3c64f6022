import type { SetLog } from '../../../api/training/workoutSessions';
import { shownAmount, targetAmount } from '../exerciseTargets';
import { type SessionExerciseItem, setsOfExercise } from '../sessionExercises';
import { emptyEntry } from '../sets/setEntry';
import { DASH, isStraightSet, setTable } from '../sets/setTable';
import { groupMembers, supersetLabel } from '../supersets';
import { formatSetValues, formatWeight } from '../workoutMaths';

export type OtherExerciseRow = {
  id: string;
  label: string;
  /** What the member did last time. */
  previous: string;
  weight: string;
  amount: string;
  state: 'planned' | 'pending' | 'logged';
};

export type OtherExercise = {
  /** Its place in the workout. */
  index: number;
  item: SessionExerciseItem;
  /** A1, A2; null outside a superset of two or more. */
  supersetLabel: string | null;
  status: 'done' | 'upNext' | 'nextRound' | 'skippedSoFar' | 'later';
  setsDone: number;
  rows: OtherExerciseRow[];
};

export type WorkoutSituation = {
  /** In the workout's order. */
  exercises: SessionExerciseItem[];
  activeIndex: number;
  setLogs: SetLog[];
  /** Of the last completed session of the same workout. */
  previousLogs: SetLog[];
};

/** What is still planned, with the weight and the amount of last time. */
const plannedRows = (item: SessionExerciseItem, setsDone: number, previousLogs: SetLog[]) => {
  const before = setsOfExercise(previousLogs, item).filter(isStraightSet);
  return Array.from({ length: Math.max(0, item.targetSets - setsDone) }, (_, place): OtherExerciseRow => {
    const number = setsDone + place + 1;
    const set = before[number - 1];
    const weightKg = set?.weightKg ?? null;
    const reps = set ? shownAmount(item, set) : targetAmount(item);
    return {
      id: `planned-${number}`,
      label: String(number),
      previous: set ? formatSetValues({ weightKg, reps }) : DASH,
      weight: weightKg === null ? DASH : formatWeight(weightKg),
      amount: String(reps),
      state: 'planned',
    };
  });
};

/** Everything but the current exercise: first what is done by turns with it, each in the workout's order. */
export const otherExercises = (workout: WorkoutSituation): OtherExercise[] => {
  const { exercises, activeIndex, setLogs, previousLogs } = workout;
  const partners = groupMembers(exercises, activeIndex);

  const statusOf = (index: number, isDone: boolean): OtherExercise['status'] => {
    if (isDone) return 'done';
    if (partners.includes(index)) return index > activeIndex ? 'upNext' : 'nextRound';
    if (index < activeIndex) return 'skippedSoFar';
    return index === activeIndex + 1 ? 'upNext' : 'later';
  };

  const others = exercises.map((item, index): OtherExercise => {
    const { logged, rows } = setTable(item, setLogs, previousLogs, emptyEntry(null));
    const setsDone = logged.filter(isStraightSet).length;
    return {
      index,
      item,
      supersetLabel: groupMembers(exercises, index).length > 1 ? supersetLabel(exercises, index) : null,
      status: statusOf(index, setsDone >= item.targetSets),
      setsDone,
      rows: [
        ...rows.map(
          ({ isPending, isBest, ...row }): OtherExerciseRow => ({
            ...row,
            state: isPending ? 'pending' : 'logged',
          }),
        ),
        ...plannedRows(item, setsDone, previousLogs),
      ],
    };
  });
  return others
    .filter(({ index }) => index !== activeIndex)
    .sort((a, b) => Number(partners.includes(b.index)) - Number(partners.includes(a.index)));
};
