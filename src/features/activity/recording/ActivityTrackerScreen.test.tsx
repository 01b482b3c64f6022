import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import type { WorkoutSettings } from '../../../api/training/workoutSettings';
import { AuthProvider } from '../../../auth/AuthProvider';
import { signOutUnlessAsked } from '../../../auth/askBeforeSignOut';
import { imperialSwitch } from '../../../lib/measures/imperialSwitch';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { answerDialog, openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { resetKeepAwake, staysAwake } from '../../../platform/keepAwake.fake';
import { keyValueStore } from '../../../platform/keyValueStore.fake';
import { location, moveTo, resetLocation, watchCount } from '../../../platform/location.fake';
import { resetShare, sharedTexts } from '../../../platform/share.fake';
import { isSpeaking, resetSpeech, spoken } from '../../../platform/speech.fake';
import { Button } from '../../../ui/buttons/Button';
import { fakeTap } from '../../../ui/buttons/fakeTap';
import { ToastProvider } from '../../../ui/dialogs/ToastProvider';
import { unsentActivities } from '../unsent/unsentActivities';
import { useSendActivities } from '../unsent/useSendActivities';
import { ActivityTrackerScreen } from './ActivityTrackerScreen';

const Stack = createNativeStackNavigator<TrainRoutes>();

const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

let settings: Partial<WorkoutSettings>;
let requests: SentRequest[];
let answerToSave: Promise<[number, unknown?] | 'no answer'>;

const pass = async (seconds: number) => {
  await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
};
/** The page draws a running clock twice a second: with half an hour of that, a busy machine isn't done within a minute. */
const passAtOnce = async (seconds: number) => {
  jest.setSystemTime(Date.now() + (seconds - 1) * 1000);
  await pass(1);
};
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await pass(0.1);
};
const tap = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }), fakeTap());
  await pass(0.1);
};
const Delivery = () => {
  useSendActivities();
  return null;
};
const Workouts = ({ navigation }: NativeStackScreenProps<TrainRoutes, 'MyPrograms'>) => (
  <Button label="Running" onPress={() => navigation.navigate('ActivityTracker', { kind: 'run' })} />
);
const open = async () => {
  const cache = createTestCache();
  const app = render(
    <QueryClientProvider client={cache}>
      <AuthProvider tasks={[]}>
        <SafeAreaProvider initialMetrics={METRICS}>
          <ToastProvider>
            <Delivery />
            <NavigationContainer
              initialState={{
                routes: [{ name: 'MyPrograms' }, { name: 'ActivityTracker', params: { kind: 'run' } }],
              }}
            >
              <Stack.Navigator>
                <Stack.Screen name="MyPrograms" component={Workouts} />
                <Stack.Screen name="ActivityTracker" component={ActivityTrackerScreen} />
              </Stack.Navigator>
            </NavigationContainer>
          </ToastProvider>
        </SafeAreaProvider>
      </AuthProvider>
    </QueryClientProvider>,
  );
  await pass(0.1);
  return app;
};

/** Five metres a second, due north. */
const runMetres = async (metres: number) => {
  for (let done = 0; done < metres; done += 50) {
    await pass(10);
    act(() => moveTo({ lat: 12 + (Date.now() / 1000 - START) * (5 / 111_195), lon: 77, t: Date.now() }));
  }
};
const START = Date.parse('2026-05-04T01:00:00Z') / 1000;

beforeEach(() => {
  jest.useFakeTimers({ now: START * 1000 });
  settings = {};
  answerToSave = Promise.resolve([200, {}]);
  requests = startFakeServer(({ line }) => {
    if (line === 'GET /users/me/workout-settings') return [200, settings];
    if (line === 'POST /activities') return answerToSave;
    if (line.startsWith('GET /activities?')) return [200, { items: [] }];
    return 'no answer';
  });
});
afterEach(() => {
  stopFakeServer();
  resetLocation();
  resetSpeech();
  resetKeepAwake();
  resetShare();
  resetDialogs();
  jest.useRealTimers();
});

test('the phone stays awake, calls out each kilometre and falls silent with the screen', async () => {
  const { unmount } = await open();
  await press('Start run');
  expect(staysAwake()).toBe(true);
  await runMetres(1100);
  expect(spoken).toEqual(['1 kilometre. Pace 3 minutes 20 seconds per kilometre.']);
  await press('Share my location');
  expect(sharedTexts).toEqual([expect.stringMatching(/^I'm out on a run\..*q=12\.0\d+,77\.00000/)]);

  // A signal that was lost for long brings several kilometres at once.
  await passAtOnce(400);
  expect(screen.getByText('Still recording time')).toBeOnTheScreen();
  await runMetres(50);
  expect(spoken.slice(1)).toEqual([expect.stringMatching(/^3 kilometres\./)]);
  await press('Pause');
  expect([staysAwake(), watchCount()]).toEqual([false, 0]);
  await press('Resume');
  unmount();
  expect([staysAwake(), watchCount(), isSpeaking()]).toEqual([false, 0, false]);
});

test('a shared place is where the member is, or else says when they were there', async () => {
  await open();
  await press('Start run');
  await runMetres(100);
  await press('Pause');
  await pass(600);
  const askPhone = jest.spyOn(location, 'current').mockRejectedValueOnce(new Error('No signal'));
  await press('Share my location');
  act(() => moveTo({ lat: 13, lon: 78, t: Date.now() }));
  await press('Share my location');
  askPhone.mockRestore();
  expect(sharedTexts).toEqual([
    expect.stringMatching(/ at 9:00\sPM: .*q=12\.0\d+,77\.00000/),
    expect.stringMatching(/ at 9:10\sPM: .*q=13\.00000,78\.00000/),
  ]);
});

test('the lock opens by a long press, of a finger or through the screen reader', async () => {
  await open();
  await press('Start run');
  const lock = () => screen.getByRole('button', { name: /^(Lock c|C)ontrols/ });
  const isLocked = () => screen.queryByRole('button', { name: 'Lock controls' }) === null;
  const spoken = { nativeEvent: { actionName: 'longpress' } };
  // The ripple is drawn by the phone.
  jest.requireMock('react-native/Libraries/Components/View/ViewNativeComponent').Commands = {
    hotspotUpdate() {},
    setPressed() {},
  };
  const hold = async () => {
    const finger = { ...fakeTap(), persist() {} };
    fireEvent(lock(), 'responderGrant', finger);
    await pass(0.6);
    fireEvent(lock(), 'responderRelease', finger);
  };
  for (const open of [hold, () => fireEvent(lock(), 'accessibilityAction', spoken)]) {
    await press('Lock controls');
    fireEvent.press(lock());
    await press('Finish and save');
    expect(isLocked()).toBe(true);
    expect(screen.getByRole('button', { name: 'Pause' })).toBeOnTheScreen();
    await open();
    expect(isLocked()).toBe(false);
  }
});

test('who wants silence and a dark screen gets them', async () => {
  settings = { audioCoaching: false, keepScreenAwake: false };
  await open();
  await press('Start run');
  await runMetres(1100);
  expect([staysAwake(), spoken]).toEqual([false, []]);
});

test('the second tap of a hasty finger neither pauses a run that begins nor throws away one that ends', async () => {
  await open();
  await tap('Start run');
  await tap('Pause');
  expect(screen.getByRole('button', { name: 'Pause' })).toBeOnTheScreen();
  await pass(1);
  await tap('Finish and save');
  await tap('Discard');
  expect(screen.getByRole('button', { name: 'Save run' })).toBeOnTheScreen();
  await pass(1);
  await tap('Discard');
  expect(screen.getByRole('button', { name: 'Start run' })).toBeOnTheScreen();
});

test('a slip on "Discard" costs no run, neither on the way nor beside "Save run"', async () => {
  await open();
  await press('Start run');
  await runMetres(500);
  await press('Discard this session');
  answerDialog('Stay');
  await press('Finish and save');
  await press('Discard');
  answerDialog('Stay');
  expect(screen.getByRole('button', { name: 'Save run' })).toBeOnTheScreen();
  await press('Discard');
  act(() => answerDialog('Discard session'));
  expect(screen.getByRole('button', { name: 'Start run' })).toBeOnTheScreen();
});

test('a save without an answer fails after a minute, and a late one spares the next run', async () => {
  const lost = later<[number, unknown?]>();
  answerToSave = lost.promise;
  await open();
  const runOnce = async () => {
    await press('Start run');
    await runMetres(200);
    await press('Finish and save');
    await press('Save run');
  };
  await runOnce();
  await pass(59);
  expect(screen.queryByText(/^Saved on this phone/)).toBeNull();
  await pass(2);
  expect(screen.getAllByText(/^Saved on this phone/)).toHaveLength(2);

  await press('Save run');
  await press('Discard');
  await press('Start run');
  lost.give([200, {}]);
  await pass(0.1);
  expect(screen.getByText('Run saved')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Pause' })).toBeOnTheScreen();
  const starts = requests
    .filter(({ line }) => line === 'POST /activities')
    .map(({ body }) => (body as { startedAt: string }).startedAt);
  expect(starts).toHaveLength(2);
  expect(new Set(starts).size).toBe(1);
});

test('a run that could not be saved goes out by itself, and its card closes unless more was written', async () => {
  answerToSave = Promise.resolve('no answer');
  await open();
  await press('Start run');
  await runMetres(200);
  await press('Finish and save');
  const write = (notes: string) => fireEvent.changeText(screen.getByLabelText('Notes (optional)'), notes);
  write('Cool');
  await press('Save run');
  screen.getAllByText(/^Saved on this phone/);
  write('Cool, with Ravi');
  answerToSave = Promise.resolve([200, {}]);
  await pass(30);
  screen.getByText('Run saved');
  await press('Save run');
  screen.getByRole('button', { name: 'Start run' });
  const notes = requests
    .filter(({ line }) => line === 'POST /activities')
    .map(({ body }) => (body as { notes: string }).notes);
  expect(notes).toEqual(['Cool', 'Cool', 'Cool, with Ravi']);
});

test('a run is said to be saved on the phone only once it has room for it, and no sign-out takes it away before', async () => {
  answerToSave = Promise.resolve('no answer');
  await unsentActivities.memberReady('asha');
  const walk = { kind: 'run', startedAt: '2026-05-03T01:00:00.000Z', durationSeconds: 60 } as const;
  await unsentActivities.save({ ...walk, distanceMeters: 100, source: 'manual' }).catch(() => {});
  await open();
  await press('Start run');
  await runMetres(500);
  await press('Finish and save');
  const { set } = keyValueStore;
  const storing = jest.spyOn(keyValueStore, 'set').mockImplementation(async (key, text) => {
    if (!key.includes(walk.startedAt)) throw new Error('The disk is full');
    await set(key, text);
  });
  await press('Save run');
  expect(screen.getAllByText("Couldn't save on this phone. Try again.")).toHaveLength(2);
  // The shorter one, which is sent again first, does find room.
  await pass(60);
  expect(screen.queryByText(/^Saved on this phone/)).toBeNull();
  const signOut = jest.fn();
  signOutUnlessAsked(signOut);
  answerDialog('Stay');
  expect(signOut).not.toHaveBeenCalled();
  signOutUnlessAsked(signOut);
  answerDialog('Discard session');
  expect(signOut).toHaveBeenCalledTimes(1);

  storing.mockImplementation(set);
  await press('Save run');
  expect(screen.getAllByText(/^Saved on this phone/)).toHaveLength(2);
  // What the phone has it keeps when it is full again.
  storing.mockRejectedValue(new Error('The disk is full'));
  await pass(60);
  storing.mockRestore();
  signOutUnlessAsked(signOut);
  expect(signOut).toHaveBeenCalledTimes(2);
  await act(unsentActivities.signedOut);
  await unsentActivities.erase('asha');
});

test('a run where no signal reaches is saved with the distance that the member types', async () => {
  await open();
  await press('Start run');
  await passAtOnce(1800);
  await press('Finish and save');
  await press('Save run');
  screen.getByText(/^Not enough tracked distance/);
  await press('Track manually instead');
  fireEvent.changeText(screen.getByLabelText('Distance (km)'), '5');
  await press('Save run');
  screen.getByText('Run saved');
  expect(requests.find(({ line }) => line === 'POST /activities')?.body).toMatchObject({
    source: 'manual',
    distanceMeters: 5000,
    durationSeconds: 1800,
  });
  // The next run is tracked again.
  screen.getByText('Track manually instead');
});

test('a distance stays what was typed when the member turns from kilometres to miles', async () => {
  await open();
  await press('Track manually instead');
  await press('Start run');
  await passAtOnce(1800);
  await press('Finish and save');
  fireEvent.changeText(screen.getByLabelText('Distance (km)'), '5');
  act(() => imperialSwitch.set(true));
  await press('Save run');
  const saved = requests.find(({ line }) => line === 'POST /activities');
  expect(saved?.body).toMatchObject({ distanceMeters: 5000 });
  act(() => imperialSwitch.set(false));
});

test('leaving asks first where a run would be lost with the page', async () => {
  await open();
  const goBack = async () => {
    await press('Back');
    return openDialogs().map(({ message }) => message);
  };
  await press('Start run');
  await pass(30);
  expect(await goBack()).toEqual([]);
  expect(screen.queryByRole('button', { name: 'Pause' })).toBeNull();

  await press('Running');
  await press('Start run');
  await runMetres(500);
  expect(await goBack()).toEqual(['1:40']);
  act(() => answerDialog('Finish and save'));
  await pass(0.1);
  expect(await goBack()).toEqual(['1:40']);
  answerDialog('Stay');
  answerToSave = Promise.resolve([503]);
  await press('Save run');
  // Kept on the phone by now.
  expect(await goBack()).toEqual([]);
  expect(screen.getByRole('button', { name: 'Running' })).toBeOnTheScreen();
});

test('so does a sign-out, which takes the page away without closing it', async () => {
  await open();
  const signOut = jest.fn();
  signOutUnlessAsked(signOut);
  expect(signOut).toHaveBeenCalledTimes(1);

  await press('Start run');
  await runMetres(500);
  signOutUnlessAsked(signOut);
  answerDialog('Stay');
  signOutUnlessAsked(signOut);
  expect(signOut).toHaveBeenCalledTimes(1);
  act(() => answerDialog('Discard session'));
  expect(signOut).toHaveBeenCalledTimes(2);
});
