import { useLocalDate } from '../../ui/time/useLocalDate';
import { useDailyReviewStore } from './dailyReviewStore';
import { useDailyReview } from './useDailyReview';

const isLighterDay = ({ kind }: { kind: string }) => kind === 'lighter_day';

/** Whether the day's review speaks for a lighter day, did so before it was answered, or isn't known yet. */
export const useMayGoLighter = () => {
  const today = useLocalDate();
  const { ready, suggestions } = useDailyReview();
  const { decisions } = useDailyReviewStore();
  return (
    !ready ||
    suggestions.some(isLighterDay) ||
    decisions.some((decision) => decision.date === today && isLighterDay(decision))
  );
};
