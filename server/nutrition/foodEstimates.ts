import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { FoodEstimate } from '../../src/api/nutrition/foodEstimates';
import type { MealLog } from '../../src/api/nutrition/mealLogs';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { area } from '../frame/area';
import { addMinutes } from '../frame/clock';
import { HttpError, invalidFields, notFound } from '../frame/httpErrors';
import { text } from '../frame/schemas';
import { eaterOf } from './diet';
import { type Estimate, estimateIngredient, estimateText, namesOf, totalOf } from './estimate/estimate';
import { guessMeal } from './estimate/guessMeal';
import { isPicture } from './estimate/isPicture';
import { confirmation, mealType } from './schemas';

/** The app tells an estimate from a photo by these very words. */
const PHOTO = 'Meal photo';
const NOTHING_SUITS = "This server can't see photos. Describe the meal in a line instead.";

const HABIT_DAYS = 60;
/** Nobody comes back to an estimate after that. */
const KEPT_DAYS = 30;

const description = v.pipe(
  v.string(),
  v.trim(),
  v.nonEmpty('Describe what you ate.'),
  v.maxLength(MAX_TEXT_LENGTH.mealDescription, 'Describe it in fewer words.'),
);
const request = v.object({
  mealType,
  description: v.optional(description),
  imageDataUrl: v.optional(text(MAX_TEXT_LENGTH.mealPhoto)),
});

export const foodEstimates = area('/food-estimates', ({ post, member, db, clock }) => {
  const daysAgo = (days: number) => addMinutes(clock.now(), -days * 24 * 60).toISOString();
  /** Of what somebody typed, nothing is ruled out by a diet that they haven't told. */
  const eater = () => eaterOf(db, member().id, 'Non-Vegetarian');

  /** The picture is looked at no further than to say whether it is one, and kept nowhere. */
  const estimatePhoto = (imageDataUrl: string, meal: MealLog['mealType']): Estimate => {
    if (!isPicture(imageDataUrl)) throw invalidFields({ imageDataUrl: ["This photo can't be read."] });
    const { id } = member();
    const names = db.mealLogs.namesAt(id, meal, daysAgo(HABIT_DAYS));
    const items = guessMeal(meal, names, eaterOf(db, id));
    if (!items.length) return { isKnown: false, reason: NOTHING_SUITS };
    return { isKnown: true, name: namesOf(items), items, totals: totalOf(items) };
  };

  post('/', { body: request }, ({ body }): FoodEstimate => {
    const { imageDataUrl, description: text } = body;
    if (!imageDataUrl && !text) throw invalidFields({ description: ['Describe what you ate.'] });
    const estimate = imageDataUrl ? estimatePhoto(imageDataUrl, body.mealType) : estimateText(text!, eater());
    const known = {
      id: randomUUID(),
      mealType: body.mealType,
      description: imageDataUrl ? PHOTO : text!,
      createdAt: clock.now().toISOString(),
    };
    if (!estimate.isKnown) {
      return { ...known, status: 'insufficient_context', failureReason: estimate.reason };
    }
    const { name, items, totals } = estimate;
    const memberId = member().id;
    const figures = { proteinG: null, carbsG: null, fatG: null, ...totals };
    db.foodEstimates.removeBefore(memberId, daysAgo(KEPT_DAYS));
    db.foodEstimates.insert({ memberId, ...known, name, ...figures, items });
    return { ...known, status: 'estimated', failureReason: null, name, ...figures, ...(items && { items }) };
  });

  post('/ingredient', { body: v.object({ description }) }, ({ body }) => {
    const item = estimateIngredient(body.description, eater());
    if (!item) {
      const message =
        "We couldn't tell what food that is. Name it with an amount, or enter the numbers yourself.";
      throw new HttpError(422, 'ingredient_not_recognised', message);
    }
    return { item: { ...item, added: 'ai' as const } };
  });

  post('/:estimateId/confirm', { body: confirmation }, ({ params, body }): MealLog => {
    const own = { memberId: member().id, id: params.estimateId };
    const estimate = db.foodEstimates.find(own);
    if (!estimate) throw notFound('This estimate is no longer there. Please make a new one.');
    const meal = {
      name: body.name ?? estimate.name ?? estimate.description,
      calories: body.calories ?? estimate.calories,
      proteinG: body.proteinG ?? estimate.proteinG,
      carbsG: body.carbsG ?? estimate.carbsG,
      fatG: body.fatG ?? estimate.fatG,
      items: body.items ?? estimate.items?.map(({ alt, ...item }) => item) ?? null,
    };
    // The answer to an earlier confirmation may have been lost.
    if (db.mealLogs.find(own)) db.mealLogs.update(own, meal);
    else {
      const loggedAt = clock.now().toISOString();
      db.mealLogs.insert({ ...own, ...meal, mealType: estimate.mealType, loggedAt, source: 'ai_estimate' });
    }
    const { memberId, items, ...log } = db.mealLogs.find(own)!;
    return log;
  });
});
