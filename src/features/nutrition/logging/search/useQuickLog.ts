import { useMutation, useQueryClient } from '@tanstack/react-query';
import { extractErrorMessage, untilKnown } from '../../../../api/http/errors';
import { logMeal, type NewMeal } from '../../../../api/nutrition/mealLogs';
import { translate } from '../../../../i18n/translate';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { logAndRefresh } from '../../logAndRefresh';
import { MEAL_LABELS } from '../mealLabels';

/** Logs with one tap what the app knows already. */
export const useQuickLog = () => {
  const cache = useQueryClient();
  const toast = useToast();
  return useMutation({
    mutationFn: (meal: NewMeal & { name: string }) =>
      logAndRefresh(cache, () => untilKnown(() => logMeal(meal))),
    onSuccess: (_, { name, mealType }) =>
      toast.show(
        translate('ui.fuel.logMeal.loggedToast', {
          name: name || translate('ui.fuel.logMeal.mealFallback'),
          meal: translate(MEAL_LABELS[mealType]),
        }),
        'success',
      ),
    onError: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.fuel.logMeal.quickLogError')), 'error'),
  });
};
