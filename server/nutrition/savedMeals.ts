import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { SavedMeal } from '../../src/api/nutrition/savedMeals';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { typedMeal } from './schemas';

export const savedMeals = area('/saved-meals', ({ get, post, del, member, db }) => {
  const all = () => db.savedMeals.latestFirst(member().id);

  get('/', () => ({ items: all() }));

  post('/', { body: v.omit(typedMeal, ['mealType']) }, ({ body }): SavedMeal => {
    // The app knows a saved meal by nothing else, and writes names as the member did.
    const isSame = ({ name, calories }: SavedMeal) =>
      name.toLowerCase() === body.name.toLowerCase() && calories === body.calories;
    const known = all().find(isSame);
    if (known) return known;
    const { name, calories, proteinG = 0, carbsG = 0, fatG = 0 } = body;
    const meal = { id: randomUUID(), name, calories, proteinG, carbsG, fatG };
    db.savedMeals.insert({ memberId: member().id, ...meal });
    return meal;
  });

  del('/:savedMealId', ({ params }) => {
    const gone = db.savedMeals.remove({ memberId: member().id, id: params.savedMealId });
    if (!gone) throw notFound("We couldn't find that meal.");
  });
});
