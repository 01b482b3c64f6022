import type { MealType } from '../../../api/nutrition/mealLogs';
import type { MealPlan } from '../../../api/nutrition/mealPlans';
import { defaultDay, planDays } from './planDays';

const meal = (id: string, dayNumber: number, mealType: MealType, calories = 400) => ({
  id,
  dayNumber,
  mealType,
  recipeId: id,
  recipeName: id,
  calories,
  proteinG: 20,
  setByCoach: false,
  note: null,
});

const plan = (createdAt: Date, items: MealPlan['items'] = []): MealPlan => ({
  status: 'generated',
  createdAt: createdAt.toISOString(),
  durationDays: 7,
  rationale: null,
  managedByCoach: false,
  items,
});

test.each([
  ['made today', new Date(2026, 2, 10, 7), '2026-03-10', 1],
  ['made late in the evening, three dates ago', new Date(2026, 2, 7, 23, 50), '2026-03-10', 4],
  ['on its last day', new Date(2026, 2, 4, 9), '2026-03-10', 7],
  ['over since yesterday', new Date(2026, 2, 3, 9), '2026-03-10', 1],
  ['over a night on which clocks may change', new Date(2026, 2, 7, 0, 10), '2026-03-09', 3],
])('a plan %s opens with its day', (_, createdAt, today, day) => {
  expect(defaultDay(planDays(plan(createdAt)), today)).toBe(day);
});

test('meals stand in the order of the day, two of one kind as the server sent them', () => {
  const items = [
    meal('dal', 1, 'dinner', 500),
    meal('rice', 1, 'lunch', 300),
    meal('kadhi', 1, 'lunch', 250),
    meal('poha', 1, 'breakfast', 350),
    meal('idli', 2, 'breakfast'),
  ];
  const [first, second, third] = planDays(plan(new Date(2026, 1, 27, 8), items));
  expect(first?.meals.map(({ id }) => id)).toEqual(['poha', 'rice', 'kadhi', 'dal']);
  expect(first?.calories).toBe(1400);
  expect(second?.meals.map(({ id }) => id)).toEqual(['idli']);
  expect(third).toEqual({ number: 3, date: '2026-03-01', meals: [], calories: 0 });
});
