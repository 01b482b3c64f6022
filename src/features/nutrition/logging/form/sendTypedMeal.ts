import type { QueryClient } from '@tanstack/react-query';
import { fetchTodayMealLogs, logMeal } from '../../../../api/mealLogs';
import { createSavedMeal, savedMealsQuery } from '../../../../api/savedMeals';
import { clearOwnedDraft, type DraftOwner, readOwnedDraft, writeOwnedDraft } from '../../../../auth/drafts';
import { withinTime } from '../../../../auth/withinTime';
import { refreshAfterLog } from '../../refreshAfterLog';
import { isSentMeal, type MealDraft, parseDraft } from './mealDraft';
import { typedMeal } from './mealForm';

export type MealToSend = {
  draft: MealDraft & { attemptedAt: string };
  isRetry: boolean;
  /** Keeps it among the saved meals as well. */
  isSaved: boolean;
  owner: DraftOwner | null;
};

const LONGEST_LOOK_MS = 60_000;

const isThere = async ({ draft }: MealToSend) => {
  const logs = await withinTime(LONGEST_LOOK_MS, fetchTodayMealLogs()).catch(() => []);
  const meal = typedMeal(draft.mealType, draft);
  return logs.some((log) => isSentMeal(log, meal, draft.attemptedAt));
};

/** Another meal that isn't sent yet may have taken the draft's place. */
const forgetDraft = async (owner: DraftOwner, { attemptedAt }: MealDraft) => {
  const stored = parseDraft(await readOwnedDraft('meal', owner));
  if (stored?.attemptedAt === attemptedAt) await clearOwnedDraft('meal', owner);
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
    const { draft, owner, isRetry, isSaved } = toSend;
    if (owner) onStored(await writeOwnedDraft('meal', owner, draft));
    const meal = typedMeal(draft.mealType, draft);
    if (!(isRetry && (await isThere(toSend)))) await logMeal(meal);
    if (owner) await forgetDraft(owner, draft);
    if (isSaved) {
      const { mealType, ...kept } = meal;
      createSavedMeal(kept)
        .catch(() => {}) // the meal is logged all the same
        .finally(() => cache.invalidateQueries({ queryKey: savedMealsQuery().queryKey }));
    }
    await refreshAfterLog(cache);
  };
  const sent = send();
  lastSend = sent.catch(() => {});
  return sent;
};

/** The member's meal that the server may not have, once it is clear that it isn't on its way. */
export const unsentMeal = async (owner: DraftOwner) => {
  await lastSend;
  return parseDraft(await readOwnedDraft('meal', owner));
};
