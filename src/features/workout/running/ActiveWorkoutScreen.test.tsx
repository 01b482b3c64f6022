import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { type TrainingAnalytics, trainingAnalyticsQuery } from '../../../api/training/analytics';
import { currentRecommendationQuery } from '../../../api/training/recommendations';
import { workoutHistoryQuery } from '../../../api/training/workoutHistory';
import {
  type SetInput,
  type SetLog,
  type WorkoutSession,
  workoutSessionQuery,
} from '../../../api/training/workoutSessions';
import type { WorkoutSettings } from '../../../api/training/workoutSettings';
import { showTextKeys } from '../../../i18n/translate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { announced, resetAnnouncements } from '../../../platform/announcements.fake';
import { answerDialog, openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { resetKeepAwake, staysAwake } from '../../../platform/keepAwake.fake';
import { planned, resetNotifications, shown } from '../../../platform/notifications.fake';
import { isSpeaking, resetSpeech, spoken } from '../../../platform/speech.fake';
import { fakeTap } from '../../../ui/buttons/fakeTap';
import { onPhone } from '../../../ui/onPhone';
import { Text } from '../../../ui/text/Text';
import { setOfflineSetsUser, startOfflineSets } from '../queue/offlineSets';
import { setValues } from '../queue/setValues';
import { ActiveWorkoutScreen } from './ActiveWorkoutScreen';

const row = (name: string) => ({
  id: `row-${name}`,
  exerciseId: name,
  exercise: { id: name, name, muscleGroup: 'Legs', equipment: 'Barbell' },
  phase: 'main',
  targetSets: 3,
  targetReps: 10,
  restSeconds: 90,
  supersetGroup: null,
});
const SESSION = {
  id: 's1',
  workoutId: 'w1',
  workoutName: 'Leg day',
  status: 'in_progress',
  startedAt: '2026-05-04T12:00:00Z',
  currentExerciseIndex: 0,
  setLogs: [],
  exercises: [row('Squat'), row('Lunge')],
} as unknown as WorkoutSession;

/** Within which a set is saved. The member must not notice. */
const SLOW_MS = 4000;

const Stack = createNativeStackNavigator<TrainRoutes>();
const navigation = createNavigationContainerRef<TrainRoutes>();

let settings: Partial<WorkoutSettings>;
let isSessionHeldBack: boolean;
let isSetRefused: boolean;
let isMoveRefused: boolean;
let exercises: WorkoutSession['exercises'];
let sets: SetLog[];
let status: WorkoutSession['status'];
let stopOfflineSets = () => {};

const arrive = async (history = [SESSION]) => {
  const cache = createTestCache();
  cache.setQueryData(
    workoutSessionQuery('s1').queryKey,
    { ...SESSION, currentExerciseIndex: 1 },
    { updatedAt: 1 },
  );
  cache.setQueryData(workoutHistoryQuery().queryKey, history);
  stopOfflineSets = startOfflineSets(cache);
  const app = render(
    onPhone(
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen
            name="ActiveWorkout"
            component={ActiveWorkoutScreen}
            initialParams={{ workoutId: 'w1', sessionId: 's1' }}
          />
          <Stack.Screen name="WorkoutComplete">{() => <Text>It is over</Text>}</Stack.Screen>
          <Stack.Screen name="WorkoutDetail">{() => <Text>Another workout</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
  await pass(0.1);
  return { unmount: app.unmount, cache };
};
/** In steps, between which React draws. */
const pass = async (seconds: number) => {
  for (let tenth = 0; tenth < seconds * 10; tenth += 1) await act(() => jest.advanceTimersByTimeAsync(100));
};
const open = async () => {
  const app = await arrive();
  await pass(0.6);
  return app;
};
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = async (name: string | RegExp) => {
  fireEvent.press(button(name));
  await pass(0.6);
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-05-04T12:10:00Z') });
  settings = {};
  isSessionHeldBack = false;
  isSetRefused = false;
  isMoveRefused = true;
  exercises = SESSION.exercises;
  sets = [];
  status = 'in_progress';
  setOfflineSetsUser('asha');
  startFakeServer(async ({ line, body }) => {
    if (line === 'GET /workouts/w1') return [200, { id: 'w1', name: 'Leg day', exercises: [] }];
    if (line === 'GET /workout-sessions/s1') {
      return isSessionHeldBack
        ? new Promise(() => {})
        : [200, { ...SESSION, exercises, status, setLogs: sets }];
    }
    if (line.endsWith('/complete')) {
      status = 'completed';
      return 'no answer';
    }
    if (line.endsWith('/sets') && isSetRefused) return [422, { error: { message: 'No such set.' } }];
    if (line.endsWith('/sets')) {
      const set = { id: `set-${sets.length}`, loggedAt: SESSION.startedAt, ...setValues(body as SetInput) };
      await new Promise((resolve) => setTimeout(resolve, SLOW_MS));
      sets = [...sets, set];
      return [200, set];
    }
    if (line.startsWith('PATCH') && line.includes('/sets/')) {
      await new Promise((resolve) => setTimeout(resolve, SLOW_MS));
      return [200, {}];
    }
    if (line.startsWith('DELETE')) {
      sets = sets.filter(({ id }) => !line.endsWith(id));
      return [200, {}];
    }
    if (line.endsWith('/progress') && isMoveRefused)
      return [409, { error: { code: 'session_closed', message: 'It is over.' } }];
    if (line === 'GET /users/me/workout-settings') return [200, settings];
    return 'no answer';
  });
});
afterEach(async () => {
  // The queue outlives the screen, and would take a set that is on its way into the next test.
  await pass(SLOW_MS / 1000);
  stopOfflineSets();
  setOfflineSetsUser(null);
  stopFakeServer();
  resetDialogs();
  resetNotifications();
  resetAnnouncements();
  resetSpeech();
  resetKeepAwake();
  jest.useRealTimers();
});

const liveText = () => shown.get('quvera-workout-live')?.body;

test('the phone tells how the workout stands, calls at the end of a rest, and falls silent with the screen', async () => {
  const { unmount } = await open();
  expect(spoken).toEqual(['Squat. 3 sets of 10.']);
  expect(staysAwake()).toBe(true);
  expect(liveText()).toBe('Squat\nSet 1 of 3 · Next: 10 reps');

  await press('Log set 1');
  expect(liveText()).toMatch(/^Rest until .* · Squat\nSet 2 of 3 · Next: 10 reps$/);
  const titles = () => [...planned.values()].map(({ title }) => title);
  expect([...planned.values()]).toMatchObject([{ title: 'Rest over', afterSeconds: 90 }]);
  await act(async () => showTextKeys(true)); // as in another language
  expect(titles()).toEqual(['ui.lib.workoutNotification.restOverTitle']);
  await act(async () => showTextKeys(false));
  expect(titles()).toEqual(['Rest over']);
  await pass(9.4);
  expect(screen.getByText('1:20')).toBeOnTheScreen();
  await press('Skip rest');
  expect(planned.size).toBe(0);

  await press('Log set 2');
  unmount();
  await pass(0.1);
  expect([shown.size, planned.size, isSpeaking(), staysAwake()]).toEqual([0, 0, false, false]);
});

test('the end of a rest calls to what is still to do, and a refused set leaves the rest alone', async () => {
  await open();
  const call = () => [...planned.values()].map(({ body }) => body);
  await press('Log set 1');
  await press('Log set 2');
  expect(call()).toEqual(['Squat · Next: 10 reps']);
  expect(announced).toEqual([]);
  await press('Log set 3');
  expect(announced).toEqual(['All sets done']);
  expect(call()).toEqual(['Lunge · Next: 10 reps']);
  await pass((3 * SLOW_MS) / 1000);

  isSetRefused = true;
  await press('Add set');
  const left = () => screen.getByText(/^[01]:\d\d$/).props.children;
  const before = left();
  await press('Log set 4');
  expect(openDialogs()).toHaveLength(1);
  expect(call()).toEqual(['Squat · Next: 10 reps']);
  expect(left() <= before).toBe(true);
});

test('the sets of the other exercises are heard as a whole, not cell by cell', async () => {
  await open();
  await press('Log set 1');
  await press('Next exercise');
  screen.getByLabelText('Set 1, × 10, Logged');
  expect(screen.getAllByLabelText('Set 3, still to do, 10 reps')).toHaveLength(2);
  expect(screen.getAllByText('PREVIOUS')).toHaveLength(1);
});

test('a superset never leads back to what hurts, also if the server is out of reach', async () => {
  exercises = exercises!.map((each) => ({ ...each, supersetGroup: 'A' }));
  isMoveRefused = false;
  await open();
  await pass(0.5);
  await press('Log set 1');
  fireEvent.press(button('Log set 1'));
  button('More actions for Lunge');
  await pass(0.5);
  await press('Log set 1');
  button('More actions for Squat');
  await press('Pain or equipment busy?');
  await press(/^Skip to the next exercise/);
  await press('Log set 2');
  await pass(SLOW_MS / 1000);
  button('More actions for Lunge');
  expect(openDialogs()).toEqual([]);
});

test('the second tap of a hasty start does nothing', async () => {
  await arrive();
  await press('Log set 1');
  expect(button('Log set 1')).toBeOnTheScreen();
});

test('a rest belongs to the set that began it: deleting one leaves it alone, logging one begins it anew', async () => {
  await open();
  await press('Log set 1');
  await pass(9.4);
  await press(/^Set 1, .*logged. Edit$/);
  await press('Delete');
  act(() => answerDialog('Delete'));
  await pass(1.4);
  expect(screen.queryByRole('button', { name: /^Set 1, .*logged. Edit$/ })).toBeNull();
  expect(screen.getByText('1:18')).toBeOnTheScreen();
  expect([...planned.values()]).toMatchObject([{ title: 'Rest over', afterSeconds: 90 }]);

  await press('Log set 1');
  expect(screen.getByText('1:30')).toBeOnTheScreen();
});

test('a change that is saved late closes no sheet that was opened since', async () => {
  await open();
  await press('Log set 1');
  await pass(SLOW_MS / 1000);
  await press(/^Set 1, .*logged. Edit$/);
  await press('Save');
  await press('Close');
  await press(/^Weight in kilograms: none/);
  fireEvent.changeText(screen.getByLabelText('Weight in kilograms'), '72.5');
  await pass(SLOW_MS / 1000);
  expect(screen.getByText('Set updated')).toBeOnTheScreen();
  expect(screen.getByLabelText('Weight in kilograms')).toHaveDisplayValue('72.5');
});

test('a set that is changed on its first way to the server is not said to wait for a network', async () => {
  await open();
  await press('Log set 1');
  await press(/^Set 1, .*logged. Edit$/);
  await press('Save');
  expect(screen.getByText('Set updated')).toBeOnTheScreen();
});

test('who wants neither a voice nor a bright screen is left alone', async () => {
  settings = { audioCoaching: false, keepScreenAwake: false, autoStartRest: false };
  await open();
  await press('Log set 1');
  expect([spoken, staysAwake(), planned.size]).toEqual([[], false, 0]);
  expect(button('Start rest')).toBeOnTheScreen();
});

test('a slow server holds up the workout for three seconds at most', async () => {
  isSessionHeldBack = true;
  await open();
  await press('More actions for Squat');
  expect(screen.queryByRole('button', { name: 'Rest timer, 90 s' })).toBeNull();
  await pass(1.4);
  expect(button('Log set 1')).toBeDisabled();
  await pass(1);
  expect(button('Log set 1')).toBeEnabled();
  expect(screen.getByRole('heading', { name: 'Lunge' })).toBeOnTheScreen();
});

test('two taps that a busy phone hands over at once log one set', async () => {
  await open();
  act(() => {
    fireEvent.press(button('Log set 1'), fakeTap());
    fireEvent.press(button('Log set 1'), fakeTap());
  });
  await pass(2 * (SLOW_MS / 1000));
  expect(sets).toHaveLength(1);
});

test('the second tap on the menu chooses nothing from the list that it opens', async () => {
  await open();
  await press('More actions for Squat');
  fireEvent.press(button('Rest timer, 90 s'), fakeTap());
  fireEvent.press(button('2:00'), fakeTap());
  await pass(1);
  expect(screen.getByRole('heading', { name: 'Rest for Squat' })).toBeOnTheScreen();
  await press('2:00');
  expect(screen.queryByRole('heading', { name: 'Rest for Squat' })).toBeNull();
});

test.each([
  ['last week', '2026-04-27', 0],
  ['five weeks ago', '2026-03-30', 1],
])('who did the workout %s is told to take less only after a long break', async (_, startedOn, notes) => {
  await arrive([SESSION, { ...SESSION, id: 's0', status: 'completed', startedOn }]);
  await pass(0.6);
  expect(screen.queryAllByText(/begin with about half/)).toHaveLength(notes);
});

test('a pause stops the clock and the logging', async () => {
  await open();
  await press('Pause workout timer');
  await pass(60);
  expect(screen.getByText('10:00')).toBeOnTheScreen();
  expect(button('Log set 1')).toBeDisabled();
  await press('Resume workout timer');
  await pass(60);
  expect(screen.getByText('11:00')).toBeOnTheScreen();
});

test('a refused move leads back to the exercise', async () => {
  await open();
  await press('Next exercise');
  expect(openDialogs()).toMatchObject([
    { title: "Couldn't move to the next exercise", message: 'It is over.' },
  ]);
  expect(screen.getByRole('heading', { name: 'Squat' })).toBeOnTheScreen();
});

test('a finish whose answer is lost ends the workout, and no page shows what was before', async () => {
  const { cache } = await open();
  const analytics = trainingAnalyticsQuery('4w').queryKey;
  const recommendation = currentRecommendationQuery().queryKey;
  cache.setQueryData(analytics, {} as TrainingAnalytics);
  cache.setQueryData(recommendation, null);
  await press('Finish workout');
  act(() => answerDialog('Finish workout'));
  await pass(1);
  expect(screen.getByText('It is over')).toBeOnTheScreen();
  const history = cache.getQueryData(workoutHistoryQuery().queryKey);
  expect(history?.map((session) => session.status)).toEqual(['completed']);
  for (const queryKey of [analytics, recommendation]) {
    expect(cache.getQueryState(queryKey)?.isInvalidated).toBe(true);
  }
});

test('a finish that is answered late leaves the member on the page to which a notice has led', async () => {
  await open();
  await press('Finish workout');
  act(() => answerDialog('Finish workout'));
  act(() => navigation.navigate('WorkoutDetail', { workoutId: 'w2' }));
  await pass(1);
  expect(screen.getByText('Another workout')).toBeOnTheScreen();
  act(() => navigation.goBack());
  expect(screen.getByText('It is over')).toBeOnTheScreen();
});
