import type { WorkoutSession } from '../api/training/workoutSessions';
import { buildTodayWidgetSnapshot, type SnapshotInputs, snapshotKey } from './snapshot';
import { todayWidgetView } from './todayWidgetView';

const now = new Date('2026-05-05T09:00:00');
const session = (workoutName: string) => ({ workoutName }) as WorkoutSession;
const RESTS = { scheduleRestDay: true } as SnapshotInputs['training'];
const COACH_RESTS = { coachRestDay: { name: 'Rest' } } as SnapshotInputs['training'];
const TRAINS = { scheduleRestDay: false } as SnapshotInputs['training'];

const inputs: SnapshotInputs = {
  now,
  training: TRAINS,
  nextWorkoutName: 'Legs',
  programComplete: false,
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
  [
    {
      training: { ...RESTS, sessionInProgressToday: session('Push'), sessionCompletedToday: session('Pull') },
    },
    'Push · in progress',
  ],
  [{ training: { ...RESTS, sessionCompletedToday: session('Pull') } }, 'Done: Pull'],
  [
    { training: { ...TRAINS, sessionInProgressToday: session(''), sessionCompletedToday: session('') } },
    'Legs · 7:15 am',
  ],
  [{ training: RESTS }, 'Rest day'],
  [{ training: COACH_RESTS }, 'Rest day'],
  [{}, 'Legs · 7:15 am'],
  [{ workoutTime: null }, 'Legs'],
  [{ nextWorkoutName: null, programComplete: true }, 'Program finished · pick the next one'],
  [{ nextWorkoutName: '' }, 'No workout planned'],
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
