import { useEffect, useMemo, useState } from 'react';
import { appState } from '../../platform/appState';
import { clock } from '../../platform/clock';

const MINUTE_MS = 60_000;

const presentHour = () => clock.now().setMinutes(0, 0, 0);

/** The hour that has begun: the same object until the next one, so that what follows from it is kept as long. */
export const usePresentHour = () => {
  const began = presentHour();
  return useMemo(() => new Date(began), [began]);
};

/** Redraws the screen that calls it when an hour begins, also one that the phone has slept through. */
export const useRedrawEachHour = () => {
  const [, setHour] = useState(presentHour);
  useEffect(() => {
    const look = () => setHour(presentHour());
    let timer: ReturnType<typeof setTimeout>;
    // To the second when an hour begins: at midnight the cards turn to the new day, and the date above them with them.
    const wait = () => {
      const now = clock.now();
      const untilNextHour = new Date(now).setMinutes(60, 0, 0) - now.getTime();
      timer = setTimeout(
        () => {
          look();
          wait();
        },
        Math.min(MINUTE_MS, untilNextHour),
      );
    };
    wait();
    const unsubscribe = appState.subscribe(look);
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, []);
};
