import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import type { CoachMessage } from '../../src/api/coaching/messages';
import type { Device } from '../../src/api/health/devices';
import type { HealthDashboard } from '../../src/api/health/healthMetrics';
import type { Readiness, RecoverySummary, RecoveryTrends } from '../../src/api/health/recovery';
import type { MealPlan } from '../../src/api/nutrition/mealPlans';
import type { NutritionTargets } from '../../src/api/nutrition/nutritionTargets';
import type { Healthspan } from '../../src/api/progress/healthspan';
import type { BodyCompositionReport, ProgressInsights } from '../../src/api/progress/progress';
import type { JourneyReport, TimelineMonth } from '../../src/api/progress/timeline';
import type { Plan } from '../../src/api/training/plans';
import type { WorkoutSession } from '../../src/api/training/workoutSessions';
import { addDays } from '../../src/lib/dates/calendarDates';
import { startTestServer } from '../testServer';

const TODAY = '2026-03-30';

const MEMBER = {
  gender: 'female',
  dateOfBirth: '1980-05-01',
  goals: ['Lose Weight', 'Build Muscle'],
  trainingLevel: 'intermediate',
  dietType: 'Vegetarian',
  trainingDaysPerWeek: 3,
  preferredTrainingDays: ['mon', 'wed', 'fri'],
  sessionLengthMinutes: 45,
  equipmentContext: 'full_gym',
  healthDataSkipped: true,
};

/** Of what no member owns; of their own records, only those that are there in every state. */
const IDS: Record<string, string> = {
  workoutId: 'muscle-strength-lower-heavy',
  programId: 'prog-quvera-muscle-strength',
  exerciseId: 'back-squat',
  metric: 'heartRate',
  recipeId: 'kanda-poha',
  professionalId: 'ravi-rao',
  year: '2026',
  month: '2',
};

const part =
  <Answer>(pick: (answer: Answer) => unknown) =>
  (answer: unknown) =>
    pick(answer as Answer);
const nothing = () => null;

/** Members go on seeing what they have told, written down and measured. What is made of it is only a part here, or nothing. */
const OWN_ENTRIES: Record<string, (answer: unknown) => unknown> = {
  '/devices': nothing,
  '/devices/streams': nothing,
  '/devices/sync-status': nothing,
  '/healthspan': part<Healthspan>(({ fitness, heart, risk }) =>
    [fitness, heart, risk].map(({ status }) => status === 'ready'),
  ),
  '/measurements': nothing,
  '/nutrition/targets': part<NutritionTargets>(({ note, ...rest }) => rest),
  '/progress/composition': part<BodyCompositionReport>(({ latest: { bmi, waistToHip } }) =>
    [bmi, waistToHip].map((figure) => / range$/.test(figure?.band ?? '')),
  ),
  '/progress/insights': part<ProgressInsights>(({ cards }) =>
    cards.filter(({ id }) => id !== 'without_health'),
  ),
  '/progress/overview': nothing,
  '/recovery': nothing,
  '/recovery/health': part<HealthDashboard>(({ goals }) => goals),
  '/recovery/metrics/:metric': nothing,
  '/recovery/readiness': part<Readiness>(({ reason, consentWithdrawn, ...rest }) => rest),
  '/recovery/summary': part<RecoverySummary>(({ insight }) => insight),
  '/recovery/trends': part<RecoveryTrends>(({ items }) => items.flatMap((item) => item.recoveryScore ?? [])),
  '/timeline/months/:year/:month': part<TimelineMonth>(({ avgSleepHours, ...rest }) => rest),
  '/timeline/report': part<JourneyReport>(({ summaryTitle, sections }) => [
    summaryTitle,
    sections.flatMap(({ lines }) => lines),
  ]),
  '/users/me/consents': nothing,
  '/users/me/onboarding': nothing,
};

type Use = 'unless withdrawn' | 'once given' | 'more once given';

/**
 * All that rests on health data, and with which consent. Conditions and injuries are kept only with one, and professionals see
 * nothing without; the rest is made of what members have logged of their own accord.
 */
const RESTS_ON_HEALTH: Record<string, Use> = {
  '/exercises/:exerciseId': 'once given',
  // The heart's age asks for conditions.
  '/healthspan': 'more once given',
  // Its reasons name the calorie target, which goes by the weight.
  '/nutrition/meal-plans/current': 'more once given',
  '/nutrition/targets': 'unless withdrawn',
  '/plans/current': 'once given',
  '/plans/current/next-workout': 'once given',
  '/programs': 'once given',
  '/programs/:programId': 'once given',
  '/progress/composition': 'unless withdrawn',
  '/progress/insights': 'unless withdrawn',
  '/recipes': 'once given',
  '/recovery/health': 'unless withdrawn',
  '/recovery/readiness': 'unless withdrawn',
  '/recovery/summary': 'unless withdrawn',
  '/recovery/trends': 'unless withdrawn',
  '/timeline': 'unless withdrawn',
  '/timeline/months/:year/:month': 'unless withdrawn',
  '/timeline/report': 'unless withdrawn',
  '/timeline/summary': 'unless withdrawn',
  '/workouts/:workoutId': 'once given',
  '/workouts/trending': 'once given',
  'a letter to a professional': 'once given',
  'a new meal plan': 'unless withdrawn',
  'a new plan': 'once given',
  'a saved run': 'unless withdrawn',
  'questions to the AI coach': 'unless withdrawn',
};

const QUESTIONS = [
  'Should I take a rest day?',
  'How much protein should I aim for?',
  'How much do I weigh?',
  'How does sleep affect my training?',
];

test('nothing rests on health data that a member has withdrawn, and everything does again once they say so', async () => {
  const { app, request, signUp, services, pass } = startTestServer();
  const { db } = services;
  const { id: memberId } = await signUp();
  const { accessToken: token } = services.sessions.start(memberId, 'A phone');
  db.tokenPairs.update({ memberId }, { accessExpiresAt: '2027-01-01T00:00:00.000Z' });
  const ask = async <Data>(method: string, path: string, body?: object) => {
    const { status, data } = await request<Data>(method, path, { token, body });
    assert.ok(status < 300, `${method} ${path}: ${status} ${JSON.stringify(data)}`);
    return data;
  };

  /** What the server works out when it is asked to, on each occasion anew. */
  const OCCASIONS: Record<string, () => Promise<unknown>> = {
    'a new plan': async () => {
      const { programName, rationale } = await ask<Plan & { programName: string }>('POST', '/plans/generate');
      return [programName, rationale];
    },
    'a new meal plan': async () => {
      const { items } = await ask<MealPlan>('POST', '/nutrition/meal-plans/generate');
      return items.reduce((sum, { calories }) => sum + calories, 0) / 7 > 2200;
    },
    'a saved run': async () => {
      const run = { kind: 'run', startedAt: `${TODAY}T01:00:00.000Z`, source: 'tracked' };
      const size = { durationSeconds: 1800, distanceMeters: 5000 };
      return (await ask<{ calories: number | null }>('POST', '/activities', { ...run, ...size })).calories;
    },
    'questions to the AI coach': async () => {
      for (const content of QUESTIONS) {
        await ask('POST', '/ai-coach/messages', { content, clientId: content });
      }
      const { messages } = await ask<{ messages: AiCoachMessage[] }>('GET', '/ai-coach/messages');
      return messages.map(({ sources }) => sources);
    },
    'a letter to a professional': async () => {
      await ask('POST', '/coaching/conversations/ravi-rao', { content: 'Hello' });
      pass(1);
      const path = '/coaching/conversations/ravi-rao';
      const { messages } = await ask<{ messages: CoachMessage[] }>('GET', path);
      pass(-1);
      return messages.at(-1)!.content;
    },
  };

  const routes = new Set(
    app.routes.flatMap(({ method, path }) =>
      method === 'GET' && path.startsWith('/api/') ? path.slice('/api'.length) : [],
    ),
  );
  const allAnswers = async () => {
    const answers = new Map<string, unknown>();
    for (const route of routes) {
      const path = route.replace(/:(\w+)/g, (_, name: string) => IDS[name] ?? 'none');
      const { data } = await request(`GET`, path, { token });
      answers.set(route, (OWN_ENTRIES[route] ?? ((answer) => answer))(data));
    }
    for (const [name, happens] of Object.entries(OCCASIONS)) {
      db.sql.database.exec('SAVEPOINT before');
      answers.set(name, await happens());
      db.sql.database.exec('ROLLBACK TO before; RELEASE before');
    }
    return answers;
  };

  await ask('PUT', '/users/me/onboarding', MEMBER);
  await ask('POST', '/plans/generate');
  await ask('POST', '/nutrition/meal-plans/generate');
  await ask('POST', '/test-controls/coaching-state', { fullName: 'Ravi Rao', status: 'active' });
  const { id } = await ask<WorkoutSession>('POST', '/workouts/calm-mobile-morning/sessions');
  await ask('POST', `/workout-sessions/${id}/complete`);
  pass(28 * 24 * 60);
  const withoutData = await allAnswers();

  await ask('PATCH', '/users/me/onboarding', { weightKg: 120, heightCm: 160, targetWeightKg: 60 });
  const health = {
    medicalConditions: ['Hypertension', 'Diabetes'],
    injuries: ['Knees'],
    healthDataConsent: true,
  };
  await ask('PUT', '/users/me/onboarding/health', health);
  const device = await ask<Device>('POST', '/devices', {
    provider: 'garmin',
    kind: 'watch',
    name: 'A watch',
  });
  for (let day = 0; day < 28; day += 1) {
    const date = addDays(TODAY, -day);
    const isTired = day < 7;
    const felt = isTired
      ? { sleepHours: 5, soreness: 5, energyLevel: 1 }
      : { sleepHours: 8, soreness: 1, energyLevel: 5 };
    await ask('PUT', '/recovery', { date, ...felt });
    const sample = { date, restingHr: isTired ? 70 : 60, stressScore: 60, vo2max: 30 };
    await ask('POST', `/devices/${device.id}/sync`, { samples: [sample] });
  }
  await ask('POST', '/measurements', { weightKg: 120, waistCm: 90, hipsCm: 100 });
  await ask('POST', '/measurements', { weightKg: 119, waistCm: 90, hipsCm: 100 });
  const activity = { frequency: 'weekly', intensity: 'breathless', duration: 'over_60' };
  await ask('PUT', '/healthspan/answers', { smoking: 'current', bpMedication: true, activity });
  await ask('POST', '/healthspan/readings', { kind: 'blood_pressure', systolic: 140, diastolic: 90 });

  const type = 'health_data_processing';
  const given = await allAnswers();
  await ask('PATCH', '/users/me/consents', { type, granted: false });
  const withdrawn = await allAnswers();
  const { reason } = await ask<Readiness>('GET', '/recovery/readiness');
  assert.match(reason ?? '', /^You withdrew your consent/);
  await ask('PATCH', '/users/me/consents', { type, granted: true });
  const givenAgain = await allAnswers();
  db.consents.remove({ memberId, type });
  const neverChosen = await allAnswers();

  for (const [name, answer] of withdrawn) {
    assert.deepEqual(answer, withoutData.get(name), `${name}, after the withdrawal`);
    assert.deepEqual(givenAgain.get(name), given.get(name), `${name}, given again`);
  }
  const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);
  const found = [...given.keys()].filter((name) => !isSame(given.get(name), withoutData.get(name)));
  const uses = found.map((name): [string, Use] => {
    if (isSame(neverChosen.get(name), given.get(name))) return [name, 'unless withdrawn'];
    return [name, isSame(neverChosen.get(name), withoutData.get(name)) ? 'once given' : 'more once given'];
  });
  assert.deepEqual(Object.fromEntries(uses), RESTS_ON_HEALTH);
});
