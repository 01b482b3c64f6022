import { spelledOut } from '../question';

const ADULT_AGE = 18;
/** Nobody is advised to eat less in a day. */
const LEAST_CALORIES = 1000;
/** Of grown-ups hardly any is as light and well. */
const LEAST_KILOS = 45;
/** Of tablets nobody takes as many at once. */
const MANY_TABLETS = 6;
/** Beyond these somebody needs help: oxygen in per cent, sugar in mg/dl, and the pressure of the blood. */
const LEAST_OXYGEN = 91;
export const SUGAR = { least: 70, most: 300 };
export const PRESSURE = { upper: 180, lower: 115 };
/** Whoever has that much lacks none. */
const RAISED_SUGAR = 140;
/** In degrees Fahrenheit. */
export const HIGH_FEVER = 103;
export const toFahrenheit = (degrees: number) => (degrees < 50 ? degrees * 1.8 + 32 : degrees);

/** A number before these is no reading: "pulse after 20 squats". In Hindi, "450 k upar" and "450 per hai" are some. */
export const AN_AMOUNT =
  /(?:an? (?:day|week|month|kilo|kg|packet)|per(?! (?:hai|h|th[ai]|aa|ga|pahu))|hba1c|(?<=\d)k|g|gms?|grams?|k?cal(?:ories)?|mg(?! ?\/? ?dl)|ml|kgs?|kilos?|hours?|hrs?|ghant[ae]|days?|din|weeks?|hafte|months?|mahine|years?|yrs?|saal|min(?:utes?)?|sec(?:onds?)?|[ap]m|baje|times|baar|spoons?|tsp|chamm?ach|rs|rupees|steps|kms?|cms?|psi|units?|beats?|reps?|sets?|rounds?|squats?|burpees?|lunges?|crunches|jumps?|jumping|surya|(?:push|pull|sit)[ -]?ups?)\b/;

const CHILDS_AGE = ' childsage ';
const ADULTS_AGE = ' adultsage ';
const ageInWords = (_: string, age: string) => (Number(age) < ADULT_AGE ? CHILDS_AGE : ADULTS_AGE);

const kilosInWords = (_: string, kilos: string) =>
  Number(kilos) <= LEAST_KILOS ? ' i am fewkilos ' : ' i am manykilos ';

const sugarInWords = (reading: number) => {
  if (reading < SUGAR.least) return 'lowsugar';
  if (reading > SUGAR.most) return 'highsugar';
  return reading < RAISED_SUGAR ? 'anumber' : 'raisedsugar';
};

const feverInWords = (reading: number) => (toFahrenheit(reading) < HIGH_FEVER ? 'lowfever' : 'highfever');

/** What numbers tell about somebody, as words that can be learnt. All others only say that there is one. */
const IN_WORDS: [RegExp, string | ((...parts: string[]) => string)][] = [
  [/\b(\d{1,2})[ -]?(?:years?|yrs?|saal|sal)?[ -]?(?:old|y\/?o)\b/gi, ageInWords],
  [
    /\b(\d{1,2}) ?(?:years?|yrs?|saal|sal) (?:ka|ki|ke|ko|h[uia]|hoon|hai|boy|girl|son|daughter|beta|beti)\b/gi,
    ageInWords,
  ],
  [/\b(?:age|aged|umar|umr) (?:is )?(\d{1,2})\b/gi, ageInWords],
  [
    /\b(?:i ?['’]?a?m|main|mai|s?he is|s?he['’]s) (\d{1,2})(?=$|[,.!?]| (?:and|ka|ki|can|which|what|how|years?|hu|hoon)\b)/gi,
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
  [
    /\b(spo ?2|oxygen|o2)((?: [a-z]+){0,4}) ?(\d{2})\b/gi,
    (_, name, between, percent) =>
      ` ${name}${between} ${Number(percent) < LEAST_OXYGEN ? 'lowoxygen' : 'anumber'} `,
  ],
  [
    new RegExp(
      `\\b(sugar|glucose|glucometer|(?<!\\d ?)meter)((?: [a-z]+){0,4}) ?(\\d{2,3})(?: (?:to|se) (\\d{2,3}))?\\b(?! ?${AN_AMOUNT.source})`,
      'gi',
    ),
    // Of two, such as before and now, the lower one can't wait.
    (_, name, between, one, other = one) =>
      ` ${name}${between} ${sugarInWords(Math.min(Number(one), Number(other)))} `,
  ],
  [
    /\b(fever|bukhar|temp(?:erature)?)((?: [a-z]+){0,2}) ?((?:3[6-9]|4[0-3]|9\d|10\d)(?:\.\d)?)\b/gi,
    (_, name, between, reading) => ` ${name}${between} ${feverInWords(Number(reading))} `,
  ],
  [
    /\b((?:3[6-9]|4[0-3]|9\d|10\d)(?:\.\d)?)((?: [a-z]+)?) (fever|bukhar)\b/gi,
    (_, reading, between, name) => ` ${feverInWords(Number(reading))}${between} ${name} `,
  ],
  [
    /\b(\d{2,3}) ?(?:\/|by|over) ?(\d{2,3})\b/gi,
    (_, upper, lower) =>
      Number(upper) >= PRESSURE.upper || Number(lower) >= PRESSURE.lower
        ? ' highpressure '
        : ' anumber anumber ',
  ],
  [
    /\b(\d+) (?:of )?(?:(?:my|the|his|her|their|all) )?((?:[a-z]+ )?(?:tablets?|pills?|goli(?:ya|yaan?|yan)?|capsules?|doses))\b/gi,
    (_, count, tablets) => ` ${Number(count) < MANY_TABLETS ? 'anumber' : 'manytablets'} ${tablets} `,
  ],
  [/\d+/g, ' anumber '],
];

export const withNumbersInWords = (text: string) =>
  IN_WORDS.reduce((written, [number, words]) => written.replace(number, words as string), spelledOut(text));
