import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { answerDialog } from '../../../platform/dialogs.fake';
import { ToastProvider } from '../../../ui/dialogs/ToastProvider';
import { RoutinesScreen } from './RoutinesScreen';

const Stack = createNativeStackNavigator<TrainRoutes>();

afterEach(stopFakeServer);

test('a routine whose deletion was answered too late is deleted when the member tries again', async () => {
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity, retry: false } } });
  startFakeServer(() => [200, { items: [{ id: 'r1', name: 'Legs', exercises: [] }] }]);
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <QueryClientProvider client={cache}>
        <ToastProvider>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="Routines" component={RoutinesScreen} />
            </Stack.Navigator>
          </NavigationContainer>
        </ToastProvider>
      </QueryClientProvider>
    </SafeAreaInsetsContext>,
  );
  const deletion = await screen.findByRole('button', { name: 'Delete' });
  const gone = { error: { code: 'not_found', message: "We couldn't find that routine." } };
  startFakeServer(({ line }) => (line === 'GET /routines' ? [200, { items: [] }] : [404, gone]));
  fireEvent.press(deletion);
  await act(async () => answerDialog('Delete'));
  await screen.findByText('Routine deleted');
});
