import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/**
 * How far from the left of a control the finger is that drags it. Where it came down tells where the control begins: as it moves,
 * a phone counts `locationX` from whatever lies under it by then.
 */
export const useFingerAcross = () => {
  const left = useRef(0);
  return {
    comesDown: ({ nativeEvent }: GestureResponderEvent) => {
      const [finger] = nativeEvent.touches;
      if (finger) left.current = finger.pageX - finger.locationX;
    },
    across: ({ nativeEvent }: GestureResponderEvent) => {
      const [finger] = nativeEvent.touches;
      return finger && finger.pageX - left.current;
    },
  };
};
