import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { type OnboardingProfile, onboardingProfileQuery } from '../../../api/account/onboarding';

export type AnswersToEdit = Partial<OnboardingProfile>;

/**
 * The answers that a form begins with. They are read anew for it, however fresh the phone's own are: whole lists are sent
 * back, and one without the allergy that was added on another phone would delete it. Later answers leave the form alone.
 */
export const useAnswersToEdit = () => {
  const { data, isFetching, isError, refetch } = useQuery({ ...onboardingProfileQuery(), staleTime: 0 });
  const [answers, setAnswers] = useState<AnswersToEdit>();
  if (!answers && data !== undefined && !isFetching && !isError) setAnswers(data ?? {});
  return { answers, isLoading: !answers && isFetching, isError: isError && !isFetching, refetch };
};
