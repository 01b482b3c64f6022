import { applyLanguagePreference, fetchTexts } from '../../i18n/translate';
import { formatTimeOfDay } from './clockTimes';
import { agoShort, formatDayAndTime, timeAgo } from './timeAgo';

jest.mock('../../i18n/catalogueLoaders', () => ({
  catalogueLoaders: { hi: async () => ({ default: {} }) },
}));

const NOW = new Date('2026-03-07T12:00:00.000Z');
const before = (seconds: number) => new Date(NOW.getTime() - seconds * 1000);

afterEach(() => applyLanguagePreference());

test.each([
  [-300, 'just now', 'just now'],
  [29, 'just now', 'just now'],
  [90, '2 min ago', '1m ago'],
  [59 * 60 + 40, '1 h ago', '59m ago'],
  [125 * 60, '2 h ago', '2h 5m ago'],
])('%d seconds ago', (seconds, rounded, short) => {
  expect(timeAgo(before(seconds).toISOString(), NOW)).toBe(rounded);
  expect(agoShort(before(seconds).getTime(), NOW)).toBe(short);
});

test('what is a day ago has a date, in the language of the app and with digits all can read', async () => {
  await fetchTexts('hi');
  applyLanguagePreference('hi');
  expect(timeAgo(before(23.5 * 3600).toISOString(), NOW)).toMatch(/^6 \S*[\u0900-\u097f]/);
  applyLanguagePreference('en');
  expect(agoShort(before(74 * 3600).getTime(), NOW)).toBe('3d ago');
});

test.each([null, undefined, '', 'yesterday'])('%p was never', (time) =>
  expect(timeAgo(time, NOW)).toBe('Never'),
);

test.each([
  ['just after midnight', new Date(2026, 2, 1, 0, 10), new Date(2026, 2, 1, 0, 5), 'today at'],
  ['over the end of a month', new Date(2026, 2, 1, 0, 10), new Date(2026, 1, 28, 23, 50), 'yesterday at'],
  ['over a day of 23 hours', new Date(2026, 2, 9, 0, 10), new Date(2026, 2, 8, 0, 5), 'yesterday at'],
])('%s', (_, now, at, day) => expect(formatDayAndTime(at, now)).toBe(`${day} ${formatTimeOfDay(at)}`));

test('tomorrow has a date', () => {
  const tomorrow = new Date(2026, 2, 2, 9, 0);
  const text = formatDayAndTime(tomorrow, new Date(2026, 2, 1, 23, 0));
  expect(text).toContain('2');
  expect(text).toMatch(/Mar.* at /);
});
