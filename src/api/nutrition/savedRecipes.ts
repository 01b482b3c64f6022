import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { Recipe } from './recipes';

export const fetchSavedRecipes = async () =>
  (await apiClient.get<{ items: Recipe[] }>('/saved-recipes')).data.items;

export const saveRecipe = async (recipeId: string) => {
  await apiClient.post('/saved-recipes', { recipeId });
};

export const unsaveRecipe = async (recipeId: string) => {
  await apiClient.delete(path`/saved-recipes/${recipeId}`);
};

export const SAVED_RECIPES_KEY = ['saved-recipes'] as const;

export const savedRecipesQuery = () =>
  queryOptions({ queryKey: SAVED_RECIPES_KEY, queryFn: fetchSavedRecipes });
