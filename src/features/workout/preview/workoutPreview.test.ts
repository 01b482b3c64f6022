import type { SetLog } from '../../../api/training/workoutSessions';
import type { WorkoutExercise, WorkoutSection } from '../../../api/training/workouts';
import { translate } from '../../../i18n/translate';
import { readinessFactorLabel } from '../../health/readinessFactors';
import { lastLoadFor } from './lastLoad';
import {
  restSecondsFor,
  roundsText,
  sharedReserve,
  startsOpen,
  targetLine,
  workoutGroups,
} from './workoutPreview';

const row = (id: string, values: Partial<WorkoutExercise> = {}) =>
  ({
    id,
    phase: 'main',
    targetSets: 3,
    targetReps: 10,
    exercise: { id, muscleGroup: 'Legs' },
    ...values,
  }) as WorkoutExercise;
const section = (values: Partial<WorkoutSection> = {}): WorkoutSection => ({
  id: 'a',
  title: 'Finisher',
  format: 'circuit',
  rounds: 3,
  ...values,
});

test('exercises stand in their section, else in their phase, and nothing empty is listed', () => {
  const exercises = [
    row('stretch', { phase: 'cooldown' }),
    row('squat', { sectionId: 'a' }),
    row('press', { sectionId: 'gone' }),
    row('walk', { phase: 'warmup' }),
    row('odd', { phase: 'finish' as 'main' }),
  ];
  const groups = workoutGroups({ sections: [section(), section({ id: 'empty' })], exercises });
  const ids = (rows: WorkoutExercise[]) => rows.map(({ id }) => id);
  expect(groups.sections.map(({ section, rows }) => [section.id, ids(rows)])).toEqual([['a', ['squat']]]);
  expect(groups.phases.map(({ phase, rows }) => [phase, ids(rows)])).toEqual([
    ['warmup', ['walk']],
    ['main', ['press']],
    ['cooldown', ['stretch']],
  ]);
});

test('a warm-up is open only where the coach has a say in it', () => {
  const warmup = (values?: Partial<WorkoutExercise>) =>
    startsOpen({ phase: 'warmup', rows: [row('walk', values)] });
  expect([warmup(), warmup({ setByCoach: true }), startsOpen({ phase: 'main', rows: [] })]).toEqual([
    false,
    true,
    true,
  ]);
});

test('a section tells its rounds, unless its sets are done straight', () => {
  expect(roundsText(section({ restBetweenRoundsSec: 90 }), translate)).toBe(
    '3 rounds · 1:30 rest between rounds',
  );
  expect(roundsText(section({ rounds: 1, restBetweenRoundsSec: 0 }), translate)).toBe('1 round');
  expect(roundsText(section({ format: 'straight' }), translate)).toBe('');
});

test('targets are told in full where they are more than sets and repetitions', () => {
  expect(targetLine(row('squat'), translate)).toBe('3 sets × 10 reps · Legs');
  expect(targetLine(row('squat', { targetRepsMax: 12 }), translate)).toBe('3 × 10–12 reps · Legs');
});

test('what to keep in reserve is said once where it is the same', () => {
  const easy = { targetRir: 3, targetRirMax: 4 };
  const shared = (...rows: WorkoutExercise[]) => sharedReserve(rows, translate);
  expect(shared(row('squat', easy), row('plank'), row('press', easy))).toBe(
    'Stop each set with 3–4 good reps left',
  );
  expect([shared(row('squat', easy), row('press', { targetRir: 2 })), shared(row('plank'))]).toEqual([
    null,
    null,
  ]);
});

test('the rest is that of the plan, else of the exercise, else of the member', () => {
  const rests = [{ exerciseId: 'squat', restSeconds: 120 }];
  const settings = { restTimerSeconds: 75 };
  expect([
    restSecondsFor(row('squat', { restSeconds: 0 }), rests, settings),
    restSecondsFor(row('squat'), rests, settings),
    restSecondsFor(row('press'), rests, settings),
    restSecondsFor(row('press'), undefined, undefined),
  ]).toEqual([0, 120, 75, 60]);
});

describe('the last load', () => {
  const set = (weightKg: number | null, reps: number, values: Partial<SetLog> = {}) =>
    ({ exerciseId: 'squat', weightKg, reps, ...values }) as SetLog;
  const session = (startedAt: string, ...setLogs: SetLog[]) => ({ startedAt, setLogs });

  test.each([
    ['60 kg × 12', [set(60, 10), set(60, 12), set(50, 20)]],
    ['62.3 kg × 8', [set(62.25, 8)]],
    ['12 reps', [set(null, 8), set(0, 12)]],
    ['45 sec', [set(null, 0, { durationSeconds: 30 }), set(null, 0, { durationSeconds: 45 })]],
    ['20 kg × 2 min', [set(20, 0, { durationSeconds: 120 })]],
  ])('%s', (text, sets) => expect(lastLoadFor([session('2026-05-04', ...sets)], 'squat')).toBe(text));

  test('comes from the newest session with a working set', () => {
    const sessions = [
      session('2026-05-01', set(50, 8)),
      session('2026-05-04', set(30, 8, { isWarmup: true })),
      { startedAt: '2026-04-30', completedAt: '2026-05-03', setLogs: [set(55, 8)] },
      { startedAt: '2026-05-05' },
    ];
    expect(lastLoadFor(sessions, 'squat')).toBe('55 kg × 8');
    expect(lastLoadFor(sessions, 'squat', 'lb')).toBe('121.3 lb × 8');
    expect(lastLoadFor(sessions, 'press')).toBeNull();
  });
});

test('readiness factors have names, also new ones', () => {
  expect(['energyLevel', 'restingHr', 'stress_level', 'stressLevel', '--'].map(readinessFactorLabel)).toEqual(
    ['Energy', 'Resting heart rate', 'Stress level', 'Stress level', '--'],
  );
});
