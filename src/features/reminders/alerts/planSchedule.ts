import { addDays } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { clock } from '../../../platform/clock';
import { scheduleWeekday, ymdOnly } from '../dates/reminderDates';

/** For how many days ahead the phone is told of single moments. Each later plan tells it of more. */
export const WINDOW_DAYS = 14;

export type TimeOfDay = { hour: number; minute: number };

export type Schedule = {
  /** 0 is Sunday. */
  daysOfWeek: number[];
  times: TimeOfDay[];
  startDate?: string | null;
  endDate?: string | null;
};

/** A phone knows single moments and times that return each week, but no such time that ends. */
export type ReminderSchedulePlan = { kind: 'none' } | { kind: 'weekly' } | { kind: 'dated'; at: Date[] };

const momentOf = (date: string, { hour, minute }: TimeOfDay) =>
  new Date(new Date(`${date}T12:00:00`).setHours(hour, minute, 0, 0));

export const planSchedule = (
  { daysOfWeek, times, startDate, endDate }: Schedule,
  now = clock.now(),
  windowDays = WINDOW_DAYS,
): ReminderSchedulePlan => {
  const [today, start, end] = [localDateString(now), ymdOnly(startDate), ymdOnly(endDate)];
  if (end && (end < today || (start && end < start))) return { kind: 'none' };
  const hasBegun = !start || start <= today;
  if (hasBegun && (!end || end >= addDays(today, windowDays))) return { kind: 'weekly' };

  const first = hasBegun ? today : start;
  const days = Array.from({ length: windowDays }, (_, later) => addDays(first, later));
  const at = days
    .filter((date) => (!end || date <= end) && daysOfWeek.includes(scheduleWeekday(date)))
    .flatMap((date) => times.map((time) => momentOf(date, time)))
    .filter((moment) => moment > now);
  return { kind: 'dated', at: at.sort((one, other) => Number(one) - Number(other)) };
};

type Part = Schedule & { windowDays: number };

/**
 * A phone can't be told on which day something begins that returns each week. What returns no sooner than on the first day
 * of a schedule needn't wait for it, though, and rings on for a member who never opens the app again. The other times are
 * told one by one, for as many weeks as take no more alerts than two weeks of all days.
 */
export const inParts = (schedule: Schedule, now: Date, windowDays = WINDOW_DAYS): Part[] => {
  const { daysOfWeek, times, startDate, endDate } = schedule;
  const [today, start] = [localDateString(now), ymdOnly(startDate)];
  if (endDate || !start || start <= today || start > addDays(today, 7)) return [{ ...schedule, windowDays }];

  return times.flatMap((time) => {
    const isOverToday = momentOf(today, time) < now;
    const returnsInTime = (weekday: number) => {
      const daysLeft = (weekday - scheduleWeekday(today) + 7) % 7 || (isOverToday ? 7 : 0);
      return addDays(today, daysLeft) >= start;
    };
    const others = daysOfWeek.filter((weekday) => !returnsInTime(weekday));
    const weeks = 1 + Math.floor(7 / Math.max(1, others.length));
    return [
      { daysOfWeek: daysOfWeek.filter(returnsInTime), times: [time], windowDays },
      { daysOfWeek: others, times: [time], startDate, windowDays: Math.max(windowDays, weeks * 7) },
    ];
  });
};
