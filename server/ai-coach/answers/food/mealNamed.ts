import type { MealType } from '../../../../src/api/nutrition/mealLogs';
import type { Asker } from '../../asker';
import { whetherItSays } from '../../question';

const MEALS: [MealType, ReturnType<typeof whetherItSays>][] = [
  ['breakfast', whetherItSays({ english: 'breakfast', hindi: 'nashta, naashta, subah' })],
  ['lunch', whetherItSays({ english: 'lunch, tiffin', hindi: 'dopahar' })],
  ['dinner', whetherItSays({ english: 'dinner, supper, night, tonight', hindi: 'raat' })],
  ['snack', whetherItSays({ english: 'snack, evening', hindi: 'shaam' })],
];

export const mealNamed = ({ question }: Asker) => MEALS.find(([, isNamed]) => isNamed(question))?.[0];
