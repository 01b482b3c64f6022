import type { Lesson, Vector } from './weights';

/** So many of the lessons most like a text have a say, and the nearest the most. */
const HEARD = 20;
const NEARNESS = 3;
/** Of all lessons: what more of them have takes long to compare, and tells nothing. */
const MOST_SHARED = 0.02;

/** Gives how much the lessons most like a text speak for each meaning. It can be left after each lesson. */
export function* createNearest(lessons: readonly Lesson[], meanings: number) {
  const meant = Uint16Array.from(lessons, (lesson) => lesson.meant);
  const having = new Map<number, number[]>();
  for (const [lesson, { vector }] of lessons.entries()) {
    for (const place of vector.places) {
      const others = having.get(place);
      if (others) others.push(lesson);
      else having.set(place, [lesson]);
    }
    yield;
  }
  for (const [place, { length }] of having) if (length > lessons.length * MOST_SHARED) having.delete(place);
  // All texts weigh the same: what has more words has less of each.
  const lightness = Float32Array.from(lessons, ({ vector }) => vector.sizes[0]!);

  return ({ places, sizes }: Vector) => {
    const likeness = new Float32Array(lessons.length);
    for (const [part, place] of places.entries()) {
      const size = sizes[part]! ** 2;
      for (const lesson of having.get(place) ?? []) likeness[lesson]! += size * lightness[lesson]!;
    }
    const least = likeness.toSorted().at(-HEARD) ?? 0;
    const votes = new Float64Array(meanings);
    for (const [lesson, like] of likeness.entries()) {
      if (like && like >= least) votes[meant[lesson]!]! += like ** NEARNESS;
    }
    const total = votes.reduce((sum, vote) => sum + vote) || 1;
    return votes.map((vote) => vote / total);
  };
}
