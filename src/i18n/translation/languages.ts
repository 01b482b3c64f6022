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
    denials: anyOf('नहीं', word('न|ना|मत'), 'बिना', 'बग़ैर', 'अनुपलब्ध'),
  },
  ta: {
    name: 'Tamil',
    letters: '\\u0b80-\\u0bff',
    sentenceEnd: '.',
    hasJoiners: false,
    denials: anyOf('ல்லை', 'இல்ல', 'ில்லா', 'ாது', 'ாத', 'ாமல', 'ாமலே', 'வேண்டாம்', 'இன்றி', 'ின்றி', 'அல்ல', 'யல்ல'),
  },
  te: {
    name: 'Telugu',
    letters: '\\u0c00-\\u0c7f',
    sentenceEnd: '.',
    hasJoiners: true,
    // "లేదా" means "or".
    denials: anyOf(
      'లేదు',
      'లేవు',
      'లేక',
      'లేని',
      'లేము',
      'లేం',
      'లేరు',
      'లేను',
      'కాదు',
      'కావు',
      'కాని',
      'వద్దు',
      'కుండా',
      'కూడదు',
      'రాదు',
      'రావు',
      'దు[.\\s]',
      'దు$',
      'రు[.]?$',
      'ని ',
    ),
  },
  kn: {
    name: 'Kannada',
    letters: '\\u0c80-\\u0cff',
    sentenceEnd: '.',
    hasJoiners: true,
    denials: anyOf('ಲ್ಲ', 'ಬೇಡ', 'ಬಾರದ', 'ಕೂಡದು', 'ಆಗದ', 'ಗದೆ', 'ಯದೆ', 'ಸದೆ', 'ಡದೆ', 'ದದೆ', 'ಸದ ', 'ಡದ ', 'ಯದ '),
  },
  mr: {
    name: 'Marathi',
    letters: DEVANAGARI,
    sentenceEnd: '.',
    hasJoiners: false,
    denials: anyOf('नाह', 'नको', 'नका', 'नस', 'नये', 'नव्ह', word('न|ना'), 'शिवाय', 'विना'),
  },
  bn: {
    name: 'Bengali',
    letters: '\\u0980-\\u09ff',
    sentenceEnd: '।',
    hasJoiners: false,
    denials: anyOf(word('না|নি|নয়|নন|নও'), 'নেই', 'নি(?![\\p{L}\\p{M}])', 'ছাড়া', 'বিনা', 'নাও'),
  },
  gu: {
    name: 'Gujarati',
    letters: '\\u0a80-\\u0aff',
    sentenceEnd: '.',
    hasJoiners: false,
    denials: anyOf('નથી', 'નહીં', 'નહિ', 'નહોત', word('ન|ના'), 'વિના', 'વગર', 'સિવાય'),
  },
  ml: {
    name: 'Malayalam',
    letters: '\\u0d00-\\u0d7f',
    sentenceEnd: '.',
    hasJoiners: true,
    denials: anyOf('ല്ല', 'രുത്', 'ാതെ', 'ാത്ത', 'വേണ്ട', 'ാതി'),
  },
  pa: {
    name: 'Punjabi',
    letters: '\\u0a00-\\u0a7f',
    sentenceEnd: '।',
    hasJoiners: false,
    denials: anyOf('ਨਹੀਂ', word('ਨਾ|ਨ|ਮਤ'), 'ਬਿਨਾਂ', 'ਬਗੈਰ', 'ਬਗ਼ੈਰ'),
  },
};

/** Names of products and studies, as their makers write them. */
export const NAMES = [
  'Health Connect',
  'Apple Health',
  'Google Fit',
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
  ...words('GPS GST ID AI HRV BP CSV PDF QR FAQ UPI RPE RIR AM PM HH MM DD YYYY BMI SpO2 REM HUNT3 WHO FDA'),
]);

/** What may be. */
export const ALLOWED_WORDS = new Set([
  ...KEPT_WORDS,
  ...words('A B C D E F H K L M P R S T W g h m s in lbs VO max CO HR kJ US DE IN PC OS PCOS PCOD'),
]);
