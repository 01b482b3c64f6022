import { existsSync, readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { textsOf } from '../src/i18n/catalogueFaults';
import type { LanguageCode, TextKey } from '../src/i18n/translate';

const fileOf = (language: LanguageCode) => `src/i18n/catalogues/${language}.json`;

/** As members of these journeys read them; any will do. */
export const TRANSLATED = (['ta', 'hi', 'te', 'kn', 'mr', 'bn', 'gu', 'ml', 'pa'] as const).filter(
  (language) => existsSync(fileOf(language)),
);

const catalogue = (language: LanguageCode) =>
  textsOf(JSON.parse(readFileSync(fileOf(language), 'utf8')) as object);

export const textsIn = (language: LanguageCode) => {
  const texts = catalogue(language);
  return (key: TextKey, values: Record<string, string | number> = {}) =>
    (texts.get(key) ?? '').replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name]));
};

/** What the page says or tells a screen reader in English although the language has its own words for it. */
export const leftInEnglish = async (page: Page, language: LanguageCode) => {
  const texts = catalogue(language);
  const english = [...catalogue('en')];
  const kept = new Set(english.filter(([key, text]) => texts.get(key) === text).map(([, text]) => text));
  const translated = new Set(english.map(([, text]) => text).filter((text) => !kept.has(text)));
  const said = await page.evaluate(() => {
    const shown = [...document.querySelectorAll('body *')].filter((node) => node.checkVisibility());
    const own = (node: Element) =>
      [...node.childNodes]
        .map((child) => (child.nodeType === Node.TEXT_NODE ? child.textContent : ''))
        .join('');
    return shown.flatMap((node) => [own(node), node.ariaLabel, node.getAttribute('placeholder')]);
  });
  // Short facts are kept from breaking by other blanks.
  const lines = said.map((line) => line?.replace(/\s/g, ' ').trim() ?? '');
  return [...new Set(lines)].filter((line) => translated.has(line));
};
