import { isStaple } from '../../content/foodList';
import type { Part } from './chunks';
import { findFood, type NamedFood } from './foodNames';
import type { Food } from './foodTable';
import { firstUnitOf, isCounted, type Measure } from './portions';
import { wordsOf } from './sounds';
import type { SpokenUnit } from './spokenWords';

export type ReadFood = { named: NamedFood; measure: Measure };

type Gap = (Measure & { isArticle?: boolean })[];

const isDrink = (food: Food) => ['glass', 'cup'].includes(firstUnitOf(food));

/** "Lassi 1 glass sweet", "juice 1 glass orange": the last word only says which of the two it was. */
const settledBy = (sort: NamedFood, asked?: NamedFood) => {
  if (!asked?.or || !asked.as || !sort.as || !isDrink(asked.food)) return undefined;
  const named = findFood(wordsOf(`${sort.as} ${asked.as}`));
  return named && [asked.food, asked.or.food].includes(named.food) ? named : undefined;
};

const MEATS = new Set(['chicken', 'mutton', 'fish', 'prawn', 'prawns', 'beef', 'pork', 'keema']);

/** "Kathi roll chicken", "thukpa one big bowl chicken": the last word only says what is in it. */
const withMeat = (meat: NamedFood, dish: NamedFood, [before, between]: [Gap, Gap]) => {
  const called = meat.as?.toLowerCase() ?? '';
  if (!MEATS.has(called) || isStaple(dish.food.id)) return undefined;
  const isOfDish = !before.length && between.length === 1 && between[0]!.unit === firstUnitOf(dish.food);
  if (between.length && !isOfDish) return undefined;
  return findFood(wordsOf(`${called} ${dish.as ?? dish.food.name}`));
};

/** Foods, and the measures that stand before, between and after them. */
export const inTurns = (parts: Part[]) => {
  const foods: NamedFood[] = [];
  const gaps: Gap[] = [[]];
  for (const part of parts) {
    if ('food' in part) {
      const between = gaps.at(-1)!;
      const settled =
        (between.length ? settledBy(part.food, foods.at(-1)) : undefined) ??
        (foods.length === 1 ? withMeat(part.food, foods[0]!, [gaps[0]!, between]) : undefined);
      if (settled) {
        foods[foods.length - 1] = settled;
        continue;
      }
      foods.push(part.food);
      gaps.push([]);
      continue;
    }
    const gap = gaps.at(-1)!;
    const last = gap.at(-1);
    const isNew =
      !last ||
      ('amount' in part && last.amount !== undefined && !last.isArticle && !part.isArticle) ||
      ('unit' in part && last.unit !== undefined);
    if (isNew) gap.push({ ...part });
    else if (!('isArticle' in part && last.amount !== undefined)) {
      Object.assign(last, part, 'amount' in part && { isArticle: part.isArticle });
    }
  }
  return { foods, gaps };
};

export const isEmpty = (measure: Measure) => !Object.keys(measure).length;

/** In grams; drinks weigh about as much as water. */
const WEIGHTS: Partial<Record<SpokenUnit, number>> = { g: 1, kg: 1000, ml: 1, l: 1000 };

const HOLDS_PIECES: (SpokenUnit | undefined)[] = ['plate', 'serving', 'packet'];

/**
 * "1 katori (150 g)", "1 coke 330 ml", "1 plate momos 8 pieces": what stands behind tells how much the katori, the bottle or
 * the plate held.
 */
const withContent = (measure: Measure, weight?: Measure): Measure => {
  if (weight?.unit === 'piece' && HOLDS_PIECES.includes(measure.unit)) return weight;
  const each = WEIGHTS[weight?.unit ?? 'piece'];
  return each && weight?.amount !== undefined && !WEIGHTS[measure.unit ?? 'piece']
    ? { ...measure, grams: weight.amount * each }
    : measure;
};

/** A plate of chole bhature, wherever the plate is named, is one serving of both; half a plate is half of both. */
const onOnePlate = (foods: ReadFood[]): ReadFood[] => {
  const [plate, ...others] = foods.map(({ measure }) => measure).filter((measure) => !isEmpty(measure));
  const isShared =
    plate && !others.length && foods.length > 1 && (plate.unit === 'plate' || plate.unit === 'serving');
  return isShared ? foods.map(({ named }) => ({ named, measure: { ...plate, unit: 'serving' } })) : foods;
};

const isMereNumber = ([measure, ...others]: Gap) =>
  measure?.amount !== undefined && !measure.unit && !measure.isArticle && !measure.size && !others.length;

/** People write "2 roti" as well as "roti 2", and some add the weight behind: "1 katori dal (150 g)". */
export const measuredFoods = (parts: Part[]): ReadFood[] => {
  const { foods, gaps } = inTurns(parts);
  const isBehind = !gaps[0]!.length && gaps.at(-1)!.length > 0;
  // "Litti chokha 2 pieces"
  if (isBehind && foods.length === 2 && !gaps[1]!.length && isCounted(foods[0]!.food)) {
    const { unit, amount } = gaps[2]![0]!;
    const isNumber = amount !== undefined && (!unit || unit === 'piece');
    if (isNumber && !isCounted(foods[1]!.food)) gaps.splice(1, 2, gaps[2]!, []);
  }
  // "Puri 4 aloo sabzi", "idli 3 vada 1 sambar": a mere number goes with what is counted.
  const uncounted = foods.findIndex(({ food }) => !isCounted(food));
  if (!isBehind && !gaps[0]!.length && uncounted > 0) {
    const between = gaps.slice(1, uncounted + 1);
    if (between.every(isMereNumber)) gaps.splice(0, uncounted + 1, ...between, []);
  }
  const measured = foods.map((named, index): ReadFood => {
    const [before, after] = [gaps[index]!, gaps[index + 1]!];
    if (isBehind) return { named, measure: withContent(after[0] ?? {}, after[1]) };
    const measure = before.at(-1) ?? {};
    // The last measure before the next food belongs to that one.
    const own = index === foods.length - 1 ? after[0] : after.length > 1 ? after[0] : undefined;
    if (!own) return { named, measure };
    if (!before.length) return { named, measure: own };
    return { named, measure: withContent(measure, own) };
  });
  return onOnePlate(measured);
};
