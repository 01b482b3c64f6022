import { queryOptions } from '@tanstack/react-query';
import { apiClient, type RequestOptions } from '../http/client';

/** Its id is the key of the request that has made it. */
export type WaterLog = { id: string; glasses: number; loggedAt: string };

type WaterLogOptions = Pick<RequestOptions, 'timeout'>;

export const fetchTodayWaterLogs = async (options?: WaterLogOptions) =>
  (await apiClient.get<{ items: WaterLog[] }>('/water-logs/today', options)).data.items;

/** One glass when the number is left out. */
export const logWater = async (entry: { glasses?: number } = {}, options?: WaterLogOptions) =>
  (await apiClient.post<WaterLog>('/water-logs', entry, options)).data;

/** Begins the key of every water-log query. */
export const WATER_LOGS_KEY = ['waterLogs'] as const;

export const todayWaterLogsQuery = () =>
  queryOptions({ queryKey: [...WATER_LOGS_KEY, 'today'], queryFn: () => fetchTodayWaterLogs() });
