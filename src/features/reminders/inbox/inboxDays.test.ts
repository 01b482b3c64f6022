import type { NotificationItem } from '../../../api/reminders/notifications';
import { resetClock, setNow } from '../../../platform/clock.fake';
import { inboxDays, stampOf } from './inboxDays';

beforeEach(() => setNow(new Date(2026, 2, 1, 12)));
afterEach(resetClock);

const at = (month: number, day: number, hour: number, minute: number) =>
  ({ createdAt: new Date(2026, month - 1, day, hour, minute).toISOString() }) as NotificationItem;

test.each<[string, NotificationItem, string, RegExp]>([
  ['five past midnight', at(3, 1, 0, 5), 'today', /^12:05\sAM$/],
  ['ten to midnight', at(2, 28, 23, 50), 'yesterday', /^Yesterday, 11:50\sPM$/],
  ['two days ago', at(2, 27, 9, 0), 'earlier', /^Feb 27, 9:00\sAM$|^27 Feb, 9:00\sAM$/],
])('%s', (_, item, day, stamp) => {
  const [group, ...others] = inboxDays([item], '2026-03-01');
  expect(others).toEqual([]);
  expect(group?.day).toBe(day);
  expect(stampOf(item, group!.day)).toMatch(stamp);
});

test('days follow one another, each in the order of the list', () => {
  const list = [at(3, 1, 9, 0), at(3, 1, 8, 0), at(2, 20, 8, 0)];
  expect(inboxDays(list, '2026-03-01')).toEqual([
    { day: 'today', items: list.slice(0, 2) },
    { day: 'earlier', items: list.slice(2) },
  ]);
});
