import type { Macros, MealType } from '../../../src/api/nutrition/mealLogs';
import { type Eater, suits } from '../diet';
import { BOOK, type BookRecipe } from '../recipeBook';

export const PLAN_DAYS = 7;
export const MEALS: MealType[] = ['breakfast', 'lunch', 'dinner', 'snack'];

/** In the order in which they are served: the main dish stands first. */
export type PlannedDish = { dayNumber: number; mealType: MealType; recipe: BookRecipe };

/** A day may be so far from the calories that somebody wants. */
const CLOSE_ENOUGH = 0.1;
export const MOST_TIMES = 3;
const ATTEMPTS = 40;
/** Of each day: breakfasts, lunches and dinners drawn together, and snacks tried with them. */
const DRAWS = 100;
const TASTES = 6;
const NEAREST = 60;

/** How a day's calories are usually spread. */
const SHARES: Record<MealType, number> = { breakfast: 0.25, lunch: 0.32, dinner: 0.3, snack: 0.13 };

/** What a meal can consist of: a main dish, alone or with something beside it. */
type Choice = { dishes: BookRecipe[]; calories: number; proteinG: number };

export const canStandAlone = ({ mealType, sideOf }: BookRecipe, meal: MealType) =>
  mealType === meal && (meal === 'snack' || !sideOf);

export const canStandBeside = ({ mealType, sideOf = [] }: BookRecipe, meal: MealType) =>
  meal === 'snack' ? mealType === 'snack' : sideOf.includes(meal);

/** Those that come nearest to the meal's share of the day stand first. */
const choicesFor = (meal: MealType, recipes: readonly BookRecipe[], dayCalories: number): Choice[] => {
  const mains = recipes.filter((recipe) => canStandAlone(recipe, meal));
  const sides = recipes.filter((recipe) => canStandBeside(recipe, meal));
  const distance = ({ calories }: Choice) => Math.abs(calories - dayCalories * SHARES[meal]);
  const choices = mains.flatMap((main) =>
    [[main], ...sides.filter((side) => side !== main).map((side) => [main, side])].map((dishes) => ({
      dishes,
      calories: dishes.reduce((sum, { calories }) => sum + calories, 0),
      proteinG: dishes.reduce((sum, { proteinG }) => sum + proteinG, 0),
    })),
  );
  return choices.toSorted((one, other) => distance(one) - distance(other));
};

type Task = {
  eater: Eater;
  targets: Macros;
  /** The dishes of the plan before, which are chosen again only where others would fit worse. */
  former: ReadonlySet<string>;
  /** From 0 up to 1. */
  random: () => number;
};

/** The place of the first choice with so many calories, in a list that goes up. */
const firstFrom = (choices: Choice[], calories: number) => {
  let [from, to] = [0, choices.length];
  while (from < to) {
    const middle = (from + to) >> 1;
    if (choices[middle]!.calories < calories) from = middle + 1;
    else to = middle;
  }
  return from;
};

const planDay = (
  choices: Record<MealType, Choice[]>,
  used: Map<string, number>,
  yesterday: Set<string>,
  task: Task,
) => {
  const { targets, former, random } = task;
  const free = ({ dishes }: Choice) => dishes.every(({ id }) => (used.get(id) ?? 0) < MOST_TIMES);
  const open = Object.fromEntries(MEALS.map((meal) => [meal, choices[meal].filter(free)])) as typeof choices;
  if (MEALS.some((meal) => !open[meal].length)) return null;

  const near = (meal: MealType) => open[meal].slice(0, NEAREST);
  const [breakfasts, lunches, dinners] = [near('breakfast'), near('lunch'), near('dinner')];
  const pick = (list: Choice[]) => list[Math.floor(random() * list.length)]!;
  const snacks = open.snack.toSorted((one, other) => one.calories - other.calories);
  const isDouble = (dishes: BookRecipe[]) => new Set(dishes).size < dishes.length;
  const wear = ({ id }: BookRecipe) =>
    (used.get(id) ?? 0) * 0.12 + (yesterday.has(id) ? 0.15 : 0) + (former.has(id) ? 0.06 : 0);

  let best: { meals: Choice[]; cost: number } | null = null;
  for (let draw = 0; draw < DRAWS; draw += 1) {
    const main = [pick(breakfasts), pick(lunches), pick(dinners)];
    const left = targets.calories - main.reduce((total, { calories }) => total + calories, 0);
    const room = targets.calories * CLOSE_ENOUGH;
    const [from, to] = [firstFrom(snacks, left - room), firstFrom(snacks, left + room)];
    for (let taste = 0; taste < Math.min(TASTES, to - from); taste += 1) {
      const snack = snacks[from + Math.floor(random() * (to - from))]!;
      const meals = [...main, snack];
      const dishes = meals.flatMap((meal) => meal.dishes);
      const off = Math.abs(left - snack.calories) / targets.calories;
      const proteinG = meals.reduce((total, meal) => total + meal.proteinG, 0);
      const lacking = Math.max(0, 1 - proteinG / targets.proteinG);
      const worn = dishes.reduce((total, dish) => total + wear(dish), 0);
      const cost = off * 2 + lacking * 4 + worn + dishes.length * 0.12;
      if ((!best || cost < best.cost) && !isDouble(dishes)) best = { meals, cost };
    }
  }
  return best?.meals ?? null;
};

/** A week in which every meal is filled, or null where the recipes that suit don't allow one. */
export const planMeals = (task: Task): PlannedDish[] | null => {
  const recipes = BOOK.filter((recipe) => suits(recipe, task.eater));
  const choices = Object.fromEntries(
    MEALS.map((meal) => [meal, choicesFor(meal, recipes, task.targets.calories)]),
  ) as Record<MealType, Choice[]>;
  for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) {
    const used = new Map<string, number>();
    const plan: PlannedDish[] = [];
    let dayNumber = 1;
    for (; dayNumber <= PLAN_DAYS; dayNumber += 1) {
      const yesterday = plan
        .filter((dish) => dish.dayNumber === dayNumber - 1)
        .map(({ recipe }) => recipe.id);
      const meals = planDay(choices, used, new Set(yesterday), task);
      if (!meals) break;
      for (const [index, { dishes }] of meals.entries()) {
        for (const recipe of dishes) {
          plan.push({ dayNumber, mealType: MEALS[index]!, recipe });
          used.set(recipe.id, (used.get(recipe.id) ?? 0) + 1);
        }
      }
    }
    if (dayNumber > PLAN_DAYS) return plan;
  }
  return null;
};
