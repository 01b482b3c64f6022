import { joinSayings, plainSaying, type Saying, say } from '../../say';
import {
  amountOf,
  countText,
  type Daily,
  type Done,
  type Figure,
  factOf,
  isAboutTheSame,
  meanText,
  sumOf,
} from './quantity';
import type { TimeRange } from './timeRangeNamed';

const amountText = (quantity: Daily | Done, figures: Figure[]) =>
  quantity.sort === 'done'
    ? `${quantity.text(sumOf(figures))} in ${countText(quantity, figures.length)}`
    : meanText(quantity, figures);

const heldAgainst = (quantity: Daily | Done, now: number, before: number) => {
  if (isAboutTheSame(now, before)) return 'about the same as';
  const isAdded = quantity.sort === 'done' || quantity.isSummed;
  if (now > before) return isAdded ? 'more than' : 'higher than';
  return isAdded ? 'less than' : 'lower than';
};

/** How much it was, held against the time before. */
export const tellAmount = (
  quantity: Daily | Done,
  figures: Figure[],
  { before, ...range }: TimeRange,
): Saying => {
  const earlier = before ? quantity.between(before.first, before.last) : [];
  return joinSayings(
    say`${plainSaying(quantity.did)} ${factOf(quantity, amountText(quantity, figures), range)}.`,
    !!before &&
      earlier.length > 0 &&
      say`That is ${plainSaying(heldAgainst(quantity, amountOf(quantity, figures), amountOf(quantity, earlier)))} the ${factOf(quantity, amountText(quantity, earlier), before)}.`,
  );
};
