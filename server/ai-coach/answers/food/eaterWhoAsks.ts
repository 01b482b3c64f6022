import { type Diet, type Eater, eaterOf } from '../../../nutrition/diet';
import type { Asker } from '../../asker';
import { whetherItSays } from '../../question';

const isMeaty = whetherItSays({ english: 'non veg, nonveg, non vegetarian' });

/** The strictest first. Whoever eats no onion and garlic is offered what Jains eat. */
const DIETS: [Diet, ReturnType<typeof whetherItSays>][] = [
  [
    'Jain',
    whetherItSays({
      english: 'jain, onion garlic, garlic onion, satvik, sattvic, satwik',
      hindi: 'pyaz lehsun, lehsun pyaz',
    }),
  ],
  ['Vegan', whetherItSays({ english: 'vegan' })],
  [
    'Vegetarian',
    whetherItSays({
      english: 'veg, vegetarian, vegeterian, eggless, meatless, no egg, without egg, without meat, no meat',
      hindi: 'shakahari',
    }),
  ],
];
const isDairyFree = whetherItSays({ english: 'vegan, lactose, dairy' });

/** Who asks for something vegetarian gets it, whatever else they eat. */
export const eaterWhoAsks = ({ db, member, question, eater: settled }: Asker): Eater => {
  const eater = settled ?? eaterOf(db, member().id);
  const named = DIETS.find(([, isNamed]) => isNamed(question))?.[0];
  const rank = (diet: Diet) => DIETS.findIndex(([each]) => each === diet);
  const isStricter =
    named &&
    !(named === 'Vegetarian' && isMeaty(question)) &&
    (rank(eater.diet) < 0 || rank(named) < rank(eater.diet));
  return {
    ...eater,
    diet: isStricter ? named : eater.diet,
    allergies: isDairyFree(question) ? [...eater.allergies, 'Dairy'] : eater.allergies,
  };
};
