import { View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Stepper } from '../../../ui/pickers/Stepper';
import type { ChangeDraft } from './CategoryCard';
import { ChipRow } from './ChipRow';
import { FormCard } from './FormCard';
import { clockHour, hourAt, isAfternoon, type ReminderDraft } from './reminderDraft';

export function TimeCard({ draft: { hour, minute }, change }: { draft: ReminderDraft; change: ChangeDraft }) {
  const translate = useTranslate();
  const afternoon = isAfternoon(hour);
  return (
    <FormCard title={translate('ui.more.reminderForm.time')}>
      <View>
        <Stepper
          label={translate('reminders.hour')}
          unit=""
          value={clockHour(hour)}
          min={1}
          max={12}
          onChange={(shown) => change({ hour: hourAt(shown, afternoon) })}
        />
        <Stepper
          label={translate('reminders.minute')}
          unit=""
          value={minute}
          max={59}
          onChange={(next) => change({ minute: next })}
        />
      </View>
      <ChipRow
        choices={[
          {
            label: translate('reminders.am'),
            selected: !afternoon,
            onPress: () => change({ hour: hourAt(clockHour(hour), false) }),
          },
          {
            label: translate('reminders.pm'),
            selected: afternoon,
            onPress: () => change({ hour: hourAt(clockHour(hour), true) }),
          },
        ]}
      />
    </FormCard>
  );
}
