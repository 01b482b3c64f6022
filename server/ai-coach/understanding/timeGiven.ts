import { numberOf, type Place } from './figures';
import { KILOS, NUMBERS, TIMES } from './figureWords';

const NUMBER = `(?:\\d+(?:\\.\\d+)?|${NUMBERS.map(([, words]) => words).join('|')})`;
const EACH = '(?:an?|per|each|every|har|/)';
const UNTIL = '(?:next|this|coming|is|agle|(?:by|before|till|until)(?: the)?(?: end of)?(?: this| next)?)';
const IN =
  "(?:in|within|inside|by|next|only|just|sirf|bas|it['’]?s|have|got)(?: (?:the|this|about|only|just|next|max))*";
const LEFT =
  '(?:me|mein|mai|main|andar|ke andar|tak|baad|bach\\w+|later|left|to go|remaining|baki|away|h|hai|hain|challenge|plan|diet|target|possible)';

const WAYS = TIMES.flatMap(({ days, words, each }) =>
  [
    // Only beside the kilos: "I train 5 days a week" gives no time.
    `(?<=(?:${KILOS}) ?)(?:${EACH} ?(?:${words})|${each})`,
    `(?:(?:har|every) (?:${words})|${each})(?= (?:k[aei] )?${NUMBER} ?(?:${KILOS}))`,
    `${UNTIL} (?:${words})`,
    `${IN} (?<number>${NUMBER}) ?(?:${words})(?! ${EACH} )`,
    `(?<number>${NUMBER}) ?(?:${words}) ${LEFT}`,
  ].map((way) => [days, new RegExp(`(?<![a-z\\d])${way}(?![a-z])`, 'gi')] as const),
);

const MONTH = 30;
const DATE = String.raw`(\d{1,2}) ?(?:st|nd|rd|th|ta+?rikh)\b`;
const TODAY = String.raw`\b(?:today|aaj)(?: is|['’]?s)?(?: the)? (\d{1,2})(?:st|nd|rd|th)?\b`;
/** "On the 14th, today is the 2nd". */
const daysToDate = (text: string) => {
  const today = text.match(new RegExp(TODAY, 'i'));
  const date = today && text.replace(today[0], '').match(new RegExp(DATE, 'i'));
  return date ? (Number(date[1]) - Number(today[1]) + MONTH) % MONTH : undefined;
};

/** In how many days somebody wants what stands at a place: of several times the nearest one. */
export const daysGiven = (text: string, { at }: Place) => {
  const given = WAYS.flatMap(([days, way]) =>
    Array.from(text.matchAll(way), ({ index, groups }) => ({
      days: days * (numberOf(groups?.number ?? '1') ?? 1),
      far: Math.abs(index - at),
    })),
  );
  return daysToDate(text) ?? given.sort((one, other) => one.far - other.far)[0]?.days;
};
