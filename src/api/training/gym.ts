import { queryOptions } from '@tanstack/react-query';
import type { Weekday } from '../../lib/dates/weekdays';
import type { EquipmentContext } from '../account/onboarding';
import { apiClient } from '../http/client';
import type { Exercise } from './exercises';
import type { ExerciseCoachFields, WorkoutPhase } from './workouts';

/** Times are 24-hour texts, "06:00". */
export type GymHours = { closed: boolean; opensAt?: string | null; closesAt?: string | null };

export type GymMembership = {
  gym: { name: string; active: boolean };
  location?: { name: string } | null;
  joinedWithCode: string;
  openNow?: boolean | null;
  today: GymHours & { day: Weekday };
  announcement?: { kind: 'holiday' | 'notice'; title: string; body: string; postedAt: string } | null;
  timings: (GymHours & { id: string; label: string })[];
  equipment: { id: string; name: string; available: boolean; availabilityUpdatedAt: string }[];
  equipmentUpdatedAt?: string | null;
};

export type GymWorkoutExercise = ExerciseCoachFields & {
  workoutExerciseId: string;
  name: string;
  phase: WorkoutPhase;
  sets: number;
  reps: number;
  /** What is held or done for a time has this in place of repetitions. */
  seconds?: number | null;
  lastWeightKg: number | null;
  equipment: string;
  /** The gym's own name for where to do the exercise. */
  equipmentLabel?: string | null;
  gymUnavailable: boolean;
};

export type GymSwapSuggestion = {
  workoutExerciseId: string;
  from: { id: string; name: string };
  to: Exercise;
  toEquipmentLabel?: string | null;
  unavailableEquipmentName: string;
  /** When the gym marked the equipment unavailable; null where it lists none for the exercise. */
  updatedAt: string | null;
  /** One sentence for the member. */
  reason: string;
};

export type GymTodayWorkout = {
  gym: { name: string; locationName?: string | null };
  /** Where the member trains now. */
  equipmentContext?: EquipmentContext | null;
  workout: {
    id: string;
    name: string;
    durationMinutes: number;
    mainCount: number;
    /** Warm-up and cool-down exercises. */
    otherCount: number;
  } | null;
  /** Why there is no workout. */
  emptyReason?: 'program_complete' | 'nothing_planned' | null;
  exercises: GymWorkoutExercise[];
  swapSuggestions: GymSwapSuggestion[];
};

// Both are answered 404 for a member without a gym, which the screens tell from a failure.

export const fetchGymMe = async () => (await apiClient.get<GymMembership>('/gym/me')).data;

export const fetchGymTodayWorkout = async () =>
  (await apiClient.get<GymTodayWorkout>('/gym/workout/today')).data;

export const GYM_KEY = ['gym'] as const;
export const GYM_ME_KEY = [...GYM_KEY, 'me'] as const;
export const GYM_TODAY_KEY = [...GYM_KEY, 'workout', 'today'] as const;

export const gymMeQuery = () => queryOptions({ queryKey: GYM_ME_KEY, queryFn: fetchGymMe, retry: false });

export const gymTodayWorkoutQuery = () =>
  queryOptions({ queryKey: GYM_TODAY_KEY, queryFn: fetchGymTodayWorkout, retry: false });
