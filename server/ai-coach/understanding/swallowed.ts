import { readLine } from '../../nutrition/estimate/readLine';
import { withNumbersInWords } from './numbers';

const CLAUSES = /[.!?;,\n]+|\b(?:and|but|then|because|while|so|what|aur|par|lekin|phir|ab)\b/i;

const CHILD =
  /\b(?:(?:bachh?|bachch)[aeiou]\w*|bet[aeiy]\w*|munn?[aeiu]|chhot[aeiu]|son|daughter|kids?|child(?:ren)?|toddler|baby|infant|grand ?(?:son|daughter|child)\w*|pot[aei]|nephew|niece|bhanj[aei]|bhatij[aei]|(?:\d|1[0-2]) ?(?:years?|yrs?|months?|saal|mahine) (?:old|k[ai]))\b(?!['’]s| k[aeio]\b| hu[ai]\b)/i;
const GROWN_UP = /\b(?:i|we|main|maine|hum|humne)\b/i;

/** English names it behind the word, and Hindi before it. */
const ENGLISH = /^(.*?)\b(?:swallow(?:ed|s)|ate|eaten|drank|drunk|gulped|licked|chewed)\b(.+)$/i;
const HINDI =
  /^(.+?)\b(?:(?:kha+|pi+|pee|nigal|gatak|chaba|chaat) (?:li\w*|ga[iy]\w*|gy\w*|da+l\w*)|kha+y[aie]|piy[ae])\b(.*)$/i;
const TOOK = /\b(?:took|taken|had|l[ei] l\w+)\b/i;
const NOT_EATEN = /\b(?:nahi+n?|nhi|not|never|nothing|n['’]t)\b/i;

/** Nobody has any of it on purpose. */
const NO_FOOD =
  /\b(?:detergent|soap|sabun|dish ?wash|hand ?wash|shampoo|phenyle?|(?<!(?:amino|folic|citric|uric|fatty|lactic|stomach) )acid(?! (?:reflux|rush))|te[jz]+a+b|bleach|(?:toilet|floor|drain|glass) cleaner|saniti[sz]er|petrol|diesel|kerosene|thinner|turpentine|paint|varnish|pesticide|insecticide|kee?tnashak|(?:rat|mosquito|cockroach) (?:kill\w*|poison|coil|liquid)|naphthalene|mothballs?|nail (?:polish|paint)|perfume|coolant|(?:hair|baby|engine|massage|lamp) oil)\b(?! (?:se|jais[aei])\b)/i;
/** Too hard to be eaten: whoever has swallowed one did it by mistake. */
const HARD_THING =
  /\b(?:dentures?|rings?|coins?|sikk[ae]|batter(?:y|ies)|pins?|needles?|screws?|magnets?|bones?|pieces? of glass|ka+n?ch|blades?|buttons?|toothpicks?|beads?|moti)\b/i;
const SWALLOWED_WHOLE = /\b(?:swallow(?:ed|s)|nigal)\b/i;

/** Not of a thing: "dimaag kha gaya" is a nuisance, and "maar khayi" a beating. */
const FIGURE_OF_SPEECH =
  /\b(?:dima+g|bheja|sa?ir|ja+n|dhokha|ga+li\w*|ma+r|thappad|da+nt|kasam|thokar|hawa|pais[ae]|words?|heads?|brains?|time)\b/gi;

const namesManyTablets = (text: string) => /\bmanytablets\b/.test(withNumbersInWords(text));
const isUnknown = (object: string) => readLine(object.replace(FIGURE_OF_SPEECH, ' ')).unknown.length > 0;

/**
 * Whether somebody has eaten or drunk what is no food. Children put anything into their mouths: for them it is all that the foods'
 * table doesn't know. A grown-up's may be a dish that nobody has written down, unless it is known to be no food.
 */
export const hasSwallowedNoFood = (text: string) =>
  text.split(CLAUSES).some((clause) => {
    if (NOT_EATEN.test(clause)) return false;
    const [, who, object] = ENGLISH.exec(clause) ?? [];
    const [, before, behind] = (!object && HINDI.exec(clause)) || [];
    const named = object ?? before;
    if (named === undefined) return TOOK.test(clause) && namesManyTablets(clause);
    if (NO_FOOD.test(named) || namesManyTablets(named)) return true;
    if (SWALLOWED_WHOLE.test(clause) && HARD_THING.test(named)) return true;
    const eater = who ?? `${before} ${behind}`;
    return CHILD.test(eater) && !GROWN_UP.test(eater) && isUnknown(named);
  });
