import type { Allergen, Origin } from '../../../content/foods/ingredient';
import { type Diet, type Eater, eaterOf, suits } from '../../../nutrition/diet';
import { readLine } from '../../../nutrition/estimate/readLine';
import type { Answer } from '../../asker';
import { KNOWN } from '../../known';
import { type Question, wordsOf } from '../../question';
import { fact, say, together } from '../../say';
import { eaterWhoAsks } from './eaterWhoAsks';
import { tellsOfReaction } from './madeIll';
import { mealIdea } from './meals';
import { namedFood } from './namedFood';
import { isNutrientNamed } from './nutrients';
import { goodSources } from './sources';
import { TURNS_DOWN } from './suitedRecipes';

type Kind = { origin?: Origin; allergen?: Allergen };

const DAIRY: Kind[] = [{ origin: 'milk', allergen: 'Dairy' }];
const MEAT: Kind[] = [{ origin: 'meat' }];
const ANIMAL: Kind[] = [...MEAT, { origin: 'fish' }, { origin: 'egg' }];
const PLANTS: Kind[] = [{}];

/** Words for what isn't a food by itself, with all that it rules out. */
const KINDS = new Map<string, Kind[]>(
  Object.entries({
    vegan: [...ANIMAL, ...DAIRY, { origin: 'honey' }],
    jain: [...ANIMAL, { origin: 'root' }, { origin: 'avoided by Jains' }],
    dairy: DAIRY,
    lactose: DAIRY,
    meat: MEAT,
    nonveg: ANIMAL,
    seafood: [{ origin: 'fish' }],
    shellfish: [{ origin: 'fish', allergen: 'Shellfish' }],
    gluten: [{ allergen: 'Gluten' }],
    nut: [{ allergen: 'Nuts' }],
    nuts: [{ allergen: 'Nuts' }],
    carb: PLANTS,
    carbs: PLANTS,
    grains: PLANTS,
    legumes: PLANTS,
    pulses: PLANTS,
  } satisfies Record<string, Kind[]>),
);

const contentsOf = ({ origin = 'plant', allergen }: Kind) => ({
  origins: new Set([origin]),
  allergens: new Set(allergen ? [allergen] : []),
});

/** Nothing where it is no food. Protein is a powder too, and not what is meant here. */
const ruledOutBy = (word: string) =>
  KINDS.get(word)?.map(contentsOf) ??
  (/^prot/.test(word)
    ? []
    : readLine(word.replace(/oes$/, 'o')).foods.flatMap((food) => ('named' in food ? food.named.food : [])));

/** Every word that stands where a food is ruled out. One that is misspelt could be the one that makes somebody ill. */
const LEFT_OUT = /\b(?:no|without|avoid|except|bina|minus)\s+([a-z]+)|\b([a-z]+)[- ]free\b/gi;
const knowsAllLeftOut = (text: string) =>
  [...text.matchAll(LEFT_OUT)].every(
    ([, after, before]) => ruledOutBy((after ?? before)!.toLowerCase()).length > 0,
  );

/** "Without rice": recipes that have it are left out by its name, which is enough for what hardly anybody is allergic to. */
const leavesOutPlants = (text: string) => {
  const words = wordsOf(text);
  const named = words.flatMap(ruledOutBy);
  return (
    TURNS_DOWN.test(text) &&
    knowsAllLeftOut(text) &&
    named.length > 0 &&
    !words.some((word) => KINDS.has(word)) &&
    named.every(({ origins, allergens }) => !allergens.size && [...origins].every((each) => each === 'plant'))
  );
};

/**
 * Somebody who eats nothing of all that is named, and a little less than they could: without paneer, there is no curd either.
 * Nothing where that can't be said by a diet and by allergens.
 */
const eaterWithout = (text: string, eater: Eater): Eater | undefined => {
  const named = wordsOf(text).flatMap(ruledOutBy);
  if (!named.length || !knowsAllLeftOut(text)) return undefined;
  const allergies = [...eater.allergies, ...named.flatMap(({ allergens }) => [...allergens])];
  const stricter: Diet[] = ['Vegetarian', 'Vegan', 'Jain'];
  return [eater.diet, ...stricter.slice(stricter.indexOf(eater.diet) + 1)]
    .map((diet) => ({ ...eater, diet, allergies }))
    .find((other) => named.every((contents) => !suits(contents, other)));
};

/** Whether the member eats nothing of all that is named: then an answer that goes by their preferences is safe. */
const isCovered = (text: string, eater: Eater) => {
  const named = wordsOf(text).flatMap(ruledOutBy);
  return named.length > 0 && named.every((contents) => !suits(contents, eater));
};

const UPSETS = /sick|suit nahi|pain|dard|cramp|bloat|problem|trouble|issue/i;
const makesIll = (question: Question) => tellsOfReaction(question) || UPSETS.test(question.text);

const AT_HAND =
  /\b(?:i have|i only have|we have|whatever|at home|fridge|kitchen|left ?over|using|made (?:of|from|with)|ghar (?:me|pe|par)|bach[ai] hua|pad[aei] hai|se kya ban)/i;

const ASKS_FOR_FIGURES = /protein|calor|kcal|kitn/i;
/** Most people who can't have milk ask whether they may have these. */
const MILK_PRODUCT = /curd|dahi|yogh?urt|paneer|cheese|chaas|buttermilk|ghee/i;

const BORED = /\b(?:bored|bore ho|tired of|sick of|thak gay)/i;
/** Behind these a food may stand that is misspelt, or none that is known. */
const LEAVES_OUT =
  /free|less\b|avoid|bina|off\b|band\b|mana\b|chhod|chod|w\/o|khatam|finish|out of|diet|vegan|keto|paleo/i;
const namesNothing = ({ text }: Question) =>
  !LEAVES_OUT.test(text) && wordsOf(text).flatMap(ruledOutBy).length === 0;

/** What is left out is known by what foods are made of, as for the preferences, and never by the name of a dish. */
export const ruledOut: Answer = (asker) => {
  const { db, member, question } = asker;
  const { dietType, allergens = [] } = db.assessments.find({ memberId: member().id }) ?? {};
  const left = allergens.filter((each) => each !== 'None').map((each) => `no ${each.toLowerCase()}`);
  const told = fact(
    'food_preferences',
    'Your food preferences',
    [dietType ?? 'nothing yet', ...left].join(', '),
  );
  const answer = isNutrientNamed(question) ? goodSources : mealIdea;
  if (isCovered(question.text, eaterOf(db, member().id))) {
    return together(say`Your food preferences leave that out already: ${told}.`, answer(asker));
  }
  const { text } = question;
  const isIll = makesIll(question);
  // What lies in the kitchen is named to be used, and who is bored of a dish can eat it.
  const isHarmless =
    BORED.test(text) || (!TURNS_DOWN.test(text) && (AT_HAND.test(text) || namesNothing(question)));
  if ((isHarmless || leavesOutPlants(text)) && !isIll) return answer(asker);
  if (!isIll && ASKS_FOR_FIGURES.test(text) && !TURNS_DOWN.test(text) && !LEAVES_OUT.test(text)) {
    return namedFood(asker);
  }
  if (/lactose/i.test(text) && MILK_PRODUCT.test(text)) return KNOWN['known/food/everyday/lactose']!(asker);
  const named = eaterWhoAsks(asker);
  const without = isIll ? undefined : isCovered(text, named) ? named : eaterWithout(text, named);
  return without
    ? together(
        answer({ ...asker, eater: without }),
        say`I keep to what you said now. To have it always, enter it in your food preferences, which say: ${told}.`,
      )
    : say`I only go by your food preferences, which say: ${told}. Open "More", tap your picture and then "Food preferences" to enter what you leave out, and ask me again. What you can't choose there, look for in the recipe.`;
};
