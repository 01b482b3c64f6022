import { createContext, useEffect, useRef, useState } from 'react';

const HOLD_MS = 500;

/** For controls deep within a page: its hold draws only them again, and not all that lies between. */
export const HeldContext = createContext(false);

/**
 * For controls that make way for others when they are pressed: during a hold, the second tap of a hasty
 * finger must not count for what now lies there. What appears in their place begins with one.
 */
export const useHold = (beginsHeld = false) => {
  const [isHeld, setIsHeld] = useState(beginsHeld);
  const held = useRef(beginsHeld);
  useEffect(() => {
    if (!isHeld) return;
    const timer = setTimeout(() => {
      held.current = false;
      setIsHeld(false);
    }, HOLD_MS);
    return () => clearTimeout(timer);
  }, [isHeld]);
  const hold = () => {
    held.current = true;
    setIsHeld(true);
  };
  return {
    isHeld,
    hold,
    /** Begins a hold, unless there is one. A busy phone hands over two taps at once, before anything is drawn. */
    take: (): boolean => {
      if (held.current) return false;
      hold();
      return true;
    },
  };
};
