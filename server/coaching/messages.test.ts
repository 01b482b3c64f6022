import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CoachConversation, CoachMessageThread } from '../../src/api/coaching/messages';
import type { ProfessionalProfile } from '../../src/api/coaching/professionals';
import type { CoachingRelationship } from '../../src/api/coaching/relationships';
import type { NotificationPage } from '../../src/api/reminders/notifications';
import { threadTag } from '../../src/lib/coaching/threadTag';
import { startTestServer } from '../testServer';

const start = async () => {
  const { request, signUp, services, now } = startTestServer();
  const { accessToken: token, id, send } = await signUp();
  const thread = '/coaching/conversations/ravi-rao';
  return {
    id,
    /** For the member alone, who stays signed in. */
    pass: (minutes: number) => send('POST', '/test-controls/clock', { minutes }),
    now,
    services,
    send,
    ask: (path: string, known: string) =>
      request('GET', path, { token, headers: { 'if-none-match': known } }),
    thread,
    set: (status: string, fullName = 'Ravi Rao') =>
      send('POST', '/test-controls/coaching-state', { fullName, status }),
    write: (content = 'Hello', path = thread) => send('POST', path, { content }),
    read: async (path = thread) => (await send<CoachMessageThread>('GET', path)).data,
    list: async () =>
      (await send<{ conversations: CoachConversation[] }>('GET', '/coaching/conversations')).data
        .conversations,
    notices: async () => (await send<NotificationPage>('GET', '/notifications')).data.items,
  };
};

test('a demo professional answers, names only what they may see, and reading marks it read', async () => {
  const { pass, send, set, write, read, list, notices } = await start();
  assert.equal((await write()).status, 404);
  await set('active');
  await write(' Hello ');
  await write('Are you there?');
  await pass(1);
  assert.deepEqual(
    (await list()).map(({ partnerName, unreadCount }) => [partnerName, unreadCount]),
    [['Ravi Rao', 1]],
  );
  assert.deepEqual(
    (await notices()).map(({ title }) => title),
    ['Ravi wrote to you'],
  );
  const { messages } = await read();
  assert.deepEqual(
    messages.map(({ sender, content }) => [sender, content.slice(0, 25)]),
    [
      ['user', 'Hello'],
      ['user', 'Are you there?'],
      ['coach', 'This is an automatic repl'],
    ],
  );
  // Without the consent to the use of health data, sharing alone lets nobody write about them.
  assert.match(messages[2]!.content, /can't see any of your data/);
  assert.deepEqual([(await list())[0]!.unreadCount, await notices()], [0, []]);

  await send('PATCH', '/users/me/consents', { type: 'health_data_processing', granted: true });
  await write();
  await pass(1);
  assert.match(
    (await read()).messages.at(-1)!.content,
    /steps, meals, sleep, workouts and measurements with me/,
  );
  await send('PATCH', '/coaching/professionals/ravi-rao/sharing', { workouts: false });
  await write();
  await pass(1);
  assert.match((await read()).messages.at(-1)!.content, /steps, meals, sleep and measurements with me/);
});

test('an open thread is sent again only when something in it is new', async () => {
  const { ask, pass, thread, set, write, read } = await start();
  await set('active');
  await write();
  const known = threadTag(await read());
  const again = () => ask(thread, known);
  assert.equal((await again()).status, 304);
  await pass(1);
  assert.equal((await again()).status, 200);
});

test('what is over can only be read, until the last session is held', async () => {
  const { id, pass, now, services, set, write, read } = await start();
  await set('active');
  await write();
  services.db.coachBookings.insert({
    id: 'session',
    memberId: id,
    professionalId: 'ravi-rao',
    offeringId: 'ravi-rao-strength',
    scheduledAt: new Date(now().getTime() + 3_600_000).toISOString(),
    status: 'confirmed',
    priceCents: 0,
    gstCents: 0,
    createdAt: now().toISOString(),
  });
  await set('ended');
  assert.equal((await write()).status, 204);
  await pass(60);
  assert.equal((await write()).data.error.code, 'coach_unavailable');
  const { messages, coachUnavailable } = await read();
  assert.deepEqual([coachUnavailable, messages.length], [true, 3]);

  // Somebody who travels takes no messages for a day.
  const away = '/coaching/conversations/debashish-sen';
  await set('accepted', 'Debashish Sen');
  assert.equal((await write('Hello', away)).status, 409);
  await pass(24 * 60);
  assert.equal((await write('Hello', away)).status, 204);
});

test('a member writes 200 messages a day, of which none count that a clock was ahead for', async () => {
  const { id, services, now, set, write } = await start();
  await set('active');
  const fill = (hoursAhead: number) => {
    const createdAt = new Date(now().getTime() + hoursAhead * 3_600_000).toISOString();
    for (let count = 0; count < 200; count += 1) {
      const message = { memberId: id, professionalId: 'ravi-rao', sender: 'user', content: 'Hello' } as const;
      services.db.coachMessages.insert({ id: `${hoursAhead} ${count}`, ...message, createdAt });
    }
  };
  for (const hoursAhead of [-25, 25]) fill(hoursAhead);
  assert.equal((await write()).status, 204);
  fill(-23);
  assert.equal((await write()).data.error.code, 'too_many_messages');
});

test('a block by either side holds on the server, for messages and for requests', async () => {
  const { pass, send, thread, set, write, read } = await start();
  const request = (professionalId: string, offering: string) =>
    send('POST', '/coaching/relationships/request', {
      professionalId,
      serviceType: 'fitness',
      offeringId: `${professionalId}-${offering}`,
    });
  /** Why no form is opened that would be refused. */
  const obstacle = async (professionalId: string) => {
    const path = `/coaching/professionals/${professionalId}`;
    return (await send<ProfessionalProfile>('GET', path)).data.bookingBlock?.reason;
  };
  await set('accepted');
  await send('POST', `${thread}/block`);
  await send('POST', `${thread}/block`);
  assert.equal(await obstacle('ravi-rao'), 'blocked_by_member');
  assert.deepEqual([(await write()).status, (await read()).blocked], [403, { byMe: true, byThem: false }]);
  await set('ended');
  assert.equal((await request('ravi-rao', 'strength')).status, 403);
  await set('accepted');
  await send('DELETE', `${thread}/block`);
  assert.deepEqual([(await write()).status, await obstacle('ravi-rao')], [204, undefined]);

  const vikram = '/coaching/conversations/vikram-deshmukh';
  await set('accepted', 'Vikram Deshmukh');
  assert.equal((await write('Hello', vikram)).status, 204);
  await pass(1);
  assert.deepEqual((await read(vikram)).blocked, { byMe: false, byThem: true });
  assert.equal(await obstacle('vikram-deshmukh'), 'blocked_by_professional');
  assert.equal((await write('Why?', vikram)).status, 403);
  assert.equal((await send('DELETE', `${vikram}/block`)).status, 204);
  assert.equal((await write('Why?', vikram)).status, 403);
});

test('whoever blocks asks nobody to pay any more, and coaching that has begun goes on', async () => {
  const { pass, send, thread, set, write, notices } = await start();
  const state = async () => {
    const path = '/coaching/relationships/status';
    const { data } = await send<{ relationships: CoachingRelationship[] }>('GET', path);
    return data.relationships.map(({ professionalId, status }) => `${professionalId} ${status}`);
  };
  await set('accepted', 'Vikram Deshmukh');
  await write('Hello', '/coaching/conversations/vikram-deshmukh');
  await pass(1);
  assert.deepEqual(await state(), ['vikram-deshmukh declined']);
  assert.deepEqual(
    (await notices()).map(({ title }) => title),
    ["Vikram can't take your request"],
  );
  await set('accepted');
  await send('POST', `${thread}/block`);
  assert.deepEqual(await state(), ['vikram-deshmukh declined']);
  await send('DELETE', `${thread}/block`);
  await set('active');
  await send('POST', `${thread}/block`);
  assert.deepEqual(await state(), ['ravi-rao active', 'vikram-deshmukh declined']);
});

test('a report names what it is about, once', async () => {
  const { id, pass, services, send, thread, set, write, read } = await start();
  await set('active');
  await write();
  await pass(1);
  const [own, theirs] = (await read()).messages;
  const report = (messageId?: string) =>
    send('POST', `${thread}/report`, { reason: 'unsafe_advice', messageId });
  assert.equal((await report(own!.id)).status, 404);
  for (const messageId of [theirs!.id, theirs!.id, undefined]) {
    assert.equal((await report(messageId)).status, 204);
  }
  assert.deepEqual(
    services.db.coachReports.list({ memberId: id }).map(({ messageId }) => messageId),
    [theirs!.id, null],
  );
});

test('a member writes 200 messages in a day at most', async () => {
  const { pass, set, write } = await start();
  await set('active');
  for (let number = 1; number <= 200; number += 1) assert.equal((await write()).status, 204);
  assert.equal((await write()).status, 429);
  await pass(24 * 60 + 1);
  assert.equal((await write()).status, 204);
});
