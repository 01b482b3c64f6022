import { useFocusEffect } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { usePullToRefresh } from '../../../ui/screen/usePullToRefresh';

type Refetchable = Pick<UseQueryResult, 'refetch'>;

const refetchAll = (queries: readonly Refetchable[]) =>
  Promise.all(queries.map(({ refetch }) => refetch({ throwOnError: true, cancelRefetch: false })));

/**
 * What others decide changes while the member is elsewhere: the page asks anew each time they come to it. Gives what a
 * `ScreenContainer` takes to be pulled down.
 */
export const useFocusRefresh = (queries: readonly Refetchable[]) => {
  const latest = useRef(queries);
  const [refreshing, setRefreshing] = useState(false);
  useEffect(() => {
    latest.current = queries;
  });
  useFocusEffect(
    useCallback(() => {
      // Each query keeps its own failure for the page to show.
      refetchAll(latest.current).catch(() => {});
    }, []),
  );
  const onRefresh = () => {
    setRefreshing(true);
    refetchAll(latest.current)
      .catch(() => {})
      .finally(() => setRefreshing(false));
  };
  return usePullToRefresh({ refreshing, onRefresh });
};
