import { averageRpe } from './averageRpe';
import { computeDailySuggestions, type DailySuggestionInput } from './dailySuggestions';
import { pruneDecisions, type SuggestionDecision } from './decisions';
import { activeLightWeek, type RatedSession } from './lightWeek';

/** Local time: the tests run in New York, where the clocks changed on 9 March 2025. */
const at = (day: string, time = '09:00') => new Date(`${day}T${time}:00`);

/** Wednesday, 12 March 2025: a hard workout the evening before, four hard weeks, and a programme to switch to. */
const WEDNESDAY: DailySuggestionInput = {
  now: at('2025-03-12'),
  mode: 'ask',
  decisions: [],
  trainingDays: ['mon', 'wed', 'fri'],
  nextWorkoutName: 'Upper A',
  trainedToday: false,
  lastCompleted: {
    completedAt: at('2025-03-11', '19:00').toISOString(),
    workoutName: 'Lower B',
    avgRpe: 8.5,
  },
  readiness: { band: 'moderate', score: 62 },
  recommendation: {
    id: 'r1',
    status: 'active',
    kind: 'switch_program',
    suggestedProgramName: 'Steady Strength',
    rationale: 'Add 2.5 kg next week. Then rest.',
  },
  lighterRoutineLabel: () => 'Mobility · 8 min',
  lightWeek: {
    enabled: true,
    sessions: ['2025-02-10', '2025-02-17', '2025-02-24', '2025-03-03'].flatMap((monday): RatedSession[] => [
      { completedAt: at(monday, '00:00').toISOString(), feel: 'easy' },
      { completedAt: at(monday, '18:00').toISOString(), feel: 'hard' },
    ]),
  },
};

const said = (
  outcome: SuggestionDecision['outcome'],
  key: string,
  date: string,
): Pick<DailySuggestionInput, 'decisions'> => ({
  decisions: [{ key, kind: key.split(':')[0] as SuggestionDecision['kind'], date, outcome }],
});

const offered = (change: Partial<DailySuggestionInput> = {}) =>
  computeDailySuggestions({ ...WEDNESDAY, ...change });
const keys = (change?: Partial<DailySuggestionInput>) => offered(change).map(({ key }) => key);

const DAY = 'lighter_day:2025-03-12';
const WEEK = 'light_week:2025-03-17';
const SWITCH = 'switch_program:r1';

test('an idea says what it is, why, and that the plan stays', () => {
  expect(offered()).toEqual([
    {
      key: DAY,
      kind: 'lighter_day',
      title: 'Go lighter today',
      why: 'You logged an average effort of RPE 8.5 on Tue (Lower B).',
      details: [
        { label: 'Instead of', value: 'Upper A' },
        { label: 'Try', value: 'Mobility · 8 min' },
        { label: 'Your plan', value: 'Unchanged' },
      ],
    },
    {
      key: WEEK,
      kind: 'light_week',
      title: 'Lighter week from Mon 17 Mar',
      why: 'You rated at least one workout Hard in each of the last 4 weeks.',
      details: [
        { label: 'Week', value: 'Mon 17 Mar – Sun 23 Mar' },
        { label: 'Try', value: 'Lighter weights or fewer sets' },
        { label: 'Your plan', value: 'Unchanged' },
      ],
    },
  ]);
  expect(offered({ trainedToday: true })[1]).toEqual({
    key: SWITCH,
    kind: 'switch_program',
    title: 'Switch to Steady Strength',
    why: 'Add 2.5 kg next week.',
    details: [{ label: 'New program', value: 'Steady Strength' }],
    recommendationId: 'r1',
  });
});

const { lastCompleted, recommendation, lightWeek } = WEDNESDAY;
const effort = (completedAt: Date, avgRpe: number | null): Partial<DailySuggestionInput> => ({
  lastCompleted: { completedAt: completedAt.toISOString(), workoutName: 'Lower B', avgRpe },
});

test.each<[string, Partial<DailySuggestionInput>, string[]]>([
  ['never wanted', { mode: 'off' }, []],
  ['wanted on Sundays', { mode: 'weekly' }, []],
  ['on a Sunday', { mode: 'weekly', now: at('2025-03-16'), trainingDays: [] }, [WEEK, SWITCH]],
  ['no day of training', { trainingDays: ['thu'] }, [WEEK, SWITCH]],
  ['any day of training', { trainingDays: [] }, [DAY, WEEK]],
  ['nothing left to train', { nextWorkoutName: null, readiness: { band: 'rest' } }, [WEEK, SWITCH]],
  ['a hard workout 48 hours ago', effort(at('2025-03-10'), 8), [DAY, WEEK]],
  ['a minute earlier', effort(at('2025-03-10', '08:59'), 8), [WEEK, SWITCH]],
  ['not quite hard', effort(at('2025-03-11'), 7.9), [WEEK, SWITCH]],
  ['no effort noted', effort(at('2025-03-11'), null), [WEEK, SWITCH]],
  ['a low score that is no rest', { lastCompleted: null, readiness: { score: 5 } }, [WEEK, SWITCH]],
  ['a day skipped this week', said('skipped', 'lighter_day:2025-03-10', '2025-03-10'), [WEEK, SWITCH]],
  ['a day skipped on Sunday', said('skipped', 'lighter_day:2025-03-09', '2025-03-09'), [DAY, WEEK]],
  ['a day used yesterday', said('used', 'lighter_day:2025-03-11', '2025-03-11'), [DAY, WEEK]],
  ['a day used today', said('used', DAY, '2025-03-12'), [WEEK, SWITCH]],
  ['a switch answered today', { trainedToday: true, ...said('used', SWITCH, '2025-03-12') }, [WEEK]],
  ['an answered switch', { recommendation: { ...recommendation!, status: 'declined' } }, [DAY, WEEK]],
  ['a week answered 28 days ago', said('used', 'light_week:2025-02-17', '2025-02-12'), [DAY, SWITCH]],
  ['a week answered 29 days ago', said('skipped', 'light_week:2025-02-17', '2025-02-11'), [DAY, WEEK]],
  ['lighter weeks unwanted', { lightWeek: { ...lightWeek, enabled: false } }, [DAY, SWITCH]],
  [
    'one workout in a week',
    { lightWeek: { ...lightWeek, sessions: lightWeek.sessions.slice(1) } },
    [DAY, SWITCH],
  ],
  [
    'no hard one in a week',
    { lightWeek: { ...lightWeek, sessions: lightWeek.sessions.with(1, lightWeek.sessions[0]!) } },
    [DAY, SWITCH],
  ],
])('%s', (_, change, expected) => expect(keys(change)).toEqual(expected));

test('a skip holds until the week ends, also over New Year, and a lighter week begins on a Monday', () => {
  const tired = { readiness: { band: 'rest' }, trainingDays: [], recommendation: null } as const;
  const skipped = said('skipped', 'lighter_day:2025-12-29', '2025-12-29');
  expect(keys({ ...tired, ...skipped, now: at('2026-01-04') })).toEqual([]);
  expect(keys({ ...tired, ...skipped, now: at('2026-01-05') })).toEqual(['lighter_day:2026-01-05']);
  expect(keys({ now: at('2025-03-10'), lastCompleted })).toContain('light_week:2025-03-10');
});

test.each([
  [{ band: 'rest', score: 31 }, 'Your recovery score is 31 today.'],
  [{ band: 'rest', score: null }, 'Your recovery looks low today.'],
] as const)('without a hard workout, recovery is the reason: %o', (readiness, why) =>
  expect(offered({ lastCompleted: null, readiness })[0]?.why).toBe(why),
);

test.each([
  ['No end', 'No end'],
  [' Two lines\nin one. ', 'Two lines\nin one.'],
  [`${'a'.repeat(159)}. More.`, `${'a'.repeat(159)}.`],
  [`${'a'.repeat(160)}. More.`, `${'a'.repeat(157)}…`],
])('a programme gives the first sentence of its reason: %j', (rationale, why) =>
  expect(offered({ trainedToday: true, recommendation: { ...recommendation!, rationale } })[1]?.why).toBe(
    why,
  ),
);

test('an accepted lighter week runs for its seven days', () => {
  const decisions: SuggestionDecision[] = [
    { key: 'light_week:soon', kind: 'light_week', date: '2025-03-12', outcome: 'used' },
    { key: 'light_week:2025-03-10', kind: 'light_week', date: '2025-03-10', outcome: 'skipped' },
    { key: WEEK, kind: 'light_week', date: '2025-03-12', outcome: 'used' },
  ];
  const running = { start: '2025-03-17', end: '2025-03-23' };
  const on = (day: string, time: string) => activeLightWeek(decisions, at(day, time));
  expect(on('2025-03-16', '23:59')).toBeNull();
  expect(on('2025-03-17', '00:00')).toEqual(running);
  expect(on('2025-03-23', '23:59')).toEqual(running);
  expect(on('2025-03-24', '00:00')).toBeNull();
});

test('answers are kept for 90 days, and the newest 200 of them', () => {
  const decision = (date: string, key = date): SuggestionDecision => ({
    key,
    kind: 'lighter_day',
    date,
    outcome: 'used',
  });
  const now = at('2025-03-12');
  expect(pruneDecisions([decision('2024-12-11'), decision('2024-12-12')], now)).toEqual([
    decision('2024-12-12'),
  ]);
  const many = Array.from({ length: 201 }, (_, index) => decision('2025-03-12', `${index}`));
  expect(pruneDecisions(many, now)).toEqual(many.slice(1));
});

test('the average effort leaves out warm-ups and what nobody rated', () => {
  const set = (rpe: number | null, isWarmup = false) => ({ rpe, isWarmup });
  expect(averageRpe([set(2, true), set(null), set(8), set(8), set(9)])).toBe(8.3);
  expect(averageRpe([set(2, true), set(null)])).toBeNull();
});
