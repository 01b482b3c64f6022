import { queryOptions, useQuery } from '@tanstack/react-query';
import type { Weekday } from '../../lib/dates/weekdays';
import type { WeightUnit } from '../../lib/measures/weight';
import { apiClient } from '../http/client';
import { path } from '../http/path';

export type TrainingEquipment =
  'barbell' | 'dumbbells' | 'cables' | 'machines' | 'bands' | 'kettlebells' | 'bodyweight';

export type WorkoutSettings = {
  preferredDurationMinutes: number;
  weightUnit: WeightUnit;
  equipment: TrainingEquipment[];
  trainingDays: Weekday[];
  // Each may be absent; the app then assumes 60 seconds, light weeks off and the other switches on.
  restTimerSeconds?: number;
  autoStartRest?: boolean;
  audioCoaching?: boolean;
  countdownSound?: boolean;
  keepScreenAwake?: boolean;
  autoDeloadWeek?: boolean;
};

export type ExerciseRest = { exerciseId: string; restSeconds: number };

export const fetchWorkoutSettings = async () =>
  (await apiClient.get<WorkoutSettings>('/users/me/workout-settings')).data;

export const updateWorkoutSettings = async (change: Partial<WorkoutSettings>) =>
  (await apiClient.patch<WorkoutSettings>('/users/me/workout-settings', change)).data;

export const fetchExerciseRests = async () =>
  (await apiClient.get<{ items: ExerciseRest[] }>('/users/me/exercise-rest')).data.items;

export const setExerciseRest = async (exerciseId: string, restSeconds: number) => {
  await apiClient.put(path`/users/me/exercise-rest/${exerciseId}`, { restSeconds });
};

/** The exercise falls back to the member's default rest. */
export const clearExerciseRest = async (exerciseId: string) => {
  await apiClient.delete(path`/users/me/exercise-rest/${exerciseId}`);
};

export const WORKOUT_SETTINGS_KEY = ['workoutSettings'] as const;

export const workoutSettingsQuery = () =>
  queryOptions({ queryKey: WORKOUT_SETTINGS_KEY, queryFn: fetchWorkoutSettings });

export const exerciseRestsQuery = () =>
  queryOptions({ queryKey: ['exerciseRest'], queryFn: fetchExerciseRests });

export const useWorkoutSettings = () => useQuery(workoutSettingsQuery());
