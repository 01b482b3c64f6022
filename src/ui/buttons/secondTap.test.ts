import type { GestureResponderEvent } from 'react-native';
import { isSecondTap } from './secondTap';

const START = { self: {}, spoken: 'Start', once: false };
const PAUSE = { ...START, spoken: 'Pause' };
const NEXT = { self: {}, spoken: 'Next', once: true };
const OTHER = { self: {}, spoken: 'Delete', once: true };

let now = 0;
jest.spyOn(Date, 'now').mockImplementation(() => now);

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

type Control = typeof START;
test.each<[what: string, first: Control, Tap, second: Control, Tap, isSwallowed: boolean]>([
  ['what comes up under the finger', START, {}, OTHER, { after: 300, x: 60, y: 12 }, true],
  ['the same after a look at it', START, {}, OTHER, { after: 600 }, false],
  ['a neighbour', START, { y: 40 }, OTHER, { after: 200, y: 56 }, false],
  ['something else further away', START, { x: 10 }, OTHER, { after: 200, x: 45 }, false],
  [
    'what comes up where a finger has just missed the edge',
    START,
    { y: -3 },
    OTHER,
    { after: 300, y: -6 },
    true,
  ],
  ['a stepper once more', START, {}, START, { after: 100 }, false],
  ['a button that has got another name', START, {}, PAUSE, { after: 100 }, true],
  ['the next page of the same name', NEXT, {}, NEXT, { after: 100 }, true],
  ['something by a key or a screen reader', START, {}, OTHER, { after: 100, byHand: false }, false],
])('a hasty press on %s', (_, first, firstTap, second, secondTap, isSwallowed) => {
  now += 1000;
  expect(isSecondTap(first, tap(firstTap))).toBe(false);
  expect(isSecondTap(second, tap(secondTap))).toBe(isSwallowed);
});

test('a tap that was swallowed keeps nobody waiting any longer', () => {
  now += 1000;
  const taps = [0, 300, 300].map((after) => isSecondTap(NEXT, tap({ after })));
  expect(taps).toEqual([false, true, false]);
});
