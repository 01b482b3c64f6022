import { useCallback, useLayoutEffect, useRef } from 'react';

/** One function for the life of a component that always runs the latest one: memoised children stay as they are. */
export const useLatestCallback = <Values extends unknown[], Result>(
  callback: (...values: Values) => Result,
) => {
  const latest = useRef(callback);
  useLayoutEffect(() => {
    latest.current = callback;
  });
  return useCallback((...values: Values) => latest.current(...values), []);
};
