import type { MealPlan } from '../../src/api/nutrition/mealPlans';
import { beginCoachingMeals, setPlannedDish } from '../nutrition/plan/mealCoach';
import type { Event } from './habits';
import type { Life } from './life';

/** Old enough to have a past, and with days left. */
const PLANNED_DAYS_AGO = 3;
const RATINGS = [4, 3, 4, 2];

/** A member without a single whole day behind them finds the screen as everybody does at first. */
export const planMeals = (life: Life, daysAgo: number): Event[] => {
  const { person, phone, services } = life;
  if (daysAgo !== PLANNED_DAYS_AGO || person.joinedDaysAgo <= PLANNED_DAYS_AGO) return [];
  const { mealCoach } = person;

  const make = async () => {
    const { items } = await phone.ask<MealPlan>('POST', '/nutrition/meal-plans/generate');
    const cooked = [...new Set(items.map(({ recipeId }) => recipeId))].slice(0, RATINGS.length);
    for (const [index, recipeId] of cooked.entries()) {
      await phone.ask('PUT', `/recipes/${recipeId}/rating`, { rating: RATINGS[index] });
      if (RATINGS[index]! > 2) await phone.ask('POST', '/saved-recipes', { recipeId });
    }
  };

  const takeOver = () => {
    if (!mealCoach) return;
    const { memberId } = phone;
    beginCoachingMeals(services.db, memberId, mealCoach.professionalId);
    const note = 'Light on the stomach: eat it an hour and a half before your long run.';
    const dish = {
      dayNumber: PLANNED_DAYS_AGO + 1,
      mealType: 'breakfast',
      recipeId: 'idli-sambar',
      note,
    } as const;
    setPlannedDish(services.db, memberId, dish);
  };

  return [
    { hour: 19, act: make },
    { hour: 19.5, act: takeOver },
  ];
};
