import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { type ActivityInput, refreshActivities } from '../../../api/activity/activities';
import { askBeforeSignOut } from '../../../auth/askBeforeSignOut';
import { translate } from '../../../i18n/translate';
import { network } from '../../../platform/network';
import { onForeground } from '../../../platform/onForeground';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { KIND_TEXTS } from '../kindTexts';
import { unsentActivities } from './unsentActivities';

/** Those that the member leaves behind. Until the sign-out they are still sent. */
const letGo = new WeakSet<ActivityInput>();

/** A run that neither the server nor the phone has would go with the member. */
const askForUnstored = (signOut: () => void): boolean => {
  const activity = unsentActivities.unstored().find((each) => !letGo.has(each));
  if (!activity) return false;
  confirmAction(
    translate(KIND_TEXTS[activity.kind].title),
    translate('ui.cycle.log.saveError'),
    translate('ui.train.activityTracker.discardSession'),
    () => {
      letGo.add(activity);
      signOut();
    },
    true,
    translate('ui.train.activeWorkout.stay'),
  );
  return true;
};

/** Sends what is left on the phone as soon as that may succeed, and tells of it wherever the member is by then. */
export const useSendActivities = () => {
  const cache = useQueryClient();
  const { show: showToast } = useToast();
  useEffect(
    () =>
      unsentActivities.onArrival(({ kind }) => {
        refreshActivities(cache);
        showToast(translate(KIND_TEXTS[kind].saved), 'success');
      }),
    [cache, showToast],
  );
  useEffect(() => {
    const stops = [
      askBeforeSignOut(askForUnstored),
      network.subscribe(({ connected }) => {
        if (connected !== false) void unsentActivities.sendAll();
      }),
      onForeground(() => unsentActivities.sendAll()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
};
