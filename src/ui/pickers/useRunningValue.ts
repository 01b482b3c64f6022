import { useLayoutEffect, useReducer, useRef } from 'react';

/**
 * Reports changes that each start from the one before, also when several come before the caller's next
 * redraw. After it, the caller's value counts again, whether or not it took the change.
 */
export const useRunningValue = <T>(value: T, onChange: (next: T) => void) => {
  const running = useRef(value);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useLayoutEffect(() => {
    running.current = value;
  });
  return (change: (from: T) => T) => {
    running.current = change(running.current);
    onChange(running.current);
    redraw();
  };
};
