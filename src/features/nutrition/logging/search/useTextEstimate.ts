import { useMutation } from '@tanstack/react-query';
import { createFoodEstimate, type FoodEstimate } from '../../../../api/nutrition/foodEstimates';
import type { MealType } from '../../../../api/nutrition/mealLogs';
import { translate } from '../../../../i18n/translate';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { showNotice } from '../../../../ui/dialogs/showNotice';

type Described = { mealType: MealType; description: string };

/** Has the server estimate a meal from the member's words. What comes when it is no longer wanted is dropped. */
export const useTextEstimate = (
  isWanted: (asked: Described) => boolean,
  onEstimate: (estimate: FoodEstimate) => void,
) =>
  useMutation({
    mutationFn: (asked: Described) => createFoodEstimate(asked),
    onSuccess: (estimate, asked) => {
      if (!isWanted(asked)) return;
      if (estimate.status !== 'insufficient_context') onEstimate(estimate);
      else {
        showNotice(
          translate('ui.fuel.logMeal.estimateFailedTitle'),
          estimate.failureReason || translate('ui.fuel.logMeal.estimateFailedBody'),
        );
      }
    },
    onError: (error, asked) => {
      if (!isWanted(asked)) return;
      showFailure(
        error,
        translate('ui.fuel.logMeal.estimateErrorTitle'),
        translate('ui.fuel.logMeal.connectionError'),
      );
    },
  });
