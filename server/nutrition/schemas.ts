import * as v from 'valibot';
import type { FoodEstimateConfirmation, FoodEstimateItem } from '../../src/api/nutrition/foodEstimates';
import type { MealType, NewMeal, RecipeMeal, TypedMeal } from '../../src/api/nutrition/mealLogs';
import { MOST_FOODS } from '../../src/lib/nutrition/mostFoods';
import { type BodyOf, listOf, moment, numberFrom, oneOf, text } from '../frame/schemas';

const MAX_NAME_LENGTH = 300;
export const MAX_ID_LENGTH = 60;
/** Five digits are all that the form takes. */
const MOST = 99_999;

const amount = numberFrom(0, MOST);

export const mealType = oneOf<MealType>()(['breakfast', 'lunch', 'dinner', 'snack']);

const name = v.pipe(v.string(), v.trim(), v.nonEmpty('Give the meal a name.'), v.maxLength(MAX_NAME_LENGTH));

/** The app compares meals by their calories: they are whole wherever they are kept. */
export const calories = v.pipe(numberFrom(0, MOST, `A meal has 0 to ${MOST} kcal.`), v.transform(Math.round));
const grams = numberFrom(0, MOST, `A meal has 0 to ${MOST} g of each.`);

export const typedMeal = v.object({
  mealType,
  name,
  calories,
  proteinG: v.optional(grams),
  carbsG: v.optional(grams),
  fatG: v.optional(grams),
}) satisfies BodyOf<TypedMeal>;

const recipeMeal = v.object({
  mealType,
  recipeId: text(MAX_ID_LENGTH),
  name: v.optional(name),
}) satisfies BodyOf<RecipeMeal>;

export const newMeal = v.union([
  recipeMeal,
  v.object({ ...typedMeal.entries, loggedAt: v.optional(moment) }),
]) satisfies v.GenericSchema<unknown, NewMeal>;

const item = v.object({
  name: v.pipe(v.string(), v.maxLength(MAX_NAME_LENGTH)),
  amount,
  unit: v.pipe(v.string(), v.maxLength(20)),
  grams: amount,
  calories: amount,
  proteinG: amount,
  carbsG: amount,
  fatG: amount,
  fiberG: v.optional(amount),
  micros: v.optional(v.pipe(v.record(text(30), amount), v.maxEntries(50))),
  added: v.optional(oneOf<FoodEstimateItem['added']>()(['ai', 'manual'])),
}) satisfies BodyOf<Omit<FoodEstimateItem, 'alt'>>;

/** What the member left as it was estimated may be missing. */
export const confirmation = v.partial(
  v.object({
    name,
    calories,
    proteinG: grams,
    carbsG: grams,
    fatG: grams,
    items: listOf(item, MOST_FOODS),
  }),
) satisfies BodyOf<FoodEstimateConfirmation>;
