import { apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_TIMEOUT } from '../http/timeouts';
import type { Macros, MealLog, MealType } from './mealLogs';

/** Amounts by nutrient, such as vitaminA or selenium, each in that nutrient's own unit. */
export type Micros = Record<string, number>;

export type FoodEstimateItem = Macros & {
  name: string;
  amount: number;
  /** "g", "ml" or a household unit such as "katori". */
  unit: string;
  grams: number;
  fiberG?: number;
  micros?: Micros;
  /** What else the food may be, with the question that settles it. */
  alt?: Macros & { name: string; question: string };
  /** Set on foods the member put in: estimated on request, or with the member's own numbers. */
  added?: 'ai' | 'manual';
};

export type FoodEstimate = {
  id: string;
  status: 'estimated' | 'insufficient_context';
  failureReason?: string | null;
  name?: string | null;
  /** The member's text, or exactly "Meal photo" for an estimate from a photo. */
  description: string;
  mealType: MealType;
  calories?: number | null;
  proteinG?: number | null;
  carbsG?: number | null;
  fatG?: number | null;
  createdAt: string;
  items?: FoodEstimateItem[];
};

type FoodEstimateRequest = { mealType: MealType } & ({ description: string } | { imageDataUrl: string });

export type FoodEstimateConfirmation = Partial<Macros> & {
  name?: string;
  items?: Omit<FoodEstimateItem, 'alt'>[];
};

const QUESTION = { ...LONG_TIMEOUT, changesNothing: true } as const;

export const createFoodEstimate = async (request: FoodEstimateRequest) =>
  (await apiClient.post<FoodEstimate>('/food-estimates', request, QUESTION)).data;

export const estimateIngredient = async (request: { description: string }) =>
  (await apiClient.post<{ item: FoodEstimateItem }>('/food-estimates/ingredient', request, QUESTION)).data
    .item;

/** Logs the meal. */
export const confirmFoodEstimate = async (estimateId: string, confirmation: FoodEstimateConfirmation = {}) =>
  (await apiClient.post<MealLog>(path`/food-estimates/${estimateId}/confirm`, confirmation, LONG_TIMEOUT))
    .data;
