import type { WorkoutDetail, WorkoutPhase, WorkoutSection } from '../../../src/api/training/workouts';
import { exerciseById } from '../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../content/exercises/exercise';
import type { CatalogueProgram, CatalogueWorkout } from '../../content/programs/program';
import type { CoachChange } from '../../store/training';
import { toExercise } from './exerciseRecord';
import { substitutesFor, suitsTrainee, variantsAtLevel } from './substitutes';
import { isGrowing, safeLevel, strainsToAvoid, type Trainee } from './trainee';
import { inWeek, isLight, minutesOf, type Part, partsOf, type Row } from './workoutParts';

const HOLD_SECONDS = 30;
const EASY_REPETITIONS = [8, 12] as const;
/** How many more they could do. */
const EASY_RESERVE: [from: number, to: number] = [2, 3];
/** What replaces weights is done as often as its difficulty allows, and needs less rest. */
const LIGHT_REPETITIONS = { beginner: [12, 15], intermediate: [8, 12], advanced: [5, 8] } as const;
const LIGHT_REPETITIONS_PER_SIDE = [8, 10] as const;
const LIGHT_REST_SECONDS = 75;

const amountFor = (substitute: CatalogueExercise, { exercise, from, to }: Row) => {
  const asBefore = [from, to] as const;
  if (substitute.isTimed) return exercise.isTimed ? asBefore : ([HOLD_SECONDS, HOLD_SECONDS] as const);
  const isAlike = isLight(exercise) && !exercise.isTimed && exercise.difficulty === substitute.difficulty;
  if (isLight(substitute) && !isAlike) {
    return substitute.isPerSide ? LIGHT_REPETITIONS_PER_SIDE : LIGHT_REPETITIONS[substitute.difficulty];
  }
  return exercise.isTimed || from < EASY_REPETITIONS[0] ? EASY_REPETITIONS : asBefore;
};

/** The coach's exercises in place of the planned ones. */
const changeByCoach = (parts: Part[], changes: CoachChange[]): Part[] => {
  const changed = (row: Row): Row => {
    const change = changes.find(({ workoutExerciseId }) => workoutExerciseId === row.id);
    if (!change) return row;
    const { targetWeightKg, note } = change;
    const exercise = exerciseById.get(change.exerciseId ?? '');
    const coach = { isOwnChoice: exercise !== undefined, targetWeightKg, note };
    if (!exercise) return { ...row, coach };
    const [from, to] = amountFor(exercise, row);
    return { id: row.id, exercise, from, to, coach };
  };
  return changes.length ? parts.map((part) => ({ ...part, rows: part.rows.map(changed) })) : parts;
};

/** What finds no stand-in is left out: a shorter workout is better than one that hurts. */
const exchange = (parts: Part[], trainee: Trainee): Part[] => {
  const taken = new Set(parts.flatMap(({ rows }) => rows.map(({ exercise }) => exercise.id)));
  const standIn = (phase: WorkoutPhase, row: Row): Row[] => {
    const fits = suitsTrainee(row.exercise, trainee);
    if (fits && (phase !== 'main' || row.coach)) return [row];
    const candidates = fits
      ? variantsAtLevel(row.exercise, trainee)
      : substitutesFor(row.exercise, phase === 'main' ? trainee : { ...trainee, level: 'beginner' });
    const isCalm = ({ strains }: CatalogueExercise) => phase === 'main' || !strains.includes('Heart');
    const substitute = candidates.find((each) => !taken.has(each.id) && isCalm(each));
    if (!substitute) return fits ? [row] : [];
    taken.add(substitute.id);
    const [from, to] = amountFor(substitute, row);
    return [{ id: row.id, exercise: substitute, from, to }];
  };
  const exchanged = (part: Part): Part => {
    const rows = part.rows.flatMap((row) => standIn(part.phase, row));
    const wasHeavy = part.rows.some(({ exercise }) => !isLight(exercise));
    const isLightNow = wasHeavy && rows.every(({ exercise }) => isLight(exercise));
    return { ...part, rows, rest: isLightNow ? Math.min(part.rest, LIGHT_REST_SECONDS) : part.rest };
  };
  // The main part chooses first among the stand-ins.
  const main = new Map(parts.filter(({ phase }) => phase === 'main').map((part) => [part, exchanged(part)]));
  return parts.map((part) => main.get(part) ?? exchanged(part)).filter(({ rows }) => rows.length > 0);
};

/**
 * The fewer repetitions, the heavier the weight, and the last ones strain most: whoever may not strain or still grows does more of
 * them, and stops before it gets hard.
 */
const withoutStraining = (parts: Part[], trainee: Trainee): Part[] => {
  const avoided = strainsToAvoid(trainee);
  if (!avoided.includes('Head') && !avoided.includes('Heart') && !isGrowing(trainee)) return parts;
  const lighter = (row: Row): Row => {
    const more = Math.max(0, EASY_REPETITIONS[0] - row.from);
    return isLight(row.exercise) || row.exercise.isTimed
      ? row
      : { ...row, from: row.from + more, to: row.to + more };
  };
  return parts.map((part) => ({
    ...part,
    rows: part.rows.map(lighter),
    reserve: part.reserve && part.reserve[0] < EASY_RESERVE[0] ? EASY_RESERVE : part.reserve,
  }));
};

/** Takes away what is missed least: sets beyond the second from the end on, then whole exercises, then sets. */
const shortenOnce = (parts: Part[]) => {
  const main = parts.filter(({ phase }) => phase === 'main');
  const most = Math.max(...main.map(({ sets }) => sets));
  const longest = main.findLast(({ sets }) => sets === most);
  if (!longest || (most === 1 && main.length === 1)) return null;
  if (most > 2 || (most > 1 && main.length <= 3)) {
    return parts.map((part) => (part === longest ? { ...part, sets: part.sets - 1 } : part));
  }
  return parts.filter((part) => part !== main.at(-1));
};

const shorten = (parts: Part[], minutes: number | null): Part[] => {
  if (minutes === null || minutesOf(parts) <= minutes) return parts;
  const shorter = shortenOnce(parts);
  return shorter ? shorten(shorter, minutes) : parts;
};

const FORMATS: Record<number, WorkoutSection['format']> = { 2: 'superset', 3: 'triset' };
const PHASE_TITLES: Record<WorkoutPhase, string> = {
  warmup: 'Warm-up',
  main: 'Straight sets',
  cooldown: 'Cool-down',
};

/** Where some exercises are done in turn, all stand in sections, so that these show the order of the workout. */
const sectionsOf = (parts: Part[]) => {
  const isInTurn = ({ title, rows }: Part) => title !== undefined && rows.length > 1;
  if (!parts.some(isInTurn)) return [];
  const sections: (WorkoutSection & { phase: WorkoutPhase; rows: Row[] })[] = [];
  for (const part of parts) {
    const { phase, rows, title, sets, rest } = part;
    const last = sections.at(-1);
    if (isInTurn(part)) {
      sections.push({
        id: `${rows[0]!.id}.section`,
        title: title!,
        format: FORMATS[rows.length] ?? 'circuit',
        rounds: sets,
        restBetweenRoundsSec: rest,
        phase,
        rows,
      });
    } else if (last?.format === 'straight' && last.phase === phase) last.rows.push(...rows);
    else {
      const id = `${rows[0]!.id}.section`;
      sections.push({
        id,
        title: PHASE_TITLES[phase],
        format: 'straight',
        rounds: 1,
        phase,
        rows: [...rows],
      });
    }
  }
  return sections;
};

/** The parts of a workout as this member does them in that week of the programme. */
export const fitParts = (
  workout: CatalogueWorkout,
  program: CatalogueProgram,
  trainee: Trainee,
  weekNumber: number,
  coachChanges: CoachChange[] = [],
) => {
  const fitted = { ...trainee, level: program.isEasyForAll ? 'beginner' : safeLevel(trainee) } as const;
  const exchanged = exchange(changeByCoach(partsOf(workout), coachChanges), fitted);
  const week = program.weeks.findLast(({ from }) => from <= weekNumber);
  const planned = week ? inWeek(exchanged, week) : exchanged;
  return shorten(withoutStraining(planned, trainee), trainee.sessionMinutes);
};

export const fitWorkout = (
  workout: CatalogueWorkout,
  program: CatalogueProgram,
  trainee: Trainee,
  weekNumber: number,
  coachChanges: CoachChange[] = [],
): WorkoutDetail => {
  const parts = fitParts(workout, program, trainee, weekNumber, coachChanges);
  const sections = sectionsOf(parts);
  const orders = { warmup: 0, main: 0, cooldown: 0 };
  return {
    id: workout.id,
    name: workout.name,
    durationMinutes: minutesOf(parts),
    intensity: workout.intensity,
    note: null,
    program: { id: program.id, name: program.name },
    sections: sections.map(({ phase, rows, ...section }) => section),
    exercises: parts.flatMap((part) =>
      part.rows.map((row) => {
        const { id, exercise, from, to, coach } = row;
        orders[part.phase] += 1;
        const most = to > from ? to : null;
        const [reserve, mostReserve] = exercise.isTimed ? [] : (part.reserve ?? []);
        return {
          id,
          sectionId: sections.find(({ rows }) => rows.includes(row))?.id ?? null,
          phase: part.phase,
          order: orders[part.phase],
          targetSets: part.sets,
          targetReps: exercise.isTimed ? 1 : from,
          targetRepsMax: exercise.isTimed ? null : most,
          targetSeconds: exercise.isTimed ? from : null,
          targetSecondsMax: exercise.isTimed ? most : null,
          targetRir: reserve ?? null,
          targetRirMax: mostReserve ?? null,
          restSeconds: part.rest,
          source: coach?.isOwnChoice ? 'coach' : 'plan',
          setByCoach: coach !== undefined,
          targetWeightKg: coach?.targetWeightKg ?? null,
          coachNote: coach?.note ?? null,
          exercise: toExercise(exercise),
        };
      }),
    ),
  };
};
