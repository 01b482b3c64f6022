import type { FoodId } from '../../../content/foodList';
import { eaterOf, suits } from '../../../nutrition/diet';
import { foodById } from '../../../nutrition/estimate/foodTable';
import type { Asker } from '../../asker';
import { plain, type Saying } from '../../say';

/** Foods for a fixed sentence, without those that the member doesn't eat or tolerate. */
export const suitedFoods = ({ db, member }: Asker, foods: Partial<Record<FoodId, string>>): Saying => {
  const eater = eaterOf(db, member().id);
  const names = Object.entries(foods)
    .filter(([id]) => suits(foodById(id as FoodId), eater))
    .map(([, name]) => name);
  return plain(names.length > 1 ? `${names.slice(0, -1).join(', ')} or ${names.at(-1)}` : names.join(''));
};
