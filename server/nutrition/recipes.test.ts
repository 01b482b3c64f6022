import assert from 'node:assert/strict';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import type { FoodEstimate } from '../../src/api/nutrition/foodEstimates';
import type { MealLog } from '../../src/api/nutrition/mealLogs';
import type { MealPlan } from '../../src/api/nutrition/mealPlans';
import type { NutritionDaySummary } from '../../src/api/nutrition/nutritionSummary';
import type { Recipe } from '../../src/api/nutrition/recipes';
import { DIETS } from '../../src/lib/account/assessmentOptions';
import { RECIPES } from '../content/recipeList';
import { type ErrorBody, startTestServer } from '../testServer';
import { suitsEater } from './diet';
import { beginCoachingMeals, setPlannedDish } from './plan/mealCoach';
import { RECIPE_BOOK, recipeById } from './recipeBook';

const startMember = async () => {
  const { signUp, request, services, pass } = startTestServer();
  const { id } = await signUp();
  const send = <Data>(method: string, path: string, body?: object) =>
    request<Data>(method, path, { token: services.sessions.start(id, 'A phone').accessToken, body });
  const ask = async <Data>(method: string, path: string, body?: object) =>
    (await send<Data>(method, path, body)).data;
  return { id, db: services.db, pass, send, ask };
};

test('a cook finds in each recipe what its steps need', () => {
  const duration = /\d+ (?:hours?|minutes?|seconds?)\b/g;
  for (const { id, name, ingredients, instructions } of RECIPE_BOOK) {
    const method = instructions!.join(' ').toLowerCase();
    for (const ingredient of ingredients!) {
      // The word by which the app ties an ingredient to a step; oil is too short for it.
      const words = ingredient.name.toLowerCase().match(/[a-z]{4,}/g) ?? ['oil'];
      const isUsed = words.some((word) => method.includes(word.replace(/e?s$/, '')));
      assert.ok(isUsed, `${name}: nothing is done with ${ingredient.name}`);
    }
    // One timer a step.
    for (const step of instructions!) assert.ok((step.match(duration) ?? []).length <= 1, `${name}: ${step}`);
    assert.ok(
      existsSync(join(__dirname, `../../public/pictures/recipes/${id}.webp`)),
      `${id} has no picture`,
    );
  }
  for (const diet of DIETS) {
    for (const meal of ['breakfast', 'lunch', 'dinner', 'snack']) {
      const suitable = RECIPE_BOOK.filter(
        (recipe) => recipe.mealType === meal && suitsEater(recipe, { diet, allergies: [] }),
      );
      assert.ok(suitable.length >= 8, `${diet} ${meal}`);
    }
  }
});

test('diets, allergens and tags follow from the ingredients', () => {
  const cases: [id: string, allergens: string[], tags: string[]][] = [
    ['vegetable-upma', ['Dairy', 'Gluten', 'Wheat'], ['indian', 'vegetarian']],
    ['sambar-rice', ['Dairy', 'Gluten', 'Wheat'], ['indian', 'vegetarian']],
    ['kanda-poha', ['Nuts'], ['indian', 'vegan', 'vegetarian']],
    ['methi-thepla', ['Dairy', 'Gluten', 'Sesame', 'Wheat'], ['indian', 'vegetarian']],
    ['prawn-rice-bowl', ['Shellfish'], ['indian', 'high-protein']],
    ['grilled-chicken-salad', [], ['high-protein', 'low-carb']],
  ];
  for (const [id, allergens, tags] of cases) {
    const recipe = recipeById(id)!;
    assert.deepEqual([...recipe.allergens].sort(), allergens, id);
    assert.deepEqual(recipe.tags, tags, id);
  }
  const jain = { diet: 'Jain', allergies: [] } as const;
  assert.equal(suitsEater(recipeById('kanda-poha')!, jain), false);
  assert.equal(suitsEater(recipeById('peas-poha')!, jain), true);
});

test('the list holds nothing that harms the member, and begins with what they eat', async () => {
  const { ask } = await startMember();
  const listed = async () => (await ask<{ items: Recipe[] }>('GET', '/recipes')).items.map(({ id }) => id);
  assert.equal((await listed()).length, RECIPE_BOOK.length);
  await ask('POST', '/saved-recipes', { recipeId: 'kanda-poha' });
  await ask('PUT', '/users/me/onboarding', { dietType: 'Vegan', allergens: ['Nuts'] });
  const ids = await listed();
  const eater = { diet: 'Vegan', allergies: ['Nuts'] } as const;
  const eaten = RECIPE_BOOK.filter((recipe) => suitsEater(recipe, eater)).map(({ id }) => id);
  assert.deepEqual(ids.slice(0, eaten.length), eaten);
  assert.ok(ids.includes('grilled-chicken-salad'));
  assert.ok(!ids.includes('kanda-poha'));
  const [saved] = (await ask<{ items: Recipe[] }>('GET', '/saved-recipes')).items;
  assert.deepEqual((await ask<Recipe>('GET', `/recipes/${saved!.id}`)).allergens, ['Nuts']);
});

test('a recipe is saved once, rated by its member and logged as it is', async () => {
  const { ask, send } = await startMember();
  const { items } = await ask<{ items: Recipe[] }>('GET', '/recipes');
  assert.equal(items.length, RECIPE_BOOK.length);
  assert.match(items[0]!.imageUrl!, /^http.*\/pictures\/recipes\/.*\.webp$/);
  for (const recipeId of ['kanda-poha', 'rajma-chawal', 'kanda-poha']) {
    await ask('POST', '/saved-recipes', { recipeId });
  }
  const saved = async () =>
    (await ask<{ items: Recipe[] }>('GET', '/saved-recipes')).items.map(({ id }) => id);
  assert.deepEqual(await saved(), ['rajma-chawal', 'kanda-poha']);
  await ask('DELETE', '/saved-recipes/rajma-chawal');
  assert.deepEqual(await saved(), ['kanda-poha']);

  const rating = '/recipes/rajma-chawal/rating';
  assert.deepEqual(await ask('GET', rating), { rating: null });
  await ask('PUT', rating, { rating: 2 });
  assert.deepEqual(await ask('PUT', rating, { rating: 4 }), { rating: 4 });
  assert.deepEqual(await ask('GET', rating), { rating: 4 });
  assert.deepEqual(await ask('DELETE', rating), { rating: null });
  assert.equal((await send('PUT', rating, { rating: 5 })).status, 422);

  const { name, calories, proteinG } = await ask<Recipe>('GET', '/recipes/rajma-chawal');
  const log = await ask<MealLog>('POST', '/meal-logs', { mealType: 'lunch', recipeId: 'rajma-chawal' });
  assert.deepEqual([log.name, log.calories, log.proteinG, log.source], [name, calories, proteinG, 'recipe']);
  const renamed = { mealType: 'dinner', recipeId: 'rajma-chawal', name: "Amma's rajma" };
  assert.equal((await ask<MealLog>('POST', '/meal-logs', renamed)).name, "Amma's rajma");
  for (const [method, path, body] of [
    ['POST', '/meal-logs', { mealType: 'lunch', recipeId: 'stone-soup' }],
    ['POST', '/saved-recipes', { recipeId: 'stone-soup' }],
    ['GET', '/recipes/stone-soup'],
    ['PUT', '/recipes/stone-soup/rating', { rating: 1 }],
  ] as const) {
    assert.equal((await send(method, path, body)).status, 404, path);
  }
});

test("a day's vitamins are those of its estimated foods, and unknown without any", async () => {
  const { ask } = await startMember();
  const day = async () =>
    (await ask<NutritionDaySummary>('GET', '/nutrition/summary?date=2026-03-02&tzOffsetMinutes=-330'))
      .nutrients!;
  await ask('POST', '/meal-logs', { mealType: 'lunch', recipeId: 'rajma-chawal' });
  assert.deepEqual(await day(), { fiberG: null, micros: null, mealsWithNutrients: 0 });
  let fiberG = 0;
  let iron = 0;
  for (const description of ['2 roti and dal', '1 katori curd and a banana']) {
    const estimate = await ask<FoodEstimate>('POST', '/food-estimates', { mealType: 'dinner', description });
    await ask('POST', `/food-estimates/${estimate.id}/confirm`, {});
    for (const item of estimate.items!) {
      fiberG += item.fiberG!;
      iron += item.micros!.iron!;
    }
  }
  const { micros, ...nutrients } = await day();
  assert.deepEqual(nutrients, { fiberG: Math.round(fiberG * 100) / 100, mealsWithNutrients: 2 });
  assert.equal(micros!.iron, Math.round(iron * 100) / 100);
});

test('a plan follows the answers, also those that change after it', async () => {
  const { ask, pass } = await startMember();
  const current = async () =>
    (await ask<{ mealPlan: MealPlan | null }>('GET', '/nutrition/meal-plans/current')).mealPlan;
  const dishes = (plan: MealPlan) => plan.items.map(({ recipeId }) => recipeId);
  assert.equal(await current(), null);

  const first = await ask<MealPlan>('POST', '/nutrition/meal-plans/generate');
  assert.deepEqual([first.status, first.durationDays, first.managedByCoach], ['generated', 7, false]);
  assert.match(first.rationale!, /haven't told us your diet.*your calorie target/);
  assert.deepEqual(await current(), first);
  pass(1);
  const second = await ask<MealPlan>('POST', '/nutrition/meal-plans/generate');
  assert.notDeepEqual(dishes(second), dishes(first));

  await ask('PUT', '/users/me/onboarding', { dietType: 'Jain', allergens: ['Dairy', 'Nuts'] });
  const exchanged = (await current())!;
  assert.match(exchanged.rationale!, /Jain diet\. None is made with dairy or nuts\./);
  assert.match(exchanged.rationale!, /no vitamin B12/);
  assert.doesNotMatch(second.rationale!, /vitamin B12/);
  assert.equal(exchanged.createdAt, second.createdAt);
  const eater = { diet: 'Jain', allergies: ['Dairy', 'Nuts'] } as const;
  for (const { recipeId } of exchanged.items) assert.ok(suitsEater(recipeById(recipeId)!, eater), recipeId);
  for (let day = 1; day <= 7; day += 1) {
    const ofDay = exchanged.items.filter(({ dayNumber }) => dayNumber === day);
    assert.equal(new Set(ofDay.map(({ mealType }) => mealType)).size, 4);
    const cooked = ofDay.map(({ recipeId }) => recipeId).filter((id) => !RECIPES[id]!.isStaple);
    assert.equal(new Set(cooked).size, cooked.length);
  }

  await ask('PUT', '/users/me/onboarding', { dietType: 'Vegetarian', allergens: [] });
  assert.deepEqual(dishes((await current())!), dishes(second));
});

test('a plan spares the sugar of a member with diabetes, as long as they consent', async () => {
  const { id, db, ask } = await startMember();
  await ask('POST', '/nutrition/meal-plans/generate');
  db.mealPlanItems.update({ memberId: id, dayNumber: 1, mealType: 'snack' }, { recipeId: 'date-nut-ladoo' });
  const plan = async () => {
    const { mealPlan } = await ask<{ mealPlan: MealPlan }>('GET', '/nutrition/meal-plans/current');
    const isSweet = mealPlan.items.some(({ recipeId }) => recipeById(recipeId)!.hasMuchSugar);
    return [isSweet, /much sugar/.test(mealPlan.rationale!)];
  };
  assert.deepEqual(await plan(), [true, false]);
  const health = { medicalConditions: ['Diabetes'], injuries: [], healthDataConsent: true };
  await ask('PUT', '/users/me/onboarding/health', health);
  assert.deepEqual(await plan(), [false, true]);
  await ask('PATCH', '/users/me/consents', { type: 'health_data_processing', granted: false });
  assert.deepEqual(await plan(), [true, false]);
});

test('what a coach planned before the member named an allergy is left out, and they are told that it is missing', async () => {
  const { id, db, ask } = await startMember();
  await ask('POST', '/nutrition/meal-plans/generate');
  db.mealCoaches.insert({ memberId: id, professionalId: 'anita-menon' });
  const reasons = async () =>
    (await ask<{ mealPlan: MealPlan }>('GET', '/nutrition/meal-plans/current')).mealPlan.rationale!;
  assert.match(await reasons(), /built around your calorie target/);
  await ask('PATCH', '/users/me/onboarding', { allergens: ['Gluten', 'Dairy'] });
  assert.match(await reasons(), /is left out\. The days have about [\d,]+ kcal .* Ask your coach/);
  assert.doesNotMatch(await reasons(), /built around/);
});

test('where nothing fits, the reason is told and the plan in force stays', async () => {
  const { id, db, ask } = await startMember();
  await ask('POST', '/nutrition/meal-plans/generate');
  const targets = { calories: 9000, proteinG: 100, carbsG: 100, fatG: 100, note: null };
  db.coachTargets.insert({ memberId: id, professionalId: 'anita-menon', ...targets });
  const failed = await ask<MealPlan>('POST', '/nutrition/meal-plans/generate');
  assert.equal(failed.status, 'failed');
  assert.match(failed.failureReason!, /vegetarian diet.*9,000 kcal/);
  const { mealPlan } = await ask<{ mealPlan: MealPlan }>('GET', '/nutrition/meal-plans/current');
  assert.ok(mealPlan.items.length >= 28);
  assert.match(mealPlan.rationale!, /^[^.]*\. The days have about [12],\d+ kcal .* target is 9,000 kcal/);

  db.coachTargets.remove({ memberId: id });
  await ask('PUT', '/users/me/onboarding', { dateOfBirth: '2012-01-01' });
  const growing = await ask<MealPlan>('POST', '/nutrition/meal-plans/generate');
  assert.match(growing.failureReason!, /still growing/);
  // What was made for a grown-up isn't shown to a child.
  assert.deepEqual(await ask('GET', '/nutrition/meal-plans/current'), { mealPlan: null });
  beginCoachingMeals(db, id, 'anita-menon');
  assert.ok(
    (await ask<{ mealPlan: MealPlan }>('GET', '/nutrition/meal-plans/current')).mealPlan.items.length,
  );
});

test("only the coach chooses the dishes of a coach's plan", async () => {
  const { id, db, ask, send } = await startMember();
  await ask('POST', '/nutrition/meal-plans/generate');
  beginCoachingMeals(db, id, 'anita-menon');
  const note = 'Eat it before you train.';
  setPlannedDish(db, id, { dayNumber: 1, mealType: 'breakfast', recipeId: 'paneer-toast', note });
  const refused = await send<ErrorBody>('POST', '/nutrition/meal-plans/generate');
  assert.deepEqual([refused.status, refused.data.error.code], [409, 'coach_manages_meal_plan']);

  const breakfast = async () => {
    const { mealPlan } = await ask<{ mealPlan: MealPlan }>('GET', '/nutrition/meal-plans/current');
    assert.equal(mealPlan.coach?.fullName, 'Anita Menon');
    return mealPlan.items.filter((item) => item.dayNumber === 1 && item.mealType === 'breakfast');
  };
  const [toast] = await breakfast();
  assert.deepEqual([toast?.recipeId, toast?.setByCoach, toast?.note], ['paneer-toast', true, note]);
  await ask('PUT', '/users/me/onboarding', { dietType: 'Vegetarian', allergens: ['Dairy'] });
  assert.deepEqual(await breakfast(), []);
  await ask('PUT', '/users/me/onboarding', { dietType: 'Vegetarian', allergens: [] });
  assert.deepEqual(await breakfast(), [toast]);
});
