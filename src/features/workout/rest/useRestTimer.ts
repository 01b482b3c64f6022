import { useEffect, useEffectEvent, useState } from 'react';
import { appState } from '../../../platform/appState';
import { clock } from '../../../platform/clock';
import {
  changedRest,
  endedRest,
  nextBeatMs,
  type Rest,
  restAt,
  startedRest,
  waitingRest,
} from '../../../lib/countdown';

/**
 * Hears when the running rest will end, in epoch milliseconds, or null when none runs any more. `ranOut` is
 * true only if the rest came to its end by itself.
 */
export type OnRestChange = (endsAt: number | null, ranOut: boolean) => void;

type RestTimerOptions = {
  seconds: number;
  autoStart: boolean;
  since?: number;
  onRestChange?: OnRestChange;
};

const now = () => clock.now().getTime();

/** Length and start are read once: a new rest is a new timer. */
export const useRestTimer = ({ seconds, autoStart, since, onRestChange }: RestTimerOptions) => {
  const [rest, setRest] = useState(() =>
    autoStart ? restAt(startedRest(seconds, since ?? now()), now()) : waitingRest(seconds),
  );
  const report = useEffectEvent<OnRestChange>((endsAt, ranOut) => onRestChange?.(endsAt, ranOut));
  const reportOpening = useEffectEvent(() => {
    if (rest.endsAt !== null) report(rest.endsAt, false);
  });

  useEffect(() => {
    reportOpening();
    return () => report(null, false);
  }, []);

  useEffect(() => {
    const { endsAt } = rest;
    if (endsAt === null) return;
    const beat = () => {
      const next = restAt(rest, now());
      setRest(next);
      if (next.endsAt !== endsAt) report(next.endsAt, next.endsAt === null);
    };
    const timer = setTimeout(beat, nextBeatMs(endsAt, now()));
    const stopAppState = appState.subscribe((phase) => {
      if (phase === 'active') beat();
    });
    return () => {
      clearTimeout(timer);
      stopAppState();
    };
  }, [rest]);

  const change = (next: Rest) => {
    setRest(next);
    if (next.endsAt !== null) onRestChange?.(next.secondsLeft > 0 ? next.endsAt : null, false);
  };

  return {
    rest,
    start: (length: number) => change(startedRest(length, now())),
    addTime: (more: number) => change(changedRest(rest, more, now())),
    stop: () => setRest(endedRest(rest)),
  };
};
