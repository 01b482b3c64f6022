import type { back } from './back';
import type { Demonstration } from './pictures/drawExercise';
import {
  band,
  bar,
  barbell,
  bench,
  cable,
  dumbbell,
  FORWARD,
  frame,
  inBothHands,
  inRightHand,
  mat,
  PAD,
  roller,
  STEEL,
  wall,
} from './pictures/equipment';
import { leversFrom, machineSeat, stack } from './pictures/machines';
import { at, both, planking, sitting, standing } from './pictures/poses';
import { arrow, block } from './pictures/solid';
import type { Vector } from './pictures/vector';

const bentOver = { hips: [-22, 80, 0], back: [24, 26], head: [-10] } as const;
const soles: Vector = [74, 14, 0];
const pulldownBar = ([x, y]: Vector) => [...bar([x, y, -48], [x, y, 48]), ...cable([x, y, 0], [12, 196, 0])];

export const backPictures: Record<keyof typeof back, Demonstration> = {
  'barbell-row': {
    from: 35,
    with: inBothHands((hand) => barbell(hand)),
    positions: [
      standing({ ...bentOver, hands: both(12, 42, 24) }),
      standing({ ...bentOver, hands: both(4, 72, 24, { bend: [-1, 1, 0.5] }) }),
    ],
  },
  'dumbbell-row': {
    from: 25,
    around: bench(48, 45, 80),
    with: inRightHand((hand) => dumbbell(hand, FORWARD)),
    positions: [
      standing({
        hips: [-20, 82, 0],
        back: [12, 14],
        head: [-8],
        hands: [at(26, 42, 17), at(34, 48, -15, { tip: [1, -0.1, 0] })],
        feet: [at(-8, 8, 12), at(8, 8, -12)],
      }),
      standing({
        hips: [-20, 82, 0],
        back: [12, 14],
        head: [-8],
        hands: [at(0, 80, 19, { bend: [-0.6, 1, 0] }), at(34, 48, -15, { tip: [1, -0.1, 0] })],
        feet: [at(-8, 8, 12), at(8, 8, -12)],
      }),
    ],
  },
  'lat-pulldown': {
    from: 38,
    around: [
      ...machineSeat(48, 0, 0),
      ...roller([26, 74, 0], 20),
      ...frame([26, 74, 0], [62, 74, 0]),
      ...stack(62, 0, 196),
      ...frame([62, 196, 0], [12, 196, 0]),
    ],
    with: inBothHands(pulldownBar),
    positions: [
      sitting(48, { back: 96, hands: both(6, 160, 40) }),
      sitting(48, { back: 104, hands: both(8, 105, 40, { bend: [-0.3, -1, 0.2] }) }),
    ],
  },
  'row-machine': {
    from: 25,
    around: [
      ...machineSeat(46, 0, 0),
      block([19, 87, 0], [7, 40, 30], PAD),
      ...frame([20, 68, 0], [20, 40, 0], [4, 40, 0]),
      ...stack(78, 0, 130),
    ],
    with: leversFrom([70, 70, 14]),
    positions: [
      sitting(46, { hands: both(56, 92, 20), feet: both(40, 8, 20) }),
      sitting(46, { hands: both(20, 86, 27, { bend: [-1, -0.2, 0.4] }), feet: both(40, 8, 20) }),
    ],
  },
  'cable-row': {
    from: 25,
    around: [
      block([2, 28, 0], [70, 8, 30], PAD),
      block([2, 12, 0], [60, 24, 8], STEEL),
      block([soles[0] + 9, 34, 0], [4, 32, 44], STEEL, 0),
      ...stack(108, 0, 130),
    ],
    with: inBothHands((hand) => [
      ...bar([hand[0], hand[1], -8], [hand[0], hand[1], 8]),
      ...cable(hand, [106, 64, 0]),
    ]),
    positions: [
      sitting(32, { hands: both(52, 72, 5), feet: both(70, 36, 11, { tip: [0.1, 1, 0] }) }),
      sitting(32, {
        hands: both(17, 62, 6, { bend: [-1, -0.3, 0.3] }),
        feet: both(70, 36, 11, { tip: [0.1, 1, 0] }),
      }),
    ],
  },
  'band-row': {
    from: 25,
    above: 18,
    around: mat(-25, 95),
    with: ({ hands }) => band(hands[0], [82, 17, 9], [82, 17, -9], hands[1]),
    positions: [
      sitting(1, { hands: both(50, 34, 10), feet: both(75, 8, 9, { tip: [0.1, 1, 0] }) }),
      sitting(1, {
        hands: both(16, 34, 18, { bend: [-1, -0.2, 0.3] }),
        feet: both(75, 8, 9, { tip: [0.1, 1, 0] }),
      }),
    ],
  },
  'pull-up': {
    from: 50,
    around: [
      ...bar([0, 205, -62], [0, 205, 62], 2),
      ...frame([0, 205, -62], [0, 2, -62]),
      ...frame([0, 205, 62], [0, 2, 62]),
    ],
    positions: [
      standing({ hips: [0, 106, 0], hands: both(0, 205, 24), feet: both(-18, 34, 8, { tip: [0.5, -1, 0] }) }),
      standing({
        hips: [-6, 150, 0],
        back: 94,
        head: [-8],
        hands: both(0, 205, 26, { bend: [0.1, -1, 0.5] }),
        feet: both(-26, 78, 8, { tip: [0.5, -1, 0] }),
      }),
    ],
  },
  'doorway-row': {
    from: -64,
    around: [
      ...wall(18, 1, 4).slice(1),
      block([24, 100, 46], [10, 200, 24], '#c3d8d1'),
      block([24, 100, -46], [10, 200, 24], '#c3d8d1'),
      block([24, 205, 0], [10, 18, 116], '#c3d8d1'),
    ],
    positions: [
      standing({ hips: [-22, 84, 0], back: 108, head: [8], hands: both(20, 116, 33), feet: both(4, 8, 11) }),
      standing({
        hips: [-3, 87, 0],
        back: 94,
        hands: both(20, 116, 33, { bend: [-1, -0.4, 0.3] }),
        feet: both(4, 8, 11),
      }),
    ],
  },
  'prone-w-raise': {
    from: 14,
    above: 48,
    around: mat(-95, 85),
    positions: [
      planking(0, {
        hips: [0, 11, 0],
        hands: both(64, 4, 42, { bend: [-0.7, 0, 1] }),
        feet: both(-80, 8, 8, { tip: [-1, -0.2, 0] }),
      }),
      planking(0, {
        hips: [0, 11, 0],
        back: [2, 24],
        head: [6],
        hands: both(68, 30, 44, { bend: [-0.8, 0, 1] }),
        feet: both(-80, 8, 8, { tip: [-1, -0.2, 0] }),
      }),
    ],
  },
  'shoulder-blade-squeeze': {
    from: -80,
    closeUp: { around: [0, 118, 0], high: 105 },
    positions: [
      standing({ shoulders: [0, 3], hands: both(4, 75, 22) }),
      {
        ...standing({ shoulders: [-2, -4], hands: both(-3, 74, 24) }),
        with: () => [...arrow([-16, 122, 24], [-16, 120, 6]), ...arrow([-16, 122, -24], [-16, 120, -6])],
      },
    ],
  },
};
