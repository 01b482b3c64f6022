import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Consent } from '../../src/api/account/consents';
import type { ProfessionalSharing } from '../../src/api/account/sharing';
import { startTestServer } from '../testServer';
import { beginSharing } from './sharing';

test('nothing is consented to before the member chose', async () => {
  const { request, signUp, now } = startTestServer();
  const { accessToken: token } = await signUp();
  const consents = async () =>
    (await request<{ items: Consent[] }>('GET', '/users/me/consents', { token })).data.items;
  const change = (body: object) => request('PATCH', '/users/me/consents', { token, body });
  const unset = [
    { type: 'marketing_emails', granted: false },
    { type: 'data_analytics', granted: false },
    { type: 'health_data_processing', granted: false },
  ];
  assert.deepEqual(await consents(), unset);
  await change({ type: 'data_analytics', granted: true });
  const { data } = await change({ type: 'data_analytics', granted: false });
  const consent = { type: 'data_analytics', granted: false, updatedAt: now().toISOString() };
  assert.deepEqual(data, { consent });
  assert.deepEqual(await consents(), [unset[0], consent, unset[2]]);
  assert.equal((await change({ type: 'everything', granted: true })).status, 422);
});

test('a member takes back what one professional may see', async () => {
  const { request, signUp, services } = startTestServer();
  const { id, accessToken: token } = await signUp();
  const [ravi, mira] = ['Ravi Rao', 'Mira Shah'].map((professionalFullName) => ({
    professionalId: professionalFullName.slice(0, 4),
    professionalFullName,
  }));
  beginSharing(services.db, id, ravi!);
  beginSharing(services.db, id, mira!);
  const path = `/coaching/professionals/${ravi!.professionalId}/sharing`;
  const { data: changed } = await request('PATCH', path, { token, body: { foodLogs: false } });
  const all = { steps: true, foodLogs: true, sleepRecovery: true, workouts: true, bodyProgress: true };
  const { data } = await request<{ items: ProfessionalSharing[] }>('GET', '/coaching/sharing', { token });
  assert.deepEqual(data.items, [
    { ...ravi, ...all, foodLogs: false },
    { ...mira, ...all },
  ]);
  assert.deepEqual(changed, data.items[0]);
});
