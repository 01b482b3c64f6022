import { OFTEN_WEIGHED_DRY } from '../../content/foods/unsureWords';
import type { NamedFood } from './foodNames';
import { foodById } from './foodTable';
import { isInGrams, type Measure, weightOf } from './portions';

/** What somebody means who has weighed it: "40 g oats" are dry ones, "150 g chicken" has no gravy. */
export const asWeighed = (named: NamedFood, measure: Measure): NamedFood => {
  const { unit, grams } = measure;
  // "A packet of 70 g" is as it was sold.
  const isAsSold = unit === 'packet' && grams !== undefined;
  const isWeighed = unit === 'g' || unit === 'kg' || isAsSold || isInGrams(named.food, measure);
  const called = named.as?.toLowerCase() ?? '';
  const found = OFTEN_WEIGHED_DRY.find(
    ({ food, called: only }) => food === named.food.id && (!only || only.split(', ').includes(called)),
  );
  if (!found || !isWeighed || /boiled|cooked|steamed/.test(called)) return named;
  const dry = foodById(found.dry);
  if (found.dryUpTo) return (weightOf(measure) ?? measure.amount!) > found.dryUpTo ? named : { food: dry };
  const food = found.cooked ? foodById(found.cooked) : named.food;
  return { food, or: { food: dry, question: 'Weighed cooked or uncooked?' } };
};
