import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import { programById } from '../../content/programCatalogue';
import { plannedWeek, programWeek, spreadDays } from './planWeek';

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
    const planned = plannedWeek(programById.get(`prog-quvera-${program}`)!, days, week)!;
    assert.equal(planned.length, 7);
    const training = planned.filter(({ kind }) => kind === 'workout');
    assert.equal(training.map(({ weekday, name }) => `${weekday} ${name}`).join(', '), workouts);
  }
});

test('numbered days carry no weekday, and a programme without days has no week', () => {
  const numbered = plannedWeek(programById.get('prog-quvera-athletic-performance')!, null, 1)!;
  assert.deepEqual(
    numbered.map(({ weekday, kind }) => weekday ?? kind),
    ['workout', 'workout', 'rest', 'workout', 'workout', 'rest', 'rest'],
  );
  assert.equal(plannedWeek(programById.get('prog-quvera-calm-mobile')!, null, 1), null);
});
