import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { type RecipeRating, recipeRatingQuery, setRecipeRating } from '../../../../api/nutrition/recipes';
import { translate } from '../../../../i18n/translate';
import { showFailure } from '../../../../ui/dialogs/showFailure';

/** The member's own rating, which changes on the screen before the server has it. */
export const useRecipeRating = (recipeId: string) => {
  const cache = useQueryClient();
  const { queryKey } = recipeRatingQuery(recipeId);
  const { data: rating = null } = useQuery(recipeRatingQuery(recipeId));
  const mutationKey = ['rateRecipe', recipeId];
  const { mutate } = useMutation({
    mutationKey,
    // One after the other: the server must end up with the last.
    scope: { id: `recipe-rating-${recipeId}` },
    mutationFn: (level: RecipeRating | null) => setRecipeRating(recipeId, level),
    onMutate: (level) => {
      // An answer on its way would bring the old one back.
      void cache.cancelQueries({ queryKey });
      const before = cache.getQueryData(queryKey) ?? null;
      cache.setQueryData(queryKey, level);
      return before;
    },
    onError: (error, level, before) => {
      // Another press since then has its own say.
      if (cache.getQueryData(queryKey) === level) cache.setQueryData(queryKey, before ?? null);
      // What stood there before may itself have failed by now.
      if (cache.isMutating({ mutationKey }) === 1) void cache.invalidateQueries({ queryKey });
      showFailure(
        error,
        translate('ui.fuel.recipeCookMode.ratingErrorTitle'),
        translate('ui.fuel.recipeCookMode.connectionError'),
      );
    },
  });
  return { rating, rate: (level: RecipeRating) => mutate(level === rating ? null : level) };
};
