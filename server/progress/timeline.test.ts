import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  JourneyReport,
  TimelineEvent,
  TimelineMonth,
  TimelineSummary,
} from '../../src/api/progress/timeline';
import type { SetLog, WorkoutSession } from '../../src/api/training/workoutSessions';
import { addDays } from '../../src/lib/dates/calendarDates';
import { startTestServer } from '../testServer';

type LoggedSet = [exerciseId: string, weightKg: number | null, reps: number, isWarmup?: boolean];

/** A member in India who joins on 2 March 2026 at half past nine. */
const start = async () => {
  const server = startTestServer();
  const { ask } = await server.signUp();
  let now = server.now();
  const goTo = async (time: string) => {
    const then = new Date(`2026-${time.replace(' ', 'T')}:00+05:30`);
    await ask('POST', '/test-controls/clock', { minutes: (then.getTime() - now.getTime()) / 60_000 });
    now = then;
  };
  const begin = async (workout: string, sets: LoggedSet[]) => {
    const { id } = await ask<WorkoutSession>('POST', `/workouts/calm-mobile-${workout}/sessions`);
    const logged: SetLog[] = [];
    for (const [index, [exerciseId, weightKg, reps, isWarmup = false]] of sets.entries()) {
      const set = { exerciseId, setNumber: index + 1, weightKg, reps, isWarmup };
      logged.push(await ask('POST', `/workout-sessions/${id}/sets`, set));
    }
    const end = (how: 'complete' | 'abandon') => ask('POST', `/workout-sessions/${id}/${how}`);
    return { id, sets: logged, end };
  };
  return {
    ask,
    goTo,
    begin,
    train: async (workout: string, sets: LoggedSet[] = [['bodyweight-squat', null, 10]]) => {
      const session = await begin(workout, sets);
      await session.end('complete');
      return session;
    },
    list: async () => (await ask<{ items: TimelineEvent[] }>('GET', '/timeline')).items,
    month: (month: number) => ask<TimelineMonth>('GET', `/timeline/months/2026/${month - 1}`),
    summary: () => ask<TimelineSummary>('GET', '/timeline/summary'),
    report: () => ask<JourneyReport>('GET', '/timeline/report'),
  };
};

const titlesOf = (events: TimelineEvent[]) => events.map(({ title }) => title);

test('a history counted by hand is the same in the list, the months, the summary and the report', async () => {
  const { ask, goTo, begin, train, list, month, summary, report } = await start();
  const BENCH = 'barbell-bench-press';
  const weigh = (weightKg: number) => ask('POST', '/measurements', { weightKg });

  assert.deepEqual([await list(), (await summary()).milestones], [[], 0]);

  await train('morning', [
    [BENCH, 80, 5, true],
    [BENCH, 40, 10],
    [BENCH, 40, 9],
  ]);
  await weigh(70);
  await goTo('03-04 18:00');
  await train('hips', [
    [BENCH, 42.5, 8],
    ['push-up', null, 12],
  ]);
  await goTo('03-06 18:00');
  await (await begin('flow', [[BENCH, 100, 5]])).end('abandon');
  await goTo('03-09 07:00');
  await weigh(69.5);
  await goTo('03-20 07:00');
  await weigh(68.9);

  await goTo('03-31 23:50');
  const late = await begin('desk-relief', [['push-up', null, 15]]);
  await goTo('04-01 00:10');
  await ask('POST', `/workout-sessions/${late.id}/sets`, {
    exerciseId: BENCH,
    setNumber: 1,
    weightKg: 45,
    reps: 6,
  });
  await late.end('complete');

  await goTo('04-02 18:00');
  const mistyped = await train('evening', [[BENCH, 500, 3]]);
  assert.equal((await list())[0]!.title, 'Barbell Bench Press: 500 kg × 3');
  await ask('PATCH', `/workout-sessions/${mistyped.id}/sets/${mistyped.sets[0]!.id}`, { weightKg: 50 });

  await goTo('04-03 18:00');
  await train('flow');
  await goTo('04-03 19:00');
  const last = await train('balance');
  await goTo('04-05 18:00');
  await ask('POST', '/programs/prog-quvera-calm-mobile/stop');
  for (const again of ['morning', 'hips', 'flow', 'morning']) await train(again);

  const events = await list();
  assert.deepEqual(titlesOf(events), [
    '10 workouts',
    'Quvera Calm & Mobile',
    'Barbell Bench Press: 50 kg × 3',
    'Push-Up: 15 reps',
    'Barbell Bench Press: 45 kg × 6',
    'Weight: 68.9 kg',
    'Barbell Bench Press: 42.5 kg × 8',
    'Your first workout',
  ]);
  assert.equal(events[1]!.id, `program:prog-quvera-calm-mobile:${last.id}`);
  assert.deepEqual(events[4], {
    id: `record:${late.id}:${BENCH}`,
    category: 'strength',
    type: 'pr',
    title: 'Barbell Bench Press: 45 kg × 6',
    detail: 'Your best before was 42.5 kg × 8, on 4 March 2026.',
    // The start, not the set after midnight.
    occurredAt: '2026-03-31T18:20:00.000Z',
    evidence: 'measured',
    source: 'Workout log',
    context: 'Desk Relief',
    progression: {
      unit: 'kg',
      first: { value: 40, at: '2026-03-02T04:00:00.000Z', reps: 10 },
      previous: { value: 42.5, at: '2026-03-04T12:30:00.000Z', reps: 8 },
      current: { value: 45, at: '2026-03-31T18:20:00.000Z', reps: 6 },
      percentChange: 5.9,
      nextTarget: 47.5,
    },
  });
  assert.equal(events[3]!.progression, null);

  const [march, april] = [await month(3), await month(4)];
  assert.deepEqual([...april.events, ...march.events], events);
  assert.deepEqual([march.events.length, march.workouts, april.workouts], [5, 3, 7]);
  assert.deepEqual(march.activeDates, ['2026-03-02', '2026-03-04', '2026-03-31']);
  assert.deepEqual(april.activeDates, ['2026-04-02', '2026-04-03', '2026-04-05']);
  assert.deepEqual((await month(5)).events, []);

  const { memberSince, ...figures } = await summary();
  assert.deepEqual(figures, {
    activeMonths: 1,
    activeDays: 35,
    milestones: 8,
    insight: 'Your Barbell Bench Press has gone from 40 kg to 50 kg since you first logged it.',
    insightHasMeasured: true,
    insightHasEstimated: false,
  });

  const { summaryTitle, sections, periodStart } = await report();
  assert.equal(periodStart, memberSince);
  assert.equal(summaryTitle, '35 days, 10 workouts and 8 milestones');
  assert.deepEqual(Object.fromEntries(sections.map(({ id, lines }) => [id, lines.map(({ text }) => text)])), {
    life: [
      '10 workouts, 5 April 2026',
      'Quvera Calm & Mobile, 3 April 2026',
      'Your first workout, 2 March 2026',
    ],
    strength: ['Barbell Bench Press: 50 kg × 3, 2 April 2026', 'Push-Up: 15 reps, 31 March 2026'],
    cardio: [],
    body: ['Weight: 68.9 kg, 20 March 2026'],
    recovery: [],
    health: [],
  });

  await ask('PATCH', '/users/me', { unitPreferences: { weight: 'lb' } });
  assert.equal((await list())[2]!.title, 'Barbell Bench Press: 110.2 lb × 3');
});

test('a run is a workout, as in the workout history', async () => {
  const { ask, goTo, train, list, month, report } = await start();
  await goTo('03-08 09:00');
  const run = { kind: 'run', source: 'manual', distanceMeters: 5000, durationSeconds: 1800 };
  await ask('POST', '/activities', { ...run, startedAt: '2026-03-08T02:00:00.000Z' });
  await goTo('03-09 09:00');
  await train('morning');
  assert.deepEqual(
    (await list()).map(({ title, detail }) => `${title}: ${detail}`),
    ['Your first workout: Outdoor Run'],
  );
  const { workouts, activeDates } = await month(3);
  assert.deepEqual([workouts, activeDates], [2, ['2026-03-08', '2026-03-09']]);
  assert.match((await report()).summaryTitle, / 2 workouts /);
});

test('what a member slept stays a figure for them, and nothing is made of it while the consent is taken back', async () => {
  const { ask, goTo, month, summary, report, list } = await start();
  await goTo('04-30 09:00');
  for (let date = '2026-03-05'; date < '2026-04-30'; date = addDays(date, 1)) {
    const isApril = date >= '2026-04-01';
    await ask('PUT', '/recovery', {
      date,
      sleepHours: isApril ? 7.5 : 6.5,
      restingHeartRate: isApril ? 56 : 60,
    });
  }
  const told = async () => [(await month(4)).insight, (await month(4)).avgSleepHours];
  // Without a workout or a weigh-in, there is no journey yet.
  assert.deepEqual(await list(), []);
  assert.deepEqual(
    (await report()).sections.map(({ id }) => id),
    ['life'],
  );
  assert.deepEqual(await told(), ['You slept 1 h longer a night than in March.', 7.5]);
  const consent = (granted: boolean) =>
    ask('PATCH', '/users/me/consents', { type: 'health_data_processing', granted });
  await consent(false);
  assert.deepEqual(await told(), [null, 7.5]);

  await ask('POST', '/measurements', { weightKg: 70 });
  const counted = async () => {
    const events = await list();
    const months = [await month(4), await month(3)].flatMap(({ events }) => events);
    assert.deepEqual(months, events);
    assert.equal((await summary()).milestones, events.length);
    assert.match((await report()).summaryTitle, new RegExp(` and ${events.length} milestones?$`));
    return titlesOf(events);
  };
  assert.deepEqual(await counted(), ['Your first weigh-in']);
  await consent(true);
  assert.deepEqual(await counted(), ['Your first weigh-in', '7 good nights in a row']);
  await goTo('05-01 09:00');
  const all = ['Resting heart rate: 56 bpm', 'Your first weigh-in', '7 good nights in a row'];
  assert.deepEqual(await counted(), all);
  await consent(false);
  assert.deepEqual(await counted(), ['Your first weigh-in']);
  assert.deepEqual(
    (await report()).sections.map(({ id }) => id),
    ['life', 'strength', 'cardio', 'body'],
  );
});

test('to become thinner is no milestone for whom that harms', async () => {
  const { ask, goTo, list } = await start();
  await ask('PUT', '/users/me/onboarding', { heightCm: 165 });
  for (const [day, weightKg, waistCm] of [
    ['03-04', 50, 66],
    ['03-09', 46, 62],
    ['03-14', 48, 65],
  ]) {
    await goTo(`${day} 07:00`);
    await ask('POST', '/measurements', { weightKg, waistCm });
  }
  assert.deepEqual(titlesOf(await list()), ['Weight: 48 kg', 'Waist: 65 cm', 'Your first weigh-in']);
  // Nor is it later, when they are well again.
  await goTo('03-19 07:00');
  await ask('POST', '/measurements', { weightKg: 55 });
  assert.deepEqual(
    titlesOf(await list()).filter((title) => title.startsWith('Weight')),
    ['Weight: 55 kg', 'Weight: 48 kg'],
  );
});
