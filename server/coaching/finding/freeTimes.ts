import type { BookingErrorCode } from '../../../src/api/coaching/bookings';
import type { CoachAvailability } from '../../../src/api/coaching/professionals';
import { addDays, weekdayIndex } from '../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS } from '../../../src/lib/dates/weekdays';
import type { Professional } from '../../content/professionals/professional';
import { addMinutes, dateAtOffset, INDIA_OFFSET_MINUTES } from '../../frame/clock';
import type { Db } from '../../store/database';
import { overlaps } from '../bookings/toBooking';

const A_DAY = 24 * 60;

/**
 * The starts that a day of India still has, the taken ones too. They are as far apart as the professional's longest session
 * lasts: nobody says which service a time is for before it is booked. A member is offered none while they are with somebody else.
 */
export const timesOn = (
  db: Db,
  professional: Professional,
  date: string,
  now: Date,
  memberId: string,
): CoachAvailability => {
  const weekday = WEEKDAY_KEYS[weekdayIndex(date)]!;
  const hours = professional.hours[weekday] ?? [];
  const minutesApart = Math.max(...professional.offerings.map(({ durationMinutes }) => durationMinutes), 30);
  const midnight = addMinutes(new Date(date), INDIA_OFFSET_MINUTES);
  const taken = new Set(
    db.coachBookings
      .taken(professional.id, midnight.toISOString(), addMinutes(midnight, A_DAY).toISOString())
      .map(({ scheduledAt }) => scheduledAt),
  );
  const own = db.coachBookings.list({ memberId, status: 'confirmed' });
  const isElsewhere = (time: string) => own.some((session) => overlaps(session, time, minutesApart));
  const isFull = professional.fullOn.includes(weekday);
  const slots: CoachAvailability['slots'] = [];
  for (const [from, to] of hours) {
    for (let start = from * 60; start + minutesApart <= to * 60; start += minutesApart) {
      const moment = addMinutes(midnight, start);
      const time = moment.toISOString();
      const available = !isFull && !taken.has(time) && !isElsewhere(time);
      if (moment > now) slots.push({ time, available });
    }
  }
  return { slots, closed: !hours.length };
};

const indiaDate = (moment: string) => dateAtOffset(new Date(moment), INDIA_OFFSET_MINUTES);

/** Why the member can't have a time now; null when it is free. */
export const timeRefusal = (
  db: Db,
  professional: Professional,
  scheduledAt: string,
  now: Date,
  memberId: string,
): BookingErrorCode | null => {
  const { slots } = timesOn(db, professional, indiaDate(scheduledAt), now, memberId);
  const slot = slots.find(({ time }) => time === scheduledAt);
  if (!slot) return 'invalid_slot';
  return slot.available ? null : 'slot_unavailable';
};

const DAYS_TO_SEARCH = 14;

export const nextFreeTime = (
  db: Db,
  professional: Professional,
  after: string,
  now: Date,
  memberId: string,
) => {
  for (let day = 0; day <= DAYS_TO_SEARCH; day += 1) {
    const { slots } = timesOn(db, professional, addDays(indiaDate(after), day), now, memberId);
    const free = slots.find(({ time, available }) => available && time > after);
    if (free) return free.time;
  }
  return null;
};
