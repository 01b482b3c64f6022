import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import type { CoachingRelationship } from '../api/coaching/relationships';
import { later, startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { createTestCache } from '../api/http/testCache';
import { AuthProvider } from '../auth/AuthProvider';
import { onPhone } from '../ui/onPhone';
import { SharingSection } from './account/privacy/SharingSection';
import { ActiveProfessional } from './coaching/team/ActiveProfessional';
import { MyProfessionalTeamScreen } from './coaching/team/MyProfessionalTeamScreen';
import { ProfessionalRelationshipScreen } from './coaching/team/ProfessionalRelationshipScreen';
import { NutritionCalendarScreen } from './nutrition/calendar/NutritionCalendarScreen';
import { DayFigures } from './nutrition/dashboard/DayFigures';
import { ProgressOverviewScreen } from './progress/hub/ProgressOverviewScreen';
import { OtherPrograms } from './progress/plan-review/OtherPrograms';
import { LogWeightScreen } from './progress/weight/LogWeightScreen';
import { RemindersRoutinesScreen } from './reminders/agenda/RemindersRoutinesScreen';
import { NextMealCard } from './today/cards/NextMealCard';
import { RecoveryContextCard } from './today/cards/RecoveryContextCard';
import { DayEvents } from './today/schedule/DayEvents';
import { SearchResults } from './today/search/SearchResults';
import { WorkoutHistoryScreen } from './training/history/past/WorkoutHistoryScreen';

const NONE = { items: [] };
const OVERVIEW = { '/progress/overview': { goal: null, weightHistory: [], personalRecords: [] } };
const COACH: CoachingRelationship = {
  professionalId: 'ravi',
  professionalFullName: 'Ravi Rao',
  relationshipId: 'r',
  serviceType: 'fitness',
  status: 'active',
  createdAt: '2026-03-01T08:00:00Z',
  stuck: false,
  feeMissing: false,
};
const WORKOUT = { id: 's', workoutName: 'Legs', status: 'completed', startedAt: '2026-03-02T08:00:00Z' };
const DAY = '2026-03-04';
const DOSE = { medicationId: 'm', name: 'Iron', scheduledFor: `${DAY}T08:00:00Z`, status: 'pending' };
const nothing = () => {};
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 100)));
const open = (Page: ComponentType<never>) => {
  const cache = createTestCache();
  const Stack = createNativeStackNavigator();
  render(
    onPhone(
      <AuthProvider tasks={[]}>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Page" component={Page as ComponentType<object>} />
          </Stack.Navigator>
        </NavigationContainer>
      </AuthProvider>,
      cache,
    ),
  );
  return cache;
};

const Coach = () => <ActiveProfessional {...COACH} />;
const Programs = () => <OtherPrograms isDeciding={false} onChoose={nothing} onCancel={nothing} />;
const Schedule = () => <DayEvents date={DAY} today={DAY} onAddReminder={nothing} />;
const Search = () => <SearchResults search="zzz" onOpen={nothing} />;

type Answers = Record<string, object>;

/* biome-ignore format: read it as a table */
test.each<[text: string | RegExp, Page: ComponentType<never>, known: Answers, asked: Answers]>([
  ['No tape measurements logged yet.', ProgressOverviewScreen, OVERVIEW, { '/measurements': NONE }],
  [/^Add a photo to compare/, ProgressOverviewScreen, OVERVIEW, { '/progress-photos': NONE }],
  [/not done yet/, ProgressOverviewScreen, OVERVIEW,
    { '/check-ins/status': { daily: { submitted: false }, weekly: { submitted: false } } }],
  ['None yet', LogWeightScreen, {}, { '/measurements': NONE }],
  ['Not set', LogWeightScreen, {}, { '/users/me/onboarding': {} }],
  ['No other programs available right now.', Programs, {}, { '/programs': NONE }],
  ['Nothing due today', RemindersRoutinesScreen,
    { '/reminders': NONE, '/medications': NONE, '/routines': NONE, '/workout-sessions': NONE },
    { '/medications/due': NONE }],
  ['Nothing scheduled', Schedule,
    { '/reminders': NONE, '/plans/current/next-workout': {}, '/nutrition/meal-plans/current': {} },
    { '/medications/due': NONE }],
  ['Iron', Schedule, { '/medications/due': { items: [DOSE] } },
    { '/reminders': NONE, '/plans/current/next-workout': {} }],
  ['No results', Search, { '/coaching/professionals': NONE, '/recipes': NONE }, { '/exercises': NONE }],
  [/^Protein\s/, NextMealCard, { '/nutrition/targets': { proteinG: 90 } }, { '/meal-logs/today': NONE }],
  [/^Nothing synced/, RecoveryContextCard, { '/devices': { items: [{ id: 'd', kind: 'watch', status: 'paired' }] } },
    { '/recovery/readiness': { score: null, reason: null, source: null } }],
  ['CONSISTENCY', WorkoutHistoryScreen, { '/workout-sessions': { items: [WORKOUT] } }, { '/activities': NONE }],
  ['None booked', Coach, {}, { '/coaching/team': { team: [], recommended: [] } }],
  ['No professionals yet', ProfessionalRelationshipScreen,
    { '/coaching/relationships/status': { relationships: [] } }, { '/coaching/guidance-requests': [] }],
  [/^Health-data consent is off/, SharingSection,
    { '/coaching/sharing': { items: [COACH] } }, { '/users/me/consents': NONE }],
])('"%s" is said once it is known, not while the answer is on its way or lost', async (
  text, Page, known, asked,
) => {
  const loss = later<[number]>();
  let answers = known;
  startFakeServer(({ line }) => {
    const answer = answers[line.split(/[ ?]/)[1] ?? ''];
    return answer ? [200, answer] : loss.promise;
  });
  const cache = open(Page);
  await settle();
  expect(screen.queryByText(text)).toBeNull();

  loss.give([500]);
  await settle();
  expect(cache.isFetching()).toBe(0);
  expect(screen.queryByText(text)).toBeNull();

  answers = { ...known, ...asked };
  await act(() => cache.refetchQueries());
  await screen.findByText(text);
});

test.each<[text: RegExp, Page: ComponentType<never>]>([
  [/^General daily targets/, DayFigures],
  [/^General daily targets/, NutritionCalendarScreen],
  [/^Something went wrong/, ProfessionalRelationshipScreen],
])('%s is said of what is lost, which is asked for once', async (text, Page) => {
  const known = /^GET \/(meal-logs\/today|nutrition\/calendar)/;
  const sent = startFakeServer(({ line }) => (known.test(line) ? [200, { ...NONE, days: [] }] : [500]));
  open(Page);
  await settle();
  screen.getByText(text);
  const lines = sent.map(({ line }) => line);
  expect(lines).toEqual([...new Set(lines)]);
});

test('whoever has no professional is offered no links to theirs once the network is back', async () => {
  startFakeServer(() => [500]);
  open(MyProfessionalTeamScreen);
  await settle();
  startFakeServer(({ line }) => {
    if (line === 'GET /coaching/team') return [200, { team: [], recommended: [] }];
    return [200, { ...NONE, relationships: [], conversations: [] }];
  });
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await settle();
  screen.getByText('No coaches yet');
  expect(screen.queryByRole('button', { name: 'Sessions' })).toBeNull();
});

test('doses of today that are lost are missed beside what else the day holds', async () => {
  const water = {
    id: 'w',
    label: 'Water',
    category: 'water',
    hour: 8,
    minute: 0,
    daysOfWeek: [0, 1, 2, 3, 4, 5, 6],
  };
  startFakeServer(({ line }) =>
    line === 'GET /reminders' ? [200, { items: [{ ...water, isEnabled: true }] }] : [500],
  );
  open(Schedule);
  await screen.findByText('Water');
  await screen.findByText("Couldn't load your medicine.");
});

afterEach(stopFakeServer);
