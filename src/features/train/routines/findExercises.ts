import type { Exercise } from '../../../api/exercises';

const MOST = 60;

/** In the order of the catalogue, by name or muscle group. */
export const findExercises = (exercises: readonly Exercise[], search: string): Exercise[] => {
  const wanted = search.trim().toLowerCase();
  return exercises
    .filter(({ name, muscleGroup }) =>
      [name, muscleGroup].some((text) => text.toLowerCase().includes(wanted)),
    )
    .slice(0, MOST);
};
