import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import type { RoutineExerciseInput } from '../../../api/training/routines';
import { createRoutineAdding } from './createRoutineAdding';

let stored: RoutineExerciseInput[];
let isAnswerLost: boolean;

const row = (exerciseId: string) => ({ exerciseId, targetSets: 4, targetReps: 8, restSeconds: 90 });

beforeEach(() => {
  stored = [row('squat')];
  isAnswerLost = false;
  startFakeServer(({ line, body }) => {
    if (line.startsWith('PATCH')) {
      stored = (body as { exercises: RoutineExerciseInput[] }).exercises;
      if (isAnswerLost) return 'no answer';
    }
    return [
      200,
      { id: 'r1', name: 'Legs', exercises: stored.map((each, order) => ({ ...each, order })).reverse() },
    ];
  });
});
afterEach(stopFakeServer);

const ids = () => stored.map(({ exerciseId }) => exerciseId);

test('an exercise comes after the list as it is now, whatever else its entries hold', async () => {
  const add = createRoutineAdding('lunge');
  await add('r1');
  stored = [row('press'), row('squat')];
  await add('r1');
  expect(stored).toEqual([
    row('press'),
    row('squat'),
    { exerciseId: 'lunge', targetSets: 3, targetReps: 10 },
  ]);
  await add('r1');
  expect(ids()).toEqual(['press', 'squat', 'lunge', 'lunge']);
});

test('one whose answer was lost is not added a second time', async () => {
  const add = createRoutineAdding('lunge');
  isAnswerLost = true;
  await expect(add('r1')).rejects.toThrow();
  isAnswerLost = false;
  await add('r1');
  expect(ids()).toEqual(['squat', 'lunge']);
});
