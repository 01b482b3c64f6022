import type { Exercise } from '../../../api/training/exercises';
import { searchExercises } from '../../exercise-picker/searchExercises';

/** Stands for no filter. */
export const ALL = 'All';

export type ExerciseFilter = { search: string; muscleGroup: string; equipment: string };

/** What the catalogue can be filtered by, after the choice that filters nothing. */
export const filterChoices = (
  exercises: readonly Exercise[],
  field: 'muscleGroup' | 'equipment',
): string[] => [ALL, ...[...new Set(exercises.map((exercise) => exercise[field]))].sort()];

/** In the order of the catalogue. The search looks at names only: the filters are there for the rest. */
export const filterExercises = (
  exercises: readonly Exercise[],
  { search, muscleGroup, equipment }: ExerciseFilter,
): Exercise[] =>
  searchExercises(exercises, search).filter(
    (exercise) =>
      (muscleGroup === ALL || exercise.muscleGroup === muscleGroup) &&
      (equipment === ALL || exercise.equipment === equipment),
  );
