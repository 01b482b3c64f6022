import { type Features, featuresOf, isWord } from './features';

export type Example<Subject extends string> = { subject: Subject; features: Features };

/** How often all examples are gone through. More makes it surer, but not better. */
const ROUNDS = 2;
const PACE = 0.8;
/** What is nearly right already needs no change. */
const SMALL = 0.01;

/**
 * Learns from examples which words speak for which subject, and gives what tells how likely each subject is for a text:
 * a multinomial logistic regression, each weight of which changes the less the more it has changed before. It can be left
 * after each example, so that nothing else has to wait.
 */
export function* learnFrom<Subject extends string>(
  examples: readonly Example<Subject>[],
  counts: ReadonlyMap<string, { all: number }>,
) {
  const subjects = [...new Set(examples.map(({ subject }) => subject))];
  /** The fewer examples have a feature, the more it tells. */
  const tellingOf = (count: number) => Math.log(1 + examples.length / count);
  const known = new Map<string, { at: number; tells: number }>();
  for (const [name, { all }] of counts) {
    // Of what only one of them has, whole words are enough.
    if (all > 1 || isWord(name)) known.set(name, { at: known.size * subjects.length, tells: tellingOf(all) });
    yield;
  }

  /** All texts weigh the same, however long they are. The more words of one are unknown, the less is certain. */
  const toVector = (features: Features) => {
    const parts: { at: number; size: number }[] = [];
    let squares = 0;
    for (const [name, counting] of features) {
      const feature = known.get(name);
      const size = counting * (feature?.tells ?? (isWord(name) ? tellingOf(1) : 0));
      squares += size * size;
      if (feature) parts.push({ at: feature.at, size });
    }
    const length = Math.sqrt(squares) || 1;
    for (const part of parts) part.size /= length;
    return parts;
  };

  const weights = new Float32Array(known.size * subjects.length);
  const judge = (vector: ReturnType<typeof toVector>) => {
    const sums = new Float64Array(subjects.length);
    for (const { at, size } of vector) {
      for (let index = 0; index < sums.length; index += 1) sums[index]! += weights[at + index]! * size;
    }
    const powers = sums.map(Math.exp);
    const total = powers.reduce((sum, power) => sum + power);
    return powers.map((power) => power / total);
  };

  const changed = new Float32Array(weights.length).fill(0.001);
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const { subject, features } of examples) {
      const vector = toVector(features);
      const errors = judge(vector);
      errors[subjects.indexOf(subject)]! -= 1;
      for (const [index, error] of errors.entries()) {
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

  return (text: string): ReadonlyMap<Subject, number> => {
    const likely = judge(toVector(featuresOf(text)));
    return new Map(subjects.map((subject, index) => [subject, likely[index]!]));
  };
}
