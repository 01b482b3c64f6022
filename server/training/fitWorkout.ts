import type { WorkoutDetail, WorkoutPhase, WorkoutSection } from '../../src/api/workouts';
import type { CatalogueExercise } from '../content/exercises/exercise';
import type { CatalogueProgram, CatalogueWorkout } from '../content/programs/program';
import { toExercise } from './exerciseRecord';
import { substitutesFor, suits, variantsAtLevel } from './substitutes';
import { isElderly, mustGoEasy, type Trainee } from './trainee';
import { inWeek, isLight, minutesOf, type Part, partsOf, type Row } from './workoutParts';

const HOLD_SECONDS = 30;
const EASY_REPETITIONS = [8, 12] as const;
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
  const isTooFew = substitute.difficulty === 'beginner' && from < EASY_REPETITIONS[0];
  return exercise.isTimed || isTooFew ? EASY_REPETITIONS : asBefore;
};

/** What finds no stand-in is left out: a shorter workout is better than one that hurts. */
const exchange = (parts: Part[], trainee: Trainee): Part[] => {
  const taken = new Set(parts.flatMap(({ rows }) => rows.map(({ exercise }) => exercise.id)));
  const standIn = (phase: WorkoutPhase, row: Row): Row[] => {
    const fits = suits(row.exercise, trainee);
    if (fits && phase !== 'main') return [row];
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

/** Takes away what is missed least: sets beyond the second from the end on, then whole exercises, then sets. */
const shortenOnce = (parts: Part[]) => {
  const main = parts.filter(({ phase }) => phase === 'main');
  const most = Math.max(...main.map(({ sets }) => sets));
  const longest = main.findLast(({ sets }) => sets === most);
  if (!longest || (most === 1 && main.length === 1)) return null;
  if (most > 2 || main.length <= 3) {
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

/** The parts of a workout as this member does them in that week of the programme. */
export const fitParts = (
  workout: CatalogueWorkout,
  program: CatalogueProgram,
  trainee: Trainee,
  weekNumber: number,
) => {
  // Harder variants aren't for everybody who trains regularly.
  const level = mustGoEasy(trainee) || isElderly(trainee) ? 'beginner' : trainee.level;
  const exchanged = exchange(partsOf(workout), { ...trainee, level });
  const week = program.weeks.findLast(({ from }) => from <= weekNumber);
  return shorten(week ? inWeek(exchanged, week) : exchanged, trainee.sessionMinutes);
};

export const fitWorkout = (
  workout: CatalogueWorkout,
  program: CatalogueProgram,
  trainee: Trainee,
  weekNumber: number,
): WorkoutDetail => {
  const parts = fitParts(workout, program, trainee, weekNumber);
  const inTurn = parts.filter(({ title, rows }) => title && rows.length > 1);
  const sectionId = (part: Part) => (inTurn.includes(part) ? `${part.rows[0]!.id}.section` : null);
  const orders = { warmup: 0, main: 0, cooldown: 0 };
  return {
    id: workout.id,
    name: workout.name,
    durationMinutes: minutesOf(parts),
    intensity: workout.intensity,
    note: null,
    program: { id: program.id, name: program.name },
    sections: inTurn.map((part) => ({
      id: sectionId(part)!,
      title: part.title!,
      format: FORMATS[part.rows.length] ?? 'circuit',
      rounds: part.sets,
      restBetweenRoundsSec: part.rest,
    })),
    exercises: parts.flatMap((part) =>
      part.rows.map(({ id, exercise, from, to }) => {
        orders[part.phase] += 1;
        const most = to > from ? to : null;
        const [reserve, mostReserve] = exercise.isTimed ? [] : (part.reserve ?? []);
        return {
          id,
          sectionId: sectionId(part),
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
          exercise: toExercise(exercise),
        };
      }),
    ),
  };
};
