import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import type { ServiceType } from './professionals';

/** A request to be matched with a professional. "open" and "offered" are still running. */
export type GuidanceRequest = {
  id: string;
  status: 'open' | 'offered' | 'fulfilled' | 'cancelled' | 'exhausted';
  serviceType: ServiceType;
  coachGenderPreference?: 'female' | 'male' | null;
  /** How often another professional had to be found. */
  rematchCount: number;
  /** A text for the member. */
  closedReason?: string | null;
};

export type NewGuidanceRequest = {
  serviceType: ServiceType;
  userNote?: string;
  coachGender?: 'female' | 'male';
};

export const fetchMyGuidanceRequests = async () =>
  (await apiClient.get<GuidanceRequest[]>('/coaching/guidance-requests')).data;

export const createGuidanceRequest = async (request: NewGuidanceRequest) => {
  await apiClient.postOnce('/coaching/guidance-requests', request);
};

export const cancelGuidanceRequest = async (requestId: string) => {
  await apiClient.post(path`/coaching/guidance-requests/${requestId}/cancel`);
};

export const guidanceRequestsQuery = () =>
  queryOptions({ queryKey: ['guidanceRequests'], queryFn: fetchMyGuidanceRequests });
