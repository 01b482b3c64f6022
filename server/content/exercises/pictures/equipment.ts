import type { Figure } from './figure';
import { ball, block, drum, line, type Solid } from './solid';
import { add, between, unit, type Vector } from './vector';

export const IRON = '#33414f';
export const STEEL = '#8a99a6';
export const PAD = '#5b4a7d';
const WOOD = '#b98350';
const WALL = '#c3d8d1';
export const TOWEL = '#f0b429';
const BAND = '#c2367b';

/** Held in its middle; it lies along `along`. */
export const dumbbell = (hand: Vector, along: Vector = [1, 0, 0]): Solid[] => {
  const way = unit(along);
  const head = (side: 1 | -1) => drum(add(hand, way, side * 6.5), add(hand, way, side * 13), 6.5, IRON);
  return [drum(add(hand, way, -7), add(hand, way, 7), 1.5, STEEL), head(1), head(-1)];
};

/** Lies to both sides, its middle at `middle`. */
export const barbell = ([x, y]: Vector, plate = 16, half = 78): Solid[] => [
  drum([x, y, -half], [x, y, half], 1.5, STEEL),
  ...([1, -1] as const).flatMap((side) => [
    drum([x, y, side * (half - 16)], [x, y, side * (half - 10)], plate, IRON),
    drum([x, y, side * (half - 10)], [x, y, side * (half - 8)], plate * 0.35, STEEL),
  ]),
];

/** Held by its handle; its ball hangs, or flies, towards `towards`. */
export const kettlebell = (hand: Vector, towards: Vector = [0, -1, 0]): Solid[] => {
  const way = unit(towards);
  const ends = [-1, 1].map((side): Vector => add([hand[0], hand[1], hand[2] + side * 7], way, 8));
  const corners = [-1, 1].map((side): Vector => [hand[0], hand[1], hand[2] + side * 6]);
  return [
    ...line([ends[0]!, corners[0]!, corners[1]!, ends[1]!], 1.7, STEEL),
    ball(add(hand, way, 16), 10, IRON),
  ];
};

export const band = (...points: Vector[]) => line(points, 1.1, BAND);
export const cable = (...points: Vector[]) => line(points, 0.7, IRON);
export const bar = (from: Vector, to: Vector, radius = 1.6) => [drum(from, to, radius, STEEL)];
export const towel = (...points: Vector[]) => line(points, 1.8, TOWEL);
export const frame = (...points: Vector[]) => line(points, 2.4, STEEL);
/** A cushion around a tube that lies to both sides. */
export const roller = ([x, y, z]: Vector, half = 18, radius = 5.5) => [
  drum([x, y, z - half], [x, y, z + half], radius, PAD),
];

export const bench = (middle: number, top = 45, long = 115): Solid[] => [
  block([middle, top - 4, 0], [long, 8, 30], PAD),
  ...[-1, 1].flatMap((end) => [
    block([middle + end * (long / 2 - 15), (top - 8) / 2, 0], [5, top - 8, 5], IRON),
    block([middle + end * (long / 2 - 15), 2, 0], [5, 4, 40], IRON),
  ]),
];

/** Its backrest stands at `x`, its seat goes to the side of `seat`. */
export const chair = (x: number, seat: 1 | -1 = 1, high = 45): Solid[] => [
  block([x + seat * 21, high - 2, 0], [44, 4, 42], WOOD),
  block([x, high + 32, 0], [3, 22, 42], WOOD),
  ...[-19, 19].flatMap((z) => [
    block([x, (high + 43) / 2, z], [3.5, high + 43, 3.5], WOOD),
    block([x + seat * 40, (high - 4) / 2, z], [3.5, high - 4, 3.5], WOOD),
  ]),
];

export const table = (left: number, long: number, top = 75, wide = 80): Solid[] => [
  block([left + long / 2, top - 2, 0], [long, 4, wide], WOOD),
  ...[5, long - 5].flatMap((x) =>
    [-1, 1].map((side) => block([left + x, (top - 4) / 2, side * (wide / 2 - 5)], [5, top - 4, 5], WOOD)),
  ),
];

export const step = (left: number, high = 18, long = 40, wide = 70): Solid[] => [
  block([left + long / 2, high / 2, 0], [long, high, wide], WOOD),
];

/** Its face is at `face`; it stands on the side of `side`. */
export const wall = (face: number, side: 1 | -1 = 1, wide = 130, high = 200): Solid[] => [
  block([face + side * 4, high / 2, 0], [8, high, wide], WALL),
];

/** With its pulley at `pulley`, above or before a stack of weights. */
export const tower = ([x, y, z]: Vector, side: 1 | -1 = 1): Solid[] => [
  block([x + side * 9, 100, z - 12], [4, 200, 4], STEEL),
  block([x + side * 9, 100, z + 12], [4, 200, 4], STEEL),
  block([x + side * 9, 199, z], [6, 5, 30], STEEL),
  block([x + side * 9, 2, z], [40, 4, 34], IRON),
  block([x + side * 10, 32, z], [12, 56, 19], IRON),
  drum([x, y, z - 2], [x, y, z + 2], 4.5, IRON),
];

export const mat = (from: number, to: number, wide = 62): Solid[] => [
  block([(from + to) / 2, 0.2, 0], [to - from, 0.8, wide], '#a9c8be'),
];

export const cushion = (middle: Vector, size: Vector): Solid[] => [
  {
    form: 'ball',
    at: middle,
    axes: [
      [size[0] / 2, 0, 0],
      [0, size[1] / 2, 0],
      [0, 0, size[2] / 2],
    ],
    color: '#f3efe4',
  },
];

/** The same in each hand. */
export const inEachHand =
  (draw: (hand: Vector) => Solid[]) =>
  ({ hands }: Figure) =>
    hands.flatMap(draw);
/** One thing that both hands hold. */
export const inBothHands =
  (draw: (middle: Vector) => Solid[]) =>
  ({ hands }: Figure) =>
    draw(between(...hands));
export const inRightHand =
  (draw: (hand: Vector) => Solid[]) =>
  ({ hands }: Figure) =>
    draw(hands[0]);

export const FORWARD: Vector = [1, 0, 0];
export const UPWARD: Vector = [0, 1, 0];
export const SIDEWAYS: Vector = [0, 0, 1];
