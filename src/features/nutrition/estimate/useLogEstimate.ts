import { useMutation, useQueryClient } from '@tanstack/react-query';
import {
  confirmFoodEstimate,
  type FoodEstimate,
  type FoodEstimateConfirmation,
} from '../../../api/nutrition/foodEstimates';
import type { Macros } from '../../../api/nutrition/mealLogs';
import { createSavedMeal, savedMealsQuery } from '../../../api/nutrition/savedMeals';
import { translate } from '../../../i18n/translate';
import { capitalized } from '../../../lib/capitalized';
import { announce } from '../../../platform/announcements';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { logAndRefresh } from '../logAndRefresh';

export type ConfirmedMeal = Macros & { name: string; items?: FoodEstimateConfirmation['items'] };

/** Logs an estimate as the member corrected it. A repeat after a lost answer changes the same meal. */
export const useLogEstimate = (estimate: FoodEstimate, onLogged: () => void) => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: ({ meal, isSaved }: { meal: ConfirmedMeal; isSaved: boolean }) =>
      logAndRefresh(cache, async () => {
        await confirmFoodEstimate(estimate.id, meal);
        if (!isSaved) return;
        const { items, ...kept } = meal;
        // The meal is logged, whatever becomes of this.
        createSavedMeal(kept)
          .catch(() => {})
          .finally(() => cache.invalidateQueries({ queryKey: savedMealsQuery().queryKey }));
      }),
    onSuccess: (_, { meal: { name } }) => {
      const meal = translate(`ui.fuel.logMeal.meal${capitalized(estimate.mealType)}`);
      announce(translate('ui.fuel.logMeal.loggedToast', { name, meal }));
      onLogged();
    },
    onError: (error) =>
      showFailure(
        error,
        translate('ui.fuel.confirmFoodEstimate.logErrorTitle'),
        translate('ui.fuel.confirmFoodEstimate.connectionError'),
      ),
  });
};
