import type { FoodEstimateItem } from '../../../../src/api/nutrition/foodEstimates';
import type { Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { plainSaying, type Saying, say } from '../../say';

const asksForProtein = createPhraseMatcher({ english: 'protein, muscle' });
const asksForLight = createPhraseMatcher({
  english: 'light, lighter, lightest, calorie, calories, less, fewer, heavy, heavier, fattening',
  hindi: 'halka, halki, kam, bhari',
});

/** A smaller difference is none: another cook would turn it round. */
const TELLING = 1.15;

/** Which of several foods is better for what the member wants of it. */
export const comparisonOf = ({ question }: Asker, items: FoodEstimateItem[]): Saying => {
  const [worth, praise]: [(item: FoodEstimateItem) => number, string] = asksForProtein(question)
    ? [({ proteinG }) => proteinG, 'has more protein']
    : asksForLight(question)
      ? [({ calories }) => 1 / Math.max(1, calories), 'has fewer calories']
      : [
          ({ proteinG, calories }) => proteinG / Math.max(1, calories),
          'gives you more protein for its calories',
        ];
  const [best, next] = items.toSorted((one, other) => worth(other) - worth(one));
  return worth(best!) >= worth(next!) * TELLING
    ? say`${plainSaying(best!.name)} ${plainSaying(praise)}.`
    : say`There is little between them, so take what you like.`;
};
