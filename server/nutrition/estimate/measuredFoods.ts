import type { Part } from './chunks';
import type { NamedFood } from './foodNames';
import { isCounted, type Measure } from './portions';
import type { SpokenUnit } from './spokenWords';

export type ReadFood = { named: NamedFood; measure: Measure };

type Gap = (Measure & { isArticle?: boolean })[];

/** Foods, and the measures that stand before, between and after them. */
export const inTurns = (parts: Part[]) => {
  const foods: NamedFood[] = [];
  const gaps: Gap[] = [[]];
  for (const part of parts) {
    if ('food' in part) {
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

/** "1 katori (150 g)", "1 coke 330 ml": the weight tells how much the katori or the bottle held. */
const withWeight = (measure: Measure, weight?: Measure): Measure => {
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

/** People write "2 roti" as well as "roti 2", and some add the weight behind: "1 katori dal (150 g)". */
export const measuredFoods = (parts: Part[]): ReadFood[] => {
  const { foods, gaps } = inTurns(parts);
  const isBehind = !gaps[0]!.length && gaps.at(-1)!.length > 0;
  // "Puri 4 aloo sabzi": a mere number goes with what is counted.
  if (!isBehind && !gaps[0]!.length && foods.length > 1) {
    const [first, second] = foods as [NamedFood, NamedFood];
    const [measure, ...others] = gaps[1]!;
    const isNumber = measure?.amount !== undefined && !measure.unit && !measure.isArticle && !measure.size;
    if (isNumber && !others.length && isCounted(first.food) && !isCounted(second.food)) {
      gaps[0] = [measure];
      gaps[1] = [];
    }
  }
  const measured = foods.map((named, index): ReadFood => {
    const [before, after] = [gaps[index]!, gaps[index + 1]!];
    if (isBehind) return { named, measure: withWeight(after[0] ?? {}, after[1]) };
    const measure = before.at(-1) ?? {};
    // The last measure before the next food belongs to that one.
    const own = index === foods.length - 1 ? after[0] : after.length > 1 ? after[0] : undefined;
    if (!own) return { named, measure };
    if (!before.length) return { named, measure: own };
    return { named, measure: withWeight(measure, own) };
  });
  return onOnePlate(measured);
};
