import type { GestureResponderEvent } from 'react-native';
import { isSecondTap } from './secondTap';

const SAVE = {};
const OTHER = {};

let now = 0;
type Tap = { after?: number; x?: number; y?: number; byHand?: boolean };
/** On a control of 100 × 48 points in the corner of the window. */
const tap = ({ after = 0, x = 50, y = 24, byHand = true }: Tap) => {
  now += after;
  return {
    nativeEvent: byHand ? { pageX: x, pageY: y, timestamp: now } : {},
    timeStamp: now,
    currentTarget: { measure: (tell: (...measures: number[]) => void) => tell(7, 7, 100, 48, 0, 0) },
  } as unknown as GestureResponderEvent;
};

test.each<[what: string, first: Tap, second: Tap, control: object, once: boolean, swallowed: boolean]>([
  ['what comes up under the finger', {}, { after: 300, x: 60, y: 12 }, OTHER, false, true],
  ['the same after a look at it', {}, { after: 600 }, OTHER, false, false],
  ['a neighbour', { y: 40 }, { after: 200, y: 56 }, OTHER, false, false],
  ['something else further away', { x: 10 }, { after: 200, x: 45 }, OTHER, false, false],
  [
    'what comes up where a finger has just missed the edge',
    { y: -3 },
    { after: 300, y: -6 },
    OTHER,
    false,
    true,
  ],
  ['a stepper again', {}, { after: 100 }, SAVE, false, false],
  ['again what now does something else', {}, { after: 100 }, SAVE, true, true],
  ['by a screen reader what has come up', {}, { after: 100, byHand: false }, OTHER, true, false],
])('a hasty press on %s', (_, first, second, control, once, swallowed) => {
  now += 1000;
  expect(isSecondTap(SAVE, once, tap(first))).toBe(false);
  expect(isSecondTap(control, once, tap(second))).toBe(swallowed);
});

test('a tap that was swallowed keeps nobody waiting any longer', () => {
  now += 1000;
  const taps = [0, 300, 300].map((after) => isSecondTap(SAVE, true, tap({ after })));
  expect(taps).toEqual([false, true, false]);
});
