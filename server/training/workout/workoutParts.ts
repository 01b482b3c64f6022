import type { WorkoutPhase } from '../../../src/api/training/workouts';
import { exerciseById } from '../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../content/exercises/exercise';
import type { Amount, CatalogueWorkout, WeekStep } from '../../content/programs/program';

export type Row = {
  /** Of the catalogue, whatever exercise it shows: a workout has each of its exercises once. */
  id: string;
  exercise: CatalogueExercise;
  from: number;
  to: number;
  /** What the member's coach changed about it. */
  coach?: { isOwnChoice: boolean; targetWeightKg: number | null; note: string | null };
};

/** One exercise with its sets, or several in turn. */
export type Part = {
  phase: WorkoutPhase;
  title?: string;
  sets: number;
  rest: number;
  reserve?: [from: number, to: number];
  rows: Row[];
};

const SECONDS_PER_REPETITION = 4;
/** Between two exercises of a warm-up or cool-down. */
const CHANGEOVER_SECONDS = 10;
/** To find the next place and set the weight. */
const SETTING_UP_SECONDS = 40;
/** Those that get the additional sets of a hard week. */
const FIRST_EXERCISES = 2;

const rowsOf = (workout: CatalogueWorkout, exercises: Partial<Record<string, Amount>>): Row[] =>
  Object.entries(exercises).map(([id, amount = 0]) => {
    const [from, to] = Array.isArray(amount) ? amount : [amount, amount];
    return { id: `${workout.id}.${id}`, exercise: exerciseById.get(id)!, from, to };
  });

const single = (workout: CatalogueWorkout, phase: WorkoutPhase, exercises: Partial<Record<string, Amount>>) =>
  rowsOf(workout, exercises).map((row): Part => ({ phase, sets: 1, rest: CHANGEOVER_SECONDS, rows: [row] }));

export const isLight = ({ equipment }: CatalogueExercise) =>
  equipment === 'Bodyweight' || equipment === 'Band';

/** Stretches and walks are no matter of good repetitions left. */
const isStrength = ({ exercise }: Row) =>
  !exercise.isTimed && exercise.muscleGroup !== 'Mobility' && exercise.muscleGroup !== 'Cardio';

/** The workout as the catalogue has it. */
export const partsOf = (workout: CatalogueWorkout): Part[] => [
  ...single(workout, 'warmup', workout.warmup),
  ...workout.main.map(
    ({ exercises, ...block }): Part => ({ ...block, phase: 'main', rows: rowsOf(workout, exercises) }),
  ),
  ...single(workout, 'cooldown', workout.cooldown),
];

/** The main part as a week of the programme asks for it. */
export const inWeek = (parts: Part[], week: WeekStep): Part[] => {
  const main = parts.filter(({ phase }) => phase === 'main');
  const first = main.slice(0, FIRST_EXERCISES);
  const moreReps = (row: Row) => {
    if (!isStrength(row)) return 0;
    // Fewer repetitions make room for more weight. Where there is none, they would only be easier.
    return isLight(row.exercise) ? Math.max(0, week.reps) : week.reps;
  };
  return parts.map((part) => {
    if (part.phase !== 'main') return part;
    const { sets, rows } = part;
    const moreSets = week.sets < 0 || first.includes(part) ? week.sets : 0;
    return {
      ...part,
      sets: Math.max(Math.min(sets, 2), sets + moreSets),
      reserve: rows.some(isStrength) ? week.reserve : undefined,
      rows: rows.map((row) => ({ ...row, from: row.from + moreReps(row), to: row.to + moreReps(row) })),
    };
  });
};

const secondsOf = ({ exercise, from, to }: Row) =>
  ((from + to) / 2) * (exercise.isTimed ? 1 : SECONDS_PER_REPETITION) * (exercise.isPerSide ? 2 : 1);

const totalSecondsOf = ({ phase, sets, rest, rows }: Part) => {
  const round = rows.reduce((sum, row) => sum + secondsOf(row), rest);
  return sets * round + (phase === 'main' ? rows.length * SETTING_UP_SECONDS : 0);
};

export const minutesOf = (parts: Part[]) =>
  Math.ceil(parts.reduce((sum, part) => sum + totalSecondsOf(part), 0) / 60);
