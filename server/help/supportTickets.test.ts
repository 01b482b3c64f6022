import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { SupportTicket, TicketMessage } from '../../src/api/help/supportTickets';
import type { NotificationPage } from '../../src/api/reminders/notifications';
import { startTestServer } from '../testServer';

const start = async () => {
  const { signUp } = startTestServer();
  const { ask: send } = await signUp();
  const open = (ticket: object = {}) =>
    send<SupportTicket>('POST', '/support/tickets', {
      category: 'other',
      subject: 'My watch',
      message: 'My steps are missing since Monday.',
      ...ticket,
    });
  return {
    send,
    open,
    pass: (minutes: number) => send('POST', '/test-controls/clock', { minutes }),
    list: async () => (await send<{ items: SupportTicket[] }>('GET', '/support/tickets')).items,
    read: (id: string) =>
      send<{ ticket: SupportTicket; messages: TicketMessage[] }>('GET', `/support/tickets/${id}`),
    write: (id: string, body: string) => send('POST', `/support/tickets/${id}/messages`, { body }),
    answer: (ticketId: string, said: object) =>
      send('POST', '/test-controls/support-answer', { ticketId, ...said }),
    notices: async () => (await send<NotificationPage>('GET', '/notifications')).items,
  };
};

test('a ticket is answered by itself, with a notice and articles that fit, and read once it is opened', async () => {
  const { open, pass, notices, read, write } = await start();
  const { id } = await open();
  assert.deepEqual([(await read(id)).messages, await notices()], [[], []]);
  await pass(1);
  assert.deepEqual(
    (await notices()).map(({ title, deepLink, createdAt }) => [title, deepLink, createdAt]),
    [['Support answered: My watch', `help?ticketId=${id}`, '2026-03-02T04:00:03.000Z']],
  );
  const [answer] = (await read(id)).messages;
  assert.equal(answer!.sender, 'support');
  assert.match(answer!.body, /nobody reads tickets/);
  assert.match(answer!.body, /• My steps or my sleep are missing/);
  assert.deepEqual(await notices(), []);

  await pass(5);
  assert.equal((await read(id)).messages.length, 1, 'one answer to each message');
  await write(id, 'I have read that. Now my password is gone, too.');
  await pass(1);
  const [, , again] = (await read(id)).messages;
  assert.match(again!.body, /• I can't log in, or forgot my password/);
});

test('whoever sends many tickets has three answered at a time: nobody else waits for all of them', async () => {
  const { open, pass, notices } = await start();
  for (const subject of ['One', 'Two', 'Three', 'Four']) await open({ subject });
  await pass(1);
  assert.deepEqual([(await notices()).length, (await notices()).length], [3, 4]);
});

test('the ticket in which something was said last comes first, and a reply opens it again', async () => {
  const { open, pass, list, write, answer } = await start();
  const first = await open();
  await pass(1);
  const second = await open({ subject: 'Another' });
  await pass(1);
  assert.deepEqual(
    (await list()).map(({ id }) => id),
    [second.id, first.id],
  );
  await answer(first.id, { answer: 'Solved?', status: 'resolved' });
  assert.deepEqual(
    (await list()).map(({ id, status }) => [id, status]),
    [
      [first.id, 'resolved'],
      [second.id, 'open'],
    ],
  );
  await write(first.id, 'No');
  assert.equal((await list())[0]!.status, 'open');
});

test('a complaint has a reference and a month, and stays closed once it has its outcome', async () => {
  const { open, pass, list, write, answer } = await start();
  // From 2 March 2026 to the last of January 2027.
  await pass(335 * 24 * 60);
  const { id, complaint } = await open({ category: 'complaint' });
  assert.match(complaint!.reference, /^C-[A-Z2-9]{6}$/);
  assert.equal(complaint!.dueAt, '2027-02-28T06:30:00.000Z');
  await pass(60);
  assert.equal((await open({ category: 'complaint' })).id, id);

  await answer(id, { status: 'closed' });
  await write(id, 'Nobody has called me.');
  const now = async () => (await list())[0]!;
  assert.deepEqual([(await now()).status, (await now()).complaint!.closedAt], ['open', null]);

  await answer(id, { answer: 'You are right.', outcome: 'upheld' });
  await write(id, 'Thank you');
  const { status, complaint: closed } = await now();
  assert.deepEqual([status, closed!.outcome, closed!.reference], ['closed', 'upheld', complaint!.reference]);
});
