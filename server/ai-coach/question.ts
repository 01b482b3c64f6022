import { isSlip } from '../nutrition/estimate/slips';
import { soundOf } from '../nutrition/estimate/sounds';

/** Each word twice: English is told by its stem, and Hindi, which has no spelling in Latin letters, by its sound. */
export type Question = { text: string; stems: string[]; sounds: string[] };

/**
 * What members may say of one thing, with a comma between: words in this order, perhaps with others between them. A star
 * stands for any ending.
 */
export type Phrases = { english: string; hindi?: string };

/** "Pain in my left knee" still is a pain in the knee. */
const MOST_BETWEEN = 3;

/** Shorter words look too much alike to be taken for slips. */
const FEWEST_LETTERS = 6;

/** "2day", "b4". */
const FIGURES_AS_LETTERS: [RegExp, string][] = [
  [/\b2(?=(?:day|nite|night|morrow|moro)\b)/gi, 'to'],
  [/\bb4\b/gi, 'before'],
  [/\bgr8\b/gi, 'great'],
];

export const spelledOut = (text: string) =>
  FIGURES_AS_LETTERS.reduce((written, [figure, letters]) => written.replace(figure, letters), text);

export const wordsOf = (text: string) =>
  spelledOut(text)
    .toLowerCase()
    .normalize('NFKD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .replace(/\b(push|pull|sit|step|warm)[ -]?ups?\b/g, '$1up')
    .match(/[a-z]+/g) ?? [];

export const stemOf = (word: string) =>
  word
    .replace(/(?<=...)(?:ing|ed)$/, '')
    .replace(/(?<=..[^s])s$/, '')
    .replace(/(?<=..)([^aeiou])\1$/, '$1')
    .replace(/(?<=...)e$/, '');

export const stemsOf = (text: string) => wordsOf(text).map(stemOf);

/** At first those that would be taken for slips of others: "should" for the shoulder, "cancel" for cancer. */
const known = new Set(
  stemsOf(`should, healthy, meditation, cancel, complete, butter, burger, station, operating, operator, expert, threat,
    prison, homeless, modest, strike, harmony`),
);

const meantBy = (stem: string) => {
  if (stem.length < FEWEST_LETTERS || known.has(stem)) return stem;
  return (
    [...known].find(
      (each) => each[0] === stem[0] && each.length >= FEWEST_LETTERS - 1 && isSlip(stem, each),
    ) ?? stem
  );
};

export const hear = (text: string): Question => ({
  text,
  stems: stemsOf(text).map(meantBy),
  sounds: wordsOf(text).map(soundOf),
});

const isWord = (word: string, wanted: string) =>
  wanted.endsWith('*') ? word.startsWith(wanted.slice(0, -1)) : word === wanted;

const holds = (words: string[], [first, ...others]: string[]) =>
  words.some((word, start) => {
    if (!isWord(word, first!)) return false;
    let at = start;
    return others.every((wanted) => {
      const ahead = words.slice(at + 1, at + 2 + MOST_BETWEEN);
      const found = ahead.findIndex((next) => isWord(next, wanted));
      at += found + 1;
      return found >= 0;
    });
  });

const soundsOf = (phrase: string) =>
  phrase
    .trim()
    .split(/\s+/)
    .map((word) => (word.endsWith('*') ? `${soundOf(word.slice(0, -1))}*` : soundOf(word)));

export const listOf = (phrases = '') => phrases.split(',').filter((phrase) => phrase.trim());

/** Whether it has the words of a name. */
export const namesIn = ({ stems }: Question, name: string) => {
  const words = stemsOf(name);
  return words.length > 0 && holds(stems, words);
};

/** Gives what tells whether a question says any of the phrases. */
export const whetherItSays = ({ english, hindi }: Phrases) => {
  const byStem = listOf(english).map(stemsOf);
  const bySound = listOf(hindi).map(soundsOf);
  for (const stem of byStem.flat()) known.add(stem);
  return ({ stems, sounds }: Pick<Question, 'stems' | 'sounds'>) =>
    byStem.some((phrase) => holds(stems, phrase)) || bySound.some((phrase) => holds(sounds, phrase));
};
