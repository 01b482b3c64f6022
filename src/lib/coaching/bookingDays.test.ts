import { applyLanguagePreference, fetchTexts } from '../../i18n/translate';
import { resetClock, setNow } from '../../platform/clock.fake';
import {
  bookingDays,
  formatPreferredDay,
  formatReplyBy,
  indiaDateKey,
  preferredDayForBooking,
  upcomingDays,
} from './bookingDays';

jest.mock('../../i18n/catalogueLoaders', () => ({
  catalogueLoaders: { hi: async () => ({ default: {} }) },
}));

afterEach(() => {
  resetClock();
  applyLanguagePreference();
});

// The tests run in New York, half a day behind India.
test('booking begins with the day that it is in India, a request with that of the phone', () => {
  setNow('2026-12-17T01:00:00.000Z');
  const days = bookingDays(14);
  expect([days[0]!.key, days.at(-1)!.key]).toEqual(['2026-12-17', '2026-12-30']);
  expect(days[0]!.date.getDate()).toBe(17);
  expect(upcomingDays(7).map(({ key }) => key)).toEqual([
    '2026-12-16',
    '2026-12-17',
    '2026-12-18',
    '2026-12-19',
    '2026-12-20',
    '2026-12-21',
    '2026-12-22',
  ]);
  expect(bookingDays(14, '2026-12-25T00:00:00.000Z').at(-1)!.key).toBe('2027-01-07');
});

test.each([
  ['2026-12-16T18:29:59.000Z', '2026-12-16'],
  ['2026-12-16T18:30:00.000Z', '2026-12-17'],
])('at %s it is %s in India', (moment, key) => expect(indiaDateKey(moment)).toBe(key));

test.each([
  ['2026-12-17', '2026-12-17T18:29:00.000Z', '2026-12-17'],
  ['2026-12-17', '2026-12-17T18:30:00.000Z', null],
  ['2026-12-17T20:00:00.000Z', '2026-12-17T12:00:00.000Z', '2026-12-17'],
  [null, '2026-12-17T12:00:00.000Z', null],
])('the day %s is offered at %s as %s', (stored, now, key) =>
  expect(preferredDayForBooking(stored, now)).toBe(key),
);

test("a day is the same on every phone, a moment is told by the phone, both in the app's language", async () => {
  expect(formatPreferredDay('2026-12-17', 'en-GB')).toBe('Thu 17 Dec');
  expect(formatReplyBy('2026-12-17T01:05:00.000Z', 'en-GB')).toBe('Wed 16 Dec, 20:05');
  await fetchTexts('hi');
  applyLanguagePreference('hi');
  expect(formatPreferredDay('2026-12-17')).toBe('गुरु, 17 दिस॰');
  expect(formatReplyBy('2026-12-17T01:05:00.000Z')).toBe('बुध, 16 दिस॰, 8:05 PM');
});
