import { QueryClient } from '@tanstack/react-query';
import { resetClock, setNow, setZone } from '../platform/clock.fake';
import { fetchLatestExport } from './account/dataExports';
import { fetchOnboardingProfile, submitOnboarding } from './account/onboarding';
import { fetchProfilePhoto } from './account/profilePhoto';
import { bookWithCredit, fetchSessionRating } from './coaching/bookings';
import { createGuidanceRequest } from './coaching/guidance';
import { sendMessage } from './coaching/messages';
import { retryPaymentActivation } from './coaching/payments';
import { fetchCoachPhoto, professionalsQuery } from './coaching/professionals';
import { requestGuidanceFromCoach } from './coaching/relationships';
import { healthMetricQuery } from './health/healthMetrics';
import { createTicket, sendTicketMessage } from './help/supportTickets';
import { startFakeServer, stopFakeServer } from './http/fakeServer';
import { lookupBarcode } from './nutrition/barcodes';
import { fetchCurrentMealPlan, generateMealPlan } from './nutrition/mealPlans';
import { fetchNutritionCalendar, fetchNutritionSummary } from './nutrition/nutritionSummary';
import { fetchNutritionTargets } from './nutrition/nutritionTargets';
import { fetchRecipeRating, setRecipeRating } from './nutrition/recipes';
import { logWater } from './nutrition/waterLogs';
import { addHealthReading } from './progress/healthspan';
import { logMeasurement } from './progress/measurements';
import { createProgressPhoto } from './progress/progressPhotos';
import { fetchDueMedications, fetchMedicationAdherence } from './reminders/medications';
import { fetchPartner } from './training/partner';
import {
  fetchCurrentPlan,
  fetchNextWorkout,
  fetchPlanProposal,
  generatePlan,
  retryPlanGeneration,
} from './training/plans';
import { fetchCurrentRecommendation } from './training/recommendations';

const answer = (status: number, body: unknown) => startFakeServer(() => [status, body]);

afterEach(() => {
  stopFakeServer();
  resetClock();
});

const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });

describe('time-zone offsets where clocks change', () => {
  // New York goes from 300 to 240 minutes on 8 March 2026 at 02:00, and back on 1 November.
  test.each([
    ['the night before', '2026-03-08T04:30:00.000Z'],
    ['months later', '2026-07-01T12:00:00.000Z'],
  ])('a dated day or month has the offset of its own noon, asked %s', async (_when, now) => {
    const sent = answer(200, {});
    setNow(now);
    await fetchNutritionSummary('2026-03-07');
    await fetchNutritionSummary('2026-03-08');
    await fetchNutritionCalendar('2026-03');
    await fetchNutritionCalendar('2026-11');
    await fetchDueMedications('2026-03-08');
    expect(sent.map(({ line }) => line)).toEqual([
      'GET /nutrition/summary?date=2026-03-07&tzOffsetMinutes=300',
      'GET /nutrition/summary?date=2026-03-08&tzOffsetMinutes=240',
      'GET /nutrition/calendar?month=2026-03&tzOffsetMinutes=240',
      'GET /nutrition/calendar?month=2026-11&tzOffsetMinutes=300',
      'GET /medications/due?date=2026-03-08&tzOffsetMinutes=240',
    ]);
  });

  test('adherence and the next workout have the offset of the moment', async () => {
    const sent = answer(200, {});
    setNow(new Date(2026, 2, 7, 23, 30));
    await fetchMedicationAdherence('m1');
    await fetchNextWorkout();
    setZone('Asia/Kolkata', -330);
    await fetchNextWorkout();
    expect(sent.map(({ line }) => line)).toEqual([
      'GET /medications/m1/adherence?tzOffsetMinutes=300',
      'GET /plans/current/next-workout?tzOffsetMinutes=300',
      'GET /plans/current/next-workout?tzOffsetMinutes=-330',
    ]);
  });
});

describe('what there is nothing of', () => {
  test.each([
    ['targets', fetchNutritionTargets],
    ['a proposal', fetchPlanProposal],
  ])('a member without %s gets a 404, which is null; any other failure stays one', async (_name, ask) => {
    answer(404, { error: { code: 'not_found', message: 'There is none.' } });
    await expect(ask()).resolves.toBeNull();
    answer(500, {});
    await expect(ask()).rejects.toMatchObject({ response: { status: 500 } });
  });

  // The query cache takes undefined for a failure.
  test.each([
    ['assessment', fetchOnboardingProfile],
    ['photo', fetchProfilePhoto],
    ['partner', fetchPartner],
    ['export', fetchLatestExport],
    ['plan', fetchCurrentPlan],
    ['next workout', fetchNextWorkout],
    ['proposal', fetchPlanProposal],
    ['recommendation', fetchCurrentRecommendation],
    ['meal plan', fetchCurrentMealPlan],
    ["professional's photo", () => fetchCoachPhoto('p1')],
    ['rating of a recipe', () => fetchRecipeRating('r1')],
    ['rating of a session', () => fetchSessionRating('b1')],
  ])('the %s is null where the answer leaves it out', async (_name, ask) => {
    answer(200, {});
    await expect(ask()).resolves.toBeNull();
  });
});

// These pages have no other way on than the answer.
test.each([
  ['assessment', () => submitOnboarding({})],
  ['plan', generatePlan],
  ['second try at a plan', () => retryPlanGeneration('p1')],
])('a new member isn’t left waiting for ever for their %s', async (_name, send) => {
  jest.useFakeTimers();
  startFakeServer(() => new Promise<never>(() => {}));
  const outcome = expect(send()).rejects.toMatchObject({ code: 'ECONNABORTED' });
  await jest.advanceTimersByTimeAsync(20_000);
  await outcome;
  jest.useRealTimers();
});

test.each<[string, number, () => Promise<unknown>]>([
  ['a message', 1, () => sendMessage('p1', { content: 'Namaste' })],
  ['a ticket', 1, () => createTicket({ category: 'billing', subject: 'Refund', message: 'Please' })],
  ['an answer in a ticket', 1, () => sendTicketMessage('t1', { body: 'Thank you' })],
  ['a weight', 1, () => logMeasurement({ weightKg: 80.4 })],
  ['a reading', 1, () => addHealthReading({ kind: 'vo2max', vo2max: 42 })],
  ['a photo', 1, () => createProgressPhoto({ imageData: 'data:image/png;base64,AA==' })],
  ['a wish for a professional', 1, () => createGuidanceRequest({ serviceType: 'fitness' })],
  ['a glass of water', 2, () => logWater({ glasses: 1 })],
  [
    'a wish for one professional, who may have declined since,',
    2,
    () => requestGuidanceFromCoach({ professionalId: 'p1', offeringId: 'o1', serviceType: 'fitness' }),
  ],
  [
    'a session, which may have been cancelled since,',
    2,
    () =>
      bookWithCredit({ professionalId: 'p1', offeringId: 'o1', scheduledAt: '2026-03-11', creditId: 'c1' }),
  ],
])('sent again after a lost answer, %s is %i to the server', async (_what, count, send) => {
  const sent = startFakeServer(() => 'no answer');
  await send().catch(() => {});
  await send().catch(() => {});
  expect(new Set(sent.map(({ headers }) => headers['idempotency-key'])).size).toBe(count);
});

test('the current meal plan comes wrapped, a new one bare', async () => {
  const plan = { status: 'generated', items: [] };
  answer(200, { mealPlan: plan });
  await expect(fetchCurrentMealPlan()).resolves.toEqual(plan);
  answer(200, plan);
  await expect(generateMealPlan()).resolves.toEqual(plan);
});

test('a scanned code stays one segment of the path', async () => {
  const sent = answer(200, {});
  await lookupBarcode('12/34?x=1');
  expect(sent).toMatchObject([{ line: 'GET /nutrition/barcode/12%2F34%3Fx%3D1' }]);
});

test('a rating is put, and taken back by deleting it', async () => {
  const sent = answer(200, {});
  await setRecipeRating('r1', 3);
  await setRecipeRating('r1', null);
  expect(sent).toMatchObject([
    { line: 'PUT /recipes/r1/rating', body: { rating: 3 } },
    { line: 'DELETE /recipes/r1/rating', body: undefined },
  ]);
});

test('a paid booking tried again without a new time sends an empty object', async () => {
  const sent = answer(200, {});
  await retryPaymentActivation('pay1');
  await retryPaymentActivation('pay1', '2026-03-05T04:30:00.000Z');
  expect(sent.map(({ body }) => body)).toEqual([{}, { scheduledAt: '2026-03-05T04:30:00.000Z' }]);
});

test('the directory asks only for what was narrowed down', async () => {
  const sent = answer(200, {});
  const all = { service: 'all', sort: 'experience', search: '  ', gender: 'any', language: 'any' } as const;
  await cache.fetchQuery(professionalsQuery(all));
  await cache.fetchQuery(
    professionalsQuery({ ...all, service: 'nutrition', search: ' asha ', gender: 'female', language: 'ta' }),
  );
  expect(sent.map(({ line }) => line)).toEqual([
    'GET /coaching/professionals?sort=experience',
    'GET /coaching/professionals?serviceType=nutrition&search=asha&sort=experience&gender=female&language=ta',
  ]);
});

test('only the day view of a health metric names its date, the local one', async () => {
  const sent = answer(200, {});
  setNow(new Date(2026, 2, 5, 22, 0));
  await cache.fetchQuery(healthMetricQuery('heartRate', 'day'));
  await cache.fetchQuery(healthMetricQuery('steps', 'week'));
  expect(sent.map(({ line }) => line)).toEqual([
    'GET /recovery/metrics/heartRate?days=2&date=2026-03-05',
    'GET /recovery/metrics/steps?days=7',
  ]);
});
