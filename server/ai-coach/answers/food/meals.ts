import type { MealType } from '../../../../src/api/nutrition/mealLogs';
import { plannedMealsOn } from '../../../../src/lib/nutrition/plannedMealsOn';
import { memberDays } from '../../../frame/memberDays';
import { canStandAlone } from '../../../nutrition/plan/meal';
import { currentMealPlan } from '../../../nutrition/plan/mealPlan';
import type { BookRecipe } from '../../../nutrition/recipeBook';
import { type Answer, type Asker, notYetNamed } from '../../asker';
import { stemsOf } from '../../question';
import { fact, plain, type Saying, say, together } from '../../say';
import { proteinSoFar } from './leftToday';
import { mealNamed } from './mealNamed';
import { suitedFoods } from './suitedFoods';
import { hasLimits, suitedRecipes } from './suitedRecipes';

/** By the clock where the member is. */
const nextMeal = ({ clock, member }: Asker): MealType => {
  const { startOf, dateAt } = memberDays(member());
  const now = clock.now().toISOString();
  const hour = (Date.parse(now) - Date.parse(startOf(dateAt(now)))) / 3_600_000;
  if (hour < 10) return 'breakfast';
  if (hour < 15) return 'lunch';
  return hour < 18 ? 'snack' : 'dinner';
};

/** For a meal, or for any where the member names what they want to eat. */
const recipesFor = (asker: Asker, meal: MealType) => {
  const recipes = suitedRecipes(asker);
  const fitting = recipes.filter((recipe) => canStandAlone(recipe, recipe.named ? recipe.mealType : meal));
  // Few calories are less than a meal.
  return fitting.length || !hasLimits(asker) ? fitting : recipes;
};

const about = ({ name, calories, proteinG, prepTimeMinutes }: BookRecipe): Saying => {
  const protein = fact('recipe_protein', 'Protein in it', `${proteinG} g`);
  const energy = fact('recipe_calories', 'Calories in it', `${calories} kcal`);
  const time = fact('recipe_minutes', 'Time to make it', `${prepTimeMinutes} min`);
  return say`${fact('recipe', 'Recipe', name)}: ${protein} of protein, ${energy}, made in ${time}. You find it among the recipes under Food.`;
};

const NO_RECIPE = say`I have no recipe for that which suits what you eat and tolerate.`;
const QUICK_MINUTES = 15;

export const muchProtein: Answer = (asker) => {
  const meal = mealNamed(asker) ?? 'snack';
  const isQuick = ({ prepTimeMinutes }: BookRecipe) => meal !== 'snack' || prepTimeMinutes <= QUICK_MINUTES;
  const recipe = notYetNamed(recipesFor(asker, meal).filter(isQuick), asker);
  return recipe ? say`Try ${about(recipe)}` : NO_RECIPE;
};

/**
 * What their meal plan has for today, if they still eat it. Nobody but the coach chooses something else for a plan that a
 * coach manages.
 */
const planned = (asker: Asker, meal: MealType): Saying | undefined => {
  const { db, member, today } = asker;
  const plan = currentMealPlan(db, member().id);
  if (!plan) return undefined;
  const dishes = plannedMealsOn(plan, today(member()), memberDays(member()).dateAt).filter(
    ({ mealType }) => mealType === meal,
  );
  const suited = new Set(suitedRecipes(asker).map(({ id }) => id));
  const isEaten = dishes.every(({ recipeId }) => suited.has(recipeId));
  if (!dishes.length || !isEaten) return undefined;
  const value = dishes.map(({ recipeName }) => recipeName).join(' and ');
  const dish = fact('planned_meal', 'In your meal plan', value);
  const { coach } = plan;
  const said = say`Your meal plan has ${dish} as your ${plain(meal)} today.`;
  const isKnown = asker.earlier.some((each) => each.kind === dish.kind && each.value === value);
  if (!coach) return isKnown ? undefined : said;
  return together(
    said,
    say`${fact('coach', 'Your coach', coach.fullName)} manages that plan: ask your coach if you want something else.`,
  );
};

export const mealIdea: Answer = (asker) => {
  const meal = mealNamed(asker) ?? nextMeal(asker);
  const recipe = notYetNamed(recipesFor(asker, meal), asker);
  const inPlan = recipe?.named ? undefined : planned(asker, meal);
  if (inPlan) return inPlan;
  return recipe ? say`For ${plain(meal)}, how about ${about(recipe)}` : NO_RECIPE;
};

export const weekOfMeals: Answer = (asker) =>
  together(
    planned(asker, nextMeal(asker)),
    say`For a whole week of meals that suit you, open the meal plan under Food.`,
  );

/** The recipe that a question names, if the member eats what is in it. */
export const howToCook: Answer = (asker) => {
  const { stems } = asker.question;
  const wordsIn = ({ name }: BookRecipe) => stemsOf(name).filter((stem) => stems.includes(stem)).length;
  const shareOf = (recipe: BookRecipe) => wordsIn(recipe) / stemsOf(recipe.name).length;
  const [recipe] = suitedRecipes(asker)
    .filter(wordsIn)
    .toSorted((one, other) => wordsIn(other) - wordsIn(one) || shareOf(other) - shareOf(one));
  return recipe
    ? together(about(recipe), plain((recipe.instructions ?? []).join(' ')))
    : say`I don't have that recipe for you. You can search all that suit you under Food, in the recipes.`;
};

export const mealBeforeWorkout: Answer = (asker) => {
  const foods = suitedFoods(asker, {
    banana: 'a banana',
    dates: 'two or three dates',
    bread: 'a slice of toast',
    poha: 'some poha',
    apple: 'an apple',
  });
  return say`Have something small half an hour to an hour before: ${foods}. After a full meal wait two to three hours, and drink some water.`;
};

export const mealAfterWorkout: Answer = (asker) => {
  const recipe = notYetNamed(recipesFor(asker, nextMeal(asker)), asker);
  return together(
    say`After a workout your muscles need protein, and some carbs to fill up again. An ordinary meal in the next hours does that.`,
    recipe && say`A good one is ${about(recipe)}`,
    proteinSoFar(asker),
  );
};
