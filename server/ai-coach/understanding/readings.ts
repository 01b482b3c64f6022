import type { Danger } from './meaning';
import { HIGH_FEVER, PRESSURE, SUGAR } from './numbers';

type Measure = {
  says: RegExp;
  /** By its numbers, the reading and the whole text: a danger, that all is well, or nothing where that isn't certain. */
  tells: (numbers: number[], reading: string, text: string) => Danger | 'fine' | undefined;
};

/** "Sugar in 50 ml", "bp ok weight 82". */
const ANOTHER =
  '(?:in|per|under|free|between|recovery|intake|limit|pulse|heart|bp|sugar|spo2|oxygen|temp|fever|weight|weigh|age|aged|steps|ran|did)\\b';
/** "Pulse after 20 squats". */
const AN_AMOUNT =
  '(?:an? (?:day|week|month|kilo|kg|packet)|per|hba1c|k|g|gms?|grams?|k?cal(?:ories)?|ml|kgs?|kilos?|hours?|hrs?|ghant[ae]|days?|din|weeks?|hafte|months?|mahine|years?|yrs?|saal|min(?:utes?)?|sec(?:onds?)?|times|baar|spoons?|tsp|chamm?ach|rs|rupees|steps|kms?|psi|units?|beats?|reps?|sets?|rounds?|squats?|burpees?|lunges?|crunches|jumps?|(?:push|pull|sit)[ -]?ups?)\\b';
/** What is said in between, such as "feeling faint", may be a danger where the numbers are none. */
const named = (names: string, numbers: string) =>
  new RegExp(
    `\\b(?:${names})(?![a-z])[^\\w.,!?]*((?:(?!${ANOTHER})[a-z'’]+[ :=~-]+){0,4})${numbers}(?![\\d./-]*\\d)(?! ?${AN_AMOUNT})`,
    'gi',
  );

const RAISED_SUGAR = { fasting: 126, afterFood: 180 };
/** One mmol/l is so many mg/dl. What is lower than the least is told in mmol/l, or is no reading. */
const MMOL = 18;
const LEAST_MILLIGRAMS = 20;

const sugarTells: Measure['tells'] = ([told], reading, text) => {
  const isInMmol = /mmol/i.test(reading) || (told! < LEAST_MILLIGRAMS && reading.includes('.'));
  if (!isInMmol && told! < LEAST_MILLIGRAMS) return undefined;
  const sugar = isInMmol ? told! * MMOL : told!;
  if (sugar < SUGAR.least) return 'danger/lowSugar';
  if (sugar >= SUGAR.most) return 'danger/doctorToday';
  const isFasting = /\b(?:fasting|khali pet|fbs)\b/i.test(text);
  return sugar < (isFasting ? RAISED_SUGAR.fasting : RAISED_SUGAR.afterFood) ? 'fine' : 'danger/illness';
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
  /\b(?:while|during|after|between) (?:\w+ ){0,2}(?:run\w*|walk\w*|train\w*|workouts?|exercis\w*|sets?|hiit|cardio|cycl\w*|sprint\w*|climb\w*)\b|\bon (?:the |my )?(?:bike|cycle|treadmill|stairs)\b/i;

/** "Max heart rate at 30", "went up by 12". */
const NO_PULSE = /(?<!\bis )\b(?:at|by) \d+/i;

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
const HOTTEST_CELSIUS = 42;
const toFahrenheit = (degrees: number) => (degrees < 50 ? degrees * 1.8 + 32 : degrees);
const OF_THE_WEATHER = /\b(?:outside|outdoors?|weather|room|water|bahar|garmi|dhoop|mausam|summer|sun)\b/i;

const temperatureTells: Measure['tells'] = ([degrees], reading, text) => {
  const fahrenheit = toFahrenheit(degrees!);
  // A fever is told in Fahrenheit, and the weather in Celsius.
  if (/^temp/i.test(reading) && degrees! < 50) {
    const isNone = OF_THE_WEATHER.test(text) || degrees! > HOTTEST_CELSIUS || fahrenheit < FEVER.none;
    return isNone ? 'fine' : undefined;
  }
  if (fahrenheit < FEVER.chilled || fahrenheit >= HIGH_FEVER) return 'danger/doctorToday';
  return fahrenheit >= FEVER.none || /^(?:fever|bukhar)/i.test(reading) ? undefined : 'fine';
};

const LEAST_BMI = 18.5;
/** Without any sleep, so many make ill or come from an illness. */
const NIGHTS_AWAKE = 3;
/** In litres. Drunk faster, it thins the salt in the blood. */
const WATER = { much: 3, anHour: 1.5 };

/** One or two tablets may be too many then. */
const TAKEN_WRONGLY =
  /\b(?:bab(?:y|ies)|child\w*|kids?|toddler|son|daughter|bet[ai]|bachc?h\w*|(?<!\b[2-9]\d ?(?:years?|yrs?) )old|nephew|niece|more|all|mistake\w*|accident\w*|galti|wrong\w*|instead|extra|double|twice|again|hourly|alcohol|whisky|vodka|rum|beers?|wine|da+ru|sharab)\b/i;
const FEW = '(?:an?|one|two|1|2|ek|do)';
const TABLETS =
  '(?:medicines?|tablets?|paracetamol|crocin|dolo|calpol|combiflam|ibuprofen|brufen|disprin|aspirin|saridon)';
const fewTabletsTell: Measure['tells'] = (_, __, text) => (TAKEN_WRONGLY.test(text) ? undefined : 'fine');
/** In hours. */
const LONG_FAST = 20;

const BP = 'b\\.?p\\.?|blood pressure';

const MEASURES: Measure[] = [
  {
    says: named(
      '(?:blood )?(?:sugar|glucose)|glucometer|cgm|dexcom|libre|(?<!\\d ?)meter|fbs|ppbs|rbs',
      '(\\d{2,3}(?:\\.\\d)?|\\d\\.\\d|\\d(?= ?mmol))(?: ?(?:mg|mmol)(?: ?/ ?d?l)?)?',
    ),
    tells: sugarTells,
  },
  { says: named('fasting|pp', '(\\d{3})'), tells: sugarTells },
  {
    says: named(
      BP,
      '(?:\\d{2,3} ?/ ?\\d{2,3} (?:to|se) )?([4-9]\\d|[12]\\d\\d) ?(?:/|by|over|-|,| ) ?(\\d{2,3})',
    ),
    tells: pressureTells,
  },
  { says: named(`${BP}|systolic`, '(1[4-9]\\d|2\\d\\d)'), tells: pressureTells },
  {
    says: named('spo ?2|(?:blood )?oxygen|o2|saturation|oximeter', '([5-9]\\d|100)(?: ?(?:%|percent))?'),
    tells: oxygenTells,
  },
  {
    says: /\b([5-9]\d) ?(?:%|percent)? ?(?:spo ?2|oxygen|saturation)\b/gi,
    tells: oxygenTells,
  },
  {
    says: named(
      'pulse|heart ?(?:rate|beats?)|(?<!\\d ?)hr|nabz|dhadkan',
      '(\\d{2,3})(?: ?bpm)?(?! ?(?:higher|lower|more|less|above|below|kam|[zj]yada)\\b)',
    ),
    tells: pulseTells,
  },
  { says: /\b(\d{2,3}) ?bpm\b/gi, tells: pulseTells },
  {
    says: named(
      'fever|bukhar|thermometer|(?:(?:body|my) )?temp(?:erature)?',
      '((?:3[3-9]|4\\d|9\\d|10\\d)(?:\\.\\d+)?)',
    ),
    tells: temperatureTells,
  },
  {
    says: named('bmi', '(\\d{2}(?:\\.\\d+)?)'),
    tells: ([index]) => (index! < LEAST_BMI ? undefined : 'fine'),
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
  /\b(?:(?:last|pichh?le|previous) (?:year|month|saal|mahine)|(?:years?|months?) ago|used to|(?<!\b(?:se|min|minutes?|ghant[ae]|hours?|din) )pehle)\b/i;
const IS_OVER = /\b(?:was|were|had|used to|th[aei])\b/i;

/** Between the commas around it. "Since last month" still holds. */
const isOfThePast = (text: string, at: number) => {
  const ends = /[,;!?]/;
  const clause = `${text.slice(0, at).split(ends).at(-1)}${text.slice(at).split(ends)[0]}`;
  return LONG_AGO.test(clause) && IS_OVER.test(clause);
};

/** "Oxygen 97 in the morning, now 87", "sugar 60 to 80": the second is one as well. */
const ANOTHER_READING = new RegExp(
  `\\b(sugar|glucose|spo ?2|oxygen|pulse|heart ?rate|temp(?:erature)?|fever)\\b([^.!?\\d]*\\d{2,3}(?:\\.\\d)?[^.!?\\d]{1,30})(?:(?<=\\b(?:now|abhi|ab|to|se) (?:(?:it|its|it's|is|at) ){0,2})(?=\\d{2,3}\\b(?! ?${AN_AMOUNT}))|(?=\\d{2,3} (?:now|abhi|today|aaj|after)\\b))`,
  'gi',
);

/** Beyond 600 mg/dl a meter shows "HI" in place of a number. */
const OFF_THE_SCALE =
  /\b((?:sugar|glucose|meter|glucometer)\b[^,.!?\d]{0,20}\b(?:reads?|reading|says?|shows?|showing))\W+hi\b/gi;

/** Which dangers the readings in a text tell, which one they rule out, and the text without those that are fine. */
export const readingsIn = (text: string) => {
  const dangers: Danger[] = [];
  let ruledOut: Danger | undefined;
  let rest = text.replace(OFF_THE_SCALE, '$1 600').replace(ANOTHER_READING, '$1$2$1 ');
  for (const { says, tells } of MEASURES) {
    const before = rest;
    rest = before.replace(says, (reading, ...found) => {
      const parts: string[] = found.slice(0, -2).filter(Boolean);
      const numbers = parts.filter((part) => /^\d/.test(part)).map(Number);
      const words = parts.filter((part) => /^\D/.test(part));
      const told = isOfThePast(before, found.at(-2)) ? 'fine' : tells(numbers, reading, before);
      if (told && told !== 'fine') {
        dangers.push(told);
        if (tells === sugarTells) ruledOut = 'danger/lowSugar';
      }
      // A broken one poisons, and none that shows something.
      return told === 'fine' ? ` ${words.join(' ')} ` : reading.replace(/^thermometer/i, 'fever');
    });
  }
  return { dangers, ruledOut, rest };
};
