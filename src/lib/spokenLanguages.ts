import { type LanguageCode, translate } from '../i18n/translate';

export type LanguageOption = { code: LanguageCode; native: string; english: string };

/** The languages that a professional can speak, and the app too. */
export const SPOKEN_LANGUAGES: readonly LanguageOption[] = [
  { code: 'en', native: 'English', english: 'English' },
  { code: 'hi', native: 'हिन्दी', english: 'Hindi' },
  { code: 'ta', native: 'தமிழ்', english: 'Tamil' },
  { code: 'te', native: 'తెలుగు', english: 'Telugu' },
  { code: 'kn', native: 'ಕನ್ನಡ', english: 'Kannada' },
  { code: 'mr', native: 'मराठी', english: 'Marathi' },
  { code: 'bn', native: 'বাংলা', english: 'Bengali' },
  { code: 'gu', native: 'ગુજરાતી', english: 'Gujarati' },
  { code: 'ml', native: 'മലയാളം', english: 'Malayalam' },
  { code: 'pa', native: 'ਪੰਜਾਬੀ', english: 'Punjabi' },
];

/** In the language in which the member reads the app. */
export const languageName = (code: LanguageCode) => translate(`ui.lib.spokenLanguages.${code}`);

/** In the order of the table; codes that it doesn't have are left out. */
export const spokenLanguageNames = (codes: readonly string[]) =>
  SPOKEN_LANGUAGES.filter(({ code }) => codes.includes(code)).map(({ code }) => languageName(code));

/** Of the language in which a member reads the app. */
export const languageLabel = (code: string | undefined) =>
  languageName(SPOKEN_LANGUAGES.find((language) => language.code === code)?.code ?? 'en');
