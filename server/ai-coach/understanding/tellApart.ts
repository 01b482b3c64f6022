import { type TrainedModel, vectorAt } from './learn';
import { byTurns } from './lessons';
import { listAt } from './lists';
import { judgeFew, learnFew, type Vector } from './weights';

/** Of each meaning. More take longer, and tell little more. */
const MOST_EXAMPLES = 120;
const ROUNDS = 3;

/**
 * How likely each of a few meanings is for a text, learnt from their examples alone: beside all others, what tells two
 * neighbours apart counts for little.
 */
export const tellApart = (model: TrainedModel, text: Vector, few: readonly number[]) => {
  const rows = new Map<number, number>();
  const rowOf = (place: number) => {
    const row = rows.get(place) ?? rows.size;
    if (row === rows.size) rows.set(place, row);
    return row;
  };
  const toRead = ({ places, sizes }: Vector): Vector => ({ places: places.map(rowOf), sizes });
  const lessons = byTurns(
    few.map((meaning, meant) =>
      [...listAt(model.examplesOf, meaning).subarray(0, MOST_EXAMPLES)].map((example) => ({
        meant,
        vector: toRead(vectorAt(model, example)),
      })),
    ),
  );
  const asked = toRead(text);

  return judgeFew(learnFew(lessons, rows.size, few.length, ROUNDS), asked);
};
