import type { EventArg, NavigationAction } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { type DialogButton, showDialog } from '../../../platform/dialogs';
import { KIND_TEXTS } from '../kindTexts';
import { unsentActivities } from '../unsent/unsentActivities';
import { timeText } from './LiveFigures';
import type { Recording } from './recording';

/** Whoever has only looked, or pressed start by mistake, leaves without a question. */
const WORTH_KEEPING_MS = 60_000;

/** Asks before anything, such as a thumb at the screen's edge, takes a recording away that lives only there. */
export const useRecordingGuard = (
  navigation: NativeStackNavigationProp<TrainRoutes, 'ActivityTracker'>,
  recording: Recording,
) => {
  const translate = useTranslate();
  const ask = useEffectEvent((event: EventArg<'beforeRemove', true, { action: NavigationAction }>) => {
    const state = recording.current();
    if (state.startedAt === null || state.elapsedMs < WORTH_KEEPING_MS) return;
    const startedAt = new Date(state.startedAt).toISOString();
    if (unsentActivities.has({ kind: recording.kind, startedAt })) return;
    event.preventDefault();
    const finish: DialogButton = {
      label: translate('ui.train.activityTracker.finishA11y'),
      style: 'default',
      onPress: recording.stop,
    };
    showDialog(translate(KIND_TEXTS[recording.kind].title), timeText(state), [
      { label: translate('ui.train.activeWorkout.stay'), style: 'cancel' },
      {
        label: translate('ui.train.activityTracker.discardSession'),
        style: 'destructive',
        onPress: () => {
          recording.discard();
          navigation.dispatch(event.data.action);
        },
      },
      ...(state.phase === 'finishing' ? [] : [finish]),
    ]);
  });
  useEffect(() => navigation.addListener('beforeRemove', (event) => ask(event)), [navigation]);
};
