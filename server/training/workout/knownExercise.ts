import * as v from 'valibot';
import { exerciseById } from '../../content/exerciseCatalogue';
import { text } from '../../frame/schemas';

/** The id of an exercise in a request. */
export const knownExercise = v.pipe(
  text(200),
  v.check((id) => exerciseById.has(id), "We don't know this exercise."),
);
