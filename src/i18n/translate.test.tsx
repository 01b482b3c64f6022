import { act, render, screen } from '@testing-library/react-native';
import { memo, useMemo } from 'react';
import { Text } from 'react-native';
import { appConfig } from '../platform/appConfig.fake';
import { catalogueLoaders } from './catalogueLoaders';
import {
  activeLanguage,
  applyLanguagePreference,
  dateLocale,
  fetchTexts,
  hasTexts,
  type LanguageCode,
  SUPPORTED_LANGUAGES,
  showTextKeys,
  TRANSLATED_LANGUAGES,
  translate,
  translateBuilt,
} from './translate';
import { useTranslate } from './useTranslate';

jest.mock('./catalogues/en.json', () => ({
  days_one: 'one:{{count}}',
  days_other: 'other:{{count}}',
  auth: { login: { title: 'Log in' } },
  greeting: 'Hello {{name}}, {{name}}!\n{{distance}} km',
  englishOnly: { late_one: '{{count}} day late', late_other: '{{count}} days late', note: 'English' },
}));

jest.mock('./catalogueLoaders', () => {
  const forms = { days_one: 'one:{{count}}', days_other: 'other:{{count}}' };
  const hindi = { ...forms, auth: { login: { title: 'लॉग इन' } }, englishOnly: { note: null } };
  const others = ['ta', 'te', 'kn', 'mr', 'bn', 'gu', 'pa'].map((code) => [code, forms] as const);
  const loaders = [['hi', hindi] as const, ...others].map(([code, texts]) => [
    code,
    async () => ({ default: texts }),
  ]);
  return { catalogueLoaders: Object.fromEntries(loaders) };
});

const drawn = jest.fn();
const Title = memo(() => {
  const translate = useTranslate();
  const title = useMemo(() => translate('auth.login.title'), [translate]);
  drawn(title);
  return <Text>{title}</Text>;
});

const read = async (language: string) => {
  await fetchTexts(language);
  act(() => applyLanguagePreference(language));
};

afterEach(() => {
  act(() => {
    applyLanguagePreference('en');
    showTextKeys(false);
  });
});

test('a late catalogue changes everything over when it comes, unless another language is wanted by then', async () => {
  const load = catalogueLoaders.kn;
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  catalogueLoaders.kn = () => Promise.reject(new Error('No network'));
  await expect(fetchTexts('kn')).rejects.toThrow('No network');
  catalogueLoaders.kn = () => arrival.then(load);

  applyLanguagePreference('kn');
  const coming = fetchTexts('kn');
  expect([hasTexts('kn'), activeLanguage(), dateLocale('en-GB')]).toEqual([false, 'en', 'en-GB']);
  applyLanguagePreference('ta');
  await fetchTexts('ta');
  expect(activeLanguage()).toBe('ta');
  arrive();
  await coming;
  expect(activeLanguage()).toBe('ta');
  applyLanguagePreference('kn');
  expect(activeLanguage()).toBe('kn');
});

test('fills in placeholders as they are, and leaves a gap for a missing value', () => {
  const greet = (name: string | null | undefined) => translateBuilt('greeting', { name, distance: 1234.5 });
  expect(greet('<b>$& {{distance}}</b>')).toBe(
    'Hello <b>$& {{distance}}</b>, <b>$& {{distance}}</b>!\n1234.5 km',
  );
  expect(greet(null)).toBe('Hello , !\n1234.5 km');
  expect(translateBuilt('greeting')).toBe('Hello , !\n km');
});

test.each<[LanguageCode, ones: number[], others: number[]]>([
  ['en', [1], [0, 0.5, 2, 21]],
  ['hi', [0, 0.5, 1], [1.5, 2]],
  ['ta', [1], [0, 0.5, 2]],
  ['te', [1], [0, 2]],
  ['kn', [0, 0.5, 1], [2]],
  ['mr', [1], [0, 2]],
  ['bn', [0, 0.5, 1], [2]],
  ['gu', [0, 0.5, 1], [2]],
  ['pa', [0, 1], [0.5, 2]],
])('%s picks the plural form by its own rules', async (language, ones, others) => {
  await read(language);
  for (const count of ones) expect(translateBuilt('days', { count })).toBe(`one:${count}`);
  for (const count of others) expect(translateBuilt('days', { count })).toBe(`other:${count}`);
});

test('falls back to English with English plural rules, then to the key', async () => {
  await read('hi');
  expect(translate('auth.login.title')).toBe('लॉग इन');
  expect(translateBuilt('englishOnly.note')).toBe('English');
  expect(translateBuilt('englishOnly.late', { count: 0 })).toBe('0 days late');
  for (const key of ['nowhere.at.all', 'auth.login', 'auth.login.title.more', 'auth.constructor.name', '']) {
    expect(translateBuilt(key, { count: 1 })).toBe(key);
  }
});

test('a language without a catalogue is not offered, and a profile that has it is read in English', async () => {
  expect(TRANSLATED_LANGUAGES).toEqual(SUPPORTED_LANGUAGES.filter((code) => code !== 'ml'));
  expect(hasTexts('ml')).toBe(true);
  await read('ml');
  expect(activeLanguage()).toBe('en');
});

test.each([
  ['hi', 'hi', 'hi-IN-u-nu-latn'],
  ['mr', 'mr', 'mr-IN-u-nu-latn'],
  ['pa', 'pa', 'pa-Guru-IN-u-nu-latn'],
  ['en', 'en', 'en-GB'],
  ['HI', 'en', 'en-GB'],
  ['hi-IN', 'en', 'en-GB'],
  ['fr', 'en', 'en-GB'],
  ['constructor', 'en', 'en-GB'],
  ['', 'en', 'en-GB'],
  [null, 'en', 'en-GB'],
  [undefined, 'en', 'en-GB'],
])('a profile that says %p is read in %s', async (code, language, locale) => {
  await read('ta');
  await fetchTexts(code);
  applyLanguagePreference(code);
  expect(activeLanguage()).toBe(language);
  expect(dateLocale('en-GB')).toBe(locale);
  expect(dateLocale()).toBe(language === 'en' ? undefined : locale);
});

test('components redraw when the language changes, and only then', async () => {
  await fetchTexts('hi');
  render(<Title />);
  act(() => applyLanguagePreference('hi'));
  screen.getByText('लॉग इन');
  act(() => applyLanguagePreference('hi'));
  expect(drawn.mock.calls).toEqual([['Log in'], ['लॉग इन']]);
  act(() => applyLanguagePreference(null));
  screen.getByText('Log in');
  act(() => showTextKeys(true));
  screen.getByText('auth.login.title');
});

test('a release never shows keys, a build with test tools does', () => {
  const development = __DEV__;
  try {
    Object.assign(globalThis, { __DEV__: false });
    showTextKeys(true);
    expect(translate('auth.login.title')).toBe('Log in');
    appConfig.testTools = true;
    showTextKeys(true);
    expect(translate('auth.login.title')).toBe('auth.login.title');
    showTextKeys(false);
  } finally {
    appConfig.testTools = false;
    Object.assign(globalThis, { __DEV__: development });
  }
});
