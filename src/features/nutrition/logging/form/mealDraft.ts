import type { MealType } from '../../../../api/nutrition/mealLogs';
import { newId } from '../../../../lib/newId';
import { clock } from '../../../../platform/clock';
import { MEAL_TYPES } from '../../mealTypes';
import type { MealForm } from './mealForm';

/** A typed meal that the server may not have, with the time at which it was first sent. */
export type MealDraft = MealForm & {
  mealType: MealType;
  attemptedAt: string | null;
  /** By it the server knows the meal when it is sent again. */
  key?: string;
  /** What the member sent before they corrected it: the server may have that, too. */
  corrects?: MealDraft;
};

const TEXTS = ['name', 'calories', 'protein', 'carbs', 'fat'] as const;

/** Tells whether two drafts say the same, whenever they were sent. */
export const draftSnapshot = (draft: MealForm & { mealType: MealType }) =>
  JSON.stringify([draft.mealType, ...TEXTS.map((field) => draft[field])]);

/** What to send of a typed meal: the server may have it from an earlier attempt, however the member comes to send it again. */
export const draftToSend = (
  typed: MealForm & { mealType: MealType },
  sentBefore: MealDraft | null,
): MealDraft => {
  const attemptedAt = sentBefore ? sentBefore.attemptedAt : clock.now().toISOString();
  const draft = { ...typed, attemptedAt, key: newId() };
  if (!sentBefore?.key) return draft;
  if (draftSnapshot(sentBefore) === draftSnapshot(typed)) return sentBefore;
  // Another food, or the same for another meal, may have been eaten beside it: both are to stay.
  const isCorrected = sentBefore.name === typed.name && sentBefore.mealType === typed.mealType;
  return isCorrected ? { ...draft, corrects: sentBefore } : draft;
};

const isTime = (value: unknown): value is string =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value));

/** A draft as it comes from the phone's store, which an earlier version of the app may have written. */
export const parseDraft = (stored: unknown): MealDraft | null => {
  if (typeof stored !== 'object' || stored === null) return null;
  const { mealType, attemptedAt, key, corrects, others, ...texts } = stored as Record<string, unknown>;
  const meal = MEAL_TYPES.find((known) => known === mealType);
  if (!meal || !TEXTS.every((field) => typeof texts[field] === 'string')) return null;
  const former = parseDraft(corrects);
  return {
    ...(texts as MealForm),
    mealType: meal,
    attemptedAt: isTime(attemptedAt) ? attemptedAt : null,
    ...(typeof key === 'string' && { key }),
    ...(former && { corrects: former }),
  };
};

/** A draft with those of other meals that the server may not have either: the one sent last stands first. */
export const parseDrafts = (stored: unknown): MealDraft[] => {
  const latest = parseDraft(stored);
  if (!latest) return [];
  const { others } = stored as { others?: unknown };
  return [latest, ...(Array.isArray(others) ? others.flatMap((other) => parseDraft(other) ?? []) : [])];
};

export const draftsToStore = ([latest, ...others]: MealDraft[]) =>
  latest && (others.length ? { ...latest, others } : latest);
