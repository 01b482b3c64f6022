import type { FoodEstimateItem } from '../../src/api/nutrition/foodEstimates';
import type { NutritionDaySummary } from '../../src/api/nutrition/nutritionSummary';
import { roundToHundredths } from '../../src/lib/roundToHundredths';

/** Fibre, vitamins and minerals of several meals; what no food tells about is unknown, not none. */
export const nutrientsOf = (meals: FoodEstimateItem[][]): NonNullable<NutritionDaySummary['nutrients']> => {
  // Members' phones name them: an object has names of its own, such as "constructor".
  const micros = new Map<string, number>();
  for (const item of meals.flat()) {
    for (const [name, amount] of Object.entries(item.micros ?? {}))
      micros.set(name, (micros.get(name) ?? 0) + amount);
  }
  const fibers = meals.flat().flatMap(({ fiberG }) => fiberG ?? []);
  const tells = ({ fiberG, micros: known }: FoodEstimateItem) =>
    fiberG !== undefined || Object.keys(known ?? {}).length > 0;
  return {
    fiberG: fibers.length ? roundToHundredths(fibers.reduce((sum, fiberG) => sum + fiberG, 0)) : null,
    micros: micros.size
      ? Object.fromEntries([...micros].map(([name, amount]) => [name, roundToHundredths(amount)]))
      : null,
    mealsWithNutrients: meals.filter((items) => items.some(tells)).length,
  };
};
