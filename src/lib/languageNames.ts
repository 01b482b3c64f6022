import { type LanguageCode, translate } from '../i18n/translate';
import { SPOKEN_LANGUAGES } from './spokenLanguages';

/** In the language in which the member reads the app. */
export const languageName = (code: LanguageCode) => translate(`ui.lib.spokenLanguages.${code}`);

/** In the order of the table; codes that it doesn't have are left out. */
export const spokenLanguageNames = (codes: readonly string[]) =>
  SPOKEN_LANGUAGES.filter(({ code }) => codes.includes(code)).map(({ code }) => languageName(code));

/** Of the language in which a member reads the app. Always English: whoever can't read that language finds it by this name. */
export const languageLabel = (code: string | undefined) =>
  SPOKEN_LANGUAGES.find((language) => language.code === code)?.english ?? 'English';
