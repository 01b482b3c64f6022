import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import type { ProgramProgress } from '../../../api/training/programs';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { answerDialog } from '../../../platform/dialogs.fake';
import { onPhone } from '../../../ui/onPhone';
import { Text } from '../../../ui/text/Text';
import { ProgramProgressScreen } from './ProgramProgressScreen';

const Stack = createNativeStackNavigator<TrainRoutes>();

const progress: ProgramProgress = {
  program: { name: 'Strength', durationWeeks: 12 },
  status: 'active',
  totalWorkouts: 36,
  completedWorkouts: 1,
  schedule: [{ workoutId: 'w1', name: 'Squat and Push', done: false }],
};

let stopped: ReturnType<typeof later<void>>;

beforeEach(() => {
  stopped = later();
  startFakeServer(async ({ line }) => {
    if (line === 'GET /programs/p1/progress') return [200, progress];
    if (line === 'POST /programs/p1/stop') {
      await stopped.promise;
      return [200, { planEnded: false }];
    }
    return [404, {}];
  });
});
afterEach(stopFakeServer);

test.each([
  ['leads back to the list', false, 'The list'],
  ['leaves alone whoever has opened a workout meanwhile', true, 'The workout'],
])('a programme that is stopped %s', async (_what, opensWorkout, shown) => {
  const cache = createTestCache();
  render(
    onPhone(
      <NavigationContainer
        initialState={{
          routes: [{ name: 'MyPrograms' }, { name: 'ProgramProgress', params: { programId: 'p1' } }],
        }}
      >
        <Stack.Navigator>
          <Stack.Screen name="MyPrograms">{() => <Text>The list</Text>}</Stack.Screen>
          <Stack.Screen name="ProgramProgress" component={ProgramProgressScreen} />
          <Stack.Screen name="WorkoutDetail">{() => <Text>The workout</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
  fireEvent.press(await screen.findByRole('button', { name: 'Stop program' }));
  act(() => answerDialog('Stop program'));
  if (opensWorkout) fireEvent.press(screen.getByRole('button', { name: 'Squat and Push' }));
  await act(async () => stopped.give());
  await screen.findByText('Strength stopped');
  screen.getByText(shown);
});
