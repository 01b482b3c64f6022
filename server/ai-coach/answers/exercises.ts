import type { WorkoutExercise } from '../../../src/api/training/workouts';
import { EXERCISES } from '../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../content/exercises/exercise';
import { memberTraining } from '../../training/plan/memberTraining';
import { nextOfPlan } from '../../training/plan/nextOfPlan';
import { substitutesFor, suits } from '../../training/workout/substitutes';
import { mustGoEasy, type Trainee } from '../../training/workout/trainee';
import { type Answer, type Asker, unitsOf } from '../asker';
import { stemsOf } from '../question';
import { type Fact, plain, type Saying, say, together } from '../say';
import { coachManages, NO_PLAN } from './plan';

/** Ends of names that mean an exercise by themselves. "Hold" and "walk" may mean anything. */
const TELLING = new Set(
  stemsOf(
    'squat deadlift lunge plank crunch pushup pullup stepup curl bridge pulldown pushdown rollout clamshell row press raise',
  ),
);

const NAMES = EXERCISES.map((exercise) => ({ exercise, words: stemsOf(exercise.name) }));
const LONGEST_NAME = Math.max(...NAMES.map(({ words }) => words.length));

const holds = (text: string[], words: string[]) =>
  text.some((_, at) => words.every((word, index) => text[at + index] === word));

/** The one that a text names, by its whole name or the end of it: of several squats, one that suits the member. */
const exerciseIn = (text: string[], trainee: Trainee): CatalogueExercise | undefined => {
  for (let length = LONGEST_NAME; length; length -= 1) {
    const found = NAMES.filter(({ words }) => {
      const end = words.slice(-length);
      return end.length === length && (length > 1 || TELLING.has(end[0]!)) && holds(text, end);
    }).sort((one, other) => one.words.length - other.words.length);
    const best = found.find(({ exercise }) => suits(exercise, trainee)) ?? found[0];
    if (best) return best.exercise;
  }
  return undefined;
};

/** The main exercises of the member's plan, those of the next workout first. */
const plannedExercises = (asker: Asker): WorkoutExercise[] => {
  const next = nextOfPlan(asker);
  if (!next) return [];
  const { workout } = memberTraining(asker);
  return [next.workout?.id, ...next.program.workouts.map(({ id }) => id)]
    .flatMap((id) => (id && workout(id)?.exercises) || [])
    .filter(({ phase }) => phase === 'main');
};

/** The exercise in question, else the one spoken of last, else the first of the next workout. */
const meant = (asker: Asker) => {
  const { trainee } = memberTraining(asker);
  const planned = plannedExercises(asker);
  const spokenOf = asker.earlier.findLast(({ kind }) => kind === 'exercise')?.value;
  const exercise =
    exerciseIn(asker.question.stems, trainee) ??
    EXERCISES.find(({ name }) => name === spokenOf) ??
    EXERCISES.find(({ id }) => id === planned[0]?.exercise.id);
  return { trainee, exercise, row: planned.find((row) => row.exercise.id === exercise?.id) };
};

const factOf = ({ name }: CatalogueExercise, label = 'Exercise'): Fact => ({
  kind: 'exercise',
  label,
  value: name,
});

/** For what would strain the member, or needs what they don't have. */
const somethingElse = (exercise: CatalogueExercise, trainee: Trainee): Saying => {
  const [other] = substitutesFor(exercise, trainee);
  return together(
    say`${factOf(exercise, 'Not for you')} doesn't suit your equipment or what you told us about yourself, so leave it out for now.`,
    other && say`${factOf(other)} trains the same muscles. ${plain(other.instructions.join(' '))}`,
  );
};

export const goodForm = (asker: Asker): Saying => {
  const { trainee, exercise } = meant(asker);
  if (!exercise) return NO_PLAN;
  if (!suits(exercise, trainee)) return somethingElse(exercise, trainee);
  return together(
    say`Take a weight that you control all the way, move slowly, and stop the set when your form slips.`,
    say`${factOf(exercise)}: ${plain(exercise.instructions.join(' '))}`,
  );
};

/** "How do I do it" may be about anything. */
export const ifExerciseIsNamed =
  (answer: Answer): Answer =>
  (asker) =>
    exerciseIn(asker.question.stems, memberTraining(asker).trainee) && answer(asker);

const range = (from: number, to: number | null | undefined) => (to ? `${from} to ${to}` : `${from}`);

const amountOf = (row: WorkoutExercise) =>
  row.targetSeconds
    ? `${range(row.targetSeconds, row.targetSecondsMax)} seconds`
    : `${range(row.targetReps, row.targetRepsMax)} repetitions`;

/** From there on it is too easy. */
const mostOf = ({ targetSeconds, targetSecondsMax, targetReps, targetRepsMax }: WorkoutExercise) =>
  targetSeconds
    ? `${targetSecondsMax ?? targetSeconds} seconds`
    : `${targetRepsMax ?? targetReps} repetitions`;

export const setsAndReps: Answer = (asker) => {
  const { exercise, row } = meant(asker);
  if (!exercise) return NO_PLAN;
  if (!row)
    return say`${factOf(exercise)} isn't in your plan. Do as much of it as you can with good form, and stop before you have to struggle.`;
  const sets: Fact = {
    kind: 'planned_sets',
    label: 'In your plan',
    value: `${row.targetSets} × ${amountOf(row)}`,
  };
  const rest: Fact = {
    kind: 'planned_rest',
    label: 'Rest between sets',
    value: `${row.restSeconds} seconds`,
  };
  return together(
    say`For the ${factOf(exercise)}, your plan has ${sets}`,
    row.restSeconds ? say`with a rest of ${rest}.` : say`without a rest.`,
    say`The last repetitions should be hard, but never sloppy. The other exercises are in your workout.`,
  );
};

export const progressSafely: Answer = (asker) => {
  const { trainee, exercise, row } = meant(asker);
  if (mustGoEasy(trainee)) {
    return say`Keep it comfortable for now. Before you make your training harder, please ask your doctor what is good for you.`;
  }
  const byCoach = coachManages(asker);
  if (byCoach) return byCoach;
  if (!exercise) return NO_PLAN;
  if (!suits(exercise, trainee)) return somethingElse(exercise, trainee);
  const last = asker.db.workoutSets.lastWeight(asker.member().id, exercise.id)?.weightKg;
  const goal: Fact = { kind: 'planned_reps', label: 'Most in your plan', value: row ? mostOf(row) : '' };
  const weight: Fact = {
    kind: 'last_weight',
    label: 'Lifted last time',
    value: unitsOf(asker).weightText(last ?? 0),
  };
  return together(
    row
      ? say`Keep the ${factOf(exercise)} as it is until you manage ${goal} in every set, with good form.`
      : say`Keep the ${factOf(exercise)} as it is until every set feels steady.`,
    last
      ? say`Last time you lifted ${weight}. Then take the smallest step up, and never more than one thing at a time.`
      : say`Then make it a little harder: more weight, a slower pace or a harder variant, but only one of them.`,
  );
};

export const warmUp: Answer = (asker) => {
  const id = nextOfPlan(asker)?.workout?.id;
  const rows = (id && memberTraining(asker).workout(id)?.exercises) || [];
  const names = rows.filter(({ phase }) => phase === 'warmup').map(({ exercise }) => exercise.name);
  const exercises: Fact = { kind: 'warm_up', label: 'Warm-up in your plan', value: names.join(', ') };
  return together(
    say`Move easily until you feel warm, then do the first exercise once with hardly any weight.`,
    names.length > 0 && say`Your next workout begins with ${exercises}.`,
  );
};
