/** What a text has: where its weights begin, and how much it tells. */
export type Vector = { places: number[]; sizes: number[] };
export type Lesson = { meant: number; vector: Vector };

/** How far each lesson changes what was learned before. */
const PACE = 1.5;
/** What is nearly right already needs no change. */
const SMALL = 0.03;

/**
 * Learns which places speak for which meaning, and gives what tells how likely each is: a multinomial logistic regression, each
 * weight of which changes the less the more it has changed before. It can be left after each lesson, so that nothing else has
 * to wait.
 */
export function* learnWeights(lessons: readonly Lesson[], places: number, meanings: number, rounds = 1) {
  const weights = new Float32Array(places * meanings);
  /** Four places at a time, since to fetch and keep a sum takes longer than to add to it. */
  const judge = ({ places, sizes }: Vector) => {
    const sums = new Float64Array(meanings);
    for (let part = 0; part < places.length; part += 4) {
      const [a, b = 0, c = 0, d = 0] = [places[part]!, places[part + 1], places[part + 2], places[part + 3]];
      const [p, q = 0, r = 0, s = 0] = [sizes[part]!, sizes[part + 1], sizes[part + 2], sizes[part + 3]];
      for (let index = 0; index < meanings; index += 1) {
        sums[index]! +=
          weights[a + index]! * p +
          weights[b + index]! * q +
          weights[c + index]! * r +
          weights[d + index]! * s;
      }
    }
    // In their place: new lists for each text would take longer than the sums.
    let total = 0;
    for (let index = 0; index < meanings; index += 1) total += sums[index] = Math.exp(sums[index]!);
    for (let index = 0; index < meanings; index += 1) sums[index]! /= total;
    return sums;
  };

  const changed = new Float32Array(weights.length).fill(0.001);
  for (let round = 0; round < rounds; round += 1) {
    for (const { meant, vector } of lessons) {
      const likely = judge(vector);
      const { places, sizes } = vector;
      for (let index = 0; index < meanings; index += 1) {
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
  }
  return judge;
}
