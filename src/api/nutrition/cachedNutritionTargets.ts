import { queryClient } from '../cache/queryClient';
import { normalizeNutritionTargets } from './normalizeNutritionTargets';
import { NUTRITION_TARGETS_KEY } from './nutritionTargets';

/** The targets as the app last heard of them. Asks for nothing, so that a text outside any screen can name them. */
export const cachedNutritionTargets = () =>
  normalizeNutritionTargets(queryClient.getQueryData(NUTRITION_TARGETS_KEY));
