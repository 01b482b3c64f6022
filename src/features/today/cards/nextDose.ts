import type { DueDose } from '../../../api/reminders/medications';

/** The earliest that is neither taken nor skipped nor missed. */
export const nextDose = (doses: readonly DueDose[] = []) =>
  doses
    .filter(({ status }) => status === 'pending' || status === 'snoozed')
    .reduce<DueDose | null>(
      (next, dose) => (next && Date.parse(next.scheduledFor) <= Date.parse(dose.scheduledFor) ? next : dose),
      null,
    );

/** When something about it changes by itself: it falls due, or its snooze is over. */
export const changesAt = ({ status, scheduledFor, snoozedUntil }: DueDose) =>
  (status === 'snoozed' && snoozedUntil) || scheduledFor;
