import { resetClock, setNow } from '../../platform/clock.fake';
import { localDateString } from './localDate';

afterEach(resetClock);

// The tests run in New York, four or five hours behind UTC.
test.each([
  [new Date(2026, 2, 5, 0, 10), '2026-03-05'],
  [new Date(2026, 11, 31, 23, 59), '2026-12-31'],
  ['2026-03-09T03:30:00.000Z', '2026-03-08'],
  ['2026-03-09T04:00:00.000Z', '2026-03-09'],
])('%s falls on %s', (moment, date) => expect(localDateString(moment)).toBe(date));

test('without a moment it is the day the clock shows', () => {
  setNow('2026-01-01T03:00:00.000Z');
  expect(localDateString()).toBe('2025-12-31');
});
