import type { ProgramScheduleDay } from '../../../api/training/programs';
import { weekFromSchedule } from './weekFromSchedule';

const WEDNESDAY = new Date(2026, 2, 4, 23, 59);
const workout = (id: string, order: number, weekday?: 'mon' | 'thu') => ({
  id,
  order,
  weekday,
  durationMinutes: 40,
});
const day = (kind: ProgramScheduleDay['kind'], rest: Partial<ProgramScheduleDay> = {}) => ({
  kind,
  name: '',
  ...rest,
});

test('workouts find their day by weekday first, then by their place', () => {
  const idsOf = (schedule: ProgramScheduleDay[], workouts: ReturnType<typeof workout>[]) =>
    weekFromSchedule(schedule, workouts, 8, WEDNESDAY).days.map(({ workoutId }) => workoutId);

  const split = [day('workout', { weekday: 'mon' }), day('workout', { weekday: 'thu' })];
  expect(idsOf(split, [workout('a', 1, 'thu'), workout('b', 2, 'mon')])).toEqual(['b', 'a']);

  const numbered = [day('workout'), day('rest'), day('workout', { workoutOrder: 0 }), day('workout')];
  expect(idsOf(numbered, [workout('b', 2), workout('a', 1)])).toEqual(['a', null, 'a', null]);
});

test.each<[string, ProgramScheduleDay[], object]>([
  ['without weekdays', [day('workout'), day('rest')], { byWeekday: false, todayIsRest: false }],
  ['without a Wednesday', [day('workout', { weekday: 'mon' })], { byWeekday: true, todayIsRest: true }],
  ['with rest on it', [day('rest', { weekday: 'wed' })], { todayIsRest: true }],
  ['with a workout on it', [day('workout', { weekday: 'wed' })], { todayIsRest: false }],
])('a Wednesday in a week %s', (_, schedule, flags) =>
  expect(weekFromSchedule(schedule, [], 8, WEDNESDAY)).toMatchObject({ today: 'wed', ...flags }),
);

test('the week begins on Monday', () => {
  const schedule = (['sun', 'mon', 'wed'] as const).map((weekday) => day('rest', { weekday }));
  const { days } = weekFromSchedule(schedule, [], 8, WEDNESDAY);
  expect(days.map(({ weekday, isToday }) => [weekday, isToday])).toEqual([
    ['mon', false],
    ['wed', true],
    ['sun', false],
  ]);
});
