import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { pastActivitiesQuery } from '../../../../api/activity/activities';
import { workoutHistoryQuery } from '../../../../api/training/workoutHistory';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { EmptyHistory } from './EmptyHistory';
import { historyItems } from './historyItems';
import { PastWorkouts } from './PastWorkouts';

type Props = NativeStackScreenProps<TrainRoutes, 'WorkoutHistory'>;

export function WorkoutHistoryScreen({ navigation }: Props) {
  const translate = useTranslate();
  const sessions = useQuery(workoutHistoryQuery());
  const activities = useQuery(pastActivitiesQuery());
  const items = useMemo(
    () => historyItems(sessions.data, activities.data, translate),
    [sessions.data, activities.data, translate],
  );
  const title = translate('ui.train.workoutHistory.title');

  const loading = sessions.isPending || activities.isPending;
  const isEmpty = !loading && items.length === 0;
  // The history of an earlier visit is worth more than the news that there is no network. And whoever only runs
  // isn't told to begin because their runs can't be read.
  const unread = sessions.isError && !sessions.data ? sessions : isEmpty && !activities.data && activities;
  if (unread) {
    return (
      <ScreenContainer title={title} onBack={navigation.goBack}>
        <ErrorState onRetry={unread.refetch} />
      </ScreenContainer>
    );
  }
  if (isEmpty) {
    return (
      <ScreenContainer
        title={title}
        subtitle={translate('ui.train.workoutHistory.emptySubtitle')}
        onBack={navigation.goBack}
      >
        <EmptyHistory />
      </ScreenContainer>
    );
  }
  return (
    <PastWorkouts
      items={items}
      loading={loading}
      onRetry={activities.data ? undefined : activities.refetch}
    />
  );
}
