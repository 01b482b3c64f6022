import type { Exercise } from '../../src/api/exercises';
import type { CatalogueExercise } from '../content/exercises/exercise';

/** An exercise as the app knows it, without what only the rules of training read. */
export const toExercise = ({
  id,
  name,
  muscleGroup,
  equipment,
  difficulty,
  instructions,
}: CatalogueExercise): Exercise => ({
  id,
  name,
  muscleGroup,
  equipment,
  difficulty,
  mediaUrl: null,
  instructions,
  video: null,
});
