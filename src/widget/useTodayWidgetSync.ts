import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { tokenSession } from '../api/http/tokens';
import { todayMealLogsQuery } from '../api/nutrition/mealLogs';
import { useNutritionTargets } from '../api/nutrition/useNutritionTargets';
import { todayWaterLogsQuery } from '../api/nutrition/waterLogs';
import { remindersQuery } from '../api/reminders/reminders';
import { todayWorkoutTime } from '../api/todayWorkoutTime';
import { nextWorkoutQuery } from '../api/training/plans';
import { useRecentWorkouts } from '../api/training/workoutHistory';
import { useWorkoutSettings } from '../api/training/workoutSettings';
import { trainingToday } from '../api/trainingToday';
import { isOfDay } from '../api/yesterdaysAnswers';
import { WATER_GOAL_GLASSES } from '../lib/nutrition/water';
import { clock } from '../platform/clock';
import { useLocalDate } from '../ui/time/useLocalDate';
import { useMeasureUnits } from '../ui/useMeasureUnits';
import { publishTodayWidget } from './publishing';
import { buildTodayWidgetSnapshot, snapshotKey } from './snapshot';

/** What was fetched on another day tells of that one. */
const ofDay = <Data>({ data, dataUpdatedAt }: UseQueryResult<Data>, date: string) =>
  isOfDay(dataUpdatedAt, date) ? data : undefined;

/** Brings the member's day to the home screen, once all that it needs is there, and whenever it looks otherwise. */
export const useTodayWidgetSync = () => {
  const [session] = useState(tokenSession);
  const today = useLocalDate();
  const waterAnswer = useQuery(todayWaterLogsQuery());
  const water = ofDay(waterAnswer, today);
  const meals = ofDay(useQuery(todayMealLogsQuery()), today);
  const { data: history } = useRecentWorkouts();
  const { data: nextWorkout } = useQuery(nextWorkoutQuery());
  const { data: reminders } = useQuery(remindersQuery());
  const { data: settings } = useWorkoutSettings();
  const { proteinG } = useNutritionTargets();
  const { waterUnit } = useMeasureUnits();

  // biome-ignore lint/correctness/useExhaustiveDependencies: another day is another snapshot
  const snapshot = useMemo(() => {
    if (!water || !meals || !history || nextWorkout === undefined) return null;
    const now = clock.now();
    const eatenG = meals.reduce((sum, meal) => sum + (meal.proteinG ?? 0), 0);
    return buildTodayWidgetSnapshot({
      now,
      workout: trainingToday({ history, nextWorkout, trainingDays: settings?.trainingDays ?? [] }, now).today,
      workoutTime: reminders ? todayWorkoutTime(reminders, now) : null,
      waterGlasses: water.reduce((sum, { glasses }) => sum + glasses, 0),
      waterGoalGlasses: WATER_GOAL_GLASSES,
      waterUnit,
      proteinLeftG: proteinG - eatenG,
      proteinTargetG: proteinG,
    });
  }, [water, meals, history, nextWorkout, reminders, settings, proteinG, waterUnit, today]);

  const key = snapshot && snapshotKey(snapshot);
  const waterFetchedAt = waterAnswer.dataUpdatedAt;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what looks otherwise is published
  useEffect(() => {
    if (snapshot) void publishTodayWidget({ snapshot, waterFetchedAt, session });
  }, [key]);
};
