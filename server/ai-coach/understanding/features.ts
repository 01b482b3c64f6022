import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { phoneticKey } from '../../../src/lib/phoneticKey';
import { stemOf, wordsOf } from '../question';
import { withNumbersInWords } from './numbers';

/** What a text is told by, each with how much it counts. */
export type Features = Map<string, number>;

const A_MEANING = 1;
/** Beside its meaning: "roti" is food, and still no rice. */
const A_WORD = 0.5;
const A_PAIR = 0.5;
/** So many letters in a row tell misspelt words, and those of which only another form is known. */
const LETTERS = [3, 4];
const A_PIECE = 0.2;

const toSound = (word: string) => phoneticKey(stemOf(word));

/** English and Hindi words, each with the first of its line: what is learnt from one of them then holds for all. */
const meanings = new Map(
  readFileSync(join(__dirname, 'meanings.txt'), 'utf8')
    .trim()
    .split('\n')
    .reverse()
    .flatMap((line) => {
      const words = line.split(' ');
      return words.map((word) => [toSound(word), `=${words[0]}`] as const);
    }),
);

const piecesOf = (sound: string) =>
  LETTERS.flatMap((letters) =>
    Array.from({ length: Math.max(0, sound.length + 3 - letters) }, (_, at) =>
      `<${sound}>`.slice(at, at + letters),
    ),
  );

const isPiece = (feature: string) => feature.startsWith('~');
/** And neither a pair of them nor a piece of one. */
export const isWord = (feature: string) => !isPiece(feature) && !feature.includes(' ');

/** "Not any more" tells that something is over, however it is written, and neither "any" nor "more" does. */
const withAnymore = (text: string) => text.replace(/\bany more\b/gi, 'anymore');

export const soundsIn = (text: string) => wordsOf(withNumbersInWords(withAnymore(text))).map(toSound);

/** The more often a word comes, the less it needs its pieces. */
export const featuresOf = (sounds: readonly string[], often: ReadonlySet<string>): Features => {
  const features: Features = new Map();
  let before = '';
  for (const sound of sounds) {
    const meaning = meanings.get(sound) ?? sound;
    if (!often.has(sound)) {
      for (const piece of piecesOf(sound)) features.set(`~${piece}`, A_PIECE);
    }
    features.set(sound, A_WORD);
    features.set(`${before} ${meaning}`, A_PAIR);
    features.set(meaning, A_MEANING);
    before = meaning;
  }
  return features;
};
