import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { planCoach } from '../../api/coachPlan';
import { todayMealLogsQuery } from '../../api/mealLogs';
import { currentMealPlanQuery } from '../../api/mealPlans';
import { measurementsQuery } from '../../api/measurements';
import { notificationBadgeQuery, recentNotificationsQuery } from '../../api/notifications';
import { onboardingProfileQuery } from '../../api/onboarding';
import { nextWorkoutQuery } from '../../api/plans';
import { readinessQuery } from '../../api/recovery';
import { useCurrentPlanCoach } from '../../api/useCurrentPlanCoach';
import { useNutritionTargets } from '../../api/useNutritionTargets';
import { todayWaterLogsQuery } from '../../api/waterLogs';
import { workoutHistoryQuery } from '../../api/workoutSessions';
import { useWorkoutSettings } from '../../api/workoutSettings';
import { workoutQuery } from '../../api/workouts';
import { useAuth } from '../../auth/AuthProvider';
import { useTranslate } from '../../i18n/useTranslate';
import type { Weekday } from '../../lib/weekdays';
import { clock } from '../../platform/clock';
import { useTodayWorkoutTime } from '../reminders/useTodayWorkoutTime';
import { recentCoachNotification } from './coachNotification';
import { dayPartAt } from './dayPart';
import { macrosLeft, plannedMeal, proteinAimG } from './eatingToday';
import { nextAction } from './nextAction';
import { recoveryDetails, workoutSuitsRecovery } from './recoveryToday';
import { trainingToday } from './trainingToday';
import { weightGoalProgress } from './weightGoal';

const MINUTE_MS = 60_000;
const NO_DAYS: Weekday[] = [];

/** The hour that has begun: the same object until the next one, so that what follows from it is kept as long. */
const usePresentHour = (now: Date) => {
  const began = new Date(now).setMinutes(0, 0, 0);
  return useMemo(() => new Date(began), [began]);
};

/** For the first time, or again after a failure. */
const isLoading = ({ isPending, isError, isFetching }: UseQueryResult) =>
  isPending || (isError && isFetching);

const useTrainingToday = (hour: Date) => {
  const history = useQuery(workoutHistoryQuery());
  const next = useQuery(nextWorkoutQuery());
  const { trainingDays = NO_DAYS } = useWorkoutSettings().data ?? {};
  const training = useMemo(
    () => trainingToday({ history: history.data, nextWorkout: next.data, trainingDays }, hour),
    [history.data, next.data, trainingDays, hour],
  );
  const planLoading = isLoading(history) || isLoading(next);
  const planLoadFailed = history.isError || next.isError;
  return {
    ...training,
    trainingDays,
    nextWorkout: next.data,
    nextWorkoutSyncedAt: next.dataUpdatedAt,
    nextAction: nextAction({ ...training, planLoading, planLoadFailed, nextWorkout: next.data }),
    // A second try after a failure leaves the rest of the screen in place.
    isFirstLoad: (history.isPending && !history.isFetched) || (next.isPending && !next.isFetched),
    onRetryPlan: () => {
      if (history.isError) void history.refetch();
      if (next.isError) void next.refetch();
    },
  };
};

const useEatingToday = (meal: ReturnType<typeof dayPartAt>['upcomingMealType'], now: Date) => {
  const waterLogs = useQuery(todayWaterLogsQuery());
  const mealLogs = useQuery(todayMealLogsQuery());
  const mealPlan = useQuery(currentMealPlanQuery());
  const targets = useNutritionTargets();
  const left = useMemo(() => macrosLeft(targets, mealLogs.data ?? []), [targets, mealLogs.data]);
  return {
    waterGlassesToday: (waterLogs.data ?? []).reduce((sum, { glasses }) => sum + glasses, 0),
    macrosLeft: left,
    proteinAimG: proteinAimG(left.protein, meal),
    plannedMeal: plannedMeal(mealPlan.data, meal, now),
  };
};

const useWeightGoal = () => {
  const profile = useQuery({ ...onboardingProfileQuery(), staleTime: MINUTE_MS });
  const measurements = useQuery({ ...measurementsQuery(), staleTime: MINUTE_MS });
  return useMemo(
    () => weightGoalProgress(profile.data, measurements.data),
    [profile.data, measurements.data],
  );
};

/** What the cards of the day read: the answers that other screens share, and what follows from them. */
export const useToday = () => {
  const translate = useTranslate();
  const { user } = useAuth();
  const now = clock.now();
  const hour = usePresentHour(now);
  const dayPart = dayPartAt(hour.getHours());

  const training = useTrainingToday(hour);
  const eating = useEatingToday(dayPart.upcomingMealType, now);
  const weightGoal = useWeightGoal();
  const readiness = useQuery(readinessQuery());
  const badge = useQuery(notificationBadgeQuery());
  const notifications = useQuery(recentNotificationsQuery());
  const currentPlanCoach = useCurrentPlanCoach();
  const todayWorkoutTime = useTodayWorkoutTime();

  const { nextWorkout } = training;
  const workoutId = nextWorkout?.workout?.id;
  const detail = useQuery({ ...workoutQuery(workoutId ?? ''), enabled: !!workoutId });

  return {
    ...dayPart,
    ...training,
    ...eating,
    now,
    greeting: translate(dayPart.greetingKey),
    firstName: (user?.fullName ?? '').split(' ')[0] || translate('ui.today.today.nameFallback'),
    fullName: user?.fullName,
    unreadCount: badge.data?.unreadCount ?? 0,
    workoutDetail: detail.data,
    workoutSavedAt: detail.dataUpdatedAt,
    todayWorkoutTime,
    nextWorkoutCoach: currentPlanCoach.managed ? currentPlanCoach : planCoach(nextWorkout?.plan),
    recoveryDetails: recoveryDetails(readiness.data?.metrics),
    workoutSuitsRecovery: workoutSuitsRecovery(readiness.data, nextWorkout?.workout),
    recentCoachNotification: recentCoachNotification(notifications.data?.items ?? [], now),
    weightGoalProgress: weightGoal,
  };
};

export type Today = ReturnType<typeof useToday>;
