import { useMutation, useQueryClient } from '@tanstack/react-query';
import { extractErrorMessage } from '../../../../api/http/errors';
import {
  createSavedMeal,
  deleteSavedMeal,
  type NewSavedMeal,
  type SavedMeal,
  savedMealsQuery,
} from '../../../../api/nutrition/savedMeals';
import { translate } from '../../../../i18n/translate';
import { useToast } from '../../../../ui/dialogs/ToastProvider';

/** Keeps a food among the saved meals, or takes a saved meal out. */
export const useKeepFood = () => {
  const cache = useQueryClient();
  const toast = useToast();
  // After a failure, too: it may be done with only the answer lost.
  const onSettled = () => void cache.invalidateQueries({ queryKey: savedMealsQuery().queryKey });
  const { mutate: keep } = useMutation({
    mutationFn: ({ name, calories, proteinG, carbsG, fatG }: NewSavedMeal) =>
      createSavedMeal({ name, calories, proteinG, carbsG, fatG }),
    onSuccess: () => toast.show(translate('ui.fuel.logMeal.savedToast'), 'success'),
    onError: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.fuel.logMeal.saveError')), 'error'),
    onSettled,
  });
  const { mutate: remove } = useMutation({
    mutationFn: ({ id }: SavedMeal) => deleteSavedMeal(id),
    onSuccess: () => toast.show(translate('ui.fuel.logMeal.removedToast')),
    onError: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.fuel.logMeal.removeError')), 'error'),
    onSettled,
  });
  return { keep, remove };
};
