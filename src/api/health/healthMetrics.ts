import { queryOptions } from '@tanstack/react-query';
import { localDateString } from '../../lib/dates/localDate';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { RECOVERY_KEY } from './recovery';

/** Beats a minute. */
export type HeartRateDay = {
  date: string;
  latest?: number | null;
  latestAt?: string | null;
  avg?: number | null;
  resting?: number | null;
  min?: number | null;
  max?: number | null;
  /** Only the hours, 0 to 23, that have readings. */
  hourly?: { hour: number; min: number; max: number }[];
};

type DatedValue = { value: number; date: string };

/** A part is missing while there is no reading. */
export type HealthDashboard = {
  activity?: {
    date: string;
    activeCalories?: number | null;
    steps?: number | null;
    activeMinutes?: number | null;
    distanceMeters?: number | null;
  } | null;
  goals?: { activeCalories: number; steps: number; activeMinutes: number } | null;
  heartRate?: HeartRateDay | null;
  spo2?: DatedValue | null;
  hrv?: DatedValue | null;
  respiratoryRate?: DatedValue | null;
  bloodPressure?: { systolic: number; diastolic: number; at: string } | null;
  body?: { weightKg?: number | null; bodyFatPercent?: number | null; at: string } | null;
  vo2max?: { value: number; at: string } | null;
};

export type HealthMetricKey =
  | 'steps'
  | 'activeCalories'
  | 'activeMinutes'
  | 'distance'
  | 'sleep'
  | 'heartRate'
  | 'spo2'
  | 'hrv'
  | 'respiratoryRate'
  | 'bloodPressure'
  | 'vo2max'
  | 'weight';

/** Heart rate and blood pressure have figures of their own in place of `value`. */
export type HealthMetricPoint = {
  date: string;
  /** Metres for a distance, hours for sleep. */
  value?: number | null;
  avg?: number | null;
  resting?: number | null;
  min?: number | null;
  max?: number | null;
  systolic?: number | null;
  diastolic?: number | null;
};

export type HealthMetricSeries = {
  /** The date that was asked for, with its hours; heart rate only. */
  day?: HeartRateDay | null;
  points: HealthMetricPoint[];
};

export type HealthMetricRange = 'day' | 'week' | 'month';

export const fetchHealthDashboard = async () =>
  (await apiClient.get<HealthDashboard>('/recovery/health')).data;

export const fetchHealthMetric = async (metric: HealthMetricKey, days: number, date?: string) =>
  (
    await apiClient.get<HealthMetricSeries>(path`/recovery/metrics/${metric}`, {
      params: { days, date },
    })
  ).data;

export const healthDashboardQuery = () =>
  queryOptions({ queryKey: [...RECOVERY_KEY, 'health'], queryFn: fetchHealthDashboard });

const DAYS: Record<HealthMetricRange, number> = { day: 2, week: 7, month: 30 };

export const healthMetricQuery = (metric: HealthMetricKey, range: HealthMetricRange) =>
  queryOptions({
    queryKey: [...RECOVERY_KEY, 'metric', metric, range],
    queryFn: () => fetchHealthMetric(metric, DAYS[range], range === 'day' ? localDateString() : undefined),
  });
