import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { BarcodeProduct } from '../../src/api/nutrition/barcodes';
import type { FoodEstimate, FoodEstimateItem } from '../../src/api/nutrition/foodEstimates';
import type { MealLog } from '../../src/api/nutrition/mealLogs';
import type { NutritionTargets } from '../../src/api/nutrition/nutritionTargets';
import type { SavedMeal } from '../../src/api/nutrition/savedMeals';
import { BARCODE_PRODUCTS } from '../content/barcodeProducts';
import { type ErrorBody, startTestServer } from '../testServer';
import { setCoachTargets } from './coachTargets';

const startMember = async () => {
  const { signUp, request, services, pass } = startTestServer();
  const { id } = await signUp();
  const send = <Data>(method: string, path: string, body?: object) =>
    request<Data>(method, path, { token: services.sessions.start(id, 'A phone').accessToken, body });
  const ask = async <Data>(method: string, path: string, body?: object) =>
    (await send<Data>(method, path, body)).data;
  return { id, services, pass, send, ask };
};

const dataUrl = (bytes: number[], label = 'image/jpeg') =>
  `data:${label};base64,${Buffer.from([...bytes, ...new Array(40).fill(7)]).toString('base64')}`;
const JPEG = [0xff, 0xd8, 0xff, 0xe0];

test('an estimate is logged once, however often its answer is lost', async () => {
  const { ask, send, pass } = await startMember();
  const { id, ...estimate } = await ask<FoodEstimate>('POST', '/food-estimates', {
    mealType: 'lunch',
    description: '2 roti and dal',
  });
  assert.deepEqual([estimate.status, estimate.name, estimate.items?.length], ['estimated', 'Roti, Dal', 2]);
  const [roti] = estimate.items!;
  const confirm = (body: object) => send<MealLog & ErrorBody>('POST', `/food-estimates/${id}/confirm`, body);
  // Sums of the app are whole or not, and may pass what the foods have.
  const first = await confirm({ name: 'Roti', calories: 250.5, proteinG: 7.25, items: [roti] });
  assert.deepEqual([first.data.calories, first.data.proteinG], [251, 7.25]);
  pass(5);
  const again = await confirm({
    name: 'Roti',
    calories: 300,
    items: [{ ...roti, unit: 'plate', grams: 90.5 }],
  });
  assert.deepEqual([again.data.calories, again.data.loggedAt], [300, first.data.loggedAt]);
  const { items } = await ask<{ items: MealLog[] }>('GET', '/meal-logs/today');
  assert.deepEqual(items, [again.data]);
  assert.equal(items[0]?.source, 'ai_estimate');
  assert.equal((await confirm({ calories: -1 })).status, 422);
  assert.equal((await confirm({ items: [{ ...roti, fatG: -1 }] })).status, 422);
});

test('calories of their own are logged without foods', async () => {
  const { ask } = await startMember();
  const estimate = await ask<FoodEstimate>('POST', '/food-estimates', {
    mealType: 'lunch',
    description: 'office thali 650 kcal',
  });
  assert.deepEqual([estimate.name, estimate.calories, estimate.items], ['Office thali', 650, undefined]);
  const log = await ask<MealLog>('POST', `/food-estimates/${estimate.id}/confirm`);
  assert.deepEqual([log.name, log.calories, log.proteinG], ['Office thali', 650, null]);
});

test('a photo is answered with what the member mostly eats then, and kept nowhere', async () => {
  const { ask, send, services } = await startMember();
  const photo = (imageDataUrl: string, mealType = 'lunch') =>
    send<FoodEstimate>('POST', '/food-estimates', { mealType, imageDataUrl });
  const namesIn = ({ items }: FoodEstimate) => items!.map(({ name, alt }) => [name, alt?.name]);

  const before = await photo(dataUrl([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]));
  assert.equal(before.data.description, 'Meal photo');
  assert.match(before.data.items![0]!.alt!.question, /can't see photos/);
  for (const name of ['Chole with 2 rotis', 'Rajma and rice', 'Chole, bhature', 'A feast']) {
    await ask('POST', '/meal-logs', { mealType: 'lunch', name, calories: 500 });
  }
  assert.deepEqual(namesIn((await photo(dataUrl(JPEG, 'image/png'))).data), [
    ['Chole', 'Rajma'],
    ['Bhatura', 'Rice'],
  ]);
  assert.equal((await photo(dataUrl([1, 2, 3, 4]))).status, 422);
  assert.equal((await photo('https://example.in/photo.jpg')).status, 422);
  const stored = services.db.sql.all('SELECT * FROM food_estimates')();
  assert.ok(!JSON.stringify(stored).includes('base64'));

  // Without habits, by diet and allergens.
  await ask('PUT', '/users/me/onboarding', { dietType: 'Vegan', allergens: ['Gluten', 'Nuts'] });
  const breakfast = await photo(dataUrl(JPEG), 'breakfast');
  assert.equal(breakfast.data.items?.length, 1);
  assert.ok(!namesIn(breakfast.data).flat().includes('Poha'));
});

test('an ingredient is recognised or refused', async () => {
  const { send } = await startMember();
  const add = (description: string) =>
    send<{ item: FoodEstimateItem } & ErrorBody>('POST', '/food-estimates/ingredient', { description });
  const { item } = (await add('1 tbsp ghee')).data;
  assert.deepEqual([item.name, item.grams, item.added], ['Ghee', 14, 'ai']);
  const refused = await add('1 tbsp blorf');
  assert.deepEqual([refused.status, refused.data.error.code], [422, 'ingredient_not_recognised']);
});

test('the form may send five digits, and a saved meal is there once', async () => {
  const { ask, send } = await startMember();
  const big = { mealType: 'dinner', name: 'Feast', calories: 99_999 };
  assert.equal((await send('POST', '/meal-logs', big)).status, 200);
  const save = (name: string, calories: number) => ask<SavedMeal>('POST', '/saved-meals', { name, calories });
  const { id } = await save('Dal', 200.4);
  assert.equal((await save('dal', 200)).id, id);
  await save('Dal', 250);
  const saved = async () => (await ask<{ items: SavedMeal[] }>('GET', '/saved-meals')).items;
  assert.deepEqual(
    (await saved()).map(({ calories, fatG }) => [calories, fatG]),
    [
      [250, 0],
      [200, 0],
    ],
  );
  assert.equal((await send('DELETE', `/saved-meals/${id}`)).status, 204);
  assert.equal((await saved()).length, 1);
});

test('a meal belongs to the day on which it was first sent, whenever it arrives', async () => {
  const { ask, pass } = await startMember();
  const dinner = { mealType: 'dinner', name: 'Rajma', calories: 700 };
  pass(24 * 60);
  for (const [loggedAt, kept] of [
    ['2026-03-02T15:40:00.000Z', '2026-03-02T15:40:00.000Z'],
    ['2026-03-09T04:00:00.000Z', '2026-03-03T04:00:00.000Z'],
  ]) {
    assert.equal((await ask<MealLog>('POST', '/meal-logs', { ...dinner, loggedAt })).loggedAt, kept);
  }
  assert.equal((await ask<{ items: MealLog[] }>('GET', '/meal-logs/today')).items.length, 1);
});

test('barcodes have right check digits that no brand can have, and leading zeros do not matter', async () => {
  const { ask } = await startMember();
  for (const code of Object.keys(BARCODE_PRODUCTS)) {
    const digits = [...code].reverse().map(Number);
    const sum = digits.reduce((total, digit, index) => total + digit * (index % 2 ? 3 : 1), 0);
    assert.ok(sum % 10 === 0 && /^2(\d{7}|\d{12})$/.test(code), code);
  }
  const lookUp = (code: string) => ask<BarcodeProduct>('GET', `/nutrition/barcode/${code}`);
  assert.deepEqual(await lookUp('0000020000011'), await lookUp('20000011'));
  assert.equal((await lookUp('20000011')).found, true);
  assert.deepEqual(await lookUp('2000000009995'), { found: false });
});

test("a coach's targets stand in place of those that are worked out", async () => {
  const { id, services, ask } = await startMember();
  const figures = {
    calories: 2100,
    proteinG: 120,
    carbsG: 250,
    fatG: 65,
    note: 'More protein at breakfast.',
  };
  setCoachTargets(services, { memberId: id, professionalId: 'anita-menon', ...figures });
  assert.deepEqual(await ask<NutritionTargets>('GET', '/nutrition/targets'), {
    ...figures,
    setByCoach: true,
    coach: { fullName: 'Anita Menon' },
    isDefault: false,
  });
});
