import { NavigationContainer, type NavigationProp, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { setCameraPermission, showCode } from '../../../platform/camera.fake';
import { answerDialog, openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { settingsVisits } from '../../../platform/systemSettings.fake';
import { Text } from '../../../ui/text/Text';
import { BarcodeScannerScreen } from './BarcodeScannerScreen';

const PRODUCT = { name: 'Muesli', basis: '100g', calories: 52.5, proteinG: 3.49, carbsG: 1, fatG: 0 };

const Stack = createNativeStackNavigator<FuelRoutes>();
let goBack: () => void;
let scan: () => void;
const Elsewhere = () => {
  const navigation = useNavigation<NavigationProp<FuelRoutes>>();
  goBack = navigation.goBack;
  scan = () => navigation.navigate('BarcodeScanner', { mealType: 'lunch' });
  return (
    <>
      <Text>Elsewhere</Text>
      <TextInput aria-label="Meal" />
    </>
  );
};

let answers: ([number, object] | 'no answer' | Promise<[number, object]>)[];
let sent: ReturnType<typeof startFakeServer>;

const open = (first: 'BarcodeScanner' | 'LogMeal' = 'BarcodeScanner') =>
  render(
    <QueryClientProvider
      client={new QueryClient({ defaultOptions: { mutations: { gcTime: Number.POSITIVE_INFINITY } } })}
    >
      <NavigationContainer>
        <Stack.Navigator initialRouteName={first} screenOptions={{ headerShown: false }}>
          <Stack.Screen name="FuelDashboard" component={Elsewhere} />
          <Stack.Screen
            name="BarcodeScanner"
            component={BarcodeScannerScreen}
            initialParams={{ mealType: 'lunch' }}
          />
          <Stack.Screen name="LogMeal" component={Elsewhere} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );

beforeEach(() => {
  answers = [];
  sent = startFakeServer(() => answers.shift() ?? [500, {}]);
});
afterEach(() => {
  stopFakeServer();
  resetDialogs();
  setCameraPermission('granted');
});

test('without permission there is a way on from each state', () => {
  setCameraPermission('unknown');
  open();
  screen.getByLabelText('Loading');
  act(() => setCameraPermission('refused'));
  expect(screen.queryByRole('button', { name: 'Allow camera' })).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Open settings' }));
  expect(settingsVisits()).toBe(1);
  act(() => setCameraPermission('askable'));
  fireEvent.press(screen.getByRole('button', { name: 'Allow camera' }));
  screen.getByText('Point your camera at a barcode');
});

test('whoever refuses the camera comes back to the meal that they had begun to type', () => {
  setCameraPermission('refused');
  open('LogMeal');
  fireEvent.changeText(screen.getByLabelText('Meal'), 'Two rotis');
  act(() => scan());
  fireEvent.press(screen.getByRole('button', { name: 'Search or enter food manually' }));
  screen.getByDisplayValue('Two rotis');
});

test('one code at a time is looked up, and after a failed look-up and a way round, the next', async () => {
  answers = [
    [503, {}],
    [200, { found: true, product: PRODUCT }],
  ];
  open();
  act(() => {
    showCode('1');
    showCode('1');
  });
  await waitFor(() => expect(openDialogs()).toHaveLength(1));
  act(() => answerDialog('Log manually'));
  await screen.findByText('Elsewhere');
  expect(showCode('2')).toBe(false);
  act(() => goBack());
  act(() => void showCode('2'));
  await screen.findByText('Brand and serving not listed');
  screen.getByText('53 kcal');
  expect(showCode('3')).toBe(false);
  expect(sent.map(({ line }) => line.split('/').at(-1))).toEqual(['1', '2']);
});

test('a product that is added after the member has gone on moves nobody', async () => {
  const added = later<[number, object]>();
  answers = [[200, { found: true, product: PRODUCT }], added.promise];
  open();
  act(() => void showCode('1'));
  fireEvent.press(await screen.findByRole('button', { name: 'Add to Meal' }));
  fireEvent.press(screen.getByRole('button', { name: 'Edit details' }));
  await screen.findByText('Elsewhere');
  await act(async () => added.give([200, {}]));
  act(() => goBack());
  await screen.findByRole('button', { name: 'Add to Meal' });
  expect(sent.at(-1)?.body).toEqual({
    mealType: 'lunch',
    name: 'Muesli',
    calories: 53,
    proteinG: 3,
    carbsG: 1,
    fatG: 0,
  });
});
