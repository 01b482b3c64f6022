import { type Mutation, type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { useCallback, useId } from 'react';
import { isOutcomeUnknown } from '../../api/http/errors';
import type { MealType } from '../../api/nutrition/mealLogs';
import { logAndRefresh } from './logAndRefresh';

/** What makes two meals the same for a member, and how the page at hand asks the server for it. */
export type MealToLog = {
  mealType: MealType;
  name: string;
  calories: number;
  /** By it the server knows the meal, also when the member has corrected it since. */
  estimateId?: string;
  send: (key?: string) => Promise<unknown>;
};

type Attempt<Meal extends MealToLog = MealToLog> = {
  meal: Meal;
  send: MealToLog['send'];
  key?: string;
  page: string;
};
type SentMeal = Mutation<unknown, Error, Attempt>;

const ATTEMPTS = ['mealAttempts'];
/** Whoever logs it again later has eaten it again. */
const SAME_MEAL_MS = 10 * 60_000;

type KnownMeal = Pick<MealToLog, 'mealType' | 'name' | 'calories'>;

const attemptsAt = (cache: QueryClient, { mealType, name, calories }: KnownMeal) =>
  cache
    .getMutationCache()
    .findAll({ mutationKey: ATTEMPTS })
    .map((attempt) => attempt as unknown as SentMeal)
    .filter(({ state }) => {
      const meal = state.variables?.meal;
      return meal?.mealType === mealType && meal.name === name && meal.calories === calories;
    });

/** For a meal that was deleted or changed: whoever logs it as it was means another one, which the server must not take for it. */
export const forgetAttempts = (cache: QueryClient, meal: KnownMeal) => {
  for (const attempt of attemptsAt(cache, meal)) {
    if (attempt.state.status === 'error') cache.getMutationCache().remove(attempt);
  }
};

/** How to ask once more for a meal of which nobody knows whether the server has it. */
const firstWords = ({ state: { variables, error, submittedAt } }: SentMeal, { estimateId }: MealToLog) => {
  if (!variables || !isOutcomeUnknown(error) || Date.now() - submittedAt >= SAME_MEAL_MS) return null;
  if (estimateId && estimateId === variables.meal.estimateId) return null;
  return { send: variables.send, key: error.request.key };
};

/**
 * Logs a meal, but none twice whose answer is late or lost, whichever page or list the member takes for the next try. Each has
 * words of its own for one meal, which the server would take for two: so it is asked once more as it was at first.
 */
export const useLogOnce = <Meal extends MealToLog>(told: {
  onSuccess?: (meal: Meal) => void;
  onError: (error: Error) => void;
}) => {
  const cache = useQueryClient();
  const page = useId();
  const { mutate, isPending } = useMutation({
    mutationKey: ATTEMPTS,
    // Also when its page has been closed.
    gcTime: SAME_MEAL_MS,
    mutationFn: ({ send, key }: Attempt<Meal>) => logAndRefresh(cache, () => send(key)),
    onSuccess: (_, { meal }) => told.onSuccess?.(meal),
    onError: told.onError,
  });
  // A page that the member has left may still be sending it. That one tells if it fails.
  const { mutate: waitFor, isPending: isAwaited } = useMutation({
    mutationFn: ({ sent }: { meal: Meal; sent: SentMeal }) => sent.continue(),
    onSuccess: (_, { meal }) => told.onSuccess?.(meal),
  });
  const log = useCallback(
    (meal: Meal, options?: { onSuccess: () => void }) => {
      const last = attemptsAt(cache, meal).at(-1);
      if (last?.state.status === 'pending') {
        if (last.state.variables?.page !== page) waitFor({ meal, sent: last }, options);
        return;
      }
      mutate({ meal, send: meal.send, page, ...(last && firstWords(last, meal)) }, options);
    },
    [cache, mutate, page, waitFor],
  );
  return { log, isLogging: isPending || isAwaited };
};
