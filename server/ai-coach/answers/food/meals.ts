import type { MealType } from '../../../../src/api/nutrition/mealLogs';
import { plannedMealsOn } from '../../../../src/lib/nutrition/plannedMealsOn';
import type { FoodId } from '../../../content/foodList';
import { RECIPES } from '../../../content/recipeList';
import type { CatalogueRecipe } from '../../../content/recipes/recipe';
import { memberDays } from '../../../frame/memberDays';
import { type Eater, eaterOf, suits } from '../../../nutrition/diet';
import { foodById } from '../../../nutrition/estimate/foodTable';
import { readLine } from '../../../nutrition/estimate/readLine';
import { currentMealPlan } from '../../../nutrition/plan/mealPlan';
import { canStandAlone } from '../../../nutrition/plan/planMeals';
import { BOOK, type BookRecipe, recipeById } from '../../../nutrition/recipeBook';
import { type Answer, type Asker, notYetNamed } from '../../asker';
import { stemsOf, whetherItSays } from '../../question';
import { fact, listed, plain, type Saying, say, together } from '../../say';
import { proteinSoFar } from './leftToday';
import { mealNamed } from './mealNamed';
import { suitedFoods } from './suitedFoods';

/** By the clock where the member is. */
const nextMeal = ({ clock, member }: Asker): MealType => {
  const { startOf, dateAt } = memberDays(member());
  const now = clock.now().toISOString();
  const hour = (Date.parse(now) - Date.parse(startOf(dateAt(now)))) / 3_600_000;
  if (hour < 10) return 'breakfast';
  if (hour < 15) return 'lunch';
  return hour < 18 ? 'snack' : 'dinner';
};

const isMeatless = whetherItSays({
  english: 'veg, vegetarian, vegeterian, eggless, meatless',
  hindi: 'shakahari',
});
const isMeaty = whetherItSays({ english: 'non veg, nonveg, non vegetarian' });

/** Who asks for something vegetarian gets it, whatever else they eat. */
const eaterWhoAsks = ({ db, member, question }: Asker): Eater => {
  const eater = eaterOf(db, member().id);
  const wantsVegetarian = isMeatless(question) && !isMeaty(question);
  const eatsMore = !['Vegan', 'Jain'].includes(eater.diet);
  return wantsVegetarian && eatsMore ? { ...eater, diet: 'Vegetarian' } : eater;
};

const proteinShare = ({ proteinG, calories }: BookRecipe) => proteinG / calories;

const ingredientsOf = new Map(
  Object.entries<CatalogueRecipe>(RECIPES).map(([id, { from }]) => [id, Object.keys(from)]),
);

/** How many of the foods that a question names are in a recipe. */
const overlapWith = ({ question }: Asker) => {
  const named = readLine(question.text).foods.flatMap((food) =>
    'named' in food ? [food.named.food.id, ...Object.keys(food.named.food.dish?.from ?? {}).slice(0, 1)] : [],
  );
  return ({ id }: BookRecipe) => named.filter((each) => ingredientsOf.get(id)?.includes(each)).length;
};

/** Those that suit what the member eats and tolerates: first those with what they name, then those with most protein. */
const recipesFor = (asker: Asker, meal: MealType) => {
  const eater = eaterWhoAsks(asker);
  const overlap = overlapWith(asker);
  const fits = (recipe: BookRecipe) =>
    canStandAlone(recipe, meal) || (overlap(recipe) > 0 && canStandAlone(recipe, recipe.mealType));
  return BOOK.filter((recipe) => suits(recipe, eater) && fits(recipe)).toSorted(
    (one, other) => overlap(other) - overlap(one) || proteinShare(other) - proteinShare(one),
  );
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

const PROTEIN_FOODS: FoodId[] = [
  'chickenBreast',
  'egg',
  'paneer',
  'tofu',
  'roastedChana',
  'sprouts',
  'curd',
  'peanuts',
];
const MOST_FOODS = 5;

/** What there is to choose from, for whoever asks for no meal. */
export const proteinFoods: Answer = (asker) => {
  const eater = eaterWhoAsks(asker);
  const foods = PROTEIN_FOODS.map(foodById)
    .filter((food) => suits(food, eater))
    .slice(0, MOST_FOODS)
    .map(({ name, per100g }) => fact('protein_food', name, `${Math.round(per100g.proteinG)} g`));
  const portion = fact('food_portion', 'Portion', '100 g');
  return together(
    say`Good sources for you, with the protein in ${portion}: ${listed(foods.map((food) => say`${plain(food.label)} (${food})`))}.`,
    proteinSoFar(asker),
  );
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
  const eater = eaterWhoAsks(asker);
  const isEaten = dishes.every(({ recipeId }) => {
    const recipe = recipeById(recipeId);
    return recipe && suits(recipe, eater);
  });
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
  const isAskedFor = !!recipe && overlapWith(asker)(recipe) > 0;
  const inPlan = isAskedFor ? undefined : planned(asker, meal);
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
  const eater = eaterWhoAsks(asker);
  const { stems } = asker.question;
  const namedWords = ({ name }: BookRecipe) => stemsOf(name).filter((stem) => stems.includes(stem)).length;
  const share = (recipe: BookRecipe) => namedWords(recipe) / stemsOf(recipe.name).length;
  const [recipe] = BOOK.filter((each) => suits(each, eater) && namedWords(each)).toSorted(
    (one, other) => namedWords(other) - namedWords(one) || share(other) - share(one),
  );
  return recipe
    ? together(about(recipe), plain((recipe.instructions ?? []).join(' ')))
    : say`I don't have that recipe for you. You can search all that suit you under Food, in the recipes.`;
};

export const mealBeforeWorkout: Answer = (asker) => {
  const foods = suitedFoods(asker, { banana: 'a banana', poha: 'some poha', bread: 'a slice of toast' });
  return say`Have something light an hour or two before: ${foods} gives you energy. Leave a full meal for later, and drink some water.`;
};

export const mealAfterWorkout: Answer = (asker) => {
  const recipe = notYetNamed(recipesFor(asker, nextMeal(asker)), asker);
  return together(
    say`After a workout your muscles need protein, and some carbs to fill up again. An ordinary meal in the next hours does that.`,
    recipe && say`A good one is ${about(recipe)}`,
    proteinSoFar(asker),
  );
};
