import { type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import type { Routine, RoutineExercise } from '../../../api/training/routines';
import { createRoutineSaver } from './createRoutineSaver';
import { draftOf, moved, type RoutineDraft } from './routineDraft';

let routines: Routine[];
let requests: SentRequest[];
let isAnswerLost: boolean;
/** From the first change on. */
let isNetworkLost: boolean;

beforeEach(() => {
  routines = [];
  isAnswerLost = false;
  isNetworkLost = false;
  requests = startFakeServer(({ line, body }) => {
    if (isNetworkLost && lines().length > 0 && line.startsWith('GET')) return 'no answer';
    if (line === 'GET /routines') return [200, { items: routines }];
    const sent = body as Pick<Routine, 'name' | 'notes' | 'exercises'>;
    if (!sent.exercises.length) return [422, { error: { message: 'No.' } }];
    const known = routines.find(({ id }) => line.endsWith(id));
    if (!known && line !== 'POST /routines') return [404];
    const stored = Object.assign(known ?? { id: `r${routines.length + 1}` }, sent);
    if (!known) routines.push(stored);
    return isAnswerLost || isNetworkLost ? 'no answer' : [200, stored];
  });
});
afterEach(stopFakeServer);

const row = (exerciseId: string, order: number) =>
  ({
    id: exerciseId,
    exerciseId,
    exerciseName: exerciseId,
    targetSets: 3,
    targetReps: 10,
    order,
  }) as RoutineExercise;
const draft: RoutineDraft = draftOf({
  id: '',
  name: ' Push day ',
  exercises: [row('dip', 2), row('press', 1)],
});
const changes = () => requests.filter(({ line }) => line !== 'GET /routines');
const lines = () => changes().map(({ line }) => line);

test('a new routine is made once and changed from then on, with its list in order', async () => {
  const save = createRoutineSaver();
  await save(draft);
  await save({ ...draft, exercises: moved(draft.exercises, 1, 0) });
  expect(lines()).toEqual(['POST /routines', 'PATCH /routines/r1']);
  const press = { exerciseId: 'press', targetSets: 3, targetReps: 10, restSeconds: 60 };
  const dip = { ...press, exerciseId: 'dip' };
  expect(changes()[0]?.body).toEqual({ name: 'Push day', exercises: [press, dip] });
  expect(changes()[1]?.body).toEqual({ name: 'Push day', notes: null, exercises: [dip, press] });
});

test('one whose making went unanswered is found again beside its twin; a refused one is made anew', async () => {
  await createRoutineSaver()(draft);
  requests.length = 0;
  const save = createRoutineSaver(undefined, [...routines]);
  await expect(save({ ...draft, exercises: [] })).rejects.toThrow();
  isAnswerLost = true;
  await expect(save(draft)).rejects.toThrow();
  isAnswerLost = false;
  await save({ ...draft, notes: 'Slowly' });
  expect(lines()).toEqual(['POST /routines', 'POST /routines', 'PATCH /routines/r2']);
});

test('a change whose answer was lost is found in the list', async () => {
  const { id } = await createRoutineSaver()(draft);
  isAnswerLost = true;
  const saved = await createRoutineSaver({ id, draft })({ ...draft, notes: 'Slowly' });
  expect(saved).toMatchObject({ id, notes: 'Slowly' });
});

test('what another phone has changed meanwhile stays, but for what was changed here', async () => {
  const { id } = await createRoutineSaver()(draft);
  const save = createRoutineSaver({ id, draft });
  Object.assign(routines[0]!, { name: 'Chest day', notes: 'Slowly' });
  await save({ ...draft, exercises: moved(draft.exercises, 1, 0) });
  expect(routines).toMatchObject([
    { name: 'Chest day', notes: 'Slowly', exercises: [{ exerciseId: 'dip' }, {}] },
  ]);
});

test('an exercise that was added from its own page stays in a list that is changed here', async () => {
  const { id } = await createRoutineSaver()(draft);
  const save = createRoutineSaver({ id, draft });
  routines[0]!.exercises.push(row('row', 3));
  const listed = () => routines[0]!.exercises.map(({ exerciseId }) => exerciseId);
  await save({ ...draft, exercises: moved(draft.exercises, 1, 0) });
  expect(listed()).toEqual(['dip', 'press', 'row']);
  await save({ ...draft, exercises: draft.exercises.slice(1) });
  expect(listed()).toEqual(['dip', 'row']);
});

test('an exercise that is taken out again after a change went unanswered stays out', async () => {
  const { id } = await createRoutineSaver()(draft);
  requests.length = 0;
  const save = createRoutineSaver({ id, draft });
  const [press] = draft.exercises;
  isNetworkLost = true;
  const row = { ...press!, key: 'row', exerciseId: 'row' };
  await expect(save({ ...draft, exercises: [...draft.exercises, row] })).rejects.toThrow();
  isNetworkLost = false;
  await save({ ...draft });
  expect(routines[0]!.exercises.map(({ exerciseId }) => exerciseId)).toEqual(['press', 'dip']);
});

test('one that another phone has deleted is made anew only if it is saved once more', async () => {
  const save = createRoutineSaver({ id: 'gone', draft });
  await expect(save({ ...draft })).rejects.toMatchObject({ isUnchanged: true });
  expect(lines()).toEqual(['PATCH /routines/gone']);
  await save(draft);
  await save(draft);
  expect(lines()).toEqual(['PATCH /routines/gone', 'POST /routines', 'PATCH /routines/r1']);
  const change = createRoutineSaver({ id: 'gone', draft })({ ...draft, notes: 'Slowly' });
  await expect(change).rejects.toMatchObject({ isUnchanged: false });
});

test.each([
  [0, -1],
  [1, 2],
])('a move from %i to %i, past the end, changes nothing', (from, to) => {
  expect(moved(['a', 'b'], from, to)).toEqual(['a', 'b']);
});
