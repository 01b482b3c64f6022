import { useQueryClient } from '@tanstack/react-query';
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
import { type MealToLog, useLogOnce } from '../useLogOnce';

export type ConfirmedMeal = Macros & { name: string; items?: FoodEstimateConfirmation['items'] };

type EstimatedMeal = MealToLog & { kept: (Macros & { name: string }) | null };

/** Logs an estimate as the member corrected it. A repeat after a lost answer changes the same meal. */
export const useLogEstimate = ({ id, mealType }: FoodEstimate, onLogged: () => void) => {
  const cache = useQueryClient();
  const { log, isLogging } = useLogOnce<EstimatedMeal>({
    onSuccess: ({ name, kept }) => {
      // The meal is logged, whatever becomes of this.
      if (kept)
        createSavedMeal(kept)
          .catch(() => {})
          .finally(() => cache.invalidateQueries({ queryKey: savedMealsQuery().queryKey }));
      announce(
        translate('ui.fuel.logMeal.loggedToast', {
          name,
          meal: translate(`ui.fuel.logMeal.meal${capitalized(mealType)}`),
        }),
      );
      onLogged();
    },
    onError: (error) =>
      showFailure(
        error,
        translate('ui.fuel.confirmFoodEstimate.logErrorTitle'),
        translate('ui.fuel.confirmFoodEstimate.connectionError'),
      ),
  });
  const logEstimate = (meal: ConfirmedMeal, isSaved: boolean) => {
    const { items, ...kept } = meal;
    const { name, calories } = meal;
    log({
      mealType,
      name,
      calories,
      estimateId: id,
      kept: isSaved ? kept : null,
      send: () => confirmFoodEstimate(id, meal),
    });
  };
  return { log: logEstimate, isLogging };
};
