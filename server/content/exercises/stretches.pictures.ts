import type { Demonstration } from './pictures/drawExercise';
import { chair, cushion, mat, table, towel, wall } from './pictures/equipment';
import { at, both, lying, onAllFours, planking, sitting, standing } from './pictures/poses';
import { arrow, block } from './pictures/solid';
import type { stretches } from './stretches';

const DOORFRAME = '#c3d8d1';

export const stretchesPictures: Record<keyof typeof stretches, Demonstration> = {
  'childs-pose': {
    from: 20,
    above: 16,
    around: mat(-62, 85),
    positions: [
      onAllFours({
        hips: [-32, 24, 0],
        back: [28, -18],
        head: [6],
        hands: both(62, 4, 17, { tip: [1, -0.1, 0], bend: [0, -0.3, 1] }),
        feet: both(-38, 6, 8, { bend: [0.6, 0, 0.8], tip: [-1, -0.1, 0] }),
      }),
    ],
  },
  'hamstring-stretch': {
    from: 15,
    above: 18,
    around: mat(-80, 65),
    with: ({ hands }) => towel(hands[0], [6, 96, 13], [6, 97, 4], hands[1]),
    positions: [
      lying(0, {
        hands: both(-18, 56, 7, { bend: [-0.6, -1, 0.8] }),
        feet: [at(14, 89, 9, { tip: [-1, 0.2, 0] }), at(46, 8, -10)],
      }),
    ],
  },
  'hip-flexor-stretch': {
    from: 15,
    around: mat(-85, 35),
    with: () => arrow([-72, 52, 8], [-40, 52, 8]),
    positions: [
      standing({
        hips: [-24, 47, 0],
        hands: both(-2, 60, 12, { bend: [-0.5, 0, 1] }),
        feet: [at(8, 8, 9), at(-78, 6, -9, { bend: [0.5, -1, 0], tip: [-1, -0.1, 0] })],
      }),
    ],
  },
  'quad-stretch': {
    from: -15,
    around: wall(50, 1, 90),
    positions: [
      standing({
        hands: [at(-24, 62, 13, { bend: [-1, 0, 0.2] }), at(46, 124, -16, { tip: [0, 1, 0] })],
        feet: [at(-24, 60, 9, { bend: [0.2, -1, 0], tip: [-0.5, 1, 0] }), at(0, 8, -9)],
      }),
    ],
  },
  'calf-stretch': {
    from: -15,
    around: wall(32, 1, 90),
    positions: [
      standing({
        hips: [-16, 84, 0],
        back: 70,
        hands: both(28, 146, 15, { bend: [0.7, -1, 0.2], tip: [0, 1, 0] }),
        feet: [at(-62, 8, 9, { tip: [1, 0, 0] }), at(4, 8, -9, { tip: [1, 0, 0] })],
      }),
    ],
  },
  'figure-four-stretch': {
    from: -62,
    above: 16,
    closeUp: { around: [-10, 40, 0], high: 132 },
    around: mat(-80, 40),
    positions: [
      lying(0, {
        head: [8],
        hands: [at(24, 40, 4, { bend: [0, 0.3, 1] }), at(24, 40, -16, { bend: [0, 0.3, -1] })],
        feet: [
          at(8, 54, -16, { bend: [0.3, 0.2, 1], tip: [0.2, 0.9, -0.5] }),
          at(46, 50, -9, { bend: [-0.5, 1, 0] }),
        ],
      }),
    ],
  },
  'chest-stretch': {
    from: 60,
    around: [
      block([4, 100, 47], [14, 200, 14], DOORFRAME),
      block([4, 100, -53], [14, 200, 14], DOORFRAME),
      block([4, 204, -3], [14, 12, 114], DOORFRAME),
    ],
    positions: [
      standing({
        hips: [6, 87, 0],
        twist: [-10, -35],
        hands: [at(3, 151, 36, { bend: [-0.4, -1, 0.6], tip: [0, 1, 0] }), at(14, 75, -20)],
        feet: [at(-10, 8, 9), at(20, 8, -9)],
      }),
    ],
  },
  'spinal-twist': {
    from: 10,
    above: 40,
    around: mat(-85, 60, 120),
    positions: [
      lying(0, {
        hips: [0, 14, 0],
        twist: [80, 0],
        hands: both(-46, 5, 74),
        feet: [
          at(42, 6, 14, { bend: [0.2, 0, 1], tip: [0.8, 0, 0.5] }),
          at(42, 16, 12, { bend: [0.2, 0, 1], tip: [0.8, 0, 0.5] }),
        ],
      }),
    ],
  },
  cobra: {
    from: 20,
    above: 16,
    around: mat(-95, 70),
    positions: [
      planking(0, {
        hips: [0, 11, 0],
        back: [4, 58],
        head: [16],
        hands: both(42, 4, 18, { tip: [1, -0.1, 0], bend: [-1, 0.2, 0.1] }),
        feet: both(-80, 7, 9, { tip: [-1, -0.1, 0] }),
      }),
    ],
  },
  'downward-dog': {
    from: 15,
    around: mat(-60, 75),
    positions: [
      planking(0, {
        hips: [0, 86, 0],
        back: -48,
        head: [8],
        hands: both(62, 4, 17, { tip: [1, -0.1, 0] }),
        feet: both(-36, 12, 9, { tip: [0.8, -1, 0] }),
      }),
    ],
  },
  'legs-up-the-wall': {
    from: -25,
    above: 18,
    around: [...wall(22, 1, 100, 130), ...mat(-80, 20)],
    positions: [
      lying(0, {
        hips: [6, 12, 0],
        hands: both(10, 4, 30, { tip: [1, 0, 0] }),
        feet: both(13, 91, 8, { tip: [-0.2, 1, 0] }),
      }),
    ],
  },
  'belly-breathing': {
    from: 25,
    above: 20,
    around: mat(-80, 65),
    with: () => arrow([-12, 34, 0], [-12, 56, 0]),
    positions: [
      lying(0, {
        hands: [at(-10, 25, 2, { bend: [0, -0.3, 1], tip: [0.2, 0, -1] }), at(5, 4, -26, { tip: [1, 0, 0] })],
      }),
    ],
  },
  'knee-to-chest': {
    from: 15,
    above: 18,
    around: mat(-80, 65),
    positions: [
      lying(0, {
        hands: both(-6, 42, 9, { bend: [0, 0, 1] }),
        feet: [at(18, 46, 9, { bend: [-1, 0.5, 0] }), at(46, 8, -10)],
      }),
    ],
  },
  'neck-release': {
    from: 75,
    closeUp: { around: [0, 99, 0], high: 86 },
    around: chair(-20),
    positions: [sitting(45, { head: [0, 0, 32], hands: both(20, 66, 14) })],
  },
  'seated-forward-rest': {
    from: 20,
    around: [...chair(-22), ...table(24, 70, 74, 90), ...cushion([48, 80, 0], [44, 16, 62])],
    positions: [sitting(45, { back: [70, 28], head: [24], hands: both(58, 80, 8, { bend: [0, -0.2, 1] }) })],
  },
};
