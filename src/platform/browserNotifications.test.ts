import { browserNotifications, onNotification, plannedNotifications } from './browserNotifications';

const DAY_MS = 86_400_000;
const reminder = { id: 'reminder', title: 'Reminder', data: { kind: 'reminder' } };

test('a browser keeps a date that is further off than its timers reach', async () => {
  jest.useFakeTimers();
  const heard: string[] = [];
  const stop = onNotification(({ title }) => heard.push(title));
  await browserNotifications.scheduleAt(reminder, new Date(Date.now() + 60 * DAY_MS));
  jest.advanceTimersByTime(60 * DAY_MS - 1);
  expect(heard).toEqual([]);
  expect(await browserNotifications.planned()).toMatchObject([{ id: 'reminder', data: reminder.data }]);
  jest.advanceTimersByTime(1);
  expect(heard).toEqual(['Reminder']);
  expect(plannedNotifications()).toEqual([]);

  await browserNotifications.scheduleAt(reminder, new Date(Date.now() + 30 * DAY_MS));
  jest.advanceTimersByTime(27 * DAY_MS);
  await browserNotifications.cancel('reminder');
  jest.advanceTimersByTime(9 * DAY_MS);
  expect(heard).toHaveLength(1);
  stop();
  jest.useRealTimers();
});
