import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';

export type ConsentType = 'marketing_emails' | 'data_analytics' | 'health_data_processing';

export type Consent = {
  type: ConsentType;
  granted: boolean;
  /** Absent while the member has never chosen. */
  updatedAt?: string;
};

/** Without it, sharing shows a professional nothing. Undefined until it is known. */
export const mayUseHealth = (consents: readonly Consent[] | undefined) =>
  consents?.some(({ type, granted }) => type === 'health_data_processing' && granted);

export const fetchConsents = async () =>
  (await apiClient.get<{ items: Consent[] }>('/users/me/consents')).data.items;

export const updateConsent = async (change: Pick<Consent, 'type' | 'granted'>) =>
  (await apiClient.patch<{ consent: Consent }>('/users/me/consents', change)).data.consent;

export const consentsQuery = () => queryOptions({ queryKey: ['users', 'consents'], queryFn: fetchConsents });
