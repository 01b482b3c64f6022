import type { core } from './core';
import type { Demonstration } from './pictures/drawExercise';
import {
  band,
  barbell,
  cable,
  dumbbell,
  FORWARD,
  frame,
  inBothHands,
  inRightHand,
  mat,
  roller,
  tower,
} from './pictures/equipment';
import { machineSeat, stack } from './pictures/machines';
import { at, both, lying, onAllFours, onTheSide, planking, sitting, standing } from './pictures/poses';

const chestPad = inBothHands((hand) => [
  ...roller(hand, 17, 6),
  ...frame([hand[0], hand[1], -28], [0, 66, -28], [0, 4, -28]),
  ...frame([hand[0], hand[1], -28], [hand[0], hand[1], 28]),
]);
const kneeling = both(-38, 6, 9, { bend: [0.3, -1, 0], tip: [-1, -0.1, 0] });
const atTheChest = both(20, 116, 4, { bend: [-0.2, -1, 1] });
const beside = [0, 118, -85] as const;

export const corePictures: Record<keyof typeof core, Demonstration> = {
  'barbell-rollout': {
    from: 25,
    above: 16,
    around: mat(-60, 20),
    with: inBothHands((hand) => barbell(hand, 16, 60)),
    positions: [
      onAllFours({ hips: [0, 46, 0], back: [40, 30], hands: both(42, 17, 18), feet: kneeling }),
      onAllFours({ hips: [27, 37, 0], back: [0, 4], hands: both(122, 17, 18), feet: kneeling }),
    ],
  },
  'suitcase-carry': {
    from: 30,
    with: inRightHand((hand) => dumbbell(hand, FORWARD)),
    positions: [
      standing({
        hands: [at(2, 75, 24), at(4, 76, -23)],
        feet: [at(16, 8, 8), at(-20, 13, -8, { tip: [0.85, -0.5, 0] })],
      }),
      standing({
        hands: [at(2, 75, 24), at(4, 76, -23)],
        feet: [at(-20, 13, 8, { tip: [0.85, -0.5, 0] }), at(16, 8, -8)],
      }),
    ],
  },
  'crunch-machine': {
    from: 25,
    around: [...machineSeat(48, 0, 40), ...stack(-50)],
    with: chestPad,
    positions: [
      sitting(48, {
        back: 92,
        hands: both(17, 98, 23, { bend: [-0.6, -1, 0.6] }),
        feet: both(41, 10, 10),
      }),
      sitting(48, {
        back: [98, 36],
        head: [10],
        hands: both(37, 78, 23, { bend: [-0.6, -0.4, 0.8] }),
        feet: both(41, 10, 10),
      }),
    ],
  },
  'cable-press-out': {
    from: 45,
    around: tower([0, 118, -85]),
    with: inBothHands((hand) => cable(hand, beside)),
    positions: [standing({ hands: atTheChest }), standing({ hands: both(58, 118, 3) })],
  },
  'band-press-out': {
    from: 45,
    around: [...frame([0, 2, -85], [0, 190, -85])],
    with: inBothHands((hand) => band(hand, beside)),
    positions: [standing({ hands: atTheChest }), standing({ hands: both(58, 118, 3) })],
  },
  plank: {
    from: 25,
    above: 16,
    around: mat(-95, 90),
    positions: [planking(9.5, { hands: both(74, 5, 14, { bend: [-1, -1, 0] }) })],
  },
  'side-plank': {
    from: 10,
    above: 24,
    around: mat(-75, 95),
    positions: [
      onTheSide({
        hips: [2, 32, 0],
        back: 167,
        hands: [at(-44, 5, 32, { bend: [0, -1, -1] }), at(4, 49, 8, { bend: [-0.5, 1, 0.2] })],
        feet: [at(80, 9, 0), at(80, 18, 0)],
      }),
    ],
  },
  'dead-bug': {
    from: 15,
    above: 18,
    around: mat(-105, 95),
    positions: [
      lying(0, { hands: both(-45, 70, 15), feet: both(38, 50, 9, { tip: [0.2, 1, 0] }) }),
      lying(0, {
        hands: [at(-45, 70, 15), at(-100, 22, -17)],
        feet: [at(78, 20, 9, { tip: [0.2, 1, 0] }), at(38, 50, -9, { tip: [0.2, 1, 0] })],
      }),
    ],
  },
  'bird-dog': {
    from: 20,
    above: 14,
    around: mat(-60, 70),
    positions: [
      onAllFours(),
      onAllFours({
        hands: [at(45, 4, 16, { tip: [1, -0.15, 0], bend: [-1, 0, 0.3] }), at(104, 62, -16)],
        feet: [
          at(-78, 52, 9, { tip: [-0.3, -1, 0] }),
          at(-38, 6, -9, { bend: [0.3, -1, 0], tip: [-1, -0.1, 0] }),
        ],
      }),
    ],
  },
};
