import type { SetLog } from '../../../api/training/workoutSessions';
import type { PendingSetLog } from '../queue/queuedSession';
import type { SessionExerciseItem } from '../sessionExercises';
import { formCues } from './cues/formCues';
import { otherExercises } from './otherExercises';

const item = (id: string, values: Partial<SessionExerciseItem> = {}) =>
  ({
    id,
    exercise: { id, name: id },
    targetSets: 3,
    targetReps: 10,
    supersetGroup: null,
    coachInfo: { targetWeightKg: null },
    ...values,
  }) as SessionExerciseItem;

const set = (exerciseId: string, setNumber: number, values: Partial<SetLog> = {}) =>
  ({
    id: `${exerciseId}-${setNumber}`,
    exerciseId,
    setNumber,
    weightKg: 60,
    reps: 8,
    durationSeconds: null,
    ...values,
  }) as SetLog;

const statuses = (exercises: SessionExerciseItem[], activeIndex: number, setLogs: SetLog[] = []) =>
  otherExercises({ exercises, activeIndex, setLogs, previousLogs: [] }).map(
    ({ item, supersetLabel, status }) => `${supersetLabel ?? ''} ${item.id} ${status}`.trim(),
  );

test('partners of a superset come first; the others follow in the order of the workout', () => {
  const inA = { supersetGroup: 'A' };
  const list = [
    item('squat'),
    item('press', inA),
    item('row', inA),
    item('curl'),
    item('dip', inA),
    item('plank'),
  ];
  const squatDone = [1, 2, 3].map((number) => set('squat', number));
  expect(statuses(list, 2, squatDone)).toEqual([
    'A1 press nextRound',
    'A3 dip upNext',
    'squat done',
    'curl upNext',
    'plank later',
  ]);
  // One that is left alone with its letter is no superset.
  expect(statuses([item('squat'), item('press', inA)], 1)).toEqual(['squat skippedSoFar']);
  expect(statuses([item('squat')], 0)).toEqual([]);
});

test('only straight sets count, and each stands beside the same one of last time', () => {
  const waiting: PendingSetLog = { ...set('squat', 2), pending: true };
  const [squat] = otherExercises({
    exercises: [item('squat'), item('press')],
    activeIndex: 1,
    setLogs: [
      waiting,
      set('squat', 1, { isWarmup: true, weightKg: 30 }),
      set('squat', 3, { isDropSet: true }),
    ],
    previousLogs: [
      set('squat', 1, { isWarmup: true, weightKg: 20 }),
      set('squat', 2, { weightKg: 55 }),
      set('squat', 3, { weightKg: null, reps: 12 }),
    ],
  });
  expect(squat?.setsDone).toBe(1);
  expect(squat?.rows.map((row) => [row.label, row.previous, row.weight, row.amount, row.state])).toEqual([
    ['W', '—', '30', '8', 'logged'],
    ['1', '55 × 8', '60', '8', 'pending'],
    ['D', '—', '60', '8', 'logged'],
    ['2', '× 12', '—', '12', 'planned'],
    ['3', '—', '—', '10', 'planned'],
  ]);
});

test('a long exercise is planned and shown in minutes', () => {
  const [walk] = otherExercises({
    exercises: [item('walk', { targetSeconds: 150, targetSets: 2 }), item('press')],
    activeIndex: 1,
    setLogs: [],
    previousLogs: [set('walk', 1, { weightKg: null, reps: 0, durationSeconds: 240 })],
  });
  expect(walk?.rows.map(({ previous, amount }) => [previous, amount])).toEqual([
    ['× 4', '4'],
    ['—', '3'],
  ]);
});

test('cues are the first sentences of the instructions', () => {
  expect(formCues(['Stand tall. Brace! Keep e. g. the chest up', 'Breathe out?  '])).toEqual([
    'Stand tall.',
    'Brace!',
    'Keep e.',
    'the chest up',
    'Breathe out?',
  ]);
  expect(formCues(['One. Two. Three. Four. Five. Six. Seven.'])).toHaveLength(6);
  expect(formCues(null)).toEqual([]);
});
