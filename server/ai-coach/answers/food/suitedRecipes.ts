import { RECIPES } from '../../../content/recipeList';
import type { CatalogueRecipe } from '../../../content/recipes/recipe';
import { suitsEater } from '../../../nutrition/diet';
import type { NamedFood } from '../../../nutrition/estimate/foodNames';
import { readLine } from '../../../nutrition/estimate/readLine';
import { type BookRecipe, RECIPE_BOOK } from '../../../nutrition/recipeBook';
import type { AnswerHandler, Asker } from '../../asker';
import { wordsOf } from '../../question';
import { fact, listSayings, say } from '../../say';
import { eaterOfAsker } from './eaterOfAsker';

const ingredientsOf = new Map(
  Object.entries<CatalogueRecipe>(RECIPES).map(([id, { from }]) => [id, Object.keys(from)]),
);

/** "A south Indian breakfast" names no food that it should be made of. */
const WHOLE_MEAL = /thali|tiffin|sadya|breakfast|meals|buffet/i;
export const isWholeMeal = ({ food }: NamedFood) => WHOLE_MEAL.test(`${food.name} ${food.words}`);

/** With a dish, what it is mostly made of. */
const foodsNamedIn = (text: string) =>
  readLine(text).foods.flatMap((food) => {
    if (!('named' in food) || isWholeMeal(food.named)) return [];
    const { id, dish } = food.named.food;
    return [id, ...Object.keys(dish?.from ?? {}).slice(0, 1)];
  });

/** Who writes one of these may name a food because they don't want it. */
export const TURNS_DOWN =
  /\b(?:can(?:['’]?t|not) (?:eat|have|take|digest) (?!(?:at|before|after) )|no(?! (?:energy|time|gas|oven|idea|mood|appetite|cook|maid))|not|dont|don['’]t|never|without|others?|else|instead|except|tired|bored|hate|less|stop|skip|again|nahi|nahin|nhi|mat|aur|alawa|jagah|bore|badle)\b/i;

/** The foods that somebody names because they don't want them: as a whole, "no rice" names none. */
export const turnedDown = ({ question: { text } }: Asker) =>
  TURNS_DOWN.test(text) ? wordsOf(text).flatMap(foodsNamedIn) : [];

const MOST_KCAL = /\b(\d{3,4}) ?(?:k?cals?\b|calori)/i;
const LEAST_PROTEIN = /\b(\d{1,2}) ?(?:gms?|g|grams?)\b(?: of)? prot/i;
/** "In 10 minutes", but not "10 minutes before a run". */
const MOST_MINUTES = /\b(\d{1,2}) ?min(?:ute)?s?\b(?! (?:before|after|pehle|baad|ke baad|walk|run))/i;
/** In a meal; more is meant for a whole day. */
const MEAL_KCAL = 1000;

const numberIn = (text: string, number: RegExp) => Number(text.match(number)?.[1] ?? 0);

const IS_FOR_THE_DAY = /\b(?:left|remaining|missing|baki|bacha|short)\b/i;

/** What a meal may have at most and must have at least, where the question says so. */
const limitsIn = ({ question: { spelt: text } }: Asker) => ({
  calories: numberIn(text, MOST_KCAL),
  minutes: numberIn(text, MOST_MINUTES),
  proteinG: IS_FOR_THE_DAY.test(text) ? 0 : numberIn(text, LEAST_PROTEIN),
});
export const hasLimits = (asker: Asker) => {
  const { calories, minutes, proteinG } = limitsIn(asker);
  return (calories > 0 && calories <= MEAL_KCAL) || minutes > 0 || proteinG > 0;
};

/** `named` counts the foods in it that a question names. */
type SuitedRecipe = BookRecipe & { named: number };

/** What the member has asked not to hear of again. */
const DISLIKED = 'disliked_food';
const toDisliked = (name: string) => fact(DISLIKED, `Left out for now: ${name}`, name.toLowerCase());

const hasDisliked =
  ({ earlier }: Asker) =>
  ({ id, name }: BookRecipe) => {
    const contents = [name, ...(ingredientsOf.get(id) ?? [])].join(' ').toLowerCase();
    return earlier.some(({ kind, value }) => kind === DISLIKED && contents.includes(value.replace(/s$/, '')));
  };

const AROUND_A_DISLIKE =
  /\b(?:never|stop|don['’]?t|do not|suggest\w*|recommend\w*|show|give|tell|like|hate|again|please|me|i|mat|bata\w*|dikha\w*)\b/gi;

/** It holds for as long as the answer is among the latest ones. */
export const disliked: AnswerHandler = (asker) => {
  const text = asker.question.text.replace(AROUND_A_DISLIKE, ' ');
  const namesOf = (words: string) =>
    readLine(words).foods.flatMap((food) =>
      'named' in food ? (food.named.as ?? food.named.food.name).split(/[ ,(]/)[0]! : [],
    );
  const whole = namesOf(text);
  // "No oats" names none as a whole.
  const names = whole.length ? whole : wordsOf(text).flatMap(namesOf);
  return names.length
    ? say`Then I leave out ${listSayings([...new Set(names)].map((name) => say`${toDisliked(name)}`))} while we talk. I can't remember it for good: your food preferences only hold how you eat and your allergies.`
    : say`I can't remember what you like: your food preferences only hold how you eat and your allergies. Ask again, and I suggest another dish.`;
};

const proteinShare = ({ proteinG, calories }: BookRecipe) => proteinG / calories;

/** What the member eats and tolerates: first what has the foods that they name, then what has most protein for its calories. */
export const suitedRecipes = (asker: Asker): SuitedRecipe[] => {
  const { text } = asker.question;
  const eater = eaterOfAsker(asker);
  const isTurnedDown = TURNS_DOWN.test(text);
  const foods = isTurnedDown ? turnedDown(asker) : foodsNamedIn(text);
  const limits = limitsIn(asker);
  const keepsLimits = ({ calories, proteinG, prepTimeMinutes }: BookRecipe) =>
    (!limits.minutes || prepTimeMinutes <= limits.minutes) &&
    (!limits.calories || limits.calories > MEAL_KCAL || calories <= limits.calories) &&
    proteinG >= limits.proteinG;
  return RECIPE_BOOK.filter(
    (recipe) => suitsEater(recipe, eater) && keepsLimits(recipe) && !hasDisliked(asker)(recipe),
  )
    .map((recipe) => ({
      ...recipe,
      named: foods.filter((food) => ingredientsOf.get(recipe.id)?.includes(food)).length,
    }))
    .filter(({ named }) => !named || !isTurnedDown)
    .toSorted((one, other) => other.named - one.named || proteinShare(other) - proteinShare(one));
};
