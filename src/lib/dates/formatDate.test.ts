import { resetClock, setZone } from '../../platform/clock.fake';
import { dateFormat, formatDate } from './formatDate';

afterEach(resetClock);

test('a format is made once for a locale, its options and the zone the phone is in', () => {
  const make = (month: 'short' | 'long') => dateFormat('en-GB', { day: 'numeric', month });
  const format = make('short');
  expect(make('short')).toBe(format);
  expect(make('long')).not.toBe(format);
  setZone('Asia/Dubai', -240);
  expect(make('short')).not.toBe(format);
});

test('a time that cannot be read is left out', () => {
  expect(formatDate('soon', 'en-GB', { month: 'short' })).toBe('');
  expect(formatDate('2026-03-07T12:00:00.000Z', 'en-GB', { month: 'short' })).toBe('Mar');
});
