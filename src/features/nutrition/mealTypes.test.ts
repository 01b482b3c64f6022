import { defaultMealType } from './mealTypes';

test.each([
  [0, 30, 'breakfast'],
  [10, 59, 'breakfast'],
  [11, 0, 'lunch'],
  [15, 59, 'lunch'],
  [16, 0, 'dinner'],
  [20, 59, 'dinner'],
  [21, 0, 'snack'],
])('at %i:%i a meal is %s', (hour, minute, meal) => {
  expect(defaultMealType(new Date(2026, 4, 5, hour, minute))).toBe(meal);
});
