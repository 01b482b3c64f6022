import { useEffect, useState } from 'react';
import { clock } from '../../../../platform/clock';

const EVERY_MS = 30_000;

/** The time in milliseconds, of which the screen learns every half minute: sessions open, begin and end under it. */
export const useNow = () => {
  const [now, setNow] = useState(() => clock.now().getTime());
  useEffect(() => {
    const timer = setInterval(() => setNow(clock.now().getTime()), EVERY_MS);
    return () => clearInterval(timer);
  }, []);
  return now;
};
