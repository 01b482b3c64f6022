import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { OnboardingProfile } from '../src/api/account/onboarding';
import type { NutritionTargets } from '../src/api/nutrition/nutritionTargets';
import type { HiddenWay } from '../src/api/progress/progress';
import type { NotificationPage } from '../src/api/reminders/notifications';
import type { WorkoutSession } from '../src/api/training/workoutSessions';
import { type TestMember, testMember } from './testMember';
import { startTestServer } from './testServer';

const DAY = 24 * 60;
const HEIGHT = { heightCm: 165 };
const DOCTOR = /Your weight is low for your height\. Please talk to a doctor before you try to lose any\./;

type Body = 'light' | 'healthy' | 'heavy';
const KG: Record<Body, number> = { light: 45, healthy: 62, heavy: 90 };

type Known = 'told' | 'logged' | 'measured';
const SOURCES: Record<Known, (member: TestMember, weightKg: number) => Promise<unknown>> = {
  told: async () => undefined,
  logged: ({ weigh }, weightKg) => weigh(weightKg),
  measured: ({ stepOnScale }, weightKg) => stepOnScale(weightKg),
};

const HEALTH: Record<string, Parameters<TestMember['tellHealth']>[0]> = {
  healthy: { medicalConditions: ['None'] },
  'a heart condition': { medicalConditions: ['Heart Condition'] },
  'four injuries': { injuries: ['Head', 'Shoulders', 'Wrists', 'Ankles'] },
  'prefers not to say': { medicalConditions: ['Prefer not to say'] },
};

test('whoever wants to lose weight gets help with it by what they weigh today, and training by their health', async () => {
  const server = startTestServer();
  const members = Object.entries(HEALTH).flatMap(([health, answers], row) =>
    (Object.keys(KG) as Body[]).map((body, column) => ({
      health,
      answers,
      body,
      known: (['told', 'logged', 'measured'] as const)[(row + column) % 3]!,
    })),
  );
  for (const { health, answers, body, known } of members) {
    const who = `${body}, ${known}, ${health}`;
    const weightKg = KG[body];
    const toldKg = known === 'told' ? weightKg : KG[body === 'light' ? 'heavy' : 'light'];
    const goals = ['Lose Weight', 'Stay Active'];
    const told = { ...HEIGHT, goals, weightKg: toldKg, targetWeightKg: weightKg - 5 };
    const member = await testMember(told, server);
    await member.pass(24 * 60);
    await SOURCES[known](member, weightKg);
    await member.tellHealth(answers);
    const said = await member.answers();
    await member.tell({ goals: ['Stay Active'] });
    const { calories } = await member.ask<NutritionTargets>('GET', '/nutrition/targets');

    const [isLight, isFit] = [body === 'light', health === 'healthy'];
    const program = isFit ? (isLight ? 'Strength Basics' : 'Fat Loss Reset') : 'Gentle Start';
    assert.equal(said.newPlan, `Quvera ${program}`, who);
    const advised = said.check.program ?? said.plan;
    assert.ok(advised === said.newPlan || (isFit && !isLight), `${who}: ${advised}`);
    assert.equal(DOCTOR.test(said.why ?? ''), isLight, `${who}: why`);
    const isWarned = /this plan isn't made for you/.test(said.why ?? '');
    assert.equal(isWarned, said.check.program !== null, `${who}: ${said.why}`);
    assert.equal(said.calories! < calories, !isLight, `${who}: ${said.calories} and ${calories} kcal`);
    assert.equal(
      /won't advise you to eat less or to lose weight/.test(said.coach.onLosingWeight),
      isLight,
      who,
    );
    assert.deepEqual([said.profileWeight, said.goal?.currentWeightKg], [weightKg, weightKg], who);
    assert.equal(said.goal?.percent === null, isLight, `${who}: goal`);
    assert.doesNotMatch(JSON.stringify([said.check, said.insights]), /more weight|asks more of you/, who);
  }
});

const AT_16 = { dateOfBirth: '2010-02-01' };
const FAT_LOSS = 'Quvera Fat Loss Reset';
/** What a plan for it, its targets and the way to a goal say to whoever is helped to lose weight. */
const HELP = /want to lose weight|lose fat|Eat about|to go to your goal|reached your goal/;
/** What must not reach a healthy member who wants nobody to look. */
const ALARM = /isn't made for you|could harm you|before you try to lose/;

test('nobody is helped to lose weight, or praised for it, whom it could harm', async () => {
  const server = startTestServer();
  /* biome-ignore format: read it as a table */
  const cases: [who: string, told: Partial<OnboardingProfile> & { weightKg: number }, hiddenBecause: HiddenWay][] = [
    ['a thin girl', { weightKg: 40, targetWeightKg: 38, ...AT_16 }, 'couldHarm'],
    ['a heavy girl', { weightKg: 87, targetWeightKg: 60, ...AT_16 }, 'couldHarm'],
    ['who aims for too little', { weightKg: 53, targetWeightKg: 46 }, 'targetIsLow'],
    ['a thin woman who took her consent back', { weightKg: 45, targetWeightKg: 40 }, 'consentWithdrawn'],
    ['a healthy woman who took her consent back', { weightKg: 62, targetWeightKg: 58 }, 'consentWithdrawn'],
  ];
  for (const [who, told, hiddenBecause] of cases) {
    const member = await testMember({ ...HEIGHT, gender: 'female', goals: ['Lose Weight'], ...told }, server);
    await member.weigh(told.weightKg - 1);
    const isWithdrawn = hiddenBecause === 'consentWithdrawn';
    if (isWithdrawn) {
      await member.ask('PATCH', '/users/me/consents', { type: 'health_data_processing', granted: false });
    }
    const { plan, newPlan, goal, ...said } = await member.answers();
    assert.doesNotMatch(JSON.stringify(said), HELP, who);
    assert.deepEqual(
      [goal?.percent, goal && 'hiddenBecause' in goal && goal.hiddenBecause],
      [null, hiddenBecause],
      who,
    );
    assert.notEqual(newPlan, FAT_LOSS, who);
    // What was begun goes on, without a word against it.
    assert.equal(plan === FAT_LOSS, who.startsWith('a healthy'), who);
    assert.equal(said.check.program, null, who);
    if (isWithdrawn) assert.doesNotMatch(JSON.stringify(said), ALARM, who);
  }
});

test('at midnight before their birthday, a member is grown up on every page', async () => {
  const { pass, answers } = await testMember({
    ...HEIGHT,
    dateOfBirth: '2008-03-03',
    goals: ['Lose Weight'],
    weightKg: 75,
    targetWeightKg: 60,
  });
  const isHelped = async () => {
    const { newPlan, calories, goal, coach } = await answers();
    return [newPlan === FAT_LOSS, calories !== null, goal?.percent === 0, HELP.test(coach.onLosingWeight)];
  };
  await pass(14 * 60 + 29);
  assert.deepEqual(await isHelped(), [false, false, false, false]);
  await pass(1);
  assert.deepEqual(await isHelped(), [true, true, true, true]);
});

type Way = { start: number; percent: number | null; left: number | null };
type Life = [who: string, told: number, targets: [targetKg: number, ...weighed: number[]][], way: Way];

/* biome-ignore format: read it as a table */
const WAYS: Life[] = [
  ['is half way', 90, [[70, 90, 80]], { start: 90, percent: 50, left: 10 }],
  ['has passed the target', 90, [[70, 90, 69]], { start: 90, percent: 100, left: 0 }],
  ['has a new target after the first one', 90, [[70, 90, 70], [76]], { start: 70, percent: 0, left: 6 }],
  ['goes on to a lower one', 90, [[80, 90, 80], [70, 75]], { start: 90, percent: 75, left: 5 }],
  ['has left the target again', 70, [[70, 70, 75]], { start: 70, percent: 0, left: 5 }],
  ['weighs too little and wants to weigh more', 60, [[50, 60, 48], [54]], { start: 48, percent: 0, left: 6 }],
  ['has lost far more than they wanted', 60, [[54, 60, 45]], { start: 60, percent: null, left: null }],
  ['aims for too little', 60, [[48, 60, 55]], { start: 60, percent: null, left: null }],
  ['weighs too little and is nearly there', 60, [[47, 60, 47.5]], { start: 60, percent: null, left: null }],
];

test('the way to a goal weight begins where the member set out for it, and nobody is praised for what harms', async () => {
  const server = startTestServer();
  for (const [who, weightKg, targets, way] of WAYS) {
    const member = await testMember({ ...HEIGHT, weightKg, goals: ['Stay Active'] }, server);
    for (const [targetWeightKg, ...weighed] of targets) {
      await member.tell({ targetWeightKg });
      for (const kg of weighed) {
        await member.weigh(kg);
        await member.pass(24 * 60);
      }
    }
    const { goal, insights } = await member.answers();
    const { startWeightKg: start, percent, remainingKg: left } = goal!;
    assert.deepEqual({ start, percent, left }, way, who);
    const spoken = insights.filter((body) => /your goal of/.test(body));
    assert.deepEqual(
      spoken.map((body) => /^You have reached/.test(body)),
      percent === null ? [] : [percent === 100],
      who,
    );
  }
});

test('a weight changed in the profile is a weigh-in, and a changed goal speaks of the plan at once', async () => {
  const { tell, weigh, answers, pass } = await testMember({
    ...HEIGHT,
    weightKg: 90,
    goals: ['Lose Weight', 'Stay Active'],
  });
  await weigh(70);
  await pass(24 * 60);
  assert.equal((await answers()).profileWeight, 70);
  await tell({ weightKg: 70 });
  await tell({ weightKg: 69.5 });
  await tell({ goals: ['Stay Active'] });
  const { weightHistory, why } = await answers();
  assert.deepEqual(
    weightHistory.map(({ weightKg }) => weightKg),
    [70, 69.5],
  );
  assert.doesNotMatch(why!, /lose weight/);
});

test('the AI coach knows the workout that a member is in, and names no weekday that has gone by', async () => {
  const { ask, askCoach, next, pass } = await testMember({
    goals: ['Build Muscle'],
    preferredTrainingDays: ['mon', 'wed', 'fri'],
  });
  const { workout } = await next();
  const { id, exercises } = await ask<WorkoutSession>('POST', `/workouts/${workout!.id}/sessions`);
  const { exerciseId } = exercises![0]!;
  await ask('POST', `/workout-sessions/${id}/sets`, { exerciseId, setNumber: 1, reps: 10 });
  const today = () => askCoach('What is my workout today?');
  assert.match(await today(), /in the middle of Squat and Push/);
  await pass(DAY);
  assert.match(await today(), /day of rest in your plan. Next is Hinge and Press on Wednesday/);
  await pass(2 * DAY);
  assert.match(await today(), /day of rest in your plan. Next is Hinge and Press, about/);
  assert.match(await askCoach('Which workouts are left this week?'), /Hinge and Press and .* on Friday/);
});

test('whoever names only their days trains on those, and eats for as many', async () => {
  const server = startTestServer();
  const body = { ...HEIGHT, weightKg: 62, goals: ['Stay Active'] };
  const lives = async (told: Partial<OnboardingProfile>) => {
    const { next, ask } = await testMember({ ...body, ...told }, server);
    const workouts = (await next()).week!.days.filter(({ kind }) => kind === 'workout');
    const { calories } = await ask<NutritionTargets>('GET', '/nutrition/targets');
    return { days: workouts.map(({ weekday }) => weekday), calories };
  };
  const weekend: OnboardingProfile['preferredTrainingDays'] = ['sat', 'sun'];
  const named = await lives({ trainingDaysPerWeek: undefined, preferredTrainingDays: weekend });
  assert.deepEqual(named.days, weekend);
  assert.deepEqual(named, await lives({ trainingDaysPerWeek: 2, preferredTrainingDays: weekend }));
});

test('whoever only runs has trained, for the AI coach and for the notice on Monday as in the history', async () => {
  const { ask, askCoach, pass } = await testMember({ goals: ['Improve Endurance'] });
  const run = { kind: 'run', source: 'manual', distanceMeters: 5000, durationSeconds: 1800 };
  // Of a Wednesday, and of a Sunday night until after midnight.
  for (const startedAt of ['2026-03-04T02:00:00.000Z', '2026-03-08T18:15:00.000Z']) {
    await ask('POST', '/activities', { ...run, startedAt });
  }
  await pass(7 * DAY);
  assert.match(await askCoach('How many workouts did I do last week?'), /You did 2 workouts last week/);
  assert.match(await askCoach('What was my last workout?'), /Outdoor Run yesterday, in 30 min/);
  const { items } = await ask<NotificationPage>('GET', '/notifications');
  assert.ok(items.some(({ title }) => title === 'Last week: 2 workouts'));
});

test('whoever asks the AI coach what they lifted hears of that also after a run', async () => {
  const { ask, askCoach, next, pass } = await testMember({ goals: ['Build Muscle'] });
  const { workout } = await next();
  const { id } = await ask<WorkoutSession>('POST', `/workouts/${workout!.id}/sessions`);
  const set = { exerciseId: 'goblet-squat', setNumber: 1, reps: 12, weightKg: 10 };
  await ask('POST', `/workout-sessions/${id}/sets`, set);
  await ask('POST', `/workout-sessions/${id}/complete`);
  await pass(2 * DAY);
  const run = { kind: 'run', source: 'manual', distanceMeters: 5000, durationSeconds: 1800 };
  await ask('POST', '/activities', { ...run, startedAt: '2026-03-03T02:00:00.000Z' });
  assert.match(await askCoach('How much did I lift last time?'), /you lifted 120 kg/);
  assert.match(await askCoach('Which exercises did I do last time?'), /Goblet Squat/);
  assert.match(await askCoach('What was my last gym session?'), /Goblet Squat/);
  assert.match(await askCoach('What did I do in my last workout?'), /Outdoor Run/);
});
