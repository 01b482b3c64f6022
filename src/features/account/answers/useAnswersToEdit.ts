import { type QueryClient, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { type OnboardingProfile, onboardingProfileQuery } from '../../../api/account/onboarding';

export type AnswersToEdit = Partial<OnboardingProfile>;

const NONE: AnswersToEdit = {};

const asOfNow = () => ({ ...onboardingProfileQuery(), staleTime: 0 });

/** What another phone has saved while the form was open here, too. */
export const readAnswersAnew = async (cache: QueryClient): Promise<AnswersToEdit> =>
  (await cache.fetchQuery(asOfNow())) ?? NONE;

/**
 * The answers that a form shows where nothing was changed in it. They are read anew for it, however fresh the phone's own
 * are, and whenever the member comes back to it: whole lists are sent, and one without the allergy that was added on another
 * phone would delete it.
 */
export const useAnswersToEdit = () => {
  const { data, isFetching, isError, refetch } = useQuery(asOfNow());
  const [isRead, setIsRead] = useState(false);
  if (!isRead && data !== undefined && !isFetching && !isError) setIsRead(true);
  return {
    answers: isRead ? (data ?? NONE) : undefined,
    isLoading: !isRead && isFetching,
    isError: !isRead && isError && !isFetching,
    refetch,
  };
};
