import type { MealPlan } from '../../src/api/nutrition/mealPlans';
import { area } from '../frame/area';
import { isGrowing, traineeOf } from '../training/workout/trainee';
import { eaterOf } from './diet';
import { refuseIfMealsCoached } from './plan/mealCoach';
import { currentMealPlan, renewMealPlan } from './plan/mealPlan';
import { reasonForNoPlan } from './plan/planReasons';
import { GENERAL, targetsOf } from './targets';

const STILL_GROWING =
  "We can't work out what somebody needs who is still growing. Please ask a doctor or a dietitian.";

export const mealPlans = area('/nutrition/meal-plans', ({ get, post, member, today, db, clock }) => {
  get('/current', () => ({ mealPlan: currentMealPlan(db, member().id) }));

  post('/generate', (): MealPlan => {
    const memberId = member().id;
    refuseIfMealsCoached(db, memberId);
    const date = today(member());
    const ownTargets = targetsOf(db, memberId, date);
    const isUnknown = !ownTargets && isGrowing(traineeOf(db, memberId, date));
    const targets = ownTargets ?? GENERAL;
    const createdAt = clock.now().toISOString();
    if (!isUnknown && renewMealPlan(db, memberId, targets, createdAt)) return currentMealPlan(db, memberId)!;
    return {
      status: 'failed',
      failureReason: isUnknown ? STILL_GROWING : reasonForNoPlan(eaterOf(db, memberId), targets.calories),
      createdAt,
      durationDays: 0,
      rationale: null,
      managedByCoach: false,
      coach: null,
      items: [],
    };
  });
});
