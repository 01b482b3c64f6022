import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider, skipToken, useQuery } from '@tanstack/react-query';
import { act, cleanup, render } from '@testing-library/react-native';
import { queryClient } from '../../api/cache/queryClient';
import { untilNextChange } from '../../api/cache/untilNextChange';
import { apiClient } from '../../api/http/client';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { todayWaterLogsQuery } from '../../api/nutrition/waterLogs';
import { appCover } from '../../platform/appCover';
import { resetAppState, setAppPhase } from '../../platform/appState.fake';
import { resetNetwork, setOnline } from '../../platform/network.fake';
import { pageLayout } from './pageLayout';

type Routes = { Below: undefined; Above: undefined };
const Stack = createNativeStackNavigator<Routes>();
const navigation = createNavigationContainerRef<Routes>();

let asked: string[] = [];
const water = todayWaterLogsQuery().queryKey;
const pageOf = (name: string) => () => {
  const ask = (shown: string) => ({ queryFn: async () => asked.push(shown) });
  useQuery({ ...ask(name), queryKey: [name], staleTime: untilNextChange });
  useQuery<unknown>({ ...ask('water'), queryKey: water });
  return name === 'below' ? <Weight /> : null;
};
const WEIGHT = ['weight'];
let drawn: unknown[] = [];
function Weight() {
  drawn.push(useQuery({ queryKey: WEIGHT, queryFn: skipToken }).data);
  return null;
}
const Below = pageOf('below');
const Above = pageOf('above');

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const askedBy = async (step: () => void) => {
  asked = [];
  await act(async () => step());
  await pass(100);
  return asked.sort();
};
const comeBack = () => {
  setAppPhase('background');
  setAppPhase('active');
};

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 22) });
  await render(
    <QueryClientProvider client={queryClient}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenLayout={pageLayout}>
          <Stack.Screen name="Below" component={Below} />
          <Stack.Screen name="Above" component={Above} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await pass(1000);
});
afterEach(() => {
  cleanup();
  queryClient.clear();
  resetAppState();
  resetNetwork();
  stopFakeServer();
  jest.useRealTimers();
});

test('a page that is seen again asks for what is no longer fresh, and none that nobody sees', async () => {
  expect(await askedBy(() => navigation.navigate('Above'))).toEqual(['above']);
  expect(await askedBy(comeBack)).toEqual([]);
  await pass(31_000);
  expect(await askedBy(comeBack)).toEqual(['above', 'water']);
  expect(await askedBy(() => navigation.goBack())).toEqual(['below']);
  expect(await askedBy(comeBack)).toEqual([]);
});

test('a page that nobody sees draws nothing, and has drawn all of it before it is seen again', async () => {
  const weight = (kilos: number) => act(async () => queryClient.setQueryData(WEIGHT, kilos));
  await weight(70);
  await pass(10);
  expect(drawn.at(-1)).toBe(70);
  await act(async () => navigation.navigate('Above'));
  await pass(100);
  drawn = [];
  await weight(71);
  await pass(100);
  expect(drawn).toEqual([]);
  act(() => navigation.goBack());
  expect(drawn.at(-1)).toBe(71);
});

test('nothing is asked for behind the lock, and all that the page shows once it is open', async () => {
  await pass(31_000);
  expect(
    await askedBy(() => {
      appCover.set(true);
      comeBack();
    }),
  ).toEqual([]);
  expect(await askedBy(() => appCover.set(false))).toEqual(['below', 'water']);
});

test('without a network a page keeps what it had, and asks as soon as there is one', async () => {
  await pass(31_000);
  await askedBy(() => setOnline(false));
  await pass(3_600_000);
  expect(await askedBy(() => setOnline(true))).toEqual(['below', 'water']);
});

test('at midnight the open page asks for the new day, however fresh the old one is', async () => {
  await askedBy(() => navigation.navigate('Above'));
  await pass(2 * 3_600_000 - 10_000);
  expect(await askedBy(comeBack)).toEqual(['above', 'water']);
  expect(await askedBy(() => jest.advanceTimersByTime(10_000))).toEqual(['water']);
});

test('what follows from all that a member enters is asked for after any change, however fresh', async () => {
  startFakeServer(() => [204]);
  await askedBy(() => navigation.navigate('Above'));
  await act(() => apiClient.post('/meal-logs', {}));
  expect(await askedBy(() => navigation.goBack())).toEqual(['below']);
});
