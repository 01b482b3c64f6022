import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Device } from '../../src/api/health/devices';
import type { Plan } from '../../src/api/training/plans';
import { type TestMember, testMember } from '../testMember';

const DAY = 24 * 60;

type Case = [
  member: string,
  answers: object,
  life: (member: TestMember) => Promise<unknown>,
  program: string | null,
  because: RegExp,
];

const run = async ({ ask }: TestMember, minutesAgo: number) => {
  const { now } = await ask<{ now: string }>('POST', '/test-controls/clock', { minutes: 0 });
  const startedAt = new Date(Date.parse(now) - minutesAgo * 60_000).toISOString();
  const figures = { durationSeconds: 600, distanceMeters: 1500, source: 'tracked' };
  await ask('POST', '/activities', { kind: 'run', startedAt, ...figures });
};

const wearAWatch = async ({ ask }: TestMember, dates: string[]) => {
  const { id } = await ask<Device>('POST', '/devices', {
    provider: 'garmin',
    kind: 'watch',
    name: 'A watch',
  });
  const samples = dates.map((date) => ({
    date,
    workouts: [{ activity: 'run', start: `${date}T01:00:00Z`, end: `${date}T02:00:00Z`, distanceM: 9000 }],
  }));
  await ask('POST', `/devices/${id}/sync`, { samples });
};

/* biome-ignore format: read it as a table */
const MEMBERS: Case[] = [
  ['is new', { goals: ['Stay Active'] },
    ({ train }) => train(3, 9, 'easy'), null, /^You have had this plan for 3 of the 4 full weeks/],
  ['trains steadily', { goals: ['Stay Active'] },
    ({ train }) => train(4, 12, 'about_right'), null, /^You did 12 of the 12 workouts of the last 4 weeks\. So your plan stays/],
  ['misses one in two', { goals: ['Lose Weight', 'Stay Active'], trainingDaysPerWeek: 4 },
    ({ train }) => train(4, 8, 'hard'), null, /^You did 8 of the 16 workouts/],
  ['misses more', { goals: ['Lose Weight', 'Stay Active'], trainingDaysPerWeek: 4 },
    ({ train }) => train(4, 7, 'hard'), 'Strength Basics', /^You did 7 of the 16 workouts of the last 4 weeks\. .*less of your time/],
  ['runs instead', { goals: ['Improve Endurance'] },
    async (member) => { for (let week = 1; week <= 4; week += 1) { await run(member, 20); await run(member, 10); await member.idle(1); } },
    null, /^You did 0 of the 12 workouts of the last 4 weeks, and recorded 8 runs and rides\. So your plan stays as it is/],
  ['runs instead, with a watch', { goals: ['Improve Endurance'] },
    async (member) => { await member.idle(4); await wearAWatch(member, ['03', '05', '10', '12', '17', '19'].map((day) => `2026-03-${day}`)); },
    null, /^You did 0 of the 12 workouts of the last 4 weeks, and recorded 6 runs and rides\. So your plan stays as it is/],
  ['finds all of it easy', { goals: ['Stay Active'] },
    ({ train }) => train(5, 15, 'easy'), 'Endurance Builder', /^You did 12 of the 12 workouts of the last 4 weeks and rated 12 of them easy\. /],
  ['finds it easy, but may lift nothing heavier', { goals: ['Build Muscle'] },
    ({ train }) => train(4, 12, 'easy'), null, /No harder program suits you/],
  ['has finished', { goals: ['Improve Endurance', 'Build Muscle'] },
    async ({ idle, train }) => { await idle(7); await train(1, 3, 'hard'); }, 'Strength Basics', /^You finished Quvera Endurance Builder with 3 of its 24 workouts done\. /],
  ['has finished and could only go back to gentle movement', { goals: ['Improve Endurance'] },
    async ({ idle, train }) => { await idle(7); await train(1, 3, 'hard'); }, null, /^You finished Quvera Endurance Builder.* None of our other programs/],
  ['has left the last week open for months', { goals: ['Improve Endurance'] },
    async ({ idle, train }) => { await train(7, 21, 'hard'); await idle(13); }, null, /^You have done 21 of the 24 workouts of Quvera Endurance Builder\. Its last week is still open/],
  ['lifts, and has a heart condition since', { goals: ['Build Muscle'], trainingLevel: 'intermediate' },
    async ({ train, ask }) => { await train(4, 12, 'easy'); await ask('PUT', '/users/me/onboarding/health', { medicalConditions: ['Heart Condition'], healthDataConsent: true }); },
    'Gentle Start', /^By your present answers, this plan isn't made for you\. Quvera Gentle Start suits you better: it keeps to comfortable, easy movement[^.]*\.$/],
  ['has lost too much weight by a plan for it', { goals: ['Lose Weight', 'Stay Active'], weightKg: 70, heightCm: 165 },
    async ({ ask }) => { await ask('POST', '/measurements', { weightKg: 45 }); }, 'Strength Basics', /^By your present answers, this plan isn't made for you\. /],
  ['wants something else now', { goals: ['Lose Weight'] },
    async ({ ask }) => { await ask('PATCH', '/users/me/onboarding', { goals: ['Better Sleep'] }); }, 'Calm & Mobile', /^By your present answers, this plan isn't made for you\. /],
  ['has skipped the questions about their health, and answered them since', { goals: ['Build Muscle'], healthDataSkipped: true },
    ({ tellHealth }) => tellHealth({ medicalConditions: ['None'] }), 'Strength Basics', /^By your present answers, you can do more than this plan asks\. /],
  ['has chosen what serves no goal of theirs', { goals: ['Build Muscle'] },
    async ({ check, decide }) => { await decide((await check()).id, { action: 'modify', replacementProgramId: 'prog-quvera-calm-mobile' }); },
    null, /go on at your own pace/],
  ['must go easy and finds all of it easy', { goals: ['Stay Active'], medicalConditions: ['Heart Condition'], healthDataConsent: true },
    ({ train }) => train(4, 12, 'easy'), null, /^You did 12 of the 12 workouts of the last 4 weeks\. So your plan stays as it is/],
  ['has high blood pressure and finds all of it easy', { goals: ['Build Muscle'], medicalConditions: ['Hypertension'], healthDataConsent: true },
    ({ train }) => train(4, 12, 'easy'), null, /^You did 12 of the 12 workouts of the last 4 weeks\. So your plan stays as it is/],
  ['weighs too little and finds all of it easy', { goals: ['Build Muscle'], weightKg: 48, heightCm: 170 },
    ({ train }) => train(4, 12, 'easy'), null, /^You did 12 of the 12 workouts of the last 4 weeks\. So your plan stays as it is/],
  ['has lost too much weight by a plan that serves other goals too', { goals: ['Lose Weight'], trainingLevel: 'advanced', medicalConditions: ['Hypertension'], healthDataConsent: true, weightKg: 70, heightCm: 170 },
    async ({ weigh }) => { await weigh(47); }, 'Gentle Start', /^By your present answers, this plan isn't made for you\. /],
  ['has a heart condition and misses more', { goals: ['Stay Active'], medicalConditions: ['Heart Condition'], healthDataConsent: true },
    ({ train }) => train(4, 2, 'hard'), null, /^You did 2 of the 12 workouts of the last 4 weeks\. No program that serves your goals takes less time/],
  ['has finished all that is safe', { goals: ['Stay Active'], medicalConditions: ['Heart Condition'], healthDataConsent: true },
    async ({ idle, train }) => { await idle(5); await train(1, 3, 'easy'); }, null, /^You finished Quvera Gentle Start.* None of our other programs/],
];

for (const [who, answers, life, program, because] of MEMBERS) {
  test(`whoever ${who} is advised to ${program ? `switch to ${program}` : 'stay'}, and has that plan after a yes`, async () => {
    const member = await testMember(answers);
    await life(member);
    const before = (await member.next()).plan.programName;
    const { id, status, kind, suggestedProgramName, rationale } = await member.check();
    assert.deepEqual([status, kind], ['active', program ? 'switch_program' : 'no_change']);
    assert.equal(suggestedProgramName, program && `Quvera ${program}`);
    assert.match(rationale, because);
    assert.ok(rationale.split(/(?<=[.!?])\s/)[0]!.length <= 160);

    const answer = await member.decide(id, { action: 'accept' });
    assert.equal(answer.data.status, program ? 'accepted' : 'no_change');
    assert.equal((await member.next()).plan.programName, suggestedProgramName ?? before);
  });
}

test('whoever has become too light for their plan is told once, without asking', async () => {
  const told = { goals: ['Lose Weight', 'Stay Active'], weightKg: 70, heightCm: 165 };
  const { weigh, idle, current, decide } = await testMember(told);
  assert.equal(await current(), null);
  await weigh(45);
  assert.equal((await current())?.status, 'active');
  // It waits for as long as it holds.
  await idle(3);
  const { id, kind, rationale } = (await current())!;
  assert.equal(kind, 'switch_program');
  assert.match(rationale, /^By your present answers, this plan isn't made for you\. /);
  await decide(id, { action: 'decline' });
  assert.equal(await current(), null);
});

test('a switch begins the programme once, whatever becomes of the answer', async () => {
  const { train, check, current, send, next, ask } = await testMember({ goals: ['Stay Active'] });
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

test('the member may choose another programme, as long as enough of it is left for them', async () => {
  const answers = { goals: ['Stay Active'], injuries: ['Wrists', 'Shoulders'], healthDataConsent: true };
  const { train, check, decide, next } = await testMember(answers);
  await train(4, 12, 'easy');
  const { id } = await check();
  const choose = (programme: string) =>
    decide(id, { action: 'modify', replacementProgramId: `prog-quvera-${programme}` });
  const now = (await next()).plan.programName;
  for (const [programme, reason] of [
    ['muscle-strength', /too few exercises of Quvera Muscle/],
    ['eat-well', /has workouts/],
    ['strength-basics', /You follow this program already/],
    ['no-such', /has workouts/],
  ] as const) {
    const { status, data } = await choose(programme);
    assert.equal(status, 422, programme);
    assert.match(JSON.stringify(data), reason);
  }
  assert.equal((await next()).plan.programName, now);

  const { data } = await choose('calm-mobile');
  assert.deepEqual([data.status, data.suggestedProgramName], ['modified', 'Quvera Calm & Mobile']);
  assert.match(data.rationale, /^You chose this program yourself/);
  const { plan } = await next();
  assert.equal(plan.programName, 'Quvera Calm & Mobile');
  assert.match(plan.rationale!, /^You chose this program yourself/);
  assert.deepEqual((await choose('calm-mobile')).data, data);
  assert.equal((await choose('endurance')).status, 409);
});

test('whoever goes back to the program that they have just left goes on where they were', async () => {
  const { train, check, decide, next, idle } = await testMember({ goals: ['Stay Active'] });
  await train(3, 8, 'about_right');
  const before = await next();
  const switchTo = async (replacementProgramId: string) =>
    decide((await check()).id, { action: 'modify', replacementProgramId });
  await switchTo('prog-quvera-endurance');
  await switchTo(before.plan.programId);
  assert.deepEqual((await next()).week, before.week);

  await switchTo('prog-quvera-endurance');
  await idle(3);
  await switchTo(before.plan.programId);
  assert.equal((await next()).week?.weekNumber, 1);
});

test('a suggestion ends with its plan, with what makes it unsafe, and after two weeks', async () => {
  const { train, check, current, decide, ask, pass, services, memberId } = await testMember({
    goals: ['Build Muscle'],
  });
  await train(4, 12, 'easy');
  await check();
  await pass(14 * DAY - 1);
  assert.notEqual(await current(), null);
  await pass(1);
  assert.equal(await current(), null);

  assert.equal((await check()).suggestedProgramName, null);
  await ask('PATCH', '/users/me/onboarding', { goals: ['Better Sleep'] });
  assert.equal(await current(), null);
  await ask('PATCH', '/users/me/onboarding', { goals: ['Build Muscle'] });

  await train(4, 12, 'easy');
  await ask('PATCH', '/users/me/onboarding', { trainingLevel: 'intermediate' });
  const { id, suggestedProgramName } = await check();
  assert.equal(suggestedProgramName, 'Quvera Muscle & Strength');
  const answers = { medicalConditions: [], injuries: ['Wrists', 'Shoulders'], healthDataConsent: true };
  await ask('PUT', '/users/me/onboarding/health', answers);
  const { status, data } = await decide(id, { action: 'accept' });
  assert.equal(status, 422);
  assert.match(JSON.stringify(data), /too few exercises of Quvera Muscle/);
  assert.equal(await current(), null);

  await check();
  await ask('POST', '/plans/generate');
  assert.equal(await current(), null);
  const statuses = services.db.recommendations.list({ memberId }).map((each) => each.status);
  assert.ok(statuses.every((status) => status === 'superseded'));
});

test('with a coach, a check asks them, once until they have suggested something, and decisions are theirs', async () => {
  const { train, check, current, decide, ask, send, next } = await testMember({ goals: ['Stay Active'] });
  await train(4, 12, 'easy');
  const own = await check();
  const coach = (proposal?: object) =>
    ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao', proposal });
  await coach();
  assert.equal(await current(), null);

  const request = await check();
  assert.deepEqual([request.status, request.kind, request.managedByCoach], ['active', 'no_change', true]);
  assert.match(request.rationale, /^You asked Ravi Rao to review your plan\. /);
  const again = await send('POST', '/recommendations/generate');
  for (const { status, data } of [
    again,
    await decide(own.id, { action: 'accept' }),
    await decide(request.id, { action: 'decline' }),
    await decide(request.id, { action: 'modify', replacementProgramId: 'prog-quvera-endurance' }),
  ]) {
    assert.equal(status, 409);
    assert.match(JSON.stringify(data), /coach_manages_plan/);
  }
  assert.equal((await next()).plan.programName, 'Quvera Strength Basics');

  await coach({ programId: 'prog-quvera-endurance' });
  assert.equal(await current(), null);
  assert.notEqual((await check()).id, request.id);
});

test('without a plan, a check is refused with a sentence', async () => {
  const { ask, send, next } = await testMember({ goals: ['Stay Active'] });
  await ask('POST', `/programs/${(await next()).plan.programId}/stop`);
  const { status, data } = await send('POST', '/recommendations/generate');
  assert.deepEqual([status, JSON.stringify(data).includes('You have no plan to check.')], [409, true]);
});
