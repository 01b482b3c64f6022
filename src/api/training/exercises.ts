import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { ExerciseVideo } from '../videoAsset';

export type Difficulty = 'beginner' | 'intermediate' | 'advanced';

export type Exercise = {
  id: string;
  name: string;
  muscleGroup: string;
  equipment: string;
  difficulty: Difficulty;
  /** Held for a time; all others are counted. */
  isTimed?: boolean;
  mediaUrl?: string | null;
  instructions?: string[] | null;
  video?: ExerciseVideo | null;
  /** Only in the answer for a single exercise. */
  alternatives?: Alternative[] | null;
};

/** With the parts of the body that it loads, by the words of the assessment. Answers saved earlier lack them. */
export type Alternative = Exercise & { strains?: readonly string[] };

export const fetchExercises = async () =>
  (await apiClient.get<{ items: Exercise[] }>('/exercises')).data.items;

export const fetchExerciseDetail = async (exerciseId: string) =>
  (await apiClient.get<Exercise>(path`/exercises/${exerciseId}`)).data;

/** The longest list of all, which no member changes. */
export const exercisesQuery = () =>
  queryOptions({ queryKey: ['exercises'], queryFn: fetchExercises, staleTime: 3_600_000 });

/** The family of every cached exercise, each with others in its place that suit the member. */
export const EXERCISE_KEY = ['exercise'] as const;

export const exerciseQuery = (exerciseId: string) =>
  queryOptions({ queryKey: [...EXERCISE_KEY, exerciseId], queryFn: () => fetchExerciseDetail(exerciseId) });
