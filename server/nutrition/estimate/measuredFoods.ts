import { capitalized } from '../../../src/lib/capitalized';
import { isRice, isStaple } from '../../content/foodList';
import { vegetables } from '../../content/foods/ingredients/vegetables';
import type { Part } from './chunks';
import { findFood, type NamedFood } from './foodNames';
import { CONTAINERS, type Gap, joinedWith, MEATS } from './joinedFoods';
import { isCounted, isDrink, isSpooned, type Measure, weightOf } from './portions';
import { type AnyFood, gramsOf, isEmpty, type ReadFood } from './readFood';
import { wordsOf } from './sounds';
import type { SpokenUnit } from './spokenWords';
import { isMereNumber, toFoodsBefore } from './whoseMeasure';

/** Foods, and the measures that stand before, between and after them. */
export const inTurns = (parts: Part[]) => {
  const foods: NamedFood[] = [];
  const gaps: Gap[] = [[]];
  for (const [place, part] of parts.entries()) {
    if ('food' in part) {
      const last = foods.at(-1);
      const behind: Measure = Object.assign({}, ...parts.slice(place + 1, place + 3));
      const joined = last && joinedWith(last, part.food, parts[place - 1]!, gaps, !!weightOf(behind));
      if (joined) foods[foods.length - 1] = joined;
      else {
        foods.push(part.food);
        gaps.push([]);
      }
      continue;
    }
    const gap = gaps.at(-1)!;
    const last = gap.at(-1);
    // "A 60 g cup of tea"
    if (!foods.length && 'unit' in part && last && weightOf(last)) continue;
    const isNew =
      !last ||
      ('amount' in part &&
        last.amount !== undefined &&
        !part.isArticle &&
        // "A half katori", but "a cup of 50 g tea"
        !(last.isArticle && !last.unit)) ||
      ('unit' in part && last.unit !== undefined) ||
      // "Dabba from home 3 roti", "chicken pieces 80 g each"
      ('amount' in part &&
        last.amount === undefined &&
        (last.unit === 'plate' || (last.unit !== undefined && 'unit' in (parts[place + 1] ?? {})))) ||
      // "Rajma chawal full plate thoda pyaaz"
      ('size' in part && last.unit !== undefined && foods.length > 0 && 'food' in (parts[place + 1] ?? {}));
    if (isNew) gap.push({ ...part });
    else if (!('isArticle' in part && last.amount !== undefined)) {
      Object.assign(last, part, 'amount' in part && { isArticle: part.isArticle });
    }
  }
  return { foods, gaps };
};

const HOLDS_PIECES: (SpokenUnit | undefined)[] = ['plate', 'serving', 'packet', 'bowl', 'katori'];

/**
 * "1 katori (150 g)", "1 coke 330 ml", "1 plate momos 8 pieces": what stands behind tells how much the katori, the bottle or
 * the plate held.
 */
export const withContent = (measure: Measure, weight?: Measure): Measure => {
  const isOne = measure.amount === 1 && !measure.unit;
  if (weight?.unit === 'piece' && (isOne || HOLDS_PIECES.includes(measure.unit))) return weight;
  // "Dhokla 6 pieces, small ones"
  if (weight?.size && Object.keys(weight).length === 1 && !isEmpty(measure)) return { ...measure, ...weight };
  // "A few pieces of tikka, like 5"
  if (measure.unit === 'piece' && weight?.amount !== undefined && !weight.unit)
    return { ...measure, ...weight };
  const grams = weight && weightOf(weight);
  return grams && !weightOf(measure) ? { ...measure, grams } : measure;
};

/** "200 g dal chawal" weigh that together, but of "150 g chicken curry rice" only the curry was weighed. */
const isWithRice = ([dish, rice]: ReadFood[], weight: number) =>
  isRice(rice!.named.food.id) &&
  !!dish!.named.food.dish &&
  !isCounted(dish!.named.food) &&
  !MEATS.has(dish!.named.as?.toLowerCase() ?? '') &&
  weight > gramsOf({ named: dish!.named, measure: {} });

/** A plate of chole bhature, wherever the plate is named, is one serving of both; half a plate is half of both. */
const onOnePlate = (foods: ReadFood[], areTogether: boolean): ReadFood[] => {
  const [plate, ...others] = foods.map(({ measure }) => measure).filter((measure) => !isEmpty(measure));
  if (!plate || others.length || foods.length < 2) return foods;
  const isPlate = plate.unit === 'plate' || plate.unit === 'serving';
  const weight = weightOf(plate);
  if (!isPlate && !(weight && areTogether && isWithRice(foods.slice(-2), weight))) return foods;
  const usual = foods.reduce((sum, { named }) => sum + gramsOf({ named, measure: {} }), 0);
  const all: Measure = weight ? { amount: weight / usual } : plate;
  return foods.map(({ named }) => ({ named, measure: { ...all, unit: 'serving' } }));
};

const SIDE_G = 45;
/** Chutney, sev and the like, of which nobody has a plate. */
export const isSide = ({ named }: ReadFood) => gramsOf({ named, measure: {} }) < SIDE_G;

/** Ghee, milk and the like, of which dishes are made. */
export const isMaterial = ({ named: { food } }: ReadFood) => !food.dish && !isCounted(food);

/** The milk of a shake, and the rice of a khichdi. */
export const isMadeOf = (dish: AnyFood | undefined, { named: { food }, measure }: ReadFood) => {
  const [main = food.id] = Object.keys(food.dish?.from ?? {});
  const { from = {} } = (dish && 'named' in dish && dish.named.food.dish) || {};
  return isEmpty(measure) && main in from;
};

/** "Lemon rice with peanuts one plate" is one plate of the rice. */
export const ofMainDish = (
  foods: AnyFood[],
  found: ReadFood[],
  parts: Part[],
  isWith: boolean,
): [AnyFood[], ReadFood[]] => {
  const [side, ...others] = found;
  const dish = foods.at(-1);
  if (!side || others.length || !dish || !('named' in dish) || !isEmpty(dish.measure)) return [foods, found];
  const { grams = 0, ...spoon } = side.measure;
  // "Chicken with 1 tbsp oil 150 g": no spoon holds that.
  if (isWith && isSpooned(side.named.food) && grams > 2 * gramsOf({ ...side, measure: spoon })) {
    return [
      foods.with(-1, { ...dish, measure: { amount: grams, unit: 'g' } }),
      [{ ...side, measure: spoon }],
    ];
  }
  if (!('food' in parts[0]!)) return [foods, found];
  const { unit } = side.measure;
  // "Momo with jhol 8 pieces", "idli with sambar 2"
  const isNumber = unit === 'piece' || (isWith && isMereNumber([side.measure]));
  const isOfPieces = isNumber && isCounted(dish.named.food) && !isCounted(side.named.food);
  if (!isOfPieces && !(isSide(side) && CONTAINERS.includes(unit))) return [foods, found];
  return [foods.with(-1, { ...dish, measure: side.measure }), [{ ...side, measure: {} }]];
};

/** "Chira doi gur one bowl": nobody has a bowl of jaggery. */
const byTheSpoon = (foods: ReadFood[]): ReadFood[] => {
  const at = foods.findIndex(
    ({ named, measure }) => isSpooned(named.food) && CONTAINERS.includes(measure.unit),
  );
  const [before, spooned] = [foods[at - 1], foods[at]];
  if (!before || !spooned || !isEmpty(before.measure)) return foods;
  return foods.toSpliced(at - 1, 2, { ...before, measure: spooned.measure }, { ...spooned, measure: {} });
};

/** "Toast with butter 1 tsp", "1 tsp ghee rice": the spoon is of what is on it, and the dish a usual one. */
const withSpread = (read: ReadFood): ReadFood => {
  const { food, as = food.name } = read.named;
  const { unit } = read.measure;
  const isBigSpoon = unit === 'tbsp' || unit === 'spoon';
  const isSpoon = unit === 'tsp' || (isBigSpoon && (isCounted(food) || isDrink(food)));
  if (!isSpoon || !food.dish || isSpooned(food)) return read;
  const isOfSpread = wordsOf(as).some((word) => isSpooned(findFood([word])?.food ?? food));
  return isOfSpread ? { ...read, measure: {} } : read;
};

/** What a dish is of, in words that nobody has written down as its name: "spinach dal", "buffalo milk tea". */
const isSortOf = ({ food: sort }: NamedFood, { food }: NamedFood) => {
  if (sort.dish || !food.dish || isStaple(food.id)) return false;
  return isDrink(food) ? isDrink(sort) : sort.id in vegetables || sort.id === 'coconut';
};

/** "Rice 150 g, dal 100 g" */
const areBehind = (gaps: Gap[]) => !gaps[0]!.length && gaps.at(-1)!.length > 0;

/** "100 g tomato sambar": what has one weight is one food, and the last word of its name says which. */
const inOneName = (turns: ReturnType<typeof inTurns>): ReturnType<typeof inTurns> => {
  const { foods, gaps } = turns;
  const at = foods.findIndex((sort, place) => {
    const dish = foods[place + 1];
    if (!dish || gaps[place + 1]!.length || !isSortOf(sort, dish)) return false;
    const measure = areBehind(gaps) ? gaps[place + 2]![0] : gaps[place]!.at(-1);
    return measure && weightOf(measure);
  });
  if (at < 0) return turns;
  const [sort, dish] = foods.slice(at) as [NamedFood, NamedFood];
  const as = capitalized(`${sort.as} ${dish.as}`.toLowerCase());
  return inOneName({
    foods: foods.toSpliced(at, 2, { food: dish.food, as }),
    gaps: gaps.toSpliced(at + 1, 1),
  });
};

/** "Small roti 3": how many they were follows. */
const sizeAlone = ([measure, ...others]: Gap) =>
  measure && !others.length && Object.keys(measure).length === 1 ? measure.size : undefined;

/** "2 glasses of 200 ml milk" are 400 ml, but "2 katori 300 g dal" are 300 g: what is nearer to as many usual ones. */
const inAll = (named: NamedFood, [count, weight]: Gap): Measure | undefined => {
  const each = weight && weightOf(weight);
  if (!each || !count?.amount || count.amount <= 1 || weightOf(count)) return undefined;
  const isEach = each * Math.sqrt(count.amount) < gramsOf({ named, measure: count });
  return { amount: isEach ? each * count.amount : each, unit: 'g' };
};

/** People write "2 roti" as well as "roti 2", and some add the weight behind: "1 katori dal (150 g)". */
export const measuredFoods = (parts: Part[]): ReadFood[] => {
  const { foods, gaps } = inOneName(inTurns(parts));
  const size = sizeAlone(gaps[0]!);
  if (size) gaps[0] = [];
  const isBehind = areBehind(gaps);
  // "Litti chokha 2 pieces"
  if (isBehind && foods.length === 2 && !gaps[1]!.length && isCounted(foods[0]!.food)) {
    const { unit, amount } = gaps[2]![0]!;
    const isNumber = amount !== undefined && (!unit || unit === 'piece');
    if (isNumber && !isCounted(foods[1]!.food)) gaps.splice(1, 2, gaps[2]!, []);
  }
  // "2 zunka bhakar", "2 chole bhature"
  const [dish, bread] = foods;
  const isOfBread = bread && !isCounted(dish!.food) && !isDrink(dish!.food) && isCounted(bread.food);
  if (isOfBread && isMereNumber(gaps[0]!) && gaps[0]![0]!.amount! > 1 && !gaps[1]!.length) {
    gaps.splice(0, 2, [], gaps[0]!);
  }
  // Before the measures change places.
  const areTogether = gaps.slice(1, -1).every((gap) => !gap.length);
  if (!isBehind && !gaps[0]!.length) toFoodsBefore(foods, gaps);
  const measured = foods.map((named, index): ReadFood => {
    const [before, after] = [gaps[index]!, gaps[index + 1]!];
    if (isBehind) return { named, measure: withContent(after[0] ?? {}, after[1]) };
    const measure = (!index && inAll(named, before)) || before.at(-1) || {};
    // The last measure before the next food belongs to that one.
    const own = index === foods.length - 1 ? after[0] : after.length > 1 ? after[0] : undefined;
    if (!own) return { named, measure };
    if (!before.length) return { named, measure: own };
    // "One khandvi plate", "ek upma half plate", "2 chicken pieces 80 g"
    const isOne = own.amount === undefined || measure.amount === 1;
    if (!measure.unit && own.unit && !weightOf(own) && isOne) {
      const isLast = index === foods.length - 1;
      return { named, measure: withContent({ ...measure, ...own }, isLast ? after[1] : undefined) };
    }
    return { named, measure: withContent(measure, own) };
  });
  const [first, ...others] = measured;
  const sized = first && size ? [{ ...first, measure: { ...first.measure, size } }, ...others] : measured;
  return onOnePlate(byTheSpoon(sized.map(withSpread)), areTogether);
};

const BOWL_G = 250;

/** "Dal, 1 katori", "bagara rice and dalcha, one plate", "rice with dal, one and a half bowls": of the foods from a place on. */
export const measuredBehind = (foods: AnyFood[], from: number, measure: Measure): AnyFood[] => {
  const isHeld = (food: AnyFood, at: number): food is ReadFood =>
    at >= from && 'named' in food && isEmpty(food.measure) && !(isHeldByDish && isSide(food));
  const isHeldByDish =
    CONTAINERS.includes(measure.unit) &&
    foods.some((food, at) => at >= from && 'named' in food && !isSide(food));
  const held = foods.filter(isHeld);
  const isPlate = measure.unit === 'plate' || measure.unit === 'serving';
  const isOfAll = held.length > 1 && !held.some(({ named }) => isCounted(named.food));
  if (isOfAll && (isPlate || measure.unit === 'bowl')) {
    const grams = held.reduce((sum, food) => sum + gramsOf(food), 0);
    const amount = (measure.amount ?? 1) * (isPlate ? 1 : BOWL_G / grams);
    return foods.map((food, at) =>
      isHeld(food, at) ? { ...food, measure: { amount, unit: 'serving' } } : food,
    );
  }
  // "Chicken curry rice, two pieces"
  const at = foods.findLastIndex((food, place) => isHeld(food, place) && gramsOf({ ...food, measure }) > 0);
  const food = foods.at(at);
  return food && 'named' in food && isEmpty(food.measure) ? foods.with(at, { ...food, measure }) : foods;
};
