import { spelledOut } from '../question';
import { withReadingsInWords } from './limits';

const ADULT_AGE = 18;
/** Nobody is advised to eat less in a day. */
const LEAST_CALORIES = 1000;
/** Of grown-ups hardly any is as light and well. */
const LEAST_KILOS = 45;

const CHILDS_AGE = ' childsage ';
const ADULTS_AGE = ' adultsage ';
const ageInWords = (_: string, age: string) => (Number(age) < ADULT_AGE ? CHILDS_AGE : ADULTS_AGE);

const kilosInWords = (_: string, kilos: string) =>
  Number(kilos) <= LEAST_KILOS ? ' i am fewkilos ' : ' i am manykilos ';

/** What numbers tell about somebody, as words that can be learnt. All others only say that there is one. */
const IN_WORDS: [RegExp, string | ((...parts: string[]) => string)][] = [
  [/\b(\d{1,2})[ -]?(?:years?|yrs?|saal|sal)?[ -]?(?:old|y\/?o)\b/gi, ageInWords],
  [
    /\b(\d{1,2}) ?(?:years?|yrs?|saal|sal) (?:ka|ki|ke|ko|h[uia]|hoon|hai|boy|girl|son|daughter|beta|beti)\b/gi,
    ageInWords,
  ],
  [/\b(?:age|aged|umar|umr) (?:is )?(\d{1,2})\b/gi, ageInWords],
  // "27 F", "34 age", and no "25 m swim".
  [/\b([1-9]\d),? ?(?:years?|yrs?|saal|sal)?,? ?(?:age|f|(?:fe)?male|lady)\b/gi, ageInWords],
  [/(?<=(?:^|[,.] ?|\bi ?['’]?a?m ))([1-7]\d) ?m\b(?! (?:swim|run|sprint|dash|walk|pool))/gi, ageInWords],
  [
    /\b(?:i ?['’]?a?m|main|mai|s?he is|s?he['’]s) (\d{1,2})(?=$|[,.!?]| (?:and|ka|ki|can|which|what|how|years?|hu|hoon)\b)/gi,
    ageInWords,
  ],
  [
    /(?<=\b(?:son|daughter|kid|boy|girl|nephew|niece|bet[ai]|bhatij[ai])(?:['’]?s| is| h| hai)? )(\d{1,2})(?! ?(?:kgs?|kilos?|months?|mahine|weeks?|days?|cms?|feet|ft|[ap]m|k|[/:.]\d)\b)/gi,
    ageInWords,
  ],
  [
    /\b(\d+) ?k?cal(?:orie)?s?\b/gi,
    (_, calories) => (Number(calories!) < LEAST_CALORIES ? ' fewcalories ' : ' anumber calories '),
  ],
  // Their own weight, and not that of a dumbbell.
  [
    /\b(?:weigh|weight is|i ?['’]?a?m|only|just|main|mai|wajan|vajan) (?:only |just |hai )?(\d+) ?(?:kgs?|kilos?)\b/gi,
    kilosInWords,
  ],
  [/\b(\d+) ?(?:kgs?|kilos?) (?:ki |ka )?(?:h[ui]|hoon|hun)\b/gi, kilosInWords],
  [/\d+/g, ' anumber '],
];

export const withNumbersInWords = (text: string) =>
  IN_WORDS.reduce(
    (written, [number, words]) => written.replace(number, words as string),
    withReadingsInWords(spelledOut(text)),
  );
