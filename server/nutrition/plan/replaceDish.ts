import type { StoredPlanItem } from '../../store/nutrition';
import { type Eater, suits } from '../diet';
import { BOOK, type BookRecipe } from '../recipeBook';
import { dishById } from './dish';
import { canStandAlone, canStandBeside, goTogether } from './meal';
import { MOST_TIMES } from './planMeals';

export type PlannedItem = StoredPlanItem & { recipe: BookRecipe };

/** The dish with the nearest calories that suits, goes with the rest of its meal and keeps the rules of the week. */
export const replacementFor = (
  item: PlannedItem,
  planned: PlannedItem[],
  eater: Eater,
): BookRecipe | undefined => {
  const { dayNumber, mealType, recipe } = item;
  const sameDay = planned.filter((other) => other.dayNumber === dayNumber);
  const [main] = sameDay.filter((other) => other.mealType === mealType);
  const isMain = main?.id === item.id;
  const distance = ({ calories }: BookRecipe) => Math.abs(calories - recipe.calories);
  const canStand = isMain ? canStandAlone : canStandBeside;
  const candidates = BOOK.filter(
    (other) =>
      suits(other, eater) &&
      canStand(other, mealType) &&
      !sameDay.some(({ recipeId }) => recipeId === other.id) &&
      (dishById(other.id).isStaple ||
        planned.filter(({ recipeId }) => recipeId === other.id).length < MOST_TIMES),
  ).toSorted((one, another) => distance(one) - distance(another));
  const belongs = ({ id }: BookRecipe) =>
    isMain || !main || goTogether(dishById(main.recipeId), dishById(id));
  return candidates.find(belongs) ?? candidates[0];
};
