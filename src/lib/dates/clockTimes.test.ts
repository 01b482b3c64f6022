import { formatClock, formatMmSs, todayAtIso } from './clockTimes';

test.each([
  [65, '1:05'],
  [59.5, '1:00'],
  [3600, '60:00'],
  [-4, '0:00'],
])('%d seconds are %s', (seconds, text) => expect(formatMmSs(seconds)).toBe(text));

// The last evening of the month in New York, when it is April in UTC.
const NOW = new Date('2026-04-01T03:30:00.000Z');

test.each([
  ['08:00', '2026-03-31T12:00:00.000Z'],
  [' 8 :', '2026-03-31T12:00:00.000Z'],
  ['23:45:10', '2026-04-01T03:45:00.000Z'],
  ['25:00', '2026-04-01T05:00:00.000Z'],
  ['8', null],
  ['', null],
  ['ab:cd', null],
  ['Infinity:0', null],
])('%p today is %s', (text, iso) => expect(todayAtIso(text, NOW)).toBe(iso));

test('a clock text is written as the phone does, and what is no number as nothing', () => {
  expect(formatClock('08:30', NOW)).toMatch(/^0?8\D30/);
  expect(formatClock('8:xx', NOW)).toMatch(/^0?8\D00/);
});
