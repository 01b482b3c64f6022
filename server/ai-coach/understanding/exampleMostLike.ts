import { examples } from './examples';
import { vectorOf } from './learn';
import { whatIsLearnt } from './learnt';
import { linesOf } from './lessons';
import type { Meaning } from './meaning';
import type { Vector } from './weights';

/** Longer examples tell of somebody's own life, and nobody else would mean them. */
const MOST_WORDS = 10;

const likeness = (one: Vector, other: Vector) =>
  one.places.reduce((sum, place, part) => {
    const there = other.places.indexOf(place);
    return there < 0 ? sum : sum + one.sizes[part]! * other.sizes[there]!;
  }, 0);

/** The first examples ask for it plainly. Of the others some only share an odd word with the text. */
const PLAIN = 15;

/** How to ask about something, in words as like those of the text as possible. */
export const exampleMostLike = (text: string, meaning: Meaning) => {
  const learnt = whatIsLearnt();
  const asked = vectorOf(text, learnt);
  const all = linesOf(examples.get(meaning)!);
  const short = all.filter((example) => example.split(' ').length <= MOST_WORDS);
  return (short.length ? short : all)
    .slice(0, PLAIN)
    .map((example) => ({ example, like: likeness(asked, vectorOf(example, learnt)) }))
    .reduce((best, each) => (each.like > best.like ? each : best)).example;
};
