import type { SuggestionDecision } from '../../../lib/suggestions/decisions';
import { countsOf, newestFirst } from './decisionList';

const on = (date: string, at?: string, outcome: SuggestionDecision['outcome'] = 'used') =>
  ({ key: `lighter_day:${date}`, kind: 'lighter_day', date, at, outcome }) as const;

test('the newest come first, and older entries by their day', () => {
  const decisions = [
    on('2026-03-03', '2026-03-03T03:30:00Z'),
    on('2026-03-03'),
    on('2026-03-03', '2026-03-03T12:30:00Z', 'skipped'),
    on('2026-03-02', '2026-03-02T12:30:00Z'),
  ];
  expect(newestFirst(decisions).map((each) => decisions.indexOf(each as never))).toEqual([2, 0, 1, 3]);
  expect(countsOf(decisions)).toEqual({ all: 4, used: 3, skipped: 1 });
});
