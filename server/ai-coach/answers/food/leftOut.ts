import type { Allergen, Origin } from '../../../content/foods/ingredient';
import { type Diet, type Eater, suitsEater } from '../../../nutrition/diet';
import { readLine } from '../../../nutrition/estimate/readLine';
import { type Question, wordsOf } from '../../question';
import { TURNS_DOWN } from './suitedRecipes';

type Kind = { origin?: Origin; allergen?: Allergen };

const DAIRY: Kind[] = [{ origin: 'milk', allergen: 'Dairy' }];
const MEAT: Kind[] = [{ origin: 'meat' }];
const ANIMAL: Kind[] = [...MEAT, { origin: 'fish' }, { origin: 'egg' }];
const SHELLFISH: Kind[] = [{ origin: 'fish', allergen: 'Shellfish' }];
const WHEAT: Kind[] = [{ allergen: 'Wheat' }];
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
    seafood: SHELLFISH,
    shellfish: SHELLFISH,
    crab: SHELLFISH,
    lobster: SHELLFISH,
    clams: SHELLFISH,
    jhinga: SHELLFISH,
    wheat: WHEAT,
    gehu: WHEAT,
    gluten: [{ allergen: 'Gluten' }],
    nut: [{ allergen: 'Nuts' }],
    nuts: [{ allergen: 'Nuts' }],
    palli: [{ allergen: 'Nuts' }],
    shengdana: [{ allergen: 'Nuts' }],
    soy: [{ allergen: 'Soy' }],
    soya: [{ allergen: 'Soy' }],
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
export const ruledOutBy = (word: string) =>
  KINDS.get(word)?.map(contentsOf) ??
  (/^prot/.test(word)
    ? []
    : readLine(word.replace(/oes$/, 'o')).foods.flatMap((food) => ('named' in food ? food.named.food : [])));

/** "No nuts or sesame", "nut free", "bina pyaz aur lehsun". */
const LEFT_OUT =
  /\b(?:no|not|without|avoid|except|bina|minus|[ae]ll?erg(?:ic|y) (?:to|from|hai|hu))\s+([a-z]+(?:(?:\s*,\s*(?:(?:or|and|no|without)\s+)*|\s+(?:(?:or|and|nor|aur|ya|no|without|bina)\s+)+)[a-z]+)*)|\b([a-z]+)[- ]free\b/gi;
const NO_FOOD =
  /^(?:or|and|nor|aur|ya|no|any|more|please|pls|breakfast|lunch|dinner|snacks?|supper|nashta|recipes?|ideas?|what|which|how|can|is|tiffin|kya|khana)$/;

/** "Milk makes me ill", "doodh aur ande ke bina", "soya nahi". */
const LEFT_OUT_BEFORE =
  /\b([a-z]+)(?: (?:aur|ya|and|or) ([a-z]+))? (?:(?:se |ki )?(?:[ae]ll?erg(?:y|ic)|intoleran(?:t|ce)|problem)|nahi|nahin|nhi|ke bina|(?:makes?|gives?|upsets?) (?:me|my))\b/g;

/** What a text says that somebody can't or won't have, as far as it is an allergen. */
export const allergensLeftOut = (text: string): Allergen[] => {
  const lower = text.toLowerCase();
  const words = [...lower.matchAll(LEFT_OUT), ...lower.matchAll(LEFT_OUT_BEFORE)].flatMap(
    ([, one = '', other = '']) => `${one} ${other}`.match(/[a-z]+/g) ?? [],
  );
  // An illness that is named for what it forbids.
  const byIllness = /\bco?eliac\b/.test(lower) ? ['gluten'] : [];
  return [...words, ...byIllness].flatMap(ruledOutBy).flatMap(({ allergens }) => [...allergens]);
};

/** Somebody who can't tolerate what a text rules out: wherever it is in, and whatever else is asked. */
export const sparing = (text: string, eater: Eater): Eater => {
  const allergens = allergensLeftOut(text);
  return allergens.length ? { ...eater, allergies: [...eater.allergies, ...allergens] } : eater;
};

/** Every word that stands where foods are ruled out. One that is misspelt could be the one that makes somebody ill. */
export const knowsAllLeftOut = (text: string) =>
  [...text.toLowerCase().matchAll(LEFT_OUT)]
    .flatMap(([, after, before]) => (after ?? before)!.match(/[a-z]+/g) ?? [])
    .every((word) => NO_FOOD.test(word) || ruledOutBy(word).length > 0);

/** "Without rice": recipes that have it are left out by its name, which is enough for what hardly anybody is allergic to. */
export const leavesOutPlants = (text: string) => {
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
export const eaterWithout = (text: string, eater: Eater): Eater | undefined => {
  const named = wordsOf(text).flatMap(ruledOutBy);
  if (!named.length || !knowsAllLeftOut(text)) return undefined;
  const allergies = [...eater.allergies, ...named.flatMap(({ allergens }) => [...allergens])];
  const stricter: Diet[] = ['Vegetarian', 'Vegan', 'Jain'];
  return [eater.diet, ...stricter.slice(stricter.indexOf(eater.diet) + 1)]
    .map((diet) => ({ ...eater, diet, allergies }))
    .find((other) => named.every((contents) => !suitsEater(contents, other)));
};

/** Whether the member eats nothing of all that is named: then an answer that goes by their preferences is safe. */
export const isCovered = (text: string, eater: Eater) => {
  const named = wordsOf(text).flatMap(ruledOutBy);
  return named.length > 0 && knowsAllLeftOut(text) && named.every((contents) => !suitsEater(contents, eater));
};

/** Behind these a food may stand that is misspelt, or none that is known. */
export const LEAVES_OUT =
  /free|less\b|avoid|bina|off\b|band\b|mana\b|chhod|chod|w\/o|khatam|finish|out of|diet|vegan|keto|paleo/i;
export const namesNothing = ({ text }: Question) =>
  !LEAVES_OUT.test(text) && wordsOf(text).flatMap(ruledOutBy).length === 0;
