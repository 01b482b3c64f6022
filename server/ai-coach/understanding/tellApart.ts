import { type Learnt, vectorAt } from './learn';
import { listAt } from './lists';
import { change, START, toLikely, type Vector, wrongAbout } from './weights';

/** Of each meaning. More take longer, and tell little more. */
const MOST_EXAMPLES = 120;
const ROUNDS = 3;

/**
 * How likely each of a few meanings is for a text, learnt from their examples alone: beside all others, what tells two
 * neighbours apart counts for little.
 */
export const tellApart = (learnt: Learnt, text: Vector, few: readonly number[]) => {
  const rows = new Map<number, number>();
  const rowOf = (place: number) => {
    const row = rows.get(place) ?? rows.size * few.length;
    if (row === rows.size * few.length) rows.set(place, row);
    return row;
  };
  const toRead = ({ places, sizes }: Vector): Vector => ({ places: places.map(rowOf), sizes });
  const lessons = few.flatMap((meaning, meant) =>
    [...listAt(learnt.examplesOf, meaning).subarray(0, MOST_EXAMPLES)].map((example, index, all) => ({
      meant,
      vector: toRead(vectorAt(learnt, example)),
      turn: index / all.length,
    })),
  );
  // In turns: a meaning that came last would be learnt best.
  lessons.sort((one, other) => one.turn - other.turn);
  const asked = toRead(text);

  const weights = new Float32Array(rows.size * few.length);
  const changed = new Float32Array(weights.length).fill(START);
  const judge = ({ places, sizes }: Vector) => {
    const sums = new Float64Array(few.length);
    for (let part = 0; part < places.length; part += 1) {
      const row = places[part]!;
      for (let index = 0; index < few.length; index += 1)
        sums[index]! += weights[row + index]! * sizes[part]!;
    }
    return toLikely(sums);
  };
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const { meant, vector } of lessons) {
      for (const { meaning, error } of wrongAbout(judge(vector), meant)) {
        for (let part = 0; part < vector.places.length; part += 1) {
          change(weights, changed, vector.places[part]! + meaning, error * vector.sizes[part]!);
        }
      }
    }
  }
  return judge(asked);
};
