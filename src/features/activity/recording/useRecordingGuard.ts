import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import { askBeforeSignOut } from '../../../auth/askBeforeSignOut';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { type DialogButton, showDialog } from '../../../platform/dialogs';
import { KIND_TEXTS } from '../kindTexts';
import { unsentActivities } from '../unsent/unsentActivities';
import { isWorthKeeping } from './askToDiscard';
import { timeText } from './LiveFigures';
import type { Recording } from './recording';

/** Asks before anything, such as a thumb at the screen's edge or a sign-out, takes a recording away that lives only there. */
export const useRecordingGuard = (
  navigation: NativeStackNavigationProp<TrainRoutes, 'ActivityTracker'>,
  recording: Recording,
) => {
  const translate = useTranslate();
  const ask = useEffectEvent((leave: () => void): boolean => {
    const state = recording.current();
    if (state.startedAt === null || !isWorthKeeping(state)) return false;
    const startedAt = new Date(state.startedAt).toISOString();
    if (unsentActivities.has({ kind: recording.kind, startedAt })) return false;
    const finish: DialogButton = {
      label: translate('ui.train.activityTracker.finishA11y'),
      style: 'default',
      onPress: () => {
        recording.stop();
        // Whoever signs out is on another tab.
        navigation.navigate('ActivityTracker', { kind: recording.kind });
      },
    };
    showDialog(translate(KIND_TEXTS[recording.kind].title), timeText(state), [
      { label: translate('ui.train.activeWorkout.stay'), style: 'cancel' },
      {
        label: translate('ui.train.activityTracker.discardSession'),
        style: 'destructive',
        onPress: () => {
          recording.discard();
          leave();
        },
      },
      ...(state.phase === 'finishing' ? [] : [finish]),
    ]);
    return true;
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (ask(() => navigation.dispatch(event.data.action))) event.preventDefault();
      }),
    [navigation],
  );
  useEffect(() => askBeforeSignOut((signOut) => ask(signOut)), []);
};
