import type { QueryKey } from '@tanstack/react-query';
import { ONBOARDING_PROFILE_KEY } from '../../api/account/onboarding';
import { RECOVERY_KEY, readinessQuery } from '../../api/health/recovery';
import { MEAL_PLAN_KEY } from '../../api/nutrition/mealPlans';
import { NUTRITION_TARGETS_KEY } from '../../api/nutrition/nutritionTargets';
import { recipesQuery } from '../../api/nutrition/recipes';
import { HEALTHSPAN_KEY } from '../../api/progress/healthspan';
import { PROGRESS_KEY } from '../../api/progress/progress';
import { timelineQuery } from '../../api/progress/timeline';
import { ADAPTED_WORKOUT_KEYS } from '../../api/training/adaptedWorkouts';

/** What the server answers otherwise once the member has given or withdrawn the consent to the use of their health data. */
export const UNDER_HEALTH_CONSENT: QueryKey[] = [
  ONBOARDING_PROFILE_KEY,
  ...ADAPTED_WORKOUT_KEYS,
  RECOVERY_KEY,
  readinessQuery().queryKey,
  PROGRESS_KEY,
  HEALTHSPAN_KEY,
  timelineQuery().queryKey,
  NUTRITION_TARGETS_KEY,
  MEAL_PLAN_KEY,
  recipesQuery().queryKey,
];
