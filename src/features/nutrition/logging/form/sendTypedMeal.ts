import type { QueryClient } from '@tanstack/react-query';
import { isRefusal } from '../../../../api/http/errors';
import { logMeal, type MealLog, updateMealLog } from '../../../../api/nutrition/mealLogs';
import { createSavedMeal, savedMealsQuery } from '../../../../api/nutrition/savedMeals';
import { clearOwnedDraft, type DraftOwner, readOwnedDraft, writeOwnedDraft } from '../../../../auth/drafts';
import { createSerialQueue } from '../../../../lib/createSerialQueue';
import { logAndRefresh } from '../../logAndRefresh';
import { draftsToStore, type MealDraft, parseDrafts } from './mealDraft';
import { typedMeal } from './mealForm';

export type MealToSend = {
  draft: MealDraft;
  /** Keeps it among the saved meals as well. */
  isSaved: boolean;
  owner: DraftOwner | null;
};

const enqueue = createSerialQueue();

/** Changes the stored drafts, and gives whether the phone has them. */
const changeDrafts = (owner: DraftOwner, change: (drafts: MealDraft[]) => MealDraft[]) =>
  enqueue(async () => {
    const drafts = change(parseDrafts(await readOwnedDraft('meal', owner)));
    if (drafts.length) return writeOwnedDraft('meal', owner, draftsToStore(drafts));
    await clearOwnedDraft('meal', owner);
    return false;
  });

/**
 * For a meal that was deleted. Its draft may still be there, where only the answer was lost: by its key the server would take
 * it for the one that is gone, and log nothing.
 */
export const forgetKeys = (owner: DraftOwner, { mealType, name, calories }: MealLog) =>
  changeDrafts(owner, (drafts) =>
    drafts.map((draft) => {
      const sent = typedMeal(draft.mealType, draft);
      const isDeleted = sent.mealType === mealType && sent.name === name && sent.calories === calories;
      return isDeleted ? { ...draft, key: undefined } : draft;
    }),
  );

/** A correction changes the meal that the server may have by now. Asked again by the same key, it tells which one that is. */
const logDraft = async (draft: MealDraft): Promise<MealLog> => {
  const meal = typedMeal(draft.mealType, draft);
  try {
    if (draft.corrects) return await updateMealLog((await logDraft(draft.corrects)).id, meal, draft.key);
  } catch (error) {
    // It was refused, or is deleted by now.
    if (!isRefusal(error)) throw error;
  }
  // Sent again tomorrow, today's dinner is still today's.
  return logMeal({ ...meal, loggedAt: draft.attemptedAt ?? undefined }, draft.key);
};

/** Of any screen: one that opens meanwhile must not take a meal on its way for one that failed. */
let lastSend: Promise<unknown> = Promise.resolve();

/**
 * Logs a meal that was typed. It is on the phone before it leaves, so that neither a dead connection nor the end of
 * the app can lose it, and stays there until the server has it.
 */
export const sendTypedMeal = (
  toSend: MealToSend,
  cache: QueryClient,
  onStored: (isStored: boolean) => void,
): Promise<void> => {
  const send = async () => {
    const { draft, owner, isSaved } = toSend;
    // A meal that the member corrects keeps the time at which it was first sent.
    const isOther = ({ attemptedAt }: MealDraft) => attemptedAt !== draft.attemptedAt;
    // Other meals may wait for a better connection as well.
    if (owner) onStored(await changeDrafts(owner, (drafts) => [draft, ...drafts.filter(isOther)]));
    await logDraft(draft);
    if (owner) await changeDrafts(owner, (drafts) => drafts.filter(isOther));
    if (isSaved) {
      const { mealType, ...kept } = typedMeal(draft.mealType, draft);
      createSavedMeal(kept)
        .catch(() => {}) // the meal is logged all the same
        .finally(() => cache.invalidateQueries({ queryKey: savedMealsQuery().queryKey }));
    }
  };
  const sent = logAndRefresh(cache, send);
  lastSend = Promise.allSettled([lastSend, sent]);
  return sent;
};

/** The member's meal that the server may not have, once it is clear that it isn't on its way. */
export const unsentMeal = async (owner: DraftOwner) => {
  await lastSend;
  return parseDrafts(await readOwnedDraft('meal', owner))[0] ?? null;
};
