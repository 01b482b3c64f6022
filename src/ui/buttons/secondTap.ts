import { type GestureResponderEvent, Platform } from 'react-native';
import { wasJustAnswered } from '../../platform/dialogs';

const HASTE_MS = 500;
/**
 * Nobody sees sooner what a press has done. A phone that was busy hands over in one go what was pressed long apart; a browser draws in
 * between.
 */
const UNSEEN_MS = 200;
/** How far apart two taps of one finger lie at most, */
const REACH = 30;
/** and how far it may stray over the edge of what it means. */
const STRAY = 8;

type Control = {
  /** The same as long as the control is there. */
  self: object;
  /** Its name and state. */
  spoken: string;
  once: boolean;
};
type Area = { left: number; top: number; right: number; bottom: number };

let last: (Control & { time: number; heard: number; x: number; y: number; area: Area }) | undefined;

/**
 * Whether a press is the second tap of a hasty finger: one that was meant for the control that lay there at the first
 * tap. What sounds different now, such as "Pause" for "Start", is another control; one that counts `once` takes no
 * second press at all.
 */
export const isSecondTap = (control: Control, event: GestureResponderEvent): boolean => {
  if (isByHand(event) && wasJustAnswered()) return true;
  const { pageX: x, pageY: y, timestamp } = event.nativeEvent;
  // When the finger was there, not when a busy app gets round to it.
  const time = timestamp ?? event.timeStamp;
  const heard = Date.now();
  const isUnseen = Platform.OS !== 'web' && last && Math.abs(heard - last.heard) < UNSEEN_MS;
  const isHasty = last && Math.abs(time - last.time) < HASTE_MS;
  const isSame = control.self === last?.self;
  if (isSame && control.once && (isHasty || isUnseen)) return true;
  const isOther = !isSame || control.spoken !== last?.spoken;
  if (last && isHasty && isOther && isByHand(event) && isAimedAt(last, x, y)) return true;
  last = { ...control, time, heard, x, y, area: areaOf(event.currentTarget) };
  return false;
};

/** Keys and screen readers say what they mean: their presses have no place, or in a browser no count. */
const isByHand = ({ nativeEvent }: GestureResponderEvent) =>
  nativeEvent.pageX !== undefined && (nativeEvent as unknown as MouseEvent).detail !== 0;

/** Beyond the edge of the last control lies its neighbour, which may well be pressed next. */
const isAimedAt = ({ area, ...at }: NonNullable<typeof last>, x: number, y: number) =>
  Math.hypot(x - at.x, y - at.y) < REACH &&
  x >= Math.min(area.left, at.x - STRAY) &&
  x <= Math.max(area.right, at.x + STRAY) &&
  y >= Math.min(area.top, at.y - STRAY) &&
  y <= Math.max(area.bottom, at.y + STRAY);

/** Where a control lies, counted as its touches are: from the top of the window. */
const areaOf = (control: GestureResponderEvent['currentTarget']): Area => {
  if (Platform.OS === 'web') return control.getBoundingClientRect();
  // There, getBoundingClientRect counts from below the status bar, except within a sheet. This one answers at once.
  let area = { left: 0, top: 0, right: 0, bottom: 0 };
  control.measure((_x, _y, width, height, left, top) => {
    area = { left, top, right: left + width, bottom: top + height };
  });
  return area;
};
