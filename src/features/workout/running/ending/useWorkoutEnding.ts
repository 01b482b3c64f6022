import { StackActions, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { isOfflineError, isRefusal } from '../../../../api/http/errors';
import { PLANS_KEY } from '../../../../api/training/plans';
import { refreshFollowedPrograms } from '../../../../api/training/programs';
import { currentRecommendationQuery } from '../../../../api/training/recommendations';
import { workoutHistoryQuery } from '../../../../api/training/workoutHistory';
import {
  abandonWorkoutSession,
  completeWorkoutSession,
  fetchWorkoutSession,
  workoutSessionQuery,
} from '../../../../api/training/workoutSessions';
import { useTranslate } from '../../../../i18n/useTranslate';
import { withTimeout } from '../../../../lib/withTimeout';
import { closePage, replacePage } from '../../../../navigation/closePage';
import { exitTaskToHome } from '../../../../navigation/focusedTasks';
import { isOnTop } from '../../../../navigation/isOnTop';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { clock } from '../../../../platform/clock';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { showNotice } from '../../../../ui/dialogs/showNotice';
import { flushOfflineSets, isOnline, waitingFor } from '../../queue/offlineSets';
import { endCachedSession } from '../../sessionCache';
import { clearSwaps } from '../../swaps';
import { leaveWithoutPrompt } from './leaveWithoutPrompt';
import { useLeaveGuard } from './useLeaveGuard';

type WorkoutEnding = {
  workout: { id: string; name: string };
  sessionId: string;
  navigation: NativeStackNavigationProp<TrainRoutes, 'ActiveWorkout'>;
};

/** Longer than a server needs to say how a workout stands. */
const ANSWER_MS = 5000;

/** The three ways out of a running workout. None of them leaves a set behind that the server doesn't have. */
export const useWorkoutEnding = ({ workout, sessionId, navigation }: WorkoutEnding) => {
  const translate = useTranslate();
  const cache = useQueryClient();
  const isLeaving = useRef(false);
  const page = { navigation, route: useRoute() };

  /** If only the answer was lost, the workout is over all the same, and nobody needs to ask for it again. */
  const end = async (request: typeof completeWorkoutSession, status: 'completed' | 'abandoned') => {
    try {
      await request(sessionId);
    } catch (failure) {
      if (isRefusal(failure) || isOfflineError(failure)) throw failure;
      const session = await withTimeout(ANSWER_MS, fetchWorkoutSession(sessionId)).catch(() => null);
      if (session?.status !== status) throw failure;
    }
    clearSwaps(workout.id);
    const completedAt = status === 'completed' ? clock.now().toISOString() : null;
    endCachedSession(cache, sessionId, { status, completedAt });
    refreshFollowedPrograms(cache);
  };

  const complete = async () => {
    // Even if nothing seems to wait: sets of an earlier visit may not have been read from the phone yet.
    const count = await flushOfflineSets(sessionId);
    if (count > 0) {
      const why = isOnline() ? 'notSynced' : 'offlineFinish';
      showNotice(
        translate(`ui.train.activeWorkout.${why}Title`),
        translate(`ui.train.activeWorkout.${why}Body`, { count }),
      );
      return;
    }
    await end(completeWorkoutSession, 'completed');
    for (const queryKey of [
      PLANS_KEY,
      // It ends with the plan that it speaks of, which a workout may have replaced.
      currentRecommendationQuery().queryKey,
      workoutHistoryQuery().queryKey,
      workoutSessionQuery(sessionId).queryKey,
    ]) {
      cache.invalidateQueries({ queryKey });
    }
    const summary = StackActions.replace('WorkoutComplete', { sessionId, workoutName: workout.name });
    leaveWithoutPrompt(isLeaving, () => replacePage(page, summary));
  };

  const discard = async () => {
    if ((await flushOfflineSets(sessionId)) > 0) {
      showNotice(
        translate('ui.train.activeWorkout.discardNotSyncedTitle'),
        translate('ui.train.activeWorkout.discardNotSyncedBody', { count: waitingFor(sessionId) }),
      );
      return;
    }
    await end(abandonWorkoutSession, 'abandoned');
    cache.invalidateQueries({ queryKey: workoutHistoryQuery().queryKey });
    leaveWithoutPrompt(isLeaving, () => {
      if (isOnTop(page)) exitTaskToHome(navigation, 'TrainDashboard');
      else closePage(page);
    });
  };

  const {
    mutate: run,
    isPending,
    variables: running,
  } = useMutation({
    mutationFn: (way: 'finish' | 'discard') => (way === 'finish' ? complete() : discard()),
    onError: (failure, way) =>
      showFailure(
        failure,
        translate(
          way === 'finish' ? 'ui.train.activeWorkout.finishError' : 'ui.train.activeWorkout.discardError',
        ),
        translate('ui.train.activeWorkout.checkConnection'),
      ),
  });

  const askToFinish = () =>
    confirmAction(
      translate('ui.train.activeWorkout.finishNowTitle'),
      translate('ui.train.activeWorkout.finishNowBody'),
      translate('ui.train.activeWorkout.finishWorkout'),
      () => run('finish'),
      false,
      translate('ui.train.activeWorkout.keepGoing'),
    );

  const askToDiscard = () =>
    confirmAction(
      translate('ui.train.activeWorkout.discardTitle'),
      translate('ui.train.activeWorkout.discardBody'),
      translate('ui.train.activeWorkout.discardWorkout'),
      () => run('discard'),
      true,
      translate('ui.train.activeWorkout.cancel'),
    );

  useLeaveGuard({ navigation, workoutId: workout.id, sessionId, isLeaving, onDiscard: askToDiscard });

  return {
    finish: () => run('finish'),
    askToFinish,
    askToDiscard,
    isFinishing: isPending && running === 'finish',
    isDiscarding: isPending && running === 'discard',
  };
};
