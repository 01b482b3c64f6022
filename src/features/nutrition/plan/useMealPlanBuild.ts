import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { COACH_MANAGES_MEAL_PLAN } from '../../../api/coaching/coachPlan';
import { extractErrorCode, extractErrorMessage, isRefusal } from '../../../api/http/errors';
import {
  currentMealPlanQuery,
  fetchCurrentMealPlan,
  generateMealPlan,
} from '../../../api/nutrition/mealPlans';
import { useTranslate } from '../../../i18n/useTranslate';

/** Has a new plan made. One that can't be made leaves the old plan in force, and a reason to read. */
export const useMealPlanBuild = (onBuilt: () => void) => {
  const cache = useQueryClient();
  const translate = useTranslate();
  const { queryKey } = currentMealPlanQuery();
  const [fault, setFault] = useState<string | null>(null);
  const [isRefusedByCoach, setIsRefusedByCoach] = useState(false);
  const { mutate, isPending } = useMutation({
    mutationFn: async () => {
      const former = cache.getQueryData(queryKey);
      try {
        return await generateMealPlan();
      } catch (failure) {
        if (isRefusal(failure)) throw failure;
        // It may be in force with only the answer lost.
        const plan = await fetchCurrentMealPlan().catch(() => null);
        if (!plan || plan.createdAt === former?.createdAt) throw failure;
        return plan;
      }
    },
    onMutate: () => setFault(null),
    // Runs also when the member has left the page: the dashboard reads the same plan.
    onSuccess: async (answer) => {
      if (answer.status !== 'generated') {
        setFault(answer.failureReason || translate('ui.fuel.mealPlan.buildFailed'));
        return;
      }
      // An older answer still on its way would bring the old plan back.
      await cache.cancelQueries({ queryKey });
      cache.setQueryData(queryKey, answer);
      onBuilt();
    },
    onError: (failure) => {
      if (extractErrorCode(failure) === COACH_MANAGES_MEAL_PLAN) {
        setIsRefusedByCoach(true);
        void cache.invalidateQueries({ queryKey });
      } else {
        setFault(extractErrorMessage(failure, translate('ui.fuel.mealPlan.buildError')));
      }
    },
  });
  return { build: () => mutate(), isBuilding: isPending, fault, isRefusedByCoach };
};
