import type { NextWorkout, WeekPlan, WeekPlanDay } from '../api/training/plans';
import type { WorkoutSession } from '../api/training/workoutSessions';
import { buildTodayWidgetSnapshot, type SnapshotInputs, snapshotKey } from './snapshot';
import { todayWidgetView } from './todayWidgetView';

const now = new Date('2026-05-05T09:00:00');
const session = (workoutName: string) => ({ workoutName }) as WorkoutSession;
const legs = { id: 'w1', name: 'Legs', durationMinutes: 45, intensity: 'beginner' } as const;
const LEGS = { form: 'workout', workout: legs, plan: {} as NextWorkout['plan'] } as const;

const inputs: SnapshotInputs = {
  now,
  workout: LEGS,
  workoutTime: '7:15 am',
  waterGlasses: 3,
  waterGoalGlasses: 8,
  waterUnit: 'ml',
  proteinLeftG: 74.6,
  proteinTargetG: 120,
};
const shown = (change: Partial<SnapshotInputs>, at = now, note?: string) => {
  const { rows, ...others } = todayWidgetView(buildTodayWidgetSnapshot({ ...inputs, ...change }), at, note);
  return [...rows.map(({ value }) => value), others.quickAdd, others.note];
};

test.each<[Partial<SnapshotInputs>, string]>([
  [{ workout: { form: 'continue', session: session('Push') } }, 'Push · in progress'],
  [{ workout: { form: 'completed', session: session('Pull') } }, 'Done: Pull'],
  [{ workout: { form: 'dayOff', workout: legs } }, 'Rest day'],
  [{ workout: { form: 'coachRest', day: {} as WeekPlanDay } }, 'Rest day'],
  [{}, 'Legs · 7:15 am'],
  [{ workoutTime: null }, 'Legs'],
  [
    { workout: { form: 'programmeComplete', programName: 'Strength' } },
    'Program finished · pick the next one',
  ],
  [{ workout: { form: 'weekDone', week: {} as WeekPlan } }, 'No workout planned'],
  [{ workout: null }, 'No workout planned'],
])('%j reads "%s"', (change, workout) => {
  expect(shown(change)[0]).toBe(workout);
});

test.each<[Partial<SnapshotInputs>, (string | undefined)[]]>([
  [{}, ['0.75 / 2 L', '75 g left of 120 g', '+250 ml']],
  [{ waterGlasses: 10, proteinLeftG: -4 }, ['2.5 / 2 L', 'Goal reached · 120 g', '+250 ml']],
  [{ waterUnit: 'oz', proteinTargetG: 0, proteinLeftG: 0 }, ['25 / 68 oz', 'Goal reached · 0 g', '+8 oz']],
])('%j reads %j', (change, expected) => {
  expect(shown(change).slice(1, 4)).toEqual(expected);
});

test('another day shows none of its figures, and no button', () => {
  const tomorrow = new Date('2026-05-06T00:01:00');
  const other = ["Open Quvera for today's plan", '— / 2 L', '—', undefined];
  expect(shown({}, tomorrow)).toEqual([...other, 'Open Quvera to update']);
  expect(shown({}, tomorrow, 'A note')).toEqual([...other, 'A note']);
  expect(shown({ waterUnit: 'oz' }, tomorrow)[1]).toBe('— / 68 oz');
  expect(todayWidgetView(null, now).rows.map(({ value }) => value)).toEqual([
    'Open Quvera to see today',
    '—',
    '—',
  ]);
});

test('what only was built later looks the same, but not on another day', () => {
  const key = (at: string) => snapshotKey(buildTodayWidgetSnapshot({ ...inputs, now: new Date(at) }));
  expect(key('2026-05-05T09:00:00')).toBe(key('2026-05-05T23:59:00'));
  expect(key('2026-05-05T09:00:00')).not.toBe(key('2026-05-06T00:00:00'));
});
