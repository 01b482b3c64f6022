import type { FoodId } from '../../../content/foodList';
import { formatList } from '../../../frame/formatList';
import { suitsEater } from '../../../nutrition/diet';
import { foodById } from '../../../nutrition/estimate/foodTable';
import type { Asker } from '../../asker';
import { plainSaying, type Saying } from '../../say';
import { eaterOfAsker } from './eaterOfAsker';
import { turnedDown } from './suitedRecipes';

/** Foods for a fixed sentence, without those that the member doesn't eat or tolerate, or doesn't want now. */
export const suitedFoods = (asker: Asker, foods: Partial<Record<FoodId, string>>): Saying => {
  const eater = eaterOfAsker(asker);
  const unwanted = turnedDown(asker);
  const names = Object.entries(foods)
    .filter(([id]) => suitsEater(foodById(id as FoodId), eater) && !unwanted.includes(id))
    .map(([, name]) => name);
  return plainSaying(formatList(names, 'or'));
};
