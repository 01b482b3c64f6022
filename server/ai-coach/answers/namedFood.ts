import { eaterOf, isSafeFor } from '../../nutrition/diet';
import { itemOf, namesOf, totalOf } from '../../nutrition/estimate/estimate';
import { readLine } from '../../nutrition/estimate/readLine';
import type { Answer } from '../asker';
import { type Fact, restingOn, say, together } from '../say';
import { eatenToday } from './eatenToday';

/** Protein is a powder too, and not what is meant here. */
const ITS_FIGURES = /\bprot(?:ei|ie|i|e)ne?s?\b/gi;

/** The figures of the foods that a question names, as logging them would give. */
export const namedFood: Answer = (asker) => {
  const { db, member, question } = asker;
  const eater = eaterOf(db, member().id);
  const foods = readLine(question.text.replace(ITS_FIGURES, ' ')).foods.filter((food) => 'named' in food);
  if (!foods.length) return undefined;
  const unsafe = foods.find(({ named }) => !isSafeFor(named.food, eater));
  if (unsafe) {
    const food: Fact = { kind: 'allergy', label: 'Not safe for you', value: unsafe.named.food.name };
    return say`${food} contains something that you told us you can't tolerate, so please leave it out.`;
  }
  const items = foods.flatMap(({ named, measure }) => itemOf(named, measure, eater) ?? []);
  if (!items.length) return undefined;
  const { calories, proteinG } = totalOf(items);
  const { hasMeals, caloriesLeft, protein } = eatenToday(asker);
  const food: Fact = { kind: 'food', label: 'Food', value: namesOf(items) };
  const grams = items.reduce((sum, item) => sum + item.grams, 0);
  const portion: Fact = { kind: 'food_portion', label: 'Portion', value: `${grams} g` };
  const energy: Fact = { kind: 'food_calories', label: 'Calories in it', value: `${calories} kcal` };
  const itsProtein: Fact = { kind: 'food_protein', label: 'Protein in it', value: `${proteinG} g` };
  const left: Fact = { kind: 'calories_left', label: 'Calories left today', value: `${caloriesLeft} kcal` };
  return together(
    say`${food} (${portion}): about ${energy} and ${itsProtein} of protein.`,
    hasMeals && !!caloriesLeft && together(say`You have ${left} left today.`, restingOn(protein)),
  );
};
