import type { DoseStatus, DueDose } from '../../../../api/reminders/medications';
import { translate } from '../../../../i18n/translate';
import { BRAND_NAME } from '../../../../lib/brand';
import { localDateString } from '../../../../lib/dates/localDate';
import { MEDICINE_SNOOZE_MINUTES } from '../../alerts/logDoseWithReminder';
import { dueStatusLabel, isUpcoming } from '../dueStatus';

/** Where a dose stands for the member: one that was never marked can still be taken, however late. */
export type DosePhase = 'due' | 'snoozed' | 'taken' | 'skipped';

export const phaseOf = (status: DoseStatus): DosePhase =>
  status === 'pending' || status === 'missed' ? 'due' : status;

/**
 * A dose goes by its date and time. The server writes them with where the clocks stood, which a flight changes, also for a
 * snooze that rings after it. Null for a moment that was written otherwise.
 */
const writtenTime = (moment: string) => (/T.+[+-]\d\d:\d\d$/.test(moment) ? moment.slice(0, 16) : null);

/** The day in whose list a dose stands. */
export const dayOfDose = (scheduledFor: string) =>
  writtenTime(scheduledFor)?.slice(0, 10) ?? localDateString(scheduledFor);

/** A link may write the same moment in another way than the server. */
export const findDose = (doses: readonly DueDose[], medicationId: string, scheduledFor: string) => {
  const own = doses.filter((dose) => dose.medicationId === medicationId);
  const time = writtenTime(scheduledFor);
  return (
    own.find((dose) => time && writtenTime(dose.scheduledFor) === time) ??
    own.find((dose) => Date.parse(dose.scheduledFor) === Date.parse(scheduledFor))
  );
};

type PhaseWords = { eyebrow: string; title: string; subtitle: string; extra?: string };

const dueSubtitle = (fullName: string) => {
  const [name] = fullName.trim().split(/\s+/);
  return name
    ? translate('ui.more.medicineOccurrence.dueSubtitleNamed', { name })
    : translate('ui.more.medicineOccurrence.dueSubtitle');
};

export const phaseWords = (
  dose: Pick<DueDose, 'status' | 'scheduledFor' | 'loggedAt'>,
  fullName = '',
): PhaseWords => {
  switch (phaseOf(dose.status)) {
    case 'due': {
      const isDue = dose.status === 'pending' && !isUpcoming(dose);
      return {
        eyebrow: translate(
          isDue ? 'ui.more.medicineOccurrence.dueEyebrow' : 'ui.more.medicineOccurrence.title',
        ),
        title: isDue ? translate('ui.more.medicineOccurrence.dueTitle') : dueStatusLabel(dose),
        subtitle: dueSubtitle(fullName),
      };
    }
    case 'snoozed':
      return {
        eyebrow: translate('ui.more.medicineOccurrence.snoozedEyebrow'),
        title: translate('ui.more.medicineOccurrence.snoozedTitle'),
        subtitle: translate('ui.more.medicineOccurrence.snoozedSubtitle', {
          minutes: MEDICINE_SNOOZE_MINUTES,
        }),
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
      // It was taken at another time: the member has entered nothing here.
      if (!dose.loggedAt) {
        return {
          eyebrow: translate('ui.more.medicineOccurrence.title'),
          title: dueStatusLabel(dose),
          subtitle: translate('ui.more.medicineOccurrence.takenNote'),
        };
      }
      return {
        eyebrow: translate('ui.more.medicineOccurrence.skippedEyebrow'),
        title: translate('ui.more.medicineOccurrence.skippedTitle'),
        subtitle: translate('ui.more.medicineOccurrence.skippedSubtitle'),
        extra: translate('ui.more.medicineOccurrence.skippedExtra', { brand: BRAND_NAME }),
      };
  }
};
