import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { GuidanceRequest } from '../../src/api/coaching/guidance';
import type { CoachingRelationship } from '../../src/api/coaching/relationships';
import type { NotificationPage } from '../../src/api/reminders/notifications';
import { startTestServer } from '../testServer';

const start = async () => {
  const { signUp } = startTestServer();
  const { send } = await signUp();
  const get = async <Data>(path: string) => (await send<Data>('GET', path)).data as Data;
  return {
    /** For the member alone, who stays signed in. */
    pass: (minutes: number) => send('POST', '/test-controls/clock', { minutes }),
    send,
    get,
    match: (wishes: object) => send('POST', '/coaching/guidance-requests', wishes),
    requests: () => get<GuidanceRequest[]>('/coaching/guidance-requests'),
    offers: async () =>
      (
        await get<{ relationships: CoachingRelationship[] }>('/coaching/relationships/status')
      ).relationships.map(({ professionalId, status }) => `${professionalId} ${status}`),
  };
};

test('whoever refuses is followed by the next, until somebody accepts', async () => {
  const { pass, match, requests, offers, get } = await start();
  assert.equal((await match({ serviceType: 'fitness', userNote: 'My knee hurts.' })).status, 204);
  for (const serviceType of ['fitness', 'nutrition']) {
    assert.equal((await match({ serviceType })).data.error.code, 'request_open');
  }
  const state = async () => (await requests()).map(({ status, rematchCount }) => [status, rematchCount]);
  assert.deepEqual(await state(), [['open', 0]]);
  await pass(1);
  assert.deepEqual([await state(), await offers()], [[['offered', 0]], ['arjun-nambiar offered']]);
  await pass(1);
  assert.deepEqual([await state(), await offers()], [[['open', 1]], ['arjun-nambiar declined']]);
  await pass(2);
  assert.deepEqual(await state(), [['fulfilled', 1]]);
  assert.deepEqual(await offers(), ['ravi-rao accepted', 'arjun-nambiar declined']);
  const { items } = await get<NotificationPage>('/notifications');
  assert.deepEqual(
    items.map(({ title }) => title),
    ['Ravi accepted your request'],
  );
});

test('whom the member has left comes last, and an accepted match says where it can be cancelled', async () => {
  const { pass, send, match, requests, offers } = await start();
  const wish = { serviceType: 'fitness', coachGender: 'male' };
  await match(wish);
  await pass(4);
  const [accepted] = await requests();
  const refused = await send('POST', `/coaching/guidance-requests/${accepted!.id}/cancel`);
  assert.equal(
    refused.data.error.message,
    'Ravi Rao has accepted this request. You can cancel it under My Professionals.',
  );
  await send('POST', '/test-controls/coaching-state', { status: 'ended' });
  await match(wish);
  await pass(1);
  assert.notEqual((await offers())[0], 'ravi-rao offered');
});

test('nobody is asked who is linked already, and a search without anybody left says so', async () => {
  const { pass, send, match, requests, offers } = await start();
  const state = { serviceType: 'nutrition', status: 'active' };
  for (const fullName of ['Mahesh Reddy', 'Debashish Sen']) {
    await send('POST', '/test-controls/coaching-state', { fullName, ...state });
  }
  // Kiran Gowda has no price.
  await match({ serviceType: 'nutrition', coachGender: 'male' });
  await pass(1);
  const [exhausted] = await requests();
  assert.deepEqual([exhausted!.status, exhausted!.coachGenderPreference], ['exhausted', 'male']);
  assert.match(exhausted!.closedReason!, /No preference/);
  assert.equal((await offers()).length, 2);
});

test('cancelling a request ends its offer, and cancelling the offer ends the request', async () => {
  const { pass, send, match, requests, offers, get } = await start();
  for (const cancel of [
    async () => `/coaching/guidance-requests/${(await requests())[0]!.id}/cancel`,
    async () => {
      const path = '/coaching/relationships/status';
      const { relationships } = await get<{ relationships: CoachingRelationship[] }>(path);
      return `/coaching/relationships/${relationships[0]!.relationshipId}/cancel`;
    },
  ]) {
    await match({ serviceType: 'nutrition' });
    await pass(1);
    assert.deepEqual(await offers(), ['mahesh-reddy offered']);
    const path = await cancel();
    assert.equal((await send('POST', path)).status, 204);
    assert.equal((await send('POST', path)).status, 204);
    assert.deepEqual([(await requests())[0]!.status, await offers()], ['cancelled', []]);
  }
});
