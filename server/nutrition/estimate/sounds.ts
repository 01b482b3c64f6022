import { phoneticKey, SAME_WORDS } from '../../../src/lib/phoneticKey';
import { isNumberWord } from './amounts';
import { EMPTY_WORDS } from './emptyWords';
import { BREAKS, CALORIES, JOINERS, LESS, NOT_FOOD, SIZE_WORDS, UNIT_WORDS, WITHOUT } from './spokenWords';

const SPOKEN = [CALORIES, UNIT_WORDS, SIZE_WORDS, BREAKS, WITHOUT, LESS, EMPTY_WORDS, NOT_FOOD];

/** A word as it is spelt, and as it sounds: with a meaning of its own it only counts as it is spelt. */
export type Word = {
  spelt: string;
  sound: string;
  /** Words of names that it may be a slip of, which only the words beside it can tell. */
  maybe?: string[];
};

const isSpoken = (word: string) => isNumberWord(word) || SPOKEN.some((words) => words.has(word));

const soundAlone = (spelt: string) => {
  const same = SAME_WORDS.get(spelt) ?? spelt;
  return isSpoken(same) ? `=${same}` : phoneticKey(same);
};

export const wordOf = (spelt: string): Word => ({ spelt, sound: soundAlone(spelt) });

/** The words of thousands of names come again and again; what members type isn't kept. */
const ofNames = new Map<string, Word>();

const wordOfName = (spelt: string) => {
  const word = ofNames.get(spelt) ?? wordOf(spelt);
  ofNames.set(spelt, word);
  return word;
};

export const wordsOf = (name: string) =>
  (name.toLowerCase().match(/[a-z]+|\d+/g) ?? []).filter((word) => !JOINERS.has(word)).map(wordOfName);

export const spelling = (words: Word[]) => words.map(({ spelt }) => spelt).join(' ');
export const sounds = (words: Word[]) => words.map(({ sound }) => sound).join(' ');
