import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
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
