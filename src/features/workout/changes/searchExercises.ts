import type { Exercise } from '../../../api/exercises';

const MOST = 40;

/** In the order of the catalogue, by name, muscle group or equipment. */
export const searchExercises = (
  exercises: readonly Exercise[],
  excludeIds: readonly string[],
  search: string,
): Exercise[] => {
  const wanted = search.trim().toLowerCase();
  return exercises
    .filter(
      ({ id, name, muscleGroup, equipment }) =>
        !excludeIds.includes(id) &&
        [name, muscleGroup, equipment].some((text) => text.toLowerCase().includes(wanted)),
    )
    .slice(0, MOST);
};
