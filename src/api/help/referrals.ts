import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';

/** The member's invite code and how many friends signed up with it. */
export type ReferralSummary = { code: string; referredSignups: number };

export const fetchReferralSummary = async () => (await apiClient.get<ReferralSummary>('/referrals/me')).data;

export const referralSummaryQuery = () =>
  queryOptions({ queryKey: ['referrals', 'me'], queryFn: fetchReferralSummary });
