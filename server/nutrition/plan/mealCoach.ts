import { randomUUID } from 'node:crypto';
import { noticeLinks } from '../../coaching/notices';
import { fullNameOf } from '../../content/professionalList';
import { HttpError } from '../../frame/httpErrors';
import type { Db } from '../../store/database';
import type { StoredPlanItem } from '../../store/nutrition';
import { suitableItems } from './suitableItems';

/** Before the member changes the plan without their coach. */
export const refuseIfMealsCoached = (db: Db, memberId: string) => {
  const coach = db.mealCoaches.find({ memberId });
  if (!coach) return;
  const message = `${fullNameOf(coach.professionalId)} manages your meal plan. Ask your coach to change it.`;
  throw new HttpError(409, 'coach_manages_meal_plan', message);
};

/** Puts a coach in charge of the member's meals, in place of whoever was. */
export const beginCoachingMeals = (db: Db, memberId: string, professionalId: string) => {
  const former = db.mealCoaches.find({ memberId });
  if (former?.professionalId === professionalId) return;
  if (former) endCoachingMeals(db, memberId, former.professionalId);
  // The coach begins with what the member has seen.
  const seen = new Map(suitableItems(db, memberId).map(({ id, recipeId }) => [id, recipeId]));
  for (const { id } of db.mealPlanItems.list({ memberId })) {
    const recipeId = seen.get(id);
    if (recipeId) db.mealPlanItems.update({ memberId, id }, { recipeId });
    else db.mealPlanItems.remove({ memberId, id });
  }
  db.mealCoaches.insert({ memberId, professionalId });
};

/** The dishes stay, but nobody speaks for them any more. */
export const endCoachingMeals = (db: Db, memberId: string, professionalId: string) => {
  const coach = { memberId, professionalId };
  if (db.mealCoaches.remove(coach)) {
    db.mealPlanItems.update({ memberId, setByCoach: true }, { setByCoach: false, note: null });
  }
  if (db.coachTargets.remove(coach)) {
    db.notifications.remove({ memberId, kind: 'coach', deepLink: noticeLinks.mealTargets });
  }
};

type Dish = Pick<StoredPlanItem, 'dayNumber' | 'mealType' | 'recipeId' | 'note'>;

/** The coach's dish takes the place of everything that was planned for that meal. */
export const setPlannedDish = (db: Db, memberId: string, dish: Dish) => {
  const { dayNumber, mealType } = dish;
  db.transaction(() => {
    db.mealPlanItems.remove({ memberId, dayNumber, mealType });
    db.mealPlanItems.insert({ id: randomUUID(), memberId, ...dish, setByCoach: true });
  });
};
