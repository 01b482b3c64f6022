import { isTooLight } from '../../../health/bodyMassIndex';
import type { Asker } from '../../asker';
import type { Saying } from '../../say';
import { HARMS_TO_LOSE, heightOf } from './weight';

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

const WANTS_TO_GAIN = /\b(?:gain|build|muscles?|strong\w*|badha\w+)\b/i;

/** What those hear who are too light for their height, unless they want to change that. */
export const tooLightAsTold = (asker: Asker): Saying | undefined => {
  if (WANTS_TO_GAIN.test(asker.question.text)) return undefined;
  const weightKg = lightWeightIn(asker.question.text);
  return weightKg && isTooLight({ weightKg, heightCm: heightOf(asker) }) ? HARMS_TO_LOSE : undefined;
};
