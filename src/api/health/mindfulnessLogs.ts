import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { PROGRESS_KEY } from '../progress/progress';

/** The guided players write "yoga", "mobility", "mindfulness" or "breathing"; the member writes anything. */
export type MindfulnessLog = {
  /** Stays the same when a log is sent again, so that the server can tell it from a new one. */
  id?: string;
  durationMinutes: number;
  type?: string | null;
  note?: string | null;
};

export const fetchTodayMindfulnessLogs = async () =>
  (await apiClient.get<{ items: MindfulnessLog[] }>('/mindfulness-logs/today')).data.items;

export const logMindfulness = async (log: MindfulnessLog) => {
  await apiClient.post('/mindfulness-logs', log);
};

export const todayMindfulnessLogsQuery = () =>
  queryOptions({
    queryKey: [...PROGRESS_KEY, 'mindfulness-logs', 'today'],
    queryFn: fetchTodayMindfulnessLogs,
  });
