import type { mobility } from './mobility';
import type { Demonstration } from './pictures/drawExercise';
import { chair, mat } from './pictures/equipment';
import { at, both, onAllFours, onTheSide, sitting, standing } from './pictures/poses';
import { block, roundArrow } from './pictures/solid';

const wallBeside = block([4, 70, -42], [130, 140, 6], '#c3d8d1');
const handsOnHips = (x: number, z: number) =>
  [at(x + 4, 99, z + 17, { bend: [-0.4, 0, 1] }), at(x + 4, 99, z - 17, { bend: [-0.4, 0, -1] })] as const;
const handCircles = () =>
  [1, -1].flatMap((side) => roundArrow([0, 131, side * 76], [0, 17, 0], [17, 0, 0], [20, 330]));
const shoulderCircles = () => roundArrow([-2, 138, 30], [13, 0, 0], [0, 13, 0], [0, 290]);
const hipCircle = () => roundArrow([0, 90, 0], [0, 0, 40], [40, 0, 0], [-60, 230]);

export const mobilityPictures: Record<keyof typeof mobility, Demonstration> = {
  'arm-circles': {
    from: 50,
    with: handCircles,
    positions: [standing({ hands: both(0, 146, 74) }), standing({ hands: both(0, 116, 74) })],
  },
  'shoulder-rolls': {
    from: 20,
    closeUp: { around: [0, 122, 0], high: 100 },
    with: shoulderCircles,
    positions: [standing({ shoulders: [6, 3] }), standing({ shoulders: [-3, -4] })],
  },
  'cat-cow': {
    from: 10,
    above: 14,
    around: mat(-60, 70),
    positions: [
      onAllFours({ hips: [0, 48, 0], back: [-28, 34], head: [-26] }),
      onAllFours({ hips: [2, 47, 0], back: [52, -44], head: [34], shoulders: [0, -3] }),
    ],
  },
  'hip-circles': {
    from: 60,
    with: hipCircle,
    positions: [
      standing({ hips: [0, 86, 11], lean: [-14, 0], hands: handsOnHips(0, 11), feet: both(0, 8, 17) }),
      standing({ hips: [0, 86, -11], lean: [14, 0], hands: handsOnHips(0, -11), feet: both(0, 8, 17) }),
    ],
  },
  'leg-swings': {
    from: 20,
    around: [wallBeside],
    positions: [
      standing({
        hands: [at(4, 75, 24), at(14, 118, -38, { tip: [0.6, 1, 0] })],
        feet: [at(50, 34, 9), at(0, 8, -9)],
      }),
      standing({
        back: 86,
        hands: [at(4, 75, 24), at(14, 118, -38, { tip: [0.6, 1, 0] })],
        feet: [at(-48, 32, 9, { tip: [0.4, -1, 0] }), at(0, 8, -9)],
      }),
    ],
  },
  'open-book': {
    from: 5,
    above: 38,
    around: mat(-90, 65, 110),
    positions: [
      onTheSide({
        hands: [at(-46, 5, 80), at(-46, 13, 80)],
        feet: [
          at(40, 6, 8, { bend: [0, 0, 1], tip: [0.4, 0, 1] }),
          at(40, 17, 8, { bend: [0, 0, 1], tip: [0.4, 0, 1] }),
        ],
      }),
      onTheSide({
        twist: [90, 15],
        head: [0, -10],
        hands: [at(-46, 5, 80), at(-50, 8, -80)],
        feet: [
          at(40, 6, 8, { bend: [0, 0, 1], tip: [0.4, 0, 1] }),
          at(40, 17, 8, { bend: [0, 0, 1], tip: [0.4, 0, 1] }),
        ],
      }),
    ],
  },
  'ankle-circles': {
    from: 60,
    closeUp: { around: [50, 38, 0], high: 96 },
    around: chair(-20),
    with: () => roundArrow([78, 34, 22], [0, 15, 0], [0, 0, 15], [20, 320]),
    positions: [
      sitting(45, {
        hands: both(8, 54, 22),
        feet: [at(62, 32, 22, { tip: [0.5, 1, 0] }), at(34, 8, -10)],
      }),
      sitting(45, {
        hands: both(8, 54, 22),
        feet: [at(62, 32, 22, { tip: [1, -0.1, 0] }), at(34, 8, -10)],
      }),
    ],
  },
  'side-reach': {
    from: 70,
    around: chair(-20),
    positions: [
      sitting(45, { hands: [at(4, 52, 26), at(0, 159, -20)] }),
      sitting(45, {
        lean: [4, 34],
        head: [0, 0, 6],
        hands: [at(6, 50, 30), at(0, 162, 40, { bend: [0, 1, -0.6] })],
      }),
    ],
  },
  'heel-toe-walk': {
    from: 15,
    above: 18,
    around: [wallBeside],
    positions: [
      standing({
        hands: [at(6, 84, 30), at(14, 108, -37, { tip: [1, 0.4, 0] })],
        feet: [at(13, 8, 0, { tip: [1, 0, 0] }), at(-13, 8, 0, { tip: [1, 0, 0] })],
      }),
      standing({
        hands: [at(6, 84, 30), at(14, 108, -37, { tip: [1, 0.4, 0] })],
        feet: [at(-13, 8, 0, { tip: [1, 0, 0] }), at(13, 8, 0, { tip: [1, 0, 0] })],
      }),
    ],
  },
  'single-leg-stand': {
    from: 25,
    around: chair(38),
    positions: [standing({ hands: both(38, 90, 14), feet: [at(-8, 24, 9), at(0, 8, -7)] })],
  },
};
