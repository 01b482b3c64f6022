import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { onboardingProfileQuery } from '../../../api/account/onboarding';
import { measurementsQuery } from '../../../api/progress/measurements';
import { weightGoalProgress } from '../../../lib/measures/weightGoal';

const MINUTE_MS = 60_000;

export const useWeightGoal = () => {
  const { data: profile } = useQuery({ ...onboardingProfileQuery(), staleTime: MINUTE_MS });
  const { data: measurements } = useQuery({ ...measurementsQuery(), staleTime: MINUTE_MS });
  return useMemo(() => weightGoalProgress(profile, measurements), [profile, measurements]);
};
