import assert from 'node:assert/strict';
import { before, test } from 'node:test';
import type {
  DeviceSyncBatch,
  DeviceSyncSample,
  DeviceSyncStatus,
  DeviceSyncWorkout,
  DeviceWorkout,
} from '../../src/api/health/deviceSync';
import type { Device } from '../../src/api/health/devices';
import type { RecoverySummary } from '../../src/api/health/recovery';
import { addDays } from '../../src/lib/dates/calendarDates';
import { createSeededRandom } from '../../src/lib/seededRandom';
import { startTestServer } from '../testServer';

const { signUp, request, services, pass, now } = startTestServer();
const { db } = services;
let memberId: string;

/** Gives the phone's present access token, however much time has passed. */
const newPhone = () => {
  let tokens = services.sessions.start(memberId, 'A phone');
  return () => {
    tokens = services.sessions.refresh(tokens.refreshToken) ?? assert.fail('The phone is signed out');
    return tokens.accessToken;
  };
};
type Phone = ReturnType<typeof newPhone>;
let onlyPhone: Phone;

before(async () => {
  memberId = (await signUp()).id;
  onlyPhone = newPhone();
});

const send = <Data>(method: string, path: string, body?: object, phone = onlyPhone) =>
  request<Data>(method, path, { token: phone(), body });
const ask = async <Data>(method: string, path: string, body?: object, phone?: Phone) => {
  const { status, data } = await send<Data>(method, path, body, phone);
  assert.ok(status < 300, `${method} ${path}: ${status} ${JSON.stringify(data)}`);
  return data;
};
const pair = (name: string, permissions?: string[]) =>
  ask<Device>('POST', '/devices', { provider: 'health_connect', kind: 'other', name, permissions });
const sync = ({ id }: Device, batch: DeviceSyncBatch, phone?: Phone) =>
  ask<Device>('POST', `/devices/${id}/sync`, batch, phone);

const INDIA_MS = 330 * 60_000;
const todayInIndia = () => new Date(now().getTime() + INDIA_MS).toISOString().slice(0, 10);
const momentAt = (date: string, hour: number) =>
  new Date(Date.parse(date) - INDIA_MS + hour * 3_600_000).toISOString();

/** What is left of a device's readings, whenever they came in. */
const storedFor = (deviceId: string) => ({
  samples: db.deviceSamples
    .list({ memberId, deviceId })
    .map(({ deviceId, receivedAt, sentBy, ...day }) => day)
    .sort((one, other) => one.date.localeCompare(other.date)),
  workouts: db.deviceWorkouts
    .list({ memberId, deviceId })
    .map(({ deviceId, sentBy, ...workout }) => workout)
    .sort((one, other) => one.startedAt.localeCompare(other.startedAt)),
});

/** What a watch wrote on a date, up to the present moment; some nights have stages, some days a run. */
const sampleOf = (date: string, windowStart: string): DeviceSyncSample => {
  const number = Date.parse(date) / 86_400_000;
  const hoursSoFar = Math.min(24, (now().getTime() - Date.parse(momentAt(date, 0))) / 3_600_000);
  const run = (start: string, title: string): DeviceSyncWorkout => {
    const end = momentAt(date, 24.8);
    return { start, end, activity: 'run', exerciseType: 56, title, distanceM: 5000 + number };
  };
  const runs: DeviceSyncWorkout[] = [];
  if (number % 3 === 0 && hoursSoFar > 8) {
    runs.push({ start: momentAt(date, 7), end: momentAt(date, 7.5), activity: 'walk', exerciseType: 79 });
  }
  // A run across midnight that two apps recorded: the second began after it, and is seen alone from there on.
  if (number % 5 === 0 && hoursSoFar === 24) runs.push(run(momentAt(date, 23.8), 'Late run'));
  if (number % 5 === 1 && date === windowStart) {
    const previous = addDays(date, -1);
    runs.push({ ...run(momentAt(date, 0.1), 'Late run'), end: momentAt(previous, 24.8) });
  }
  return {
    date,
    steps: Math.round(hoursSoFar * 400),
    sleepHours: 6 + (number % 4) / 2,
    sleepInBedMin: 500,
    ...(number % 2 === 0 && { sleepDeepMin: 60 + (number % 30), sleepRemMin: 80 }),
    ...(number % 7 === 0 && { weightKg: 70 }),
    ...(runs.length && { workouts: runs }),
  };
};
const batchOf = (days: number): DeviceSyncBatch => {
  const today = todayInIndia();
  const dates = Array.from({ length: days }, (_, index) => addDays(today, -(days - 1 - index)));
  return {
    samples: dates.map((date) => sampleOf(date, dates[0]!)),
    workoutsWindow: { start: momentAt(dates[0]!, 0), end: momentAt(today, 24) },
  };
};
/** From the day of the last sync, a week at least and thirty days at most. */
const nextBatch = ({ lastSyncAt }: Device) => {
  if (!lastSyncAt) return batchOf(30);
  const since = Math.ceil((now().getTime() - Date.parse(lastSyncAt)) / 86_400_000) + 1;
  return batchOf(Math.min(30, Math.max(7, since)));
};

test('syncs in any order, repeated, late and lost, leave what one sync leaves', async () => {
  for (let seed = 0; seed < 12; seed += 1) {
    const random = createSeededRandom(seed);
    const name = `Phone ${seed}`;
    const firstDay = addDays(todayInIndia(), -29);
    let phone = await sync(await pair(name), batchOf(30));
    for (let step = 0; step < 12; step += 1) {
      pass(random.pick([5, 90, 600, 1440, 3000, 7 * 1440]));
      const batch = nextBatch(phone);
      const what = random.pick(['sync', 'answer lost', 'overtaken', 'removed', 'failed']);
      if (what === 'removed') {
        await ask('DELETE', `/devices/${phone.id}`);
        assert.equal((await send('POST', `/devices/${phone.id}/sync`, batch)).status, 404);
        phone = await pair(name);
      } else if (what === 'failed') {
        phone = await sync(phone, { samples: [], error: 'No answer' });
      } else {
        if (what === 'overtaken') {
          pass(20);
          await sync(phone, nextBatch(phone));
        }
        const answer = await sync(phone, batch);
        if (what !== 'answer lost') phone = answer;
      }
    }
    await sync(phone, nextBatch(phone));

    const reference = await pair(`All at once ${seed}`);
    const days = (Date.parse(todayInIndia()) - Date.parse(firstDay)) / 86_400_000 + 1;
    const { samples, workoutsWindow } = batchOf(days);
    for (let start = 0; start < samples.length; start += 100) {
      await sync(reference, { samples: samples.slice(start, start + 100) });
    }
    assert.ok(workoutsWindow);
    assert.deepEqual(storedFor(phone.id), storedFor(reference.id), `seed ${seed}`);
  }
});

test('a day takes what a device may supply, and keeps what belongs together', async () => {
  const date = todayInIndia();
  const night = { sleepHours: 7.5, sleepInBedMin: 480, sleepDeepMin: 90 };
  const heart = { hrMin: 48, hrMax: 150, hrAvg: 71 };
  const walk = {
    start: momentAt(date, 7),
    end: momentAt(date, 8),
    activity: 'walk',
    exerciseType: 79,
  } as const;
  const all = ['steps', 'heart_rate', 'sleep', 'spo2', 'stress', 'workouts'];
  const without = (permission: string) => all.filter((each) => each !== permission);
  type Values = Partial<Record<keyof DeviceSyncSample, unknown>>;
  const cases: [name: string, permissions: string[], sent: Values[], kept: Values, ingested: number][] = [
    ['absent values stay', all, [{ steps: 10, spo2: 97 }, { steps: 5 }], { steps: 5, spo2: 97 }, 1],
    ['a new night has no old stages', all, [night, { sleepHours: 6 }], { sleepHours: 6 }, 1],
    [
      'nor a new heart rate old extremes',
      all,
      [{ ...heart, hrvMs: 40 }, { hrAvg: 70 }],
      { hrAvg: 70, hrvMs: 40 },
      1,
    ],
    [
      'stages without a length say nothing',
      all,
      [night, { sleepDeepMin: 5, steps: 1 }],
      { ...night, steps: 1 },
      1,
    ],
    [
      'half a blood pressure',
      all,
      [{ systolicBp: 120, diastolicBp: 80 }, { systolicBp: 110 }, { systolicBp: 80, diastolicBp: 90 }],
      { systolicBp: 120, diastolicBp: 80 },
      0,
    ],
    [
      'out of range',
      all,
      [{ steps: 200_001, restingHr: 19, hrvMs: 0, spo2: 50, weightKg: 'x' }],
      { spo2: 50 },
      1,
    ],
    [
      'no heart',
      without('heart_rate'),
      [{ ...heart, restingHr: 50, hrvMs: 9, respiratoryRate: 14, steps: 1 }],
      { steps: 1 },
      1,
    ],
    ['no sleep', without('sleep'), [{ ...night, weightKg: 70.2 }], { weightKg: 70.2 }, 1],
    ['no steps', without('steps'), [{ steps: 9, distanceM: 9, activeMinutes: 9 }], { activeMinutes: 9 }, 1],
    [
      'no workouts',
      without('workouts'),
      [{ workouts: [walk], activeMinutes: 60, steps: 9 }],
      { steps: 9 },
      1,
    ],
    [
      'nothing but a scale',
      [],
      [{ steps: 9, bodyFatPercent: 20, vo2max: 41.5 }],
      { bodyFatPercent: 20, vo2max: 41.5 },
      2,
    ],
  ];
  for (const [name, permissions, sent, kept, ingested] of cases) {
    const device = await pair(name, permissions);
    for (const values of sent) {
      // One day that can't be read doesn't hold up the others.
      const samples = [
        { date: '2026-02-30', steps: 7 },
        { date, ...values },
      ] as DeviceSyncSample[];
      assert.equal((await sync(device, { samples })).status, 'paired');
    }
    const [stored, ...others] = storedFor(device.id).samples;
    const { memberId: owner, date: day, ...values } = stored!;
    assert.deepEqual(
      Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null)),
      kept,
      name,
    );
    assert.deepEqual([others.length, storedFor(device.id).workouts.length], [0, 0], name);
    const { items } = await ask<{ items: DeviceSyncStatus[] }>('GET', '/devices/sync-status');
    assert.equal(items.at(-1)?.latestRun?.recordsIngested, ingested, name);
  }
});

test('days that no phone can have read yet, or any more, are left out', async () => {
  const today = todayInIndia();
  const device = await pair('A clock gone wrong');
  const days = [-40_000, -731, -730, 0, 1, 2].map((days) => addDays(today, days));
  const samples = days.map((date): DeviceSyncSample => {
    const run = {
      start: momentAt(date, 7),
      end: momentAt(date, 8),
      activity: 'run',
      exerciseType: 56,
    } as const;
    return { date, steps: 100, workouts: [run, { ...run, start: momentAt(addDays(date, -900), 7) }] };
  });
  await sync(device, { samples });
  const { samples: stored, workouts } = storedFor(device.id);
  assert.deepEqual(
    [stored.map(({ date }) => date), workouts.map(({ startedAt }) => startedAt)],
    [days.slice(2, 5), days.slice(2, 5).map((date) => momentAt(date, 7))],
  );
});

test('a window replaces its workouts, also by none, unless the device may not tell', async () => {
  const date = todayInIndia();
  const watch = await pair('A watch');
  const window = { start: momentAt(date, 0), end: momentAt(date, 24) };
  const workout = (hour: number, activity: DeviceSyncWorkout['activity']): DeviceSyncWorkout => {
    return { start: momentAt(date, hour), end: momentAt(date, hour + 1), activity, exerciseType: 0 };
  };
  const listed = async () => {
    const { items } = await ask<{ items: DeviceWorkout[] }>('GET', '/devices/workouts?days=1');
    return items.flatMap((each) =>
      each.deviceName === 'A watch' ? [[each.activity, each.durationMin]] : [],
    );
  };
  const both = [workout(-1, 'swim'), workout(6, 'run'), workout(7, 'yoga'), workout(5, 'walk')];
  await sync(watch, { samples: [{ date, workouts: both }], workoutsWindow: window });
  assert.deepEqual(
    await listed(),
    [
      ['yoga', 60],
      ['run', 60],
      ['walk', 60],
    ],
    'newest first',
  );

  await ask('PATCH', `/devices/${watch.id}`, { permissions: ['steps'] });
  await sync(watch, { samples: [], workoutsWindow: window });
  assert.equal((await listed()).length, 3);
  await ask('PATCH', `/devices/${watch.id}`, { permissions: ['workouts'] });
  await sync(watch, { samples: [], workoutsWindow: window });
  assert.deepEqual(await listed(), []);
  assert.equal(storedFor(watch.id).workouts.length, 1);
});

test('of two phones, each takes back only the workouts that it sent itself', async () => {
  const date = todayInIndia();
  const shared = await pair('Two phones');
  const workoutsWindow = { start: momentAt(date, 0), end: momentAt(date, 24) };
  const at = (hour: number): DeviceSyncWorkout => {
    return { start: momentAt(date, hour), end: momentAt(date, hour + 1), activity: 'run', exerciseType: 56 };
  };
  const [oldPhone, nextPhone] = [newPhone(), newPhone()];
  const hoursAfter = async (phone: Phone, ...hours: number[]) => {
    const samples = hours.length ? [{ date, workouts: hours.map(at) }] : [];
    await sync(shared, { samples, workoutsWindow }, phone);
    return storedFor(shared.id).workouts.map(({ startedAt }) =>
      Math.round((Date.parse(startedAt) - Date.parse(workoutsWindow.start)) / 3_600_000),
    );
  };
  assert.deepEqual(await hoursAfter(oldPhone, 6, 8), [6, 8]);
  assert.deepEqual(await hoursAfter(nextPhone), [6, 8], 'the new phone has never seen the watch');
  assert.deepEqual(await hoursAfter(nextPhone, 10, 12), [6, 8, 10, 12]);
  assert.deepEqual(await hoursAfter(oldPhone, 8), [8, 10, 12], 'deleted on the watch of the old phone');
  assert.deepEqual(await hoursAfter(nextPhone, 8, 12), [8, 12], 'and on that of the new one');
  assert.deepEqual(await hoursAfter(oldPhone), [8, 12], 'the new phone has it too by now');
  assert.deepEqual(await hoursAfter(nextPhone, 12), [12]);

  db.sql.run('UPDATE device_workouts SET sent_by = NULL WHERE device_id = ?')(shared.id);
  assert.deepEqual(await hoursAfter(oldPhone), [12], 'who sent it is not known');
  assert.deepEqual(await hoursAfter(nextPhone, 12), [12]);
  assert.deepEqual(await hoursAfter(nextPhone), []);
});

test('the active minutes of a day go with its last workout', async () => {
  const date = todayInIndia();
  const device = await pair('Health Connect');
  const workoutsWindow = { start: momentAt(date, 0), end: momentAt(date, 24) };
  const workout = {
    start: momentAt(date, 1),
    end: momentAt(date, 9),
    activity: 'walk',
    exerciseType: 79,
  } as const;
  const kept = { date, steps: 900 };
  await sync(device, { samples: [{ ...kept, activeMinutes: 480, workouts: [workout] }], workoutsWindow });
  const minutes = () =>
    storedFor(device.id).samples.map(({ steps, activeMinutes }) => [steps, activeMinutes]);
  assert.deepEqual(minutes(), [[900, 480]]);
  await sync(device, { samples: [{ ...kept, activeMinutes: 45 }] });
  assert.deepEqual(minutes(), [[900, 45]], 'typed in');
  await sync(device, { samples: [kept], workoutsWindow });
  assert.deepEqual(minutes(), [[900, null]], 'deleted on the watch');
  await sync(device, { samples: [{ ...kept, activeMinutes: 45 }] });
  await sync(device, { samples: [kept], workoutsWindow });
  assert.deepEqual(minutes(), [[900, 45]], 'there was no workout that they came from');
});

test('of a day that two phones tell of, the fuller figures stay', async () => {
  const date = todayInIndia();
  const device = await pair('Health Connect');
  const hour = (number: number) => ({ hour: number, min: 60, max: 80, avg: 70 });
  type Step = ['old' | 'new', Partial<DeviceSyncSample>, Partial<DeviceSyncSample>];
  const cases: Record<string, Step[]> = {
    steps: [
      ['old', { steps: 8000 }, { steps: 8000 }],
      ['old', { steps: 7900 }, { steps: 7900 }], // one phone corrects itself
      ['new', { steps: 200 }, { steps: 7900 }],
      ['new', { steps: 9000 }, { steps: 9000 }],
      ['old', { steps: 8100 }, { steps: 9000 }],
    ],
    sleep: [
      ['old', { sleepHours: 7, sleepDeepMin: 90 }, { sleepHours: 7, sleepDeepMin: 90 }],
      ['new', { sleepHours: 8 }, { sleepHours: 7, sleepDeepMin: 90 }],
      ['new', { sleepHours: 6, sleepDeepMin: 60 }, { sleepHours: 6, sleepDeepMin: 60 }],
    ],
    heart: [
      ['old', { hrAvg: 70, hrHourly: [hour(6), hour(7)] }, { hrAvg: 70 }],
      ['new', { hrAvg: 99, hrHourly: [hour(9)] }, { hrAvg: 70 }],
      ['new', { hrAvg: 75, hrHourly: [hour(9), hour(10)] }, { hrAvg: 75 }],
    ],
    weight: [
      ['old', { weightKg: 70 }, { weightKg: 70 }],
      ['new', { weightKg: 69 }, { weightKg: 69 }],
    ],
  };
  for (const [name, steps] of Object.entries(cases)) {
    db.deviceSamples.remove({ memberId, deviceId: device.id });
    const phones = { old: newPhone(), new: newPhone() };
    for (const [phone, values, kept] of steps) {
      await sync(device, { samples: [{ date, ...values }] }, phones[phone]);
      assert.deepEqual(
        { ...storedFor(device.id).samples[0], ...kept },
        storedFor(device.id).samples[0],
        name,
      );
    }
  }
  const typed = await pair('Typed in');
  await sync(typed, { samples: [{ date, steps: 9000 }] }, newPhone());
  await sync(typed, { samples: [{ date, steps: 900 }] }, newPhone());
  assert.equal(storedFor(typed.id).samples[0]?.steps, 900, 'what was typed is corrected on any phone');
});

test('a typed value takes the place of what phones have read, and later readings are held against it', async () => {
  const date = todayInIndia();
  const device = await pair('Health Connect');
  const night = { sleepHours: 7, sleepDeepMin: 90 };
  type Values = Partial<DeviceSyncSample>;
  type Step = [by: 'this phone' | 'another phone' | 'the member', Values];
  const cases: [steps: Step[], kept: Record<string, number | null>][] = [
    [
      [
        ['another phone', { steps: 80_000, spo2: 97 }],
        ['the member', { steps: 8000 }],
      ],
      { steps: 8000, spo2: 97 },
    ],
    [
      [
        ['this phone', { steps: 900 }],
        ['the member', { steps: 500 }],
      ],
      { steps: 500 },
    ],
    [
      [
        ['the member', { steps: 9000 }],
        ['the member', { steps: 900 }],
      ],
      { steps: 900 },
    ],
    [
      [
        ['this phone', night],
        ['the member', { sleepHours: 6 }],
      ],
      { sleepHours: 6, sleepDeepMin: null },
    ],
    [
      [
        ['the member', { steps: 8000 }],
        ['this phone', { steps: 200 }],
      ],
      { steps: 8000 },
    ],
    [
      [
        ['the member', { steps: 8000 }],
        ['this phone', { steps: 8100 }],
      ],
      { steps: 8100 },
    ],
    [
      [
        ['the member', { restingHr: 50 }],
        ['this phone', { restingHr: 61 }],
      ],
      { restingHr: 61 },
    ],
  ];
  for (const [steps, kept] of cases) {
    db.deviceSamples.remove({ memberId, deviceId: device.id });
    const other = newPhone();
    for (const [by, values] of steps) {
      const batch = { samples: [{ date, ...values }], isTyped: by === 'the member' };
      await sync(device, batch, by === 'another phone' ? other : onlyPhone);
    }
    const [stored] = storedFor(device.id).samples;
    assert.deepEqual({ ...stored, ...kept }, stored, JSON.stringify(steps));
  }
});

test('a failed sync says why and keeps the time of the last good one', async () => {
  const scale = await pair('Smart Scale');
  assert.deepEqual([scale.lastSyncAt, scale.permissions.length], [null, 6]);
  const synced = await sync(scale, { samples: [], batteryPct: 60 });
  pass(60);
  const failed = await sync(scale, { samples: [], error: 'x'.repeat(400) });
  assert.deepEqual(
    [failed.status, failed.lastError?.length, failed.lastSyncAt, failed.batteryPct],
    ['error', 300, synced.lastSyncAt, 60],
  );
  await ask('PATCH', `/devices/${scale.id}`, { permissions: ['sleep', 'sleep'] });
  await ask('DELETE', `/devices/${scale.id}`);
  const back = await pair('Smart Scale');
  assert.deepEqual([back.id, back.permissions], [scale.id, ['sleep']], 'what was switched off stays off');
  const mended = await sync(scale, { samples: [] });
  assert.deepEqual([mended.status, mended.lastError], ['paired', null]);
});

test('each source of health data has one consent', async () => {
  const garmin = (scopes: string[]) =>
    ask<{ id: string }>('POST', '/health-connections', { provider: 'garmin', scopes });
  const list = async () => (await ask<{ items: object[] }>('GET', '/health-connections')).items;
  const { id } = await garmin(['sleep']);
  await ask('DELETE', `/health-connections/${id}`);
  assert.deepEqual(await list(), [{ id, provider: 'garmin', status: 'revoked', scopes: ['sleep'] }]);
  await garmin(['steps']);
  assert.deepEqual(await list(), [{ id, provider: 'garmin', status: 'connected', scopes: ['steps'] }]);
});

test('a device is disconnected with its source, and the recovery page then names another', async () => {
  const { id } = await ask<{ id: string }>('POST', '/health-connections', { provider: 'whoop', scopes: [] });
  const band = await ask<Device>('POST', '/devices', { provider: 'whoop', kind: 'band', name: 'Band' });
  const statuses = async () => {
    const { items } = await ask<{ items: Device[] }>('GET', '/devices');
    const { device } = await ask<RecoverySummary>('GET', '/recovery/summary');
    return [items.find((one) => one.id === band.id)?.status, device?.name === band.name];
  };
  pass(1);
  await sync(band, { samples: [] });
  assert.deepEqual(await statuses(), ['paired', true]);
  await ask('DELETE', `/health-connections/${id}`);
  assert.deepEqual(await statuses(), ['disconnected', false]);
  await sync(band, { samples: [] });
  await sync(band, { samples: [{ date: todayInIndia(), steps: 900 }], isTyped: true });
  assert.deepEqual(await statuses(), ['disconnected', false], 'an upload was late, and a value typed');
  await sync(band, { samples: [], error: 'No longer allowed' });
  assert.deepEqual(await statuses(), ['disconnected', false]);
  await ask('POST', '/health-connections', { provider: 'whoop', scopes: [] });
  assert.deepEqual(await statuses(), ['error', true]);
  await sync(band, { samples: [] });
  assert.deepEqual(await statuses(), ['paired', true]);
});
