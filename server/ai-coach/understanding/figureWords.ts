/*
 * How members tell figures, in English, Hindi and short. Each line holds a thing and, behind its colon, the words for it.
 */

/** What stands on each line, as it was before the colon, and a word for it. */
const linesOf = (text: string) =>
  Array.from(text.matchAll(/^(.+?): (.+)$/gm), ([, thing, words]) => [thing!, words!] as const);

/** Right behind one of them, a number is about nothing that is measured below. */
const ANOTHER = String.raw`weigh(?:t|s|ed)?|[wv]ajan|height|aged?|uma?r|i ?['’]?a?m(?! at)|s?he is|main?|protein|carbs|fat|calories|steps|ran|did|day|[lh]dl|cholesterol|triglycerides?|uric acid|creatinine|h(?:a?emoglo)?b|vitamin \w+|tsh|thyroid|variability|hrv|vo2(?: max)?|score|stress|strain|battery|readiness|recovery|reserve|intake|limit|press|target|goal|(?<!after )(?:tablets?|medicines?|goli\w*|dawa\w*|insulin|metformin|(?:paracetamol|crocin|dolo)(?= \d{3}))`;

/** Between a name and its number, where the name may as well speak of something else. */
const IS = String.raw`(?=[ :=-]+(?:(?:is|was|it['’]?s|at|of|about|around|always|only|under|over|above|below|came|level|reading|now|today|ab|aaj|subah|morning|hai|me|mein|k[aei]|mer[ai]|aa?y[aei]) )*\d)`;
const AFTER_FOOD = String.raw`after (?:food|meals?|eating|lunch|dinner|breakfast)|khan[ae] ke(?: \d)?(?: ghante)? baad`;

/**
 * What is measured, from the least to the most that is a reading, and in which units it may be told. Sugar is in mg/dl, oxygen in per
 * cent, a temperature in Fahrenheit (whole degrees Celsius without a fever are rather the weather's), and all time in hours.
 */
export const MEASURES = linesOf(String.raw`
another 0-999 (): (?:${ANOTHER})${IS}
sugar 20-999 (|mmol|mg): sh?ug[ae]r|glucose|glucometer|(?<!\d ?)meter|cgm|dexcom|libre|rbs|fbs|ppbs|mg ?/ ?dl|mmol
sugar 80-600 (): (?:(?<!intermittent )fasting|khali pet|pp|${AFTER_FOOD})${IS}|(?<=\d (?:(?:an?|one|two|[12]) (?:hours?|hrs?|ghant[ae]) )?)(?:fasting|khali pet|pp|${AFTER_FOOD})
hba1c 3-20 (): hb ?a1c|a1c|echbie1si
pressure 100-300 (): pressure|b\.?p\.?|sys(?:tolic)?|upper(?: one| value| number| bp|(?= \d+\W+(?:and )?lower))|u+par ?(?:wal[ai]|ka)|mm ?hg
lowerPressure 30-160 (): lower(?: one| value| number| bp)|(?<=upper \d+\W+(?:and )?)lower|dia(?:stolic)?|n[ie]+che ?(?:wal[ai]|ka)
oxygen 50-100 (): spo ?2|oxygen|o2|saturation|oximeter
pulse 25-250 (): pulse|heart ?(?:rate|beats?)|heart(?= (?:is |at )*\d{2,3}\b)|resting(?= \d)|hr|nabz|nadi|dhadkan|bpm
temperature 91-109 (|degrees?): fever|bukhar|thermometer|(?:my|body|his|her|mera) temp(?:erature)?|(?<=\b(?:sun|dhoop|heat)\b.*)temp(?:erature)?|temp(?:erature)?(?! (?:[a-z]+ ){0,2}[34]\d(?!\.?\d))|(?<=\d\.\d .*)(?:paracetamol|crocin|dolo)|(?<=\d\.\d ?|1\d\d ?)f|(?<=\.\d ?)c
bmi 10-60 (): bmi
awake 1-500 (h.*|gh.*|d.*|n.*): no sleep|without sleep(?:ing)?|(?<!stay )awake|(?:not|\w+n['’]?t) (?:slept|sleep)
unfed 1-500 (h.*|gh.*|d.*|n.*): (?:not|nothing|\w+n['’]?t) (?:eaten|ate|eat)
litres 1-20 (l.*): drank|drunk|drinking|had|pi liya|piya
mealCalories 1-999 (k?cal.*): breakfast|lunch|dinner|snacks?
tablets 1-99 (): medicines?|tablets?|pills?|capsules?|doses|goli(?:ya+n?)?|paracetamol|crocin|dolo|calpol|combiflam|ibuprofen|brufen|disprin|aspirin|saridon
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
after food: (?:after|post)(?: \w+)? (?:food|meal|eating|breakfast|lunch|dinner)|ppbs|pp|khan[ae] ke(?: \d)?(?: ghante)? baad
at once: (?:in|within) (?:an?|one|half an|two|[12]) (?:hours?|hrs?)|in one go|ek saath|[12] ghant[ae] me
`);

/** What holds for a whole message, wherever it stands. One or two tablets may be too many for a child, or with alcohol. */
export const CASES = linesOf(String.raw`
newborn: newborn|(?:days?|weeks?|(?:one|two|three|[1-3]) months?)[ -]old|(?:din|hafte|mahine) k[aei] (?:bach|bet)\w*
pregnant: pregnan\w*|garbhw?v?[aie]*ti|expecting|months along|pet se h\w*|[23]\d ?(?:weeks?|wks?|hafte)(?! (?:ago|old|ke))
taken wrongly: bab(?:y|ies)|child\w*|kids?|toddler|son|daughter|bet[ai]|bachc?h\w*|(?<!\b[2-9]\d ?(?:years?|yrs?) )old|nephew|niece|more|all|mistake\w*|accident\w*|galti|wrong\w*|instead|extra|double|twice|again|another|hourly|every|daily|roz|alcohol|whisk\w+|vodka|rum|beers?|wine|da+ru|sharab
`);

/** From the earliest on. */
export const MOMENTS = linesOf(String.raw`
long ago: (?<!since )(?:last|previous|pichh?le) (?:year|yr|month|saal|mahine)(?! se)|(?:years?|months?) (?:ago|back)|(?:in )?20\d\d|used to
earlier: yesterday|kal|last night|from|pehle|before|earlier|ago|was|were|had|th[aei]
sometime: is|are|am|it['’]?s|hai|phir|fir|still|then|later|after|since|to|se|morning|subah|afternoon|dopahar|evening|shaam|night|raat
now: now|ab|abhi|today|aaj|currently
`);

/** A number behind or before these is an aim, an age or an amount: "what is a good pulse at 30", "pulse after 20 squats". */
export const NO_READING_BEHIND = String.raw`(?:under(?= \d{3})|after|eat|(?:wo)?m[ae]n (?:of|over|under)|(?<!\b(?:is|was|i ?['’]?a?m|now|still|sits|stays|sugar|glucose|oxygen) )at(?= [1-7]\d\b))`;
export const NO_READING_BEFORE = String.raw`(?:k[aei] (?:umar|h)|se kam h|in \d+ ?s)`;
/** In Hindi, "450 k upar" and "450 per hai" are none. */
export const AN_AMOUNT = String.raw`(?:an? (?:day|week|month|kilo|kg|packet)|per(?! (?:hai|h|th[ai]|aa|ga|pahu))|hba1c|(?<=\d)k|g|gms?|grams?|k?cal(?:ories)?|mg(?! ?\/? ?dl)|ml|l|lit(?:re|er)s?|kgs?|kilos?|hours?|hrs?|ghant[ae]|days?|din|nights?|weeks?|hafte|months?|mahine|years?|yrs?|saa?l|min(?:utes?)?|sec(?:onds?)?|[ap]m|baje|times|baar|spoons?|tsp|chamm?ach|rs|rupees|steps|kadam|kms?|(?<=\d)m|met(?:er|re)s?|cms?|watts?|psi|units?|beats?|reps?|sets?|rounds?|squats?|burpees?|lunges?|crunches|jumps?|jumping|skips?|surya|kapalbhati|(?:push|pull|sit)[ -]?ups?)\b`;
