import { type Eater, eaterOf } from '../../../nutrition/diet';
import type { Asker } from '../../asker';
import { whetherItSays } from '../../question';

const isMeatless = whetherItSays({
  english: 'veg, vegetarian, vegeterian, eggless, meatless',
  hindi: 'shakahari',
});
const isMeaty = whetherItSays({ english: 'non veg, nonveg, non vegetarian' });

/** Who asks for something vegetarian gets it, whatever else they eat. */
export const eaterWhoAsks = ({ db, member, question }: Asker): Eater => {
  const eater = eaterOf(db, member().id);
  const wantsVegetarian = isMeatless(question) && !isMeaty(question);
  const eatsMore = !['Vegan', 'Jain'].includes(eater.diet);
  return wantsVegetarian && eatsMore ? { ...eater, diet: 'Vegetarian' } : eater;
};
