import { useFocusEffect } from '@react-navigation/native';
import { type QueryClient, useIsRestoring, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { onboardingProfileQuery } from '../../api/account/onboarding';
import { useRefetchStaleOnFocus } from '../../api/cache/useRefetchStaleOnFocus';
import { bookingsQuery } from '../../api/coaching/bookings';
import { readinessQuery } from '../../api/health/recovery';
import { todayMealLogsQuery } from '../../api/nutrition/mealLogs';
import { currentMealPlanQuery } from '../../api/nutrition/mealPlans';
import { NUTRITION_TARGETS_KEY, nutritionTargetsQuery } from '../../api/nutrition/nutritionTargets';
import { todayWaterLogsQuery } from '../../api/nutrition/waterLogs';
import { measurementsQuery } from '../../api/progress/measurements';
import { progressInsightsQuery } from '../../api/progress/progress';
import { dueMedicationsQuery } from '../../api/reminders/medications';
import { notificationBadgeQuery, recentNotificationsQuery } from '../../api/reminders/notifications';
import { currentPlanQuery, nextWorkoutQuery, PLAN_PROPOSAL_KEY } from '../../api/training/plans';
import { dropYesterdaysAnswers } from '../../api/yesterdaysAnswers';
import { localDateString } from '../../lib/dates/localDate';

/**
 * What others write and the member waits for, and the doses that may have been marked on another phone: asked for at
 * every return, also of the network.
 */
const atEachReturn = () => [
  notificationBadgeQuery().queryKey,
  recentNotificationsQuery().queryKey,
  dueMedicationsQuery(localDateString()).queryKey,
];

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
  void cache.prefetchQuery(todayWaterLogsQuery());
  void cache.prefetchQuery(dueMedicationsQuery(localDateString()));
  void cache.prefetchQuery(todayMealLogsQuery());
  void cache.prefetchQuery(nutritionTargetsQuery());
  void cache.prefetchQuery(currentMealPlanQuery());
  void cache.prefetchQuery(bookingsQuery());
  void cache.prefetchQuery(progressInsightsQuery());
};

export const useTodayRefresh = (offline: boolean) => {
  const cache = useQueryClient();
  const isRestoring = useIsRestoring();
  // Whoever has a plan saved sees it before the phone is busy with requests.
  useEffect(() => {
    if (!isRestoring) askAhead(cache);
  }, [cache, isRestoring]);
  useFocusEffect(useCallback(() => dropYesterdaysAnswers(cache), [cache]));
  useFocusEffect(
    useCallback(() => {
      if (offline) return;
      for (const queryKey of atEachReturn()) {
        void cache.refetchQueries({ queryKey, exact: true }, { cancelRefetch: false });
      }
    }, [cache, offline]),
  );
  useRefetchStaleOnFocus(cache, COACHED);
};
