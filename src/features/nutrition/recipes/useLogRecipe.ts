import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { logMeal } from '../../../api/nutrition/mealLogs';
import type { Recipe } from '../../../api/nutrition/recipes';
import { translate } from '../../../i18n/translate';
import { exitTaskToHome } from '../../../navigation/focusedTasks';
import { isOnTop } from '../../../navigation/isOnTop';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { useLogOnce } from '../useLogOnce';

type RecipeScreen = { navigation: NativeStackNavigationProp<FuelRoutes>; route: { key: string } };

/** Logs a recipe as the meal that it is made for, and leads to the day it now counts in. */
export const useLogRecipe = ({ navigation, route }: RecipeScreen) => {
  const { log, isLogging } = useLogOnce({
    // Also for a member who has left the page: they believe it logged.
    onError: (error) =>
      showFailure(
        error,
        translate('ui.fuel.recipeDetail.logErrorTitle'),
        translate('ui.fuel.recipeDetail.connectionError'),
      ),
  });
  /** The page leads on only while it is still there, with the same recipe. */
  const logRecipe = ({ id, name, mealType, calories }: Recipe) =>
    log(
      { mealType, name, calories, send: (key) => logMeal({ mealType, recipeId: id, name }, key) },
      {
        onSuccess: () => {
          if (isOnTop({ navigation, route })) exitTaskToHome(navigation, 'FuelDashboard');
        },
      },
    );
  return { log: logRecipe, isLogging };
};
