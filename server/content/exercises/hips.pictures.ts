import type { calves, glutes, hamstrings } from './hips';
import type { Demonstration } from './pictures/drawExercise';
import {
  band,
  bar,
  barbell,
  block,
  cable,
  chair,
  dumbbell,
  FORWARD,
  frame,
  inBothHands,
  inEachHand,
  kettlebell,
  mat,
  PAD,
  roller,
  SIDEWAYS,
  step,
  tower,
} from './pictures/equipment';
import type { Figure } from './pictures/figure';
import { machineSeat, stack } from './pictures/machines';
import { at, both, lying, onTheSide, sitting, standing } from './pictures/poses';
import { arrow } from './pictures/solid';
import type { Vector } from './pictures/vector';

const hinged = { hips: [-26, 80, 0], back: [20, 24], head: [-8] } as const;
const bridging = { hips: [2, 34, 0], back: [212, 198], head: [20] } as const;
const onTheToes = { hips: [5, 95, 0], feet: both(6, 16, 9, { tip: [0.8, -0.6, 0] }) } as const;
const heelsUp = arrow([-14, 4, 9], [-14, 26, 9]);

/** A cushion at the shins, on an arm that turns about the knee. */
const shinPad =
  (ahead: 1 | -1) =>
  ({ knees, feet }: Figure) => {
    const [knee, ankle] = [knees[0], feet[0]];
    const way = [(ankle[0] - knee[0]) / 39, (ankle[1] - knee[1]) / 39] as const;
    const pad: Vector = [
      ankle[0] - way[0] * 3 - way[1] * 10 * ahead,
      ankle[1] - way[1] * 3 + way[0] * 10 * ahead,
      0,
    ];
    return [...roller(pad, 17, 5), ...frame([pad[0], pad[1], -20], [knee[0], knee[1], -20])];
  };

export const hamstringsPictures: Record<keyof typeof hamstrings, Demonstration> = {
  deadlift: {
    from: 40,
    positions: [
      {
        ...standing({ hips: [-32, 55, 0], back: [34, 38], head: [-12], hands: both(7, 24, 23) }),
        with: inBothHands((hand) => barbell(hand, 22)),
      },
      { ...standing({ hands: both(12, 77, 22) }), with: inBothHands((hand) => barbell(hand, 22)) },
    ],
  },
  'romanian-deadlift': {
    from: 30,
    positions: [
      { ...standing({ hands: both(12, 77, 22) }), with: inBothHands((hand) => barbell(hand)) },
      { ...standing({ ...hinged, hands: both(9, 44, 22) }), with: inBothHands((hand) => barbell(hand)) },
    ],
  },
  'dumbbell-romanian-deadlift': {
    from: 25,
    positions: [
      { ...standing({ hands: both(13, 77, 17) }), with: inEachHand((hand) => dumbbell(hand, SIDEWAYS)) },
      {
        ...standing({ ...hinged, hands: both(11, 44, 17) }),
        with: inEachHand((hand) => dumbbell(hand, SIDEWAYS)),
      },
    ],
  },
  'leg-curl-machine': {
    from: 25,
    around: [
      ...machineSeat(52, 6, 70),
      ...roller([28, 77, 0], 18),
      ...frame([28, 77, -20], [40, 61, -20], [40, 4, -20]),
      ...stack(-52),
    ],
    positions: [
      {
        ...sitting(52, { back: 96, hands: both(22, 70, 20), feet: both(76, 44, 8, { tip: [0.3, 1, 0] }) }),
        with: shinPad(-1),
      },
      { ...sitting(52, { back: 96, hands: both(22, 70, 20), feet: both(22, 27, 8) }), with: shinPad(-1) },
    ],
  },
  'cable-pull-through': {
    from: 25,
    around: tower([-75, 14, 0], -1),
    positions: [
      {
        ...standing({ hands: both(12, 77, 6), feet: both(0, 8, 17) }),
        with: ({ hands }) => cable(hands[0], [0, 66, 0], [-75, 14, 0]),
      },
      {
        ...standing({ ...hinged, hands: both(-4, 54, 5), feet: both(0, 8, 17) }),
        with: ({ hands }) => cable(hands[0], [-75, 14, 0]),
      },
    ],
  },
  'band-leg-curl': {
    from: 10,
    around: chair(34, 1),
    positions: [
      { ...standing({ hands: both(34, 92, 15) }), with: () => band([4, 12, 12], [4, 2, -10]) },
      {
        ...standing({
          hands: both(34, 92, 15),
          feet: [at(-36, 44, 9, { tip: [-0.3, -1, 0] }), at(0, 8, -9)],
        }),
        with: ({ feet }) => band(feet[0], [4, 2, -10]),
      },
    ],
  },
  'towel-leg-curl': {
    from: 20,
    above: 18,
    positions: [
      {
        ...lying(0, { ...bridging, feet: both(40, 9, 9, { tip: [0.5, 1, 0] }) }),
        with: ({ feet }) => [block([feet[0][0] - 4, 1, 0], [34, 2, 40], '#f3efe4')],
      },
      {
        ...lying(0, {
          hips: [2, 24, 0],
          back: [196, 188],
          head: [10],
          feet: both(72, 9, 9, { tip: [0.1, 1, 0] }),
        }),
        with: ({ feet }) => [block([feet[0][0] - 4, 1, 0], [34, 2, 40], '#f3efe4')],
      },
    ],
  },
  'heel-dig-bridge': {
    from: 20,
    above: 18,
    around: mat(-80, 75),
    positions: [
      lying(0, { feet: both(58, 8, 9, { tip: [0.6, 1, 0] }) }),
      lying(0, {
        hips: [2, 24, 0],
        back: [200, 190],
        head: [10],
        feet: both(58, 8, 9, { tip: [0.6, 1, 0] }),
      }),
    ],
  },
};

const acrossTheHips =
  ({ up }: { up: number }) =>
  () =>
    dumbbell([3, up, 0], SIDEWAYS);

export const glutesPictures: Record<keyof typeof glutes, Demonstration> = {
  'hip-thrust': {
    from: 60,
    above: 16,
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
    positions: [
      {
        ...sitting(48, { hands: both(6, 52, 24), feet: both(42, 16, 10) }),
        with: ({ knees }) =>
          knees.map((knee) =>
            block([knee[0] - 4, knee[1], knee[2] + Math.sign(knee[2]) * 10], [24, 14, 5], PAD),
          ),
      },
      {
        ...sitting(48, { hands: both(6, 52, 24), feet: both(32, 16, 40, { bend: [1, 0.6, 1] }) }),
        with: ({ knees }) =>
          knees.map((knee) =>
            block([knee[0] - 4, knee[1], knee[2] + Math.sign(knee[2]) * 10], [24, 14, 5], PAD),
          ),
      },
    ],
  },
  'cable-kickback': {
    from: 10,
    around: tower([62, 14, 0]),
    positions: [
      {
        ...standing({ back: 76, hands: both(66, 112, 12), feet: [at(12, 12, 9), at(0, 8, -9)] }),
        with: ({ feet }) => cable(feet[0], [62, 14, 0]),
      },
      {
        ...standing({
          back: 70,
          hands: both(66, 110, 12),
          feet: [at(-50, 28, 9, { tip: [0.3, -1, 0] }), at(0, 8, -9)],
        }),
        with: ({ feet }) => cable(feet[0], [62, 14, 0]),
      },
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

/** A short band around both legs, just above the knees. */
function loop([right, left]: Figure['knees']) {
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
}

export const calvesPictures: Record<keyof typeof calves, Demonstration> = {
  'barbell-calf-raise': {
    from: 40,
    positions: [
      {
        ...standing({ hands: both(-4, 133, 38, { bend: [-0.6, -1, 0] }) }),
        with: () => barbell([-9, 137, 0]),
      },
      {
        ...standing({ ...onTheToes, hands: both(1, 141, 38, { bend: [-0.6, -1, 0] }) }),
        with: () => [...barbell([-4, 145, 0]), ...heelsUp],
      },
    ],
  },
  'dumbbell-calf-raise': {
    from: 25,
    positions: [
      { ...standing({ hands: both(2, 75, 24) }), with: inEachHand((hand) => dumbbell(hand, FORWARD)) },
      {
        ...standing({ ...onTheToes, hands: both(7, 83, 24) }),
        with: ({ hands }) => [...hands.flatMap((hand) => dumbbell(hand, FORWARD)), ...heelsUp],
      },
    ],
  },
  'calf-raise-machine': {
    from: 20,
    around: [...machineSeat(48, 0, 0), ...step(46, 12, 20, 50)],
    positions: [
      {
        ...sitting(48, {
          hips: [0, 57, 0],
          hands: both(32, 76, 12),
          feet: both(42, 13, 10, { tip: [1, 0.3, 0] }),
        }),
        with: thighPad,
      },
      {
        ...sitting(48, {
          hips: [0, 57, 0],
          hands: both(32, 86, 12),
          feet: both(44, 26, 10, { tip: [0.85, -0.5, 0] }),
        }),
        with: thighPad,
      },
    ],
  },
  'cable-calf-raise': {
    from: 25,
    around: tower([44, 12, 0]),
    positions: [
      {
        ...standing({ hands: both(13, 77, 18) }),
        with: inBothHands((hand) => [
          ...bar([hand[0], hand[1], -26], [hand[0], hand[1], 26]),
          ...cable(hand, [44, 12, 0]),
        ]),
      },
      {
        ...standing({ ...onTheToes, hands: both(18, 85, 18) }),
        with: ({ hands: [hand] }) => [
          ...bar([hand[0], hand[1], -26], [hand[0], hand[1], 26]),
          ...cable([hand[0], hand[1], 0], [44, 12, 0]),
          ...heelsUp,
        ],
      },
    ],
  },
  'band-calf-press': {
    from: 10,
    above: 16,
    around: mat(-25, 100),
    positions: [
      {
        ...sitting(1, {
          hands: both(40, 34, 8),
          feet: [at(78, 9, 9, { tip: [-0.2, 1, 0] }), at(44, 8, -14)],
        }),
        with: ({ hands }) => band(hands[0], [80, 22, 12], [80, 22, 6], hands[1]),
      },
      {
        ...sitting(1, {
          hands: both(40, 34, 8),
          feet: [at(78, 9, 9, { tip: [0.85, 0.5, 0] }), at(44, 8, -14)],
        }),
        with: ({ hands }) => band(hands[0], [94, 14, 12], [94, 14, 6], hands[1]),
      },
    ],
  },
  'calf-raise': {
    from: 20,
    around: chair(38, 1),
    positions: [
      standing({ hands: both(38, 90, 14) }),
      { ...standing({ ...onTheToes, hands: both(38, 90, 14) }), with: () => heelsUp },
    ],
  },
};

function thighPad({ knees }: Figure) {
  const [x, y] = knees[0];
  return [...roller([x - 5, y + 13, 0], 20), ...frame([x - 5, y + 13, -22], [70, 50, -22], [70, 3, -22])];
}
