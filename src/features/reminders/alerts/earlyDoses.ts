import type { DueDose } from '../../../api/reminders/medications';
import { addDays } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { scheduleWeekday, ymdOnly } from '../dates/reminderDates';
import { clockText } from './alert';
import type { Schedule, TimeOfDay } from './planSchedule';

/*
 * A dose that was taken or skipped before its time must not ring any more: who no longer remembers would take it twice.
 * But a phone can't leave out one of the times that return each week. So the weekday of today is told as single moments
 * from next week on, until a plan that is made after the dose's time lets it return each week again.
 */

/**
 * For so long the phone rings on that weekday though nobody opens the app. Newer phones silence an app altogether that
 * hasn't been opened for some three months.
 */
export const DAYS_AHEAD = 26 * 7;

/** Each takes 26 of the 500 alerts that a phone can keep. Those beyond ring all the same. */
const MOST_LEFT_OUT = 10;

/** Of `done`, those of today whose time is still to come. */
export const earlyDoses = (done: readonly DueDose[], now: Date) => {
  const minute = `${localDateString(now)}T${clockText(now.getHours(), now.getMinutes())}`;
  // Their date and time count, not where the clocks stood: a flight changes that.
  const early = done
    .map(({ medicationId, scheduledFor }) => ({ medicationId, at: scheduledFor.slice(0, 16) }))
    .filter(({ at }) => at > minute && at.startsWith(localDateString(now)))
    .slice(0, MOST_LEFT_OUT);
  return {
    has: (medicationId: string, { hour, minute }: TimeOfDay) =>
      early.some((dose) => dose.medicationId === medicationId && dose.at.endsWith(clockText(hour, minute))),
  };
};

/** The same schedule from tomorrow on, with today's weekday apart. */
export const withoutToday = (schedule: Schedule, now: Date): { others: Schedule; sameWeekday: Schedule } => {
  const today = localDateString(now);
  const weekday = scheduleWeekday(today);
  const [start, tomorrow] = [ymdOnly(schedule.startDate), addDays(today, 1)];
  return {
    others: { ...schedule, daysOfWeek: schedule.daysOfWeek.filter((day) => day !== weekday) },
    sameWeekday: {
      ...schedule,
      daysOfWeek: schedule.daysOfWeek.filter((day) => day === weekday),
      startDate: start && start > tomorrow ? start : tomorrow,
    },
  };
};
