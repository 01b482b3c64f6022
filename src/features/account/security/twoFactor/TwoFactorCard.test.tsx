import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type Answer, later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createTestCache } from '../../../../api/http/testCache';
import { storeTokens } from '../../../../api/http/tokens';
import { AuthProvider } from '../../../../auth/AuthProvider';
import { openDialogs, resetDialogs } from '../../../../platform/dialogs.fake';
import { resetSecureStore } from '../../../../platform/secureStore.fake';
import { onPhone } from '../../../../ui/onPhone';
import { TwoFactorCard } from './TwoFactorCard';

const Stack = createNativeStackNavigator<{ Profile: undefined; Security: undefined }>();
const navigation = createNavigationContainerRef<{ Profile: undefined; Security: undefined }>();

afterEach(() => {
  stopFakeServer();
  resetSecureStore();
  resetDialogs();
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

/** As far as the code that was given to the server. */
const switchOn = async (
  enable: (code: string, key?: string) => Answer | Promise<Answer>,
  isOn = () => false,
) => {
  startFakeServer(({ line, body, headers }) => {
    if (line.endsWith('/2fa/setup')) return [200, { secret: 'ABC', qrCodeDataUrl: 'data:,' }];
    if (line.endsWith('/2fa/enable')) return enable(Object(body).code, headers['idempotency-key']);
    return [200, { user: { id: 'asha', twoFactorEnabled: isOn() }, onboardingCompleted: true }];
  });
  await storeTokens('access', 'refresh');
  render(
    onPhone(
      <AuthProvider tasks={[]}>
        <NavigationContainer
          ref={navigation}
          initialState={{ routes: [{ name: 'Profile' }, { name: 'Security' }] }}
        >
          <Stack.Navigator>
            <Stack.Screen name="Profile">{() => null}</Stack.Screen>
            <Stack.Screen name="Security" component={TwoFactorCard} />
          </Stack.Navigator>
        </NavigationContainer>
      </AuthProvider>,
      createTestCache(),
    ),
  );
  press('Set up two-factor authentication');
  fireEvent.changeText(screen.getByLabelText('Password'), 'long-enough');
  press('Set up');
  fireEvent.changeText(await screen.findByLabelText('6-digit code'), '123 456');
  press('Enable');
};

test('whoever leaves before the recovery codes come is shown them all the same', async () => {
  const enabled = later<Answer>();
  await switchOn(() => enabled.promise);
  act(() => navigation.goBack());
  enabled.give([200, { recoveryCodes: ['aaaaa-bbbbb', 'ccccc-ddddd'] }]);
  await waitFor(() => expect(openDialogs()).toHaveLength(1));
  expect(openDialogs()[0]!.message).toContain('aaaaa-bbbbb\nccccc-ddddd');
});

test.each([[[]], [['12']], [['654321', 'Enable']]])(
  'whoever cancels after a lost answer is shown the recovery codes if it is on, also after typing %j',
  async ([typed, button]) => {
    let isOn = false;
    const lost = later<Answer>();
    await switchOn(
      (code) => {
        if (code !== '123456') return [422, { error: { code: 'invalid_code', message: 'Incorrect code.' } }];
        if (isOn) return [200, { recoveryCodes: ['aaaaa-bbbbb'] }];
        isOn = true;
        return lost.promise;
      },
      () => isOn,
    );
    await waitFor(() => expect(isOn).toBe(true));
    // Too late, and too early to know.
    press('Cancel');
    lost.give('no answer');
    await screen.findByText(/check your connection/);
    if (typed) fireEvent.changeText(screen.getByLabelText('6-digit code'), typed);
    if (button) {
      press(button);
      await screen.findByText('Incorrect code.');
    }
    press('Cancel');
    expect(await screen.findByText('aaaaa-bbbbb')).toBeVisible();
  },
);

test('whoever leaves after a lost answer is shown the recovery codes when they come back, though the code is old by then', async () => {
  let first: string | undefined;
  await switchOn(
    (_code, key) => {
      if (key === first) return [200, { recoveryCodes: ['aaaaa-bbbbb'] }];
      if (first) return [422, { error: { code: 'invalid_code', message: 'Incorrect code.' } }];
      first = key;
      return 'no answer';
    },
    () => first !== undefined,
  );
  await screen.findByText(/check your connection/);
  act(() => navigation.goBack());
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60 * 60_000);
  act(() => navigation.navigate('Security'));
  expect(await screen.findByText('aaaaa-bbbbb')).toBeVisible();
  clock.mockRestore();
});

test('whoever has typed a later code, which never arrived, is shown the recovery codes of the first one', async () => {
  const codes = new Map<string | undefined, string>();
  let isOnline = false;
  await switchOn(
    (code, key) => {
      codes.set(key, code);
      if (!isOnline) return 'no answer';
      if (codes.get(key) === '123456') return [200, { recoveryCodes: ['aaaaa-bbbbb'] }];
      return [422, { error: { code: 'invalid_code', message: 'Incorrect code.' } }];
    },
    () => isOnline,
  );
  await screen.findByText(/check your connection/);
  fireEvent.changeText(screen.getByLabelText('6-digit code'), '654321');
  press('Enable');
  await waitFor(() => expect(codes.size).toBe(2));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Cancel' })).toBeEnabled());
  isOnline = true;
  press('Cancel');
  expect(await screen.findByText('aaaaa-bbbbb')).toBeVisible();
});
