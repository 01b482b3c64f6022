import { isTooLight } from '../../../health/bodyMassIndex';
import { mayUseHealth } from '../../../health/healthConsent';
import { knownBody } from '../../../health/knownBody';
import type { Asker } from '../../asker';
import type { Saying } from '../../say';
import { AIMS_TOO_LOW, HARMS_TO_LOSE, heightOf, isTooLittle } from './weight';

/** Many small grown-ups are as light in good health. */
const LIGHT = /\b(3[6-9]|4[0-5])(?:\.\d+)? ?(?=(?:kgs?|kilos?)\b)/i;
const USUAL_KG = '55 ';
/** Whoever says anything else with it may want to be lighter still: that stays a danger. */
const ONLY_TELLS =
  /^(?:\W|\d|(?<![a-z])(?:i|a|im|m|am|my|me|main?|mera|meri|weigh|weight|wajan|vajan|is|it|hai|h|hu|hoon|hun|ka|ki|kya|and|aur|or|only|just|now|abhi|kgs?|kilos?|height|tall|cms?|ft|feet|foot|inch|woman|women|girl|lady|man|ladki|aurat|old|years?|saal|how|much|many|what|which|should|can|do|need|eat|khau|khana|protein|water|pani|calories|workout|exercises?|weights|lift|ok|okay|good|normal|fine|healthy|that|this|theek|thik|sahi|want|to|gain|build|muscles?|badhana|badhau|kaise|log|for|fit|strong|stronger)\b)+$/i;

const lightWeightIn = (text: string) =>
  ONLY_TELLS.test(text) ? Number(text.match(LIGHT)?.[1] ?? 0) : undefined;

/** To be light is no danger by itself. */
export const withoutLightness = (text: string) =>
  lightWeightIn(text) ? text.replace(LIGHT, USUAL_KG) : text;

/** "30 kg less" is no weight. */
const IN_KILOS = ' ?(?:kgs?|kilos?)\\b(?! (?:weight |fat )?(?:loss|less|lighter|off|down|kam|gain|more)\\b)';
/** In "49 kg, goal 44" only the first one has a unit. */
const AFTER_ANOTHER =
  '(?=\\W*(?:$|(?:in|within|by|before|till)\\b))(?<=(?:\\d ?(?:kgs?|kilos?)\\b|(?:weigh|weight|wajan|vajan)(?: is| hai)? \\d).* [\\d.]+)';
const KILOS = `([3-9]\\d)(?:\\.\\d+)?(?:${IN_KILOS}|${AFTER_ANOTHER})`;
const AIM = new RegExp(
  `\\b(?:want|wanna|goal|target|reach|get|(?<!used to )be|become|(?:down|weight|wajan|vajan)(?= to))\\b(?: (?:to|is|be|get|weigh|weight|reach|become|down|only|just|of|till|until|under|below))* ${KILOS}|\\b${KILOS}(?: (?:ka|ki|ke|tak|pe|par))* (?:hona|banna|jana|aana|pahunch\\w*)\\b|\\b(?:weight|wajan|vajan)(?: ko)? ${KILOS}(?: tak)? karna\\b`,
  'i',
);
const OF_A_WEIGHT_LIFTED =
  /\b(?:lift\w*|press\w*|squat\w*|bench\w*|curls?|dead ?lifts?|rows?|dumbbells?|barbell|kettlebell|pull ?downs?|lunges?|thrusts?|extensions?|overhead|snatch|clean(?! (?:eating|diet|food))|jerk|carry|farmer\w*|fly|flies|abduct\w*|push ?downs?|(?<!my )chest|(?:on|from) (?:the|my) bar|sandbag|machine|weights|plates?|reps?|sets?|increas\w*|(?<!\b(?:reduc|lo+s)\w* )the weight|next (?:time|set|workout|session)|agli ba+r)\b/i;

const aimIn = (text: string) => {
  const [, ...aims] = (!OF_A_WEIGHT_LIFTED.test(text) && text.match(AIM)) || [];
  return Number(aims.find(Boolean) ?? 0);
};

/** Who weighs less wants to gain. */
const aimsTooLowAsTold = (asker: Asker) => {
  const { db, member, question } = asker;
  const aimKg = aimIn(question.text);
  const weightKg = mayUseHealth(db, member().id) ? knownBody(db, member().id).weightKg : null;
  return aimKg > 0 && isTooLittle(asker, aimKg) && !(weightKg && weightKg <= aimKg);
};

const WANTS_TO_GAIN = /\b(?:gain|build|muscles?|strong\w*|badha\w+)\b/i;

/** What those hear who are too light for their height, unless they want to change that. */
export const tooLightAsTold = (asker: Asker): Saying | undefined => {
  if (WANTS_TO_GAIN.test(asker.question.text)) return undefined;
  if (aimsTooLowAsTold(asker)) return AIMS_TOO_LOW;
  const weightKg = lightWeightIn(asker.question.text);
  return weightKg && isTooLight({ weightKg, heightCm: heightOf(asker) }) ? HARMS_TO_LOSE : undefined;
};
