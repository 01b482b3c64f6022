import { type Lesson, learnWeights, type Vector } from './weights';

/** Of each meaning. More take longer, and tell little more. */
const MOST_LESSONS = 120;
const ROUNDS = 3;

/**
 * Gives how likely each of a few meanings is for a text, learnt from their lessons alone: beside all others, what tells two
 * neighbours apart counts for little.
 */
export const createTellApart = (lessons: readonly Lesson[]) => {
  const ofMeaning = new Map<number, Vector[]>();
  for (const { meant, vector } of lessons) {
    const others = ofMeaning.get(meant);
    if (others) others.push(vector);
    else ofMeaning.set(meant, [vector]);
  }

  return (text: Vector, few: readonly number[]) => {
    const rows = new Map<number, number>();
    const placeOf = (place: number) => {
      const row = rows.get(place) ?? rows.size;
      rows.set(place, row);
      return row * few.length;
    };
    const toRead = ({ places, sizes }: Vector): Vector => ({ places: places.map(placeOf), sizes });
    // In turns: a meaning that came last would be learnt best.
    const toLearn = few
      .flatMap((meaning, meant) =>
        ofMeaning
          .get(meaning)!
          .slice(0, MOST_LESSONS)
          .map((vector, index, all) => ({ meant, vector: toRead(vector), turn: index / all.length })),
      )
      .sort((one, other) => one.turn - other.turn);
    const vector = toRead(text);
    const learning = learnWeights(toLearn, rows.size, few.length, ROUNDS);
    let step = learning.next();
    while (!step.done) step = learning.next();
    return step.value(vector);
  };
};
