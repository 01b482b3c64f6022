import type { FoodEstimateItem } from '../../../src/api/nutrition/foodEstimates';
import type { Macros } from '../../../src/api/nutrition/mealLogs';
import { OFTEN_WEIGHED_DRY } from '../../content/foods/unsureWords';
import { listed } from '../../frame/listed';
import { type Eater, suits } from '../diet';
import { foodById } from './foodTable';
import type { NamedFood } from './foodWords';
import { type Measure, measured } from './portions';
import { type ReadFood, readLine } from './readLine';

export type Estimate =
  | {
      isKnown: true;
      name: string | null;
      items: FoodEstimateItem[] | null;
      totals: Partial<Macros> & { calories: number };
    }
  | { isKnown: false; reason: string };

const NAMES_NOTHING = 'Name what you ate, with an amount if you can, such as “2 roti and 1 katori dal”.';

const inQuotes = (names: string[]) => listed(names.map((name) => `“${name}”`));

/** The member may have counted the calories already, or read them on a packet. */
const ownCalories = (text: string) => {
  const pattern = /(\d{1,3}(?:,\d{3})+|\d{1,5})(?:\.\d+)?\s*(?:kcals?|cals?|calories)\b/gi;
  const found = [...text.matchAll(pattern)].map(([, digits]) => Number(digits!.replaceAll(',', '')));
  if (!found.length) return null;
  const name = text
    .replace(pattern, ' ')
    .replace(/[()[\]]/g, ' ')
    .replace(/\s+/g, ' ')
    .replace(/^[\s,:;–-]+|[\s,:;–-]+$/g, '');
  return { calories: found.reduce((sum, each) => sum + each, 0), name: name || null };
};

const asWeighed = (named: NamedFood, { unit }: Measure): NamedFood => {
  const found = OFTEN_WEIGHED_DRY.find(({ food }) => food === named.food.id);
  if (!found || (unit !== 'g' && unit !== 'kg') || /boiled|cooked|steamed/i.test(named.as ?? ''))
    return named;
  const dry = foodById(found.dry);
  if (found.isAlwaysDry) return { food: dry };
  return { food: named.food, or: { food: dry, question: 'Weighed cooked or uncooked?' } };
};

/** With what else the food may be, in the same portion; someone's diet can settle that without a question. */
export const itemOf = (named: NamedFood, measure: Measure, eater: Eater): FoodEstimateItem | null => {
  const { food, or, as } = asWeighed(named, measure);
  if (or && !suits(food, eater) && suits(or.food, eater)) return measured(or.food, measure);
  const portion = measured(food, measure);
  const item = portion && { ...portion, name: (!or && as) || food.name };
  const other = or && suits(or.food, eater) && measured(or.food, measure);
  if (!item || !other) return item;
  const { name, calories, proteinG, carbsG, fatG } = other;
  return { ...item, alt: { name, question: or.question, calories, proteinG, carbsG, fatG } };
};

const MILKS = ['milk', 'fullCreamMilk', 'skimmedMilk', 'soyMilk'];

/** "Oats, banana, milk": the oats bring no milk of their own to it. */
const besideMilk = (foods: ReadFood[]): ReadFood[] =>
  foods.some(({ named }) => MILKS.includes(named.food.id))
    ? foods.map((read) =>
        read.named.food.id === 'milkOats' && read.named.or
          ? { ...read, named: { food: foodById('oats') } }
          : read,
      )
    : foods;

export const totalOf = (items: readonly Macros[]): Macros => {
  const sum = (figure: keyof Macros) => items.reduce((total, item) => total + item[figure], 0);
  return { calories: sum('calories'), proteinG: sum('proteinG'), carbsG: sum('carbsG'), fatG: sum('fatG') };
};

export const namesOf = (items: readonly { name: string }[]) => items.map(({ name }) => name).join(', ');

export const estimateText = (text: string, eater: Eater): Estimate => {
  const own = ownCalories(text);
  if (own) return { isKnown: true, name: own.name, items: null, totals: { calories: own.calories } };
  const { foods, unknown } = readLine(text);
  if (unknown.length) {
    const names = inQuotes(unknown.map((name) => name.slice(0, 60)).slice(0, 3));
    const reason = `We don't know ${names} yet. Try another name for it, or enter the numbers yourself.`;
    return { isKnown: false, reason };
  }
  if (!foods.length) return { isKnown: false, reason: NAMES_NOTHING };
  const items: FoodEstimateItem[] = [];
  for (const { named, measure } of besideMilk(foods)) {
    const item = itemOf(named, measure, eater);
    if (!item) {
      const reason = `How much was it? We can't read the amount of “${named.food.name}”.`;
      return { isKnown: false, reason };
    }
    items.push(item);
  }
  return { isKnown: true, name: namesOf(items), items, totals: totalOf(items) };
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
