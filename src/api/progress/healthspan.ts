import { queryOptions } from '@tanstack/react-query';
import { untilNextChange } from '../cache/untilNextChange';
import { apiClient } from '../http/client';

/**
 * "out_of_range": the model doesn't cover the member's age. "heart_condition": it is made for people without one.
 * "consent_withdrawn": the member's health data are no longer used.
 */
export type HealthspanStatus =
  'ready' | 'out_of_range' | 'heart_condition' | 'consent_withdrawn' | 'missing_inputs';

export type FitnessInput = 'age' | 'sex' | 'waist' | 'resting_hr' | 'activity';

export type HeartInput =
  'age' | 'sex' | 'blood_pressure' | 'height_weight' | 'smoking' | 'bp_medication' | 'health_answers';

export type HeartDriver = 'blood_pressure' | 'bp_medication' | 'bmi' | 'smoking' | 'diabetes';

/** A part is absent while the member hasn't answered it. */
export type HealthspanAnswers = {
  smoking?: 'never' | 'former' | 'current' | null;
  bpMedication?: boolean | null;
  activity?: {
    frequency: 'never' | 'less_than_weekly' | 'weekly' | 'two_three_weekly' | 'almost_daily';
    /** Null, like the duration, for a member who never exercises. */
    intensity: 'easy' | 'breathless' | 'near_exhaustion' | null;
    duration: 'under_15' | 'from_15_to_29' | 'from_30_to_60' | 'over_60' | null;
  } | null;
};

export type Healthspan = {
  age: number | null;
  sex: string | null;
  fitness: {
    status: HealthspanStatus;
    fitnessAge: number | null;
    /** The age lies below the youngest or above the oldest the model knows. */
    bound?: 'under' | 'over' | null;
    vo2max: number | null;
    vo2Source?: 'measured' | 'estimated' | null;
    vo2At?: string | null;
    /** `paIndex` is the activity score, out of 15. */
    inputs: { restingHr: number | null; waistCm: number | null; paIndex: number | null };
    missing: FitnessInput[];
  };
  heart: {
    status: HealthspanStatus;
    heartAge: number | null;
    drivers: HeartDriver[];
    inputs: {
      systolic: number | null;
      diastolic: number | null;
      /** How many readings the pressure averages. */
      bpReadings: number;
      bmi: number | null;
      smoker: boolean;
      diabetes: boolean;
      bpTreated: boolean;
    };
    missing: HeartInput[];
  };
  risk: {
    status: HealthspanStatus;
    riskPct: number | null;
    band: '<5' | '5-10' | '10-20' | '20-30' | '>=30' | null;
    missing: HeartInput[];
    /** The real risk may be higher than the figure. */
    diabetesNotIncluded: boolean;
  };
  answers: HealthspanAnswers;
};

export type HealthReadingKind = 'blood_pressure' | 'vo2max';

export type HealthReading = {
  id: string;
  kind: HealthReadingKind;
  systolic?: number | null;
  diastolic?: number | null;
  vo2max?: number | null;
  measuredAt: string;
  source: 'device' | 'manual';
  deviceName?: string | null;
};

export type NewHealthReading =
  { kind: 'blood_pressure'; systolic: number; diastolic: number } | { kind: 'vo2max'; vo2max: number };

/** Averages of a month YYYY-MM, each only where it has values. */
export type LongTermTrendMonth = {
  month: string;
  weightKg?: number | null;
  waistCm?: number | null;
  restingHr?: number | null;
  hrvMs?: number | null;
  sleepHours?: number | null;
  steps?: number | null;
  systolic?: number | null;
  diastolic?: number | null;
  vo2max?: number | null;
};

export const fetchHealthspan = async () => (await apiClient.get<Healthspan>('/healthspan')).data;

export const saveHealthspanAnswers = async (answers: HealthspanAnswers) => {
  await apiClient.put('/healthspan/answers', answers);
};

export const fetchHealthReadings = async (kind: HealthReadingKind) =>
  (await apiClient.get<{ items: HealthReading[] }>('/healthspan/readings', { params: { kind } })).data.items;

export const addHealthReading = async (reading: NewHealthReading) => {
  await apiClient.postOnce('/healthspan/readings', reading);
};

/** Oldest month first. */
export const fetchLongTermTrends = async (months: number) =>
  (await apiClient.get<{ items: LongTermTrendMonth[] }>('/healthspan/trends', { params: { months } })).data;

/** The estimates' own key; the readings and the trends begin with it. */
export const HEALTHSPAN_KEY = ['healthspan'] as const;

export const healthspanQuery = () =>
  queryOptions({ queryKey: HEALTHSPAN_KEY, queryFn: fetchHealthspan, staleTime: untilNextChange });

export const healthReadingsQuery = (kind: HealthReadingKind) =>
  queryOptions({
    queryKey: [...HEALTHSPAN_KEY, 'readings', kind],
    queryFn: () => fetchHealthReadings(kind),
  });

export const longTermTrendsQuery = (months: number) =>
  queryOptions({
    queryKey: [...HEALTHSPAN_KEY, 'trends', String(months)],
    queryFn: () => fetchLongTermTrends(months),
    staleTime: untilNextChange,
  });
