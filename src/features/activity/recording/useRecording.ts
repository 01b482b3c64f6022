import { useEffect, useState, useSyncExternalStore } from 'react';
import type { ActivityKind } from '../../../api/activity/activities';
import { translate } from '../../../i18n/translate';
import { clock } from '../../../platform/clock';
import { location } from '../../../platform/location';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { createRecording, type Recording, type RecordingState } from './recording';

const TICK_MS = 500;

const FAILURE_TEXTS = {
  start: 'ui.train.activityTracker.gpsStartError',
  resume: 'ui.train.activityTracker.gpsResumeError',
} as const;

/** A recording that lives as long as the screen. */
export const useNewRecording = (kind: ActivityKind): Recording => {
  const { show: showToast } = useToast();
  const [recording] = useState(() =>
    createRecording({
      kind,
      location,
      now: () => clock.now().getTime(),
      onFailure: (action) => showToast(translate(FAILURE_TEXTS[action]), 'error'),
    }),
  );
  useEffect(() => recording.close, [recording]);

  const isRunning = useRecording(recording, ({ phase }) => phase === 'running');
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(recording.tick, TICK_MS);
    return () => clearInterval(timer);
  }, [recording, isRunning]);
  return recording;
};

/**
 * One thing of a recording. Only a change of this very thing draws the component anew, so each asks for as little
 * as it shows: the clock moves on twice a second.
 */
export const useRecording = <Part extends string | number | boolean | null | readonly number[]>(
  recording: Recording,
  select: (state: RecordingState) => Part,
): Part => {
  const current = () => select(recording.current());
  return useSyncExternalStore(recording.subscribe, current, current);
};
