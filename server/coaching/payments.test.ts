import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CoachBooking } from '../../src/api/coaching/bookings';
import type { PaidBooking, PaymentOrder } from '../../src/api/coaching/payments';
import type { Purchase } from '../../src/api/coaching/purchases';
import type { CoachingRelationship } from '../../src/api/coaching/relationships';
import type { NotificationPage } from '../../src/api/reminders/notifications';
import { SESSION_MOVE_HOURS } from '../../src/lib/coaching/sessionMoveHours';
import { type ErrorBody, startTestServer } from '../testServer';

const DAY = 24 * 60;
const FIRST = '2026-03-03T00:30:00.000Z';
const SECOND = '2026-03-03T01:15:00.000Z';

type Receipt = { razorpay_order_id: string; razorpay_payment_id: string; razorpay_signature: string };

const server = startTestServer();
const { request } = server;

/** A member whom Ravi Rao has accepted. */
const accepted = async () => {
  const { send } = await server.signUp();
  const get = async <Data>(path: string) => (await send<Data>('GET', path)).data as Data;
  await send('POST', '/test-controls/coaching-state', { status: 'accepted' });
  const order = (scheduledAt = FIRST, couponCode?: string) =>
    send<PaymentOrder>('POST', '/payments/razorpay/orders', {
      purpose: 'booking',
      referenceId: 'ravi-rao-strength',
      scheduledAt,
      couponCode,
    });
  const pay = async ({ orderId }: PaymentOrder) => {
    const { data } = await request<Receipt>('POST', `/checkout-stand-in/pay?orderId=${orderId}`);
    return send<PaidBooking>('POST', '/payments/razorpay/verify', {
      razorpayOrderId: data.razorpay_order_id,
      razorpayPaymentId: data.razorpay_payment_id,
      razorpaySignature: data.razorpay_signature,
    });
  };
  return {
    send,
    get,
    order,
    pay,
    pass: (minutes: number) => send('POST', '/test-controls/clock', { minutes }),
    relationship: async () =>
      (await get<{ relationships: CoachingRelationship[] }>('/coaching/relationships/status'))
        .relationships[0]!,
    bookings: async () => (await get<{ items: CoachBooking[] }>('/coaching/bookings')).items,
    purchases: () => get<Purchase[]>('/checkout/purchases'),
    links: async () => (await get<NotificationPage>('/notifications')).items.map((each) => each.deepLink),
  };
};

test('a session costs what the order says, and is paid for once', async () => {
  const { order, pay, relationship, bookings, purchases, send } = await accepted();
  assert.deepEqual((await order(FIRST, 'nonsense')).data.error.details.fieldErrors, {
    couponCode: ["We don't know the coupon NONSENSE. Nothing was charged."],
  });
  const { data: first } = await order(FIRST, ' first500 ');
  assert.deepEqual([first.amountCents, (await relationship()).status], [82_600, 'awaiting_payment']);
  assert.equal((await order(FIRST, 'FIRST500')).data.orderId, first.orderId);
  const { booking } = (await pay(first)).data;
  assert.deepEqual([booking!.priceCents, booking!.gstCents, booking!.scheduledAt], [70_000, 12_600, FIRST]);
  assert.deepEqual((await pay(first)).data.booking, booking);
  const { status, paymentId } = await relationship();
  assert.deepEqual([status, paymentId], ['active', null]);
  assert.equal((await order()).data.error.code, 'payment_in_progress');
  assert.equal((await bookings()).length, 1);
  const [purchase, ...others] = await purchases();
  assert.deepEqual([purchase!.amountCents, purchase!.couponCode, others.length], [82_600, 'FIRST500', 0]);
  const unpaid = { professionalId: 'ravi-rao', offeringId: 'ravi-rao-strength', scheduledAt: SECOND };
  assert.equal((await send('POST', '/coaching/bookings', unpaid)).status, 422);
  await send('POST', `/coaching/bookings/${booking!.id}/cancel`);
});

test('a payment whose session is not booked at once says so until it is, or until the money goes back', async () => {
  const inTrouble = async (trouble: string, scheduledAt = FIRST) => {
    const member = await accepted();
    await member.send('POST', '/test-controls/booking-trouble', { trouble });
    const { data: order } = await member.order(scheduledAt);
    return { ...member, paymentId: order.paymentId, answer: await member.pay(order) };
  };

  const failed = await inTrouble('booking fails');
  assert.equal(failed.answer.data.error.code, 'entitlement_activation_failed');
  assert.deepEqual(failed.answer.data.error.details, { paymentId: failed.paymentId });
  assert.equal((await failed.relationship()).status, 'activation_failed');
  const rebookLink = `coaching/rebook?professionalId=ravi-rao&paymentId=${failed.paymentId}`;
  assert.deepEqual(await failed.links(), [rebookLink]);
  const retry = (scheduledAt?: string) =>
    failed.send<PaidBooking>('POST', `/payments/${failed.paymentId}/retry-activation`, { scheduledAt });
  assert.equal((await retry('2026-03-03T00:31:00.000Z')).data.error.code, 'invalid_slot');
  const { booking } = (await retry()).data;
  assert.deepEqual((await retry(FIRST)).data.booking, booking);
  assert.equal((await retry(SECOND)).data.error.code, 'already_booked');
  assert.deepEqual(await failed.links(), [`coach-session?bookingId=${booking!.id}`]);
  await failed.send('POST', `/coaching/bookings/${booking!.id}/cancel`);

  const late = await inTrouble('booking comes later');
  assert.deepEqual(late.answer.data, {});
  assert.equal((await late.relationship()).status, 'activating');
  await late.pass(1);
  assert.deepEqual([(await late.bookings()).length, (await late.relationship()).status], [1, 'active']);

  const stuck = await inTrouble('booking hangs', SECOND);
  assert.deepEqual([stuck.answer.data, (await stuck.relationship()).stuck], [{}, true]);
  await stuck.pass(DAY);
  assert.deepEqual([(await stuck.relationship()).status, (await stuck.bookings()).length], ['accepted', 0]);
  assert.equal((await stuck.purchases())[0]!.refund!.status, 'pending');
  assert.equal((await stuck.order('2026-03-05T00:30:00.000Z')).status, 200);
  await stuck.pass(DAY);
  assert.equal((await stuck.purchases())[0]!.refund!.status, 'processed');
});

test('money that can buy nothing any more goes back, with a word on why', async () => {
  const refundOf = async (member: Awaited<ReturnType<typeof accepted>>, order: PaymentOrder) => {
    const { message, details } = (await member.pay(order)).data.error;
    assert.deepEqual(details, {});
    const purchase = (await member.purchases()).find(({ id }) => id === order.paymentId)!;
    assert.equal(purchase.refund!.refundedCents, order.amountCents);
    return message;
  };
  const cancelled = await accepted();
  const first = (await cancelled.order(SECOND)).data;
  await cancelled.send(
    'POST',
    `/coaching/relationships/${(await cancelled.relationship()).relationshipId}/cancel`,
  );
  const ended =
    'Your request to Ravi had ended before your payment came, so nothing was booked. ₹1,416 goes back to you.';
  assert.equal(await refundOf(cancelled, first), ended);

  const late = await accepted();
  const second = (await late.order('2026-03-06T00:30:00.000Z')).data;
  await late.pass(2 * DAY);
  assert.equal(await refundOf(late, second), ended);

  // Two checkouts stood open for one session.
  const twice = await accepted();
  const [dear, cheap] = [(await twice.order(SECOND)).data, (await twice.order(SECOND, 'FIRST500')).data];
  assert.ok((await twice.pay(dear)).data.booking);
  const message = 'You had paid for a session with Ravi already. ₹826 goes back to you.';
  assert.equal(await refundOf(twice, cheap), message);
  assert.equal((await twice.bookings()).length, 1);

  // Two checkouts were closed for another time, and the bank was slow. Whoever opens one again does want it.
  const slow = await accepted();
  const open = async (scheduledAt: string) => (await slow.order(scheduledAt)).data;
  const closed = await open('2026-03-05T00:30:00.000Z');
  const reopened = await open('2026-03-05T01:15:00.000Z');
  const chosen = await open('2026-03-06T01:15:00.000Z');
  await slow.pass(1);
  assert.ok((await slow.pay(chosen)).data.booking);
  assert.equal(await refundOf(slow, closed), message.replace('826', '1,416'));
  assert.equal((await open('2026-03-05T01:15:00.000Z')).orderId, reopened.orderId);
  assert.ok((await slow.pay(reopened)).data.booking);
});

test('nobody is asked to pay for what is paid, whatever older checkout was paid before', async () => {
  const { order, pay, pass, send, relationship, links } = await accepted();
  const { data: old } = await order('2026-03-09T00:30:00.000Z');
  await send('POST', `/coaching/relationships/${(await relationship()).relationshipId}/cancel`);
  await send('POST', '/coaching/relationships/request', {
    professionalId: 'ravi-rao',
    serviceType: 'fitness',
    offeringId: 'ravi-rao-strength',
  });
  await pay(old);
  await pass(1);
  const { relationshipId } = await relationship();
  assert.deepEqual(await links(), [`coach-request?relationshipId=${relationshipId}`, 'purchases']);
  const { booking } = (await pay((await order('2026-03-09T00:30:00.000Z')).data)).data;
  assert.deepEqual(await links(), [`coach-session?bookingId=${booking!.id}`, 'purchases']);
});

test('whoever pays for a time that somebody else has got picks another one for the same money', async () => {
  const time = '2026-03-04T00:30:00.000Z';
  const [slow, quick] = [await accepted(), await accepted()];
  const [theirs, mine] = [(await slow.order(time)).data, (await quick.order(time)).data];
  assert.ok((await quick.pay(mine)).data.booking);
  assert.deepEqual((await slow.pay(theirs)).data.error.details, { paymentId: theirs.paymentId });
  // Until then nothing else is charged.
  assert.equal((await slow.order('2026-03-04T01:15:00.000Z')).data.error.code, 'payment_retry_required');
  assert.equal((await slow.purchases())[0]!.activationFailed, true);
  const body = { scheduledAt: '2026-03-04T01:15:00.000Z' };
  const { data } = await slow.send<PaidBooking>(
    'POST',
    `/payments/${theirs.paymentId}/retry-activation`,
    body,
  );
  assert.equal(data.booking!.scheduledAt, body.scheduledAt);
  assert.deepEqual(
    (await slow.purchases()).map(({ activationFailed }) => activationFailed),
    [false],
  );
});

/** Checkouts that were closed, of which a slow bank pays the older one first. */
test('of two sessions that are paid for late, the member has the one chosen last', async () => {
  const [monday, tuesday, wednesday] = ['16', '17', '18'].map((day) => `2026-03-${day}T00:30:00.000Z`);
  type Member = Awaited<ReturnType<typeof accepted>>;
  type Order = Parameters<Member['order']>;
  const priceOf = async (
    older: Order,
    newer: Order,
    remaining = newer[0],
    meanwhile: (member: Member, booked: CoachBooking) => Promise<unknown> = async () => {},
  ) => {
    const member = await accepted();
    const orders: PaymentOrder[] = [];
    for (const each of [older, newer]) {
      orders.push((await member.order(...each)).data);
      await member.pass(1);
    }
    await meanwhile(member, (await member.pay(orders[0]!)).data.booking!);
    await member.pay(orders[1]!);
    const sessions = (await member.bookings()).filter(({ status }) => status === 'confirmed');
    assert.deepEqual(
      sessions.map(({ scheduledAt }) => scheduledAt),
      [remaining],
    );
    const back = (await member.purchases()).filter(({ refund }) => refund);
    assert.equal(back.length, 1);
    if (remaining === newer[0] && back[0]!.id === orders[0]!.paymentId) {
      const { message } = (await member.pay(orders[0]!)).data.error;
      assert.match(message, /^Your later choice with Ravi was booked instead\. ₹[\d,]+ goes back to you\.$/);
    }
    await member.send('POST', `/coaching/bookings/${sessions[0]!.id}/cancel`);
    return sessions[0]!.priceCents;
  };

  assert.equal(await priceOf([monday], [tuesday]), 120_000);
  // For one and the same session, the smaller payment counts.
  assert.equal(await priceOf([monday], [monday, 'FIRST500']), 70_000);
  assert.equal(await priceOf([monday, 'FIRST500'], [monday]), 70_000);
  // What they have moved since stays, what they may be on the way to, and what is better than none.
  await priceOf([monday], [tuesday], wednesday, ({ send }, { id }) =>
    send('POST', `/coaching/bookings/${id}/reschedule`, { scheduledAt: wednesday }),
  );
  await priceOf([monday], [tuesday], monday, ({ pass }) =>
    pass((Date.parse(monday!) - server.now().getTime()) / 60_000 - SESSION_MOVE_HOURS * 60),
  );
  await priceOf([monday], [tuesday], monday, async () => {
    const other = await accepted();
    await other.pay((await other.order(tuesday)).data);
  });
});

test('whoever closes a checkout and pays for another service at that time has that one only', async () => {
  const time = '2026-03-30T02:30:00.000Z';
  const meetsAnita = 'is with Anita right after the shorter one';
  for (const way of ['pays the new one first', 'pays the old one first', meetsAnita]) {
    const { send, pay, pass, bookings, purchases } = await accepted();
    for (const [fullName, serviceType] of [
      ['Farah Siddiqui', 'fitness'],
      ['Farah Siddiqui', 'nutrition'],
      ['Anita Menon', 'nutrition'],
    ]) {
      await send('POST', '/test-controls/coaching-state', { fullName, status: 'accepted', serviceType });
    }
    const orderOf = async (referenceId: string, scheduledAt = time) => {
      const wanted = { purpose: 'booking', referenceId, scheduledAt };
      const { data } = await send<PaymentOrder>('POST', '/payments/razorpay/orders', wanted);
      await pass(1);
      return data;
    };
    const orders = [await orderOf('farah-siddiqui-training'), await orderOf('farah-siddiqui-both')];
    if (way === 'pays the new one first') orders.reverse();
    await pay(orders[0]!);
    if (way === meetsAnita) await pay(await orderOf('anita-menon-review', '2026-03-30T03:15:00.000Z'));
    await pay(orders[1]!);
    const booked = (await bookings()).filter(({ status }) => status === 'confirmed');
    assert.deepEqual(
      booked.map(({ offeringLabel }) => offeringLabel),
      way === meetsAnita ? ['Training session', 'Food diary review'] : ['Training and food together'],
      way,
    );
    assert.equal((await purchases()).filter(({ refund }) => refund).length, 1);
    for (const { id } of booked) await send('POST', `/coaching/bookings/${id}/cancel`);
  }
});

test('a free call for which a checkout was closed stays, and nobody reads that they paid for it', async () => {
  const { order, pay, pass, send, get, bookings } = await accepted();
  const time = '2026-03-24T00:30:00.000Z';
  const { data: closed } = await order(time);
  await pass(1);
  const freeCall = { professionalId: 'ravi-rao', offeringId: 'ravi-rao-first-call', scheduledAt: time };
  const { data: call } = await send<CoachBooking>('POST', '/coaching/bookings', freeCall);
  const { message } = (await pay(closed)).data.error;
  assert.equal(message, 'Your later choice with Ravi was booked instead. ₹1,416 goes back to you.');
  assert.deepEqual(
    (await bookings()).map(({ id, status }) => [id, status]),
    [[call.id, 'confirmed']],
  );
  await pass(24 * 60);
  const { items } = await get<NotificationPage>('/notifications');
  assert.match(items[0]!.body, /^Your later choice with Ravi was booked instead\. Banks usually/);

  const { data: wanted } = await order('2026-03-24T01:15:00.000Z');
  await pass(1);
  const { data: mistake } = await send<CoachBooking>('POST', '/coaching/bookings', {
    ...freeCall,
    scheduledAt: '2026-03-24T01:15:00.000Z',
  });
  for (const { id } of [call, mistake]) await send('POST', `/coaching/bookings/${id}/cancel`);
  const { booking } = (await pay(wanted)).data;
  assert.equal(booking?.scheduledAt, '2026-03-24T01:15:00.000Z');
  await send('POST', `/coaching/bookings/${booking!.id}/cancel`);
});

test('a payment that still has no session gives way to the session chosen last', async () => {
  for (const trouble of ['booking fails', 'booking comes later', 'booking hangs']) {
    const { order, pay, pass, send, bookings, purchases, relationship, links } = await accepted();
    const { data: older } = await order('2026-03-23T00:30:00.000Z');
    await pass(1);
    const { data: chosen } = await order('2026-03-24T00:30:00.000Z');
    await send('POST', '/test-controls/booking-trouble', { trouble });
    await pay(older);
    const { booking } = (await pay(chosen)).data;
    assert.equal(booking?.scheduledAt, '2026-03-24T00:30:00.000Z', trouble);
    await pass(2);
    assert.equal((await bookings()).length, 1);
    const back = (await purchases()).filter(({ refund }) => refund).map(({ id }) => id);
    assert.deepEqual(back, [older.paymentId]);
    const { status, paymentId, stuck } = await relationship();
    assert.deepEqual([status, paymentId, stuck], ['active', null, false]);
    assert.deepEqual(await links(), [`coach-session?bookingId=${booking!.id}`, 'purchases']);
    await send('POST', `/coaching/bookings/${booking!.id}/cancel`);
  }
});

test('a payment that nobody has signed is refused, whatever its letters', async () => {
  const { order, send, bookings } = await accepted();
  const { orderId: razorpayOrderId } = (await order('2026-03-10T00:30:00.000Z')).data;
  for (const razorpaySignature of ['', 'f'.repeat(64), 'é'.repeat(64)]) {
    const forged = { razorpayOrderId, razorpayPaymentId: 'pay_1', razorpaySignature };
    const { data } = await send('POST', '/payments/razorpay/verify', forged);
    assert.equal(data.error.code, 'payment_not_verified');
  }
  assert.deepEqual(await bookings(), []);
});

test('the checkout and the page that shows it keep what they know from the app', async () => {
  const script = await server.app.request('/api/checkout-stand-in/checkout.js');
  assert.match(script.headers.get('content-type')!, /javascript/);
  const page = (await server.app.request('/api/page-host')).headers.get('content-security-policy')!;
  assert.match(page, /^sandbox (?!.*allow-same-origin)/);
  const others = (await server.app.request('/api/payments/config')).headers.get('content-security-policy')!;
  assert.match(others, /script-src 'self'/);
});

test('with payments switched off, or a real provider set up, nothing can be paid at the stand-in', async () => {
  const settings: [string, string][] = [
    ['ONLINE_PAYMENT', '0'],
    ['QUVERA_CHECKOUT_SCRIPT_URL', 'https://pay.example/checkout.js'],
  ];
  for (const [name, value] of settings) {
    const { request: ask, signUp } = startTestServer({ env: { [name]: value } });
    const { accessToken: token } = await signUp();
    assert.deepEqual((await ask('GET', '/payments/config', { token })).data, { configured: false });
    const order = { purpose: 'booking', referenceId: 'ravi-rao-strength', scheduledAt: FIRST };
    const { data } = await ask<ErrorBody>('POST', '/payments/razorpay/orders', { token, body: order });
    assert.equal(data.error.code, 'payments_off');
    assert.equal((await ask('GET', '/checkout-stand-in/checkout.js')).status, 404);
  }
});
