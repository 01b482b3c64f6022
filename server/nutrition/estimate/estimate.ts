import * as v from 'valibot';
import type { FoodEstimateItem } from '../../../src/api/nutrition/foodEstimates';
import type { Macros } from '../../../src/api/nutrition/mealLogs';
import { isBread, isRice, isStaple, isThali } from '../../content/foodList';
import { type Eater, suitsEater } from '../diet';
import { calories } from '../schemas';
import { asWeighed } from './asWeighed';
import type { NamedFood } from './foodNames';
import { foodById } from './foodTable';
import { asSabzi } from './kinds';
import { firstUnitOf, isDrink, isSweet, type Measure, measured } from './portions';
import { energyOf, isEmpty, nameOf, type ReadFood } from './readFood';
import { readLine } from './readLine';
import { whatElse } from './whatElse';

export type Estimate =
  | {
      isKnown: true;
      name: string | null;
      items: FoodEstimateItem[] | null;
      totals: Partial<Macros> & { calories: number };
    }
  | { isKnown: false; reason: string };

const NAMES_NOTHING = 'Name what you ate, with an amount if you can, such as “2 roti and 1 katori dal”.';

const HOW_MUCH_OF_IT = 'Tell how much of it you ate, such as “ate half” or “left the rice”.';

const isForAll = (calories: number) =>
  `Are the ${calories} kcal for all of it, or for the last food? Type “total ${calories} kcal”, or put them right behind their food.`;

const howMuch = (named: NamedFood) => {
  const name = nameOf({ named, measure: {} }).toLowerCase();
  return `How much ${name} was it? Type it with an amount, such as “1 ${firstUnitOf(named.food)} ${name}” or “100 g ${name}”.`;
};

/** With what else the food may be, in the same portion; someone's diet can settle that without a question. */
export const itemOf = (named: NamedFood, measure: Measure, eater: Eater): FoodEstimateItem | null => {
  const { food, or, as } = asWeighed(named, measure);
  if (or && !suitsEater(food, eater) && suitsEater(or.food, eater)) return measured(or.food, measure);
  const portion = measured(food, measure);
  const item = portion && { ...portion, name: (!or && as) || food.name };
  const other = or && suitsEater(or.food, eater) && measured(or.food, measure);
  if (!item || !other) return item;
  const { name, calories, proteinG, carbsG, fatG } = other;
  return { ...item, alt: { name, question: or.question, calories, proteinG, carbsG, fatG } };
};

const MILKS = ['water', 'milk', 'fullCreamMilk', 'skimmedMilk', 'soyMilk'];

/** "Thali with chicken and 2 rotis" had more on it than these; "thali with 3 roti, dal, sabzi" is told in full. */
const LEAST_TOLD = 0.5;

/** Without what is told twice: the thali, or what was on it. */
const thaliOrParts = (foods: ReadFood[]) => {
  const thali = foods.find(({ named }) => isThali(named.food.id));
  const others = foods.filter((food) => food !== thali);
  if (!thali || others.length < 2 || !others.some(({ named }) => isStaple(named.food.id))) return foods;
  const energyOfOthers = others.reduce((sum, food) => sum + energyOf(food), 0);
  if (energyOfOthers > energyOf(thali) * LEAST_TOLD) return others;
  return foods.filter(({ named: { food } }) => food === thali.named.food || isSweet(food) || isDrink(food));
};

/**
 * What goes with a food changes what it is: oats beside milk bring none of their own, rice beside roti is less, and a thali is
 * what is named with it.
 */
const inCompany = (read: ReadFood[]): ReadFood[] => {
  const foods = thaliOrParts(read);
  const has = (ids: (id: string) => boolean) => foods.some(({ named }) => ids(named.food.id));
  const hasMilk = has((id) => MILKS.includes(id));
  const hasBread = has(isBread);
  const hasStaple = hasBread || has(isRice);
  const hasOwnRice = has(isThali);
  const eaten = foods.filter(
    ({ named: { food }, measure }) =>
      (food.id !== 'water' || foods.length < 2) && !(hasOwnRice && isRice(food.id) && isEmpty(measure)),
  );
  return eaten.map((read) => {
    const { named, measure } = read;
    if (hasMilk && named.food.id === 'milkOats' && named.or)
      return { ...read, named: { food: foodById('oats') } };
    const sabzi = hasStaple && measure.unit !== 'g' && asSabzi(named);
    if (sabzi) return { named: sabzi, measure };
    const isBesideBread = hasBread && isRice(named.food.id) && !Object.keys(measure).length;
    return isBesideBread ? { named, measure: { amount: 1, unit: 'katori' } } : read;
  });
};

export const totalOf = (items: readonly Macros[]): Macros => {
  const sum = (figure: keyof Macros) => items.reduce((total, item) => total + item[figure], 0);
  return { calories: sum('calories'), proteinG: sum('proteinG'), carbsG: sum('carbsG'), fatG: sum('fatG') };
};

export const namesOf = (items: readonly { name: string }[]) => items.map(({ name }) => name).join(', ');

const refused = (reason: string): Estimate => ({ isKnown: false, reason });

export const estimateText = (text: string, eater: Eater): Estimate => {
  const { foods, unknown, isPartlyEaten, unclear } = readLine(text);
  if (unclear !== undefined) return refused(isForAll(unclear));
  if (unknown.length) return refused(whatElse(unknown));
  if (!foods.length) return refused(NAMES_NOTHING);
  if (isPartlyEaten) return refused(HOW_MUCH_OF_IT);
  const counted = foods.filter((food) => 'calories' in food);
  const items: FoodEstimateItem[] = [];
  for (const { named, measure } of inCompany(foods.filter((food) => 'named' in food))) {
    const item = itemOf(named, measure, eater);
    if (!item) return refused(howMuch(named));
    items.push(item);
  }
  if (!counted.length) return { isKnown: true, name: namesOf(items), items, totals: totalOf(items) };
  // Nobody knows the protein of what was only counted: that of the rest would look like all of it.
  const told = v.safeParse(
    calories,
    totalOf(items).calories + counted.reduce((sum, each) => sum + each.calories, 0),
  );
  if (!told.success) return refused(told.issues[0].message);
  const name = foods.map(nameOf).filter(Boolean).join(', ') || null;
  return { isKnown: true, name, items: null, totals: { calories: told.output } };
};

/** The app asks for a renamed food as "2 roti bajra roti (about 80 g)": there the first roti is a unit. */
const ROTI_AS_UNIT = /^([\d.]+) roti (?=.+\(about [\d.]+ g\)$)/;

/** One food for a line that may name several, such as "ghee and sugar". */
export const estimateIngredient = (text: string, eater: Eater): FoodEstimateItem | null => {
  const estimate = estimateText(text.replace(ROTI_AS_UNIT, '$1 '), eater);
  if (!estimate.isKnown || !estimate.items) return null;
  const items = estimate.items.map(({ alt, ...item }) => item);
  if (items.length === 1) return items[0]!;
  const grams = items.reduce((sum, item) => sum + item.grams, 0);
  const fiberG = items.reduce((sum, item) => sum + (item.fiberG ?? 0), 0);
  return { name: namesOf(items), amount: grams, unit: 'g', grams, ...totalOf(items), fiberG };
};
