import { useEffect, useRef } from 'react';

/** For an answer that may come late: what has gone by then must not close or open anything. */
export const useIsShown = () => {
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
};
