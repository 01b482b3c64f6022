import { addDays, weekdayIndex } from '../../../../src/lib/dates/calendarDates';
import { groupBy } from '../../../../src/lib/groupBy';
import { meanOf } from '../../../../src/lib/meanOf';
import { trainingStreak } from '../../../training/trainingStreak';
import type { Asker } from '../../asker';
import { fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import {
  asksIfReached,
  isByWeekday,
  isCountOfDays,
  isLeast,
  isMean,
  isMost,
  isTotal,
  isTrainingDay,
  isTrend,
  isWeekend,
  isWeekly,
  isYesOrNo,
} from './askedOf';
import { weekdayName } from './dayInWords';
import {
  type Daily,
  type Figure,
  labelOf,
  meanText,
  nothingIn,
  onDate,
  sumOf,
  tellExtreme,
  timeFact,
  valuesOf,
  withoutToday,
} from './quantity';
import { tellAmount } from './tellAmount';
import {
  isOneDay,
  pastTwelveWeeks,
  pastWeek,
  SO_FAR,
  sinceTheBeginning,
  type TimeRange,
} from './timeRangeNamed';

/** How many days tell what is usual, and how few tell nothing. */
const USUAL_DAYS = 28;
const FEWEST_DAYS = 5;

/** On some days and on the others. */
const tellSplit = (asker: Asker, quantity: Daily, range: TimeRange): Saying => {
  const figures = quantity.between(range.first, range.last);
  const isNight = quantity.each === 'a night';
  const trained = new Set(trainingStreak(asker).dates);
  const [called, isIn] = isTrainingDay(asker.question)
    ? (['days with a workout', (date: string) => trained.has(isNight ? addDays(date, -1) : date)] as const)
    : (['weekends', (date: string) => weekdayIndex(date) > 4] as const);
  const some = figures.filter(({ date }) => isIn(date));
  const others = figures.filter(({ date }) => !isIn(date));
  if (some.length < 2 || others.length < 2) {
    return say`I know too few of those days to hold them against the others.`;
  }
  const value = (label: string, these: Figure[]) => fact(quantity.kind, label, meanText(quantity, these));
  return say`On ${plainSaying(called)}: ${value(`On ${called}`, some)}. On the other days: ${value('On the other days', others)}.`;
};

const tellWeekdays = (quantity: Daily, figures: Figure[]): Saying | undefined => {
  const means = [...groupBy(figures, ({ date }) => `${weekdayName(date)}s`)]
    .map(([name, these]) => ({ name, mean: meanOf(valuesOf(these)) }))
    .toSorted((one, other) => other.mean - one.mean);
  const [most, least] = [means[0], means.at(-1)];
  if (!most || !least || figures.length < FEWEST_DAYS || most === least) return undefined;
  const value = ({ name, mean }: typeof most) => fact(quantity.kind, name, quantity.text(mean));
  return say`The most is on ${plainSaying(most.name)}, with ${value(most)} on average, and the least on ${plainSaying(least.name)}, with ${value(least)}.`;
};

/** A number in the question that such a figure may have, or what the member wants to reach. */
const limitMeant = ({ question }: Asker, { goal }: Daily, figures: Figure[]) => {
  const most = Math.max(...valuesOf(figures));
  const numbers = [...question.spelt.matchAll(/(\d+(?:\.\d+)?)(k?)\b/g)].map(
    ([, number, thousands]) => Number(number) * (thousands ? 1000 : 1),
  );
  return numbers.find((number) => number > most / 5 && number < most * 5) ?? goal;
};

/** A number that the question itself names for a day, such as "15000" or "10k". */
const numberMeant = ({ question }: Asker) => {
  const [, number, thousands] = question.spelt.match(/\b(\d{3,}|\d+(?:\.\d+)?(?=k\b))(k?)\b/) ?? [];
  return number ? Number(number) * (thousands ? 1000 : 1) : undefined;
};

/** Whether any day had so much, and how many of them. */
const tellDaysWith = (quantity: Daily, figures: Figure[], wanted: number, range: TimeRange): Saying => {
  const count = figures.filter(({ value }) => value >= wanted).length;
  const goal = fact('goal', labelOf(quantity.name, 'Held against'), quantity.text(wanted));
  if (!count) {
    const most = quantity.text(Math.max(...valuesOf(figures)));
    return say`No: you never had ${goal} ${timeFact(range)}. The most was ${fact(quantity.kind, labelOf(quantity.name, 'The most'), most)}.`;
  }
  const days = fact(quantity.kind, labelOf(quantity.name, 'Days'), `${count} of ${figures.length} days`);
  return say`Yes, you reached ${goal} on ${days} ${timeFact(range)}.`;
};

/** What is so near is as good as reached. */
const NEARLY = 0.97;

/** Whether the days of a longer time reached what they should, on average. */
const tellIfReached = (quantity: Daily, mean: number, aim: number): Saying => {
  const goal = fact('goal', labelOf(quantity.name, 'Held against'), quantity.text(aim));
  if (quantity.isLimited && mean * NEARLY > aim) {
    return say`No, it was more on average: ${goal} ${plainSaying(quantity.each)} is the aim.`;
  }
  return mean >= aim * NEARLY
    ? say`Yes, on average: ${goal} ${plainSaying(quantity.each)} is the aim.`
    : say`Not quite: ${goal} ${plainSaying(quantity.each)} is the aim.`;
};

const tellDay = (asker: Asker, quantity: Daily, figure: Figure): Saying => {
  const before = quantity.between(addDays(figure.date, -USUAL_DAYS), addDays(figure.date, -1));
  const usual = fact(quantity.kind, `${quantity.name}: usual`, meanText(quantity, before));
  const limit = asksIfReached(asker.question) ? limitMeant(asker, quantity, [figure]) : undefined;
  const isOpen = figure.date === asker.today(asker.member()) && quantity.each === 'a day';
  const aim = limit ?? (isOpen ? quantity.goal : undefined);
  const left = aim ? aim - figure.value : 0;
  return joinSayings(
    !!limit && isYesOrNo(asker.question) && (left > 0 ? say`Not quite.` : say`Yes.`),
    say`${plainSaying(quantity.did)} ${onDate(asker, quantity, figure)}.`,
    left > 0 &&
      say`To ${fact('goal', labelOf(quantity.name, 'Held against'), quantity.text(aim!))} it is ${fact(quantity.kind, labelOf(quantity.name, 'Still to go'), quantity.text(left))} more.`,
    !limit && before.length >= FEWEST_DAYS && say`Your usual is ${usual}.`,
  );
};

export const tellDaily = (asker: Asker, quantity: Daily, rangeNamed: TimeRange | undefined): Saying => {
  const { question, member } = asker;
  const today = asker.today(member());
  const named = rangeNamed?.called === SO_FAR ? undefined : rangeNamed;
  const isExtreme = isMost(question) || isLeast(question);
  if (isTrainingDay(question) || (isWeekend(question) && !named)) {
    return tellSplit(asker, quantity, named ?? pastTwelveWeeks(today));
  }
  if (isByWeekday(question) && !named) {
    const saying = tellWeekdays(quantity, quantity.between(pastTwelveWeeks(today).first, today));
    if (saying) return saying;
  }
  const isOverTime = [isMean, isTrend, isTotal, isCountOfDays, isWeekly].some((asks) => asks(question));
  const range =
    named ??
    (isExtreme
      ? { ...sinceTheBeginning, last: today }
      : isOverTime
        ? pastWeek(today)
        : { first: today, last: today, called: 'today' });
  const all = quantity.between(range.first, range.last);
  if (!all.length) return nothingIn(asker, quantity, range);
  if (isOneDay(range)) return tellDay(asker, quantity, all[0]!);
  const figures = withoutToday(quantity, all, today);
  const limit = isCountOfDays(question) && limitMeant(asker, quantity, figures);
  if (limit) {
    const reached = figures.filter(({ value }) => value >= limit).length;
    const count = fact(quantity.kind, labelOf(quantity.name, 'Days'), `${reached} of ${figures.length} days`);
    return say`You reached ${fact('goal', labelOf(quantity.name, 'Held against'), quantity.text(limit))} on ${count} ${timeFact(range)}.`;
  }
  const isOfBoth = isMost(question) && isLeast(question);
  const extreme = joinSayings(
    (isOfBoth || !isLeast(question)) && tellExtreme(asker, quantity, figures, true),
    isLeast(question) && tellExtreme(asker, quantity, figures, false),
  );
  const total = fact(quantity.kind, labelOf(quantity.name, 'In all'), quantity.text(sumOf(figures)));
  const isAskedIfReached = !isExtreme && isYesOrNo(question) && asksIfReached(question);
  const wanted = isAskedIfReached ? numberMeant(asker) : undefined;
  if (wanted) return tellDaysWith(quantity, figures, wanted, range);
  const aim = isAskedIfReached ? quantity.goal : undefined;
  return joinSayings(
    !!aim && tellIfReached(quantity, meanOf(valuesOf(figures)), aim),
    isExtreme && extreme,
    isTotal(question) && quantity.isSummed && say`In all: ${total}.`,
    tellAmount(quantity, figures, range),
    !isExtreme && figures.length > 1 && extreme,
  );
};
