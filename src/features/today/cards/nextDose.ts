import type { DueDose } from '../../../api/reminders/medications';

/** The earliest that is neither taken nor skipped nor missed. */
export const nextDose = (doses: readonly DueDose[] = []) =>
  doses
    .filter(({ status }) => status === 'pending' || status === 'snoozed')
    .reduce<DueDose | null>(
      (next, dose) => (next && Date.parse(next.scheduledFor) <= Date.parse(dose.scheduledFor) ? next : dose),
      null,
    );
