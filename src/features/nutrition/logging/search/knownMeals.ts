import type { MutationState, QueryClient } from '@tanstack/react-query';
import type { NewMeal } from '../../../../api/nutrition/mealLogs';

/** A food that the app knows, and the words in which its list sends it. */
export type KnownMeal = { calories: number; sent: NewMeal & { name: string } };

export const KNOWN_MEALS = ['knownMeals'];

/**
 * What has become of the same meal when it was last logged. Once it is sent, the food may stand in another list, which has
 * other words for it: the server would take them for another meal.
 */
export const lastLog = (cache: QueryClient, { calories, sent }: KnownMeal) =>
  cache
    .getMutationCache()
    .findAll({ mutationKey: KNOWN_MEALS })
    .map(({ state }) => state as MutationState<unknown, Error, KnownMeal>)
    .filter(
      ({ variables: last }) =>
        last?.calories === calories && last.sent.name === sent.name && last.sent.mealType === sent.mealType,
    )
    .at(-1);
