import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { LearnArticle } from '../../api/help/learnArticles';
import type { Complaint } from '../../api/help/supportTickets';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { createTestCache } from '../../api/http/testCache';
import type { MoreRoutes } from '../../navigation/tabRoutes';
import { openDialogs, resetDialogs } from '../../platform/dialogs.fake';
import { onPhone } from '../../ui/onPhone';
import { LearnArticleScreen } from './articles/LearnArticleScreen';
import { LearnScreen } from './articles/LearnScreen';
import { SupportScreen } from './support/SupportScreen';
import { SupportTicketFormScreen } from './tickets/SupportTicketFormScreen';
import { complaintLine } from './tickets/ticketTexts';

const Stack = createNativeStackNavigator<MoreRoutes>();

const open = <Name extends keyof MoreRoutes>(name: Name, params?: MoreRoutes[Name]) => {
  const cache = createTestCache();
  render(
    onPhone(
      <NavigationContainer initialState={{ routes: [{ name: 'MoreHub' }, { name, params }] }}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="MoreHub">{() => <Text>More</Text>}</Stack.Screen>
          <Stack.Screen name="Support" component={SupportScreen} />
          <Stack.Screen name="SupportTicketForm" component={SupportTicketFormScreen} />
          <Stack.Screen name="SupportTicketDetail">
            {({ route }) => <Text>Thread {route.params.ticketId}</Text>}
          </Stack.Screen>
          <Stack.Screen name="Learn" component={LearnScreen} />
          <Stack.Screen name="LearnArticle" component={LearnArticleScreen} />
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
};
afterEach(() => {
  stopFakeServer();
  resetDialogs();
});

const article: LearnArticle = {
  slug: 'rest',
  title: 'Rest days',
  summary: 'Why they matter.',
  topic: 'recovery',
  readMinutes: 2,
  audience: 'everyone',
  body: '## Rest\n\nSleep.',
  reviewedBy: { name: 'Dr Meera Rao', credentials: 'MBBS', reviewedAt: '2026-03-01T12:00:00Z' },
};

test('who has read an article is named on its card and its page, with their credentials', async () => {
  startFakeServer(({ line }) =>
    line.endsWith('/rest') ? [200, article] : [200, { topics: [{ topic: 'recovery' }], articles: [article] }],
  );
  open('Learn');
  const card = await screen.findByRole('button', { name: 'Rest days. Recovery, 2 minute read.' });
  expect(screen.getByText('Reviewed by Dr Meera Rao, MBBS')).toBeVisible();
  // With a single topic there is nothing to choose from.
  expect(screen.queryByRole('button', { name: 'All' })).toBeNull();
  fireEvent.press(card);
  expect(await screen.findByLabelText('Reviewed by Dr Meera Rao, MBBS, on 3/1/2026')).toBeVisible();
});

const write = (subject: string, message: string) => {
  fireEvent.changeText(screen.getByLabelText('Subject'), subject);
  fireEvent.changeText(screen.getByLabelText('Message'), message);
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
};

test('a complaint tells its reference wherever the member is by then, and opens its thread only from the form', async () => {
  const answer = later<[number, unknown]>();
  const requests = startFakeServer(({ line }: SentRequest) =>
    line === 'POST /support/tickets' ? answer.promise : [200, { items: [] }],
  );
  open('SupportTicketForm', { category: 'complaint' });
  write(' Late refund ', 'It has been a month. ');
  await waitFor(() => expect(requests).toHaveLength(1));
  expect(requests[0]!.body).toEqual({
    category: 'complaint',
    subject: 'Late refund',
    message: 'It has been a month.',
  });
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  const complaint = { reference: 'C-7KQ4MX', dueAt: '2026-04-02T06:30:00Z' };
  await act(async () => answer.give([200, { id: 't1', complaint }]));
  await waitFor(() =>
    expect(openDialogs()).toMatchObject([
      {
        title: 'Complaint received',
        message: "Your reference is C-7KQ4MX. We'll resolve it by Apr 2, 2026 and reply in this ticket.",
      },
    ]),
  );
  expect(screen.getByText('More')).toBeVisible();
  expect(screen.queryByText('Thread t1')).toBeNull();
});

test('a ticket that could not be sent keeps what was written', async () => {
  startFakeServer(() => [422, { error: { code: 'x', message: 'Please say more.' } }]);
  open('SupportTicketForm');
  write('Help', 'Now');
  await waitFor(() =>
    expect(openDialogs()).toMatchObject([{ title: "Couldn't submit ticket", message: 'Please say more.' }]),
  );
  expect(screen.getByLabelText('Message')).toHaveProp('value', 'Now');
});

test('what is changed after a lost answer follows in the ticket that has arrived', async () => {
  const arrived: object[] = [];
  const requests = startFakeServer(({ line, body }) => {
    if (line === 'GET /support/tickets') return [200, { items: arrived }];
    if (line !== 'POST /support/tickets') return [200, {}];
    arrived.push({ id: 't1', ...Object(body) });
    return 'no answer';
  });
  open('SupportTicketForm');
  write('My watch', 'No steps.');
  await waitFor(() => expect(openDialogs()).toHaveLength(1));
  write('My watch', 'No steps since Monday.');
  expect(await screen.findByText('More')).toBeVisible();
  expect(arrived).toHaveLength(1);
  expect(requests.filter(({ line }) => line === 'POST /support/tickets/t1/messages')).toMatchObject([
    { body: { body: 'No steps since Monday.' } },
  ]);
});

test('hits of an earlier search never stand under newer words', async () => {
  const requests = startFakeServer(({ line }) => {
    if (!line.includes('search=')) return [200, { items: [], categories: [] }];
    const title = decodeURIComponent(line.split('search=')[1]!);
    return [200, { items: [{ slug: title, title: `About ${title}`, snippet: '' }] }];
  });
  open('Support');
  const field = await screen.findByRole('searchbox');
  fireEvent.changeText(field, 'sleep ');
  await screen.findByText('About sleep');
  fireEvent.changeText(field, 'sleepy');
  expect(screen.queryByText('About sleep')).toBeNull();
  await screen.findByText('About sleepy');
  fireEvent.changeText(field, '  ');
  expect(screen.getByText('FAQ Categories')).toBeVisible();
  expect(requests.filter(({ line }) => line.includes('search='))).toHaveLength(2);
});

test.each<[Partial<Complaint>, string]>([
  [{}, 'Reference C-1'],
  [{ dueAt: '2026-04-02T12:00:00Z' }, 'Reference C-1 · Resolve by 4/2/2026'],
  [{ dueAt: '2026-04-02T12:00:00Z', closedAt: '2026-03-20T12:00:00Z' }, 'Reference C-1 · Closed'],
  [{ closedAt: '2026-03-20T12:00:00Z', outcome: 'partly_upheld' }, 'Reference C-1 · Closed: partly upheld'],
])('a complaint with %j reads "%s"', (complaint, line) =>
  expect(complaintLine({ reference: 'C-1', ...complaint })).toBe(line),
);
