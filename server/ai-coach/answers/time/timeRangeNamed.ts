import { addDays, diffDays, mondayOf, weekdayIndex } from '../../../../src/lib/dates/calendarDates';
import { ENGLISH_MONTHS, ENGLISH_WEEKDAYS } from '../../../../src/lib/dates/englishNames';
import { memberCalendar } from '../../../frame/memberCalendar';
import { isRealDate } from '../../../frame/schemas';
import { followedPrograms } from '../../../training/plan/followedPrograms';
import type { Asker } from '../../asker';
import { dayInWords } from './dayInWords';
import { FESTIVALS } from './festivals';
import { monthNames, monthNumber, readTime, twoDigits } from './readTime';

/** From one date to another, both included. */
export type TimeRange = {
  first: string;
  last: string;
  /** As it stands behind what happened then: "last week", "since Diwali". */
  called: string;
  /** What it is held against. */
  before?: Omit<TimeRange, 'before'>;
};

export const isIn = ({ first, last }: Pick<TimeRange, 'first' | 'last'>, date: string) =>
  date >= first && date <= last;

const A_WEEK = 7;
const UNITS = 'day|week|month|year';
const weekdayNames = ENGLISH_WEEKDAYS.map((name) => name.toLowerCase()).join('|');
/** Before anything was logged here, also by a watch. */
const LONG_AGO = '2000-01-01';

const firstOfMonth = (date: string, ago = 0) => {
  const months = Number(date.slice(0, 4)) * 12 + Number(date.slice(5, 7)) - 1 - ago;
  return `${Math.floor(months / 12)}-${String((months % 12) + 1).padStart(2, '0')}-01`;
};

/** So many calendar weeks, months or years ago. */
const unitAgo = (unit: string, ago: number, today: string): { first: string; last: string } => {
  if (unit === 'day') return { first: addDays(today, -ago), last: addDays(today, -ago) };
  if (unit === 'week') {
    const first = addDays(mondayOf(today), -ago * A_WEEK);
    return { first, last: addDays(first, A_WEEK - 1) };
  }
  const [first, next] =
    unit === 'month'
      ? [firstOfMonth(today, ago), firstOfMonth(today, ago - 1)]
      : [`${Number(today.slice(0, 4)) - ago}-01-01`, `${Number(today.slice(0, 4)) - ago + 1}-01-01`];
  return { first, last: addDays(next, -1) };
};

const earlierOf = (...dates: string[]) => dates.toSorted()[0]!;

/** Held against as many days of the one before: on a Tuesday, a whole week would always be more. */
const thisUnit = (unit: string, today: string): TimeRange => {
  const { first, last } = unitAgo(unit, 0, today);
  const before = unitAgo(unit, 1, today);
  const sameDay = earlierOf(addDays(before.first, diffDays(today, first)), before.last);
  return {
    first,
    last: today,
    // Today shows the plan's week, which may have begun on another day.
    called: unit === 'week' && first < today ? 'since Monday' : `so far this ${unit}`,
    before:
      today === last
        ? { ...before, called: `last ${unit}` }
        : { first: before.first, last: sameDay, called: `by the same day last ${unit}` },
  };
};

const DAYS = { day: 1, week: A_WEEK, month: 30, year: 365 };
/** Nobody has figures from before it. */
const A_LIFE = 100 * DAYS.year;

/** The days up to today, held against as many before them. */
export const pastDays = (today: string, count: number, called: string, calledBefore: string): TimeRange => ({
  first: addDays(today, 1 - count),
  last: today,
  called,
  before: { first: addDays(today, 1 - 2 * count), last: addDays(today, -count), called: calledBefore },
});

export const pastWeek = (today: string) => pastDays(today, A_WEEK, 'in the past week', 'in the week before');

/** Long enough to show on which days of the week something is different. */
export const pastTwelveWeeks = (today: string) =>
  pastDays(today, 12 * A_WEEK, 'in the past twelve weeks', 'in the twelve weeks before');

export const sinceTheBeginning: Omit<TimeRange, 'last'> = { first: LONG_AGO, called: 'since you began' };

/** Of a figure for each day, it means today; of all others, since the beginning. */
export const SO_FAR = 'so far';

const latestOf = (dates: string[], today: string) => dates.filter((date) => date <= today).at(-1);
/** In this year, or else in the last one. */
const latestDate = (monthAndDay: string, today: string) => {
  const year = Number(today.slice(0, 4));
  return latestOf([`${year - 1}-${monthAndDay}`, `${year}-${monthAndDay}`], today)!;
};
/** Beyond it the next one has been, and its date isn't listed. */
const MORE_THAN_A_YEAR = 390;
/** Of a month by its name, or "this month" and "last month". */
const monthStart = (named: string, today: string) =>
  named.endsWith(' month')
    ? firstOfMonth(today, named.startsWith('last') ? 1 : 0)
    : latestDate(`${monthNumber(named)}-01`, today);
const monthCalled = (date: string) => ENGLISH_MONTHS[Number(date.slice(5, 7)) - 1]!;
const dayOfMonth = (date: string) => Number(date.slice(8));

type Rule = [
  RegExp,
  (
    found: RegExpMatchArray,
    asker: Asker,
    today: string,
  ) => (Omit<TimeRange, 'before'> & Partial<TimeRange>) | undefined,
];

const onDay = (asker: Asker, date: string) => ({ first: date, last: date, called: dayInWords(asker, date) });

/** Who types "31 June" means a day that never was. */
const onDayOf = (asker: Asker, month: string, day: string, today: string) => {
  const date = latestDate(`${monthNumber(month)}-${twoDigits(day)}`, today);
  return date && isRealDate(date) ? onDay(asker, date) : undefined;
};

/** "Sat" and "sun" are other words, too. */
const WEEKDAY = new RegExp(` (?:(${weekdayNames})|(?:on|last|since|this|next) (sat|sun)) `);
/** From 0, Monday. */
const weekdayOf = ([, name, short]: RegExpMatchArray) =>
  (ENGLISH_WEEKDAYS.findIndex((each) => each.toLowerCase().startsWith((name ?? short)!)) + A_WEEK - 1) %
  A_WEEK;

const NTH: Record<string, number> = { '1': 0, first: 0, '2': 1, second: 1, '3': 2, third: 2, fourth: 3 };

/** The first that fits holds, so what is more exact stands first: "the second week of November" also names a month. */
const RULES: Rule[] = [
  [
    new RegExp(
      ` (\\d{1,2}) (?:st |nd |rd |th )?(?:and|to|till|until|se) (\\d{1,2}) (?:st |nd |rd |th )?(${monthNames}) `,
    ),
    (found, _, today) => {
      const [, from, to, month] = found as unknown as [string, string, string, string];
      const last = latestDate(`${monthNumber(month)}-${twoDigits(to)}`, today);
      const first = last && `${last.slice(0, 8)}${twoDigits(from)}`;
      const isReal = first && isRealDate(first) && isRealDate(last) && first < last;
      return isReal
        ? { first, last, called: `from ${Number(from)} to ${Number(to)} ${monthCalled(last)}` }
        : undefined;
    },
  ],
  [
    new RegExp(` (1|2|first|second|last) half (?:of )?(${monthNames}|(?:this|last) month) `),
    (found, _, today) => {
      const start = monthStart(found[2]!, today);
      const isFirst = found[1] === '1' || found[1] === 'first';
      const [first, last] = isFirst
        ? [start, addDays(start, 14)]
        : [addDays(start, 15), unitAgo('month', 0, start).last];
      const half = isFirst ? 'first' : 'second';
      return first <= today
        ? { first, last: earlierOf(last, today), called: `in the ${half} half of ${monthCalled(start)}` }
        : undefined;
    },
  ],
  [
    new RegExp(` (1|2|3|first|second|third|fourth|last) week (?:of|in) (${monthNames}|(?:this|last) month) `),
    (found, _, today) => {
      const start = monthStart(found[2]!, today);
      const end = unitAgo('month', 0, start).last;
      const first = found[1] === 'last' ? addDays(end, 1 - A_WEEK) : addDays(start, NTH[found[1]!]! * A_WEEK);
      const last = earlierOf(addDays(first, A_WEEK - 1), today);
      return first <= today
        ? { first, last, called: `from ${dayOfMonth(first)} to ${dayOfMonth(last)} ${monthCalled(start)}` }
        : undefined;
    },
  ],
  [
    / week before last /,
    (_, __, today) => ({ ...unitAgo('week', 2, today), called: 'in the week before last' }),
  ],
  [
    / ereyesterday | day before (?:yesterday )?$| day before yesterday /,
    (_, asker, today) => onDay(asker, addDays(today, -2)),
  ],
  [
    new RegExp(` (\\d{1,2}) (?:st |nd |rd |th )?(?:of )?(${monthNames}) `),
    (found, asker, today) => onDayOf(asker, found[2]!, found[1]!, today),
  ],
  [
    / (\d{1,2}) (?:st |nd |rd |th )?(?:of )?(last|this) month /,
    (found, asker, today) => {
      const { first } = unitAgo('month', found[2] === 'last' ? 1 : 0, today);
      const date = `${first.slice(0, 8)}${twoDigits(found[1]!)}`;
      return isRealDate(date) && date <= today ? onDay(asker, date) : undefined;
    },
  ],
  [
    / on (?:the )?(\d{1,2}) (?:st|nd|rd|th) /,
    (found, asker, today) => {
      const day = twoDigits(found[1]!);
      const date = [0, 1]
        .map((ago) => `${firstOfMonth(today, ago).slice(0, 8)}${day}`)
        .find((each) => isRealDate(each) && each <= today);
      return date ? onDay(asker, date) : undefined;
    },
  ],
  [
    new RegExp(` (${monthNames}) (\\d{1,2}) `),
    (found, asker, today) => onDayOf(asker, found[1]!, found[2]!, today),
  ],
  ...Object.entries(FESTIVALS).map(
    ([name, dates]): Rule => [
      new RegExp(` ${name.toLowerCase()} `),
      (_, __, today) => {
        const date = latestOf(dates, today);
        return date && diffDays(today, date) < MORE_THAN_A_YEAR
          ? { first: date, last: date, called: `on ${name}` }
          : undefined;
      },
    ],
  ),
  [
    new RegExp(` (${monthNames}) (and|to|till|until|se|aur|or|ya|vs|versus|than|against) (${monthNames}) `),
    (found, asker, today) => {
      const [from, to] = [found[1]!, found[3]!].map((name) =>
        latestDate(`${monthNumber(name)}-01`, today),
      ) as [string, string];
      const [first, second] = [from, to].toSorted() as [string, string];
      const named = [first, second].map(monthCalled);
      const last = earlierOf(unitAgo('month', 0, second).last, today);
      // Which of the two, or both together?
      if (/^(?:or|ya|vs|versus|than|against)$/.test(found[2]!) || /\bcompare/.test(asker.question.spelt)) {
        const before = { ...unitAgo('month', 0, first), called: `in ${named[0]}` };
        return { first: second, last, called: `in ${named[1]}`, before };
      }
      return { first, last, called: `from ${named.join(' to ')}` };
    },
  ],
  [
    // "May" and "march" are also other words.
    new RegExp(
      ` (?:(?:in|since|of|last|from|after|during) (${monthNames})|(${monthNames.replace('march|', '').replace('may|', '')}|(?:march|may)(?= (?:me|mein|se) ))) (\\d{4} )?`,
    ),
    (found, _, today) => {
      const name = (found[1] ?? found[2])!;
      const first = found[3]
        ? `${found[3].trim()}-${monthNumber(name)}-01`
        : latestDate(`${monthNumber(name)}-01`, today);
      if (!isRealDate(first)) return undefined;
      const year = first.slice(0, 4) === today.slice(0, 4) ? '' : ` ${first.slice(0, 4)}`;
      const last = unitAgo('month', 0, first).last;
      const before = unitAgo('month', 1, first);
      return {
        first,
        last: earlierOf(last, today),
        called: `in ${monthCalled(first)}${year}`,
        before: { ...before, called: 'in the month before' },
      };
    },
  ],
  [
    / (?:since|from|in|during|of|so far in) (?:i |we |the |this |my |current |is |new )*program | program (?:me|mein|began|since) /,
    (_, asker, today) => {
      const startedOn = followedPrograms(asker).ofPlan()?.startedOn;
      return startedOn ? { first: startedOn, last: today, called: 'in this program' } : undefined;
    },
  ],
  [
    new RegExp(` (\\d+|a|an) (${UNITS}) (?:ago|back|before) `),
    (found, asker, today) => {
      const [, count, unit] = found as unknown as [string, string, keyof typeof DAYS];
      const ago = Number(count) || 1;
      if (ago * DAYS[unit] > A_LIFE) return undefined;
      if (unit === 'day') return onDay(asker, addDays(today, -ago));
      return { ...unitAgo(unit, ago, today), called: `${ago} ${unit}${ago === 1 ? '' : 's'} ago` };
    },
  ],
  [
    new RegExp(` (\\d+) (?:full |whole )?(${UNITS}) `),
    (found, _, today) => {
      const [, count, unit] = found as unknown as [string, string, keyof typeof DAYS];
      const days = Number(count) * DAYS[unit];
      // Times of the day, ages and plans for years are no past.
      if (!days || days > 5 * DAYS.year) return undefined;
      // "Most in one day" is about any.
      if (days === 1) return undefined;
      const many = Number(count) === 1 ? unit : `${count} ${unit}s`;
      return pastDays(today, days, `in the past ${many}`, `in the ${many} before`);
    },
  ],
  [/ (?:this|my) (week|month|year) /, (found, _, today) => thisUnit(found[1]!, today)],
  [
    / (?:(?:in|over|during|from|for) (?:the|my) last|past) (week|month|year) /,
    (found, _, today) => {
      const unit = found[1] as keyof typeof DAYS;
      return pastDays(today, DAYS[unit], `in the past ${unit}`, `in the ${unit} before`);
    },
  ],
  [
    / last (week|month|year) /,
    (found, _, today) => ({
      ...unitAgo(found[1]!, 1, today),
      called: `last ${found[1]}`,
      before: { ...unitAgo(found[1]!, 2, today), called: `in the ${found[1]} before` },
    }),
  ],
  [
    / (?:this|last) weekend | weekend (?:ko|par) | (?:on|over) the weekend /,
    (found, __, today) => {
      const latest = addDays(today, -((weekdayIndex(today) + 2) % A_WEEK));
      const isRunning = addDays(latest, 1) >= today;
      const saturday = isRunning && found[0].includes('last') ? addDays(latest, -A_WEEK) : latest;
      const sunday = addDays(saturday, 1);
      return {
        first: saturday,
        last: earlierOf(sunday, today),
        called: saturday === latest && isRunning ? 'this weekend' : 'last weekend',
      };
    },
  ],
  [
    WEEKDAY,
    (found, asker, today) => {
      const thisWeek = addDays(mondayOf(today), weekdayOf(found));
      return onDay(asker, thisWeek < today ? thisWeek : addDays(thisWeek, -A_WEEK));
    },
  ],
  [/ yesterday | last night /, (_, asker, today) => onDay(asker, addDays(today, -1))],
  [
    / since (?:i |we |my |the |very |day )*(?:began|1|using|download\w*|install\w*) | began (?:since|se|me|mein) | (?:first|1) (?:day|time|week) .*began | day (?:i )?began | till date | in my life | all time | ever | overall | lifetime /,
    (_, __, today) => ({ ...sinceTheBeginning, last: today }),
  ],
  [/ so far | till now /, (_, __, today) => ({ ...sinceTheBeginning, last: today, called: SO_FAR })],
  [/ today | morning (?:se|since) | since morning | tonight /, (_, asker, today) => onDay(asker, today)],
];

/** What stands before and behind the time in the question. */
type Around = { before: string; after: string };

const IS_SINCE = {
  before: /(?: since| from| after)(?: the| last| my)?$/,
  after: /^(?:se(?! (?:zyada|jyada|kam|jada|better|behtar|accha|achha))|ke baad|baad) /,
};
/** "Am I better than last week?" is about this one. */
const IS_COMPARED = {
  before: /(?: than| beat| vs| versus| against| compared?(?: to| with)?| or)(?: the| my| in)?$/,
  after: /^(?:se (?:zyada|jyada|kam|jada|better|behtar|accha|achha)|ke muk\w+|vs|versus) /,
};
const stands = (words: typeof IS_SINCE, { before, after }: Around) =>
  words.before.test(before) || words.after.test(after);

const lastUnitIn = ({ called }: TimeRange) => called.match(/^last (week|month|year)$/)?.[1];
/** "In the past week" and "from 1 to 5 May" have an end of their own, and nothing is earlier than the beginning. */
const hasOwnEnd = ({ first, called }: TimeRange, today: string) =>
  first >= today || first <= LONG_AGO || /^(?:in th|from)/.test(called);
const since = ({ first, called }: TimeRange, today: string): TimeRange => ({
  first,
  last: today,
  called: `since ${called.replace(/^(?:in|on) /, '')}`,
});

/** How the words around a time change what is meant. The first that fits holds; where none does, it is the time itself. */
const BY_WORDS_AROUND: [
  fits: (around: Around, range: TimeRange, today: string) => boolean,
  meant: (range: TimeRange, today: string) => TimeRange | undefined,
][] = [
  [({ before }) => / (?:next|coming)$/.test(before), () => undefined],
  [
    (around, range) => !!lastUnitIn(range) && stands(IS_COMPARED, around),
    (range, today) => thisUnit(lastUnitIn(range)!, today),
  ],
  // What is from last week is no more than that …
  [({ before }, range) => !!lastUnitIn(range) && / from$/.test(before), (range) => range],
  // … nor is "after yesterday's workout" a time since then.
  [
    ({ before }, { called }) => / after$/.test(before) && /^(?:yesterday|today|on \w+day)$/.test(called),
    (range) => range,
  ],
  [(around, range, today) => stands(IS_SINCE, around) && !hasOwnEnd(range, today), since],
];

/** The past day, or the time up to today, that a question names in either language. */
export const timeRangeNamed = (asker: Asker): TimeRange | undefined => {
  const today = asker.today(asker.member());
  const text = readTime(asker);
  for (const [rule, rangeOf] of RULES) {
    const found = text.match(rule);
    const range = found && rangeOf(found, asker, today);
    if (!found || !range) continue;
    const end = found.index! + found[0].length;
    // "Since" may be a part of what was found.
    const before = / (?:since|from|after) /.test(found[0]) ? ' since' : text.slice(0, found.index);
    const around = { before, after: text.slice(end) };
    const meant = BY_WORDS_AROUND.find(([fits]) => fits(around, range, today))?.[1];
    return meant ? meant(range, today) : range;
  }
  return undefined;
};

/** From 0, Monday. "From Thursday to Friday" ends on the second one, and "to Friday, I work on Saturday" on the first. */
export const weekdayNamed = (asker: Asker) => {
  const named = [...readTime(asker).replaceAll(' ', '  ').matchAll(new RegExp(WEEKDAY, 'g'))];
  const found = named.find(({ index, input }) => / to $/.test(input.slice(0, index))) ?? named.at(-1);
  return found ? weekdayOf(found) : undefined;
};

/** A week that began today is still a week. */
export const isOneDay = ({ first, last, before }: TimeRange) => first === last && !before;

/** Whoever came here in the middle of it neither trained nor rested before. */
export const sinceJoining = ({ member }: Asker, range: TimeRange): TimeRange => {
  const joined = memberCalendar(member()).dateAt(member().createdAt);
  return isIn(range, joined) ? { ...range, first: joined } : range;
};

export const daysIn = ({ first, last }: TimeRange) => diffDays(last, first) + 1;
