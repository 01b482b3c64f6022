/** What a text has: the places of its features, and how much each tells. */
export type Vector = { places: readonly number[]; sizes: readonly number[] };
type Lesson = { meant: number; vector: Vector };

/** How far each lesson changes what was learned before. */
const PACE = 1.5;
/** What is nearly right already needs no change. */
const SMALL = 0.03;
/** As if each weight had changed by so much before. */
const START = 0.001;

/** Weights below that change hardly any answer, and would take a third of the memory. */
const FAINT = 0.5;

/** In their place: new lists for each text would take longer than the sums. */
export const toLikely = (sums: Float64Array) => {
  let total = 0;
  for (let index = 0; index < sums.length; index += 1) total += sums[index] = Math.exp(sums[index]!);
  for (let index = 0; index < sums.length; index += 1) sums[index]! /= total;
  return sums;
};

/** Of which meanings a lesson shows that they were taken for too likely, or not likely enough. */
const wrongAbout = (likely: Float64Array, meant: number) => {
  const wrong: { meaning: number; error: number }[] = [];
  for (let meaning = 0; meaning < likely.length; meaning += 1) {
    const error = likely[meaning]! - (meaning === meant ? 1 : 0);
    if (Math.abs(error) >= SMALL) wrong.push({ meaning, error });
  }
  return wrong;
};

type Numbers = number[] | Float32Array;

/** A multinomial logistic regression, each weight of which changes the less the more it has changed before. */
const change = (weights: Numbers, changed: Numbers, at: number, by: number) => {
  changed[at]! += by * by;
  weights[at]! -= (PACE * by) / Math.sqrt(changed[at]!);
};

/** For and against which meanings a place speaks, and how much. Most have nothing to do with most meanings. */
type Row = { meant: number[]; weights: number[]; changed: number[] };

/** For a few meanings only, of which each place has a weight for every one. */
export type Few = { meanings: number; weights: Float32Array };

export const judgeFew = ({ meanings, weights }: Few, { places, sizes }: Vector) => {
  const sums = new Float64Array(meanings);
  for (let part = 0; part < places.length; part += 1) {
    const row = places[part]! * meanings;
    const size = sizes[part]!;
    for (let meaning = 0; meaning < meanings; meaning += 1) sums[meaning]! += weights[row + meaning]! * size;
  }
  return toLikely(sums);
};

export const learnFew = (
  lessons: readonly Lesson[],
  places: number,
  meanings: number,
  rounds: number,
): Few => {
  const weights = new Float32Array(places * meanings);
  const changed = new Float32Array(weights.length).fill(START);
  for (let round = 0; round < rounds; round += 1) {
    for (const { meant, vector } of lessons) {
      for (const { meaning, error } of wrongAbout(judgeFew({ meanings, weights }, vector), meant)) {
        for (let part = 0; part < vector.places.length; part += 1) {
          change(weights, changed, vector.places[part]! * meanings + meaning, error * vector.sizes[part]!);
        }
      }
    }
  }
  return { meanings, weights };
};

export const learnWeights = (lessons: readonly Lesson[], places: number, meanings: number) => {
  const rows = Array.from({ length: places }, (): Row => ({ meant: [], weights: [], changed: [] }));
  for (const { meant, vector } of lessons) {
    const sums = new Float64Array(meanings);
    for (const [part, place] of vector.places.entries()) {
      const row = rows[place]!;
      const size = vector.sizes[part]!;
      for (let at = 0; at < row.meant.length; at += 1) sums[row.meant[at]!]! += row.weights[at]! * size;
    }
    const wrong = wrongAbout(toLikely(sums), meant);
    for (const [part, place] of vector.places.entries()) {
      const row = rows[place]!;
      for (const { meaning, error } of wrong) {
        let at = row.meant.indexOf(meaning);
        if (at < 0) {
          at = row.meant.push(meaning) - 1;
          row.weights.push(0);
          row.changed.push(START);
        }
        change(row.weights, row.changed, at, error * vector.sizes[part]!);
      }
    }
  }
  return rows.map(({ meant, weights }) => {
    const telling = [...meant.keys()].filter((at) => Math.abs(weights[at]!) >= FAINT);
    return { meant: telling.map((at) => meant[at]!), weights: telling.map((at) => weights[at]!) };
  });
};
