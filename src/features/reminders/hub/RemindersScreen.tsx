import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { medicationsQuery } from '../../../api/reminders/medications';
import { remindersQuery } from '../../../api/reminders/reminders';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Card } from '../../../ui/cards/Card';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { isAlertEnabled } from '../alerts/medicineAlerts';
import { DueTodayCard } from '../medicines/DueTodayCard';
import { NotificationsOffNote } from '../permission/NotificationsOffNote';
import { useAskForNotifications } from '../permission/useAskForNotifications';
import { AddRow } from './AddRow';
import { MedicineRow } from './MedicineRow';
import { ReminderRow } from './ReminderRow';

type Props = NativeStackScreenProps<MoreRoutes, 'Reminders'>;

/** Every medicine and every other reminder in one place. */
export function RemindersScreen({ navigation }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: medications } = useQuery(medicationsQuery());
  const { data: reminders } = useQuery(remindersQuery());
  useAskForNotifications(reminders);
  return (
    <ScreenContainer
      title={translate('ui.more.reminders.title')}
      subtitle={translate('ui.more.reminders.subtitle')}
      onBack={navigation.goBack}
    >
      {(medications?.some(isAlertEnabled) || reminders?.some(({ isEnabled }) => isEnabled)) && (
        <NotificationsOffNote reminders={reminders} />
      )}
      <SectionHeader
        title={translate('ui.more.reminders.medicine')}
        action={
          medications?.length
            ? {
                label: translate('ui.more.reminders.todaysDoses'),
                onPress: () => navigation.navigate('MedicineDue'),
              }
            : undefined
        }
      />
      <Medicines navigation={navigation} />
      <SectionHeader title={translate('ui.more.reminders.otherReminders')} />
      <OtherReminders navigation={navigation} />
      <Text style={styles.disclaimer}>
        {translate('ui.more.reminders.disclaimer', { brand: BRAND_NAME })}
      </Text>
    </ScreenContainer>
  );
}

function Medicines({ navigation }: Pick<Props, 'navigation'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const today = useLocalDate();
  const answer = useQuery(medicationsQuery());
  const medications = answer.data;
  if (shouldShowError(answer)) {
    return <ErrorState message={translate('ui.more.reminders.medicineLoadError')} onRetry={answer.refetch} />;
  }
  if (!medications) return <SkeletonCard lines={2} />;
  return (
    <>
      <DueTodayCard
        title={translate('ui.more.reminders.dueToday')}
        spoken={(dose) => translate('ui.more.reminders.dueOpenA11y', dose)}
      />
      <Card style={styles.list}>
        {medications.length === 0 && (
          <Text style={styles.empty}>{translate('ui.more.reminders.medicineEmpty')}</Text>
        )}
        {medications.map((medication) => (
          <MedicineRow
            key={medication.id}
            medicine={medication}
            today={today}
            onPress={() => navigation.navigate('MedicationForm', { medication })}
          />
        ))}
        <AddRow
          label={translate('ui.more.reminders.addMedicine')}
          onPress={() => navigation.navigate('MedicationForm')}
        />
      </Card>
    </>
  );
}

function OtherReminders({ navigation }: Pick<Props, 'navigation'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const today = useLocalDate();
  const answer = useQuery(remindersQuery());
  const reminders = answer.data;
  if (shouldShowError(answer)) return <ErrorState onRetry={answer.refetch} />;
  if (!reminders) return <SkeletonCard lines={2} />;
  return (
    <Card style={styles.list}>
      {reminders.length === 0 && (
        <Text style={styles.empty}>{translate('ui.more.reminders.otherEmpty')}</Text>
      )}
      {reminders.map((reminder) => (
        <ReminderRow
          key={reminder.id}
          reminder={reminder}
          today={today}
          onPress={() => navigation.navigate('ReminderForm', { reminder })}
        />
      ))}
      <AddRow
        label={translate('ui.more.reminders.addReminder')}
        onPress={() => navigation.navigate('ReminderForm', {})}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    list: { gap: spacing.sm },
    empty: { ...typography.body, color: colors.textSecondary },
    disclaimer: { ...typography.meta, color: colors.textMuted },
  }),
);
