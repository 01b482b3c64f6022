import type { biceps, triceps } from './arms';
import type { Demonstration } from './pictures/drawExercise';
import {
  band,
  bar,
  barbell,
  bench,
  cable,
  chair,
  dumbbell,
  frame,
  inBothHands,
  inEachHand,
  PAD,
  SIDEWAYS,
  table,
  towel,
  tower,
  UPWARD,
} from './pictures/equipment';
import { leversFrom, machineSeat, stack } from './pictures/machines';
import { at, both, lying, planking, sitting, standing } from './pictures/poses';
import { block } from './pictures/solid';
import type { Vector } from './pictures/vector';

const curled = both(22, 122, 20, { bend: [-0.5, -1, 0.1] });
const shortBar = ([x, y]: Vector) => bar([x, y, -24], [x, y, 24]);
const underTheFeet: Vector[] = [
  [4, 2, 12],
  [4, 2, -12],
];

export const bicepsPictures: Record<keyof typeof biceps, Demonstration> = {
  'barbell-curl': {
    from: 50,
    with: inBothHands((hand) => barbell(hand, 13, 65)),
    positions: [standing({ hands: both(12, 77, 20) }), standing({ hands: curled })],
  },
  'dumbbell-curl': {
    from: 40,
    with: inEachHand((hand) => dumbbell(hand, SIDEWAYS)),
    positions: [
      standing({ hands: both(8, 76, 23) }),
      standing({ hands: both(22, 122, 22, { bend: [-0.5, -1, 0.1] }) }),
    ],
  },
  'curl-machine': {
    from: 30,
    around: [
      ...machineSeat(46, 0, 0),
      block([25, 77, 0], [30, 8, 46], PAD, -32),
      ...frame([28, 74, 0], [36, 4, 0], [4, 4, 0]),
    ],
    with: leversFrom([31, 82, 25], false),
    positions: [
      sitting(46, { back: 82, hands: both(52, 72, 14, { bend: [0, -1, 0] }), feet: both(38, 8, 18) }),
      sitting(46, { back: 82, hands: both(25, 114, 14, { bend: [1, -1, 0] }), feet: both(38, 8, 18) }),
    ],
  },
  'cable-curl': {
    from: 35,
    around: tower([62, 16, 0]),
    with: inBothHands((hand) => [...shortBar(hand), ...cable(hand, [62, 16, 0])]),
    positions: [
      standing({ hands: both(14, 78, 14) }),
      standing({ hands: both(24, 120, 14, { bend: [-0.5, -1, 0.1] }) }),
    ],
  },
  'band-curl': {
    from: 40,
    with: ({ hands }) => band(hands[0], ...underTheFeet, hands[1]),
    positions: [
      standing({ hands: both(10, 77, 22), feet: both(0, 8, 11) }),
      standing({ hands: both(22, 121, 21, { bend: [-0.5, -1, 0.1] }), feet: both(0, 8, 11) }),
    ],
  },
  'towel-curl': {
    from: 25,
    around: chair(-16),
    with: ({ hands, feet }) =>
      towel(hands[0], [feet[0][0] + 8, feet[0][1] - 3, 17], [feet[0][0] + 8, feet[0][1] - 3, 3], hands[0]),
    positions: [
      sitting(45, {
        hands: [at(34, 72, 24), at(18, 64, -14)],
        feet: [at(64, 22, 10, { tip: [0.5, 1, 0] }), at(41, 8, -10)],
      }),
      sitting(45, {
        hands: [at(22, 96, 22, { bend: [-0.4, -1, 0] }), at(18, 64, -14)],
        feet: [at(62, 44, 10, { tip: [0.5, 1, 0] }), at(41, 8, -10)],
      }),
    ],
  },
};

export const tricepsPictures: Record<keyof typeof triceps, Demonstration> = {
  'close-grip-bench-press': {
    from: 50,
    above: 22,
    around: bench(-25),
    with: inBothHands((hand) => barbell(hand)),
    positions: [
      lying(45, { hands: both(-42, 113, 15), feet: both(42, 8, 20) }),
      lying(45, { hands: both(-24, 71, 15, { bend: [1, -1, 0.2] }), feet: both(42, 8, 20) }),
    ],
  },
  'overhead-triceps-extension': {
    from: 30,
    around: bench(0, 45, 70),
    positions: [
      {
        ...sitting(45, { hands: both(0, 158, 4, { bend: [1, 0.2, 0.2] }) }),
        with: inBothHands((hand) => dumbbell([hand[0], hand[1] - 4, 0], UPWARD)),
      },
      {
        ...sitting(45, { hands: both(-20, 118, 4, { bend: [1, 1, 0.3] }) }),
        with: inBothHands((hand) => dumbbell([hand[0] - 3, hand[1] - 7, 0], UPWARD)),
      },
    ],
  },
  'dip-machine': {
    from: 30,
    around: [...machineSeat(46, 4, 62), ...stack(-48, 0, 130)],
    with: leversFrom([-42, 70, 26], false),
    positions: [
      sitting(46, { hands: both(6, 66, 26, { bend: [-1, 0.2, 0.1] }) }),
      sitting(46, { hands: both(4, 46, 26) }),
    ],
  },
  'triceps-pushdown': {
    from: 35,
    around: tower([46, 186, 0]),
    with: inBothHands((hand) => [...shortBar(hand), ...cable(hand, [46, 186, 0])]),
    positions: [
      standing({ back: 82, hands: both(32, 115, 12, { bend: [-0.6, -1, 0.1] }) }),
      standing({ back: 82, hands: both(18, 76, 12, { bend: [-1, 0, 0.1] }) }),
    ],
  },
  'band-triceps-extension': {
    from: 55,
    closeUp: { around: [0, 114, 0], high: 120 },
    with: ({ hands }) => band(...hands),
    positions: [
      standing({
        hands: [at(22, 100, 14, { bend: [-1, -0.6, 0.3] }), at(15, 122, 2, { bend: [0, -1, -1] })],
      }),
      standing({
        hands: [at(10, 76, 18, { bend: [-1, 0, 0.1] }), at(15, 122, 2, { bend: [0, -1, -1] })],
      }),
    ],
  },
  'close-push-up': {
    from: 25,
    above: 16,
    positions: [
      planking(21, { hands: both(46, 4, 15, { tip: [1, -0.1, 0], bend: [-1, 0, 0] }) }),
      planking(6, { hands: both(36, 4, 17, { tip: [1, -0.1, 0], bend: [-1, 0.6, 0.1] }) }),
    ],
  },
  'counter-triceps-press': {
    from: 25,
    around: table(10, 50, 90),
    positions: [
      planking(56, { hands: both(18, 93, 15, { tip: [1, -0.1, 0] }) }),
      planking(46, { hands: both(18, 93, 16, { tip: [1, -0.1, 0], bend: [-1, -0.4, 0] }) }),
    ],
  },
};
