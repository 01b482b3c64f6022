import type { SessionSummary, SetLog } from '../../../api/training/workoutSessions';
import { readWhole } from '../../../lib/typedNumbers';
import { isTimed, shownAmount, targetAmount } from '../exerciseTargets';
import { isPendingRow } from '../queue/queuedSession';
import { type SessionExerciseItem, setsOfExercise } from '../sessionExercises';
import { formatSetValues, formatWeight, setRowLabels } from '../workoutMaths';
import type { SetEntry, SetTexts } from './setEntry';

/** Counts towards the planned sets. */
export const isWorkingSet = ({ isWarmup }: SetLog): boolean => !isWarmup;

/** A working set that the next one and next time can be measured by. */
export const isStraightSet = ({ isWarmup, isDropSet, isFailure }: SetLog): boolean =>
  !isWarmup && !isDropSet && !isFailure;

/** Only texts, so that a row is drawn again only when one of them has changed. */
export type LoggedRow = {
  id: string;
  label: string;
  previous: string;
  weight: string;
  amount: string;
  /** Weight and amount as one text. */
  values: string;
  /** On its way to the server for longer than usual. */
  isPending: boolean;
  isBest: boolean;
};

export type PlannedRow = { number: number; previous: string };

export type SetTableView = {
  /** Every set of the exercise in this session, by number. */
  logged: SetLog[];
  rows: LoggedRow[];
  /** Beyond those that are done. */
  setsToDo: number;
  setsDone: number;
  setTarget: number;
  /** The set that the member does next. */
  next: PlannedRow & SetTexts & { canLog: boolean };
  /** The planned sets after it. */
  later: PlannedRow[];
  lastStraight: ShownSet | null;
  lastTime: ShownSet | null;
  /** There are sets of last time to compare with. */
  hasPrevious: boolean;
  best: PersonalRecord | null;
};

export type PersonalRecord = SessionSummary['newPersonalRecords'][number];
export type ShownSet = { weightKg: number | null; reps: number };

export const DASH = formatSetValues(null);

const proposedTexts = (
  item: SessionExerciseItem,
  source: ShownSet | null,
  nearestWeightKg: () => number | null,
): SetTexts => {
  const weightKg = source?.weightKg ?? item.coachInfo.targetWeightKg ?? nearestWeightKg();
  return {
    weight: weightKg === null ? '' : formatWeight(weightKg),
    reps: String(source?.reps ?? targetAmount(item) ?? ''),
  };
};

/**
 * One set without its weight must not leave all later ones without. Where the body is the weight, nothing is missing: what
 * was hung on once would be logged again, though it has come off.
 */
const nearestWeight = (
  { exercise }: SessionExerciseItem,
  straight: SetLog[],
  before: SetLog[],
): number | null => {
  if (exercise.equipment === 'Bodyweight') return null;
  const distance = (set: SetLog) => Math.abs(before.indexOf(set) - straight.length);
  const nearest = [
    ...[...straight].reverse(),
    ...[...before].sort((one, other) => distance(one) - distance(other)),
  ];
  return nearest.find(({ weightKg }) => weightKg !== null)?.weightKg ?? null;
};

/**
 * The table of one exercise.
 * @param sets all sets of this session
 * @param previousSets all sets of the last completed session of the same workout
 */
export const setTable = (
  item: SessionExerciseItem,
  sets: SetLog[],
  previousSets: SetLog[],
  entry: SetEntry,
  records: PersonalRecord[] = [],
): SetTableView => {
  const shown = (set?: SetLog): ShownSet | null =>
    set ? { weightKg: set.weightKg, reps: shownAmount(item, set) } : null;

  const logged = setsOfExercise(sets, item);
  const working = logged.filter(isWorkingSet);
  const straight = logged.filter(isStraightSet);
  const before = setsOfExercise(previousSets, item).filter(isStraightSet);
  const previousFor = (number: number) => formatSetValues(shown(before[number - 1]));

  const best = records.find(({ exerciseId }) => exerciseId === item.exercise.id) ?? null;
  const bestRow =
    best && working.find((set) => set.weightKg === (best.weightKg ?? null) && set.reps === best.reps);

  const labels = setRowLabels(logged);
  const rows = logged.map((set, index) => {
    const label = labels[index] ?? '';
    return {
      id: set.id,
      label,
      previous: isStraightSet(set) ? previousFor(Number(label)) : DASH,
      weight: set.weightKg === null ? DASH : formatWeight(set.weightKg),
      amount: String(shownAmount(item, set)),
      values: formatSetValues(shown(set)),
      isPending: isPendingRow(set),
      isBest: set === bestRow,
    };
  });

  const number = straight.length + 1;
  // The page for details counts repetitions also where a time is planned: five of them are not five minutes. And of
  // 20 seconds nothing is left in minutes.
  const canRepeat = (set: SetLog) =>
    !isTimed(item) || (set.durationSeconds !== null && shownAmount(item, set) > 0);
  const lastStraight = shown(straight.filter(canRepeat).at(-1));
  const lastTime = shown(before.slice(number - 1, number).find(canRepeat));
  const texts =
    entry.typed ?? proposedTexts(item, lastStraight ?? lastTime, () => nearestWeight(item, straight, before));

  const setTarget = item.targetSets + entry.extraSets;
  const setsToDo = Math.max(0, setTarget - working.length);
  // A drop set or a set to failure comes on top of the planned ones.
  const firstLater = entry.kind === 'normal' ? number + 1 : number;
  const laterCount = Math.max(0, entry.kind === 'normal' ? setsToDo - 1 : setsToDo);

  return {
    logged,
    rows,
    setsToDo,
    setsDone: working.length,
    setTarget,
    next: { number, previous: previousFor(number), ...texts, canLog: readWhole(texts.reps) > 0 },
    later: Array.from({ length: laterCount }, (_, index) => ({
      number: firstLater + index,
      previous: previousFor(firstLater + index),
    })),
    lastStraight,
    lastTime,
    hasPrevious: before.length > 0,
    best: bestRow ? best : null,
  };
};
