import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { ToastProvider } from '../../../ui/dialogs/ToastProvider';
import { WorkoutCompleteScreen } from './WorkoutCompleteScreen';

const SUMMARY = {
  durationMinutes: null,
  totalVolumeKg: 4536,
  totalSets: 12,
  newPersonalRecords: [
    { exerciseId: 'squat', exerciseName: 'Squat', weightKg: 100, reps: 5 },
    { exerciseId: 'push-up', exerciseName: 'Push-Up', weightKg: 0, reps: 12 },
  ],
  phases: [
    { phase: 'warmup', sets: 1, volumeKg: 0 },
    { phase: 'main', sets: 11, volumeKg: 4536 },
  ],
  trainingStreak: { currentStreak: 3, longestStreak: 8 },
};
const FEEL = 'PATCH /workout-sessions/s1/feel';
const LEVEL = 'PATCH /users/me/onboarding';

let feel: string | null;
let trainingLevel: string;
let completed: string[];
let refuse: () => boolean | Promise<boolean>;
let sent: ReturnType<typeof startFakeServer>;

const Stack = createNativeStackNavigator<TrainRoutes>();

const open = async () => {
  const cache = new QueryClient({
    defaultOptions: {
      queries: { gcTime: Number.POSITIVE_INFINITY, staleTime: 30_000, retry: false },
      mutations: { gcTime: Number.POSITIVE_INFINITY },
    },
  });
  render(
    <QueryClientProvider client={cache}>
      <NavigationContainer>
        <Stack.Navigator screenLayout={({ children }) => <ToastProvider>{children}</ToastProvider>}>
          <Stack.Screen
            name="WorkoutComplete"
            component={WorkoutCompleteScreen}
            initialParams={{ sessionId: 's1', workoutName: 'Legs' }}
          />
          <Stack.Screen name="TrainDashboard">{() => <Text>Home</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await screen.findByText(completed.length === 1 ? /^Your first workout/ : /^Saved with this workout/);
};

beforeEach(() => {
  feel = null;
  trainingLevel = 'beginner';
  completed = ['s1'];
  refuse = () => false;
  sent = startFakeServer(async ({ line, body }) => {
    const change = body as { feel: string | null; trainingLevel: string };
    if (line === FEEL) {
      if (await refuse()) return [500, { error: { code: 'oops', message: 'Not today' } }];
      ({ feel } = change);
      return [204];
    }
    if (line === LEVEL) ({ trainingLevel } = change);
    if (line.endsWith('/users/me/onboarding')) return [200, { onboardingProfile: { trainingLevel } }];
    if (line.endsWith('/summary')) return [200, { ...SUMMARY, feel }];
    if (line.endsWith('/workout-settings')) return [200, { weightUnit: 'lb' }];
    return [200, { items: completed.map((id) => ({ id, status: 'completed' })) }];
  });
});
afterEach(stopFakeServer);

const press = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const isChosen = (name: string) => waitFor(() => screen.getByRole('radio', { name, checked: true }));
const changes = (wanted: string) => sent.filter(({ line }) => line === wanted).map(({ body }) => body);

test('the figures come in the unit of the member', async () => {
  await open();
  for (const text of ['-', '10,000 lb', '220.5lb × 5', '12 reps', '1 set', '11 sets · 10,000 lb']) {
    await screen.findByText(text);
  }
  screen.getByText(/^You set 2 new personal records today/);
});

test('after the first workout each answer corrects the level that was there before', async () => {
  await open();
  press('Easy');
  await screen.findByText('Training level: Intermediate. Your next plan uses it.');
  press('Easy');
  await waitFor(() => expect(changes(FEEL)).toEqual([{ feel: 'easy' }, { feel: null }]));
  press('Easy');
  await waitFor(() => expect(changes(FEEL)).toHaveLength(3));
  press('About right');
  await screen.findByText('Training level: Beginner. Your next plan uses it.');
  expect(changes(LEVEL)).toEqual([{ trainingLevel: 'intermediate' }, { trainingLevel: 'beginner' }]);
});

test('who plans recovery is asked how it felt when they come back, unless they have said it', async () => {
  // There are no other tabs here to go to.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await open();
  const planRecovery = () => fireEvent.press(screen.getByRole('button', { name: 'Schedule Recovery' }));
  planRecovery();
  press('Hard');
  await waitFor(() => expect(sent.filter(({ line }) => line.endsWith('/summary'))).toHaveLength(2));
  await waitFor(() => {
    planRecovery();
    screen.getByText('Home');
  });
});

test('later workouts leave the level alone, and an answer that is refused is taken back', async () => {
  completed = ['s1', 's0'];
  await open();
  press('Hard');
  await waitFor(() => expect(feel).toBe('hard'));
  refuse = () => true;
  press('Easy');
  await screen.findByText('Not today');
  await isChosen('Hard');
  expect(changes(LEVEL)).toEqual([]);
});

test('the last of several quick answers is the one that is kept', async () => {
  const first = later<boolean>();
  refuse = () => first.promise;
  await open();
  press('Easy');
  press('Hard');
  await isChosen('Hard');
  expect(changes(FEEL)).toEqual([{ feel: 'easy' }]);
  first.give(false);
  await waitFor(() => expect(feel).toBe('hard'));
  await isChosen('Hard');
});
