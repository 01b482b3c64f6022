import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { VideoAsset } from '../videoAsset';
import type { Macros, MealType } from './mealLogs';

/** Figures are for one serving. */
export type Recipe = Macros & {
  id: string;
  name: string;
  mealType: MealType;
  prepTimeMinutes: number;
  tags: string[];
  imageUrl?: string | null;
  video?: VideoAsset | null;
  // Lists may leave out what follows.
  ingredients?: { name: string; quantity: string }[];
  instructions?: string[];
  /** By the names that members give theirs. */
  allergens?: string[];
};

/** 1 "Not for me" to 4 "Loved it". */
export type RecipeRating = 1 | 2 | 3 | 4;

export const fetchRecipes = async () => (await apiClient.get<{ items: Recipe[] }>('/recipes')).data.items;

export const fetchRecipeDetail = async (recipeId: string) =>
  (await apiClient.get<Recipe>(path`/recipes/${recipeId}`)).data;

type RatingAnswer = { rating?: RecipeRating | null };

export const fetchRecipeRating = async (recipeId: string) =>
  (await apiClient.get<RatingAnswer>(path`/recipes/${recipeId}/rating`)).data.rating ?? null;

/** Null takes the rating back. */
export const setRecipeRating = async (recipeId: string, rating: RecipeRating | null) => {
  const at = path`/recipes/${recipeId}/rating`;
  const answer =
    rating === null
      ? await apiClient.delete<RatingAnswer>(at)
      : await apiClient.put<RatingAnswer>(at, { rating });
  return answer.data.rating ?? null;
};

export const recipesQuery = () => queryOptions({ queryKey: ['recipes'], queryFn: fetchRecipes });

export const recipeQuery = (recipeId: string) =>
  queryOptions({ queryKey: ['recipe', recipeId], queryFn: () => fetchRecipeDetail(recipeId) });

export const recipeRatingQuery = (recipeId: string) =>
  queryOptions({ queryKey: ['recipeRating', recipeId], queryFn: () => fetchRecipeRating(recipeId) });
