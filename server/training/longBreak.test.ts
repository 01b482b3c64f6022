import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { OnboardingProfile } from '../../src/api/account/onboarding';
import type { WorkoutSession } from '../../src/api/training/workoutSessions';
import type { WorkoutDetail } from '../../src/api/training/workouts';
import { testMember } from '../testMember';

const LIFTER = {
  goals: ['Build Muscle'],
  trainingLevel: 'intermediate',
  trainingDaysPerWeek: 4,
  equipmentContext: 'full_gym',
} satisfies Partial<OnboardingProfile>;
const UPPER = 'muscle-strength-upper-heavy';
const LOWER = 'muscle-strength-lower-heavy';

test('whoever was ill for five weeks is asked for less at first, and told why', async () => {
  const { ask, idle, next, askCoach } = await testMember(LIFTER);
  const train = async (workoutId: string, weightKg: number) => {
    const { exercises } = await ask<WorkoutDetail>('GET', `/workouts/${workoutId}`);
    const first = exercises.find(({ phase }) => phase === 'main')!;
    const { id } = await ask<WorkoutSession>('POST', `/workouts/${workoutId}/sessions`);
    const set = { exerciseId: first.exercise.id, setNumber: 1, reps: 5, weightKg };
    await ask('POST', `/workout-sessions/${id}/sets`, set);
    await ask('POST', `/workout-sessions/${id}/complete`);
    return first;
  };
  for (let week = 1; week <= 5; week += 1) {
    await train(UPPER, 80);
    await train(LOWER, 100);
    await idle(1);
  }
  const hard = await train(UPPER, 80);
  assert.doesNotMatch((await next()).plan.rationale!, /break/);
  assert.match(await askCoach('What weights should I use today?'), /^.*Begin as last time: .*100 kg/s);

  await idle(4);
  assert.match((await next()).plan.rationale!, /After your long break, your workouts begin as easily/);
  assert.match(await askCoach('Why is my plan so easy this week?'), /^After your long break/);
  assert.match(await askCoach('How much should I bench press today?'), /80 kg.*before a long break.*40 kg/);
  const easy = await train(UPPER, 40);
  assert.ok(easy.targetRir! > hard.targetRir!);
  // The other workout hasn't been done since.
  assert.match(await askCoach('What weights should I use today?'), /about half.*: Barbell Back Squat 50 kg/);
});

test('who goes on running has no break in a programme for runners', async () => {
  const { ask, idle, next } = await testMember({
    goals: ['Improve Endurance'],
    trainingLevel: 'beginner',
  });
  const { id } = await ask<WorkoutSession>('POST', `/workouts/${(await next()).workout!.id}/sessions`);
  await ask('POST', `/workout-sessions/${id}/complete`);
  for (let week = 1; week <= 4; week += 1) {
    await idle(1);
    const run = { kind: 'run', durationSeconds: 1800, distanceMeters: 4500, source: 'tracked' };
    const { now } = await ask<{ now: string }>('POST', '/test-controls/clock', { minutes: 0 });
    await ask('POST', '/activities', { ...run, startedAt: now });
  }
  assert.doesNotMatch((await next()).plan.rationale!, /break/);
});
