import { capitalized } from '../../../src/lib/capitalized';
import { type Allergen, type Ingredient, namesOf } from '../../content/foods/ingredient';
import { fruit } from '../../content/foods/ingredients/fruit';
import { grains } from '../../content/foods/ingredients/grains';
import { nutsAndSeeds } from '../../content/foods/ingredients/nutsAndSeeds';
import { pulses } from '../../content/foods/ingredients/pulses';
import { vegetables } from '../../content/foods/ingredients/vegetables';
import { EATEN_RAW, HAD_BESIDE, KINDS, type Kind, type Material } from '../../content/foods/kinds';
import { INGREDIENTS, type IngredientId } from '../../content/ingredientList';
import { findFood, type NamedFood } from './foodNames';
import { foodById, madeOtherwise } from './foodTable';
import { sounds, spelling, type Word, wordOf, wordsOf } from './sounds';

type Known = { id: IngredientId; material: Material };

const GROUPS: [Material, object][] = [
  ['vegetable', vegetables],
  ['fruit', fruit],
  ['grain', grains],
  ['pulse', pulses],
  ['nut', nutsAndSeeds],
  ['paneer', { paneer: true, tofu: true, cheese: true }],
];

const materialOf = (id: string, { origin }: Ingredient): Material | undefined =>
  origin === 'meat' || origin === 'fish' || origin === 'egg'
    ? origin
    : GROUPS.find(([, group]) => id in group)?.[0];

/** "Besan" as well as "Ragi flour", "Rice, uncooked" and "raw chicken": in a dish nobody says so. */
const STATE = /^(?:raw|dry|uncooked|boiled|fresh) |,? (?:raw|dry|uncooked|tinned|flour|atta|leaves)$/g;

const hadBeside = new Set(HAD_BESIDE.split(', ').map((name) => sounds(wordsOf(name))));
const materials = new Map<string, Known>();
/** "Jhinga" is a prawn or a gourd: whoever may not have the one is warned of both. */
const allergensOfName = new Map<string, Set<Allergen>>();
/** "White rice" has no white flour in it, and a rice cake isn't baked. */
const SAYS_LITTLE = new Set(['maida', 'cake']);
for (const [id, ingredient] of Object.entries(INGREDIENTS) as [IngredientId, Ingredient][]) {
  const material = materialOf(id, ingredient);
  for (const phrase of namesOf(ingredient)) {
    for (const name of new Set([phrase, phrase.replace(STATE, '')])) {
      const sound = sounds(wordsOf(name));
      const told = SAYS_LITTLE.has(id) ? [] : (ingredient.allergens ?? []);
      allergensOfName.set(sound, new Set([...(allergensOfName.get(sound) ?? []), ...told]));
      if (material && !materials.has(sound) && !hadBeside.has(sound)) materials.set(sound, { id, material });
    }
  }
}

const kinds = new Map<string, Kind[]>();
for (const kind of KINDS) {
  for (const phrase of kind.words.split(', ')) {
    const sound = sounds(wordsOf(phrase));
    kinds.set(sound, [...(kinds.get(sound) ?? []), kind]);
  }
}

const MOST_WORDS = 3;

const longestIn = <Value>(list: Map<string, Value>, words: Word[], at: number) => {
  for (let length = Math.min(MOST_WORDS, words.length - at); length; length -= 1) {
    const value = list.get(sounds(words.slice(at, at + length)));
    if (value) return { value, length };
  }
  return undefined;
};

/** With those that only its own name tells: "prawn biryani" is known as a dish much like fish biryani. */
export const allergensIn = ({ food, as = '' }: NamedFood): Set<Allergen> => {
  const allergens = new Set(food.allergens);
  const words = wordsOf(as);
  for (let at = 0; at < words.length; ) {
    const { value = [], length = 1 } = longestIn(allergensOfName, words, at) ?? {};
    for (const allergen of value) allergens.add(allergen);
    at += length;
  }
  return allergens;
};

/** Dry weight in 1 g of soaked chana or soya. */
const SOAKED = 0.4;
const COOKED_IN_GRAVY: Material[] = ['vegetable', 'meat', 'fish', 'egg', 'paneer'];
const CURRY = wordOf('curry');
const BREADS: IngredientId[] = ['bread', 'brownBread', 'pav', 'atta', 'maida'];
const isDry = (id: string) => id in pulses || id in grains;

const madeOf = (kind: Kind, of: IngredientId[], called: string): NamedFood => {
  const like = foodById(kind.like);
  if (!kind.inPlaceOf.length) return { food: like, as: called };
  const isFresh = !kind.inPlaceOf.some(isDry);
  const shareOf = (id: IngredientId) => (isFresh === isDry(id) ? SOAKED ** (isFresh ? 1 : -1) : 1);
  const by = of.map((id) => ({ id, share: shareOf(id) / of.length }));
  return { food: madeOtherwise(like, called, { without: kind.inPlaceOf, by }), as: called };
};

/** "Chicken pakhtooni": nobody has written it down, but like most dishes of chicken it has a gravy. */
export const anyDishOf = (words: Word[]): NamedFood | undefined => {
  const found = longestIn(materials, words, 0);
  if (!found || found.length !== words.length - 1) return undefined;
  const { id, material } = found.value;
  if (!COOKED_IN_GRAVY.includes(material) || (material === 'vegetable' && !isCooked(id))) return undefined;
  const curry = [...words.slice(0, -1), CURRY];
  const named = findFood(curry) ?? kindIn(curry)?.made?.();
  return named && { ...named, as: capitalized(spelling(words)) };
};

/** "Tisrya sukka": how it was cooked. */
export const isKindOfDish = (word: Word) => kinds.has(word.sound);

const [SABZI] = KINDS as [Kind];
const isCooked = (id: string) => id in vegetables && !EATEN_RAW.some((each) => each === id);

/** "Brinjal" beside roti or rice is a sabzi of it. */
export const asSabzi = ({ food, as = food.name }: NamedFood): NamedFood | undefined => {
  if (!isCooked(food.id) || /boiled|steamed|raw/i.test(as)) return undefined;
  const name = `${as} sabzi`;
  return findFood(wordsOf(name)) ?? madeOf(SABZI, [food.id as IngredientId], name);
};

/**
 * "Beetroot paratha", "gobi matar ki sabzi", "aloo baingan": what dish it is and of what. Without a food where the
 * table doesn't know how to make it of that.
 */
export const kindIn = (words: Word[]): { length: number; made?: () => NamedFood } | undefined => {
  const of: (Known & { end: number })[] = [];
  for (;;) {
    const at = of.at(-1)?.end ?? 0;
    const found = of.length ? longestIn(kinds, words, at) : undefined;
    if (found) {
      const length = at + found.length;
      const kind = found.value.find((each) => of.every(({ material }) => each.of.includes(material)));
      const ids = of.map(({ id }) => id);
      if (kind)
        return { length, made: () => madeOf(kind, ids, capitalized(spelling(words.slice(0, length)))) };
      // "Brown bread sandwich"
      const plain = of.every(({ id }) => BREADS.includes(id)) && findFood(words.slice(at, length));
      if (plain) return { length, made: () => plain };
      if (!found.value[0]!.hasOthersBeside) return { length };
      break;
    }
    const material = longestIn(materials, words, at);
    if (!material) break;
    of.push({ ...material.value, end: at + material.length });
  }
  const other = of.findIndex(({ id }) => !(id in vegetables));
  const together = other < 0 ? of : of.slice(0, other);
  if (together.length < 2 || !together.some(({ id }) => isCooked(id))) return undefined;
  const length = together.at(-1)!.end;
  const ids = together.map(({ id }) => id);
  return { length, made: () => madeOf(SABZI, ids, capitalized(spelling(words.slice(0, length)))) };
};
