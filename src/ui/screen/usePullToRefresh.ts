import { useState } from 'react';
import { useRefreshControl } from './useRefreshControl';

type Answer = { refetch: (how: { cancelRefetch: false }) => Promise<unknown> };

/** For a `ScreenContainer`, whose page the member pulls down to have these answers asked for anew. */
export const usePullToRefresh = (answers: readonly Answer[]) => {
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
