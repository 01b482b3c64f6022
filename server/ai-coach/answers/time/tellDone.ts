import { meanOf } from '../../../../src/lib/meanOf';
import type { Asker } from '../../asker';
import { fact, plain, type Saying, say, together } from '../../say';
import { isLatest, isLeast, isMean, isMost, isTotal, isWeekly } from './askedOf';
import {
  countText,
  type Done,
  type Figure,
  factOf,
  heldAgainst,
  nothingIn,
  onDate,
  sumOf,
  tellExtreme,
  timeFact,
  valuesOf,
} from './quantity';
import { daysIn, pastDays, pastWeek, type Stretch, sinceTheBeginning } from './stretchMeant';

const USUAL_DAYS = 28;

export const tellDone = (asker: Asker, quantity: Done, named: Stretch | undefined): Saying => {
  const { question, member } = asker;
  const today = asker.today(member());
  const isExtreme = isMost(question) || isLeast(question);
  const isOfMonths = isWeekly(question) || isMean(question);
  const stretch =
    named ??
    (isExtreme || isTotal(question)
      ? { ...sinceTheBeginning, last: today }
      : isOfMonths
        ? pastDays(today, USUAL_DAYS, 'in the past four weeks', 'in the four weeks before')
        : pastWeek(today));
  const figures = quantity.between(stretch.first, stretch.last);
  if (!figures.length || (isLatest(question) && !named)) {
    const latest = quantity.between(sinceTheBeginning.first, today).at(-1);
    if (!latest || !isLatest(question) || named) return nothingIn(asker, quantity, stretch);
    return say`${plain(quantity.did)} ${onDate(asker, quantity, latest, 'Latest')}.`;
  }
  if (isExtreme) return tellExtreme(asker, quantity, figures, !isLeast(question));
  if (isMean(question) && !isWeekly(question)) {
    const mean = fact(quantity.kind, 'On average', quantity.text(meanOf(valuesOf(figures))));
    return say`On average, a ${plain(quantity.one)} of yours was ${mean} ${timeFact(stretch)}.`;
  }
  const all = (these: Figure[]) => `${quantity.text(sumOf(these))} in ${countText(quantity, these.length)}`;
  const before = stretch.before ? quantity.between(stretch.before.first, stretch.before.last) : [];
  const aWeek = fact(quantity.kind, 'A week', quantity.text((sumOf(figures) / daysIn(stretch)) * 7));
  return together(
    isWeekly(question) && !named && say`About ${aWeek} a week.`,
    say`${plain(quantity.did)} ${factOf(quantity, all(figures), stretch)}.`,
    before.length > 0 &&
      say`That is ${plain(heldAgainst(quantity, sumOf(figures), sumOf(before)))} the ${factOf(quantity, all(before), stretch.before!)}.`,
  );
};
