import { type QueryClient, type QueryKey, queryOptions } from '@tanstack/react-query';
import { sharingQuery } from '../account/sharing';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { NOTIFICATIONS_KEY } from '../reminders/notifications';
import { type OfferingServiceType, PROFESSIONAL_KEY, type ServiceType } from './professionals';

export type CoachingRelationshipStatus =
  | 'requested'
  | 'accepted'
  | 'awaiting_payment'
  | 'activating'
  | 'active'
  | 'offered'
  | 'changing'
  | 'activation_failed'
  | 'declined'
  | 'expired'
  | 'completed'
  | 'ended';

/** The member's link with one professional for one service. */
export type CoachingRelationship = {
  relationshipId: string;
  professionalId: string;
  professionalFullName: string;
  serviceType: ServiceType;
  status: CoachingRelationshipStatus;
  /** The start of the coaching hangs; shown like "activation_failed". */
  stuck: boolean;
  paymentId?: string | null;
  offeringId?: string | null;
  serviceName?: string | null;
  /** YYYY-MM-DD. */
  preferredDate?: string | null;
  note?: string | null;
  createdAt: string;
  requestedAt?: string | null;
  acceptedAt?: string | null;
  /** When the professional should have answered. */
  replyBy?: string | null;
  /** When the member should have booked. */
  payBy?: string | null;
  feeMissing: boolean;
};

export type CoachTeam = {
  team: {
    relationshipId: string;
    professionalId: string;
    professionalFullName: string;
    serviceType: ServiceType;
    lastSessionAt?: string | null;
    nextSessionAt?: string | null;
  }[];
  recommended: { id: string; fullName: string; yearsExperience: number | null }[];
};

export type CoachRequest = {
  professionalId: string;
  /** "combined" makes a link for each of the two services. */
  serviceType: OfferingServiceType;
  offeringId: string;
  preferredDate?: string;
  note?: string;
};

export type ChangeRequest = {
  reason: 'schedule_conflict' | 'different_specialization' | 'other';
  note?: string;
};

export const fetchRelationshipStatus = async () =>
  (await apiClient.get<{ relationships: CoachingRelationship[] }>('/coaching/relationships/status')).data;

/** `created` is false when the member already had a live link with that professional. */
export const requestGuidanceFromCoach = async (request: CoachRequest) =>
  (await apiClient.post<{ created: boolean }>('/coaching/relationships/request', request)).data;

export const cancelCoachRequest = async (relationshipId: string) => {
  await apiClient.post(path`/coaching/relationships/${relationshipId}/cancel`);
};

export const submitChangeRequest = async (relationshipId: string, request: ChangeRequest) => {
  await apiClient.postOnce(path`/coaching/relationships/${relationshipId}/change-request`, request);
};

export const fetchMyTeam = async () => (await apiClient.get<CoachTeam>('/coaching/team')).data;

export const relationshipStatusQuery = () =>
  queryOptions({ queryKey: ['coaching', 'relationships', 'status'], queryFn: fetchRelationshipStatus });

export const myTeamQuery = () => queryOptions({ queryKey: ['coaching', 'team'], queryFn: fetchMyTeam });

/** What changes with how far the member and a professional have come: bookings and what is shared go with it. */
export const RELATIONSHIP_FAMILIES: QueryKey[] = [
  relationshipStatusQuery().queryKey,
  myTeamQuery().queryKey,
  sharingQuery().queryKey,
  PROFESSIONAL_KEY,
  // A notice goes when it is done or holds no longer.
  NOTIFICATIONS_KEY,
];

export const refreshRelationships = async (cache: QueryClient) => {
  await Promise.all(RELATIONSHIP_FAMILIES.map((queryKey) => cache.invalidateQueries({ queryKey })));
};
