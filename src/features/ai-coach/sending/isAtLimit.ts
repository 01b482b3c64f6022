import type { UseQueryResult } from '@tanstack/react-query';
import type { AiCoachUsage } from '../../../api/ai-coach/aiCoach';

/** Whether no message is left for today: what was read after the server refused one counts for more than the refusal. */
export const isAtLimit = (
  { data, dataUpdatedAt }: Pick<UseQueryResult<AiCoachUsage>, 'data' | 'dataUpdatedAt'>,
  refusedAt: number | null,
) => {
  if (refusedAt !== null && (!data || dataUpdatedAt < refusedAt)) return true;
  return data !== undefined && data.used >= data.limit;
};
