import { useMemo, useSyncExternalStore } from 'react';
import { bookingDays, indiaDateKey } from '../../../lib/coaching/bookingDays';
import { appState } from '../../../platform/appState';
import { clock } from '../../../platform/clock';

const MINUTE_MS = 60_000;
const DAYS = 14;

/** Midnight in India comes at any hour of the phone's, and while the phone sleeps. */
const subscribe = (tell: () => void) => {
  const timer = setInterval(tell, MINUTE_MS);
  const stop = appState.subscribe(tell);
  return () => {
    clearInterval(timer);
    stop();
  };
};

const indiaToday = () => indiaDateKey(clock.now());

/** The days on which a session can be booked, from India's today on. They begin anew when another day has begun there. */
export const useBookingDays = () => {
  const today = useSyncExternalStore(subscribe, indiaToday);
  // Noon in India lies on that day's date.
  return useMemo(() => bookingDays(DAYS, `${today}T06:30:00.000Z`), [today]);
};
