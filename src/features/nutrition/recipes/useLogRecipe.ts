import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { extractErrorMessage } from '../../../api/http/errors';
import { logMeal } from '../../../api/mealLogs';
import type { Recipe } from '../../../api/recipes';
import { translate } from '../../../i18n/translate';
import { exitTaskToHome } from '../../../navigation/focusedTasks';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { isOnTop } from '../isOnTop';
import { refreshAfterLog } from '../refreshAfterLog';

type RecipeScreen = { navigation: NativeStackNavigationProp<FuelRoutes>; route: { key: string } };

/** Logs a recipe as the meal that it is made for, and leads to the day it now counts in. */
export const useLogRecipe = ({ navigation, route }: RecipeScreen) => {
  const cache = useQueryClient();
  const { mutate, isPending } = useMutation({
    mutationFn: async ({ id, mealType }: Recipe) => {
      await logMeal({ mealType, recipeId: id });
      await refreshAfterLog(cache);
    },
    onSuccess: () => {
      if (isOnTop({ navigation, route })) exitTaskToHome(navigation, 'FuelDashboard');
    },
    // Also for a member who has left the page: they believe it logged.
    onError: (error) =>
      showNotice(
        translate('ui.fuel.recipeDetail.logErrorTitle'),
        extractErrorMessage(error, translate('ui.fuel.recipeDetail.connectionError')),
      ),
  });
  return { log: mutate, isLogging: isPending };
};
