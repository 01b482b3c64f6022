import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { OnboardingProfile } from '../../src/api/account/onboarding';
import type { DeviceSyncSample } from '../../src/api/health/deviceSync';
import type { Device } from '../../src/api/health/devices';
import type { CheckIn, CheckInStatus } from '../../src/api/progress/checkIns';
import type { Measurement } from '../../src/api/progress/measurements';
import type {
  BodyCompositionReport,
  ProgressInsights,
  ProgressOverview,
  ProgressStreaks,
} from '../../src/api/progress/progress';
import type { ProgressPhoto } from '../../src/api/progress/progressPhotos';
import type { SessionSummary, WorkoutSession } from '../../src/api/training/workoutSessions';
import { addDays } from '../../src/lib/dates/calendarDates';
import { photosTag } from '../../src/lib/progress/photosTag';
import { startTestServer } from '../testServer';

const DAY = 24 * 60;
const SCALE = { provider: 'fitbit', name: 'A scale', kind: 'scale' };

/** The first day is Monday, 2 March, at half past nine in India; the phone stays signed in however much time passes. */
const startMember = async (profile: Partial<OnboardingProfile> = {}) => {
  const { signUp, pass } = startTestServer();
  const { send, ask } = await signUp();
  await ask('PUT', '/users/me/onboarding', profile);
  return {
    send,
    ask,
    pass: (days: number) => pass(days * DAY),
    weigh: (weightKg: number) => ask('POST', '/measurements', { weightKg }),
    measure: async (sample: DeviceSyncSample) => {
      const { id: deviceId } = await ask<Device>('POST', '/devices', SCALE);
      await ask('POST', `/devices/${deviceId}/sync`, { samples: [sample] });
    },
    lift: async (exerciseId: string, weightKg: number) => {
      const { id: sessionId } = await ask<WorkoutSession>(
        'POST',
        '/workouts/strength-basics-squat-push/sessions',
      );
      const set = { exerciseId, setNumber: 1, reps: 8, weightKg };
      await ask('POST', `/workout-sessions/${sessionId}/sets`, set);
      await ask('POST', `/workout-sessions/${sessionId}/complete`);
    },
    overview: () => ask<ProgressOverview>('GET', '/progress/overview'),
    composition: () => ask<BodyCompositionReport>('GET', '/progress/composition'),
    cards: async () =>
      Object.fromEntries(
        (await ask<ProgressInsights>('GET', '/progress/insights')).cards.map((card) => [card.kind, card]),
      ),
  };
};

test('the way to a goal weight is behind a member only once they have gone it', async () => {
  const { weigh, pass, overview, ask, measure } = await startMember({ weightKg: 90, targetWeightKg: 80 });
  const started = await overview();
  assert.deepEqual([started.weightHistory, started.personalRecords], [[], []]);
  assert.deepEqual([started.goal?.percent, started.goal?.remainingKg], [0, 10]);
  await weigh(80);
  pass(1);
  assert.deepEqual((await overview()).goal?.percent, 100);
  await measure({ date: '2026-03-03', weightKg: 76.7 });
  pass(1);
  await ask('PATCH', '/users/me/onboarding', { targetWeightKg: null });
  const { goal, weightHistory } = await overview();
  assert.deepEqual(
    weightHistory.map(({ weightKg }) => weightKg),
    [80, 76.7],
  );
  assert.deepEqual(
    [goal?.startedAt, goal?.startWeightKg, goal?.currentWeightKg, goal?.percent, goal?.remainingKg],
    [weightHistory[0]!.loggedAt, 80, 76.7, null, null],
  );
  for (const [targetWeightKg, percent, remainingKg] of [
    // In floating point 32.99999999999997.
    [70, 33, 6.7],
    [76.6, 97, 0.1],
    [76.67, 100, 0],
    // 10 lb.
    [72.16, 42, 4.54],
    // They have turned round.
    [78, 0, 1.3],
    [85, 0, 8.3],
    // Where they began and no longer are.
    [80, 0, 3.3],
  ]) {
    await ask('PATCH', '/users/me/onboarding', { targetWeightKg });
    const { goal } = await overview();
    assert.deepEqual([goal?.percent, goal?.remainingKg], [percent, remainingKg], `${targetWeightKg}`);
  }
});

test('who tells a weight at the start that differs from what their scale had measured has not gone that way', async () => {
  const { weigh, pass, overview, measure } = await startMember({ weightKg: 66, targetWeightKg: 60 });
  await measure({ date: '2026-02-25', weightKg: 68.4 });
  const way = async () => {
    const { goal, weightHistory } = await overview();
    return [goal?.startWeightKg, goal?.currentWeightKg, goal?.percent, weightHistory.length];
  };
  assert.deepEqual(await way(), [66, 66, 0, 1]);
  pass(1);
  await weigh(67.2);
  assert.deepEqual(await way(), [68.4, 67.2, 14, 2]);
});

test('a weight that was corrected on the same day counts as it was corrected', async () => {
  const { weigh, pass, overview, ask } = await startMember({ weightKg: 65, targetWeightKg: 60 });
  await weigh(65);
  pass(1);
  await weigh(56.1);
  await weigh(65.1);
  const { weightHistory, goal } = await overview();
  assert.deepEqual(
    weightHistory.map(({ weightKg }) => weightKg),
    [65, 65.1],
  );
  assert.equal(goal?.currentWeightKg, 65.1);
  const { items } = await ask<{ items: Measurement[] }>('GET', '/measurements');
  assert.equal(items.length, 3, 'what was typed can still be read');
});

test('a body is described by the newest of each figure, and by answers only where nothing was measured', async () => {
  const told = { gender: 'female', dateOfBirth: '1990-01-01', heightCm: 160, weightKg: 60 } as const;
  const { composition, pass, ask, measure } = await startMember({ ...told, waistCm: 70, hipsCm: 100 });
  const before = await composition();
  assert.deepEqual(before.latest.bmi, {
    value: 23.4,
    at: '2026-03-02T04:00:00.000Z',
    band: 'A little above the healthy range',
  });
  assert.deepEqual(
    [before.latest.waistToHip?.value, before.latest.waistToHip?.band],
    [0.7, 'In the healthy range'],
  );
  assert.deepEqual(
    [before.latest.bodyFatPercent, before.latest.leanMassKg, before.scale],
    [null, null, null],
  );

  pass(1);
  await ask('POST', '/measurements', { weightKg: 58, waistCm: 87, hipsCm: 100 });
  pass(20);
  // No weight was measured within two weeks of it.
  await ask('POST', '/measurements', { bodyFatPercent: 30 });
  assert.equal((await composition()).latest.leanMassKg, null);
  pass(1);
  await measure({ date: '2026-03-24', weightKg: 57, bodyFatPercent: 29.44 });
  const onScale = await composition();
  assert.deepEqual(
    [
      onScale.latest.bodyFatPercent?.value,
      onScale.latest.bodyFatPercent?.source,
      onScale.latest.leanMassKg?.value,
    ],
    [29.4, 'device', 40.22],
  );
  assert.deepEqual(
    onScale.trend.map((point) => point.leanMassKg),
    [39.9, 40.22],
  );
  assert.deepEqual(
    [onScale.scale?.deviceName, onScale.scale?.latestWeightKg, onScale.scale?.latestBodyFatPercent],
    ['A scale', 57, 29.4],
  );
  assert.deepEqual(
    [onScale.latest.waistToHip?.value, onScale.latest.waistToHip?.band],
    [0.87, 'Above the healthy range'],
  );

  // What is typed on the same day goes before it.
  await ask('POST', '/measurements', { weightKg: 57.4, bodyFatPercent: 28 });
  const typed = await composition();
  assert.deepEqual(
    [typed.latest.weightKg?.value, typed.latest.bodyFatPercent?.source, typed.scale],
    [57.4, 'manual', null],
  );
  assert.equal(typed.trend.length, 2);

  await ask('PATCH', '/users/me/onboarding', { gender: 'other', dateOfBirth: '2010-01-01' });
  const { latest } = await composition();
  assert.deepEqual(
    [latest.waistToHip?.band, latest.bmi?.band],
    ['The usual limits are for women and men', 'The usual limits are for adults'],
  );
});

test('a day and a week have one check-in each, and the later one holds', async () => {
  const { ask, send, pass } = await startMember();
  const checkIn = (period: string, energy: number) =>
    send('POST', '/check-ins', { period, energy, soreness: 2, adherence: 5 });
  const given = async () => {
    const { daily, weekly } = await ask<CheckInStatus>('GET', '/check-ins/status');
    return [daily, weekly].map((each) => each.submitted && each.checkIn?.energy);
  };
  assert.equal((await checkIn('daily', 6)).status, 422);
  await checkIn('daily', 3);
  await checkIn('daily', 4);
  assert.deepEqual(await given(), [4, false]);
  await checkIn('weekly', 5);
  pass(1);
  assert.deepEqual(await given(), [false, 5]);
  pass(6);
  assert.deepEqual(await given(), [false, false]);
  const { items } = await ask<{ items: CheckIn[] }>('GET', '/check-ins');
  assert.deepEqual(
    items.map(({ period, energy }) => [period, energy]),
    [
      ['weekly', 5],
      ['daily', 4],
    ],
  );
});

test('a photo is kept once, and a list that the app has is not sent again', async () => {
  const { ask, send, pass } = await startMember();
  const add = (end: string) =>
    ask<ProgressPhoto>('POST', '/progress-photos', { imageData: `data:image/jpeg;base64,/9j/${end}` });
  const list = async () => (await ask<{ items: ProgressPhoto[] }>('GET', '/progress-photos')).items;
  const statusFor = async (known: ProgressPhoto[]) =>
    (await send('GET', '/progress-photos', undefined, { 'if-none-match': photosTag(known) })).status;
  const first = await add('AAAA');
  pass(1);
  const second = await add('BBBB');
  assert.deepEqual(await add('AAAA'), first);
  const both = await list();
  assert.deepEqual(
    both.map(({ id }) => id),
    [second.id, first.id],
  );
  // Or without the pictures, which then come one by one.
  const { items } = await ask<{ items: object[] }>('GET', '/progress-photos?without=pictures');
  assert.deepEqual(items, [second, first]);
  assert.deepEqual(await ask('GET', `/progress-photos/${first.id}`), both[1]);
  assert.deepEqual(
    [await statusFor(both), await statusFor(both.slice(1)), await statusFor([])],
    [304, 200, 200],
  );

  await ask('DELETE', `/progress-photos/${second.id}`);
  assert.deepEqual([await statusFor(both), await statusFor(both.slice(1))], [200, 304]);
  const png = await send('POST', '/progress-photos', { imageData: 'data:image/png;base64,iVBO' });
  assert.equal(png.status, 422);
});

test('photos leave the server one by one, so that a list of years never fills its memory', async () => {
  const { app, signUp, request, pass } = startTestServer();
  const { accessToken: token } = await signUp();
  for (const end of ['AAAA', 'BBBB', 'CCCC']) {
    await request('POST', '/progress-photos', {
      token,
      body: { imageData: `data:image/jpeg;base64,/9j/${end}` },
    });
    pass(1);
  }
  const answer = await app.request('/api/progress-photos', { headers: { authorization: `Bearer ${token}` } });
  const photos = answer.body!.pipeThrough(new TextDecoderStream()).getReader();
  let text = (await photos.read()).value!;
  assert.deepEqual([text.includes('CCCC'), text.includes('BBBB')], [true, false]);
  for (let piece = await photos.read(); !piece.done; piece = await photos.read()) text += piece.value;
  const { items } = JSON.parse(text) as { items: ProgressPhoto[] };
  assert.deepEqual(
    items.map(({ imageData }) => imageData.slice(-4)),
    ['CCCC', 'BBBB', 'AAAA'],
  );
});

test("days of rest break no streak of training, and a day is the member's own", async () => {
  const { ask, pass } = await startMember({
    goals: ['Stay Active'],
    trainingLevel: 'beginner',
    trainingDaysPerWeek: 3,
    preferredTrainingDays: ['mon', 'wed', 'fri'],
    medicalConditions: ['None'],
  });
  await ask('POST', '/plans/generate');
  const run = { kind: 'run', durationSeconds: 1800, distanceMeters: 5000, source: 'manual' };
  await ask('POST', '/activities', { ...run, startedAt: '2026-03-02T01:00:00.000Z' });
  await ask('POST', '/water-logs', {});
  pass(2);
  const { id } = await ask<WorkoutSession>('POST', '/workouts/strength-basics-squat-push/sessions');
  await ask('POST', `/workout-sessions/${id}/complete`);
  // Ten minutes past midnight.
  pass(0.612);
  await ask('POST', '/meal-logs', { mealType: 'snack', name: 'Milk', calories: 150 });

  const { overall, categories } = await ask<ProgressStreaks>('GET', '/progress/streaks');
  assert.deepEqual(overall, { currentStreak: 2, longestStreak: 2 });
  assert.deepEqual(
    categories.map((each) => [each.category, each.currentStreak, each.longestStreak, each.activeDates]),
    [
      ['training', 2, 2, ['2026-03-02', '2026-03-04']],
      ['nutrition', 1, 1, ['2026-03-05']],
      ['hydration', 0, 1, ['2026-03-02']],
      ['mindfulness', 0, 0, []],
    ],
  );
});

test('a streak outlasts its plan, whose days of rest stay days of rest, and the summary of a workout agrees', async () => {
  const { ask, pass } = await startMember({
    goals: ['Stay Active'],
    trainingDaysPerWeek: 3,
    preferredTrainingDays: ['mon', 'wed', 'fri'],
    medicalConditions: ['None'],
  });
  await ask('POST', '/plans/generate');
  const work = async () => {
    const { id } = await ask<WorkoutSession>('POST', '/workouts/strength-basics-squat-push/sessions');
    await ask('POST', `/workout-sessions/${id}/complete`);
    const { trainingStreak } = await ask<SessionSummary>('GET', `/workout-sessions/${id}/summary`);
    const { categories } = await ask<ProgressStreaks>('GET', '/progress/streaks');
    const { currentStreak, longestStreak } = categories.find(({ category }) => category === 'training')!;
    assert.deepEqual(trainingStreak, { currentStreak, longestStreak });
    return [currentStreak, longestStreak];
  };
  for (const days of [2, 2, 3]) {
    await work();
    pass(days);
  }
  assert.deepEqual(await work(), [4, 4]);
  const run = { kind: 'run', durationSeconds: 1800, distanceMeters: 5000, source: 'manual' };
  await ask('POST', '/activities', { ...run, startedAt: '2026-03-08T03:00:00.000Z' });

  await ask('PATCH', '/users/me/workout-settings', { trainingDays: ['tue', 'sat'] });
  await ask('PATCH', '/users/me/onboarding', { goals: ['Improve Endurance'] });
  await ask('POST', '/plans/generate');
  pass(1);
  assert.deepEqual(await work(), [6, 6]);
  pass(5);
  assert.deepEqual(await work(), [1, 6], 'a missed Saturday');
});

test("an insight needs enough logs, and names their numbers in the member's units", async () => {
  const { ask, pass, weigh, lift, cards } = await startMember({
    heightCm: 170,
    targetWeightKg: 70,
    healthDataConsent: true,
    injuries: ['Knees'],
  });
  const recover = (date: string, sleepHours: number, soreness?: number) =>
    ask('PUT', '/recovery', { date, sleepHours, soreness });
  await lift('back-squat', 60);
  for (const kg of [80.2, 80, 80.3]) {
    await weigh(kg);
    pass(7);
  }
  await lift('back-squat', 62.5);
  assert.deepEqual(Object.keys(await cards()), ['goal']);

  await weigh(80.1);
  pass(0.1);
  await lift('back-squat', 65);
  // Today is 23 March.
  for (let day = 0; day < 14; day += 1) {
    await recover(addDays('2026-03-23', -day), day < 7 ? 6 : 7.5, day < 3 ? 4 : undefined);
  }
  await ask('PATCH', '/users/me', { unitPreferences: { weight: 'lb' } });
  const all = await cards();
  assert.deepEqual(Object.keys(all), ['goal', 'plateau', 'strength', 'recovery_tip', 'sleep']);
  assert.match(all.goal!.body, /^22\.3 lb to go to your goal of 154\.3 lb\.$/);
  assert.match(all.plateau!.body, /^All 4 weigh-ins of the last 4 weeks lie between 176\.4 lb and 177 lb\./);
  assert.deepEqual(
    [all.strength!.strength?.fromKg, all.strength!.strength?.toKg, all.strength!.strength?.improvements],
    [60, 65, 2],
  );
  assert.match(all.sleep!.body, /^6 h a night over the last 7 days, 20% less than the 7 h 30 min /);
  assert.match(all.recovery_tip!.body, /^Your soreness was 4 of 5 on average, by 3 entries/);

  await ask('PATCH', '/users/me/consents', { type: 'health_data_processing', granted: false });
  const withdrawn = await cards();
  assert.deepEqual(Object.keys(withdrawn), ['strength', 'recovery_tip']);
  assert.match(withdrawn.recovery_tip!.body, /^You withdrew your consent/);
});
