import { isScheduledOn } from './isScheduledOn';

const TUESDAYS = { daysOfWeek: [2], startDate: '2026-03-03', endDate: '2026-03-10T00:00:00Z' };

test.each([
  ['its first day', TUESDAYS, '2026-03-03', true],
  ['its last day', TUESDAYS, '2026-03-10', true],
  ['another weekday', TUESDAYS, '2026-03-04', false],
  ['the week before', TUESDAYS, '2026-02-24', false],
  ['the week after', TUESDAYS, '2026-03-17', false],
  ['any week, without an end', { ...TUESDAYS, endDate: null }, '2026-03-17', true],
  ['any week, without dates', { daysOfWeek: [2] }, '2026-02-24', true],
  [
    'the one day of a medicine',
    { ...TUESDAYS, daysOfWeek: [1], repeatMode: 'once' as const },
    '2026-03-03',
    true,
  ],
  ['the days after it', { ...TUESDAYS, repeatMode: 'once' as const }, '2026-03-10', false],
])('%s', (_, schedule, date, comes) => expect(isScheduledOn(schedule, date)).toBe(comes));
