import type { NextWorkout, WeekPlan } from '../../../api/training/plans';
import type { MyProgramEntry, Program, ProgramProgress } from '../../../api/training/programs';
import { measuresIn, resolveUnits } from '../../../lib/measures/measures';
import { percentDone, placeInProgram } from './followedProgram';
import { summaryRows, weightLost } from './programSummary';
import { programWeek } from './programWeek';
import { weeklyInsight } from './weeklyInsight';

const progress = (rest: Partial<ProgramProgress> = {}): ProgramProgress => ({
  program: { name: 'Strength', durationWeeks: 12 },
  status: 'active',
  weekNumber: 2,
  startedAt: '2026-03-02T05:00:00.000Z',
  totalWorkouts: 48,
  completedWorkouts: 4,
  plannedPerWeek: 4,
  completedSessionsThisWeek: 1,
  ...rest,
});

test.each([
  [7, 9, 78],
  [3, 0, 0],
  [1, 200, 1],
])('%i of %i workouts are %i percent', (completedWorkouts, totalWorkouts, percent) =>
  expect(percentDone({ completedWorkouts, totalWorkouts })).toBe(percent),
);

test.each<[string, Partial<MyProgramEntry>]>([
  ['Week 3 of 12', { weekNumber: 3 }],
  ['Not started yet', { weekNumber: 0 }],
  ['Completed', { status: 'completed', startedAt: null }],
  ['Mar 2025', { status: 'completed', startedAt: '2025-03-09T09:00:00Z' }],
  [
    'Jan - Mar 2025',
    { status: 'completed', startedAt: '2025-01-09T09:00:00Z', lastCompletedAt: '2025-03-01T15:00:00Z' },
  ],
  // Where the phone is, the year hasn't begun.
  [
    'Dec 2024 - Feb 2025',
    { status: 'completed', startedAt: '2025-01-01T03:00:00Z', lastCompletedAt: '2025-02-09T09:00:00Z' },
  ],
])('a card says "%s"', (text, entry) =>
  expect(
    placeInProgram({
      program: { id: 'p', name: 'Strength', durationWeeks: 12 },
      status: 'active',
      totalWorkouts: 48,
      completedWorkouts: 4,
      ...entry,
    }),
  ).toBe(text),
);

describe("the week's insight", () => {
  // Of the second week, which began on the 9th.
  const dayFive = new Date('2026-03-13T05:00:00.001Z');
  const dayFour = new Date('2026-03-13T05:00:00.000Z');
  const meals = (logged: number, elapsed: number) => ({ nutritionLoggedDays: { logged, elapsed } });

  test.each<[string, RegExp | null, Partial<ProgramProgress>, Date]>([
    [
      'all done, and more',
      /completed all 4.*\(5\)/,
      { completedSessionsThisWeek: 5, ...meals(0, 6) },
      dayFive,
    ],
    ['one of four on day 5', /1 of 4.*day 5 of 7/, meals(0, 4), dayFive],
    ['one of four on day 4', null, {}, dayFour],
    ['half of them on day 5', null, { completedSessionsThisWeek: 2 }, dayFive],
    ['meals on one of three days', /1 of 3 days/, meals(1, 3), dayFour],
    ['meals on two of four days', null, meals(2, 4), dayFour],
    ['meals on none of two days', null, meals(0, 2), dayFour],
    ['a programme without a week', null, { weekNumber: 0, completedSessionsThisWeek: 9 }, dayFive],
    ['a week without workouts', null, { plannedPerWeek: 0, ...meals(0, 6) }, dayFive],
    ['a start that nobody knows', null, { startedAt: null }, dayFive],
  ])('%s', (_, words, fields, now) => {
    const insight = weeklyInsight(progress(fields), now);
    if (words) expect(`${insight?.text} ${insight?.why}`).toMatch(words);
    else expect(insight).toBeNull();
  });
});

describe('the summary of a finished programme', () => {
  const metric = measuresIn(resolveUnits(null, 'metric'));
  const imperial = measuresIn(resolveUnits(null, 'imperial'));
  const written = (fields: Partial<ProgramProgress>, units = metric) =>
    summaryRows(progress({ totalSetsLogged: 90, completedWorkouts: 40, ...fields }), units).map(
      ({ label, value, change }) =>
        [label, value, change?.text, change?.isGood].filter((part) => part !== undefined).join('|'),
    );
  const workouts = 'Workouts|40 finished · 90 sets logged';

  test.each<[Partial<ProgramProgress>, typeof metric, string[]]>([
    [{}, metric, []],
    [
      { weight: { startKg: 82.3, currentKg: 79.8 } },
      metric,
      ['Weight Loss|Starting 82.3kg → Current 79.8kg|-2.5kg|true'],
    ],
    [
      { weight: { startKg: 82.3, currentKg: 79.8 } },
      imperial,
      ['Weight Loss|Starting 181.4lb → Current 175.9lb|-5.5lb|true'],
    ],
    [
      { weight: { startKg: 81.65, currentKg: 77.11 } },
      imperial,
      ['Weight Loss|Starting 180lb → Current 170lb|-10lb|true'],
    ],
    [
      { weight: { startKg: 70, currentKg: 70 } },
      metric,
      ['Weight Change|Starting 70kg → Current 70kg|0kg|true'],
    ],
    [
      { weight: { startKg: 70, currentKg: 71 }, bodyFat: { startPercent: 24, currentPercent: 22.5 } },
      metric,
      ['Weight Change|Starting 70kg → Current 71kg|+1kg|false', 'Body Fat|24% → 22.5%|-1.5%|true'],
    ],
    [{ adherencePercent: 0 }, metric, ['Average Program Adherence|Total 12-Week Compliance|0%|false']],
  ])('%j', (fields, units, rows) => expect(written(fields, units)).toEqual([...rows, workouts]));

  test('only lost weight is a milestone', () => {
    const lost = (startKg: number, currentKg: number) =>
      weightLost(progress({ weight: { startKg, currentKg } }), metric);
    expect([lost(82.3, 79.8), lost(70, 70), lost(70, 71), weightLost(progress(), metric)]).toEqual([
      2.5,
      null,
      null,
      null,
    ]);
  });
});

test("the plan's own week stands for the programme that it follows, else the schedule's first, and none without its answer", () => {
  const week = { weekNumber: 5 } as WeekPlan;
  const program = {
    id: 'a',
    durationWeeks: 8,
    schedule: [{ kind: 'rest', name: 'Rest' }],
    workouts: [],
  } as unknown as Program;
  const following = (programId: string) => ({ plan: { programId }, week }) as NextWorkout;
  expect(programWeek(program, following('a'))).toBe(week);
  expect(programWeek(program, following('b'))).toMatchObject({ weekNumber: 1, totalWeeks: 8 });
  expect(programWeek(program, undefined)).toBeNull();
  expect(programWeek({ ...program, schedule: [] }, following('a'))).toBeNull();
});
