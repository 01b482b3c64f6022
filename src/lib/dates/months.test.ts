import { monthAfter, monthWeeks } from './months';
import { type Weekday, weekdaysFrom } from './weekdays';

// biome-ignore format: a table
test.each<[string, Weekday, number, number, string]>([
  ['2026-06', 'mon', 0, 5, '30'], ['2026-03', 'mon', 6, 6, '31'], ['2027-02', 'mon', 0, 4, '28'],
  ['2028-02', 'mon', 1, 5, '29'], ['2028-02', 'sun', 2, 5, '29'], ['2026-08', 'sun', 6, 6, '31'],
  ['2026-03', 'sun', 0, 5, '31'],
])('%s from %s: %i empty places, %i weeks, the last day is the %s', (month, first, blanks, weeks, last) => {
  const cells = monthWeeks(month, first).flat();
  const dates = cells.slice(blanks, blanks + Number(last));
  expect([dates[0], dates.at(-1), dates.length]).toEqual([`${month}-01`, `${month}-${last}`, Number(last)]);
  expect(cells.filter(Boolean)).toEqual(dates);
  expect(cells).toHaveLength(weeks * 7);
});

test('a week begins on the weekday that a calendar asks for, and a year is left behind', () => {
  expect(weekdaysFrom('sun')).toEqual(['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat']);
  expect([monthAfter('2026-12'), monthAfter('2026-01', -1)]).toEqual(['2027-01', '2025-12']);
});
