import type { DoseStatus, DueDose } from '../../../api/reminders/medications';
import { translate } from '../../../i18n/translate';
import { MINUTES_TO_TAKE_IT } from '../../../lib/reminders/timeToTake';
import { clock } from '../../../platform/clock';
import type { PillTone } from '../../../ui/cards/Pill';

type Dose = Pick<DueDose, 'status' | 'scheduledFor'>;

/** The server says "missed" of a dose that nobody has marked; it may well have been taken. */
export const DUE_STATUS_LABEL_KEY = {
  pending: 'ui.more.medicineDue.statusDue',
  missed: 'ui.more.medicineDue.statusNotLogged',
  snoozed: 'ui.more.medicineDue.statusSnoozed',
  taken: 'ui.more.medicineDue.statusTaken',
  skipped: 'ui.more.medicineDue.statusSkipped',
} as const satisfies Record<DoseStatus, string>;

const TONES: Record<DoseStatus, PillTone> = {
  pending: 'accent',
  missed: 'warning',
  snoozed: 'accent',
  taken: 'success',
  skipped: 'neutral',
};

export const isUpcoming = ({ status, scheduledFor }: Dose, now = clock.now()) =>
  status === 'pending' && new Date(scheduledFor) > now;

export const dueStatusLabel = (dose: Dose, now = clock.now()) =>
  translate(isUpcoming(dose, now) ? 'ui.more.medicineDue.statusUpcoming' : DUE_STATUS_LABEL_KEY[dose.status]);

export const dueStatusTone = (dose: Dose, now = clock.now()): PillTone =>
  isUpcoming(dose, now) ? 'neutral' : TONES[dose.status];

/** Taken and skipped doses are done with. */
export const isOpen = ({ status }: Dose) => status !== 'taken' && status !== 'skipped';

/** Whether it is time for a dose, or nearly so. */
export const isNear = ({ scheduledFor }: Dose, now = clock.now()) =>
  Date.parse(scheduledFor) - now.getTime() <= MINUTES_TO_TAKE_IT * 60_000;
