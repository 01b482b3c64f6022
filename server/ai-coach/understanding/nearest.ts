/** What a text has, each with how much it tells. */
export type Vector = { at: number; size: number }[];
export type Lesson = { meant: number; vector: Vector };

/** So many of the lessons most like a text have a say, and the nearest the most. */
const HEARD = 20;
const NEARNESS = 3;
/** Of all lessons: what more of them have takes long to compare, and tells nothing. */
const MOST_SHARED = 0.05;

/** Gives how much the lessons most like a text speak for each meaning. */
export const createNearest = (lessons: readonly Lesson[], meanings: number) => {
  const having = new Map<number, { lesson: number; size: number }[]>();
  for (const [lesson, { vector }] of lessons.entries()) {
    for (const { at, size } of vector) {
      const others = having.get(at);
      if (others) others.push({ lesson, size });
      else having.set(at, [{ lesson, size }]);
    }
  }
  for (const [at, { length }] of having) if (length > lessons.length * MOST_SHARED) having.delete(at);

  return (vector: Vector) => {
    const alike = new Map<number, number>();
    for (const part of vector) {
      for (const { lesson, size } of having.get(part.at) ?? []) {
        alike.set(lesson, (alike.get(lesson) ?? 0) + size * part.size);
      }
    }
    const votes = new Float64Array(meanings);
    const nearest = [...alike].sort(([, one], [, other]) => other - one).slice(0, HEARD);
    for (const [lesson, likeness] of nearest) votes[lessons[lesson]!.meant]! += likeness ** NEARNESS;
    return votes;
  };
};
