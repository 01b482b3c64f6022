import { type ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { loginRequest, signupRequest } from '../../../api/account/auth';
import { fetchDeviceWorkouts } from '../../../api/health/deviceSync';
import { fetchDevices, removeDevice } from '../../../api/health/devices';
import { fetchHealthDashboard } from '../../../api/health/healthMetrics';
import { fetchRecoveryTrends } from '../../../api/health/recovery';
import { apiClient } from '../../../api/http/client';
import { getStoredTokens, storeTokens } from '../../../api/http/tokens';
import { diffDays } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { createSeededRandom } from '../../../lib/seededRandom';
import { appConfig, resetAppConfig } from '../../../platform/appConfig.fake';
import { clock, resetClock, setNow } from '../../../platform/clock.fake';
import { answerHealthRequest, healthConnect, resetHealthConnect } from '../../../platform/healthConnect.fake';
import { keyValueStore } from '../../../platform/keyValueStore.fake';
import { connectedMember, keepHealthConnectFor } from './connectedMember';
import { HEALTH_CONNECT_RECORDS } from './reading/records';
import { syncHealthConnect } from './syncHealthConnect';

const MINUTE_MS = 60_000;
const DAY = 1440;

let server: ChildProcess;
let folder: string;

/** Jest's environment has none that reaches beyond it. */
const fetchFromServer: typeof fetch = (url, { method, headers, body } = {}) =>
  new Promise((resolve, reject) => {
    const sent = request(
      String(url),
      { method, headers: Object.fromEntries(new Headers(headers)) },
      (answer) => {
        const parts: Buffer[] = [];
        answer.on('data', (part) => parts.push(part));
        answer.on('end', () => {
          const text = Buffer.concat(parts).toString();
          resolve(new Response(text || null, { status: answer.statusCode }));
        });
      },
    );
    sent.on('error', reject);
    sent.end(body);
  });

beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'quvera-syncs-'));
  server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
    env: { ...process.env, PORT: '0', PUBLIC_URL: '', DATA_FOLDER: folder, TEST_CONTROLS: '1' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const address = await new Promise<string>((resolve, reject) => {
    server.on('exit', () => reject(new Error('The server ended.')));
    server.stdout?.on('data', (text) => {
      const [, found] = /Open (\S+)/.exec(String(text)) ?? [];
      if (found) resolve(found);
    });
  });
  appConfig.apiUrl = `${address}/api`;
}, 60_000);

afterAll(() => {
  server.removeAllListeners('exit');
  server.kill();
  rmSync(folder, { recursive: true, force: true });
  resetAppConfig();
  resetClock();
});

const { fetch: realFetch } = globalThis;
beforeEach(() => {
  globalThis.fetch = fetchFromServer;
});
afterEach(() => {
  globalThis.fetch = realFetch;
});

const signUp = async (name: string) => {
  const answer = await signupRequest({
    fullName: name,
    email: `${name}@syncs.example`,
    password,
  });
  await storeTokens(answer.tokens.accessToken, answer.tokens.refreshToken);
  await keepHealthConnectFor(answer.user.id);
  await connectedMember.connect(answer.user.id);
};

/** What the server shows of the member's readings, without its own ids. */
const whatIsLeft = async () => ({
  workouts: (await fetchDeviceWorkouts(90)).map(({ id, ...workout }) => workout),
  days: await fetchRecoveryTrends(90),
  today: await fetchHealthDashboard(),
});

/** The server takes the next upload in, and the phone never hears of it. */
const loseAnswer = () => {
  globalThis.fetch = async (url, init) => {
    const answer = await fetchFromServer(url, init);
    if (!String(url).endsWith('/sync')) return answer;
    globalThis.fetch = fetchFromServer;
    throw new TypeError('Network request failed');
  };
};

const password = 'long-enough-1';

/** Signs in on a second phone, which has never seen the watch, and goes back to the first. */
const syncAnotherPhone = async (email: string) => {
  const { total, readPage } = healthConnect;
  const own = await getStoredTokens();
  const answer = await loginRequest({ email, password });
  if (!('tokens' in answer)) throw new Error('The second phone is not let in');
  await storeTokens(answer.tokens.accessToken, answer.tokens.refreshToken);
  const keys = (await keyValueStore.keys()).filter((key) => /lastSync|phone/.test(key));
  const kept = await Promise.all(keys.map(async (key) => [key, await keyValueStore.get(key)] as const));
  await keyValueStore.remove(...keys);
  healthConnect.total = async () => null;
  healthConnect.readPage = async () => ({ readings: [] });
  await syncHealthConnect();
  Object.assign(healthConnect, { total, readPage });
  for (const [key, value] of kept) await keyValueStore.set(key, value!);
  await storeTokens(own.accessToken!, own.refreshToken!);
};

const STEPS = [
  'sync',
  'two at once',
  'answer lost',
  'another phone',
  'device removed',
  'a week away',
] as const;

test.each([1, 2, 3, 4])(
  'syncs in any order leave what one sync leaves (seed %i)',
  async (seed) => {
    const { pick } = createSeededRandom(seed);
    // The server's time is the present, and goes on from there for each member.
    const began = new Date();
    setNow(began);
    resetHealthConnect();
    answerHealthRequest(HEALTH_CONNECT_RECORDS);
    await healthConnect.requestReading(HEALTH_CONNECT_RECORDS);
    const firstDay = localDateString(new Date(began.getFullYear(), began.getMonth(), began.getDate() - 29));

    let passed = 0;
    const pass = async (minutes: number) => {
      passed += minutes;
      setNow(new Date(began.getTime() + passed * MINUTE_MS));
      await apiClient.post('/test-controls/clock', { minutes });
    };

    await signUp(`phone-${seed}`);
    await syncHealthConnect();
    for (let index = 0; index < 8; index += 1) {
      const step = pick(STEPS);
      await pass(step === 'a week away' || step === 'another phone' ? 8 * DAY : pick([5, 95, 610, DAY]));
      if (step === 'two at once') await Promise.all([syncHealthConnect(), syncHealthConnect()]);
      if (step === 'answer lost') {
        loseAnswer();
        await expect(syncHealthConnect()).rejects.toThrow();
      }
      if (step === 'another phone') await syncAnotherPhone(`phone-${seed}@syncs.example`);
      if (step === 'device removed') {
        for (const { id } of await fetchDevices()) await removeDevice(id);
      }
      if (step !== 'answer lost') await syncHealthConnect();
    }
    await pass(20);
    await syncHealthConnect();
    await syncAnotherPhone(`phone-${seed}@syncs.example`);
    const left = await whatIsLeft();

    await signUp(`reference-${seed}`);
    await apiClient.post('/test-controls/clock', { minutes: passed });
    await syncHealthConnect({ days: diffDays(localDateString(clock.now()), firstDay) + 1 });
    const expected = await whatIsLeft();
    expect(expected.workouts.length).toBeGreaterThan(8);
    expect(new Set(expected.workouts.map(({ startedAt }) => startedAt)).size).toBe(expected.workouts.length);
    expect(left).toEqual(expected);
  },
  60_000,
);

test('a workout that was deleted on the watch goes also after the phone has signed in anew', async () => {
  setNow(new Date());
  resetHealthConnect();
  answerHealthRequest(HEALTH_CONNECT_RECORDS);
  await healthConnect.requestReading(HEALTH_CONNECT_RECORDS);
  await signUp('anew');
  await syncHealthConnect();
  const [newest, ...others] = await fetchDeviceWorkouts(90);

  const answer = await loginRequest({ email: 'anew@syncs.example', password });
  if (!('tokens' in answer)) throw new Error('The phone is not let in');
  await storeTokens(answer.tokens.accessToken, answer.tokens.refreshToken);
  const { readPage } = healthConnect;
  healthConnect.readPage = async (type, range, token) => {
    const page = await readPage(type, range, token);
    if (type !== 'ExerciseSession') return page;
    const start = Date.parse(newest!.startedAt);
    const isLeft = (reading: object) =>
      !('startTime' in reading) || Math.abs(Date.parse(String(reading.startTime)) - start) > 5 * MINUTE_MS;
    return { ...page, readings: page.readings.filter(isLeft) };
  };
  await syncHealthConnect();
  healthConnect.readPage = readPage;
  expect(await fetchDeviceWorkouts(90)).toEqual(others);
});
