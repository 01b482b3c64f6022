import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { openOwnPages } from '../../../navigation/ownPages';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { resetDialogs } from '../../../platform/dialogs.fake';
import { RecipeDetailScreen } from './RecipeDetailScreen';

const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const never = { gcTime: Number.POSITIVE_INFINITY, retry: false };
const Stack = createNativeStackNavigator<FuelRoutes>();
const Dashboard = () => <Text>Eaten today</Text>;

const recipe = (id: string) => ({
  id,
  name: `Dish ${id}`,
  mealType: 'dinner',
  calories: 400,
  proteinG: 20,
  carbsG: 50,
  fatG: 10,
  prepTimeMinutes: 20,
  tags: [],
  ingredients: [{ name: 'Rice', quantity: '1 katori' }],
  allergens: ['Dairy', 'Nuts'],
});

let logged = later<[number, object]>();
let sent: ReturnType<typeof startFakeServer>;

const open = async () => {
  const navigation = createNavigationContainerRef<FuelRoutes>();
  const cache = new QueryClient({ defaultOptions: { queries: never, mutations: never } });
  render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <QueryClientProvider client={cache}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator UNSTABLE_router={openOwnPages}>
            <Stack.Screen name="FuelDashboard" component={Dashboard} />
            <Stack.Screen name="RecipeDetail" component={RecipeDetailScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
  const show = async (recipeId: string) => {
    act(() => navigation.navigate('RecipeDetail', { recipeId }));
    await screen.findByRole('heading', { name: `Dish ${recipeId}` });
  };
  await show('a');
  return { navigation, show };
};

beforeEach(() => {
  logged = later();
  sent = startFakeServer(({ line }) => {
    if (line === 'POST /meal-logs') return logged.promise;
    if (line === 'GET /users/me/onboarding')
      return [200, { onboardingProfile: { allergens: ['Nuts', 'Soy'] } }];
    const [, id] = /^GET \/recipes\/(\w+)/.exec(line) ?? [];
    return [200, id ? recipe(id) : { items: [] }];
  });
});
afterEach(() => {
  cleanup();
  stopFakeServer();
  resetDialogs();
});

test('a dish that was saved before the member told of an allergy names what harms them', async () => {
  await open();
  expect(await screen.findByText('Nuts')).toBeOnTheScreen();
});

test('a logged recipe leads to the day, with one request for two presses', async () => {
  const { navigation } = await open();
  fireEvent.press(screen.getByRole('button', { name: 'Log This Meal' }));
  fireEvent.press(await screen.findByRole('button', { name: 'Logging…' }));
  logged.give([200, {}]);
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('FuelDashboard'));
  const posts = sent.filter(({ line }) => line === 'POST /meal-logs');
  expect(posts.map(({ body }) => body)).toEqual([{ mealType: 'dinner', recipeId: 'a', name: 'Dish a' }]);
});

test('a recipe that is opened again while it is being logged leads to the day as well', async () => {
  const { navigation, show } = await open();
  fireEvent.press(screen.getByRole('button', { name: 'Log This Meal' }));
  act(() => navigation.goBack());
  await show('a');
  fireEvent.press(screen.getByRole('button', { name: 'Log This Meal' }));
  await screen.findByRole('button', { name: 'Logging…' });
  logged.give([200, {}]);
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('FuelDashboard'));
  expect(sent.filter(({ line }) => line === 'POST /meal-logs')).toHaveLength(1);
});

test('another recipe in its place has no ticks, and stays when the first one is logged', async () => {
  const { navigation, show } = await open();
  fireEvent.press(screen.getByRole('checkbox', { name: 'Rice, 1 katori' }));
  expect(screen.getByRole('checkbox')).toBeChecked();
  fireEvent.press(screen.getByRole('button', { name: 'Log This Meal' }));
  await show('b');
  expect(screen.getByRole('checkbox')).not.toBeChecked();
  await act(async () => {
    logged.give([200, {}]);
    await new Promise((resolve) => setTimeout(resolve, 50)); // time in which it would lead away
  });
  expect(navigation.getCurrentRoute()?.params).toEqual({ recipeId: 'b' });
});
