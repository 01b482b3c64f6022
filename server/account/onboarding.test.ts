import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Consent } from '../../src/api/account/consents';
import type { HealthAnswersOutcome, OnboardingProfile } from '../../src/api/account/onboarding';
import { type ErrorBody, startTestServer } from '../testServer';

type Answer = { onboardingProfile: OnboardingProfile } & ErrorBody;

const ANSWERS = {
  gender: 'female',
  dateOfBirth: '1990-03-03',
  age: 12,
  weightKg: 69.853168,
  heightCm: 170.5,
  goals: ['Stay Active', 'Lose Weight'],
  trainingLevel: 'beginner',
  dietType: 'Jain',
  allergens: ['Nuts'],
  medicalConditions: [],
  injuries: [],
  trainingDaysPerWeek: 3,
  preferredTrainingDays: ['fri', 'mon'],
  sessionLengthMinutes: 45,
  equipmentContext: 'full_gym',
  waistCm: 80,
  healthDataSkipped: false,
};

const start = async () => {
  const { signUp, pass, now } = startTestServer();
  const { send: ask } = await signUp();
  const stored = async () => (await ask<Answer>('GET', '/users/me/onboarding')).data.onboardingProfile;
  const consent = async () => {
    const { data } = await ask<{ items: Consent[] }>('GET', '/users/me/consents');
    return data.items.find(({ type }) => type === 'health_data_processing')?.granted;
  };
  return { ask, stored, consent, pass, now };
};

test('the assessment replaces what was answered before, a change only what it names', async () => {
  const { ask, stored } = await start();
  assert.equal(await stored(), null);
  const { data } = await ask<Answer>('PUT', '/users/me/onboarding', ANSWERS);
  // The birthday is tomorrow.
  const expected = { ...ANSWERS, age: 35, weightKg: 69.85, healthDataConsent: false };
  assert.deepEqual(data.onboardingProfile, expected);
  assert.deepEqual(await stored(), expected);

  await ask('PATCH', '/users/me/onboarding', { targetWeightKg: 60, trainingLevel: 'intermediate' });
  await ask('PATCH', '/users/me/onboarding', { targetWeightKg: null, preferredTrainingDays: ['sun'] });
  assert.deepEqual(await stored(), {
    ...expected,
    trainingLevel: 'intermediate',
    preferredTrainingDays: ['sun'],
  });

  await ask('PUT', '/users/me/onboarding', { goals: ['Better Sleep'] });
  assert.deepEqual(await stored(), {
    goals: ['Better Sleep'],
    allergens: [],
    preferredTrainingDays: [],
    medicalConditions: [],
    injuries: [],
    healthDataSkipped: false,
    healthDataConsent: false,
  });
});

test('answers outside the ranges and lists are refused, and change nothing', async () => {
  const { ask, stored } = await start();
  const refused: Record<string, unknown[]> = {
    gender: ['man'],
    dateOfBirth: ['1990-02-30', '3 March', '2026-03-03', '1890-01-01'],
    weightKg: [19.9, 300.1, '70'],
    heightCm: [89, 251],
    bodyFatPercent: [2.5, 61],
    waistCm: [39, 201],
    hipsCm: [39, 201],
    targetWeightKg: [19],
    trainingDaysPerWeek: [0, 8, 2.5],
    sessionLengthMinutes: [40],
    equipmentContext: ['garage'],
    dietType: ['vegan'],
    trainingLevel: ['athlete'],
  };
  for (const [field, values] of Object.entries(refused)) {
    for (const value of values) {
      for (const method of ['PUT', 'PATCH']) {
        const { status, data } = await ask(method, '/users/me/onboarding', { ...ANSWERS, [field]: value });
        const fields = Object.keys(data.error?.details.fieldErrors ?? {});
        assert.deepEqual([status, fields], [422, [field]], `${method} ${field} ${value}`);
      }
    }
  }
  assert.equal((await ask('PUT', '/users/me/onboarding', { ...ANSWERS, injuries: ['Elbow'] })).status, 422);
  assert.equal(await stored(), null);
  const edges = { weightKg: 20, heightCm: 250, bodyFatPercent: 3, dateOfBirth: '2026-03-02' };
  assert.equal((await ask('PATCH', '/users/me/onboarding', edges)).status, 200);
});

test('health answers are kept with consent only, and a skipped step is remembered until it is answered', async () => {
  const { ask, stored, consent, now } = await start();
  const conditions = { medicalConditions: ['Diabetes', 'Heart Condition'], injuries: ['Knees'] };
  const health = async (answers: object) =>
    (await ask<HealthAnswersOutcome>('PUT', '/users/me/onboarding/health', answers)).data;
  const kept = async () => {
    const { medicalConditions, injuries, healthDataSkipped, healthDataSkippedAt } = await stored();
    return [medicalConditions, injuries, healthDataSkipped, healthDataSkippedAt];
  };
  const NOTHING = [[], [], false, undefined];
  const SKIPPED = [[], [], true, now().toISOString()];

  await ask('PUT', '/users/me/onboarding', { ...ANSWERS, ...conditions });
  assert.deepEqual(await kept(), NOTHING);
  assert.equal(await consent(), false);

  const skipped = { ...ANSWERS, ...conditions, healthDataSkipped: true, healthDataConsent: false };
  await ask('PUT', '/users/me/onboarding', skipped);
  assert.deepEqual(await kept(), SKIPPED);
  await ask('PATCH', '/users/me/onboarding', { ...conditions, dietType: 'Vegan' });
  assert.deepEqual(await kept(), SKIPPED);

  assert.deepEqual(await health({ ...conditions, healthDataConsent: false }), { safetyOutcome: null });
  assert.deepEqual(await kept(), NOTHING);
  assert.deepEqual(await health({ ...conditions, healthDataConsent: true }), { safetyOutcome: 'pause' });
  assert.deepEqual(await kept(), [conditions.medicalConditions, conditions.injuries, false, undefined]);
  assert.equal(await consent(), true);

  const none = { medicalConditions: ['None'], injuries: [], healthDataConsent: false };
  assert.deepEqual(await health(none), { safetyOutcome: null });
  assert.deepEqual(await kept(), [['None'], [], false, undefined]);
  assert.equal(await consent(), true);

  await ask('PUT', '/users/me/onboarding', skipped);
  assert.equal(await consent(), false);
});
