import { useEffect, useRef } from 'react';

/**
 * A ref that tells a late answer whether the component is still there: what has gone by then must not close or open anything.
 */
export const useIsMounted = () => {
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
};
