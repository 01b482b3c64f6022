import type { GestureResponderEvent } from 'react-native';

const HASTE_MS = 500;
const REACH = 30;

let last: { control: object; time: number; x: number; y: number; area: DOMRect } | undefined;

/**
 * Whether a press is the second tap of a hasty finger: one that was meant for the control that lay there at the first
 * tap. A control that counts `once` takes no second one either.
 */
export const isSecondTap = (control: object, once: boolean, event: GestureResponderEvent): boolean => {
  const { pageX: x, pageY: y, timestamp } = event.nativeEvent;
  // When the finger was there, not when a busy app gets round to it.
  const time = timestamp ?? event.timeStamp;
  if (last && Math.abs(time - last.time) < HASTE_MS) {
    if (control === last.control ? once : isByHand(event) && isAimedAt(last, x, y)) return true;
  }
  // A browser and React Native measure alike.
  last = { control, time, x, y, area: event.currentTarget.getBoundingClientRect() };
  return false;
};

/** Beyond the edge of the last control lies its neighbour, which may well be pressed next. */
const isAimedAt = ({ area, ...at }: NonNullable<typeof last>, x: number, y: number) =>
  Math.hypot(x - at.x, y - at.y) < REACH &&
  x >= area.left &&
  x <= area.right &&
  y >= area.top &&
  y <= area.bottom;

/** Keys and screen readers say what they mean: their presses have no place, or in a browser no count. */
const isByHand = ({ nativeEvent }: GestureResponderEvent) =>
  nativeEvent.pageX !== undefined && (nativeEvent as unknown as MouseEvent).detail !== 0;
