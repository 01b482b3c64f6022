import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';

export type CheckInPeriod = 'daily' | 'weekly';

/** The three marks go from 1 to 5. */
export type NewCheckIn = {
  period: CheckInPeriod;
  energy: number;
  soreness: number;
  adherence: number;
  note?: string;
};

export type CheckIn = Omit<NewCheckIn, 'note'> & { id: string; note?: string | null; createdAt: string };

/** Of the current day and the current week. */
export type CheckInStatus = Record<CheckInPeriod, { submitted: boolean; checkIn: CheckIn | null }>;

export const fetchCheckInStatus = async () => (await apiClient.get<CheckInStatus>('/check-ins/status')).data;

export const fetchCheckIns = async () => (await apiClient.get<{ items: CheckIn[] }>('/check-ins')).data.items;

export const submitCheckIn = async (checkIn: NewCheckIn) => {
  await apiClient.post('/check-ins', checkIn);
};

/** Begins the keys of the status and of the list. */
export const CHECK_INS_KEY = ['checkIns'] as const;

export const checkInStatusQuery = () =>
  queryOptions({ queryKey: [...CHECK_INS_KEY, 'status'], queryFn: fetchCheckInStatus });

export const checkInsQuery = () =>
  queryOptions({ queryKey: [...CHECK_INS_KEY, 'list'], queryFn: fetchCheckIns });
