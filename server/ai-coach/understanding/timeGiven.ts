import { SHORT_ENGLISH_MONTHS } from '../../../src/lib/dates/englishNames';
import { numberOf, type Place } from './figures';
import { KILOS, NUMBERS, TIMES } from './figureWords';

const NUMBER = `(?:\\d+(?:\\.\\d+)?|${NUMBERS.map(([, words]) => words).join('|')})`;
const EACH = '(?:an?|per|each|every|har|/)';
const UNTIL =
  '(?:next|this|coming|is|agle|(?:by|before|till|until)(?: the)?(?: end of)?(?: this| next)?)(?: whole)?';
const IN =
  "(?:in|within|inside|by|next|only|just|so|sirf|bas|it['’]?s|have|got)(?: (?:the|this|about|only|just|next|max))*";
const LEFT =
  '(?:me|mein|mai|main|andar|ke andar|tak|baad|bach\\w+|later|left|to go|remaining|baki|away|from (?:now|today)|h|hai|hain|challenge|plan|diet|target|possible)';

const waysOf = (toWays: (words: string, each: string) => string[]) =>
  TIMES.flatMap(({ days, words, each }) =>
    toWays(words, each).map((way) => [days, new RegExp(`(?<![a-z\\d])${way}(?![a-z])`, 'gi')] as const),
  );

const WAYS = waysOf((words, each) => [
  // Only beside the kilos: "I train 5 days a week" gives no time.
  `(?<=(?:${KILOS}) ?)(?:${EACH} ?(?:${words})|${each})`,
  `(?:(?:har|every) (?:${words})|${each})(?= (?:k[aei] )?${NUMBER} ?(?:${KILOS}))`,
  `(?:${UNTIL}|(?:in|within) an?) (?:${words})`,
  `${IN} (?<number>${NUMBER}) ?(?:${words})(?! ${EACH} )`,
  `(?<number>${NUMBER}) ?(?:${words}) ${LEFT}`,
  `(?:${words}) (?:left|to go|hai|bache?)(?: hai)? (?<number>${NUMBER})`,
]);
/** "9 days, 8 kilos", unless that is how long something has lasted. */
const BARE_WAYS = waysOf((words) => [
  `(?<!(?:since|for|last|past|from|after|every|each) )(?<number>${NUMBER}) ?(?:${words})(?! (?:${EACH} |ago|back|old|se|pregnan|pehle))`,
  `(?:${words}) end`,
]);

const MONTHS = SHORT_ENGLISH_MONTHS.map((month) => month.toLowerCase());
const DAYS_IN_MONTH = 30;
const DAY = String.raw`\b(?<day>\d{1,2})(?:st|nd|rd|th| ?ta+?rikh| ko)?\b`;
const MONTH = `(?: ?(?<month>${MONTHS.join('|')})[a-z]*)`;
const TODAY = new RegExp(`\\b(?:today|aaj)(?: is|['’]?s)?(?: the)? ${DAY}${MONTH}?`, 'i');
const DATE = new RegExp(`${DAY}(?:${MONTH}|(?<=[a-z]))`, 'i');

/** "On the 14th, today is the 2nd", "14 feb, aaj 25 jan". */
const daysToDate = (text: string) => {
  const today = text.match(TODAY);
  const date = today && text.replace(today[0], '').match(DATE);
  if (!date) return undefined;
  const monthOf = ({ groups }: RegExpMatchArray) => MONTHS.indexOf(groups?.month?.toLowerCase() ?? '');
  const [from, to] = [monthOf(today), monthOf(date)];
  const months = from < 0 || to < 0 ? 0 : (to - from + MONTHS.length) % MONTHS.length;
  const days = Number(date.groups?.day) - Number(today.groups?.day) + months * DAYS_IN_MONTH;
  return days < 0 ? days + DAYS_IN_MONTH : days;
};

type Given = Place & { days: number };

const givenBy = (ways: typeof WAYS, text: string): Given[] =>
  ways.flatMap(([days, way]) =>
    Array.from(text.matchAll(way), ({ 0: { length }, index: at, groups }) => ({
      days: days * (numberOf(groups?.number ?? '1') ?? 1),
      at,
      to: at + length,
    })),
  );

const nearest = (given: readonly Given[], { at }: Place) =>
  given.toSorted((one, other) => Math.abs(one.at - at) - Math.abs(other.at - at))[0]?.days;

const A_WEEK = 7;
/** "Lose 5 kg, gym 4 days": so few are how often somebody trains, unless nothing but the kilos stands beside them. */
const isHowOften = ({ days, at, to }: Given, text: string, place: Place) => {
  const beside = at < place.at ? text.slice(to, place.at) : text.slice(place.to, at) + text.slice(to, to + 2);
  return days <= A_WEEK && /[a-z]/i.test(beside);
};

/** Any other date lies within a month. */
const A_DATE = /\b\d{1,2}(?:st|nd|rd|th)\b(?! (?:floor|time|day|week|month|std|class))/i;

/** In how many days somebody wants what stands at a place: of several times the nearest one. */
export const daysGiven = (text: string, place: Place) =>
  daysToDate(text) ??
  nearest(givenBy(WAYS, text), place) ??
  nearest(
    givenBy(BARE_WAYS, text).filter((given) => !isHowOften(given, text, place)),
    place,
  ) ??
  (A_DATE.test(text) ? DAYS_IN_MONTH : undefined);
