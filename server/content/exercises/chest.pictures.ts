import type { chest } from './chest';
import type { Demonstration } from './pictures/drawExercise';
import { band, barbell, bench, cable, dumbbell, frame, mat, PAD, table, tower } from './pictures/equipment';
import { leversFrom, machineSeat, stack } from './pictures/machines';
import { at, both, lying, planking, sitting, standing } from './pictures/poses';
import { arrow, block } from './pictures/solid';

const stepping = { hips: [2, 84, 0], back: 84, feet: [at(-22, 10, 9), at(22, 8, -9)] } as const;
const toTheSides = [0, 0, 1] as const;

export const chestPictures: Record<keyof typeof chest, Demonstration> = {
  'barbell-bench-press': {
    from: 50,
    above: 22,
    around: bench(-25),
    with: ({ hands }) => barbell(hands[0]),
    positions: [
      lying(45, { hands: both(-42, 112, 28), feet: both(42, 8, 20) }),
      lying(45, { hands: both(-32, 71, 30, { bend: [0.5, -1, 1] }), feet: both(42, 8, 20) }),
    ],
  },
  'dumbbell-bench-press': {
    from: 50,
    above: 22,
    around: bench(-25),
    with: ({ hands }) => hands.flatMap((hand) => dumbbell(hand, toTheSides)),
    positions: [
      lying(45, { hands: both(-34, 70, 34, { bend: [0.5, -1, 1] }), feet: both(42, 8, 20) }),
      lying(45, { hands: both(-42, 112, 18), feet: both(42, 8, 20) }),
    ],
  },
  'incline-dumbbell-press': {
    from: 45,
    above: 14,
    around: [
      ...bench(8, 45, 46),
      block([-38, 62, 0], [84, 8, 30], PAD, -35),
      ...frame([-50, 60, 0], [-50, 3, 0]),
    ],
    with: ({ hands }) => hands.flatMap((hand) => dumbbell(hand, toTheSides)),
    positions: [
      sitting(45, {
        back: 145,
        hands: both(-18, 98, 34, { bend: [0.5, -1, 1] }),
        feet: both(42, 8, 20),
      }),
      sitting(45, { back: 145, hands: both(-30, 136, 18), feet: both(42, 8, 20) }),
    ],
  },
  'dumbbell-floor-press': {
    from: 40,
    above: 22,
    around: mat(-85, 60),
    with: ({ hands }) => hands.flatMap((hand) => dumbbell(hand, toTheSides)),
    positions: [
      lying(0, { hands: both(-26, 36, 27, { bend: [0.3, -1, 0.3] }) }),
      lying(0, { hands: both(-42, 68, 18) }),
    ],
  },
  'chest-press-machine': {
    from: 35,
    around: [...machineSeat(46, 4, 72), ...stack(-45, 0, 150)],
    with: leversFrom([-30, 138, 24]),
    positions: [
      sitting(46, { hands: both(14, 90, 27, { bend: [-0.6, -0.3, 1] }) }),
      sitting(46, { hands: both(50, 92, 20) }),
    ],
  },
  'cable-chest-fly': {
    from: 60,
    around: [...tower([-20, 120, 80], -1), ...tower([-20, 120, -80], -1)],
    with: ({ hands }) => [...cable(hands[0], [-20, 120, 80]), ...cable(hands[1], [-20, 120, -80])],
    positions: [
      standing({ ...stepping, hands: both(18, 126, 66) }),
      standing({ ...stepping, hands: both(60, 116, 5, { bend: [-0.2, 0, 1] }) }),
    ],
  },
  'band-chest-press': {
    from: 35,
    with: ({ hands }) => band(hands[0], [-5, 118, 20], [-13, 118, 0], [-5, 118, -20], hands[1]),
    positions: [
      standing({ hands: both(20, 116, 20, { bend: [-1, -0.5, 1] }) }),
      standing({ hands: both(60, 120, 14) }),
    ],
  },
  'push-up': {
    from: 25,
    above: 16,
    positions: [
      planking(21, { hands: both(44, 4, 22, { tip: [1, -0.1, 0], bend: [-1, 0, 0.8] }) }),
      planking(5, { hands: both(40, 4, 24, { tip: [1, -0.1, 0], bend: [-1, 0.4, 0.8] }) }),
    ],
  },
  'incline-push-up': {
    from: 25,
    around: table(12, 60, 75),
    positions: [
      planking(48, { hands: both(20, 78, 20, { tip: [1, -0.1, 0] }) }),
      planking(38, { hands: both(20, 78, 20, { tip: [1, -0.1, 0] }) }),
    ],
  },
  'forearm-squeeze': {
    from: 78,
    above: 16,
    closeUp: { around: [0, 118, 0], high: 105 },
    with: () => [...arrow([26, 112, 36], [26, 112, 13]), ...arrow([26, 112, -36], [26, 112, -13])],
    positions: [standing({ hands: both(30, 126, 4.5, { bend: [0.3, -1, 0] }) })],
  },
};
