import type { FoodEstimateItem, Micros } from '../../src/api/foodEstimates';
import type { NutritionDaySummary } from '../../src/api/nutritionSummary';

const toHundredth = (value: number) => Math.round(value * 100) / 100;

/** Fibre, vitamins and minerals of several meals; what no food tells about is unknown, not none. */
export const nutrientsOf = (meals: FoodEstimateItem[][]): NonNullable<NutritionDaySummary['nutrients']> => {
  const micros: Micros = {};
  for (const item of meals.flat()) {
    for (const [name, amount] of Object.entries(item.micros ?? {}))
      micros[name] = (micros[name] ?? 0) + amount;
  }
  const fibers = meals.flat().flatMap(({ fiberG }) => fiberG ?? []);
  const tells = ({ fiberG, micros: known }: FoodEstimateItem) =>
    fiberG !== undefined || Object.keys(known ?? {}).length > 0;
  return {
    fiberG: fibers.length ? toHundredth(fibers.reduce((sum, fiberG) => sum + fiberG, 0)) : null,
    micros: Object.keys(micros).length
      ? Object.fromEntries(Object.entries(micros).map(([name, amount]) => [name, toHundredth(amount)]))
      : null,
    mealsWithNutrients: meals.filter((items) => items.some(tells)).length,
  };
};
