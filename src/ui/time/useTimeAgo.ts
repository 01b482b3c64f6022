import { useSyncExternalStore } from 'react';
import { timeAgo } from '../../lib/dates/timeAgo';
import { onForeground } from '../../platform/onForeground';

const MINUTE_MS = 60_000;

/** A phone that slept has not counted the time. */
const subscribe = (tell: () => void) => {
  const timer = setInterval(tell, MINUTE_MS);
  const stop = onForeground(tell);
  return () => {
    clearInterval(timer);
    stop();
  };
};

/** How long ago something was, which goes on under an open page. */
export const useTimeAgo = (iso: string | null | undefined) =>
  useSyncExternalStore(subscribe, () => timeAgo(iso));
