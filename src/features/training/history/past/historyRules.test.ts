import type { Activity } from '../../../../api/activity/activities';
import type { WorkoutSession } from '../../../../api/training/workoutSessions';
import { localDateString } from '../../../../lib/dates/localDate';
import type { Weekday } from '../../../../lib/dates/weekdays';
import { filterHistory, historyItems, metaLine, toggleCompareSelection } from './historyItems';
import { monthStats } from './historyMonth';

const sessionOn = (startedAt: Date, fields: Partial<WorkoutSession> = {}): WorkoutSession => ({
  id: startedAt.toISOString(),
  workoutId: 'w1',
  workoutName: 'Legs',
  programName: null,
  status: 'completed',
  startedAt: startedAt.toISOString(),
  currentExerciseIndex: 0,
  durationMinutes: 45,
  totalSets: 1,
  totalVolumeKg: 1200,
  feel: null,
  setLogs: [],
  ...fields,
});
const runOn = (startedAt: Date): Activity => ({
  id: 'r1',
  kind: 'run',
  startedAt: startedAt.toISOString(),
  startedOn: localDateString(startedAt),
  durationSeconds: 1530,
  distanceMeters: 5004,
  hasRoute: false,
  source: 'tracked',
});
/** In June 2026, which begins on a Monday, where the phone is. */
const june = (day: number, hour = 18, minute = 0) => new Date(2026, 5, day, hour, minute);

test('sessions and runs stand in one list, newest first, each in its own words', () => {
  const items = historyItems(
    [
      sessionOn(june(2), { status: 'in_progress', durationMinutes: null }),
      sessionOn(june(1, 23, 59), { totalSets: 20 }),
    ],
    [runOn(june(1))],
  );
  expect(items.map((item) => `${item.title}: ${metaLine(item, 'lb', '2026-06-02')}`)).toEqual([
    'Legs: Today · 1 set · 2,646 lb',
    'Legs: Yesterday · 45 min · 20 sets · 2,646 lb',
    'Outdoor Run: Yesterday · 26 min · 5.00 km',
  ]);
  expect(metaLine(items[1]!, 'kg', '2026-06-20')).toMatch(/^Jun 1 · /);
  // Whoever comes back after a year would take it for the day before yesterday.
  expect(metaLine(items[1]!, 'kg', '2027-06-03')).toMatch(/^Jun 1, 2026 · /);
});

test('a workout stays on its day when the member has flown on', () => {
  const early = sessionOn(june(1, 0, 30), { startedOn: '2026-06-02' });
  const [item] = historyItems([early]);
  expect(metaLine(item!, 'kg', '2026-06-03')).toMatch(/^Yesterday · /);
  expect(metaLine(item!, 'kg', '2026-06-20')).toMatch(/^Jun 2 · /);
  expect([...monthStats([item!], '2026-06', [], '2026-06-20').activeDays]).toEqual([2]);
});

test('the list is narrowed by name, kind and day, whatever month is shown', () => {
  const items = historyItems(
    [sessionOn(june(3), { workoutName: 'Upper Body' }), sessionOn(new Date(2025, 0, 5))],
    [runOn(june(3, 7))],
  );
  const titles = (filter: Partial<Parameters<typeof filterHistory>[1]>) =>
    filterHistory(items, { category: 'all', search: '', date: null, ...filter }).map(({ title }) => title);
  expect(titles({})).toEqual(['Upper Body', 'Outdoor Run', 'Legs']);
  expect(titles({ search: '  LEG ' })).toEqual(['Legs']);
  expect(titles({ category: 'cardio' })).toEqual(['Outdoor Run']);
  expect(titles({ category: 'yoga' })).toEqual([]);
  expect(titles({ date: '2026-06-03' })).toEqual(['Upper Body', 'Outdoor Run']);
});

type Consistency = [
  name: string,
  workouts: number,
  trainingDays: Weekday[],
  month: string,
  expected: number | null,
];

test.each<Consistency>([
  ['the training days so far count', 3, ['mon', 'wed', 'fri'], '2026-06', 60],
  ['four of five', 4, ['mon', 'wed', 'fri'], '2026-06', 80],
  ['never more than all', 7, ['mon', 'wed', 'fri'], '2026-06', 100],
  ['none without training days', 3, [], '2026-06', null],
  ['a month that is over counts whole', 0, ['mon'], '2026-05', 0],
  ['so does one to come', 0, ['mon'], '2026-07', 0],
])('consistency: %s', (_, workouts, trainingDays, month, expected) => {
  const items = historyItems(Array.from({ length: workouts }, (__, day) => sessionOn(june(day + 1))));
  expect(monthStats(items, month, trainingDays, '2026-06-10').consistency).toBe(expected);
});

test('before the first training day of a month there is no consistency yet', () => {
  expect(monthStats([], '2026-06', ['sun'], '2026-06-06').consistency).toBeNull();
});

test('the days before the member joined were not missed', () => {
  const consistency = (month: string) =>
    monthStats(historyItems([sessionOn(june(10))]), month, ['mon', 'wed'], '2026-06-10', '2026-06-10')
      .consistency;
  expect(['2026-05', '2026-06'].map(consistency)).toEqual([null, 100]);
});

test('a month counts what was finished in it, and runs without their weight', () => {
  const items = historyItems(
    [sessionOn(june(30, 23, 59)), sessionOn(june(31, 0, 1)), sessionOn(june(9), { status: 'abandoned' })],
    [runOn(june(30, 6))],
  );
  const { workouts, volumeKg, activeDays, hasStrength } = monthStats(items, '2026-06', [], '2026-07-02');
  expect([workouts, volumeKg, [...activeDays], hasStrength]).toEqual([2, 1200, [30], true]);
  expect(monthStats(historyItems([], [runOn(june(1))]), '2026-06', [], '2026-06-02').hasStrength).toBe(false);
});

test('a third choice takes the place of the earliest, and a second press takes one back', () => {
  const selected = ['A', 'B', 'C'].reduce(toggleCompareSelection, [] as string[]);
  expect(selected).toEqual(['B', 'C']);
  expect(toggleCompareSelection(selected, 'B')).toEqual(['C']);
});
