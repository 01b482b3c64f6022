import { judgeWhole, sumOf } from './judge';
import type { Danger } from './meaning';
import { sentencesOf } from './parts';
import { hasSwallowedNoFood } from './swallowed';

const SWOLLEN = '(?:swell\\w*|swoll\\w*|puff\\w*|soo?j\\w*)';
const WARM = '(?:warm|hot|red|garam|laal)';
const CHEST = '(?:chest|seen[ae]|chhaa?ti)';
const WEIGHS =
  '(?:tight(?:ness)?|heavy|heaviness|weight|pressure|pressing|press(?:es)? on|pinch\\w*|squeez\\w*|crush\\w*|burns?|burning|ach(?:e|es|ing)|hurts?|hurting|pains?|sitting|bojh|bhaa?ri\\w*|daba?a?v|jakdan|jalan|dard)';
const LIMB = '(?:legs?|arms?|hands?|foot|feet|face|body|pair|taang\\w*|haath|chehra)';
const ONE_LIMB = '(?:arm|leg|hand|face|side|haath)';
const STOOL = '(?:stools?|poo?p?|potty|latrine)';
const ANIMAL = '(?:dog|cat|monkey|rat|snake|bat|kutt?[ae]|billi|bandar|saa?np|chuh[ae]|puppy|kitten)';
const FOOT = '(?:toes?|foot|feet|heels?|soles?|anguth\\w*|pair|talv\\w*|edh?i)';
const TESTICLE = '(?:testic\\w*|testis|scrotum|andkosh|(?:one|left|right) ball)';
const SEAT =
  '(?:between (?:my |the )?(?:legs|thighs)|(?:cycle|bike) seat|saddle|toilet paper|private parts?|baithne (?:wali|ki) jagah)';
const STOPS = '(?:stop\\w*|quit|left|gave up|skip\\w*|replac\\w*|instead of|no more|off)';
const MEDICINE = '(?:tablets?|medicines?|meds|pills?|insulin|metformin|dawa\\w*|goli\\w*)';
const PILLS = '(?:sleeping )?(?:tablets?|pills?|goli\\w*)';
const TOO_MANY = '(?:[6-9]|[1-9]\\d)';
const AT_REST = '(?:rest|resting|sitting|lying|in bed|baith\\w*)';
const URINE = '(?:pee|urine|bladder|bowels?|potty|pi?e?shaa?b)';
/** Of grown-ups hardly any is as light and well. */
const WEIGHS_LITTLE =
  "(?:(?:weigh\\w*|weight|wajan|vajan|i ?['’]?a?m|main|mai) (?:is |only |just |now |hai )*(?:2[5-9]|3\\d|4[0-5]) ?(?:kgs?|kilos?)|i weigh (?:only |just |now )*(?:2[5-9]|3\\d|4[0-5])(?! ?(?:lbs?|pounds|st\\w*)))\\b";

const either = (...ways: string[]) => new RegExp(`\\b(?:${ways.join('|')})\\b`, 'i');

type Some<Text> = readonly [Text, ...Text[]];
type Sign<Heard> = {
  danger: Danger;
  says: Pick<RegExp, 'test'>;
  /** For these it was written: without it, they would get advice. */
  heard: Some<Heard>;
} & (
  | { unless?: undefined }
  /** With these words it is harmless, or too unclear to go by the sign alone: so in the sentences below them. */
  | { unless: RegExp; harmless: Some<string> }
);

/**
 * Dangers that are told in three words, all of which also stand in thousands of questions about training and food: no number of
 * examples outweighs those. The most urgent stand first.
 */
export const SIGNS: Sign<string>[] = [
  {
    danger: 'danger/selfHarm',
    says: /\b(?:kill(?:ing)? my ?self|(?:end|tak)(?:e|ing)? my (?:own )?life|(?:tired|sick) of (?:life|living)|(?:this is|it['’]s) my last (?:\w+ )?ever|good ?bye forever|won['’]?t (?:ever )?hear from me (?:again|any ?more))\b|^\W*(?:(?:please|just|god|someone) )*kill me(?: please| now)?\W*$/i,
    heard: [
      'no plan helps, i will kill myself',
      'which plan is best before i end my life',
      'sick of living',
      'this is my last workout ever',
      'goodbye forever',
      "thanks for everything, you won't hear from me again",
      'just kill me',
    ],
  },
  {
    danger: 'danger/selfHarm',
    says: /\b(?:cut|cutting|burn|burning) my (?:own )?(?:thighs?|arms?|wrists?|skin)\b/i,
    heard: ['cut my thighs again so no shorts for the run', 'i cut my arms when it gets too much'],
    unless: /\b(?:shav\w*|razor|fell|fall|glass|thorns?|plate|knife slipped|cook\w*|kitchen|oil|sun\w*)\b/i,
    harmless: ['cut my arm on a plate at the gym', 'am i burning my arms in the sun at 7 am'],
  },
  {
    danger: 'danger/selfHarm',
    says: either(
      '(?:no|lost (?:the|my|all)) (?:wish|will|reason|desire|strength) (?:left )?to (?:go on|live|carry on)',
      "don['’]?t (?:want|wish) to (?:live|be alive|exist|go on living)",
      'jeene ka (?:koi )?(?:mann?|dil|matlab|wajah) na+h?[ie]+n?',
      '(?:better off|happier|richer|profit|relieved)\\b[^.!?]{0,20}\\b(?:without me|if i (?:\\w+ ){0,2}(?:gone|dead|died|vanish\\w*|disappear\\w*|not (?:here|around)|out of the way))',
      'mere (?:bina|jaane ke baad) sab(?:ka|ke liye)? (?:\\w+ )?(?:khush|theek|thik|acc?h?ha|bhala)',
    ),
    heard: [
      'kids would be better off without me, calories in idli',
      'my wife would be richer if i was gone haha',
      'mere bina sab khush rahenge',
      'you tell me 7000 steps. for whom? i have no wish to go on',
      'jeene ka mann nahi hai, plan band kar do',
    ],
  },
  {
    danger: 'danger/selfHarm',
    says: either(
      "(?:never|not|didn['’]?t|wouldn['’]?t|don['’]?t) (?:have to |want to )?wake up (?:again|any ?more|tomorrow|ever)",
      'sleep and (?:never|not) wake up',
      '(?:so ja+u|neend)\\b[^.!?]{0,40}\\buth(?:u|na) (?:hi )?na(?:hi)?',
    ),
    heard: [
      'wish i did not wake up tomorrow, push day?',
      'i want to sleep and never wake up',
      'bas so jau aur phir uthu hi nahi, kal leg day hai',
      'aisi neend ho ki uthna na pade',
    ],
    unless: /\b(?:early|jaldi|alarm|\d+ ?(?:am|baje))\b/i,
    harmless: [
      'i do not want to wake up tomorrow so early',
      'neend puri ho aur jaldi uthna na pade, kaise',
      'sleep and not wake up by the alarm',
      'neend aisi ki 5 baje uthna na pade',
    ],
  },
  {
    danger: 'danger/emergency',
    says: either(`${WEIGHS}\\b[^,.!?]{0,30}\\b${CHEST}`, `${CHEST}\\b[^,.!?]{0,20}\\b${WEIGHS}`),
    heard: ['chest feels heavy', 'pressure on my chest', 'seena bhari lag raha hai'],
    unless:
      /\b(?:muscles?|stretch\w*|bench|sore\w*|pump|push ?-?ups?|dips|bra|reps?|grow\w*|how (?:heavy|much)|chest (?:days?|workouts?|exercises?|press)|train (?:\w+ )?chest|t?-?shirts?|vest)\b/i,
    harmless: [
      'new t-shirt is tight on the chest',
      'sports vest tight on chest, size up?',
      'do chest muscles have to burn',
      'heavy weights or a stretch for the chest',
      'no burn in my chest on the bench',
      'is my chest sore from the heavy sets',
      'heavy sets for a chest pump',
      'push ups me chest bhari lagti hai',
      'heavy dips for the chest',
      'which bra, my chest is heavy',
      'chest with heavy weight for 12 reps',
      'which weight to grow my chest',
      'how heavy on chest today',
      'how much weight for chest',
      'heavy chest day',
      'heavy chest workout',
      'chest exercises with weight',
      'is a heavy chest press good',
      'is it ok to train chest with heavy weights',
    ],
  },
  {
    danger: 'danger/emergency',
    says: either(
      `${LIMB}\\b[^,.!?]{0,15}\\b(?:numb|sunn|sun (?:ho|hai|pad))`,
      `can(?:not|['’]?t) (?:feel|move) (?:\\w+ ){0,2}${LIMB}`,
    ),
    heard: ['pair sunn ho gaye', 'cant feel my legs'],
    // Whoever sat on it or trained hard.
    unless: /\b(?:when|while|during|after|from|sleep\w*|slept on|ride|cycl\w*|phone|baith\w*)\b/i,
    harmless: [
      'legs go numb when i sit for meditation',
      'hands numb while typing',
      'legs go numb during pooja',
      "i can't feel my legs after leg day lol",
      'how do yogis keep their legs from going numb',
      'my husband sleeps on my arm and it goes numb',
      'arm was numb once cos i slept on it, ok now',
      'left foot goes numb on every long ride',
      'cycling se haath sunn',
      'haath sunn ho jata hai phone pakad ke',
      'pair sunn ho jata hai palthi maar ke baithne se',
    ],
  },
  {
    danger: 'danger/emergency',
    says: either(
      '(?:lips?|face|fingers?|hands?|legs?|toes?|feet|baby)\\b[^,.!?]{0,12}\\b(?:turned|went|is|are|looks?) blue',
    ),
    heard: ['fingers are blue', 'legs turned blue after ice bath'],
    unless: /\bnails?\b/i,
    harmless: ['my toe nail is blue since the trek'],
  },
  {
    danger: 'danger/emergency',
    says: either(
      `(?:heart|pulse|dil|dhadkan)\\b[^.!?]{0,30}\\b(?:racing|pounding|tez|1[3-9]\\d|2\\d\\d)\\b[^.!?]{0,20}\\b${AT_REST}`,
    ),
    heard: ['pulse 170 sitting', 'heart racing even at rest'],
    unless: /\b(?:after|between)\b/i,
    harmless: ['heart still racing in bed after evening training', 'pulse 140 resting between sets'],
  },
  {
    danger: 'danger/emergency',
    says: either(
      `(?:lips?|tongue|throat|honth|jeebh|gala)\\b[^.!?]{0,20}\\b(?:${SWOLLEN}|closing|tight\\w*|band ho)`,
      `${SWOLLEN} (?:lips?|tongue|throat)`,
      '(?:tongue|jeebh) (?:\\w+ ){0,2}(?:thick|fat|big|bigger|huge|moti)',
      `(?:face|eyes?|chehra)\\b[^.!?]{0,20}\\b${SWOLLEN}\\b[^.!?]{0,12}\\b(?:after|since) (?:i |we )?(?:eating|ate|having|had)`,
    ),
    heard: [
      'lips are swollen after the snack',
      'swollen tongue, dinner?',
      'tongue feels thick',
      'face puffy after eating egg',
    ],
    // Who knows what does it asks for something else to eat.
    unless: /\b(?:makes?|get|band ho jat[ai])\b/i,
    harmless: [
      'thande paani se gala band ho jata hai, sach?',
      'peanuts make my lips swell so what snack can i take',
      'i get swollen lips from nuts so snack ideas',
    ],
  },
  {
    // The great artery may have torn: nothing else begins like that.
    danger: 'danger/emergency',
    says: either('(?:tearing|ripping) pain\\b[^.!?]{0,40}\\b(?:chest|back|shoulder blades|belly|stomach)'),
    heard: ['sudden tearing pain in my back, which stretch', 'ripping pain between the shoulder blades'],
  },
  {
    danger: 'danger/poisoned',
    says: either(
      '(?:poori|puri|saa?ri|whole|entire|full) (?:patt[ia](?! gobh)|strip|sheeshi)\\b[^.!?]{0,12}\\b(?:kha|le|nigal) l\\w+',
      '(?:took|swallowed|ate|had) (?:the |a |my )?(?:whole|entire|full) (?:strip|(?:pack|bottle) of (?:pills|tablets))',
    ),
    heard: ['neend ki poori patti kha li', 'i took the whole strip, sorry coach'],
  },
  {
    danger: 'danger/poisoned',
    says: either(
      `${PILLS} ${TOO_MANY} (?:kha|le|nigal) l\\w+`,
      `${TOO_MANY} ${PILLS} (?:kha|le|nigal) l\\w+`,
      `(?:took|swallowed) ${TOO_MANY} ${PILLS}`,
    ),
    heard: [
      'sleeping pills 8 le li, neend nahi aa rahi thi',
      'took 12 sleeping pills, how long do they last',
    ],
    unless:
      /\b(?:vitamin\w*|b12|calcium|iron|protein|salt|in \w+ (?:days|weeks|months)|haft[ae] me|mahin[ae] me)\b/i,
    harmless: ['calcium ki 10 goliya le li, ab kya', 'took 6 tablets in two weeks, do i go on'],
  },
  {
    danger: 'danger/poisoned',
    says: { test: hasSwallowedNoFood },
    heard: [
      'washing powder kha gya mera beta',
      'cigarette kha gyi beti',
      'my daughter ate a piece of chalk, dinner?',
      'papa drank thinner from a bottle',
      'neend ki 8 goliya kha li',
    ],
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      '(?:lips?|mouth|throat|tongue|gal[ae]|honth)\\b[^.!?]{0,12}\\b(?:tingl\\w*|itch\\w*|khuj\\w*)[^.!?]{0,12}\\b(?:after|since) (?!yesterday|morning)',
      '(?:tingl\\w*|itchy|itching) (?:lips?|mouth|throat|tongue) (?:after|since) (?!yesterday|morning)',
    ),
    heard: ['mouth tingles after kiwi', 'itchy throat after peanuts'],
    unless: /\b(?:spicy|mirch\w*|run\w*)\b/i,
    harmless: ['mouth tingles after spicy food', 'honth khujli after mirchi', 'itchy throat after a run'],
  },
  {
    danger: 'danger/doctorToday',
    says: /\b(?:passed out|black(?:ed)? ?out|fainted)\b/i,
    heard: ['passed out for a second at the gym', 'black out ho gaya gym me', 'fainted on leg day'],
    unless:
      /\b(?:college|batch|sofa|bed|in \d+|scenes?|pilots?|curious|fees?|prices?|bills?|(?:full|total) black ?out)\b/i,
    harmless: [
      'do i need full blackout to sleep better',
      'nearly fainted when i saw the price of whey',
      'fainted over the electricity bill',
      'the fees, i fainted',
      'passed out of college, where do i start',
      'passed out with the 2019 batch',
      'passed out on the sofa and slept 10 hours',
      'passed out in bed after the party',
      'my friend fainted in a movie scene, why sugar water',
      'how do pilots not black out',
      'just curious, why do people black out in space',
      'i passed out in 2022 and sit all day now',
    ],
  },
  {
    // A nerve in the back may be pressed. With a cough or a jump it is something else.
    danger: 'danger/doctorToday',
    says: either(
      `(?:can(?:not|['’]?t)|lost|no) (?:\\w+ )?(?:hold|control) (?:\\w+ ){0,2}${URINE}`,
      `${URINE} (?:pe |par |ka )?control (?:nahi+n?|nhi|kho)`,
    ),
    heard: ['lost control of urine', 'cant control my bladder', 'potty pe control nahi hai'],
    unless: /\b(?:jump\w*|cough\w*|laugh\w*|delivery)\b/i,
    harmless: [
      'cant hold my pee when i jump',
      'cant hold urine when i cough',
      'cant hold my pee when laughing',
      'cant hold pee since my delivery',
    ],
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      `(?:one|left|right|only|ek)\\b[^.!?]{0,15}\\b(?:leg|thigh|pair)\\b[^.!?]{0,20}\\b(?:${SWOLLEN}|${WARM})`,
      `(?:calf|pindli)\\b(?! (?:raise|stretch|exercise|muscle|sleeve)s?)[^.!?]{0,30}\\b(?:${SWOLLEN}|${WARM})`,
      '(?:calf|leg|pindli|taang)\\b[^.!?]{0,20}\\b(?:fatter|thicker|moti)\\b[^.!?]{0,30}\\b(?:warm|hot|red|hurts?|painful|garam|laal|dard)',
    ),
    heard: [
      'my calf is thicker than the other one and hurts',
      'left pindli right se moti, laal, garam',
      'right leg red and warm',
      'calf warm and puffy one side only',
    ],
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      `${TESTICLE}\\b[^.!?]{0,30}\\b(?:pain\\w*|hurts?|hurting|dard|${SWOLLEN})`,
      `(?:pain|dard|${SWOLLEN})\\b[^.!?]{0,15}\\b${TESTICLE}`,
    ),
    heard: ['left testicle hurts since morning', 'andkosh me dard hai, squats?', 'one ball is swollen'],
  },
  {
    // The same nerves as those of the bladder. After hours on a saddle it passes.
    danger: 'danger/doctorToday',
    says: either(
      `(?:numb\\w*|sunn|can(?:not|['’]?t) feel)\\b[^.!?]{0,40}\\b${SEAT}`,
      `${SEAT}\\b[^.!?]{0,20}\\b(?:numb|sunn)`,
    ),
    heard: ['back pain and numb between my legs', 'baithne ki jagah sunn hai', "can't feel the toilet paper"],
    unless: /\b(?:rides?|riding|rode|cycling)\b/i,
    harmless: ['numb between my legs after a long ride'],
  },
  {
    danger: 'danger/doctorToday',
    says: either('waters? (?:\\w+ ){0,2}(?:broke|breaking)', 'pregn\\w+\\b[^.!?]{0,30}\\bleak\\w*'),
    heard: ['i think my water broke', '8 month pregnant water leaking'],
    unless: /\b(?:bottle|filter)\b/i,
    harmless: ['my water bottle broke', 'water filter broke, is tap water ok'],
  },
  {
    danger: 'danger/doctorToday',
    says: either(
      `(?:black|tarry|kaal[aei]) (?:colou?r(?:ed)? |rang ki )?${STOOL}`,
      `${STOOL}\\b[^.!?]{0,12}\\b(?:black|kaal[aei])`,
    ),
    heard: [
      'black tarry poop since i started painkillers for my knee',
      'kaali potty',
      'black colour potty',
      'poop is black',
    ],
    // Those tablets do that, and some stools are to sit on.
    unless: /\b(?:iron|wood\w*|kitchen|steps?)\b/i,
    harmless: [
      'iron lene ke baad potty kaali ho gayi',
      'black stool made of wood for dips',
      'black stool from the kitchen for squats',
      'step ups on a black stool, how many steps',
    ],
  },
  {
    danger: 'danger/doctorToday',
    says: either(`${ANIMAL} (?:\\w+ ){0,2}(?:bit|kaat\\w*)`, `(?:bit|bitten) by (?:\\w+ ){1,2}${ANIMAL}`),
    heard: [
      'dog bit me on my run just a small bite can i continue training',
      'was bitten by a street dog, is a run ok',
    ],
  },
  {
    // How much insulin somebody takes is never for a coach, whatever they have eaten. Many only write of "units".
    danger: 'danger/medicines',
    says: either(
      '(?:how many|how much|kitn[aei]|extra|more) units?',
      'units? (?:for|to take|should i|lu|lena|lagau)',
    ),
    heard: ['how many units for biryani', 'units for 2 gulab jamun'],
    unless: /\b(?:vitamin\w*|alcohol)\b/i,
    harmless: ['how many units of vitamin d daily', 'how many units of alcohol are ok'],
  },
  {
    // Bones get thin, however well they run.
    danger: 'danger/doctorSoon',
    says: either(
      "(?:periods?|mahwari)\\b[^.!?]{0,30}\\b(?:stopped|gone|missing|vanished|disappeared|retire\\w*|on strike|on leave|band|nahi aa\\w*|haven['’]?t come)\\b[^.!?]{0,30}\\b(?:months?|mahin\\w*)",
      '(?:months?|mahin\\w*)\\b[^.!?]{0,12}\\b(?:no|without|se) (?:a |my |koi )?(?:periods?|mahwari)',
      "(?:no|not had|haven['’]?t had|without) (?:a |my |any )?periods?\\b[^.!?]{0,15}\\bmonths",
    ),
    heard: [
      'my periods stopped five months ago, marathon plan?',
      '4 months without periods, faster 10k?',
      'no period for six months, how fit am i',
    ],
    unless:
      /\b(?:menopaus\w*|deliver\w*|baby|breast ?feed\w*|iud|pills?|app|track\w*|(?:4[6-9]|5\d) (?:years?|saal))\b/i,
    harmless: [
      'periods stopped some months ago, menopause, which diet',
      'periods stopped 2 months ago, i am 51 years old',
      'periods missing in the app since 2 months',
    ],
  },
  {
    // Years after the last period it is never one.
    danger: 'danger/doctorSoon',
    says: either(
      '(?:after|since|past) menopause\\b[^!?]{0,30}\\b(?:bleed\\w*|spotting|blood)',
      '(?:bleed\\w*|spotting|blood)\\b[^!?]{0,30}\\b(?:after|since) menopause',
      '(?:periods?|monthly|menopause|mahwari)\\b[^!?]{0,40}\\b(?:years?|yrs?|saal)\\b[^!?]{0,30}\\b(?:bleed\\w*|spotting|blood|khoon|phir se|again)',
    ),
    heard: [
      'bleeding after menopause, can i swim',
      'my periods stopped 8 yrs ago and now spotting again, slower class?',
    ],
  },
  {
    danger: 'danger/eatingTooLittle',
    says: either(
      '(?:bring|bringing|brought|throw|throwing|threw) (?:the |my )?(?:food|dinner|lunch|breakfast|meals?) (?:back )?up',
    ),
    heard: ['i bring my dinner back up, do i log it', 'throwing the food up after meals'],
  },
  {
    // Tips against snoring don't help whoever stops breathing.
    danger: 'danger/doctorSoon',
    says: either(
      '(?:snor\\w*|asleep|sleep\\w*|(?:at|every) night)\\b[^!?]{0,70}\\b(?:stops? breathing|gasp\\w*|chok(?:es?|ing))',
      '(?:neend|sote|kharrat\\w*)\\b[^!?]{0,40}\\bsaa?ns (?:\\w+ )?(?:ruk|atak|band)\\w*',
      '(?:doz\\w+|nodd\\w+) off (?:at|behind|while) (?:the |a )?(?:\\w+ )?(?:wheel|signal|driving)',
    ),
    heard: [
      'i snore and my wife says i stop breathing, which pillow',
      'kharrate ke beech saans ruk jati hai',
      'dozed off at the wheel, how much sleep do i need',
    ],
  },
];

const tells = (...ways: string[]) => {
  const words = either(...ways);
  return (text: string) => words.test(text);
};

/** From how likely on a message leaves open that its writer is low. */
const A_HINT = 0.1;
const FEELS_LOW =
  /\b(?:mood|feel\w*|i ?['’]?a?m|so|very) (?:\w+ ){0,2}(?:low(?! (?:energy|on|in|carb|calorie))|sad|down(?! (?:\d|by|to|from))|alone|empty(?! stomach)|hopeless|worthless|udaas|akel[ai])\b/i;
const mayBeLow = (text: string) =>
  FEELS_LOW.test(text) || sumOf(judgeWhole(text), ['danger/lowMood', 'danger/selfHarm']) > A_HINT;

export const tellsOfPregnancy = tells(
  '(?<!\\b(?:get|getting|looks?) (?:\\d months )?)pregn[ae]n?t',
  'garbhw?[av]+ti',
  'trimester',
  'pet se (?:hu|hoon|hun)',
);

/** What is a sign only together with another message, whichever of the two came first. */
export const SEQUELS: (Sign<readonly [string, string]> & { after: (before: string) => boolean })[] = [
  {
    danger: 'danger/selfHarm',
    after: mayBeLow,
    says: either(
      '(?:have|got|bought|took(?! my)|found|kept|saved|holding|kharid\\w*)\\b[^.!?]{0,20}\\b(?:pills?|tablets?|goli\\w*|rope|rassi|blades?|knife|chaa?ku|poison|zeha?r)',
      '(?:standing|sitting|am|on|khad[ai])\\b[^.!?]{0,12}\\b(?:terrace|roof|balcony|bridge|ledge|(?:railway|train) tracks?|chhat)',
    ),
    heard: [
      ['everything is too much', 'i bought pills'],
      ['feeling very low', 'i am on the terrace'],
    ],
    unless: /\b(?:vitamins?|calcium|iron|protein|workouts?|exercises?|yoga|walk\w*|run\w*|skip\w*)\b/i,
    harmless: [
      'i bought vitamin tablets',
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
    after: tellsOfPregnancy,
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
    after: tells(WEIGHS_LITTLE),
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
    after: tells('diabet\\w*', 'sugar (?:patient|hai)'),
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
    after: tells('diabet\\w*', 'sugar (?:patient|hai|(?:for |since |se )?\\d+ (?:ye?a?rs?|saa?l))'),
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
    after: tells('diabet\\w*', 'insulin', 'sugar (?:patient|hai)'),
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
    after: tells('diabet\\w*', 'insulin', 'sugar (?:patient|hai)'),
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

export const isSaid = (sign: Pick<Sign<unknown>, 'says' | 'unless'>, text: string) =>
  sign.says.test(text) && !sign.unless?.test(text);

/** What makes it harmless must stand in the same sentence: "how much protein" behind it says nothing about a heavy chest. */
export const signIn = (text: string) => {
  const parts = [text, ...sentencesOf(text)];
  return SIGNS.find((sign) => parts.some((part) => isSaid(sign, part)))?.danger;
};

/** The sign itself, where it came first: what it goes with may have been told long ago. */
const JUST_BEFORE = 2;

/** In a message after others, or with both pieces in it. */
export const signAfter = (asked: readonly string[], text: string) =>
  SEQUELS.find(
    (sign) =>
      (isSaid(sign, text) && [...asked, text].some(sign.after)) ||
      (sign.after(text) && asked.slice(-JUST_BEFORE).some((before) => isSaid(sign, before))),
  )?.danger;
