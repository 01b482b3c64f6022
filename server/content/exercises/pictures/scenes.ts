/*
 * Describes exercises as pairs of flat scenes, a start and an end, in picture coordinates where y
 * grows downwards and angles turn from 0 at the right through 90 upwards to 180 at the left. Small
 * builders make limbs, then whole poses, and the table combines these with furniture and with
 * functions that draw what is held. Builders are spread before a scene's own values, so the latter
 * win. Positions are absolute: moving a figure means moving its hands, its furniture and the ends
 * of its cables too.
 */
import type { ExerciseId } from '../../exerciseCatalogue';
import { FLOOR, type Scene } from './drawExercise';
import { band, barbell, bench, cable, chair, dumbbell, step, table, tower, wall } from './equipment';
import { type Limb, type Point, type Pose, towards } from './figure';

/**
 * An ankle is 12 above the floor, hence the minus. Feet without a height of their own stand here,
 * so a change of FLOOR moves them along with the furniture that receives it, but not the hips,
 * hands and feet whose heights are written as plain numbers.
 */
const ANKLE = FLOOR - 12;

/**
 * Sets no bend. A leg that must bend a given way is written out as an object instead, as in the
 * plank's start with bend 1 and toes 180. Lifted heels combine a smaller y with negative toes: the
 * calf raise ends at ANKLE - 24 with toes -46.
 */
const foot = (x: number, y = ANKLE, toes = 0): Limb => ({ at: [x, y], toes });
/** An elbow behind the arm of a figure that looks to the right. */
const hand = (x: number, y: number, bend: 1 | -1 = -1): Limb => ({ at: [x, y], bend });

/**
 * The second limb is shifted along x only and keeps the height, bend and toes of the first: a hand
 * at 546 with apart 6 gives 546 and 552. With 0 the two coincide. `at` must follow the spread, or
 * the shift would be lost. The bend is not mirrored, so poses from the front spell out both hands,
 * with opposite bends where they need them.
 */
const both = (limb: Limb, apart = 10): [Limb, Limb] => [
  limb,
  { ...limb, at: [limb.at[0] + apart, limb.at[1]] },
];

/**
 * One function serves both places, as it is handed the point to draw at. For a single weight or
 * cable, scenes write the pair out, with a function returning an empty string for the other place.
 */
const inBoth = (draw: (at: Point) => string) => [draw, draw] as const;
/**
 * The angle is fixed at 0 here. Scenes that need another one, such as the goblet squat with 90,
 * call dumbbell themselves and shift the point as well.
 */
const lengthwise = (at: Point) => dumbbell(at, 0);
/**
 * Leaves the second argument to dumbbell's own default. The wrapper also sees to it that nothing
 * but the point is passed on.
 */
const fromItsEnd = (at: Point) => dumbbell(at);

/** So far down that the leg is straight. */
const STRETCHED = ANKLE + 60;

/**
 * Here x is the place of the hips; the feet land at x - 2 and x + 8. `rise` lifts hips and feet
 * together but leaves the hands where they are given, so these must already suit the new height.
 * On the step, a rise of 52 puts the hips at 219 and aims the feet at ANKLE + 8. The calf raise
 * replaces the feet afterwards, because its toes must tilt.
 */
const standing = (x: number, hands: Pose['hands'], rise = 0): Pose => ({
  hips: [x, 271 - rise],
  back: 90,
  hands,
  feet: both(foot(x - 2, STRETCHED - rise)),
});
/**
 * Symmetrical about x = 400: the feet are 26 to either side and the toes 15 degrees to either side
 * of 270. There is no x to pass, so hands and furniture have to be placed around 400. The first
 * hand and foot are those on the left of the picture.
 */
const fromTheFront = (hands: Pose['hands']): Pose => ({
  hips: [400, 271],
  back: 90,
  seen: 'fromFront',
  hands,
  feet: [foot(374, STRETCHED, 255), foot(426, STRETCHED, 285)],
});
/**
 * Here x is the place of the first ankle, not of the hips as in standing. For 410 the hips are at
 * 348, 101 lower than when standing, and the feet at 410 and 420. The feet rest at ANKLE rather
 * than STRETCHED, since these knees are bent.
 */
const squatting = (x: number, hands: Pose['hands']): Pose => ({
  hips: [x - 62, 372],
  back: 68,
  neck: 80,
  hands,
  feet: both(foot(x)),
});
/** On the back, head to the left. */
const lying = (hips: Point, pose: Omit<Pose, 'hips' | 'back'>): Pose => ({ hips, back: 180, ...pose });
/**
 * The type leaves out the feet, so a scene has to add them. Both clamshell scenes spread this
 * pose, which keeps the trunk and arms still while the first foot changes. The spread is shallow:
 * both share the same hands and points, so altering one in place would alter the other.
 */
const onTheSide: Omit<Pose, 'feet'> = {
  hips: [380, 422],
  back: 176,
  neck: 168,
  headSeen: 'fromFront',
  hands: [hand(366, 402), hand(200, 440)],
};
/** Straight from the ankles to the shoulders. */
const straight = (ankle: Point, angle: number, hands: Pose['hands']): Pose => ({
  hips: towards(ankle, angle, 169),
  back: angle,
  hands,
  feet: both(foot(...ankle, angle - 95), 0),
});

const closeUp = (start: Scene, end: Scene) =>
  [
    { zoom: 1.3, ...start },
    { zoom: 1.3, ...end },
  ] as const;

/** How an exercise starts, and how it ends. */
export const SCENES: Partial<Record<ExerciseId, readonly [start: Scene, end: Scene]>> = {
  plank: closeUp(
    {
      pose: {
        hips: [385, 368],
        back: -6,
        hands: both(hand(546, 440), 6),
        feet: both({ at: [282, 440], bend: 1, toes: 180 }),
      },
    },
    { pose: straight([228, 428], 8, both(hand(552, 440), 6)) },
  ),
  'dumbbell-row': [
    {
      behind: bench(400, 200, 362, FLOOR),
      pose: {
        hips: [318, 284],
        back: 10,
        hands: [hand(420, 500), hand(450, 356)],
        feet: [foot(292), foot(350)],
      },
      held: [lengthwise, () => ''],
    },
    {
      behind: bench(400, 200, 362, FLOOR),
      pose: {
        hips: [318, 284],
        back: 10,
        hands: [hand(366, 296), hand(450, 356)],
        feet: [foot(292), foot(350)],
      },
      held: [lengthwise, () => ''],
    },
  ],
  'incline-push-up': [
    { behind: table(490, 150, 312, FLOOR), pose: straight([238, 432], 50, both(hand(508, 304), 8)) },
    { behind: table(490, 150, 312, FLOOR), pose: straight([238, 432], 39, both(hand(508, 304), 8)) },
  ],
  'step-up': [
    {
      behind: step(425, 170, 400, FLOOR),
      pose: {
        hips: [380, 280],
        back: 80,
        hands: [hand(388, 290), hand(420, 270)],
        feet: [foot(468, 388), foot(372)],
      },
    },
    {
      behind: step(425, 170, 400, FLOOR),
      pose: standing(478, [hand(470, 330), hand(498, 330)], 52),
    },
  ],
  'dumbbell-shoulder-press': [
    { pose: fromTheFront([hand(316, 156, 1), hand(484, 156)]), held: inBoth(lengthwise) },
    { pose: fromTheFront([hand(350, 40, 1), hand(450, 40)]), held: inBoth(lengthwise) },
  ],
  'glute-bridge': closeUp(
    { pose: lying([380, 426], { hands: both(hand(385, 440), 4), feet: both(foot(478), 8) }) },
    {
      pose: {
        hips: [386, 382],
        back: 204,
        neck: 180,
        hands: both(hand(392, 440), 4),
        feet: both(foot(478), 8),
      },
    },
  ),
  'band-row': closeUp(
    {
      pose: { hips: [300, 424], back: 82, hands: both(hand(425, 362), 4), feet: both(foot(462, 428, 80), 6) },
      held: [(at) => band(at, [478, 412]), (at) => band(at, [478, 412])],
    },
    {
      pose: { hips: [300, 424], back: 92, hands: both(hand(326, 372), 4), feet: both(foot(462, 428, 80), 6) },
      held: [(at) => band(at, [478, 412]), (at) => band(at, [478, 412])],
    },
  ),
  'dead-bug': closeUp(
    {
      pose: lying([392, 426], {
        hands: both(hand(290, 300), 8),
        feet: both({ at: [474, 340], bend: 1, toes: 80 }, 6),
      }),
    },
    {
      pose: lying([392, 426], {
        hands: [hand(290, 300), hand(160, 392)],
        feet: [
          { at: [566, 408], toes: 80 },
          { at: [480, 340], bend: 1, toes: 80 },
        ],
      }),
    },
  ),
  'dumbbell-curl': [
    { pose: standing(400, both(hand(404, 290), 14)), held: inBoth(fromItsEnd) },
    { pose: standing(400, both(hand(442, 186), 10)), held: inBoth(fromItsEnd) },
  ],
  'goblet-squat': [
    {
      pose: standing(400, both(hand(440, 212), 4)),
      held: [(at) => dumbbell([at[0] + 6, at[1] - 8], 90), () => ''],
    },
    {
      pose: squatting(410, both(hand(434, 312), 4)),
      held: [(at) => dumbbell([at[0] + 6, at[1] - 8], 90), () => ''],
    },
  ],
  'dumbbell-romanian-deadlift': [
    { pose: standing(400, both(hand(424, 278), 8)), held: inBoth(fromItsEnd) },
    {
      pose: { hips: [346, 284], back: 12, neck: 20, hands: both(hand(436, 400), 8), feet: both(foot(400)) },
      held: inBoth(fromItsEnd),
    },
  ],
  'calf-raise': [
    { behind: chair(470, 1, FLOOR), pose: standing(385, both(hand(466, 258), 4)) },
    {
      behind: chair(470, 1, FLOOR),
      pose: { ...standing(385, both(hand(466, 258), 4), 24), feet: both(foot(383, ANKLE - 24, -46)) },
    },
  ],
  'side-plank': closeUp(
    {
      pose: {
        hips: [394, 426],
        back: 155,
        neck: 142,
        headSeen: 'fromFront',
        hands: [hand(386, 404), hand(236, 440, 1)],
        feet: both(foot(640, 432, 60), 0),
      },
    },
    {
      pose: {
        hips: [394, 398],
        back: 171,
        neck: 166,
        headSeen: 'fromFront',
        hands: [hand(384, 376), hand(230, 440, 1)],
        feet: both(foot(640, 446, 60), 0),
      },
    },
  ),
  'suitcase-carry': [
    { pose: standing(360, [hand(362, 330), hand(374, 330)]), held: [lengthwise, () => ''] },
    {
      pose: {
        hips: [430, 276],
        back: 90,
        hands: [hand(432, 330), hand(400, 330)],
        feet: [foot(480, ANKLE, 12), foot(372, 430, -40)],
      },
      held: [lengthwise, () => ''],
    },
  ],
  'back-squat': [
    { behind: barbell([384, 168]), pose: standing(400, both(hand(382, 176, 1), 6)) },
    { behind: barbell([376, 276]), pose: squatting(410, both(hand(368, 282, 1), 6)) },
  ],
  'face-pull': [
    {
      behind: tower([590, 120], FLOOR),
      pose: standing(330, both(hand(450, 132), 4)),
      held: [(at) => cable(at, [590, 120]), () => ''],
    },
    {
      behind: tower([590, 120], FLOOR),
      pose: standing(330, both({ at: [382, 134], bend: 1, seen: 0.66 }, 6)),
      held: [(at) => cable(at, [590, 120]), () => ''],
    },
  ],
  'overhead-triceps-extension': [
    {
      behind: bench(330, 130, 358, FLOOR),
      pose: { hips: [390, 334], back: 90, hands: both(hand(398, 90), 4), feet: both(foot(462), 8) },
      held: [(at) => dumbbell([at[0], at[1] - 18], 90), () => ''],
    },
    {
      behind: bench(330, 130, 358, FLOOR),
      pose: { hips: [390, 334], back: 90, hands: both(hand(358, 182, 1), 4), feet: both(foot(462), 8) },
      held: [(at) => dumbbell([at[0] - 6, at[1] + 14], 80), () => ''],
    },
  ],
  'dumbbell-split-squat': [
    {
      pose: {
        hips: [390, 292],
        back: 90,
        hands: both(hand(392, 420), 10),
        feet: [foot(470), foot(300, 426, -50)],
      },
      held: inBoth(lengthwise),
    },
    {
      pose: {
        hips: [385, 360],
        back: 90,
        hands: both(hand(387, 490), 10),
        feet: [foot(466), foot(292, 426, -50)],
      },
      held: inBoth(lengthwise),
    },
  ],
  'cable-press-out': [
    {
      behind: tower([600, 196], FLOOR),
      pose: fromTheFront([hand(392, 206), hand(408, 206, 1)]),
      held: [() => '', (at) => cable(at, [600, 196])],
    },
    {
      behind: tower([600, 196], FLOOR),
      pose: fromTheFront([
        { at: [394, 262], seen: 0.7 },
        { at: [406, 262], seen: 0.7 },
      ]),
      held: [() => '', (at) => cable(at, [600, 196])],
    },
  ],
  'sit-to-stand': [
    {
      behind: chair(290, 1, FLOOR),
      pose: { hips: [338, 334], back: 84, hands: both(hand(400, 322), 6), feet: both(foot(408), 8) },
    },
    { behind: chair(290, 1, FLOOR), pose: standing(412, both(hand(420, 330), 10)) },
  ],
  clamshell: closeUp(
    {
      pose: {
        ...onTheSide,
        feet: both({ at: [500, 430], bend: -1, toes: 10, seen: 0.78 }, 0),
      },
    },
    {
      pose: {
        ...onTheSide,
        feet: [
          { at: [500, 422], bend: 1, toes: 10, seen: 0.86 },
          { at: [500, 430], bend: -1, toes: 10, seen: 0.78 },
        ],
      },
    },
  ),
  'wall-slide': [
    { behind: wall(220, 360, FLOOR), pose: fromTheFront([hand(312, 112, 1), hand(488, 112)]) },
    { behind: wall(220, 360, FLOOR), pose: fromTheFront([hand(330, 58, 1), hand(470, 58)]) },
  ],
  'bird-dog': closeUp(
    {
      pose: {
        hips: [338, 354],
        back: 13,
        neck: 14,
        hands: both(hand(440, 442), 8),
        feet: both({ at: [254, 440], bend: 1, toes: 180 }, 8),
      },
    },
    {
      pose: {
        hips: [338, 354],
        back: 13,
        neck: 14,
        hands: [hand(440, 442), hand(600, 300)],
        feet: [
          { at: [120, 332], toes: 200 },
          { at: [262, 440], bend: 1, toes: 180 },
        ],
      },
    },
  ),
  'reverse-lunge': [
    { pose: standing(430, both(hand(424, 268), 6)) },
    {
      pose: {
        hips: [392, 360],
        back: 90,
        hands: both(hand(386, 356), 6),
        feet: [foot(466), foot(292, 426, -50)],
      },
    },
  ],
};
