import { useFocusEffect } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { useRefetchStaleOnFocus } from '../../api/cache/useRefetchStaleOnFocus';
import { dropYesterdaysAnswers } from '../../api/cache/yesterdaysAnswers';
import { notificationBadgeQuery, recentNotificationsQuery } from '../../api/notifications';
import { NUTRITION_TARGETS_KEY } from '../../api/nutritionTargets';
import { currentPlanQuery, nextWorkoutQuery, PLAN_PROPOSAL_KEY } from '../../api/plans';

/** What others write and the member waits for: asked for at every return, also of the network. */
const NOTICES = [notificationBadgeQuery().queryKey, recentNotificationsQuery().queryKey];

/** What a coach may have changed meanwhile. */
const COACHED = [
  currentPlanQuery().queryKey,
  nextWorkoutQuery().queryKey,
  NUTRITION_TARGETS_KEY,
  PLAN_PROPOSAL_KEY,
];

export const useTodayRefresh = (offline: boolean) => {
  const cache = useQueryClient();
  useFocusEffect(useCallback(() => dropYesterdaysAnswers(cache), [cache]));
  useFocusEffect(
    useCallback(() => {
      if (offline) return;
      for (const queryKey of NOTICES) {
        void cache.refetchQueries({ queryKey, exact: true }, { cancelRefetch: false });
      }
    }, [cache, offline]),
  );
  useRefetchStaleOnFocus(cache, COACHED);
  // What was asked for without a network has failed. Nobody should have to ask again for what is there by now.
  useEffect(() => {
    if (offline) return;
    void cache.refetchQueries(
      { type: 'active', predicate: ({ state }) => state.status === 'error' },
      { cancelRefetch: false },
    );
  }, [cache, offline]);
};
