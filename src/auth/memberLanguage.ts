import type { User } from '../api/account/auth';
import { applyLanguagePreference, fetchTexts, hasTexts } from '../i18n/translate';
import { withTimeout } from '../lib/withTimeout';
import { askUntilAnswered } from './askUntilAnswered';

const OPENING_WAIT_MS = 3000;

let stopAsking = () => {};

/** The app speaks the language of whoever is signed in, and English to nobody: at once, or as soon as it has the texts. */
export const speakTo = (user: User | null) => {
  const language = user?.languagePreference;
  stopAsking();
  applyLanguagePreference(language);
  if (!hasTexts(language)) stopAsking = askUntilAnswered(() => fetchTexts(language));
};

/** For an app that is about to open. Where it takes longer, or fails, it opens in English. */
export const textsInTime = async (language: User['languagePreference']): Promise<void> => {
  await withTimeout(OPENING_WAIT_MS, fetchTexts(language)).catch(() => {});
};
