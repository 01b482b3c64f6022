import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addDays } from '../../../src/lib/dates/calendarDates';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import { programById } from '../../content/programCatalogue';
import type { CatalogueProgram } from '../../content/programs/program';
import { loadWeek, plannedWeek, programWeek, spreadDays } from './planWeek';
import { programCourse } from './programCourse';

test('workouts lie on the preferred days, as far apart as possible', () => {
  const cases: [count: number, preferred: Weekday[], days: string][] = [
    [3, [], 'mon wed fri'],
    [3, ['sun', 'tue', 'thu'], 'tue thu sun'],
    [2, ['mon', 'tue', 'wed', 'thu'], 'mon thu'],
    [3, ['sat', 'sun'], 'wed sat sun'],
    [1, ['fri'], 'fri'],
    [7, ['mon'], 'mon tue wed thu fri sat sun'],
  ];
  for (const [count, preferred, days] of cases) assert.equal(spreadDays(count, preferred).join(' '), days);
});

test('a programme week has seven days, and the last one lasts', () => {
  const weeks = ['2026-03-02', '2026-03-08', '2026-03-09', '2026-05-24', '2027-01-01'];
  assert.deepEqual(
    weeks.map((today) => programWeek('2026-03-02', today, 12)),
    [1, 1, 2, 12, 12],
  );
});

test('after a long break a programme begins as carefully as at its start, but for its lighter weeks', () => {
  const [strength, basics] = ['muscle-strength', 'strength-basics'].map(
    (id) => programById.get(`prog-quvera-${id}`)!,
  );
  const everyWeek = (weeks: number) =>
    Array.from({ length: weeks }, (_, index) => addDays('2026-03-02', 7 * index));
  const cases: [what: string, program: CatalogueProgram, trainedOn: string[], today: string, week: number][] =
    [
      ['regular', strength!, everyWeek(9), '2026-04-27', 9],
      ['two weeks between two workouts', strength!, everyWeek(7), '2026-04-27', 9],
      ['three weeks', strength!, everyWeek(6), '2026-04-27', 1],
      ['three weeks, and two since', strength!, [...everyWeek(6), '2026-04-27'], '2026-05-11', 3],
      ['five weeks, up to a lighter one', strength!, everyWeek(3), '2026-04-20', 8],
      ['the fourth week since', strength!, ['2026-04-20', '2026-05-04'], '2026-05-11', 3],
      ['five months', basics!, everyWeek(6), '2026-09-07', 1],
      ['never trained', basics!, [], '2026-04-13', 1],
    ];
  for (const [what, program, trainedOn, today, week] of cases) {
    assert.equal(loadWeek(program, '2026-03-02', trainedOn.toReversed(), today).week, week, what);
  }
});

test('on few days a member takes turns through all workouts but the optional ones', () => {
  const cases: [program: string, days: Weekday[], week: number, workouts: string][] = [
    ['strength-basics', ['tue', 'sat'], 1, 'tue Squat and Push, sat Hinge and Press'],
    ['strength-basics', ['tue', 'sat'], 2, 'tue Lunge, Pull and Arms, sat Squat and Push'],
    [
      'endurance',
      ['tue', 'thu', 'sun'],
      2,
      'tue Intervals, thu Strength for the Long Way, sun Long and Easy',
    ],
    [
      'endurance',
      ['tue', 'thu', 'sat', 'sun'],
      2,
      'tue Intervals, thu Strength for the Long Way, sat Long and Easy, sun Loose Legs',
    ],
  ];
  for (const [program, days, week, workouts] of cases) {
    const planned = plannedWeek(programById.get(`prog-quvera-${program}`)!, days, (week - 1) * days.length)!;
    assert.equal(planned.length, 7);
    const training = planned.filter(({ kind }) => kind === 'workout');
    assert.equal(training.map(({ weekday, name }) => `${weekday} ${name}`).join(', '), workouts);
  }
});

test('other training days hold from their week on, and the turns go on where they were', () => {
  const laterDays = [
    { fromWeek: 2, trainingDays: ['tue', 'thu', 'sat'] as Weekday[] },
    { fromWeek: 4, trainingDays: ['sun'] as Weekday[] },
  ];
  const program = programById.get('prog-quvera-strength-basics')!;
  const following = { startedOn: '2026-03-02', trainingDays: ['mon', 'fri'] as Weekday[], laterDays };
  const daysOn = (today: string) =>
    programCourse(program, following, today, [])
      .days.filter(({ kind }) => kind === 'workout')
      .map(
        ({ weekday, workoutId }) => `${weekday} ${program.workouts.findIndex(({ id }) => id === workoutId)}`,
      )
      .join();
  assert.deepEqual(['2026-03-02', '2026-03-09', '2026-03-16', '2026-03-23', '2026-03-30'].map(daysOn), [
    'mon 0,fri 1',
    'tue 0,thu 1,sat 2',
    'tue 0,thu 1,sat 2',
    'sun 2',
    'sun 0',
  ]);
});

test('numbered days carry no weekday, and a programme without days has no week', () => {
  const numbered = plannedWeek(programById.get('prog-quvera-athletic-performance')!, null)!;
  assert.deepEqual(
    numbered.map(({ weekday, kind }) => weekday ?? kind),
    ['workout', 'workout', 'rest', 'workout', 'workout', 'rest', 'rest'],
  );
  assert.equal(plannedWeek(programById.get('prog-quvera-calm-mobile')!, null), null);
});
