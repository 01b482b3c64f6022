import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { nextWorkoutQuery } from '../../api/training/plans';
import { useRecentWorkouts } from '../../api/training/workoutHistory';
import { useWorkoutSettings } from '../../api/training/workoutSettings';
import { trainingToday } from '../../api/trainingToday';
import type { Weekday } from '../../lib/dates/weekdays';
import { usePresentHour } from '../../ui/time/usePresentHour';

const NO_DAYS: Weekday[] = [];

/** What has been trained today, and what the plan and the member's own weekdays say. */
export const useTrainingToday = () => {
  const hour = usePresentHour();
  const { data: history } = useRecentWorkouts();
  const { data: nextWorkout } = useQuery(nextWorkoutQuery());
  const { trainingDays = NO_DAYS } = useWorkoutSettings().data ?? {};
  const training = useMemo(
    () => trainingToday({ history, nextWorkout, trainingDays }, hour),
    [history, nextWorkout, trainingDays, hour],
  );
  return { ...training, nextWorkout };
};
