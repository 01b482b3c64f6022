import { NavigationContainer, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import type { Exercise } from '../../../api/training/exercises';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { answerDialog, openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { Text } from '../../../ui/text/Text';
import { clearSwaps, setSwap } from '../swaps';
import { WorkoutDetailScreen } from './WorkoutDetailScreen';

const row = (id: string, phase: string) => ({
  id,
  phase,
  targetSets: 3,
  targetReps: 10,
  exercise: { id, name: id, muscleGroup: 'Legs', equipment: 'Barbell' },
});
const WORKOUT = {
  id: 'w1',
  name: 'Leg day',
  durationMinutes: 40,
  intensity: 'beginner',
  exercises: [row('Squat', 'main'), row('Walk', 'warmup')],
};

const Stack = createNativeStackNavigator<TrainRoutes>();
const Elsewhere = () => <Text>{JSON.stringify(useRoute().params)}</Text>;

let canStart: boolean;
let history: object[];
let client: QueryClient;
let giveReadiness: (score: number | null) => void;

const openPage = () =>
  render(
    <QueryClientProvider client={client}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="WorkoutDetail"
            component={WorkoutDetailScreen}
            initialParams={{ workoutId: 'w1' }}
          />
          <Stack.Screen name="ActiveWorkout" component={Elsewhere} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );

beforeEach(() => {
  canStart = true;
  history = [];
  // Settings and rests are missing, which must not matter.
  startFakeServer(({ line }) => {
    if (line === 'GET /workouts/w1') return [200, WORKOUT];
    if (line === 'GET /workout-sessions' && history.length) return [200, { items: history }];
    if (line === 'GET /workout-sessions/s1') return [200, history[0]];
    if (line === 'POST /workouts/w1/sessions' && canStart) {
      return [200, { id: 's1', workoutId: 'w1', setLogs: [] }];
    }
    if (line === 'GET /recovery/readiness') {
      return new Promise((resolve) => {
        giveReadiness = (score) => resolve([200, { score, summary: 'Train as planned.' }]);
      });
    }
    return 'no answer';
  });
  client = createTestCache();
  openPage();
});
afterEach(() => {
  giveReadiness(null);
  stopFakeServer();
  resetDialogs();
  clearSwaps('w1');
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('it shows what the member swapped, with the targets of the plan, and keeps what they opened', async () => {
  await screen.findByText('40 min · 2 exercises · Beginner');
  const planned = { id: 'Squat', exercise: { id: 'Squat' } };
  act(() => setSwap('w1', planned, { id: 'Lunge', name: 'Lunge', muscleGroup: 'Glutes' } as Exercise));
  screen.getByText('3 sets × 10 reps · Glutes');
  expect(screen.queryByText('Walk')).toBeNull();
  press('Mobility & Warm-up, exercises: 1');
  press('Strength Training, exercises: 1');
  screen.getByText('Walk');
  expect(screen.queryByText('Lunge')).toBeNull();
});

test('an exercise that already has sets in the running workout is offered no swap', async () => {
  history = [
    {
      id: 's1',
      workoutId: 'w1',
      status: 'in_progress',
      startedAt: new Date().toISOString(),
      setLogs: [{ id: 'set', exerciseId: 'Squat', setNumber: 1 }],
      exercises: WORKOUT.exercises.map((row) => ({
        ...row,
        id: `${row.id}-row`,
        workoutExerciseId: row.id,
        exerciseId: row.id,
      })),
    },
  ];
  await screen.findByText('Squat');
  press('Mobility & Warm-up, exercises: 1');
  await waitFor(() => expect(screen.queryByRole('button', { name: /Swap Squat/ })).not.toBeOnTheScreen());
  screen.getByRole('button', { name: /Swap Walk/ });
});

test('the exercises wait for no recovery score, and a late one pushes none of them away', async () => {
  const order = () =>
    screen
      .getAllByText(/^Squat$|score is 72/)
      .map(({ props }) => (props.children === 'Squat' ? 'Squat' : 'score'));
  await screen.findByText('Squat');
  giveReadiness(72);
  await screen.findByText(/score is 72/);
  expect(order()).toEqual(['Squat', 'score']);
  screen.unmount();
  openPage();
  await screen.findByText('Squat');
  expect(order()).toEqual(['score', 'Squat']);
});

test('without a network the start says so, and can be tried again', async () => {
  canStart = false;
  await screen.findByText('Squat');
  // The second tap of a hasty way in begins nothing.
  press('Start Workout');
  await act(() => new Promise((resolve) => setTimeout(resolve, 550)));
  expect(openDialogs()).toEqual([]);
  press('Start Workout');
  await waitFor(() =>
    expect(openDialogs()).toMatchObject([
      { title: 'Workout', message: 'Check your connection and try again.' },
    ]),
  );
  answerDialog('OK');
  canStart = true;
  press('Start Workout');
  await screen.findByText('{"workoutId":"w1","sessionId":"s1"}');
});
