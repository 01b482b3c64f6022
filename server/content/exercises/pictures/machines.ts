import { bar, frame, IRON, PAD, roller, STEEL } from './equipment';
import type { Figure } from './figure';
import { block, type Solid } from './solid';
import { add, minus, radians, unit, type Vector } from './vector';

/** Weights in their frame. */
export const stack = (x: number, z = 0, high = 130): Solid[] => [
  ...[-13, 13].flatMap((side) => frame([x, 2, z + side], [x, high, z + side])),
  ...frame([x, high, z - 13], [x, high, z + 13]),
  block([x, 33, z], [12, 58, 20], IRON),
  block([x, 3, z], [26, 6, 34], IRON),
];

/** A seat, the hips above its middle, and its backrest, which leans back by `slope` degrees. */
export const machineSeat = (top = 45, slope = 0, backHigh = 70): Solid[] => {
  const [sin, cos] = [Math.sin(radians(slope)), Math.cos(radians(slope))];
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
  ({ hands }: Figure): Solid[] =>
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

/** A cushion before (1) or behind (-1) the shins, on an arm that turns about the knee. */
export const legPad =
  (side: 1 | -1) =>
  ({ knees: [knee], feet: [ankle] }: Figure): Solid[] => {
    const down = unit(minus(ankle, knee));
    const [x, y]: Vector = add(add(ankle, down, -3), [-down[1], down[0], 0], side * 10);
    return [...roller([x, y, 0], 17, 5), ...frame([x, y, -20], [knee[0], knee[1], -20])];
  };
