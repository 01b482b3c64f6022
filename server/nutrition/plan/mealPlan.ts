import { randomUUID } from 'node:crypto';
import type { Macros } from '../../../src/api/nutrition/mealLogs';
import type { MealPlan } from '../../../src/api/nutrition/mealPlans';
import { fullNameOf } from '../../content/professionalList';
import type { Db } from '../../store/database';
import type { StoredMealPlan } from '../../store/nutrition';
import { eaterOf } from '../diet';
import { PLAN_DAYS, type PlannedDish, planMeals } from './planMeals';
import { reasonsForPlan } from './planReasons';
import { suitableItems } from './suitableItems';

const coachOf = (db: Db, memberId: string) => {
  const coach = db.mealCoaches.find({ memberId });
  return {
    managedByCoach: coach !== undefined,
    coach: coach ? { fullName: fullNameOf(coach.professionalId) } : null,
  };
};

export const currentMealPlan = (db: Db, memberId: string): MealPlan | null => {
  const plan = db.mealPlans.find({ memberId });
  if (!plan) return null;
  const items = suitableItems(db, memberId);
  const hasToldDiet = Boolean(db.assessments.find({ memberId })?.dietType);
  return {
    status: 'generated',
    createdAt: plan.createdAt,
    durationDays: plan.durationDays,
    rationale: reasonsForPlan({ eater: eaterOf(db, memberId), hasToldDiet, items }),
    ...coachOf(db, memberId),
    items: items.map(({ memberId: _, recipe, ...item }) => ({
      ...item,
      recipeName: recipe.name,
      calories: recipe.calories,
      proteinG: recipe.proteinG,
    })),
  };
};

const keepPlan = (db: Db, plan: StoredMealPlan, dishes: PlannedDish[]) => {
  const { memberId } = plan;
  db.transaction(() => {
    db.mealPlans.remove({ memberId });
    db.mealPlanItems.remove({ memberId });
    db.mealPlans.insert(plan);
    for (const { recipe, ...dish } of dishes) {
      db.mealPlanItems.insert({
        id: randomUUID(),
        memberId,
        ...dish,
        recipeId: recipe.id,
        setByCoach: false,
      });
    }
  });
};

/** Puts a new plan in force, and says whether there is one; otherwise the former stays. */
export const renewMealPlan = (db: Db, memberId: string, targets: Macros, createdAt: string) => {
  const former = new Set(db.mealPlanItems.list({ memberId }).map(({ recipeId }) => recipeId));
  const dishes = planMeals({ eater: eaterOf(db, memberId), targets, former, random: Math.random });
  if (!dishes) return false;
  keepPlan(db, { memberId, createdAt, durationDays: PLAN_DAYS }, dishes);
  return true;
};
