import { useEffect, useEffectEvent, useState } from 'react';
import {
  type Countdown,
  changedCountdown,
  countdownAt,
  endedCountdown,
  nextBeatMs,
  startedCountdown,
  waitingCountdown,
} from '../../../lib/countdown';
import { clock } from '../../../platform/clock';
import { onForeground } from '../../../platform/onForeground';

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
    autoStart ? countdownAt(startedCountdown(seconds, since ?? now()), now()) : waitingCountdown(seconds),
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
      const next = countdownAt(rest, now());
      setRest(next);
      if (next.endsAt !== endsAt) report(next.endsAt, next.endsAt === null);
    };
    const timer = setTimeout(beat, nextBeatMs(endsAt, now()));
    const stopAppState = onForeground(beat);
    return () => {
      clearTimeout(timer);
      stopAppState();
    };
  }, [rest]);

  const change = (next: Countdown) => {
    setRest(next);
    if (next.endsAt !== null) onRestChange?.(next.secondsLeft > 0 ? next.endsAt : null, false);
  };

  return {
    rest,
    start: (length: number) => change(startedCountdown(length, now())),
    addTime: (more: number) => change(changedCountdown(rest, more, now())),
    stop: () => setRest(endedCountdown(rest)),
  };
};
