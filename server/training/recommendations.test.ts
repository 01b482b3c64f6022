import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { NextWorkout, Plan } from '../../src/api/training/plans';
import type { Recommendation } from '../../src/api/training/recommendations';
import type { SessionFeel, WorkoutSession } from '../../src/api/training/workoutSessions';
import { startTestServer } from '../testServer';

const DAY = 24 * 60;

const start = async (answers: object) => {
  const { request, signUp, services } = startTestServer();
  const { accessToken: token, id: memberId } = await signUp();
  const send = (method: string, path: string, body?: object) =>
    request<Recommendation>(method, path, { token, body });
  const ask = async <Data>(method: string, path: string, body?: object) =>
    (await request<Data>(method, path, { token, body })).data;
  await ask('PUT', '/users/me/onboarding', {
    gender: 'male',
    dateOfBirth: '1995-06-01',
    trainingLevel: 'beginner',
    medicalConditions: ['None'],
    trainingDaysPerWeek: 3,
    ...answers,
  });
  await ask('POST', '/plans/generate');
  const pass = (minutes: number) => ask('POST', '/test-controls/clock', { minutes });
  const next = async () =>
    (await ask<{ nextWorkout: NextWorkout | null }>('GET', '/plans/current/next-workout')).nextWorkout!;

  return {
    services,
    memberId,
    send,
    ask,
    next,
    /** Trains on the planned days of so many weeks, as long as there are workouts left for it. */
    train: async (weeks: number, workouts: number, feel: SessionFeel) => {
      let left = workouts;
      for (let day = 0; day < weeks * 7; day += 1) {
        const { workout, week } = await next();
        if (left > 0 && workout && !week?.todayIsRest) {
          const { id } = await ask<WorkoutSession>('POST', `/workouts/${workout.id}/sessions`);
          await ask('POST', `/workout-sessions/${id}/complete`);
          await ask('PATCH', `/workout-sessions/${id}/feel`, { feel });
          left -= 1;
        }
        await pass(DAY);
      }
    },
    idle: (weeks: number) => pass(weeks * 7 * DAY),
    check: () => ask<Recommendation>('POST', '/recommendations/generate'),
    current: async () =>
      (await ask<{ recommendation: Recommendation | null }>('GET', '/recommendations/current'))
        .recommendation,
  };
};

type Member = Awaited<ReturnType<typeof start>>;
type Case = [
  member: string,
  answers: object,
  life: (member: Member) => Promise<void>,
  program: string | null,
  because: RegExp,
];

/* biome-ignore format: read it as a table */
const MEMBERS: Case[] = [
  ['is new', { goals: ['Stay Active'] },
    ({ train }) => train(3, 9, 'easy'), null, /^You have trained by this plan for 3 of the 4 full weeks/],
  ['trains steadily', { goals: ['Stay Active'] },
    ({ train }) => train(4, 12, 'about_right'), null, /^You did 12 of the 12 workouts of the last 4 weeks\. That is what/],
  ['misses one in two', { goals: ['Lose Weight', 'Stay Active'], trainingDaysPerWeek: 4 },
    ({ train }) => train(4, 8, 'hard'), null, /^You did 8 of the 16 workouts/],
  ['misses more', { goals: ['Lose Weight', 'Stay Active'], trainingDaysPerWeek: 4 },
    ({ train }) => train(4, 7, 'hard'), 'Strength Basics', /^You did 7 of the 16 workouts of the last 4 weeks\. .*less of your time/],
  ['finds all of it easy', { goals: ['Stay Active'] },
    ({ train }) => train(5, 15, 'easy'), 'Endurance Builder', /^You did 12 of the 12 workouts of the last 4 weeks and rated 12 of them easy\. /],
  ['finds it easy, but may lift nothing heavier', { goals: ['Build Muscle'] },
    ({ train }) => train(4, 12, 'easy'), null, /No harder program suits you/],
  ['has finished', { goals: ['Improve Endurance'] },
    async ({ idle, train }) => { await idle(7); await train(1, 3, 'hard'); }, 'Fat Loss Reset', /^You finished Quvera Endurance Builder with 3 of its 24 workouts done\. /],
  ['has finished all that is safe', { goals: ['Stay Active'], medicalConditions: ['Heart Condition'], healthDataConsent: true },
    async ({ idle, train }) => { await idle(5); await train(1, 3, 'easy'); }, null, /^You finished Quvera Gentle Start.* None of our other programs/],
];

for (const [who, answers, life, program, because] of MEMBERS) {
  test(`whoever ${who} is advised to ${program ? `switch to ${program}` : 'stay'}`, async () => {
    const member = await start(answers);
    await life(member);
    const { status, kind, suggestedProgramName, rationale } = await member.check();
    assert.deepEqual([status, kind], ['active', program ? 'switch_program' : 'no_change']);
    assert.equal(suggestedProgramName, program && `Quvera ${program}`);
    assert.match(rationale, because);
    assert.ok(rationale.split(/(?<=[.!?])\s/)[0]!.length <= 160);
  });
}

test('a switch begins the programme once, whatever becomes of the answer', async () => {
  const { train, check, current, send, next, ask } = await start({ goals: ['Stay Active'] });
  await train(4, 12, 'easy');
  const replaced = await check();
  const { id } = await check();
  assert.equal((await current())?.id, id);
  const decide = (action: string, which = id) => send('POST', `/recommendations/${which}/decide`, { action });
  assert.equal((await decide('accept', replaced.id)).status, 409);
  assert.equal((await next()).plan.programName, 'Quvera Strength Basics');

  const { data } = await decide('accept');
  assert.deepEqual([data.id, data.status], [id, 'accepted']);
  const { plan } = await ask<{ plan: Plan }>('GET', '/plans/current');
  assert.equal(plan.programName, 'Quvera Endurance Builder');
  assert.equal((await next()).week?.weekNumber, 1);
  assert.equal(await current(), null);

  assert.deepEqual((await decide('accept')).data, data);
  assert.equal((await decide('decline')).status, 409);
  assert.equal((await ask<{ plan: Plan }>('GET', '/plans/current')).plan.id, plan.id);
});

test('a suggestion ends with its plan, with what makes it unsafe, and with a coach', async () => {
  const { train, check, current, send, ask } = await start({ goals: ['Stay Active'] });
  await train(4, 12, 'easy');
  const made = await check();
  const decide = (action: string) => send('POST', `/recommendations/${made.id}/decide`, { action });

  await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao' });
  for (const { status, data } of [await decide('accept'), await send('POST', '/recommendations/generate')]) {
    assert.equal(status, 409);
    assert.match(JSON.stringify(data), /coach_manages_plan/);
  }
  assert.equal((await current())?.managedByCoach, true);

  const unsafe = await start({ goals: ['Stay Active'] });
  await unsafe.train(4, 12, 'easy');
  await unsafe.check();
  const answers = { medicalConditions: ['Heart Condition'], injuries: [], healthDataConsent: true };
  await unsafe.ask('PUT', '/users/me/onboarding/health', answers);
  assert.equal(await unsafe.current(), null);

  await unsafe.ask('POST', '/plans/generate');
  await unsafe.check();
  await unsafe.ask('POST', '/plans/generate');
  assert.equal(await unsafe.current(), null);
  const { db } = unsafe.services;
  const statuses = db.recommendations.list({ memberId: unsafe.memberId }).map(({ status }) => status);
  assert.deepEqual(statuses, ['superseded', 'superseded']);

  await unsafe.ask('POST', '/programs/prog-quvera-gentle-start/stop');
  assert.equal((await unsafe.send('POST', '/recommendations/generate')).status, 409);
});
