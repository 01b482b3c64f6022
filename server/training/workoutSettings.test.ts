import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { OnboardingProfile } from '../../src/api/account/onboarding';
import type { WorkoutSettings } from '../../src/api/training/workoutSettings';
import type { WorkoutDetail } from '../../src/api/training/workouts';
import { startTestServer } from '../testServer';

test('settings always come whole, change one at a time and share what the assessment asks too', async () => {
  const { request, signUp } = startTestServer();
  const { accessToken: token } = await signUp();
  const ask = async <Data>(method: string, path: string, body?: object) =>
    (await request<Data>(method, `/users/me/${path}`, { token, body })).data;
  const first = await ask<WorkoutSettings>('GET', 'workout-settings');
  assert.deepEqual(first, {
    preferredDurationMinutes: 45,
    weightUnit: 'kg',
    restTimerSeconds: 60,
    autoStartRest: true,
    audioCoaching: true,
    countdownSound: true,
    keepScreenAwake: true,
    autoDeloadWeek: false,
    equipment: [],
    trainingDays: [],
  });

  const change = (changed: object) => ask<WorkoutSettings>('PATCH', 'workout-settings', changed);
  await change({ keepScreenAwake: false });
  const days = await change({ trainingDays: ['wed', 'mon'] });
  assert.deepEqual(days, { ...first, keepScreenAwake: false, trainingDays: ['wed', 'mon'] });
  await ask('PATCH', 'onboarding', { equipmentContext: 'home_bodyweight_only' });
  const { onboardingProfile } = await ask<{ onboardingProfile: OnboardingProfile }>('GET', 'onboarding');
  assert.deepEqual(onboardingProfile.preferredTrainingDays, ['wed', 'mon']);
  assert.deepEqual(await ask('GET', 'workout-settings'), { ...days, equipment: ['bodyweight'] });

  const prefer = (unitPreferences: object) =>
    request('PATCH', '/users/me', { token, body: { unitPreferences } });
  await prefer({ weight: 'lb' });
  assert.equal((await change({})).weightUnit, 'lb', 'a unit nobody chose here follows the profile');
  await change({ weightUnit: 'kg' });
  await prefer({ weight: 'lb', distance: 'mi' });
  assert.equal((await change({ autoStartRest: false })).weightUnit, 'kg');
  await prefer({ weight: 'kg' });
  await prefer({ weight: 'lb' });
  assert.equal((await change({})).weightUnit, 'lb', 'of two units the one chosen last counts');

  for (const refused of [{ preferredDurationMinutes: 47 }, { restTimerSeconds: 315 }, { weightUnit: 'st' }]) {
    const { status } = await request('PATCH', '/users/me/workout-settings', { token, body: refused });
    assert.equal(status, 422, JSON.stringify(refused));
  }
});

test('the length set last decides how long workouts are, and every place keeps its equipment', async () => {
  const { signUp } = startTestServer();
  const { ask } = await signUp();
  const answer = (answers: object) => ask('PATCH', '/users/me/onboarding', answers);
  const change = (changed: object) => ask<WorkoutSettings>('PATCH', '/users/me/workout-settings', changed);
  const minutes = async () =>
    (await ask<WorkoutDetail>('GET', '/workouts/muscle-strength-upper-heavy')).durationMinutes;

  await answer({ equipmentContext: 'full_gym' });
  const whole = await minutes();
  await change({ audioCoaching: false });
  assert.equal(await minutes(), whole, 'another setting shortens nothing');
  await change({ preferredDurationMinutes: 25 });
  assert.ok((await minutes()) <= 25);
  await answer({ sessionLengthMinutes: 45 });
  assert.ok((await minutes()) > 30);

  const inGym = (await change({ equipment: ['barbell', 'kettlebells'] })).equipment;
  await answer({ equipmentContext: 'home_dumbbells_bands' });
  const atHome = (await change({ equipment: ['bands'] })).equipment;
  await answer({ equipmentContext: 'full_gym' });
  assert.deepEqual((await change({})).equipment, inGym);
  await answer({ equipmentContext: 'home_dumbbells_bands' });
  assert.deepEqual((await change({})).equipment, atHome);
});
