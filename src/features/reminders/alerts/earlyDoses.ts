import type { DueDose } from '../../../api/reminders/medications';
import { localDateString } from '../../../lib/dates/localDate';
import { MINUTES_TO_TAKE_IT } from '../../../lib/reminders/timeToTake';
import type { ShownNotification } from '../../../platform/notifications';
import { clockText } from './alert';
import type { TimeOfDay } from './planSchedule';

/**
 * Whether a dose that was marked before its time must not ring any more: who no longer remembers would take it twice. Marked
 * long before, it was rather a slip, and the dose is still to be taken.
 */
export const isMarkMeant = ({ scheduledFor, loggedAt }: Pick<DueDose, 'scheduledFor' | 'loggedAt'>) =>
  !loggedAt || Date.parse(scheduledFor) - Date.parse(loggedAt) <= MINUTES_TO_TAKE_IT * 60_000;

// The date and time of a dose count, not where the clocks stood: a flight changes that.
const minuteOf = ({ scheduledFor }: Pick<DueDose, 'scheduledFor'>) => scheduledFor.slice(0, 16);
const keyOf = (dose: Pick<DueDose, 'medicationId' | 'scheduledFor'>) =>
  `${dose.medicationId} ${minuteOf(dose)}`;

/** What was marked before its time, as one text: with another one the phone is to ring for other doses. */
export const earlyMarks = (done: readonly DueDose[], now: Date) => {
  const minute = `${localDateString(now)}T${clockText(now.getHours(), now.getMinutes())}`;
  return done
    .filter((dose) => minuteOf(dose) > minute)
    .map((dose) => `${keyOf(dose)} ${isMarkMeant(dose)}`)
    .join();
};

/** Finds the notices about them in the phone's list. */
export const noticesOf = (doses: readonly DueDose[]) => {
  const known = new Set(doses.map(keyOf));
  return ({ data, shownAt }: ShownNotification) => {
    const {
      medicationId,
      time,
      scheduledFor = `${localDateString(new Date(shownAt))}T${time}`,
    } = Object(data);
    return known.has(keyOf({ medicationId, scheduledFor }));
  };
};

/** Finds those of today among them. */
export const dosesOfToday = (doses: readonly DueDose[], now: Date) => {
  const today = localDateString(now);
  const known = new Set(doses.map(keyOf));
  return (medicationId: string, { hour, minute }: TimeOfDay) =>
    known.has(keyOf({ medicationId, scheduledFor: `${today}T${clockText(hour, minute)}` }));
};
