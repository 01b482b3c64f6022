import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { useRefreshControl } from './useRefreshControl';

/** For a `ScreenContainer`, whose page the member pulls down to have these answers asked for anew. */
export const usePullToRefresh = (answers: readonly Pick<UseQueryResult, 'refetch'>[]) => {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = () => {
    setRefreshing(true);
    // Each answer keeps its own failure for the page to show.
    void Promise.all(answers.map(({ refetch }) => refetch({ cancelRefetch: false }))).then(() =>
      setRefreshing(false),
    );
  };
  return useRefreshControl({ refreshing, onRefresh });
};
