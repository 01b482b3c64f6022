import type { FoodEstimateItem, Micros } from '../../../src/api/nutrition/foodEstimates';
import { type PortionUnit, UNIT_GRAMS } from '../../../src/lib/nutrition/portionUnits';
import { roundToHundredths } from '../../../src/lib/roundToHundredths';
import type { IngredientId } from '../../content/ingredientList';
import type { Food } from './foodTable';
import type { SpokenUnit } from './spokenWords';

/** How much somebody said they had, as far as they did. */
export type Measure = {
  amount?: number;
  unit?: SpokenUnit;
  /** Of a big or small one, compared with a usual one. */
  size?: number;
  /** The weight, where it was given beside a household measure. */
  grams?: number;
};

/** In grams; drinks weigh about as much as water. */
const WEIGHTS: Partial<Record<SpokenUnit, number>> = { g: 1, kg: 1000, ml: 1, l: 1000 };

/** In grams, where somebody weighed it or read it on the packet. */
export const weightOf = ({ amount, unit, grams }: Measure) =>
  amount && unit && WEIGHTS[unit] ? amount * WEIGHTS[unit] : grams;

/** Of a light food they hold fewer grams. */
const FILLED = ['katori', 'bowl', 'cup', 'glass', 'tbsp', 'tsp', 'ml'] as const;
const COUNTED: PortionUnit[] = ['piece', 'slice', 'roti'];
/** Nobody eats rice from a teacup. */
const CUP_OF_FOOD = 200;
/** In millilitres. A peg is a small or a large one, of 30 or 60. */
const DRINKS: Partial<Record<SpokenUnit, number>> = { can: 330, peg: 45, shot: 30, ladle: 70 };
/** Of a katori filled with small pieces, half is air. */
const LOOSE = { density: 0.5, largest: 100 };
const HANDFUL_G = 30;
/** In grams: "12 grapes" are counted one by one, though they are mostly had by the katori. */
const SMALL_PIECE = 20;
/** "2 manchurian" are two katori of it, "6 manchurian" are balls. */
const MOST_HELPINGS = 2;
const MOST_DRINKS = 10;
/** So many of what is had by the katori or in twos and threes are grams; of grapes they are grapes. */
const SURELY_GRAMS = 30;
/** Nobody takes ten spoons of ghee. */
const MOST_SPOONS = 10;
/** In 1 g of a sweet, of which a little is less than of a meal. */
const SUGAR_IN_SWEETS = 0.07;
const SUGARS: IngredientId[] = ['sugar', 'jaggery', 'honey', 'condensedMilk'];

export const firstUnitOf = ({ units }: Food) => Object.keys(units)[0] as PortionUnit;

export const isCounted = (food: Food) => COUNTED.includes(firstUnitOf(food));
export const isDrink = (food: Food) => ['glass', 'cup'].includes(firstUnitOf(food));
export const isSpooned = (food: Food) => ['tsp', 'tbsp'].includes(firstUnitOf(food));

/** Light foods fill a katori with fewer grams, and so they do a bowl; a heaped katori is no heaped bowl. */
const densityOf = ({ units }: Food) => {
  const unit = FILLED.find((each) => units[each]);
  if (unit) return Math.min(1, units[unit]! / UNIT_GRAMS[unit]);
  return (units.piece ?? LOOSE.largest) < LOOSE.largest ? LOOSE.density : 1;
};

export const isSweet = ({ dish }: Food) =>
  !!dish && SUGARS.reduce((sum, id) => sum + (dish.from[id] ?? 0), 0) / dish.makes >= SUGAR_IN_SWEETS;

type Portion = { amount: number; unit: PortionUnit; grams: number };

const inGrams = (grams: number): Portion => ({ amount: Math.round(grams), unit: 'g', grams });

const inUnits = (food: Food, amount: number, unit: PortionUnit, size = 1): Portion => {
  const volume = unit === 'cup' && !isDrink(food) ? CUP_OF_FOOD : UNIT_GRAMS[unit]!;
  return { amount, unit, grams: amount * size * (food.units[unit] ?? volume * densityOf(food)) };
};

/** The half plate of an eatery is more than half of the full one. */
const HALF_PLATE = 0.65;
/** A spoon of halwa or rice, beside one of oil. */
const HEAPED = 1.6;
const KATORI_ON_PLATE = 4 / 3;

/** For which the member has to say more. */
const unclear = (food: Food) => inUnits(food, Number.NaN, firstUnitOf(food));

/** "Paneer 50, rice 150, oats 40": as so many pieces or helpings it would be further from what is usual. */
export const isInGrams = (food: Food, { amount = 0, unit, size }: Measure) => {
  if (unit || size || amount < SURELY_GRAMS || isSpooned(food)) return false;
  const own = firstUnitOf(food);
  const usual = inUnits(food, food.usual ?? 1, own).grams;
  const counted = inUnits(food, amount, food.units.piece ? 'piece' : own).grams;
  return Math.abs(Math.log(counted / usual)) > Math.abs(Math.log(amount / usual));
};

/** "2 roti", "dal", "half pizza", "12 grapes", "paneer 150" */
const portionWithoutUnit = (food: Food, said: Measure): Portion => {
  const { amount, size = 1 } = said;
  const own = firstUnitOf(food);
  const { usual = 1, whole, packet } = food;
  // "Large pizza"
  if (amount === undefined && size !== 1 && whole && own === 'slice') return inGrams(size * whole);
  if (amount === undefined) return inUnits(food, size === 1 ? usual : 1, own, size);
  if (isInGrams(food, said)) return inGrams(amount);
  // "2 tandoori chicken" are two pieces, half a one is of a whole.
  const isOfWhole = !isCounted(food) || own === 'slice' || amount < 1;
  if (whole && isOfWhole) return inGrams(amount * size * whole);
  if (isCounted(food)) return inUnits(food, amount, own, size);
  const { piece } = food.units;
  if (piece && amount > (piece <= SMALL_PIECE ? 1 : MOST_HELPINGS))
    return inUnits(food, amount, 'piece', size);
  // "A quarter of rum" is a bottle of that name.
  if (own === 'ml' && amount === 0.25 && packet) return inGrams(packet);
  // "2 whiskeys"
  if (own === 'ml' && amount <= MOST_DRINKS) return inUnits(food, amount * usual, own, size);
  // "Ghee 10"; but "sugar 140" is of the blood.
  if (amount >= (isSpooned(food) ? MOST_SPOONS : SURELY_GRAMS)) {
    return food.id === 'sugar' && amount >= SURELY_GRAMS ? unclear(food) : inGrams(amount);
  }
  // "3 chai" are cups, but "5 upma" may be spoons.
  const isHelping = own === 'katori' || own === 'bowl';
  return isHelping && amount > MOST_HELPINGS ? unclear(food) : inUnits(food, amount, own, size);
};

const portionOf = (food: Food, said: Measure): Portion => {
  const isLittle = said.size !== undefined && said.size < 1;
  const isLittleSweet = isLittle && !said.unit && !isCounted(food) && isSweet(food);
  const measure = isLittleSweet ? { ...said, size: 0.5 } : said;
  const { amount = 1, unit, size = 1 } = measure;
  const own = firstUnitOf(food);
  const { usual = 1, whole, packet } = food;
  switch (unit) {
    case undefined:
      return portionWithoutUnit(food, measure);
    case 'g':
      return inGrams(amount);
    case 'kg':
      return inGrams(amount * 1000);
    case 'ml':
      return inUnits(food, amount, unit);
    case 'l':
      return inUnits(food, amount * 1000, 'ml');
    case 'can':
    case 'peg':
    case 'shot':
    case 'ladle':
      return inUnits(food, amount * size * DRINKS[unit]!, 'ml');
    case 'handful':
      return inGrams(amount * Math.min(HANDFUL_G, 75 * densityOf(food)));
    // Sugar and ghee are taken with a small one.
    case 'spoon':
      if (!isSpooned(food)) return inUnits(food, amount, 'tbsp', size * HEAPED);
      return inUnits(food, amount, own, size);
    case 'whole':
      return whole ? inGrams(amount * size * whole) : inUnits(food, amount * usual, own, size);
    case 'packet':
      return packet ? inPieces(food, amount * size * packet) : inUnits(food, amount * usual, own, size);
    case 'bowl':
      // A small bowl is a katori, and so is one of a sweet.
      if ((isLittle && food.units.katori) || (isSweet(food) && !food.units.bowl))
        return inUnits(food, amount, 'katori');
      return inUnits(food, amount, unit, size);
    case 'cup':
      return inUnits(food, amount, isSweet(food) && !food.units.cup ? 'katori' : unit, size);
    case 'plate': {
      const plates = amount === 0.5 ? HALF_PLATE : amount;
      // Of what is had beside the rice it holds little more than a katori.
      if (own === 'katori') return inUnits(food, plates * Math.max(usual, KATORI_ON_PLATE), own, size);
      if (!isCounted(food)) return inUnits(food, plates, 'bowl', size);
      return inUnits(food, plates * usual, own, size);
    }
    case 'serving':
      return inUnits(food, amount * usual, own, size);
    case 'piece':
    case 'slice':
    case 'roti': {
      // Nobody can tell how much a piece of dal is.
      if (!COUNTED.some((each) => food.units[each])) {
        return said.amount === undefined ? portionWithoutUnit(food, { size }) : unclear(food);
      }
      return inUnits(food, amount, food.units[unit] ? unit : own, size);
    }
    default:
      return inUnits(food, amount, unit, size);
  }
};

/** What is in a packet, which holds some of them or is a part of one. */
const inPieces = ({ units }: Food, grams: number): Portion => {
  const pieces = grams / (units.piece ?? Number.POSITIVE_INFINITY);
  return pieces >= 1 ? { amount: Math.round(pieces), unit: 'piece', grams } : inGrams(grams);
};

/** Null for an amount that nobody eats at once. */
export const weighed = (food: Food, measure: Measure): Portion | null => {
  const portion = portionOf(food, measure);
  const grams = Math.round(measure.grams ?? portion.grams);
  if (!(grams >= 1 && grams <= 5000)) return null;
  // "Rajma 5 (300 g)": five of what, only its weight can tell.
  return portion.amount > 0 ? { ...portion, grams } : inGrams(grams);
};

export const measured = (food: Food, measure: Measure): FoodEstimateItem | null => {
  const portion = weighed(food, measure);
  if (!portion) return null;
  const { amount, unit, grams } = portion;
  const { calories, proteinG, carbsG, fatG, fiberG, micros } = food.per100g;
  const times = grams / 100;
  const item = {
    name: food.name,
    amount: roundToHundredths(amount),
    unit,
    grams,
    calories: Math.round(calories * times),
    proteinG: Math.round(proteinG * times),
    carbsG: Math.round(carbsG * times),
    fatG: Math.round(fatG * times),
    fiberG: roundToHundredths(fiberG * times),
  };
  if (!micros) return item;
  const inIt: Micros = {};
  for (const name in micros) inIt[name] = roundToHundredths(micros[name]! * times);
  return { ...item, micros: inIt };
};
