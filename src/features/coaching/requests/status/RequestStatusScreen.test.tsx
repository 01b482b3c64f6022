import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { BookingBlock } from '../../../../api/coaching/professionals';
import type { CoachingRelationship } from '../../../../api/coaching/relationships';
import { startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { answerDialog, resetDialogs } from '../../../../platform/dialogs.fake';
import { onPhone } from '../../../../ui/onPhone';
import { RequestStatusScreen } from './RequestStatusScreen';

const Stack = createNativeStackNavigator<MoreRoutes>();
const navigation = createNavigationContainerRef<MoreRoutes>();

let relationships: CoachingRelationship[];
let answerCancelling: () => [number, unknown?] | 'no answer';

const open = (changes: Partial<CoachingRelationship>, bookingBlock?: BookingBlock) => {
  relationships = [
    {
      relationshipId: 'r1',
      professionalId: 'ravi',
      professionalFullName: 'Ravi Rao',
      serviceType: 'fitness',
      status: 'requested',
      stuck: false,
      createdAt: '2026-03-01T12:00:00.000Z',
      feeMissing: false,
      ...changes,
    },
  ];
  startFakeServer(({ line }) => {
    if (line.endsWith('/cancel')) return answerCancelling();
    if (line.endsWith('/professionals/ravi')) return [200, { offerings: [], bookingBlock }];
    return line.endsWith('/status') ? [200, { relationships }] : [404];
  });
  const cache = createTestCache();
  render(
    onPhone(
      <NavigationContainer
        ref={navigation}
        initialState={{
          routes: [{ name: 'MoreHub' }, { name: 'RequestStatus', params: { relationshipId: 'r1' } }],
        }}
      >
        <Stack.Navigator>
          <Stack.Screen name="MoreHub">{() => <Text>More</Text>}</Stack.Screen>
          <Stack.Screen name="RequestStatus" component={RequestStatusScreen} />
          <Stack.Screen name="ProfessionalRelationship">{() => <Text>All requests</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
};
afterEach(() => {
  stopFakeServer();
  resetDialogs();
});

const cancel = async () => {
  fireEvent.press(await screen.findByRole('button', { name: 'Cancel request' }));
  act(() => answerDialog('Cancel request'));
};

test('a refused cancellation says why, and one that may have gone through never says that it failed', async () => {
  answerCancelling = () => [409, { error: { code: 'not_cancellable', message: 'This is paid for.' } }];
  open({});
  await cancel();
  await screen.findByText('This is paid for.');
  answerCancelling = () => {
    relationships = [];
    return 'no answer';
  };
  await cancel();
  await screen.findByText('My coaches: check your connection and try again.');
  await waitFor(() => expect(screen.queryByText(/Ravi/)).not.toBeOnTheScreen());
});

test('whoever has paid and got no session is told how to get the money back, also after a block', async () => {
  const failed = { status: 'activation_failed', paymentId: 'p1' } as const;
  open(failed);
  await screen.findByText(/^If you change your professional, what you paid for this session goes back/);
  screen.unmount();
  open(failed, { reason: 'blocked_by_member' });
  await screen.findByRole('button', { name: 'Change fitness professional (Ravi)' });
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test('coaching that has begun is no open request: an old notice leads to all of them, once', async () => {
  open({ status: 'active' });
  await screen.findByText('All requests');
  expect(screen.queryByText(/No charge/)).toBeNull();
  act(() => navigation.navigate('RequestStatus', { relationshipId: 'r1' }));
  await waitFor(() =>
    expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual([
      'MoreHub',
      'ProfessionalRelationship',
    ]),
  );
});
