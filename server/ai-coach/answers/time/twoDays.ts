import type { Asker } from '../../asker';
import { createPhraseMatcher, parseQuestion } from '../../question';
import { plainSaying, type Saying, say } from '../../say';
import { amountOf, onDate, type Quantity } from './quantity';
import { isOneDay, timeRangeNamed } from './timeRangeNamed';

const isCompared = createPhraseMatcher({
  english: 'or, than, vs, versus, against, compare, compared, difference',
  hindi: 'ya, se zyada, se jyada, se kam',
});
const BETWEEN = /\b(?:or|and|than|vs|versus|against|with|to|aur|ya|se)\b/;

/** "More on Monday or on Tuesday?" names both. */
const datesCompared = (asker: Asker) =>
  isCompared(asker.question)
    ? asker.question.spelt.split(BETWEEN).flatMap((part) => {
        const range = timeRangeNamed({ ...asker, question: parseQuestion(part, part) });
        return range && isOneDay(range) ? range.first : [];
      })
    : [];

/** One day beside another one. Nothing where the question names no two, or one of them has no figure. */
export const tellTwoDays = (asker: Asker, quantity: Quantity): Saying | undefined => {
  const dates = new Set(datesCompared(asker));
  if (dates.size !== 2) return undefined;
  const [one, other] = [...dates].flatMap((date) => {
    const figures = quantity.between(date, date);
    return figures.length ? onDate(asker, quantity, { date, value: amountOf(quantity, figures) }) : [];
  });
  return one && other && say`${plainSaying(quantity.did)} ${one}, and ${other}.`;
};
