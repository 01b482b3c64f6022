import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { PROGRESS_KEY } from './progress';

/** Lengths by tape, in centimetres. Left and right are the member's own. */
export type TapeField =
  | 'neckCm'
  | 'shouldersCm'
  | 'chestCm'
  | 'upperBackCm'
  | 'bicepLeftCm'
  | 'bicepRightCm'
  | 'forearmLeftCm'
  | 'forearmRightCm'
  | 'waistCm'
  | 'hipsCm'
  | 'thighLeftCm'
  | 'thighRightCm'
  | 'calfLeftCm'
  | 'calfRightCm';

export type MeasurementField = TapeField | 'weightKg' | 'bodyFatPercent';

/** A field that is absent or null wasn't measured. */
export type Measurement = { id: string; loggedAt: string } & {
  // Entries from before the two sides were told apart have one figure for both.
  [field in MeasurementField | 'armsCm' | 'thighsCm']?: number | null;
};

/** Newest first. */
export const fetchMeasurements = async () =>
  (await apiClient.get<{ items: Measurement[] }>('/measurements')).data.items;

export const logMeasurement = async (values: Partial<Record<MeasurementField, number>>) =>
  (await apiClient.postOnce<Measurement>('/measurements', values)).data;

export const measurementsQuery = () =>
  queryOptions({ queryKey: [...PROGRESS_KEY, 'measurements'], queryFn: fetchMeasurements });
