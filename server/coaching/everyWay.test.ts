import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { CoachBooking } from '../../src/api/coaching/bookings';
import type { PaymentOrder } from '../../src/api/coaching/payments';
import type { CoachAvailability } from '../../src/api/coaching/professionals';
import type { CoachingRelationship } from '../../src/api/coaching/relationships';
import { mannerOf, PROFESSIONALS, professionalById } from '../content/professionalList';
import { MANNERS } from '../content/professionals/manners';
import type { Professional } from '../content/professionals/professional';
import { addMinutes } from '../frame/clock';
import { startTestServer } from '../testServer';
import { contradictionsIn } from './contradictions';

const DAY = 24 * 60;

/** One for each way in which a request can be treated, and the one who can be asked for two services at once. */
const ONE_OF_EACH = [
  ...Object.keys(MANNERS).map((manner) => PROFESSIONALS.find((each) => each.manner === manner)!),
  professionalById.get('farah-siddiqui')!,
];

/** What can go wrong with a payment, and what it makes of the request. */
const TROUBLES = {
  nothing: 'active',
  'booking fails': 'activation_failed',
  'booking comes later': 'activating',
  'booking hangs': 'activating',
} satisfies Record<string, CoachingRelationship['status']>;
type Trouble = keyof typeof TROUBLES;

const server = startTestServer();

/** With two phones: what is done on one is done on the other as well, which still shows it as before. */
const newMember = async () => {
  const { id, accessToken } = await server.signUp();
  const phones = [accessToken, server.services.sessions.start(id, 'Another phone').accessToken];
  let now = server.now();
  const story: string[] = [];
  const get = async <Data>(path: string) =>
    (await server.request<Data>('GET', path, { token: accessToken })).data;
  const agree = async (deed: string) => {
    story.push(deed);
    const blocked = server.services.db.coachBlocks.list({ memberId: id }).map((each) => each.professionalId);
    const found = await contradictionsIn({ ask: get, now: now.toISOString(), blocked });
    assert.deepEqual(found, [], story.slice(-12).join('\n'));
  };
  const post = async <Data>(path: string, body?: object) => {
    const answers = [];
    for (const token of phones)
      answers.push((await server.request<Data>('POST', path, { token, body })).data);
    await agree(`${path} ${JSON.stringify(body ?? '')}`);
    return answers[0]!;
  };
  const pass = async (minutes: number) => {
    now = addMinutes(now, minutes);
    await server.request('POST', '/test-controls/clock', { token: accessToken, body: { minutes } });
    await agree(`${minutes} minutes pass`);
  };
  const times = async (professionalId: string) => {
    const found: string[] = [];
    for (let day = 2; found.length < 3; day += 1) {
      const date = addMinutes(now, day * DAY)
        .toISOString()
        .slice(0, 10);
      const path = `/coaching/professionals/${professionalId}/availability?date=${date}`;
      const { slots } = await get<CoachAvailability>(path);
      found.push(...slots.filter(({ available }) => available).map(({ time }) => time));
    }
    return found;
  };
  return {
    id,
    post,
    pass,
    times,
    pay: async (orderId: string) => {
      await server.request('POST', `/checkout-stand-in/pay?orderId=${orderId}`);
      await agree(`pays ${orderId}`);
    },
    look: async (professionalId: string) => {
      const { relationships } = await get<{ relationships: CoachingRelationship[] }>(
        '/coaching/relationships/status',
      );
      const { items } = await get<{ items: CoachBooking[] }>('/coaching/bookings');
      return {
        relationships: relationships.filter((each) => each.professionalId === professionalId),
        session: items.findLast((each) => each.professionalId === professionalId),
      };
    },
  };
};

type Member = Awaited<ReturnType<typeof newMember>>;

/** How it ends, by what the member does last. */
const ENDS: Record<string, (member: Member, professional: Professional) => Promise<unknown>> = {
  waits: (member) => member.pass(DAY),
  'pays too late': (member) => member.pass(DAY),
  cancels: async ({ look, post }, { id }) => {
    const { session, relationships } = await look(id);
    if (session) await post(`/coaching/bookings/${session.id}/cancel`);
    for (const each of relationships) await post(`/coaching/relationships/${each.relationshipId}/cancel`);
  },
  leaves: async ({ look, post, pass }, { id }) => {
    for (const { relationshipId } of (await look(id)).relationships) {
      await post(`/coaching/relationships/${relationshipId}/change-request`, { reason: 'other' });
    }
    await pass(DAY);
  },
  blocks: ({ post }, { id }) => post(`/coaching/conversations/${id}/block`),
  'takes what is offered': async ({ look, post, times }, { id }) => {
    const { session, relationships } = await look(id);
    if (session) await post(`/coaching/bookings/${session.id}/proposal/accept`);
    const [, , scheduledAt] = await times(id);
    const paymentId = relationships[0]?.paymentId;
    if (paymentId) await post(`/payments/${paymentId}/retry-activation`, { scheduledAt });
  },
};

/** From the request to the end; gives what had become of it when it was paid. */
const live = async (member: Member, professional: Professional, trouble: Trouble, end: string) => {
  const { post, pass, pay, times, look } = member;
  const { id: professionalId, offerings } = professional;
  const { answersAfterMinutes, noFeeForMinutes = 0 } = mannerOf(professional);
  const { serviceType, id: offeringId } = offerings.at(-1)!;
  await post('/coaching/relationships/request', { professionalId, serviceType, offeringId });
  await pass(Math.ceil(answersAfterMinutes) + noFeeForMinutes + 1);
  const write = () => post(`/coaching/conversations/${professionalId}`, { content: 'Hello' });
  if (end === 'waits') await write();
  await pass(1);

  // Who takes no payment leaves the trouble to the next.
  server.services.db.forcedFailures.remove({ memberId: member.id });
  if (trouble !== 'nothing') await post('/test-controls/booking-trouble', { trouble });
  const [scheduledAt] = await times(professionalId);
  const service = offerings.find(({ priceCents }) => priceCents > 0) ?? offerings[0]!;
  const free = { professionalId, offeringId: service.id, scheduledAt };
  if (!service.priceCents) await post('/coaching/bookings', free);
  const order = { purpose: 'booking', referenceId: service.id, scheduledAt };
  const first = await post<PaymentOrder>('/payments/razorpay/orders', order);
  const second = await post<PaymentOrder>('/payments/razorpay/orders', { ...order, couponCode: 'FIRST500' });
  if (first.orderId && end !== 'pays too late') await pay(first.orderId);
  const { relationships } = await look(professionalId);
  await pass(1);
  await write();
  await pass(1);
  await ENDS[end]!(member, professional);
  await pass(2 * DAY);
  // The other checkout has stood open all the time.
  if (second.orderId) await pay(second.orderId);
  await pass(5 * DAY);
  return relationships.at(-1)?.status;
};

test('whatever becomes of a request and its payment, all pages say the same of it, on both phones', async (context) => {
  const troubles = Object.keys(TROUBLES) as Trouble[];
  // Every professional has every trouble, and every end: which of them together changes from run to run.
  const offset = Math.floor(Math.random() * troubles.length);
  context.diagnostic(`offset ${offset}`);
  for (const [row, end] of Object.keys(ENDS).entries()) {
    const member = await newMember();
    for (const [column, professional] of ONE_OF_EACH.entries()) {
      const trouble = troubles[(offset + row + column) % troubles.length]!;
      const status = await live(member, professional, trouble, end);
      const isPaid = professional.manner === 'accepts' && end !== 'pays too late';
      if (isPaid) assert.equal(status, TROUBLES[trouble]);
    }
    // The professionals have places for clients again.
    server.services.db.members.remove({ id: member.id });
  }
});
