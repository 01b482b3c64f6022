import { chunksOf } from './chunks';
import { titled } from './foodNames';
import { inTurns, isEmpty, measuredFoods, type ReadFood } from './measuredFoods';
import { withOmission } from './omissions';
import { isCounted, measured } from './portions';
import { SPENT } from './spokenWords';

/** Its calories are the member's own; perhaps nobody else knows the food. */
export type CountedFood = { name: string; calories: number };
export type ReadLine = {
  foods: (ReadFood | CountedFood)[];
  /** What may be food, but isn't in the table. */
  unknown: string[];
  /** Calories that may be those of all foods or of the last. */
  unclear?: number;
};

export const nameOf = (food: ReadFood | CountedFood) =>
  'named' in food ? (food.named.as ?? food.named.food.name) : food.name;

const isSameFood = (food: ReadFood | CountedFood, { named }: ReadFood) =>
  'named' in food && food.named.food === named.food;

/** "Litti chokha, 3 litti" names the litti twice. */
const namedOnce = (foods: ReadLine['foods']) =>
  foods.filter((food, at) => {
    if (!('named' in food) || !isEmpty(food.measure)) return true;
    return !foods.some(
      (other, place) =>
        'named' in other && other.named.food === food.named.food && (place < at || !isEmpty(other.measure)),
    );
  });

const MOST_APART = 0.15;

/** "Bread omelette, 2 eggs", "pav bhaji, 2 pav": just as many as are in the dish. Boiled eggs would be others. */
const isPartOf = ({ named, measure }: ReadFood, dish: ReadFood | CountedFood) => {
  const { food, as = food.name } = named;
  if (!('named' in dish) || !isCounted(food) || measure.amount === undefined || as.includes(' '))
    return false;
  const { from = {}, makes = 1 } = dish.named.food.dish ?? {};
  const [, inIt] = Object.entries(from).find(([id]) => id === food.id) ?? [];
  const part = inIt && measured(food, measure);
  const whole = part && measured(dish.named.food, dish.measure);
  return !!whole && Math.abs((whole.grams * inIt) / makes / part.grams - 1) <= MOST_APART;
};

export const readLine = (text: string): ReadLine => {
  let foods: ReadLine['foods'] = [];
  const unknown: string[] = [];
  let unclear: number | undefined;
  for (const { parts, omissions, words, calories, isTotal, isCorrection, ...chunk } of chunksOf(text)) {
    if (calories !== undefined) {
      const name = titled(words.join(' '));
      if (words.some((word) => SPENT.has(word))) unknown.push(name);
      const isForAll = isTotal || (!name && foods.length > 0);
      if (isForAll && !isTotal && foods.length > 1) unclear = calories;
      const names = [...foods.map(nameOf), name].filter(Boolean);
      foods = isForAll ? [{ calories, name: names.join(', ') }] : [...foods, { calories, name }];
      continue;
    }
    unknown.push(...chunk.unknown);
    const without = (food: ReadFood) => ({ ...food, named: omissions.reduce(withOmission, food.named) });
    const isTold = chunk.isBehindComma && !words.includes('extra');
    const found = measuredFoods(parts).filter(
      (food) => !isTold || !foods.some((dish) => isPartOf(food, dish)),
    );
    const last = foods.at(-1);
    if (!parts.some((part) => 'food' in part) && last && 'named' in last) {
      // "dal, 1 katori", "chai, no sugar"
      const [measure] = inTurns(parts).gaps[0]!;
      foods = foods.with(
        -1,
        without(measure && (isCorrection || isEmpty(last.measure)) ? { ...last, measure } : last),
      );
    }
    if (isCorrection) foods = foods.filter((food) => !found.some((other) => isSameFood(food, other)));
    foods.push(...found.map(without));
  }
  return { foods: namedOnce(foods), unknown, unclear };
};
