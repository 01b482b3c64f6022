import { useQuery } from '@tanstack/react-query';
import { remindersQuery } from '../../api/reminders/reminders';
import { todayWorkoutTime } from '../../api/todayWorkoutTime';
import { clock } from '../../platform/clock';

export const useTodayWorkoutTime = () => {
  const { data } = useQuery(remindersQuery());
  return data ? todayWorkoutTime(data, clock.now()) : null;
};
