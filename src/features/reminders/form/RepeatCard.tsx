import { useTranslate } from '../../../i18n/useTranslate';
import { RoundChoices } from '../../../ui/fields/RoundChoices';
import type { ChangeDraft } from './CategoryCard';
import { ChipRow } from './ChipRow';
import { FormCard } from './FormCard';
import { EVERY_DAY, isSameDays, type ReminderDraft, toggledDay } from './reminderDraft';

const SETS = [
  { name: 'reminders.everyDay', days: EVERY_DAY },
  { name: 'reminders.weekdays', days: [1, 2, 3, 4, 5] },
  { name: 'reminders.weekends', days: [0, 6] },
] as const;

const DAYS = [
  { letter: 'ui.more.reminderForm.daySun', name: 'ui.more.medicationForm.sunday' },
  { letter: 'ui.more.reminderForm.dayMon', name: 'ui.more.medicationForm.monday' },
  { letter: 'ui.more.reminderForm.dayTue', name: 'ui.more.medicationForm.tuesday' },
  { letter: 'ui.more.reminderForm.dayWed', name: 'ui.more.medicationForm.wednesday' },
  { letter: 'ui.more.reminderForm.dayThu', name: 'ui.more.medicationForm.thursday' },
  { letter: 'ui.more.reminderForm.dayFri', name: 'ui.more.medicationForm.friday' },
  { letter: 'ui.more.reminderForm.daySat', name: 'ui.more.medicationForm.saturday' },
] as const;

type RepeatCardProps = { draft: ReminderDraft; change: ChangeDraft };

export function RepeatCard({ draft: { daysOfWeek }, change }: RepeatCardProps) {
  const translate = useTranslate();
  return (
    <FormCard title={translate('reminders.repeat')}>
      <ChipRow
        choices={SETS.map(({ name, days }) => ({
          label: translate(name),
          selected: isSameDays(daysOfWeek, days),
          onPress: () => change({ daysOfWeek: [...days] }),
        }))}
      />
      <RoundChoices
        choices={DAYS.map(({ letter, name }, value) => ({
          value,
          letter: translate(letter),
          name: translate(name),
        }))}
        chosen={daysOfWeek}
        onToggle={(day) => change({ daysOfWeek: toggledDay(daysOfWeek, day) })}
      />
    </FormCard>
  );
}
