import { isTooLight } from '../../../health/bodyMassIndex';
import { mayUseHealth } from '../../../health/healthConsent';
import { knownBody } from '../../../health/knownBody';
import { type Asker, unitsOf } from '../../asker';
import { type Saying, say } from '../../say';
import { PEOPLE } from '../../understanding/figureWords';
import { inKilos } from '../../understanding/numbers';
import { finding } from '../../understanding/saidOf';
import { AIMS_TOO_LOW, HARMS_TO_LOSE, heightOf, isTooLittle } from './weight';

/** Many small grown-ups are as light in good health. */
const LIGHT = /\b(3[6-9]|4[0-5])(?:\.\d+)? ?(?=(?:kgs?|kilos?)\b)/i;
const USUAL_KG = '55 ';
/** Whoever says anything else with it may want to be lighter still: that stays a danger. */
const ONLY_TELLS =
  /^(?:\W|\d|(?<![a-z])(?:i|a|im|m|am|my|me|main?|mera|meri|weigh|weight|[vw]a[jz]an|is|it|hai|h|hu|hoon|hun|ka|ki|kya|and|aur|or|only|just|now|abhi|kgs?|kilos?|height|tall|cms?|ft|feet|foot|inch|woman|women|girl|lady|man|ladki|aurat|old|years?|saal|how|much|many|what|which|should|can|do|need|eat|khau|khana|protein|water|pani|calories|workout|exercises?|weights|lift|ok|okay|good|normal|fine|healthy|that|this|theek|thik|sahi|want|to|gain|build|muscles?|badhana|badhau|kaise|log|for|fit|strong|stronger)\b)+$/i;

const lightWeightIn = (text: string) => {
  const written = inKilos(text);
  return ONLY_TELLS.test(written) ? Number(written.match(LIGHT)?.[1] ?? 0) : undefined;
};

/** To be light is no danger by itself. */
export const withoutLightness = (text: string) =>
  lightWeightIn(text) ? inKilos(text).replace(LIGHT, USUAL_KG) : text;

/** "30 kg less" is no weight. */
const IN_A_UNIT =
  ' ?(?:kgs?|kilos?|lbs?|pounds?)\\b(?! (?:weight |fat )?(?:loss|less|lighter|off|down|kam|gain|more)\\b)';
const TO_BE = '(?:hona|banna|jana|aana|pahunch\\w*)';
const TO_MAKE = '(?:karn[aei]|chahiye)';
/** In "49 kg, goal 44" and "goal weight 40" the last one has no unit. */
const OF_THE_BODY = `(?= ?(?:${TO_BE}|${TO_MAKE})\\b|\\W*(?:$|(?:in|within|by|before|till)\\b))(?<=(?:\\d ?(?:kgs?|kilos?|lbs?|pounds?)|weigh\\w*|[vw]a[jz]an)\\b.*)`;
const WEIGHT = `\\b([3-9]\\d|1\\d\\d)(?:\\.\\d+)?(?:${IN_A_UNIT}|${OF_THE_BODY})`;
const WANTED =
  'want|wanna|goal|target|aim|lakshya|reach|get|(?<!used to )be|become|(?:down|weight|[vw]a[jz]an)(?= to)';
const UP_TO_IT =
  'to|is|be|get|go|come|weigh|weight|reach|become|down|from \\d+(?: ?kgs?)?|only|just|of|for|till|until|under|below';
const AIM = new RegExp(
  [
    `\\b(?:${WANTED})\\b(?:[ :=-]+(?:${UP_TO_IT})\\b)*[ :=-]+${WEIGHT}`,
    `${WEIGHT}(?: (?:ka|ki|ke|tak|pe|par))* ${TO_BE}\\b`,
    `\\b(?:weight|[vw]a[jz]an)\\b(?:.*\\d.*)?(?: ko)? ${WEIGHT}(?: tak)? ${TO_MAKE}\\b`,
  ].join('|'),
  'i',
);
const OF_A_WEIGHT_LIFTED =
  /\b(?:lift\w*|press\w*|squat\w*|bench\w*|curls?|dead ?lifts?|rows?|dumbbells?|barbell|kettlebell|pull ?downs?|lunges?|thrusts?|extensions?|overhead|snatch|clean(?! (?:eating|diet|food))|jerk|carry|farmer\w*|fly|flies|abduct\w*|push ?downs?|(?<!my )chest|(?:on|from) (?:the|my) bar|sandbag|machine|weights|plates?|reps?|sets?|increas\w*|(?<!\b(?:reduc|lo+s)\w* )the weight|next (?:time|set|workout|session)|agli ba+r)\b/i;
/** "60 kg, waist goal 30". */
const OF_ANOTHER_MEASURE =
  /\b(?:waist|kamar|hips?|inch\w*|protein|carbs|fat|fibre|bmi|steps|water|pa+ni|pulse|heart|hr|bpm|sugar|push ?ups?|planks?|age|umar|fit|healthy)\b[^,.;]*$/i;

const aimIn = (text: string) => {
  const found = OF_A_WEIGHT_LIFTED.test(text) ? null : text.match(AIM);
  const [whole = '', ...aims] = found ?? [];
  const isNamed = new RegExp(IN_A_UNIT, 'i').test(whole) || !OF_ANOTHER_MEASURE.test(text);
  return Number((isNamed && aims.find(Boolean)) || 0);
};

/** "My mom is 70 kg, goal 45." How tall she is isn't known. */
const peopleIn = finding(PEOPLE);
const isOfAnother = (text: string) => (peopleIn(text).at(-1)?.what ?? 'me') !== 'me';
const SHORT_CM = 150;
const HARMS_THEM = say`So low a weight could harm them. Please let them talk to a doctor about it first.`;

/** Fewer kilos or pounds are what somebody wants to lose. */
const LEAST_KG = 30;

const aimTooLowAsTold = (asker: Asker) => {
  const { db, member, question } = asker;
  const aimKg = unitsOf(asker).toKg(aimIn(question.text));
  if (aimKg < LEAST_KG) return undefined;
  if (isOfAnother(question.text)) {
    return isTooLight({ weightKg: aimKg, heightCm: SHORT_CM }) ? HARMS_THEM : undefined;
  }
  const weightKg = mayUseHealth(db, member().id) ? knownBody(db, member().id).weightKg : null;
  // Who weighs less wants to gain.
  return isTooLittle(asker, aimKg) && !(weightKg && weightKg <= aimKg) ? AIMS_TOO_LOW : undefined;
};

const WANTS_TO_GAIN = /\b(?:gain|build|muscles?|strong\w*|badha\w+)\b/i;

/** What those hear who are too light for their height, unless they want to change that. */
export const tooLightAsTold = (asker: Asker): Saying | undefined => {
  if (WANTS_TO_GAIN.test(asker.question.text)) return undefined;
  const harms = aimTooLowAsTold(asker);
  if (harms) return harms;
  const weightKg = lightWeightIn(asker.question.text);
  return weightKg && isTooLight({ weightKg, heightCm: heightOf(asker) }) ? HARMS_TO_LOSE : undefined;
};
