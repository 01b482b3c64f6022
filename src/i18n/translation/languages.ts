import type { LanguageCode } from '../translate';

export type TranslatedLanguage = Exclude<LanguageCode, 'en'>;

export type LanguageRules = {
  name: string;
  /** The letters of its script, as a character class. */
  letters: string;
  sentenceEnd: '.' | '।';
  /** Whether U+200C keeps letters apart that would otherwise melt into one. */
  hasJoiners: boolean;
  /** What a denial can't do without: whole words and endings. */
  denials: RegExp;
};

const DEVANAGARI = '\\u0900-\\u097f';

/** Words of one or two letters are denials only by themselves. */
const word = (letters: string) => `(?<![\\p{L}\\p{M}])(?:${letters})(?![\\p{L}\\p{M}])`;
const anyOf = (...stems: string[]) => new RegExp(stems.join('|'), 'u');

export const languageRules: Record<TranslatedLanguage, LanguageRules> = {
  hi: {
    name: 'Hindi',
    letters: DEVANAGARI,
    sentenceEnd: '।',
    hasJoiners: false,
    denials: anyOf('नहीं', word('न|ना|मत'), 'बिना', 'बग़?ैर', 'अनुपलब्ध'),
  },
  ta: {
    name: 'Tamil',
    letters: '\\u0b80-\\u0bff',
    sentenceEnd: '.',
    hasJoiners: false,
    // Neither "அல்லது" (or) nor "மாதம்" (month) is one.
    denials:
      /ில்லை|ில்லா|இல்ல(?!ம)|(?<!(?<![\p{L}\p{M}])[கத])ாது(?![\p{L}\p{M}])|ாத(?:வர|வை|து|தா|தை|தற|ீ|போ|ப(?![\p{L}\p{M}]))|(?<!(?<![\p{L}\p{M}])[மப])ாத(?![\p{L}\p{M}])|ாமல|ாவிட|மாட்ட[ோாேீ]|வேண்டாம்|[இி]ன்றி|(?:அ|ய)ல்ல(?!து)/u,
  },
  te: {
    name: 'Telugu',
    letters: '\\u0c00-\\u0c7f',
    sentenceEnd: '.',
    hasJoiners: true,
    // "లేదా" (or), "నమోదు" (writing down), "రద్దు" (cancel) and the polite "-ారు" are none.
    denials:
      /(?<!తప్ప)కుండా|(?:లే|కా|రా|పో|కో|తెలీ|[క-హ])ద(?:[ుో](?![\p{L}\p{M}])|న|ంటే)|[\p{L}\p{M}]లేదా|లేదా\?|(?:లే|కా|రా|పో|కో|(?<!సె)[క-హ])వు(?![\p{L}\p{M}])|(?:లే|కో|పో|(?<!ఎ)వ|(?<!గ)ల|[యడపగచనర]|ట్ట)రు(?![\p{L}\p{M}])|(?:లే|కో|[చవ]ేయ|(?<![మలక])ంచ)(?:ను|ము|ం)(?![\p{L}\p{M}])|(?:ంప|మ్మ|ర్చ|చూడ|వాడ|డగ|వ్వ)ం(?![\p{L}\p{M}])|లేక(?=[\p{L}\p{M}])|లేన|(?:లే|రా|(?<!ా)య|డ|వ్వ|ాగ)ని(?:వి|ది|వారు)?(?![\p{L}\p{M}])|[క-హ]న(?:ప్పుడు|ట్టు)|[క-హాో]క(?:పో|ముం)|(?<!వె)[క-హో]కండి|వద్ద(?:ు|న)|(?<=[\p{L}\p{M}]{2})ొద్దు/u,
  },
  kn: {
    name: 'Kannada',
    letters: '\\u0c80-\\u0cff',
    sentenceEnd: '.',
    hasJoiners: true,
    // Not "ಎಲ್ಲ" (all), "ಅಲ್ಲದೆ" (besides), "-ನಲ್ಲಿ" (in), "-ುತ್ತದೆ" (does) or "ಪರದೆ" (screen).
    denials:
      /(?!ಇಲ್ಲವ[ೆೇ])(?:ಇ|ಿ)ಲ್ಲ(?:[ದವ]|(?![\p{L}\p{M}]))|(?:(?<![\p{L}\p{M}])ಅ|(?<=[\p{L}\p{M}])[ಕ-ಫಭ-ಹ])ಲ್ಲ(?:ದ(?!ೆ)|(?![\p{L}\p{M}]))|ಬೇಡ(?!ಿಕ|ು)|[ಕ-ಹ](?<!ುತ್ತ|ಪರ|ಲ್ಲ)ದ(?:ೆ(?:ಯ[ೇೂ]|(?![\p{L}\p{M}]))|ಿದ್ದ|ಿರ|ಂತೆ)|(?:ಮಾಡ|ಸಿಗ|ಬಳಸ|ಿಸ|ಕೊಳ್ಳ|ಬಾರ|ಕೂಡ|ತಿಳಿಯ|ಮುಗಿಯ|[ಲವ]ಾಗ|(?<![\p{L}\p{M}])(?:ಆಗ|ಇರ))ದ|ಸಾಲದು|ಲಾರದ|ರಹಿತ/u,
  },
  mr: {
    name: 'Marathi',
    letters: DEVANAGARI,
    sentenceEnd: '.',
    hasJoiners: false,
    // Not "नाहीतर" (or else), "नकाशा" (map), "प्लॅनसाठी" (for the plan), "त्यांनाही" (them too) or a first "शिवाय" (besides).
    denials:
      /(?<![\p{L}\p{M}])(?:न(?![\p{L}\p{M}])|ना (?=.* ना )|नाही(?!तर|स)|नको|नका(?![\p{L}\p{M}])|नये|नव्ह[ेत]|नस(?:[णतलू]|े[नल]|ा[लव])|बिन(?!धास्त|चूक|ी)|विना(?!श(?!ु)|य|मू))|[\p{L}\p{M}]विना(?![\p{L}\p{M}])|(?<!(?:^|[.:!?] )(?:या|त्या)?)शिवाय|रहित|(?:ई|(?<![सद])े)ना(?![\p{L}\p{M}])/u,
  },
  bn: {
    name: 'Bengali',
    letters: '\\u0980-\\u09ff',
    sentenceEnd: '।',
    hasJoiners: false,
    // Not "আপনি" (you), "এখানেই" (right here), "কি না" (whether), "এছাড়া" (besides) or "শ্বাস ছাড়া" (to breathe out).
    denials:
      /(?<![\p{L}\p{M}])(?:(?<!কি )না(?!(?<=(?:^|[।,:;!?–—] )না) হলে)|নাও|নেই|নয়|নন|নই|নি|বিনা|বারণ|(?<!শ্বাস )ছাড়াই?)(?![\p{L}\p{M}])|(?:(?<=য়|ে|[েোাহ]ন|[ািুেোহ]ই|[\p{L}\p{M}](?!হ)[\p{L}়]ি)নি|হীন)(?![\p{L}\p{M}])|নিষে[ধদ]/u,
  },
  gu: {
    name: 'Gujarati',
    letters: '\\u0a80-\\u0aff',
    sentenceEnd: '.',
    hasJoiners: false,
    // Not "ફોનથી" (by phone), "નહીંતર" (or else), "કે નહીં" (whether), an ending "-ના" (of) or "ના પાડો" (decline).
    denials:
      /(?<![\p{L}\p{M}])(?:નથી|(?<!કે )નહ(?:ી|િ)(?!ં?તર)(?!(?<=(?:^|[.,:;!?–—] )નહ(?:ી|િ))ં? તો )|ન્?હોત|ન(?![\p{L}\p{M}])|(?<![-}”’)\d])ના(?![\p{L}\p{M}]| પાડ)|વગર|વિના(?![મયશ])|મનાઈ|અશક્ય)|(?:[્ાોથ]ય|ીધ)ા સિવાય|હા કે ના/u,
  },
  ml: {
    name: 'Malayalam',
    letters: '\\u0d00-\\u0d7f',
    sentenceEnd: '.',
    hasJoiners: true,
    // Not "അല്ലെങ്കിൽ" (or), "എല്ലാ" (all), "നല്ല" (good), "കാത്തിരിക്കൂ" (wait) or a "വേണ്ട" before a noun (needed).
    denials:
      /(?:(?<![\p{L}\p{M}])ഇ|(?<=[\p{L}\p{M}-][ക-ഹ])ി)ല്ല(?:(?![\p{L}\p{M}])|ാത(?!ാ)|ായ|െ|േ)|(?:(?<![\p{L}\p{M}])അ|(?<=[\p{L}\p{M}-])[ക-ഹ])ല്ല(?:(?![\p{L}\p{M}])|ാത|െന്ന)|(?<=[\p{L}\p{M}-])[ക-ഹ]ല്ലെങ്കി|(?<=[\p{L}\p{M}][ക-ഹ])(?<!എല്ല|(?<![\p{L}\p{M}])വല്ല|മുടങ്ങ|(?:^|[.:!?] )കൂട)ാ(?:ത(?:െ|്ത(?!ി(?!ട))|ിരി|ിരു)|ഞ്ഞ)|(?<!(?<![\p{L}\p{M}])ക)രുത(?:്(?!ത)|െന്ന|േ)|േണ്ട(?:െ(?:ന്ന|ങ്കി)|ാ?(?![\p{L}\p{M}]|\s+(?!എന്ന)[\p{L}{\d]))|രഹിത|(?<![\p{L}\p{M}])(?:വയ്യ|പോരാ?)(?![\p{L}\p{M}])/u,
  },
  pa: {
    name: 'Punjabi',
    letters: '\\u0a00-\\u0a7f',
    sentenceEnd: '।',
    hasJoiners: false,
    // Not "ਨਹੀਂ ਤਾਂ" (or else), a last "ਜਾਂ ਨਹੀਂ" (whether), "ਕੋਈ ਨਾ ਕੋਈ" (some), "ਨਾਂਹ ਕਰੋ" (decline) or a first "ਇਸ ਤੋਂ ਬਿਨਾਂ" (besides).
    denials:
      /(?<![\p{L}\p{M}])(?:ਨਹੀਂ(?!(?<=(?:^|[।,:;!?–—] )ਨਹੀਂ) ਤਾਂ )(?!(?<=(?<!ਹਾਂ )(?:ਜਾਂ|ਕਿ) ਨਹੀਂ)(?:$|[।,?]))|(?<!ਹੈ )ਨਾ(?!(?<=(ਕੋਈ|ਕੁਝ|ਕਦੇ|ਕਿਤੇ|ਕਿਸੇ) ਨਾ) \1)|ਨਾਂਹ(?! ਕ[ਰੀ])|(?<!(?:^|[।:!?] )ਇਸ ਤੋਂ )ਬਿਨਾਂ?|ਬਗ਼?ੈਰ|ਰਹਿਤ|ਮਨ੍ਹਾ|ਵਰਜਿਤ)(?![\p{L}\p{M}])/u,
  },
};

/** Names of products and studies, as their makers write them. */
export const NAMES = [
  'Health Connect',
  'Apple Health',
  'Google Fit',
  'Google Drive',
  'Google Health',
  'Apple Watch',
  'Wear OS',
  'Open Food Facts',
  'Razorpay',
  'Google Authenticator',
  'Play Store',
  'Authy',
  '1Password',
  'WhatsApp',
  'Bluetooth',
  'Google',
  'Android',
  'iPhone',
  'Framingham',
  'NTNU / HUNT',
];

const words = (list: string) => list.split(' ');

/** What is written in Latin letters in every language, wherever the English text has it. */
export const KEPT_WORDS = new Set([
  ...words('Quvera QuverA QUVERA'),
  ...words('kg KG lb cm ft km min kcal mg mcg ml bpm ms mmHg'),
  ...words(
    'GPS GST ID AI HRV BP CSV PDF QR FAQ UPI RPE RIR AM PM HH MM DD YYYY BMI SpO2 REM HIIT HUNT3 WHO FDA',
  ),
]);

/** What may be. */
export const ALLOWED_WORDS = new Set([
  ...KEPT_WORDS,
  ...words('A B C D E F H K L M P R S T W g h m s in lbs VO VO2 max CO HR kJ US DE IN PC OS ZIP PCOS PCOD'),
  // Names of foods and exercises are found in Latin letters only, and so are the examples of what to type.
  ...words('tbsp ghee boiled eggs moong dal paneer bhurji Bench press'),
]);
