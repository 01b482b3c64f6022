import { randomUUID } from 'node:crypto';
import type { Macros } from '../../../src/api/nutrition/mealLogs';
import type { MealPlan } from '../../../src/api/nutrition/mealPlans';
import { fullNameOf } from '../../content/professionalList';
import type { Db } from '../../store/database';
import type { StoredMealPlan, StoredPlanItem } from '../../store/nutrition';
import { type Eater, eaterOf, suits } from '../diet';
import { recipeById } from '../recipeBook';
import { PLAN_DAYS, type PlannedDish, planMeals } from './planMeals';
import { reasonsForPlan } from './planReasons';
import { replacementFor } from './replaceDish';

const coachOf = (db: Db, memberId: string) => {
  const coach = db.mealCoaches.find({ memberId });
  return {
    managedByCoach: coach !== undefined,
    coach: coach ? { fullName: fullNameOf(coach.professionalId) } : null,
  };
};

const withRecipes = (items: StoredPlanItem[]) =>
  items.flatMap((item) => {
    const recipe = recipeById(item.recipeId);
    return recipe ? [{ ...item, recipe }] : [];
  });

/**
 * Answers change after a plan was made. What a member no longer eats is exchanged before anybody sees it; nobody
 * but the coach chooses dishes for a plan that a coach manages.
 */
const keepSuitable = (db: Db, memberId: string, eater: Eater) => {
  const { managedByCoach } = coachOf(db, memberId);
  for (const item of withRecipes(db.mealPlanItems.list({ memberId }))) {
    if (suits(item.recipe, eater)) continue;
    const own = { memberId, id: item.id };
    const planned = withRecipes(db.mealPlanItems.list({ memberId }));
    const other = managedByCoach ? undefined : replacementFor(item, planned, eater);
    if (other) db.mealPlanItems.update(own, { recipeId: other.id, setByCoach: false, note: null });
    else db.mealPlanItems.remove(own);
  }
};

export const currentMealPlan = (db: Db, memberId: string): MealPlan | null => {
  const plan = db.mealPlans.find({ memberId });
  if (!plan) return null;
  const eater = eaterOf(db, memberId);
  db.transaction(() => keepSuitable(db, memberId, eater));
  const items = withRecipes(db.mealPlanItems.list({ memberId }));
  const hasToldDiet = Boolean(db.assessments.find({ memberId })?.dietType);
  return {
    status: 'generated',
    createdAt: plan.createdAt,
    durationDays: plan.durationDays,
    rationale: reasonsForPlan({ eater, hasToldDiet, calories: plan.calories, items }),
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
  keepPlan(db, { memberId, createdAt, durationDays: PLAN_DAYS, calories: targets.calories }, dishes);
  return true;
};
