import type { Weekday } from '../lib/dates/weekdays';
import type { NextWorkout, WeekPlan } from './training/plans';
import type { WorkoutSession } from './training/workoutSessions';
import { trainingDaysText, trainingToday } from './trainingToday';

// Local times. The tests run in New York, where an evening is already the next day in UTC.
const thursday = (hours: number, minutes = 0) => new Date(2026, 2, 5, hours, minutes);
const NOON = thursday(12);

const session = (id: string, times: { startedAt: Date; completedAt?: Date; setsAt?: Date[] }) =>
  ({
    id,
    status: times.completedAt ? 'completed' : 'in_progress',
    startedAt: times.startedAt.toISOString(),
    completedAt: times.completedAt?.toISOString() ?? null,
    setLogs: (times.setsAt ?? []).map((at) => ({ loggedAt: at.toISOString() })),
  }) as WorkoutSession;

const workout = { id: 'w1', name: 'Push', durationMinutes: 45, intensity: 'beginner' } as const;
const week = (changes: Partial<WeekPlan> = {}): WeekPlan => ({
  weekNumber: 2,
  totalWeeks: 8,
  finished: false,
  byWeekday: true,
  today: 'thu',
  todayIsRest: false,
  todayDone: false,
  days: [{ kind: 'rest', name: 'Walk', workoutId: null, durationMinutes: null, done: false, isToday: true }],
  ...changes,
});
const next = (changes: Partial<NextWorkout>): NextWorkout => ({
  plan: {
    programId: 'p1',
    programName: 'Strength',
    rationale: null,
    createdAt: thursday(0).toISOString(),
    managedByCoach: false,
  },
  workout,
  programComplete: false,
  ...changes,
});

const coached = { ...next({}).plan, managedByCoach: true };

type Case = {
  history?: WorkoutSession[];
  nextWorkout?: NextWorkout | null;
  trainingDays?: Weekday[];
  now?: Date;
};
const todayOf = ({ history = [], nextWorkout = next({}), trainingDays = [], now = NOON }: Case) =>
  trainingToday({ history, nextWorkout, trainingDays }, now).today;

const running = session('running', { startedAt: thursday(11) });
const morning = session('morning', { startedAt: thursday(6), completedAt: thursday(7) });
const noon = session('noon', { startedAt: thursday(11), completedAt: NOON });
const overnight = { startedAt: new Date(2026, 2, 4, 23, 50) };
const late = session('late', overnight);
const nightly = session('nightly', {
  startedAt: new Date(2026, 2, 4, 18),
  setsAt: [new Date(2026, 2, 4, 18, 10), thursday(0, 20)],
});
const lateNight = session('late', { ...overnight, completedAt: thursday(0, 5) });

test.each<[string, Case, object | null]>([
  ['a planned workout', {}, { form: 'workout' }],
  ['one running beside one done', { history: [running, morning] }, { form: 'continue', session: running }],
  ['one that runs past midnight', { history: [late], now: thursday(1) }, { form: 'continue', session: late }],
  ['one with a set after midnight', { history: [nightly], now: thursday(5, 40) }, { form: 'continue' }],
  ['the same, six hours later', { history: [nightly], now: thursday(7) }, { form: 'workout' }],
  ['one left open since the evening', { history: [late], now: thursday(7) }, { form: 'workout' }],
  ['one that ended after midnight', { history: [lateNight], now: thursday(0, 10) }, { form: 'completed' }],
  [
    'the same, on a day with a workout of its own',
    { history: [lateNight], now: thursday(0, 10), nextWorkout: next({ week: week() }) },
    { form: 'workout' },
  ],
  [
    'the same, on one of the training days',
    { history: [lateNight], now: thursday(0, 10), trainingDays: ['thu'] },
    { form: 'workout' },
  ],
  ['the later of two', { history: [morning, noon] }, { form: 'completed', session: noon }],
  [
    'one done at the last minute of the day',
    { history: [morning], now: thursday(23, 59) },
    { form: 'completed' },
  ],
  ['one done the day before', { history: [morning], now: new Date(2026, 2, 6) }, { form: 'workout' }],
  [
    'rest planned by the coach, though a workout is left',
    { nextWorkout: next({ plan: coached, week: week({ todayIsRest: true }) }) },
    { form: 'coachRest', day: { name: 'Walk' } },
  ],
  [
    'a rest day of the week that no coach planned',
    { nextWorkout: next({ week: week({ todayIsRest: true }) }) },
    { form: 'dayOff', workout },
  ],
  [
    'the last day of a week with everything done',
    { nextWorkout: next({ workout: null, week: week() }), now: new Date(2026, 2, 8, 20) },
    { form: 'weekDone' },
  ],
  [
    'a day whose workout was done on another one',
    { nextWorkout: next({ week: week({ todayDone: true }) }) },
    { form: 'dayOff', workout },
  ],
  ['none of the training days', { trainingDays: ['fri', 'mon'] }, { form: 'dayOff', workout }],
  ['one of the training days', { trainingDays: ['thu'] }, { form: 'workout' }],
  [
    'a week of the programme, which knows better than the training days',
    { trainingDays: ['fri'], nextWorkout: next({ week: week() }) },
    { form: 'workout' },
  ],
  [
    'a finished programme',
    { nextWorkout: next({ workout: null, programComplete: true, week: week({ finished: true }) }) },
    { form: 'programmeComplete', programName: 'Strength' },
  ],
  [
    'a finished week of an open end',
    { nextWorkout: next({ workout: null, week: week({ finished: true }) }) },
    null,
  ],
  ['no plan', { nextWorkout: null }, null],
])('%s', (_, situation, action) => {
  if (action === null) expect(todayOf(situation)).toBeNull();
  else expect(todayOf(situation)).toMatchObject(action);
});

const day = { name: 'Push', workoutId: 'w1', durationMinutes: 45, done: false, isToday: false } as const;

test('training days are told from Monday on', () => {
  expect(trainingDaysText(['sat', 'mon'])).toBe('Mon, Sat');
  const days = [
    { ...day, kind: 'rest', weekday: 'thu' },
    { ...day, kind: 'workout', weekday: 'fri' },
  ] as const;
  const nextWorkout = next({ week: week({ todayIsRest: true, days: [...days] }) });
  const { trainingDays } = trainingToday({ history: [], nextWorkout, trainingDays: ['sun'] }, NOON);
  expect(trainingDays).toEqual(['fri']);
});

const dueOn = (weekday: Weekday) =>
  next({
    week: week({
      todayIsRest: weekday !== 'thu',
      days: [
        { ...day, kind: 'workout', weekday, isToday: weekday === 'thu' },
        { ...day, kind: 'rest', workoutId: null, weekday: 'thu', isToday: weekday !== 'thu' },
      ],
    }),
  });

test.each<[string, Case, Weekday | null]>([
  ["today's", { nextWorkout: dueOn('thu') }, null],
  ['one missed on Monday', { nextWorkout: dueOn('mon') }, null],
  ["today's, after another workout", { history: [morning], nextWorkout: dueOn('thu') }, 'thu'],
  ['one without a day, on a training day', { trainingDays: ['mon', 'thu'] }, null],
  ['one without a day, on a day of rest', { trainingDays: ['mon', 'wed'] }, 'mon'],
  ['one without a day, after training', { history: [morning], trainingDays: ['tue', 'thu'] }, 'tue'],
  ['one that suits any day', { history: [morning] }, null],
])('the day of %s', (_, { history = [], nextWorkout = next({}), trainingDays = [] }, day) => {
  expect(trainingToday({ history, nextWorkout, trainingDays }, NOON).nextWorkoutDay).toBe(day);
});
