import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { consentsQuery } from '../../../api/account/consents';
import { ONBOARDING_PROFILE_KEY } from '../../../api/account/onboarding';
import { saveAndRefresh } from '../../../api/cache/saveAndRefresh';
import { MEAL_PLAN_KEY } from '../../../api/nutrition/mealPlans';
import { NUTRITION_TARGETS_KEY } from '../../../api/nutrition/nutritionTargets';
import { recipesQuery } from '../../../api/nutrition/recipes';
import { HEALTHSPAN_KEY } from '../../../api/progress/healthspan';
import { PROGRESS_KEY } from '../../../api/progress/progress';
import { ADAPTED_WORKOUT_KEYS } from '../../../api/training/adaptedWorkouts';

/** The answers and what the server works out from them. */
const FOLLOWING: QueryKey[] = [
  ONBOARDING_PROFILE_KEY,
  ...ADAPTED_WORKOUT_KEYS,
  NUTRITION_TARGETS_KEY,
  MEAL_PLAN_KEY,
  recipesQuery().queryKey,
  PROGRESS_KEY,
  HEALTHSPAN_KEY,
  // Reporting something about one's health gives one.
  consentsQuery().queryKey,
];

/** A workout that still loads a reported knee, or a meal with the allergen just named, must not stay on the phone. */
export const saveAnswers = <Saved>(cache: QueryClient, save: () => Promise<Saved>) =>
  saveAndRefresh(cache, FOLLOWING, save);
