import { wholeTimeAgo } from './wholeTimeAgo';

const NOW = new Date('2026-03-10T12:00:00Z');
const SECOND = 1000;
const HOUR = 3600 * SECOND;

test.each([
  [-HOUR, 'just now'],
  [59 * SECOND, 'just now'],
  [60 * SECOND, '1 min ago'],
  [HOUR - SECOND, '59 mins ago'],
  [HOUR, '1 hour ago'],
  [24 * HOUR - SECOND, '23 hours ago'],
  [24 * HOUR, '1 day ago'],
  [400 * 24 * HOUR, '400 days ago'],
])('%i ms ago reads "%s"', (elapsed, text) =>
  expect(wholeTimeAgo(new Date(NOW.getTime() - elapsed).toISOString(), NOW)).toBe(text),
);
