/*
 * How members tell figures, in English, Hindi and short. Each line holds a thing and, behind its colon, words for it; those that only
 * count beside certain others have a line of their own.
 */

/** What stands on each line, as it was before the colon, and a word for it. */
const linesOf = (text: string) =>
  Array.from(text.matchAll(/^(.+?): (.+)$/gm), ([, thing, words]) => [thing!, words!] as const);

/** Numbers that are often told in words. */
export const NUMBERS = linesOf(`
0.5: half an?|half|aa?dha
1: one|ek
2: two|do
3: three|teen|tin
4: four|cha+r
5: five|pa+nch
6: six|chhe
7: seven|saa?t
8: eight|aa?th
9: nine|nau
10: ten|das
12: twelve|ba+rah?
14: fourteen|chaudah?
15: fifteen|pandrah?
20: twenty|bees
30: thirty|tees
`).map(([number, words]) => [Number(number), words] as const);

export const KILOS = 'kgs?|kilos?|kilograms?|pounds?|lbs?';

/** How members tell times, and that something is so each day, week or month. */
export const TIMES = [
  { days: 1, words: 'days?|din|dino', each: 'daily|roz' },
  {
    days: 7,
    words:
      'weeks?|haft[aeo]n?|wks?|weekend|(?:mon|tues|wednes|thurs|fri|satur|sun)day|(?:som|mangal|budh|guru|shukra?|shani|ravi|it)[vw]a+r|jumm[ae]',
    each: 'weekly',
  },
  { days: 14, words: 'fortnights?', each: 'fortnightly' },
  { days: 30, words: 'months?|mahin[aeo]n?', each: 'monthly' },
];

/** Between a name and its number, where the name may as well speak of something else. */
const IS = String.raw`(?=[ :=-]+(?:(?:is|was|it['’]?s|at|of|about|around|always|only|under|over|above|below|came|level|reading|now|today|ab|aaj|subah|morning|hai|me|mein|k[aei]|mer[ai]|aa?y[aei]) )*\d)`;

const OF_SUGAR = String.raw`(?<!intermittent )fasting|khali pet|pp|after (?:food|meals?|eating|lunch|dinner|breakfast)|kha+n[ae] ke(?: \d)?(?: ghante)? baad`;
/** "148 fasting", "148 ok 2 hours after lunch". */
const BEHIND_A_NUMBER = String.raw`(?<=\d (?:(?:ok|normal|hai) )?(?:(?:an?|one|two|[12]) (?:hours?|hrs?|ghant[ae]) )?)`;

/** "Top 122, bottom 80". */
const UPPER = 'upper|u+par|top(?: number)?';
const LOWER = 'lower|n[ie]+che|bottom(?: number)?';
const AND = String.raw`\d+\W+(?:and |aur )?`;

/** "My son has a temperature of 40" tells of no weather. */
const CHILD = '(?:baby|son|daughter|bet[aei]|bachch[ae])';
const THEIR = `\\b(?:i|s?he|my \\w+(?= (?:ha[sd]|is|got)\\b)|${CHILD})(?:['’]?s)?(?: (?:ha[sd]|have|is|running|got|an?|high|k[aio]))*`;

/**
 * What is measured, from the least to the most that is a reading, and in which units it may be told. Sugar is in mg/dl, oxygen in per
 * cent, a temperature in Fahrenheit (whole degrees Celsius without a fever are rather the weather's), and all time in hours. Of
 * several lines the first has the widest range. Right behind a name of another thing, a number is none of the readings below.
 */
export const MEASURES = linesOf(String.raw`
another 0-999 (): (?:weigh(?:t|s|ed)?|[wv]ajan|height|aged?|uma?r|i ?['’]?a?m(?! at)|s?he is|main?)${IS}
another 0-999 (): (?:protein|carbs|fat|calories|intake|limit|target|goal|steps|ran|did|day|press)${IS}
another 0-999 (): (?:[lh]dl|cholesterol|triglycerides?|uric acid|creatinine|h(?:a?emoglo)?b|vitamin \w+|tsh|thyroid)${IS}
another 0-999 (): (?:variability|hrv|vo2(?: max)?|score|stress|strain|battery|readiness|recovery|reserve)${IS}
another 0-999 (): (?<!after )(?:tablets?|medicines?|goli\w*|dawa\w*|insulin|metformin|(?:paracetamol|crocin|dolo)(?= \d{3}))${IS}
sugar 20-999 (|mmol|mg): sh?ug[ae]r(?!.free tablets?)|glucose|glucometer|(?<!\d ?)meter|cgm|dexcom|libre|rbs|fbs|ppbs|mg ?/ ?dl|mmol
sugar 80-600 (): (?:${OF_SUGAR})${IS}
sugar 80-600 (): ${BEHIND_A_NUMBER}(?:${OF_SUGAR})
hba1c 3-20 (): hb ?a1c|a1c|echbie1si
pressure 100-300 (): pressure|b\.?p\.?|sys(?:tolic)?|mm ?hg|upper (?:one|value|number|bp)|u+par ?(?:wal[ai]|ka)
pressure 100-300 (): (?:${UPPER})(?= ${AND}(?:${LOWER}))
lowerPressure 30-160 (): dia(?:stolic)?|lower (?:one|value|number|bp)|n[ie]+che ?(?:wal[ai]|ka)|bottom number
lowerPressure 30-160 (): (?<=(?:${UPPER}) ${AND})(?:${LOWER})
oxygen 50-100 (): spo ?2|oxygen|o2|saturation|oximeter
pulse 25-250 (): pulse|heart ?(?:rate|beats?)|heart(?= (?:is |at )*\d{2,3}\b)|resting(?= \d)(?!.* between)|(?<!\d ?)hr|nabz|nadi|dhadkan|bpm
temperature 91-109 (|degrees?): fever|bukhar|thermometer|(?:(?:my|body|his|her|mera) )?temp(?:erature)?|(?<=\.\d ?|\b1\d\d ?)[fc]
weather 0-150 (|degrees?): temp(?:erature)?(?= (?:[a-z]+ ){0,2}[34]\d(?!\.?\d))(?<!\b(?:sun|dhoop|heat)\b.*|${THEIR} temp(?:erature)?)(?!.*\b(?:shiver\w*|${CHILD} k[ai]\b))
bmi 10-60 (): bmi
awake 1-500 (h.*|gh.*|d.*|n.*): no sleep|without sleep(?:ing)?|(?<!stay )awake|(?:not|\w+n['’]?t) (?:slept|sleep)
unfed 1-500 (h.*|gh.*|d.*|n.*): (?:not|nothing|\w+n['’]?t) (?:eaten|ate|eat)(?! (?!any|food|since|for|in|from|at|the|till|until|yet)[a-z])
fasted 1-500 (h.*|gh.*|d.*|n.*|w.*): (?:no|without|bina) (?:any )?(?:food|eating|kha\w+)|kuch (?:bhi )?(?:na\w*|nhi) kha\w+|khana (?:bilkul )?band
fasted 1-500 (h.*|gh.*|d.*|n.*|w.*): (?:only|just|sirf|bas) (?:on )?(?:water|pa+ni|juice|liquids?)|(?:water|dry|juice|liquid|nirjala?) (?:fast\w*|diet|vrat|upvas)
litres 1-20 (l.*): drank|drunk|drinking|had|pi liya|piya
kilosAWeek 0-50 (|${KILOS}): lo+se|drop|shed|cut|reduce|minus|ghata\w+|utar\w+|target|goal
kilosAWeek 0-50 (${KILOS}): less|lighter|down|off|gone|kam
kilosAWeek 1-50 (): target|goal|category|want|need|reach|get|should be|(?:aa|l[ae]|ja)na|chahiye|tak
otherKilos 0-300 (${KILOS}): adds?|up|gain\w*|badh\w*|lost|dropped|went|sweated
otherKilos 0-300 (${KILOS}): eat\w*|bought|buy\w*|kharid\w*|atta|rice|chawal|paneer|chicken|whey|protein
otherKilos 0-300 (${KILOS}): with|squats?|bench|press|dead ?lifts?|curls?|dumb+ells?|kettlebells?|barbells?|plates?|lift\w*
mealCalories 1-999 (k?cal(?:ories)?): breakfast|lunch|dinner|snacks?
otherCalories 1-999 (k?cal.*): burn\w*|jal\w*|deficit|surplus|extra|sav\w+|cut\w*(?! down from)
calories 1-999 (k?cal(?:orie)?s?): total|food|diet|intake|limit|challenge|keep\w*|eat(?:s|ing)?|having|kha(?:ta|ti|ne|na)?|le rah\w*|p[ea]r? rah\w*
calories 1-999 (k?cal(?:orie)?s?): only|just|sirf|bas|on(?= (?:about )?\d)|(?<=from \d+ )to
tablets 1-99 (): medicines?|tablets?|(?<!\b[12] sleeping )pills?|capsules?|doses|goli(?:ya+n?)?|paracetamol|crocin|dolo|calpol|combiflam|ibuprofen|brufen|disprin|aspirin|saridon
`).map(([thing, words]) => {
  const [, measure = '', least, most, unit] = thing.match(/^(\w+) (\d+)-(\d+) (.+)$/)!;
  return [
    { measure, least: Number(least), most: Number(most), unit: new RegExp(`^${unit}$`, 'i') },
    words,
  ] as const;
});
export type Measured = (typeof MEASURES)[number][0];

export const PEOPLE = linesOf(`
me: my|mine|mer[aie]|mujhe
father: dad|papa|father
mother: mom|mum|mummy|maa|mother
another: wife|hubby|husband|bro|brother|bhai|sis|sister|behen|son|beta|daughter|beti|friend|grandpa|grandma|dada|dadi|nana|nani|uncle|aunty
`).map(([who, words]) => [who, `(?:${words})(?:ji)?(?:['’]?s)?`] as const);

export const STATES = linesOf(String.raw`
in effort: (?:while|when|during|after|between|in|on) (?:\w+ ){0,2}(?:run\w*|jog\w*|walk\w*|train\w*|workouts?|exercis\w*|sets?|gym|hiit|zumba|spin\w*|cardio|cycl\w*|sprint\w*|climb\w*|bike|treadmill|stairs)|max(?:imum)?
at rest: resting(?! between)|at rest|sitting|lying|in bed|doing nothing|idle|asleep|sleeping|baith\w*|lete|aaram|sofa|couch|watching
fasting: fasting|fbs|khali pet|empty stomach|before breakfast
after food: (?:after|post)(?: \w+)? (?:food|meal|eating|breakfast|lunch|dinner)|ppbs|pp|kha+n[ae] ke(?: \d)?(?: ghante)? baad
at once: (?:in|within) (?:an?|one|half an|two|[12]) (?:hours?|hrs?)|in one go|ek saath|[12] ghant[ae] me
`);

/** Of whoever takes insulin, a number with one of them is their sugar, and any other one their age or a time. */
export const SHOWN = linesOf(String.raw`
shown: came|sa(?:ys|id)|readings?|shows?|showing|sensor|machine|check\w*|aa (?:ra?h\w*|gay\w*)|aa?y[ai]|dikha\w*|ho ga\w+
shown: now|ab|abhi|still|already|then|later|at(?= \d)
shown: before (?:an? |my |the )?(?:\w+ )?(?:runs?|rides?|walk|workout|gym|football|match|game|class|swim\w*)|pehle(?= (?:run|gym|walk|workout))
`);

/** What holds for a whole message, wherever it stands. One or two tablets may be too many for a child, or with alcohol. */
export const CASES = linesOf(String.raw`
on insulin: insulin|bolus|basal|premix|(?:on|my) pump|pump user|pen user|(?:\d+|six|eight|ten|twelve) units?(?! of)
on insulin: diabet\w*|t1d?|type ?(?:1|one)|gli(?:mepiride|benclamide|clazide|pizide)
each day: (?:a|per|every|each|whole|pu+re?) ?(?:day|din)|din (?:me|bhar|ka|tak)|(?:whole|pu+ra|poora) (?:week|month|haft\w|mahin\w)
each day: daily|roz|diet|routine|challenge|since|from \d+ to|\d+ (?:days?|din)
with a complaint: dizz\w*|giddi\w*|light ?headed|chakkar|faint\w*|behosh\w*|black(?:s|ed|ing)? out|weak(?:ness)?|kamzori?
with a complaint: headaches?|head (?:is )?(?:hurt|ach|split|pound)\w*|s[ia]r ?(?:me )?(?:dard|phat|fat)|numb(?:ness)?|sunn|tingl\w*|blur\w*|dhundhla
with a complaint: chest (?:is |feels )?(?:pain\w*|tight\w*|heav\w*|pressure|hurt\w*|discomfort)|seen[ae] me|palpitations?|ghabrahat
with a complaint: breathless\w*|short of breath|saans (?:phool|nahi|lene)\w*|vomit\w*|ulti(?:ya+n?)?
vomiting: vomit\w*|ulti(?:ya+n?)?
not awake: (?:not|isn['’]?t|won['’]?t|can['’]?t) (?:be )?(?:wak\w*|respond\w*|open\w*)|unconscious|unresponsive|passed out|behosh\w*
not awake: hosh nahi|uth nahi|utha? nahi|jaag nahi|convuls\w*|fits|whole body shaking|mirgi|daura
newborn: newborn|(?:days?|weeks?|(?:one|two|three|[1-3]) months?)[ -]old|(?:din|hafte|mahine) k[aei] (?:bach|bet)\w*
pregnant: pregnan\w*|garbhw?v?[aie]*ti|expecting|months along|pet se h\w*|[23]\d ?(?:weeks?|wks?|hafte)(?! (?:ago|old|ke))
pregnant: (?:baby born|gave birth|deliver(?:y|ed))(?=.*\b(?:days?|weeks?|din|haft\w+)\b)
taken wrongly: bab(?:y|ies)|child\w*|kids?|toddler|son|daughter|bet[ai]|bachc?h\w*|nephew|niece|(?<!\b[2-9]\d ?(?:years?|yrs?) )old
taken wrongly: more|all|extra|double|twice|again|another|hourly|every|daily|roz|instead|mistake\w*|accident\w*|galti|wrong\w*
taken wrongly: alcohol|whisk\w+|vodka|rum|beers?|wine|da+ru|sharab
`);

/** "Last month 190/120, and today too." */
const STILL_SO = String.raw`.*\b(?:(?:today|now|aaj|abhi?) (?:too|also|bhi|as well)|still)\b`;

/** From the earliest on. */
export const MOMENTS = linesOf(String.raw`
long ago: (?:(?<!since )(?:last|previous|pichh?le) (?:year|yr|month|saal|mahine)(?! se)|(?:years?|months?) (?:ago|back)|(?:in )?20\d\d|used to)(?!${STILL_SO})
earlier: yesterday|first|kal|last night|from|pehle|before|earlier|ago|was|were|had|th[aei]
sometime: is|are|am|it['’]?s|hai|still|after|since|to|se|morning|subah|afternoon|dopahar|evening|shaam|night|raat
afterwards: phir|fir|then|later|to(?= \d)|(?:after|in) (?:\w+ )?(?:an?|some|five|ten|\d+) ?(?:min\w*|hours?|hrs?)|(?:min\w*|ghant\w) (?:me|baad)
now: now|ab|abhi|today|aaj|currently
`);

const anyOf = (text: string) =>
  `(?:${linesOf(text)
    .map(([, words]) => words)
    .join('|')})`;

/** A number behind one of these is no reading: "what is a good pulse at 30", "pulse after 20 squats". */
export const NO_READING_BEHIND = anyOf(String.raw`
an aim: under(?= \d{3})|(?:wo)?m[ae]n (?:of|over|under)
an amount: after|(?<!after )eat(?! \d+ ?k?cal)
an age: (?<!\b(?:is|was|i ?['’]?a?m|now|still|sits|stays|sugar|glucose|oxygen) )at(?= [1-7]\d\b)
`);
/** Nor is one before these. */
export const NO_READING_BEFORE = anyOf(String.raw`
an aim: se kam (?:hon\w+|ho(?! g[ay])|kar\w*|rakh\w*)
an age: (?<=\b[1-7]\d )(?:age|[mf])\b|k[aei] (?:umar|h)
counted for seconds: in \d+ ?s
`);

/** What tells that a number is an amount. In Hindi, "450 k upar" and "450 per hai" are none. */
export const AN_AMOUNT = `${anyOf(String.raw`
each: an? (?:day|week|month|kilo|kg|packet)|per(?! (?:hai|h|th[ai]|aa|ga|pahu))
food: g|gms?|grams?|mg(?! ?\/? ?dl)|ml|l|lit(?:re|er)s?|spoons?|tsp|chamm?ach|units?|k?cal(?:orie)?s?(?: (?:kam|less|more|extra|[zj]ya+da|left))?
weight: ${KILOS}
time: sec(?:onds?)?|min(?:utes?)?|hours?|hrs?(?! \d)|ghant[ae]|days?|din|nights?|weeks?|hafte|months?|mahine|years?|yrs?|saa?l|[ap]m|baje
distance: kms?|(?<=\d)m|m(?= (?:walk|run|sprint|swim|race)\b)|met(?:er|re)s?|cms?|steps|kadam
exercise: times|baar|reps?|sets?|rounds?|squats?|burpees?|lunges?|crunches|jumps?|jumping|skips?|surya|kapalbhati|(?:push|pull|sit)[ -]?ups?
money: rs|rupees
other: (?<=\d)k|watts?|psi|beats?|hba1c|left
`)}\\b`;

/**
 * What never follows the kilos that somebody weighs: "30 kg overweight" and "20 kg dumbbells" tell of others. Many write no commas:
 * in "42 kg too much belly fat" and "42 kg bench 20 kg" they are the weight all the same.
 */
export const NOT_WEIGHED = `(?! ${anyOf(String.raw`
too many: over ?w\w+|(?:over|above) (?:my|what|(?:the )?(?:normal|ideal|goal|target))|[zj]ya+da (?:mot[ai] |ho gay[ai] )?(?:hu+n?|hoon|hai)\b(?! kya)
too many or lost, at the end: (?:over|above|extra|down|too (?:heavy|much))(?=\s*(?:$|[^\w\s]))
too many or lost, before the question: (?:over|above|extra|down)(?= (?:how|what|hu+n?|hoon|hai)\b)
than others or before: (?:heavier|lighter)(?! weights?\b)|more than
on the way: to go|(?:away )?from (?:(?:my|the) )?(?:goal|target|aim|dream|ideal)
lifted: (?:(?:on|of|the|k[aei]|wal[aei]) )*(?:dumb+el|kettlebel|bar\b|barbel|plate|(?:bench|squat|dead ?lift|(?:leg|shoulder|overhead) press)(?![a-z ]*\d))
`)})`;
