import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { refreshActivities } from '../../../api/activity/activities';
import { translate } from '../../../i18n/translate';
import { appState } from '../../../platform/appState';
import { network } from '../../../platform/network';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { KIND_TEXTS } from '../kindTexts';
import { unsentActivities } from './unsentActivities';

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
      network.subscribe(({ connected }) => {
        if (connected !== false) void unsentActivities.sendAll();
      }),
      appState.subscribe((phase) => {
        if (phase === 'active') void unsentActivities.sendAll();
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
};
