import { useEffect } from 'react';
import { activeLanguage } from '../i18n/translate';
import { useTranslate } from '../i18n/useTranslate';

/** A screen reader chooses its voice by what the page says of its language. */
export const PageLanguage = () => {
  useTranslate();
  const language = activeLanguage();
  useEffect(() => {
    document.documentElement.lang = language;
  }, [language]);
  return null;
};
