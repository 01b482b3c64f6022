import type { WorkoutExercise } from '../../../../src/api/training/workouts';
import type { CatalogueExercise } from '../../../content/exercises/exercise';
import { isSafe, substitutesFor, suitsTrainee } from '../../../training/workout/substitutes';
import { mayTrainHarder, mustGoEasy, type Trainee } from '../../../training/workout/trainee';
import { type AnswerHandler, type Asker, unitsOf } from '../../asker';
import { isOffered } from '../../offeredQuestions';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { afterBreak, lastLifted } from './lastLifted';
import { exerciseFact, meantExercise } from './meantExercise';
import { muscleNameOf } from './muscles';
import { coachManages, NO_PLAN, nextWorkout } from './plan';
import { warmUpBeforeTheStart } from './stretches';

const howTo = (exercise: CatalogueExercise): Saying =>
  say`${exerciseFact(exercise)}: ${plainSaying(exercise.instructions.join(' '))}`;

/** What trains the same as one that loads what hurts. */
export const insteadOf = (exercise: CatalogueExercise, trainee: Trainee): Saying => {
  const [other] = substitutesFor(exercise, trainee);
  return joinSayings(
    say`${exerciseFact(exercise, 'Not for you')} loads what you told us to spare, so leave it out for now.`,
    other && say`This trains the same muscles. ${howTo(other)}`,
  );
};

const WHICH_ONE = say`I don't know which exercise you mean. Ask me for one by its name, or for a part of your body, such as your chest, back, shoulders, arms, legs or belly.`;

export const goodForm = (asker: Asker): Saying => {
  const { trainee, exercise, isMeant, isListed } = meantExercise(asker);
  if (!isMeant && !isOffered(asker.question.text)) return WHICH_ONE;
  if (!exercise) return NO_PLAN;
  if (!isSafe(exercise, trainee)) return insteadOf(exercise, trainee);
  if (!isListed) {
    const nearest = suitsTrainee(exercise, trainee) ? exercise : substitutesFor(exercise, trainee)[0];
    return joinSayings(
      say`That one isn't in our exercise library, so I can't tell you how it is done.`,
      nearest && say`This trains much the same. ${howTo(nearest)}`,
    );
  }
  const [other] = suitsTrainee(exercise, trainee) ? [] : substitutesFor(exercise, trainee);
  return joinSayings(
    say`${exerciseFact(exercise)} trains your ${fact('muscle_group', 'Muscle group', muscleNameOf(exercise.muscleGroup))}. ${plainSaying(exercise.instructions.join(' '))}`,
    say`Take a weight that you control all the way, and stop the set when your form slips.`,
    other &&
      say`With the equipment that you have, ${exerciseFact(other, 'Instead')} trains the same muscles.`,
  );
};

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

export const setsAndReps: AnswerHandler = (asker) => {
  const { trainee, exercise, row } = meantExercise(asker);
  if (!exercise) return NO_PLAN;
  if (!isSafe(exercise, trainee)) return insteadOf(exercise, trainee);
  if (!row) {
    return say`${exerciseFact(exercise)} isn't in your plan. Two to three sets of eight to fifteen are a good amount for most exercises: stop while two more would still go well.`;
  }
  const sets = fact('planned_sets', 'In your plan', `${row.targetSets} × ${amountOf(row)}`);
  const rest = fact('planned_rest', 'Rest between sets', `${row.restSeconds} seconds`);
  return joinSayings(
    say`For the ${exerciseFact(exercise)}, your plan has ${sets}`,
    row.restSeconds ? say`with a rest of ${rest}.` : say`without a rest.`,
    mayTrainHarder(trainee)
      ? say`The last repetitions should be hard, but never sloppy.`
      : say`Stop while it is still comfortable.`,
    say`The other exercises are in your workout.`,
  );
};

const WEIGHT_NAMED = /\b(\d{1,3}(?:\.\d+)?) ?(?:kgs?|kilos?)\b/;
/** Plates are heavier than the steps between small dumbbells. */
const HEAVY_KG = 20;
const A_PLATE_KG = 2.5;
const SMALL_STEP_KG = 1;

/** The next weight after the one that the question names. */
const nextAfterNamed = (asker: Asker): Saying | undefined => {
  const named = Number(asker.question.spelt.match(WEIGHT_NAMED)?.[1]);
  if (!named) return undefined;
  const { weightText } = unitsOf(asker);
  const now = fact('weight_named', 'The weight in question', weightText(named));
  const next = fact(
    'next_weight',
    'The next step',
    weightText(named + (named >= HEAVY_KG ? A_PLATE_KG : SMALL_STEP_KG)),
  );
  return say`If you did all your sets at ${now} with good form, take ${next} next time, with the same repetitions. If the last ones were a struggle, stay with it another week, and add a repetition first.`;
};

export const KEEP_IT_COMFORTABLE = say`Keep it comfortable for now. Before you make your training harder, please ask your doctor what is good for you.`;

export const progressSafely: AnswerHandler = (asker) => {
  const { trainee, exercise, row } = meantExercise(asker);
  if (mustGoEasy(trainee)) {
    return KEEP_IT_COMFORTABLE;
  }
  const byCoach = coachManages(asker);
  if (byCoach) return byCoach;
  if (!exercise) return NO_PLAN;
  if (!isSafe(exercise, trainee)) return insteadOf(exercise, trainee);
  const next = nextAfterNamed(asker);
  if (next) return next;
  const last = lastLifted(asker, exercise.id);
  const { weightText } = unitsOf(asker);
  const goal = fact('planned_reps', 'Most in your plan', row ? mostOf(row) : '');
  const weight = fact('last_weight', 'Lifted last time', weightText(last?.weightKg ?? 0));
  if (last?.isBeforeBreak) {
    const now = fact('weight_anew', 'After your long break', weightText(afterBreak(last.weightKg)));
    return say`Last time you lifted ${weight} in the ${exerciseFact(exercise)}, but that was before a long break. Begin with about half, ${now}, and add a little each week.`;
  }
  return joinSayings(
    row
      ? say`Keep the ${exerciseFact(exercise)} as it is until you manage ${goal} in every set, with good form.`
      : say`Keep the ${exerciseFact(exercise)} as it is until every set feels steady.`,
    last
      ? say`Last time you lifted ${weight}. Then take the smallest step up, and never more than one thing at a time.`
      : say`Then make it a little harder: more weight, a slower pace or a harder variant, but only one of them.`,
  );
};

const isBeforeTheStart = createPhraseMatcher({
  english:
    'stage, show, dance, dancing, performance, rehearsal, match, game, cricket, football, badminton, tennis, race, run, running, ride, swim, trek, garba',
  hindi: 'daud, nritya, khel',
});

export const warmUp: AnswerHandler = (asker) => {
  if (isBeforeTheStart(asker.question)) return warmUpBeforeTheStart(asker);
  const rows = nextWorkout(asker)?.exercises ?? [];
  const names = rows.filter(({ phase }) => phase === 'warmup').map(({ exercise }) => exercise.name);
  return joinSayings(
    say`Move easily until you feel warm, then do the first exercise once with hardly any weight.`,
    names.length > 0 &&
      say`Your next workout begins with ${fact('warm_up', 'Warm-up in your plan', names.join(', '))}.`,
  );
};
