import type { StoredPlanItem } from '../../store/nutrition';
import { type Eater, suits } from '../diet';
import { BOOK, type BookRecipe } from '../recipeBook';
import { canStandAlone, canStandBeside, MOST_TIMES } from './planMeals';

export type PlannedItem = StoredPlanItem & { recipe: BookRecipe };

/** The dish with the nearest calories that suits, and that keeps the rules of the week. */
export const replacementFor = (
  item: PlannedItem,
  planned: PlannedItem[],
  eater: Eater,
): BookRecipe | undefined => {
  const { dayNumber, mealType, recipe } = item;
  const sameDay = planned.filter((other) => other.dayNumber === dayNumber);
  const isMain = sameDay.find((other) => other.mealType === mealType)?.id === item.id;
  const canStand = isMain ? canStandAlone : canStandBeside;
  const distance = ({ calories }: BookRecipe) => Math.abs(calories - recipe.calories);
  return BOOK.filter(
    (other) =>
      suits(other, eater) &&
      canStand(other, mealType) &&
      !sameDay.some(({ recipeId }) => recipeId === other.id) &&
      planned.filter(({ recipeId }) => recipeId === other.id).length < MOST_TIMES,
  ).toSorted((one, another) => distance(one) - distance(another))[0];
};
