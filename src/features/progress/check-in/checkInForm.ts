import type { CheckInPeriod, NewCheckIn } from '../../../api/progress/checkIns';
import type { TextKey } from '../../../i18n/translate';

export type Mark = 'energy' | 'soreness' | 'adherence';

/** Each from 1 to 5. */
export const MARKS: readonly { mark: Mark; label: TextKey; best: number }[] = [
  { mark: 'energy', label: 'checkIn.energy', best: 5 },
  { mark: 'soreness', label: 'checkIn.soreness', best: 1 },
  { mark: 'adherence', label: 'checkIn.adherence', best: 5 },
];

/** What the member has said so far. */
export type CheckInForm = Partial<Record<Mark, number>> & { note: string };

export const EMPTY_CHECK_IN: CheckInForm = { note: '' };

/** Null until all three marks are given. */
export const checkInOf = (period: CheckInPeriod, form: CheckInForm): NewCheckIn | null => {
  const { energy, soreness, adherence } = form;
  if (!energy || !soreness || !adherence) return null;
  const note = form.note.trim();
  return { period, energy, soreness, adherence, ...(note && { note }) };
};
