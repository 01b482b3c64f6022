import { addDays } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { clock } from '../../../platform/clock';
import { daysInclusive, scheduleWeekday, ymdOnly } from '../dates/reminderDates';

/** For how many days ahead the phone is told of single moments. Each later plan tells it of more. */
const WINDOW_DAYS = 14;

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
  const length = end ? Math.max(0, Math.min(windowDays, daysInclusive(first, end))) : windowDays;
  const at = Array.from({ length }, (_, later) => addDays(first, later))
    .filter((date) => daysOfWeek.includes(scheduleWeekday(date)))
    .flatMap((date) => times.map((time) => momentOf(date, time)))
    .filter((moment) => moment > now);
  return { kind: 'dated', at: at.sort((one, other) => Number(one) - Number(other)) };
};

export type Reach = {
  /** For how many days ahead the phone is told of single moments. */
  windowDays?: number;
  /** Of the times of today, those that must not ring. */
  isSilentToday?: (time: TimeOfDay) => boolean;
};

type Part = Schedule & { windowDays: number };

/**
 * A phone can't be told on which day something begins that returns each week, nor to leave out one time of it. What needs
 * neither returns each week, and rings on for a member who never opens the app again. The other times are told one by one,
 * at least for as many weeks as take no more alerts than two weeks of all days.
 */
export const inParts = (
  schedule: Schedule,
  now: Date,
  { windowDays = WINDOW_DAYS, isSilentToday = () => false }: Reach = {},
): Part[] => {
  const today = localDateString(now);
  const start = ymdOnly(schedule.startDate) ?? today;
  return schedule.times.flatMap((time) => {
    const first = start <= today && isSilentToday(time) ? addDays(today, 1) : start;
    const isOverToday = momentOf(today, time) < now;
    const returnsInTime = (weekday: number) => {
      const daysLeft = (weekday - scheduleWeekday(today) + 7) % 7 || (isOverToday ? 7 : 0);
      return addDays(today, daysLeft) >= first;
    };
    const others = schedule.daysOfWeek.filter((weekday) => !returnsInTime(weekday));
    const weeks = 1 + Math.floor(7 / Math.max(1, others.length));
    const part = { ...schedule, times: [time], windowDays };
    return [
      { ...part, daysOfWeek: schedule.daysOfWeek.filter(returnsInTime), startDate: null },
      { ...part, daysOfWeek: others, startDate: first, windowDays: Math.max(windowDays, weeks * 7) },
    ].filter(({ daysOfWeek }) => daysOfWeek.length > 0);
  });
};
