import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';

/** Value given back for a session that didn't take place. */
export type SessionCredit = {
  id: string;
  /** In paise. */
  amountCents: number;
  status: 'available' | 'used' | 'expired';
  /** "reschedule_declined": the member declined a new time that the professional proposed. */
  reason: 'reschedule_declined' | 'session_cancelled';
  /** The session that gave the credit, whose service it always pays for, and the payment behind it. */
  source: { coachName: string; scheduledAt: string; offeringId: string; paymentId?: string | null };
  usedFor?: { coachName: string; scheduledAt: string } | null;
  usedAt?: string | null;
  createdAt: string;
  expiresAt: string;
};

/** Those the member can still use. */
export const fetchCredits = async () =>
  (await apiClient.get<{ items: SessionCredit[] }>('/coaching/credits')).data.items;

/** Every credit there ever was. */
export const fetchCreditHistory = async () =>
  (await apiClient.get<{ items: SessionCredit[] }>('/coaching/credits/history')).data.items;

/** The usable credits' own key; the history's begins with it. */
export const CREDITS_KEY = ['coaching', 'credits'] as const;

export const creditsQuery = () => queryOptions({ queryKey: CREDITS_KEY, queryFn: fetchCredits });

export const creditHistoryQuery = () =>
  queryOptions({ queryKey: [...CREDITS_KEY, 'history'], queryFn: fetchCreditHistory });
