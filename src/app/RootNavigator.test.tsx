import type { NavigationAction } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { User } from '../api/account/auth';
import { queryClient } from '../api/cache/queryClient';
import { later, startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { storeTokens } from '../api/http/tokens';
import { type CheckIn, checkInStatusQuery, checkInsQuery } from '../api/progress/checkIns';
import { type Reminder, remindersQuery } from '../api/reminders/reminders';
import { type Exercise, exerciseQuery } from '../api/training/exercises';
import { type Routine, routinesQuery } from '../api/training/routines';
import { AuthProvider, useAuth } from '../auth/AuthProvider';
import { askBeforeSignOut } from '../auth/askBeforeSignOut';
import { openInTab, openTab } from '../navigation/openInTab';
import { rootNavigation } from '../navigation/rootNavigation';
import { resetAppState, setAppPhase } from '../platform/appState.fake';
import { resetBiometrics, setBiometrics } from '../platform/biometrics.fake';
import { openLink, resetLinks, setOpeningLink } from '../platform/links.fake';
import { resetNotificationTaps, setOpeningTap, tap } from '../platform/notificationTaps.fake';
import { resetSecureStore, secureStore } from '../platform/secureStore.fake';
import { ThemeProvider } from '../ui/theme/ThemeProvider';
import { RootNavigator } from './RootNavigator';

let profile: { user: Partial<User>; onboardingCompleted: boolean };
let auth: ReturnType<typeof useAuth>;
const Member = () => {
  auth = useAuth();
  return null;
};

const startApp = async ({ signedIn = true, locked = false, onboarded = true } = {}) => {
  profile = { user: { id: 'asha' }, onboardingCompleted: onboarded };
  if (signedIn) await storeTokens('a', 'r');
  if (locked) await secureStore.set('quvera.biometricLockEnabled', 'true');
  render(
    <QueryClientProvider client={queryClient}>
      <AuthProvider tasks={[]}>
        <ThemeProvider>
          <Member />
          <RootNavigator />
        </ThemeProvider>
      </AuthProvider>
    </QueryClientProvider>,
  );
  await waitFor(() => expect(auth.isLoading).toBe(false));
};

jest.useFakeTimers();

beforeEach(() => {
  startFakeServer(({ line }) =>
    /\/(auth|users\/me)\b/.test(line)
      ? [200, { ...profile, tokens: { accessToken: 'a', refreshToken: 'r' } }]
      : 'no answer',
  );
});
afterEach(() => {
  stopFakeServer();
  resetSecureStore();
  resetAppState();
  resetBiometrics();
  resetNotificationTaps();
  resetLinks();
});

const openScreen = () => rootNavigation.getCurrentRoute()?.name;
const link = (deepLink: string) => ({ deepLink });
const leaveAndReturn = () =>
  act(() => {
    setAppPhase('background');
    setAppPhase('active');
  });

const credentials = { email: 'asha@quvera.example', password: 'x' };
const unlockButton = () => screen.queryByRole('button', { name: 'Unlock' });
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

test('a tap waits for sign-in, onboarding and the lock; only the newest is followed', async () => {
  setOpeningTap(link('/reminders'));
  await startApp({ signedIn: false, locked: true, onboarded: false });
  act(() => tap(link('/settings')));
  act(() => tap({ kind: 'rest' }));

  await act(() => auth.login(credentials));
  expect(unlockButton()).toBeNull();
  act(() => auth.markOnboardingCompleted());
  expect(unlockButton()).toBeOnTheScreen();

  await press('Unlock');
  expect(openScreen()).toBe('SettingsHub');
});

test('whoever asks in Health Connect what their data is for is told, and no other link moves them', async () => {
  const question = 'quvera://recovery/health-connect';
  setOpeningLink(question);
  await startApp();
  expect(openScreen()).toBe('HealthConnect');
  act(() => rootNavigation.dispatch(openInTab('Train', 'Routines')));
  act(() => openLink('quvera://settings'));
  expect(openScreen()).toBe('Routines');
  act(() => openLink(question));
  expect(openScreen()).toBe('HealthConnect');
});

test('the lock lies over the tabs and what is open in them stays', async () => {
  await startApp({ locked: true });
  expect(screen.queryAllByRole('tab')).toEqual([]);
  await press('Unlock');
  act(() => rootNavigation.dispatch(openInTab('Train', 'Routines')));
  const before = rootNavigation.getCurrentRoute();

  leaveAndReturn();
  expect(unlockButton()).toBeOnTheScreen();
  expect(rootNavigation.getCurrentRoute()).toBe(before);
  act(() => tap(link('/settings')));
  expect(rootNavigation.getCurrentRoute()).toBe(before);

  setBiometrics({ answer: () => false });
  await press('Unlock');
  expect(screen.getByText("Couldn't verify. Try again.")).toBeOnTheScreen();

  setBiometrics({ answer: () => true });
  await press('Unlock');
  expect(openScreen()).toBe('SettingsHub');
});

test('a sign-out that has to ask first unlocks the app, since no question lies over the lock', async () => {
  await startApp({ locked: true });
  const stopAsking = askBeforeSignOut(() => true);
  await press('Log Out');
  stopAsking();
  expect(auth.isAuthenticated).toBe(true);
  expect(unlockButton()).toBeNull();
});

test('whoever signs in next finds the lock first and nothing of the last member', async () => {
  await startApp({ locked: true });
  await press('Unlock');
  act(() => rootNavigation.dispatch(openInTab('Train', 'Routines')));
  leaveAndReturn();
  act(() => tap(link('/medicine/due?medicationId=ashas&scheduledFor=now')));
  await press('Log Out');
  expect(auth.isAuthenticated).toBe(false);

  profile.user = { id: 'ravi' };
  await act(() => auth.login(credentials));
  expect(screen.queryAllByRole('tab')).toEqual([]);
  await press('Unlock');
  expect(openScreen()).toBe('TodayHome');
});

test('a page that is open already turns to what it is opened for', async () => {
  await startApp();
  const open = (action: NavigationAction) => act(async () => rootNavigation.dispatch(action));
  const chosen = (name: string) => screen.findByRole('button', { name, selected: true });
  await open(openInTab('Fuel', 'LogMeal', { mealType: 'dinner' }));
  await chosen('Dinner');
  await open(openInTab('Fuel', 'LogMeal', { mealType: 'lunch' }));
  await chosen('Lunch');
  for (const [kind, field] of [
    ['vo2max', /^VO₂max \(/],
    ['blood_pressure', /^Top number/],
  ] as const) {
    await open(openInTab('More', 'ProgressSection', { screen: 'HealthReadings', params: { kind } }));
    await screen.findByText(field);
  }
});

test('a form that was left open shows the reminder as it is by now, and what was typed', async () => {
  await startApp();
  const schedule = { hour: 20, minute: 0, daysOfWeek: [1] };
  const openForm = (isEnabled: boolean) => {
    const reminder = { id: 'walk', category: 'general', label: 'Walk', playSound: true, isEnabled } as const;
    const form = openInTab('More', 'ReminderForm', { reminder: { ...reminder, ...schedule } });
    return act(async () => rootNavigation.dispatch(form));
  };
  await openForm(true);
  expect(await screen.findByRole('switch', { name: 'Enabled' })).toBeChecked();
  await openForm(false);
  expect(screen.getByRole('switch', { name: 'Enabled' })).not.toBeChecked();
  fireEvent.changeText(screen.getByDisplayValue('Walk'), 'Walk the dog');
  await openForm(true);
  expect(screen.getByRole('switch', { name: 'Enabled' })).toBeChecked();
  expect(screen.getByDisplayValue('Walk the dog')).toBeOnTheScreen();
});

test('new colours leave the member where they were, in every tab', async () => {
  await startApp();
  act(() => rootNavigation.dispatch(openInTab('More', 'ProgressSection', { screen: 'CheckIn' })));
  act(() => rootNavigation.dispatch(openInTab('Recover', 'Sleep')));
  act(() => rootNavigation.goBack());
  act(() => rootNavigation.dispatch(openInTab('Recover', 'AiCoach')));

  for (const accentColor of ['blue', 'terracotta'] as const) {
    profile.user = { id: 'asha', accentColor };
    await act(() => auth.refreshUser());
    expect(openScreen()).toBe('AiCoach');
  }
  act(() => rootNavigation.goBack());
  expect(openScreen()).toBe('RecoverHub');
  act(() => rootNavigation.navigate('More'));
  expect(openScreen()).toBe('CheckIn');

  act(() => tap(link('/settings')));
  expect(openScreen()).toBe('SettingsHub');
});

const open = (action: NavigationAction) => act(async () => rootNavigation.dispatch(action));

test('another reminder or exercise opens on a page of its own, and the one before stays as it was left', async () => {
  await startApp();
  const evening = { hour: 20, minute: 0, daysOfWeek: [1], playSound: true, isEnabled: true };
  for (const label of ['Walk the dog', 'Call mother']) {
    const reminder: Reminder = { id: label, category: 'general', label, ...evening };
    await open(openInTab('More', 'ReminderForm', { reminder }));
    fireEvent.changeText(await screen.findByDisplayValue(label), `${label} today`);
  }
  await open(openInTab('More', 'ReminderForm', {}));
  expect(await screen.findByRole('heading', { name: 'Add Reminder' })).toBeOnTheScreen();
  expect(screen.queryByDisplayValue(/today/)).toBeNull();
  await act(async () => rootNavigation.goBack());
  expect(screen.getByDisplayValue('Call mother today')).toBeOnTheScreen();
  await act(async () => rootNavigation.goBack());
  expect(screen.getByDisplayValue('Walk the dog today')).toBeOnTheScreen();
  await act(async () => rootNavigation.goBack());

  // Where nothing is being written, the second tap on "Delete Reminder" would find another one's form.
  for (const label of ['Walk the dog', 'Call mother']) {
    await open(
      openInTab('More', 'ReminderForm', { reminder: { id: label, category: 'general', label, ...evening } }),
    );
  }
  await act(async () => rootNavigation.goBack());
  expect(openScreen()).toBe('MoreHub');

  const routine: Routine = { id: 'push', name: 'Push day', exercises: [] };
  const sent = startFakeServer(({ line }) =>
    line.endsWith('/routines/push') ? [200, routine] : 'no answer',
  );
  queryClient.setQueryData(routinesQuery().queryKey, [routine]);
  for (const id of ['leg-press', 'lat-pulldown']) {
    const exercise: Exercise = {
      id,
      name: id,
      muscleGroup: 'Back',
      equipment: 'Cable',
      difficulty: 'beginner',
    };
    queryClient.setQueryData(exerciseQuery(id).queryKey, exercise);
    await open(openInTab('Train', 'ExerciseDetail', { exerciseId: id }));
    await screen.findByRole('heading', { name: id });
  }
  await press('Add to Routine');
  await press('Add to Push day');
  expect(sent.find(({ line }) => line.startsWith('PATCH'))?.body).toEqual({
    exercises: [{ exerciseId: 'lat-pulldown', targetSets: 3, targetReps: 10 }],
  });
});

test('what the schedule has led to once, it leads to again', async () => {
  await startApp();
  const reminder: Reminder = {
    id: 'dog',
    category: 'general',
    label: 'Walk the dog',
    hour: 20,
    minute: 0,
    daysOfWeek: [0, 1, 2, 3, 4, 5, 6],
    playSound: true,
    isEnabled: true,
  };
  queryClient.setQueryData(remindersQuery().queryKey, [reminder]);
  act(() => rootNavigation.navigate('Today', { screen: 'Schedule', initial: false }));
  // No answer draws the schedule anew any more.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  for (const _ of ['once', 'again']) {
    await act(async () => fireEvent.press(await screen.findByRole('button', { name: /Walk the dog/ })));
    expect(openScreen()).toBe('Reminders');
    act(() => rootNavigation.goBack());
    fireEvent.press(screen.getByRole('tab', { name: 'Today' }));
  }
});

const lookAtFood = async () => {
  for (const name of ['Food', 'More']) {
    await act(async () => fireEvent.press(screen.getByRole('tab', { name })));
  }
};

test('what is being written under More is still there after a look at another tab', async () => {
  await startApp();
  await open(openInTab('More', 'SupportTicketForm', {}));
  fireEvent.changeText(await screen.findByLabelText('Message'), 'My lunch of Tuesday');
  await lookAtFood();
  expect(screen.getByDisplayValue('My lunch of Tuesday')).toBeOnTheScreen();

  await open(openInTab('More', 'ProgressSection', { screen: 'LogMeasurement' }));
  fireEvent.press(await screen.findByText('Enter all at once'));
  fireEvent.changeText(await screen.findByLabelText(/^Waist/), '81');
  await lookAtFood();
  expect(screen.getByDisplayValue('81')).toBeOnTheScreen();

  await act(async () => rootNavigation.goBack());
  fireEvent.changeText(screen.getByLabelText('Message'), '');
  await lookAtFood();
  expect(openScreen()).toBe('MoreHub');

  await open(openInTab('More', 'EditProfile'));
  fireEvent.changeText(await screen.findByLabelText('Full name'), 'Asha Rao');
  await lookAtFood();
  expect(screen.getByDisplayValue('Asha Rao')).toBeOnTheScreen();
  await act(async () => rootNavigation.goBack());

  await open(openInTab('More', 'ReminderForm', {}));
  fireEvent.changeText(await screen.findByLabelText('Label'), 'Metformin');
  fireEvent.press(screen.getByText('Medicine'));
  await screen.findByDisplayValue('Metformin');
  await lookAtFood();
  expect(screen.getByDisplayValue('Metformin')).toBeOnTheScreen();
});

test('a check-in waits beneath measurements that are taken meanwhile, and no longer once it is known to be sent', async () => {
  await startApp();
  const asked = { submitted: false, checkIn: null };
  const statusKey = checkInStatusQuery().queryKey;
  queryClient.setQueryData(statusKey, { daily: asked, weekly: asked });
  queryClient.setQueryData(checkInsQuery().queryKey, []);
  await open(openInTab('More', 'ProgressSection', { screen: 'CheckIn' }));
  fireEvent.changeText(await screen.findByLabelText('Note (optional)'), 'My knee hurts');
  await open(openInTab('More', 'ProgressSection', { screen: 'LogMeasurement' }));
  fireEvent.press(await screen.findByText('Enter all at once'));
  fireEvent.changeText(await screen.findByLabelText(/^Waist/), '81');
  await act(async () => rootNavigation.goBack());
  await lookAtFood();
  expect(screen.getByDisplayValue('My knee hurts')).toBeOnTheScreen();

  const checkIn: CheckIn = {
    id: 'c',
    period: 'daily',
    energy: 4,
    soreness: 2,
    adherence: 4,
    createdAt: '2026-03-07',
  };
  queryClient.setQueryData(statusKey, { daily: { submitted: true, checkIn }, weekly: asked });
  await screen.findByText("You've checked in today");
  await lookAtFood();
  expect(openScreen()).toBe('MoreHub');
});

test('a practice that runs waits beneath the next one, and no link closes either', async () => {
  await startApp();
  const practise = (seconds: number) => act(async () => jest.advanceTimersByTimeAsync(seconds * 1000));
  await open(openInTab('Recover', 'GuidedSession', { routineId: 'gentle-yoga' }));
  await practise(30);
  await open(openInTab('Recover', 'GuidedSession', { routineId: 'shoulder-hamstring-mobility' }));
  await practise(10);
  act(() => tap(link('/recovery')));
  expect(await screen.findByText('00:10 elapsed')).toBeOnTheScreen();
  await press('End session');
  await press('End');
  expect(await screen.findByText('00:30 elapsed')).toBeOnTheScreen();
});

const TO_SETTINGS = {
  leadsTo: [openInTab('More', 'SettingsHub'), 'SettingsHub'],
  comeBack: () => rootNavigation.goBack(),
  beneath: 'MoreHub',
} as const;

test.each([
  {
    form: openInTab('Train', 'RoutineEditor'),
    texts: { Name: 'Legs' },
    button: 'Create routine',
    leadsTo: [openTab('Today'), 'TodayHome'],
    comeBack: () => rootNavigation.navigate('Train'),
    beneath: 'TrainDashboard',
  },
  {
    form: openInTab('More', 'ReminderForm'),
    texts: { Label: 'Walk' },
    button: 'Save',
    ...TO_SETTINGS,
  },
  {
    form: openInTab('More', 'SupportTicketForm'),
    texts: { Subject: 'Bug', Message: 'It is slow' },
    button: 'Submit',
    ...TO_SETTINGS,
  },
  {
    form: openInTab('More', 'ProgressSection', { screen: 'LogWeight' }),
    texts: { 'Weight in kg': '63' },
    button: 'Save weight',
    ...TO_SETTINGS,
  },
  {
    form: openInTab('More', 'ProgressSection', { screen: 'LogWeight' }),
    texts: { 'Weight in kg': '63' },
    button: 'Save weight',
    ...TO_SETTINGS,
    leadsTo: [openInTab('More', 'ProgressSection', { screen: 'MeasurementHistory' }), 'MeasurementHistory'],
  },
] as const)(
  '$button: whoever has gone to $leadsTo.1 meanwhile stays there, and finds no form to send again',
  async ({ form, texts, button, leadsTo: [way, page], comeBack, beneath }) => {
    await startApp();
    const saved = later<[number, object]>();
    startFakeServer(({ line }) => (line.startsWith('POST') ? saved.promise : 'no answer'));
    await act(async () => rootNavigation.dispatch(form));
    for (const [label, text] of Object.entries(texts)) {
      fireEvent.changeText(await screen.findByLabelText(label), text);
    }
    await press(button);
    act(() => rootNavigation.dispatch(way));
    saved.give([200, { id: 'new' }]);
    await act(() => jest.advanceTimersByTimeAsync(60_000));
    expect(openScreen()).toBe(page);
    act(comeBack);
    expect(openScreen()).toBe(beneath);
  },
);
