import { useQuery } from '@tanstack/react-query';
import { remindersQuery } from '../../api/reminders';
import { clock } from '../../platform/clock';
import { todayWorkoutTime } from './todayWorkoutTime';

export const useTodayWorkoutTime = () => {
  const { data } = useQuery({ ...remindersQuery(), staleTime: 60_000 });
  return data ? todayWorkoutTime(data, clock.now()) : null;
};
