import { useEffect, useRef } from 'react';

const STEP_MS = 80;

/** For a button that steps a value: it steps on for as long as it is held, so that nobody taps their way to 45. */
export const useHeldStep = (step: () => void) => {
  const latest = useRef(step);
  latest.current = step;
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = () => clearInterval(timer.current);
  // A sheet may close under the finger.
  useEffect(() => () => clearInterval(timer.current), []);
  return {
    onPress: step,
    onLongPress: () => {
      stop();
      timer.current = setInterval(() => latest.current(), STEP_MS);
    },
    onPressOut: stop,
    // A browser that loses the keyboard never hears that the key was let go.
    onBlur: stop,
  };
};

export type HeldStep = ReturnType<typeof useHeldStep>;
