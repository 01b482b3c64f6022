import type { FoodEstimateConfirmation, FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { MOST_FOODS } from '../../../lib/nutrition/mostFoods';
import { truncateText } from '../../../lib/truncateText';
import { MAX_NAME_LENGTH } from '../logging/form/mealForm';
import {
  type FoodChoice,
  type MealNutrients,
  type ResolvedFood,
  renamedFood,
  resolveItems,
} from '../nutrients/nutrientMaths';
import { asUnit, type Portion, rescale } from './portions';

/** One food of an estimate and what the member has made of it. */
export type ReviewedFood = {
  /** Tells it apart on the screen; two foods may be alike. */
  key: number;
  /** As estimated, or as the member added it: never scaled. */
  item: FoodEstimateItem;
  portion: Portion;
  choice: FoodChoice;
  change: 'estimated' | 'renamed' | null;
};

const MOST_CALORIES = 10_000;
const MOST_GRAMS = 1000;

const portionOf = ({ amount, unit }: FoodEstimateItem): Portion => ({ amount, unit });

const newFood = (item: FoodEstimateItem, key: number): ReviewedFood => ({
  key,
  item,
  portion: portionOf(item),
  choice: 'main',
  change: null,
});

export const reviewedFoods = (items: readonly FoodEstimateItem[] = []) => items.map(newFood);

export const withFood = (foods: readonly ReviewedFood[], item: FoodEstimateItem) => [
  ...foods,
  newFood(item, Math.max(-1, ...foods.map(({ key }) => key)) + 1),
];

/** The food in the portion that the member chose. */
export const shownItem = ({ item, portion }: ReviewedFood) =>
  portion.amount === item.amount && portion.unit === item.unit
    ? item
    : rescale(item, { amount: portion.amount, unit: asUnit(portion.unit) });

/** A fresh estimate was made for the portion on the screen, so it comes with its own. */
export const renamedReview = (
  food: ReviewedFood,
  name: string,
  estimated?: FoodEstimateItem,
): ReviewedFood => ({
  ...food,
  item: renamedFood(food.item, name, estimated),
  portion: estimated ? portionOf(estimated) : food.portion,
  change: estimated ? 'estimated' : 'renamed',
});

export const eatenFoods = (foods: readonly ReviewedFood[]) =>
  resolveItems(
    foods.map(shownItem),
    foods.map(({ choice }) => choice),
  );

/** What the server is told that the member ate. */
export const mealOf = (eaten: readonly ResolvedFood[], { calories, proteinG, carbsG, fatG }: MealNutrients) =>
  ({
    name: truncateText(eaten.map(({ name }) => name).join(', '), MAX_NAME_LENGTH),
    calories: Math.min(calories, MOST_CALORIES),
    proteinG: Math.min(proteinG, MOST_GRAMS),
    carbsG: Math.min(carbsG, MOST_GRAMS),
    fatG: Math.min(fatG, MOST_GRAMS),
    items: eaten.slice(0, MOST_FOODS),
  }) satisfies FoodEstimateConfirmation;
