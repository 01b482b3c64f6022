import { planSchedule, type Schedule } from './planSchedule';

/** A Thursday. */
const NOW = new Date(2026, 2, 5, 12, 0);
const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];
const [MORNING, NOON, EVENING] = [8, 12, 18].map((hour) => ({ hour, minute: 0 }));

const plan = (schedule: Partial<Schedule>) => {
  const planned = planSchedule({ daysOfWeek: EVERY_DAY, times: [EVENING!, MORNING!], ...schedule }, NOW);
  if (planned.kind !== 'dated') return planned.kind;
  return planned.at.map((moment) => `${moment.getMonth() + 1}/${moment.getDate()} ${moment.getHours()}`);
};

test.each<[string, Partial<Schedule>, string | string[]]>([
  ['without dates', {}, 'weekly'],
  ['begun, and it ends 14 days ahead', { startDate: '2026-03-01', endDate: '2026-03-19' }, 'weekly'],
  ['ended yesterday', { endDate: '2026-03-04' }, 'none'],
  ['the end before the start', { startDate: '2026-03-09', endDate: '2026-03-08' }, 'none'],
  ['the last day', { endDate: '2026-03-05T00:00:00Z' }, ['3/5 18']],
  ['the last day, at this very minute', { endDate: '2026-03-05', times: [NOON!] }, []],
  ['ends on Saturday', { endDate: '2026-03-07' }, ['3/5 18', '3/6 8', '3/6 18', '3/7 8', '3/7 18']],
  [
    'begins in a month, on Sundays',
    { startDate: '2026-04-01', daysOfWeek: [0], times: [NOON!] },
    ['4/5 12', '4/12 12'],
  ],
])('%s', (_name, schedule, expected) => {
  expect(plan(schedule)).toEqual(expected);
});

test('a range of 13 days is told moment by moment, up to its end', () => {
  const moments = plan({ endDate: '2026-03-18', times: [EVENING!] });
  expect([moments.length, moments.at(-1)]).toEqual([14, '3/18 18']);
});
