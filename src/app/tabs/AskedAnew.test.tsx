import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import { resetAppState, setAppPhase } from '../../platform/appState.fake';
import { pageLayout } from './pageLayout';

jest.mock('../../auth/AuthProvider', () => ({ useAuth: () => ({ renewUser: () => {} }) }));

const Stack = createNativeStackNavigator<{ Below: undefined; Above: undefined }>();
const navigation = createNavigationContainerRef<{ Below: undefined; Above: undefined }>();

let asked: string[] = [];
const pageOf = (name: string) => () => {
  const ask = (shown: string) => ({ queryKey: [shown], queryFn: async () => asked.push(shown) });
  useQuery(ask(name));
  useQuery(ask('both'));
  return null;
};
const Below = pageOf('below');
const Above = pageOf('above');

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  resetAppState();
  jest.useRealTimers();
});

test('a page that is seen again asks for what is no longer fresh, and none that nobody sees', async () => {
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: 30_000 } } });
  await render(
    <QueryClientProvider client={client}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenLayout={pageLayout}>
          <Stack.Screen name="Below" component={Below} />
          <Stack.Screen name="Above" component={Above} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
  const askedAfter = async (seconds: number, step: () => void) => {
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    asked = [];
    await act(async () => step());
    await act(() => jest.advanceTimersByTimeAsync(100));
    return asked.toSorted();
  };
  const comeBack = () => {
    setAppPhase('background');
    setAppPhase('active');
  };
  expect(await askedAfter(1, () => navigation.navigate('Above'))).toEqual(['above']);
  expect(await askedAfter(1, comeBack)).toEqual([]);
  expect(await askedAfter(31, comeBack)).toEqual(['above', 'both']);
  expect(await askedAfter(1, () => navigation.goBack())).toEqual(['below']);
  expect(await askedAfter(1, comeBack)).toEqual([]);
  client.clear();
});
