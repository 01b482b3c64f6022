import type { cardio } from './cardio';
import type { Demonstration, Position } from './pictures/drawExercise';
import { bar, cable, chair, frame, IRON, inBothHands, PAD, STEEL } from './pictures/equipment';
import type { Pose } from './pictures/figure';
import { at, both, otherSide, planking, sitting, standing } from './pictures/poses';
import { arrow, block, drum } from './pictures/solid';

const bothSides = (pose: Pose): readonly [Position, Position] => [pose, otherSide(pose)];
/** Elbows bent, the left hand in front. */
const armsSwinging = (ahead: number, high: number) =>
  [at(-6, 97, 22, { bend: [-1, 0, 0.2] }), at(ahead, high, -18, { bend: [-0.6, -1, -0.1] })] as const;

const running = (lean: number, knee: number, push: number) =>
  standing({
    hips: [0, 90, 0],
    back: lean,
    hands: armsSwinging(28, 118),
    feet: [at(knee, 24 + knee * 0.6, 8, { tip: [1, 0, 0] }), at(-push, 20, -8, { tip: [0.6, -1, 0] })],
  });

const pedalling = (right: readonly [number, number], left: readonly [number, number]): Position => ({
  hips: [0, 100, 0],
  back: 70,
  head: [-10],
  hands: both(54, 108, 19),
  feet: [
    at(right[0], right[1] + 9, 10, { tip: [1, -0.1, 0] }),
    at(left[0], left[1] + 9, -10, { tip: [1, -0.1, 0] }),
  ],
  with: () => [
    ...bar([20, 33, 7], [right[0] + 6, right[1], 7]),
    ...bar([right[0] + 6, right[1], 5], [right[0] + 6, right[1], 16], 1.8),
    ...bar([20, 33, -7], [left[0] + 6, left[1], -7]),
    ...bar([left[0] + 6, left[1], -5], [left[0] + 6, left[1], -16], 1.8),
  ],
});

const rowingFeet = both(62, 32, 10, { bend: [0.2, 1, 0], tip: [0.4, 1, 0] });
const seatBelow = (x: number) => block([x - 2, 33, 0], [28, 5, 28], PAD);

export const cardioPictures: Record<keyof typeof cardio, Demonstration> = {
  'march-in-place': {
    from: 30,
    positions: bothSides(standing({ hands: armsSwinging(24, 108), feet: [at(8, 32, 9), at(0, 8, -9)] })),
  },
  'seated-march': {
    from: 30,
    around: chair(-24),
    positions: bothSides(
      sitting(45, {
        hands: [at(2, 60, 23, { bend: [-1, 0, 0] }), at(26, 92, -18, { bend: [-0.6, -1, 0] })],
        feet: [at(40, 26, 10), at(41, 8, -10)],
      }),
    ),
  },
  'step-touch': {
    from: 75,
    positions: [
      {
        ...standing({
          hips: [0, 84, -30],
          hands: [at(18, 102, -18, { bend: [-0.5, -1, 0.3] }), at(18, 102, -44, { bend: [-0.5, -1, -0.3] })],
          feet: [at(0, 10, -24), at(0, 8, -40)],
        }),
        with: () => arrow([20, 3, -14], [20, 3, 30]),
      },
      standing({
        hips: [0, 81, 6],
        hands: [at(8, 92, 40, { bend: [-0.5, -1, 0.3] }), at(8, 92, -28, { bend: [-0.5, -1, -0.3] })],
        feet: [at(0, 8, 40), at(0, 10, -28)],
      }),
    ],
  },
  'shadow-boxing': {
    from: 35,
    positions: [
      standing({
        hips: [-4, 82, 0],
        back: 84,
        twist: -15,
        hands: [at(18, 138, 8, { bend: [-0.3, -1, 0.2] }), at(24, 138, -8, { bend: [-0.3, -1, -0.2] })],
        feet: [at(-24, 9, 12), at(18, 8, -12)],
      }),
      standing({
        hips: [0, 82, 0],
        back: 82,
        twist: [-10, -45],
        hands: [at(62, 136, 0, { bend: [0, -1, 0.4] }), at(22, 138, -10, { bend: [-0.3, -1, -0.2] })],
        feet: [at(-24, 12, 12, { tip: [0.8, -0.5, -0.3] }), at(18, 8, -12)],
      }),
    ],
  },
  'jumping-jack': {
    from: 75,
    positions: [
      standing(),
      standing({ hips: [0, 83, 0], hands: both(0, 188, 34, { bend: [0, -0.2, 1] }), feet: both(0, 8, 38) }),
    ],
  },
  'mountain-climber': {
    from: 15,
    above: 14,
    positions: bothSides(
      planking(21, {
        hands: both(44, 4, 16, { tip: [1, -0.1, 0], bend: [-1, 0, 0.3] }),
        feet: [at(4, 20, 8, { tip: [0.5, -1, 0] }), at(-80, 14, -8, { tip: [0.35, -1, 0] })],
      }),
    ),
  },
  'squat-jump': {
    from: 30,
    positions: [
      standing({
        hips: [-24, 58, 0],
        back: 52,
        head: [-16],
        hands: both(-32, 68, 22, { bend: [-1, 0, 0.2] }),
        feet: both(0, 8, 13),
      }),
      {
        ...standing({
          hips: [0, 108, 0],
          hands: both(12, 212, 18),
          feet: both(0, 28, 10, { tip: [0.6, -1, 0] }),
        }),
        with: () => arrow([-34, 40, 0], [-34, 84, 0]),
      },
    ],
  },
  skater: {
    from: 70,
    positions: bothSides(
      standing({
        hips: [-12, 66, 34],
        back: 58,
        head: [-14],
        hands: [at(8, 72, 60), at(26, 66, 28)],
        feet: [at(0, 8, 40), at(-34, 26, 6, { tip: [0.4, -1, 0] })],
      }),
    ),
  },
  'brisk-walk': {
    from: 25,
    positions: bothSides(
      standing({
        hips: [0, 84, 0],
        back: 88,
        hands: armsSwinging(28, 112),
        feet: [at(30, 9, 7, { tip: [1, 0.25, 0] }), at(-30, 14, -7, { tip: [0.8, -0.6, 0] })],
      }),
    ),
  },
  'easy-walk': {
    from: 25,
    positions: bothSides(
      standing({
        hips: [0, 86, 0],
        hands: [at(-12, 76, 21), at(16, 78, -20)],
        feet: [at(20, 9, 7, { tip: [1, 0.2, 0] }), at(-20, 13, -7, { tip: [0.85, -0.5, 0] })],
      }),
    ),
  },
  run: { from: 20, positions: bothSides(running(83, 24, 40)) },
  'easy-run': { from: 25, positions: bothSides(running(87, 16, 32)) },
  'fast-run': { from: 15, positions: bothSides(running(77, 36, 50)) },
  'exercise-bike': {
    from: 20,
    around: [
      block([-4, 88, 0], [28, 5, 18], IRON),
      ...frame([-2, 86, 0], [20, 33, 0], [62, 30, 0], [52, 106, 0]),
      ...bar([54, 108, -24], [54, 108, 24], 1.8),
      drum([62, 30, -3], [62, 30, 3], 25, IRON),
      drum([62, 30, -4], [62, 30, 4], 7, STEEL),
      ...frame([20, 33, 0], [6, 4, 0]),
      block([-8, 3, 0], [6, 5, 46], IRON),
      block([78, 3, 0], [6, 5, 46], IRON),
      block([35, 3, 0], [90, 4, 6], STEEL),
    ],
    positions: [pedalling([20, 16], [20, 50]), pedalling([20, 50], [20, 16])],
  },
  'rowing-machine': {
    from: 20,
    above: 14,
    around: [
      block([15, 27, 0], [150, 5, 8], STEEL),
      block([-56, 13, 0], [6, 26, 30], IRON),
      block([88, 13, 0], [6, 26, 40], IRON),
      drum([96, 42, -7], [96, 42, 7], 25, IRON),
      drum([96, 42, -8], [96, 42, 8], 8, STEEL),
      block([74, 30, 0], [4, 26, 34], IRON, 24),
    ],
    positions: [
      {
        ...sitting(36, { hips: [16, 45, 0], back: 72, hands: both(74, 72, 13), feet: rowingFeet }),
        with: inBothHands((hand) => [
          seatBelow(16),
          ...bar([hand[0], hand[1], -22], [hand[0], hand[1], 22]),
          ...cable(hand, [92, 60, 0]),
        ]),
      },
      {
        ...sitting(36, {
          hips: [-10, 45, 0],
          back: 106,
          hands: both(0, 76, 13, { bend: [-1, -0.2, 0.4] }),
          feet: rowingFeet,
        }),
        with: inBothHands((hand) => [
          seatBelow(-10),
          ...bar([hand[0], hand[1], -22], [hand[0], hand[1], 22]),
          ...cable(hand, [92, 60, 0]),
        ]),
      },
    ],
  },
};
