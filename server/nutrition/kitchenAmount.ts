import type { Ingredient } from '../content/foods/ingredient';

const QUARTERS = ['', '¼', '½', '¾'];
const MOST_SPOONS = 4.5;

/** In quarters, as cooks measure; of more than one in halves. */
const inQuarters = (amount: number) => {
  const parts = amount > 1 ? 2 : 4;
  const rounded = Math.max(0.25, Math.round(amount * parts) / parts);
  const whole = Math.floor(rounded);
  return `${whole || ''}${QUARTERS[(rounded - whole) * 4]}`;
};

/** What a cook without scales can do with it, and the weight wherever one is used. */
export const kitchenAmount = ({ units, origin }: Ingredient, grams: number) => {
  // Sold and cut by weight.
  if (origin === 'meat' || origin === 'fish') return `${grams} g`;
  const [[unit, weight] = ['g', 1]] = Object.entries(units);
  if (unit === 'piece' || unit === 'slice') {
    // Nobody halves a clove or an almond.
    if (weight < 10) return `${Math.max(1, Math.round(grams / weight))}`;
    if (grams >= weight * 0.2) return `${inQuarters(grams / weight)} (${grams} g)`;
  }
  const tsp = units.tsp ?? (units.tbsp ?? 0) / 3;
  const tbsp = units.tbsp ?? tsp * 3;
  if (tsp && grams < tsp * 0.09) return 'a pinch';
  // A quarter would be up to twice the salt.
  if (tsp && grams < tsp * 0.19) return '⅛ tsp';
  if (tsp && grams < tbsp * 0.9) return `${inQuarters(grams / tsp)} tsp`;
  if (tbsp && grams < tbsp * MOST_SPOONS) return `${inQuarters(grams / tbsp)} tbsp`;
  if (units.ml) return `${grams} ml`;
  return units.katori ? `${grams} g (${inQuarters(grams / units.katori)} katori)` : `${grams} g`;
};
