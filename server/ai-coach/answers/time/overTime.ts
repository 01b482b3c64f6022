import { addDays, diffDays, mondayOf, weekdayIndex } from '../../../../src/lib/dates/calendarDates';
import { ENGLISH_MONTHS } from '../../../../src/lib/dates/englishNames';
import { meanOf } from '../../../../src/lib/meanOf';
import type { Asker } from '../../asker';
import { whetherItSays } from '../../question';
import { type Fact, fact, plain, type Saying, say, together } from '../../say';
import { dayInWords, weekdayName } from './dayInWords';
import {
  daysIn,
  isOneDay,
  pastDays,
  pastWeek,
  SO_FAR,
  type Stretch,
  sinceTheBeginning,
  stretchMeant,
} from './stretchMeant';

export type Figure = { date: string; value: number };

/** Something of a member that has a figure on many days. */
export type Quantity = {
  /** Of the facts. */
  kind: string;
  /** As "Why this?" calls it. */
  name: string;
  /** How a sentence about a figure begins, such as "You took". */
  did: string;
  text: (value: number) => string;
  /** Oldest first, from one date to another. */
  between: (first: string, last: string) => Figure[];
  /** Where such figures come from, for whoever has none. */
  source: Saying;
} & (
  | {
      /** One figure a day, of which the mean counts. */
      sort: 'daily';
      /** "A day", or "on average" for what can't be added up. */
      each: string;
      isSummed: boolean;
      /** What somebody may want to reach. */
      goal?: number | null;
    }
  /** Now and then: the latest counts, and how it has changed. */
  | { sort: 'measured' }
  /** As often as the member does it: all of it counts together. */
  | { sort: 'done'; one: string; many: string }
);

const isMost = whetherItSays({
  english:
    'most, highest, max step, max weight, max distance, maximum, longest, biggest, best, record, peak, top, heaviest, farthest, furthest',
  hindi: 'sabse zyada, sabse jyada, sabse lamba, sabse lambi, sabse bada, sabse accha, sabse upar',
});
const isLeast = whetherItSays({
  english: 'least, lowest, min, minimum, shortest, worst, fewest, lightest, smallest',
  hindi: 'sabse kam, sabse chota, sabse niche',
});
const isMean = whetherItSays({
  english: 'average, avg, mean, usual, usually, typical, typically, normally, per day, per night, each day',
  hindi: 'ausat, roz kitna, roz kitni, rozana',
});
const isTotal = whetherItSays({
  english: 'total, altogether, sum, combined, added',
  hindi: 'kul, total, mila ke',
});
const isTrend = whetherItSays({
  english:
    'trend, graph, chart, history, change, changed, going up, going down, improving, improved, better, up or down, increase, decrease, compare, more or less, week, more than usual, less than usual, less these days, more these days, of late, lately, recently',
  hindi:
    'badh raha, badh rahi, ghat raha, ghat rahi, kam ho raha, kam ho rahi, pehle se, hafta, hafte, farak, badhi, ghati',
});
const isWeekly = whetherItSays({
  english: 'weekly, per week, a week, each week, every week',
  hindi: 'har hafte, hafte me kitna, hafte mein kitna',
});
const isByWeekday = whetherItSays({
  english: 'day of the week, weekday, which days, what days, sundays, mondays, saturdays',
  hindi: 'kaunse din, kis din',
});
const isCountOfDays = whetherItSays({
  english: 'how many days, how many nights, how many times, how often, number of days',
  hindi: 'kitne din, kitni raat, kitni baar, kitne baar',
});
const isLatest = whetherItSays({
  english: 'last, latest, recent, previous',
  hindi: 'pichla, pichli, akhri, aakhri',
});

const asksIfReached = whetherItSays({
  english: 'reach, reached, target, goal, cross, crossed, complete, completed, hit, left, remaining, hue the',
  hindi: 'pura, puri, pure, baki, bache',
});

/** Parts of a life that can be held against each other. */
const isWeekend = whetherItSays({ english: 'weekend' });
const isTrainingDay = whetherItSays({
  english:
    'days i work out, days i workout, days i train, workout days, gym days, training days, after a workout, after training, when i work out, when i train',
  hindi: 'gym wale din, workout wale din',
});

/** How many days tell what is usual, and how few tell nothing. */
const USUAL_DAYS = 28;
const FEWEST_DAYS = 5;
const PATTERN_DAYS = 84;
/** What is closer than that is the same. */
const ABOUT = 0.03;

const valuesOf = (figures: Figure[]) => figures.map(({ value }) => value);
const sumOf = (figures: Figure[]) => valuesOf(figures).reduce((sum, value) => sum + value, 0);
/** As it stands in a sentence. */
export const timeFact = ({ called }: Pick<Stretch, 'called'>): Saying =>
  /\d/.test(called) ? say`${fact('time', 'Time in question', called)}` : plain(called);

const factOf = ({ kind, name }: Quantity, value: string, { called }: Pick<Stretch, 'called'>): Fact =>
  fact(kind, `${name} ${called}`, `${value} ${called}`);

const onDate = (asker: Asker, { kind, name, text }: Quantity, { date, value }: Figure, label = name) =>
  fact(kind, label, `${text(value)} ${dayInWords(asker, date)}`);

const heldAgainst = (quantity: Quantity, now: number, before: number) => {
  if (Math.abs(now - before) <= ABOUT * Math.abs(before)) return 'about the same as';
  const isAdded = quantity.sort === 'done' || (quantity.sort === 'daily' && quantity.isSummed);
  if (now > before) return isAdded ? 'more than' : 'higher than';
  return isAdded ? 'less than' : 'lower than';
};

/** In a sentence. Names of exercises, and such as "HRV", keep their capitals. */
const nameOf = ({ name, kind }: Quantity) =>
  plain(/^[A-Z]{2}/.test(name) || kind === 'strength' ? name : name.toLowerCase());

/** For exactly what was asked, with the latest that there is. */
const nothingIn = (asker: Asker, quantity: Quantity, stretch: Stretch): Saying => {
  const today = asker.today(asker.member());
  const latest = quantity.between(sinceTheBeginning.first, today).at(-1);
  return latest
    ? say`You logged no ${nameOf(quantity)} ${timeFact(stretch)}. The latest I know is ${onDate(asker, quantity, latest)}.`
    : together(say`I know no ${nameOf(quantity)} of yours yet.`, quantity.source);
};

const extremeOf = (figures: Figure[], isHighest: boolean) =>
  figures.reduce((best, each) =>
    (isHighest ? each.value > best.value : each.value < best.value) ? each : best,
  );

const tellExtreme = (asker: Asker, quantity: Quantity, figures: Figure[], isHighest: boolean): Saying => {
  const found = onDate(asker, quantity, extremeOf(figures, isHighest), isHighest ? 'The most' : 'The least');
  return say`${plain(isHighest ? 'The most' : 'The least')} was ${found}.`;
};

type Daily = Extract<Quantity, { sort: 'daily' }>;
type Done = Extract<Quantity, { sort: 'done' }>;

const meanText = ({ text, each }: Daily, figures: Figure[]) => `${text(meanOf(valuesOf(figures)))} ${each}`;

/** On some days and on the others. */
const tellSplit = (asker: Asker, quantity: Daily, stretch: Stretch): Saying | undefined => {
  const figures = quantity.between(stretch.first, stretch.last);
  const { db, member, question } = asker;
  const isNight = quantity.each === 'a night';
  const trained = new Set(db.workoutSessions.completedDates(member().id).map(({ date }) => date));
  const [called, isIn] = isTrainingDay(question)
    ? (['days with a workout', (date: string) => trained.has(isNight ? addDays(date, -1) : date)] as const)
    : (['weekends', (date: string) => weekdayIndex(date) > 4] as const);
  const some = figures.filter(({ date }) => isIn(date));
  const others = figures.filter(({ date }) => !isIn(date));
  if (some.length < 2 || others.length < 2) {
    return say`I know too few of those days to hold them against the others.`;
  }
  const value = (label: string, these: Figure[]) => fact(quantity.kind, label, meanText(quantity, these));
  return say`On ${plain(called)}: ${value(`On ${called}`, some)}. On the other days: ${value('On the other days', others)}.`;
};

const tellWeekdays = (quantity: Daily | Done, figures: Figure[]): Saying | undefined => {
  const byWeekday = new Map<string, Figure[]>();
  for (const each of figures) {
    const name = `${weekdayName(each.date)}s`;
    byWeekday.set(name, [...(byWeekday.get(name) ?? []), each]);
  }
  const means = [...byWeekday]
    .map(([name, these]) => ({ name, mean: meanOf(valuesOf(these)) }))
    .toSorted((one, other) => other.mean - one.mean);
  const [most, least] = [means[0], means.at(-1)];
  if (!most || !least || figures.length < FEWEST_DAYS || most === least) return undefined;
  const value = ({ name, mean }: typeof most) => fact(quantity.kind, name, quantity.text(mean));
  return say`The most is on ${plain(most.name)}, with ${value(most)} on average, and the least on ${plain(least.name)}, with ${value(least)}.`;
};

/** A number in the question that such a figure may have, or what the member wants to reach. */
const limitMeant = ({ question }: Asker, { goal }: Daily, figures: Figure[]) => {
  const most = Math.max(...valuesOf(figures));
  const numbers = [...question.spelt.matchAll(/(\d+(?:\.\d+)?)(k?)\b/g)].map(
    ([, number, thousands]) => Number(number) * (thousands ? 1000 : 1),
  );
  return numbers.find((number) => number > most / 5 && number < most * 5) ?? goal;
};

const tellDay = (asker: Asker, quantity: Daily, figure: Figure): Saying => {
  const before = quantity.between(addDays(figure.date, -USUAL_DAYS), addDays(figure.date, -1));
  const usual = fact(quantity.kind, `${quantity.name}: usual`, meanText(quantity, before));
  const limit = asksIfReached(asker.question) ? limitMeant(asker, quantity, [figure]) : undefined;
  const isOpen = figure.date === asker.today(asker.member()) && quantity.each === 'a day';
  const aim = limit ?? (isOpen ? quantity.goal : undefined);
  const left = aim ? aim - figure.value : 0;
  return together(
    !!limit && (left > 0 ? say`Not quite.` : say`Yes.`),
    say`${plain(quantity.did)} ${onDate(asker, quantity, figure)}.`,
    left > 0 &&
      say`To ${fact('goal', 'Held against', quantity.text(aim!))} it is ${fact(quantity.kind, 'Still to go', quantity.text(left))} more.`,
    !limit && before.length >= FEWEST_DAYS && say`Your usual is ${usual}.`,
  );
};

const tellDaily = (asker: Asker, quantity: Daily, stretchNamed: Stretch | undefined): Saying => {
  const { question, member } = asker;
  const today = asker.today(member());
  const named = stretchNamed?.called === SO_FAR ? undefined : stretchNamed;
  const isExtreme = isMost(question) || isLeast(question);
  const pattern = pastDays(today, PATTERN_DAYS, 'in the past weeks', '');
  if (isTrainingDay(question) || (isWeekend(question) && !named)) {
    return tellSplit(asker, quantity, named ?? pattern)!;
  }
  if (isByWeekday(question) && !named) {
    const saying = tellWeekdays(quantity, quantity.between(pattern.first, today));
    if (saying) return saying;
  }
  const isOverTime = [isMean, isTrend, isTotal, isCountOfDays, isWeekly].some((asks) => asks(question));
  const stretch =
    named ??
    (isExtreme
      ? { ...sinceTheBeginning, last: today }
      : isOverTime
        ? pastWeek(today)
        : { first: today, last: today, called: 'today' });
  const all = quantity.between(stretch.first, stretch.last);
  if (!all.length) return nothingIn(asker, quantity, stretch);
  if (isOneDay(stretch)) return tellDay(asker, quantity, all[0]!);
  // Today isn't over yet, and would make each mean too low.
  const isOpen = quantity.each === 'a day' && all.length > 1 && all.at(-1)!.date === today;
  const figures = isOpen ? all.slice(0, -1) : all;
  const limit = isCountOfDays(question) && limitMeant(asker, quantity, figures);
  if (limit) {
    const reached = figures.filter(({ value }) => value >= limit).length;
    const count = fact(quantity.kind, 'Days', `${reached} of ${figures.length} days`);
    return say`You reached ${fact('goal', 'Held against', quantity.text(limit))} on ${count} ${timeFact(stretch)}.`;
  }
  const before = stretch.before ? quantity.between(stretch.before.first, stretch.before.last) : [];
  const extreme = tellExtreme(asker, quantity, figures, !isLeast(question));
  const total = fact(quantity.kind, 'In all', quantity.text(sumOf(figures)));
  return together(
    isExtreme && extreme,
    isTotal(question) && quantity.isSummed && say`In all: ${total}.`,
    say`${plain(quantity.did)} ${factOf(quantity, meanText(quantity, figures), stretch)}.`,
    before.length > 0 &&
      say`That is ${plain(heldAgainst(quantity, meanOf(valuesOf(figures)), meanOf(valuesOf(before))))} the ${factOf(quantity, meanText(quantity, before), stretch.before!)}.`,
    !isExtreme && figures.length > 1 && extreme,
  );
};

const A_MONTH = 30;

/** From the first figure of the time to its last. */
const tellMeasured = (asker: Asker, quantity: Quantity, named: Stretch | undefined): Saying => {
  const { question, member } = asker;
  const today = asker.today(member());
  const ever = quantity.between(sinceTheBeginning.first, today);
  const latest = ever.at(-1);
  const isExtreme = isMost(question) || isLeast(question);
  if (!latest) return nothingIn(asker, quantity, { first: today, last: today, called: 'so far' });
  if (isExtreme) {
    const figures = named ? quantity.between(named.first, named.last) : ever;
    if (!figures.length) return nothingIn(asker, quantity, named!);
    const extreme = extremeOf(figures, !isLeast(question));
    return together(
      tellExtreme(asker, quantity, figures, !isLeast(question)),
      extreme.value !== latest.value && say`The latest was ${onDate(asker, quantity, latest, 'Latest')}.`,
    );
  }
  const stretch = named ?? pastDays(today, A_MONTH, 'in the past month', 'before');
  const figures = quantity.between(stretch.first, stretch.last);
  const start = ever.findLast(({ date }) => date <= stretch.first) ?? ever[0]!;
  // Of a time that is over, its own last figure is meant.
  if (stretch.last < today || isOneDay(stretch)) {
    const then = figures.at(-1);
    const nearest = then ?? ever.findLast(({ date }) => date < stretch.first) ?? ever[0]!;
    return together(
      !then && say`You logged no ${nameOf(quantity)} ${timeFact(stretch)}.`,
      say`${plain(quantity.did)} ${onDate(asker, quantity, nearest, 'Then')}.`,
      nearest !== latest && say`The latest is ${onDate(asker, quantity, latest, 'Latest')}.`,
    );
  }
  const from =
    figures[0] && diffDays(figures[0].date, stretch.first) < daysIn(stretch) / 2 ? figures[0] : start;
  if (from === latest) {
    return together(
      say`${plain(quantity.did)} ${onDate(asker, quantity, latest)}.`,
      say`Measure it again now and then, and I can tell you how it changes.`,
    );
  }
  const change = quantity.text(Math.abs(latest.value - from.value));
  const changed = fact(quantity.kind, 'Change', `${change} ${latest.value > from.value ? 'more' : 'less'}`);
  const [then, now] = [onDate(asker, quantity, from, 'Before'), onDate(asker, quantity, latest, 'Latest')];
  return together(
    /[1-9]/.test(change)
      ? say`Your ${nameOf(quantity)} went from ${then} to ${now}. That is ${changed}.`
      : say`Your ${nameOf(quantity)} has hardly changed: ${now}, after ${then}.`,
    !named && ever[0] !== from && say`The first here was ${onDate(asker, quantity, ever[0]!, 'First')}.`,
  );
};

const countText = ({ one, many }: Done, count: number) => `${count} ${count === 1 ? one : many}`;

const tellDone = (asker: Asker, quantity: Done, named: Stretch | undefined): Saying => {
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

const PERIOD =
  /\b(?:which|what|best|worst|top|most active|strongest|kaunse?|kaunsa|konsa|konse|kis) (week|month|year|haft[ae]|mahin[ae]|saal)\b/;
/** "My best month" asks for one of them all. */
const periodNamed = ({ question }: Asker) => question.spelt.match(PERIOD)?.[1];
export const asksForPeriod = (asker: Asker) => !!periodNamed(asker);

/** The week, month or year with most of it, or the least. */
const tellPeriod = (asker: Asker, quantity: Daily | Done, unit: string): Saying | undefined => {
  const isWeek = /^(?:week|haft)/.test(unit);
  const length = /^(?:year|saal)/.test(unit) ? 4 : 7;
  const periods = new Map<string, Figure[]>();
  for (const figure of quantity.between(sinceTheBeginning.first, asker.today(asker.member()))) {
    const period = isWeek ? mondayOf(figure.date) : figure.date.slice(0, length);
    periods.set(period, [...(periods.get(period) ?? []), figure]);
  }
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

/**
 * Of any time that the question names, what it asks for: the figure of a day, a mean, a sum, the most or the least, how it
 * changes, or on which days it is different.
 */
export const overTime = (asker: Asker, quantity: Quantity, named = stretchMeant(asker)): Saying => {
  const period = periodNamed(asker);
  const ofPeriod = period && quantity.sort !== 'measured' && tellPeriod(asker, quantity, period);
  if (ofPeriod) return ofPeriod;
  if (quantity.sort === 'daily') return tellDaily(asker, quantity, named);
  return quantity.sort === 'done' ? tellDone(asker, quantity, named) : tellMeasured(asker, quantity, named);
};

/** Whether a question is about more than how things are now. */
export const asksOverTime = (asker: Asker) => !!stretchMeant(asker) || asksOfFigures(asker);

const asksOfFigures = (asker: Asker) =>
  [
    isMost,
    isLeast,
    isMean,
    isTotal,
    isTrend,
    isWeekly,
    isByWeekday,
    isCountOfDays,
    isWeekend,
    isTrainingDay,
  ].some((asks) => asks(asker.question));

/** And of more than one day. */
export const asksOfManyDays = (asker: Asker) => {
  const stretch = stretchMeant(asker);
  return stretch && stretch.called !== SO_FAR ? !isOneDay(stretch) : asksOfFigures(asker);
};

/** A figure of a time beside that of the time before: the sum of what one does, else the mean. Nothing where one is missing. */
export const besideBefore = (quantity: Quantity, stretch: Stretch) => {
  const figureOf = ({ first, last }: Pick<Stretch, 'first' | 'last'>) => {
    const figures = quantity.between(first, last);
    if (!figures.length) return undefined;
    return quantity.sort === 'done' ? sumOf(figures) : meanOf(valuesOf(figures));
  };
  const now = figureOf(stretch);
  const before = stretch.before && figureOf(stretch.before);
  return now === undefined ? undefined : { now, before };
};
