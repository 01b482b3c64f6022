import { perhapsInTheHelp } from './answers/about/appHelp';
import { notUnderstood } from './answers/about/self';
import { namedFood } from './answers/food/namedFood';
import { eases } from './answers/training/stretches';
import type { Asker } from './asker';
import type { Saying } from './say';
import { SUBJECTS, type Subject } from './subjects';
import { judge } from './understanding/judge';

const MOST_WORDS = 7;
const ASKS_OF_FOOD = /\b(?:calor\w*|protein|carbs?|eat|khau|khaun|kha|peena|pi|healthy|kitn[aei] khau)\b/i;

/** In many words, some sound like a food though they speak of something else. */
const perhapsAFood = (asker: Asker) =>
  asker.question.stems.length <= MOST_WORDS || ASKS_OF_FOOD.test(asker.question.text)
    ? namedFood(asker)
    : undefined;

/** A subject that isn't likely by itself is mostly meant where no other one comes near it. */
const LEAST = 0.08;
const TIMES_THE_NEXT = 2;
const NO_ANSWER = new Set<Subject>(['about/justTelling', 'about/somethingElse', 'food/ruledOut']);

const standsOut = (asker: Asker) => {
  const likely = judge(asker.question.spelt);
  const [first, next] = (Object.keys(SUBJECTS) as Subject[])
    .map((subject) => ({ subject, likely: likely.get(subject) ?? 0 }))
    .sort((one, other) => other.likely - one.likely);
  return first &&
    next &&
    first.likely > Math.max(LEAST, TIMES_THE_NEXT * next.likely) &&
    !NO_ANSWER.has(first.subject)
    ? SUBJECTS[first.subject]!(asker)
    : undefined;
};

/** What can still be said where no subject is likely enough. */
export const otherwise = (asker: Asker): Saying =>
  eases(asker) ?? perhapsAFood(asker) ?? standsOut(asker) ?? perhapsInTheHelp(asker) ?? notUnderstood();
