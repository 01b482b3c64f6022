import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { BookingErrorCode } from '../../src/api/coaching/bookings';
import type {
  CoachAvailability,
  ProfessionalProfile,
  ProfessionalSummary,
} from '../../src/api/coaching/professionals';
import { offeringById, professionalById } from '../content/professionalList';
import type { StoredRelationship } from '../store/coaching';
import { startTestServer } from '../testServer';
import { priced } from './finding/offerings';
import { bookingRules } from './requests/mayBook';
import { setRelationship } from './requests/setRelationship';

const start = async () => {
  const { request, signUp, services } = startTestServer();
  const { accessToken: token, id } = await signUp();
  const get = async <Data>(path: string) => (await request<Data>('GET', path, { token })).data;
  return {
    id,
    services,
    get,
    pass: (minutes: number) => request('POST', '/test-controls/clock', { token, body: { minutes } }),
    find: async (query: string) =>
      (await get<{ items: ProfessionalSummary[] }>(`/coaching/professionals?${query}`)).items,
  };
};

test('the directory meets all wishes together, and puts last what has no figure', async () => {
  const { find } = await start();
  const ids = async (query: string) => (await find(query)).map(({ id }) => id);
  assert.deepEqual(await ids('search=strength%20TRAINING'), ['ravi-rao']);
  assert.deepEqual(await ids('serviceType=combined&sort=price'), ['farah-siddiqui']);
  assert.deepEqual(await ids('serviceType=fitness&gender=female&language=hi&sort=price'), [
    'farah-siddiqui',
    'neha-kulkarni',
  ]);
  assert.deepEqual(await ids('search=Nutrition'), await ids('serviceType=nutrition'));
  assert.deepEqual(await ids('search=dietitian'), await ids('serviceType=nutrition'));
  assert.deepEqual(await ids('search=tamil'), await ids('language=ta'));
  assert.deepEqual(await ids('search=nobody%20at%20all'), []);
  const prices = (await find('sort=price')).map(({ startingPriceCents }) => startingPriceCents);
  // Where the first call alone is free, the sessions after it count.
  assert.deepEqual(prices.slice(0, 2), [0, 50_000]);
  assert.equal(prices.at(-1), null);
  const years = (await find('sort=experience')).map(({ yearsExperience }) => yearsExperience);
  assert.deepEqual([years[0], years.at(-1)], [18, null]);
  for (const language of ['en', 'hi', 'ta', 'te', 'kn', 'mr', 'bn', 'gu', 'ml', 'pa']) {
    assert.ok((await ids(`language=${language}`)).length, language);
  }
});

test('a photo comes with its version, and whoever has none has neither', async () => {
  const { get, find } = await start();
  for (const { id, photoVersion } of await find('')) {
    const { photo } = await get<{ photo: { imageData: string } | null }>(
      `/coaching/professionals/${id}/photo`,
    );
    assert.equal(photo?.imageData.startsWith('data:image/jpeg;base64,/9j/') ?? false, Boolean(photoVersion));
  }
});

test("times are India's, lie ahead, and belong to one member", async () => {
  const { id, services, get, pass } = await start();
  // 9:30 in India, a Monday.
  const times = async (date: string) => {
    const path = `/coaching/professionals/ravi-rao/availability?date=${date}`;
    const { slots, closed } = await get<CoachAvailability>(path);
    return { closed, free: slots.filter(({ available }) => available).map(({ time }) => time) };
  };
  const monday = await times('2026-03-02');
  assert.deepEqual(monday.free.slice(0, 2), ['2026-03-02T04:15:00.000Z', '2026-03-02T11:30:00.000Z']);
  assert.deepEqual(await times('2026-03-08'), { closed: true, free: [] });
  const booking = {
    id: 'first',
    memberId: id,
    professionalId: 'ravi-rao',
    offeringId: 'ravi-rao-strength',
    scheduledAt: monday.free[0]!,
    status: 'confirmed',
    priceCents: 0,
    gstCents: 0,
    createdAt: '2026-03-02T04:00:00.000Z',
  } as const;
  services.db.coachBookings.insert(booking);
  assert.throws(() => services.db.coachBookings.insert({ ...booking, id: 'second' }), /UNIQUE/);
  assert.deepEqual((await times('2026-03-02')).free, monday.free.slice(1));

  const profile = () => get<ProfessionalProfile>('/coaching/professionals/ravi-rao');
  const before = await profile();
  assert.deepEqual(before.openTimes[0]!.times, monday.free.slice(1));
  // Shortly after midnight in India, when it is still Monday in UTC.
  await pass(15 * 60);
  const after = await profile();
  assert.equal(after.openTimes[0]!.date, '2026-03-03');
  assert.equal(after.pastSessions, before.pastSessions + 1);
  assert.match(after.bio, /Demo professional: accepts within a minute\.$/);
});

test('the tax is a whole number of paise', () => {
  const { gstCents, totalCents } = priced({ ...offeringById.get('ravi-rao-strength')!, priceCents: 99_999 });
  assert.deepEqual([gstCents, totalCents], [18_000, 117_999]);
});

test('what stands in the way of a session has a name', async () => {
  const { id: memberId, services } = await start();
  const farah = professionalById.get('farah-siddiqui')!;
  const cases: [Partial<StoredRelationship>, BookingErrorCode | null, BookingErrorCode | null][] = [
    // Of a fitness session, and of one for both services.
    [{ status: 'requested' }, 'relationship_pending_acceptance', 'relationship_pending_acceptance'],
    [{ status: 'accepted' }, null, 'service_not_accepted'],
    [{ status: 'accepted', payBy: null }, 'fee_not_set', 'fee_not_set'],
    [{ status: 'awaiting_payment' }, null, 'service_not_accepted'],
    [{ status: 'activating', paymentId: 'paid' }, 'payment_in_progress', 'payment_in_progress'],
    [{ status: 'activation_failed', paymentId: 'paid' }, 'payment_retry_required', 'payment_retry_required'],
    [{ status: 'active' }, null, 'service_not_accepted'],
    [{ status: 'active', paymentId: 'paid' }, 'payment_retry_required', 'payment_retry_required'],
    [{ status: 'active', paymentId: 'paid', stuck: true }, 'payment_in_progress', 'payment_in_progress'],
    [{ status: 'declined' }, 'relationship_declined', 'relationship_declined'],
    [{ status: 'expired' }, 'relationship_request_required', 'relationship_request_required'],
    [{ status: 'expired', acceptedAt: '2026-03-01' }, 'payment_window_ended', 'payment_window_ended'],
    [{ status: 'changing' }, 'relationship_completed', 'relationship_completed'],
    [{ status: 'ended' }, 'relationship_completed', 'relationship_completed'],
  ];
  for (const [state, fitness, combined] of cases) {
    setRelationship(services, {
      memberId,
      professionalId: farah.id,
      serviceType: 'fitness',
      status: 'requested',
      ...state,
    });
    const { refusal, bookingBlock, bookableOfferingIds } = bookingRules(services.db, memberId, farah);
    const found = [refusal({ serviceType: 'fitness' }), refusal({ serviceType: 'combined' })];
    assert.deepEqual(found, [fitness, combined], JSON.stringify(state));
    assert.equal(bookingBlock === null, bookableOfferingIds.length > 0, JSON.stringify(state));
    // Another time is offered only to whoever can have one.
    assert.equal(bookingBlock?.reason === 'payment_retry', fitness === 'payment_retry_required');
  }
});
