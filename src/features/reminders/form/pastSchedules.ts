import { addDays } from '../../../lib/dates/calendarDates';
import { scheduleWeekday } from '../dates/reminderDates';

type Dates = { startDate: string; endDate: string | null };

/** Whether one of the weekdays lies between the dates; of dates in the wrong order the picker tells. */
export const hasDay = (weekdays: readonly number[], { startDate, endDate }: Dates) => {
  const lastDay = endDate && endDate >= startDate ? endDate : null;
  const firstOn = (weekday: number) => addDays(startDate, (weekday - scheduleWeekday(startDate) + 7) % 7);
  return weekdays.some((weekday) => !lastDay || firstOn(weekday) <= lastDay);
};

/** Saving takes a moment, too. */
const TIME_TO_SAVE_MS = 10_000;

/** Whether a schedule has nothing left to ring for once it is saved. */
export const isOverOnceSaved = (alertsAt: (now: Date) => unknown[], now: Date) =>
  alertsAt(new Date(now.getTime() + TIME_TO_SAVE_MS)).length === 0;

/** But for its end, which may have come: a course that is over can still be corrected, and one may end with today's last dose. */
export const beginsAsBefore = <Input extends object>(
  input: Input,
  before: Input | undefined,
  fields: readonly (keyof Input)[],
) =>
  before !== undefined &&
  fields.every((field) => JSON.stringify(input[field]) === JSON.stringify(before[field]));
