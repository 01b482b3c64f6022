import { vegetables } from '../../content/foods/ingredients/vegetables';
import { NEVER_ALONE } from '../../content/foods/kinds';
import type { Part } from './chunks';
import type { Food } from './foodTable';
import { CONTAINERS, isItsGroup, MEATS } from './joinedFoods';
import { isCounted, isDrink, isSpooned, weightOf } from './portions';
import { type AnyFood, gramsOf, isEmpty, nameOf, type ReadFood } from './readFood';

/** In the name of a toast nobody says which bread it was. */
const ALIKE = [
  ['bread', 'brownBread', 'bagel'],
  ['milk', 'fullCreamMilk', 'skimmedMilk'],
];

/** Of a food that a dish is made of, in what was eaten of the dish. */
const gramsIn = (eaten: ReadFood, food: Food) => {
  const { from = {}, makes = 1 } = eaten.named.food.dish ?? {};
  const ids = ALIKE.find((group) => group.includes(food.id)) ?? [food.id];
  const inIt = Object.entries(from).reduce((sum, [id, grams]) => (ids.includes(id) ? sum + grams : sum), 0);
  return inIt && (inIt / makes) * gramsOf(eaten);
};

/** Of a porridge it is the milk, of a dal no ghee. */
const MAIN_SHARE = 0.15;

/**
 * "2 eggs" of a bread omelette, "1 tbsp peanut butter" of a peanut butter toast, the milk of a shake. Boiled eggs would
 * be others, and so is ghee on a dal.
 */
const isPartOf = ({ named: { food, as = food.name } }: ReadFood, dish: AnyFood): dish is ReadFood => {
  const grams = 'named' in dish && gramsIn(dish, food);
  if (!grams) return false;
  if (isCounted(food)) return !/boiled|fried/i.test(as);
  if (!dish.named.or && grams > gramsOf(dish) * MAIN_SHARE) return true;
  return isDrink(dish.named.food) || nameOf(dish).toLowerCase().includes(food.name.toLowerCase());
};

/** What they are made of says less than their own name; with "sweets" it's the other way round. */
const KEPT = ['fruitSalad', 'iceCream'];

/** "Chicken biryani, 2 pieces of chicken", "fruit bowl, papaya and banana" */
const isInName = (told: ReadFood, dish: AnyFood) => {
  const as = told.named.as?.toLowerCase() ?? '';
  // "Tomato omelette with besan"
  if (isEmpty(told.measure) && NEVER_ALONE.some((id) => id === told.named.food.id)) return true;
  if (MEATS.has(as)) return nameOf(dish).toLowerCase().startsWith(`${as} `);
  if (!isEmpty(told.measure) || !('named' in dish)) return false;
  const { from = {} } = dish.named.food.dish ?? {};
  // "90 g rice with vegetables", "30 g mixed nuts (almonds, cashews)", but not "50 g raw quinoa with veggies"
  const isWeighed = !!weightOf(dish.measure) && !/\b(?:raw|uncooked|dry)\b/i.test(nameOf(dish));
  // "Dalia with vegetables"
  const isOfVegetables =
    /^(?:vegetables|veggies)$/.test(as) && (isWeighed || Object.keys(from).some((id) => id in vegetables));
  const isKept = isWeighed || KEPT.includes(dish.named.food.id);
  return isOfVegetables || (isKept && isItsGroup(dish.named, told.named));
};

/** "1 glass milk with bournvita" is a glass of bournvita. */
const isStirredInto = (told: ReadFood, drink: AnyFood): drink is ReadFood =>
  'named' in drink &&
  isEmpty(told.measure) &&
  isDrink(told.named.food) &&
  isDrink(drink.named.food) &&
  isPartOf(drink, told);

const MOST_APART = 0.3;

/** "One set dosa plate, three dosas" */
const isCountOf = ({ named, measure }: ReadFood, dish: AnyFood): dish is ReadFood => {
  if (!('named' in dish) || !isCounted(dish.named.food) || gramsIn(dish, named.food)) return false;
  if (measure.unit || !measure.amount) return false;
  const [called, as] = [nameOf(dish).toLowerCase(), named.as?.toLowerCase()];
  const isPlate = dish.measure.unit === 'plate' || dish.measure.unit === 'serving';
  return (isPlate && called === as) || ((isPlate || isEmpty(dish.measure)) && called.endsWith(` ${as}`));
};

/**
 * What is in a dish and named again was eaten once: only what is more than that was had beside it. In a list, "chai, milk"
 * are two.
 */
export const addTold = (foods: AnyFood[], told: ReadFood, isListed = false): AnyFood[] => {
  // "100 g milk tea, 200 g milk": who weighs both has weighed nothing twice.
  const last = foods.at(-1);
  const isApart = isListed || (last && 'named' in last && weightOf(last.measure));
  // "Cut fruits: apple 80 g", "a box of sweets, ate two kaju barfi"
  const group = foods.findIndex((dish) => 'named' in dish && isItsGroup(dish.named, told.named));
  const isOfGroup = group >= 0 && !weightOf((foods[group] as ReadFood).measure);
  if (isApart && weightOf(told.measure) && !isOfGroup) return [...foods, told];
  if (foods.some((dish) => isInName(told, dish))) return foods;
  if (group >= 0) return [...foods.toSpliced(group, 1), told];
  const counted = foods.findIndex((dish) => isCountOf(told, dish));
  if (counted >= 0) return foods.with(counted, { ...(foods[counted] as ReadFood), measure: told.measure });
  if (last && !isListed && isStirredInto(told, last)) return foods.with(-1, { ...last, named: told.named });
  const at = foods.findIndex((dish) => isPartOf(told, dish));
  const dish = foods[at] as ReadFood | undefined;
  if (!dish || (isListed && isEmpty(told.measure))) return [...foods, told];
  if (isEmpty(told.measure)) return foods;
  const { food } = told.named;
  const inIt = gramsIn(dish, food);
  const said = gramsOf(told);
  if (said > inIt * (1 + MOST_APART)) {
    return [...foods, { ...told, measure: { amount: Math.round(said - inIt), unit: 'g' } }];
  }
  // "Egg curry, one egg only"
  const isLess = food.id === 'egg' && said < inIt * (1 - MOST_APART) && isEmpty(dish.measure);
  const amount = ((dish.named.food.usual ?? 1) * said) / inIt;
  return isLess ? foods.with(at, { ...dish, measure: { amount } }) : foods;
};

/** "2 eggs", "2 slices sourdough" */
const isMeasured = (before: Part[]) => {
  const [second, last] = before.slice(-2);
  return !!last && ('amount' in last || ('unit' in last && !!second && 'amount' in second));
};

/** "Tea 1 cup sugar 1 tsp": nobody has a cup of sugar. */
const isContainer = (part: Part) => 'unit' in part && CONTAINERS.includes(part.unit);

/** "Bread omelette 2 eggs 2 slices": from where on a chunk tells what is in its dish. */
export const toldFrom = (parts: Part[]) => {
  const first = parts.find((part) => 'food' in part);
  const at = parts.findIndex(
    (part, place) =>
      'food' in part &&
      part !== first &&
      isMeasured(parts.slice(0, place)) &&
      !(isSpooned(part.food.food) && isContainer(parts[place - 1]!)) &&
      isPartOf({ named: part.food, measure: {} }, { named: first!.food, measure: {} }),
  );
  if (at < 0) return parts.length;
  return 'amount' in parts[at - 1]! ? at - 1 : at - 2;
};

const isKindOf = ({ named: { food, as = food.name } }: ReadFood, sort: ReadFood) => {
  if (food.id === sort.named.food.id) return true;
  const words = nameOf(sort).toLowerCase().split(' ');
  return isCounted(food) && isCounted(sort.named.food) && words.includes(as.toLowerCase());
};

/** "Litti chokha, 3 litti" names the litti twice, and so does "3 ghee litti". */
export const namedOnce = (foods: AnyFood[]) =>
  foods.filter((food, at) => {
    if (!('named' in food) || !isEmpty(food.measure)) return true;
    return !foods.some(
      (other, place) =>
        'named' in other &&
        ((place < at && other.named.food.id === food.named.food.id) ||
          (!isEmpty(other.measure) && isKindOf(food, other))),
    );
  });
