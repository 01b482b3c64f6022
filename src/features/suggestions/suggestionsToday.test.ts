import type { NextWorkout } from '../../api/training/plans';
import type { Recommendation } from '../../api/training/recommendations';
import type { WorkoutSession } from '../../api/training/workoutSessions';
import { addDays, diffDays, mondayOf } from '../../lib/dates/calendarDates';
import { WEEKDAY_KEYS, type Weekday, weekdayOf } from '../../lib/dates/weekdays';
import { createSeededRandom } from '../../lib/seededRandom';
import type { SuggestionDecision } from '../../lib/suggestions/decisions';
import type { SuggestionKind } from '../../lib/suggestions/suggestion';
import { resetClock, setNow } from '../../platform/clock.fake';
import { keyValueStore, resetKeyValueStore } from '../../platform/keyValueStore.fake';
import { createDailyReviewStore } from './dailyReviewStore';
import { suggestionsToday } from './suggestionsToday';

type Records = Parameters<typeof suggestionsToday>[0];

const workoutOn = (
  day: string,
  {
    rpe = 7,
    feel = 'about_right',
    hour = 8,
  }: { rpe?: number; feel?: WorkoutSession['feel']; hour?: number } = {},
) => {
  const [startedAt, completedAt] = [hour, hour + 1].map((at) =>
    new Date(`${day}T${String(at).padStart(2, '0')}:00:00`).toISOString(),
  );
  const setLogs = [{ rpe, isWarmup: false }];
  return {
    id: `${startedAt}`,
    workoutName: 'Legs',
    status: 'completed',
    startedAt,
    completedAt,
    feel,
    setLogs,
  };
};

const nextWorkout = ({ week, managedByCoach = false }: { week?: object; managedByCoach?: boolean } = {}) =>
  ({ plan: { managedByCoach }, workout: { id: 'w', name: 'Upper A' }, week }) as unknown as NextWorkout;

const SWITCH = {
  id: 'r1',
  status: 'active',
  kind: 'switch_program',
  suggestedProgramName: 'Strength',
  rationale: 'You did all of it.',
  managedByCoach: false,
} as Recommendation;

describe('a Wednesday after a hard workout, with a programme to switch to', () => {
  const now = new Date('2026-03-04T09:00:00');
  const hardYesterday = [workoutOn('2026-03-03', { rpe: 9 })] as unknown as WorkoutSession[];
  const wednesday: Records = {
    history: hardYesterday,
    nextWorkout: nextWorkout(),
    readiness: {},
    recommendation: SWITCH,
    settings: { trainingDays: ['wed'] },
  };
  const week = (todayIsRest: boolean) => ({
    finished: false,
    todayIsRest,
    days: WEEKDAY_KEYS.map((weekday) => ({
      weekday,
      isToday: weekday === 'wed',
      kind: (weekday === 'wed') === todayIsRest ? 'rest' : 'workout',
    })),
  });
  const answered = (...keys: string[]) =>
    keys.map(
      (key) => ({ key, kind: key, date: '2026-03-04', outcome: 'used' }) as unknown as SuggestionDecision,
    );

  test.each<[string, Records, SuggestionDecision[], SuggestionKind[]]>([
    ['both are offered', {}, [], ['lighter_day', 'switch_program']],
    ['on a day of rest', { settings: { trainingDays: ['thu'] } }, [], ['switch_program']],
    [
      "on the programme's day of rest",
      { nextWorkout: nextWorkout({ week: week(true) }) },
      [],
      ['switch_program'],
    ],
    [
      'on its day of training',
      { nextWorkout: nextWorkout({ week: week(false) }) },
      [],
      ['lighter_day', 'switch_program'],
    ],
    ['after training', { history: [workoutOn('2026-03-04', { hour: 7 })] as never }, [], ['switch_program']],
    [
      'while training',
      { history: [{ status: 'in_progress', startedAt: now.toISOString(), setLogs: [] }] as never },
      [],
      ['switch_program'],
    ],
    ['with a coach', { nextWorkout: nextWorkout({ managedByCoach: true }) }, [], ['lighter_day']],
    ['with a new coach', { recommendation: { ...SWITCH, managedByCoach: true } }, [], ['lighter_day']],
    ['after one answer', {}, answered('light_week'), ['lighter_day']],
    ['after two', {}, answered('light_week', 'other'), []],
    ['after three', {}, answered('light_week', 'other', 'third'), []],
  ])('%s', (_, change, decisions, kinds) => {
    const offered = suggestionsToday({ ...wednesday, ...change }, { mode: 'ask', decisions }, now);
    expect(offered.map(({ kind }) => kind)).toEqual(kinds);
  });
});

/** How a member lives through two years, day by day, and what they are asked meanwhile. */
const liveTwoYears = async (seed: number) => {
  const { below, between, happens, pick } = createSeededRandom(seed);
  const trainingDays = WEEKDAY_KEYS.filter(() => happens(0.6));
  const pushes = between(0.2, 0.8);
  const faults: string[] = [];
  const offered = { lighter_day: 0, light_week: 0, switch_program: 0 };
  const answers: SuggestionDecision[] = [];
  let history: ReturnType<typeof workoutOn>[] = [];
  let recommendation: Recommendation | null = null;

  resetKeyValueStore();
  const open = async () => {
    await new Promise(setImmediate);
    const store = createDailyReviewStore(keyValueStore);
    await store.memberReady('asha');
    return store;
  };
  let store = await open();

  const look = (date: string, hour: number, rest: boolean) => {
    const now = new Date(`${date}T${String(hour).padStart(2, '0')}:30:00`);
    setNow(now);
    const ideas = suggestionsToday(
      {
        history: history as unknown as WorkoutSession[],
        nextWorkout: happens(0.95) ? nextWorkout() : null,
        readiness: { band: pick(['ready', 'moderate', 'rest', null]), score: pick([20, 50, 80, null]) },
        recommendation,
        settings: { trainingDays, autoDeloadWeek: true },
      },
      store.state(),
      now,
    );
    const today = answers.filter((answer) => answer.date === date).length;
    if (today + ideas.length > 2) faults.push(`${date}: ${today} answered, ${ideas.length} more`);
    for (const { kind } of ideas) {
      offered[kind] += 1;
      const last = answers.findLast((answer) => answer.kind === kind);
      const since = last ? diffDays(date, last.date) : Number.POSITIVE_INFINITY;
      const skipped = answers.some(
        (answer) =>
          answer.kind === kind && answer.outcome === 'skipped' && mondayOf(answer.date) === mondayOf(date),
      );
      if (skipped) faults.push(`${date}: ${kind} again in the week of its skip`);
      if (kind === 'light_week' && since <= 28)
        faults.push(`${date}: light week ${since} days after an answer`);
      if (
        kind === 'lighter_day' &&
        (rest || history.some(({ completedAt }) => completedAt?.slice(0, 10) === date))
      )
        faults.push(`${date}: a lighter day without a workout`);
    }
    return ideas;
  };

  for (let day = 0; day < 730; day += 1) {
    const date = addDays('2026-01-01', day);
    const weekday: Weekday = weekdayOf(new Date(`${date}T12:00:00`));
    const rest = trainingDays.length > 0 && !trainingDays.includes(weekday);
    if (!recommendation && happens(0.1)) recommendation = { ...SWITCH, id: `r${day}` };
    for (const hour of [7, 13, 20]) {
      if (happens(0.1)) store = await open();
      for (const { key, kind, recommendationId } of look(date, hour, rest)) {
        if (!happens(0.5)) continue;
        const answer = { key, kind, date, outcome: pick(['used', 'skipped'] as const) };
        store.record(answer);
        answers.push(answer);
        if (recommendationId && happens(0.9)) recommendation = null;
        // The next one is looked at with the answer in mind.
        look(date, hour, rest);
      }
      if (hour === 13 && !rest && happens(0.8)) {
        const workout = {
          rpe: 6 + below(8) / 2,
          feel: happens(pushes) ? 'hard' : 'easy',
        } as const;
        history = [workoutOn(date, { ...workout, hour: 15 }), ...history];
      }
    }
  }
  return { faults, offered };
};

afterEach(resetClock);

test.each(Array.from({ length: 12 }, (_, seed) => seed))(
  'over two years, member %i is never asked too much',
  async (seed) => {
    const { faults, offered } = await liveTwoYears(seed);
    expect(faults).toEqual([]);
    expect(Math.min(...Object.values(offered))).toBeGreaterThan(0);
  },
);
