import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { GuidanceRequest } from '../../../../api/coaching/guidance';
import { startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { onPhone } from '../../../../ui/onPhone';
import { RequestGuidanceScreen } from './RequestGuidanceScreen';

const Stack = createNativeStackNavigator<MoreRoutes>();

afterEach(stopFakeServer);

test('whoever cancels a request to change it finds the form as they had filled it in', async () => {
  const requests: GuidanceRequest[] = [];
  const sent = startFakeServer(({ line }) => {
    if (line.endsWith('/cancel')) requests[0]!.status = 'cancelled';
    else if (line === 'POST /coaching/guidance-requests') {
      requests.unshift({ id: 'g1', status: 'open', serviceType: 'nutrition', rematchCount: 0 });
    } else if (line === 'GET /coaching/guidance-requests') return [200, requests];
    return [204];
  });
  const cache = createTestCache();
  render(
    onPhone(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="RequestGuidance" component={RequestGuidanceScreen} />
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
  const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
  const bodies = () =>
    sent.filter(({ line }) => line === 'POST /coaching/guidance-requests').map(({ body }) => body);

  await press('Nutrition');
  await press('Female coach');
  fireEvent.changeText(screen.getByLabelText(/^Anything your coach should know/), ' Nuts \n');
  await press('Send request');
  await press('Cancel request');
  await press('Send request');
  await waitFor(() => expect(bodies()).toHaveLength(2));
  const wishes = { serviceType: 'nutrition', coachGender: 'female' };
  expect(bodies()).toEqual([{ ...wishes, userNote: 'Nuts' }, wishes]);
  await screen.findByRole('button', { name: 'Cancel request' });
});
