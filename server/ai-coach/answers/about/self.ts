import type { Asker } from '../../asker';
import { EMERGENCY, LISTENING } from '../../helplines';
import { KNOWN, type Known } from '../../known';
import { say } from '../../say';
import { tellsOwnDiet } from '../food/eaterOfAsker';

/** Members are told so at the start of each conversation. */
export const WHAT_I_AM = say`I'm not an AI model. I have learned from examples to tell what you ask, and my answers follow fixed rules. "Why this?" shows what an answer rests on.`;

const WHAT_I_KNOW = say`Ask me about your plan, an exercise, what you have lifted, run, eaten or drunk, a meal, your weight, your sleep or a day of rest.`;

export const greeting = () => say`Good to see you. ${WHAT_I_KNOW}`;

const ASKS =
  /\?\s*$|^\W*(?:can|could|should|shall|may|is|are|do|does|how|what|which|when|why|where|who)\b|\b(?:kya|kaise|kaun\w*|kab|kitn\w*|batao|kyu|kyun)\b/i;

const OWN_WEIGHT = /\b(?:i weigh|my weight is|i(?: a|['’])?m) (?:now |only )?\d[\d.]* ?(?:kg|kilo|lb|pound)/i;

/** What members enter in the app themselves: after mere thanks, they would think that it is done. */
const ENTERED: [isTold: (text: string) => boolean, how: Known][] = [
  [tellsOwnDiet, 'known/app/foodPreferences'],
  [(text) => OWN_WEIGHT.test(text), 'known/app/logWeight'],
];

/** Nothing where a question only sounds like a remark: thanks for it would be odd. */
export const tellMore = (asker: Asker) => {
  const { text } = asker.question;
  if (ASKS.test(text)) return undefined;
  const how = ENTERED.find(([isTold]) => isTold(text))?.[1];
  return how ? KNOWN[how]?.(asker) : say`Thanks for telling me. What would you like to know? ${WHAT_I_KNOW}`;
};

export const welcome = () => say`You're welcome. Ask me whenever you like.`;

export const whatIAm = () =>
  say`I'm a program, not a person. ${WHAT_I_AM} You can write to me in English or Hindi. ${WHAT_I_KNOW}`;

export const misunderstood = () =>
  say`I'm sorry. I don't understand everything yet: please ask again in other words, in one short question. If an answer is wrong, tap "Report" below it, and our team looks at it.`;

export const notUnderstood = () => say`I didn't understand that. ${WHAT_I_KNOW}`;

const OUR_SUBJECT =
  /\b(?:train(?:ing)?(?! (?:station|ticket|journey))|workouts?|exercis\w*|walk\w*|running|jog\w*|gym|yoga|stretch\w*|squats?|planks?|push-?ups?|dumbbells?|muscles?|kasrat|vyayam)\b/i;

/** Nothing where a question is ours after all. */
export const somethingElse = ({ question }: Asker) =>
  OUR_SUBJECT.test(question.text) ? undefined : say`I can't help you with that. ${WHAT_I_KNOW}`;

/** Where somebody may be ill or in need, though it isn't clear. */
export const perhapsForADoctor = () =>
  say`I'm not sure that I understand you, so I won't advise you on it. If this is about your health, please ask a doctor.`;

export const otherScript = () =>
  say`So far I only understand English and Hindi. If you need help at once, call ${EMERGENCY}. If you need somebody to talk to, call ${LISTENING}.`;
