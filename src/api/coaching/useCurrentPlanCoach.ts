import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { currentPlanQuery } from '../training/plans';
import { type PlanCoach, planCoach } from './coachPlan';

/** Who manages the member's training plan; nobody until that is known. */
export const useCurrentPlanCoach = (): PlanCoach => {
  const { data } = useQuery(currentPlanQuery());
  return useMemo(() => planCoach(data), [data]);
};
