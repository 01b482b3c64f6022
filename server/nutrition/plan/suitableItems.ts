import type { Db } from '../../store/database';
import type { StoredPlanItem } from '../../store/nutrition';
import { eaterOf, suitsEater } from '../diet';
import { recipeById } from '../recipeBook';
import { exchangeMeals, type PlannedItem } from './exchangeMeals';

const withRecipe = (item: StoredPlanItem): PlannedItem[] => {
  const recipe = recipeById(item.recipeId);
  return recipe ? [{ ...item, recipe }] : [];
};

/**
 * The plan with what the member eats by their answers of today. It is stored as it was made: an answer may be a mistake, and
 * taken back. Nobody but the coach chooses other dishes for a plan that a coach manages.
 */
export const suitableItems = (db: Db, memberId: string): PlannedItem[] => {
  const eater = eaterOf(db, memberId);
  const isCoached = db.mealCoaches.find({ memberId }) !== undefined;
  const items = db.mealPlanItems.list({ memberId }).flatMap(withRecipe);
  return (isCoached ? items : exchangeMeals(items, eater)).filter(({ recipe }) => suitsEater(recipe, eater));
};
