import { useRef } from 'react';
import { type GestureResponderEvent, Platform } from 'react-native';
import { stepsPulled, turnsWheel } from './wheelTravel';

const isMouse = ({ nativeEvent }: GestureResponderEvent) =>
  Platform.OS === 'web' && 'type' in nativeEvent && nativeEvent.type === 'mousedown';

/** Turns vertical dragging into steps. Travel counts from where the finger came down, not from the take-over. */
export const useWheelDrag = (onStep: (direction: 1 | -1) => void) => {
  const drag = useRef({ finger: '', x: 0, y: 0, used: 0, turning: false }).current;

  const travelOf = ({ nativeEvent }: GestureResponderEvent) => {
    const finger = nativeEvent.touches.find((touch) => touch.identifier === drag.finger);
    return finger ? { across: finger.pageX - drag.x, down: finger.pageY - drag.y } : { across: 0, down: 0 };
  };
  const startsTurning = (event: GestureResponderEvent) => {
    const { across, down } = travelOf(event);
    return turnsWheel(across, down);
  };
  const end = () => {
    // A browser reports a click on the row where the mouse is let go, right after this.
    setTimeout(() => {
      drag.turning = false;
    });
  };

  return {
    /** Whether a press is only the end of a drag. */
    isTurning: () => drag.turning,
    responders: {
      onStartShouldSetResponderCapture: (event: GestureResponderEvent) => {
        const [finger, second] = event.nativeEvent.touches;
        if (!finger || second) return false;
        Object.assign(drag, { finger: finger.identifier, x: finger.pageX, y: finger.pageY, used: 0 });
        drag.turning = false;
        // Moves of a mouse are only offered to what lies under it, and it may leave the wheel with the first.
        if (!isMouse(event)) return false;
        // Left to the browser, the focus would move later, and that ends a drag.
        event.preventDefault();
        event.currentTarget.focus();
        return true;
      },
      onMoveShouldSetResponder: startsTurning,
      // Keeps the list around the wheel from scrolling.
      onResponderGrant: () => true,
      onResponderMove: (event: GestureResponderEvent) => {
        drag.turning ||= startsTurning(event);
        if (!drag.turning) return;
        const { steps, used } = stepsPulled(travelOf(event).down, drag.used);
        drag.used = used;
        for (let step = 0; step < Math.abs(steps); step += 1) onStep(steps > 0 ? -1 : 1);
      },
      onResponderTerminationRequest: () => !drag.turning,
      onResponderRelease: end,
      onResponderTerminate: end,
    },
  };
};
