import { useQuery } from '@tanstack/react-query';
import { planCoach } from '../../../api/coaching/coachPlan';
import { currentPlanQuery, nextWorkoutQuery } from '../../../api/training/plans';

/** Who manages the plan, and which of its workouts they changed. Either of two answers may come first. */
export const usePlanCoach = () => {
  const { data: plan } = useQuery(currentPlanQuery());
  const { data: next } = useQuery(nextWorkoutQuery());
  const current = planCoach(plan);
  return {
    ...(current.managed ? current : planCoach(next?.plan)),
    changedWorkouts: plan?.coachChangedWorkouts ?? [],
  };
};
