import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';

export type WaterLog = { id: string; glasses: number; loggedAt: string };

export const fetchTodayWaterLogs = async () =>
  (await apiClient.get<{ items: WaterLog[] }>('/water-logs/today')).data.items;

/** One glass when the number is left out. */
export const logWater = async (entry: { glasses?: number } = {}) =>
  (await apiClient.post<WaterLog>('/water-logs', entry)).data;

/** Begins the key of every water-log query. */
export const WATER_LOGS_KEY = ['waterLogs'] as const;

export const todayWaterLogsQuery = () =>
  queryOptions({ queryKey: [...WATER_LOGS_KEY, 'today'], queryFn: fetchTodayWaterLogs });
