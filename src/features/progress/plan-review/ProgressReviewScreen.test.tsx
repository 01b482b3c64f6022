import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { QueryClient } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { currentRecommendationQuery } from '../../../api/training/recommendations';
import type { ProgressRoutes } from '../../../navigation/tabRoutes';
import { onPhone } from '../../../ui/onPhone';
import { ProgressReviewScreen } from './ProgressReviewScreen';

const Stack = createNativeStackNavigator<ProgressRoutes>();

const openReview = (cache: QueryClient) =>
  render(
    onPhone(
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="ProgressReview" component={ProgressReviewScreen} />
          <Stack.Screen name="WhyThisChanged">{() => <Text>The reason</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );

afterEach(stopFakeServer);

test('what could not be loaded is not said to be missing', async () => {
  startFakeServer(({ line }) =>
    line.endsWith('/recommendations/current') ? [200, { recommendation: null }] : [500],
  );
  openReview(createTestCache());
  await waitFor(() => expect(screen.getAllByText('Try again')).toHaveLength(3));
  expect(screen.queryByText(/^No completed workouts|^No weigh-ins|^Generate a plan first/)).toBeNull();
});

test('whoever has stopped their program finds another one from here', async () => {
  startFakeServer(({ line }) => {
    if (line.endsWith('/recommendations/current')) return [200, { recommendation: null }];
    return line.endsWith('/plans/current') ? [200, { plan: null }] : [500];
  });
  openReview(createTestCache());
  expect(await screen.findByRole('button', { name: 'Browse programs' })).toBeVisible();
});

test('an answer from before the check does not take its advice away', async () => {
  const before = later<[number, object]>();
  const advice = {
    id: 'r1',
    planId: 'p1',
    status: 'active',
    kind: 'no_change',
    rationale: 'You did it all.',
  };
  startFakeServer(({ line }) => {
    if (line.endsWith('/recommendations/current')) return before.promise;
    if (line.endsWith('/recommendations/generate')) return [200, advice];
    return line.endsWith('/plans/current') ? [200, { plan: { status: 'generated' } }] : [500];
  });
  const cache = createTestCache();
  cache.setQueryData(currentRecommendationQuery().queryKey, null, { updatedAt: 1 });
  openReview(cache);
  fireEvent.press(await screen.findByRole('button', { name: 'Check for a Recommendation' }));
  expect(await screen.findByText('The reason')).toBeVisible();
  await act(async () => before.give([200, { recommendation: null }]));
  expect(cache.getQueryData(currentRecommendationQuery().queryKey)).toEqual(advice);
});
