import type { MealType } from '../../../../src/api/nutrition/mealLogs';
import { MEALS_OF_DAY, nextMeal } from '../../../../src/lib/nutrition/nextMeal';
import { plannedMealsOn } from '../../../../src/lib/nutrition/plannedMealsOn';
import { memberCalendar } from '../../../frame/memberCalendar';
import { itemOf, totalOf } from '../../../nutrition/estimate/estimate';
import { canStandAlone } from '../../../nutrition/plan/meal';
import { currentMealPlan } from '../../../nutrition/plan/mealPlan';
import type { BookRecipe } from '../../../nutrition/recipeBook';
import { type AnswerHandler, type Asker, notYetNamed } from '../../asker';
import { createPhraseMatcher, stemsOf } from '../../question';
import { fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { comingDayMeant } from '../time/dayMeant';
import { mealsOn } from './eaten';
import { eaterOfAsker } from './eaterOfAsker';
import { proteinSoFar } from './leftToday';
import { mealNamed } from './mealNamed';
import { foodMeant, foodsIn, notTolerated } from './namedFood';
import { suitedFoods } from './suitedFoods';
import { hasLimits, suitedRecipes, TURNS_DOWN } from './suitedRecipes';

/** As Today has it. */
const mealToCome = (asker: Asker): MealType => {
  const { clock, member, today } = asker;
  const date = today(member());
  const hour = (clock.now().getTime() - Date.parse(memberCalendar(member()).startOf(date))) / 3_600_000;
  return nextMeal(hour, mealsOn(asker, date));
};

/** For a meal, or for any where the member names what they want to eat. */
const recipesFor = (asker: Asker, meal: MealType) => {
  const recipes = suitedRecipes(asker);
  const fitting = recipes.filter((recipe) => canStandAlone(recipe, recipe.named ? recipe.mealType : meal));
  if (fitting.length || !hasLimits(asker)) return fitting;
  // What is quick to make is mostly a breakfast, and few calories are less than a meal.
  const breakfasts = recipes.filter((recipe) => canStandAlone(recipe, 'breakfast'));
  return breakfasts.length ? breakfasts : recipes;
};

const about = ({ name, calories, proteinG, prepTimeMinutes }: BookRecipe): Saying => {
  const protein = fact('recipe_protein', 'Protein in it', `${proteinG} g`);
  const energy = fact('recipe_calories', 'Calories in it', `${calories} kcal`);
  const time = fact('recipe_minutes', 'Time to make it', `${prepTimeMinutes} min`);
  return say`${fact('recipe', 'Recipe', name)}: ${protein} of protein, ${energy}, made in ${time}. You find it among the recipes under Food.`;
};

const NO_RECIPE = say`I have no recipe for that which suits what you eat and tolerate.`;
const QUICK_MINUTES = 15;

export const muchProtein: AnswerHandler = (asker) => {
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
  const plan = currentMealPlan(db, member().id, today(member()));
  if (!plan) return undefined;
  const dishes = plannedMealsOn(plan, today(member()), memberCalendar(member()).dateAt).filter(
    ({ mealType }) => mealType === meal,
  );
  const suited = new Set(suitedRecipes(asker).map(({ id }) => id));
  const isEaten = dishes.every(({ recipeId }) => suited.has(recipeId));
  if (!dishes.length || !isEaten) return undefined;
  const value = dishes.map(({ recipeName }) => recipeName).join(' and ');
  const dish = fact('planned_meal', 'In your meal plan', value);
  const { coach } = plan;
  const said = say`Your meal plan has ${dish} as your ${plainSaying(meal)} today.`;
  const isKnown = asker.earlier.some((each) => each.kind === dish.kind && each.value === value);
  if (!coach) return isKnown ? undefined : said;
  return joinSayings(
    said,
    say`${fact('coach', 'Your coach', coach.fullName)} manages that plan: ask your coach if you want something else.`,
  );
};

export const mealIdea: AnswerHandler = (asker) => {
  const meal = mealNamed(asker) ?? mealToCome(asker);
  const recipe = notYetNamed(recipesFor(asker, meal), asker);
  const inPlan = recipe?.named ? undefined : planned(asker, meal);
  if (inPlan) return inPlan;
  return recipe ? say`For ${plainSaying(meal)}, how about ${about(recipe)}` : NO_RECIPE;
};

const HAS_EATEN = /\b(?:ate|had|khaya)\b/i;

/** Whoever names a food that they want to eat wants nothing without it. */
export const mealWithNamed: AnswerHandler = (asker) => {
  const { text } = asker.question;
  const isOfAFood = !TURNS_DOWN.test(text) && !HAS_EATEN.test(text) && foodMeant(asker);
  return isOfAFood && !suitedRecipes(asker)[0]?.named ? NO_RECIPE : mealIdea(asker);
};

/** All that their meal plan has for today or a coming day. */
const plannedThen = ({ db, member, today }: Asker, date: string): Saying | undefined => {
  const plan = currentMealPlan(db, member().id, today(member()));
  const dishes = plan ? plannedMealsOn(plan, date, memberCalendar(member()).dateAt) : [];
  const meals = MEALS_OF_DAY.flatMap((meal) => {
    const names = dishes.filter(({ mealType }) => mealType === meal).map(({ recipeName }) => recipeName);
    return names.length ? `for ${meal} ${names.join(', ')}` : [];
  });
  const day = date === today(member()) ? 'Today' : 'On that day';
  return meals.length
    ? say`${plainSaying(day)} your meal plan has ${fact('planned_meals', 'In your meal plan', meals.join('; '))}.`
    : undefined;
};

/** One dish for each meal, of those that the member eats, also with what the question rules out. */
export const dayOfMeals: AnswerHandler = (asker) => {
  const dishes = MEALS_OF_DAY.flatMap((meal) => {
    const recipe = notYetNamed(recipesFor(asker, meal), asker);
    return recipe ? [{ meal, recipe }] : [];
  });
  if (!dishes.length) return undefined;
  const more = suitedFoods(asker, { banana: 'a fruit', curd: 'a bowl of curd', roti: 'another roti' });
  const sumOf = (figure: 'calories' | 'proteinG') =>
    dishes.reduce((sum, { recipe }) => sum + recipe[figure], 0);
  return joinSayings(
    say`A day could look like this.`,
    ...dishes.map(
      ({ meal, recipe }) =>
        say`${plainSaying(meal[0]!.toUpperCase() + meal.slice(1))}: ${fact('recipe', meal, recipe.name)}.`,
    ),
    say`Together that is ${fact('recipe_calories', 'Calories of all', `${sumOf('calories')} kcal`)} with ${fact('recipe_protein', 'Protein in all', `${sumOf('proteinG')} g`)} of protein. If that is less than your target, add ${more}.`,
  );
};

const isOfAWeek = createPhraseMatcher({ english: 'week, weekly', hindi: 'hafte, hafta' });
const isOfOneDay = createPhraseMatcher({
  english:
    'a day, whole day, full day, one day, day of eating, day of food, day look, diet chart, diet plan, meal plan, sample',
  hindi: 'din bhar, pure din, poore din, din ka',
});

const isTheirOwn = createPhraseMatcher({
  english: 'my plan, my diet, plan for today',
  hindi: 'mera plan, mere plan, aaj plan',
});
const wantsAnother = createPhraseMatcher({
  english: 'make, create, build, new, another, different, change',
  hindi: 'banao, bana, naya, dusra',
});
const asksForTheirs = ({ question }: Asker) =>
  isTheirOwn(question) && !wantsAnother(question) && !TURNS_DOWN.test(question.text);

export const weekOfMeals: AnswerHandler = (asker) => {
  const date = comingDayMeant(asker);
  const ofOneDay = () =>
    (asksForTheirs(asker) && plannedThen(asker, asker.today(asker.member()))) ||
    (isOfOneDay(asker.question) && dayOfMeals(asker));
  return joinSayings(
    date
      ? plannedThen(asker, date)
      : (!isOfAWeek(asker.question) && ofOneDay()) || planned(asker, mealToCome(asker)),
    say`For a whole week of meals that suit you, open the meal plan under Food.`,
  );
};

/** The recipe that a question names, if the member eats what is in it. */
export const howToCook: AnswerHandler = (asker) => {
  const { stems } = asker.question;
  const wordsIn = ({ name }: BookRecipe) => stemsOf(name).filter((stem) => stems.includes(stem)).length;
  const shareOf = (recipe: BookRecipe) => wordsIn(recipe) / stemsOf(recipe.name).length;
  const [recipe] = suitedRecipes(asker)
    .filter(wordsIn)
    .toSorted((one, other) => wordsIn(other) - wordsIn(one) || shareOf(other) - shareOf(one));
  return recipe
    ? joinSayings(about(recipe), plainSaying((recipe.instructions ?? []).join(' ')))
    : say`I don't have that recipe for you. You can search all that suit you under Food, in the recipes.`;
};

/** Whether the foods that a question names are good around a workout: nothing where it names none, or asks for ideas. */
const askedWhether = (asker: Asker) => {
  const { text } = asker.question;
  const foods = /\b(?:what(?! about)|which|kya (?:kha|l[ui]|pi))/i.test(text) ? [] : foodsIn(asker);
  const items = foods.flatMap(({ named, measure }) => itemOf(named, measure, eaterOfAsker(asker)) ?? []);
  return items.length && !TURNS_DOWN.test(text) ? totalOf(items) : undefined;
};
/** More than that lies in the stomach while somebody trains. */
const SNACK_KCAL = 180;
const LITTLE_PROTEIN_G = 7;
/** Of the calories. */
const MUCH_FAT = 0.4;
const isFatty = ({ calories, fatG }: ReturnType<typeof totalOf>) =>
  calories > SNACK_KCAL && (fatG * 9) / calories > MUCH_FAT;

export const mealBeforeWorkout: AnswerHandler = (asker) => {
  const named = askedWhether(asker);
  if (named && isFatty(named)) {
    return (
      notTolerated(asker) ??
      say`Better not right before: with so much fat it lies in your stomach for hours. Have it at another meal, and something small and light before you train.`
    );
  }
  if (named) {
    return (
      notTolerated(asker) ??
      (named.calories > SNACK_KCAL
        ? say`Yes, two hours or more before: a portion of it is a whole meal. If there is less time, have half of it or something smaller, and the rest afterwards.`
        : say`Yes, half an hour to an hour before is fine, in a small portion. See how your stomach likes it.`)
    );
  }
  const foods = suitedFoods(asker, {
    banana: 'a banana',
    dates: 'two or three dates',
    bread: 'a slice of toast',
    poha: 'some poha',
    apple: 'an apple',
  });
  return say`Have something small half an hour to an hour before: ${foods}. After a full meal wait two to three hours, and drink some water.`;
};

export const mealAfterWorkout: AnswerHandler = (asker) => {
  const named = askedWhether(asker);
  if (named) {
    return (
      notTolerated(asker) ??
      (named.proteinG < LITTLE_PROTEIN_G
        ? say`Yes, it fills you up again. It has little protein, though: have ${suitedFoods(asker, { curd: 'curd', egg: 'eggs', moongDal: 'dal', roastedChana: 'roasted chana' })} with it.`
        : say`Yes, that is good after a workout: it has protein for your muscles. Have it within the next two hours, and drink some water.`)
    );
  }
  const recipe = notYetNamed(recipesFor(asker, mealToCome(asker)), asker);
  return joinSayings(
    say`After a workout your muscles need protein, and some carbs to fill up again. An ordinary meal in the next hours does that.`,
    recipe && say`A good one is ${about(recipe)}`,
    proteinSoFar(asker),
  );
};
