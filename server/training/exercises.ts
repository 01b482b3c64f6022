import type { Exercise } from '../../src/api/training/exercises';
import { EXERCISES, exerciseById } from '../content/exerciseCatalogue';
import type { CatalogueExercise } from '../content/exercises/exercise';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { memberTraining } from './plan/memberTraining';
import { toExercise, withPicture } from './workout/exerciseRecord';
import { alternativesFor } from './workout/substitutes';

export const exercises = area('/exercises', (tools) => {
  const { get, settings } = tools;
  const toShown = (exercise: CatalogueExercise) => withPicture(toExercise(exercise), settings);

  get('/', () => ({ items: EXERCISES.map(toShown) }));

  get('/:exerciseId', ({ params }): Exercise => {
    const exercise = exerciseById.get(params.exerciseId);
    if (!exercise) throw notFound("We couldn't find that exercise.");
    const { trainee } = memberTraining(tools);
    return {
      ...toShown(exercise),
      alternatives: alternativesFor(exercise, trainee).map((other) => ({
        ...toShown(other),
        strains: other.strains,
      })),
    };
  });
});
