import type { Answer } from '../../asker';
import { hear, whetherItSays } from '../../question';
import { asksOfManyDays } from '../time/askedOf';
import { overTime } from '../time/overTime';
import { stretchMeant } from '../time/stretchMeant';
import { mealsWith } from './foodFigures';
import { foodMeant } from './namedFood';

const asksWhen = whetherItSays({ english: 'when, last', hindi: 'kab' });
const asksForFigures = whetherItSays({ english: 'calorie, cal, kcal, protein, carb, fat' });
/** For a question that was already read. */
const LATEST = hear('last', 'last');

/** When or how often there was the food that a question names: of calories, only those of all meals together are known. */
export const whenEaten: Answer = (asker) => {
  const food = foodMeant(asker);
  if (!food || asksForFigures(asker.question)) return undefined;
  const meals = mealsWith(asker, food);
  if (asksOfManyDays(asker)) return overTime(asker, meals);
  return asksWhen(asker.question) && !stretchMeant(asker)
    ? overTime({ ...asker, question: LATEST }, meals)
    : undefined;
};
