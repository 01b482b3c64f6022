import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { extractErrorMessage, extractErrorStatus } from '../../../api/http/errors';
import { fetchTodayMealLogs, logMeal } from '../../../api/mealLogs';
import type { Recipe } from '../../../api/recipes';
import { translate } from '../../../i18n/translate';
import { exitTaskToHome } from '../../../navigation/focusedTasks';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { clock } from '../../../platform/clock';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { isOnTop } from '../isOnTop';
import { isSentMeal } from '../logging/form/mealDraft';
import { refreshAfterLog } from '../refreshAfterLog';

type RecipeScreen = { navigation: NativeStackNavigationProp<FuelRoutes>; route: { key: string } };

const isThere = async (recipe: Recipe, attemptedAt: string) => {
  const logs = await fetchTodayMealLogs().catch(() => []);
  return logs.some((log) => isSentMeal(log, recipe, attemptedAt));
};

/** Logs a recipe as the meal that it is made for, and leads to the day it now counts in. */
export const useLogRecipe = ({ navigation, route }: RecipeScreen) => {
  const cache = useQueryClient();
  // Since when the server may have the meal though its answer was lost: another press must not log it twice.
  const unansweredSince = useRef<string | null>(null);
  const { mutate, isPending } = useMutation({
    mutationFn: async (recipe: Recipe) => {
      if (!unansweredSince.current || !(await isThere(recipe, unansweredSince.current))) {
        unansweredSince.current ??= clock.now().toISOString();
        await logMeal({ mealType: recipe.mealType, recipeId: recipe.id });
      }
      unansweredSince.current = null;
      await refreshAfterLog(cache);
    },
    // Also for a member who has left the page: they believe it logged.
    onError: (error) => {
      if (extractErrorStatus(error) !== undefined) unansweredSince.current = null;
      showNotice(
        translate('ui.fuel.recipeDetail.logErrorTitle'),
        extractErrorMessage(error, translate('ui.fuel.recipeDetail.connectionError')),
      );
    },
  });
  /** The page leads on only while it is still there, with the same recipe. */
  const log = (recipe: Recipe) =>
    mutate(recipe, {
      onSuccess: () => {
        if (isOnTop({ navigation, route })) exitTaskToHome(navigation, 'FuelDashboard');
      },
    });
  return { log, isLogging: isPending };
};
