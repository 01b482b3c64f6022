import type { Exercise } from '../../api/training/exercises';
import { createSearchMatcher } from '../../lib/createSearchMatcher';
import { exerciseWord } from '../../lib/training/exerciseWords';

type Search = {
  /** What the search looks into besides the name. */
  also?: readonly ('muscleGroup' | 'equipment')[];
  /** More than anybody reads: a search brings up the others. */
  most?: number;
  excludeIds?: readonly string[];
};

/** In the order of the catalogue. */
export const searchExercises = (
  exercises: readonly Exercise[],
  search: string,
  { also = [], most, excludeIds = [] }: Search = {},
): Exercise[] => {
  const matches = createSearchMatcher(search);
  return exercises
    .filter(
      (exercise) =>
        !excludeIds.includes(exercise.id) &&
        matches(exercise.name, ...also.flatMap((field) => [exercise[field], exerciseWord(exercise[field])])),
    )
    .slice(0, most);
};
