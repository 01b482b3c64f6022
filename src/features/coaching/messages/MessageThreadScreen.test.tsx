import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { QueryClient } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import type { CoachMessage } from '../../../api/coaching/messages';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { storeTokens } from '../../../api/http/tokens';
import { notificationBadgeQuery } from '../../../api/reminders/notifications';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { announced, resetAnnouncements } from '../../../platform/announcements.fake';
import { appCover } from '../../../platform/appCover';
import { resetAppState, setAppPhase } from '../../../platform/appState.fake';
import { answerDialog, openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { onPhone } from '../../../ui/onPhone';
import { MessageThreadScreen } from './MessageThreadScreen';

const Stack = createNativeStackNavigator<MoreRoutes>();

const THREAD = '/coaching/conversations/ravi';

let messages: CoachMessage[];
let requests: SentRequest[];
let cache: QueryClient;
let answerReporting: () => Promise<[number]>;
let answerSending: (content: string, key?: string) => Promise<'no answer' | [number]>;

/** A change without an answer is sent three times. */
const WHILE_ASKED = { timeout: 10_000 };

const keep = (content: string, sender: CoachMessage['sender'] = 'user') =>
  messages.push({
    id: String(messages.length),
    sender,
    content,
    createdAt: '2026-03-02T04:00:00.000Z',
    removed: false,
  });

beforeEach(async () => {
  await storeTokens('a', 'r');
  messages = [];
  requests = startFakeServer(async ({ line, body, headers }) => {
    if (line === `POST ${THREAD}`) {
      return answerSending((body as { content: string }).content, headers['idempotency-key']);
    }
    if (line === `POST ${THREAD}/report`) return answerReporting();
    if (line === `GET ${THREAD}`) return [200, { messages }, { 'Idempotency-Key': 'known' }];
    return [200, { relationships: [] }, { 'Idempotency-Key': 'known' }];
  });
  cache = createTestCache();
  render(
    onPhone(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="MessageThread"
            component={MessageThreadScreen}
            initialParams={{ professionalId: 'ravi', fullName: 'Ravi Rao' }}
          />
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
});
afterEach(() => {
  stopFakeServer();
  resetAnnouncements();
  resetAppState();
  resetDialogs();
});

const field = () => screen.getByPlaceholderText('Message…');
const write = async (text: string) => {
  await screen.findByText(/^No messages yet/);
  fireEvent.changeText(field(), text);
  fireEvent.press(screen.getByRole('button', { name: 'Send' }));
};

test('only what was sent leaves the field', async () => {
  const sending = later<[number]>();
  answerSending = (content) => {
    keep(content);
    return sending.promise;
  };
  await write('Hello ');
  fireEvent.changeText(field(), 'Hello and one more thing');
  await act(async () => sending.give([204]));
  await screen.findByText('Hello');
  expect(field()).toHaveProp('value', 'and one more thing');
});

test('a message is sent once, however long its answer stays away', async () => {
  const known = new Set<unknown>();
  let lost = 4;
  answerSending = async (content, key) => {
    if (!known.has(key)) keep(content);
    known.add(key);
    return lost-- > 0 ? 'no answer' : [204];
  };
  await write('Hello');
  await waitFor(
    () =>
      expect(openDialogs()).toMatchObject([
        { title: 'Messages', message: 'Check your connection and try again.' },
      ]),
    WHILE_ASKED,
  );
  expect(field()).toHaveProp('value', 'Hello');
  fireEvent.press(await screen.findByRole('button', { name: 'Send', busy: false }));
  await waitFor(() => expect(field()).toHaveProp('value', ''), WHILE_ASKED);
  expect(messages).toHaveLength(1);
});

test('the notice of a message that has been read is asked for anew', async () => {
  const { queryKey } = notificationBadgeQuery();
  await screen.findByText(/^No messages yet/);
  cache.setQueryData(queryKey, { items: [], nextCursor: null, unreadCount: 1 });
  keep('How was your run?');
  await act(() => cache.invalidateQueries({ queryKey: ['coach-thread'] }));
  await screen.findByText('How was your run?');
  expect(cache.getQueryState(queryKey)).toMatchObject({ isInvalidated: true });
});

test('whoever hears the talk is told who wrote what, and what comes in', async () => {
  await screen.findByText(/^No messages yet/);
  const askAnew = () => act(() => cache.invalidateQueries({ queryKey: ['coach-thread'] }));
  keep('Is seven fine?');
  await askAnew();
  within(await screen.findByLabelText('You')).getByText('Is seven fine?');
  keep('Yes, see you there', 'coach');
  await askAnew();
  within(await screen.findByLabelText('Ravi Rao')).getByText('Yes, see you there');
  expect(announced).toEqual(['Yes, see you there']);
});

test('nothing is asked for, and so marked as read, while nobody looks', async () => {
  await screen.findByText(/^No messages yet/);
  const asked = () => requests.filter(({ line }) => line === `GET ${THREAD}`).length;
  const before = asked();
  const askAnew = () => act(() => cache.invalidateQueries({ queryKey: ['coach-thread'] }));
  act(() => setAppPhase('background'));
  await askAnew();
  act(() => setAppPhase('active'));
  await waitFor(() => expect(asked()).toBe(before + 1));
  act(() => appCover.set(true));
  await askAnew();
  expect(asked()).toBe(before + 1);
  act(() => appCover.set(false));
  await waitFor(() => expect(asked()).toBe(before + 2));
});

test('the answer to one report closes no other one that is being written', async () => {
  const reporting = later<[number]>();
  answerReporting = () => reporting.promise;
  const open = async () => {
    fireEvent.press(screen.getByRole('button', { name: /^More options/ }));
    act(() => answerDialog('Report Ravi'));
    fireEvent.press(await screen.findByRole('radio', { name: 'Unsafe health advice' }));
  };
  await open();
  fireEvent.press(screen.getByRole('button', { name: 'Send report' }));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  await open();
  await act(async () => reporting.give([204]));
  await waitFor(() => expect(openDialogs()).toMatchObject([{ title: 'Report sent' }]));
  screen.getByRole('radio', { name: 'Unsafe health advice', checked: true });
  screen.getByRole('button', { name: 'Send report', disabled: false });
});
