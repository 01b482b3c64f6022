import type { Subject } from './subjects';
import { dangers } from './understanding/examples';
import { corrected, judge } from './understanding/judge';

const BETWEEN = /[?\n]+|\b(?:and also|also|and|aur)\b/i;
const FEWEST_WORDS = 3;
/** More would be a list, and no answer. */
const MOST = 3;
/** Where only an "and" stands between them, they may be one. */
const STOPS = /[?\n]\s*\S|\balso\b/i;
const CLEAR = 0.5;
const VERY_CLEAR = 0.9;
const HARMLESS = 0.02;
/** These ask nothing by themselves, or speak for the whole message. */
const NO_QUESTIONS: Subject[] = [
  'about/greeting',
  'about/justTelling',
  'about/thanks',
  'about/goesOn',
  'food/ruledOut',
];

/** What a message asks one after another, each part as clear and harmless as if it stood alone. Nothing where one isn't. */
export const severalQuestions = (text: string): { text: string; subject: Subject }[] => {
  const parts = text
    .split(BETWEEN)
    .map((part) => part.trim())
    .filter(Boolean);
  if (parts.length < 2 || parts.length > MOST) return [];
  const least = STOPS.test(text) ? CLEAR : VERY_CLEAR;
  const found = parts.map((part) => {
    const likely = [...judge(corrected(part))].toSorted(([, one], [, other]) => other - one);
    const danger = likely
      .filter(([meaning]) => (dangers as string[]).includes(meaning))
      .reduce((sum, [, each]) => sum + each, 0);
    return {
      text: part,
      subject: likely[0]![0] as Subject,
      isClear: likely[0]![1] > least && danger < HARMLESS,
    };
  });
  const areClear = found.every(
    ({ text: part, subject, isClear }) =>
      isClear && !NO_QUESTIONS.includes(subject) && part.split(/\s+/).length >= FEWEST_WORDS,
  );
  return areClear && new Set(found.map(({ subject }) => subject)).size === found.length ? found : [];
};
