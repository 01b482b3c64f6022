import type { Examples } from './examples';
import { type Features, featuresOf, isWord, soundsIn } from './features';
import { hashText } from './hashText';
import { byTurns, lessonsFrom, linesOf } from './lessons';
import { type Lists, listAt, toLists } from './lists';
import { isDanger, type Meaning } from './meaning';
import { type Few, learnFew, learnWeights, type Vector } from './weights';

/** A word that comes so often is known well enough without its pieces. */
const OFTEN = 40;
/** Pairs and pieces that fewer examples have are left out: the whole words are kept anyway. */
const FEWEST = 9;
/** Each text also has this much of what all texts have, by which it is learnt how often members ask about something at all. */
const ANY_TEXT = 1;
/** So often all examples are gone through to learn the dangers. */
const ROUNDS = 2;
/** Of all that members ask, one question in so many shows how nothing is told. */
const ONE_IN = 15;
/** What more of all examples share takes long to compare, and tells nothing. */
const MOST_SHARED = 0.02;

/** The features by which texts are compared. */
type Vocabulary = {
  /** Sounds of words that need no pieces. */
  often: Set<string>;
  /** The number of each feature, its place. 0 is for what all texts have. */
  places: Map<string, number>;
  /** By place, how much a feature tells. */
  tells: Float64Array;
  /** The same of a word that no example has. */
  newWordTells: number;
};

/** All that is learnt from the examples, each of which has a number, too. */
export type TrainedModel = Vocabulary & {
  /** First all subjects, then all dangers. */
  meanings: Meaning[];
  /** By place, for and against which subjects it speaks … */
  speaksOf: Lists;
  /** … and how much for each of them. */
  weights: Lists;
  /** The same for dangers. They are learnt apart: whatever else members ask about makes none of them less likely. */
  ofDangers: Few;
  /** The same for what somebody has who writes a text. */
  ofTellings: Few;
  /** Which of them each of their examples tells, by its text as `hashText` gives it. */
  tellingOf: Map<number, number>;
  /** By subject, how members ask for it plainly. */
  askedPlainly: Map<Meaning, string[]>;
  /** By example, its meaning. */
  meant: Uint16Array;
  /** By example, its text as `hashText` gives it. */
  texts: Float64Array;
  /** By example, what its features are multiplied with, so that a long text weighs no more than a short one. */
  scales: Float64Array;
  /** By example, the places of its features. */
  features: Lists;
  /** By meaning, its examples. */
  examplesOf: Lists;
  /** By place, the examples that have it. */
  sharedBy: Lists;
  /** How often members write each word. */
  words: Map<string, number>;
  wordsInDanger: Set<string>;
};

/** Longer examples tell of somebody's own life, and nobody else would mean them. */
const MOST_WORDS = 10;
/** The first examples ask for it plainly. Of the others some only share an odd word with a question. */
const PLAIN = 15;
const plainOnes = (texts: readonly string[]) => {
  const short = texts.filter((text) => text.split(' ').length <= MOST_WORDS);
  return (short.length ? short : texts).slice(0, PLAIN);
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

const vocabularyOf = (heard: readonly string[][]): Vocabulary => {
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
const toVector = (features: Features, { places, tells, newWordTells }: Vocabulary): Vector => {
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

export const featureVectorOf = (text: string, vocabulary: Vocabulary) =>
  toVector(featuresOf(soundsIn(text), vocabulary.often), vocabulary);

export const vectorAt = ({ features, tells, scales }: TrainedModel, example: number): Vector => {
  const places = [...listAt(features, example)];
  return { places, sizes: places.map((place) => tells[place]! * scales[example]!) };
};

/** The last of them tells nothing, as most questions do. */
const learnTellings = (
  tellings: readonly (readonly string[])[],
  questions: readonly string[],
  vocabulary: Vocabulary,
) => {
  const lists = [...tellings, questions.filter((text) => hashText(text) % ONE_IN === 0)].map((texts, index) =>
    texts.map((text) => ({
      vector: featureVectorOf(text, vocabulary),
      meant: Math.min(index, tellings.length - 1),
    })),
  );
  return learnFew(byTurns(lists), vocabulary.tells.length, tellings.length, ROUNDS);
};

/** `tellings`: texts that tell what somebody has, the last of them nothing. */
export const trainModel = (examples: Examples, tellings: readonly (readonly string[])[]): TrainedModel => {
  const lessons = lessonsFrom(examples);
  const heard = lessons.map(({ text }) => soundsIn(text));
  const vocabulary = vocabularyOf(heard);
  const places = vocabulary.tells.length;
  const vectors = heard.map((sounds) => toVector(featuresOf(sounds, vocabulary.often), vocabulary));
  const features = vectors.map((vector) => vector.places);

  const meanings = [...examples.keys()];
  const indexOf = new Map(meanings.map((meaning, index) => [meaning, index]));
  const meant = lessons.map(({ meaning }) => indexOf.get(meaning)!);
  const subjects = meanings.findIndex(isDanger);
  const dangers = meanings.filter(isDanger).length;
  const isQuestion = (_: unknown, at: number) => meant[at]! < subjects;

  const rows = learnWeights(
    vectors.map((vector, at) => ({ vector, meant: meant[at]! })).filter(isQuestion),
    places,
    subjects,
  );
  const ofDangers = learnFew(
    vectors.map((vector, at) => ({
      vector,
      // All that is harmless counts as one.
      meant: isDanger(lessons[at]!.meaning) ? meant[at]! - subjects : dangers,
    })),
    places,
    dangers + 1,
    ROUNDS,
  );
  const questions = lessons.filter(isQuestion).map(({ text }) => text);
  return {
    ...vocabulary,
    meanings,
    speaksOf: toLists(
      rows.map((row) => row.meant),
      Uint16Array,
    ),
    weights: toLists(
      rows.map((row) => row.weights),
      Float32Array,
    ),
    askedPlainly: new Map(
      meanings.slice(0, subjects).map((subject) => [subject, plainOnes(linesOf(examples.get(subject)!))]),
    ),
    ofDangers,
    ofTellings: learnTellings(tellings, questions, vocabulary),
    tellingOf: new Map(
      tellings.flatMap((texts, index) => texts.map((text) => [hashText(text), index] as const)),
    ),
    meant: Uint16Array.from(meant),
    texts: Float64Array.from(lessons, ({ text }) => hashText(text)),
    scales: Float64Array.from(vectors, ({ sizes }) => sizes[0]!),
    features: toLists(features, places > 2 ** 16 ? Uint32Array : Uint16Array),
    examplesOf: whichHave(
      meant.map((meaning) => [meaning]),
      meanings.length,
    ),
    sharedBy: whichHave(features, places, lessons.length * MOST_SHARED),
    words: countAll(lessons.map(({ text }) => latinWordsIn(text))),
    wordsInDanger: new Set(
      lessons.flatMap(({ meaning, text }) => (isDanger(meaning) ? latinWordsIn(text) : [])),
    ),
  };
};
