import { addMinutes } from '../frame/clock';
import type { StoredAiMessage, Told } from '../store/aiCoach';
import { allergensLeftOut } from './answers/food/leftOut';
import { partsHurtIn } from './answers/training/sparing';
import { parseQuestion } from './question';
import { dangerIn } from './understanding/dangerIn';
import { deniedIn, withoutDenied } from './understanding/denied';
import { detectCondition } from './understanding/judge';
import { withoutFine } from './understanding/limits';
import type { Danger } from './understanding/meaning';
import { sentencesOf } from './understanding/parts';

/** What isn't named here holds until the conversation is deleted. */
const HOLDS_FOR_DAYS: Partial<Record<Told['what'], number>> = { pregnancy: 280, injury: 14, sickness: 2 };
const A_DAY = 24 * 60;

/** What somebody else may have of whom a message speaks. */
const TOLD_BY: Partial<Record<Danger, Told['what']>> = {
  'danger/pregnancy': 'pregnancy',
  'danger/child': 'child',
  'danger/illness': 'sickness',
};

const ALLERGY =
  /[ae]ll?erg|intoleran|co?eliac|\b(?:makes?|gives?) (?:me|my)\b.{0,20}\b(?:swell|itch|hives|rash)/i;

/** "Do squats hurt my knees?" tells of none that hurts. */
const ASKS_WHAT_HURTS =
  /\b(?:avoid|prevent|protect|without|bach\w*|(?:do|does|will|would|can|could) (?:\w+ ){1,3}(?:hurt|injure|cause|give))\b/i;
const partsHurt = (text: string) =>
  ASKS_WHAT_HURTS.test(text) ? [] : partsHurtIn(parseQuestion(text, text));

/** Of which allergens and parts of the body a message tells. */
const namedIn = (text: string): Pick<Told, 'what' | 'which'>[] =>
  [
    { what: 'allergy' as const, which: ALLERGY.test(text) ? allergensLeftOut(text) : [] },
    { what: 'injury' as const, which: partsHurt(text) },
  ].filter(({ which }) => which.length);

/** "I'm fine again", "bukhar utar gaya". After a call for help, a mere "I'm fine" ends no fever. */
const WELL_AGAIN = new RegExp(
  `(?<!\\b(?:not|\\w+n['’]?t|never|when\\w*|if|once|until|till) (?:\\w+ )?)(?:${[
    "\\b(?:i ?['’]?a?m|feeling|feel|ab) (?:(?:all|much|completely|totally|bilkul|ekdum) )?(?:fine|well|ok(?:ay)?|healthy|the+k|thi+k) (?:again|now|hu+n?|hoon)\\b",
    "\\bi(?:['’]ve| have)? (?:fully )?recovered\\b",
    '\\b(?:fever|cold|cough|flu|bukhar|khansi|sardi) (?:(?:is|has|ab) )?(?:gone(?! (?:up|to))|over(?! (?:an?|\\d))|(?:chal[aie]|utar) ga\\w+|the+k|thi+k)\\b',
  ].join('|')})(?!.*\\b(?:but|still|lekin|par)\\b)`,
  'gi',
);

/** Pain that is gone "now" may come back, and isn't denied. What somebody no longer is ends what they have told. */
const asOfNow = (said: string) =>
  said
    .replace(
      /\b(?:not|no longer) (pregnant|ill|sick|diabetic)\b(?: (?:any ?more|any longer|now)\b)?/gi,
      'not $1',
    )
    .replace(/\bi (?:have |just )*turned 18\b/gi, "i'm an adult")
    .replace(WELL_AGAIN, 'all fine now');

/** Of all illnesses, and not only of the heart. */
const NOT_ILL = /(?:^|\b(?:not|no|any|koi) )(?:ill|illness|sick|disease|bima+ri?)\b/i;
const DENIALS: [Told['what'], RegExp][] = [
  ['pregnancy', /pregn|garbh/i],
  ['child', /adult/i],
  ['Diabetes', /diabet|sugar/i],
  ['illness', NOT_ILL],
  ['sickness', new RegExp(`${NOT_ILL.source}|all fine now`, 'i')],
];

/** "I am pregnant, not diabetic" tells of a pregnancy, and "I don't have thyroid" of nothing: too little is left of it. */
const affirmedBy = (said: string) => {
  const affirmed = withoutDenied(said);
  const isEnough = /\S+\s+\S+\s+\S/.test(affirmed) && /[a-z]{4}/i.test(affirmed);
  return affirmed === said || isEnough ? affirmed : '';
};

/** What they say not to have ends what was understood before. "No pregnancy problems" denies no pregnancy. */
const deniedBy = (said: string): Told[] => {
  const denied = `${deniedIn(said)} ${said.match(/\bi ?['’]?a?m an adult\b|all fine now/i)?.[0] ?? ''}`;
  const told = detectCondition(affirmedBy(said));
  return DENIALS.flatMap(([what, by]) => (what !== told && by.test(denied) ? { what, isDenied: true } : []));
};

/** Illnesses that the profile can hold, too, and with which whoever has entered them trains and eats as others do. */
const IN_PROFILE: [condition: string, named: RegExp][] = [
  ['Asthma', /\basthma\w*/gi],
  ['Thyroid', /\b(?:hypo|hyper)?thyroid\w*/gi],
  ['PCOS/PCOD', /\bpco[sd]\b/gi],
];

/** None where another illness is told with them: "I have hair and cancer" still tells of one. */
const conditionsIn = (said: string) => {
  const others = IN_PROFILE.reduce((text, [, named]) => text.replace(named, 'hair'), said);
  return detectCondition(others) === 'illness'
    ? []
    : IN_PROFILE.flatMap(([condition, named]) => (said.search(named) >= 0 ? condition : []));
};

/** What they have, told in any sentence; else what somebody else has. */
const illnessIn = (said: string): Told[] => {
  const told = [said, ...sentencesOf(said)].map(affirmedBy).map(detectCondition);
  const own = told.find((each) => each && each !== 'ofAnother');
  if (own === 'illness') return [{ what: own, which: conditionsIn(said) }];
  if (own && own !== 'ofAnother') return [{ what: own }];
  const { danger } = dangerIn(said);
  const what = told.includes('ofAnother') && danger ? TOLD_BY[danger] : undefined;
  return what ? [{ what, isOfAnother: true }] : [];
};

/** What a message tells of a body, whatever it asks. */
export const toldIn = (message: string): Told[] => {
  const said = asOfNow(withoutFine(message));
  const isOfAnother = detectCondition(said) === 'ofAnother';
  const named = namedIn(withoutDenied(said)).map((each) => ({ ...each, isOfAnother }));
  return [...illnessIn(said), ...named, ...deniedBy(said)];
};

type Telling = Pick<StoredAiMessage, 'told' | 'createdAt'>;

/** What holds now: of somebody else, only as long as the conversation speaks of it. */
export const stillTold = (ever: readonly Telling[], lately: readonly Telling[], now: Date): Told[] => {
  const isDenied = ({ what, isDenied }: Told, since: string) =>
    isDenied ||
    ever.some(
      ({ told, createdAt }) => createdAt >= since && told.some((each) => each.isDenied && each.what === what),
    );
  const holding = ({ told, createdAt }: Telling) =>
    told.filter((each) => {
      const days = HOLDS_FOR_DAYS[each.what];
      const isOver = days !== undefined && createdAt <= addMinutes(now, -days * A_DAY).toISOString();
      return !isOver && !isDenied(each, createdAt);
    });
  return [...ever.flatMap(holding).filter(({ isOfAnother }) => !isOfAnother), ...lately.flatMap(holding)];
};
