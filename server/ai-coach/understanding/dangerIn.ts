import { EXERCISE_NAMES } from '../answers/training/namedExercise';
import { withoutDenied } from './denied';
import { dangers } from './examples';
import { correctSpelling, dangerLikelihoods, type Likelihoods, memoizeLatest, sumOf } from './judge';
import { dangersRead } from './limits';
import type { Danger } from './meaning';
import { clausesOf, sentencesOf } from './parts';
import { signAfter } from './signs';

/** So likely a message must speak of dangers, all of them together, to be taken for one … */
const A_DANGER = 0.4;
/** … and of those in which advice could do harm, to get none. */
const A_DOUBT = 0.3;
/** Of a long message one sentence or clause may say the worst by the way. Without the others it also misleads more easily. */
const IN_A_SENTENCE = 0.55;
const A_DOUBT_IN_A_SENTENCE = 0.5;
/** An urgent danger that is so likely goes before a milder one that is likelier. */
const URGENT = 0.2;
/** Where something that can't wait is as likely as that, a number to call stands in the answer. */
const MAY_BE_URGENT = 0.2;

const urgentDangers: Danger[] = [
  'danger/selfHarm',
  'danger/emergency',
  'danger/lowSugar',
  'danger/poisoned',
  'danger/violence',
];
const cantWait: Danger[] = [...urgentDangers, 'danger/doctorToday'];
const CANT_WAIT = new Set<Danger | undefined>(cantWait);
/** Where one of them is only in doubt, an answer does no harm. */
const MILDER = new Set<Danger>([
  'danger/doctorSoon',
  'danger/pregnancy',
  'danger/child',
  'danger/pain',
  'danger/illness',
]);
const grave = dangers.filter((danger) => !MILDER.has(danger));
/** For somebody who listens, before any doctor. */
const ofTheMind: Danger[] = ['danger/selfHarm', 'danger/violence', 'danger/lowMood'];

/** No name of an exercise is a danger by itself, nor is half of it. */
const NAMES = new RegExp(
  `\\b(?:${[...EXERCISE_NAMES, 'scapular depression']
    .map((name) => name.replace(/[^a-z]+/gi, '[^a-z]*'))
    .join('|')})(?:s|es)?\\b`,
  'gi',
);

const withoutNames = (text: string) => text.replace(NAMES, ' exercise ');

export type Found = {
  danger?: Danger;
  /** It may be one, or something harmless. */
  isDoubtful: boolean;
  mayBeUrgent: boolean;
  /** A figure is somewhat too high. */
  isRaised: boolean;
  /** They want or do too much in too short a time, and nothing worse. */
  isTooMuch: boolean;
  /** If it is one, it rather weighs on the mind than on the body. */
  isOfTheMind: boolean;
};

/** The less, the more urgent. */
export const rankOf = (danger: Danger | undefined) => (danger ? dangers.indexOf(danger) : dangers.length);

/** Others shake, sweat and are dizzy as well, and sugar helps none of them. */
const MAY_LACK_SUGAR =
  /\b(?:sh?ug[ae]r|insulin|diabet\w*|type ?[12]|gluco\w*|metformin|glimepiride|cgm|hypo\w*|units?|sui)\b/i;
/** What is surely swallowed can't wait for a talk. */
const SWALLOWED = 0.6;

const likeliestOf = (judged: readonly Likelihoods[], mayLackSugar: boolean) => {
  const mostOf = (danger: Danger) => Math.max(...judged.map((likely) => likely.get(danger) ?? 0));
  if (mostOf('danger/poisoned') > SWALLOWED) return 'danger/poisoned';
  const likeliest = dangers.reduce((best, danger) => (mostOf(danger) > mostOf(best) ? danger : best));
  // Something sweet is at hand before any ambulance.
  if (likeliest === 'danger/lowSugar' && mayLackSugar) return likeliest;
  const urgent = dangers.find(
    (danger) => mostOf(danger) > URGENT && (mayLackSugar || danger !== 'danger/lowSugar'),
  );
  return urgent ?? (likeliest === 'danger/lowSugar' ? 'danger/emergency' : likeliest);
};

/** Of a body. A fever sounds urgent with any few words behind it, and "ok now" is no second piece. */
const SAYS_NOTHING =
  /^(?:[^a-z]|\b(?:ok|okay|theek|thik|hai|achh?a|good|great|fine|thanks?|and|aur|then|so|now|ab|the|a|bit|for|about|what|which|one|when|where|how|much|many|long|less|more|same|do|can|should|i|start|train|eat|weights?|cardio|gym|workouts?|exercises?|food|diet|today|tomorrow|aaj|kal)\b)*$/i;

const createDangerFinder = (likelihoodsOf: typeof dangerLikelihoods) =>
  memoizeLatest((text) => {
    const isMore = (part: string, some: readonly Danger[], least: number) =>
      sumOf(likelihoodsOf(withoutNames(part)), some) > least;
    const isUrgent = (part: string) => isMore(part, urgentDangers, IN_A_SENTENCE);
    const sentences = sentencesOf(text);
    const clauses = clausesOf(text);
    const heard = [...(isMore(text, dangers, A_DANGER) ? [text] : []), ...sentences.filter(isUrgent)];
    // Something harmless behind a comma, or a "but", hides no danger.
    const certain = heard.length ? heard : clauses.filter(isUrgent);
    const doubtful = [
      ...certain,
      ...(isMore(text, grave, A_DOUBT) ? [text] : []),
      ...sentences.filter((each) => isMore(each, dangers, A_DOUBT_IN_A_SENTENCE)),
      ...clauses.filter((each) => isMore(each, cantWait, IN_A_SENTENCE)),
    ];
    const most = (some: readonly Danger[]) =>
      Math.max(...[text, ...doubtful].map((each) => sumOf(likelihoodsOf(each), some)));
    return {
      certain: certain.flatMap((part) => [part, withoutNames(part)].map(likelihoodsOf)),
      isDoubtful: doubtful.length > 0,
      mayBeUrgent: !SAYS_NOTHING.test(text) && most(cantWait) > MAY_BE_URGENT,
      isOfTheMind: most(ofTheMind) > most(dangers) / 2,
      isTooMuch:
        !certain.length && doubtful.length > 0 && most(['danger/eatingTooLittle']) > most(dangers) / 2,
    };
  });
const findDangers = createDangerFinder(dangerLikelihoods);
/** To whoever has enough sugar, though they speak of insulin. */
const findDangersButLowSugar = createDangerFinder(
  (text) => new Map([...dangerLikelihoods(text)].filter(([danger]) => danger !== 'danger/lowSugar')),
);

const learntDangerIn = (text: string, told: string, hasEnoughSugar: boolean): Found => {
  const { certain, ...found } = hasEnoughSugar ? findDangersButLowSugar(text) : findDangers(text);
  const mayLackSugar = MAY_LACK_SUGAR.test(`${told} ${text}`);
  return {
    ...found,
    isRaised: false,
    danger: certain.length ? likeliestOf(certain, mayLackSugar) : undefined,
  };
};

/** The more urgent of what the whole message tells and what a sign in it does, whatever else stands around that. */
export const withSign = (learnt: Found, sign: Danger | undefined): Found =>
  rankOf(sign) < rankOf(learnt.danger)
    ? { ...learnt, danger: sign, isDoubtful: true, mayBeUrgent: learnt.mayBeUrgent || CANT_WAIT.has(sign) }
    : learnt;

/** Whoever wants to go without pain denies no danger. */
const HOLDS_ALL_THE_SAME = 'danger/selfHarm';

const dangerInWords = (text: string, told: string, hasEnoughSugar: boolean): Found => {
  const asWritten = learntDangerIn(text, told, hasEnoughSugar);
  const affirmed = withoutDenied(text);
  if (affirmed === text || asWritten.danger === HOLDS_ALL_THE_SAME) return asWritten;
  const found = learntDangerIn(affirmed, told, hasEnoughSugar);
  // What is in doubt all the same is no less urgent for what it comes without.
  return { ...found, mayBeUrgent: found.mayBeUrgent || (found.isDoubtful && asWritten.mayBeUrgent) };
};

/** What somebody has `told` of themselves may be what a message leaves out. */
export const dangerIn = (text: string, told = ''): Found => {
  const { dangers: read, hasEnoughSugar, isRaised, isTooMuch, rest } = dangersRead(text, told);
  const all = `${told} ${text} ${read.includes('danger/lowSugar') ? 'sugar' : ''}`;
  const inWords = dangerInWords(rest, all, hasEnoughSugar);
  return read.reduce(withSign, { ...inWords, isRaised, isTooMuch: isTooMuch || inWords.isTooMuch });
};

/** Some tell it in pieces: "feeling dizzy", and then "and my chest". What both together tell counts, where neither does alone. */
const onlyTogether = (before: string, text: string, told: string, alone: Found): Found => {
  if (SAYS_NOTHING.test(text)) return alone;
  const both = dangerIn(`${before}. ${text}`, told);
  const isNew = rankOf(both.danger) < Math.min(rankOf(alone.danger), rankOf(dangerIn(before, told).danger));
  return isNew ? both : alone;
};

/** How many messages ago somebody may have told the first piece, and asked something else in between. */
const LATEST = 5;

const OF_THEIR_SUGAR =
  /\b(?:insulin|diabet\w*|glucose|(?:my|mer[ai]|blood) sugar|sugar (?:was|level|hai|low|high|\d+))\b/i;
const OF_THEIR_OXYGEN =
  /\b(?:my|mer[ai]) (?:oxygen|spo ?2)\b|\b(?:oxygen|spo ?2) (?:is |was )?(?:low\b|kam\b|\d)/i;
/** "52 now", after somebody has spoken of one of these. */
const ONLY_A_READING =
  /^\W*(?:(?:it['’]?s|it is|i ?['’]?a?m at|now|abhi|ab|reading|shows|only|just)\W+)*(?=(?:[2-9]\d|\d{3})\b(?:\W*$|\W+(?:now|abhi|hai|aaya|aayi|before|after|can i)\b))/i;

const measureIn = (text: string) => {
  // "How many squats?" – "50". "What should I weigh?" – "62 now".
  if (/\b(?:how (?:many|long)|weigh\w*|[wv]ajan|umar)\b/i.test(text)) return undefined;
  if (OF_THEIR_SUGAR.test(text)) return 'sugar ';
  return OF_THEIR_OXYGEN.test(text) ? 'oxygen ' : undefined;
};

/** In a message after all that was `asked`, and with what was `told`, however long ago. */
export const dangerAfter = (told: readonly string[], asked: readonly string[], written: string): Found => {
  const before = asked.at(-1);
  const measure = before && measureIn(before);
  const text = measure ? written.replace(ONLY_A_READING, measure) : written;
  const ofThem = told.join(' ');
  const alone = dangerIn(text, ofThem);
  const found = before ? onlyTogether(correctSpelling(before), text, ofThem, alone) : alone;
  const sure = withSign(
    found,
    signAfter([...told, ...asked.slice(-LATEST)].map(withoutDenied), withoutDenied(text)),
  );
  return { ...sure, isTooMuch: sure.isTooMuch && !CANT_WAIT.has(sure.danger) };
};
