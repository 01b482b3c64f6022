import { dateRangeLabel, daysInclusive, endDateFromDays, shortDate } from './reminderDates';

const TODAY = '2026-03-05';

test.each([
  [undefined, null, null],
  ['2026-03-05', null, null],
  ['2026-03-06', null, 'From 6 Mar'],
  ['2026-03-06', '2027-01-02', '6 Mar to 2 Jan 2027'],
  ['2026-03-01', '2026-03-05T00:00:00Z', 'Ends today'],
  [null, '2026-03-31', 'Until 31 Mar'],
  ['2026-03-06', '2026-03-04', 'Ended'],
])('from %s to %s is said as %s', (start, end, label) => {
  expect(dateRangeLabel(start, end, TODAY)).toBe(label);
});

test('days count from the first to the last, both included', () => {
  expect(shortDate('2026-03-05', '2027-01-01')).toBe('5 Mar 2026');
  expect([daysInclusive(TODAY, TODAY), daysInclusive('2026-02-28', '2026-03-05')]).toEqual([1, 6]);
  expect([0, 1, 7].map((days) => endDateFromDays('2026-02-26', days))).toEqual([
    '2026-02-26',
    '2026-02-26',
    '2026-03-04',
  ]);
});
