import { act, screen } from '@testing-library/react-native';
import { askBeforeSignOut } from '../auth/askBeforeSignOut';
import { openInTab } from '../navigation/openInTab';
import { rootNavigation } from '../navigation/rootNavigation';
import { setAppPhase } from '../platform/appState.fake';
import { setBiometrics } from '../platform/biometrics.fake';
import { openLink, setOpeningLink } from '../platform/links.fake';
import { setOpeningTap, tap } from '../platform/notificationTaps.fake';
import { auth, link, openScreen, press, profile, startApp } from './testApp';

const leaveAndReturn = () =>
  act(() => {
    setAppPhase('background');
    setAppPhase('active');
  });

const credentials = { email: 'asha@quvera.example', password: 'x' };
const unlockButton = () => screen.queryByRole('button', { name: 'Unlock' });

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
