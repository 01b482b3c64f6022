import type { Limb, Pose } from './figure';
import { radians, type Vector } from './vector';

const mirrored = ([forward, up, right]: Vector): Vector => [forward, up, -right];

/** A hand or a foot. */
export const at = (forward: number, up: number, right: number, more: Omit<Limb, 'at'> = {}): Limb => ({
  at: [forward, up, right],
  ...more,
});
/** The right one as given, the left one mirrored. */
export const both = (
  forward: number,
  up: number,
  right: number,
  more: Omit<Limb, 'at'> = {},
): [Limb, Limb] => [
  at(forward, up, right, more),
  {
    at: [forward, up, -right],
    bend: more.bend && mirrored(more.bend),
    tip: more.tip && mirrored(more.tip),
  },
];

type Change = Partial<Pose>;

export const standing = (change: Change = {}): Pose => ({
  hips: [0, 87, 0],
  hands: both(3, 75, 21),
  feet: both(0, 8, 9),
  ...change,
});

/** Thighs almost level, knees over the feet. */
export const squatting = (change: Change = {}): Pose => ({
  hips: [-30, 47, 0],
  back: [58, 64],
  head: [-12],
  hands: both(54, 98, 15),
  feet: both(0, 8, 14, { bend: [1, 0.3, 0.35], tip: [1, 0, 0.3] }),
  ...change,
});

/** With the hips above a seat of this height, the feet flat in front. */
export const sitting = (seat: number, change: Change = {}): Pose => ({
  hips: [0, seat + 9, 0],
  hands: both(30, seat + 18, 13),
  feet: both(41, 8, 10),
  ...change,
});

/** On the back, the head to the left, on a surface of this height. */
export const lying = (surface = 0, change: Change = {}): Pose => ({
  hips: [0, surface + 11, 0],
  back: 180,
  hands: both(8, surface + 4, 27, { tip: [1, 0, 0] }),
  feet: both(46, 8, 10),
  ...change,
});

/** What changes when hips are lifted from lying: straight from the knees to the shoulders. */
export const bridging = { hips: [2, 34, 0], back: [212, 198], head: [20] } as const;

/** Hands under the shoulders, knees under the hips. */
export const onAllFours = (change: Change = {}): Pose => ({
  hips: [0, 47, 0],
  back: [4, 10],
  head: [-4],
  hands: both(45, 4, 16, { tip: [1, -0.15, 0], bend: [-1, 0, 0.3] }),
  feet: both(-38, 6, 9, { bend: [0.3, -1, 0], tip: [-1, -0.1, 0] }),
  ...change,
});

/** One straight line from the heels, rising at this angle to the shoulders. */
export const planking = (angle: number, change: Change & Pick<Pose, 'hands'>): Pose => {
  const [cos, sin] = [Math.cos(radians(angle)), Math.sin(radians(angle))];
  const heel: Vector = [-80, 14, 0];
  return {
    hips: [heel[0] + cos * 79.5, heel[1] + sin * 79.5, 0],
    back: angle,
    feet: both(heel[0], heel[1], 8, { tip: [0.35, -1, 0] }),
    ...change,
  };
};

/** On the right side, the head to the left on the lower arm, the face to the viewer. */
export const onTheSide = (change: Change = {}): Pose => ({
  hips: [0, 16, 0],
  back: [180, 178],
  twist: 90,
  head: [0, 0, -8],
  hands: [at(-78, 4, 6, { bend: [0, 0, 1] }), at(-14, 8, 26, { tip: [0.2, -0.2, 1] })],
  feet: [at(76, 8, 0), at(76, 18, 0)],
  ...change,
});

const swapped = <Value>([right, left]: readonly [Value, Value], change: (value: Value) => Value) =>
  [change(left), change(right)] as const;
const onOtherSide = (limb: Limb): Limb => ({
  at: mirrored(limb.at),
  bend: limb.bend && mirrored(limb.bend),
  tip: limb.tip && mirrored(limb.tip),
});

/** What the right side did is now done by the left one. */
export const otherSide = (pose: Pose): Pose => ({
  ...pose,
  hips: mirrored(pose.hips),
  hands: swapped(pose.hands, onOtherSide),
  feet: swapped(pose.feet, onOtherSide),
});
