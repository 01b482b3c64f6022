import { fireEvent, render, screen } from '@testing-library/react-native';
import type { WeekPlan, WeekPlanDay } from '../../../api/training/plans';
import { WeekPlanCard } from './WeekPlanCard';

const day = (changes: Partial<WeekPlanDay>): WeekPlanDay => ({
  kind: 'workout',
  name: '',
  workoutId: null,
  durationMinutes: null,
  done: false,
  isToday: false,
  ...changes,
});
const WEEK: WeekPlan = {
  weekNumber: 2,
  totalWeeks: 8,
  finished: false,
  byWeekday: true,
  today: 'tue',
  todayIsRest: false,
  todayDone: false,
  days: [
    day({ weekday: 'mon', name: 'Upper body', workoutId: 'w1', done: true }),
    day({ weekday: 'tue', name: 'Lower body', isToday: true }),
    day({ weekday: 'wed', kind: 'rest', name: 'Walk', done: true }),
  ],
};

test('each day is told in full; only one with a workout to open is a button', () => {
  const onOpenWorkout = jest.fn();
  const { rerender } = render(<WeekPlanCard week={WEEK} onOpenWorkout={onOpenWorkout} />);
  screen.getByText('1 of 2 done');
  screen.getByLabelText('Tuesday: Lower body');
  screen.getByLabelText('Wednesday: Rest day, done');
  screen.getByText('Rest · Walk');
  fireEvent.press(screen.getByRole('button', { name: 'Monday: Upper body, done' }));
  expect(onOpenWorkout).toHaveBeenCalledWith('w1');
  expect(screen.getAllByRole('button')).toHaveLength(1);

  rerender(<WeekPlanCard week={{ ...WEEK, byWeekday: false, finished: true }} />);
  screen.getByText('Programme finished');
  screen.getByLabelText('Day 3: Rest day, done');
  expect(screen.queryByRole('button')).toBeNull();
});
