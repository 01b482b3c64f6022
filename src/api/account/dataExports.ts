import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_TIMEOUT, LONGEST_TIMEOUT } from '../http/timeouts';

/** A copy of everything that is kept about the member. */
export type DataExport = {
  id: string;
  status: 'preparing' | 'ready' | 'expired';
  createdAt: string;
  expiresAt: string;
  /** Bytes. */
  zipSize: number;
  groups: { key: string; label: string; size: number }[];
};

export const fetchLatestExport = async () =>
  (await apiClient.get<{ export?: DataExport | null }>('/users/me/exports/latest')).data.export ?? null;

/** The answer is the new export: it takes its place in the cache without another question. */
export const requestExport = async () =>
  (await apiClient.post<DataExport>('/users/me/exports', undefined, LONG_TIMEOUT)).data;

/** The ZIP archive. Status 410 means that the export has expired. */
export const downloadExportBytes = async (exportId: string) =>
  (
    await apiClient.get<Uint8Array<ArrayBuffer>>(path`/users/me/exports/${exportId}/download`, {
      ...LONGEST_TIMEOUT,
      bytes: true,
    })
  ).data;

export const latestExportQuery = () =>
  queryOptions({ queryKey: ['users', 'exports', 'latest'], queryFn: fetchLatestExport });
