import { useTranslate } from '../../../i18n/useTranslate';
import { DAY_NAMES } from '../../../lib/dates/weekdays';
import { RoundChoices } from '../../../ui/fields/RoundChoices';
import { ErrorText } from '../../../ui/text/ErrorText';
import { fullDayKey } from '../dates/fullDayKey';
import type { ChangeDraft } from './CategoryCard';
import { ChipRow } from './ChipRow';
import { FormCard } from './FormCard';
import { hasDay } from './pastSchedules';
import { EVERY_DAY, isSameDays, type ReminderDraft, toggledDay } from './reminderDraft';

const SETS = [
  { name: 'reminders.everyDay', days: EVERY_DAY },
  { name: 'reminders.weekdays', days: [1, 2, 3, 4, 5] },
  { name: 'reminders.weekends', days: [0, 6] },
] as const;

type RepeatCardProps = { draft: ReminderDraft; change: ChangeDraft };

export function RepeatCard({ draft, change }: RepeatCardProps) {
  const { daysOfWeek } = draft;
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
        choices={DAY_NAMES.map((day, value) => ({
          value,
          letter: translate(`ui.more.reminderForm.day${day}`),
          name: translate(fullDayKey(value)),
        }))}
        chosen={daysOfWeek}
        onToggle={(day) => change({ daysOfWeek: toggledDay(daysOfWeek, day) })}
      />
      {!hasDay(daysOfWeek, draft) && <ErrorText text={translate('ui.more.medicationForm.pickDay')} />}
    </FormCard>
  );
}
