import type { Exercise } from '../../../src/api/training/exercises';
import { exerciseById } from '../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../content/exercises/exercise';
import type { Settings } from '../../frame/settings';

/** An exercise as the app knows it, without what only the rules of training read. */
export const toExercise = ({
  id,
  name,
  muscleGroup,
  equipment,
  difficulty,
  isTimed,
  instructions,
}: CatalogueExercise): Exercise => ({
  id,
  name,
  muscleGroup,
  equipment,
  difficulty,
  isTimed,
  mediaUrl: null,
  instructions,
  video: null,
});

/**
 * Adds the address of its picture: of how it starts, with the one of its end beside it, or of the one position in which it
 * is held.
 */
export const withPicture = <Shown extends Exercise>(
  exercise: Shown,
  { exercisePicturesUrl, publicUrl }: Pick<Settings, 'exercisePicturesUrl' | 'publicUrl'>,
): Shown => {
  const known = exerciseById.get(exercise.id);
  if (!known) return exercise;
  const pictures = exercisePicturesUrl || `${publicUrl}/pictures`;
  return { ...exercise, mediaUrl: `${pictures}/exercises/${exercise.id}/${known.isHeld ? 'held' : '0'}.jpg` };
};
