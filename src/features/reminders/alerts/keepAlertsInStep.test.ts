import { QueryClient } from '@tanstack/react-query';
import { type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import {
  dueMedicationsQuery,
  MEDICATIONS_KEY,
  type Medication,
  medicationsQuery,
} from '../../../api/reminders/medications';
import { showTextKeys } from '../../../i18n/translate';
import { resetAppState, setAppPhase } from '../../../platform/appState.fake';
import { resetClock, setZone } from '../../../platform/clock.fake';
import { resetKeyValueStore } from '../../../platform/keyValueStore.fake';
import {
  notifications,
  planned,
  resetNotifications,
  setNotificationPermission,
  shown,
} from '../../../platform/notifications.fake';
import { alertQueue } from './alertQueue';
import { keepAlertsInStep } from './keepAlertsInStep';
import { scheduleSnoozeNotification } from './logDoseWithReminder';

const HOUR_MS = 3_600_000;
const EVERY_DAY = { daysOfWeek: [1], startDate: '2026-05-01', endDate: null };
const tea = {
  id: 'tea',
  category: 'water',
  label: 'Tea',
  hour: 16,
  minute: 0,
  isEnabled: true,
  ...EVERY_DAY,
};
const pills = { id: 'pills', name: 'Pills', scheduleTimes: ['08:00'], isActive: true, ...EVERY_DAY };

let answers: Record<string, [number, unknown]>;
/** By date, the answer about its doses. */
let marks: Record<string, [number, unknown] | Promise<never>>;
let requests: SentRequest[];
let stop: () => void;
let cache: QueryClient;

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
const ids = () => [...planned.keys()].sort().map((id) => id.replace('asha/', ''));
const BOTH = ['medicine/pills/1/08:00', 'reminder/tea/1/16:00'];

const start = async () => {
  stop = keepAlertsInStep(cache);
  await pass(2500);
};

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 1, 12, 0) });
  cache = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  answers = {
    'GET /reminders': [200, { items: [tea] }],
    'GET /medications': [200, { items: [pills] }],
    'GET /users/me/notification-preferences': [200, { masterEnabled: true, hydrationReminders: true }],
  };
  marks = {};
  requests = startFakeServer(({ line }) => {
    const [, date] = /^GET .medications.due.date=([\d-]+)/.exec(line) ?? [];
    return (date ? marks[date] : answers[line]) ?? [200, { items: [] }];
  });
  await alertQueue.memberReady('asha');
});
afterEach(() => {
  stop();
  stopFakeServer();
  cache.clear();
  resetNotifications();
  resetKeyValueStore();
  resetAppState();
  resetClock();
  jest.useRealTimers();
});

test('a change from any screen reaches the phone at once, and what is missing empties nothing', async () => {
  await start();
  expect(ids()).toEqual(BOTH);
  answers['GET /reminders'] = [200, { items: [{ ...tea, hour: 17 }] }];
  answers['GET /medications'] = [500, {}];
  void cache.invalidateQueries();
  await pass(10);
  expect(ids()).toEqual(['medicine/pills/1/08:00', 'reminder/tea/1/17:00']);
  stop();
  cache.clear();
  answers['GET /reminders'] = [500, {}];
  await start();
  expect(ids()).toEqual(['medicine/pills/1/08:00', 'reminder/tea/1/17:00']);
});

test('a start asks for nothing that Today has just asked for', async () => {
  cache.setDefaultOptions({ queries: { retry: false, staleTime: 30_000 } });
  const starting = start();
  await pass(1000);
  await cache.fetchQuery(medicationsQuery());
  await starting;
  expect(ids()).toEqual(BOTH);
  const lines = requests.map(({ line }) => line.replace(/\?.*/, ''));
  expect(lines.sort()).toEqual([
    'GET /medications',
    'GET /medications/due',
    'GET /reminders',
    'GET /users/me/notification-preferences',
  ]);
});

test('everything is planned anew six hours later, with other clocks, or once what had failed is there', async () => {
  await start();
  const comesBack = async () => {
    planned.clear();
    setAppPhase('background');
    setAppPhase('active');
    await pass(10);
    return ids();
  };
  await pass(5 * HOUR_MS);
  expect(await comesBack()).toEqual([]);
  await pass(HOUR_MS);
  expect(await comesBack()).toEqual(BOTH);
  expect(await comesBack()).toEqual([]);
  jest.setSystemTime(Date.now() - 24 * HOUR_MS);
  expect(await comesBack()).toEqual(BOTH);
  setZone('Asia/Kolkata', -330);
  answers['GET /medications'] = [500, {}];
  expect(await comesBack()).toEqual(BOTH);
  expect(await comesBack()).toEqual(BOTH);
});

test("the phone's list, which takes only so many, keeps no alert for more than a day", async () => {
  const show = (id: string) => notifications.show({ id, title: 'Quvera' });
  await show('asha/reminder/tea/0/16:00');
  await show('quvera-workout-live');
  await pass(20 * HOUR_MS);
  await show('asha/medicine/pills/1/08:00');
  await pass(5 * HOUR_MS);
  await start();
  expect([...shown.keys()]).toEqual(['quvera-workout-live', 'asha/medicine/pills/1/08:00']);
});

test('what is planned already changes its words with the app', async () => {
  await start();
  const title = () => planned.get('asha/reminder/tea/1/16:00')?.title;
  const before = title();
  showTextKeys(true);
  await pass(10);
  expect(title()).toMatch(/^\w+(\.\w+)+$/);
  showTextKeys(false);
  await pass(10);
  expect(title()).toBe(before);
});

test.each([
  ['asks once where a medicine rings', [pills], 1],
  ['asks nothing where none does', [{ ...pills, pushEnabled: false }], 0],
])('a phone on which nobody was asked %s', async (_what, medicines, times) => {
  const asked = jest.spyOn(notifications, 'requestPermission');
  // A phone gives the same answer after the first no.
  setNotificationPermission('undetermined', 'undetermined');
  answers['GET /medications'] = [200, { items: medicines }];
  await start();
  setAppPhase('active');
  await pass(10);
  expect(asked).toHaveBeenCalledTimes(times);
  asked.mockRestore();
});

test('a phone on which nobody was asked asks as soon as a medicine comes from another one', async () => {
  const asked = jest.spyOn(notifications, 'requestPermission');
  setNotificationPermission('undetermined', 'undetermined');
  answers['GET /medications'] = [200, { items: [] }];
  await start();
  answers['GET /medications'] = [200, { items: [pills] }];
  await pass(HOUR_MS);
  expect(asked).not.toHaveBeenCalled();
  for (const phase of ['active', 'background', 'active'] as const) setAppPhase(phase);
  await pass(10);
  expect(asked).toHaveBeenCalledTimes(1);
  asked.mockRestore();
});

test('what became of a dose while no answer came is known soon after, without a return', async () => {
  const dose = { medicationId: 'pills', scheduledFor: '2026-06-01T08:00:00-04:00' };
  const { queryKey } = dueMedicationsQuery('2026-06-01');
  marks['2026-06-01'] = [200, { items: [{ ...dose, status: 'pending' }] }];
  await start();
  marks['2026-06-01'] = [503, {}];
  void cache.invalidateQueries({ queryKey: MEDICATIONS_KEY });
  await pass(30_000);
  marks['2026-06-01'] = [200, { items: [{ ...dose, status: 'taken' }] }];
  await pass(20_000);
  expect(cache.getQueryData(queryKey)?.items).toMatchObject([{ status: 'taken' }]);
  const expectNoRequests = async () => {
    requests.length = 0;
    await pass(HOUR_MS);
    expect(requests).toEqual([]);
  };
  await expectNoRequests();

  // A page that says it has nothing would flicker.
  stop();
  cache.clear();
  marks['2026-06-01'] = [503, {}];
  await start();
  await expectNoRequests();
});

test('before notifications are allowed only medicines are planned; the rest follows at the next return', async () => {
  setNotificationPermission('undetermined', 'undetermined');
  await start();
  expect(ids()).toEqual(['medicine/pills/1/08:00']);
  setNotificationPermission('granted');
  setAppPhase('active');
  await pass(10);
  expect(ids()).toEqual(BOTH);
});

test('a member who has switched notifications off hears only of medicines', async () => {
  answers['GET /users/me/notification-preferences'] = [
    200,
    { masterEnabled: false, hydrationReminders: true },
  ];
  await start();
  expect(ids()).toEqual(['medicine/pills/1/08:00']);
});

test('a dose that is taken early rings no more, but again once that is taken back, also after midnight', async () => {
  const mark = async (date: string, status: string) => {
    const dose = { medicationId: 'pills', scheduledFor: `${date}T20:00:00+05:30`, status };
    marks[date] = [200, { items: [dose] }];
    void cache.invalidateQueries({ queryKey: MEDICATIONS_KEY });
    await pass(10);
    return ids().filter((id) => id.startsWith('medicine/'));
  };
  const medicine = { ...pills, scheduleTimes: ['20:00'], daysOfWeek: [1, 2] };
  answers['GET /medications'] = [200, { items: [medicine] }];
  const [monday, tuesday] = ['medicine/pills/1/20:00', 'medicine/pills/2/20:00'];
  await start();
  expect(await mark('2026-06-01', 'pending')).toEqual([monday, tuesday]);
  const early = await mark('2026-06-01', 'taken');
  expect(early).toContain(tuesday);
  expect(early).toContain('medicine/pills/2026-06-08/20:00');
  expect(early).not.toContain(monday);
  expect(await mark('2026-06-01', 'pending')).toEqual([monday, tuesday]);
  await mark('2026-06-01', 'skipped');
  await pass(13 * HOUR_MS);
  expect(await mark('2026-06-02', 'pending')).toEqual([monday, tuesday]);
  expect(await mark('2026-06-02', 'taken')).not.toContain(tuesday);

  const startsAnew = async (answer: (typeof marks)[string]) => {
    stop();
    cache.clear();
    marks['2026-06-02'] = answer;
    await start();
    return ids();
  };
  // What isn't known yet gives no dose its alert back; what can't be known may not keep one from ringing.
  expect(await startsAnew(new Promise(() => {}))).not.toContain(tuesday);
  expect(await startsAnew([500, {}])).toContain(tuesday);
});

test('what another phone has marked rings no more once the member comes back, and leaves the list', async () => {
  answers['GET /medications'] = [200, { items: [{ ...pills, scheduleTimes: ['08:00', '13:00'] }] }];
  const dose = (time: string, changes: object) => ({
    medicationId: 'pills',
    scheduledFor: `2026-06-01T${time}:00-04:00`,
    ...changes,
  });
  const loggedAt = new Date(2026, 5, 1, 12, 5).toISOString();
  await start();
  await scheduleSnoozeNotification(
    { ...pills, pushEnabled: true } as unknown as Medication,
    dose('08:00', {}).scheduledFor,
    new Date(2026, 5, 1, 12, 10),
  );
  expect(ids()).toContain('snooze/pills/2026-06-01T08:00');
  expect(ids()).toContain('medicine/pills/1/13:00');
  for (const time of ['07:00', '08:00']) {
    const data = { kind: 'medication', medicationId: 'pills', time };
    await notifications.show({ id: `asha/medicine/pills/1/${time}`, title: 'Quvera', data });
  }
  marks['2026-06-01'] = [
    200,
    { items: ['08:00', '13:00'].map((time) => dose(time, { status: 'taken', loggedAt })) },
  ];
  setAppPhase('background');
  setAppPhase('active');
  await pass(10);
  expect(ids()).not.toContain('snooze/pills/2026-06-01T08:00');
  expect(ids()).not.toContain('medicine/pills/1/13:00');
  expect([...shown.keys()]).toEqual(['asha/medicine/pills/1/07:00']);
});

test('what was deleted, added or switched off on another phone holds here once the member comes back', async () => {
  await start();
  answers['GET /medications'] = [200, { items: [] }];
  answers['GET /reminders'] = [200, { items: [{ ...tea, id: 'milk' }] }];
  await pass(HOUR_MS);
  setAppPhase('background');
  setAppPhase('active');
  await pass(10);
  expect(ids()).toEqual(['reminder/milk/1/16:00']);
  answers['GET /users/me/notification-preferences'] = [200, { masterEnabled: false }];
  setAppPhase('background');
  setAppPhase('active');
  await pass(10);
  expect(ids()).toEqual([]);
});
