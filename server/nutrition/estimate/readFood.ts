import type { NamedFood } from './foodNames';
import { type Measure, weighed } from './portions';

export type ReadFood = { named: NamedFood; measure: Measure };
/** Its calories are the member's own; perhaps nobody else knows the food. */
type CountedFood = { name: string; calories: number };
export type AnyFood = ReadFood | CountedFood;

export const isEmpty = (measure: Measure) => !Object.keys(measure).length;

export const nameOf = (food: AnyFood) =>
  'named' in food ? (food.named.as ?? food.named.food.name) : food.name;

export const isSameFood = (food: AnyFood, { named }: ReadFood) =>
  'named' in food && food.named.food.id === named.food.id;

export const gramsOf = ({ named, measure }: ReadFood) => weighed(named.food, measure)?.grams ?? 0;

export const energyOf = (food: ReadFood) => gramsOf(food) * food.named.food.per100g.calories;

/** A part of what was said, however that was measured. */
export const partOf = (food: AnyFood, share: number): AnyFood => {
  if (!('named' in food)) return { ...food, calories: Math.round(food.calories * share) };
  const all = weighed(food.named.food, food.measure);
  if (!all) return food;
  const { amount, unit, grams } = all;
  return { ...food, measure: { amount: amount * share, unit, grams: grams * share } };
};
