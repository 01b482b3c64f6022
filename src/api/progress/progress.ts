import { queryOptions } from '@tanstack/react-query';
import { untilNextChange } from '../cache/untilNextChange';
import { apiClient } from '../http/client';

export type ProgressOverview = {
  /** Oldest first. */
  weightHistory: { loggedAt: string; weightKg: number }[];
  personalRecords: { exerciseId: string; exerciseName: string; bestWeightKg: number; reps: number }[];
  goal: WeightGoal | null;
};

export type WayToGoal = { percent: number; targetWeightKg: number; remainingKg: number };

/** Why nobody shows the member a way to the weight that they aim for. */
export type HiddenWay = 'targetIsLow' | 'couldHarm' | 'consentWithdrawn';

export type WeightGoal = { startedAt: string; startWeightKg: number; currentWeightKg: number } & (
  | WayToGoal
  | { percent: null; targetWeightKg: null; remainingKg: null }
  | { percent: null; targetWeightKg: number; remainingKg: null; hiddenBecause: HiddenWay }
);

export type StreakCategory = 'training' | 'nutrition' | 'hydration' | 'mindfulness';

/** Streaks in days, active dates as YYYY-MM-DD. */
export type ProgressStreaks = {
  overall: { currentStreak: number; longestStreak: number };
  categories: {
    category: StreakCategory;
    currentStreak: number;
    longestStreak: number;
    activeDates: string[];
  }[];
};

type Figure = { value: number; at: string };

export type BodyCompositionReport = {
  latest: {
    weightKg?: Figure | null;
    bodyFatPercent?: (Figure & { source: 'device' | 'manual' }) | null;
    leanMassKg?: Figure | null;
    /** A band is a word for the member. */
    bmi?: (Figure & { band: string }) | null;
    /** No band while the profile doesn't say the member's sex. */
    waistToHip?: (Figure & { band: string | null }) | null;
  };
  /** Null while the profile lacks it. */
  heightCm: number | null;
  /** Oldest first. */
  trend: { at: string; bodyFatPercent: number; leanMassKg: number | null }[];
  /** The smart scale behind the figures. */
  scale: {
    deviceName: string;
    lastSyncAt: string;
    latestWeightKg: number | null;
    latestBodyFatPercent: number | null;
  } | null;
};

export type InsightCard = {
  id: string;
  kind: 'goal' | 'plateau' | 'strength' | 'recovery_tip' | 'sleep';
  title: string;
  body: string;
  footnote?: string | null;
  tone: 'warning' | 'positive' | 'neutral';
  /** Comes with the kind "strength". */
  strength?: {
    exerciseName: string;
    fromKg: number;
    toKg: number;
    improvements: number;
    weeks: number;
    lastAt: string;
  } | null;
};

export type ProgressInsights = { cards: InsightCard[]; disclaimer: string };

export const fetchProgressOverview = async () =>
  (await apiClient.get<ProgressOverview>('/progress/overview')).data;

export const fetchStreaks = async () => (await apiClient.get<ProgressStreaks>('/progress/streaks')).data;

export const fetchBodyComposition = async () =>
  (await apiClient.get<BodyCompositionReport>('/progress/composition')).data;

export const fetchProgressInsights = async () =>
  (await apiClient.get<ProgressInsights>('/progress/insights')).data;

/** Begins the key of every progress query, measurements and mindfulness logs included. */
export const PROGRESS_KEY = ['progress'] as const;

export const progressOverviewQuery = () =>
  queryOptions({
    queryKey: [...PROGRESS_KEY, 'overview'],
    queryFn: fetchProgressOverview,
    staleTime: untilNextChange,
  });

export const streaksQuery = () =>
  queryOptions({ queryKey: [...PROGRESS_KEY, 'streaks'], queryFn: fetchStreaks, staleTime: untilNextChange });

export const bodyCompositionQuery = () =>
  queryOptions({
    queryKey: [...PROGRESS_KEY, 'composition'],
    queryFn: fetchBodyComposition,
    staleTime: untilNextChange,
  });

export const progressInsightsQuery = () =>
  queryOptions({
    queryKey: [...PROGRESS_KEY, 'insights'],
    queryFn: fetchProgressInsights,
    staleTime: untilNextChange,
  });
