import { SUPPORTED_LANGUAGES } from '../../i18n/translate';
import { resetClock, setZone } from '../../platform/clock.fake';
import { dateFormat, formatDate, withOneClock } from './formatDate';
import { lacksNames, withNames } from './missingNames';

afterEach(resetClock);

test('a format is made once for a locale, its options and the zone the phone is in', () => {
  const make = (month: 'short' | 'long') => dateFormat('en-GB', { day: 'numeric', month });
  const format = make('short');
  expect(make('short')).toBe(format);
  expect(make('long')).not.toBe(format);
  setZone('Asia/Dubai', -240);
  expect(make('short')).not.toBe(format);
});

test.each(SUPPORTED_LANGUAGES.filter((language) => language !== 'en'))(
  '%s writes day, month and year in this order, without commas between them',
  (language) => {
    const written = (options: Intl.DateTimeFormatOptions) =>
      formatDate('2026-10-03T12:00:00', `${language}-IN-u-nu-latn`, {
        day: 'numeric',
        month: 'short',
        year: 'numeric',
        ...options,
      });
    expect(written({})).toMatch(/^3 [^\s,]+ 2026$/);
    expect(written({ month: 'long' })).toMatch(/^3 [^\s,]+ 2026$/);
    expect(written({ weekday: 'short' })).toMatch(/^([^\s,]+, 3 [^\s,]+ 2026|3 [^\s,]+ 2026, [^\s,]+)$/);
    expect(written({ month: 'numeric' })).toMatch(/^3\/10\/(20)?26$/);
  },
);

test('names that a browser lacks come from the catalogue', () => {
  const asChromiumWrites = (...parts: string[]) => {
    const types = { M: 'month', S: 'weekday', 2: 'day' } as const;
    return parts.map((value) => ({ type: types[value[0] as keyof typeof types] ?? 'literal', value }));
  };
  // A day without a time, written in UTC: where this runs, it is still Friday.
  const moment = new Date('2026-12-26T00:00:00Z');
  const written = (parts: Intl.DateTimeFormatPart[], options: Intl.DateTimeFormatOptions) =>
    withNames(parts, moment, options)
      .map(({ value }) => value)
      .join('');
  const date = asChromiumWrites('M12', ' ', '26', ', ', 'Sat');
  expect(lacksNames(date)).toBe(true);
  expect(written(date, { month: 'short', weekday: 'long' })).toBe('Dec 26, Saturday');
  expect(written(date, { month: 'long', weekday: 'narrow' })).toBe('December 26, S');
  expect(lacksNames(asChromiumWrites('26'))).toBe(false);
});

test('every language and every page writes the time of the day in one way', () => {
  const written = (locale: string | undefined, options: Intl.DateTimeFormatOptions = {}) =>
    formatDate('2026-10-03T20:05:00', locale, { hour: 'numeric', minute: '2-digit', ...options });
  const locales = SUPPORTED_LANGUAGES.map((language) => `${language}-IN-u-nu-latn`);
  for (const locale of [undefined, 'en-IN', ...locales]) {
    expect(written(locale)).toMatch(/^8:05\sPM$/);
    expect(written(locale, { day: 'numeric', month: 'short' })).toMatch(/[\s,]8:05\sPM$/);
  }
});

test('an older phone, which has words for the halves of a day, writes it in the same way', () => {
  const clock: Intl.DateTimeFormatPart[] = [
    { type: 'hour', value: '8' },
    { type: 'literal', value: ':' },
    { type: 'minute', value: '05' },
  ];
  const space: Intl.DateTimeFormatPart = { type: 'literal', value: ' ' };
  const evening = new Date('2026-10-03T20:05:00');
  const written = (...parts: Intl.DateTimeFormatPart[]) =>
    withOneClock(parts, evening)
      .map(({ value }) => value)
      .join('');
  expect(written({ type: 'dayPeriod', value: 'பிற்பகல்' }, space, ...clock)).toBe('8:05 PM');
  expect(written(...clock, space, { type: 'dayPeriod', value: 'अपराह्न' })).toBe('8:05 PM');
});

test('a time that cannot be read is left out', () => {
  expect(formatDate('soon', 'en-GB', { month: 'short' })).toBe('');
  expect(formatDate('2026-03-07T12:00:00.000Z', 'en-GB', { month: 'short' })).toBe('Mar');
});
