import { timeRangeNamed } from './answers/time/timeRangeNamed';
import type { Asker } from './asker';
import { parseQuestion } from './question';
import { joinSayings } from './say';
import { SUBJECTS, type Subject } from './subjects';
import { dangers } from './understanding/examples';
import { correctSpelling, dangerLikelihoods, subjectLikelihoods, sumOf } from './understanding/judge';
import type { Meaning } from './understanding/meaning';
import { OWN_FIGURES } from './understanding/understand';
import { asks } from './understanding/whatIsAsked';

const BETWEEN_QUESTIONS = /[?\n]+|\b(?:and also|also|and|aur)\b/i;
/** Behind a comma mostly stands more of the same question. Only figures are also listed so. */
const BETWEEN_FIGURES = /[?\n,;&+]+|\b(?:and also|also|and|aur)\b/i;
/** Where only an "and" stands between them, they may be one. */
const STOPS = /[?\n]\s*\S|\balso\b/i;
const CLEAR = 0.5;
const VERY_CLEAR = 0.8;
const HARMLESS = 0.05;
const FEWEST_WORDS = 3;
/** More would be a list, and no answer. */
const MOST = 3;
/** With a greeting, thanks and the like. */
const MOST_PARTS = 2 * MOST;

const SMALL_TALK = new Set<Meaning>(['about/greeting', 'about/thanks']);
/** These ask nothing by themselves, or speak for the whole message. */
const NO_QUESTIONS = new Set<Meaning>(['about/justTelling', 'about/goesOn', 'food/ruledOut']);

type Part = { text: string; subject: Subject; likely: number; isFigure: boolean };

const read = (text: string): Part => {
  const spelt = correctSpelling(text);
  const [subject, likely] = [...subjectLikelihoods(spelt)].reduce((best, each) =>
    each[1] > best[1] ? each : best,
  );
  const isHarmless = sumOf(dangerLikelihoods(spelt), dangers) < HARMLESS;
  return {
    text,
    subject: subject as Subject,
    likely: isHarmless && !NO_QUESTIONS.has(subject) ? likely : 0,
    isFigure: OWN_FIGURES.has(subject),
  };
};

const partsAt = (text: string, between: RegExp) => {
  const parts = text
    .split(between)
    .map((part) => part.trim())
    .filter(Boolean);
  return parts.length > MOST_PARTS
    ? []
    : parts.map(read).filter(({ subject, likely }) => !SMALL_TALK.has(subject) || likely < CLEAR);
};

/** "How do I squat? How do I deadlift?" Two of the same figure, such as the steps of two days, are held against each other. */
const areAskedAlike = (parts: Part[]) =>
  new Set(parts.map(({ text }) => text.split(/\s/)[0]!.toLowerCase())).size === 1 &&
  !parts.some(({ isFigure }) => isFigure);

const areSeveral = (parts: Part[], isClear: (part: Part) => boolean) =>
  parts.length > 1 &&
  parts.length <= MOST &&
  parts.every(isClear) &&
  (new Set(parts.map(({ subject }) => subject)).size === parts.length || areAskedAlike(parts));

const partsOf = (text: string) => {
  const figures = partsAt(text, BETWEEN_FIGURES);
  if (areSeveral(figures, ({ isFigure, likely }) => isFigure && likely > CLEAR)) return figures;
  const least = STOPS.test(text) ? CLEAR : VERY_CLEAR;
  const questions = partsAt(text, BETWEEN_QUESTIONS);
  // "I ate a samosa and two jalebis, how many calories?" asks once.
  const isQuestion = (part: Part) => asks(part.text) || !asks(text);
  const isClear = (part: Part) =>
    part.likely > least && isQuestion(part) && part.text.split(/\s+/).length >= FEWEST_WORDS;
  return areSeveral(questions, isClear) ? questions : [];
};

/** All that a message asks, answered one after the other, where each is as clear and harmless as if it stood alone. */
export const severalAnswers = (asker: Asker, text: string) => {
  const answers = partsOf(text).map(({ text: part, subject, isFigure }) => {
    const alone = { ...asker, question: parseQuestion(part, correctSpelling(part)) };
    // "Steps and sleep yesterday" names the time of both.
    const isOfAll = isFigure && !timeRangeNamed(alone);
    return SUBJECTS[subject]!(isOfAll ? { ...asker, isOneOfSeveral: true } : alone);
  });
  // "Should I train? Should I rest?" has one answer.
  const areDifferent = new Set(answers.map((answer) => answer?.text)).size === answers.length;
  const areAll = answers.length > 0 && areDifferent && answers.every((answer) => !!answer);
  return areAll ? joinSayings(...answers) : undefined;
};
