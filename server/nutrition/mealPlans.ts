import type { MealPlan } from '../../src/api/nutrition/mealPlans';
import { area } from '../frame/area';
import { eaterOf } from './diet';
import { refuseIfMealsCoached } from './plan/mealCoach';
import { currentMealPlan, mayPlanMeals, renewMealPlan } from './plan/mealPlan';
import { reasonForNoPlan } from './plan/planReasons';
import { targetsOfMeals } from './targets';

const STILL_GROWING =
  "We can't work out what somebody needs who is still growing. Please ask a doctor or a dietitian.";

export const mealPlans = area('/nutrition/meal-plans', ({ get, post, member, today, db, clock }) => {
  get('/current', () => ({ mealPlan: currentMealPlan(db, member().id, today(member())) }));

  post('/generate', (): MealPlan => {
    const memberId = member().id;
    refuseIfMealsCoached(db, memberId);
    const date = today(member());
    const mayPlan = mayPlanMeals(db, memberId, date);
    const targets = targetsOfMeals(db, memberId, date);
    const createdAt = clock.now().toISOString();
    if (mayPlan && renewMealPlan(db, memberId, targets, createdAt))
      return currentMealPlan(db, memberId, date)!;
    return {
      status: 'failed',
      failureReason: mayPlan ? reasonForNoPlan(eaterOf(db, memberId), targets.calories) : STILL_GROWING,
      createdAt,
      durationDays: 0,
      rationale: null,
      managedByCoach: false,
      coach: null,
      items: [],
    };
  });
});
