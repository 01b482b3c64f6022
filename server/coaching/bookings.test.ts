import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { test } from 'node:test';
import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import type { BookingChange, CoachBooking, SessionRating } from '../../src/api/coaching/bookings';
import type { PaymentOrder } from '../../src/api/coaching/payments';
import type { CoachAvailability } from '../../src/api/coaching/professionals';
import type { Purchase } from '../../src/api/coaching/purchases';
import type { SessionCredit } from '../../src/api/coaching/sessionCredits';
import type { NotificationPage } from '../../src/api/reminders/notifications';
import { SESSION_MOVE_HOURS } from '../../src/lib/coaching/sessionMoveHours';
import { offeringById } from '../content/professionalList';
import { startTestServer } from '../testServer';

const DAY = 24 * 60;

const server = startTestServer();

/** A member whom all of them have accepted. Time passes for them alone. */
const newMember = async () => {
  const { id, send } = await server.signUp();
  const get = async <Data>(path: string) => (await send<Data>('GET', path)).data as Data;
  for (const fullName of ['Ravi Rao', 'Neha Kulkarni', 'Karthik Selvam', 'Farah Siddiqui']) {
    await send('POST', '/test-controls/coaching-state', { fullName, status: 'accepted' });
  }
  await send('POST', '/test-controls/coaching-state', {
    fullName: 'Anita Menon',
    serviceType: 'nutrition',
    status: 'accepted',
  });
  const wanted = (offeringId: string, scheduledAt: string) => ({
    professionalId: offeringById.get(offeringId)!.professional.id,
    offeringId,
    scheduledAt,
  });
  return {
    id,
    send,
    get,
    pass: (minutes: number) => send('POST', '/test-controls/clock', { minutes }),
    free: async (professionalId: string, date: string) =>
      (
        await get<CoachAvailability>(`/coaching/professionals/${professionalId}/availability?date=${date}`)
      ).slots
        .filter(({ available }) => available)
        .map(({ time }) => time),
    buy: async (offeringId: string, scheduledAt: string, couponCode?: string) => {
      const order = { purpose: 'booking', referenceId: offeringId, scheduledAt, couponCode };
      const { orderId } = (await send<PaymentOrder>('POST', '/payments/razorpay/orders', order)).data;
      await server.request('POST', `/checkout-stand-in/pay?orderId=${orderId}`);
      return (await get<{ items: CoachBooking[] }>('/coaching/bookings')).items.at(-1)!;
    },
    bookFree: (offeringId: string, scheduledAt: string) =>
      send<CoachBooking>('POST', '/coaching/bookings', wanted(offeringId, scheduledAt)),
    spend: (creditId: string, offeringId: string, scheduledAt: string) =>
      send<CoachBooking>('POST', '/coaching/bookings/with-credit', {
        ...wanted(offeringId, scheduledAt),
        creditId,
      }),
    session: (bookingId: string) => get<CoachBooking>(`/coaching/bookings/${bookingId}/summary`),
    cancel: (bookingId: string) => send<BookingChange>('POST', `/coaching/bookings/${bookingId}/cancel`),
    credits: async () => (await get<{ items: SessionCredit[] }>('/coaching/credits/history')).items,
    titles: async () => (await get<NotificationPage>('/notifications')).items.map(({ title }) => title),
  };
};

test('a cancelled session becomes a credit of what it cost, which pays for another one', async () => {
  const { free, buy, bookFree, spend, cancel, credits, session, get, pass } = await newMember();
  const [first, second] = await free('ravi-rao', '2026-03-05');
  const paid = await buy('ravi-rao-strength', first!);
  const { credit } = (await cancel(paid.id)).data;
  assert.equal(credit!.amountCents, 141_600);
  assert.deepEqual((await cancel(paid.id)).data.credit, credit);
  assert.deepEqual([credit!.status, credit!.expiresAt], ['available', '2026-05-31T18:29:59.999Z']);
  const [purchase] = await get<Purchase[]>('/checkout/purchases');
  assert.deepEqual([credit!.source.paymentId, purchase!.refund], [purchase!.id, undefined]);

  const [morning] = await free('farah-siddiqui', '2026-03-06');
  assert.equal(
    (await spend(credit!.id, 'farah-siddiqui-training', morning!)).data.error.code,
    'credit_too_small',
  );
  const [early] = await free('karthik-selvam', '2026-03-06');
  const { data: walk } = await spend(credit!.id, 'karthik-selvam-walking', early!);
  assert.deepEqual([paid.paidByCredit, walk.paidByCredit], [false, true]);
  assert.deepEqual((await spend('any other', 'karthik-selvam-walking', early!)).data, walk);
  assert.equal((await spend(credit!.id, 'ravi-rao-strength', second!)).data.error.code, 'credit_used');
  // Whoever is let down loses nothing of the credit, and has as long to use it as with a new one.
  await pass(1);
  assert.equal((await session(walk.id)).cancelledBy, 'coach');
  const [returned] = await credits();
  assert.deepEqual(
    [returned!.status, returned!.amountCents, returned!.usedFor],
    ['available', 141_600, null],
  );
  assert.equal(returned!.expiresAt, '2026-05-31T18:29:59.999Z');

  // Whoever cancels themselves keeps what the session cost, not what the credit was worth.
  const { data: again } = await spend(credit!.id, 'karthik-selvam-walking', early!);
  const smaller = (await cancel(again.id)).data.credit!;
  assert.deepEqual([smaller.amountCents, smaller.source.paymentId], [59_000, null]);
  // It can be used until midnight in India.
  await pass(90 * DAY + 14 * 60);
  assert.equal((await credits())[0]!.status, 'available');
  await pass(60);
  assert.deepEqual(
    (await credits()).map(({ status }) => status),
    ['expired', 'used'],
  );
  assert.deepEqual(await get('/coaching/credits'), { items: [] });
  const [later] = await free('ravi-rao', '2026-06-04');
  assert.equal((await spend(smaller.id, 'ravi-rao-strength', later!)).data.error.code, 'credit_expired');

  const { data: call } = await bookFree('ravi-rao-first-call', later!);
  assert.deepEqual((await bookFree('ravi-rao-first-call', later!)).data, call);
  assert.deepEqual((await cancel(call.id)).data, { credit: null });
});

test('a credit buys the same service again, also where a coupon had paid a part of it', async () => {
  const { free, buy, spend, cancel } = await newMember();
  const [first, second] = await free('ravi-rao', '2026-03-09');
  const { credit } = (await cancel((await buy('ravi-rao-strength', first!, 'FIRST500')).id)).data;
  const { data: again } = await spend(credit!.id, 'ravi-rao-strength', second!);
  assert.deepEqual([again.priceCents, again.gstCents, again.paidByCredit], [70_000, 12_600, true]);
  const next = (await cancel(again.id)).data.credit!;
  assert.deepEqual([next.amountCents, next.source.offeringId], [82_600, 'ravi-rao-strength']);
  const [morning] = await free('farah-siddiqui', '2026-03-09');
  assert.equal(
    (await spend(next.id, 'farah-siddiqui-training', morning!)).data.error.code,
    'credit_too_small',
  );
});

test('nobody takes all times of a professional with sessions that cost nothing', async () => {
  const { free, bookFree } = await newMember();
  const times = await free('ravi-rao', '2026-03-12');
  const book = async (time: string) => (await bookFree('ravi-rao-first-call', time)).status;
  const statuses = [];
  for (const time of times.slice(0, 4)) statuses.push(await book(time));
  assert.deepEqual(statuses, [200, 200, 200, 409]);
  assert.equal(await book(times[0]!), 200, 'what is booked already is told again');
});

test('nobody is offered a time at which they are with another professional, nor gets it by an older list', async () => {
  const [busy, other] = [await newMember(), await newMember()];
  const [first, second, third] = await busy.free('neha-kulkarni', '2026-03-11');
  // In the middle of the second one.
  await busy.bookFree('ravi-rao-first-call', '2026-03-11T02:00:00.000Z');
  assert.ok(!(await busy.free('neha-kulkarni', '2026-03-11')).includes(second!));
  assert.ok((await other.free('neha-kulkarni', '2026-03-11')).includes(second!));
  const order = { purpose: 'booking', referenceId: 'neha-kulkarni-performance', scheduledAt: second };
  assert.equal(
    (await busy.send('POST', '/payments/razorpay/orders', order)).data.error.code,
    'slot_unavailable',
  );
  const { id } = await busy.buy('neha-kulkarni-performance', first!);
  await busy.pass(1);
  assert.equal((await busy.session(id)).proposedScheduledAt, third);
  const moved = await busy.send('POST', `/coaching/bookings/${id}/reschedule`, { scheduledAt: second });
  assert.equal(moved.data.error.code, 'slot_unavailable');
});

test('a session can be moved until some hours before, and a new time that is gone moves nothing', async () => {
  const { free, buy, bookFree, send, session, pass, titles } = await newMember();
  const other = await newMember();
  const times = await free('neha-kulkarni', '2026-03-05');
  const { id } = await buy('neha-kulkarni-performance', times[0]!);
  await pass(1);
  const { proposedScheduledAt } = await session(id);
  assert.equal(proposedScheduledAt, times[1]);
  assert.equal((await titles())[0], 'Neha asks to move your session');

  const answer = (word: string) => send<CoachBooking>('POST', `/coaching/bookings/${id}/proposal/${word}`);
  await other.buy('neha-kulkarni-performance', times[1]!);
  assert.equal((await answer('accept')).data.error.code, 'slot_unavailable');
  assert.deepEqual(
    [(await session(id)).scheduledAt, (await session(id)).proposedScheduledAt],
    [times[0], null],
  );
  assert.equal((await answer('decline')).data.error.code, 'no_proposal');

  const move = async (scheduledAt: string) => {
    const { status, data } = await send('POST', `/coaching/bookings/${id}/reschedule`, { scheduledAt });
    return data?.error.code ?? status;
  };
  assert.equal(await move(times[1]!), 'slot_unavailable');
  assert.equal(await move('2026-03-05T00:31:00.000Z'), 'invalid_slot');
  assert.equal(await move(times[0]!), 204);
  const moved = await session(id);
  assert.deepEqual(
    [moved.joinOpensAt, moved.endsAt],
    ['2026-03-05T00:20:00.000Z', '2026-03-05T01:30:00.000Z'],
  );
  const limit = SESSION_MOVE_HOURS * 60;
  await pass((new Date(times[0]!).getTime() - server.now().getTime()) / 60_000 - limit - 1);
  assert.equal(await move(times[3]!), 204);
  assert.equal(await move(times[0]!), 204);
  await pass(1);
  assert.equal(await move(times[3]!), 'too_late_to_move');
  await pass(limit);
  assert.equal((await send('POST', `/coaching/bookings/${id}/cancel`)).data.error.code, 'session_started');
  assert.equal((await bookFree('neha-kulkarni-performance', times[3]!)).status, 422);
});

test('a new time is accepted, or the session ends at its start and the money goes back', async () => {
  const offering = 'neha-kulkarni-performance';
  const [quick, slow] = [await newMember(), await newMember()];
  const times = await quick.free('neha-kulkarni', '2026-03-09');
  const accepted = await quick.buy(offering, times[0]!);
  const missed = await slow.buy(offering, times[2]!);
  await quick.pass(1);
  const askCoach = async () => {
    await quick.send('POST', '/ai-coach/messages', { content: 'Who is my coach?', clientId: randomUUID() });
    return (await quick.get<{ messages: AiCoachMessage[] }>('/ai-coach/messages')).messages.at(-1)!.content;
  };
  assert.match(await askCoach(), /Your next session is on 9 March.* They ask for another time/);
  for (let time = 0; time < 2; time += 1) {
    const { data } = await quick.send<CoachBooking>(
      'POST',
      `/coaching/bookings/${accepted.id}/proposal/accept`,
    );
    assert.deepEqual([data.scheduledAt, data.proposedScheduledAt], [times[1], null]);
  }
  assert.deepEqual(await quick.titles(), ['Your session with Neha is booked']);
  assert.doesNotMatch(await askCoach(), /another time/);

  // Seen a day too late: it is dated to the start.
  await slow.pass((new Date(times[2]!).getTime() - server.now().getTime()) / 60_000 + DAY - 1);
  const { status, cancelledBy, cancelledAt } = await slow.session(missed.id);
  assert.deepEqual([status, cancelledBy, cancelledAt], ['cancelled', 'coach', times[2]]);
  const [purchase] = await slow.get<Purchase[]>('/checkout/purchases');
  assert.deepEqual([purchase!.refund!.refundedCents, purchase!.refund!.requestedAt], [212_400, times[2]]);
  const aboutNeha = (await slow.titles()).filter((title) => title.includes('Neha'));
  assert.deepEqual(aboutNeha, ['Neha cancelled your session']);
});

test('of two sessions, the member hears that one was cancelled, also where the other is booked after that', async () => {
  const { free, buy, pass, session, titles } = await newMember();
  const [first, second, third] = await free('karthik-selvam', '2026-03-06');
  const { id } = await buy('karthik-selvam-walking', first!);
  await pass(2);
  await buy('karthik-selvam-walking', second!);
  const [booked, cancelled] = ['Your session with Karthik is booked', 'Karthik cancelled your session'];
  assert.deepEqual((await titles()).toSorted(), [cancelled, booked]);
  await session(id);
  await buy('karthik-selvam-walking', third!);
  assert.deepEqual(await titles(), [booked, booked]);
});

test('where a session takes place and what came of it are told in time, and then it can be rated', async () => {
  const { free, buy, send, session, get, pass, titles } = await newMember();
  const [start] = await free('anita-menon', '2026-03-03');
  const { id } = await buy('anita-menon-review', start!);
  const minutes = (new Date(start!).getTime() - server.now().getTime()) / 60_000;
  assert.equal((await session(id)).meetingLink, null);
  const rate = (rating: SessionRating) =>
    send<{ rating: SessionRating }>('PUT', `/coaching/bookings/${id}/rating`, rating);
  const stars: SessionRating = { stars: 4, tags: ['good_listener', 'on_time'] };
  assert.equal((await rate(stars)).data.error.code, 'not_held_yet');
  await pass(minutes - 60);
  assert.match((await session(id)).meetingLink!, /^https:\/\/\S+\.example\//);
  await pass(60);
  assert.deepEqual((await rate(stars)).data.rating, { ...stars, comment: null });
  await rate({ ...stars, stars: 5, comment: 'Thank you' });
  assert.deepEqual(await get(`/coaching/bookings/${id}/rating`), {
    rating: { ...stars, stars: 5, comment: 'Thank you' },
  });
  assert.equal((await session(id)).hasSummary, false);
  await pass(45 + 60);
  assert.equal((await session(id)).hasSummary, true);
  assert.deepEqual(await titles(), [
    'Anita wrote about your session',
    'Anita added the link to your session',
    'Your session with Anita is booked',
  ]);
});
