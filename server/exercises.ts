import type { Exercise } from '../src/api/exercises';
import { EXERCISES, exerciseById } from './content/exerciseCatalogue';
import { area } from './frame/area';
import { notFound } from './frame/failures';
import { toExercise } from './training/exerciseRecord';
import { memberTraining } from './training/memberTraining';
import { alternativesFor } from './training/substitutes';

export const exercises = area('/exercises', (tools) => {
  const { get } = tools;

  get('/', () => ({ items: EXERCISES.map(toExercise) }));

  get('/:exerciseId', ({ params }): Exercise => {
    const exercise = exerciseById.get(params.exerciseId);
    if (!exercise) throw notFound("We couldn't find that exercise.");
    const { trainee } = memberTraining(tools);
    return { ...toExercise(exercise), alternatives: alternativesFor(exercise, trainee).map(toExercise) };
  });
});
