import type { Asker } from '../../asker';
import type { Saying } from '../../say';
import { periodNamed } from './askedOf';
import { amountOf, type Quantity, withoutToday } from './quantity';
import { tellDaily } from './tellDaily';
import { tellDone } from './tellDone';
import { tellMeasured } from './tellMeasured';
import { tellPeriod } from './tellPeriod';
import { type TimeRange, timeRangeNamed } from './timeRangeNamed';
import { tellTwoDays } from './twoDays';

/**
 * Of any time that the question names, what it asks for: the figure of a day, a mean, a sum, the most or the least, how it
 * changes, or on which days it is different.
 */
export const tellOverTime = (asker: Asker, quantity: Quantity, named = timeRangeNamed(asker)): Saying => {
  const ofTwoDays = quantity.sort !== 'measured' && tellTwoDays(asker, quantity);
  if (ofTwoDays) return ofTwoDays;
  const period = periodNamed(asker);
  const ofPeriod = period && quantity.sort !== 'measured' && tellPeriod(asker, quantity, period);
  if (ofPeriod) return ofPeriod;
  if (quantity.sort === 'daily') return tellDaily(asker, quantity, named);
  return quantity.sort === 'done' ? tellDone(asker, quantity, named) : tellMeasured(asker, quantity, named);
};

/** A figure of a time beside that of the time before. Nothing where one is missing. */
export const besideBefore = (asker: Asker, quantity: Quantity, range: TimeRange) => {
  const today = asker.today(asker.member());
  const figureOf = ({ first, last }: Pick<TimeRange, 'first' | 'last'>) => {
    const figures = withoutToday(quantity, quantity.between(first, last), today);
    return figures.length ? amountOf(quantity, figures) : undefined;
  };
  const now = figureOf(range);
  const before = range.before && figureOf(range.before);
  return now === undefined ? undefined : { now, before };
};
