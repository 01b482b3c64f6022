import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { readinessQuery } from '../../api/health/recovery';
import { nextWorkoutQuery } from '../../api/training/plans';
import { currentRecommendationQuery } from '../../api/training/recommendations';
import { workoutHistoryQuery } from '../../api/training/workoutHistory';
import { useWorkoutSettings } from '../../api/training/workoutSettings';
import { useTranslate } from '../../i18n/useTranslate';
import { localDateString } from '../../lib/dates/localDate';
import type { DailySuggestion } from '../../lib/suggestions/suggestion';
import { usePresentHour } from '../../ui/time/usePresentHour';
import { useDailyReviewStore } from './dailyReviewStore';
import { suggestionsToday } from './suggestionsToday';

const NONE: DailySuggestion[] = [];

/** An answer of yesterday tells of another day; it has to do once it can't be asked for again. */
const isYesterdays = ({ data, dataUpdatedAt, isError }: UseQueryResult, today: Date) =>
  data !== undefined && !isError && localDateString(dataUpdatedAt) !== localDateString(today);

/** Today's ideas, once all that they rest on has answered or failed. Members who want none send no requests for them. */
export const useDailyReview = () => {
  const { ready: isRead, mode, decisions } = useDailyReviewStore();
  const hour = usePresentHour();
  const translate = useTranslate();
  const enabled = isRead && mode !== 'off';
  const history = useQuery({ ...workoutHistoryQuery(), enabled });
  const next = useQuery({ ...nextWorkoutQuery(), enabled });
  const readiness = useQuery({ ...readinessQuery(), enabled });
  const recommendation = useQuery({ ...currentRecommendationQuery(), enabled, retry: false });
  const settings = useWorkoutSettings();
  const isWaiting =
    [history, next, readiness, recommendation, settings].some(({ isLoading }) => isLoading) ||
    [history, next, readiness].some((query) => isYesterdays(query, hour));
  const ready = isRead && (mode === 'off' || !isWaiting);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts are in the language of the moment
  const suggestions = useMemo(() => {
    if (!ready) return NONE;
    const records = {
      history: history.data,
      nextWorkout: next.data,
      readiness: readiness.data,
      recommendation: recommendation.data,
      settings: settings.data,
    };
    return suggestionsToday(records, { mode, decisions }, hour);
  }, [
    ready,
    history.data,
    next.data,
    readiness.data,
    recommendation.data,
    settings.data,
    mode,
    decisions,
    hour,
    translate,
  ]);
  return { ready, suggestions };
};
