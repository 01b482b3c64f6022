import { useEffect, useRef, useState } from 'react';
import { sayAloud } from '../../../../../lib/sayAloud';
import { stopSpeech } from '../../../../../platform/speech';
import type { GuidedRoutine, GuidedStep } from '../../content/guidedRoutine';
import { createProgress, useEverySecond, useProgress } from '../createProgress';
import { useLogMindfulness } from '../useLogMindfulness';
import { firstSecond, type GuidedSessionProgress, skip, tick } from './sessionProgress';

const say = (step: GuidedStep | undefined) => {
  if (step) sayAloud(`${step.title}. ${step.instruction}`);
};

/** A routine that runs from the moment it is opened, and is logged once. */
export const useGuidedSession = ({ kind, steps, logType, loggedAs }: GuidedRoutine) => {
  const [progress] = useState(() => createProgress(firstSecond(steps)));
  const isDone = useProgress(progress, ({ done }) => done);
  const [paused, setPaused] = useState(false);
  // Eyes are closed in a mindful practice; elsewhere the member asks for the voice.
  const isMindful = kind === 'mindful';
  const [voice, setVoice] = useState(isMindful);
  const log = useLogMindfulness();
  const logged = useRef(false);

  useEffect(() => {
    if (isMindful) say(steps[0]);
    return stopSpeech;
  }, [isMindful, steps]);

  const logOnce = () => {
    if (logged.current) return;
    logged.current = true;
    log.send({ seconds: progress.now().elapsed, type: logType, note: loggedAs });
  };

  const advance = (next: GuidedSessionProgress) => {
    const { step, done } = progress.now();
    progress.set(next);
    if (next.done && !done) logOnce();
    else if (next.step !== step && voice && !paused) say(steps[next.step]);
  };

  useEverySecond(!paused && !isDone, () => advance(tick(steps, progress.now())));

  return {
    progress,
    isDone,
    paused,
    voice,
    log,
    togglePause: () => {
      if (!paused) stopSpeech();
      setPaused(!paused);
    },
    toggleVoice: () => {
      if (voice) stopSpeech();
      else if (!paused) say(steps[progress.now().step]);
      setVoice(!voice);
    },
    skip: () => advance(skip(steps, progress.now())),
    end: (withLog: boolean) => {
      stopSpeech();
      if (withLog) logOnce();
    },
  };
};

export type GuidedSession = ReturnType<typeof useGuidedSession>;
