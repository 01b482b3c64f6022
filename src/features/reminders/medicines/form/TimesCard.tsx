import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { MOST_TIMES_A_DAY } from '../../../../lib/reminders/mostTimesADay';
import { Button } from '../../../../ui/buttons/Button';
import { Chip } from '../../../../ui/fields/Chip';
import { TimeWheel } from '../../../../ui/pickers/TimeWheel';
import { spacing } from '../../../../ui/theme/theme';
import { FormCard } from '../../form/FormCard';
import { type MedicineDraft, withAnotherTime, withoutSelected, withTime } from './medicineDraft';

type ChangeMedicine = (changes: Partial<MedicineDraft>) => void;
export type MedicineCardProps = { draft: MedicineDraft; change: ChangeMedicine };

/** One wheel for all times of a day: the chips choose which of them it turns. */
export function TimesCard({ draft, change }: MedicineCardProps) {
  const translate = useTranslate();
  const { times, selected } = draft;
  return (
    <FormCard title={translate('ui.more.medicationForm.time')}>
      <TimeWheel
        key={selected}
        value={times[selected] ?? ''}
        onChange={(time) => change(withTime(draft, time))}
      />
      {times.length > 1 && (
        <View style={styles.row}>
          {times.map((time, place) => (
            <Chip
              // biome-ignore lint/suspicious/noArrayIndexKey: two may be the same until they are saved
              key={place}
              label={time}
              accessibilityLabel={translate('ui.more.medicationForm.editTimeA11y', { time })}
              selected={place === selected}
              onPress={() => change({ selected: place })}
            />
          ))}
          <Button
            variant="text"
            size="compact"
            label={translate('ui.more.medicationForm.remove')}
            accessibilityLabel={translate('ui.more.medicationForm.removeTimeA11y')}
            onPress={() => change(withoutSelected(draft))}
          />
        </View>
      )}
      {times.length < MOST_TIMES_A_DAY && (
        <Button
          variant="text"
          size="compact"
          label={translate('ui.more.medicationForm.addAnotherTime')}
          onPress={() => change(withAnotherTime(draft))}
        />
      )}
    </FormCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
});
