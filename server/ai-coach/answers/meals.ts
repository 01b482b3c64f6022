import type { MealType } from '../../../src/api/nutrition/mealLogs';
import { diffDays } from '../../../src/lib/dates/calendarDates';
import { memberDays } from '../../frame/memberDays';
import { eaterOf, suits } from '../../nutrition/diet';
import { currentMealPlan } from '../../nutrition/plan/mealPlan';
import { canStandAlone } from '../../nutrition/plan/planMeals';
import { BOOK, type BookRecipe } from '../../nutrition/recipeBook';
import { type Answer, type Asker, notYetNamed } from '../asker';
import { whetherItSays } from '../question';
import { type Fact, plain, type Saying, say, together } from '../say';
import { proteinSoFar } from './eatenToday';

const MEALS: [MealType, ReturnType<typeof whetherItSays>][] = [
  ['breakfast', whetherItSays({ english: 'breakfast', hindi: 'nashta, naashta, subah' })],
  ['lunch', whetherItSays({ english: 'lunch, tiffin', hindi: 'dopahar' })],
  ['dinner', whetherItSays({ english: 'dinner, supper, night', hindi: 'raat' })],
  ['snack', whetherItSays({ english: 'snack, evening', hindi: 'shaam' })],
];

export const mealNamed = ({ question }: Asker) => MEALS.find(([, isNamed]) => isNamed(question))?.[0];

/** By the clock where the member is. */
const nextMeal = ({ clock, member }: Asker): MealType => {
  const { startOf, dateAt } = memberDays(member());
  const now = clock.now().toISOString();
  const hour = (Date.parse(now) - Date.parse(startOf(dateAt(now)))) / 3_600_000;
  if (hour < 10) return 'breakfast';
  if (hour < 15) return 'lunch';
  return hour < 18 ? 'snack' : 'dinner';
};

const proteinShare = ({ proteinG, calories }: BookRecipe) => proteinG / calories;

/** Those that suit what the member eats and tolerates, with the most protein for their calories first. */
const recipesFor = ({ db, member }: Asker, meal: MealType) => {
  const eater = eaterOf(db, member().id);
  return BOOK.filter((recipe) => suits(recipe, eater) && canStandAlone(recipe, meal)).toSorted(
    (one, other) => proteinShare(other) - proteinShare(one),
  );
};

const about = ({ name, calories, proteinG, prepTimeMinutes }: BookRecipe): Saying => {
  const recipe: Fact = { kind: 'recipe', label: 'Recipe', value: name };
  const protein: Fact = { kind: 'recipe_protein', label: 'Protein in it', value: `${proteinG} g` };
  const energy: Fact = { kind: 'recipe_calories', label: 'Calories in it', value: `${calories} kcal` };
  const time: Fact = { kind: 'recipe_minutes', label: 'Time to make it', value: `${prepTimeMinutes} min` };
  return say`${recipe}: ${protein} of protein, ${energy}, made in ${time}. You find it among the recipes under Food.`;
};

const NO_RECIPE = say`I have no recipe for that which suits what you eat and tolerate.`;
const QUICK_MINUTES = 15;

export const muchProtein: Answer = (asker) => {
  const meal = mealNamed(asker) ?? 'snack';
  const isQuick = ({ prepTimeMinutes }: BookRecipe) => meal !== 'snack' || prepTimeMinutes <= QUICK_MINUTES;
  const recipe = notYetNamed(recipesFor(asker, meal).filter(isQuick), asker);
  return recipe ? say`Try ${about(recipe)}` : NO_RECIPE;
};

/** What their meal plan has for today. Nobody but the coach chooses something else for a plan that a coach manages. */
const planned = (asker: Asker, meal: MealType): Saying | undefined => {
  const { db, member, today } = asker;
  const plan = currentMealPlan(db, member().id);
  if (!plan) return undefined;
  const day = diffDays(today(member()), memberDays(member()).dateAt(plan.createdAt)) + 1;
  const dishes = plan.items.filter(({ dayNumber, mealType }) => dayNumber === day && mealType === meal);
  if (!dishes.length) return undefined;
  const value = dishes.map(({ recipeName }) => recipeName).join(' and ');
  const dish: Fact = { kind: 'planned_meal', label: 'In your meal plan', value };
  const { coach } = plan;
  const said = say`Your meal plan has ${dish} as your ${plain(meal)} today.`;
  const isKnown = asker.earlier.some((fact) => fact.kind === dish.kind && fact.value === value);
  if (!coach) return isKnown ? undefined : said;
  const manager: Fact = { kind: 'coach', label: 'Your coach', value: coach.fullName };
  return together(said, say`${manager} manages that plan: ask your coach if you want something else.`);
};

export const mealIdea: Answer = (asker) => {
  const meal = mealNamed(asker) ?? nextMeal(asker);
  const inPlan = planned(asker, meal);
  if (inPlan) return inPlan;
  const recipe = notYetNamed(recipesFor(asker, meal), asker);
  return recipe ? say`For ${plain(meal)}, how about ${about(recipe)}` : NO_RECIPE;
};

export const weekOfMeals: Answer = (asker) =>
  together(
    planned(asker, nextMeal(asker)),
    say`For a whole week of meals that suit you, open the meal plan under Food.`,
  );

export const mealBeforeWorkout: Answer = () =>
  say`Have something light an hour or two before: a banana, some poha or a slice of toast gives you energy. Leave a full meal for later, and drink some water.`;

export const mealAfterWorkout: Answer = (asker) => {
  const recipe = notYetNamed(recipesFor(asker, nextMeal(asker)), asker);
  return together(
    say`After a workout your muscles need protein, and some carbs to fill up again. An ordinary meal in the next hours does that.`,
    recipe && say`A good one is ${about(recipe)}`,
    proteinSoFar(asker),
  );
};
