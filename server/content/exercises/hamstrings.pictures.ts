import type { hamstrings } from './hamstrings';
import type { Demonstration } from './pictures/drawExercise';
import {
  band,
  barbell,
  cable,
  chair,
  dumbbell,
  frame,
  inBothHands,
  inEachHand,
  mat,
  roller,
  SIDEWAYS,
  TOWEL,
  tower,
} from './pictures/equipment';
import { legPad, machineSeat, stack } from './pictures/machines';
import { at, both, bridging, lying, sitting, standing } from './pictures/poses';
import { block } from './pictures/solid';

const hinged = { hips: [-26, 80, 0], back: [20, 24], head: [-8] } as const;

export const hamstringsPictures: Record<keyof typeof hamstrings, Demonstration> = {
  deadlift: {
    from: 40,
    with: inBothHands((hand) => barbell(hand, 22)),
    positions: [
      standing({ hips: [-32, 55, 0], back: [34, 38], head: [-12], hands: both(7, 24, 23) }),
      standing({ hands: both(12, 77, 22) }),
    ],
  },
  'romanian-deadlift': {
    from: 30,
    with: inBothHands((hand) => barbell(hand)),
    positions: [standing({ hands: both(12, 77, 22) }), standing({ ...hinged, hands: both(9, 44, 22) })],
  },
  'dumbbell-romanian-deadlift': {
    from: 25,
    with: inEachHand((hand) => dumbbell(hand, SIDEWAYS)),
    positions: [standing({ hands: both(13, 77, 17) }), standing({ ...hinged, hands: both(11, 44, 17) })],
  },
  'leg-curl-machine': {
    from: 25,
    around: [
      ...machineSeat(52, 6, 70),
      ...roller([28, 77, 0], 18),
      ...frame([28, 77, -20], [40, 61, -20], [40, 4, -20]),
      ...stack(-52),
    ],
    with: legPad(-1),
    positions: [
      sitting(52, { back: 96, hands: both(22, 70, 20), feet: both(76, 44, 8, { tip: [0.3, 1, 0] }) }),
      sitting(52, { back: 96, hands: both(22, 70, 20), feet: both(22, 27, 8) }),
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
    from: 30,
    around: chair(34, 1),
    positions: [
      {
        ...standing({ hands: both(34, 92, 15) }),
        with: () =>
          band([-2, 14, 14], [5, 14, 9], [5, 14, -9], [-2, 14, -14], [-5, 14, -9], [-5, 14, 9], [-2, 14, 14]),
      },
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
    with: ({ feet }) => [block([feet[0][0] - 4, 1, 0], [34, 2, 40], TOWEL)],
    positions: [
      lying(0, { ...bridging, feet: both(40, 9, 9, { tip: [0.5, 1, 0] }) }),
      lying(0, {
        hips: [2, 24, 0],
        back: [196, 188],
        head: [10],
        feet: both(72, 9, 9, { tip: [0.1, 1, 0] }),
      }),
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
