import { useFocusEffect } from '@react-navigation/native';
import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { onboardingProfileQuery } from '../../api/account/onboarding';
import { useRefetchStaleOnFocus } from '../../api/cache/useRefetchStaleOnFocus';
import { readinessQuery } from '../../api/health/recovery';
import { NUTRITION_TARGETS_KEY } from '../../api/nutrition/nutritionTargets';
import { measurementsQuery } from '../../api/progress/measurements';
import { notificationBadgeQuery, recentNotificationsQuery } from '../../api/reminders/notifications';
import { currentPlanQuery, nextWorkoutQuery, PLAN_PROPOSAL_KEY } from '../../api/training/plans';
import { dropYesterdaysAnswers } from '../../api/yesterdaysAnswers';

/** What others write and the member waits for: asked for at every return, also of the network. */
const NOTICES = [notificationBadgeQuery().queryKey, recentNotificationsQuery().queryKey];

/** What a coach may have changed meanwhile. */
const COACHED = [
  currentPlanQuery().queryKey,
  nextWorkoutQuery().queryKey,
  NUTRITION_TARGETS_KEY,
  PLAN_PROPOSAL_KEY,
];

/** The cards ask for what they draw, but they are drawn once the plan is there: this way nothing waits for it. */
const askAhead = (cache: QueryClient) => {
  void cache.prefetchQuery(notificationBadgeQuery());
  void cache.prefetchQuery(recentNotificationsQuery());
  void cache.prefetchQuery(currentPlanQuery());
  void cache.prefetchQuery(readinessQuery());
  void cache.prefetchQuery(onboardingProfileQuery());
  void cache.prefetchQuery(measurementsQuery());
};

export const useTodayRefresh = (offline: boolean) => {
  const cache = useQueryClient();
  useEffect(() => askAhead(cache), [cache]);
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
};
