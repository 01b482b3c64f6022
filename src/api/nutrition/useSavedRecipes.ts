import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import { SAVED_RECIPES_KEY, savedRecipesQuery, saveRecipe, unsaveRecipe } from './savedRecipes';

/** The member's saved recipes, with the heart that saves one or lets it go. */
export const useSavedRecipes = () => {
  const queryClient = useQueryClient();
  const { data } = useQuery(savedRecipesQuery());
  const savedIds = useMemo(() => new Set(data?.map((recipe) => recipe.id)), [data]);
  const isSaved = (recipeId: string) => savedIds.has(recipeId);
  const toggling = useMutation({
    mutationFn: (recipeId: string) => (isSaved(recipeId) ? unsaveRecipe(recipeId) : saveRecipe(recipeId)),
    // Also after a failure: the heart then shows what the server holds.
    onSettled: () => queryClient.invalidateQueries({ queryKey: SAVED_RECIPES_KEY }),
  });
  return {
    isSaved,
    toggle: toggling.mutate,
    isToggling: toggling.isPending,
    toggleError: toggling.error,
  };
};
