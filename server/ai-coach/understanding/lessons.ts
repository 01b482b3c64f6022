import type { Examples } from './examples';
import { hashText } from './hashText';
import { isDanger, type Meaning } from './meaning';

export const linesOf = (text: string) => text.trim().split('\n');

/** How far down its list something stands, from 0 to 1. */
type Placed<Each> = { each: Each; place: number };
const placed = <Each>(list: readonly Each[]) =>
  list.map((each, index): Placed<Each> => ({ each, place: index / list.length }));

/** All by turns: a list that came last would be learnt best. */
const inOrder = <Each>(all: readonly Placed<Each>[]) =>
  [...all].sort((one, other) => one.place - other.place).map(({ each }) => each);
export const byTurns = <Each>(lists: readonly (readonly Each[])[]) => inOrder(lists.flatMap(placed));

export type Example = { meaning: Meaning; text: string };

/** One danger in so many is also learnt together with a question: more of them would make long questions doubtful. */
const ONE_IN = 3;

const byNumber = (some: readonly Placed<Example>[]) =>
  some
    .map((one) => ({ ...one, number: hashText(one.each.text) }))
    .sort((one, other) => one.number - other.number);

/**
 * Whoever is in danger may ask for a workout in the same breath. Which question that is, a danger's own text decides: a new line
 * changes what is learnt with hardly any other.
 */
const dangersWithQuestions = (dangers: readonly Placed<Example>[], questions: readonly Placed<Example>[]) => {
  const others = byNumber(questions);
  let next = 0;
  return byNumber(dangers)
    .filter(({ number }) => number % ONE_IN === 0)
    .map(({ each, place, number }) => {
      while (next < others.length - 1 && others[next]!.number < number) next += 1;
      const texts = [each.text, others[next]!.each.text];
      return { place, each: { ...each, text: (number % 2 ? texts : texts.reverse()).join(' ') } };
    });
};

export const lessonsFrom = (examples: Examples) => {
  const all = [...examples].flatMap(([meaning, lines]) =>
    placed(linesOf(lines).map((text): Example => ({ meaning, text }))),
  );
  const dangers = all.filter(({ each }) => isDanger(each.meaning));
  const questions = all.filter(({ each }) => !isDanger(each.meaning));
  return inOrder([...all, ...dangersWithQuestions(dangers, questions)]);
};
