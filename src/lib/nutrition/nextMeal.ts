export const MEALS_OF_DAY = ['breakfast', 'lunch', 'snack', 'dinner'] as const;

type Meal = (typeof MEALS_OF_DAY)[number];

/** The meal for which it is time, by the local hour. */
export const mealOfHour = (hour: number): Meal => {
  if (hour < 10) return 'breakfast';
  if (hour < 14) return 'lunch';
  return hour < 17 ? 'snack' : 'dinner';
};

/** The meal of the hour, or the next main one if that was eaten; after the last one a snack at most. */
export const nextMeal = (hour: number, eaten: readonly { mealType: Meal }[]): Meal => {
  const isOpen = (meal: Meal) => !eaten.some(({ mealType }) => mealType === meal);
  const byHour = mealOfHour(hour);
  if (isOpen(byHour)) return byHour;
  const later = MEALS_OF_DAY.slice(MEALS_OF_DAY.indexOf(byHour) + 1);
  return later.find((meal) => meal !== 'snack' && isOpen(meal)) ?? 'snack';
};
