import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { AuthProvider } from '../../../auth/AuthProvider';
import { resetAppState, setAppPhase } from '../../../platform/appState.fake';
import { resetClock, setNow } from '../../../platform/clock.fake';
import { openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { resetKeyValueStore } from '../../../platform/keyValueStore.fake';
import { planned, resetNotifications } from '../../../platform/notifications.fake';
import { onPhone } from '../../../ui/onPhone';
import { alertQueue } from '../../reminders/alerts/alertQueue';
import { ComingUpSessionCard } from './ComingUpSessionCard';
import { DailyRemindersCard } from './DailyRemindersCard';
import { NextMealCard } from './NextMealCard';
import { RecoveryContextCard } from './RecoveryContextCard';
import { StrengthHighlightCard } from './StrengthHighlightCard';

const at = (time: string) => new Date(`2026-03-04T${time}:00`);

let answers: Record<string, object>;
/** What becomes of a POST: stored or not, and whether its answer arrives. */
let post: (path: string, body: unknown) => [number, object] | 'no answer';
let sent: ReturnType<typeof startFakeServer>;

beforeEach(() => {
  setNow(at('08:00'));
  answers = { '/water-logs/today': { items: [] }, '/medications/due': { items: [] } };
  post = () => [200, {}];
  sent = startFakeServer(({ line, body }) => {
    const [method, path = ''] = line.split(/[ ?]/);
    if (method === 'POST') return post(path, body);
    return answers[path] ? [200, answers[path]] : [501, {}];
  });
});
afterEach(() => {
  stopFakeServer();
  resetAppState();
  resetClock();
  resetDialogs();
  resetKeyValueStore();
  resetNotifications();
});

const open = async (card: ReactElement) => {
  const cache = createTestCache();
  const app = render(
    onPhone(
      <AuthProvider tasks={[]}>
        <NavigationContainer>{card}</NavigationContainer>
      </AuthProvider>,
      cache,
    ),
  );
  await waitFor(() => expect(cache.isFetching()).toBe(0));
  await pass(10);
  return app;
};
const pass = (ms: number) => act(() => new Promise((resolve) => setTimeout(resolve, ms)));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const posts = () => sent.filter(({ line }) => line.startsWith('POST')).map(({ body }) => body);

const dose = (name: string, time: string, status = 'pending') => ({
  medicationId: name,
  name,
  scheduledFor: `2026-03-04T${time}:00-05:00`,
  status,
});

test('a second tap marks no dose that nobody has read of', async () => {
  const doses = [dose('Iron', '07:30'), dose('Zinc', '07:00')];
  answers['/medications/due'] = { items: doses };
  post = (path) => {
    doses.find(({ name }) => path.includes(name))!.status = 'taken';
    return [200, {}];
  };
  await open(<DailyRemindersCard />);
  await pass(1050);
  press('Mark Zinc as taken');
  await screen.findByRole('button', { name: 'Mark Iron as taken' });
  press('Mark Iron as taken');
  expect(posts()).toHaveLength(1);
  await pass(1050);
  press('Mark Iron as taken');
  await waitFor(() => expect(screen.queryByText('Iron')).not.toBeOnTheScreen());
  expect(posts()).toEqual(doses.map(({ status, scheduledFor }) => ({ status, scheduledFor })).reverse());
});

test('at whatever hour the app is seen again, the dose that it offers is the one for now, also without an answer', async () => {
  answers['/medications/due'] = {
    items: [dose('Iron', '08:00'), dose('Zinc', '13:00'), dose('Folate', '20:00')],
  };
  setNow(at('00:00'));
  await open(<DailyRemindersCard />);
  answers = {};
  const offered: string[] = [];
  for (let hour = 0; hour < 24; hour += 1) {
    setAppPhase('background');
    setNow(at(`${String(hour).padStart(2, '0')}:05`));
    await act(async () => setAppPhase('active'));
    const isOffered = (name: string) => screen.queryByRole('button', { name: `Mark ${name} as taken` });
    offered.push(['Iron', 'Zinc', 'Folate'].find(isOffered) ?? '-');
  }
  expect(offered.join(' ')).toBe(
    '- - - - - - Iron Iron Iron Iron - Zinc Zinc Zinc Zinc - - - Folate Folate Folate Folate - -',
  );
});

test('a dose that is marked is offered no more, though the day can not be read anew', async () => {
  answers['/medications/due'] = { items: [dose('Iron', '07:30'), dose('Zinc', '08:00')] };
  await open(<DailyRemindersCard />);
  await pass(1050);
  answers = {};
  press('Mark Iron as taken');
  await screen.findByRole('button', { name: 'Mark Zinc as taken' });
  await pass(100);
  expect(screen.queryByText('Iron')).toBeNull();
});

test('a dose can be snoozed once its time has come, and is asked for again when the snooze is over', async () => {
  answers['/medications/due'] = { items: [dose('Iron', '08:01')] };
  answers['/medications'] = { items: [] };
  setNow(new Date(at('08:01').getTime() - 100));
  await open(<DailyRemindersCard />);
  expect(screen.queryByText('Snooze')).toBeNull();
  setNow(at('08:01'));
  await screen.findByText('Snooze');

  const snoozedUntil = at('08:11').toISOString();
  answers['/medications/due'] = { items: [{ ...dose('Iron', '08:01', 'snoozed'), snoozedUntil }] };
  await pass(1000);
  setNow(new Date(at('08:11').getTime() - 100));
  // What the medicine is called and how it rings comes later than its dose.
  answers['/medications'] = { items: [{ id: 'Iron' }] };
  await alertQueue.memberReady('asha');
  press('Snooze Iron for 10 minutes');
  await screen.findByText(/^Snoozed until 8:11/);
  expect([...planned.keys()]).toEqual([expect.stringMatching('/snooze/Iron/')]);
  answers['/medications/due'] = { items: [dose('Iron', '08:01')] };
  setNow(at('08:11'));
  await screen.findByText('Snooze');
});

test('a glass whose answer was lost is counted, and nobody hears of that, unless it is another phone’s', async () => {
  await open(<DailyRemindersCard />);
  screen.getByText('0 L of 2 L logged');
  const loseAnswer = (nameOf: (key?: string) => string | undefined, glasses: number) => {
    post = () => {
      const id = nameOf(sent.at(-1)?.headers['idempotency-key']);
      answers['/water-logs/today'] = { items: [{ id, glasses }] };
      return 'no answer';
    };
  };
  loseAnswer((key) => key, 6);
  press('Add 250 ml of water');
  await screen.findByText('1.5 L of 2 L logged');
  expect(openDialogs()).toEqual([]);

  loseAnswer(() => 'of another phone', 7);
  press('Add 250 ml of water');
  await screen.findByText('1.75 L of 2 L logged');
  await waitFor(() => expect(openDialogs()).toHaveLength(1));

  answers['/water-logs/today'] = { items: [{ glasses: 7 }, { glasses: 1 }] };
  post = () => [200, {}];
  press('Add 250 ml of water');
  await screen.findByText('2 L logged · goal reached');
});

test('a session stays until it is over, and then the next one comes, with the new time that is asked for', async () => {
  const booking = (offeringLabel: string, scheduledAt: Date, status = 'confirmed') => ({
    proposedScheduledAt: '2026-03-06T09:30:00.000Z',
    id: offeringLabel,
    offeringLabel,
    professionalFullName: 'Ravi Rao',
    scheduledAt: scheduledAt.toISOString(),
    durationMinutes: 30,
    status,
  });
  answers['/coaching/bookings'] = {
    items: [
      booking('Tomorrow', new Date('2026-03-05T09:30:00')),
      booking('Over', at('07:30')),
      booking('Cancelled', at('07:45'), 'cancelled'),
      booking('Running', at('07:50')),
    ],
  };
  setNow(new Date(at('08:20').getTime() - 100));
  await open(<ComingUpSessionCard />);
  screen.getByRole('button', { name: /^Coming up: Running, 7:50\sAM with Ravi Rao$/ });
  setNow(at('08:20'));
  await screen.findByText(/^Tomorrow, 9:30\sAM · Ravi Rao$/);
  screen.getByText('New time proposed');
});

test('a gain in strength is told until the member has got it, and each new one again', async () => {
  const strength = { exerciseName: 'Squat', fromKg: 80, toKg: 82.5, improvements: 2, weeks: 1 };
  const insights = (toKg: number, lastAt = at('07:00')) => ({
    cards: [{ kind: 'goal' }, { kind: 'strength', strength: { ...strength, toKg, lastAt } }],
  });
  answers['/progress/insights'] = insights(82.5);
  const first = await open(<StrengthHighlightCard />);
  screen.getByText('Squat: 80 → 82.5 kg');
  await pass(1050);
  press('Got it, hide this update');
  expect(screen.queryByText(/Squat/)).toBeNull();
  first.unmount();

  const again = await open(<StrengthHighlightCard />);
  expect(screen.queryByText(/Squat/)).toBeNull();
  again.unmount();
  answers['/progress/insights'] = insights(85);
  const newer = await open(<StrengthHighlightCard />);
  screen.getByText('Squat: 80 → 85 kg');
  newer.unmount();
  answers['/progress/insights'] = insights(90, new Date('2026-02-25T07:59:00'));
  await open(<StrengthHighlightCard />);
  expect(screen.queryByText(/Squat/)).toBeNull();
});

test('the next meal is all that is planned for it', async () => {
  const dish = (recipeName: string, proteinG: number, mealType = 'breakfast') => ({
    id: recipeName,
    recipeName,
    proteinG,
    mealType,
    dayNumber: 1,
  });
  const items = [dish('Moong dal', 9.4), dish('Roti', 5.4), dish('Rajma', 12, 'lunch')];
  const mealPlan = { status: 'generated', createdAt: at('07:00').toISOString(), durationDays: 7, items };
  answers['/nutrition/meal-plans/current'] = { mealPlan };
  await open(<NextMealCard />);
  screen.getByText('Moong dal, Roti · about 15 g protein');
});

test.each([
  ['watch', 'paired', 0],
  ['watch', 'disconnected', 1],
  ['scale', 'paired', 1],
])('whoever has a %s that is %s is asked %i times to connect a device', async (kind, status, times) => {
  answers['/devices'] = { items: [{ id: 'd1', kind, status }] };
  await open(<RecoveryContextCard />);
  await screen.findByRole('button', { name: 'Log recovery' });
  expect(screen.queryAllByRole('button', { name: 'Connect a device' })).toHaveLength(times);
});

test('a phone that has counted steps, and no night, has synced today', async () => {
  const reason = 'A score needs at least three of these.';
  answers['/devices'] = { items: [{ id: 'd1', kind: 'other', status: 'paired' }] };
  answers['/recovery/readiness'] = { score: null, reason, source: null };
  await open(<RecoveryContextCard />);
  await screen.findByText(reason);
});

test('whoever has withdrawn the consent to a recovery score is led to it, and not asked to log more', async () => {
  const reason = 'You withdrew your consent.';
  answers['/recovery/readiness'] = { score: null, reason, consentWithdrawn: true, source: null };
  await open(<RecoveryContextCard />);
  await screen.findByText(reason);
  screen.getByRole('button', { name: 'Data & Privacy' });
  expect(screen.getAllByRole('button')).toHaveLength(1);
});
