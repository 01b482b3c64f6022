import type { glutes } from './glutes';
import type { Demonstration } from './pictures/drawExercise';
import {
  band,
  barbell,
  cable,
  dumbbell,
  inBothHands,
  kettlebell,
  mat,
  PAD,
  SIDEWAYS,
  tower,
} from './pictures/equipment';
import type { Figure } from './pictures/figure';
import { machineSeat, stack } from './pictures/machines';
import { at, both, bridging, lying, onTheSide, sitting, standing } from './pictures/poses';
import { arrow, block } from './pictures/solid';
import type { Vector } from './pictures/vector';

/** A short band around both legs, just above the knees. */
const loop = ([right, left]: Figure['knees']) => {
  const around = (knee: Vector, side: number, ahead: number): Vector => [
    knee[0] - 2 + ahead * 8,
    knee[1] + 9,
    knee[2] + side * 8,
  ];
  const points = [
    around(right, 1, 0),
    around(right, 0, 1),
    around(left, 0, 1),
    around(left, -1, 0),
    around(left, 0, -1),
    around(right, 0, -1),
    around(right, 1, 0),
  ];
  return band(...points);
};

const acrossTheHips =
  ({ up }: { up: number }) =>
  () =>
    dumbbell([3, up, 0], SIDEWAYS);

export const glutesPictures: Record<keyof typeof glutes, Demonstration> = {
  'hip-thrust': {
    from: 30,
    above: 26,
    around: [block([-52, 19, 0], [34, 38, 100], PAD)],
    positions: [
      {
        ...lying(0, {
          hips: [0, 15, 0],
          back: [140, 146],
          head: [20],
          hands: both(8, 30, 26),
          feet: both(40, 8, 13),
        }),
        with: () => barbell([6, 28, 0]),
      },
      {
        ...lying(0, {
          hips: [8, 44, 0],
          back: [182, 180],
          head: [24],
          hands: both(8, 58, 26),
          feet: both(44, 8, 13),
        }),
        with: () => barbell([7, 57, 0]),
      },
    ],
  },
  'dumbbell-glute-bridge': {
    from: 20,
    above: 18,
    around: mat(-80, 65),
    positions: [
      { ...lying(0, { hands: both(2, 26, 15) }), with: acrossTheHips({ up: 27 }) },
      { ...lying(0, { ...bridging, hands: both(4, 50, 15) }), with: acrossTheHips({ up: 51 }) },
    ],
  },
  'kettlebell-swing': {
    from: 15,
    positions: [
      {
        ...standing({
          hips: [-28, 76, 0],
          back: [28, 30],
          head: [-14],
          hands: both(-26, 62, 3),
          feet: both(0, 8, 20),
        }),
        with: inBothHands((hand) => kettlebell(hand, [-1, -0.3, 0])),
      },
      {
        ...standing({ hands: both(56, 118, 4), feet: both(0, 8, 20) }),
        with: inBothHands((hand) => kettlebell(hand, [1, -0.1, 0])),
      },
    ],
  },
  'hip-abduction-machine': {
    from: 65,
    above: 16,
    around: [...machineSeat(48, 6, 70), ...stack(-48)],
    with: ({ knees }) =>
      knees.map((knee) => block([knee[0] - 4, knee[1], knee[2] + Math.sign(knee[2]) * 10], [24, 14, 5], PAD)),
    positions: [
      sitting(48, { hands: both(6, 52, 24), feet: both(42, 16, 10) }),
      sitting(48, { hands: both(6, 52, 24), feet: both(32, 16, 40, { bend: [1, 0.6, 1] }) }),
    ],
  },
  'cable-kickback': {
    from: 10,
    around: tower([62, 14, 0]),
    with: ({ feet }) => cable(feet[0], [62, 14, 0]),
    positions: [
      standing({ back: 76, hands: both(66, 112, 12), feet: [at(12, 12, 9), at(0, 8, -9)] }),
      standing({
        back: 70,
        hands: both(66, 110, 12),
        feet: [at(-50, 28, 9, { tip: [0.3, -1, 0] }), at(0, 8, -9)],
      }),
    ],
  },
  'band-side-walk': {
    from: 75,
    positions: [
      {
        ...standing({
          hips: [-10, 78, 0],
          back: 80,
          hands: both(22, 108, 5, { bend: [-0.3, -1, 0.8] }),
          feet: both(0, 8, 12),
        }),
        with: ({ knees }) => loop(knees),
      },
      {
        ...standing({
          hips: [-10, 75, -14],
          back: 80,
          hands: [at(22, 106, -9, { bend: [-0.3, -1, 0.8] }), at(22, 106, -19, { bend: [-0.3, -1, -0.8] })],
          feet: [at(0, 8, 12), at(0, 8, -42)],
        }),
        with: ({ knees }) => [...loop(knees), ...arrow([22, 3, -12], [22, 3, -48])],
      },
    ],
  },
  'glute-bridge': {
    from: 20,
    above: 18,
    around: mat(-80, 65),
    positions: [lying(), lying(0, { ...bridging })],
  },
  'single-leg-bridge': {
    from: 20,
    above: 18,
    around: mat(-80, 90),
    positions: [
      lying(0, { feet: [at(74, 34, 10, { tip: [0.2, 1, 0] }), at(46, 8, -10)] }),
      lying(0, { ...bridging, feet: [at(74, 60, 10, { tip: [0, 1, 0] }), at(46, 8, -10)] }),
    ],
  },
  clamshell: {
    from: 5,
    above: 28,
    around: mat(-85, 80),
    positions: [
      onTheSide({
        feet: [
          at(52, 6, 4, { bend: [0, 0, 1], tip: [0.4, 0, 1] }),
          at(52, 15, 4, { bend: [0, 0.1, 1], tip: [0.4, 0, 1] }),
        ],
      }),
      onTheSide({
        feet: [
          at(52, 6, 4, { bend: [0, 0, 1], tip: [0.4, 0, 1] }),
          at(52, 15, 4, { bend: [0, 1, 0.5], tip: [0.4, 0, 1] }),
        ],
      }),
    ],
  },
};
