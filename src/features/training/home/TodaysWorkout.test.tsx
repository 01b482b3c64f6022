import { NavigationContainer } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { type WorkoutSession, workoutSessionQuery } from '../../../api/training/workoutSessions';
import { resetNetwork, setOnline } from '../../../platform/network.fake';
import {
  eraseOfflineSets,
  saveSet,
  setOfflineSetsUser,
  startOfflineSets,
} from '../../workout/queue/offlineSets';
import { TodaysWorkout } from './TodaysWorkout';

const PLAN = { programId: 'g1', programName: 'Strength', managedByCoach: false };
const WORKOUT = { id: 'w1', name: 'Push and core', durationMinutes: 45, intensity: 'beginner' };
const running = (fields: Partial<WorkoutSession> = {}) => ({
  id: 's1',
  workoutId: 'w1',
  workoutName: 'Legs',
  programName: 'Strength',
  status: 'in_progress',
  startedAt: new Date().toISOString(),
  totalSets: 1,
  setLogs: [],
  ...fields,
});
const REMINDER = {
  category: 'workout',
  isEnabled: true,
  hour: 7,
  minute: 15,
  daysOfWeek: [0, 1, 2, 3, 4, 5, 6],
};
const yesterday = new Date(Date.now() - 86_400_000).toISOString();

const START = 'Start Workout';
const RESUME = 'Resume workout';
const BROWSE = 'Browse programs';

let answers: Record<string, object>;
let cache: ReturnType<typeof createTestCache>;
beforeEach(() => {
  cache = createTestCache();
  // The rest isn't there, which must not matter.
  startFakeServer(({ line }) => {
    const answer = answers[line.split(/[ ?]/)[1] ?? ''];
    return answer ? [200, answer] : [501, {}];
  });
});
afterEach(stopFakeServer);

const open = async (history: object[], nextWorkout: object | null) => {
  answers = {
    '/workout-sessions': { items: history },
    '/plans/current/next-workout': { nextWorkout },
    '/reminders': { items: [REMINDER] },
  };
  render(
    <QueryClientProvider client={cache}>
      <NavigationContainer>
        <TodaysWorkout onBrowse={() => {}} />
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await waitFor(() => expect(cache.isFetching()).toBe(0));
  // The last answer is drawn a moment later.
  await act(() => new Promise((drawn) => setTimeout(drawn)));
};

test.each<[string, string[], object[], object | null]>([
  ['a planned workout', [START], [], WORKOUT],
  ['the planned workout, begun today', [RESUME], [running()], WORKOUT],
  ['another workout, begun today', [RESUME, START], [running({ workoutId: 'w2' })], WORKOUT],
  ['a workout left open since yesterday', [START], [running({ startedAt: yesterday })], WORKOUT],
  ['a workout begun today, and no other planned', [RESUME], [running()], null],
  ['nothing', [BROWSE], [], null],
])('%s leads to %j', async (_, ways, history, workout) => {
  await open(history, { plan: PLAN, workout, programComplete: false });
  for (const name of [START, RESUME, BROWSE]) {
    expect([name, screen.queryByRole('button', { name }) !== null]).toEqual([name, ways.includes(name)]);
  }
});

test.each([
  ['today', true],
  ['another day', false],
])("the time of today's reminder stands beside a workout of %s: %j", async (_, isToday) => {
  const day = { weekday: 'fri', kind: 'workout', workoutId: 'w1', done: false, isToday };
  const week = { finished: false, byWeekday: true, todayIsRest: !isToday, todayDone: false, days: [day] };
  await open([], { plan: PLAN, workout: WORKOUT, week, programComplete: false });
  screen.getByText(isToday ? "Today's workout" : 'Friday');
  expect(screen.queryByText(/7:15/) !== null).toBe(isToday);
});

test("the sets of a member's own workout are told without a programme", async () => {
  await open([running({ programName: null })], null);
  screen.getByText('1 set logged so far');
});

test('without a network, the sets that wait on the phone are told as well', async () => {
  const session = running({ programName: null }) as WorkoutSession;
  cache.setQueryData(workoutSessionQuery('s1').queryKey, session);
  const stopSets = startOfflineSets(cache);
  setOfflineSetsUser('asha');
  setOnline(false);
  await saveSet('s1', { exerciseId: 'squat', setNumber: 1, reps: 8 });
  await saveSet('s1', { exerciseId: 'squat', setNumber: 2, reps: 8 });
  await open([session], null);
  screen.getByText('2 sets logged so far');
  await eraseOfflineSets('asha');
  setOfflineSetsUser(null);
  stopSets();
  resetNetwork();
});
