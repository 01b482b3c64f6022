import { activeLanguage } from './translate';

/** The Indian scripts by Unicode's names and in its order, each with the languages written in it. */
const LANGUAGES = {
  Devanagari: ['hi', 'mr'],
  Bengali: ['bn'],
  Gurmukhi: ['pa'],
  Gujarati: ['gu'],
  Oriya: ['or'],
  Tamil: ['ta'],
  Telugu: ['te'],
  Kannada: ['kn'],
  Malayalam: ['ml'],
} as const;

export type IndianScript = keyof typeof LANGUAGES;

const SCRIPTS = Object.keys(LANGUAGES) as IndianScript[];
const FIRST_PLACE = 0x0900;
const PLACES_OF_A_SCRIPT = 0x80;
// Without the danda, with which several of them end their sentences.
const INDIAN_LETTER = /[\u0900-\u0963\u0966-\u0d7f]/;

/** The Indian script that a text is written in, if any; Latin words and digits may stand among its letters. */
export const indianScriptOf = (text: string): IndianScript | undefined => {
  const place = text.search(INDIAN_LETTER);
  if (place < 0) return undefined;
  return SCRIPTS[Math.floor((text.charCodeAt(place) - FIRST_PLACE) / PLACES_OF_A_SCRIPT)];
};

/** The code of a text's own language: much of what the server writes is English, whatever the member reads. */
export const languageOf = (text: string, memberReads: string = activeLanguage()): string => {
  const script = indianScriptOf(text);
  if (!script) return 'en';
  const languages: readonly string[] = LANGUAGES[script];
  return languages.find((code) => code === memberReads) ?? languages[0]!;
};
