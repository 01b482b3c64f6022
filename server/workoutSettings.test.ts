import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { OnboardingProfile } from '../src/api/onboarding';
import type { WorkoutSettings } from '../src/api/workoutSettings';
import { startTestServer } from './frame/testServer';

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

  for (const refused of [{ preferredDurationMinutes: 47 }, { restTimerSeconds: 315 }, { weightUnit: 'st' }]) {
    const { status } = await request('PATCH', '/users/me/workout-settings', { token, body: refused });
    assert.equal(status, 422, JSON.stringify(refused));
  }
});
