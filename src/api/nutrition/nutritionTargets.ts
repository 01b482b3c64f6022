import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { extractErrorStatus } from '../http/errors';
import type { Macros } from './mealLogs';

export type NutritionTargets = Macros & {
  note: string | null;
  setByCoach: boolean;
  coach: { fullName: string } | null;
  /** General figures, not worked out for the member. */
  isDefault: boolean;
};

/** Null for a member without targets. */
export const fetchNutritionTargets = async () => {
  try {
    return (await apiClient.get<NutritionTargets>('/nutrition/targets')).data;
  } catch (failure) {
    if (extractErrorStatus(failure) === 404) return null;
    throw failure;
  }
};

export const NUTRITION_TARGETS_KEY = ['nutritionTargets'] as const;

export const nutritionTargetsQuery = () =>
  queryOptions({ queryKey: NUTRITION_TARGETS_KEY, queryFn: fetchNutritionTargets, retry: false });
