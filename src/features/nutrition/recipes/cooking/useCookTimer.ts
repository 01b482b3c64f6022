import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useReducer } from 'react';
import { countdownAt, nextBeatMs } from '../../../../lib/countdown';
import { clock } from '../../../../platform/clock';
import { keepAwake } from '../../../../platform/keepAwake';
import { onForeground } from '../../../../platform/onForeground';
import type { CookTimer } from './cookTimer';

const timeNow = () => clock.now().getTime();

/** The timer as it stands now. The screen stays on while it runs. */
export const useCookTimer = (timer: CookTimer): CookTimer => {
  const [beats, beat] = useReducer((count: number) => count + 1, 0);
  const current = timer && countdownAt(timer, timeNow());
  const endsAt = current?.endsAt ?? null;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each beat plans the next
  useEffect(() => {
    if (endsAt === null) return;
    const next = setTimeout(beat, nextBeatMs(endsAt, timeNow()));
    // A phone that slept has not counted the time.
    const stop = onForeground(beat);
    return () => {
      clearTimeout(next);
      stop();
    };
  }, [endsAt, beats]);

  const isRunning = endsAt !== null;
  useFocusEffect(useCallback(() => (isRunning ? keepAwake() : undefined), [isRunning]));
  return current;
};
