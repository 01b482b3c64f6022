import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { createListeners } from '../../../../platform/createListeners';
import { keepAwake } from '../../../../platform/keepAwake';

/** Kept outside React's state, so that a second that passes redraws only what shows the time. */
export const createProgress = <State>(first: State) => {
  let state = first;
  const listeners = createListeners();
  return {
    now: () => state,
    set: (next: State) => {
      if (next === state) return;
      state = next;
      listeners.tell();
    },
    subscribe: listeners.subscribe,
  };
};

/** For those who only read it. */
export type Progress<State> = Pick<ReturnType<typeof createProgress<State>>, 'now' | 'subscribe'>;

export const useProgress = <State, Shown extends string | number | boolean>(
  progress: Progress<State>,
  select: (state: State) => Shown,
): Shown => {
  const shown = () => select(progress.now());
  return useSyncExternalStore(progress.subscribe, shown, shown);
};

/** A resumed practice begins with a whole second. The screen stays on meanwhile: nobody touches it while they breathe. */
export const useEverySecond = (runs: boolean, act: () => void) => {
  const onTick = useEffectEvent(act);
  useEffect(() => {
    if (!runs) return;
    const timer = setInterval(() => onTick(), 1000);
    const letSleep = keepAwake();
    return () => {
      clearInterval(timer);
      letSleep();
    };
  }, [runs]);
};
