import type { MealLog } from '../../../../src/api/nutrition/mealLogs';
import { eaterOf } from '../../../nutrition/diet';
import { estimateText } from '../../../nutrition/estimate/estimate';
import type { Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, plainSaying, type Saying, say } from '../../say';
import { rounded, smallNutrientNamed } from './nutrients';

const isNeverKnown = createPhraseMatcher({
  english: 'salt, sodium, sugar, cholesterol',
  hindi: 'namak, cheeni, shakkar',
});
/** Of the calories: with fewer meals that are understood, a figure would mislead. */
const LEAST_KNOWN = 0.6;

/** What meals hold beside calories, protein, carbs and fat can only be guessed from their names. */
export const notInTheLog = (asker: Asker, meals: readonly MealLog[], day: string): Saying | undefined => {
  const { db, member, question } = asker;
  const nutrient = smallNutrientNamed(question);
  if (!nutrient) {
    return isNeverKnown(question)
      ? say`I can't tell that: your log only keeps calories, protein, carbs and fat.`
      : undefined;
  }
  const eater = eaterOf(db, member().id);
  let [amount, known, all] = [0, 0, 0];
  for (const { name, calories } of meals) {
    all += calories;
    const estimate = estimateText(name, eater);
    const inIt = (estimate.isKnown && estimate.items) || [];
    const sum = inIt.reduce((total, item) => total + (nutrient.of(item) ?? Number.NaN), 0);
    if (!estimate.isKnown || !inIt.length || Number.isNaN(sum) || !estimate.totals.calories) continue;
    // The member may have had more or less of it than is usual.
    amount += (sum * calories) / estimate.totals.calories;
    known += calories;
  }
  if (!known || known < all * LEAST_KNOWN) {
    return say`I can't tell your ${plainSaying(nutrient.name)}: your log only keeps calories, protein, carbs and fat, and I don't know enough of these meals.`;
  }
  const value = fact(
    'nutrient_then',
    `In your meals: ${nutrient.name}`,
    `${rounded(amount)} ${nutrient.unit}`,
  );
  return say`About ${value} of ${plainSaying(nutrient.name)} ${plainSaying(day)}, guessed from the names of your meals: your log doesn't keep it.`;
};
