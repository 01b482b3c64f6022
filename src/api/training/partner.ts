import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';

/** The partner gym that the member linked by its code. */
export type PartnerLink = {
  code: string;
  active: boolean;
  linkedAt: string;
  /** Present when an offer comes with the code. */
  offer?: unknown;
  gym: { name: string; locations: { name: string }[] };
};

type Answer = { partner?: PartnerLink | null };

export const fetchPartner = async () =>
  (await apiClient.get<Answer>('/users/me/partner')).data.partner ?? null;

export const linkPartnerCode = async (code: string, replacing = false) =>
  (await apiClient.post<Answer>('/users/me/partner-code', replacing ? { code, replace: true } : { code }))
    .data.partner ?? null;

export const removePartnerCode = async () => {
  await apiClient.delete('/users/me/partner-code');
};

export const PARTNER_KEY = ['partner'] as const;

export const partnerQuery = () => queryOptions({ queryKey: PARTNER_KEY, queryFn: fetchPartner });
