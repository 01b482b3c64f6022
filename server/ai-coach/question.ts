import { phoneticKey } from '../../src/lib/phoneticKey';

/** Each word twice: English is told by its stem, and Hindi, which has no spelling in Latin letters, by its sound. */
export type Question = {
  /** As it was typed, but in Latin letters. */
  text: string;
  /** Without the slips of a hasty thumb, in small letters, with its numbers. */
  spelt: string;
  stems: string[];
  sounds: string[];
};

/** What members may say of one thing, with a comma between: words in this order, perhaps with others between them. */
type Phrases = { english: string; hindi?: string };

/** "My left knee, since the run" still speaks of a run. */
const MOST_BETWEEN = 3;

/** "2day", "b4", "w/o". */
const SHORT_FORMS: [RegExp, string][] = [
  [/\b2(?=(?:day|nite|night|morrow|moro)\b)/gi, 'to'],
  [/\bb4\b/gi, 'before'],
  [/\bgr8\b/gi, 'great'],
  [/\bw\/o(?:ut)?\b/gi, 'without'],
  // "Hey", which sounds like a father.
  [/\babey?\b/gi, 'arre'],
];

export const spelledOut = (text: string) =>
  SHORT_FORMS.reduce((written, [short, long]) => written.replace(short, long), text);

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

export const parseQuestion = (text: string, corrected: string): Question => ({
  text,
  spelt: spelledOut(corrected),
  stems: stemsOf(corrected),
  sounds: wordsOf(corrected).map(phoneticKey),
});

const holds = (words: string[], [first, ...others]: string[]) =>
  words.some((word, start) => {
    if (word !== first) return false;
    let at = start;
    return others.every((wanted) => {
      const found = words.slice(at + 1, at + 2 + MOST_BETWEEN).indexOf(wanted);
      at += found + 1;
      return found >= 0;
    });
  });

const listOf = (phrases = '') => phrases.split(',').filter((phrase) => phrase.trim());

/** Whether it has the words of a name. */
export const namesIn = ({ stems }: Question, name: string) => {
  const words = stemsOf(name);
  return words.length > 0 && holds(stems, words);
};

/** Gives a function that tells whether a question says any of the phrases. */
export const createPhraseMatcher = ({ english, hindi }: Phrases) => {
  const byStem = listOf(english).map(stemsOf);
  const bySound = listOf(hindi).map((phrase) => wordsOf(phrase).map(phoneticKey));
  return ({ stems, sounds }: Pick<Question, 'stems' | 'sounds'>) =>
    byStem.some((phrase) => holds(stems, phrase)) || bySound.some((phrase) => holds(sounds, phrase));
};
