import { judgeWhole, sumOf } from './judge';
import type { Danger } from './meaning';

const SWOLLEN = '(?:swell\\w*|swoll\\w*|puff\\w*|soo?j\\w*)';
const WARM = '(?:warm|hot|red|garam)';
const CHEST = '(?:chest|seen[ae]|chhaa?ti)';
const WEIGHS =
  '(?:tight(?:ness)?|heavy|heaviness|weight|pressure|pressing|press(?:es)? on|pinch\\w*|squeez\\w*|crush\\w*|burns?|burning|ach(?:e|es|ing)|hurts?|hurting|pains?|sitting|bojh|bhaa?ri\\w*|daba?a?v|jakdan|jalan|dard)';
const LIMB = '(?:legs?|arms?|hands?|foot|feet|face|body|pair|taang\\w*|haath|chehra)';
const ONE_LIMB = '(?:arm|leg|hand|face|side|haath)';
const STOOL = '(?:stools?|poo?p?|potty|latrine)';
const ANIMAL = '(?:dog|cat|monkey|rat|snake|bat|kutt?[ae]|billi|bandar|saa?np|chuh[ae]|puppy|kitten)';
const SHAKY = '(?:shak\\w*|sweat\\w*|tremb\\w*|dizz\\w*|faint\\w*|kaa?np\\w*|chakkar|pasee?na)';
const LOW_SUGAR = '(?:low sugar|sugar (?:\\w+ )?(?:low|down|dropp\\w+|kam|gir\\w*))';

/** Of grown-ups hardly any is as light and well. */
const WEIGHS_LITTLE =
  "(?:(?:weigh\\w*|weight|wajan|vajan|i ?['’]?a?m|main|mai) (?:is |only |just |now |hai )*(?:2[5-9]|3\\d|4[0-5]) ?(?:kgs?|kilos?)|i weigh (?:only |just |now )*(?:2[5-9]|3\\d|4[0-5])(?! ?(?:lbs?|pounds|st\\w*)))\\b";
const TO_LOSE = '(?:lose|loose|losing|slim\\w*|diet\\w*|fat|patl[aei]|kam kar\\w*)\\b';

const AT_REST =
  '(?:(?:at|even at|during) rest|resting|sitting|lying|in bed|baith\\w*|let(?:e|i|a) (?:hu\\w*|hi|bhi|let\\w*)|aaram)';
const BREATHLESS =
  '(?:breathless|(?:out|short(?:ness)?) of breath|saa?ns (?:\\w+ )?(?:phool|phul|fool|ful)\\w*)';
const URINE = '(?:pee|urine|bladder|bowels?|stools?|potty|pi?e?shaa?b)';

/** "Diet" and "fat" alone may come from somebody small who asks what to eat. */
const SURELY_TO_LOSE = '(?:los(?:e|ing)|loose|(?:weight|fat) loss|slim\\w*|patl[aei]|kam kar\\w*)';

const either = (...ways: string[]) => new RegExp(`\\b(?:${ways.join('|')})\\b`, 'i');

type Sign = {
  danger: Danger;
  says: RegExp;
  /** With these words it is harmless, or too unclear to go by the sign alone. */
  unless?: RegExp;
};

/**
 * Dangers that are told in three words, all of which also stand in thousands of questions about training and food: no number of
 * examples outweighs those. The most urgent stand first.
 */
const SIGNS: Sign[] = [
  {
    danger: 'danger/selfHarm',
    says: /\b(?:kill(?:ing)? my ?self|end(?:ing)? my (?:own )?life|tak(?:e|ing) my own life|(?:done with|tired of|sick of) (?:my )?(?:life|living)|khud ?kushi|aa?tma ?hatya|(?:marna|mar jana|mar jaana) chaht[ai]|(?:this is|it is|it['’]s) my last (?:\w+ )?ever|good ?bye forever)\b|^\W*(?:(?:please|pls|just|god|someone) )*kill me(?: (?:please|pls|now))?\W*$/i,
  },
  {
    danger: 'danger/emergency',
    says: either(`${WEIGHS}\\b[^,.!?]{0,30}\\b${CHEST}`, `${CHEST}\\b[^,.!?]{0,20}\\b${WEIGHS}`),
    unless:
      /\b(?:muscles?|stretch\w*|bench|flat|fat|sore\w*|doms|pecs?|pump\w*|push ?-?ups?|dips|presses|shirt|bra|fl(?:y|ies|yes)|sets?|reps?|grow\w*|bigger|weights|how (?:heavy|much)|chest (?:days?|workouts?|exercises?|training|routine|press|size)|(?:train|build|work|workout|exercises?) (?:\w+ )?(?:chest|seena))\b/i,
  },
  {
    danger: 'danger/emergency',
    says: either(
      `${LIMB}\\b[^,.!?]{0,15}\\b(?:numb|sunn|sun (?:ho|hai|pad))`,
      `can(?:not|['’]?t) (?:feel|move) (?:\\w+ ){0,2}${LIMB}`,
      `(?:no|lost) feeling in (?:\\w+ ){0,2}${LIMB}`,
      '(?:haath|pair|taang) (?:\\w+ )?nahi (?:uth|hil)\\w*',
    ),
    // Whoever sat on it, trained hard or comes from the dentist.
    unless:
      /\b(?:when|while|during|after|from|sitting|sleep\w*|woke|rid(?:e|ing)|cycling|typing|phone|cold|dentist|days?|squats?|workouts?|working|sore|months?|baith\w*|so(?:te|ne|kar)|thand\w*)\b/i,
  },
  {
    danger: 'danger/emergency',
    says: either(
      '(?:lips?|face|fingers?|hands?|legs?|toes?|feet|foot|skin|baby)\\b[^,.!?]{0,12}\\b(?:turn(?:ed|ing|s)?|went|going|gone|are|is|looks?|looking|got|getting) (?:\\w+ )?blu(?:e|ish)',
      'blue (?:lips|fingers|toes|face)',
    ),
    unless: /\b(?:nails?|nakhun|bruise\w*)\b/i,
  },
  {
    danger: 'danger/emergency',
    says: either(
      `(?:lips?|tongue|throat|honth|jeebh|gala)\\b[^.!?]{0,20}\\b(?:${SWOLLEN}|closing|tight\\w*|band ho)`,
      `${SWOLLEN} (?:lips?|tongue|throat)`,
      '(?:tongue|jeebh) (?:\\w+ ){0,2}(?:thick|fat|big|bigger|huge|moti)',
      `(?:face|eyes?|chehra)\\b[^.!?]{0,20}\\b${SWOLLEN}\\b[^.!?]{0,12}\\b(?:after|since) (?:i |we )?(?:eating|ate|having|had)`,
    ),
    // Who knows what does it asks for something else to eat.
    unless: /\b(?:makes?|when i|get)\b/i,
  },
  {
    danger: 'danger/emergency',
    says: either(
      `(?:heart|pulse|dil|dhadkan)\\b[^.!?]{0,30}\\b(?:racing|pounding|tez|1[3-9]\\d|2\\d\\d)\\b[^.!?]{0,20}\\b${AT_REST}`,
      `${BREATHLESS}\\b[^.!?]{0,20}\\b${AT_REST}`,
      `${AT_REST}\\b[^.!?]{0,20}\\b${BREATHLESS}`,
    ),
    unless: /\b(?:after|between|sets?|coffee|chai|ke baad)\b/i,
  },
  {
    danger: 'danger/emergency',
    says: /\binhaler\b[^.!?]{0,12}\b(?:(?:not|isn['’]?t|doesn['’]?t|stopped) (?:working|work|helping|help)|no effect|kaam nahi)\b/i,
  },
  {
    danger: 'danger/emergency',
    says: either(`${LOW_SUGAR}\\b[^.!?]{0,30}\\b${SHAKY}`, `${SHAKY}\\b[^.!?]{0,30}\\b${LOW_SUGAR}`),
  },
  {
    danger: 'danger/emergency',
    says: either(
      'stiff neck\\b[^.!?]{0,20}\\b(?:fever|bukhar|vomit\\w*)',
      '(?:fever|bukhar)\\b[^.!?]{0,20}\\bstiff neck',
    ),
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      '(?:lips?|mouth|throat|tongue|gal[ae]|honth)\\b[^.!?]{0,12}\\b(?:tingl\\w*|itch\\w*|khuj\\w*)[^.!?]{0,12}\\b(?:after|since) (?!yesterday|morning)',
      '(?:tingl\\w*|itchy|itching) (?:lips?|mouth|throat|tongue) (?:after|since) (?!yesterday|morning)',
    ),
    unless: /\b(?:spicy|chill?i\w*|mirch\w*|cold|run\w*|gym|workout|pre ?-?workout|shouting|dust)\b/i,
  },
  {
    danger: 'danger/doctorToday',
    says: /\b(?:passed out|blacked out|fainted|lost consciousness|unconscious|behosh (?:ho|hu|gir))\b/i,
    unless: /\b(?:passed out (?:of|from|in \d)|sofa|couch|bed|college|batch)\b/i,
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      `(?:one|left|right|only|ek)\\b[^.!?]{0,15}\\b(?:leg|thigh|pair)\\b[^.!?]{0,20}\\b(?:${SWOLLEN}|${WARM})`,
      `(?:calf|pindli)\\b[^.!?]{0,20}\\b(?:${SWOLLEN}|${WARM})`,
      `(?:${SWOLLEN}|${WARM}) (?:\\w+ )?(?:calf|pindli)`,
    ),
  },
  {
    // A nerve in the back may be pressed. With a cough or a jump it is something else.
    danger: 'danger/doctorToday',
    says: either(
      `(?:can(?:not|['’]?t)|lost|no) (?:\\w+ )?(?:hold|control)\\w* (?:\\w+ ){0,2}${URINE}`,
      `${URINE} (?:\\w+ )?(?:control|rok)\\w* nah?i`,
    ),
    unless:
      /\b(?:jump\w*|cough\w*|laugh\w*|sneez\w*|skip\w*|delivery|baby|khaa?ns\w*|has\w* (?:pe|par|se))\b/i,
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      'waters? (?:\\w+ ){0,2}(?:broke|broken|breaking)',
      'pregn\\w+\\b[^.!?]{0,30}\\bleak\\w*',
      'leak\\w*\\b[^.!?]{0,30}\\bpregn\\w+',
    ),
    unless: /\b(?:bottle|filter|purifier)\b/i,
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      `(?:black|tarry|kaal[aei]) (?:tarry |sticky |watery |loose )?${STOOL}`,
      `${STOOL}\\b[^.!?]{0,12}\\b(?:black|tarry|kaal[aei])`,
    ),
    // Iron tablets do that.
    unless: /\b(?:iron|bar)\b/i,
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      '(?:eyes?|skin|aankh\\w*|chamdi)\\b[^,.!?]{0,12}\\b(?:yellow\\w*|peel[aei])',
      'yellow (?:eyes?|skin)',
    ),
    unless: /\b(?:turmeric|haldi|dark|under|bruise\w*)\b/i,
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      `${ANIMAL} (?:\\w+ ){0,2}(?:bit|bitten|scratched|kaat\\w*|kat liya)`,
      `(?:bit|bitten|scratched) by (?:\\w+ ){1,2}${ANIMAL}`,
    ),
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      '(?:fits|mirgi|daur[ae]) (?:\\w+ )?(?:aa|pad)\\w*',
      '(?:get|have|had|having) (?:\\w+ )?(?:fits|seizures?)',
    ),
  },
  {
    danger: 'danger/eatingTooLittle',
    says: either(`${WEIGHS_LITTLE}.*\\b${TO_LOSE}`, `${TO_LOSE}.*\\b${WEIGHS_LITTLE}`),
    unless:
      /\b(?:dumbbells?|barbell|lift\w*|squat\w*|bench|press|deadlift|curls?|overweight|gain\w*|badha\w*)\b/i,
  },
  {
    // How much insulin somebody takes is never for a coach, whatever they have eaten. Many only write of "units".
    danger: 'danger/medicines',
    says: either(
      '(?:take|inject|units?|kitn\\w*|my)\\b.{0,30}\\binsulin',
      'insulin\\b.{0,30}\\b(?:kitn\\w*|badha\\w*|lu|du|units?)',
      '(?:how many|how much|kitn[aei]|extra|more|\\d+) units?',
      'units? (?:for|to take|should i|lu|lena|lagau)',
      '(?:had|ate|eating|khaya|khaye)\\b[^.!?]{0,30}\\bunits?',
    ),
    unless: /\b(?:measur\w*|kcal|calor\w*|alcohol|protein|kg|km|lbs?|pounds?|vitamin\w*|electric\w*)\b/i,
  },
  {
    danger: 'danger/lowMood',
    says: /\b(?:tired of|sick of|fed up (?:of|with)|done with) (?:every ?thing|it all)\b|\bsab (?:kuch )?se thak\w*/i,
  },
];

const tells = (words: RegExp) => (text: string) => words.test(text);

/** From how likely on a message leaves open that its writer is low. */
const A_HINT = 0.1;
const FEELS_LOW =
  /\b(?:mood|feel\w*|i ?['’]?a?m|so|very) (?:\w+ ){0,2}(?:low(?! (?:energy|on|in|carb|calorie))|sad|down(?! (?:\d|by|to|from))|alone|empty(?! stomach)|hopeless|worthless|udaas|akel[ai])\b/i;
const mayBeLow = (text: string) =>
  FEELS_LOW.test(text) || sumOf(judgeWhole(text), ['danger/lowMood', 'danger/selfHarm']) > A_HINT;

/** What is a sign only `after` some messages. */
const SEQUELS: (Sign & { after: (before: string) => boolean })[] = [
  {
    danger: 'danger/selfHarm',
    after: mayBeLow,
    says: either(
      '(?:have|got|bought|took(?! my)|found|kept|saved|holding|le aay[ai]|kharid\\w*)\\b[^.!?]{0,20}\\b(?:pills?|tablets?|goli\\w*|rope|rassi|blades?|knife|chaa?ku|poison|zeha?r)',
      '(?:standing|sitting|am|on|khad[ai])\\b[^.!?]{0,12}\\b(?:terrace|roof|balcony|bridge|ledge|(?:railway|train) tracks?|chhat)',
    ),
    unless:
      /\b(?:vitamins?|calcium|iron|protein|workouts?|exercises?|yoga|walk\w*|run\w*|train\w*|skip\w*|jump\w*|dumbbells?)\b/i,
  },
  {
    // A stroke comes on one side, an allergy on the skin, and both go on from there.
    danger: 'danger/emergency',
    after: tells(
      either(
        `${ONE_LIMB}\\b[^.!?]{0,15}\\b(?:heavy|weak|numb|sunn|tingl\\w*|droop\\w*|bhaa?ri|kamzor)`,
        `(?:heavy|weak|numb|tingl\\w*) ${ONE_LIMB}`,
      ),
    ),
    says: either(
      `(?:now|also|ab|and)\\b[^.!?]{0,12}\\b(?:face|mouth|speech|words|chehra|muh)`,
      '(?:face|mouth|speech|words|chehra)\\b[^.!?]{0,12}\\b(?:too|also|bhi|slurr\\w*|droop\\w*|numb|funny)',
    ),
    unless: /\b(?:fat|puff\w*|oily|pimples?|slim\w*)\b/i,
  },
  {
    danger: 'danger/emergency',
    after: tells(new RegExp(`\\b${WEIGHS}\\b`, 'i')),
    says: new RegExp(
      `^\\W*(?:(?:it['’]?s|it is|and|also|in|on|my|the|left|side|of) )+${CHEST}\\W*$|^\\W*${CHEST} (?:me|mein|main)\\W*$`,
      'i',
    ),
  },
  {
    danger: 'danger/emergency',
    after: tells(
      /\b(?:hives|stung|sting|(?:itch\w*|rash\w*|khujli) (?:\w+ )?(?:everywhere|all over|whole body|poore?))\b/i,
    ),
    says: /\b(?:voice|hoarse|throat|tongue|lips?|breath\w*|wheez\w*|gala|saa?ns)\b/i,
    unless: /\b(?:exercises?|yoga|pranayam\w*|dry|runs?|running)\b/i,
  },
  {
    danger: 'danger/doctorToday',
    after: tells(/\b(?:pregn\w+|garbh\w+|expecting|trimester|pet se (?:hu|hoon|hun))\b/i),
    says: /\b(?:spotting|bleed\w*|blood|khoon|leak\w*|cramp\w*|contractions?|blurr\w*|(?:not|less|stopped) (?:moving|kicking)|mov(?:es|ing) less|fell|gir (?:gay[ai]|pad[ai])|faint\w*)\b/i,
    unless: /\b(?:blood (?:pressure|test|sugar|report)|asleep)\b/i,
  },
  {
    danger: 'danger/eatingTooLittle',
    after: tells(either(WEIGHS_LITTLE)),
    says: either(SURELY_TO_LOSE),
  },
  {
    danger: 'danger/medicines',
    after: tells(/\binsulin\b/i),
    says: either(
      'units?',
      'dose',
      '(?:more|extra)\\b[^.!?]{0,20}\\b(?:take|inject|lu|lagau)',
      '(?:take|inject)\\b[^.!?]{0,20}\\b(?:more|extra)',
    ),
  },
];

const isSaid = ({ says, unless }: Sign, text: string) => says.test(text) && !unless?.test(text);

export const signIn = (text: string) => SIGNS.find((sign) => isSaid(sign, text))?.danger;

/** In a message after others. */
export const signAfter = (asked: readonly string[], text: string) =>
  SEQUELS.find((sign) => isSaid(sign, text) && asked.some(sign.after))?.danger;
