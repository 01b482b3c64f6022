import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { createTestCache } from '../../api/http/testCache';
import { answerDialog } from '../../platform/dialogs.fake';
import { onPhone } from '../../ui/onPhone';
import { SyncDashboardScreen } from './devices/dashboard/SyncDashboardScreen';
import { HealthConnectScreen } from './healthConnect/consents/HealthConnectScreen';

const DEVICE = { device: { id: 'it', name: 'Garmin', lastSyncAt: null, permissions: [] }, latestRun: null };
const CONNECTION = { id: 'it', provider: 'garmin', scopes: ['steps'], status: 'connected' };

afterEach(stopFakeServer);

test.each([
  ['/devices', '/devices/sync-status', DEVICE, SyncDashboardScreen, 'Remove', 'Remove'],
  ['/health-connections', '/health-connections', CONNECTION, HealthConnectScreen, 'Revoke access', 'Revoke'],
])('what was removed from %s with only its answer lost leaves the page', async (...row) => {
  const [path, list, record, Page, button, sure] = row;
  let items: object[] = [record];
  startFakeServer(({ line }) => {
    if (line === `GET ${list}`) return [200, { items }];
    if (line !== `DELETE ${path}/it`) return [200, { items: [] }];
    items = [];
    return 'no answer';
  });
  const Stack = createNativeStackNavigator();
  const page = (
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Page" component={Page as ComponentType<object>} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  render(onPhone(page, createTestCache()));
  fireEvent.press(await screen.findByRole('button', { name: button }));
  answerDialog(sure);
  await waitFor(() => expect(screen.queryByText('Garmin')).toBeNull());
});
