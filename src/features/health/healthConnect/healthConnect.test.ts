import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { appState, resetAppState, setAppPhase } from '../../../platform/appState.fake';
import { resetClock, setNow } from '../../../platform/clock.fake';
import {
  answerHealthRequest,
  healthConnect,
  resetHealthConnect,
  setHealthConnect,
} from '../../../platform/healthConnect.fake';
import { resetKeyValueStore } from '../../../platform/keyValueStore.fake';
import {
  getGrantedHealthConnectRecords,
  getHealthConnectStatus,
  requestHealthConnectPermissions,
} from './access';
import { connectedMember, keepHealthConnectFor } from './connectedMember';
import { readHealthConnectDays } from './reading/readHealthConnectDays';
import { HEALTH_CONNECT_RECORDS, missingHealthConnectRecords } from './reading/records';
import { lastDays } from './reading/syncDays';
import { daysToRead, syncHealthConnect } from './syncHealthConnect';

const NOW = '2026-12-10T17:00:00.000Z'; // noon where the tests run

beforeEach(async () => {
  // First: the readings are those of the weeks before it.
  setNow(NOW);
  resetHealthConnect();
  resetKeyValueStore();
  resetAppState();
  await keepHealthConnectFor('asha');
  answerHealthRequest(HEALTH_CONNECT_RECORDS);
});
afterEach(() => {
  resetClock();
  stopFakeServer();
});

const connect = async () => {
  const granted = await requestHealthConnectPermissions();
  await connectedMember.connect('asha');
  return granted;
};

test('a window has whole days of the calendar, the last being today', () => {
  expect(lastDays(2).map(({ date, start, end }) => [date, start, end])).toEqual([
    ['2026-12-09', '2026-12-09T05:00:00.000Z', '2026-12-10T05:00:00.000Z'],
    ['2026-12-10', '2026-12-10T05:00:00.000Z', '2026-12-11T05:00:00.000Z'],
  ]);
  expect([0, 7.9, 120].map((count) => lastDays(count).length)).toEqual([1, 7, 90]);
  const clocksChange = lastDays(1, new Date(2026, 2, 8, 12))[0]!;
  expect(Date.parse(clocksChange.end) - Date.parse(clocksChange.start)).toBe(23 * 3_600_000);
});

test.each([
  [null, 30],
  ['2026-12-10T16:00:00.000Z', 7],
  ['2026-12-03T04:59:00.000Z', 9],
  ['2026-11-19T17:00:00.000Z', 22],
  ['2026-06-01T00:00:00.000Z', 30],
])('after a sync at %s, %i days are read', (lastSyncAt, days) => expect(daysToRead(lastSyncAt)).toBe(days));

test.each([
  [3, 'available'],
  [2, 'update_required'],
  [1, 'unavailable'],
])('status %i is %s', async (sdkStatus, status) => {
  setHealthConnect({ sdkStatus });
  expect(await getHealthConnectStatus()).toBe(status);
});

test('only the member who connected here may have the readings', async () => {
  answerHealthRequest(['Weight', 'Steps']);
  expect(await connect()).toEqual(['Steps', 'Weight']);
  expect(await getGrantedHealthConnectRecords()).toEqual(['Steps', 'Weight']);
  expect(missingHealthConnectRecords(['Steps', 'Weight'])).toHaveLength(12);

  await keepHealthConnectFor('ravi');
  expect(await getGrantedHealthConnectRecords()).toEqual([]);
  await keepHealthConnectFor('asha');
  expect(await getGrantedHealthConnectRecords()).toHaveLength(2);
  await connectedMember.disconnect();
  expect(await getGrantedHealthConnectRecords()).toEqual([]);
});

test('what may not be read is absent, and a total that fails leaves the workout', async () => {
  answerHealthRequest(['Steps', 'ExerciseSession', 'Distance', 'Weight']);
  const granted = await connect();
  const { total } = healthConnect;
  healthConnect.total = async (type, range) => {
    // The length of a run, not of a day.
    if (Date.parse(range.end) - Date.parse(range.start) < 3_600_000) throw new Error('Busy');
    return total(type, range);
  };
  const read = await readHealthConnectDays(lastDays(3), granted);
  expect(
    Object.entries(read)
      .filter(([, value]) => value)
      .map(([kind]) => kind)
      .sort(),
  ).toEqual(['distance', 'exercise', 'steps', 'weight']);
  expect(read.exercise).toHaveLength(2);
  expect(read.exercise?.[0]).toMatchObject({ exerciseType: 56, distanceM: undefined });
});

test('a member who leaves the app while it reads loses nothing: only an app in front is told what there is', async () => {
  const granted = await connect();
  const whole = await readHealthConnectDays(lastDays(3), granted);
  const { total, readPage } = healthConnect;
  let questions = 0;
  const leavesAtTimes = () => {
    questions += 1;
    if (questions % 5) return;
    setAppPhase('background');
    setTimeout(() => setAppPhase('active'), 1);
  };
  healthConnect.total = async (type, range) => {
    leavesAtTimes();
    if (appState.current() !== 'active') throw new Error('Only in front');
    return total(type, range);
  };
  healthConnect.readPage = async (...question) => {
    leavesAtTimes();
    return appState.current() === 'active' ? readPage(...question) : { readings: [] };
  };
  expect(await readHealthConnectDays(lastDays(3), granted)).toEqual(whole);
  expect(questions).toBeGreaterThan(20);
});

test('a watch that writes every minute leaves out the oldest, never today', async () => {
  const granted = await connect();
  healthConnect.readPage = async (type, range, pageToken = '0') => {
    if (type !== 'HeartRate') return { readings: [] };
    const newest = Date.parse(range.end) - Number(pageToken) * 60_000;
    const readings = Array.from({ length: 1000 }, (_, index) => ({
      samples: [{ time: new Date(newest - index * 60_000).toISOString(), bpm: 60 }],
    }));
    return { readings: readings as never[], nextPage: String(Number(pageToken) + 1000) };
  };
  const { heartRate = [] } = await readHealthConnectDays(lastDays(30), granted);
  expect(heartRate.at(-1)?.time).toBe('2026-12-11T05:00:00.000Z');
  // The day in which the pages ended is left out: its later hours would pass for the whole.
  expect(heartRate[0]?.time).toBe('2026-11-28T05:00:00.000Z');
  expect(heartRate).toHaveLength(13 * 1440 + 1);
});

const DEVICE = { id: 'phone', provider: 'health_connect', name: 'Health Connect', lastSyncAt: null };
const CONSENT = { id: 'consent', provider: 'health_connect', status: 'connected' };
const serve = (consents: object[] = [CONSENT]) =>
  startFakeServer(({ line }) => {
    if (line === 'GET /devices') return [200, { items: [DEVICE] }];
    if (line === 'GET /health-connections') return [200, { items: consents }];
    return [200, DEVICE];
  });

test.each<[string, () => unknown, string]>([
  ['that cannot be read', () => setHealthConnect({ readError: `${'x'.repeat(400)}` }), 'x'.repeat(300)],
  [
    'that is no longer connected',
    () => connectedMember.disconnect(),
    'Quvera has no Health Connect permissions. Turn them on in Health Connect.',
  ],
])('of a phone %s the server hears the reason, and no reading', async (_name, breakIt, error) => {
  await connect();
  await breakIt();
  const sent = serve();
  await expect(syncHealthConnect()).rejects.toThrow(error);
  const uploads = sent.filter(({ line }) => !line.startsWith('GET'));
  expect(uploads.map(({ line, body }) => [line, body])).toEqual([
    ['POST /devices/phone/sync', { samples: [], error }],
  ]);
});

test('workouts that may be read are told in full, also when there were none', async () => {
  for (const [types, hasWindow] of [
    [['Steps'], false],
    [['ExerciseSession', 'Steps'], true],
  ] as const) {
    answerHealthRequest([...types]);
    await connect();
    const sent = serve();
    const { days } = await syncHealthConnect({ days: 1 });
    expect(days).toBe(1);
    expect('workoutsWindow' in (sent.at(-1)!.body as object)).toBe(hasWindow);
  }
});

test('a member who signs in while the devices are asked for gets none from the sync of another', async () => {
  await connect();
  const sent = startFakeServer(async () => {
    await keepHealthConnectFor('ravi');
    return [200, { items: [] }];
  });
  await expect(syncHealthConnect()).rejects.toThrow('no Health Connect permissions');
  expect(sent.filter(({ line }) => !line.startsWith('GET'))).toEqual([]);
});

test('who connected without a network has a consent before the first reading goes up', async () => {
  answerHealthRequest(['Steps']);
  await connect();
  const sent = serve([]);
  await syncHealthConnect({ days: 1 });
  const uploads = sent.filter(({ line }) => !line.startsWith('GET'));
  expect(uploads.map(({ line }) => line)).toEqual(['POST /health-connections', 'POST /devices/phone/sync']);
  expect(uploads[0]!.body).toEqual({ provider: 'health_connect', scopes: ['Steps'] });
});

test('a phone’s first sync reads a month, whatever the device was filled with before', async () => {
  await connect();
  const lastSyncAt = NOW;
  const read = jest.spyOn(healthConnect, 'total');
  const daysRead = async () => {
    read.mockClear();
    startFakeServer(({ line }) => {
      if (line === 'GET /devices') return [200, { items: [{ ...DEVICE, lastSyncAt }] }];
      return [200, line === 'GET /health-connections' ? { items: [CONSENT] } : DEVICE];
    });
    await syncHealthConnect();
    return read.mock.calls.filter(([type]) => type === 'Steps').length;
  };
  expect([await daysRead(), await daysRead()]).toEqual([30, 7]);
  read.mockRestore();
});

test('who disconnected on another phone is disconnected here too', async () => {
  await connect();
  const sent = serve([{ ...CONSENT, status: 'revoked' }]);
  await expect(syncHealthConnect()).rejects.toThrow('no Health Connect permissions');
  expect(sent.filter(({ line }) => !line.startsWith('GET'))).toEqual([]);
  expect(await getGrantedHealthConnectRecords()).toEqual([]);
});

test('nothing more is read once the member has disconnected, and nothing is sent', async () => {
  await connect();
  const { total, readPage } = healthConnect;
  const asked: string[] = [];
  healthConnect.total = (type, range) => {
    asked.push(type);
    return total(type, range);
  };
  healthConnect.readPage = async (type, ...question) => {
    asked.push(type);
    if (type === 'HeartRate') await connectedMember.disconnect();
    return readPage(type, ...question);
  };
  const sent = serve();
  await expect(syncHealthConnect()).rejects.toThrow('no Health Connect permissions');
  expect(asked.at(-1)).toBe('HeartRate');
  expect(sent.at(-1)?.body).toMatchObject({ samples: [] });
});
