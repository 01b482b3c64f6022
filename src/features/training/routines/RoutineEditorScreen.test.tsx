import { NavigationContainer, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { type Routine, routineQuery } from '../../../api/training/routines';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { Text } from '../../../ui/text/Text';
import { RoutineEditorScreen } from './RoutineEditorScreen';

const Stack = createNativeStackNavigator<TrainRoutes>();
const Elsewhere = () => <Text>{JSON.stringify(useRoute().params)}</Text>;

const squat = { id: 'row', exerciseId: 'squat', exerciseName: 'Squat', muscleGroup: 'Quads', order: 1 };
const routine = (name: string, restSeconds: number | null): Routine => ({
  id: 'r1',
  name,
  exercises: [{ ...squat, targetSets: 3, targetReps: 10, restSeconds }],
});

let requests: SentRequest[];
let canStart: boolean;
let isDeleted: boolean;
let read: ReturnType<typeof later<Routine>>;
let saved: ReturnType<typeof later<void>>;

beforeEach(() => {
  canStart = false;
  isDeleted = false;
  read = later();
  saved = later();
  let stored = routine('Legs', 50);
  requests = startFakeServer(async ({ line, body }) => {
    if (line === 'GET /routines/r1') return [200, await read.promise];
    if (line === 'GET /routines') return [200, { items: isDeleted ? [] : [stored] }];
    if (line === 'PATCH /routines/r1' && isDeleted) return [404];
    if (line === 'PATCH /routines/r1') {
      await saved.promise;
      const { name, exercises } = body as Routine;
      stored = routine(name, exercises[0]?.restSeconds ?? null);
      return [200, stored];
    }
    if (line === 'POST /routines/r1/start' && canStart) return [200, { workoutId: 'r1', sessionId: 's1' }];
    return 'no answer';
  });
});
afterEach(() => {
  stopFakeServer();
  resetDialogs();
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

const open = async () => {
  const cache = createTestCache();
  cache.setQueryData(routineQuery('r1').queryKey, routine('Old legs', null));
  render(
    <QueryClientProvider client={cache}>
      <NavigationContainer
        initialState={{
          routes: [{ name: 'Routines' }, { name: 'RoutineEditor', params: { routineId: 'r1' } }],
        }}
      >
        <Stack.Navigator>
          <Stack.Screen name="Routines" component={Elsewhere} />
          <Stack.Screen name="RoutineEditor" component={RoutineEditorScreen} />
          <Stack.Screen name="ActiveWorkout" component={Elsewhere} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
  expect(screen.queryByDisplayValue('Old legs')).toBeNull();
  await act(async () => read.give(routine('Legs', 50)));
  return screen.findByDisplayValue('Legs');
};

test('an old copy never fills the form, and a failed start costs nothing of what was typed', async () => {
  saved.give();
  const name = await open();
  fireEvent.changeText(name, '  ');
  press('Save changes');
  screen.getByText('Give your routine a name.');
  fireEvent.changeText(name, 'Legs and hips');
  await act(async () => {});
  press('Increase Rest');
  press('Save & start workout');
  await act(async () => {});
  await screen.findByDisplayValue('Legs and hips');

  canStart = true;
  press('Save & start workout');
  await screen.findByText(JSON.stringify({ workoutId: 'r1', sessionId: 's1' }));
  const changes = requests.filter(({ line }) => line.startsWith('PATCH'));
  expect(changes.map(({ body }) => body)).toEqual(
    Array(2).fill({
      name: 'Legs and hips',
      notes: null,
      exercises: [{ exerciseId: 'squat', targetSets: 3, targetReps: 10, restSeconds: 65 }],
    }),
  );
});

test('what is typed while the routine is being saved keeps the editor open', async () => {
  const name = await open();
  press('Save changes');
  fireEvent.changeText(name, 'Legs and hips');
  await act(async () => saved.give());
  screen.getByDisplayValue('Legs and hips');
  expect(screen.getByRole('button', { name: 'Save changes' })).not.toBeBusy();
});

test.each([
  ['closes its editor', 'Legs', []],
  [
    'stays there where something was typed, which may be kept',
    'Legs and hips',
    ['Deleted on another device'],
  ],
])('a routine that another phone has deleted %s', async (_what, typed, asked) => {
  isDeleted = true;
  fireEvent.changeText(await open(), typed);
  press('Save changes');
  await waitFor(() => expect(screen.queryAllByDisplayValue(typed)).toHaveLength(asked.length));
  await waitFor(() => expect(openDialogs().map(({ title }) => title)).toEqual(asked));
  expect(requests.some(({ line }) => line === 'POST /routines')).toBe(false);
});
