import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { ScreenContainer } from '../../ui/screen/ScreenContainer';
import { pageLayout } from './pageLayout';

const Stack = createNativeStackNavigator();

type Answer = { days: string[] };

const fetchPlan = jest.fn<Promise<Answer>, []>();
const Page = () => {
  const { data } = useQuery({ queryKey: ['plans'], queryFn: fetchPlan, retry: false });
  return <Text>{data ? `On ${data.days.join()}` : 'Soon'}</Text>;
};

it('keeps the app alive when an older answer fails a page, and draws that from a new one on request', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
  const cache = new QueryClient();
  // As an earlier version of the app has saved it, before there were days.
  cache.setQueryData(['plans'], {});
  cache.setQueryData(['recipes'], 'which no page has shown yet');
  await cache.invalidateQueries({ refetchType: 'none' });
  await render(
    <QueryClientProvider client={cache}>
      <NavigationContainer>
        <Stack.Navigator screenLayout={pageLayout}>
          <Stack.Screen name="Page" component={Page} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
  const tryAgain = async () => fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  fetchPlan.mockRejectedValueOnce(new Error('no network'));
  await tryAgain();
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
  expect(cache.getQueryData(['plans'])).toEqual({});

  fetchPlan.mockResolvedValue({ days: ['Monday'] });
  await tryAgain();
  expect(await screen.findByText('On Monday')).toBeOnTheScreen();
  cache.clear();
  consoleError.mockRestore();
});

const Loading = ({ onLoad }: { onLoad: () => void }) => (
  <ScreenContainer title="Loading">
    <Text onPress={onLoad}>Soon</Text>
  </ScreenContainer>
);
const Loaded = () => (
  <ScreenContainer title="Loaded">
    <Text>Here it is</Text>
  </ScreenContainer>
);
const Opened = () => {
  const [isLoaded, setIsLoaded] = useState(false);
  return isLoaded ? <Loaded /> : <Loading onLoad={() => setIsLoaded(true)} />;
};

it('draws what takes the place of an open page at once, with no empty frame between', async () => {
  await render(
    <QueryClientProvider client={new QueryClient()}>
      <NavigationContainer initialState={{ index: 1, routes: [{ name: 'First' }, { name: 'Opened' }] }}>
        <Stack.Navigator screenLayout={pageLayout}>
          <Stack.Screen name="First" component={Loaded} />
          <Stack.Screen name="Opened" component={Opened} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
  expect(screen.queryByText('Soon')).toBeNull();
  await fireEvent.press(await screen.findByText('Soon'));
  expect(screen.getByText('Here it is')).toBeOnTheScreen();
});
