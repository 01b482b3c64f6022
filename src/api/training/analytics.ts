import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';

export type AnalyticsRange = '1w' | '4w' | '12w' | '26w' | '52w';

export type TrainingAnalytics = {
  totalSessions: number;
  totalSets: number;
  /** Against the period of the same length before. */
  volumeChangePercent: number | null;
  weeks: { volumeKg: number }[];
  /** `percent` is null for a member without training days. */
  consistency: { percent: number | null; completedThisWeek: number; plannedPerWeek: number };
  muscleDistribution: { muscleGroup: string; percent: number }[];
  /** Last week's training load against the weeks before; null with too little history. */
  acwr: { status: 'low' | 'optimal' | 'high' } | null;
  personalRecords: {
    exerciseId: string;
    exerciseName: string;
    muscleGroup: string;
    achievedAt: string;
    weightKg: number;
    reps: number;
  }[];
};

export const fetchTrainingAnalytics = async (range: AnalyticsRange) =>
  (await apiClient.get<TrainingAnalytics>('/training/analytics', { params: { range } })).data;

/** The family of every range. */
export const TRAINING_ANALYTICS_KEY = ['trainingAnalytics'] as const;

export const trainingAnalyticsQuery = (range: AnalyticsRange) =>
  queryOptions({
    queryKey: [...TRAINING_ANALYTICS_KEY, range],
    queryFn: () => fetchTrainingAnalytics(range),
  });
