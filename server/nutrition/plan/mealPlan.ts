import { randomUUID } from 'node:crypto';
import type { Macros } from '../../../src/api/nutrition/mealLogs';
import type { MealPlan } from '../../../src/api/nutrition/mealPlans';
import { fullNameOf } from '../../content/professionalList';
import type { Db } from '../../store/database';
import type { StoredMealPlan } from '../../store/nutrition';
import { isGrowing, traineeOf } from '../../training/workout/trainee';
import { eaterOf } from '../diet';
import { targetsOf, targetsOfMeals } from '../targets';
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

/** What somebody needs who still grows, only a coach can tell. */
export const mayPlanMeals = (db: Db, memberId: string, today: string) =>
  !isGrowing(traineeOf(db, memberId, today)) || targetsOf(db, memberId, today) !== null;

/** One that was made for a grown-up is gone as soon as the member turns out to be younger. */
export const currentMealPlan = (db: Db, memberId: string, today: string): MealPlan | null => {
  const plan = db.mealPlans.find({ memberId });
  const coach = coachOf(db, memberId);
  if (!plan || !(coach.managedByCoach || mayPlanMeals(db, memberId, today))) return null;
  const items = suitableItems(db, memberId);
  const hasToldDiet = Boolean(db.assessments.find({ memberId })?.dietType);
  const isIncomplete = coach.managedByCoach && items.length < db.mealPlanItems.list({ memberId }).length;
  const targetKcal = coach.managedByCoach ? null : targetsOfMeals(db, memberId, today).calories;
  return {
    status: 'generated',
    createdAt: plan.createdAt,
    durationDays: plan.durationDays,
    rationale: reasonsForPlan({ eater: eaterOf(db, memberId), hasToldDiet, targetKcal, items, isIncomplete }),
    ...coach,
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
