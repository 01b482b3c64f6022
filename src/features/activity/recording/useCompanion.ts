import { useEffect, useRef } from 'react';
import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import { translate } from '../../../i18n/translate';
import { sayAloud } from '../../../lib/sayAloud';
import { keepAwake } from '../../../platform/keepAwake';
import { speechAvailable, stopSpeech } from '../../../platform/speech';
import type { Recording } from './recording';
import { splitCue, spokenSplit } from './splitCue';
import { useRecording } from './useRecording';

/** Whether each kilometre is announced. The member hears it until they say that they don't want to. */
export const useAudioCoaching = () => (useWorkoutSettings().data?.audioCoaching ?? true) && speechAvailable;

/** What the phone does for a member who isn't looking at it. */
export const useCompanion = (recording: Recording) => {
  const phase = useRecording(recording, (state) => state.phase);
  const mode = useRecording(recording, (state) => state.mode);
  const splits = useRecording(recording, (state) => state.splits);
  const isAudioOn = useAudioCoaching();
  const staysAwake = useWorkoutSettings().data?.keepScreenAwake ?? true;

  // A phone with a dark screen tells the app no positions. Another page on top doesn't end the recording either.
  const mustStayAwake = staysAwake && phase === 'running' && mode === 'gps';
  useEffect(() => (mustStayAwake ? keepAwake() : undefined), [mustStayAwake]);

  const dealtWith = useRef(0);
  useEffect(() => {
    if (recording.kind !== 'run') return;
    const cue = splitCue(dealtWith.current, { phase, splits, isAudioOn });
    dealtWith.current = cue.dealtWith;
    if (cue.isSpoken) sayAloud(spokenSplit(splits, translate));
  }, [recording, phase, splits, isAudioOn]);
  useEffect(() => stopSpeech, []);
};
