import { type Features, featuresOf, isWord, rememberSounds, type Sounds } from './features';
import { createNearest } from './nearest';
import { createTellApart } from './tellApart';
import { type Lesson, learnWeights, type Vector } from './weights';

export type Likelihoods<Meaning extends string> = ReadonlyMap<Meaning, number>;

/** Of pairs and pieces that fewer examples have, whole words are enough. */
const FEWEST = 8;
/** What every text has: how often a meaning comes at all. */
const ANY_TEXT = 1;

/**
 * Learns from examples which words speak for which meaning, and gives what tells how likely each is for a text. It can be left
 * after each example, so that nothing else has to wait.
 */
export function* learnFrom<Meaning extends string>(examples: readonly { meaning: Meaning; text: string }[]) {
  const meanings = [...new Set(examples.map(({ meaning }) => meaning))];
  const sounds: Sounds = { ofWords: new Map(), counts: new Map() };
  const counts = new Map<string, number>();
  const read: Features[] = [];
  for (const { text } of examples) {
    rememberSounds(text, sounds);
    yield;
  }
  for (const { text } of examples) {
    const features = featuresOf(text, sounds);
    read.push(features);
    for (const name of features.keys()) counts.set(name, (counts.get(name) ?? 0) + 1);
    yield;
  }

  /** The fewer examples have a feature, the more it tells. */
  const tellingOf = (count: number) => Math.log(1 + examples.length / count);
  const known = new Map<string, { place: number; tells: number }>();
  for (const [name, count] of counts) {
    if (count >= FEWEST || isWord(name)) {
      known.set(name, { place: (known.size + 1) * meanings.length, tells: tellingOf(count) });
    }
    yield;
  }

  /** All texts weigh the same, however long they are. The more words of one are unknown, the less is certain. */
  const toVector = (features: Features): Vector => {
    const places = [0];
    const sizes = [ANY_TEXT];
    let squares = ANY_TEXT;
    for (const [name, counting] of features) {
      const feature = known.get(name);
      const size = counting * (feature?.tells ?? (isWord(name) ? tellingOf(1) : 0));
      squares += size * size;
      if (feature) {
        places.push(feature.place);
        sizes.push(size);
      }
    }
    const length = Math.sqrt(squares);
    return { places, sizes: sizes.map((size) => size / length) };
  };
  const vectorOf = (text: string) => toVector(featuresOf(text, sounds));

  const lessons: Lesson[] = [];
  const meant = new Map(meanings.map((meaning, index) => [meaning, index]));
  for (const [at, { meaning }] of examples.entries()) {
    lessons.push({ meant: meant.get(meaning)!, vector: toVector(read[at]!) });
    yield;
  }
  // They take as much room as all that is learnt.
  read.length = 0;

  const judge = yield* learnWeights(lessons, known.size + 1, meanings.length);
  const nearest = yield* createNearest(lessons, meanings.length);
  const tellApart = createTellApart(lessons);
  const toLikelihoods = (figures: Float64Array): Likelihoods<Meaning> =>
    new Map(meanings.map((meaning, index) => [meaning, figures[index]!]));
  return {
    judge: (text: string) => toLikelihoods(judge(vectorOf(text))),
    nearest: (text: string) => toLikelihoods(nearest(vectorOf(text))),
    /** How likely each of a few is, if it is one of them. */
    tellApart: (text: string, few: readonly Meaning[]): Likelihoods<Meaning> => {
      const likely = tellApart(
        vectorOf(text),
        few.map((meaning) => meant.get(meaning)!),
      );
      return new Map(few.map((meaning, index) => [meaning, likely[index]!]));
    },
  };
}
