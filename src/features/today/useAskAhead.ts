import { type QueryClient, useIsRestoring, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { onboardingProfileQuery } from '../../api/account/onboarding';
import { bookingsQuery } from '../../api/coaching/bookings';
import { readinessQuery } from '../../api/health/recovery';
import { todayMealLogsQuery } from '../../api/nutrition/mealLogs';
import { currentMealPlanQuery } from '../../api/nutrition/mealPlans';
import { nutritionTargetsQuery } from '../../api/nutrition/nutritionTargets';
import { todayWaterLogsQuery } from '../../api/nutrition/waterLogs';
import { progressInsightsQuery, progressOverviewQuery } from '../../api/progress/progress';
import { dueMedicationsQuery } from '../../api/reminders/medications';
import { notificationBadgeQuery, recentNotificationsQuery } from '../../api/reminders/notifications';
import { currentPlanQuery, nextWorkoutQuery } from '../../api/training/plans';
import { workoutQuery } from '../../api/training/workouts';
import { localDateString } from '../../lib/dates/localDate';

/** The cards ask for what they draw, but they are drawn once the plan is there: this way nothing waits for it. */
const askAhead = (cache: QueryClient) => {
  void cache.prefetchQuery(notificationBadgeQuery());
  void cache.prefetchQuery(recentNotificationsQuery());
  void cache.prefetchQuery(currentPlanQuery());
  void cache.prefetchQuery(readinessQuery());
  void cache.prefetchQuery(onboardingProfileQuery());
  void cache.prefetchQuery(progressOverviewQuery());
  void cache.prefetchQuery(todayWaterLogsQuery());
  void cache.prefetchQuery(dueMedicationsQuery(localDateString()));
  void cache.prefetchQuery(todayMealLogsQuery());
  void cache.prefetchQuery(nutritionTargetsQuery());
  void cache.prefetchQuery(currentMealPlanQuery());
  void cache.prefetchQuery(bookingsQuery());
  void cache.prefetchQuery(progressInsightsQuery());
};

export const useAskAhead = () => {
  const cache = useQueryClient();
  const isRestoring = useIsRestoring();
  // Whoever has a plan saved sees it before the phone is busy with requests.
  useEffect(() => {
    if (!isRestoring) askAhead(cache);
  }, [cache, isRestoring]);

  // A day of rest shows none of its exercises, and tomorrow's gym may have no network.
  const nextId = useQuery(nextWorkoutQuery()).data?.workout?.id;
  useEffect(() => {
    if (nextId && !isRestoring) void cache.prefetchQuery(workoutQuery(nextId));
  }, [cache, isRestoring, nextId]);
};
