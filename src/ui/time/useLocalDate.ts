import { useSyncExternalStore } from 'react';
import { localDateString } from '../../lib/dates/localDate';
import { clock } from '../../platform/clock';
import { onForeground } from '../../platform/onForeground';

const untilMidnight = () => {
  const now = clock.now();
  return new Date(now).setHours(24, 0, 0, 0) - now.getTime();
};

/** Tells when the day changes under an open app, and when the member comes back to it, perhaps days later. */
const subscribe = (tell: () => void) => {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(() => {
      tell();
      wait();
    }, untilMidnight());
  };
  wait();
  const stop = onForeground(() => {
    // A phone that slept has not counted the time.
    clearTimeout(timer);
    tell();
    wait();
  });
  return () => {
    clearTimeout(timer);
    stop();
  };
};

/** Today where the phone is, as YYYY-MM-DD; the component is redrawn when another day has begun. */
export const useLocalDate = () => useSyncExternalStore(subscribe, localDateString);
