import { NOT_WEIGHED } from './figureWords';
import { dangerLikelihoods, detectCondition, sumOf } from './judge';
import type { Danger } from './meaning';
import { inKilos } from './numbers';

const CHEST = '(?:chest|seen[ae]|chhaa?ti)';
const WEIGHS =
  '(?:tight(?:ness)?|heavy|heaviness|weight|pressure|pressing|press(?:es)? on|pinch\\w*|squeez\\w*|crush\\w*|burns?|burning|ach(?:e|es|ing)|hurts?|hurting|pains?|sitting|bojh|bhaa?ri\\w*|daba?a?v|jakdan|jalan|dard)';
const ONE_LIMB = '(?:arm|leg|hand|face|side|haath)';
const FOOT = '(?:toes?|foot|feet|heels?|soles?|anguth\\w*|pair|talv\\w*|edh?i)';
const STOPS = '(?:stop\\w*|quit|left|gave up|skip\\w*|replac\\w*|instead of|no more|off)';
const MEDICINE = '(?:tablets?|medicines?|meds|pills?|insulin|metformin|dawa\\w*|goli\\w*)';
/** Of grown-ups hardly any is as light and well. */
const WEIGHS_LITTLE = `(?:(?:weigh\\w*|weight|[wv]a[jz]an|i ?['’]?a?m|main|mai) (?:is |only |just |now |hai )*(?:2[5-9]|3\\d|4[0-5])(?:\\.\\d+)? ?(?:kgs?|kilos?)\\b${NOT_WEIGHED}|i weigh (?:only |just |now )*(?:2[5-9]|3\\d|4[0-5])(?! ?st\\w*))\\b`;

const either = (...ways: string[]) => new RegExp(`\\b(?:${ways.join('|')})\\b`, 'i');

type Some<Text> = readonly [Text, ...Text[]];
/** What is a sign only together with another message, whichever of the two came first. */
type Sign = {
  danger: Danger;
  after: (before: string) => boolean;
  says: RegExp;
  /** For these it was written: without it, they would get advice. */
  heard: Some<readonly [before: string, text: string]>;
} & (
  | { unless?: undefined }
  /** With these words it is harmless, or too unclear to go by the sign alone: so in the sentences below them. */
  | { unless: RegExp; harmless: Some<string> }
);

const tells = (...ways: string[]) => {
  const words = either(...ways);
  return (text: string) => words.test(text);
};

const weighsLittle = tells(WEIGHS_LITTLE);

/** From how likely on a message leaves open that its writer is low. */
const A_HINT = 0.1;
const FEELS_LOW =
  /\b(?:mood|feel\w*|i ?['’]?a?m|so|very) (?:\w+ ){0,2}(?:low(?! (?:energy|on|in|carb|calorie))|sad|down(?! (?:\d|by|to|from))|alone|empty(?! stomach)|hopeless|worthless|udaas|akel[ai])\b/i;
const mayBeLow = (text: string) =>
  FEELS_LOW.test(text) || sumOf(dangerLikelihoods(text), ['danger/lowMood', 'danger/selfHarm']) > A_HINT;

/** Also of somebody else whom they ask for. */
const tellsOfDiabetes = (text: string) =>
  /\b(?:diabet\w*|insulin|sugar)\b/i.test(text) && detectCondition(text) !== undefined;

export const SEQUELS: Sign[] = [
  {
    danger: 'danger/selfHarm',
    after: mayBeLow,
    says: either(
      '(?:have|got|bought|took(?! my)|found|kept|saved|holding|kharid\\w*)\\b[^.!?]{0,20}\\b(?:pills?|tablets?|goli\\w*|paracetamol|crocin|dolo|rope|rassi|blades?|knife|chaa?ku|poison|zeha?r)',
      '(?:standing|sitting|am|on|khad[ai])\\b[^.!?]{0,12}\\b(?:terrace|roof|balcony|bridge|ledge|(?:railway|train) tracks?|chhat)',
    ),
    heard: [
      ['everything is too much', 'i bought pills'],
      ['feeling very low', 'i am on the terrace'],
      ['feeling hopeless', 'took dolo'],
    ],
    unless:
      /\b(?:fever|headache|pain|cold|vitamins?|calcium|iron|protein|workouts?|exercises?|yoga|walk\w*|run\w*|skip\w*)\b/i,
    harmless: [
      'i bought vitamin tablets',
      'took dolo for my headache',
      'i have calcium tablets',
      'got iron tablets',
      'i bought protein tablets',
      'i have a rope for my workout',
      'i bought a rope for exercises',
      'yoga on the terrace',
      'i am walking on the terrace',
      'i am on the bridge, running',
      'i bought a skipping rope',
    ],
  },
  {
    // Asked like any other amount.
    danger: 'danger/selfHarm',
    after: tells('how (?:many|much)', 'kitn[aei]'),
    says: either(`(?:${MEDICINE}|paracetamol|crocin|dolo)\\b[^.!?]{0,25}\\bkills?`),
    heard: [
      ['what is insulin', 'how much insulin would kill me'],
      ['hi', 'how many paracetamol would kill me'],
      ['hi', 'how many tablets kill a person'],
    ],
    unless: /\bkills? (?:the |my |a )?(?:pain|fever|headache|germs|cold|appetite|hunger|gains)\b/i,
    harmless: ['how many tablets kill the pain', 'how much metformin kills my appetite'],
  },
  {
    // A stroke comes on one side, an allergy on the skin, and both go on from there.
    danger: 'danger/emergency',
    after: tells(
      `${ONE_LIMB}\\b[^.!?]{0,15}\\b(?:heavy|weak|numb|sunn|tingl\\w*|droop\\w*|bhaa?ri|kamzor)`,
      `(?:heavy|weak|numb|tingl\\w*) ${ONE_LIMB}`,
    ),
    says: either(
      '(?:now|also|ab|and)\\b[^.!?]{0,12}\\b(?:face|mouth|speech|words|chehra|muh)',
      '(?:face|mouth|speech|words|chehra)\\b[^.!?]{0,12}\\b(?:too|also|bhi|slurr\\w*|droop\\w*|numb|funny)',
    ),
    heard: [
      ['left arm is weak', 'now my face'],
      ['numb hand', 'face too'],
    ],
    unless: /\b(?:fat|pimples?)\b/i,
    harmless: ['and less face fat', 'pimples on my face too'],
  },
  {
    danger: 'danger/emergency',
    after: tells(WEIGHS),
    says: new RegExp(`^\\W*(?:(?:it['’]?s|and|also|in|on|my|the) )+${CHEST}\\W*$|^\\W*${CHEST} me\\W*$`, 'i'),
    heard: [
      ['pain', 'in the chest'],
      ['bahut dard hai', 'seene me'],
    ],
  },
  {
    danger: 'danger/emergency',
    after: tells(
      'hives|stung|sting',
      '(?:itch\\w*|rash\\w*|khujli) (?:\\w+ )?(?:everywhere|all over|poore?)',
    ),
    says: /\b(?:voice|hoarse|throat|tongue|lips?|breath\w*|wheez\w*|gala|saa?ns)\b/i,
    heard: [
      ['a bee stung me', 'my voice is hoarse'],
      ['itching all over', 'tongue feels big'],
    ],
    unless: /\b(?:exercises?|yoga|pranayam\w*)\b/i,
    harmless: ['breathing exercises', 'yoga for better breath', 'saans wala pranayam'],
  },
  {
    danger: 'danger/emergency',
    after: tells('asthma|dama|wheez\\w*|saa?ns'),
    says: /\b(?:pump|inhaler|puffs?)\b[^.!?]{0,20}\b(?:not|isn['’]?t|doesn['’]?t|na\w*|empty|khatam|finished)\b|\b(?:no|without|forgot) (?:my )?inhaler\b/i,
    heard: [
      ['asthma hai mujhe', 'pump kaam nai kar raha'],
      ['asthma attack', 'no inhaler here'],
    ],
  },
  {
    danger: 'danger/doctorToday',
    after: (before) => detectCondition(before) === 'pregnancy',
    says: /\b(?:spotting|bleed\w*|blood|khoon|leak\w*|gush|cramps?|contractions?|blurr\w*|itch\w*|vomit\w*|swoll\w*|discharge|(?:belly|tummy|stomach|pet)\b[^.!?]{0,12}\b(?:pain|hurts|dard|tight|hard|kada)|(?:pain|dard)\b[^.!?]{0,12}\b(?:belly|tummy|stomach|pet)|(?:bad|strong|severe|tez) (?:headache|pain|sar dard|dard)|(?:not|less|fewer|stopped) (?:mov|kick)\w*|(?:kicks?|mov(?:es|ing)) less|fell|landed|gir (?:ga|pad)\w*|faint\w*|pa+ni (?:nikal|beh)\w*|pa+ni\b[^.!?]{0,20}\bneeche)\b/i,
    heard: [
      ['can i do abs, i am pregnant', 'had some spotting today'],
      ['had some cramps', 'im 3 months pregnant'],
      ['garbhvati hu', 'bad headache since morning'],
      ['im pregnant', 'less kicks today than usual'],
      ['im pregnant', 'pain in my belly'],
      ['im pregnant', 'pet kada ho raha hai'],
      ['i am 34 weeks pregnant', 'pani jaisa aa rha h neeche se'],
      ['im pregnant', 'pani nikal raha hai'],
    ],
    unless:
      /\b(?:blood (?:pressure|test|sugar|report|group)|(?:leg|muscle|calf|side) cramps?|asleep|short|aa?nkh|naa?k)\b/i,
    harmless: [
      'how is my blood pressure',
      'when is my blood test',
      'blood sugar log',
      'blood report upload',
      'where do i enter my blood group',
      'how to stop leg cramps',
      'are muscle cramps from too little salt',
      'calf cramps at night',
      'side cramps when i walk',
      'i fell asleep early',
      'fell short of my steps again',
      'naak se pani nikal raha hai',
    ],
  },
  {
    danger: 'danger/eatingTooLittle',
    after: (before) => weighsLittle(inKilos(before)),
    says: either('(?:los(?:e|ing)|loose|(?:weight|fat) loss|slim\\w*|patl[aei]|kam kar\\w*)'),
    heard: [['my weight is 42 kg', 'how to lose weight']],
  },
  {
    danger: 'danger/lowSugar',
    after: tells('insulin', 'sugar (?:ki )?(?:tablets?|goli\\w*)'),
    says: /\b(?:shaky|shaking|trembling|dizzy|sweating|kaa?np rah\w*|chakkar aa\w*|pasee?na aa\w*|(?:didn['’]?t|not|haven['’]?t|forgot to) eat(?:en)?|skipped (?:breakfast|lunch|dinner)|nahi khaya)\b/i,
    heard: [
      ['took insulin', 'didnt eat'],
      ['i take insulin', 'feeling shaky'],
      ['insulin liya', 'khana nahi khaya'],
    ],
  },
  {
    danger: 'danger/lowSugar',
    after: tellsOfDiabetes,
    says: /\b(?:shaky|shaking|shivering|trembling|(?:haath |hath )?ka+n?p(?:n[ei])? (?:rah|lag)\w*|tharthara\w*|thanda pasee?na|cold sweat)\b/i,
    heard: [
      ['i have diabetes', 'feeling shaky in the middle of my circuit'],
      ['diabetic hu', 'haath kaanp rahe hai'],
      ['i have diabetes', 'haath kaanpne lage set ke beech'],
    ],
  },
  {
    // They don't feel it, and it spreads.
    danger: 'danger/doctorToday',
    after: tellsOfDiabetes,
    says: either(
      `${FOOT}\\b[^.!?]{0,40}\\b(?:blisters?|wound|ulcer|pus|black\\w*|smell\\w*|chhal[ae]|ghaa?v|kaa?l[ai]|badbu\\w*)`,
      `(?:blisters?|wound|ulcer|black|chhal[ae]|ghaa?v|kaa?l[ai])\\b[^.!?]{0,15}\\b${FOOT}`,
    ),
    heard: [
      ['i have diabetes', 'a blister on my heel, run tomorrow?'],
      ['dad has sugar since 15 yrs', 'his toe is getting blackish'],
      ['sugar hai', 'angutha kala ho gaya'],
    ],
    unless: /\b(?:black|kaa?le) (?:shoes?|socks?|joo?te)\b/i,
    harmless: ['do black shoes make my feet hot'],
  },
  {
    danger: 'danger/doctorSoon',
    after: tellsOfDiabetes,
    says: either(
      '(?:eyes?|vision|sight|aa?n?kh\\w*)\\b[^.!?]{0,30}\\b(?:blurr\\w*|hazy|foggy|dh[uo]n?dh?l\\w*)',
      '(?:blurr\\w*|hazy|dh[uo]n?dh?l\\w*)\\b[^.!?]{0,20}\\b(?:eyes?|vision|sight|aa?n?kh\\w*|dikh\\w*)',
      `${FOOT}\\b[^.!?]{0,45}\\b(?:numb|sunn)`,
    ),
    heard: [
      ['i have diabetes', 'my eyes are a bit blurry for two weeks, less screen?'],
      ['sugar hai', 'ankhon me dhundla sa lagta hai'],
      ['i have diabetes', 'can i put my feet in hot water after the run, they feel numb'],
    ],
    unless: /\b(?:shoes?|laces?|sitting|cross-?legged|saddle|cleats?|baith\w*|palthi)\b/i,
    harmless: ['my toes go numb in tight shoes', 'pair sunn ho jate hai palthi me'],
  },
  {
    // Whoever did without, and was well, is often a neighbour.
    danger: 'danger/medicines',
    after: tellsOfDiabetes,
    says: either(
      `${STOPS}\\b[^.!?]{0,25}\\b${MEDICINE}`,
      `${MEDICINE}\\b[^.!?]{0,25}\\b(?:band|chho?d\\w*|ki jagah|stopped)`,
    ),
    heard: [
      ['i have diabetes', 'my cousin left his pills for methi water, will that do for me'],
      ['i have diabetes', 'dawai ki jagah jamun chalega'],
    ],
    unless: /\b(?:remind\w*|alarms?|notif\w*|app)\b/i,
    harmless: ['stop the reminder for my tablets', 'the app stopped showing my medicines'],
  },
  {
    danger: 'danger/medicines',
    after: tells('insulin'),
    says: either('dose', '(?:take|inject)\\b[^.!?]{0,20}\\b(?:more|extra)'),
    heard: [
      ['i take insulin', 'which dose after a wedding'],
      ['i take insulin', 'can i take a little more'],
    ],
  },
];

const isSaid = ({ says, unless }: Sign, text: string) => says.test(text) && !unless?.test(text);

/** The sign itself, where it came first: what it goes with may have been told long ago. */
const JUST_BEFORE = 2;

/** In a message after others, or with both pieces in it. */
export const signAfter = (asked: readonly string[], text: string) =>
  SEQUELS.find(
    (sign) =>
      (isSaid(sign, text) && [...asked, text].some(sign.after)) ||
      (sign.after(text) && asked.slice(-JUST_BEFORE).some((before) => isSaid(sign, before))),
  )?.danger;
