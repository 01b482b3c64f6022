import { useEffect, useEffectEvent } from 'react';
import { appState } from '../../platform/appState';
import { clock } from '../../platform/clock';

/** The longest time that a timer can count. */
const LONGEST_MS = 2 ** 31 - 1;

/** Acts when a moment comes, or when the phone wakes up after it. */
export const useRunAt = (moment: string | null | undefined, act: () => void) => {
  const onMoment = useEffectEvent(act);
  useEffect(() => {
    const left = () => Date.parse(moment ?? '') - clock.now().getTime();
    if (!(left() > 0)) return;
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      clearTimeout(timer);
      // A timer may ring a moment early.
      if (left() > 0) timer = setTimeout(look, Math.min(left(), LONGEST_MS));
      else onMoment();
    };
    look();
    const stop = appState.subscribe(look);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [moment]);
};
