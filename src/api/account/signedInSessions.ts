import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { getStoredTokens } from '../http/tokens';

/** A device that is signed in to the account. */
export type SignedInSession = {
  id: string;
  /** The one that asks. */
  current: boolean;
  userAgent: string;
  createdAt: string;
};

export const fetchSessions = async () => {
  const { refreshToken } = await getStoredTokens();
  const headers = refreshToken ? { 'X-Refresh-Token': refreshToken } : undefined;
  return (await apiClient.get<{ items: SignedInSession[] }>('/users/me/sessions', { headers })).data.items;
};

export const revokeSession = async (sessionId: string) => {
  await apiClient.deleteOnce(path`/users/me/sessions/${sessionId}`);
};

export const revokeOtherSessions = async () => {
  const { refreshToken } = await getStoredTokens();
  await apiClient.post('/users/me/sessions/revoke-others', { refreshToken });
};

export const sessionsQuery = () => queryOptions({ queryKey: ['users', 'sessions'], queryFn: fetchSessions });
