import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { clearTokens, storeTokens } from '../../api/http/tokens';
import { nextWorkoutQuery } from '../../api/training/plans';
import { workoutSessionQuery } from '../../api/training/workoutSessions';
import { workoutQuery } from '../../api/training/workouts';
import { AuthProvider } from '../../auth/AuthProvider';
import { WEEKDAY_KEYS, weekdayOf } from '../../lib/dates/weekdays';
import { resetNetwork, setOnline } from '../../platform/network.fake';
import { Text } from '../../ui/text/Text';
import { dailyReviewStore } from '../suggestions/dailyReviewStore';
import { TodayScreen } from './TodayScreen';

const WORKOUT = { id: 'w1', name: 'Push and core', durationMinutes: 45, intensity: 'beginner' };
const PLAN = { programId: 'g1', programName: 'Strength', rationale: null, managedByCoach: false };
const SESSION = {
  id: 's1',
  workoutId: 'w2',
  workoutName: 'Legs',
  status: 'in_progress',
  startedAt: new Date().toISOString(),
  totalSets: 3,
  setLogs: [],
};

let answers: Record<string, object>;
let sent: ReturnType<typeof startFakeServer>;
let cache: QueryClient;

/** The paths asked for since the last call. */
const asked = () =>
  sent
    .splice(0)
    .map(({ line }) => line.split(/[ ?]/)[1])
    .sort();

const Stack = createNativeStackNavigator();
const Elsewhere = () => <Text>Elsewhere</Text>;

const open = () =>
  render(
    <QueryClientProvider client={cache}>
      <AuthProvider tasks={[]}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="TodayHome" component={TodayScreen} />
            <Stack.Screen name="Schedule" component={Elsewhere} />
            <Stack.Screen name="Notifications" component={Elsewhere} />
          </Stack.Navigator>
        </NavigationContainer>
      </AuthProvider>
    </QueryClientProvider>,
  );

beforeEach(async () => {
  answers = {
    '/users/me': { user: { id: 'asha', fullName: 'Asha Verma' }, onboardingCompleted: true },
    '/workout-sessions': { items: [] },
    '/plans/current/next-workout': { nextWorkout: { plan: PLAN, workout: WORKOUT, programComplete: false } },
    '/plans/current': { plan: PLAN },
    '/notifications': { items: [], nextCursor: null, unreadCount: 2 },
    '/users/me/onboarding': {},
    '/users/me/workout-settings': { trainingDays: [] },
    '/measurements': { items: [] },
    '/recovery/readiness': {},
    '/medications/due': { items: [] },
    '/water-logs/today': { items: [] },
    '/meal-logs/today': { items: [] },
    '/nutrition/targets': {},
    '/nutrition/meal-plans/current': {},
    '/coaching/bookings': { items: [] },
    '/progress/insights': { cards: [] },
  };
  // The rest isn't there, which must not matter.
  sent = startFakeServer(({ line }) => {
    const answer = answers[line.split(/[ ?]/)[1] ?? ''];
    return answer ? [200, answer] : [501, {}];
  });
  cache = new QueryClient({
    defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, staleTime: 30_000, retry: false } },
  });
  await storeTokens('a', 'r');
});
afterEach(async () => {
  stopFakeServer();
  resetNetwork();
  await clearTokens();
});

test('opening asks for each answer once', async () => {
  open();
  await screen.findByText('Push and core');
  await screen.findByRole('button', { name: 'Notifications, 2 unread' });
  await screen.findByText('Daily reminders');
  await waitFor(() => expect(cache.isFetching()).toBe(0));
  const first = asked();
  // The badge and the list are two questions.
  expect(first.filter((path) => path === '/notifications')).toHaveLength(2);
  expect(first.filter((path) => path === '/plans/current/next-workout')).toHaveLength(1);
});

test("a day of rest asks for the next workout's exercises, for a gym without a network", async () => {
  const others = WEEKDAY_KEYS.filter((day) => day !== weekdayOf(new Date()));
  answers['/users/me/workout-settings'] = { trainingDays: others };
  open();
  await screen.findByText('No workout planned today');
  await waitFor(() => expect(asked()).toContain('/workouts/w1'));
});

test('a second try after a failure asks only for what failed and leaves the screen in place', async () => {
  const { '/workout-sessions': history, ...rest } = answers;
  answers = rest;
  open();
  await screen.findByText("Couldn't load your plan for today.");
  asked();
  answers = { ...rest, '/workout-sessions': history ?? {} };
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  screen.getByRole('button', { name: 'Search' });
  await screen.findByText('Push and core');
  const again = asked();
  expect(again.filter((path) => path === '/workout-sessions')).toHaveLength(1);
  expect(again).not.toContain('/plans/current/next-workout');
});

test('while the server fails, the saved workout stays, with its age and a way to ask again', async () => {
  open();
  await screen.findByRole('button', { name: 'Start Workout' });
  const works = answers;
  answers = {};
  await act(() => cache.invalidateQueries());
  await screen.findByText(/^Last synced today/);
  screen.getByRole('button', { name: 'Start Workout' });
  expect(screen.queryByText("Couldn't load your plan for today.")).toBeNull();

  answers = works;
  fireEvent.press(screen.getAllByRole('button', { name: 'Try again' })[0]!);
  await waitFor(() => expect(screen.queryByText(/^Last synced/)).not.toBeOnTheScreen());
  screen.getByRole('button', { name: 'Start Workout' });
});

test('the workout is not praised for suiting a day on which the review would go lighter', async () => {
  const hard = { ...SESSION, status: 'completed', setLogs: [{ rpe: 9 }] };
  // On an earlier date, however late in the evening it is.
  const yesterday = new Date(Date.now() - 30 * 3_600_000).toISOString();
  answers['/recovery/readiness'] = { score: 49, band: 'moderate' };
  answers['/users/me/workout-settings'] = { trainingDays: [...WEEKDAY_KEYS] };
  await dailyReviewStore.memberReady('asha');
  const { unmount } = open();
  await screen.findByText(/Suits how recovered you are today/);
  unmount();
  cache.clear();

  answers['/workout-sessions'] = { items: [{ ...hard, startedAt: yesterday, completedAt: yesterday }] };
  open();
  await screen.findByText(/^Go lighter today/);
  expect(screen.queryByText(/Suits how recovered you are today/)).toBeNull();
  await dailyReviewStore.signedOut();
});

test("the coach's word of this week is shown; one that leads nowhere opens the list it stands in", async () => {
  const note = (kind: string, title: string, daysAgo: number, deepLink: string | null = null) => ({
    id: title,
    kind,
    title,
    body: '',
    deepLink,
    createdAt: new Date(Date.now() - daysAgo * 86_400_000).toISOString(),
  });
  const items = [
    note('billing', 'Receipt', 0),
    note('coach', 'Try another programme', 1, 'train/plan-proposal'),
    note('coach', 'Well done', 6),
    note('coach', 'Welcome', 9),
  ];
  // The suggestion has had its answer.
  answers['/plans/change-proposal'] = { proposal: null };
  answers['/notifications'] = { items, nextCursor: null, unreadCount: 0 };
  open();
  fireEvent.press(await screen.findByText('Well done'));
  await screen.findByText('Elsewhere');
  expect(screen.queryByText('Welcome')).toBeNull();
});

test('what failed for want of a network is no news once there is one', async () => {
  open();
  await screen.findByRole('button', { name: 'Start Workout' });
  startFakeServer(() => 'no answer');
  await act(async () => setOnline(false));
  fireEvent.press(screen.getByRole('button', { name: 'Try reconnecting' }));
  await waitFor(() => expect(cache.getQueryState(nextWorkoutQuery().queryKey)?.status).toBe('error'));
  screen.getByText('AVAILABLE OFFLINE');
  expect(screen.queryByRole('button', { name: 'View workout' })).toBeNull();
  cache.setQueryData<unknown>(workoutQuery('w1').queryKey, { id: 'w1', exercises: [] });
  await screen.findByRole('button', { name: 'View workout' });

  await act(async () => setOnline(true));
  screen.getByRole('button', { name: 'Start Workout' });
  expect(screen.queryByText(/^Last synced/)).toBeNull();
});

test('without a network a running workout is offered only when all of it is on the phone', async () => {
  answers['/workout-sessions'] = { items: [SESSION] };
  open();
  await screen.findByRole('button', { name: 'Resume session' });
  await act(async () => setOnline(false));
  screen.getByText("You're offline");
  expect(screen.queryByRole('button', { name: 'Resume workout' })).toBeNull();

  cache.setQueryData<unknown>(workoutSessionQuery('s1').queryKey, { ...SESSION, setLogs: [{}, {}, {}, {}] });
  cache.setQueryData<unknown>(workoutQuery('w2').queryKey, { id: 'w2' });
  await act(async () => setOnline(true));
  await act(async () => setOnline(false));
  screen.getByRole('button', { name: 'Resume workout' });
  screen.getByText('4 sets synced');
});
