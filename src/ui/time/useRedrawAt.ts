import { useEffect, useReducer } from 'react';
import { appState } from '../../platform/appState';
import { clock } from '../../platform/clock';

/** The longest time that a timer can count. */
const LONGEST_MS = 2 ** 31 - 1;

/** Redraws what calls it when a moment comes, or when the phone wakes up after it. */
export const useRedrawAt = (moment: string | null | undefined) => {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const left = () => Date.parse(moment ?? '') - clock.now().getTime();
    if (!(left() > 0)) return;
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      clearTimeout(timer);
      // A timer may ring a moment early.
      if (left() > 0) timer = setTimeout(look, Math.min(left(), LONGEST_MS));
      else redraw();
    };
    look();
    const stop = appState.subscribe(look);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [moment]);
};
