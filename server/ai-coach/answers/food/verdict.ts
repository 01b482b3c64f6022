import type { FoodEstimateItem } from '../../../../src/api/nutrition/foodEstimates';
import type { FoodId } from '../../../content/foodList';
import { totalOf } from '../../../nutrition/estimate/estimate';
import type { Food } from '../../../nutrition/estimate/foodTable';
import { isSweet } from '../../../nutrition/estimate/portions';
import type { Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { joinSayings, type Saying, say } from '../../say';
import { suitedFoods } from './suitedFoods';

/** Sweet by themselves, and not by what is stirred in. */
const SWEETS: FoodId[] = [
  'sugar',
  'jaggery',
  'honey',
  'cola',
  'energyDrink',
  'fruitJuice',
  'iceCream',
  'milkChocolate',
  'chocolateBar',
  'hazelnutChocolate',
  'toffee',
  'condensedMilk',
  'glucoseBiscuit',
  'creamBiscuit',
];
const DRINKS_WITH_ALCOHOL: FoodId[] = ['beer', 'wine', 'spirits', 'breezer'];

/** For each 100 g. */
const HARDLY_ANY_KCAL = 25;
const FEW_KCAL = 80;
const NUTS_FIBRE_G = 6;
/** Of the calories. */
const MUCH_PROTEIN = 0.16;
const MUCH_FAT = 0.32;

const isOneOf = (ids: FoodId[]) => (food: Food) => (ids as string[]).includes(food.id);

const byWhatItHolds = (asker: Asker, foods: Food[], items: FoodEstimateItem[]): Saying => {
  const { calories, proteinG, fatG } = totalOf(items);
  const grams = items.reduce((sum, item) => sum + item.grams, 0);
  const in100g = (figure: number) => (figure / grams) * 100;
  const fibre = in100g(items.reduce((sum, { fiberG = 0 }) => sum + fiberG, 0));
  const hasMuchFat = (fatG * 9) / calories >= MUCH_FAT;
  if (foods.some(isOneOf(DRINKS_WITH_ALCOHOL))) {
    return say`Better seldom, and not much: alcohol has many calories, and you sleep and recover worse after it.`;
  }
  if (foods.some((food) => isSweet(food) || isOneOf(SWEETS)(food))) {
    return say`Now and then, and a small portion: it has much sugar and fills you only for a short time.`;
  }
  if (in100g(calories) < HARDLY_ANY_KCAL) return say`Yes, gladly: it has hardly any calories.`;
  if ((proteinG * 4) / calories >= MUCH_PROTEIN) {
    return hasMuchFat && in100g(calories) > FEW_KCAL
      ? say`Yes: it has much protein. It also has much fat, so keep to a usual portion.`
      : say`Yes, it is a good choice: it has much protein for its calories.`;
  }
  if (hasMuchFat) {
    return fibre >= NUTS_FIBRE_G
      ? say`Yes, a small portion: it has good things in it, but many calories.`
      : say`Now and then, yes, but not every day: it has much fat and little protein.`;
  }
  if (in100g(calories) < FEW_KCAL) return say`Yes, it is light, and fine every day.`;
  return say`Yes, in a usual portion. Have something with more protein beside it, such as ${suitedFoods(asker, { dalTadka: 'dal', curd: 'curd' })}.`;
};

const asksAboutNight = createPhraseMatcher({
  english: 'night, late, before bed, before sleep',
  hindi: 'raat, sone se pehle',
});
const asksAboutWeight = createPhraseMatcher({
  english: 'lose weight, weight loss, fat loss, diet, fattening, fat',
  hindi: 'wajan, vajan, mota, moti, patla, patli',
});

/** Whether it is good to eat: what members want to know before any figure. */
export const verdictOn = (asker: Asker, foods: Food[], items: FoodEstimateItem[]): Saying =>
  joinSayings(
    byWhatItHolds(asker, foods, items),
    asksAboutNight(asker.question) &&
      say`The hour makes no difference, only how much you eat in the whole day.`,
    asksAboutWeight(asker.question) && say`No food alone makes you gain or lose weight: the whole day does.`,
  );
