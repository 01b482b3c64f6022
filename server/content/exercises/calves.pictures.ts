import type { calves } from './calves';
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
  inBothHands,
  inEachHand,
  mat,
  roller,
  step,
  tower,
} from './pictures/equipment';
import type { Figure } from './pictures/figure';
import { machineSeat } from './pictures/machines';
import { at, both, sitting, standing } from './pictures/poses';
import { arrow } from './pictures/solid';

const onTheToes = { hips: [5, 95, 0], feet: both(6, 16, 9, { tip: [0.8, -0.6, 0] }) } as const;
const heelsUp = arrow([-14, 4, 9], [-14, 26, 9]);

const thighPad = ({ knees }: Figure) => {
  const [x, y] = knees[0];
  return [...roller([x - 5, y + 13, 0], 20), ...frame([x - 5, y + 13, -22], [70, 50, -22], [70, 3, -22])];
};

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
    with: thighPad,
    positions: [
      sitting(48, {
        hips: [0, 57, 0],
        hands: both(32, 76, 12),
        feet: both(42, 13, 10, { tip: [1, 0.3, 0] }),
      }),
      sitting(48, {
        hips: [0, 57, 0],
        hands: both(32, 86, 12),
        feet: both(44, 26, 10, { tip: [0.85, -0.5, 0] }),
      }),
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
