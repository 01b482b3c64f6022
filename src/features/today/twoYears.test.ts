import type { ProgressStreaks } from '../../api/progress/progress';
import type { Program } from '../../api/training/programs';
import type { Recommendation } from '../../api/training/recommendations';
import type { WorkoutSession } from '../../api/training/workoutSessions';
import { WEEKDAY_KEYS } from '../../lib/dates/weekdays';
import { createSeededRandom } from '../../lib/seededRandom';
import { doAgree, openNamedWorkouts } from './namedWorkouts';
import { startServerInMemory } from './serverInMemory';

const DAYS = 730;
/** To try others: SEEDS=4,5,6 npx jest twoYears */
const SEEDS = (process.env.SEEDS ?? '1').split(',').map(Number);

const at = (day: number, hour: number, minute = 0) => new Date(2026, 2, 2 + day, hour, minute);

/** How a member trains for two years, whatever becomes of their plans. */
const live = async (seed: number) => {
  const { below, happens, pick } = createSeededRandom(seed);
  const server = await startServerInMemory(at(0, 7));
  const { ask } = server;
  const faults: string[] = [];
  const happened = new Set<string>();

  const moveTo = (time: Date) => {
    jest.setSystemTime(time);
    server.setNow(time);
  };
  await ask('PUT /users/me/onboarding', {
    goals: ['Lose Weight', 'Stay Active', 'Improve Endurance'],
    trainingLevel: 'beginner',
    trainingDaysPerWeek: 3,
    preferredTrainingDays: ['mon', 'wed', 'fri'],
    equipmentContext: 'full_gym',
  });
  await ask('POST /plans/generate');
  const { items } = await ask<{ items: Program[] }>('GET /programs');
  const programs = items.filter(({ workouts }) => workouts?.length);
  const places = await openNamedWorkouts();

  const streak = async () => {
    const { categories } = await ask<ProgressStreaks>('GET /progress/streaks');
    return categories.find(({ category }) => category === 'training')!;
  };
  const begin = async (workoutId: string) =>
    (await ask<WorkoutSession>(`POST /workouts/${workoutId}/sessions`)).id;

  /** How many workouts of each programme were done since there was no plan to go by. */
  let without = new Map<string, number>();
  let longest = 0;
  let coach: string | null = null;

  const look = async () => {
    const { nextWorkout, named } = await places.read();
    const say = (fault: string) => faults.push(`${new Date().toISOString()}: ${fault}`);
    if (!doAgree(named)) say(`the places disagree: ${JSON.stringify(named)}`);
    const { currentStreak, longestStreak } = await streak();
    if (longestStreak < longest) say(`the longest streak was ${longest} and is ${longestStreak}`);
    longest = longestStreak;

    const isOver = !nextWorkout || nextWorkout.programComplete;
    if (!isOver || coach) without = new Map();
    const most = Math.max(0, ...without.values());
    if (most >= (nextWorkout ? 2 : 1)) say(`after ${most} workouts there is no plan`);
    if (!isOver && !nextWorkout.workout && !nextWorkout.week) say('a plan has nothing to do');
    happened.add(!nextWorkout ? 'no plan' : isOver ? 'finished' : 'running');
    return { nextWorkout, named, currentStreak, isOver };
  };
  type Seen = Awaited<ReturnType<typeof look>>;

  const deeds: Record<string, (seen: Seen) => Promise<unknown>> = {
    stop: async ({ nextWorkout }) => {
      if (coach || !nextWorkout) return;
      await ask(`POST /programs/${nextWorkout.plan.programId}/stop`);
      without = new Map();
    },
    'check the plan': async ({ nextWorkout }) => {
      if (coach || !nextWorkout) return;
      const { id } = await ask<Recommendation>('POST /recommendations/generate');
      const others = programs.filter((program) => program.id !== nextWorkout.plan.programId);
      const own = { action: 'modify', replacementProgramId: pick(others).id };
      const answer = pick([{ action: 'accept' }, { action: 'decline' }, own]);
      await ask(`POST /recommendations/${id}/decide`, answer).catch((refusal) => {
        if (!String(refusal).includes('program_unsuitable')) throw refusal;
      });
    },
    'ask for another plan': async () => !coach && ask('POST /plans/generate'),
    'change days': () =>
      ask('PATCH /users/me/workout-settings', { trainingDays: WEEKDAY_KEYS.filter(() => happens(0.5)) }),
    'get a coach': async () => {
      coach = pick(['Ravi Rao', 'Neha Kulkarni']);
      const proposal = { programId: pick(programs).id };
      await ask('POST /test-controls/coach', { fullName: coach, ...(happens(0.7) && { proposal }) });
    },
    'answer the coach': async () => {
      const answer = ask<{ proposal: { id: string } }>('GET /plans/change-proposal');
      const { proposal } = await answer.catch(() => ({ proposal: null }));
      if (proposal) await ask(`POST /plans/change-proposals/${proposal.id}/${pick(['accept', 'decline'])}`);
    },
    'leave the coach': async () => {
      if (!coach) return;
      await ask('POST /test-controls/coaching-state', { fullName: coach, status: 'ended' });
      coach = null;
    },
    'look into a workout': () => begin(pick(pick(programs).workouts!).id),
  };

  let liked = pick(programs);
  let idleUntil = 0;
  let evening = { streak: 0, wasDue: false };
  for (let day = 0; day < DAYS; day += 1) {
    moveTo(at(day, 7));
    let seen = await look();
    if (seen.currentStreak < evening.streak && !evening.wasDue) {
      faults.push(`${day}: a streak of ${evening.streak} ended with a day of rest`);
    }
    const wasDue = seen.named.schedule !== null || seen.isOver;

    moveTo(at(day, 8));
    if (happens(seen.isOver ? 0.2 : 0.1)) {
      const deed = pick(Object.keys(deeds));
      const before = await streak();
      await deeds[deed]!(seen);
      const after = await streak();
      if (after.currentStreak < before.currentStreak) {
        faults.push(`${day}: a streak of ${before.currentStreak} ended, because they ${deed}`);
      }
      happened.add(deed);
      seen = await look();
    }

    if (happens(0.02)) idleUntil = day + 5 + below(50);
    const { nextWorkout, named, isOver } = seen;
    if (isOver && happens(0.1)) liked = pick(programs);
    const planned = !isOver && happens(named.schedule ? 0.8 : 0.15) && nextWorkout?.workout?.id;
    const other = happens(isOver ? 0.5 : 0.04) && pick((isOver ? liked : pick(programs)).workouts!).id;
    const workoutId = planned || other;
    if (!workoutId || day < idleUntil) {
      evening = { streak: seen.currentStreak, wasDue };
      continue;
    }
    const isLate = happens(0.1);
    moveTo(isLate ? at(day, 23, 30) : at(day, 9 + below(10)));
    const sessionId = await begin(workoutId);
    moveTo(isLate ? at(day + 1, 0, 20) : new Date(Date.now() + 50 * 60_000));
    await ask(`POST /workout-sessions/${sessionId}/complete`);
    const { id } = programs.find(({ workouts }) => workouts!.some((workout) => workout.id === workoutId))!;
    if (isOver) without.set(id, (without.get(id) ?? 0) + 1);
    evening = { streak: (await look()).currentStreak, wasDue };
  }
  places.close();
  await server.stop();
  return {
    faults,
    missing: [...Object.keys(deeds), 'no plan', 'finished'].filter((each) => !happened.has(each)),
  };
};

// Only what the clocks say moves; timers run as ever.
const doNotFake: FakeTimersConfig['doNotFake'] = [
  'setTimeout',
  'setInterval',
  'setImmediate',
  'clearTimeout',
  'clearInterval',
  'clearImmediate',
  'nextTick',
  'queueMicrotask',
  'performance',
];
beforeEach(() => jest.useFakeTimers({ doNotFake, now: at(0, 7) }));
afterEach(() => jest.useRealTimers());

// A busy machine takes a minute for it.
jest.setTimeout(600_000);

test.each<number>(SEEDS)(
  'over two years, member %i reads of one workout everywhere, loses no streak to a plan, and always has a next one',
  async (seed) => {
    const { faults, missing } = await live(seed);
    expect(faults).toEqual([]);
    if (!process.env.SEEDS) expect(missing).toEqual([]);
  },
);
