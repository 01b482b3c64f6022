import { QueryClient } from '@tanstack/react-query';
import { appConfig } from '../platform/appConfig';
import { resetClock, setNow } from '../platform/clock.fake';
import { lookupBarcode } from './barcodes';
import { healthMetricQuery } from './healthMetrics';
import { fetchCurrentMealPlan, generateMealPlan } from './mealPlans';
import { fetchDueMedications, fetchMedicationAdherence } from './medications';
import { fetchNutritionCalendar, fetchNutritionSummary } from './nutritionSummary';
import { fetchNutritionTargets } from './nutritionTargets';
import { retryPaymentActivation } from './payments';
import { fetchCoachPhoto, professionalsQuery } from './professionals';
import { fetchRecipeRating, setRecipeRating } from './recipes';

type Sent = { request: string; body?: unknown };
let sent: Sent[] = [];
const realFetch = globalThis.fetch;

const answer = (status: number, body: unknown) => {
  globalThis.fetch = async (url, init) => {
    const request = `${init?.method} ${String(url).slice(appConfig.apiUrl.length)}`;
    sent.push(init?.body === undefined ? { request } : { request, body: JSON.parse(String(init.body)) });
    return new Response(JSON.stringify(body), { status });
  };
};

beforeEach(() => {
  sent = [];
  answer(200, {});
});
afterEach(() => {
  globalThis.fetch = realFetch;
  resetClock();
});

const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });

describe('time-zone offsets where clocks change', () => {
  // New York goes from 300 to 240 minutes on 8 March 2026 at 02:00, and back on 1 November.
  test.each([
    ['the night before', '2026-03-08T04:30:00.000Z'],
    ['months later', '2026-07-01T12:00:00.000Z'],
  ])('a dated day or month has the offset of its own noon, asked %s', async (_when, now) => {
    setNow(now);
    await fetchNutritionSummary('2026-03-07');
    await fetchNutritionSummary('2026-03-08');
    await fetchNutritionCalendar('2026-03');
    await fetchNutritionCalendar('2026-11');
    expect(sent.map(({ request }) => request)).toEqual([
      'GET /nutrition/summary?date=2026-03-07&tzOffsetMinutes=300',
      'GET /nutrition/summary?date=2026-03-08&tzOffsetMinutes=240',
      'GET /nutrition/calendar?month=2026-03&tzOffsetMinutes=240',
      'GET /nutrition/calendar?month=2026-11&tzOffsetMinutes=300',
    ]);
  });

  test('doses have the offset of the moment, also those of tomorrow', async () => {
    setNow(new Date(2026, 2, 7, 23, 30));
    await fetchDueMedications('2026-03-08');
    await fetchMedicationAdherence('m1');
    expect(sent.map(({ request }) => request)).toEqual([
      'GET /medications/due?date=2026-03-08&tzOffsetMinutes=300',
      'GET /medications/m1/adherence?tzOffsetMinutes=300',
    ]);
  });
});

describe('what there is nothing of', () => {
  test('no targets answer 404, which is null; any other failure stays one', async () => {
    answer(404, { error: { code: 'not_found', message: 'No targets.' } });
    await expect(fetchNutritionTargets()).resolves.toBeNull();
    answer(500, {});
    await expect(fetchNutritionTargets()).rejects.toMatchObject({ response: { status: 500 } });
  });

  test.each([
    ['meal plan', fetchCurrentMealPlan],
    ['photo', () => fetchCoachPhoto('p1')],
    ['rating', () => fetchRecipeRating('r1')],
  ])('a %s that the answer leaves out is null, which the query cache can keep', async (_name, ask) => {
    await expect(ask()).resolves.toBeNull();
  });
});

test('the current meal plan comes wrapped, a new one bare', async () => {
  const plan = { status: 'generated', items: [] };
  answer(200, { mealPlan: plan });
  await expect(fetchCurrentMealPlan()).resolves.toEqual(plan);
  answer(200, plan);
  await expect(generateMealPlan()).resolves.toEqual(plan);
});

test('a scanned code stays one segment of the path', async () => {
  await lookupBarcode('12/34?x=1');
  expect(sent).toEqual([{ request: 'GET /nutrition/barcode/12%2F34%3Fx%3D1' }]);
});

test('a rating is put, and taken back by deleting it', async () => {
  await setRecipeRating('r1', 3);
  await setRecipeRating('r1', null);
  expect(sent).toEqual([
    { request: 'PUT /recipes/r1/rating', body: { rating: 3 } },
    { request: 'DELETE /recipes/r1/rating' },
  ]);
});

test('a paid booking tried again without a new time sends an empty object', async () => {
  await retryPaymentActivation('pay1');
  await retryPaymentActivation('pay1', '2026-03-05T04:30:00.000Z');
  expect(sent.map(({ body }) => body)).toEqual([{}, { scheduledAt: '2026-03-05T04:30:00.000Z' }]);
});

test('the directory asks only for what was narrowed down', async () => {
  const all = { service: 'all', sort: 'experience', search: '  ', gender: 'any', language: 'any' } as const;
  await cache.fetchQuery(professionalsQuery(all));
  await cache.fetchQuery(
    professionalsQuery({ ...all, service: 'nutrition', search: ' asha ', gender: 'female', language: 'ta' }),
  );
  expect(sent.map(({ request }) => request)).toEqual([
    'GET /coaching/professionals?sort=experience',
    'GET /coaching/professionals?serviceType=nutrition&search=asha&sort=experience&gender=female&language=ta',
  ]);
});

test('only the day view of a health metric names its date, the local one', async () => {
  setNow(new Date(2026, 2, 5, 22, 0));
  await cache.fetchQuery(healthMetricQuery('heartRate', 'day'));
  await cache.fetchQuery(healthMetricQuery('steps', 'week'));
  expect(sent.map(({ request }) => request)).toEqual([
    'GET /recovery/metrics/heartRate?days=2&date=2026-03-05',
    'GET /recovery/metrics/steps?days=7',
  ]);
});
