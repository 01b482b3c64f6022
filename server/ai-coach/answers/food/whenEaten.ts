import type { AnswerHandler } from '../../asker';
import { createPhraseMatcher, parseQuestion } from '../../question';
import { asksOfManyDays } from '../time/askedOf';
import { tellOverTime } from '../time/tellOverTime';
import { timeRangeNamed } from '../time/timeRangeNamed';
import { mealsWith } from './foodFigures';
import { foodMeant } from './namedFood';

const asksWhen = createPhraseMatcher({ english: 'when, last', hindi: 'kab' });
const asksForFigures = createPhraseMatcher({ english: 'calorie, cal, kcal, protein, carb, fat' });
/** For a question that was already read. */
const LATEST = parseQuestion('last', 'last');

/** When or how often there was the food that a question names: of calories, only those of all meals together are known. */
export const whenEaten: AnswerHandler = (asker) => {
  const food = foodMeant(asker);
  if (!food || asksForFigures(asker.question)) return undefined;
  const meals = mealsWith(asker, food);
  if (asksOfManyDays(asker)) return tellOverTime(asker, meals);
  return asksWhen(asker.question) && !timeRangeNamed(asker)
    ? tellOverTime({ ...asker, question: LATEST }, meals)
    : undefined;
};
