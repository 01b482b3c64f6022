import { act, fireEvent, screen } from '@testing-library/react-native';
import { queryClient } from '../api/cache/queryClient';
import { later, startFakeServer } from '../api/http/fakeServer';
import { type CheckIn, checkInStatusQuery, checkInsQuery } from '../api/progress/checkIns';
import { openInTab, openTab } from '../navigation/openInTab';
import { rootNavigation } from '../navigation/rootNavigation';
import { tap } from '../platform/notificationTaps.fake';
import { link, open, openScreen, press, startApp } from './testApp';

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
