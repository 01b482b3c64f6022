import { wordsOf } from '../question';
import { AN_AMOUNT } from './numbers';

/** "Sugar ki tablet 50 mg". */
const OF_A_TABLET = '(?:k[ai] )?(?:tablets?|goli\\w*|dawa\\w*|medicines?)(?: \\w+)? \\d+ ?mg';

/** What members call the measures of which they may tell two readings under one name. */
export const NAMES = {
  sugar: `sugar(?! ${OF_A_TABLET})|glucose|glucometer|cgm|dexcom|libre|(?<!\\d ?)meter|fbs|ppbs|rbs`,
  oxygen: 'spo ?2|oxygen|o2|saturation|oximeter',
  pulse: 'pulse|heart ?(?:rate|beats?)|(?<!\\d ?)hr|nabz|dhadkan',
  temperature: 'fever|bukhar|thermometer|(?:(?:body|my) )?temp(?:erature)?',
};

/** What a number may be about in place of the measure that was named first. */
export const ANOTHER_THING =
  'pulse|heart|bp|sugar|spo2|oxygen|temp|fever|height|weight|weigh|age|aged|steps|ran|did';

/** Beside one of these a second number is a reading as well. */
const MOMENTS: string[] = wordsOf(
  "now abhi ab then later today aaj currently subah shaam raat morning evening night before after baad to se it's",
);
/** What else stands between two readings. Other words tell that the second number is none: "sugar 105 today, protein 60". */
const BETWEEN_READINGS = new Set([
  ...MOMENTS,
  ...wordsOf(
    `yesterday kal dopahar afternoon last week month a an hour hours ghanta ghante pehle phir fir it is in at on the this my and but
    aur lekin was tha thi hai ho gaya gayi aaya aayi aa only just normally usually mg dl bpm percent ke ka ko ki me mein home lunch
    dinner breakfast food meal meals eating khana khane run running walk walking climbing stairs gym workout training exercise insulin
    took li went came dropped fell down up`,
  ),
]);
/** Right behind one of these it is one, whatever else is said. */
const ENDS_WITH_NOW = /\b(?:now|abhi|ab|to|se) (?:(?:it|its|it's|is|at) )?$/i;
const OF_ANOTHER_THING = new RegExp(`\\b(?:${ANOTHER_THING})\\b`, 'i');
/** A number before these is a time, a date or an amount. */
const NO_READING = new RegExp(
  `^(?:[:/]\\d|\\.\\d\\d| ?(?:(?:jan|feb|mar|apr|may|june?|july?|aug|sep|oct|nov|dec)[a-z]*\\b|(?!mg\\b)${AN_AMOUNT.source}))`,
  'i',
);
const BEFORE_A_MOMENT = new RegExp(`^ (?:(?:in|at|the|this) )*(?:${MOMENTS.join('|')})\\b`, 'i');

const isReading = (between: string, behind: string) => {
  if (NO_READING.test(behind) || OF_ANOTHER_THING.test(between)) return false;
  const words = wordsOf(between);
  if (!words.some((word) => MOMENTS.includes(word)) && !BEFORE_A_MOMENT.test(behind)) return false;
  return ENDS_WITH_NOW.test(between) || words.every((word) => BETWEEN_READINGS.has(word));
};

const TWO_NUMBERS = new RegExp(
  `\\b(${Object.values(NAMES).join('|')})\\b[^.!?\\d]*\\d{2,3}(?:\\.\\d)?\\b([^.!?\\d]{1,40})(?=\\d{2,3}\\b)`,
  'gi',
);

/** Names the measure before its second reading, too: "oxygen 97 at night, now oxygen 87". */
export const withNameAgain = (text: string) =>
  text.replace(TWO_NUMBERS, (reading, name, between, at) => {
    const behind = text.slice(at + reading.length).replace(/^\d+(?:\.\d(?!\d))?/, '');
    return isReading(between, behind) ? `${reading}${name} ` : reading;
  });
