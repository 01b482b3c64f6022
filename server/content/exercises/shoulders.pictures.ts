import type { Demonstration } from './pictures/drawExercise';
import {
  band,
  barbell,
  cable,
  dumbbell,
  inBothHands,
  inEachHand,
  SIDEWAYS,
  tower,
  wall,
} from './pictures/equipment';
import { leversFrom, machineSeat, stack } from './pictures/machines';
import { both, planking, sitting, standing } from './pictures/poses';
import type { shoulders } from './shoulders';

export const shouldersPictures: Record<keyof typeof shoulders, Demonstration> = {
  'overhead-press': {
    from: 50,
    with: inBothHands((hand) => barbell(hand)),
    positions: [
      standing({ head: [-10], hands: both(14, 135, 20, { bend: [0.35, -1, 0.1] }) }),
      standing({ hands: both(0, 192, 22) }),
    ],
  },
  'dumbbell-shoulder-press': {
    from: 65,
    with: inEachHand((hand) => dumbbell(hand, SIDEWAYS)),
    positions: [
      standing({ hands: both(6, 140, 31, { bend: [0.1, -1, 0.3] }) }),
      standing({ hands: both(0, 192, 17) }),
    ],
  },
  'dumbbell-lateral-raise': {
    from: 65,
    with: inEachHand((hand) => dumbbell(hand)),
    positions: [standing({ hands: both(3, 76, 25) }), standing({ hands: both(10, 132, 72) })],
  },
  'shoulder-press-machine': {
    from: 45,
    around: [...machineSeat(46, 4, 72), ...stack(-45, 0, 150)],
    with: leversFrom([-42, 120, 20], false),
    positions: [
      sitting(46, { hands: both(10, 108, 30, { bend: [0, -1, 0.4] }) }),
      sitting(46, { hands: both(6, 156, 24) }),
    ],
  },
  'face-pull': {
    from: 35,
    around: tower([92, 152, 0]),
    positions: [
      {
        ...standing({ hands: both(58, 146, 5) }),
        with: ({ hands }) => [
          ...cable(hands[0], [66, 148, 0], hands[1]),
          ...cable([66, 148, 0], [92, 152, 0]),
        ],
      },
      {
        ...standing({ hands: both(16, 150, 22, { bend: [-0.3, 0.1, 1] }) }),
        with: ({ hands }) => [
          ...cable(hands[0], [32, 150, 0], hands[1]),
          ...cable([32, 150, 0], [92, 152, 0]),
        ],
      },
    ],
  },
  'band-pull-apart': {
    from: 55,
    with: ({ hands }) => band(...hands),
    positions: [standing({ hands: both(56, 124, 15) }), standing({ hands: both(14, 124, 70) })],
  },
  'pike-push-up': {
    from: 20,
    positions: [
      planking(0, {
        hips: [0, 88, 0],
        back: -52,
        head: [0],
        hands: both(52, 4, 20, { tip: [1, -0.1, 0] }),
        feet: both(-34, 12, 9, { tip: [0.8, -1, 0] }),
      }),
      planking(0, {
        hips: [6, 82, 0],
        back: -60,
        head: [-14],
        hands: both(52, 4, 22, { tip: [1, -0.1, 0], bend: [-1, 0, 0.6] }),
        feet: both(-34, 12, 9, { tip: [0.8, -1, 0] }),
      }),
    ],
  },
  'wall-slide': {
    from: 60,
    around: wall(-13, -1, 150),
    positions: [
      standing({ hands: both(-8, 148, 38, { bend: [-0.2, -1, 0.3] }), feet: both(14, 8, 9) }),
      standing({ hands: both(-8, 182, 28, { bend: [-0.2, -0.2, 1] }), feet: both(14, 8, 9) }),
    ],
  },
};
