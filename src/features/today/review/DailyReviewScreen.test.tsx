import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { QueryClient } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import type { TodayRoutes } from '../../../navigation/tabRoutes';
import { resetAppState, setAppPhase } from '../../../platform/appState.fake';
import { resetClock, setNow } from '../../../platform/clock.fake';
import { resetKeyValueStore } from '../../../platform/keyValueStore.fake';
import { onPhone } from '../../../ui/onPhone';
import { dailyReviewStore } from '../../suggestions/dailyReviewStore';
import { DailyReviewScreen } from './DailyReviewScreen';

const Stack = createNativeStackNavigator<TodayRoutes>();

const SWITCH = {
  id: 'r1',
  status: 'active',
  kind: 'switch_program',
  suggestedProgramName: 'Strength',
  rationale: 'You did all of it.',
};

let decide: () => [number, object] | 'no answer';
let sent: ReturnType<typeof startFakeServer>;
let cache: QueryClient;

beforeEach(async () => {
  setNow(new Date());
  decide = () => [200, {}];
  const answers: Record<string, object> = {
    '/workout-sessions': { items: [] },
    '/plans/current/next-workout': { nextWorkout: { plan: {}, workout: { id: 'w', name: 'Upper A' } } },
    '/recovery/readiness': { band: 'rest', score: 20 },
    '/recommendations/current': { recommendation: SWITCH },
    '/users/me/workout-settings': { trainingDays: [] },
  };
  sent = startFakeServer(({ line }) => {
    const [method, path = ''] = line.split(/[ ?]/);
    if (method === 'POST') return decide();
    return answers[path] ? [200, answers[path]] : [501, {}];
  });
  await dailyReviewStore.memberReady('asha');
  cache = createTestCache();
  render(
    onPhone(
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="DailyReview" component={DailyReviewScreen} />
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
  await screen.findByText('✦ Go lighter today');
  await read();
});
afterEach(async () => {
  await dailyReviewStore.signedOut();
  stopFakeServer();
  resetClock();
  resetAppState();
  resetKeyValueStore();
});

/** For as long as nobody can have read what has come up. */
const read = () => act(() => new Promise((resolve) => setTimeout(resolve, 550)));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const decisions = () => dailyReviewStore.state().decisions.map(({ kind, outcome }) => `${kind} ${outcome}`);
const posts = () => sent.filter(({ line }) => line.startsWith('POST')).map(({ body }) => body);

test('answers each idea once it can have been read, and a lost answer again', async () => {
  press('Use it');
  await screen.findByText('✦ Switch to Strength');
  press('Use it');
  expect(posts()).toEqual([]);

  await read();
  decide = () => 'no answer';
  press('Use it');
  await screen.findByText('Your plan: check your connection and try again.');
  screen.getByText('✦ Switch to Strength');
  expect(decisions()).toEqual(['lighter_day used']);

  decide = () => [200, {}];
  press('Use it');
  await screen.findByText('✓ All set for today');
  expect(posts()).toEqual([{ action: 'accept' }, { action: 'accept' }]);
  expect(decisions()).toEqual(['lighter_day used', 'switch_program used']);
  screen.getByText('2 used, 0 skipped.');
  screen.getByRole('button', { name: 'Start gentle mobility' });
});

test('a coach who has taken over decides, and the review goes on', async () => {
  press('Skip');
  await screen.findByText('✦ Switch to Strength');
  await read();
  decide = () => [409, { error: { code: 'coach_manages_plan', message: 'Ask your coach.' } }];
  press('Use it');
  await screen.findByText('Your coach reviews plan changes for you');
  screen.getByText('0 used, 1 skipped.');
  expect(decisions()).toEqual(['lighter_day skipped']);
  expect(screen.queryByText('Start gentle mobility')).toBeNull();
});

test('left open overnight, it asks about the new day, by the answers of the new day', async () => {
  press('Use it');
  await screen.findByText('✦ Switch to Strength');
  const updatedAt = Date.now() + 86_400_000;
  setNow(new Date(updatedAt));
  act(() => setAppPhase('active'));
  await waitFor(() => expect(screen.queryByText('✦ Switch to Strength')).not.toBeOnTheScreen());
  expect(screen.queryByText(/Go lighter/)).toBeNull();

  act(() => {
    for (const { queryKey, state } of cache.getQueryCache().getAll()) {
      if (state.data !== undefined) cache.setQueryData(queryKey, state.data, { updatedAt });
    }
  });
  await screen.findByText('✦ Go lighter today');
  screen.getByText(/^Step 1 of 2/);
});
