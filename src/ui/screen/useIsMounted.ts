import { useEffect, useRef } from 'react';

/**
 * A ref that tells a late answer whether the component is still there: what has gone by then must not close or open anything.
 */
export const useIsMounted = () => {
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return isMounted;
};
