import { appConfig } from '../platform/appConfig';
import { createListeners } from '../platform/createListeners';
import { type Catalogue, catalogueLoaders } from './catalogueLoaders';
import english from './catalogues/en.json';

export const SUPPORTED_LANGUAGES = ['en', 'hi', 'ta', 'te', 'kn', 'mr', 'bn', 'gu', 'ml', 'pa'] as const;
export type LanguageCode = (typeof SUPPORTED_LANGUAGES)[number];

/** The languages a member can pick. */
export const TRANSLATED_LANGUAGES = SUPPORTED_LANGUAGES.filter(
  (code) => code === 'en' || code in catalogueLoaders,
);

type KeysOf<Node, Path extends string = ''> = {
  [Name in keyof Node & string]: Node[Name] extends string
    ? `${Path}${Name extends `${infer Base}_one` | `${infer Base}_other` ? Base : Name}`
    : KeysOf<Node[Name], `${Path}${Name}.`>;
}[keyof Node & string];

/** Every key of the English catalogue; a text that depends on a number goes without `_one` and `_other`. */
export type TextKey = KeysOf<typeof english>;
export type TextValues = Record<string, string | number | null | undefined>;

// Written out because the phone's engine may lack Intl.PluralRules. None of the ten has a third form.
const exactlyOne = (count: number) => count === 1;
const zeroOrOne = (count: number) => count === 0 || count === 1;
const upToOne = (count: number) => count <= 1;
const isSingular: Record<LanguageCode, (count: number) => boolean> = {
  en: exactlyOne,
  hi: upToOne,
  ta: exactlyOne,
  te: exactlyOne,
  kn: upToOne,
  mr: exactlyOne,
  bn: upToOne,
  gu: upToOne,
  ml: exactlyOne,
  pa: zeroOrOne,
};

/** Those that were asked for since the app was opened. */
const fetched: Partial<Record<LanguageCode, Catalogue>> = {};
const catalogueOf = (language: LanguageCode): Catalogue | undefined =>
  language === 'en' ? english : fetched[language];

let active: LanguageCode = 'en';
/** What the member reads. It becomes active together with its texts: a page is never in two languages. */
let wanted: LanguageCode = 'en';
let keysShown = false;
const listeners = createListeners();

const textAt = (catalogue: Catalogue | undefined, key: string) => {
  let node: Catalogue | string | null | undefined = catalogue;
  for (const name of key.split('.')) {
    if (typeof node !== 'object' || node === null) return undefined;
    node = node[name];
  }
  return typeof node === 'string' ? node : undefined;
};

const findText = (language: LanguageCode, key: string, values: TextValues | undefined) => {
  const catalogue = catalogueOf(language);
  if (values && 'count' in values) {
    const form = isSingular[language](Math.abs(Number(values.count))) ? 'one' : 'other';
    const text = textAt(catalogue, `${key}_${form}`);
    if (text !== undefined) return text;
  }
  return textAt(catalogue, key);
};

/** For keys built from a server's or a stored value; a value without a text shows its key. */
export const translateBuilt = (key: string, values?: TextValues): string => {
  if (keysShown) return key;
  const text = findText(active, key, values) ?? findText('en', key, values);
  if (text === undefined) return key;
  return text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values?.[name] ?? ''));
};

/** The text at this moment. Components take theirs from `useTranslate`, which follows a change of language. */
export const translate: (key: TextKey, values?: TextValues) => string = translateBuilt;

const newTranslate = (): typeof translate => (key, values) => translate(key, values);
let current = newTranslate();

/** `translate` under an identity that lasts until the texts change. */
export const currentTranslate = () => current;

export const onTextsChange = listeners.subscribe;

const textsChanged = () => {
  current = newTranslate();
  listeners.tell();
};

export const activeLanguage = () => active;

/** A profile's language as it comes; anything but one that can be picked means English. */
const languageOf = (code: string | null | undefined) =>
  TRANSLATED_LANGUAGES.find((language) => language === code) ?? 'en';

const showWanted = () => {
  if (wanted === active || !catalogueOf(wanted)) return;
  active = wanted;
  textsChanged();
};

export const hasTexts = (code?: string | null) => catalogueOf(languageOf(code)) !== undefined;

/** Gets the texts of a profile's language and, where the member waits for them, shows them. Fails where they can't be had. */
export const fetchTexts = async (code?: string | null): Promise<void> => {
  const language = languageOf(code);
  if (!catalogueOf(language)) fetched[language] = (await catalogueLoaders[language]?.())?.default;
  showWanted();
};

/** All texts change to a profile's language: at once where its texts are there, else when `fetchTexts` has them. */
export const applyLanguagePreference = (code?: string | null) => {
  wanted = languageOf(code);
  showWanted();
};

/** The locale that dates are formatted in: the active language as used in India, with digits 0 to 9. */
export function dateLocale(fallback: string): string;
export function dateLocale(fallback?: string): string | undefined;
export function dateLocale(fallback?: string) {
  if (active === 'en') return fallback;
  // A phone knows India's Punjabi only by its script too, and would write in its own language instead.
  return `${active === 'pa' ? 'pa-Guru' : active}-IN-u-nu-latn`;
}

/** Shows keys in place of texts: whatever can still be read on the screen is written into the code. */
export const showTextKeys = (shown: boolean) => {
  if (shown === keysShown || !(__DEV__ || appConfig.testTools)) return;
  keysShown = shown;
  textsChanged();
};

// Within reach of the developer console, in the browser as on the phone.
if (__DEV__ || appConfig.testTools) Object.assign(globalThis, { showTextKeys });
