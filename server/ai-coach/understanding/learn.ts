import { type Features, featuresOf, isWord, rememberSounds, type Sounds } from './features';
import { createNearest, type Lesson, type Vector } from './nearest';

export type Likelihoods<Meaning extends string> = ReadonlyMap<Meaning, number>;

/** How often all examples are gone through. More makes it surer, but not better. */
const ROUNDS = 2;
const PACE = 0.8;
/** What is nearly right already needs no change. */
const SMALL = 0.01;
/** What every text has: how often a meaning comes at all. */
const ANY_TEXT = 1;
const NOTHING = { at: 0, size: 0 };

/**
 * Learns from examples which words speak for which meaning, and gives what tells how likely each is for a text: a
 * multinomial logistic regression, each weight of which changes the less the more it has changed before. It can be left
 * after each example, so that nothing else has to wait.
 */
export function* learnFrom<Meaning extends string>(examples: readonly { meaning: Meaning; text: string }[]) {
  const meanings = [...new Set(examples.map(({ meaning }) => meaning))];
  const sounds: Sounds = new Map();
  const read: { meaning: Meaning; features: Features }[] = [];
  const counts = new Map<string, number>();
  for (const { meaning, text } of examples) {
    rememberSounds(text, sounds);
    const features = featuresOf(text, sounds);
    read.push({ meaning, features });
    for (const name of features.keys()) counts.set(name, (counts.get(name) ?? 0) + 1);
    yield;
  }

  /** The fewer examples have a feature, the more it tells. */
  const tellingOf = (count: number) => Math.log(1 + examples.length / count);
  const known = new Map<string, { at: number; tells: number }>();
  for (const [name, count] of counts) {
    // Of what only one of them has, whole words are enough.
    if (count > 1 || isWord(name)) {
      known.set(name, { at: (known.size + 1) * meanings.length, tells: tellingOf(count) });
    }
    yield;
  }

  /** All texts weigh the same, however long they are. The more words of one are unknown, the less is certain. */
  const toVector = (features: Features): Vector => {
    const parts = [{ at: 0, size: ANY_TEXT }];
    let squares = ANY_TEXT;
    for (const [name, counting] of features) {
      const feature = known.get(name);
      const size = counting * (feature?.tells ?? (isWord(name) ? tellingOf(1) : 0));
      squares += size * size;
      if (feature) parts.push({ at: feature.at, size });
    }
    const length = Math.sqrt(squares);
    for (const part of parts) part.size /= length;
    return parts;
  };

  const weights = new Float32Array((known.size + 1) * meanings.length);
  /** Four words at a time, since to fetch and keep a sum takes longer than to add to it. */
  const judge = (vector: Vector) => {
    const sums = new Float64Array(meanings.length);
    for (let part = 0; part < vector.length; part += 4) {
      const [one, two, three, four] = [0, 1, 2, 3].map((next) => vector[part + next] ?? NOTHING);
      const [a, b, c, d] = [one!.at, two!.at, three!.at, four!.at];
      const [p, q, r, s] = [one!.size, two!.size, three!.size, four!.size];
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
  for (const { meaning, features } of read) {
    lessons.push({ meant: meanings.indexOf(meaning), vector: toVector(features) });
    yield;
  }

  const changed = new Float32Array(weights.length).fill(0.001);
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const { meant, vector } of lessons) {
      const likely = judge(vector);
      for (let index = 0; index < likely.length; index += 1) {
        const error = likely[index]! - (index === meant ? 1 : 0);
        if (Math.abs(error) < SMALL) continue;
        for (const { at, size } of vector) {
          const change = error * size;
          changed[at + index]! += change * change;
          weights[at + index]! -= (PACE * change) / Math.sqrt(changed[at + index]!);
        }
      }
      yield;
    }
  }

  const nearest = createNearest(lessons, meanings.length);
  const toLikelihoods = (figures: Float64Array): Likelihoods<Meaning> =>
    new Map(meanings.map((meaning, index) => [meaning, figures[index]!]));
  const vectorOf = (text: string) => toVector(featuresOf(text, sounds));
  return {
    judge: (text: string) => toLikelihoods(judge(vectorOf(text))),
    nearest: (text: string) => toLikelihoods(nearest(vectorOf(text))),
  };
}
