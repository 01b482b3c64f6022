import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { medicationsQuery } from '../../../../api/reminders/medications';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { isAlertEnabled } from '../../alerts/medicineAlerts';
import { NotificationsOffNote } from '../../permission/NotificationsOffNote';
import { DueTodayCard } from '../DueTodayCard';
import { MedicationCard } from './MedicationCard';

type Props = NativeStackScreenProps<MoreRoutes, 'MedicationList'>;

/** Every medicine with its schedule and how it went lately. */
export function MedicationListScreen({ navigation }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <ScreenContainer
      title={translate('ui.more.medicationList.title')}
      subtitle={translate('ui.more.medicationList.subtitle')}
      onBack={navigation.goBack}
    >
      <Medicines navigation={navigation} />
      <Text style={styles.footer}>{translate('ui.more.medicationList.footer')}</Text>
    </ScreenContainer>
  );
}

function Medicines({ navigation }: Pick<Props, 'navigation'>) {
  const translate = useTranslate();
  const answer = useQuery(medicationsQuery());
  const medications = answer.data;
  const addReminder = () => navigation.navigate('MedicationForm');
  if (shouldShowError(answer)) {
    return <ErrorState message={translate('ui.more.medicationList.loadError')} onRetry={answer.refetch} />;
  }
  if (!medications) return <SkeletonCard lines={3} />;
  if (medications.length === 0) {
    return (
      <EmptyState
        title={translate('ui.more.medicationList.emptyTitle')}
        subtitle={translate('ui.more.medicationList.emptySubtitle')}
        actionLabel={translate('ui.more.medicationList.addReminder')}
        onAction={addReminder}
      />
    );
  }
  return (
    <>
      {medications.some(isAlertEnabled) && <NotificationsOffNote />}
      <DueTodayCard
        title={translate('ui.more.medicationList.dueToday')}
        spoken={(dose) => translate('ui.more.medicationList.dueA11y', dose)}
      />
      {medications.map((medication) => (
        <MedicationCard
          key={medication.id}
          medicine={medication}
          onPress={() => navigation.navigate('MedicationForm', { medication })}
        />
      ))}
      <Button
        label={translate('ui.more.medicationList.todaysDoses')}
        onPress={() => navigation.navigate('MedicineDue')}
      />
      <Button
        variant="secondary"
        label={translate('ui.more.medicationList.addReminder')}
        onPress={addReminder}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ footer: { ...typography.meta, color: colors.textMuted } }),
);
