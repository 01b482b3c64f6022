import { minutesAfter } from '../frame/clock';
import type { StoredAiMessage, Told } from '../store/aiCoach';
import { allergensLeftOut } from './answers/food/leftOut';
import { partsHurtIn } from './answers/training/sparing';
import { hear } from './question';
import { dangerIn } from './understanding/dangerIn';
import { withoutDenied } from './understanding/denied';
import type { Danger } from './understanding/meaning';
import { tellsOfPregnancy } from './understanding/signs';

/** What isn't named here holds until the conversation is deleted. */
const HOLDS_FOR_DAYS: Partial<Record<Told['what'], number>> = { pregnancy: 280, injury: 14, sickness: 2 };
const A_DAY = 24 * 60;

/** An illness passes, unless it is one of those below. */
const TOLD_BY: Partial<Record<Danger, Told['what']>> = {
  'danger/pregnancy': 'pregnancy',
  'danger/child': 'child',
  'danger/illness': 'sickness',
};

const HAS =
  "(?:i ?['’]?a?m|i['’]?ve|i (?:have|had|got|take|took|use|inject)|has|with|mujhe|mujhko|after my|since my)";
/** And doesn't ask what it is. */
const has = (illness: string) => {
  const said = new RegExp(
    `\\b${HAS}\\b[^.!?]{0,25}\\b(?:${illness})\\b|\\b(?:${illness})\\b(?! kya)[^.!?]{0,12}\\b(?:patient|mare?ej|hu|hoon|hun|hai|rehta|rehti)\\b`,
    'i',
  );
  return (text: string) => said.test(text);
};

/** What holds for long is also told by the way, beside a question or a greater danger. */
const LASTING: [Told['what'], (text: string) => boolean][] = [
  ['pregnancy', tellsOfPregnancy],
  [
    'Diabetes',
    has('diabet\\w*|insulin|metformin|sugar (?:ki (?:bimari|dawa\\w*|goli\\w*)|patient)|sugar(?= hai)'),
  ],
  [
    'illness',
    has(
      'heart (?:problem|patient|condition|disease|failure|attack|surgery|trouble|operation)|dil ki|stent|bypass|pacemaker|angioplasty|hypertension|high (?:bp|blood pressure)|bp(?= (?:patient|high|ki))|kidney (?:patient|disease|failure|problem)|dialysis|cancer|epilep\\w*|mirgi',
    ),
  ],
];

const ANOTHER =
  /\b(?:wife|husband|mother|mom|mum|mummy|maa|father|dad|papa|sister|behe?n|brother|bhai|son|daughter|bet[ai]|bhabhi|friend|dost|aunt\w*|uncle|grand\w+|dad[ai]|nan[ai]|girlfriend|partner|client|women|people|someone|somebody|pati|patni|biwi)\b/i;
const THEMSELVES =
  /\b(?:i ?['’]?a?m|i['’]?ve|i have|mujhe|main?|hu|hoon|hun)\b(?! (?:asking|worried|helping))/i;

const ALLERGY =
  /[ae]ll?erg|intoleran|co?eliac|\b(?:makes?|gives?) (?:me|my)\b.{0,20}\b(?:swell|itch|hives|rash)/i;

/** "Do squats hurt my knees?" tells of none that hurts. */
const ASKS_WHAT_HURTS =
  /\b(?:avoid|prevent|protect|without|bach\w*|(?:do|does|will|would|can|could) (?:\w+ ){1,3}(?:hurt|injure|cause|give))\b/i;

/** Of which allergens and parts of the body a message tells. */
const namedIn = (text: string): Pick<Told, 'what' | 'which'>[] =>
  [
    { what: 'allergy' as const, which: ALLERGY.test(text) ? allergensLeftOut(text) : [] },
    { what: 'injury' as const, which: ASKS_WHAT_HURTS.test(text) ? [] : partsHurtIn(hear(text, text)) },
  ].filter(({ which }) => which.length);

/** What a message tells of a body, whatever it asks. */
export const toldIn = (said: string): Told[] => {
  const text = withoutDenied(said);
  const { danger } = dangerIn(text);
  const understood = danger && TOLD_BY[danger];
  const lasting = LASTING.flatMap(([what, isTold]) => (isTold(text) ? { what } : []));
  const illnesses = lasting.length || !understood ? lasting : [{ what: understood }];
  return [...illnesses, ...namedIn(text)].map((each) => ({
    ...each,
    // Whoever asks for a child has mostly grown up.
    isOfAnother: !THEMSELVES.test(text) && (each.what === 'child' || ANOTHER.test(text)),
  }));
};

type Telling = Pick<StoredAiMessage, 'told' | 'createdAt'>;

/** What holds now: of somebody else, only as long as the conversation speaks of it. */
export const stillTold = (ever: readonly Telling[], lately: readonly Telling[], now: Date): Told[] => {
  const holding = ({ told, createdAt }: Telling) =>
    told.filter(({ what }) => {
      const days = HOLDS_FOR_DAYS[what];
      return days === undefined || createdAt > minutesAfter(now, -days * A_DAY).toISOString();
    });
  return [...ever.flatMap(holding).filter(({ isOfAnother }) => !isOfAnother), ...lately.flatMap(holding)];
};
