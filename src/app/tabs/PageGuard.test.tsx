import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { ScreenContainer } from '../../ui/screen/ScreenContainer';
import { pageLayout } from './pageLayout';

const Stack = createNativeStackNavigator();

let broken = true;
const Page = () => {
  if (broken) throw new Error('an answer that nobody expected');
  return <Text>The page</Text>;
};

it('keeps the app alive when a page fails while it is drawn, and draws the page again on request', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
  await render(
    <NavigationContainer>
      <Stack.Navigator screenLayout={pageLayout}>
        <Stack.Screen name="Page" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();

  broken = false;
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByText('The page')).toBeOnTheScreen();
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
    <NavigationContainer initialState={{ index: 1, routes: [{ name: 'First' }, { name: 'Opened' }] }}>
      <Stack.Navigator screenLayout={pageLayout}>
        <Stack.Screen name="First" component={Page} />
        <Stack.Screen name="Opened" component={Opened} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.queryByText('Soon')).toBeNull();
  await fireEvent.press(await screen.findByText('Soon'));
  expect(screen.getByText('Here it is')).toBeOnTheScreen();
});
