import type { Macros, MealType } from '../../../src/api/nutrition/mealLogs';
import { type Eater, suitsEater } from '../diet';
import { RECIPE_BOOK } from '../recipeBook';
import { type Dish, dishById } from './dish';
import { HEARTY, MEALS, mealsFrom } from './meal';

/** A day may be so far from the calories that somebody wants. */
export const CLOSE_ENOUGH = 0.1;
/** In a week, of all but more rice or roti. */
const MOST_TIMES = 3;
/** Each day is put together from so many beginnings, and the best is taken. */
const BEGINNINGS = 3;
/** Of each meal, those whose calories come nearest to its share of the day. */
const NEAREST = 60;

/** How a day's calories are usually spread. */
const SHARES: Record<MealType, number> = { breakfast: 0.25, lunch: 0.32, dinner: 0.3, snack: 0.13 };

const FRUIT_G = 100;
const VEGETABLES_G = 300;
/** In one meal of a member with diabetes. */
const STARCH_AND_SUGAR_G = 60;

const sumOf = <Item>(items: readonly Item[], figure: (item: Item) => number) =>
  items.reduce((sum, item) => sum + figure(item), 0);

export const servedAs = (dishes: Dish[]) => ({
  dishes,
  foods: dishes.flatMap(({ foods }) => foods),
  calories: sumOf(dishes, ({ recipe }) => recipe.calories),
  proteinG: sumOf(dishes, ({ recipe }) => recipe.proteinG),
  fruitG: sumOf(dishes, ({ fruitG }) => fruitG),
  vegetablesG: sumOf(dishes, ({ vegetablesG }) => vegetablesG),
  starchAndSugarG: sumOf(dishes, ({ starchAndSugarG }) => starchAndSugarG),
  sweets: dishes.filter(({ recipe }) => recipe.hasMuchSugar).length,
  hasGreens: dishes.some(({ hasGreens }) => hasGreens),
});

type Meal = ReturnType<typeof servedAs>;

const ALL_DISHES = RECIPE_BOOK.map(({ id }) => dishById(id));
const ALL_MEALS = MEALS.map((meal) => mealsFrom(meal, ALL_DISHES).map(servedAs));

/** `cost` is what speaks against it by itself, whatever else there is that day. */
export type Choice = Meal & { cost: number };

export type Task = {
  eater: Eater;
  targets: Macros;
  /** The dishes of the plan before, which are chosen again only where others would fit worse. */
  former: ReadonlySet<string>;
  /** From 0 up to 1. */
  random: () => number;
};

/** For each meal of the day, those nearest to its share of the calories first. */
export const choicesFor = ({ eater, targets }: Task): Choice[][] => {
  const suitable = new Set(ALL_DISHES.filter(({ recipe }) => suitsEater(recipe, eater)));
  return ALL_MEALS.map((meals, place) => {
    const distance = ({ calories }: Meal) => Math.abs(calories / targets.calories - SHARES[MEALS[place]!]);
    const costOf = (meal: Meal) =>
      distance(meal) +
      meal.dishes.length * 0.08 +
      (eater.sparesSugar ? Math.max(0, meal.starchAndSugarG / STARCH_AND_SUGAR_G - 1) * 1.5 : 0);
    return meals
      .filter(({ dishes }) => dishes.every((dish) => suitable.has(dish)))
      .toSorted((one, other) => distance(one) - distance(other))
      .map((meal) => ({ ...meal, cost: costOf(meal) }));
  });
};

/** What the week has had so far: how often each dish and each food. */
export type Week = {
  uses: Map<string, number>;
  foods: Map<string, number>;
  /** The meals of the days beside the one that is made, as far as they are known. */
  neighbours: readonly Choice[];
  sweets: number;
};

export const newWeek = (): Week => ({ uses: new Map(), foods: new Map(), neighbours: [], sweets: 0 });

const countIn = (counts: Map<string, number>, name: string) => counts.set(name, (counts.get(name) ?? 0) + 1);

export const addMeal = (week: Week, { dishes, foods, sweets }: Choice) => {
  for (const { recipe } of dishes) countIn(week.uses, recipe.id);
  for (const food of new Set(foods)) countIn(week.foods, food);
  week.sweets += sweets;
};

const hasSameDish = (one: Choice, other: Choice) =>
  one.dishes.some((dish) => !dish.isStaple && other.dishes.includes(dish));

const shared = ({ foods }: Choice, other: Choice) => {
  let count = 0;
  for (const food of foods) if (other.foods.includes(food)) count += 1;
  return count;
};

const lacking = (has: number, wanted: number) => Math.max(0, 1 - has / wanted);

/** The lower, the better a dietitian likes it. */
const judge = (day: readonly Choice[], week: Week, { targets }: Task) => {
  const total = { calories: 0, proteinG: 0, fruitG: 0, vegetablesG: 0, sweets: 0 };
  let cost = 0;
  let hasGreens = week.neighbours.some((meal) => meal.hasGreens);
  for (let place = 0; place < day.length; place += 1) {
    const meal = day[place]!;
    total.calories += meal.calories;
    total.proteinG += meal.proteinG;
    total.fruitG += meal.fruitG;
    total.vegetablesG += meal.vegetablesG;
    total.sweets += meal.sweets;
    hasGreens ||= meal.hasGreens;
    cost += meal.cost;
    for (let other = 0; other < place; other += 1) {
      cost += shared(meal, day[other]!) * 0.25 + (hasSameDish(meal, day[other]!) ? 10 : 0);
    }
  }
  const off = Math.abs(total.calories / targets.calories - 1);
  const [, lunch, dinner] = day;
  return (
    cost +
    off * 6 +
    (off > CLOSE_ENOUGH ? 10 : 0) +
    lacking(total.proteinG, targets.proteinG) * 5 +
    lacking(total.fruitG, FRUIT_G) * 0.8 +
    lacking(total.vegetablesG, VEGETABLES_G) +
    (hasGreens ? 0 : 0.2) +
    shared(lunch!, dinner!) * 0.6 +
    total.sweets * (0.1 + week.sweets * 0.3) +
    Math.max(0, total.sweets - 1) * 2
  );
};

/** What still may be served, and how tired one is of it. */
export const openFor = (choices: Choice[][], week: Week, { former, random }: Task) => {
  const dishesNearby = new Set(week.neighbours.flatMap(({ dishes }) => dishes));
  const foodsNearby = new Set(week.neighbours.flatMap(({ dishes }) => dishes[0]!.foods));
  const usesOf = ({ recipe }: Dish) => week.uses.get(recipe.id) ?? 0;
  const wear = (dish: Dish, isMain: boolean) =>
    usesOf(dish) * (isMain ? 0.25 : 0.1) +
    (dishesNearby.has(dish) ? (isMain ? 0.8 : 0.2) : 0) +
    (isMain && dish.foods.some((food) => foodsNearby.has(food)) ? 0.2 : 0) +
    (former.has(dish.recipe.id) ? 0.06 : 0);
  const wornOut = ({ dishes, foods }: Choice) =>
    dishes.reduce((sum, dish, place) => sum + (dish.isStaple ? 0 : wear(dish, place === 0)), 0) +
    sumOf(foods, (food) => (HEARTY.includes(food) ? Math.max(0, (week.foods.get(food) ?? 0) - 2) * 0.12 : 0));
  return choices.map((meals) =>
    meals
      .filter(({ dishes }) => dishes.every((dish) => dish.isStaple || usesOf(dish) < MOST_TIMES))
      .slice(0, NEAREST)
      .map((meal) => ({ ...meal, cost: meal.cost + wornOut(meal) + random() * 0.15 })),
  );
};

/** One of the meals that are open for each time of the day, so that they make a good day together. */
export const bestDay = (open: Choice[][], week: Week, task: Task) => {
  let [best, least]: [Choice[], number] = [[], Number.POSITIVE_INFINITY];
  for (let beginning = 0; beginning < BEGINNINGS; beginning += 1) {
    const day = open.map((meals) => meals[Math.floor(task.random() * meals.length)]!);
    let cost = judge(day, week, task);
    // One meal after the other is exchanged for the best beside the rest, until none gets better.
    for (let unchanged = 0, place = 0; unchanged < day.length; place = (place + 1) % day.length) {
      let kept = day[place]!;
      unchanged += 1;
      for (const meal of open[place]!) {
        day[place] = meal;
        const other = judge(day, week, task);
        if (other < cost) [kept, cost, unchanged] = [meal, other, 1];
      }
      day[place] = kept;
    }
    if (cost < least) [best, least] = [day, cost];
  }
  return best;
};
