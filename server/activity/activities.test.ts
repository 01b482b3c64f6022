import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Activity, ActivityInput, ActivitySummary } from '../../src/api/activity/activities';
import type { Device } from '../../src/api/health/devices';
import { startTestServer } from '../testServer';
import { caloriesOf } from './activityFigures';
import { outingsOf } from './outingsOf';

const startMember = async () => {
  const { signUp, pass } = startTestServer();
  const { send, ask } = await signUp();
  return { pass, send, ask };
};

// Monday, 2 March 2026, half past six in India.
const RUN: ActivityInput = {
  kind: 'run',
  startedAt: '2026-03-02T01:00:00.000Z',
  durationSeconds: 1800,
  distanceMeters: 6000,
  elevationGainM: 0,
  routePolyline: '_p~iF~ps|U_ulLnnqC',
  source: 'tracked',
};

test('a run is stored with what follows from it; sent again, it replaces itself', async () => {
  const { ask, send } = await startMember();
  const first = await ask<Activity>('POST', '/activities', RUN);
  assert.deepEqual([first.avgPaceSecPerKm, first.avgSpeedKmh, first.calories], [300, 12, null]);

  await ask('POST', '/measurements', { weightKg: 60 });
  const again = await ask<Activity>('POST', '/activities', { ...RUN, notes: 'Windy' });
  assert.equal(again.id, first.id);
  assert.ok(again.calories! > 300 && again.calories! < 450, `${again.calories}`);
  await ask('POST', '/activities', { ...RUN, kind: 'ride', source: 'manual', routePolyline: undefined });

  const { items } = await ask<{ items: Activity[] }>('GET', '/activities?kind=run');
  assert.deepEqual(
    items.map(({ id, notes, hasRoute, routePolyline }) => [id, notes, hasRoute, routePolyline]),
    [[first.id, 'Windy', true, undefined]],
  );
  assert.deepEqual(await ask('GET', `/activities/${first.id}`), again);
  assert.equal(again.routePolyline, RUN.routePolyline);
  assert.equal((await ask<{ items: Activity[] }>('GET', '/activities')).items.length, 2);

  assert.equal((await send('DELETE', `/activities/${first.id}`)).status, 204);
  assert.equal((await send('GET', `/activities/${first.id}`)).status, 404);
});

test('whatever the finishing card lets through is stored', async () => {
  const { send } = await startMember();
  const edges = [
    { distanceMeters: 10, durationSeconds: 10, notes: 'a'.repeat(500) },
    { distanceMeters: 1_000_000, durationSeconds: 10, source: 'manual' },
    { distanceMeters: 400_000, durationSeconds: 900_000, routePolyline: '?'.repeat(150_012) },
  ];
  for (const edge of edges)
    assert.equal((await send('POST', '/activities', { ...RUN, ...edge })).status, 200);
  const wrong = [
    { kind: 'walk' },
    { startedAt: 'today' },
    { startedAt: '2026-02-30T01:00:00.000Z' },
    // No later request would get past such a year.
    { startedAt: '9999-12-31T23:00:00.000Z' },
    { startedAt: '0000-01-01T00:00:00.000Z' },
    { distanceMeters: -5 },
    { notes: 'a'.repeat(501) },
  ];
  for (const fault of wrong)
    assert.equal((await send('POST', '/activities', { ...RUN, ...fault })).status, 422);
});

test("the summary counts whole weeks of the member's own calendar, also after they have travelled", async () => {
  const { ask, pass } = await startMember();
  const arrive = (offset: number) => ask('GET', `/plans/current/next-workout?tzOffsetMinutes=${offset}`);
  await arrive(-330);
  const runs = [
    // A minute before and a minute after the oldest Monday of four weeks begins in India.
    { startedAt: '2026-02-08T18:29:00.000Z', distanceMeters: 50_000 },
    { startedAt: '2026-02-08T18:31:00.000Z', distanceMeters: 3000 },
    // Sunday, late in the evening.
    { startedAt: '2026-03-01T18:00:00.000Z', distanceMeters: 2000, durationSeconds: 1200 },
    { startedAt: '2026-03-02T01:00:00.000Z', distanceMeters: 5000 },
    { startedAt: '2026-03-02T01:00:00.000Z', distanceMeters: 70_000, kind: 'ride' },
    // By a phone whose clock is weeks ahead.
    { startedAt: '2026-04-01T01:00:00.000Z', distanceMeters: 9000 },
  ];
  for (const run of runs) await ask('POST', '/activities', { ...RUN, ...run });
  const summary = () => ask<ActivitySummary>('GET', '/activities/summary?kind=run&range=4w');
  const atHome = await summary();
  assert.deepEqual(atHome, {
    count: 3,
    distanceMeters: 10_000,
    avgPaceSecPerKm: 480,
    avgSpeedKmh: 7.5,
    weeks: [
      { weekStart: '2026-02-09', distanceMeters: 3000 },
      { weekStart: '2026-02-16', distanceMeters: 0 },
      { weekStart: '2026-02-23', distanceMeters: 2000 },
      { weekStart: '2026-03-02', distanceMeters: 5000 },
    ],
  });
  // In New York, all of them were on the day before.
  pass(24 * 60);
  await arrive(300);
  assert.deepEqual(await summary(), atHome);
  const year = await ask<ActivitySummary>('GET', '/activities/summary?kind=ride&range=52w');
  assert.deepEqual([year.weeks.length, year.count], [52, 1]);
  const { ask: askOther } = await startMember();
  const none = await askOther<ActivitySummary>('GET', '/activities/summary?kind=run&range=12w');
  assert.deepEqual(
    [none.count, none.avgPaceSecPerKm, none.avgSpeedKmh, none.weeks.length],
    [0, null, null, 12],
  );
});

test('what both the app and a watch have recorded counts once, and thousands of runs hold nobody up', async () => {
  const { signUp, services } = startTestServer();
  const { db } = services;
  const { id: memberId, ask } = await signUp();
  const device = { provider: 'garmin', kind: 'watch', name: 'A watch' };
  const { id: deviceId } = await ask<Device>('POST', '/devices', device);
  const at = (minute: number) => new Date(Date.parse(RUN.startedAt) + minute * 60_000).toISOString();
  const wear = (from: number, to: number) =>
    db.deviceWorkouts.insert({
      deviceId,
      memberId,
      activity: 'run',
      exerciseType: 0,
      startedAt: at(from),
      endedAt: at(to),
      distanceM: 5000,
    });
  const starts = () => outingsOf({ db, member: () => db.members.find({ id: memberId })! }, 'run');

  await ask('POST', '/activities', { ...RUN, durationSeconds: 600 * 60 });
  await ask('POST', '/activities', { ...RUN, startedAt: at(10) });
  wear(-30, 0);
  wear(-20, 1);
  wear(50, 60);
  wear(600, 630);
  wear(620, 640);
  assert.deepEqual(
    starts().map(({ startedAt }) => startedAt),
    [620, 10, 0, -30].map(at),
  );

  db.transaction(() => {
    for (let run = 1; run < 4990; run += 1) wear(run * 1000, run * 1000 + 30);
  });
  const { user } = process.cpuUsage();
  assert.equal(starts().length, 4993);
  const milliseconds = process.cpuUsage({ user, system: 0 }).user / 1000;
  assert.ok(milliseconds < 800, `${milliseconds} ms`);
});

test('an hour takes more the faster it is', () => {
  const hour = (kind: 'run' | 'ride', speeds: number[]) =>
    speeds.map((kmh) => caloriesOf(kind, kmh, 3600, 70));
  const run = hour('run', [5, 8, 10, 14]);
  const ride = hour('ride', [10, 18, 25, 32, 50]);
  for (const kcal of [run, ride])
    assert.deepEqual(
      kcal,
      kcal.toSorted((one, other) => one - other),
    );
  // Published tables give some 700 for ten kilometres on foot, and half as much for an easy ride.
  assert.ok(Math.abs(run[2]! - 700) < 70, `${run}`);
  // An easy jog takes nearly as much for each kilometre.
  const [jog] = hour('run', [7.5]);
  assert.ok(Math.abs(jog! - 525) < 70, `${jog}`);
  assert.ok(ride[0]! > 250 && ride[0]! < 450, `${ride}`);
});
