import { useEffect, useState } from 'react';

const HOLD_MS = 500;

/**
 * For controls that make way for others when they are pressed: during a hold, the second tap of a hasty
 * finger must not count for what now lies there. What appears in their place begins with one.
 */
export const useHold = (beginsHeld = false) => {
  const [isHeld, setIsHeld] = useState(beginsHeld);
  useEffect(() => {
    if (!isHeld) return;
    const timer = setTimeout(() => setIsHeld(false), HOLD_MS);
    return () => clearTimeout(timer);
  }, [isHeld]);
  return { isHeld, hold: () => setIsHeld(true) };
};
