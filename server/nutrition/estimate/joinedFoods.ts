import { isStaple } from '../../content/foodList';
import { fruit } from '../../content/foods/ingredients/fruit';
import { nutsAndSeeds } from '../../content/foods/ingredients/nutsAndSeeds';
import type { Part } from './chunks';
import { foodAt } from './foodAt';
import { findFood, type NamedFood } from './foodNames';
import type { Food } from './foodTable';
import { firstUnitOf, isCounted, isDrink, isSweet, type Measure, weightOf } from './portions';
import { wordsOf } from './sounds';

/** What was said of amounts between two foods. */
export type Gap = (Measure & { isArticle?: boolean })[];

export const CONTAINERS: Measure['unit'][] = ['bowl', 'katori', 'plate', 'serving', 'glass', 'cup'];

/** "Lassi 1 glass sweet", "juice 1 glass orange": the last word only says which of the two it was. */
const settledBy = (sort: NamedFood, asked: NamedFood) => {
  if (!asked.or || !asked.as || !sort.as || !isDrink(asked.food)) return undefined;
  const named = findFood(wordsOf(`${sort.as} ${asked.as}`));
  return named && [asked.food, asked.or.food].includes(named.food) ? named : undefined;
};

const HOLDING = new Set('sandwich roll wrap frankie burger pizza puff'.split(' '));
export const MEATS = new Set([
  'chicken',
  'mutton',
  'fish',
  'prawn',
  'prawns',
  'beef',
  'pork',
  'keema',
  'meat',
]);

/** "Thukpa with chicken" is a chicken thukpa. */
export const madeWithMeat = (meat: NamedFood, dish: NamedFood) => {
  const called = meat.as?.toLowerCase() ?? '';
  const isFilling = called === 'paneer' && HOLDING.has((dish.as ?? '').toLowerCase().split(' ').at(-1)!);
  if (!(isFilling || MEATS.has(called)) || isStaple(dish.food.id)) return undefined;
  return findFood(wordsOf(`${called === 'meat' ? 'mutton' : called} ${dish.as ?? dish.food.name}`));
};

/** "Roti made of bajra flour" is a bajra roti. */
export const madeOf = (material: NamedFood, dish: NamedFood) => {
  const words = wordsOf(`${material.as?.replace(/ flour$/i, '')} ${dish.as ?? dish.food.name}`);
  const found = foodAt(words, 0);
  return found?.length === words.length ? found.named : undefined;
};

/** "Nadru curry": in which it was cooked. Beside rice it is a food of its own. */
const saysHowCooked = ({ as = '' }: NamedFood, { food }: NamedFood) =>
  /^(?:curry|gravy|jhol|soup)$/i.test(as) &&
  !!food.dish &&
  !isStaple(food.id) &&
  !isCounted(food) &&
  !isDrink(food);

const isOfMeat = ({ food, as = '' }: NamedFood, meat: NamedFood) =>
  MEATS.has(meat.as?.toLowerCase() ?? '') &&
  !MEATS.has(as.toLowerCase()) &&
  (food.origins.has('meat') || food.origins.has('fish'));

/** "Kathi roll chicken", "thukpa one big bowl chicken": the last word only says what is in it. */
const withMeat = (meat: NamedFood, dish: NamedFood, [before, between]: [Gap, Gap]) => {
  const unit = between[0]?.unit;
  const isHelping = unit === firstUnitOf(dish.food) || CONTAINERS.includes(unit);
  const isOfDish = !before.length && between.length === 1 && isHelping;
  return between.length && !isOfDish ? undefined : madeWithMeat(meat, dish);
};

/** "Paneer bhurji sandwich": the first is in the second. */
const asFilling = (filling: NamedFood, of: NamedFood) => {
  const dish = (of.as ?? of.food.name).toLowerCase().split(' ').at(-1)!;
  const [first] = (filling.as ?? filling.food.name).split(' ');
  const { from } = filling.food.dish ?? {};
  if (!HOLDING.has(dish) || !from || from.rice) return undefined;
  const named = findFood(wordsOf(`${first} ${dish}`));
  return named && { ...named, as: `${filling.as ?? filling.food.name} ${dish}` };
};

const GROUPS: Record<string, (food: Food) => boolean> = {
  balMithai: isSweet,
  fruitSalad: ({ id }) => id in fruit,
  mixedNuts: ({ id }) => id in nutsAndSeeds || id === 'saltedNuts',
  iceCream: ({ id }) => id === 'milkChocolate',
  milkChocolate: ({ id }) => id === 'chocolateBar' || id === 'hazelnutChocolate',
};

/** "Cashew nuts", "kaju katli sweets": the last word only says what they are. */
export const isItsGroup = ({ food }: NamedFood, one: NamedFood) => !!GROUPS[food.id]?.(one.food);

const HOW_COOKED = /^(?:curry|gravy|bhurji|sabzi|sabji)$/i;

/** What the last food is together with the next one, where that only says more of it. */
export const joinedWith = (
  last: NamedFood,
  food: NamedFood,
  before: Part,
  gaps: Gap[],
  hasOwnWeight: boolean,
) => {
  if ('food' in before) {
    if (isItsGroup(food, before.food) || saysHowCooked(food, last)) return last;
    // "Beef shaphaley"
    if (isOfMeat(food, last)) return food;
    const filled = asFilling(last, food);
    if (filled) return filled;
  }
  const between = gaps.at(-1)!;
  // "Paneer 100 g bhurji": so much of it was in the dish. "100 g paneer 100 g sabzi" are two, and "paneer 100 g sabzi 100 g".
  const isBehind = !hasOwnWeight && (!gaps[0]!.length || !gaps.at(-2)!.length);
  const isWeighed = isBehind && between.length === 1 && !!weightOf(between[0]!);
  if (isWeighed && HOW_COOKED.test(food.as ?? '') && findFood(wordsOf(`${last.as} ${food.as}`))) return last;
  const settled = between.length ? settledBy(food, last) : undefined;
  return settled ?? (gaps.length === 2 ? withMeat(food, last, [gaps[0]!, between]) : undefined);
};
