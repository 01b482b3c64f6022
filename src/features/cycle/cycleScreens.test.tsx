import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { createTestCache } from '../../api/http/testCache';
import { storeTokens } from '../../api/http/tokens';
import { AuthProvider } from '../../auth/AuthProvider';
import { resetAppState, setAppPhase } from '../../platform/appState.fake';
import { resetClock, setNow } from '../../platform/clock.fake';
import { answerDialog, resetDialogs } from '../../platform/dialogs.fake';
import { cachedFiles, files, resetFiles } from '../../platform/files.fake';
import { planned, resetNotifications, setNotificationPermission } from '../../platform/notifications.fake';
import { failSecureWrites, resetSecureStore, secureStore } from '../../platform/secureStore.fake';
import { ToastProvider } from '../../ui/dialogs/ToastProvider';
import { CycleScreen } from './CycleScreen';
import { CycleSettingsScreen } from './CycleSettingsScreen';
import { type CycleDoc, emptyDoc } from './diary/cycleDoc';
import { forgetCycleSession, getCycleState } from './diary/cycleSession';
import { memberKey } from './diary/cycleStore';

const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef<{ Cycle: undefined; Elsewhere: undefined }>();
const Elsewhere = () => null;

const keep = async (value: string) => {
  await secureStore.set(`${memberKey('asha')}.m`, '{"slot":0,"count":1}');
  await secureStore.set(`${memberKey('asha')}.s0.0`, value);
};
const diary = (changes: Partial<CycleDoc> = {}) =>
  JSON.stringify({
    ...emptyDoc('asha'),
    setup: { done: true, usualCycle: 28, usualPeriod: null },
    ...changes,
  });

const open = (component: () => React.JSX.Element) =>
  render(
    <SafeAreaProvider initialMetrics={METRICS}>
      <QueryClientProvider client={createTestCache()}>
        <AuthProvider tasks={[]}>
          <ToastProvider>
            <NavigationContainer ref={navigation}>
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name="Cycle" component={component} />
                <Stack.Screen name="Elsewhere" component={Elsewhere} />
              </Stack.Navigator>
            </NavigationContainer>
          </ToastProvider>
        </AuthProvider>
      </QueryClientProvider>
    </SafeAreaProvider>,
  );

const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
const noted = () => getCycleState().saved?.days;

beforeEach(async () => {
  setNow('2026-03-10T22:00:00');
  await storeTokens('access', 'refresh');
  startFakeServer(({ line }) => {
    if (line === 'GET /users/me') {
      return [200, { user: { id: 'asha', fullName: 'Asha Verma' }, onboardingCompleted: true }];
    }
    if (line === 'GET /users/me/onboarding') return [200, { onboardingProfile: { gender: 'female' } }];
    return 'no answer';
  });
});

afterEach(async () => {
  cleanup();
  await forgetCycleSession();
  stopFakeServer();
  jest.restoreAllMocks();
  for (const reset of [resetSecureStore, resetAppState, resetClock]) reset();
  for (const reset of [resetDialogs, resetFiles, resetNotifications]) reset();
});

test('what could not be saved is still chosen, and saved by a second try', async () => {
  await keep(diary({ days: { '2026-03-10': { mood: 'low' } } }));
  open(CycleScreen);
  await press('Edit today');
  await press('Heavy');
  fireEvent.changeText(screen.getByLabelText('Note'), 'Since four');
  failSecureWrites(true);
  await press('Save');
  await screen.findByText("Couldn't save on this phone. Try again.");
  expect(noted()).toEqual({ '2026-03-10': { mood: 'low' } });
  failSecureWrites(false);
  await press('Save');
  const log = { flow: 'heavy', mood: 'low', note: 'Since four' };
  await waitFor(() => expect(noted()).toEqual({ '2026-03-10': log }));
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
});

test('a page left open overnight logs the new day', async () => {
  await keep(diary());
  open(CycleScreen);
  await screen.findByRole('button', { name: 'Log today' });
  setNow('2026-03-11T06:00:00');
  act(() => setAppPhase('active'));
  await press('Log today');
  await press('Heavy');
  await press('Save');
  await waitFor(() => expect(noted()).toEqual({ '2026-03-11': { flow: 'heavy' } }));
});

test('a day that was opened before a flight west is saved after it', async () => {
  await keep(diary());
  open(CycleScreen);
  await press('Log today');
  await press('Heavy');
  setNow('2026-03-09T20:00:00');
  act(() => setAppPhase('active'));
  await press('Save');
  await waitFor(() => expect(noted()).toEqual({ '2026-03-10': { flow: 'heavy' } }));
});

test('the first questions stay open until the phone has the answers', async () => {
  open(CycleScreen);
  await press('Next month');
  await press(/^Thursday,? 5 March$/);
  await press('Continue');
  await press('Continue');
  failSecureWrites(true);
  await press('Finish');
  await screen.findByText("Couldn't save on this phone. Try again.");
  screen.getByText('How long does your period usually last?');
  // The phone's own back leads to the question before, as the one on screen does.
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await screen.findByText('How long is your usual cycle?');
  await press('Continue');
  failSecureWrites(false);
  await press('Finish');
  await screen.findByRole('button', { name: 'Log today' });
  expect(getCycleState().saved).toMatchObject({
    setup: { done: true, usualCycle: 28, usualPeriod: 5 },
    days: { '2026-03-05': { period: true } },
  });
});

test('a diary that cannot be read is not saved as an empty one', async () => {
  await keep('half a document');
  cachedFiles.set('private-backup/earlier.json', '{}');
  open(CycleSettingsScreen);
  await waitFor(() => expect(getCycleState().status).toBe('unreadable'));
  await press('Save a backup file');
  for (const label of ['Password', 'Type the password again']) {
    fireEvent.changeText(screen.getByLabelText(label), 'long enough');
  }
  await press('Create the file');
  await screen.findByText("Couldn't create the backup file. Try again.");
  expect([...cachedFiles.keys()]).toEqual(['private-backup/earlier.json']);
});

test('a diary that cannot be read is deleted only after a question', async () => {
  await keep('half a document');
  const isKept = async () => (await secureStore.get(`${memberKey('asha')}.s0.0`)) !== null;
  open(CycleScreen);
  for (const [answer, kept] of [
    ['Cancel', true],
    ['Delete', false],
  ] as const) {
    await press('Delete and start again');
    expect(await isKept()).toBe(true);
    await act(async () => answerDialog(answer));
    await waitFor(async () => expect(await isKept()).toBe(kept));
  }
  await screen.findByText('Cycle data deleted');
  expect(getCycleState()).toMatchObject({ status: 'ready', saved: null });
});

test.each([
  ['a diary', diary()],
  ['a diary that nobody has begun', null],
])('nothing closes the sheet while the file of %s is made', async (_, stored) => {
  if (stored) await keep(stored);
  open(CycleSettingsScreen);
  await waitFor(() => expect(getCycleState().status).toBe('ready'));
  await press('Save a backup file');
  for (const label of ['Password', 'Type the password again']) {
    fireEvent.changeText(screen.getByLabelText(label), 'long enough');
  }
  await press('Create the file');
  await press('Close');
  await press('Close sheet');
  screen.getByRole('button', { name: 'Create the file', busy: true });
  await screen.findByText('Backup file created. Check that you saved it somewhere.');
  expect(screen.queryByLabelText('Password')).toBeNull();
});

test('a deletion that ends late leaves the member where she is by then', async () => {
  await keep(diary());
  let finish = () => {};
  jest.spyOn(files, 'deleteFromCache').mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  open(CycleSettingsScreen);
  await waitFor(() => expect(getCycleState().status).toBe('ready'));
  await press('Delete all my cycle data');
  act(() => answerDialog('Delete'));
  act(() => navigation.navigate('Elsewhere'));
  await waitFor(() => expect(files.deleteFromCache).toHaveBeenCalled());
  await act(async () => finish());
  await screen.findByText('Cycle data deleted');
  expect(navigation.getCurrentRoute()?.name).toBe('Elsewhere');
});

test('the reminder needs leave from the phone', async () => {
  await keep(diary({ days: { '2026-03-05': { flow: 'heavy' } } }));
  setNotificationPermission('undetermined', 'denied');
  open(CycleSettingsScreen);
  await waitFor(() => expect(getCycleState().status).toBe('ready'));
  const flip = () => fireEvent.press(screen.getByRole('switch', { name: 'Period reminder' }));
  flip();
  await screen.findByText("Allow notifications for Quvera in your phone's settings first.");
  expect(getCycleState().saved?.prefs.reminder).toBe(false);
  setNotificationPermission('granted');
  flip();
  await waitFor(() => expect([...planned.values()]).toMatchObject([{ at: new Date(2026, 2, 31, 9) }]));

  // Taken back in the phone's settings, which leaves the switch on.
  setNotificationPermission('denied');
  act(() => setAppPhase('active'));
  await screen.findByText('Notifications are off on this device');
});
