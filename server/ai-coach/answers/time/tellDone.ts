import { addDays } from '../../../../src/lib/dates/calendarDates';
import { meanOf } from '../../../../src/lib/meanOf';
import type { Asker } from '../../asker';
import { fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { isByWeekday, isLatest, isLeast, isMean, isMost, isTotal, isWeekly } from './askedOf';
import { weekdayName } from './dayInWords';
import { type Done, labelOf, nothingIn, onDate, sumOf, tellExtreme, timeFact, valuesOf } from './quantity';
import { tellAmount } from './tellAmount';
import {
  daysIn,
  pastDays,
  pastTwelveWeeks,
  pastWeek,
  sinceJoining,
  sinceTheBeginning,
  type TimeRange,
} from './timeRangeNamed';

const USUAL_DAYS = 28;

/** On which days of the week somebody does it, those without it, too. */
const tellWeekdays = (asker: Asker, { between, kind, many }: Done): Saying | undefined => {
  const today = asker.today(asker.member());
  const counts = new Map<string, number>(
    Array.from({ length: 7 }, (_, ago) => [`${weekdayName(addDays(today, -ago))}s`, 0] as const),
  );
  for (const { date } of between(pastTwelveWeeks(today).first, today)) {
    const name = `${weekdayName(date)}s`;
    counts.set(name, counts.get(name)! + 1);
  }
  const sorted = [...counts].toSorted(([, one], [, other]) => other - one);
  const [name, count] = sorted[0]!;
  if (!count) return undefined;
  const rare = sorted.filter(([, each]) => each === sorted.at(-1)![1]).map(([each]) => each);
  return say`Most ${plainSaying(many)} are on ${fact(kind, 'Most', `${name}: ${count}`)} in the past twelve weeks, and the fewest on ${fact(kind, 'Fewest', `${rare.join(', ')}: ${sorted.at(-1)![1]}`)}.`;
};

export const tellDone = (asker: Asker, quantity: Done, named: TimeRange | undefined): Saying => {
  const { question, member } = asker;
  const today = asker.today(member());
  const ofWeekdays = isByWeekday(question) && !named ? tellWeekdays(asker, quantity) : undefined;
  if (ofWeekdays) return ofWeekdays;
  const isExtreme = isMost(question) || isLeast(question);
  const isOfMonths = isWeekly(question) || isMean(question);
  const range =
    named ??
    (isExtreme || isTotal(question)
      ? { ...sinceTheBeginning, last: today }
      : isOfMonths
        ? pastDays(today, USUAL_DAYS, 'in the past four weeks', 'in the four weeks before')
        : pastWeek(today));
  const figures = quantity.between(range.first, range.last);
  if (!figures.length || (isLatest(question) && !named)) {
    const latest = quantity.between(sinceTheBeginning.first, today).at(-1);
    if (!latest || !isLatest(question) || named) return nothingIn(asker, quantity, range);
    return say`${plainSaying(quantity.did)} ${onDate(asker, quantity, latest, 'Latest')}.`;
  }
  if (isExtreme) return tellExtreme(asker, quantity, figures, !isLeast(question));
  if (isMean(question) && !isWeekly(question)) {
    const mean = fact(
      quantity.kind,
      labelOf(quantity.name, 'On average'),
      quantity.text(meanOf(valuesOf(figures))),
    );
    return say`On average, a ${plainSaying(quantity.one)} of yours was ${mean} ${timeFact(range)}.`;
  }
  // What was done before joining may have come from the phone.
  const first = [sinceJoining(asker, range).first, figures[0]!.date].toSorted()[0]!;
  const aWeek = fact(
    quantity.kind,
    labelOf(quantity.name, 'A week'),
    quantity.text((sumOf(figures) / daysIn({ ...range, first })) * 7),
  );
  return joinSayings(
    isWeekly(question) && !named && say`About ${aWeek} a week.`,
    tellAmount(quantity, figures, range),
  );
};
