import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';

const HOLD_MS = 500;

const isPressKey = ({ key }: KeyboardEvent) => key === 'Enter' || key === ' ';

/**
 * A long press of a key, for the view around a button: in a browser, buttons themselves know long presses of a
 * finger only. While `onHold` is there, short presses of the key do nothing.
 */
export const useKeyHold = (onHold?: () => void): object | undefined => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  if (Platform.OS !== 'web') return undefined;
  return {
    onKeyDownCapture: (event: KeyboardEvent) => {
      // The key that has just opened a lock is still down, and must not close it again.
      if (!isPressKey(event) || !(onHold || event.repeat)) return;
      event.preventDefault();
      event.stopPropagation();
      if (!event.repeat) timer.current = setTimeout(() => onHold?.(), HOLD_MS);
    },
    onKeyUpCapture: () => clearTimeout(timer.current),
  };
};
