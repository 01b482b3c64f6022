import { extractErrorMessage } from '../../../../api/http/errors';
import { translate } from '../../../../i18n/translate';
import { capitalized } from '../../../../lib/capitalized';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { useLogOnce } from '../../useLogOnce';

/** Logs with one tap what the app knows already. */
export const useQuickLog = () => {
  const toast = useToast();
  return useLogOnce({
    onSuccess: ({ name, mealType }) =>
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
};
