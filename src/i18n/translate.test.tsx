import { act, render, screen } from '@testing-library/react-native';
import { memo, useMemo } from 'react';
import { Text } from 'react-native';
import { appConfig } from '../platform/appConfig.fake';
import {
  activeLanguage,
  applyLanguagePreference,
  dateLocale,
  type LanguageCode,
  SUPPORTED_LANGUAGES,
  showTextKeys,
  TRANSLATED_LANGUAGES,
  translate,
  translateBuilt,
} from './translate';
import { useTranslate } from './useTranslate';

jest.mock('./catalogueLoaders', () => {
  const forms = { days_one: 'one:{{count}}', days_other: 'other:{{count}}' };
  const english = {
    ...forms,
    auth: { login: { title: 'Log in' } },
    greeting: 'Hello {{name}}, {{name}}!\n{{distance}} km',
    englishOnly: { late_one: '{{count}} day late', late_other: '{{count}} days late', note: 'English' },
  };
  const hindi = { ...forms, auth: { login: { title: 'लॉग इन' } }, englishOnly: { note: null } };
  const others = ['ta', 'te', 'kn', 'mr', 'bn', 'gu', 'pa'].map((code) => [code, () => forms]);
  return { catalogueLoaders: { en: () => english, hi: () => hindi, ...Object.fromEntries(others) } };
});

const drawn = jest.fn();
const Title = memo(() => {
  const translate = useTranslate();
  const title = useMemo(() => translate('auth.login.title'), [translate]);
  drawn(title);
  return <Text>{title}</Text>;
});

afterEach(() => {
  act(() => {
    applyLanguagePreference('en');
    showTextKeys(false);
  });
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
])('%s picks the plural form by its own rules', (language, ones, others) => {
  applyLanguagePreference(language);
  for (const count of ones) expect(translateBuilt('days', { count })).toBe(`one:${count}`);
  for (const count of others) expect(translateBuilt('days', { count })).toBe(`other:${count}`);
});

test('falls back to English with English plural rules, then to the key', () => {
  applyLanguagePreference('hi');
  expect(translate('auth.login.title')).toBe('लॉग इन');
  expect(translateBuilt('englishOnly.note')).toBe('English');
  expect(translateBuilt('englishOnly.late', { count: 0 })).toBe('0 days late');
  for (const key of ['nowhere.at.all', 'auth.login', 'auth.login.title.more', 'auth.constructor.name', '']) {
    expect(translateBuilt(key, { count: 1 })).toBe(key);
  }
});

test('a language without a catalogue is accepted, shows English and is not offered', () => {
  expect(TRANSLATED_LANGUAGES).toEqual(SUPPORTED_LANGUAGES.filter((code) => code !== 'ml'));
  applyLanguagePreference('ml');
  expect(activeLanguage()).toBe('ml');
  expect(translate('auth.login.title')).toBe('Log in');
  expect(translateBuilt('days', { count: 0 })).toBe('other:0');
});

test.each([
  ['hi', 'hi', 'hi-IN-u-nu-latn'],
  ['mr', 'mr', 'mr-IN-u-nu-latn'],
  ['en', 'en', 'en-GB'],
  ['HI', 'en', 'en-GB'],
  ['hi-IN', 'en', 'en-GB'],
  ['fr', 'en', 'en-GB'],
  ['constructor', 'en', 'en-GB'],
  ['', 'en', 'en-GB'],
  [null, 'en', 'en-GB'],
  [undefined, 'en', 'en-GB'],
])('a profile that says %p is read in %s', (code, language, locale) => {
  applyLanguagePreference('ta');
  applyLanguagePreference(code);
  expect(activeLanguage()).toBe(language);
  expect(dateLocale('en-GB')).toBe(locale);
  expect(dateLocale()).toBe(language === 'en' ? undefined : locale);
});

test('components redraw when the language changes, and only then', () => {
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
