import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { DataStream, DeviceSyncSample } from '../../src/api/health/deviceSync';
import type { Device } from '../../src/api/health/devices';
import type { HealthDashboard, HealthMetricSeries } from '../../src/api/health/healthMetrics';
import type {
  Readiness,
  RecoveryEntry,
  RecoverySummary,
  RecoveryTrends,
} from '../../src/api/health/recovery';
import { createSeededRandom } from '../../src/lib/seededRandom';
import { startTestServer } from '../testServer';

const TODAY = '2026-03-02';
const WATCH = { provider: 'health_connect', name: 'Health Connect', kind: 'other' };
const BAND = { provider: 'fitbit', name: 'A band', kind: 'band' };
const RING = { provider: 'health_connect', name: 'A ring', kind: 'ring' };
type Sent = Omit<DeviceSyncSample, 'date'>;

const { signUp, request, services, now, pass } = startTestServer();

const newMember = async () => {
  const { id, ask } = await signUp();
  return {
    id,
    ask,
    log: (entry: Omit<RecoveryEntry, 'date'>, date = TODAY) => ask('PUT', '/recovery', { date, ...entry }),
    measure: async (device: object, sample: Sent, date = TODAY) => {
      const { id: deviceId } = await ask<Device>('POST', '/devices', device);
      await ask('POST', `/devices/${deviceId}/sync`, { samples: [{ date, ...sample }] });
    },
  };
};

test('one record of each day, with its night, its readings and its score, stands in readiness and trends', async () => {
  const bed = { sleepStart: '2026-03-01T17:30:00.000Z', sleepEnd: '2026-03-02T01:30:00.000Z' };
  const staged: Sent = { sleepHours: 8, sleepInBedMin: 500, sleepDeepMin: 90, restingHr: 55, hrvMs: 60 };
  const felt = { energyLevel: 5, soreness: 2 };
  type Case = {
    log?: Omit<RecoveryEntry, 'date'>;
    /** After the log. */
    checkIn?: object;
    /** To the log, after the check-in. */
    added?: Omit<RecoveryEntry, 'date'>;
    devices?: [object, Sent][];
    /** Hours, minutes in bed, minutes of deep sleep. */
    night: (number | null)[];
    /** Resting heart rate and HRV. */
    heart: (number | null)[];
    score: number | null;
    from: string | null;
  };
  const none = [null, null, null];
  const wornOut = { period: 'daily', energy: 1, soreness: 5, adherence: 3 };
  const cases: Record<string, Case> = {
    typed: {
      log: { sleepHours: 7, ...felt },
      night: [7, null, null],
      heart: [null, null],
      score: 83,
      from: 'log',
    },
    'from a watch': {
      devices: [[WATCH, staged]],
      night: [8, 500, 90],
      heart: [55, 60],
      score: 83,
      from: 'Health Connect',
    },
    'from a watch, with a check-in': {
      devices: [[WATCH, staged]],
      checkIn: wornOut,
      night: [8, 500, 90],
      heart: [55, 60],
      score: 50,
      from: 'Health Connect',
    },
    'typed, with a check-in since': {
      log: { sleepHours: 7, ...felt },
      checkIn: wornOut,
      night: [7, null, null],
      heart: [null, null],
      score: 25,
      from: 'log',
    },
    'typed, with a night that is added after a check-in': {
      log: felt,
      checkIn: wornOut,
      added: { sleepHours: 7 },
      night: [7, null, null],
      heart: [null, null],
      score: 25,
      from: 'log',
    },
    'typed, with the energy alone told again after a check-in': {
      log: { sleepHours: 7, ...felt },
      checkIn: wornOut,
      added: { energyLevel: 2 },
      night: [7, null, null],
      heart: [null, null],
      score: 33,
      from: 'log',
    },
    'both, with typed hours': {
      log: { sleepHours: 6, energyLevel: 5 },
      devices: [[WATCH, staged]],
      night: [6, null, null],
      heart: [55, 60],
      score: 75,
      from: 'Health Connect',
    },
    'both, with a typed heart rate': {
      log: { restingHeartRate: 62 },
      devices: [[WATCH, staged]],
      night: [8, 500, 90],
      heart: [62, 60],
      score: 83,
      from: 'Health Connect',
    },
    'two devices': {
      devices: [
        [BAND, { sleepHours: 6, restingHr: 60 }],
        [WATCH, staged],
      ],
      night: [6, null, null],
      heart: [60, 60],
      score: 67,
      from: 'A band',
    },
    'two devices filled by hand': {
      devices: [
        [BAND, { sleepHours: 6, restingHr: 60, hrvMs: 40 }],
        [RING, { sleepHours: 7 }],
      ],
      night: [7, null, null],
      heart: [60, 40],
      score: 75,
      from: 'A ring',
    },
    'a night without stages': {
      devices: [[WATCH, { sleepHours: 7, sleepInBedMin: 420, restingHr: 55, hrvMs: 60 }]],
      night: [7, 420, null],
      heart: [55, 60],
      score: 75,
      from: 'Health Connect',
    },
    'bed times alone': { log: bed, night: [8, 480, null], heart: [null, null], score: null, from: 'log' },
    'bed times and a watch': {
      log: bed,
      devices: [[WATCH, { ...staged, sleepHours: 5 }]],
      night: [8, 480, null],
      heart: [55, 60],
      score: 83,
      from: 'Health Connect',
    },
    'bed times and hours': {
      log: { ...bed, ...felt, sleepHours: 7 },
      night: [7, 480, null],
      heart: [null, null],
      score: 83,
      from: 'log',
    },
    'bed times the wrong way round': {
      log: { ...felt, sleepStart: bed.sleepEnd, sleepEnd: bed.sleepStart },
      night: none,
      heart: [null, null],
      score: null,
      from: 'log',
    },
    'only steps': {
      devices: [[WATCH, { steps: 500 }]],
      night: none,
      heart: [null, null],
      score: null,
      from: null,
    },
    nothing: { night: none, heart: [null, null], score: null, from: null },
  };
  for (const [name, each] of Object.entries(cases)) {
    const { log, checkIn, added, devices = [], night, heart, score, from } = each;
    const member = await newMember();
    for (const [device, sample] of devices) {
      pass(1);
      await member.measure(device, sample);
    }
    if (log) await member.log(log);
    if (checkIn) {
      pass(1);
      await member.ask('POST', '/check-ins', checkIn);
    }
    if (added) {
      pass(1);
      await member.log(added);
    }

    const { items, sleepNeedHours } = await member.ask<RecoveryTrends>('GET', '/recovery/trends?days=7');
    const [day] = items;
    const isEmpty = [...night, ...heart].every((figure) => figure === null);
    assert.deepEqual([items.length, sleepNeedHours], [isEmpty ? 0 : 1, 8], name);
    const shown = [day?.sleepHours, day?.sleepInBedMin, day?.sleepDeepMin, day?.restingHeartRate, day?.hrvMs];
    assert.deepEqual(
      shown.map((figure) => figure ?? null),
      [...night, ...heart],
      name,
    );

    const readiness = await member.ask<Readiness>('GET', '/recovery/readiness');
    assert.deepEqual([readiness.score, day?.recoveryScore ?? null], [score, score], name);
    const { sleepHours, restingHeartRate, hrvMs } = readiness.metrics ?? {};
    const readings = [sleepHours, restingHeartRate, hrvMs].map((figure) => figure ?? null);
    assert.deepEqual(readings, [night[0], ...heart], name);
    assert.equal(readiness.source && (readiness.source.name ?? 'log'), from, name);
    if (from === 'log') assert.equal(readiness.source?.at, now().toISOString(), name);
  }
});

test('the trends keep each morning’s score as it was', async () => {
  const random = createSeededRandom(1);
  const member = await newMember();
  const scores: [string, number][] = [];
  const start = now();
  for (let day = 0; day < 40; day += 1) {
    pass(24 * 60);
    const date = now().toISOString().slice(0, 10);
    const restingHr = 50 + Math.round(random.between(0, 20));
    const sample = { sleepHours: random.between(5, 9), restingHr, hrvMs: random.pick([0, 30, 45, 60]) };
    if (random.happens(0.8)) await member.measure(WATCH, sample, date);
    if (random.happens(0.5)) await member.log({ energyLevel: random.pick([1, 2, 3, 4, 5]) }, date);
    const { score } = await member.ask<Readiness>('GET', '/recovery/readiness');
    if (score != null) scores.push([date, score]);
  }
  const { items } = await member.ask<RecoveryTrends>('GET', '/recovery/trends?days=40');
  const kept = items.flatMap(({ date, recoveryScore }) =>
    recoveryScore == null ? [] : [[date, recoveryScore]],
  );
  assert.ok(scores.length > 20);
  assert.deepEqual(kept, scores);
  pass((start.getTime() - now().getTime()) / 60_000);
});

test('the dashboard, its metrics and the streams show the newest reading of each kind', async () => {
  const { id, ask, log, measure } = await newMember();
  const empty = await ask<HealthDashboard>('GET', '/recovery/health');
  assert.deepEqual([empty.activity, empty.goals?.activeCalories, empty.heartRate], [null, 350, null]);

  const hrHourly = [{ hour: 7, min: 60, max: 90, avg: 70 }];
  await measure(WATCH, { hrAvg: 70, hrMin: 60, hrMax: 90, hrHourly, weightKg: 71, steps: 900 }, '2026-02-27');
  await measure(WATCH, { steps: 4000, distanceM: 3000, restingHr: 55, systolicBp: 120, diastolicBp: 80 });
  await measure(BAND, { steps: 6000, activeMinutes: 20, bodyFatPercent: 22 });
  await measure(BAND, { hrAvg: 99, spo2: 97 }, '2026-01-20');
  await log({ sleepHours: 7, restingHeartRate: 58 });

  const dashboard = await ask<HealthDashboard>('GET', '/recovery/health');
  assert.deepEqual(dashboard, {
    activity: { date: TODAY, activeCalories: null, steps: 6000, activeMinutes: 20, distanceMeters: 3000 },
    goals: { steps: 8000, activeMinutes: 30, activeCalories: 355 },
    heartRate: {
      date: TODAY,
      latest: null,
      latestAt: null,
      avg: null,
      resting: 55,
      min: null,
      max: null,
      hourly: [],
    },
    spo2: null,
    hrv: null,
    respiratoryRate: null,
    bloodPressure: { systolic: 120, diastolic: 80, at: `${TODAY}T12:00:00.000Z` },
    body: { weightKg: 71, bodyFatPercent: null, at: '2026-02-27T12:00:00.000Z' },
    vo2max: null,
  });

  const series = (path: string) => ask<HealthMetricSeries>('GET', `/recovery/metrics/${path}`);
  assert.deepEqual((await series('steps?days=7')).points, [
    { date: '2026-02-27', value: 900 },
    { date: TODAY, value: 6000 },
  ]);
  const { day, points } = await series('heartRate?days=2&date=2026-02-27');
  assert.deepEqual([day?.avg, day?.hourly, points.length], [70, [{ hour: 7, min: 60, max: 90 }], 1]);

  const { accessToken: token } = services.sessions.start(id, 'A phone');
  assert.equal((await request('GET', '/recovery/metrics/constructor', { token })).status, 404);

  await ask('POST', '/measurements', { weightKg: 70.4 });
  const { items } = await ask<{ items: DataStream[] }>('GET', '/devices/streams');
  assert.deepEqual(
    items.map(({ key, value, date, stale, deviceName }) => [key, value, date, stale, deviceName]),
    [
      ['steps', 6000, TODAY, false, 'A band'],
      ['heart_rate', 58, TODAY, false, null],
      ['sleep', 7, TODAY, false, null],
      ['calories', null, null, false, null],
      ['spo2', 97, '2026-01-20', true, 'A band'],
      ['weight', 70.4, TODAY, false, null],
    ],
  );
});

test('the summary names the device heard from last, and what changed since last week', async () => {
  const { ask, measure } = await newMember();
  const summary = () => ask<RecoverySummary>('GET', '/recovery/summary');
  assert.deepEqual(await summary(), { device: null, stress: null, insight: null });
  for (let day = 0; day < 14; day += 1) {
    const date = new Date(Date.parse(TODAY) - day * 86_400_000).toISOString().slice(0, 10);
    await measure(WATCH, { sleepHours: day < 7 ? 6.5 : 7.25, restingHr: 60 }, date);
  }
  await measure(BAND, { stressScore: 70 }, '2026-03-01');
  assert.equal((await summary()).stress, null);
  pass(1);
  const { id } = await ask<Device>('POST', '/devices', BAND);
  await ask('POST', `/devices/${id}/sync`, { samples: [{ date: TODAY, stressScore: 40 }] });
  await ask('POST', `/devices/${id}/sync`, { samples: [], error: 'Too far away' });
  const { device, stress, insight } = await summary();
  assert.deepEqual([device?.name, device?.status, stress], ['A band', 'error', { level: 'moderate' }]);
  assert.match(insight?.text ?? '', /45 minutes less a night/);
  await ask('PATCH', '/users/me/consents', { type: 'health_data_processing', granted: false });
  assert.equal((await summary()).insight, null);
});
