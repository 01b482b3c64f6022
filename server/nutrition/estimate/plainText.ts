import { withLatinDigits } from '../../../src/lib/typedNumbers';

/** Where one food ends. */
export const BREAK = ';';

/** One way to write what signs say. Their order matters only where it is said. */
const REWRITES: [from: RegExp, to: string | ((...parts: string[]) => string)][] = [
  // "1. roti 2. dal": before the numbers of the list are taken for amounts.
  [/^\s*1[.)]\s*[a-z].*$/s, (list) => list.replace(/(^|[\s,;])\d{1,2}[.)](?=\s*[a-z])/g, ` ${BREAK} `)],
  // When it was eaten, which is no amount.
  [/\b\d{1,2}(?:[:.]\d{2})? ?(?:[ap]\.?m\b\.?|baje\b|o'?clock\b)|\b\d{1,2}:\d{2}\b/g, ' '],
  // "At 11 I had a banana", "dinner at 5 star", "8.30 tea": but 1.30 kg are a weight.
  [/\bat (?:1[0-2]|[1-9])(?:\.\d{2})?\b(?! ?r(?:s|up))(?: star)?/g, ' '],
  [
    /\b(?:[1-9]|1[0-2])\.(?:[03]0|[14]5)\b(?! ?(?:k?g|gms?|kilos?|l|ltr|litres?|ml|cups?|katori|k?cal)\b)/g,
    ' ',
  ],
  [/\bmeal \d\b/g, ` ${BREAK} `],
  [/(\d),(\d{3})(?!\d)/g, '$1$2'],
  // "3 rotis of 40 g"
  [/(?<!\b(?:total|weight|made|prepared|out) )\bof (?=\d+ ?(?:g|gms?|grams?|ml)\b)/g, 'each '],
  // Behind a number it is no chana: "50 gram roasted peanuts", "a 50-gram piece".
  [/(\d)[ -]?gram\b(?! flour)/g, '$1 g'],
  // "150 gm. rice, 100 gm. dal"
  [/((?:^|[,;+&(]|\b(?:and|with|had)) *[\d.]+ ?(?:gr?|gms?|kg|ml|ltr?))\.(?= ?[a-z])/g, '$1'],
  [/\d+ ?%/g, ' '],
  [/(\d)\s*(?:-|–|~)\s*(?=\d)/g, '$1 to '],
  [/(\d) ?[x×*] ?(?=\d)/g, '$1 x '],
  [/(\d)x ?(?=[a-z])/g, '$1 '],
  // What follows is on it.
  [/\b(?:thali|meals|combo|platter)\s*[(:–-]([^)]*,[^)]*)/g, ` ${BREAK} $1 ${BREAK} `],
  [/\bw\/o\b/g, ' without '],
  [/\bw\/ ?/g, ' with '],
  [/\b(?:made|prepared|stuffed) (?:with|from|of|using|out of)\b/g, 'using'],
  [/\b(using (?:ragi|bajra|jowar|wheat))\b(?! (?:flour|atta))/g, '$1 flour'],
  [/\busing (?=flour\b)/g, 'using wheat '],
  [/\balong with\b/g, 'plus'],
  // "Subha" would sound like a sub.
  [/\bsub(?:ha?|he|eh?)\b/g, 'subah'],
  [/\bnhi\b/g, 'nahi'],
  // Without their "ki", which is left out below, they are rice with a roti and rice with dal.
  [/\b(?:chawal|rice) k[aei] (?=roti|papad)/g, 'rice flour '],
  // Nobody counts rice.
  [/((?:^|[,;+&]|\band) *\d) (?:chawal|rice) (?=roti|papad)/g, '$1 rice flour '],
  [/\bbhat ki dal\b/g, 'bhatt dal'],
  // What is stirred in is no other glass.
  [/\b(milk|doodh|dudh)(?: and| aur| ?[+,&])(?= ?(?:bournvita|horlicks|boost|complan)\b)/g, '$1 with '],
  [/\b(?!fat)([a-z]+)[ -]free\b|\b(sugar|oil)less\b/g, 'without $1$2'],
  [/\bdouble (?=oml?[ea]?l?[ea]tt?e?s?\b)/g, '2 egg '],
  [/\bsingle (?=oml?[ea]?l?[ea]tt?e?s?\b)/g, '1 egg '],
  // Its eggs are in it already: "omelette 2 egg", "omelette with 3 eggs".
  [/\b(egg white oml?[ea]?l?[ea]tt?e?s?) (?:of |with |from )?(\d) (?:eggs?|ande|anda)\b/g, '$2 $1'],
  [/\b(?<!white )(oml?[ea]?l?[ea]tt?e?s?) (?:of |with |from )?(\d) (?:eggs?|ande|anda)\b/g, '$2 egg $1'],
  [/(?<=\b(?:egg|anda|ande) (?:curry|bhurji|masala|roast)) (?:of |with )?(\d) (?:eggs?|ande|anda)\b/g, ' $1'],
  // "4 whites 1 yolk"
  [/(\d) white(?:s\b|\b(?! [a-z]))/g, '$1 egg white'],
  [/\b([a-z]+) ke bina\b/g, 'without $1'],
  [/\b(?:whole ?wheat|whole ?grain) (?!bread|flour|atta)/g, ' '],
  [/\b\d+ ?inch(?:es)?\b|\b(?:four|six|seven|eight|ten|twelve) inch(?:es)?\b|\bfoot ?long\b/g, ' '],
  // "Ajmer wali", "subway style"
  [/(?<=[,;] ?)(?:[a-z]+ ){1,2}(?:wala|wali|wale)(?= ?(?:[,;]|$))|\b[a-z]+ style\b/g, ' '],
  // "Double egg chicken roll", "idli batter dosa", "2 eggs, one with yolk"
  [
    /\b(?:double|single) (egg|cheese|chicken) (?=(?:[a-z]+ )?(?:roll|dosa|sandwich|toast|paratha|burger))/g,
    '$1 ',
  ],
  [
    /\b(?:from|in|at|near) puri\b|\b(?:idli|dosa) batter\b(?! (?:bonda|punugulu))|\bwith (?:the )?yolks?\b/g,
    ' ',
  ],
  [/\bunsweetened\b/g, 'without sugar'],
  [/\b(?:skipped|removed|left|threw|not) (?:out )?(?:the )?(?:egg )?(?:yolks?|yellow)\b/g, 'without yolk'],
  [/\b(?:went|going|came|drove) to\b/g, 'at'],
  // "From the tea stall"
  [
    /\b(?:from|at|near|outside|in|by|to) (?:[a-z]+ ){1,3}?(?:shop|stall|kadai|tapri|dukaan|dukan|thela|joint|parlou?r|truck|cart|place|centre|center)\b/g,
    ' ',
  ],
  // "Shared by four of us"
  [
    /\bshared (?:by|between|among) (?:the |us )?(two|three|four|2|3|4)\b[^,;]*/g,
    (_, people) => `ate 1/${{ two: 2, three: 3, four: 4 }[people!] ?? people} `,
  ],
  // "A plate of rice, half of it", "one samosa, half left"
  [
    /(?<!\b(?:ate|eaten|had|left|kept|saved|finished|only|khaya|gave|threw|shared|wasted|skipped) (?:only |about |almost )?)\bhalf (?:of it|left)\b|\bdrank half\b/g,
    'ate half',
  ],
  [/\bshared (?=with|between|among)/g, `ate half ${BREAK} `],
  [/\bshared (?:an? |one |1 |the )?(?=[a-z])/g, 'half '],
  // Before a drink it is no snack.
  [/\bnamkeen (?=sattu|chaas|chhaas|lassi|nimbu|shikanji|mattha|dahi)/g, 'salted '],
  [/\b(1|2|one|two|ek|do|small|big|chota|chhota|bada) bhar\b/g, '$1 bhaar'],
  [/₹ ?\d+|\brs\.? ?\d+/g, ' '],
  // Elsewhere it is a dumpling of dal.
  [/\bbadi (?=katori|vati|wati|bowl|plate|cup|glass|gilas|chammach|roti|chapati)/g, 'big '],
  // In Bengal a bowl, in Rajasthan a bread, of which nobody has but one.
  [/\b(1|one|ek|half|aadhi) bati\b/g, '$1 katori'],
  [/\bice ?cr[a-z]*m(?=s?\b)/g, 'ice cream'],
  [/&/g, ' and '],
  [
    /\bscoops? (?:of )?(vanilla|chocolate|strawberry|mango|pista|kesar pista|belgian chocolate)\b(?! ice)/g,
    'scoop ice cream',
  ],
  // "Cream of mushroom soup" has hardly any.
  [/\bcream of\b/g, 'creamy'],
  // As the food table writes it.
  [/, (dry|raw|uncooked|tinned)\b/g, ' $1'],
  [/=/g, ' total '],
  // What is added or listed is more food; behind a comma it may be a word on the food before.
  [/[+\n•]/g, ` ${BREAK} plus `],
  // A fraction keeps its stroke.
  [/\b(starters?|desserts?|appeti[sz]ers?|drinks) ?:/g, ' '],
  [/[,;:|]|(?<!\d)\/|\/(?!\d)|\.(?!\d)/g, ` ${BREAK} `],
];

/** Of any script, and pictures of food: what isn't understood must still be noticed. */
const WORDS = /\d+\/\d+|\d*\.?\d+|[\p{L}\p{M}][\p{L}\p{M}']*|[\u{1f32d}-\u{1f37f}\u{1f950}-\u{1f96f}]|;/gu;

export const wordsIn = (text: string): string[] => {
  const plain = withLatinDigits(text)
    .toLowerCase()
    // "1½" is "1 1/2".
    .replace(/[¼-¾⅐-⅞]/g, ' $&')
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    // Phones write "I’m".
    .replace(/[‘’]/g, "'")
    .replace(/\u2044/g, '/');
  return (
    REWRITES.reduce((written, [from, to]) => written.replace(from, to as string), plain).match(WORDS) ?? []
  );
};
