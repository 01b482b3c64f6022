import { bar, frame, IRON, PAD, roller, STEEL } from './equipment';
import { block, type Solid } from './solid';
import type { Vector } from './vector';

/** Weights in their frame, between `from` and the floor. */
export const stack = (x: number, z = 0, high = 130): Solid[] => [
  ...[-13, 13].flatMap((side) => frame([x, 2, z + side], [x, high, z + side])),
  ...frame([x, high, z - 13], [x, high, z + 13]),
  block([x, 33, z], [12, 58, 20], IRON),
  block([x, 3, z], [26, 6, 34], IRON),
];

/** A seat, the hips above its middle, and its backrest, which leans back by `slope` degrees. */
export const machineSeat = (top = 45, slope = 0, backHigh = 70): Solid[] => {
  const [sin, cos] = [Math.sin((slope * Math.PI) / 180), Math.cos((slope * Math.PI) / 180)];
  const middle = backHigh / 2 + 4;
  return [
    block([6, top - 3.5, 0], [42, 7, 38], PAD),
    ...(backHigh
      ? [block([-15.5 - sin * middle, top + cos * middle, 0], [backHigh, 7, 34], PAD, 90 + slope)]
      : []),
    ...frame([4, top - 7, 0], [4, 4, 0]),
    block([4, 3, 0], [60, 6, 12], STEEL),
  ];
};

/** Upright handles, on levers that come from `from`. */
export const leversFrom =
  (from: Vector, upright = true) =>
  ({ hands }: { hands: readonly Vector[] }): Solid[] =>
    hands.flatMap((hand) => {
      const side = Math.sign(hand[2]);
      const outer: Vector = [hand[0], hand[1], hand[2] + side * 7];
      return [
        ...(upright
          ? bar([hand[0], hand[1] - 7, hand[2]], [hand[0], hand[1] + 7, hand[2]])
          : bar([hand[0], hand[1], hand[2] - side * 6], outer)),
        ...frame(upright ? [hand[0], hand[1] + 7, hand[2]] : outer, [from[0], from[1], side * from[2]]),
      ];
    });

export { roller };
