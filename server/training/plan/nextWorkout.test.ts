import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { WorkoutDetail } from '../../../src/api/training/workouts';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import { programById } from '../../content/programCatalogue';
import { nextWorkout } from './nextWorkout';
import { programCourse } from './programCourse';

const program = (name: string) => programById.get(`prog-quvera-${name}`)!;
const next = (
  name: string,
  plan: { startedOn: string; trainingDays: Weekday[] | null },
  today: string,
  completed: string[],
  date = today,
) => {
  const completions = completed.map((workoutId) => ({ workoutId, date, completedAt: date }));
  const course = programCourse(program(name), plan, today, completions);
  return nextWorkout(program(name), course, today, (id) => {
    const { intensity } = program(name).workouts.find((workout) => workout.id === id)!;
    return { id, name: id, durationMinutes: 40, intensity } as WorkoutDetail;
  });
};

// Started on a Wednesday, so that a Monday stands at the end of each of its weeks.
const WEDNESDAY = { startedOn: '2026-03-04', trainingDays: ['mon', 'wed', 'fri'] as Weekday[] };
const [ON_MONDAY, ON_WEDNESDAY, ON_FRIDAY] = program('active-50').workouts.map(({ id }) => id) as [
  string,
  string,
  string,
];

test("today's workout comes first, then the earliest that is still to do in the programme's own week", () => {
  const cases: [today: string, completed: string[], workout: string | null, flags: string][] = [
    ['2026-03-04', [], ON_WEDNESDAY, 'wed'],
    ['2026-03-05', [], ON_WEDNESDAY, 'thu rest'],
    ['2026-03-06', [], ON_FRIDAY, 'fri'],
    ['2026-03-06', [ON_FRIDAY], ON_WEDNESDAY, 'fri done'],
    ['2026-03-07', [ON_WEDNESDAY, ON_FRIDAY], ON_MONDAY, 'sat rest'],
    ['2026-03-09', [ON_MONDAY, ON_WEDNESDAY, ON_FRIDAY], null, 'mon done'],
  ];
  for (const [today, completed, id, flags] of cases) {
    const { workout, week, programComplete } = next('active-50', WEDNESDAY, today, completed);
    assert.equal(workout?.id ?? null, id, today);
    const { todayIsRest, todayDone } = week!;
    const shown = [week!.today, todayIsRest && 'rest', todayDone && 'done'].filter(Boolean).join(' ');
    assert.equal(shown, flags);
    assert.deepEqual([week!.weekNumber, week!.finished, programComplete], [1, false, false]);
    assert.equal(week!.days.map(({ weekday }) => weekday).join(), 'wed,thu,fri,sat,sun,mon,tue');
    assert.deepEqual(
      week!.days.filter(({ isToday }) => isToday).map(({ weekday }) => weekday),
      [week!.today],
    );
  }
});

test('a programme is complete once the workouts of its last week are done, which never ends', () => {
  const all = [ON_MONDAY, ON_WEDNESDAY, ON_FRIDAY];
  const cases: [today: string, completed: string[], on: string, week: number, isComplete: boolean][] = [
    ['2026-03-10', all, '2026-03-04', 1, false],
    ['2026-03-11', all, '2026-03-10', 2, false],
    ['2026-05-20', all, '2026-05-19', 12, false],
    ['2026-05-20', all.slice(1), '2026-05-20', 12, false],
    ['2026-05-26', all, '2026-05-20', 12, true],
    ['2026-12-01', all, '2026-11-30', 12, true],
  ];
  for (const [today, completed, on, weekNumber, isComplete] of cases) {
    const { week, workout, programComplete } = next('active-50', WEDNESDAY, today, completed, on);
    assert.deepEqual(
      [week!.weekNumber, week!.finished, programComplete],
      [weekNumber, isComplete, isComplete],
    );
    assert.equal(workout === null, isComplete || weekNumber === 1);
  }
});

test('workouts that take turns follow each other, whichever weekday the programme began on', () => {
  const thursday = { startedOn: '2026-03-05', trainingDays: ['tue', 'fri', 'sun'] as Weekday[] };
  const workouts = program('fat-loss-reset').workouts.map(({ id }) => id);
  const planned = Array.from({ length: 28 }, (_, day) => {
    const date = new Date(Date.parse(thursday.startedOn) + day * 86_400_000).toISOString().slice(0, 10);
    return next('fat-loss-reset', thursday, date, []).week!.days.find(({ isToday }) => isToday)!.workoutId;
  });
  assert.deepEqual(
    planned.filter((id) => id !== null),
    [...workouts, ...workouts, ...workouts],
  );
});

test('numbered days follow each other, and without days every workout is done once', () => {
  const plan = { startedOn: '2026-03-04', trainingDays: null };
  const numbered = program('athletic-performance').workouts.map(({ id }) => id);
  const { workout, week } = next('athletic-performance', plan, '2026-03-05', [numbered[0]!]);
  assert.equal(workout?.id, numbered[1]);
  assert.deepEqual(
    [week!.byWeekday, week!.todayIsRest, week!.days.some(({ isToday }) => isToday)],
    [false, false, false],
  );

  const free = program('calm-mobile').workouts.map(({ id }) => id);
  const second = next('calm-mobile', plan, '2026-03-30', [free[0]!, free[2]!], '2026-03-04');
  assert.deepEqual([second.workout?.id, second.week, second.programComplete], [free[1], null, false]);
  assert.deepEqual(next('calm-mobile', plan, '2026-03-30', free), {
    workout: null,
    week: null,
    programComplete: true,
  });
});
