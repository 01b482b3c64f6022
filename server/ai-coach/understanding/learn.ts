import { type Features, featuresOf, isWord, rememberSounds, type Sounds } from './features';
import { createNearest } from './nearest';

export type Likelihoods<Meaning extends string> = ReadonlyMap<Meaning, number>;

/** What a text has: where its weights begin, and how much it tells. */
export type Vector = { places: number[]; sizes: number[] };
export type Lesson = { meant: number; vector: Vector };

/** How far each example changes what was learned before. */
const PACE = 1.5;
/** What is nearly right already needs no change. */
const SMALL = 0.01;
/** What every text has: how often a meaning comes at all. */
const ANY_TEXT = 1;

/**
 * Learns from examples which words speak for which meaning, and gives what tells how likely each is for a text: a
 * multinomial logistic regression, each weight of which changes the less the more it has changed before. It can be left
 * after each example, so that nothing else has to wait.
 */
export function* learnFrom<Meaning extends string>(examples: readonly { meaning: Meaning; text: string }[]) {
  const meanings = [...new Set(examples.map(({ meaning }) => meaning))];
  const sounds: Sounds = new Map();
  const counts = new Map<string, number>();
  const read: Features[] = [];
  for (const { text } of examples) {
    rememberSounds(text, sounds);
    const features = featuresOf(text, sounds);
    read.push(features);
    for (const name of features.keys()) counts.set(name, (counts.get(name) ?? 0) + 1);
    yield;
  }

  /** The fewer examples have a feature, the more it tells. */
  const tellingOf = (count: number) => Math.log(1 + examples.length / count);
  const known = new Map<string, { place: number; tells: number }>();
  for (const [name, count] of counts) {
    // Of what only one of them has, whole words are enough.
    if (count > 1 || isWord(name)) {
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

  const weights = new Float32Array((known.size + 1) * meanings.length);
  /** Four words at a time, since to fetch and keep a sum takes longer than to add to it. */
  const judge = ({ places, sizes }: Vector) => {
    const sums = new Float64Array(meanings.length);
    for (let part = 0; part < places.length; part += 4) {
      const [a = 0, b = 0, c = 0, d = 0] = places.slice(part, part + 4);
      const [p = 0, q = 0, r = 0, s = 0] = sizes.slice(part, part + 4);
      for (let index = 0; index < sums.length; index += 1) {
        sums[index]! +=
          weights[a + index]! * p +
          weights[b + index]! * q +
          weights[c + index]! * r +
          weights[d + index]! * s;
      }
    }
    const powers = sums.map(Math.exp);
    const total = powers.reduce((sum, power) => sum + power);
    return powers.map((power) => power / total);
  };

  const lessons: Lesson[] = [];
  const meant = new Map(meanings.map((meaning, index) => [meaning, index]));
  for (const [at, { meaning }] of examples.entries()) {
    lessons.push({ meant: meant.get(meaning)!, vector: toVector(read[at]!) });
    yield;
  }
  // They take as much room as all that is learnt.
  read.length = 0;

  const changed = new Float32Array(weights.length).fill(0.001);
  for (const { meant, vector } of lessons) {
    const likely = judge(vector);
    const { places, sizes } = vector;
    for (let index = 0; index < likely.length; index += 1) {
      const error = likely[index]! - (index === meant ? 1 : 0);
      if (Math.abs(error) < SMALL) continue;
      for (let part = 0; part < places.length; part += 1) {
        const at = places[part]! + index;
        const change = error * sizes[part]!;
        changed[at]! += change * change;
        weights[at]! -= (PACE * change) / Math.sqrt(changed[at]!);
      }
    }
    yield;
  }

  const nearest = createNearest(lessons, meanings.length);
  const toLikelihoods = (figures: Float64Array): Likelihoods<Meaning> =>
    new Map(meanings.map((meaning, index) => [meaning, figures[index]!]));
  return {
    judge: (text: string) => toLikelihoods(judge(vectorOf(text))),
    nearest: (text: string) => toLikelihoods(nearest(vectorOf(text))),
  };
}
