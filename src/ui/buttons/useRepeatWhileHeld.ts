import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';
import { runAfterDraw } from './runAfterDraw';

const STEP_MS = 80;
/** Whoever presses slowly wants one step. */
const PAUSE_MS = 400;

/** For a button that steps a value: it steps on for as long as it is held, so that nobody taps their way to 45. */
export const useRepeatWhileHeld = (step: () => void) => {
  const latest = useRef(step);
  latest.current = step;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stop = () => clearTimeout(timer.current);
  // A sheet may close under the finger.
  useEffect(() => () => clearTimeout(timer.current), []);
  const stepOn = (pause: number) => {
    latest.current();
    timer.current = setTimeout(() => stepOn(STEP_MS), pause);
  };
  return {
    onPress: () => runAfterDraw(latest),
    onLongPress: () => {
      stop();
      stepOn(PAUSE_MS);
    },
    onPressOut: stop,
    // In a browser, a mouse that has left goes on pressing, and a key that is held presses only once.
    onHoverOut: stop,
    ...(Platform.OS === 'web' && {
      onKeyDown: ({ key, repeat }: KeyboardEvent) => {
        if (repeat && (key === 'Enter' || key === ' ')) step();
      },
    }),
  };
};

export type RepeatHandlers = ReturnType<typeof useRepeatWhileHeld>;
