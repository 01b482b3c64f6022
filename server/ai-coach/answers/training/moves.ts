import { type ExerciseId, exerciseById } from '../../../content/exerciseCatalogue';
import type { Strain } from '../../../content/exercises/exercise';
import { isSafe } from '../../../training/workout/substitutes';
import type { Trainee } from '../../../training/workout/trainee';

/** So short that three of them fit into an answer. The exercise library tells more of those that it has. */
type Move = { name: string; how: string; strains: Strain[] };

const IN_LIBRARY = {
  'ankle-circles': 'draw slow circles with each foot',
  'arm-circles': 'small circles first, then large ones',
  'band-row': 'sit tall and pull your elbows back',
  'bird-dog': 'on all fours, stretch one arm and the opposite leg',
  'bodyweight-squat': 'sit back and stand up again, slowly',
  'calf-raise': 'rise onto your toes, and come down slowly',
  'calf-stretch': 'hands on a wall, one foot far back with its heel down',
  'cat-cow': 'on all fours, round your back, then let it sink',
  'chest-stretch': 'forearm on a door frame, then turn away',
  'childs-pose': 'sit back on your heels, arms far in front of you',
  cobra: 'on your belly, lift your chest a little',
  'dead-bug': 'on your back, stretch one arm and the opposite leg away from you',
  'doorway-row': 'hold a door frame, lean back and pull yourself up',
  'figure-four-stretch': 'on your back, one ankle on the other thigh, legs towards you',
  'glute-bridge': 'on your back, lift your hips',
  'hamstring-stretch': 'on your back, pull one leg up with a towel',
  'heel-toe-walk': 'one foot right before the other, along a wall',
  'hip-circles': 'hands on your hips, slow circles',
  'hip-flexor-stretch': 'kneel on one knee and shift forward',
  'knee-to-chest': 'on your back, pull one thigh in',
  'leg-swings': 'hold on to a wall, swing one leg easily',
  'legs-up-the-wall': 'lie down and rest your legs on a wall',
  'march-in-place': 'lift your knees and swing your arms',
  'neck-release': 'let one ear sink to your shoulder, without pulling',
  'open-book': 'on your side, open the upper arm to the other side',
  'prone-w-raise': 'on your belly, lift your bent arms',
  'quad-stretch': 'stand, and pull one heel to your bottom',
  'shoulder-blade-squeeze': 'pull your shoulder blades together for five breaths',
  'shoulder-rolls': 'slow circles backwards',
  'side-reach': 'sit, one arm up, and lean to the other side',
  'single-leg-stand': 'stand on one leg beside a wall',
  'sit-to-stand': 'get up from a chair without your hands',
  'spinal-twist': 'on your back, let both knees sink to one side',
  'step-up': 'step onto a low stair and down again',
  'straight-leg-raise': 'on your back, lift one straight leg',
  'wall-slide': 'back to a wall, slide your arms up and down',
} satisfies Partial<Record<ExerciseId, string>>;

const NOT_IN_LIBRARY = {
  butterfly: {
    name: 'Butterfly Stretch',
    how: 'sit with your soles together and let your knees sink',
    strains: ['Knees', 'Hips'],
  },
  'bent-calf-stretch': {
    name: 'Bent-Knee Calf Stretch',
    how: 'the same with the back knee bent',
    strains: ['Ankles'],
  },
  'chin-tuck': {
    name: 'Chin Tuck',
    how: 'draw your chin straight back, ten times',
    strains: ['Head'],
  },
  'cross-body-stretch': {
    name: 'Cross-Body Stretch',
    how: 'hold one arm across your chest',
    strains: ['Shoulders'],
  },
  'fist-and-fan': {
    name: 'Fist and Fan',
    how: 'make a fist, then spread your fingers wide',
    strains: ['Wrists'],
  },
  'foot-roll': { name: 'Foot Roll', how: 'roll each sole over a ball or a bottle', strains: [] },
  'seated-cat-cow': {
    name: 'Seated Cat-Cow',
    how: 'hands on your knees, round your back, then lift your chest',
    strains: ['Core/Back'],
  },
  'seated-hip-stretch': {
    name: 'Seated Hip Stretch',
    how: 'one ankle on the other knee, then lean forward',
    strains: ['Knees', 'Hips'],
  },
  'seated-twist': {
    name: 'Seated Twist',
    how: 'turn to the back of your chair',
    strains: ['Core/Back'],
  },
  'short-foot': {
    name: 'Short Foot',
    how: 'raise the arch of your foot without curling your toes',
    strains: [],
  },
  'towel-scrunch': {
    name: 'Towel Scrunch',
    how: 'pull a towel towards you with your toes',
    strains: [],
  },
  'wide-leg-lean': {
    name: 'Wide-Leg Lean',
    how: 'sit with your legs apart and lean forward from your hips',
    strains: ['Hips', 'Core/Back'],
  },
  'wrist-stretch': {
    name: 'Wrist Stretch',
    how: 'arm out, pull your fingers back gently',
    strains: ['Wrists'],
  },
} satisfies Record<string, Move>;

export type MoveId = keyof typeof IN_LIBRARY | keyof typeof NOT_IN_LIBRARY;

const moveOf = (id: MoveId): Move => {
  if (id in NOT_IN_LIBRARY) return NOT_IN_LIBRARY[id as keyof typeof NOT_IN_LIBRARY];
  const { name, strains } = exerciseById.get(id)!;
  return { name, strains, how: IN_LIBRARY[id as keyof typeof IN_LIBRARY] };
};

/** Without those that load what this member must spare. */
export const movesFor = (ids: readonly MoveId[], trainee: Trainee) =>
  ids.map(moveOf).filter(({ strains }) => isSafe({ strains }, trainee));
