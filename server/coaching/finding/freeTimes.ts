import type { CoachAvailability } from '../../../src/api/coaching/professionals';
import { weekdayIndex } from '../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS } from '../../../src/lib/dates/weekdays';
import type { Professional } from '../../content/professionals/professional';
import { INDIA_OFFSET_MINUTES, minutesAfter } from '../../frame/clock';
import type { Db } from '../../store/database';

const A_DAY = 24 * 60;

/**
 * The starts that a day of India still has, the taken ones too. They are as far apart as the professional's longest session
 * lasts: nobody says which service a time is for before it is booked.
 */
export const timesOn = (db: Db, professional: Professional, date: string, now: Date): CoachAvailability => {
  const weekday = WEEKDAY_KEYS[weekdayIndex(date)]!;
  const hours = professional.hours[weekday] ?? [];
  const minutesApart = Math.max(...professional.offerings.map(({ durationMinutes }) => durationMinutes), 30);
  const midnight = minutesAfter(new Date(date), INDIA_OFFSET_MINUTES);
  const taken = new Set(
    db.coachBookings
      .taken(professional.id, midnight.toISOString(), minutesAfter(midnight, A_DAY).toISOString())
      .map(({ scheduledAt }) => scheduledAt),
  );
  const isFull = professional.fullOn.includes(weekday);
  const slots: CoachAvailability['slots'] = [];
  for (const [from, to] of hours) {
    for (let start = from * 60; start + minutesApart <= to * 60; start += minutesApart) {
      const moment = minutesAfter(midnight, start);
      const time = moment.toISOString();
      if (moment > now) slots.push({ time, available: !isFull && !taken.has(time) });
    }
  }
  return { slots, closed: !hours.length };
};
