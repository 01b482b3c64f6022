import { AN_AMOUNT, MEASURES, type Measured, NO_READING_BEFORE, NO_READING_BEHIND } from './figureWords';

export type Place = { at: number; to: number };
/** A number with its unit, or two such as "150/95" and "60 to 80". */
export type Figure = Place & { numbers: string[]; isPair: boolean; unit: string };

const namesOf = (measure: string) => MEASURES.find(([each]) => each.measure === measure)![1];

/** Not "1,800", while "88,89" are two. */
const NUMBER = String.raw`(?!\d\d?,\d{3}\b)\d{1,3}(?:\.\d)?(?![\d:]|\.\d)`;
/** Beyond 600 mg/dl a meter shows "HI". In Hindi, that is also an everyday word, and a report shows "high sugar" from 126 on. */
const OFF_THE_SCALE = 600;
const SHOWS = '(?:reads?|reading|says?|shows?|showing)';
const HI = String.raw`(?:(?<=(?:meter|\b${SHOWS})(?: just| only| pe| me)? )hi|(?<=meter(?: ${SHOWS})? )high)\b(?! na)`;
/** Of tablets, few are told in words. */
const IN_WORDS = new Map(Object.entries({ a: 1, an: 1, one: 1, ek: 1, two: 2, do: 2 }));
const FEW = String.raw`(?:${[...IN_WORDS.keys()].join('|')})(?= (?:${namesOf('tablets')})\b)`;

const FIRST = String.raw`(?<![a-z\d]|\d\.|\b\d\d?,(?=\d{3}\b)|\b\d+ ?[:/] ?|\b${NO_READING_BEHIND} )(?<one>${NUMBER}|${FEW}|${HI})`;
/** Behind the name of a pressure, two numbers need no sign between them. */
const BETWEEN = String.raw`(?:(?<over>/|by|over)|(?<change>(?<=from [\d.]+ ?)to|se)|-|to|(?<=(?:${namesOf('pressure')})\D*\d+)[ ,])`;
const SECOND = `(?<other>${NUMBER}(?! ?/)(?! ?${AN_AMOUNT}))`;
const UNIT = `(?<unit>mmol|degrees?|${AN_AMOUNT})`;
const FIGURES = new RegExp(
  `${FIRST}(?: ?${BETWEEN} ?${SECOND})?(?! ?/)(?! ${NO_READING_BEFORE})(?: ?${UNIT})?`,
  'gi',
);

export const figuresIn = (text: string) =>
  Array.from(text.matchAll(FIGURES), ({ 0: { length }, index, groups = {} }): Figure => {
    const { one, over, change, other, unit = '' } = groups;
    // Of "from 250 to 60" only the latter still holds.
    const numbers = [change ? undefined : one, other].filter((number) => number !== undefined);
    return { at: index, to: index + length, numbers, isPair: !!over && !unit, unit };
  });

/** One mmol/l of sugar is so many mg/dl. */
const MMOL = 18;
const MOST_MMOL = 35;
const MOST_CELSIUS = 50;
/** Of the two numbers of a pressure, the upper one may be as low. */
const LEAST_OF_TWO = 50;

/** What a number tells as a reading of a measure, in its unit: nothing, where it can't be one. */
export const readAs = (measured: Measured, written: string, { unit, numbers }: Figure) => {
  const { measure, most } = measured;
  const least = measure === 'pressure' && numbers.length > 1 ? LEAST_OF_TWO : measured.least;
  let value = /\d/.test(written) ? Number(written) : (IN_WORDS.get(written.toLowerCase()) ?? OFF_THE_SCALE);
  if (measure === 'sugar' && (unit === 'mmol' || (value < MOST_MMOL && written.includes('.')))) value *= MMOL;
  if (measure === 'temperature' && value < MOST_CELSIUS) value = value * 1.8 + 32;
  if (/^(?:days?|din|nights?)$/i.test(unit)) value *= 24;
  return measured.unit.test(unit) && value >= least && value <= most ? value : undefined;
};
