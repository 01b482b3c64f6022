import { useMemo } from 'react';
import { activeLightWeek } from '../../lib/suggestions/lightWeek';
import { useLocalDate } from '../../ui/time/useLocalDate';
import { useDailyReviewStore } from './dailyReviewStore';

/** The lighter week that the member has said yes to, while it runs. */
export const useLightWeek = () => {
  const { decisions } = useDailyReviewStore();
  const today = useLocalDate();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins and ends at midnight
  return useMemo(() => activeLightWeek(decisions), [decisions, today]);
};
