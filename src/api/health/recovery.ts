import { queryOptions } from '@tanstack/react-query';
import type { HealthProvider } from '../../lib/health/healthProviders';
import { apiClient } from '../http/client';
import type { DeviceStatus } from './devices';

export type ReadinessBand = 'ready' | 'moderate' | 'rest';

export type Readiness = {
  /** 0 to 100; none while there is too little to go by, and then `reason` says what is missing. */
  score?: number | null;
  band?: ReadinessBand | null;
  summary?: string | null;
  headline?: string | null;
  reason?: string | null;
  /** Nothing that the member enters leads to a score any more. */
  consentWithdrawn?: boolean;
  /** What the score rests on, in words. */
  basis?: string | null;
  components?: {
    key: 'sleep' | 'hrv' | 'restingHeartRate' | 'energyLevel' | 'soreness';
    score: number;
  }[];
  metrics?: {
    sleepHours?: number | null;
    hrvMs?: number | null;
    restingHeartRate?: number | null;
    /** 1 to 5. */
    soreness?: number | null;
  };
  source?: { kind: 'device' | 'manual'; name?: string | null; at: string } | null;
};

export type RecoverySummary = {
  device: {
    name: string;
    provider: HealthProvider;
    status: DeviceStatus;
    lastSyncAt: string | null;
  } | null;
  stress: { level: 'low' | 'moderate' | 'high' } | null;
  insight: { text: string } | null;
};

/** One local day. A night belongs to the day on which it ended. */
export type RecoveryTrendItem = {
  date: string;
  recoveryScore?: number | null;
  sleepHours?: number | null;
  hrvMs?: number | null;
  restingHeartRate?: number | null;
  stressScore?: number | null;
  sleepInBedMin?: number | null;
  sleepAwakeMin?: number | null;
  sleepLightMin?: number | null;
  sleepDeepMin?: number | null;
  sleepRemMin?: number | null;
  sleepStart?: string | null;
  sleepEnd?: string | null;
};

/** Oldest day first. */
export type RecoveryTrends = { items: RecoveryTrendItem[]; sleepNeedHours?: number | null };

/** What the member wrote down about one day. */
export type RecoveryEntry = {
  date: string;
  restingHeartRate?: number | null;
  sleepHours?: number | null;
  hrvMs?: number | null;
  /** 1 to 5, like the energy. */
  soreness?: number | null;
  energyLevel?: number | null;
  notes?: string | null;
  sleepStart?: string | null;
  sleepEnd?: string | null;
};

export type RecoveryHistory = {
  /** How many days the averages cover. */
  rangeDays: number;
  averages: {
    restingHeartRate: number | null;
    sleepHours: number | null;
    hrvMs: number | null;
    soreness: number | null;
    energyLevel: number | null;
  };
  logs: (RecoveryEntry & { id: string })[];
};

export const fetchReadiness = async () => (await apiClient.get<Readiness>('/recovery/readiness')).data;

export const fetchRecoverySummary = async () =>
  (await apiClient.get<RecoverySummary>('/recovery/summary')).data;

export const fetchRecoveryTrends = async (days: number) =>
  (await apiClient.get<RecoveryTrends>('/recovery/trends', { params: { days } })).data;

export const fetchRecovery = async () => (await apiClient.get<RecoveryHistory>('/recovery')).data;

/** Adds to what was written down for the same date: what is left out stays as it was, null clears it. */
export const upsertRecovery = async (entry: RecoveryEntry) => {
  await apiClient.put('/recovery', entry);
};

/** Begins the key of everything the Recover tab reads. */
export const RECOVERY_KEY = ['recovery'] as const;

/** As Today and the Train tab keep it. */
export const readinessQuery = () => queryOptions({ queryKey: ['readiness'], queryFn: fetchReadiness });

/** As the Recover tab keeps it: fetched again with all its other figures. */
export const recoverReadinessQuery = () =>
  queryOptions({ queryKey: [...RECOVERY_KEY, 'readiness'], queryFn: fetchReadiness });

export const recoverySummaryQuery = () =>
  queryOptions({ queryKey: [...RECOVERY_KEY, 'summary'], queryFn: fetchRecoverySummary });

export const recoveryTrendsQuery = (days: number) =>
  queryOptions({ queryKey: [...RECOVERY_KEY, 'trends', days], queryFn: () => fetchRecoveryTrends(days) });

export const recoveryHistoryQuery = () => queryOptions({ queryKey: RECOVERY_KEY, queryFn: fetchRecovery });
