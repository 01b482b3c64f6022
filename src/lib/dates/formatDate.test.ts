import { SUPPORTED_LANGUAGES } from '../../i18n/translate';
import { resetClock, setZone } from '../../platform/clock.fake';
import { dateFormat, formatDate } from './formatDate';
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

test('a time that cannot be read is left out', () => {
  expect(formatDate('soon', 'en-GB', { month: 'short' })).toBe('');
  expect(formatDate('2026-03-07T12:00:00.000Z', 'en-GB', { month: 'short' })).toBe('Mar');
});
