import type { NavigationAction, NavigationState } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openNotificationDeepLink } from '../navigation/deepLinks';
import { exitTaskToHome } from '../navigation/focusedTasks';
import { openInTab } from '../navigation/openInTab';
import { rootNavigation } from '../navigation/rootNavigation';
import type { TrainRoutes } from '../navigation/tabRoutes';
import { openTapTarget, tapTarget } from '../navigation/tapTarget';
import { AreaContainer } from './AreaContainer';
import { EmptyTabs } from './tabs/emptyTabs';

jest.useFakeTimers();

const openTabs = () =>
  render(
    <AreaContainer area="tabs" onReady={() => {}}>
      <EmptyTabs />
    </AreaContainer>,
  );

/** The tab that is open and its stack from the bottom up, the last with its parameters. */
const open = () => {
  const state = rootNavigation.getRootState();
  const tab = state?.routes[state.index];
  const screens = tab?.state?.routes ?? [];
  const params = screens.at(-1)?.params;
  return [tab?.name, ...screens.map(({ name }) => name), ...(params ? [params] : [])];
};

test.each([
  ['/today#section?x=1', ['Today', 'TodayHome']],
  ['/train', ['Train', 'TrainDashboard']],
  ['/workouts/form-analysis/', ['Train', 'TrainDashboard', 'FormAnalysis', { focus: 'submissions' }]],
  ['/train/plan-proposal', ['Train', 'TrainDashboard']],
  ['/TRAIN/Workout?workoutId=AbC', ['Train', 'TrainDashboard', 'WorkoutDetail', { workoutId: 'AbC' }]],
  [
    'quvera://train/workout?workoutId=a%20b#x',
    ['Train', 'TrainDashboard', 'WorkoutDetail', { workoutId: 'a b' }],
  ],
  ['/train/workout?workoutId=', ['Train', 'TrainDashboard']],
  ['/nutrition/anything', ['Fuel', 'FuelDashboard']],
  ['/recover', ['Recover', 'RecoverHub']],
  ['/recovery/devices', ['Recover', 'RecoverHub', 'ConnectedDevices']],
  ['/recovery/health-connect', ['More', 'MoreHub', 'HealthConnect']],
  ['/recover/mobility', ['Recover', 'RecoverHub', 'YogaLibrary']],
  ['/recover/breathing', ['Recover', 'RecoverHub', 'GuidedBreathing']],
  ['/ai-coach', ['Recover', 'RecoverHub', 'AiCoach']],
  [
    '/medicine/due?medicationId=m7&scheduledFor=2026-03-07T02:00:00.000Z',
    [
      'More',
      'MoreHub',
      'MedicineOccurrence',
      { medicationId: 'm7', scheduledFor: '2026-03-07T02:00:00.000Z' },
    ],
  ],
  ['/medicine/due?medicationId=m7', ['More', 'MoreHub', 'MedicineDue']],
  ['/medications', ['More', 'MoreHub', 'MedicationList']],
  ['/reminders', ['More', 'MoreHub', 'Reminders']],
  ['/coaching/hub', ['More', 'MoreHub', 'ProfessionalRelationship']],
  [
    '/coaching/rebook?professionalId=p7&paymentId=x9',
    ['More', 'MoreHub', 'BookingServiceSelection', { professionalId: 'p7', rebookPaymentId: 'x9' }],
  ],
  ['/coaching/rebook?professionalId=p7', ['More', 'MoreHub', 'Conversations']],
  ['/coach-messages', ['More', 'MoreHub', 'Conversations']],
  ['/coach-request?relationshipId=r1', ['More', 'MoreHub', 'RequestStatus', { relationshipId: 'r1' }]],
  ['/coach-request', ['More', 'MoreHub', 'Conversations']],
  ['/coach-session?bookingId=b1', ['More', 'MoreHub', 'SessionSummary', { bookingId: 'b1' }]],
  ['/coach-session', ['More', 'MoreHub', 'CoachSessions']],
  ['/credits', ['More', 'MoreHub', 'SessionCredits']],
  ['/payments', ['More', 'MoreHub', 'Purchases']],
  ['/settings', ['More', 'MoreHub', 'SettingsHub']],
  ['/learn?slug=sleep-well', ['More', 'MoreHub', 'LearnArticle', { slug: 'sleep-well' }]],
  ['/learn', ['More', 'MoreHub', 'Learn']],
  ['/help?ticketId=t1', ['More', 'MoreHub', 'SupportTicketDetail', { ticketId: 't1' }]],
  ['/support', ['More', 'MoreHub', 'Support']],
  ['/shop', null],
  ['/', null],
  ['', null],
  [null, null],
  ['https://quvera.example/train', null],
])('the link %j opens %j', (link, expected) => {
  openTabs();
  let isKnown = false;
  act(() => {
    isKnown = openNotificationDeepLink(rootNavigation, link);
  });
  expect(isKnown).toBe(expected !== null);
  expect(open()).toEqual(expected ?? ['Today', 'TodayHome']);
});

test('a notice about a tab closes what was left open there, but not what the member is in the middle of', () => {
  openTabs();
  const follow = (link: string) => act(() => void openNotificationDeepLink(rootNavigation, link));
  act(() => rootNavigation.dispatch(openInTab('Fuel', 'RecipeDetail', { recipeId: 'r1' })));
  follow('/today');
  follow('/fuel');
  expect(open()).toEqual(['Fuel', 'FuelDashboard']);
  act(() => rootNavigation.dispatch(openInTab('Fuel', 'RecipeCookMode', { recipeId: 'r1' })));
  follow('/today');
  follow('/fuel');
  expect(open()).toEqual(['Fuel', 'FuelDashboard', 'RecipeCookMode', { recipeId: 'r1' }]);
});

const midnightTap = new Date(2026, 2, 8, 0, 10);
const evening = new Date(2026, 2, 7, 23, 30);
const occurrence = (scheduledFor: Date | string) => [
  'More',
  'MoreHub',
  'MedicineOccurrence',
  {
    medicationId: 'm7',
    scheduledFor: typeof scheduledFor === 'string' ? scheduledFor : scheduledFor.toISOString(),
  },
];
const medicine = { kind: 'medication', medicationId: 'm7', deepLink: '/medicine/due' };

test.each([
  [
    'a dose named by its instant',
    { ...medicine, kind: 'medication-snooze', scheduledFor: 'then' },
    null,
    occurrence('then'),
  ],
  ['a clock time, tapped after midnight', { ...medicine, time: '23:30' }, evening, occurrence(evening)],
  [
    'a clock time of the evening, that came late',
    { ...medicine, time: '23:30' },
    midnightTap,
    occurrence(evening),
  ],
  [
    'a clock time that came early, after a flight west',
    { ...medicine, time: '08:00' },
    new Date(2026, 2, 7, 2, 30),
    occurrence(new Date(2026, 2, 7, 8, 0)),
  ],
  [
    'a clock time of the evening, that came in the morning, after a flight east',
    { ...medicine, time: '20:00' },
    new Date(2026, 2, 7, 5, 30),
    occurrence(new Date(2026, 2, 6, 20, 0)),
  ],
  [
    'a clock time without a delivery',
    { ...medicine, time: '07:30' },
    null,
    occurrence(new Date(2026, 2, 8, 7, 30)),
  ],
  ['an unreadable clock time', { ...medicine, time: 'soon' }, evening, ['More', 'MoreHub', 'MedicineDue']],
  [
    'no medicine id',
    { kind: 'medication', time: '07:30', deepLink: '/settings' },
    null,
    ['More', 'MoreHub', 'SettingsHub'],
  ],
  ['the end of a rest', { kind: 'rest' }, null, null],
  ['no data', null, null, null],
])('a notification with %s', (_, data, deliveredAt, expected) => {
  openTabs();
  const target = tapTarget({ data, deliveredAt: deliveredAt?.getTime() ?? null }, midnightTap);
  if (target) act(() => openTapTarget(rootNavigation, target));
  expect(open()).toEqual(expected ?? ['Today', 'TodayHome']);
});

const follow = (...actions: NavigationAction[]) => {
  for (const action of actions) act(() => rootNavigation.dispatch(action));
};

test.each([
  [
    'another thing on a page of its own, and the first one again on the page that it had',
    [1, 2, 1].map((id) => openInTab('More', 'SupportTicketDetail', { ticketId: `t${id}` })),
    ['More', 'MoreHub', 'SupportTicketDetail', 'SupportTicketDetail', { ticketId: 't1' }],
  ],
  [
    'another dose in the place of the one that was left open',
    ['8:00', '20:00'].map((scheduledFor) =>
      openInTab('More', 'MedicineOccurrence', { medicationId: 'm', scheduledFor }),
    ),
    ['More', 'MoreHub', 'MedicineOccurrence', { medicationId: 'm', scheduledFor: '20:00' }],
  ],
  [
    'a meal on the page that is open, whichever it was opened for',
    (['lunch', 'dinner'] as const).map((mealType) => openInTab('Fuel', 'LogMeal', { mealType })),
    ['Fuel', 'FuelDashboard', 'LogMeal', { mealType: 'dinner' }],
  ],
])('a stack opens %s', (_, ways, expected) => {
  openTabs();
  follow(...ways);
  expect(open()).toEqual(expected);
});

test('a tab keeps its place, except that More goes back to its hub', () => {
  openTabs();
  const press = (label: string) => fireEvent.press(screen.getByRole('tab', { name: label }));
  follow(openInTab('Train', 'Routines'), openInTab('More', 'SettingsHub'), openInTab('More', 'Security'));
  expect(open()).toEqual(['More', 'MoreHub', 'SettingsHub', 'Security']);

  press('Workouts');
  expect(open()).toEqual(['Train', 'TrainDashboard', 'Routines']);
  press('More');
  expect(open()).toEqual(['More', 'MoreHub']);

  // Opened without the hub beneath it.
  press('Today');
  act(() => rootNavigation.resetRoot({ routes: [{ name: 'More', state: { routes: [{ name: 'Learn' }] } }] }));
  press('Food');
  press('More');
  expect(open()).toEqual(['More', 'MoreHub']);
});

test('the tab bar makes room for a task, which ends at the first screen of its tab', () => {
  openTabs();
  const tabs = () => screen.queryAllByRole('tab').length;
  const exitToDashboard = () =>
    act(() =>
      exitTaskToHome(
        {
          getState: () => rootNavigation.getRootState()?.routes[1]?.state as NavigationState<TrainRoutes>,
          dispatch: rootNavigation.dispatch,
        },
        'TrainDashboard',
      ),
    );
  follow(openInTab('Train', 'ActiveWorkout', { workoutId: 'w', sessionId: 's' }));
  expect(tabs()).toBe(0);
  exitToDashboard();
  expect(open()).toEqual(['Train', 'TrainDashboard']);
  expect(tabs()).toBe(5);

  const task = { name: 'ActiveWorkout', params: { workoutId: 'w', sessionId: 's' } };
  act(() => rootNavigation.resetRoot({ routes: [{ name: 'Train', state: { routes: [task] } }] }));
  exitToDashboard();
  expect(open()).toEqual(['Train', 'TrainDashboard']);

  // A section with screens of its own hides nothing.
  follow(openInTab('More', 'ProgressSection', { screen: 'CheckIn' }));
  expect(tabs()).toBe(5);
});
