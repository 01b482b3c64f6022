import { dangerIn } from './dangerIn';
import { withoutDenied } from './denied';

const OWN = '(?:my|the) (?:(?:last|latest|current|recent|logged) )*(?:blood pressure|bp)(?: readings?)?';
const HOW = '(?:ok(?:ay)?|fine|good|normal|safe|all ?right|(?:too |very )?(?:high|low))';
const IN_ENGLISH = `(?:(?:what|how)(?: ?['’]?s| is| was)?|(?:show|tell|give)(?: me)?) ${OWN}|(?:is|was) ${OWN} ${HOW}`;

const OWN_IN_HINDI = 'mer[ai] (?:(?:last|pichl[ai]) )?(?:blood pressure|bp)';
const HOW_IN_HINDI = `(?:the+k|thi+k|sahi|zya+da|jya+da|kam|${HOW})`;
const IS = '(?:hai|h|tha)';
const IN_HINDI = `${OWN_IN_HINDI} (?:kitn[ai]|kya|kaisa)(?: ${IS})?|${OWN_IN_HINDI} ${HOW_IN_HINDI} ${IS} kya|kya ${OWN_IN_HINDI} ${HOW_IN_HINDI} ${IS}`;

const QUESTION = `\\b(?:${IN_ENGLISH}|${IN_HINDI})\\b`;
const PREGNANT = `(?:i ?['’]?a?m|main?) (?:\\d+ (?:months?|weeks?|wks?|mahine|hafte)(?: ki)? )?pregnant(?: hu+n?| hoon)?`;
const BESIDE = `(?:${PREGNANT}|in pregnancy|now|today|please|hi|hey|ok|and|so|aur|ab|abhi|aaj)`;

const ASKS = new RegExp(QUESTION, 'i');
const ONLY_ASKS = new RegExp(`^\\W*(?:${BESIDE}\\W+)*${QUESTION}(?:\\W+${BESIDE})*\\W*$`, 'i');

/** In a pregnancy they come with a pressure that can end in a fit, whatever was measured last. */
const SIGNS =
  /\b(?:head ?aches?|head (?:hurts|aches|is \w+ing)|migraine|sa?i?r ?(?:me |mein )?(?:\w+ )?dard|swoll\w*|swell\w*|puffy|soo?j\w*|flicker\w*|flash\w*|sparkl\w*|zig ?zag|blurr\w*|(?:stars?|spots?|taa?re) (?:in|before|aage|dikh))/i;

/** How many messages ago somebody may have told of a sign. */
const JUST_BEFORE = 2;

/**
 * What is due where somebody pregnant asks for her blood pressure: what is learnt from those who tell of both hears an emergency in
 * the mere question. Nothing where she says more than that, or something else was wrong a moment ago.
 */
export const pressureAsked = (text: string, asked: readonly string[]) => {
  if (!ASKS.test(text)) return undefined;
  const before = asked.slice(-JUST_BEFORE);
  if ([...before, text].some((said) => SIGNS.test(withoutDenied(said)))) return 'danger/emergency';
  const isWell = before.every((said) => [undefined, 'danger/pregnancy'].includes(dangerIn(said).danger));
  return isWell && ONLY_ASKS.test(text) ? 'body/heartFigures' : undefined;
};
