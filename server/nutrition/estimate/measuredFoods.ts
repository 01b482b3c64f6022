import { capitalized } from '../../../src/lib/capitalized';
import { isRice, isStaple } from '../../content/foodList';
import { fruit } from '../../content/foods/ingredients/fruit';
import { nutsAndSeeds } from '../../content/foods/ingredients/nutsAndSeeds';
import { vegetables } from '../../content/foods/ingredients/vegetables';
import { asWeighed } from './asWeighed';
import type { Part } from './chunks';
import { foodAt } from './foodAt';
import { findFood, type NamedFood } from './foodNames';
import type { Food } from './foodTable';
import { firstUnitOf, isCounted, isDrink, isSpooned, isSweet, type Measure, weightOf } from './portions';
import { type AnyFood, gramsOf, isEmpty, type ReadFood } from './readFood';
import { wordsOf } from './sounds';
import type { SpokenUnit } from './spokenWords';

type Gap = (Measure & { isArticle?: boolean })[];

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
const joinedWith = (last: NamedFood, food: NamedFood, before: Part, gaps: Gap[]) => {
  if ('food' in before) {
    if (isItsGroup(food, before.food) || saysHowCooked(food, last)) return last;
    // "Beef shaphaley"
    if (isOfMeat(food, last)) return food;
    const filled = asFilling(last, food);
    if (filled) return filled;
  }
  const between = gaps.at(-1)!;
  // "Paneer 100 g bhurji": so much of it was in the dish. "100 g paneer 100 g sabzi" are two.
  const isBehind = !gaps[0]!.length || !gaps.at(-2)!.length;
  const isWeighed = isBehind && between.length === 1 && !!weightOf(between[0]!);
  if (isWeighed && HOW_COOKED.test(food.as ?? '') && findFood(wordsOf(`${last.as} ${food.as}`))) return last;
  const settled = between.length ? settledBy(food, last) : undefined;
  return settled ?? (gaps.length === 2 ? withMeat(food, last, [gaps[0]!, between]) : undefined);
};

/** Foods, and the measures that stand before, between and after them. */
export const inTurns = (parts: Part[]) => {
  const foods: NamedFood[] = [];
  const gaps: Gap[] = [[]];
  for (const [place, part] of parts.entries()) {
    if ('food' in part) {
      const last = foods.at(-1);
      const joined = last && joinedWith(last, part.food, parts[place - 1]!, gaps);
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

const CONTAINERS: Measure['unit'][] = ['bowl', 'katori', 'plate', 'serving', 'glass', 'cup'];

const isMereNumber = ([measure, ...others]: Gap) =>
  measure?.amount !== undefined &&
  (!measure.unit || measure.unit === 'piece') &&
  !measure.isArticle &&
  !measure.size &&
  !others.length;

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

/** Nobody has a cup of biscuits or a piece of rice. */
const isHadBy = (food: Food, unit: SpokenUnit) => {
  if (unit in food.units) return true;
  if (unit === 'spoon') return isSpooned(food);
  if (isDrink(food)) return unit === 'glass' || unit === 'cup' || unit === 'can';
  return !isCounted(food) && (unit === 'katori' || unit === 'bowl' || unit === 'cup');
};

/** How many times more or less than usual that would be, as a logarithm. */
const unusual = (called: NamedFood, measure: Measure) => {
  const named = asWeighed(called, measure);
  return Math.abs(Math.log(gramsOf({ named, measure }) / gramsOf({ named, measure: {} })));
};

const LIKELIER = Math.log(1.5);
const SURELY = Math.log(3);

/** "Ghee 200 g rice", "roti 200 ml buttermilk": as much of the first nobody has. */
const isWeightOfNext = (before: NamedFood, next: NamedFood, said: Measure) => {
  const isPoured = said.unit === 'ml' || said.unit === 'l';
  if (isPoured && isDrink(before.food) !== isDrink(next.food)) return isDrink(next.food);
  return unusual(before, said) > unusual(next, said) + LIKELIER;
};

/**
 * A weight, what only that food is had by ("tea 2 cup biscuit"), or a mere number between what is counted and what isn't:
 * "idli 3 vada 1 sambar".
 */
const isOfFoodBefore = (foods: NamedFood[], gaps: Gap[], at: number) => {
  const [said, ...others] = gaps[at + 1] ?? [];
  if (said && !others.length) {
    const { unit } = said;
    const [before, next] = [foods[at]!, foods[at + 1]!];
    if (weightOf(said)) return gaps[at + 2]!.length > 0 || !isWeightOfNext(before, next, said);
    if (unit && isHadBy(before.food, unit) && !isHadBy(next.food, unit)) return true;
    // "Almonds 10 idli"
    if (isMereNumber([said]) && unusual(next, said) > unusual(before, said) + SURELY) return true;
  }
  const uncounted = foods.findIndex(({ food }, place) => place >= at && !isCounted(food));
  return uncounted > at && gaps.slice(at + 1, uncounted + 1).every(isMereNumber);
};

/** "Curd 1 bowl rice 1 bowl ghee", and not "roti 1 katori dal 1 bowl rice": whether all measures suit what stands before them. */
const areOfFoodsBefore = (foods: NamedFood[], gaps: Gap[]) => {
  const between = gaps.slice(1, -1);
  if (between.length < 2 || between.some((gap) => gap.length !== 1)) return false;
  const unsuited = (first: number) =>
    between.reduce((sum, [said], at) => {
      const named = foods[first + at]!;
      const isHad = weightOf(said!) || !said!.unit || isHadBy(named.food, said!.unit);
      return sum + unusual(named, said!) + (isHad ? 0 : SURELY);
    }, 0);
  return unsuited(0) < unsuited(1) + LIKELIER;
};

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
  // "Puri 4 aloo sabzi", "oats 50 g milk 200 ml banana": who begins so has measured what stands before.
  if (!isBehind && !gaps[0]!.length) {
    if (areOfFoodsBefore(foods, gaps)) gaps.splice(0, gaps.length, ...gaps.slice(1), []);
    else for (let at = 0; isOfFoodBefore(foods, gaps, at); at += 1) gaps.splice(at, 2, gaps[at + 1]!, []);
  }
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
