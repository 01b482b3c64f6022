import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { answerDialog } from '../../../platform/dialogs.fake';
import { onPhone } from '../../../ui/onPhone';
import { RoutinesScreen } from './RoutinesScreen';

const Stack = createNativeStackNavigator<TrainRoutes>();

afterEach(stopFakeServer);

test('a routine whose deletion was answered too late is deleted when the member tries again', async () => {
  const cache = createTestCache();
  startFakeServer(() => [200, { items: [{ id: 'r1', name: 'Legs', exercises: [] }] }]);
  render(
    onPhone(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Routines" component={RoutinesScreen} />
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
  const deletion = await screen.findByRole('button', { name: 'Delete' });
  const gone = { error: { code: 'not_found', message: "We couldn't find that routine." } };
  startFakeServer(({ line }) => (line === 'GET /routines' ? [200, { items: [] }] : [404, gone]));
  fireEvent.press(deletion);
  await act(async () => answerDialog('Delete'));
  await screen.findByText('Routine deleted');
});
