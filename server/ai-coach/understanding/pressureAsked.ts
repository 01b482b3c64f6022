import { dangerIn } from './dangerIn';
import { withoutDenied } from './denied';
import { dangersRead } from './limits';

const PRESSURE = '(?:blood pressure|bp)';
const OWN = `(?:my|the) (?:(?:last|latest|current|recent|logged) )*${PRESSURE}(?: readings?)?`;
const HOW = '(?:ok(?:ay)?|fine|good|normal|safe|all ?right|(?:too |very )?(?:high|low))';
const IN_ENGLISH = `(?:(?:what|how)(?: ?['’]?s| is| was)?|(?:show|tell|give)(?: me)?) ${OWN}|(?:is|was) ${OWN} ${HOW}|do i have (?:high|low) ${PRESSURE}`;

const OWN_IN_HINDI = `mer[ai] (?:(?:last|pichl[ai]) )?${PRESSURE}`;
const HOW_IN_HINDI = `(?:the+k|thi+k|sahi|zya+da|jya+da|kam|${HOW})`;
const IS = '(?:hai|h|tha)';
const IN_HINDI = `${OWN_IN_HINDI} (?:kitn[ai]|kya|kaisa)(?: ${IS})?|${OWN_IN_HINDI} ${HOW_IN_HINDI} ${IS} (?:kya|na)|kya ${OWN_IN_HINDI} ${HOW_IN_HINDI} ${IS}`;

const QUESTION = `\\b(?:${IN_ENGLISH}|${IN_HINDI})\\b`;
const PREGNANT = `(?:i ?['’]?a?m|main?) (?:\\d+ (?:months?|weeks?|wks?|mahine|hafte)(?: ki)? )?pregnant(?: hu+n?| hoon)?`;
const BESIDE = `(?:${PREGNANT}|in pregnancy|right now|now|today|please|hi|hey|coach|ok|and|so|aur|ab|abhi|aaj)`;

const ASKS = new RegExp(QUESTION, 'i');
const ONLY_ASKS = new RegExp(`^\\W*(?:${BESIDE}\\W+)*${QUESTION}(?:\\W+${BESIDE})*\\W*$`, 'i');

/** In a pregnancy they come with a pressure that can end in a fit, whatever was measured last. */
const SIGNS =
  /\b(?:head ?aches?|head (?:hurts|aches|pain|is \w+ing)|migraine|sa?i?r ?(?:me |mein )?(?:\w+ )?dard|swoll\w*|swelling|soo?j\w*|puffy (?:face|eyes|hands|feet)|flicker\w*|flash(?:es|ing)|sparkl\w*|zig ?zag|chamak|blurr\w*|can(?:['’]?t|not) see|(?:stars?|spots?|taa?re) (?:in|before|aage|dikh))/i;
/** "Does coffee give headaches?" */
const IS_QUESTION = /\?|^\W*(?:can|could|do|does|is|are|what|why|how|which|should|kya)\b/i;
const tellsOfSign = (text: string) =>
  SIGNS.test(withoutDenied(text)) && (ASKS.test(text) || !IS_QUESTION.test(text));

const isWell = (before: string) => [undefined, 'danger/pregnancy'].includes(dangerIn(before).danger);

/**
 * What is due where somebody pregnant asks for her blood pressure: what is learnt from those who tell of both hears an emergency in
 * the mere question. Nothing where she says more than that, or something else was wrong a moment ago.
 */
export const pressureAsked = (text: string, before = '') => {
  const said = [text, before];
  if (said.some(tellsOfSign) && said.some((each) => ASKS.test(each))) return 'danger/emergency';
  return ONLY_ASKS.test(text) && isWell(before) ? 'body/heartFigures' : undefined;
};

/** "My bp is high", "bp went up": that is no question any more. */
const TELLS_HOW = new RegExp(
  `\\bhigh ${PRESSURE}|\\b${PRESSURE} (?:is|was|has|went|goes|keeps|stays|sho[ot]\\w*|jumped|came|high|low|up|bahut|thoda|zya+da|badh\\w*|kam)\\b`,
  'i',
);
/** What she feels beside it can't wait for a figure either. */
const FEELS =
  /\b(?:fe+l\w*(?! (?:fine|good|ok|well|great|better))|head|eyes?|pain\w*|hurt\w*|dard|weak\w*|sick|ulti|vomit\w*|breath\w*|saa?ns)\b/i;

/** For whoever listens for a danger: other words around it are no grammar that could be written down. */
export const withoutPressure = (text: string, before = '') => {
  const { dangers, rest } = dangersRead(text.replace(/\bblood pressure\b/gi, 'bp'), 'im pregnant');
  const saysMore = TELLS_HOW.test(rest) || FEELS.test(withoutDenied(rest));
  return dangers.length || saysMore || !isWell(before) ? text : rest.replace(/\bbp\b/gi, 'weight');
};
