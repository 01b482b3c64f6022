import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { GymMembership, GymTodayWorkout } from '../../src/api/training/gym';
import type { PartnerLink } from '../../src/api/training/partner';
import type { NextWorkout } from '../../src/api/training/plans';
import { EXERCISES, exerciseById } from '../content/exerciseCatalogue';
import { GYMS } from '../content/gyms';
import { type ErrorBody, startTestServer } from '../testServer';
import { gymToday } from './gym/gymToday';

const [BANYAN] = GYMS;
type Next = { nextWorkout: NextWorkout | null };

const start = async () => {
  const server = startTestServer();
  const { id: memberId, send: request } = await server.signUp();
  return {
    ...server,
    memberId,
    ask: async <Data>(method: string, path: string, body?: object) =>
      (await request<Data>(method, path, body)).data,
    link: async (code: string, replace?: boolean) => {
      const { status, data } = await request<{ partner?: PartnerLink } & ErrorBody>(
        'POST',
        '/users/me/partner-code',
        { code, replace },
      );
      return `${status} ${data.partner?.code ?? data.error.code}`;
    },
    statusOf: async (path: string) => (await request('GET', path)).status,
  };
};

test('a code links its gym once, however it is typed, and another one only to replace it', async () => {
  const { link, ask, statusOf } = await start();
  assert.deepEqual([await statusOf('/gym/me'), await statusOf('/gym/workout/today')], [404, 404]);
  const cases: [code: string, replace: boolean | undefined, answer: string][] = [
    ['nonsense', undefined, '404 partner_code_not_found'],
    ['BANYAN-OPENING', undefined, '410 partner_code_expired'],
    [' banyan-lake ', undefined, '200 BANYAN-LAKE'],
    ['BANYAN-LAKE', undefined, '200 BANYAN-LAKE'],
    ['BANYAN-MARKET', undefined, '409 partner_code_already_linked'],
    ['BANYAN-OPENING', true, '410 partner_code_expired'],
    ['BANYAN-MARKET', true, '200 BANYAN-MARKET'],
  ];
  for (const [code, replace, answer] of cases) assert.equal(await link(code, replace), answer);
  const { location, joinedWithCode } = await ask<GymMembership>('GET', '/gym/me');
  assert.deepEqual([location!.name, joinedWithCode], ['Old Market', 'BANYAN-MARKET']);
  await ask('DELETE', '/users/me/partner-code');
  assert.deepEqual(await ask('GET', '/users/me/partner'), { partner: null });
});

test('a gym is open by its own clock, and closed on holidays, which it tells in time', () => {
  const cases: [moment: string, isOpen: boolean, day: string, notice: string][] = [
    // A Monday, 05:29 and 05:30 in India.
    ['2026-03-01T23:59:00Z', false, 'mon', 'Independence Day'],
    ['2026-03-02T00:00:00Z', true, 'mon', 'Independence Day'],
    ['2026-03-02T17:00:00Z', false, 'mon', 'Independence Day'],
    ['2026-03-01T08:00:00Z', false, 'sun', 'Independence Day'],
    ['2026-08-15T06:00:00Z', false, 'sat', 'Independence Day'],
    ['2026-12-25T06:00:00Z', true, 'fri', 'Republic Day'],
  ];
  for (const [moment, isOpen, day, notice] of cases) {
    const now = gymToday(BANYAN!, new Date(moment));
    assert.deepEqual([now.openNow, now.day, now.announcement?.title], [isOpen, day, notice], moment);
    assert.ok(now.announcement!.postedAt <= new Date(moment).toISOString());
  }
});

test('a full gym has a place for everything that takes equipment', () => {
  const served = BANYAN!.equipment.flatMap(({ exercises }) => exercises as string[]);
  const missing = EXERCISES.filter(
    ({ id, equipment }) => !['Bodyweight', 'Band'].includes(equipment) && !served.includes(id),
  );
  assert.deepEqual(missing, []);
});

test('a broken or missing machine flags its own exercises only, and each gets another stand-in that works', async () => {
  const { ask, link, services, memberId } = await start();
  await ask('PUT', '/users/me/onboarding', {
    goals: ['Build Muscle'],
    trainingLevel: 'intermediate',
    trainingDaysPerWeek: 4,
    preferredTrainingDays: ['tue', 'thu', 'fri', 'sat'],
    equipmentContext: 'full_gym',
  });
  await link('BANYAN-LAKE');
  await ask('POST', '/plans/generate');
  const today = () => ask<GymTodayWorkout>('GET', '/gym/workout/today');
  const finish = async (workoutId: string) => {
    const { id } = await ask<{ id: string }>('POST', `/workouts/${workoutId}/sessions`);
    for (const [setNumber, weightKg] of [
      [1, 60],
      [2, 65],
      [3, 62.5],
    ]) {
      const set = { exerciseId: 'back-squat', setNumber, weightKg, reps: 5 };
      await ask('POST', `/workout-sessions/${id}/sets`, set);
    }
    await ask('POST', `/workout-sessions/${id}/complete`);
  };
  await finish((await today()).workout!.id);

  const { workout, exercises, swapSuggestions } = await today();
  assert.equal(workout!.mainCount + workout!.otherCount, exercises.length);
  const flagged = exercises.filter(({ gymUnavailable }) => gymUnavailable);
  assert.deepEqual(
    flagged.map(({ equipmentLabel }) => equipmentLabel),
    ['Leg press'],
  );
  assert.equal(exercises.find(({ name }) => name === 'Barbell Back Squat')!.lastWeightKg, 65);
  const [swap, ...others] = swapSuggestions;
  assert.deepEqual(others, []);
  assert.deepEqual(
    [swap!.workoutExerciseId, swap!.unavailableEquipmentName],
    [flagged[0]!.workoutExerciseId, 'Leg press'],
  );
  assert.equal(swap!.to.muscleGroup, exerciseById.get(swap!.from.id)!.muscleGroup);
  assert.ok(!exercises.some(({ name }) => name === swap!.to.name));

  // A small gym has no machines at all.
  services.db.partnerLinks.update({ memberId }, { code: 'YARD-2025' });
  const atYard = await today();
  const missing = atYard.exercises.filter(({ gymUnavailable }) => gymUnavailable);
  assert.ok(missing.some(({ name }) => name === 'Leg Press'));
  assert.ok(!missing.some(({ equipment }) => equipment === 'Bodyweight'));
  assert.equal(atYard.swapSuggestions.length, missing.length);
  for (const { to, toEquipmentLabel, updatedAt } of atYard.swapSuggestions) {
    assert.equal(updatedAt, null);
    assert.ok(toEquipmentLabel || ['Band', 'Bodyweight'].includes(to.equipment), to.name);
  }

  await ask('PATCH', '/users/me/onboarding', { equipmentContext: 'home_dumbbells_bands' });
  const atHome = await today();
  assert.deepEqual([atHome.equipmentContext, atHome.workout!.id], ['home_dumbbells_bands', workout!.id]);

  const next = async () => (await ask<Next>('GET', '/plans/current/next-workout')).nextWorkout!.workout;
  for (let left = await next(); left; left = await next()) await finish(left.id);
  const coming = (await today()).workout!.id;
  await ask('POST', '/test-controls/clock', { minutes: 7 * 24 * 60 });
  assert.equal(coming, (await next())!.id, 'the week is done, and the next one can be looked at');
});
