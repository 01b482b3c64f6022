import type { StoredPlanItem } from '../../store/nutrition';
import { type Eater, suitsEater } from '../diet';
import type { BookRecipe } from '../recipeBook';
import { dishById } from './dish';
import {
  addMeal,
  bestDay,
  type Choice,
  choicesFor,
  newWeek,
  openFor,
  servedAs,
  type Task,
  type Week,
} from './makeDay';
import { MEALS } from './meal';

export type PlannedItem = StoredPlanItem & { recipe: BookRecipe };

/** How much a dish that stays speaks for a meal. */
const KEPT = 0.4;

const choiceOf = (items: readonly PlannedItem[]): Choice => ({
  ...servedAs(items.map(({ recipeId }) => dishById(recipeId))),
  cost: 0,
});

/** Those with what the member has seen and still eats come first. There is no room for more dishes than before. */
const othersFor = (meal: PlannedItem[], choices: Choice[], week: Week, task: Task) => {
  const kept = meal
    .filter(({ recipe }) => suitsEater(recipe, task.eater))
    .map(({ recipeId }) => dishById(recipeId));
  const fitting = choices.filter(({ dishes }) => dishes.length <= meal.length);
  const [open] = openFor([fitting], week, task);
  return open!.map((choice) => ({
    ...choice,
    cost: choice.cost - choice.dishes.filter((dish) => kept.includes(dish)).length * KEPT,
  }));
};

/**
 * The plan with other meals for those that the eater doesn't eat, chosen as if it were made anew, but always the same ones until
 * an answer changes.
 */
export const exchangeMeals = (items: readonly PlannedItem[], eater: Eater): PlannedItem[] => {
  const isEaten = (meal: readonly PlannedItem[]) => meal.every(({ recipe }) => suitsEater(recipe, eater));
  if (isEaten(items)) return [...items];
  const days = [...new Set(items.map(({ dayNumber }) => dayNumber))];
  const average = (figure: 'calories' | 'proteinG') =>
    items.reduce((sum, { recipe }) => sum + recipe[figure], 0) / days.length;
  const targets = { calories: average('calories'), proteinG: average('proteinG'), carbsG: 0, fatG: 0 };
  const task: Task = { eater, targets, former: new Set(), random: () => 0 };
  const choices = choicesFor(task);
  const mealsOf = (day: number) =>
    MEALS.map((meal) => items.filter(({ dayNumber, mealType }) => dayNumber === day && mealType === meal));

  const week = newWeek();
  for (const meal of days.flatMap(mealsOf).filter(isEaten)) addMeal(week, choiceOf(meal));
  let yesterday: Choice[] = [];
  return days.flatMap((day) => {
    const meals = mealsOf(day);
    const tomorrow = mealsOf(day + 1)
      .filter(isEaten)
      .map(choiceOf);
    // Where a coach found nothing to begin with, a meal is missing.
    week.neighbours = [...yesterday, ...tomorrow].filter(({ dishes }) => dishes.length);
    const open = meals.map((meal, place) =>
      isEaten(meal) ? [choiceOf(meal)] : othersFor(meal, choices[place]!, week, task),
    );
    if (open.some(({ length }) => !length)) return meals.flat();
    yesterday = bestDay(open, week, task);
    return meals.flatMap((meal, place) => {
      if (isEaten(meal)) return meal;
      const other = yesterday[place]!;
      addMeal(week, other);
      return other.dishes.map(({ recipe }, index) => ({ ...meal[index]!, recipeId: recipe.id, recipe }));
    });
  });
};
