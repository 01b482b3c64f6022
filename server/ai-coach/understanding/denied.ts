const either = (...ways: string[]) => `(?:${ways.join('|')})`;

const PART = either(
  'chest|heart|back|knee|joint|muscle|stomach|tummy|head|neck|leg|arm|body|breathing|health',
  'dil|seene|chhati|kamar|ghutne|pet|sa?i?r|saans|pair|haath',
);
/** What harms whoever has it, and nobody who says that they don't. What is wrong by missing, such as sleep or breath, is none. */
const AILMENT = `(?:${PART} (?:me |ka |ki |ke )?)?${either(
  'pains?|painful|dard|aches?|hurts?|hurting|headaches?|discomfort|tight(?:ness)?|pressure|heaviness|palpitations?',
  'problems?|issues?|troubles?|complaints?|symptoms?|tak[al]+[ie]+f|pare?sha+ni|dikkat|samasya',
  'panic(?: attacks?|king)?|ghabrahat|depress(?:ion|ed)|suicidal|sad|lonely',
  'breathless(?:ness)?|out of breath|dizz(?:y|iness)|giddiness|chakkar|faint(?:ed|ing)?|numb(?:ness)?|tingling|weakness|kamzori',
  'swelling|swollen|soo?jan|bleeding|fever|bukhar|vomit(?:ing|ed)?|ulti|nausea|cramps?|rash|itching|khujli',
  'injur(?:y|ies|ed)|chot|fractures?|emergency|danger|sick|ill|(?:illness|disease)(?:es)?|bima+ri?|conditions?|attack',
  'pregn[ae]n?(?:t|cy)|garbhw?v?[aie]*ti|diabet\\w+|high bp|bp|hypertension|asthma\\w*|thyroid|pco[sd]|cancer|epilep\\w+|allerg\\w+',
  `(?:${PART} |sugar |bp |diabetes )?(?:patient|mare+j|mari+z)`,
  'surger(?:y|ies)|operations?|dying|(?<!without (?:my )?)medic(?:ines?|ations?)(?! (?:help|work|since|for|left|from)\\w*)|sugar(?=,? (?:or |and |no |ya |na )*(?:bp|thyroid|pressure|heart|chest)\\b)|mujhe sugar',
)}`;

const NO = either('no|not|without|never|nor|neither', "(?:do|does|did|have|has|had|is|are|am|was)n['’]?t");
const BETWEEN = either(
  'any|an?|the|other|kind of|type of|sign of|signs of|history of|have|had|having|got|get|feel|feeling|felt|even|been|really|at all|or|and|a single|even a bit of',
);
/** It may come back, or was there until then: then it isn't denied. Nor is what helps against it the ailment itself. */
const NOT_ALWAYS = either(
  'like|before|until|till|yesterday|earlier|last|at first|when|while|if|unless|except|now|any ?more|any longer|as (?:bad|strong)|this|so',
  'killers?|relief|tablets?|medicines?|meds|pills?|dawa\\w*|goli\\w*|machine|reading',
);
const BEFORE_IT = `(?<!\\b(?:can(?:no|['’])?t|never|nothing|hardly|barely)\\b[^,.!?;]{0,40})\\b${NO} (?:${BETWEEN} ){0,4}${AILMENT}(?:(?:,? (?:or|and|nor)|,| ?/) ?(?:${either('no', 'any')} )?${AILMENT})*(?: in (?:my |the )?${PART})?(?: at all)?(?:,? nothing(?: at all| else)?| or anything)?\\b(?! ${NOT_ALWAYS}\\b)`;

const NAHI = 'na+h?[ie]+n?|nhi|nhin|nai';
const WITH_IT = either('bilkul|koi|bhi|toh?|mujhe|main?|hai|abhi|kabhi|kuch|wagera|vagera|waisa|aisa');
const IS = either('hu+n?|hoon|hai+n?|h|he|ho|hota|hoti|rah[aie]|rh[aie]|lagt[ai]');
/** "It doesn't get less", or with nothing behind it that tells what it doesn't do. */
const ENDS = `(?: ${IS})+\\b(?!(?: ${IS})* (?:kam|band|theek|thik|khatam|pa)\\b)|(?=\\s*(?:$|[^\\w\\s]|(?:bas|par|pr|lekin|magar|but|aur|and|just|sirf|only|phir|fir|kya|kais[ae]|kaun\\w*|kitn[aei]|bhai|yaar|bro|coach|sir|ji)\\b))`;
const BEHIND_IT = `(?<!\\b(?:ais[ai]|itn[ai]|pehle|tak)\\b[^,.!?;]{0,40})\\b(?:${PART} (?:me|ka|ki|ke) )?(?:koi |kuch )?${AILMENT}(?: ${WITH_IT}){0,3} (?:${NAHI})\\b(?: (?:likh[aie]|bol[aie]|kah[aie])\\b)?(?:${ENDS})`;
/** "Koi dawa nahi": none at all, other than one that wasn't taken. */
const TAKES_NONE = `\\b(?:na )?koi (?:dawa\\w*|goli|medicine|operation|surgery) (?:${NAHI})\\b(?! (?:li|khayi|le|mil|kaam|bach)\\w*)`;

/** What a doctor has looked for and not found. */
const NOT_FOUND =
  '\\b(?:bp|(?:blood )?pressure)\\W+(?:(?:is|hai|only) )?1[0-2]\\d ?(?:/|by|over) ?[67]\\d\\b|\\b(?:ecg|scans?|reports?|tests?|check-?ups?)(?: (?:and|aur|all|sab|is|are|was|were|came|back|bhi|reports?|tests?)){0,5} (?:normal|clear|fine|the+k|thi+k)\\b(?! nahi)(?: hai+n?)?';

const DENIED = new RegExp(`${BEFORE_IT}|${BEHIND_IT}|${TAKES_NONE}|${NOT_FOUND}`, 'gi');

/**
 * "No chest pain", "heart patient nahi hu": English denies before the word, and Hindi behind it. What is left tells what somebody
 * has. A "not" that is the danger itself, such as "not breathing", stays.
 */
export const withoutDenied = (text: string) => text.replace(DENIED, ' ');

export const deniedIn = (text: string) => text.match(DENIED)?.join(' ') ?? '';
