import { createHash } from 'node:crypto';
import type { Examples } from './examples';
import { type Features, featuresOf, isWord, soundsIn } from './features';
import { lessonsFrom } from './lessons';
import { type Lists, listAt, toLists } from './lists';
import { isDanger, type Meaning } from './meaning';
import { learnWeights, type Vector } from './weights';

/** What members write so often needs no pieces. */
const OFTEN = 40;
/** Of pairs and pieces that fewer examples have, whole words are enough. */
const FEWEST = 8;
/** What every text has: how often a meaning comes at all. */
const ANY_TEXT = 1;
/** What more of all examples share takes long to compare, and tells nothing. */
const MOST_SHARED = 0.02;

type Known = {
  /** Sounds of words that need no pieces. */
  often: Set<string>;
  /** Where each feature stands. What every text has stands first. */
  places: Map<string, number>;
  /** How much what stands at each place tells, and a word that no example has. */
  tells: Float64Array;
  newWordTells: number;
};

/** All that is learnt from the examples. */
export type Learnt = Known & {
  meanings: Meaning[];
  /** For and against which meanings each place speaks, and how much. */
  speaksOf: Lists;
  weights: Lists;
  /** What each example means, tells itself by, and has. */
  meant: Uint16Array;
  texts: Float64Array;
  lightness: Float64Array;
  features: Lists;
  /** The examples of each meaning, and those that share what stands at a place. */
  examplesOf: Lists;
  sharedBy: Lists;
  /** How often members write each word, and which they wrote in danger. */
  words: Map<string, number>;
  wordsInDanger: Set<string>;
};

/** A text by its letters and digits, as a number that no other text has: texts would take ten times the room. */
export const toNumber = (text: string) => {
  const letters = text.toLowerCase().match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];
  return createHash('sha256').update(letters.join(' ')).digest().readUIntLE(0, 6);
};

const latinWordsIn = (text: string) => text.toLowerCase().match(/[a-z]+/g) ?? [];

const countAll = (lists: readonly (readonly string[])[]) => {
  const counts = new Map<string, number>();
  for (const list of lists) for (const each of list) counts.set(each, (counts.get(each) ?? 0) + 1);
  return counts;
};

/** For each number the lists that have it, unless too many do. */
const whichHave = (lists: readonly (readonly number[])[], numbers: number, most = lists.length) => {
  const having: number[][] = Array.from({ length: numbers }, () => []);
  for (const [at, list] of lists.entries()) for (const number of list) having[number]!.push(at);
  return toLists(
    having.map((some) => (some.length > most ? [] : some)),
    Uint32Array,
  );
};

const whatIsKnown = (heard: readonly string[][]): Known => {
  const often = new Set([...countAll(heard)].flatMap(([sound, count]) => (count < OFTEN ? [] : sound)));
  const found = new Map<string, { counting: number; count: number }>();
  for (const sounds of heard) {
    for (const [name, counting] of featuresOf(sounds, often)) {
      found.set(name, { counting, count: (found.get(name)?.count ?? 0) + 1 });
    }
  }
  const kept = [...found].filter(([name, { count }]) => count >= FEWEST || isWord(name));
  /** The fewer examples have a feature, the more it tells. */
  const tellingOf = (count: number) => Math.log(1 + heard.length / count);
  return {
    often,
    places: new Map(kept.map(([name], index) => [name, index + 1])),
    tells: Float64Array.from([
      ANY_TEXT,
      ...kept.map(([, { counting, count }]) => counting * tellingOf(count)),
    ]),
    newWordTells: tellingOf(1),
  };
};

/** All texts weigh the same, however long they are. The more words of one are unknown, the less is certain. */
const toVector = (features: Features, { places, tells, newWordTells }: Known): Vector => {
  const found = [0];
  let squares = ANY_TEXT;
  for (const [name, counting] of features) {
    const place = places.get(name);
    if (place) found.push(place);
    squares += (place ? tells[place]! : isWord(name) ? counting * newWordTells : 0) ** 2;
  }
  const length = Math.sqrt(squares);
  return { places: found, sizes: found.map((place) => tells[place]! / length) };
};

export const vectorOf = (text: string, known: Known) =>
  toVector(featuresOf(soundsIn(text), known.often), known);

export const vectorAt = ({ features, tells, lightness }: Learnt, example: number): Vector => {
  const places = [...listAt(features, example)];
  return { places, sizes: places.map((place) => tells[place]! * lightness[example]!) };
};

export const learnFrom = (examples: Examples): Learnt => {
  const lessons = lessonsFrom(examples);
  const heard = lessons.map(({ text }) => soundsIn(text));
  const known = whatIsKnown(heard);
  const vectors = heard.map((sounds) => toVector(featuresOf(sounds, known.often), known));
  const meanings = [...new Set(lessons.map(({ meaning }) => meaning))];
  const indexOf = new Map(meanings.map((meaning, index) => [meaning, index]));
  const meant = lessons.map(({ meaning }) => indexOf.get(meaning)!);

  const rows = learnWeights(
    vectors.map((vector, at) => ({ vector, meant: meant[at]! })),
    known.tells.length,
    meanings.length,
  );
  const features = vectors.map(({ places }) => places);
  return {
    ...known,
    meanings,
    speaksOf: toLists(
      rows.map((row) => row.meant),
      Uint16Array,
    ),
    weights: toLists(
      rows.map((row) => row.weights),
      Float32Array,
    ),
    meant: Uint16Array.from(meant),
    texts: Float64Array.from(lessons, ({ text }) => toNumber(text)),
    lightness: Float64Array.from(vectors, ({ sizes }) => sizes[0]!),
    features: toLists(features, known.tells.length > 2 ** 16 ? Uint32Array : Uint16Array),
    examplesOf: whichHave(
      meant.map((meaning) => [meaning]),
      meanings.length,
    ),
    sharedBy: whichHave(features, known.tells.length, lessons.length * MOST_SHARED),
    words: countAll(lessons.map(({ text }) => latinWordsIn(text))),
    wordsInDanger: new Set(
      lessons.flatMap(({ meaning, text }) => (isDanger(meaning) ? latinWordsIn(text) : [])),
    ),
  };
};
