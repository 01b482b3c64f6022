import type { AiCoachUsage } from '../../../api/ai-coach/aiCoach';
import { DAY_MS } from '../../../lib/dates/calendarDates';

/**
 * Whether no message is left for today. Once the server has refused one, that holds until the count begins anew: what it still
 * counts as left would be refused as well, and the member wouldn't hear why.
 */
export const isAtLimit = (usage: AiCoachUsage | undefined, refusedAt: number | null) => {
  if (!usage) return refusedAt !== null;
  const countBegan = Date.parse(usage.resetsAt) - DAY_MS;
  return usage.used >= usage.limit || (refusedAt !== null && refusedAt >= countBegan);
};
