import { clock } from '../../platform/clock';
import { phoneEnglish } from '../phoneEnglish';
import { lacksNames, withNames } from './missingNames';

const formats = new Map<string, Intl.DateTimeFormat>();

/**
 * Making a format takes a phone milliseconds, so each is made once. It keeps the time zone it was made in,
 * while members travel with the app open: a new offset asks for a new one.
 */
export const dateFormat = (locale: string | undefined, options: Intl.DateTimeFormatOptions) => {
  const key = `${locale} ${clock.offsetMinutes()} ${JSON.stringify(options)}`;
  let format = formats.get(key);
  if (!format) {
    format = new Intl.DateTimeFormat(locale ?? phoneEnglish, options);
    formats.set(key, format);
  }
  return format;
};

/**
 * Indian languages write a date with its year in an order and with commas of their own, which even differ between the
 * phone's short and long form: "3, అక్టో 2026", "ಅಕ್ಟೋ 3,2026". Readers know day, month, year from everywhere else.
 */
const dayMonthYear = (parts: Intl.DateTimeFormatPart[]) => {
  const values = parts.map(({ value }) => value);
  const places = ['day', 'month', 'year']
    .map((type) => parts.findIndex((part) => part.type === type))
    .filter((place) => place >= 0);
  if (places.length < 2) return values.join('');
  const date = places.map((place) => values[place]).join(' ');
  return [...values.slice(0, Math.min(...places)), date, ...values.slice(Math.max(...places) + 1)].join('');
};

const inIndianWords = (
  parts: Intl.DateTimeFormatPart[],
  moment: Date,
  options: Intl.DateTimeFormatOptions,
) => {
  if (lacksNames(parts)) return dayMonthYear(withNames(parts, moment, options));
  const isInWords = parts.some(({ type, value }) => type === 'month' && !/^\d/.test(value));
  const hasYear = parts.some(({ type }) => type === 'year');
  return isInWords && hasYear ? dayMonthYear(parts) : parts.map(({ value }) => value).join('');
};

/**
 * Of twelve hours each language and each phone writes another half: "8:05 pm", "8:05 PM", or a word, which may come first.
 * The app's texts have "8:05 PM" in all ten languages, and so has every time.
 */
export const withOneClock = (parts: Intl.DateTimeFormatPart[], moment: Date) => {
  const value = moment.getHours() < 12 ? 'AM' : 'PM';
  const named = parts.map((part) => (part.type === 'dayPeriod' ? { ...part, value } : part));
  const placeOf = (type: string) => named.findIndex((part) => part.type === type);
  if (placeOf('dayPeriod') < 0 || placeOf('dayPeriod') > placeOf('hour')) return named;
  const [half, space] = named.splice(placeOf('dayPeriod'), 2);
  named.splice(placeOf('minute') + 1, 0, space!, half!);
  return named;
};

/**
 * A moment in the words of a locale: mostly that of `dateLocale`, with the fallback the place asks for;
 * undefined is the phone's own English. Empty for a time that can't be read.
 */
export const formatDate = (
  time: Date | string | number,
  locale: string | undefined,
  options: Intl.DateTimeFormatOptions,
) => {
  const moment = new Date(time);
  if (Number.isNaN(moment.getTime())) return '';
  const format = dateFormat(locale, options);
  const isEnglish = !locale || locale.startsWith('en');
  if (isEnglish && !options.hour && !options.timeStyle) return format.format(moment);
  const parts = withOneClock(format.formatToParts(moment), moment);
  return isEnglish ? parts.map(({ value }) => value).join('') : inIndianWords(parts, moment, options);
};
