import type { MealType } from '../../../src/api/nutrition/mealLogs';
import type { BookRecipe } from '../recipeBook';
import {
  addMeal,
  bestDay,
  type Choice,
  CLOSE_ENOUGH,
  choicesFor,
  newWeek,
  openFor,
  type Task,
  type Week,
} from './makeDay';
import { MEALS } from './meal';

export const PLAN_DAYS = 7;

/** In the order in which they are served: the main dish stands first. */
export type PlannedDish = { dayNumber: number; mealType: MealType; recipe: BookRecipe };

const ATTEMPTS = 10;

const planDay = (choices: Choice[][], week: Week, task: Task) => {
  const open = openFor(choices, week, task);
  if (open.some(({ length }) => !length)) return null;
  const day = bestDay(open, week, task);
  const calories = day.reduce((sum, meal) => sum + meal.calories, 0);
  return Math.abs(calories / task.targets.calories - 1) <= CLOSE_ENOUGH ? day : null;
};

/** A week in which every meal is filled, or null where the recipes that suit don't allow one. */
export const planMeals = (task: Task): PlannedDish[] | null => {
  const choices = choicesFor(task);
  for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) {
    const week = newWeek();
    const plan: PlannedDish[] = [];
    let dayNumber = 1;
    for (; dayNumber <= PLAN_DAYS; dayNumber += 1) {
      const day = planDay(choices, week, task);
      if (!day) break;
      for (const [place, meal] of day.entries()) {
        addMeal(week, meal);
        plan.push(...meal.dishes.map(({ recipe }) => ({ dayNumber, mealType: MEALS[place]!, recipe })));
      }
      week.neighbours = day;
    }
    if (dayNumber > PLAN_DAYS) return plan;
  }
  return null;
};
