import type { Macros } from '../src/api/mealLogs';
import type { MealPlan } from '../src/api/mealPlans';
import { area } from './frame/area';
import { eaterOf } from './nutrition/diet';
import { refuseIfMealsCoached } from './nutrition/mealCoach';
import { currentMealPlan, renewMealPlan } from './nutrition/mealPlan';
import { reasonForNoPlan } from './nutrition/planReasons';
import { targetsOf } from './nutrition/targets';

/** For members of whom too little is known; the app shows them the same energy. */
const GENERAL: Macros = { calories: 2000, proteinG: 80, carbsG: 275, fatG: 65 };

export const mealPlans = area('/nutrition/meal-plans', ({ get, post, member, today, db, clock }) => {
  get('/current', () => ({ mealPlan: currentMealPlan(db, member().id) }));

  post('/generate', (): MealPlan => {
    const memberId = member().id;
    refuseIfMealsCoached(db, memberId);
    const targets = targetsOf(db, memberId, today(member())) ?? GENERAL;
    const createdAt = clock.now().toISOString();
    if (renewMealPlan(db, memberId, targets, createdAt)) return currentMealPlan(db, memberId)!;
    return {
      status: 'failed',
      failureReason: reasonForNoPlan(eaterOf(db, memberId), targets.calories),
      createdAt,
      durationDays: 0,
      rationale: null,
      managedByCoach: false,
      coach: null,
      items: [],
    };
  });
});
