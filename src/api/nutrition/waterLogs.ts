import { queryOptions } from '@tanstack/react-query';
import { apiClient, type RequestOptions } from '../http/client';

/** Its id is the key of the request that has made it. */
export type WaterLog = { id: string; glasses: number; loggedAt: string };

type Patience = Pick<RequestOptions, 'timeout'>;

export const fetchTodayWaterLogs = async (patience?: Patience) =>
  (await apiClient.get<{ items: WaterLog[] }>('/water-logs/today', patience)).data.items;

/** One glass when the number is left out. */
export const logWater = async (entry: { glasses?: number } = {}, patience?: Patience) =>
  (await apiClient.post<WaterLog>('/water-logs', entry, patience)).data;

/** Begins the key of every water-log query. */
export const WATER_LOGS_KEY = ['waterLogs'] as const;

export const todayWaterLogsQuery = () =>
  queryOptions({ queryKey: [...WATER_LOGS_KEY, 'today'], queryFn: () => fetchTodayWaterLogs() });
