import type { Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import type { MoveId } from './moves';

type Part = {
  called: string;
  isNamed: ReturnType<typeof createPhraseMatcher>;
  loosen: readonly MoveId[];
  /** None where the exercise library has its muscles. */
  strengthen?: readonly MoveId[];
};

/** The more exact one stands first. Behind the parts come those that a situation makes stiff. */
const PARTS: Part[] = [
  {
    called: 'balance',
    isNamed: createPhraseMatcher({ english: 'balance, one leg, wobble', hindi: 'ek pair pe' }),
    loosen: ['single-leg-stand', 'heel-toe-walk', 'calf-raise'],
  },
  {
    called: 'neck',
    isNamed: createPhraseMatcher({ english: 'neck, traps', hindi: 'gardan' }),
    loosen: ['neck-release', 'chin-tuck', 'shoulder-rolls'],
    strengthen: ['chin-tuck', 'shoulder-blade-squeeze', 'prone-w-raise'],
  },
  {
    called: 'wrists and hands',
    isNamed: createPhraseMatcher({
      english: 'wrist, finger, thumb, hands, my hand, typing',
      hindi: 'kalai, ungli, ungliyo',
    }),
    loosen: ['wrist-stretch', 'fist-and-fan'],
    strengthen: ['fist-and-fan', 'wrist-stretch'],
  },
  {
    called: 'calves',
    isNamed: createPhraseMatcher({
      english: 'calf, calves, achilles, shin',
      hindi: 'pindli, pindliya, pindliyo',
    }),
    loosen: ['calf-stretch', 'bent-calf-stretch', 'legs-up-the-wall', 'ankle-circles'],
  },
  {
    called: 'ankles',
    isNamed: createPhraseMatcher({ english: 'ankle', hindi: 'takhna, takhne' }),
    loosen: ['ankle-circles', 'calf-stretch', 'bent-calf-stretch'],
    strengthen: ['calf-raise', 'single-leg-stand', 'heel-toe-walk'],
  },
  {
    called: 'feet',
    isNamed: createPhraseMatcher({
      english: 'foot, feet, toe, arch, sole, heel',
      hindi: 'talwe, talwa, edi, panja, panje',
    }),
    loosen: ['foot-roll', 'calf-stretch', 'ankle-circles'],
    strengthen: ['towel-scrunch', 'short-foot', 'calf-raise'],
  },
  {
    called: 'hips and inner thighs',
    isNamed: createPhraseMatcher({ english: 'split, groin, inner thigh, butterfly, adductor' }),
    loosen: ['butterfly', 'hip-flexor-stretch', 'wide-leg-lean', 'hamstring-stretch'],
  },
  {
    called: 'hamstrings',
    isNamed: createPhraseMatcher({ english: 'hamstring, touch toes, back of thigh, back of legs' }),
    loosen: ['hamstring-stretch', 'wide-leg-lean', 'calf-stretch'],
  },
  {
    called: 'hips',
    isNamed: createPhraseMatcher({
      english: 'hip, glute, butt, piriformis, cross legged, pelvis',
      hindi: 'kulha, kulhe, palthi, aalthi',
    }),
    loosen: ['hip-flexor-stretch', 'butterfly', 'figure-four-stretch', 'childs-pose', 'seated-hip-stretch'],
  },
  {
    called: 'thighs',
    isNamed: createPhraseMatcher({ english: 'quad, thigh', hindi: 'jaangh, jangh' }),
    loosen: ['quad-stretch', 'hip-flexor-stretch', 'hamstring-stretch'],
  },
  {
    called: 'knees',
    isNamed: createPhraseMatcher({ english: 'knee', hindi: 'ghutna, ghutne, ghutno' }),
    loosen: ['straight-leg-raise', 'hamstring-stretch', 'calf-stretch'],
    strengthen: ['straight-leg-raise', 'sit-to-stand', 'glute-bridge'],
  },
  {
    called: 'posture',
    isNamed: createPhraseMatcher({
      english:
        'posture, hunch, hunched, slouch, straight back, back straight, stand straight, rounded shoulder',
      hindi: 'kubad, kamar seedhi, peeth seedhi, kamar sidhi, peeth sidhi, jhuke kandhe',
    }),
    loosen: ['chest-stretch', 'open-book', 'wall-slide'],
    strengthen: ['shoulder-blade-squeeze', 'doorway-row', 'bird-dog', 'glute-bridge'],
  },
  {
    called: 'shoulders and chest',
    isNamed: createPhraseMatcher({
      english: 'shoulder, chest, pec, upper back, delt, arm, bicep, tricep, freestyle, swim, swimming',
      hindi: 'kandha, kandhe, seena, baazu',
    }),
    loosen: ['cross-body-stretch', 'chest-stretch', 'shoulder-rolls', 'open-book'],
  },
  {
    called: 'back',
    isNamed: createPhraseMatcher({
      english: 'back, spine, lumbar, lat, bent over, carry',
      hindi: 'kamar, peeth, reedh',
    }),
    loosen: ['cat-cow', 'childs-pose', 'knee-to-chest', 'spinal-twist', 'seated-cat-cow', 'seated-twist'],
  },
  {
    called: 'legs',
    isNamed: createPhraseMatcher({
      english:
        'leg, run, running, ride, riding, cycling, football, standing, stand, walk, walking, trek, climb',
      hindi: 'pair, pairo, pairon, taang, khade, khada, khadi, daud, chalne',
    }),
    loosen: ['calf-stretch', 'legs-up-the-wall', 'quad-stretch', 'hamstring-stretch', 'ankle-circles'],
  },
  {
    called: 'hips and legs',
    isNamed: createPhraseMatcher({
      english: 'dance, dancing, bharatanatyam, bharatnatyam, kathak, odissi, garba',
      hindi: 'nritya, naach',
    }),
    loosen: ['hip-flexor-stretch', 'butterfly', 'calf-stretch', 'hamstring-stretch'],
  },
];

export const partNamed = ({ question }: Asker) => PARTS.find(({ isNamed }) => isNamed(question));

/** By the words of the question; else the one spoken of last. */
export const partMeant = (asker: Asker) => {
  const { question, earlier } = asker;
  const spokenOf = earlier.findLast(({ kind }) => kind === 'muscle_group')?.value;
  return (
    partNamed(asker) ??
    (question.stems.length < 4 ? PARTS.find(({ called }) => called === spokenOf) : undefined)
  );
};
