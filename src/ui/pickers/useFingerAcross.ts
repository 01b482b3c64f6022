import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/**
 * For a control that a finger drags: tells how far from its left the finger is. Where it came down tells where the control begins:
 * as it moves, a phone counts `locationX` from whatever lies under it by then.
 */
export const useFingerAcross = (follow: (x: number) => void) => {
  const left = useRef(0);
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    const [finger] = nativeEvent.touches;
    if (finger) follow(finger.pageX - left.current);
  };
  return {
    onStartShouldSetResponder: () => true,
    onResponderGrant: (event: GestureResponderEvent) => {
      const [finger] = event.nativeEvent.touches;
      if (finger) left.current = finger.pageX - finger.locationX;
      move(event);
      // Keeps the page or the list around it from scrolling.
      return true;
    },
    onResponderMove: move,
    onResponderTerminationRequest: () => false,
  };
};
