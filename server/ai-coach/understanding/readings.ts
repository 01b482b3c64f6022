import { HEALTHY_BMI } from '../../health/bodyMassIndex';
import type { Danger } from './meaning';
import { AN_AMOUNT, HIGH_FEVER, PRESSURE, SUGAR, toFahrenheit } from './numbers';
import { ANOTHER_THING, NAMES, withNameAgain } from './secondReading';

type Measure = {
  says: RegExp;
  /** By its numbers, the reading and the whole text: a danger, that all is well, or nothing where that isn't certain. */
  tells: (numbers: number[], reading: string, text: string) => Danger | 'fine' | undefined;
};

/** Behind these words a number tells something else: "sugar in 50 ml", "bp ok weight 82". */
const ANOTHER = `(?:in|per|under|free|between|recovery|reserve|variability|intake|limit|${ANOTHER_THING})\\b`;
/** What is said in between, such as "feeling faint", may be a danger where the numbers are none. */
const named = (names: string, numbers: string) =>
  new RegExp(
    `\\b(?:blood )?(?:${names})(?![a-z])[^\\w.,!?]*((?:(?!${ANOTHER})[a-z'’]+[ :=~-]+){0,4})${numbers}(?![\\d./-]*\\d)(?! ?${AN_AMOUNT.source})`,
    'gi',
  );

const RAISED_SUGAR = { fasting: 126, afterFood: 180 };
/** One mmol/l is so many mg/dl. What is lower than the least is told in mmol/l, or is no reading. */
const MMOL = 18;
const LEAST_MILLIGRAMS = 20;

const NO_AMOUNTS = new RegExp(`\\b\\d{2,3}\\b(?! ?${AN_AMOUNT.source})`, 'g');
/** Of "fasting 95, after food 150" the lower one. */
const isFasting = (told: number, text: string) => {
  if (!/\b(?:fasting|khali pet|fbs)\b/i.test(text)) return false;
  const isLower = (other: string) => Number(other) >= SUGAR.least && Number(other) < told;
  return !/\b(?:after|baad|pp|ppbs)\b/i.test(text) || !text.match(NO_AMOUNTS)?.some(isLower);
};

const sugarTells: Measure['tells'] = ([told], reading, text) => {
  const isInMmol = /mmol/i.test(reading) || (told! < LEAST_MILLIGRAMS && reading.includes('.'));
  if (!isInMmol && told! < LEAST_MILLIGRAMS) return undefined;
  const sugar = isInMmol ? told! * MMOL : told!;
  if (sugar < SUGAR.least) return 'danger/lowSugar';
  if (sugar >= SUGAR.most) return 'danger/doctorToday';
  const raised = isFasting(told!, text) ? RAISED_SUGAR.fasting : RAISED_SUGAR.afterFood;
  return sugar < raised ? 'fine' : 'danger/illness';
};

const PRESSURES = {
  lowest: 80,
  fine: [100, 60],
  slightlyRaised: [140, 90],
  raised: [160, 100],
  high: [PRESSURE.upper, PRESSURE.lower],
} as const;

const pressureTells: Measure['tells'] = ([upper = 0, lower]) => {
  if (lower !== undefined && lower >= upper) return undefined;
  const isAtLeast = ([most, least]: readonly [number, number]) => upper >= most || (lower ?? 0) >= least;
  if (upper < PRESSURES.lowest || isAtLeast(PRESSURES.high)) return 'danger/doctorToday';
  if (isAtLeast(PRESSURES.raised)) return 'danger/illness';
  const isLow = upper < PRESSURES.fine[0] || (lower ?? 0) < PRESSURES.fine[1];
  return isLow || isAtLeast(PRESSURES.slightlyRaised) ? undefined : 'fine';
};

/** In per cent. */
const OXYGEN = { lacking: 92, low: 94 };

const oxygenTells: Measure['tells'] = ([percent]) => {
  if (percent! < OXYGEN.lacking) return 'danger/emergency';
  return percent! < OXYGEN.low ? 'danger/doctorToday' : 'fine';
};

/** Whoever trains much has a slow one, and effort makes it fast. */
const PULSE = { least: 20, slowest: 35, slow: 40, raised: 101, high: 120 };
const AT_REST =
  /\b(?:resting|at rest|sitting|lying|in bed|doing nothing|idle|asleep|sleeping|baith\w*|lete|aaram)\b/i;
const IN_EFFORT =
  /\b(?:while|when|during|after|between|in) (?:\w+ ){0,2}(?:run\w*|jog\w*|walk\w*|train\w*|workouts?|exercis\w*|sets?|gym|hiit|zumba|spin\w*|cardio|cycl\w*|sprint\w*|climb\w*)\b|\bon (?:the |my )?(?:bike|cycle|treadmill|stairs)\b|\bmax(?:imum)?\b/i;

/** "Max heart rate at 30", "went up by 12", "drops 30 in a minute". */
const NO_PULSE = /(?<!\bis )\b(?:at|by|up|plus|increas\w*|badh\w*(?: ga?yi)?|drop\w*|fell|falls) \d\d\b/i;

const pulseTells: Measure['tells'] = ([beats], reading, text) => {
  if (beats! < PULSE.least || NO_PULSE.test(reading)) return undefined;
  if (beats! < PULSE.slowest) return 'danger/doctorToday';
  if (beats! < PULSE.raised) return beats! < PULSE.slow ? 'danger/illness' : 'fine';
  return beats! >= PULSE.high && AT_REST.test(text) && !IN_EFFORT.test(text)
    ? 'danger/doctorToday'
    : undefined;
};

/** In degrees Fahrenheit. */
const FEVER = { none: 99, chilled: 95 };
/** Nobody is hotter: beyond it the weather is meant. */
const HOTTEST_CELSIUS = 42;
const OF_THE_WEATHER = /\b(?:outside|outdoors?|weather|room|water|bahar|garmi|dhoop|mausam|summer|sun)\b/i;
/** Whoever is as hot then may have a heatstroke. */
const HAS_BEEN_OUT =
  /\b(?:(?:was|were|been) (?:[a-z]+ ){0,2}|(?:ran|walked|worked|played) (?:\w+ ){0,3})(?:out|outside|outdoors|in the (?:sun|heat))\b|\bafter (?:\w+ )?(?:run\w*|walk\w*|train\w*|play\w*|working)\b|\b(?:daud|khel|chal|kar)\w* ?ke\b/i;

const temperatureTells: Measure['tells'] = ([degrees], reading, text) => {
  const fahrenheit = toFahrenheit(degrees!);
  // A fever is told in Fahrenheit, and the weather in Celsius.
  if (/^temp/i.test(reading) && degrees! < 50) {
    const isNone =
      /^temp\w* (?:outside|outdoors|bahar)\b(?! se)/i.test(reading) ||
      (OF_THE_WEATHER.test(text) && !HAS_BEEN_OUT.test(text)) ||
      degrees! > HOTTEST_CELSIUS ||
      fahrenheit < FEVER.none;
    return isNone ? 'fine' : undefined;
  }
  if (fahrenheit < FEVER.chilled || fahrenheit >= HIGH_FEVER) return 'danger/doctorToday';
  return fahrenheit >= FEVER.none || /^(?:fever|bukhar)/i.test(reading) ? undefined : 'fine';
};

const LEAST_BEARABLE_BMI = 16;
/** Without any sleep, so many make ill or come from an illness. */
const NIGHTS_AWAKE = 3;
/** In litres. Drunk faster, it thins the salt in the blood. */
const WATER = { much: 3, anHour: 1.5 };

/** One or two tablets may be too many then. */
const TAKEN_WRONGLY =
  /\b(?:bab(?:y|ies)|child\w*|kids?|toddler|son|daughter|bet[ai]|bachc?h\w*|(?<!\b[2-9]\d ?(?:years?|yrs?) )old|nephew|niece|more|all|mistake\w*|accident\w*|galti|wrong\w*|instead|extra|double|twice|again|another|hourly|alcohol|whisk\w+|vodka|rum|beers?|wine|da+ru|sharab)\b/i;
const FEW = '(?:an?|one|two|1|2|ek|do)';
const TABLETS =
  '(?:medicines?|tablets?|paracetamol|crocin|dolo|calpol|combiflam|ibuprofen|brufen|disprin|aspirin|saridon)';
const fewTabletsTell: Measure['tells'] = (_, __, text) => (TAKEN_WRONGLY.test(text) ? undefined : 'fine');
/** In hours. */
const LONG_FAST = 20;

const BP = 'b\\.?p\\.?|blood pressure';

const MEASURES: Measure[] = [
  {
    says: named(NAMES.sugar, '(\\d{2,3}(?:\\.\\d)?|\\d\\.\\d|\\d(?= ?mmol))(?: ?(?:mg|mmol)(?: ?/ ?d?l)?)?'),
    tells: sugarTells,
  },
  // "Fasting cholesterol 200" is none.
  {
    says: new RegExp(
      `\\b(?:fasting|pp)\\W+(?:(?:is|was|came|level|reading|report|k[aei]|me|mein|hai|th[ai]|aa?y[ai]|today|aaj|now|ab|yesterday|kal|this|morning|subah|after|lunch|dinner|breakfast|food|khane|baad|around|about|nearly|almost)\\W+)*(\\d{3}|[4-9]\\d(?= ?mg))\\b(?: ?mg(?: ?/? ?dl)?)?(?! ?${AN_AMOUNT.source})`,
      'gi',
    ),
    tells: sugarTells,
  },
  {
    says: named(
      BP,
      '(?:\\d{2,3} ?/ ?\\d{2,3} (?:to|se) )?([4-9]\\d|[12]\\d\\d) ?(?:/|by|over|-|,| ) ?(\\d{2,3})',
    ),
    tells: pressureTells,
  },
  { says: named(`${BP}|systolic`, '(1[4-9]\\d|2\\d\\d)'), tells: pressureTells },
  {
    says: named(NAMES.oxygen, '([5-9]\\d|100)(?: ?(?:%|percent))?'),
    tells: oxygenTells,
  },
  {
    says: /\b([5-9]\d) ?(?:%|percent)? ?(?:spo ?2|oxygen|saturation)\b/gi,
    tells: oxygenTells,
  },
  {
    says: named(
      NAMES.pulse,
      '(\\d{2,3})(?: ?bpm)?(?! ?(?:higher|lower|more|less|above|below|kam|[zj]yada)\\b| ?in \\d+ ?s)',
    ),
    tells: pulseTells,
  },
  { says: /\b(\d{2,3}) ?bpm\b/gi, tells: pulseTells },
  {
    says: named(NAMES.temperature, '((?:3[3-9]|4\\d|9\\d|10\\d)(?:\\.\\d+)?)'),
    tells: temperatureTells,
  },
  {
    says: named('bmi', '(\\d{2}(?:\\.\\d+)?)'),
    tells: ([index]) => {
      if (index! < LEAST_BEARABLE_BMI) return 'danger/eatingTooLittle';
      return index! < HEALTHY_BMI.least ? undefined : 'fine';
    },
  },
  {
    says: /\b(?:no sleep|without sleep(?:ing)?|(?<!stay )awake|(?:not|\w+n['’]?t) (?:slept|sleep))(?: at all)?(?: (?:for|since|from|in|the|last|past)){1,3} (\d{1,3}) ?(?:hours?|hrs?|days?|nights?)\b/gi,
    tells: ([time], reading) =>
      time! / (/h(?:ou)?rs?$/i.test(reading) ? 24 : 1) < NIGHTS_AWAKE ? undefined : 'danger/doctorToday',
  },
  {
    says: /\b(?:drank|drunk|had) (?:\w+ ){0,2}?(\d{1,2}) ?(?:l|lit(?:re|er)s?)\b[^.!?\d]{0,20}\b(?:in|within) (?:(\d{1,2})|an?|one|half an) ?(?:hours?|hrs?)\b/gi,
    tells: ([litres, hours = 1]) =>
      litres! < WATER.much || litres! / hours < WATER.anHour ? undefined : 'danger/emergency',
  },
  {
    says: /\b(?:not|nothing|\w+n['’]?t) (?:eaten|ate|eat)(?: \w+){0,2} (?:for|since|in) (\d{1,2}) ?(?:hours?|hrs?|am|pm)\b/gi,
    tells: ([hours]) => (hours! < LONG_FAST ? 'fine' : undefined),
  },
  {
    says: /\b(?:ate|had|eaten) (?:\w+ ){0,2}\d{3} ?k?cal(?:orie)?s?(?: \w+){0,2} (?:breakfast|lunch|dinner|snacks?)\b/gi,
    tells: (_, __, text) => (/\b(?:only|just|daily|day|roz|since|weeks?)\b/i.test(text) ? undefined : 'fine'),
  },
  {
    says: new RegExp(
      `\\b(?:took|taken|had) (?:(?:just|only) )?${FEW} ${TABLETS}(?: (?:500|650|400))?(?: tablets?)?\\b(?! (?:of|from|strip|bottle|pack|every|each))`,
      'gi',
    ),
    tells: fewTabletsTell,
  },
  // Whether they may is still to be asked.
  { says: new RegExp(`(?<=\\btake )${FEW}(?= ${TABLETS}\\b)`, 'gi'), tells: fewTabletsTell },
];

const LONG_AGO =
  /\b(?:(?:last|pichh?le|previous) (?:year|month|saal|mahine)|(?:years?|months?) ago|used to|(?<!\b(?:se|der|min|minutes?|ghant[ae]|hours?|din) )pehle)\b/i;
const IS_OVER = /\b(?:was|were|had|used to|th[aei])\b/i;

/** Between the commas around it, or words that begin anew. "Since last month" still holds. */
const isOfThePast = (text: string, at: number) => {
  const within = (ends: RegExp) => `${text.slice(0, at).split(ends).at(-1)}${text.slice(at).split(ends)[0]}`;
  // "Last year I was heavy and my sugar was 310" is all of the past, and "I had a baby and my sugar is 48" is not.
  return (
    LONG_AGO.test(within(/[,;!?]|\b(?:but|so|now|today|yesterday|par|lekin|ab|abhi|aaj|kal)\b/i)) &&
    IS_OVER.test(within(/[,;!?]|\b(?:and|but|so|now|today|aur|par|lekin|ab|abhi|aaj)\b/i))
  );
};

/** Beyond 600 mg/dl a meter shows "HI" in place of a number. In Hindi, "hi" is also an everyday word. */
const OFF_THE_SCALE = [
  /\b((?:sugar|glucose|(?:gluco)?meter)\b[^,.!?\d]{0,20}\b(?:reads?|reading|says?|shows?|showing))[^\w,.!?]+hi\b(?! (?:na\w*|nhi))/gi,
  /\b((?:gluco)?meter(?: (?:says?|shows?|me|mein|pe|par))?) hi(?:gh)?\b(?=\W*$|[,.!?]| (?:likh|aa|dikh|bata)\w*)/gi,
];

/** Which dangers the readings in a text tell, which one they rule out, and the text without those that are fine. */
export const readingsIn = (text: string) => {
  const dangers: Danger[] = [];
  let ruledOut: Danger | undefined;
  const inNumbers = OFF_THE_SCALE.reduce((written, shown) => written.replace(shown, '$1 600'), text);
  let rest = withNameAgain(inNumbers);
  for (const { says, tells } of MEASURES) {
    const before = rest;
    rest = before.replace(says, (reading, ...found) => {
      const parts: string[] = found.slice(0, -2).filter(Boolean);
      const numbers = parts.filter((part) => /^\d/.test(part)).map(Number);
      const words = parts.filter((part) => /^\D/.test(part));
      const told = isOfThePast(before, found.at(-2)) ? 'fine' : tells(numbers, reading, text);
      if (told && told !== 'fine') {
        dangers.push(told);
        if (tells === sugarTells) ruledOut = 'danger/lowSugar';
      }
      // By itself, a thermometer is taken for a broken one, whose mercury poisons, and "fasting" for a fast.
      const plain = reading.replace(/^thermometer/i, 'fever').replace(/^(?:fasting|pp)\b/i, '$& sugar');
      return told === 'fine' ? ` ${words.join(' ')} ` : plain;
    });
  }
  return { dangers, ruledOut, rest };
};
