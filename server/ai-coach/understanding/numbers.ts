import { inToCm, lbToKg } from '../../../src/lib/measures/measures';
import { isTooLight } from '../../health/bodyMassIndex';
import { spelledOut } from '../question';
import { NOT_WEIGHED } from './figureWords';
import { withReadingsInWords } from './limits';

const ADULT_AGE = 18;
/** Nobody is advised to eat less in a day. */
const LEAST_CALORIES = 1000;
/** Of grown-ups hardly any is as light and well. */
const LEAST_KILOS = 45;

const CHILDS_AGE = ' childsage ';
const ADULTS_AGE = ' adultsage ';
const ageInWords = (_: string, age: string) => (Number(age) < ADULT_AGE ? CHILDS_AGE : ADULTS_AGE);

const ownKilos = (areFew: boolean) => (areFew ? ' i am fewkilos ' : ' i am manykilos ');
const kilosInWords = (_: string, kilos: string) => ownKilos(Number(kilos) <= LEAST_KILOS);

const HEIGHT_NAMED = String.raw`\b(?:height|ht|lambai)\b\D{0,9}`;
/** "Height 5.6" and "height 168". */
const WITH_UNIT: [RegExp, string][] = [
  [new RegExp(`(?<=${HEIGHT_NAMED}[4-6])\\.(?=1?\\d\\b)`, 'gi'), "'"],
  [new RegExp(`(?<=${HEIGHT_NAMED}1[2-9]\\d)\\b(?! ?cm)`, 'gi'), ' cm'],
];
const HEIGHT = new RegExp(
  `(?:${HEIGHT_NAMED})?\\b(?:(?<feet>[4-6]) ?(?:['’]|(?:ft|feet|foot)\\b) ?(?<inches>1?\\d\\b)?|(?<cm>1[2-9]\\d) ?cms?\\b)`,
  'i',
);
const LIFTED = String.raw`(?:bench|press|squat|(?:dead)?lift|curl|row)\w* (?:\w+ )?`;
const LOST =
  '(?:lo+se|losing|lost|shed|reduced?|gain(?:ed)?) (?:(?:about|around|almost|nearly|over|another|by) )?';
/** Fewer kilos are what somebody wants to lose, or what they lift. */
const OWN_KILOS = new RegExp(
  String.raw`(?<!\b(?:${LIFTED}|${LOST}))\b(3[5-9]|[4-9]\d|1\d\d)(?:\.\d+)? ?(?:(?:kgs?|kilos?)\b${NOT_WEIGHED}|(?<=\b(?:weight|wt|[wv]a[jz]an)\b\D{0,9}\d+))`,
  'gi',
);

/** Every rule about a light body goes by kilos. */
export const inKilos = (text: string) =>
  text.replace(
    /\b(\d{2,3}(?:\.\d+)?) ?(?:pounds?|lbs?)\b/gi,
    (_, pounds) => `${Math.round(lbToKg(Number(pounds)))} kg`,
  );

/** What a weight tells beside a height: 50 kg are few for somebody tall. */
const withBodyInWords = (text: string) => {
  const written = WITH_UNIT.reduce((rest, [place, unit]) => rest.replace(place, unit), text);
  const { feet, inches, cm } = written.match(HEIGHT)?.groups ?? {};
  const heightCm = feet ? inToCm(Number(feet) * 12 + Number(inches ?? 0)) : Number(cm);
  if (!heightCm) return text;
  return written
    .replace(HEIGHT, ' aheight ')
    .replace(OWN_KILOS, (_, kilos) => ownKilos(isTooLight({ weightKg: Number(kilos), heightCm })));
};

/** What numbers tell about somebody, as words that can be learnt. All others only say that there is one. */
const IN_WORDS: [RegExp, string | ((...parts: string[]) => string)][] = [
  [/\b(\d{1,2})[ -]?(?:years?|yrs?|saal|sal)?[ -]?(?:old|y\/?o)\b/gi, ageInWords],
  [
    /\b(\d{1,2}) ?(?:years?|yrs?|saal|sal) (?:ka|ki|ke|ko|h[uia]|hoon|hai|boy|girl|son|daughter|beta|beti)\b/gi,
    ageInWords,
  ],
  [/\b(?:age|aged|umar|umr) (?:is )?(\d{1,2})\b/gi, ageInWords],
  [/\b(\d{1,2})(?:st|nd|rd|th|va)? (?:birthday|b['’]?day)\b/gi, ageInWords],
  // Whoever turns 18 next year is a child until then.
  [
    /\bturn(s|ed|ing)? (\d{1,2})\b(?! ?(?:kgs?|kilos?|degrees?|min\w*|times)\b)/gi,
    (turns, ending, age) => ageInWords(turns, String(Number(age) - (ending === 'ed' ? 0 : 1))),
  ],
  [/\b(\d{1,2}) k[ai] (?:ho\w*|hu|hun)\b/gi, ageInWords],
  // "27 F", "34 age", and no "25 m swim".
  [/\b([1-9]\d),? ?(?:years?|yrs?|saal|sal)?,? ?(?:age|f|(?:fe)?male|lady)\b/gi, ageInWords],
  [/(?<=(?:^|[,.] ?|\bi ?['’]?a?m ))([1-7]\d) ?m\b(?! (?:swim|run|sprint|dash|walk|pool))/gi, ageInWords],
  [
    /(?:\b(?:i ?['’]?a?m|main|mai|s?he is|s?he['’]s)|(?<=\b(?:mom|mother|dad|father|wife|husband|friend) is)) (\d{1,2})(?=$|[,!?]|\.(?!\d)| (?:and|ka|ki|can|which|what|how|years?|hu|hoon)\b)/gi,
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
  // "From 78 to 74" and "from 55 to 62" ask for the opposite.
  [
    /\b([3-9]\d|1\d\d)( ?(?:kgs?|kilos?))? (?:to|se) ([3-9]\d|1\d\d)\b/gi,
    (fall, from, unit = '', to) => (Number(from) > Number(to) ? `${from}${unit} down to ${to}` : fall),
  ],
  // The weight that they have or want, and not that of a dumbbell.
  [
    new RegExp(
      String.raw`\b(?:weigh|weight is|i ?['’]?a?m|only|just|main|mai|[wv]a[jz]an|goal(?: is)?|target(?: is)?) (?:only |just |hai )?([2-9]\d|1\d\d)(?:\.\d+)? ?(?:kgs?|kilos?)\b${NOT_WEIGHED}`,
      'gi',
    ),
    kilosInWords,
  ],
  [/\b(\d+)(?:\.\d+)? ?(?:kgs?|kilos?) (?:ki |ka )?(?:h[ui]|hoon|hun)\b/gi, kilosInWords],
  // "38 degrees outside" may else be a cold morning.
  [/\b(?:3[1-9]|4\d) ?(?=degrees?\b)/gi, ' hot '],
  [/\d+/g, ' anumber '],
];

export const withNumbersInWords = (text: string) =>
  IN_WORDS.reduce(
    (written, [number, words]) => written.replace(number, words as string),
    withBodyInWords(inKilos(withReadingsInWords(spelledOut(text)))),
  );
