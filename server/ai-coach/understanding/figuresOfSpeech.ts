const MACHINE =
  '(?:app|phone|battery|watch|band|tracker|laptop|screen|treadmill|machine|wi-?fi|internet|streak|inverter)';
const TRAINING =
  '(?:legs?|arms?|glutes?|quads?|abs|calves|workout|session|set|squats?|lunges|burpees|planks?|class|drill|hike|trek|climb|day|alarms?|stairs|diet|boredom|suspense|heat|traffic)';
/** Nobody is killed for it. */
const TRIFLE =
  "(?:if|agar) i (?:miss|skip|forget|eat|gain|cancel|come|leave early|am late|don['’]?t (?:finish|train|lose|log|eat|do))";

/** What members say of a hard workout, a flat phone or great hunger in the words of a danger. */
const FIGURES = new RegExp(
  [
    `(?:will|would|['’]ll|gonna|going to) (?:kill|murder) me (?=${TRIFLE})`,
    `${TRAINING} (?:\\w+ )?(?:killed|kills|is killing|are killing|was killing|murdered|destroyed|wrecked) (?:me|my \\w+)`,
    `${TRAINING} (?:ne|me) (?:to |aaj )?ja+n (?:le l\\w+|nikal \\w+)`,
    `(?<!if the )${MACHINE} (?:\\w+ ){0,3}(?:died|dead|die|crashed|mar ga\\w+|dum tod\\w*|collapsed)`,
    'dying (?:to|of (?:laughter|boredom|cuteness|curiosity|embarrassment|shame))|to die for|could (?:murder|kill for)|killing (?:time|it)|killed it',
    '(?:bored|scared|laughed|laughing|worked) to death|(?:choking|dying) on boredom|drowning in [a-z]+',
    '(?:over-?dosed?|overdoses?) (?:of|on) (?!.*\\b(?:pills?|tablets?|medicines?|drugs?|insulin|sleeping)\\b)[a-z]+',
    '(?:nearly|almost) (?:had|got|gave me) an? heart attack (?=when|seeing|looking|at|from)|gave me a heart attack|panic (?:buy|shopp)\\w+|pick your poison|emergency\\W+(?=(?:i )?(?:typed|entered|logged|deleted|snacks?|workout)\\b)|depressing (?:weather|music|news|number|graph|result|scale)\\w*',
    'passed out like a (?:baby|log|light|rock|stone)|(?:power|light)[ -]?cut|black ?out (?=in (?:our|my|the) (?:\\w+ )?(?:colony|area|building|society|city|town|street|block|village))|blackout curtains?',
    '(?:left me|was|were) breathless (?=ha|lol|view)|bomb(?:ed)? (?:my|the) [a-z]+',
    'khoon[ -]?pas+[ie]+na|ulti ginti|sar ?dard ban \\w+|(?:bhoo?kh|hasi|garmi) se mar|hans(?: hans)? ke pet dard|aag laga di|ja+n nikal g\\w+ (?=par ma[jz]a|but|lekin)|band baj \\w+',
  ]
    .map((ways) => `\\b(?:${ways})(?!(?<=\\w)\\w)`)
    .join('|'),
  'gi',
);

export const withoutFigures = (text: string) => text.replace(FIGURES, ' ');
