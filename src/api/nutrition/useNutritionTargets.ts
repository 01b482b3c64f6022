import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { normalizeNutritionTargets } from './normalizeNutritionTargets';
import { nutritionTargetsQuery } from './nutritionTargets';

/** What the member should eat in a day; general figures until the answer comes, or without one. */
export const useNutritionTargets = () => {
  const { data } = useQuery(nutritionTargetsQuery());
  return useMemo(() => normalizeNutritionTargets(data), [data]);
};
