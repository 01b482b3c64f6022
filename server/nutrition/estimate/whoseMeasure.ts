import { asWeighed } from './asWeighed';
import type { NamedFood } from './foodNames';
import type { Food } from './foodTable';
import type { Gap } from './joinedFoods';
import { isCounted, isDrink, isSpooned, type Measure, weightOf } from './portions';
import { gramsOf } from './readFood';
import type { SpokenUnit } from './spokenWords';

export const isMereNumber = ([measure, ...others]: Gap) =>
  measure?.amount !== undefined &&
  (!measure.unit || measure.unit === 'piece') &&
  !measure.isArticle &&
  !measure.size &&
  !others.length;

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
  return unusual(before, said) > unusual(next, said) + SURELY;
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

/**
 * "Curd 1 bowl rice 1 bowl ghee", and not "roti 1 katori dal 1 bowl rice": whether all measures suit what stands before them. A mere
 * number, as in "tea 2 toast 2 egg", suits most foods.
 */
const areOfFoodsBefore = (foods: NamedFood[], gaps: Gap[]) => {
  const between = gaps.slice(1, -1);
  if (between.length < 2 || between.some((gap) => gap.length !== 1 || isMereNumber(gap))) return false;
  const unsuited = (first: number) =>
    between.reduce((sum, [said], at) => {
      const named = foods[first + at]!;
      const isHad = weightOf(said!) || !said!.unit || isHadBy(named.food, said!.unit);
      return sum + unusual(named, said!) + (isHad ? 0 : SURELY);
    }, 0);
  return unsuited(0) < unsuited(1) + LIKELIER;
};

/** "Puri 4 aloo sabzi", "oats 50 g milk 200 ml banana": who begins so has measured what stands before. */
export const toFoodsBefore = (foods: NamedFood[], gaps: Gap[]) => {
  if (areOfFoodsBefore(foods, gaps)) gaps.splice(0, gaps.length, ...gaps.slice(1), []);
  else for (let at = 0; isOfFoodBefore(foods, gaps, at); at += 1) gaps.splice(at, 2, gaps[at + 1]!, []);
};
