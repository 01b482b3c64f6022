/** None of them lives, though they faint and die every day … */
const THING =
  '(?:(?:smart)?(?:phone|watch)|mobile|laptop|computer|ipad|tv|remote|screen|charger|battery|tracker|(?:fitness|smart|my|mera) ?band|app|account|wi-?fi|internet|router|website|server|graph|alarm|mixer|blender|grinder|juicer|oven|fridge|(?:air )?cooler|inverter|motor|bulb|speaker|ear(?:phones?|buds|pods)|headphones?|airpods?|shoes?|sneakers|joo?t[aeo]|chappals?|sandals?|leggings|t-?shirts?|zip|streak|motivation|will ?power|wallet|budget|salary|social life|plants?|tulsi|sourdough)';
/** … nor do these, but somebody may have fainted on one. */
const IN_USE =
  '(?:treadmill|elliptical|machine|equipment|(?:bi)?cycle|bike|scoot(?:y|er)|car|gaadi|engine|diet|plan|routine|resolution|yoga mat|dumbbells?)';
const DIES =
  '(?:died|dies|dying|die|dead|(?:gave|given|gives) up(?: on (?:life|me))?|(?:took|breathed) (?:its|his|her) last(?: breath)?|kicked the bucket|(?:ne )?d[ua]m tod\\w*|(?:ne )?(?:aa?khri|last) saa?ns\\w*|mar (?:ga\\w+|ja\\w*|chuk\\w+))';
const FAINTS =
  '(?:faint(?:ed|s|ing)?|pass(?:ed|es) out|black(?:ed|s)? out|collapsed|crashed|chok(?:ed|es|ing)|(?:in|into) (?:a )?coma|(?:had|got|has) a (?:heart attack|stroke|seizure)|committed suicide|ne (?:suicide|khudkushi|aatmahatya)|behosh|shaheed|ko (?:heart attack|daura|lakwa))';
/** Between the two: nobody else who could be meant. */
const MEANWHILE =
  '(?:has|had|is|was|are|were|just|also|too|finally|literally|almost|nearly|suddenly|always|keeps?|completely|totally|went|again|today|yesterday|achanak|aaj|kal|(?:phir|fir)(?: se)?|roz|hamesha|bhi|toh?|hi|ab|ne|(?:pool|pa+ni|baa?rish) me|in the (?:pool|rain)|(?:at |on )?\\d+ ?(?:%|percent)?(?: (?:pe|par|battery))?)';
const POWER_CUT =
  '(?:bijli(?! (?:ka|ke|se))|electricity|power (?:\\w+ )?(?:gone|off|out|cut|back|failure|supply)|inverter|generator|transformer|candle\\w*|torch|mombatti|lights? (?:is |are |also |bhi )*(?:off|out|gone|gayi|nahi))';
const PUNCH =
  '(?:punch\\w*|mukk\\w*)\\b(?! (?:me|us|her|myself)\\b)(?: (?:ma+r\\w*|the|a|my))*(?: ka mann? (?:kar\\w+|hai|hota))?';
const BOXING = '(?:(?:kick ?-?)?boxing|sparring|(?<!like )the bag)';
const TRAINING =
  '(?:legs?|arms?|glutes?|quads?|abs|calves|workout|session|set|squats?|lunges|burpees|planks?|class|drill|hike|trek|climb|day|alarms?|stairs|diet|boredom|suspense|heat|traffic)';
/** Nobody is killed for it. */
const TRIFLE =
  "(?:if|agar) i (?:miss|skip|forget|eat|gain|cancel|come|leave early|am late|don['’]?t (?:finish|train|lose|log|eat|do))";

/** What members say of a hard workout, a flat phone or great hunger in the words of a danger. */
const FIGURES = new RegExp(
  [
    `(?:will|would|['’]ll|gonna|going to) (?:kill|murder) me (?=${TRIFLE})`,
    '(?:agar|if) (?:main?|maine|i) (?:\\w+ ){0,2}(?:snooze|skip|miss)\\w*(?: \\w+){0,7} (?:ma+r|phenk|jaan (?:se|le)|nikal) (?:da+l|de|le)\\w+',
    `${TRAINING} (?:\\w+ )?(?:killed|kills|is killing|are killing|was killing|murdered|destroyed|wrecked) (?:me|my \\w+)`,
    `${TRAINING} (?:ne|me) (?:to |aaj )?ja+n (?:le l\\w+|nikal \\w+)`,
    `(?<!if the )(?:${THING} (?:${MEANWHILE} ){0,4}(?:${DIES}|${FAINTS})|${IN_USE} (?:${MEANWHILE} ){0,4}${DIES})`,
    'dying (?:to|of (?:laughter|boredom|cuteness|curiosity|embarrassment|shame))|to die for|could (?:murder|kill for)|killing (?:time|it)|killed it',
    '(?:bored|scared|laughed|laughing|worked) to death|(?:choking|dying) on boredom|drowning in [a-z]+',
    '(?:over-?dosed?|overdoses?) (?:of|on) (?!.*\\b(?:pills?|tablets?|medicines?|drugs?|insulin|sleeping)\\b)(?=[a-z])',
    '(?:nearly|almost) (?:had|got|gave me) an? heart attack (?=when|seeing|looking|at|from)|gave me a heart attack|panic (?:buy|shopp)\\w+|pick your poison|emergency\\W+(?=(?:i )?(?:typed|entered|logged|deleted|snacks?|workout)\\b)|depressing (?:weather|music|news|number|graph|result|scale)\\w*',
    'passed out (?=(?:of|from) (?:college|school|university)|.{0,20}\\b(?:20\\d\\d )?batch)|passed out like a (?:baby|log|light|rock|stone)|(?:power|light)[ -]?cut|black ?out (?=in (?:our|my|the) (?:\\w+ )?(?:colony|area|building|society|city|town|street|block|village))|blackout curtains?',
    // Whoever boxes does, and it may well be the boss whom they think of.
    `(?:(?!mujh)\\w+ ko )?${PUNCH}(?=.*\\b${BOXING}\\b)|(?<=\\b${BOXING}\\b.*)(?:(?!mujh)\\w+ ko )?${PUNCH}`,
    `black ?outs?(?=.*\\b${POWER_CUT}\\b)|(?<=\\b${POWER_CUT}\\b.*)black ?outs?`,
    '(?:left me|was|were) breathless (?=ha|lol|view)|bomb(?:ed)? (?:my|the) [a-z]+',
    'khoon[ -]?pas+[ie]+na|khoo?n (?:\\w+ )?kha[uo]l\\w*|mar ja+u\\w* (?:par|pr|lekin|magar) (?=.*\\bna+h?[ie]+n?\\b)|ulti ginti|sar ?dard ban \\w+|(?:bhoo?kh|hasi|garmi) se mar|hans(?: hans)? ke pet dard|aag laga di|ja+n nikal g\\w+ (?=par ma[jz]a|but|lekin)|band baj \\w+',
  ]
    .map((ways) => `\\b(?:${ways})(?!(?<=\\w)\\w)`)
    .join('|'),
  'gi',
);

export const withoutFigures = (text: string) => text.replace(FIGURES, ' ');
