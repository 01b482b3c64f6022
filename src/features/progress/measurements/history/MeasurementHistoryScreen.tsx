import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { measurementsQuery } from '../../../../api/progress/measurements';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { ProgressRoutes } from '../../../../navigation/tabRoutes';
import { IconButton } from '../../../../ui/buttons/IconButton';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { MeasureHeader } from '../MeasureHeader';
import { hasLengths, oldestFirst } from '../measurementChanges';
import { measureDateInYear } from '../measurementTexts';
import { MeasuredBody } from './MeasuredBody';

/** Every part's latest length on a figure of the body, and how it has changed. */
export function MeasurementHistoryScreen({
  navigation,
}: NativeStackScreenProps<ProgressRoutes, 'MeasurementHistory'>) {
  const translate = useTranslate();
  const answer = useQuery(measurementsQuery());
  const { data: entries, refetch } = answer;
  const newest = entries && oldestFirst(entries.filter(hasLengths)).at(-1);
  const logNew = translate('ui.more.measurementHistory.logNew');
  const openLog = () => navigation.navigate('LogMeasurement');
  return (
    <ScreenContainer
      header={
        <MeasureHeader
          title={translate('ui.more.measurementHistory.title')}
          subtitle={
            newest &&
            translate('ui.more.measurementHistory.updated', {
              date: measureDateInYear(newest.loggedAt, 'dayComma'),
            })
          }
          onBack={navigation.goBack}
          right={
            <IconButton icon="plus" accessibilityLabel={logNew} size={32} iconSize={16} onPress={openLog} />
          }
        />
      }
    >
      {shouldShowError(answer) ? (
        <ErrorState onRetry={refetch} />
      ) : !entries ? (
        <SkeletonCard lines={4} />
      ) : entries.length ? (
        <MeasuredBody
          entries={entries}
          onLog={openLog}
          onCompare={({ from, to }) =>
            navigation.navigate('MeasurementCompare', { fromId: from.id, toId: to.id })
          }
        />
      ) : (
        <EmptyState
          title={translate('ui.more.measurementHistory.emptyTitle')}
          subtitle={translate('ui.more.measurementHistory.emptySubtitle')}
          actionLabel={logNew}
          onAction={openLog}
        />
      )}
    </ScreenContainer>
  );
}
