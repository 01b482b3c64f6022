import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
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
import { oldestFirst } from '../measurementChanges';
import { tapeCount } from '../measurementParts';
import { measureDateInYear } from '../measurementTexts';
import { ComparedBodies } from './ComparedBodies';
import { type ChosenIds, comparedPair } from './comparedPair';

/** Two entries side by side, each part with its change. */
export function MeasurementCompareScreen({
  navigation,
  route,
}: NativeStackScreenProps<ProgressRoutes, 'MeasurementCompare'>) {
  const translate = useTranslate();
  const answer = useQuery(measurementsQuery());
  const [chosen, setChosen] = useState<ChosenIds>({ from: route.params?.fromId, to: route.params?.toId });
  const { data, refetch } = answer;
  const entries = data && oldestFirst(data).filter((entry) => tapeCount(entry) > 0);
  const pair = entries && entries.length > 1 ? comparedPair(entries, chosen) : null;
  const logNew = translate('ui.progress.measurementCompare.logNew');
  const openLog = () => navigation.navigate('LogMeasurement');
  return (
    <ScreenContainer
      header={
        <MeasureHeader
          title={translate('ui.progress.measurementCompare.title')}
          subtitle={
            pair
              ? translate('ui.progress.measurementCompare.subtitle', {
                  from: measureDateInYear(pair.from.loggedAt, 'day'),
                  to: measureDateInYear(pair.to.loggedAt, 'day'),
                })
              : undefined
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
        <SkeletonCard lines={6} />
      ) : pair ? (
        <ComparedBodies
          entries={entries}
          pair={pair}
          onChoose={(side, id) => setChosen((current) => ({ ...current, [side]: id }))}
          onAddPhotos={() => navigation.navigate('ProgressPhotos')}
        />
      ) : (
        <EmptyState
          title={translate('ui.progress.measurementCompare.emptyTitle')}
          subtitle={translate('ui.progress.measurementCompare.emptySubtitle')}
          actionLabel={logNew}
          onAction={openLog}
        />
      )}
    </ScreenContainer>
  );
}
