import type { Demonstration } from './pictures/drawExercise';
import {
  band,
  bar,
  barbell,
  cable,
  chair,
  dumbbell,
  FORWARD,
  frame,
  IRON,
  inBothHands,
  inEachHand,
  mat,
  PAD,
  step,
  table,
  tower,
  UPWARD,
  wall,
} from './pictures/equipment';
import type { Figure } from './pictures/figure';
import { legPad, machineSeat, stack } from './pictures/machines';
import { at, both, lying, sitting, squatting, standing } from './pictures/poses';
import { block } from './pictures/solid';
import type { Vector } from './pictures/vector';
import type { quads } from './quads';

const lunge = {
  hips: [-30, 48, 0],
  feet: [at(0, 8, 9), at(-72, 16, -9, { tip: [0.6, -1, 0], bend: [0.5, -1, 0] })],
} as const;
const underTheFeet: Vector[] = [
  [4, 2, 14],
  [4, 2, -14],
];
const atTheShoulders = { bend: [1, -0.6, 0.2] } as const;

const platform = ({ feet }: Figure) => {
  const [x, y] = feet[0];
  return [
    block([x + 7, y + 9, 0], [52, 4, 46], IRON, 130),
    ...frame([x + 10, y + 8, 0], [x + 24, y + 20, 0]),
  ];
};

export const quadsPictures: Record<keyof typeof quads, Demonstration> = {
  'back-squat': {
    from: 35,
    positions: [
      {
        ...standing({ hands: both(-4, 133, 36, { bend: [-0.6, -1, 0] }), feet: both(0, 8, 15) }),
        with: () => barbell([-9, 137, 0]),
      },
      {
        ...squatting({ hands: both(-9, 87, 36, { bend: [-0.8, -1, 0] }) }),
        with: () => barbell([-14, 92, 0]),
      },
    ],
  },
  'goblet-squat': {
    from: 35,
    with: inBothHands((hand) => dumbbell([hand[0] + 2, hand[1] - 4, 0], UPWARD)),
    positions: [
      standing({ hands: both(20, 120, 5, { bend: [-0.2, -1, 0.5] }), feet: both(0, 8, 15) }),
      squatting({ hands: both(12, 78, 5, { bend: [0.3, -1, 0.2] }) }),
    ],
  },
  'dumbbell-split-squat': {
    from: 20,
    with: inEachHand((hand) => dumbbell(hand, FORWARD)),
    positions: [
      standing({ hips: [-32, 76, 0], hands: both(-30, 65, 23), feet: lunge.feet }),
      standing({ ...lunge, hands: both(-28, 37, 23) }),
    ],
  },
  'leg-press': {
    from: 20,
    around: [
      block([4, 26, 0], [40, 8, 38], PAD, 8),
      block([-26, 52, 0], [66, 8, 38], PAD, -48),
      ...frame([0, 22, 26], [0, 4, 26], [100, 4, 26]),
      ...frame([0, 22, -26], [0, 4, -26], [100, 4, -26]),
      ...frame([14, 30, -26], [92, 110, -26], [100, 4, -26]),
    ],
    with: platform,
    positions: [
      sitting(30, {
        hips: [0, 40, 0],
        back: 132,
        head: [16],
        hands: both(6, 32, 24),
        feet: both(52, 86, 11, { tip: [-0.64, 0.77, 0] }),
      }),
      sitting(30, {
        hips: [0, 40, 0],
        back: 132,
        head: [16],
        hands: both(6, 32, 24),
        feet: both(32, 66, 11, { tip: [-0.64, 0.77, 0] }),
      }),
    ],
  },
  'leg-extension': {
    from: 25,
    around: [...machineSeat(52, 6, 70), ...stack(-52)],
    with: legPad(1),
    positions: [
      sitting(52, { back: 96, hands: both(4, 56, 24), feet: both(36, 24, 8) }),
      sitting(52, { back: 96, hands: both(4, 56, 24), feet: both(78, 58, 8, { tip: [0.3, 1, 0] }) }),
    ],
  },
  'cable-squat': {
    from: 30,
    around: tower([80, 14, 0]),
    with: inBothHands((hand) => [
      ...bar([hand[0], hand[1], -24], [hand[0], hand[1], 24]),
      ...cable(hand, [80, 14, 0]),
    ]),
    positions: [
      standing({ hands: both(20, 116, 12, { bend: [-0.2, -1, 0.1] }), feet: both(0, 8, 15) }),
      squatting({ hands: both(16, 78, 12, { bend: [0.1, -1, 0] }) }),
    ],
  },
  'band-squat': {
    from: 35,
    with: ({ hands }) => band(hands[0], ...underTheFeet, hands[1]),
    positions: [
      standing({ hands: both(12, 132, 19, atTheShoulders), feet: both(0, 8, 15) }),
      squatting({ hands: both(4, 91, 19, atTheShoulders) }),
    ],
  },
  'bodyweight-squat': {
    from: 35,
    positions: [
      standing({ hands: both(58, 130, 16), feet: both(0, 8, 15, { tip: [1, 0, 0.3] }) }),
      squatting(),
    ],
  },
  'pause-squat': {
    from: 20,
    positions: [standing({ hands: both(58, 130, 16), feet: both(0, 8, 15) }), squatting()],
  },
  'single-leg-sit-to-stand': {
    from: 25,
    around: [
      ...chair(-56),
      ...table(20, 60, 75, 40).map((solid) => ({
        ...solid,
        at: [solid.at[0], solid.at[1], solid.at[2] - 50] as Vector,
      })),
    ],
    positions: [
      {
        ...sitting(45, {
          hips: [-30, 54, 0],
          back: 78,
          hands: [at(10, 84, 18), at(28, 78, -34)],
          feet: [at(48, 24, 10, { tip: [0.2, 1, 0] }), at(0, 8, -8)],
        }),
      },
      {
        ...standing({
          hands: [at(24, 84, 20), at(28, 78, -34)],
          feet: [at(42, 24, 10, { tip: [0.6, 1, 0] }), at(0, 8, -8)],
        }),
      },
    ],
  },
  'reverse-lunge': {
    from: 20,
    positions: [
      standing({ hands: both(6, 92, 17, { bend: [-0.4, 0, 1] }) }),
      standing({ ...lunge, hands: both(-24, 53, 17, { bend: [-0.4, 0, 1] }) }),
    ],
  },
  'bulgarian-split-squat': {
    from: 20,
    around: chair(-104),
    positions: [
      standing({
        hips: [-14, 82, 0],
        back: 84,
        hands: both(-8, 86, 17, { bend: [-0.4, 0, 1] }),
        feet: [at(0, 8, 9), at(-72, 50, -9, { tip: [-1, -0.1, 0], bend: [0.5, -1, 0] })],
      }),
      standing({
        hips: [-26, 52, 0],
        back: 80,
        hands: both(-19, 56, 17, { bend: [-0.4, 0, 1] }),
        feet: [at(0, 8, 9), at(-72, 50, -9, { tip: [-1, -0.1, 0], bend: [0.4, -1, 0] })],
      }),
    ],
  },
  'step-up': {
    from: 20,
    around: step(18, 20, 45),
    positions: [
      standing({ hips: [-2, 85, 0], back: 84, feet: [at(28, 28, 9), at(-6, 8, -9)] }),
      standing({ hips: [32, 107, 0], hands: both(35, 95, 21), feet: both(32, 28, 9) }),
    ],
  },
  'sit-to-stand': {
    from: 25,
    around: chair(-58),
    positions: [
      sitting(45, { hips: [-32, 54, 0], back: 76, hands: both(-2, 63, 11), feet: both(0, 8, 11) }),
      standing({ hips: [-2, 87, 0], feet: both(0, 8, 11) }),
    ],
  },
  'wall-sit': {
    from: 25,
    around: wall(-12, -1, 110, 170),
    positions: [sitting(45, { hips: [0, 56, 0], hands: both(3, 45, 22), feet: both(40, 8, 11) })],
  },
  'straight-leg-raise': {
    from: 15,
    above: 18,
    around: mat(-80, 90),
    positions: [
      lying(0, { feet: [at(78, 9, 9, { tip: [0.1, 1, 0] }), at(46, 8, -10)] }),
      lying(0, { feet: [at(68, 48, 9, { tip: [-0.5, 1, 0] }), at(46, 8, -10)] }),
    ],
  },
};
