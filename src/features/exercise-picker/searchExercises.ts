import type { Exercise } from '../../api/training/exercises';

type Search = {
  /** What the search looks into besides the name. */
  also: readonly ('muscleGroup' | 'equipment')[];
  /** More than anybody reads: a search brings up the others. */
  most: number;
  excludeIds?: readonly string[];
};

/** In the order of the catalogue. */
export const searchExercises = (
  exercises: readonly Exercise[],
  search: string,
  { also, most, excludeIds = [] }: Search,
): Exercise[] => {
  const wanted = search.trim().toLowerCase();
  return exercises
    .filter(
      (exercise) =>
        !excludeIds.includes(exercise.id) &&
        [exercise.name, ...also.map((field) => exercise[field])].some((text) =>
          text.toLowerCase().includes(wanted),
        ),
    )
    .slice(0, most);
};
