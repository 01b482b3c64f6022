import { meanOf } from '../../../../src/lib/meanOf';
import type { Asker } from '../../asker';
import type { createPhraseMatcher } from '../../question';
import { type Fact, fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { dayInWords } from './dayInWords';
import { sinceTheBeginning, type TimeRange } from './timeRangeNamed';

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
  /** What today's figure is from, such as "last night". */
  today?: string;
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
      /** More than the goal isn't better. */
      isLimited?: boolean;
    }
  /** Now and then: the latest counts, and how it has changed. */
  | { sort: 'measured' }
  /** As often as the member does it: all of it counts together. */
  | { sort: 'done'; one: string; many: string }
);

/** With what tells whether a question speaks of it. */
export type NamedQuantity = {
  isNamed: ReturnType<typeof createPhraseMatcher>;
  of: (asker: Asker) => Quantity;
};

/** What is closer than that is the same. */
const ABOUT = 0.03;
export const isAboutTheSame = (now: number, before: number) =>
  Math.abs(now - before) <= ABOUT * Math.abs(before);

/** For figures that are all read at once. */
export const within = (figures: Figure[]) => (first: string, last: string) =>
  figures.filter(({ date }) => date >= first && date <= last);

/** Today isn't over yet, and would make each mean too low. */
export const withoutToday = (quantity: Quantity, figures: Figure[], today: string) =>
  quantity.sort === 'daily' &&
  quantity.each === 'a day' &&
  figures.length > 1 &&
  figures.at(-1)!.date === today
    ? figures.slice(0, -1)
    : figures;

export const valuesOf = (figures: Figure[]) => figures.map(({ value }) => value);
export const sumOf = (figures: Figure[]) => valuesOf(figures).reduce((sum, value) => sum + value, 0);
/** Of a whole time: the sum of what one does, else the mean. */
export const amountOf = ({ sort }: Quantity, figures: Figure[]) =>
  sort === 'done' ? sumOf(figures) : meanOf(valuesOf(figures));
/** As it stands in a sentence. */
export const timeFact = ({ called }: Pick<TimeRange, 'called'>): Saying =>
  /\d/.test(called) ? say`${fact('time', 'Time in question', called)}` : plainSaying(called);

export const factOf = (
  { kind, name }: Quantity,
  value: string,
  { called }: Pick<TimeRange, 'called'>,
): Fact => fact(kind, `${name} ${called}`, `${value} ${called}`);

/** One answer may tell of two quantities. */
export const labelOf = (name: string, label: string) =>
  label === name ? name : `${name}: ${label.toLowerCase()}`;

export const onDate = (
  asker: Asker,
  { kind, name, text, today }: Quantity,
  { date, value }: Figure,
  label = name,
) => {
  const day = dayInWords(asker, date);
  return fact(kind, labelOf(name, label), `${text(value)} ${(day === 'today' && today) || day}`);
};

/** Such as "HRV" keep their capitals. */
export const inSentence = (name: string) => (/^[A-Z]{2}/.test(name) ? name : name.toLowerCase());
/** Names of exercises do, too. */
export const nameOf = ({ name, kind }: Quantity) =>
  plainSaying(['strength', 'repetitions'].includes(kind) ? name : inSentence(name));

/** For exactly what was asked, with the latest that there is. */
export const nothingIn = (asker: Asker, quantity: Quantity, range: TimeRange): Saying => {
  const today = asker.today(asker.member());
  const latest = quantity.between(sinceTheBeginning.first, today).at(-1);
  return latest
    ? say`You logged no ${nameOf(quantity)} ${timeFact(range)}. The latest I know is ${onDate(asker, quantity, latest)}.`
    : joinSayings(say`I know no ${nameOf(quantity)} of yours yet.`, quantity.source);
};

export const extremeOf = (figures: Figure[], isHighest: boolean) =>
  figures.reduce((best, each) =>
    (isHighest ? each.value > best.value : each.value < best.value) ? each : best,
  );

export const tellExtreme = (
  asker: Asker,
  quantity: Quantity,
  figures: Figure[],
  isHighest: boolean,
): Saying => {
  const found = onDate(asker, quantity, extremeOf(figures, isHighest), isHighest ? 'The most' : 'The least');
  return say`${plainSaying(isHighest ? 'The most' : 'The least')} was ${found}.`;
};

export type Daily = Extract<Quantity, { sort: 'daily' }>;
export type Done = Extract<Quantity, { sort: 'done' }>;

export const meanText = ({ text, each }: Daily, figures: Figure[]) =>
  `${text(meanOf(valuesOf(figures)))} ${each}`;

export const countText = ({ one, many }: Done, count: number) => `${count} ${count === 1 ? one : many}`;
