import { countByDate, historyWeeks } from './activeDays';

test('a day counts once for each kind that was logged, known or not', () => {
  const kind = (...activeDates: string[]) =>
    ({ category: 'training', currentStreak: 0, longestStreak: 0, activeDates }) as const;
  const counts = countByDate({
    categories: [kind('2026-03-01', '2026-03-02'), kind('2026-03-02T00:00:00.000Z'), kind()],
  });
  expect([...counts]).toEqual([
    ['2026-03-01', 1],
    ['2026-03-02', 2],
  ]);
});

test.each([
  ['a Monday', '2026-03-02', 1],
  ['a Sunday', '2026-03-08', 7],
])('the history ends today, on %s', (_, today, days) => {
  const weeks = historyWeeks(today);
  expect(weeks).toHaveLength(20);
  expect(weeks[0]![0]).toBe('2025-10-20');
  expect(weeks.at(-1)!.filter(Boolean)).toHaveLength(days);
  expect(weeks.at(-1)![days - 1]).toBe(today);
});
