import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { onboardingProfileQuery } from '../../../api/account/onboarding';
import { measurementsQuery } from '../../../api/progress/measurements';
import { weightGoalProgress } from '../../../lib/measures/weightGoal';

export const useWeightGoal = () => {
  const { data: profile } = useQuery(onboardingProfileQuery());
  const { data: measurements } = useQuery(measurementsQuery());
  return useMemo(() => weightGoalProgress(profile, measurements), [profile, measurements]);
};
