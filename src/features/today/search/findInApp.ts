import type { Recipe } from '../../../api/nutrition/recipes';
import type { Exercise } from '../../../api/training/exercises';
import { createSearchMatcher } from '../../../lib/createSearchMatcher';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { type BuiltInProgram, QUVERA_PROGRAMS } from '../../training/programs/quveraPrograms';

export const RESULTS_PER_GROUP = 6;

type Lists = { exercises?: readonly Exercise[]; recipes?: readonly Recipe[] };
type Found = { programs: BuiltInProgram[]; exercises: Exercise[]; recipes: Recipe[] };

/** In what the phone has already: a list that hasn't been read yet holds nothing. */
export const findInApp = (search: string, { exercises = [], recipes = [] }: Lists): Found => {
  // Nothing but signs is nothing to look for.
  if (!/[\p{L}\p{N}]/u.test(search)) return { programs: [], exercises: [], recipes: [] };
  const matches = createSearchMatcher(search);
  return {
    programs: QUVERA_PROGRAMS.filter(({ name, goal, forWhom }) => matches(name, goal, forWhom)).slice(
      0,
      RESULTS_PER_GROUP,
    ),
    exercises: exercises
      .filter(({ name, muscleGroup, equipment }) =>
        matches(name, muscleGroup, equipment, exerciseWord(muscleGroup), exerciseWord(equipment)),
      )
      .slice(0, RESULTS_PER_GROUP),
    recipes: recipes
      .filter(({ name, mealType, tags }) => matches(name, mealType, ...(tags ?? [])))
      .slice(0, RESULTS_PER_GROUP),
  };
};
