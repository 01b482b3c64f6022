import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Readiness, RecoveryHistory } from '../src/api/health/recovery';
import type { MealLog, RecentFood } from '../src/api/nutrition/mealLogs';
import type { NutritionCalendarDay, NutritionDaySummary } from '../src/api/nutrition/nutritionSummary';
import type { NutritionTargets } from '../src/api/nutrition/nutritionTargets';
import type { WaterLog } from '../src/api/nutrition/waterLogs';
import type { Measurement } from '../src/api/progress/measurements';
import { type ErrorBody, startTestServer } from './testServer';

/** A member in India whose phone stays signed in however much time passes. */
const startMember = async () => {
  const { signUp, pass } = startTestServer();
  const { send, ask } = await signUp();
  return { pass, send, ask };
};

const DAL = { mealType: 'dinner', name: 'Dal and rice', calories: 450, proteinG: 15.1 };

test("food and water belong to the member's own day, wherever they are", async () => {
  const { pass, ask } = await startMember();
  const today = async () => {
    const { items: water } = await ask<{ items: WaterLog[] }>('GET', '/water-logs/today');
    const { items: meals } = await ask<{ items: MealLog[] }>('GET', '/meal-logs/today');
    return [water.length, meals.length];
  };
  // From 09:30 to ten minutes before midnight.
  pass(14 * 60 + 20);
  await ask('POST', '/water-logs', {});
  await ask('POST', '/meal-logs', DAL);
  assert.deepEqual(await today(), [1, 1]);
  pass(20);
  assert.deepEqual(await today(), [0, 0]);
  await ask('POST', '/meal-logs', { ...DAL, name: 'Milk', calories: 150, proteinG: 8.2 });

  const { days } = await ask<{ days: NutritionCalendarDay[] }>(
    'GET',
    '/nutrition/calendar?month=2026-03&tzOffsetMinutes=-330',
  );
  assert.deepEqual(days, [
    { date: '2026-03-02', calories: 450, mealCount: 1 },
    { date: '2026-03-03', calories: 150, mealCount: 1 },
  ]);

  // In London it is still the evening before.
  await ask('GET', '/plans/current/next-workout?tzOffsetMinutes=0');
  assert.deepEqual(await today(), [1, 2]);
  const day = '/nutrition/summary?date=2026-03-02&tzOffsetMinutes=0';
  assert.deepEqual((await ask<NutritionDaySummary>('GET', day)).totals, {
    calories: 600,
    proteinG: 23.3,
    carbsG: 0,
    fatG: 0,
  });
});

test('a meal can be mended, deleted and eaten again', async () => {
  const { pass, send, ask } = await startMember();
  const { id } = await ask<MealLog>('POST', '/meal-logs', DAL);
  await ask('PATCH', `/meal-logs/${id}`, { calories: 480.4 });
  pass(60);
  await ask('POST', '/meal-logs', { ...DAL, name: 'Banana', calories: 105, proteinG: undefined });
  await ask('POST', '/meal-logs', { ...DAL, name: 'Banana', calories: 90, proteinG: undefined });

  const { items } = await ask<{ items: RecentFood[] }>('GET', '/meal-logs/recent-foods');
  assert.deepEqual(
    items.map(({ name, calories, proteinG }) => [name, calories, proteinG]),
    [
      ['Banana', 90, 0],
      ['Dal and rice', 480, 15.1],
    ],
  );
  assert.equal((await send('DELETE', `/meal-logs/${id}`)).status, 204);
  assert.equal((await send('DELETE', `/meal-logs/${id}`)).status, 404);
  const refused = await send<ErrorBody>('POST', '/meal-logs', { ...DAL, name: ' ' });
  assert.equal(refused.data.error.message, 'Give the meal a name.');
});

test('targets are worked out from the answers and follow the weight; until then they are those of the meal plan', async () => {
  const { pass, send, ask } = await startMember();
  const general = await ask<NutritionTargets>('GET', '/nutrition/targets');
  assert.deepEqual([general.isDefault, general.proteinG], [true, 80]);
  const whoGrows = { gender: 'female', dateOfBirth: '2012-01-01', weightKg: 37.5, heightCm: 158 };
  await ask('PUT', '/users/me/onboarding', whoGrows);
  assert.deepEqual(await ask('GET', '/nutrition/targets'), general);
  const answers = { gender: 'female', dateOfBirth: '1990-01-01', weightKg: 80, heightCm: 165 };
  await ask('PUT', '/users/me/onboarding', answers);
  const before = await ask<NutritionTargets>('GET', '/nutrition/targets');
  assert.equal(before.isDefault, false);
  await ask('POST', '/measurements', { weightKg: 70 });
  pass(60);
  await ask('POST', '/measurements', { waistCm: 80 });
  const after = await ask<NutritionTargets>('GET', '/nutrition/targets');
  assert.ok(after.calories < before.calories);
  const { items } = await ask<{ items: Measurement[] }>('GET', '/measurements');
  assert.deepEqual(
    items.map(({ weightKg, waistCm }) => [weightKg, waistCm]),
    [
      [null, 80],
      [70, null],
    ],
  );
  assert.equal((await send('POST', '/measurements', {})).status, 422);
});

test('a night typed as two times counts the same in the log as in the recovery score', async () => {
  const { ask, send } = await startMember();
  const night = { sleepStart: '2026-03-01T17:30:00.000Z', sleepEnd: '2026-03-02T01:00:00.000Z' };
  await ask('PUT', '/recovery', { date: '2026-03-02', energyLevel: 4, ...night });
  const { metrics } = await ask<Readiness>('GET', '/recovery/readiness');
  const { averages, logs } = await ask<RecoveryHistory>('GET', '/recovery');
  assert.deepEqual([metrics?.sleepHours, averages.sleepHours, logs[0]?.sleepHours], [7.5, 7.5, 7.5]);

  // Noon, where midnight was meant.
  const long = { ...night, sleepStart: '2026-03-01T06:30:00.000Z' };
  const refused = await send<ErrorBody>('PUT', '/recovery', { date: '2026-03-02', ...long });
  assert.match(refused.data.error.message, /AM and PM/);
});

test('hours and times of a night that cannot both be true: those typed last hold', async () => {
  const { ask } = await startMember();
  const date = '2026-03-02';
  const fiveHours = { sleepStart: '2026-03-01T19:30:00.000Z', sleepEnd: '2026-03-02T00:30:00.000Z' };
  const cases: [later: object, hours: number, start: string | null][] = [
    [{ sleepHours: 7 }, 7, null],
    [fiveHours, 5, fiveHours.sleepStart],
    [{ sleepHours: 4.5 }, 4.5, fiveHours.sleepStart],
    [{ energyLevel: 3 }, 4.5, fiveHours.sleepStart],
    [{ sleepHours: 8 }, 8, null],
  ];
  for (const [later, hours, start] of cases) {
    await ask('PUT', '/recovery', { date, ...later });
    const { logs } = await ask<RecoveryHistory>('GET', '/recovery');
    assert.deepEqual([logs[0]?.sleepHours, logs[0]?.sleepStart], [hours, start], JSON.stringify(later));
  }
});

test('what is added to a day of recovery later leaves the rest as it was', async () => {
  const { pass, ask } = await startMember();
  const date = '2026-03-02';
  assert.equal((await ask<Readiness>('GET', '/recovery/readiness')).source, null);
  await ask('PUT', '/recovery', { date, sleepHours: 8 });
  assert.equal((await ask<Readiness>('GET', '/recovery/readiness')).score, null);
  pass(60);
  await ask('PUT', '/recovery', { date, energyLevel: 4, soreness: 2 });
  const { score, metrics } = await ask<Readiness>('GET', '/recovery/readiness');
  assert.deepEqual([score, metrics?.sleepHours], [83, 8]);
  // Yesterday's night says nothing about today.
  pass(24 * 60);
  assert.equal((await ask<Readiness>('GET', '/recovery/readiness')).source, null);
});
