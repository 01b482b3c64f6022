import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ProfessionalSharing } from '../../src/api/account/sharing';
import type { PaymentOrder } from '../../src/api/coaching/payments';
import type { CoachAvailability, ProfessionalProfile } from '../../src/api/coaching/professionals';
import type { Purchase } from '../../src/api/coaching/purchases';
import type {
  CoachingRelationship,
  CoachingRelationshipStatus,
  CoachTeam,
} from '../../src/api/coaching/relationships';
import type { NotificationPage } from '../../src/api/reminders/notifications';
import type { Plan } from '../../src/api/training/plans';
import { beginCoachingMeals, setPlannedDish } from '../nutrition/plan/mealCoach';
import { startTestServer } from '../testServer';

const HOURS = 60;
const DAYS = 24 * HOURS;

const start = async () => {
  const { signUp, services } = startTestServer();
  const { id, send, ask } = await signUp();
  return {
    id,
    /** For the member alone, who stays signed in. */
    pass: (minutes: number) => send('POST', '/test-controls/clock', { minutes }),
    services,
    send,
    ask,
    request: (professionalId: string, offering: string, serviceType = 'fitness') =>
      send<{ created: boolean }>('POST', '/coaching/relationships/request', {
        professionalId,
        serviceType,
        offeringId: `${professionalId}-${offering}`,
      }),
    relationships: async () =>
      (await ask<{ relationships: CoachingRelationship[] }>('GET', '/coaching/relationships/status'))
        .relationships,
    /** Those about professionals. */
    notices: async () =>
      (await ask<NotificationPage>('GET', '/notifications')).items.filter(({ kind }) => kind === 'coach'),
    profile: (id: string) => ask<ProfessionalProfile>('GET', `/coaching/professionals/${id}`),
  };
};

test('each status lets member and professional do what belongs to it, and nothing else', async () => {
  const { ask, send, request, relationships, profile } = await start();
  //                  asking anew | cancel | write | book | ask for somebody else | the professional sees data
  const allowed: Record<CoachingRelationshipStatus, string> = {
    requested: '        -           cancel   -       -      -        -',
    offered: '          -           cancel   -       -      -        -',
    accepted: '         -           cancel   write   book   change   -',
    awaiting_payment: ' -           cancel   write   book   change   -',
    activating: '       -           -        write   -      -        -',
    activation_failed: '-           -        write   -      change   -',
    active: '           -           -        write   book   change   see',
    changing: '         -           -        write   -      -        -',
    declined: '         ask         -        -       -      -        -',
    expired: '          ask         -        -       -      -        -',
    completed: '        ask         -        -       -      -        -',
    ended: '            ask         -        -       -      -        -',
  };
  for (const [status, expected] of Object.entries(allowed)) {
    const set = async () => {
      // Whoever was the coach until now holds the plan, unless the new status takes it from them.
      await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao' });
      await ask('POST', '/test-controls/coaching-state', { fullName: 'Ravi Rao', status });
      return `/coaching/relationships/${(await relationships())[0]!.relationshipId}`;
    };
    const isDone = async (path: string, body?: object) => (await send('POST', path, body)).status < 300;

    const found: (string | false)[] = [];
    await set();
    found.push((await request('ravi-rao', 'strength')).data.created && 'ask');
    found.push((await isDone(`${await set()}/cancel`)) && 'cancel');
    await set();
    found.push((await isDone('/coaching/conversations/ravi-rao', { content: 'Hello' })) && 'write');
    found.push((await profile('ravi-rao')).bookableOfferingIds!.length > 0 && 'book');
    const { items } = await ask<{ items: ProfessionalSharing[] }>('GET', '/coaching/sharing');
    const { plan } = await ask<{ plan: Plan | null }>('GET', '/plans/current');
    const managed = await send('POST', '/plans/generate');
    assert.equal(managed.status === 409, items.length > 0, `${status} ${plan?.managedByCoach}`);
    const change = `${await set()}/change-request`;
    found.push(status !== 'changing' && (await isDone(change, { reason: 'other' })) && 'change');
    found.push(items.length > 0 && 'see');
    assert.deepEqual(
      found.map((each) => each || '-'),
      expected.trim().split(/\s+/),
      status,
    );
  }
});

test('a request is answered, paid for in time or ended, and each time the member hears of it', async () => {
  const { pass, request, relationships, notices, profile } = await start();
  const state = async () => (await relationships()).map(({ status }) => status);
  assert.equal((await request('ravi-rao', 'strength')).data.created, true);
  assert.equal((await request('ravi-rao', 'strength')).data.created, false);
  assert.deepEqual((await profile('ravi-rao')).bookingBlock?.reason, 'awaiting_coach');
  await pass(1);
  const [accepted] = await relationships();
  assert.deepEqual(
    [accepted!.status, accepted!.acceptedAt, accepted!.payBy, accepted!.serviceName],
    ['accepted', '2026-03-02T04:00:30.000Z', '2026-03-04T04:00:30.000Z', 'Strength session'],
  );
  assert.equal((await profile('ravi-rao')).bookingBlock, null);
  // Nobody asks for a week: what happened is dated to its own moment, and told once.
  await pass(7 * DAYS);
  assert.deepEqual(await state(), ['expired']);
  assert.deepEqual(
    (await notices()).map(({ createdAt, title, deepLink }) => [createdAt, title, deepLink]),
    [
      [
        '2026-03-04T04:00:30.000Z',
        'The time to book Ravi has passed',
        `coach-request?relationshipId=${accepted!.relationshipId}`,
      ],
    ],
  );

  await request('arjun-nambiar', 'running');
  await request('gurpreet-gill', 'kettlebell');
  await pass(1);
  assert.deepEqual(await state(), ['requested', 'declined', 'expired']);
  await pass(2 * DAYS);
  assert.deepEqual(await state(), ['expired', 'declined', 'expired']);
  assert.deepEqual((await notices()).map(({ title }) => title).slice(0, 2), [
    "Gurpreet didn't reply in 48 hours",
    "Arjun can't take your request",
  ]);
});

test('nothing can be paid while a fee is missing, and the time to pay begins with the fee', async () => {
  const { pass, request, relationships, notices, profile } = await start();
  await request('hetal-patel', 'family', 'nutrition');
  await pass(1);
  const [unpriced] = await relationships();
  assert.deepEqual([unpriced!.status, unpriced!.feeMissing, unpriced!.payBy], ['accepted', true, null]);
  const before = await profile('hetal-patel');
  assert.deepEqual([before.bookingBlock?.reason, before.offerings], ['fee_missing', []]);
  await pass(1 * DAYS);
  const [priced] = await relationships();
  assert.deepEqual([priced!.feeMissing, priced!.payBy], [false, '2026-03-05T04:00:30.000Z']);
  assert.equal((await profile('hetal-patel')).bookableOfferingIds!.length, 1);
  assert.deepEqual(
    (await notices()).map(({ title }) => title),
    ['You can book Hetal now'],
  );
});

test('a request for both services is answered, booked and cancelled as one', async () => {
  const { ask, pass, request, relationships, notices, profile } = await start();
  const bookable = async () => (await profile('farah-siddiqui')).bookableOfferingIds;
  assert.equal((await request('farah-siddiqui', 'food', 'nutrition')).data.created, true);
  await pass(1);
  assert.deepEqual(await bookable(), ['farah-siddiqui-food']);
  // Only what is missing is asked for.
  assert.equal((await request('farah-siddiqui', 'both', 'combined')).data.created, true);
  assert.deepEqual(
    (await relationships()).map(({ serviceType, status }) => [serviceType, status]),
    [
      ['fitness', 'requested'],
      ['nutrition', 'accepted'],
    ],
  );
  await pass(1);
  assert.equal((await bookable())!.length, 3);
  for (const { relationshipId } of await relationships()) {
    await ask('POST', `/coaching/relationships/${relationshipId}/cancel`);
    await ask('POST', `/coaching/relationships/${relationshipId}/cancel`);
  }
  assert.deepEqual(await relationships(), []);

  await request('farah-siddiqui', 'both', 'combined');
  await pass(1);
  const both = await relationships();
  assert.deepEqual(
    both.map(({ status }) => status),
    ['accepted', 'accepted'],
  );
  assert.equal((await notices()).length, 1);
  await ask('POST', `/coaching/relationships/${both[0]!.relationshipId}/cancel`);
  assert.deepEqual(await relationships(), []);
});

test('of two services asked for at once, the one that is not booked ends without a word', async () => {
  const { ask, pass, request, relationships, notices } = await start();
  const state = async () =>
    (await relationships()).map(({ serviceType, status }) => `${serviceType} ${status}`).sort();
  await request('farah-siddiqui', 'both', 'combined');
  await pass(1);
  const time = { date: '2026-03-04', offeringId: 'farah-siddiqui-training' };
  const { slots } = await ask<CoachAvailability>(
    'GET',
    `/coaching/professionals/farah-siddiqui/availability?date=${time.date}`,
  );
  const order = { purpose: 'booking', referenceId: time.offeringId, scheduledAt: slots[0]!.time };
  const { orderId } = await ask<PaymentOrder>('POST', '/payments/razorpay/orders', order);
  assert.deepEqual(
    (await notices()).map(({ title }) => title),
    ['Farah accepted your request'],
    'whoever has only opened the checkout is still to pay',
  );
  await ask('POST', `/checkout-stand-in/pay?orderId=${orderId}`);
  assert.deepEqual([await state(), await notices()], [['fitness active', 'nutrition accepted'], []]);
  await pass(2 * DAYS);
  assert.deepEqual([await state(), await notices()], [['fitness active'], []]);
});

test('whoever has paid for a session without a time can leave, and the money goes back', async () => {
  const { ask, pass, request, relationships } = await start();
  await request('ravi-rao', 'strength');
  await pass(1);
  await ask('POST', '/test-controls/booking-trouble', { trouble: 'booking fails' });
  const order = {
    purpose: 'booking',
    referenceId: 'ravi-rao-strength',
    scheduledAt: '2026-03-04T00:30:00.000Z',
  };
  const { orderId } = await ask<PaymentOrder>('POST', '/payments/razorpay/orders', order);
  await ask('POST', `/checkout-stand-in/pay?orderId=${orderId}`);
  const [{ relationshipId }] = (await relationships()) as [CoachingRelationship];
  await ask('POST', `/coaching/relationships/${relationshipId}/change-request`, { reason: 'other' });
  const [{ status, paymentId }] = (await relationships()) as [CoachingRelationship];
  const [{ refund }] = await ask<[Purchase]>('GET', '/checkout/purchases');
  assert.deepEqual([status, paymentId, refund!.refundedCents], ['changing', null, 141_600]);
});

test('what a coach has said about workouts and meals ends with them, and is not said by the next', async () => {
  const { id, ask, services, relationships } = await start();
  const { db } = services;
  const said = () =>
    [...db.coachChanges.list({ memberId: id }), ...db.mealPlanItems.list({ memberId: id })].map(
      ({ note }) => note,
    );
  const coach = async (fullName: string, note?: string) => {
    const change = { workoutId: 'muscle-strength-lower-heavy', planned: 'leg-press', note };
    await ask('POST', '/test-controls/coach', { fullName, changes: note ? [change] : [] });
  };
  await coach('Farah Siddiqui', 'Slowly');
  await ask('POST', '/test-controls/coaching-state', {
    fullName: 'Farah Siddiqui',
    serviceType: 'nutrition',
    status: 'active',
  });
  beginCoachingMeals(db, id, 'farah-siddiqui');
  const dish = { dayNumber: 1, mealType: 'breakfast', recipeId: 'paneer-toast', note: 'Chew well' } as const;
  setPlannedDish(db, id, dish);
  assert.deepEqual(said(), ['Slowly', 'Chew well']);
  await coach('Neha Kulkarni');
  assert.deepEqual(said(), ['Chew well']);
  await coach('Neha Kulkarni', 'Quickly');
  for (const { relationshipId } of await relationships()) {
    await ask('POST', `/coaching/relationships/${relationshipId}/change-request`, { reason: 'other' });
  }
  assert.deepEqual(said(), [null], 'the dish stays in the plan');
});

test('a professional with two services sees the data until the last one ends, as the member left it', async () => {
  const { ask, pass, relationships } = await start();
  const active = { fullName: 'Farah Siddiqui', status: 'active' };
  const shared = async () => (await ask<{ items: ProfessionalSharing[] }>('GET', '/coaching/sharing')).items;
  const leave = async (service: string) => {
    const { relationshipId } = (await relationships()).find(({ serviceType }) => serviceType === service)!;
    const path = `/coaching/relationships/${relationshipId}/change-request`;
    await ask('POST', path, { reason: 'other', note: 'I move to another city.' });
  };
  await ask('POST', '/test-controls/coaching-state', { ...active, serviceType: 'fitness' });
  await ask('PATCH', '/coaching/professionals/farah-siddiqui/sharing', { bodyProgress: false });
  await ask('POST', '/test-controls/coaching-state', { ...active, serviceType: 'nutrition' });
  await leave('fitness');
  assert.deepEqual(
    (await shared()).map(({ bodyProgress, foodLogs }) => [bodyProgress, foodLogs]),
    [[false, true]],
  );
  const { team } = await ask<CoachTeam>('GET', '/coaching/team');
  assert.deepEqual(
    team.map(({ serviceType }) => serviceType),
    ['nutrition'],
  );
  await leave('nutrition');
  assert.deepEqual(await shared(), []);
  await pass(1 * DAYS);
  assert.deepEqual(
    (await relationships()).map(({ status }) => status),
    ['ended', 'ended'],
  );
});

test('whoever is paid for stays among the coaches while the session has no time', async () => {
  const { ask, relationships } = await start();
  const unbooked = { fullName: 'Farah Siddiqui', serviceType: 'fitness', status: 'activation_failed' };
  await ask('POST', '/test-controls/coaching-state', unbooked);
  const [{ relationshipId }] = (await relationships()) as [CoachingRelationship];
  const { team } = await ask<CoachTeam>('GET', '/coaching/team');
  assert.deepEqual(
    team.map((each) => each.relationshipId),
    [relationshipId],
  );
});

test('a full client list takes nobody new, and only what is offered can be asked for', async () => {
  const { request, profile } = await start();
  const full = await request('lakshmi-raman', 'core');
  assert.deepEqual([full.status, full.data.error.code], [409, 'client_list_full']);
  const { acceptingNewClients, bookingBlock } = await profile('lakshmi-raman');
  assert.deepEqual([acceptingNewClients, bookingBlock], [false, { reason: 'client_list_full' }]);
  assert.equal((await request('ravi-rao', 'boxing')).status, 422);
  assert.equal((await request('ravi-rao', 'strength', 'combined')).status, 422);
  assert.equal((await request('nobody', 'strength')).status, 404);
});
