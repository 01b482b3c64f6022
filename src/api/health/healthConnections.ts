import { queryOptions } from '@tanstack/react-query';
import type { HealthProvider } from '../../lib/health/healthProviders';
import { apiClient } from '../http/client';
import { path } from '../http/path';

/** The member's consent to one source of health data. */
export type HealthConnection = {
  id: string;
  provider: HealthProvider;
  status: 'connected' | 'revoked';
  /** The kinds of data that were granted, as the source names them. */
  scopes: string[];
};

export const fetchHealthConnections = async () =>
  (await apiClient.get<{ items: HealthConnection[] }>('/health-connections')).data.items;

export const connectHealthProvider = async (consent: Pick<HealthConnection, 'provider' | 'scopes'>) =>
  (await apiClient.post<HealthConnection>('/health-connections', consent)).data;

export const revokeHealthConnection = async (connectionId: string) => {
  await apiClient.delete(path`/health-connections/${connectionId}`);
};

export const healthConnectionsQuery = () =>
  queryOptions({ queryKey: ['health-connections'], queryFn: fetchHealthConnections });
