import type { MealLog, MealType, TypedMeal } from '../../../../api/mealLogs';
import { MEAL_TYPES } from '../../mealTypes';
import type { MealForm } from './mealForm';

/** A typed meal that the server may not have, with the time at which it was first sent. */
export type MealDraft = MealForm & { mealType: MealType; attemptedAt: string | null };

const TEXTS = ['name', 'calories', 'protein', 'carbs', 'fat'] as const;

/** Tells whether two drafts say the same, whenever they were sent. */
export const draftSnapshot = (draft: MealForm & { mealType: MealType }) =>
  JSON.stringify([draft.mealType, ...TEXTS.map((field) => draft[field])]);

/** A draft as it comes from the phone's store, which an earlier version of the app may have written. */
export const parseDraft = (stored: unknown): MealDraft | null => {
  if (typeof stored !== 'object' || stored === null) return null;
  const { mealType, attemptedAt, ...texts } = stored as Record<string, unknown>;
  const meal = MEAL_TYPES.find((known) => known === mealType);
  if (!meal || !TEXTS.every((field) => typeof texts[field] === 'string')) return null;
  const time = typeof attemptedAt === 'string' && !Number.isNaN(Date.parse(attemptedAt)) ? attemptedAt : null;
  return { ...(texts as MealForm), mealType: meal, attemptedAt: time };
};

const EARLIEST_MS = -60_000;
const LATEST_MS = 540_000;

/** Whether a logged meal is the one that was sent at that time. The clocks of phone and server may differ. */
export const isSentMeal = (log: MealLog, meal: TypedMeal, attemptedAt: string) => {
  const after = Date.parse(log.loggedAt) - Date.parse(attemptedAt);
  return (
    log.name === meal.name &&
    log.calories === meal.calories &&
    log.mealType === meal.mealType &&
    after >= EARLIEST_MS &&
    after <= LATEST_MS
  );
};
