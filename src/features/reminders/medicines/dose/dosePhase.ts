import type { DoseStatus, DueDose } from '../../../../api/reminders/medications';
import { translate } from '../../../../i18n/translate';
import { BRAND_NAME } from '../../../../lib/brand';

/** Where a dose stands for the member: one that was never marked can still be taken, however late. */
export type DosePhase = 'due' | 'snoozed' | 'taken' | 'skipped';

export const phaseOf = (status: DoseStatus): DosePhase =>
  status === 'pending' || status === 'missed' ? 'due' : status;

/** A link may write the same moment in another way than the server. */
export const findDose = (doses: readonly DueDose[], medicationId: string, scheduledFor: string) =>
  doses.find(
    (dose) =>
      dose.medicationId === medicationId && Date.parse(dose.scheduledFor) === Date.parse(scheduledFor),
  );

type PhaseWords = { eyebrow: string; title: string; subtitle: string; extra?: string };

const dueSubtitle = (fullName: string) => {
  const [name] = fullName.trim().split(/\s+/);
  return name
    ? translate('ui.more.medicineOccurrence.dueSubtitleNamed', { name })
    : translate('ui.more.medicineOccurrence.dueSubtitle');
};

export const phaseWords = (phase: DosePhase, fullName = ''): PhaseWords => {
  switch (phase) {
    case 'due':
      return {
        eyebrow: translate('ui.more.medicineOccurrence.dueEyebrow'),
        title: translate('ui.more.medicineOccurrence.dueTitle'),
        subtitle: dueSubtitle(fullName),
      };
    case 'snoozed':
      return {
        eyebrow: translate('ui.more.medicineOccurrence.snoozedEyebrow'),
        title: translate('ui.more.medicineOccurrence.snoozedTitle'),
        subtitle: translate('ui.more.medicineOccurrence.snoozedSubtitle'),
        extra: translate('ui.more.medicineOccurrence.snoozedExtra'),
      };
    case 'taken':
      return {
        eyebrow: translate('ui.more.medicineOccurrence.takenEyebrow'),
        title: translate('ui.more.medicineOccurrence.takenTitle'),
        subtitle: translate('ui.more.medicineOccurrence.takenSubtitle'),
        extra: translate('ui.more.medicineOccurrence.takenExtra'),
      };
    case 'skipped':
      return {
        eyebrow: translate('ui.more.medicineOccurrence.skippedEyebrow'),
        title: translate('ui.more.medicineOccurrence.skippedTitle'),
        subtitle: translate('ui.more.medicineOccurrence.skippedSubtitle'),
        extra: translate('ui.more.medicineOccurrence.skippedExtra', { brand: BRAND_NAME }),
      };
  }
};
