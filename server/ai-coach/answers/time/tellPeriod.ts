import { mondayOf } from '../../../../src/lib/dates/calendarDates';
import { ENGLISH_MONTHS } from '../../../../src/lib/dates/englishNames';
import { groupBy } from '../../../../src/lib/groupBy';
import { meanOf } from '../../../../src/lib/meanOf';
import type { Asker } from '../../asker';
import { fact, type Saying, say } from '../../say';
import { isLeast } from './askedOf';
import { dayInWords } from './dayInWords';
import { countText, type Daily, type Done, type Figure, meanText, sumOf, valuesOf } from './quantity';
import { sinceTheBeginning } from './timeRangeNamed';

/** The week, month or year with most of it, or the least. */
export const tellPeriod = (asker: Asker, quantity: Daily | Done, unit: string): Saying | undefined => {
  const isWeek = /^(?:week|haft)/.test(unit);
  const length = /^(?:year|saal)/.test(unit) ? 4 : 7;
  const all = quantity.between(sinceTheBeginning.first, asker.today(asker.member()));
  const periods = groupBy(all, ({ date }) => (isWeek ? mondayOf(date) : date.slice(0, length)));
  const amountIn = (figures: Figure[]) =>
    quantity.sort === 'done' ? figures.length : meanOf(valuesOf(figures));
  const sorted = [...periods].toSorted(([, one], [, other]) => amountIn(other) - amountIn(one));
  const found = isLeast(asker.question) ? sorted.at(-1) : sorted[0];
  if (!found || sorted.length < 2) return undefined;
  const [period, figures] = found;
  const [year, month] = period.split('-');
  const called = isWeek
    ? `the week from ${dayInWords(asker, period).replace(/^on /, '')}`
    : [month && ENGLISH_MONTHS[Number(month) - 1], year].filter(Boolean).join(' ');
  const value =
    quantity.sort === 'done'
      ? `${countText(quantity, figures.length)}, ${quantity.text(sumOf(figures))}`
      : meanText(quantity, figures);
  return say`That was ${fact('period', 'That was', called)}, with ${fact(quantity.kind, quantity.name, value)}.`;
};
