import { applyLanguagePreference, fetchTexts } from '../../i18n/translate';
import {
  formatClockTz,
  formatDayMonthYear,
  formatLongDate,
  formatScheduledStamp,
  zoneMark,
} from './englishDates';

jest.mock('../../i18n/catalogueLoaders', () => ({
  catalogueLoaders: { hi: async () => ({ default: {} }) },
}));

beforeAll(() => fetchTexts('hi'));
afterEach(() => applyLanguagePreference());

// The tests run in New York.
test.each([
  ['2026-03-07T05:07:00.000Z', 'Sat 7 Mar 2026 · 12:07 AM EST'],
  ['2026-03-07T17:00:00.000Z', 'Sat 7 Mar 2026 · 12:00 PM EST'],
  ['2026-03-01T04:59:00.000Z', 'Sat 28 Feb 2026 · 11:59 PM EST'],
  [new Date(2026, 6, 1, 9, 5), 'Wed 1 Jul 2026 · 9:05 AM EDT'],
])('%s is written as %s in every language', (time, stamp) => {
  applyLanguagePreference('hi');
  expect(formatScheduledStamp(time)).toBe(stamp);
  expect(stamp).toContain(formatDayMonthYear(time));
  expect(stamp.endsWith(formatClockTz(time))).toBe(true);
});

test('a long date has the whole weekday', () =>
  expect(formatLongDate('2026-03-07T08:35:00.000Z')).toBe('Saturday 7 Mar 2026'));

test.each([
  ['Asia/Kolkata', 'IST'],
  ['Asia/Calcutta', 'IST'],
  ['Europe/London', 'GMT+1'],
  ['America/New_York', 'EDT'],
  ['Mars/Olympus', ''],
])('the clock in %s is marked %p', (zone, mark) =>
  expect(zoneMark('2026-07-01T12:00:00.000Z', zone)).toBe(mark),
);
