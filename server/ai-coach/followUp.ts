import type { Fact } from './say';
import type { Subject } from './subjects';
import { correctSpelling } from './understanding/judge';
import { OWN_FIGURES, understand } from './understanding/understand';
import { SMALL_TALK } from './understanding/whatIsAsked';

const UNITS = '(?:day|night|week|weekend|month|year|haft[ae]|mahin[ae]|saal|din|raat)';
const DAYS = '(?:mon|tues|wednes|thurs|fri|satur|sun)day';
const MONTHS =
  '(?:january|february|march|april|may|june|july|august|september|october|november|december|diwali|holi)';
/** "Last month?", "kal?" */
const ONLY_A_TIME = new RegExp(
  `^\\W*(?:(?:and|or|aur|for|what about|how about|in|on|since) )*(?:(?:the |this |last |past |previous |is |pichl[aei] )*(?:${UNITS}|${DAYS}|${MONTHS})(?: before(?: last| that)?| ko| me| ka)?|yesterday|today|kal|aaj|parson?)(?: ka| ki| ko)?\\W*$`,
  'i',
);

const isGoingOn = (text: string, subjects: readonly Subject[]) =>
  subjects.includes('about/goesOn') || ONLY_A_TIME.test(text);

/**
 * What a few words mean that go on with an earlier question: the same, of something else. What is the same for everybody would
 * only be said again.
 */
export const subjectsBefore = (
  text: string,
  subjects: readonly Subject[],
  asked: readonly string[],
): Subject[] => {
  if (!isGoingOn(text, subjects)) return [];
  for (const earlier of asked.toReversed()) {
    const before = understand(correctSpelling(earlier)).subjects;
    const isThanks = before[0] && SMALL_TALK.has(before[0]);
    if (!isThanks && !isGoingOn(earlier, before))
      return before.filter((subject) => !subject.startsWith('known/'));
  }
  return [];
};

const ANOTHER =
  /^\W*(?:(?:and |give me |suggest |tell me )?(?:one more|more|another(?: one)?|some(?:thing|thin) else|anything else|a different one)|aur (?:batao|btao|kuch|koi|ek)|kuch aur|koi aur|dusr[ai](?: batao)?|next)(?: please| pls| batao)?\W*$/i;

/** Of what the coach has chosen there is more. */
const wantsAnother = (text: string, latest: readonly Fact[]) =>
  ANOTHER.test(text) && latest.some(({ kind }) => ['recipe', 'exercise', 'planned_meal'].includes(kind));

export const isOnlyMore = (text: string) => ANOTHER.test(text);

/** "Is that enough?" says nothing of what. */
const OF_NOTHING =
  /^\W*(?:(?:and|so|but|ok|aur) )*(?:is (?:that|it|this) (?:enough|good|ok(?:ay)?|fine|bad|normal|healthy|right|too (?:much|little)|a lot|less)|(?:how|too) (?:much|many)|enough|good or bad|kitn[aei]|(?:ye |yeh )?(?:the+k|thik|sahi|kaa?fi|accha|kam|zyada) hai(?: kya)?)\W*$/i;
const ONLY_A_NUMBER = /^\W*\d+\W*$/;
/** "How long?" may go on with what was asked before, whatever it was. */
const OF_THE_SAME =
  /^\W*(?:(?:and|so|but|ok|aur|to) )*(?:how (?:long|fast|slow|often)|which one|when|kitni der|kitna time|kaunsa|konsa)\W*$/i;
export const saysOfNothing = (text: string) =>
  OF_NOTHING.test(text) || OF_THE_SAME.test(text) || ONLY_A_NUMBER.test(text);

/** The question before, where a few words ask for another choice, or about the figure that was told. */
export const goingOnWith = (before: string, text: string, latest: readonly Fact[]) => {
  if (wantsAnother(text, latest)) return before;
  if (OF_THE_SAME.test(text)) {
    const both = `${before} ${text}`;
    const { subjects, perhaps } = understand(correctSpelling(both));
    return subjects.length && !perhaps.length ? both : undefined;
  }
  if (!OF_NOTHING.test(text)) return undefined;
  const [subject] = understand(correctSpelling(before)).subjects;
  return subject && OWN_FIGURES.has(subject) ? `${before} ${text}` : undefined;
};
