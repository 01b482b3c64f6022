import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { type DueDose, medicationsQuery } from '../../../api/reminders/medications';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { MEAL_LABEL } from '../../../lib/reminders/medicationCopy';
import { openInTab } from '../../../navigation/openInTab';
import { Button } from '../../../ui/buttons/Button';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { radius, spacing, useTheme } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { MEDICINE_SNOOZE_MINUTES } from '../../reminders/alerts/logDoseWithReminder';
import { isNear, isUpcoming } from '../../reminders/medicines/dueStatus';
import { useDueDoses } from '../../reminders/medicines/useDueDoses';
import { useReminderRowStyles } from './reminderRow';
import { useMarkDose } from './useMarkDose';

/** The earliest that is neither taken nor skipped nor missed. */
const nextDose = (doses: readonly DueDose[] = []) =>
  doses
    .filter(({ status }) => status === 'pending' || status === 'snoozed')
    .reduce<DueDose | null>(
      (next, dose) => (next && Date.parse(next.scheduledFor) <= Date.parse(dose.scheduledFor) ? next : dose),
      null,
    );

/** The next dose of the day. */
export function NextDoseRow() {
  const { data } = useDueDoses(useLocalDate());
  const dose = nextDose(data?.items);
  // Another dose gets buttons of its own: nobody has read yet what they stand for.
  return dose && <Dose key={`${dose.medicationId} ${dose.scheduledFor}`} dose={dose} />;
}

function Dose({ dose }: { dose: DueDose }) {
  const { colors } = useTheme();
  const rowStyles = useReminderRowStyles();
  const lines = useListLineLimit();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { data: medications } = useQuery(medicationsQuery());
  const { mutate, isPending, variables } = useMarkDose();
  const { medicationId, name, scheduledFor, status, snoozedUntil } = dose;
  const isDue = status === 'pending' && !isUpcoming(dose);
  const medication = medications?.find(({ id }) => id === medicationId);
  const timing = medication?.mealTiming;
  const line =
    status === 'snoozed' && snoozedUntil
      ? translate('ui.today.today.snoozedUntil', { time: formatTimeOfDay(snoozedUntil) })
      : [formatTimeOfDay(scheduledFor), timing && MEAL_LABEL[timing]].filter(Boolean).join(' · ');
  const mark = (as: 'taken' | 'snoozed') => ({
    loading: isPending && variables.status === as,
    disabled: isPending && variables.status !== as,
    onPress: () => mutate({ dose, status: as }),
  });
  return (
    <View style={styles.dose}>
      <View style={rowStyles.row}>
        <Icon name="pill" color={colors.warning} />
        <PressSurface
          aria-label={translate('ui.today.today.medicineOpenA11y', { name })}
          onPress={() => dispatch(openInTab('More', 'MedicineOccurrence', { medicationId, scheduledFor }))}
          radius={radius.sm}
          pressedOpacity={0.7}
          style={styles.open}
          contentStyle={rowStyles.row}
        >
          <View style={rowStyles.lines}>
            <Text numberOfLines={lines} style={rowStyles.name}>
              {name}
            </Text>
            <Text style={rowStyles.text}>{line}</Text>
          </View>
          <Icon name="chevron-right" size={18} color={colors.textMuted} />
        </PressSurface>
      </View>
      {/* Long before, a tap would rather be meant for the dose that stood here. */}
      {isNear(dose) && (
        <EarlyTapGuard mustBeRead style={styles.marks}>
          {isDue && (
            <Button
              size="compact"
              variant="outlined"
              label={translate('ui.today.today.snooze')}
              accessibilityLabel={translate('ui.today.today.snoozeA11y', {
                name,
                minutes: MEDICINE_SNOOZE_MINUTES,
              })}
              {...mark('snoozed')}
              style={styles.mark}
            />
          )}
          <Button
            size="compact"
            variant="secondary"
            label={translate('ui.today.today.markTaken')}
            accessibilityLabel={translate('ui.today.today.markTakenA11y', { name })}
            {...mark('taken')}
            style={styles.mark}
          />
        </EarlyTapGuard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dose: { gap: spacing.sm },
  open: { flex: 1 },
  marks: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  mark: { flexGrow: 1 },
});
