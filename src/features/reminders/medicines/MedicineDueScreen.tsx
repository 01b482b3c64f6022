import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { medicationsQuery } from '../../../api/reminders/medications';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { addDays } from '../../../lib/dates/calendarDates';
import { dateInWords } from '../../../lib/dates/dateInWords';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { InfoCard } from '../../../ui/cards/InfoCard';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { usePullToRefresh } from '../../../ui/screen/usePullToRefresh';
import { Heading } from '../../../ui/text/Heading';
import { spacing } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { isAlertEnabled } from '../alerts/medicineAlerts';
import { NotificationsOffNote } from '../permission/NotificationsOffNote';
import { DoseRows } from './DoseRows';
import { forgotten } from './dueLists';
import { TodaysDoses } from './TodaysDoses';
import { useDueDoses } from './useDueDoses';

type Props = NativeStackScreenProps<MoreRoutes, 'MedicineDue'>;

/** What there is to take today, and what nobody has marked since yesterday. */
export function MedicineDueScreen({ navigation }: Props) {
  const translate = useTranslate();
  const date = useLocalDate();
  const today = useDueDoses(date);
  const yesterdaysDate = addDays(date, -1);
  const yesterday = useDueDoses(yesterdaysDate);
  const { data: medications } = useQuery(medicationsQuery());
  const missed = forgotten(yesterday.data?.items ?? []);
  const addReminder = () => navigation.navigate('MedicationForm');
  const refresh = usePullToRefresh([today, yesterday]);

  const todaysSection = () => {
    if (shouldShowError(today)) {
      return <ErrorState message={translate('ui.more.medicineDue.loadError')} onRetry={today.refetch} />;
    }
    if (!today.data) return <SkeletonCard lines={3} />;
    if (today.data.items.length === 0) {
      return (
        <EmptyState
          title={translate('ui.more.medicineDue.emptyTitle')}
          subtitle={translate('ui.more.medicineDue.emptySubtitle')}
          actionLabel={translate('ui.more.medicineDue.addReminder')}
          onAction={addReminder}
        />
      );
    }
    return (
      <Day label={translate('ui.more.medicineDue.today')} date={date}>
        <TodaysDoses doses={today.data.items} />
      </Day>
    );
  };

  return (
    <ScreenContainer
      title={translate('ui.more.medicineDue.title')}
      subtitle={translate('ui.more.medicineDue.subtitle')}
      onBack={navigation.goBack}
      {...refresh}
    >
      {medications?.some(isAlertEnabled) && <NotificationsOffNote />}
      {todaysSection()}
      {missed.length > 0 && (
        <Day label={translate('ui.more.medicineDue.yesterday')} date={yesterdaysDate}>
          <DoseRows doses={missed} areYesterdays />
        </Day>
      )}
      <InfoCard
        title={translate('ui.more.medicineDue.reminderOnlyTitle')}
        body={translate('ui.more.medicineDue.reminderOnlyBody', { brand: BRAND_NAME })}
      />
      {!!today.data?.items.length && (
        <Button label={translate('ui.more.medicineDue.addReminder')} onPress={addReminder} />
      )}
      <Button
        variant="secondary"
        label={translate('ui.more.medicineDue.manageReminders')}
        onPress={() => navigation.navigate('MedicationList')}
      />
    </ScreenContainer>
  );
}

function Day({ label, date, children }: { label: string; date: string; children: ReactNode }) {
  const words = dateInWords(date, { weekday: 'short', day: 'numeric', month: 'short' });
  return (
    <Card style={styles.day}>
      <Heading>{`${label} · ${words}`}</Heading>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  day: { gap: spacing.xs },
});
