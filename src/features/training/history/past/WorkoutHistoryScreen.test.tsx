import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import { AuthProvider } from '../../../../auth/AuthProvider';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { resetClock, setNow } from '../../../../platform/clock.fake';
import { onPhone } from '../../../../ui/onPhone';
import { WorkoutHistoryScreen } from './WorkoutHistoryScreen';

const Stack = createNativeStackNavigator<TrainRoutes>();

afterEach(() => {
  stopFakeServer();
  resetClock();
});

test('this month stands before the years have come, and no month is shown by halves', async () => {
  setNow('2026-03-20T18:00:00Z');
  const workout = (startedOn: string) => ({
    id: startedOn,
    workoutName: 'Legs',
    status: 'completed',
    startedOn,
    startedAt: `${startedOn}T16:00:00Z`,
  });
  const run = (startedOn: string) => ({
    ...workout(startedOn),
    kind: 'run',
    durationSeconds: 1800,
    distanceMeters: 5000,
  });
  const march = [workout('2026-03-18'), workout('2026-03-04')];
  const years = later<[number, object]>();
  startFakeServer(({ line }) => {
    if (line.includes('/activities')) return [200, { items: [run('2026-03-10'), run('2026-02-10')] }];
    if (line.includes('since=')) return [200, { items: [...march, workout('2026-02-28')] }];
    return line.includes('/workout-sessions') ? years.promise : [200, {}];
  });
  render(
    onPhone(
      <AuthProvider tasks={[]}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="WorkoutHistory" component={WorkoutHistoryScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </AuthProvider>,
      createTestCache(),
    ),
  );
  const marked = () => screen.queryAllByRole('button', { name: /, workout logged$/ }).length;
  expect(await screen.findByText(/^3\sActive\sDays$/)).toBeVisible();
  expect(marked()).toBe(3);
  fireEvent.press(screen.getByRole('button', { name: 'Previous month' }));
  expect(marked()).toBe(0);
  await act(async () => years.give([200, { items: [...march, workout('2026-02-28')] }]));
  expect(await screen.findByText(/^2\sActive\sDays$/)).toBeVisible();
  expect(marked()).toBe(2);
});
