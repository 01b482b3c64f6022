import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { isOfflineError } from '../../../api/http/errors';
import { nextWorkoutQuery } from '../../../api/training/plans';
import { useRecentWorkouts } from '../../../api/training/workoutHistory';
import { askAgain } from '../../../ui/screen/askAgain';
import { useTrainingToday } from '../../suggestions/useTrainingToday';

/** For the first time, or again after a failure. What the phone holds is shown meanwhile. */
const isLoading = ({ data, isPending, isFetching }: UseQueryResult) =>
  data === undefined && (isPending || isFetching);

/** The one next thing to do about training. */
export const useNextAction = () => {
  const history = useRecentWorkouts();
  const next = useQuery(nextWorkoutQuery());
  const { today, trainingDays } = useTrainingToday();
  const failed = [history, next].filter(({ isError }) => isError);
  const planLoadFailed = failed.some(({ data }) => data === undefined);
  // What failed for want of a network is asked for again as soon as there is one: nothing to speak of.
  const old = failed.filter(({ error }) => !isOfflineError(error));
  const toSay = () => {
    if (isLoading(history) || isLoading(next)) return { form: 'loading' } as const;
    return planLoadFailed ? ({ form: 'error' } as const) : today;
  };
  return {
    action: toSay(),
    trainingDays,
    /** When it was fetched, if it couldn't be fetched again since; in milliseconds. */
    oldSince:
      old.length && !planLoadFailed ? Math.min(...old.map(({ dataUpdatedAt }) => dataUpdatedAt)) : null,
    retry: askAgain(failed),
  };
};

/** Until both have answered once; a second try after a failure leaves the rest of the screen in place. */
export const useIsFirstLoad = () => {
  const history = useRecentWorkouts();
  const next = useQuery(nextWorkoutQuery());
  return (history.isPending && !history.isFetched) || (next.isPending && !next.isFetched);
};
