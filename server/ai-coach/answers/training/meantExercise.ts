import type { WorkoutExercise } from '../../../../src/api/training/workouts';
import { EXERCISES } from '../../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../../content/exercises/exercise';
import { nextOfPlan } from '../../../training/plan/nextOfPlan';
import type { Asker } from '../../asker';
import { type Fact, fact } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { muscleNamed } from './muscles';
import { exerciseNamed } from './namedExercise';

export const exerciseFact = ({ name }: Pick<CatalogueExercise, 'name'>, label = 'Exercise'): Fact =>
  fact('exercise', label, name);

/** The main exercises of the member's plan, those of the next workout first. */
export const plannedExercises = (asker: Asker): WorkoutExercise[] => {
  const next = nextOfPlan(asker);
  if (!next) return [];
  const { workout } = trainingOfAsker(asker);
  return [...new Set([next.workout?.id, ...next.program.workouts.map(({ id }) => id)])]
    .flatMap((id) => (id && workout(id)?.exercises) || [])
    .filter(({ phase }) => phase === 'main');
};

/** The exercise in question, or one for the muscles in question; else the one spoken of last, else the first of the next workout. */
export const meantExercise = (asker: Asker) => {
  const { trainee } = trainingOfAsker(asker);
  const planned = plannedExercises(asker);
  const named = exerciseNamed(
    asker.question.stems,
    trainee,
    new Set(planned.map(({ exercise }) => exercise.id)),
  );
  const group = muscleNamed(asker)?.group;
  const ofMuscle = planned.find(({ exercise }) => exercise.muscleGroup === group)?.exercise.name;
  const isExercise = ({ kind }: Fact) => kind === 'exercise';
  const spokenOf = (asker.latest.find(isExercise) ?? asker.earlier.findLast(isExercise))?.value;
  const find = (wanted: string | undefined) => EXERCISES.find(({ name }) => name === wanted);
  const meant = named?.exercise ?? find(ofMuscle) ?? find(spokenOf);
  const exercise = meant ?? find(planned[0]?.exercise.name);
  return {
    trainee,
    exercise,
    /** Else it only is the first of the next workout. */
    isMeant: !!meant,
    /** Else it may be one for the muscles in question. */
    isNamed: !!named,
    /** In the member's plan. */
    row: planned.find((row) => row.exercise.id === exercise?.id),
    /** Else it only comes nearest to what was named. */
    isListed: named?.isListed ?? true,
  };
};
