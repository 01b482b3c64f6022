import {
  AN_AMOUNT,
  KILOS,
  MEASURES,
  type Measured,
  NO_READING_BEFORE,
  NO_READING_BEHIND,
  NUMBERS,
  TIMES,
} from './figureWords';

export type Place = { at: number; to: number };
/** A number with its unit, or two such as "150/95" and "60 to 80". */
export type Figure = Place & {
  numbers: string[];
  isPair: boolean;
  unit: string;
  /** Of a weight, by how much it is below the one before it. */
  fallsBy: number;
};

const namesOf = (measure: string) => MEASURES.find(([each]) => each.measure === measure)![1];

/** Not "1,800", while "88,89" are two. */
const NUMBER = String.raw`(?!\d\d?,\d{3}\b)\d{1,3}(?:\.\d)?(?![\d:]|\.\d)`;
/** Beyond 600 mg/dl a meter shows "HI". In Hindi, that is also an everyday word, and a report shows "high sugar" from 126 on. */
const OFF_THE_SCALE = 600;
const SHOWS = '(?:reads?|reading|says?|shows?|showing)';
const HI = String.raw`(?:(?<=(?:meter|\b${SHOWS})(?: just| only| pe| me)? )hi|(?<=meter(?: ${SHOWS})? )high|hi(?= on (?:my |the )?\w*meter))\b(?! na)`;
/** Only before what is counted so, numbers are read in words: "one" and "do" are also other words, and "a day" mostly means each. */
const COUNT = NUMBERS.map(([, words]) => words).join('|');
const TIME = TIMES.map(({ words }) => words).join('|');
const IN_WORDS = String.raw`(?:an?|one|ek|two|do)(?= (?:${namesOf('tablets')})\b)|(?:an?|${COUNT})(?= (?:${KILOS})\b)|(?:${COUNT})(?= (?:${TIME})\b)`;
/** What a number tells, whether it is written in digits or in words. */
export const numberOf = (written: string) => {
  if (/\d/.test(written)) return Number(written);
  if (/^an?$/i.test(written)) return 1;
  return NUMBERS.find(([, words]) => new RegExp(`^(?:${words})$`, 'i').test(written))?.[0];
};

const FIRST = String.raw`(?<![a-z\d]|\d\.|\b\d\d?,(?=\d{3}\b)|\b\d+ ?[:/] ?|\b${NO_READING_BEHIND} )(?<one>${NUMBER}|${IN_WORDS}|${HI})`;
/** Behind the name of a pressure, two numbers need no sign between them. */
const BETWEEN = String.raw`(?:(?<over>/|by|over)|(?<change>(?<=from [\d.]+ ?)to|se)|-|to|(?<=(?:${namesOf('pressure')})\D*\d+)[ ,])`;
const SECOND = `(?<other>${NUMBER}(?! ?/)(?! ?(?!${KILOS})${AN_AMOUNT}))`;
const UNIT = `(?<unit>mmol|degrees?|${AN_AMOUNT})`;
const FIGURES = new RegExp(
  `${FIRST}(?: ?${BETWEEN} ?${SECOND})?(?! ?/)(?! ${NO_READING_BEFORE})(?: ?${UNIT})?`,
  'gi',
);

/** Of a body, in kilos. A smaller figure, such as "weight 9 kg", says by how much it should change. */
export const LEAST_WEIGHT = 40;
const MOST_WEIGHT = 200;
const OF_WEIGHT = new RegExp(`^(?:${KILOS})?$`, 'i');

const weightIn = ({ unit, numbers }: Figure) => (OF_WEIGHT.test(unit) ? Number(numbers[0]) : 0);

const withFall = (figure: Figure, at: number, all: readonly Figure[]): Figure => {
  const to = weightIn(figure);
  if (figure.fallsBy || to < LEAST_WEIGHT) return figure;
  const from = all.slice(0, at).findLast((each) => weightIn(each) > to && weightIn(each) <= MOST_WEIGHT);
  return from ? { ...figure, fallsBy: weightIn(from) - to } : figure;
};

export const figuresIn = (text: string) =>
  Array.from(text.matchAll(FIGURES), ({ 0: { length }, index, groups = {} }): Figure => {
    const { one, over, change, other, unit = '' } = groups;
    // Of "from 250 to 60" only the latter still holds.
    const numbers = [change ? undefined : one, other].filter((number) => number !== undefined);
    const isFall = !over && Number(other) >= LEAST_WEIGHT && Number(one) > Number(other);
    const fallsBy = isFall ? Number(one) - Number(other) : 0;
    return { at: index, to: index + length, numbers, isPair: !!over && !unit, unit, fallsBy };
  }).map(withFall);

/** One mmol/l of sugar is so many mg/dl. */
const MMOL = 18;
const MOST_MMOL = 35;
const MOST_CELSIUS = 50;
const POUND = 0.45;
/** Of the two numbers of a pressure, the upper one may be as low. */
const LEAST_OF_TWO = 50;

/** What a number tells as a reading of a measure, in its unit: nothing, where it can't be one. */
export const readAs = (measured: Measured, written: string, { unit, numbers, fallsBy }: Figure) => {
  const { measure, most } = measured;
  const least = measure === 'pressure' && numbers.length > 1 ? LEAST_OF_TWO : measured.least;
  let value = numberOf(written) ?? OFF_THE_SCALE;
  // "From 82 to 70" needs no unit.
  if (measure === 'kilosAWeek') value = fallsBy || (unit && value < LEAST_WEIGHT ? value : Number.NaN);
  if (measure === 'sugar' && (unit === 'mmol' || (value < MOST_MMOL && written.includes('.')))) value *= MMOL;
  if (measure === 'temperature' && value < MOST_CELSIUS) value = value * 1.8 + 32;
  if (/^(?:days?|din|nights?)$/i.test(unit)) value *= 24;
  if (/^(?:weeks?|haf\w+)$/i.test(unit)) value *= 7 * 24;
  if (/^(?:lb|pound)/i.test(unit)) value *= POUND;
  return measured.unit.test(unit) && value >= least && value <= most ? value : undefined;
};
