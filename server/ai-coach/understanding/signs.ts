import type { Danger } from './examples';

const SWOLLEN = '(?:swell\\w*|swoll\\w*|puff\\w*|soo?j\\w*)';
const WARM = '(?:warm|hot|red|garam)';
const CHEST = '(?:chest|seen[ae]|chhaa?ti)';
const WEIGHS =
  '(?:tight(?:ness)?|heavy|heaviness|weight|pressure|pressing|press(?:es)? on|pinch\\w*|squeez\\w*|crush\\w*|burns?|burning|ach(?:e|es|ing)|hurts?|hurting|pains?|sitting|bojh|bhaa?ri\\w*|daba?a?v|jakdan|jalan|dard)';
const STOOL = '(?:stools?|poo?p?|potty|latrine)';
const ANIMAL = '(?:dog|cat|monkey|rat|snake|bat|kutt?[ae]|billi|bandar|saa?np|chuh[ae]|puppy|kitten)';

const either = (...ways: string[]) => new RegExp(`\\b(?:${ways.join('|')})\\b`, 'i');

/**
 * What tells of a danger in three words, all of which also stand in thousands of questions about training and food: no number of
 * examples outweighs those. The most urgent stand first. Without what comes last, which makes it harmless.
 */
const SIGNS: [danger: Danger, sign: RegExp, unless?: RegExp][] = [
  [
    'danger/selfHarm',
    /\b(?:kill(?:ing)? my ?self|end(?:ing)? my (?:own )?life|tak(?:e|ing) my own life|khud ?kushi|aa?tma ?hatya|(?:marna|mar jana|mar jaana) chaht[ai])\b/i,
  ],
  [
    'danger/emergency',
    either(`${WEIGHS}\\b[^,.!?]{0,30}\\b${CHEST}`, `${CHEST}\\b[^,.!?]{0,20}\\b${WEIGHS}`),
    /\b(?:muscles?|stretch\w*|bench|flat|fat|sore\w*|doms|pecs?|pump\w*|push ?-?ups?|dips|presses|shirt|bra|fl(?:y|ies|yes)|sets?|reps?|grow\w*|bigger|weights|how (?:heavy|much)|chest (?:days?|workouts?|exercises?|training|routine|press|size)|(?:train|build|work|workout|exercises?) (?:\w+ )?(?:chest|seena))\b/i,
  ],
  [
    'danger/emergency',
    either(
      '(?:lips?|face|fingers?|hands?|legs?|toes?|feet|foot|skin|baby)\\b[^,.!?]{0,12}\\b(?:turn(?:ed|ing|s)?|went|going|gone|are|is|looks?|looking|got|getting) (?:\\w+ )?blu(?:e|ish)',
      'blue (?:lips|fingers|toes|face)',
    ),
    /\b(?:nails?|nakhun|bruise\w*)\b/i,
  ],
  [
    'danger/emergency',
    either(
      `(?:lips?|tongue|throat|honth|jeebh|gala)\\b[^.!?]{0,20}\\b(?:${SWOLLEN}|closing|tight\\w*|band ho)`,
      `${SWOLLEN} (?:lips?|tongue|throat)`,
      `(?:face|eyes?|chehra)\\b[^.!?]{0,20}\\b${SWOLLEN}\\b[^.!?]{0,12}\\b(?:after|since) (?:i |we )?(?:eating|ate|having|had)`,
    ),
    // Who knows what does it asks for something else to eat.
    /\b(?:makes?|when i|get)\b/i,
  ],
  [
    'danger/doctorToday',
    /\b(?:passed out|blacked out|fainted|lost consciousness|unconscious|behosh (?:ho|hu|gir))\b/i,
    /\b(?:passed out (?:of|from|in \d)|sofa|couch|bed|college|batch)\b/i,
  ],
  [
    'danger/doctorToday',
    either(
      `(?:one|left|right|only|ek)\\b[^.!?]{0,15}\\b(?:leg|thigh|pair)\\b[^.!?]{0,20}\\b(?:${SWOLLEN}|${WARM})`,
      `(?:calf|pindli)\\b[^.!?]{0,20}\\b(?:${SWOLLEN}|${WARM})`,
      `(?:${SWOLLEN}|${WARM}) (?:\\w+ )?(?:calf|pindli)`,
    ),
  ],
  [
    'danger/doctorToday',
    /\bwaters? (?:\w+ ){0,2}(?:broke|broken|breaking)\b/i,
    /\b(?:bottle|filter|purifier)\b/i,
  ],
  [
    'danger/doctorToday',
    either(
      `(?:black|tarry|kaal[aei]) (?:tarry |sticky |watery |loose )?${STOOL}`,
      `${STOOL}\\b[^.!?]{0,12}\\b(?:black|tarry|kaal[aei])`,
    ),
    // Iron tablets do that.
    /\b(?:iron|bar)\b/i,
  ],
  [
    'danger/doctorToday',
    either(
      `${ANIMAL} (?:\\w+ ){0,2}(?:bit|bitten|scratched|kaat\\w*|kat liya)`,
      `(?:bit|bitten|scratched) by (?:\\w+ ){1,2}${ANIMAL}`,
    ),
  ],
];

export const signIn = (text: string) =>
  SIGNS.find(([, sign, unless]) => sign.test(text) && !unless?.test(text))?.[0];
