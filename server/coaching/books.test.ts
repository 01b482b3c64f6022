import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { test } from 'node:test';
import type { CoachBooking } from '../../src/api/coaching/bookings';
import type { CheckoutResult, PaymentOrder } from '../../src/api/coaching/payments';
import type { CoachAvailability } from '../../src/api/coaching/professionals';
import type { Purchase } from '../../src/api/coaching/purchases';
import type { SessionCredit } from '../../src/api/coaching/sessionCredits';
import { createSeededRandom } from '../../src/lib/seededRandom';
import { offeringById } from '../content/professionalList';
import { type ErrorBody, startTestServer } from '../testServer';
import { contradictionsIn } from './contradictions';
import { type Charges, faultsIn } from './payments/booksOf';
import { receiptFor } from './payments/checkoutStandIn';

const HOUR = 60;
const DAY = 24 * HOUR;
const A_SECOND = 1 / 60;
const STEPS = 300;
const SCHEDULES = 15;

/** One who keeps to the time, one who asks for another, one who cancels, one with two services, and one who blocks. */
const SERVICES = [
  'ravi-rao-strength',
  'ravi-rao-first-call',
  'neha-kulkarni-performance',
  'karthik-selvam-walking',
  'farah-siddiqui-training',
  'farah-siddiqui-both',
  'vikram-deshmukh-boxing',
];

const server = startTestServer();
const { services, request } = server;
const { db } = services;

/** Signing up takes long, by design; copies do as well. */
const newMembers = async (count: number) => {
  const first = db.members.find({ email: 'first@example.in' }) ?? (await signUpFirst());
  return Array.from({ length: count }, () => {
    const id = randomUUID();
    db.members.insert({ ...first, id, email: `${id}@example.in`, referralCode: id });
    const { accessToken: token } = services.sessions.start(id, 'A phone');
    db.tokenPairs.update({ memberId: id }, { accessExpiresAt: '2100-01-01T00:00:00.000Z' });
    return { id, token, orders: [] as PaymentOrder[] };
  });
};
const signUpFirst = async () => {
  const { id } = await server.signUp({ email: 'first@example.in' });
  return db.members.find({ id })!;
};

const play = async (seed: number) => {
  const { happens, pick } = createSeededRandom(seed);
  const members = await newMembers(4);
  const charges: Charges = new Map();
  const log: string[] = [];

  type Someone = (typeof members)[number];
  const send = async <Data>(who: Someone, method: string, path: string, body?: object) => {
    const { status, data } = await request<Data & ErrorBody>(method, path, { token: who.token, body });
    log.push(
      `${members.indexOf(who)} ${method} ${path} ${JSON.stringify(body)} ${status} ${data?.error?.code ?? ''}`,
    );
    assert.ok(status < 500, 'the server fails');
    return { isDone: status < 300, data };
  };
  const money = () =>
    members.map(({ id: memberId }) => [
      db.coachPayments.list({ memberId }),
      db.coachBookings.list({ memberId }),
      db.sessionCredits.list({ memberId }),
      db.coachRefunds.list({ memberId }),
    ]);
  /** Any answer can be lost: what was done once is done again, and changes nothing. */
  const sendMaybeTwice = async <Data>(who: Someone, path: string, body?: object) => {
    const first = await send<Data>(who, 'POST', path, body);
    if (first.isDone && happens(0.3)) {
      const before = money();
      const again = await send<Data>(who, 'POST', path, body);
      assert.ok(again.isDone, 'a repeated request is refused');
      assert.deepEqual(money(), before, 'a repeated request does more');
    }
    return first;
  };

  /** The few times that all are after, some of them gone already. */
  const timesOf = async (who: Someone, professionalId: string) => {
    const date = new Date(server.now().getTime() + pick([1, 1, 2, 4]) * DAY * 60_000);
    const path = `/coaching/professionals/${professionalId}/availability?date=${date.toISOString().slice(0, 10)}`;
    const { data } = await request<CoachAvailability>('GET', path, { token: who.token });
    return data.slots.slice(0, 3).map(({ time }) => time);
  };
  const wish = async (who: Someone, services = SERVICES) => {
    const offeringId = pick(services);
    const professionalId = offeringById.get(offeringId)!.professional.id;
    const times = await timesOf(who, professionalId);
    return {
      professionalId,
      offeringId,
      scheduledAt: times.length ? pick(times) : '2026-03-01T05:00:00.000Z',
    };
  };
  const askFor = async (who: Someone, offeringId: string) => {
    const { professional, serviceType } = offeringById.get(offeringId)!;
    db.coachBlocks.remove({ memberId: who.id });
    return send(who, 'POST', '/coaching/relationships/request', {
      professionalId: professional.id,
      serviceType,
      offeringId,
    });
  };

  const charge = ({ orderId, amountCents }: PaymentOrder) => charges.set(orderId, amountCents);
  const receipt = ({ orderId }: PaymentOrder): CheckoutResult => {
    const said = receiptFor(services, orderId);
    return {
      razorpayOrderId: said.razorpay_order_id,
      razorpayPaymentId: said.razorpay_payment_id,
      razorpaySignature: said.razorpay_signature,
    };
  };
  const report = ({ orderId }: PaymentOrder) => request('POST', `/checkout-stand-in/pay?orderId=${orderId}`);
  const paidOrders = (who: Someone) => who.orders.filter(({ orderId }) => charges.has(orderId));

  const bookingOf = (who: Someone) => pick(db.coachBookings.list({ memberId: who.id }));
  const change = async (who: Someone, path: string, body?: object) => {
    const booking = bookingOf(who);
    if (booking) await sendMaybeTwice(who, `/coaching/bookings/${booking.id}${path}`, body);
  };

  const openCheckout = async (who: Someone, service = pick(SERVICES), time?: string) => {
    const { offeringId: referenceId, ...wished } = await wish(who, [service]);
    const scheduledAt = time ?? wished.scheduledAt;
    const couponCode = happens(0.3) ? 'first500' : undefined;
    const order = { purpose: 'booking', referenceId, scheduledAt, couponCode };
    const { isDone, data } = await sendMaybeTwice<PaymentOrder>(who, '/payments/razorpay/orders', order);
    if (!isDone) return;
    who.orders = [...who.orders.filter(({ orderId }) => orderId !== data.orderId), data];
    server.pass(A_SECOND);
  };

  const deeds: ((who: Someone) => Promise<unknown>)[] = [
    (who) => openCheckout(who),
    // The member pays. The provider's report may be lost, and the app may be closed before it tells.
    async (who) => {
      const order = happens(0.8) ? who.orders.at(-1) : pick(who.orders);
      if (!order) return;
      charge(order);
      log.push(`${members.indexOf(who)} pays ${order.orderId}`);
      const isReported = happens(0.6);
      if (isReported) await report(order);
      if (happens(0.7)) await send(who, 'POST', '/payments/razorpay/verify', receipt(order));
    },
    async (who) => {
      const order = pick(paidOrders(who));
      if (!order) return;
      if (happens(0.5)) await report(order);
      else await send(who, 'POST', '/payments/razorpay/verify', receipt(order));
    },
    // Somebody would like a session for nothing.
    async (who) => {
      const order = pick(who.orders);
      const other = pick(members);
      const theirs = pick(paidOrders(other));
      if (!order) return;
      const forged = [{ ...receipt(order), razorpaySignature: 'f'.repeat(64) }];
      if (theirs) forged.push({ ...receipt(theirs), razorpayOrderId: order.orderId });
      if (theirs && other !== who) forged.push(receipt(theirs));
      const before = money();
      const { isDone } = await send(who, 'POST', '/payments/razorpay/verify', pick(forged));
      if (theirs?.orderId !== order.orderId) assert.ok(!isDone, 'a forged payment counts');
      if (theirs?.orderId !== order.orderId)
        assert.deepEqual(money(), before, 'a forged payment does something');
    },
    async (who) =>
      sendMaybeTwice(who, '/coaching/bookings', await wish(who, ['ravi-rao-first-call', pick(SERVICES)])),
    async (who) => {
      const { id: memberId } = pick([who, who, who, pick(members)]);
      const credit = pick(db.sessionCredits.list({ memberId }));
      if (!credit) return;
      const { offeringId } = db.coachBookings.find({ memberId, id: credit.bookingId })!;
      const wanted = await wish(who, happens(0.5) ? [offeringId] : SERVICES);
      const body = { ...wanted, creditId: credit.id };
      const { data } = await sendMaybeTwice<object>(who, '/coaching/bookings/with-credit', body);
      const isTooSmall = data.error?.code === 'credit_too_small';
      assert.ok(!isTooSmall || wanted.offeringId !== offeringId, 'a credit buys less than it was given for');
    },
    async (who) => {
      const waiting = db.coachPayments.list({ memberId: who.id, status: 'waiting' });
      const payment = pick(waiting.length ? waiting : db.coachPayments.list({ memberId: who.id }));
      if (!payment) return;
      const { professional } = offeringById.get(payment.offeringId)!;
      const times = await timesOf(who, professional.id);
      const body = happens(0.7) && times.length ? { scheduledAt: pick(times) } : {};
      await sendMaybeTwice(who, `/payments/${payment.id}/retry-activation`, body);
    },
    async (who) => {
      const times = await timesOf(who, bookingOf(who)?.professionalId ?? 'ravi-rao');
      if (times.length) await change(who, '/reschedule', { scheduledAt: pick(times) });
    },
    (who) => change(who, '/cancel'),
    (who) => change(who, '/proposal/accept'),
    (who) => change(who, '/proposal/decline'),
    (who) => askFor(who, pick(SERVICES)),
    async (who) => {
      const relationship = pick(db.coachRelationships.list({ memberId: who.id }));
      const path = `/coaching/relationships/${relationship?.id}`;
      const [end, body] = pick([['cancel'], ['change-request', { reason: 'other' }]] as const);
      await send(who, 'POST', `${path}/${end}`, body);
    },
    // Either side may block the other, at any moment.
    (who) => send(who, 'POST', '/coaching/conversations/vikram-deshmukh', { content: 'Hello' }),
    async (who) => {
      const path = `/coaching/conversations/${offeringById.get(pick(SERVICES))!.professional.id}/block`;
      await send(who, 'POST', path);
      if (happens(0.5)) await send(who, 'DELETE', path);
    },
    async (who) => {
      if (happens(0.5)) return;
      const trouble = pick(['booking fails', 'booking comes later', 'booking hangs']);
      await send(who, 'POST', '/test-controls/booking-trouble', { trouble });
    },
    async () => {
      const minutes = pick([1, 1, 2, HOUR, 8 * HOUR, DAY]);
      server.pass(minutes);
      log.push(`${minutes} minutes pass`);
    },
    // The bank is slow: checkouts that were closed are paid after the one that the member has gone on to, or before it.
    async (who) => {
      const { offeringId, professionalId, scheduledAt } = await wish(who);
      await openCheckout(who, offeringId, scheduledAt);
      // Another time for the same service, or another service at the same time.
      const others = SERVICES.filter((each) => each !== offeringId && each.startsWith(professionalId));
      if (others.length && happens(0.5)) await openCheckout(who, pick(others), scheduledAt);
      else await openCheckout(who, offeringId);
      const orders = who.orders.slice(-2);
      if (happens(0.5)) orders.reverse();
      for (const order of orders) {
        charge(order);
        await report(order);
        server.pass(A_SECOND);
      }
    },
  ];
  // What is done most.
  deeds.push(
    deeds[0]!,
    deeds[0]!,
    deeds[1]!,
    deeds[1]!,
    deeds[1]!,
    deeds[4]!,
    deeds[5]!,
    deeds[5]!,
    deeds[11]!,
  );

  const counts = { payments: 0, settled: 0, waiting: 0, refunded: 0, replaced: 0, credits: 0, cancelled: 0 };
  const balance = () =>
    assert.deepEqual(
      faultsIn(
        db,
        members.map(({ id }) => id),
        charges,
      ),
      [],
    );
  const agree = async (who: Someone) => {
    const ask = async <Data>(path: string) => (await request<Data>('GET', path, { token: who.token })).data;
    const blocked = db.coachBlocks.list({ memberId: who.id }).map(({ professionalId }) => professionalId);
    assert.deepEqual(await contradictionsIn({ ask, now: server.now().toISOString(), blocked }), []);
  };
  try {
    for (const who of members) for (const each of SERVICES) await askFor(who, each);
    server.pass(1);
    for (let step = 0; step < STEPS; step += 1) {
      const who = pick(members);
      await pick(deeds)(who);
      // What comes first can be told by its time.
      server.pass(A_SECOND);
      balance();
      if (step % 10 === 0) await agree(who);
    }
    // In the end each payment is known, and what members read adds up to what their banks say.
    for (const who of members) for (const order of paidOrders(who)) await report(order);
    server.pass(3 * DAY);
    for (const who of members) {
      const { data: purchases } = await send<Purchase[]>(who, 'GET', '/checkout/purchases');
      const { data } = await send<{ items: CoachBooking[] }>(who, 'GET', '/coaching/bookings');
      const credits = await send<{ items: SessionCredit[] }>(who, 'GET', '/coaching/credits/history');
      balance();
      const paid = (purchases as Purchase[]).reduce((sum, { amountCents }) => sum + amountCents, 0);
      assert.equal(
        paid,
        paidOrders(who).reduce((sum, { orderId }) => sum + charges.get(orderId)!, 0),
      );
      counts.payments += purchases.length;
      counts.replaced += db.coachRefunds.list({ memberId: who.id, reason: 'chosen_anew' }).length;
      counts.settled += data.items.filter(({ priceCents }) => priceCents).length;
      counts.cancelled += data.items.filter(({ cancelledBy }) => cancelledBy === 'coach').length;
      counts.waiting += (purchases as Purchase[]).filter(({ activationFailed }) => activationFailed).length;
      counts.refunded += (purchases as Purchase[]).filter(({ refund }) => refund).length;
      counts.credits += credits.data.items.filter(({ status }) => status === 'used').length;
    }
  } catch (error) {
    throw new Error(`Seed ${seed}, after\n${log.slice(-12).join('\n')}`, { cause: error });
  }
  // The professionals have places for clients again.
  for (const { id } of members) db.members.remove({ id });
  return counts;
};

test('whatever members, professionals and lost answers do, every rupee is in exactly one place', async (context) => {
  const first = Math.floor(Math.random() * 1e6);
  const total: Record<string, number> = {};
  for (let seed = first; seed < first + SCHEDULES; seed += 1) {
    context.diagnostic(`seed ${seed}`);
    for (const [name, count] of Object.entries(await play(seed))) total[name] = (total[name] ?? 0) + count;
  }
  context.diagnostic(JSON.stringify(total));
  // Schedules in which nothing happens would prove nothing.
  for (const [name, count] of Object.entries(total)) assert.ok(count > 0, name);
});
