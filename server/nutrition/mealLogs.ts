import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { MealLog } from '../../src/api/nutrition/mealLogs';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { memberCalendar } from '../frame/memberCalendar';
import { queryInteger } from '../frame/schemas';
import { knownRecipe } from './recipes';
import { newMeal, typedMeal } from './schemas';

export const mealLogs = area('/meal-logs', ({ get, post, patch, del, member, today, db, clock }) => {
  get('/today', () => ({
    items: db.mealLogs.between(member().id, ...memberCalendar(member()).spanOf(today(member()))),
  }));

  const toFigures = (meal: v.InferOutput<typeof newMeal>) => {
    if (!('recipeId' in meal)) return { ...meal, source: 'manual' as const };
    const { name, calories, proteinG, carbsG, fatG } = knownRecipe(meal.recipeId);
    return { name: meal.name ?? name, calories, proteinG, carbsG, fatG, source: 'recipe' as const };
  };

  post('/', { body: newMeal }, ({ body }) => {
    const { name, calories, proteinG, carbsG, fatG, source } = toFigures(body);
    const now = clock.now().toISOString();
    const sentAt = 'loggedAt' in body ? body.loggedAt : undefined;
    const log: MealLog = {
      id: randomUUID(),
      name,
      mealType: body.mealType,
      calories,
      proteinG: proteinG ?? null,
      carbsG: carbsG ?? null,
      fatG: fatG ?? null,
      // A phone's clock may be ahead.
      loggedAt: sentAt && sentAt < now ? sentAt : now,
      source,
    };
    db.mealLogs.insert({ memberId: member().id, ...log });
    return log;
  });

  patch('/:mealLogId', { body: v.partial(typedMeal) }, ({ params, body }) => {
    const own = { memberId: member().id, id: params.mealLogId };
    db.mealLogs.update(own, body);
    const found = db.mealLogs.find(own);
    if (!found) throw notFound("We couldn't find that meal.");
    const { memberId, items, ...log } = found;
    return log satisfies MealLog;
  });

  del('/:mealLogId', ({ params }) => {
    const gone = db.mealLogs.remove({ memberId: member().id, id: params.mealLogId });
    if (!gone) throw notFound("We couldn't find that meal.");
  });

  const query = v.object({ limit: v.optional(queryInteger(1, 50), '6') });
  get('/recent-foods', { query }, ({ query: { limit } }) => ({
    items: db.mealLogs.recentFoods(member().id, limit),
  }));
});
