import type { EventArg, NavigationAction } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { workoutHistoryQuery } from '../../../../api/training/workoutHistory';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { showDialog } from '../../../../platform/dialogs';
import { waitingFor } from '../../queue/offlineSets';
import { leaveWithoutPrompt } from './leaveWithoutPrompt';

type LeaveGuard = {
  navigation: NativeStackNavigationProp<TrainRoutes, 'ActiveWorkout'>;
  workoutId: string;
  sessionId: string;
  /** The screen is closing by itself. */
  isLeaving: { current: boolean };
  onDiscard: () => void;
};

/** Asks before anything, such as the phone's back button, takes a running workout off the screen. */
export const useLeaveGuard = ({ navigation, workoutId, sessionId, isLeaving, onDiscard }: LeaveGuard) => {
  const translate = useTranslate();
  const cache = useQueryClient();

  const ask = useEffectEvent((event: EventArg<'beforeRemove', true, { action: NavigationAction }>) => {
    if (isLeaving.current) return;
    event.preventDefault();
    const leave = () => {
      // While the workout was open, its sets left the long history alone.
      cache.invalidateQueries({ queryKey: workoutHistoryQuery().queryKey });
      leaveWithoutPrompt(isLeaving, () => navigation.dispatch(event.data.action));
    };
    showDialog(
      translate('ui.train.activeWorkout.leaveTitle'),
      translate(
        waitingFor(sessionId) > 0
          ? 'ui.train.activeWorkout.leaveBodyWaiting'
          : 'ui.train.activeWorkout.leaveBodySaved',
      ),
      [
        {
          label: translate('ui.train.activeWorkout.stay'),
          style: 'cancel',
          // Another page may lie over the workout, such as the summary of a second one.
          onPress: () => navigation.navigate('ActiveWorkout', { workoutId, sessionId }),
        },
        {
          label: translate('ui.train.activeWorkout.discardWorkout'),
          style: 'destructive',
          onPress: onDiscard,
        },
        { label: translate('ui.train.activeWorkout.leaveForNow'), style: 'default', onPress: leave },
      ],
    );
  });
  useEffect(() => navigation.addListener('beforeRemove', (event) => ask(event)), [navigation]);
};
