import type { GymHours, GymMembership } from '../../../src/api/training/gym';
import { addDays, weekdayIndex } from '../../../src/lib/dates/calendarDates';
import { ENGLISH_MONTHS } from '../../../src/lib/dates/englishNames';
import { WEEKDAY_KEYS } from '../../../src/lib/dates/weekdays';
import type { PartnerGym } from '../../content/gyms';
import { addMinutes, addMinutesToIso, dateAtOffset } from '../../frame/clock';

/** When staff write things down, in minutes after midnight. */
const NOTES_AT = 9 * 60;

/** Staff look after what works every day. */
const CHECKED_DAYS_AGO = 1;

/** What a gym says about itself at a moment, all by its own clock. */
export const gymToday = ({ offsetMinutes, timings, holidays, equipment }: PartnerGym, now: Date) => {
  const date = dateAtOffset(now, offsetMinutes);
  const time = addMinutes(now, -offsetMinutes).toISOString().slice(11, 16);
  const momentOn = (day: string) => addMinutesToIso(day, offsetMinutes + NOTES_AT);

  const day = WEEKDAY_KEYS[weekdayIndex(date)]!;
  const times = timings.find(({ days }) => days.includes(day));
  const isHoliday = holidays.some((holiday) => holiday.date === date.slice(5));
  const hours: GymHours =
    times && !isHoliday
      ? { closed: false, opensAt: times.opensAt, closesAt: times.closesAt }
      : { closed: true, opensAt: null, closesAt: null };

  const years = [-1, 0, 1].map((shift) => String(Number(date.slice(0, 4)) + shift));
  const dated = years.flatMap((year) =>
    holidays.map(({ date: on, name }) => ({ on: `${year}-${on}`, name })),
  );
  const next = dated.find(({ on }) => on >= date);
  const last = dated.findLast(({ on }) => on < date);
  // The notice about the next holiday goes up on the morning after the last one.
  const posted = last && addDays(last.on, 1);
  const announcement: GymMembership['announcement'] =
    next && posted && momentOn(posted) <= now.toISOString()
      ? {
          kind: 'holiday',
          title: next.name,
          body: `We are closed on ${Number(next.on.slice(8))} ${ENGLISH_MONTHS[Number(next.on.slice(5, 7)) - 1]}, ${next.name}. The next morning we open as usual.`,
          postedAt: momentOn(posted),
        }
      : null;

  return {
    day,
    hours,
    openNow: !hours.closed && time >= hours.opensAt! && time < hours.closesAt!,
    announcement,
    equipment: equipment.map(({ id, name, exercises, brokenForDays }) => ({
      id,
      name,
      exercises,
      available: brokenForDays === undefined,
      availabilityUpdatedAt: momentOn(addDays(date, -(brokenForDays ?? CHECKED_DAYS_AGO))),
    })),
  };
};
