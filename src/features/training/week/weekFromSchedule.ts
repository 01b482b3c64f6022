import type { WeekPlan, WeekPlanDay } from '../../../api/training/plans';
import type { ProgramScheduleDay, ProgramWorkout } from '../../../api/training/programs';
import { WEEKDAY_KEYS, weekdayOf } from '../../../lib/dates/weekdays';
import { clock } from '../../../platform/clock';

type ScheduledWorkout = Pick<ProgramWorkout, 'id' | 'order' | 'weekday' | 'durationMinutes'>;

/** The first week of a programme that the member doesn't follow yet. */
export const weekFromSchedule = (
  schedule: readonly ProgramScheduleDay[],
  workouts: readonly ScheduledWorkout[],
  totalWeeks: number,
  now = clock.now(),
): WeekPlan => {
  const byWeekday = schedule.some(({ weekday }) => weekday);
  const today = weekdayOf(now);
  const inOrder = [...workouts].sort((one, other) => one.order - other.order);

  let workoutDays = 0;
  const workoutOf = ({ kind, weekday, workoutOrder }: ProgramScheduleDay) => {
    if (kind !== 'workout') return undefined;
    const position = workoutOrder ?? workoutDays;
    workoutDays += 1;
    return (weekday && inOrder.find((workout) => workout.weekday === weekday)) || inOrder[position];
  };

  const days = schedule.map((row): WeekPlanDay => {
    const workout = workoutOf(row);
    return {
      weekday: row.weekday,
      kind: row.kind,
      name: row.name,
      note: row.note,
      workoutId: workout?.id ?? null,
      durationMinutes: workout?.durationMinutes ?? null,
      done: false,
      isToday: byWeekday && row.weekday === today,
    };
  });
  // A day without a weekday among others with one counts as a Sunday.
  const place = ({ weekday }: WeekPlanDay) => WEEKDAY_KEYS.indexOf(weekday ?? 'sun');
  if (byWeekday) days.sort((one, other) => place(one) - place(other));

  return {
    weekNumber: 1,
    totalWeeks,
    finished: false,
    byWeekday,
    today,
    todayIsRest: byWeekday && days.find((day) => day.isToday)?.kind !== 'workout',
    todayDone: false,
    days,
  };
};
