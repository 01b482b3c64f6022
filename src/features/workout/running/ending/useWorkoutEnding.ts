import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { extractErrorMessage } from '../../../../api/http/errors';
import { PLANS_KEY } from '../../../../api/plans';
import { refreshFollowedPrograms } from '../../../../api/programs';
import {
  abandonWorkoutSession,
  completeWorkoutSession,
  workoutHistoryQuery,
  workoutSessionQuery,
} from '../../../../api/workoutSessions';
import { useTranslate } from '../../../../i18n/useTranslate';
import { exitTaskToHome } from '../../../../navigation/focusedTasks';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { showNotice } from '../../../../ui/dialogs/showNotice';
import { useIsShown } from '../../../../ui/useIsShown';
import { flushOfflineSets, isOnline, waitingFor } from '../../queue/offlineSets';
import { clearSwaps } from '../../swaps';
import { leaveWithoutPrompt } from './leaveWithoutPrompt';
import { useLeaveGuard } from './useLeaveGuard';

type WorkoutEnding = {
  workout: { id: string; name: string };
  sessionId: string;
  navigation: NativeStackNavigationProp<TrainRoutes, 'ActiveWorkout'>;
};

/** The three ways out of a running workout. None of them leaves a set behind that the server doesn't have. */
export const useWorkoutEnding = ({ workout, sessionId, navigation }: WorkoutEnding) => {
  const translate = useTranslate();
  const cache = useQueryClient();
  const [running, setRunning] = useState<'finish' | 'discard' | null>(null);
  const isLeaving = useRef(false);
  const isShown = useIsShown();

  const tellFailure = (title: string, failure: unknown) =>
    showNotice(title, extractErrorMessage(failure, translate('ui.train.activeWorkout.checkConnection')));

  /** Whoever has left by themselves meanwhile stays where they are. */
  const leaveTo = (navigate: () => void) => {
    if (isShown.current) leaveWithoutPrompt(isLeaving, navigate);
  };

  const complete = async () => {
    // Even if nothing seems to wait: sets of an earlier visit may not have been read from the phone yet.
    const count = await flushOfflineSets(sessionId);
    if (count > 0 && !isOnline()) {
      showNotice(
        translate('ui.train.activeWorkout.offlineFinishTitle'),
        translate('ui.train.activeWorkout.offlineFinishBody', { count }),
      );
      return;
    }
    if (count > 0) {
      showNotice(
        translate('ui.train.activeWorkout.notSyncedTitle'),
        translate('ui.train.activeWorkout.notSyncedBody', { count }),
      );
      return;
    }
    await completeWorkoutSession(sessionId);
    clearSwaps(workout.id);
    for (const queryKey of [
      PLANS_KEY,
      workoutHistoryQuery().queryKey,
      workoutSessionQuery(sessionId).queryKey,
    ]) {
      cache.invalidateQueries({ queryKey });
    }
    refreshFollowedPrograms(cache);
    leaveTo(() => navigation.replace('WorkoutComplete', { sessionId, workoutName: workout.name }));
  };

  const finish = async () => {
    setRunning('finish');
    try {
      await complete();
    } catch (failure) {
      tellFailure(translate('ui.train.activeWorkout.finishError'), failure);
    } finally {
      setRunning(null);
    }
  };

  const askToFinish = () =>
    confirmAction(
      translate('ui.train.activeWorkout.finishNowTitle'),
      translate('ui.train.activeWorkout.finishNowBody'),
      translate('ui.train.activeWorkout.finishWorkout'),
      finish,
      false,
      translate('ui.train.activeWorkout.keepGoing'),
    );

  const discard = async () => {
    setRunning('discard');
    try {
      if ((await flushOfflineSets(sessionId)) > 0) {
        showNotice(
          translate('ui.train.activeWorkout.discardNotSyncedTitle'),
          translate('ui.train.activeWorkout.discardNotSyncedBody', { count: waitingFor(sessionId) }),
        );
        return;
      }
      await abandonWorkoutSession(sessionId);
      clearSwaps(workout.id);
      await cache.invalidateQueries({ queryKey: workoutHistoryQuery().queryKey });
      leaveTo(() => exitTaskToHome(navigation, 'TrainDashboard'));
    } catch (failure) {
      tellFailure(translate('ui.train.activeWorkout.discardError'), failure);
    } finally {
      setRunning(null);
    }
  };

  const askToDiscard = () =>
    confirmAction(
      translate('ui.train.activeWorkout.discardTitle'),
      translate('ui.train.activeWorkout.discardBody'),
      translate('ui.train.activeWorkout.discardWorkout'),
      discard,
      true,
      translate('ui.train.activeWorkout.cancel'),
    );

  useLeaveGuard({ navigation, workoutId: workout.id, sessionId, isLeaving, onDiscard: askToDiscard });

  return {
    finish,
    askToFinish,
    askToDiscard,
    isFinishing: running === 'finish',
    isDiscarding: running === 'discard',
  };
};
