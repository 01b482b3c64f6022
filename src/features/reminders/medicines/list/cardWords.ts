import type { Medication, MedicationAdherence } from '../../../../api/reminders/medications';
import { translate } from '../../../../i18n/translate';
import { formatClock } from '../../../../lib/dates/clockTimes';
import { DAY_NAMES } from '../../../../lib/dates/weekdays';
import { MEAL_LABEL, splitMedicationNotes } from '../../../../lib/reminders/medicationCopy';
import { oneDayOnly } from '../../dates/reminderDates';

export const daysLabel = (days: readonly number[]) =>
  days.length === DAY_NAMES.length
    ? translate('ui.more.medicationList.everyDay')
    : [...days]
        .sort()
        .flatMap((day) => (DAY_NAMES[day] ? translate(`ui.more.medicationList.day${DAY_NAMES[day]}`) : []))
        .join(', ');

/** Such as "500 mg · tablet · After Food". */
export const detailLine = (medicine: Medication) => {
  const { mealTiming } = splitMedicationNotes(medicine);
  const parts = [medicine.dosage, medicine.form, mealTiming && MEAL_LABEL[mealTiming]];
  return parts.filter(Boolean).join(' · ') || translate('ui.more.medicationList.noDose');
};

export const scheduleLine = ({ scheduleTimes, daysOfWeek, repeatMode, startDate }: Medication) => {
  const days = repeatMode === 'once' ? oneDayOnly(startDate) : daysLabel(daysOfWeek);
  return `${scheduleTimes.map((time) => formatClock(time)).join(', ')} · ${days}`;
};

export const adherenceLine = (adherence: MedicationAdherence) =>
  adherence.taken + adherence.skipped + adherence.missed === 0
    ? translate('ui.more.medicationList.historyEmpty')
    : translate('ui.more.medicationList.adherence', adherence);
