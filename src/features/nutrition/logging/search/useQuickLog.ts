import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { extractErrorMessage, mayBeDone, untilKnown } from '../../../../api/http/errors';
import { logMeal } from '../../../../api/nutrition/mealLogs';
import { translate } from '../../../../i18n/translate';
import { capitalized } from '../../../../lib/capitalized';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { logAndRefresh } from '../../logAndRefresh';
import { KNOWN_MEALS, type KnownMeal, lastLog } from './knownMeals';

/** Logs with one tap what the app knows already. */
export const useQuickLog = () => {
  const cache = useQueryClient();
  const toast = useToast();
  const { mutate, isPending } = useMutation({
    mutationKey: KNOWN_MEALS,
    mutationFn: ({ sent }: KnownMeal) => logAndRefresh(cache, () => untilKnown(() => logMeal(sent))),
    onSuccess: (_, { sent: { name, mealType } }) =>
      toast.show(
        translate('ui.fuel.logMeal.loggedToast', {
          name: name || translate('ui.fuel.logMeal.mealFallback'),
          meal: translate(`ui.fuel.logMeal.meal${capitalized(mealType)}`),
        }),
        'success',
      ),
    onError: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.fuel.logMeal.quickLogError')), 'error'),
  });
  const log = useCallback(
    (meal: KnownMeal) => {
      const last = lastLog(cache, meal);
      if (last?.status === 'pending') return;
      mutate(last?.variables && mayBeDone(last.error) ? last.variables : meal);
    },
    [cache, mutate],
  );
  return { log, isLogging: isPending };
};
