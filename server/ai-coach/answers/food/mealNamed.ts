import type { MealType } from '../../../../src/api/nutrition/mealLogs';
import type { Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';

const MEALS: [MealType, ReturnType<typeof createPhraseMatcher>][] = [
  ['breakfast', createPhraseMatcher({ english: 'breakfast', hindi: 'nashta, naashta, subah' })],
  ['lunch', createPhraseMatcher({ english: 'lunch, tiffin', hindi: 'dopahar' })],
  ['dinner', createPhraseMatcher({ english: 'dinner, supper, night, tonight', hindi: 'raat' })],
  ['snack', createPhraseMatcher({ english: 'snack, evening', hindi: 'shaam' })],
];

export const mealNamed = ({ question }: Asker) => MEALS.find(([, isNamed]) => isNamed(question))?.[0];
