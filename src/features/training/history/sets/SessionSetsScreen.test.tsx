import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import type { SetInput, SetLog, WorkoutSession } from '../../../../api/training/workoutSessions';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { resetNetwork, setOnline } from '../../../../platform/network.fake';
import { onPhone } from '../../../../ui/onPhone';
import { saveSet, setOfflineSetsUser, startOfflineSets } from '../../../workout/queue/offlineSets';
import { setValues } from '../../../workout/queue/setValues';
import { SessionSetsScreen } from './SessionSetsScreen';

const Stack = createNativeStackNavigator<TrainRoutes>();

const setOf = (exerciseId: string, setNumber: number, weightKg?: number): SetLog => ({
  id: `${exerciseId}-${setNumber}`,
  loggedAt: '2026-05-04T12:00:00Z',
  ...setValues({ exerciseId, setNumber, reps: 8, weightKg }),
});

let session: Partial<WorkoutSession>;
let requests: SentRequest[];
let answerChange: () => [number, unknown] | Promise<[number, unknown]>;
let stopOfflineSets = () => {};

const open = () => {
  const cache = createTestCache();
  stopOfflineSets = startOfflineSets(cache);
  render(
    onPhone(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="SessionSets"
            component={SessionSetsScreen}
            initialParams={{ sessionId: 's1', workoutName: 'Legs' }}
          />
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
};

beforeEach(() => {
  setOfflineSetsUser('asha');
  answerChange = () => [200, {}];
  requests = startFakeServer(({ line, body }) => {
    if (line === 'GET /workout-sessions/s1') return [200, { id: 's1', workoutId: 'w1', ...session }];
    if (line === 'GET /workouts/w1') {
      return [200, { exercises: [{ exercise: { id: 'squat', name: 'Planned Squat' } }] }];
    }
    if (line === 'POST /workout-sessions/s1/sets') {
      return [200, { ...setOf('row', 2), ...setValues(body as SetInput), id: 'sent' }];
    }
    return line.startsWith('PATCH') ? answerChange() : [200, {}];
  });
});
afterEach(() => {
  stopOfflineSets();
  stopFakeServer();
  resetNetwork();
});

const textsIn = (pattern: RegExp) =>
  screen.getAllByText(pattern).map((text) => text.props.children.replaceAll('\u00a0', ' '));

test('sets stand by exercise and number, named as the session had them before the plan changed', async () => {
  session = {
    status: 'completed',
    setLogs: [
      setOf('row', 2, 62.5),
      setOf('squat', 1),
      setOf('row', 1, 60),
      setOf('gone', 1),
      { ...setOf('gone', 2), reps: 0, durationSeconds: 45 },
      { ...setOf('gone', 3, 10), reps: 0, durationSeconds: 180 },
    ],
    exercises: [{ exercise: { id: 'row', name: 'Swapped-in Row' } }] as WorkoutSession['exercises'],
  };
  open();
  await screen.findByText('Planned Squat');
  expect(textsIn(/Row|Squat|Exercise|^Set/)).toEqual([
    'Swapped-in Row',
    'Set 1 · 60kg × 8',
    'Set 2 · 62.5kg × 8',
    'Planned Squat',
    'Set 1 · 8 reps',
    'Exercise (swapped or removed)',
    'Set 1 · 8 reps',
    'Set 2 · 45 sec',
    'Set 3 · 3 min @ 10kg',
  ]);
});

test('the correction of a running session reaches the server with the sets that still wait, not before them', async () => {
  session = { status: 'in_progress', setLogs: [setOf('row', 1, 60)], exercises: [] };
  open();
  await screen.findByText('Set 1 · 60kg × 8');
  act(() => setOnline(false));
  await act(() => saveSet('s1', { exerciseId: 'row', setNumber: 2, reps: 8, weightKg: 650 }));
  await screen.findByText('Set 2 · 650kg × 8');

  fireEvent.press(screen.getByRole('button', { name: 'Edit set 2' }));
  fireEvent.changeText(screen.getByLabelText('Weight (kg)'), '65');
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  await screen.findByText('Set 2 · 65kg × 8');
  const sent = () => requests.filter(({ line }) => !line.startsWith('GET'));
  expect(sent()).toEqual([]);

  act(() => setOnline(true));
  await waitFor(() => expect(sent()).toMatchObject([{ body: { setNumber: 2, weightKg: 65 } }]));
});

test('of two corrections made without a network, the last one remains', async () => {
  session = { status: 'completed', setLogs: [setOf('row', 1, 60)], exercises: [] };
  open();
  await screen.findByText('Set 1 · 60kg × 8');
  act(() => setOnline(false));
  for (const weight of ['65', '70']) {
    fireEvent.press(screen.getByRole('button', { name: 'Edit set 1' }));
    fireEvent.changeText(await screen.findByLabelText('Weight (kg)'), weight);
    fireEvent.press(screen.getByRole('button', { name: 'Save' }));
    fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  }
  const first = later<[number, unknown]>();
  answerChange = () => first.promise;
  const sent = () => requests.filter(({ line }) => line.startsWith('PATCH')).map(({ body }) => body);
  act(() => setOnline(true));
  await waitFor(() => expect(sent()).toMatchObject([{ weightKg: 65 }]));
  await act(async () => first.give([200, {}]));
  await waitFor(() => expect(sent()).toMatchObject([{ weightKg: 65 }, { weightKg: 70 }]));
});

test('a set that was corrected with only the answer lost stands there as it is now', async () => {
  session = { status: 'completed', setLogs: [setOf('row', 1, 550)], exercises: [] };
  answerChange = () => {
    session = { ...session, setLogs: [setOf('row', 1, 55)] };
    return [500, {}];
  };
  open();
  await screen.findByText('Set 1 · 550kg × 8');
  fireEvent.press(screen.getByRole('button', { name: 'Edit set 1' }));
  fireEvent.changeText(await screen.findByLabelText('Weight (kg)'), '55');
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  await screen.findByText('Set 1 · 55kg × 8');
});
