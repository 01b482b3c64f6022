import { showTextKeys } from '../../../i18n/translate';
import { resetClock, setNow } from '../../../platform/clock.fake';
import {
  failNotifications,
  notifications,
  planned,
  resetNotifications,
} from '../../../platform/notifications.fake';
import { cancelCycleReminder, scheduleCycleReminder } from './cycleReminder';

const day = (date: number) => new Date(2026, 2, date, 9);
const times = () => [...planned.values()].map(({ at }) => at);

beforeEach(() => {
  resetNotifications();
  setNow(day(1));
});
afterAll(resetClock);

test('of wishes that overlap the newest counts, and others stay planned', async () => {
  const data = { kind: 'medication' };
  await notifications.scheduleAt({ id: 'dose', title: 'Medicine', data }, day(1));
  await notifications.scheduleAt({ id: 'old', title: '', data: { kind: 'private-reminder' } }, day(2));
  await Promise.all([3, 4, 5].map((date) => scheduleCycleReminder(day(date))));
  expect(times()).toEqual([day(1), day(5)]);
  expect([...planned.values()].at(-1)).toEqual({
    id: 'private-reminder',
    title: 'Quvera reminder',
    data: { kind: 'private-reminder' },
    at: day(5),
  });
  // Signing out while a save still plans one.
  await Promise.all([scheduleCycleReminder(day(6)), cancelCycleReminder()]);
  expect(times()).toEqual([day(1)]);
});

test('in another language it is planned anew, unless it has rung or is no longer wanted', async () => {
  const titlesAfterAChange = async () => {
    planned.clear();
    showTextKeys(true);
    showTextKeys(false);
    await new Promise(process.nextTick);
    return [...planned.values()].map(({ title }) => title);
  };
  await scheduleCycleReminder(day(3));
  expect(await titlesAfterAChange()).toEqual(['Quvera reminder']);
  setNow(day(4));
  expect(await titlesAfterAChange()).toEqual([]);
  setNow(day(1));
  await cancelCycleReminder();
  expect(await titlesAfterAChange()).toEqual([]);
});

test('a phone that refuses costs nothing but the reminder', async () => {
  failNotifications(new Error('no'));
  await scheduleCycleReminder(day(3));
  failNotifications(null);
  await scheduleCycleReminder(day(4));
  expect(times()).toEqual([day(4)]);
});
