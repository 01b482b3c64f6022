import type { Exercise } from '../../src/api/exercises';
import type { CatalogueExercise } from '../content/exercises/exercise';
import { SCENES } from '../content/exercises/pictures/scenes';
import type { Settings } from '../frame/settings';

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

/** Adds the address of the picture that shows how it starts. The one of its end is beside it. */
export const withPicture = <Shown extends Exercise>(
  exercise: Shown,
  { exercisePicturesUrl, publicUrl }: Pick<Settings, 'exercisePicturesUrl' | 'publicUrl'>,
): Shown => {
  if (!(exercise.id in SCENES)) return exercise;
  const pictures = exercisePicturesUrl || `${publicUrl}/pictures`;
  return { ...exercise, mediaUrl: `${pictures}/exercises/${exercise.id}/0.jpg` };
};
