import type { CoachingRelationship } from '../../../api/coaching/relationships';
import type { MealPlan } from '../../../api/nutrition/mealPlans';
import { pendingNutritionRequest, requestLook } from './pendingNutritionRequest';
import { plannedMealsToday } from './plannedMeals';

const plan = {
  status: 'generated',
  createdAt: new Date(2026, 2, 7, 23, 59).toISOString(),
  durationDays: 7,
  items: [1, 2, 2, 7, 8].map((dayNumber, index) => ({ id: String(index), dayNumber, mealType: 'lunch' })),
} as MealPlan;

test.each([
  ['before it was made', new Date(2026, 2, 6, 12), undefined],
  ['on the day it was made', new Date(2026, 2, 7, 8), ['0']],
  // The clocks go forward that night.
  ['a minute later, on the next day', new Date(2026, 2, 8, 0, 1), ['1', '2']],
  ['on its last day', new Date(2026, 2, 13, 23), ['3']],
  ['after its last day', new Date(2026, 2, 14, 0), undefined],
])('a plan has the meals of its day %s', (_, now, ids) => {
  expect(plannedMealsToday(plan, now).lunch?.map(({ id }) => id)).toEqual(ids);
});

test('a plan that could not be made has no meals', () => {
  const now = new Date(plan.createdAt);
  expect(plannedMealsToday({ ...plan, status: 'failed' }, now)).toEqual({});
  expect(plannedMealsToday(null, now)).toEqual({});
});

const request = (change: Partial<CoachingRelationship>) =>
  ({
    serviceType: 'nutrition',
    status: 'requested',
    stuck: false,
    createdAt: '2026-03-01T10:00:00Z',
    ...change,
  }) as CoachingRelationship;

test('the latest request to a nutrition coach is pending until coaching starts or is off', () => {
  const latest = request({ status: 'offered', createdAt: '2026-03-02T10:00:00Z' });
  expect(pendingNutritionRequest([request({}), latest, request({})])).toBe(latest);
  const others = [
    request({ serviceType: 'fitness' }),
    request({ status: 'declined' }),
    request({ status: 'active' }),
  ];
  expect(pendingNutritionRequest(others)).toBeNull();
  expect(pendingNutritionRequest(undefined)).toBeNull();
});

test('a request that hangs says so, whatever its status', () => {
  const stuck = pendingNutritionRequest([request({ stuck: true })]);
  expect(requestLook(stuck!)).toMatchObject({
    labelKey: 'coaching.relationship.stuckStatus',
    tone: 'warning',
  });
  expect(requestLook({ ...stuck!, stuck: false })).toMatchObject({
    labelKey: 'coaching.relationship.status.requested',
    tone: 'ai',
  });
});
