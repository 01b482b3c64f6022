import { QueryClient } from '@tanstack/react-query';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { resetAppState } from '../../../platform/appState.fake';
import { resetKeyValueStore } from '../../../platform/keyValueStore.fake';
import { notifications, planned, resetNotifications } from '../../../platform/notifications.fake';
import { setUptime } from '../../../platform/uptime.fake';
import { alertQueue } from './alertQueue';
import { keepAlertsInStep } from './keepAlertsInStep';

const HOUR_MS = 3_600_000;
const today = (time: string) => `2026-06-01T${time}:00-04:00`;
const medicine = (id: string, more = {}) => ({
  id,
  name: id,
  scheduleTimes: ['08:00'],
  daysOfWeek: [1],
  startDate: '2026-05-01',
  endDate: null,
  isActive: true,
  ...more,
});

let cache: QueryClient;
let doses: object[];

/** Opens the app for a moment; gives the doses for which the phone then rings once more. */
const open = async () => {
  const stop = keepAlertsInStep(cache);
  await jest.advanceTimersByTimeAsync(2500);
  stop();
  const rung = [...planned.values()].filter(({ data }) => data?.kind === 'medication-snooze');
  planned.clear();
  return rung.map(({ data }) => data!.medicationId);
};

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 1, 9, 30) });
  cache = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  const medicines = ['open', 'taken', 'early', 'later', 'snoozed', 'listed', 'quiet'].map((id) =>
    medicine(id, { pushEnabled: id !== 'quiet' }),
  );
  const dose = (medicationId: string, time: string, more = {}) => ({
    medicationId,
    scheduledFor: today(time),
    status: 'pending',
    ...more,
  });
  doses = [
    dose('open', '08:00'),
    dose('taken', '08:00', { status: 'taken' }),
    dose('early', '07:00', { status: 'missed' }),
    dose('later', '10:00'),
    dose('snoozed', '08:00', { status: 'snoozed', snoozedUntil: today('09:40') }),
    dose('listed', '08:00'),
    dose('quiet', '08:00'),
  ];
  startFakeServer(({ line }) => {
    if (line.startsWith('GET /medications/due')) return [200, { items: doses }];
    return [200, { items: line === 'GET /medications' ? medicines : [] }];
  });
  await alertQueue.memberReady('asha');
  await notifications.show({
    id: 'asha/medicine/listed/1/08:00',
    title: 'Quvera',
    data: { kind: 'medication', medicationId: 'listed' },
  });
});
afterEach(() => {
  stopFakeServer();
  cache.clear();
  resetNotifications();
  resetKeyValueStore();
  resetAppState();
  setUptime(null);
  jest.useRealTimers();
});

test('what was due while the phone was locked after a restart rings once, if it may still be taken', async () => {
  setUptime(90 * HOUR_MS);
  expect(await open()).toEqual([]);
  setUptime(HOUR_MS);
  expect(await open()).toEqual(['open']);
  setUptime(2 * HOUR_MS);
  expect(await open()).toEqual([]);
});

test('a phone that has not restarted rings for no open dose again', async () => {
  setUptime(HOUR_MS);
  await open();
  setUptime(1.5 * HOUR_MS);
  expect(await open()).toEqual([]);
});
