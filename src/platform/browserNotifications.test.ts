const DAY_MS = 86_400_000;
const reminder = { id: 'reminder', title: 'Reminder', data: { kind: 'reminder' } };

const entries: Record<string, string> = {};
/** As browsers have it: each entry is also a field. */
const storage = Object.create(
  {
    getItem: (key: string) => entries[key] ?? null,
    setItem: (key: string, value: string) => {
      entries[key] = value;
      storage[key] = value;
    },
    removeItem: (key: string) => {
      delete entries[key];
      delete storage[key];
    },
  },
  {},
);

/** A page with what the browser has kept, and the titles that it shows. */
const openPage = () => {
  let page!: typeof import('./browserNotifications');
  jest.isolateModules(() => {
    page = require('./browserNotifications');
  });
  const heard: string[] = [];
  page.onNotification(({ title }) => heard.push(title));
  return { ...page, heard };
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 2, 2, 9, 30) });
  Object.defineProperty(globalThis, 'localStorage', { value: storage, configurable: true });
});
afterEach(() => {
  for (const key of Object.keys(entries)) storage.removeItem(key);
  jest.useRealTimers();
});

test('a browser keeps a date that is further off than its timers reach', async () => {
  const { browserNotifications, plannedNotifications, heard } = openPage();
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
});

test('what was planned without a weekday comes each day', async () => {
  const { browserNotifications, heard } = openPage();
  await browserNotifications.scheduleWeekly(reminder, { hour: 9, minute: 30 });
  jest.advanceTimersByTime(DAY_MS - 1);
  expect(heard).toEqual([]);
  jest.advanceTimersByTime(2 * DAY_MS);
  expect(heard).toHaveLength(2);
});

test('what was planned comes once, whatever pages are open, and again each week where that was asked for', async () => {
  const first = openPage();
  await first.browserNotifications.scheduleWeekly(reminder, { weekday: 1, hour: 9, minute: 30 });
  await first.browserNotifications.scheduleWeekly(
    { ...reminder, id: 'tuesdays', title: 'Tuesdays' },
    { weekday: 2, hour: 8, minute: 0 },
  );
  await first.browserNotifications.schedule({ ...reminder, id: 'soon', title: 'Soon' }, 600);
  const second = openPage();
  jest.advanceTimersByTime(DAY_MS);
  expect([...first.heard, ...second.heard].sort()).toEqual(['Soon', 'Tuesdays']);
  jest.advanceTimersByTime(7 * DAY_MS);
  expect([...first.heard, ...second.heard].sort()).toEqual(['Reminder', 'Soon', 'Tuesdays', 'Tuesdays']);
});

test('what was due while no page was open comes only where that was just now', async () => {
  const { browserNotifications } = openPage();
  await browserNotifications.schedule({ ...reminder, title: 'Long ago' }, 60);
  await browserNotifications.schedule({ ...reminder, id: 'now', title: 'Just now' }, 3590);
  jest.clearAllTimers();
  jest.setSystemTime(Date.now() + 3_600_000);
  const { heard, plannedNotifications } = openPage();
  jest.advanceTimersByTime(1);
  expect(heard).toEqual(['Just now']);
  expect(plannedNotifications()).toEqual([]);
});
