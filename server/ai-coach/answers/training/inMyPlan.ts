import { nextOfPlan } from '../../../training/plan/nextOfPlan';
import type { AnswerHandler } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { exerciseFact } from './meantExercise';
import { muscleNamed } from './muscles';
import { exerciseNamed } from './namedExercise';
import { NO_PLAN } from './plan';

const isOuting = createPhraseMatcher({
  english: 'run, running, jog, jogging, cycling, ride, walk, walking, swim, swimming',
  hindi: 'daud, daudna',
});
const isYoga = createPhraseMatcher({ english: 'yoga, pranayama, meditation, surya namaskar' });
const isPelvicFloor = createPhraseMatcher({ english: 'kegel, pelvic floor' });
const MOST_NAMED = 4;

const asksIfPlanned = createPhraseMatcher({
  english: 'in my plan, in my program, in my programme, part of my plan, does my plan, does my program',
  hindi: 'mere plan me, mere plan mein',
});

/** "What is that, and is it in my plan?" */
export const alsoIfPlanned =
  (known: AnswerHandler): AnswerHandler =>
  (asker) => {
    const saying = known(asker);
    return saying && asksIfPlanned(asker.question) ? joinSayings(saying, inMyPlan(asker)) : saying;
  };

/** Whether the member's program has what the question names. */
export const inMyPlan: AnswerHandler = (asker) => {
  const next = nextOfPlan(asker);
  if (!next) return NO_PLAN;
  const { question } = asker;
  if (isPelvicFloor(question)) {
    return say`They aren't in your plan: do them beside it, sitting or lying down.`;
  }
  if (isYoga(question)) {
    return say`No, your plan has no yoga, only stretches at the end of a workout. You find yoga under Recovery, for the days between.`;
  }
  const { trainee, workout } = trainingOfAsker(asker);
  const rows = next.program.workouts.flatMap(({ id, name }) =>
    (workout(id)?.exercises ?? []).map(({ phase, exercise }) => ({ phase, exercise, workout: name })),
  );
  const named = exerciseNamed(question.stems, trainee, new Set(rows.map(({ exercise }) => exercise.id)));
  const found = rows.filter(({ exercise }) => named?.isListed && exercise.id === named.exercise.id);
  if (found[0]) {
    const workouts = [...new Set(found.map((row) => row.workout))].join(', ');
    return say`Yes: ${exerciseFact(found[0].exercise)} is in ${fact('planned_workout', 'In your plan', workouts)}.`;
  }
  const main = rows.filter(({ phase }) => phase === 'main');
  const namesOf = (some: typeof rows) =>
    [...new Set(some.map(({ exercise }) => exercise.name))].slice(0, MOST_NAMED).join(', ');
  const alike = namesOf(main.filter(({ exercise }) => exercise.muscleGroup === named?.exercise.muscleGroup));
  if (alike) {
    return say`No, but for the same muscles it has ${fact('planned_exercises', 'In your plan', alike)}.`;
  }
  const muscle = named || isOuting(question) ? undefined : muscleNamed(asker);
  const forMuscle = namesOf(main.filter(({ exercise }) => exercise.muscleGroup === muscle?.group));
  if (muscle && forMuscle) {
    return say`Yes: for your ${fact('muscle_group', 'Muscle group', muscle.name)} it has ${fact('planned_exercises', 'In your plan', forMuscle)}.`;
  }
  if (isOuting(question)) {
    return say`No, your plan has none. You can add some on the days between, and record runs and rides under Workouts, in "Tools".`;
  }
  return say`No, I don't find that in your plan. Among others, it has ${fact('planned_exercises', 'In your plan', namesOf(main))}.`;
};
