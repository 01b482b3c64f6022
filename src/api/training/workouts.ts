import { queryOptions } from '@tanstack/react-query';
import type { ExerciseTargets } from '../../lib/training/targetsOf';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { Difficulty, Exercise } from './exercises';

export type WorkoutPhase = 'warmup' | 'main' | 'cooldown';

export type ExerciseCoachFields = {
  source?: 'plan' | 'added' | 'coach' | null;
  setByCoach?: boolean | null;
  targetWeightKg?: number | null;
  coachNote?: string | null;
};

export type WorkoutSection = {
  id: string;
  title: string;
  format: 'straight' | 'superset' | 'triset' | 'compound' | 'giant' | 'circuit';
  rounds: number;
  restBetweenRoundsSec?: number | null;
};

export type WorkoutExercise = ExerciseTargets &
  ExerciseCoachFields & {
    /** The workout exercise id, to which swaps and the rows of a session refer. */
    id: string;
    sectionId?: string | null;
    phase: WorkoutPhase;
    order: number;
    restSeconds?: number | null;
    exercise: Exercise;
  };

export type WorkoutDetail = {
  id: string;
  name: string;
  durationMinutes: number;
  intensity: Difficulty;
  note?: string | null;
  /** Null for a routine of the member's own. */
  program: { id: string; name: string } | null;
  sections?: WorkoutSection[] | null;
  exercises: WorkoutExercise[];
};

export type TrendingWorkout = {
  basis: 'most_started_30d' | 'editors_pick';
  workout: {
    id: string;
    name: string;
    imageUrl?: string | null;
    intensity: Difficulty;
    durationMinutes: number;
    programName: string;
  } | null;
  /** How much the whole catalogue holds. */
  catalog: { workouts: number; recipes: number };
};

export const fetchWorkoutDetail = async (workoutId: string) =>
  (await apiClient.get<WorkoutDetail>(path`/workouts/${workoutId}`)).data;

export const fetchTrendingWorkout = async () =>
  (await apiClient.get<TrendingWorkout>('/workouts/trending')).data;

/** The family of every cached workout. */
export const WORKOUT_KEY = ['workout'] as const;

export const workoutQuery = (workoutId: string) =>
  queryOptions({ queryKey: [...WORKOUT_KEY, workoutId], queryFn: () => fetchWorkoutDetail(workoutId) });

export const trendingWorkoutQuery = () =>
  queryOptions({ queryKey: ['trending', 'workout'], queryFn: fetchTrendingWorkout, staleTime: 300_000 });
