import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { pastActivitiesQuery } from '../../../../api/activity/activities';
import { workoutHistoryQuery, workoutsSinceQuery } from '../../../../api/training/workoutHistory';
import { useTranslate } from '../../../../i18n/useTranslate';
import { monthOf } from '../../../../lib/dates/months';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { EmptyHistory } from './EmptyHistory';
import { type HistoryItem, historyItems } from './historyItems';
import { PastWorkouts } from './PastWorkouts';

const NO_ITEMS: HistoryItem[] = [];

type Props = NativeStackScreenProps<TrainRoutes, 'WorkoutHistory'>;

export function WorkoutHistoryScreen({ navigation }: Props) {
  const translate = useTranslate();
  const sessions = useQuery(workoutHistoryQuery());
  const activities = useQuery(pastActivitiesQuery());
  // Years of sets take a new phone on a slow line a minute. This month is there before them.
  const month = monthOf(useLocalDate());
  const early = useQuery({ ...workoutsSinceQuery(`${month}-01`), enabled: sessions.isPending });
  const known = sessions.data ?? early.data;
  const knownFrom = sessions.data ? '' : month;
  const items = useMemo(
    () =>
      known
        ? historyItems(known, activities.data, translate).filter(({ date }) => date >= knownFrom)
        : NO_ITEMS,
    [known, activities.data, knownFrom, translate],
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
      knownFrom={known && activities.data && knownFrom}
      onRetry={activities.data ? undefined : activities.refetch}
    />
  );
}
