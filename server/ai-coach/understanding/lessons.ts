import type { Examples } from './examples';
import { isDanger, type Meaning } from './meaning';

export const linesOf = (text: string) => text.trim().split('\n');

/** Many lists in one, all by turns: one that came last would be learnt best. */
export const byTurns = <Each>(lists: readonly (readonly Each[])[]) =>
  lists
    .flatMap((list) => list.map((each, index) => ({ each, place: index / list.length })))
    .sort((one, other) => one.place - other.place)
    .map(({ each }) => each);

export type Example = { meaning: Meaning; text: string };
/** How far down the examples of its meaning one stands, from 0 to 1. */
type Placed = Example & { place: number };

/** One danger in so many is also learnt together with a question: more of them would make long questions doubtful. */
const ONE_IN = 3;
/** How many questions are left out between two that are taken, so that they come from all subjects. */
const A_STEP = 37;

/** Whoever is in danger may ask for a workout in the same breath. */
const inOneBreath = (told: readonly Placed[], asked: readonly Placed[]) =>
  told
    .filter((_, index) => index % ONE_IN === 0)
    .map((danger, index) => {
      const texts = [danger.text, asked[(index * A_STEP) % asked.length]!.text];
      return { ...danger, text: (index % 2 ? texts : texts.reverse()).join(' ') };
    });

/** All meanings by turns: one that came last would be learnt best. */
export const lessonsFrom = (examples: Examples): Example[] => {
  const all = [...examples].flatMap(([meaning, lines]) =>
    linesOf(lines).map((text, index, texts): Placed => ({ meaning, text, place: index / texts.length })),
  );
  const told = all.filter(({ meaning }) => isDanger(meaning));
  const asked = all.filter(({ meaning }) => !isDanger(meaning));
  return [...all, ...inOneBreath(told, asked)].sort((one, other) => one.place - other.place);
};
