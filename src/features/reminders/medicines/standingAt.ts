import type { DueDose } from '../../../api/reminders/medications';
import { localDateString } from '../../../lib/dates/localDate';
import { MINUTES_TO_TAKE_IT } from '../../../lib/reminders/timeToTake';

const TIME_TO_TAKE_MS = MINUTES_TO_TAKE_IT * 60_000;

/** As the server will tell of a dose by then, unless it is marked: a snooze ends, and what nobody marks is missed. */
export const standingAt = (dose: DueDose, now: Date): DueDose => {
  const { status, scheduledFor, snoozedUntil } = dose;
  const isSnoozed = status === 'snoozed' && Date.parse(snoozedUntil ?? '') > now.getTime();
  if (isSnoozed || (status !== 'snoozed' && status !== 'pending')) return dose;
  const isMissed =
    now.getTime() - Date.parse(scheduledFor) >= TIME_TO_TAKE_MS ||
    scheduledFor.slice(0, 10) < localDateString(now);
  return { ...dose, status: isMissed ? 'missed' : 'pending', loggedAt: null, snoozedUntil: null };
};

/** When one of the doses next comes near, falls due, is missed or comes back from a snooze; null when nothing more happens. */
export const nextChange = (doses: readonly DueDose[], now: Date): string | null => {
  const moments = doses.flatMap(({ status, scheduledFor, snoozedUntil }) => {
    if (status === 'snoozed') return Date.parse(snoozedUntil ?? '');
    const due = Date.parse(scheduledFor);
    return status === 'pending' ? [due - TIME_TO_TAKE_MS, due, due + TIME_TO_TAKE_MS] : [];
  });
  const ahead = moments.filter((moment) => moment > now.getTime());
  return ahead.length ? new Date(Math.min(...ahead)).toISOString() : null;
};
