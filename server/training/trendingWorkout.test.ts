import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { TrendingWorkout } from '../../src/api/training/workouts';
import { startTestServer } from '../testServer';

test('what three members have begun of late is popular, but never hard for whoever must go easy', async () => {
  const { request, signUp, pass, services } = startTestServer();
  const phones = await Promise.all([1, 2, 3, 4].map(() => signUp()));
  const trending = async (token: string) => {
    const { basis, workout } = (await request<TrendingWorkout>('GET', '/workouts/trending', { token })).data;
    return [basis, workout?.id];
  };
  const [{ accessToken: careful }, ...others] = phones as [(typeof phones)[0], ...typeof phones];
  const body = { goals: ['Stay Active'], medicalConditions: ['Heart Condition'], healthDataConsent: true };
  await request('PUT', '/users/me/onboarding', { token: careful, body });
  const begin = (token: string) => request('POST', '/workouts/endurance-intervals/sessions', { token });

  const [first, second, third] = others.map(({ accessToken }) => accessToken) as [string, string, string];
  for (const token of [first, first, second]) await begin(token);
  assert.deepEqual(await trending(first), ['editors_pick', 'strength-basics-squat-push']);
  await begin(third);
  assert.equal((await trending(first))[0], 'editors_pick', 'looked up once an hour');
  pass(60);
  const [carefulNow, firstNow] = phones.map(({ id }) => services.sessions.start(id, 'A phone').accessToken);
  assert.deepEqual(await trending(firstNow!), ['most_started_30d', 'endurance-intervals']);
  assert.deepEqual(await trending(carefulNow!), ['editors_pick', 'gentle-start-easy-movement']);
  pass(31 * 24 * 60);
  const { accessToken: later } = await signUp();
  assert.equal((await trending(later))[0], 'editors_pick');
});
