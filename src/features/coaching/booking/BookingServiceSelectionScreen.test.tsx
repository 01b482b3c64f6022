import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { QueryClient } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PROFESSIONAL_KEY } from '../../../api/coaching/professionals';
import { CREDITS_KEY } from '../../../api/coaching/sessionCredits';
import { later, type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { createTestCache } from '../../../api/http/testCache';
import { clearTokens, storeTokens } from '../../../api/http/tokens';
import { openOwnPages } from '../../../navigation/ownPages';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { resetAppState, setAppPhase } from '../../../platform/appState.fake';
import { resetClock, setNow } from '../../../platform/clock.fake';
import { answerDialog, openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { resetNetwork, setOnline } from '../../../platform/network.fake';
import { shownPages } from '../../../platform/webPage.fake';
import { onPhone } from '../../../ui/onPhone';
import { BookingServiceSelectionScreen } from './BookingServiceSelectionScreen';

const Stack = createNativeStackNavigator<MoreRoutes>();
const navigation = createNavigationContainerRef<MoreRoutes>();

const PROFILE = {
  id: 'ravi',
  fullName: 'Ravi Rao',
  verifiedServices: ['fitness'],
  offerings: [
    {
      id: 'strength',
      label: 'Strength',
      durationMinutes: 45,
      priceCents: 100_000,
      gstCents: 18_000,
      totalCents: 118_000,
    },
  ],
};
const ORDER = {
  orderId: 'o1',
  keyId: 'k1',
  amountCents: 118_000,
  currency: 'INR',
  name: 'Quvera',
  description: 'Strength',
  paymentId: 'ours',
};

let cache: QueryClient;
let requests: SentRequest[];
let answerOrdering: () => [number, unknown] | Promise<[number, unknown]> | 'no answer';
let answerVerifying: () => [number, unknown] | 'no answer';
let answerRetrying: () => [number, unknown];
let payment: 'none' | 'paid' | 'unknown';
let answerProfile: () => [number, unknown];
let answerCredits: () => [number, unknown] | Promise<[number, unknown]>;
let canReadBookings: boolean;

// 23:00 in India, where it is the 10th.
beforeEach(() => {
  setNow('2026-03-10T17:30:00.000Z');
  answerOrdering = () => [200, ORDER];
  answerProfile = () => [200, PROFILE];
  answerCredits = () => [200, { items: [] }];
  canReadBookings = true;
  payment = 'none';
  requests = startFakeServer(({ line }) => {
    if (line.includes('/availability')) {
      return [200, { closed: false, slots: [{ time: '2026-03-11T04:30:00.000Z', available: true }] }];
    }
    if (/\/professionals\/\w+$/.test(line)) return answerProfile();
    if (line.endsWith('/orders')) return answerOrdering();
    if (line.endsWith('/verify')) return answerVerifying();
    if (line.endsWith('/payments/ours')) {
      if (payment === 'unknown') return 'no answer';
      if (payment === 'none') return [404, { error: { code: 'not_found' } }];
      return [200, { referenceId: 'strength', offeringLabel: 'Strength', durationMinutes: 45 }];
    }
    if (line.endsWith('/retry-activation')) return answerRetrying();
    if (line.endsWith('/credits')) return answerCredits();
    if (line.endsWith('/with-credit')) return 'no answer';
    if (line.endsWith('/coaching/bookings')) {
      if (!canReadBookings) return 'no answer';
      const booked = { professionalId: 'ravi', scheduledAt: '2026-03-11T04:30:00.000Z', status: 'confirmed' };
      return [200, { items: [booked] }];
    }
    if (line.endsWith('/config')) return [200, { configured: true }];
    return [200, { items: [] }];
  });
  cache = createTestCache();
  render(
    onPhone(
      <NavigationContainer ref={navigation}>
        <Stack.Navigator UNSTABLE_router={openOwnPages}>
          <Stack.Screen
            name="BookingServiceSelection"
            component={BookingServiceSelectionScreen}
            initialParams={{ professionalId: 'ravi' }}
          />
          <Stack.Screen name="BookingConfirmation">{() => <Text>Booked</Text>}</Stack.Screen>
          <Stack.Screen name="ProfessionalRelationship">{() => <Text>All requests</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
      cache,
    ),
  );
});
afterEach(() => {
  stopFakeServer();
  resetClock();
  resetDialogs();
  resetAppState();
  resetNetwork();
});

const today = () => screen.getByRole('radio', { name: 'Today', checked: true });
const chooseTime = async () => {
  // The times on offer are in New York, where the tests run.
  fireEvent.press(await screen.findByRole('radio', { name: /^12:30/ }));
  await settle();
};
const checkOut = async () => {
  await chooseTime();
  fireEvent.press(screen.getByRole('button', { name: 'Confirm booking' }));
  await waitFor(() => expect(shownPages).toHaveLength(1));
};
const say = (message: object) => act(() => shownPages[0]!.onMessage(JSON.stringify(message)));
/** All that is on its way has come, and the cache has told the page in a task of its own. */
const settle = () =>
  act(async () => {
    do await new Promise((resolve) => setTimeout(resolve));
    while (cache.isFetching());
    await new Promise((resolve) => setTimeout(resolve));
  });
const sent = (end: string) => requests.filter(({ line }) => line.includes(end)).length;

test('a failed attempt is told when the checkout closes, which looks again whether another app has paid', async () => {
  await checkOut();
  const asked = sent('/availability');
  say({ type: 'failed', reason: 'Your bank said no.' });
  expect(openDialogs()).toEqual([]);
  say({ type: 'dismiss' });
  expect(shownPages).toEqual([]);
  await waitFor(() =>
    expect(openDialogs()[0]).toMatchObject({
      title: "Payment didn't go through",
      message: 'Your bank said no.',
    }),
  );
  await settle();
  expect(sent('/availability')).toBe(asked + 1);
  // The next checkout begins without that failure.
  act(() => answerDialog('OK'));
  await checkOut();
  say({ type: 'dismiss' });
  expect(openDialogs()).toEqual([]);
  await settle();
});

test('what was paid although the checkout says otherwise is booked, and never asked for again', async () => {
  const booking = { id: 'b1', scheduledAt: '2026-03-11T04:30:00.000Z' };
  answerRetrying = () => [200, { booking }];
  await checkOut();
  say({ type: 'failed', reason: 'Your bank said no.' });
  say({ type: 'dismiss' });
  await waitFor(() => expect(openDialogs()).toHaveLength(1));
  await settle();
  act(() => answerDialog('OK'));
  // It was paid from another app after all.
  payment = 'paid';
  fireEvent.press(screen.getByRole('button', { name: 'Confirm booking' }));
  await screen.findByText('Booked');
  expect([openDialogs(), shownPages, sent('/orders')]).toEqual([[], [], 1]);
  expect(navigation.canGoBack()).toBe(false);
  await settle();
});

test.each<[string, () => [number, unknown]]>([
  ['an error', () => [500, {}]],
  ['its payment', () => [200, { ...PROFILE, bookingBlock: { reason: 'payment_in_progress' } }]],
])(
  'a checkout stays open, and leads to the session, though the page hears of %s meanwhile',
  async (_, answer) => {
    const booking = { id: 'b1', scheduledAt: '2026-03-11T04:30:00.000Z' };
    answerVerifying = () => [200, { booking }];
    await checkOut();
    // Back from the app that pays, each page asks anew.
    answerProfile = answer;
    await act(() => cache.invalidateQueries({ queryKey: PROFESSIONAL_KEY }));
    await settle();
    expect(shownPages).toHaveLength(1);
    say({ type: 'success', razorpayOrderId: 'o1', razorpayPaymentId: 'p1', razorpaySignature: 's1' });
    await screen.findByText('Booked');
    await settle();
  },
);

test('a time that was chosen stays when the page fails to ask anew', async () => {
  await chooseTime();
  answerProfile = () => [500, {}];
  await act(() => cache.invalidateQueries({ queryKey: PROFESSIONAL_KEY }));
  await settle();
  screen.getByRole('button', { name: 'Confirm booking', disabled: false });
});

test('without a network nobody is told that a payment went wrong', async () => {
  await checkOut();
  say({ type: 'failed', reason: 'Nothing was charged.' });
  payment = 'unknown';
  say({ type: 'dismiss' });
  await screen.findByText('All requests');
  expect(openDialogs()[0]).toMatchObject({
    title: "We're checking your payment",
    message: /Don't pay again/,
  });
  await settle();
});

test.each<[string, boolean, ReturnType<typeof answerVerifying>]>([
  ['whose answer was lost', true, 'no answer'],
  ['that the phone had no network to ask about', false, 'no answer'],
  ['asked about in a session that could not be renewed', true, [401, {}]],
])(
  'a payment %s leads to its session before the member pays for another one',
  async (_, isOnline, answer) => {
    answerVerifying = () => answer;
    await checkOut();
    setOnline(isOnline);
    say({ type: 'success', razorpayOrderId: 'o1', razorpayPaymentId: 'p1', razorpaySignature: 's1' });
    await screen.findByText('All requests', {}, { timeout: 10_000 });
    await settle();
    act(() => answerDialog('OK'));
    act(() => setOnline(true));
    answerVerifying = () => [200, { booking: { id: 'b1', scheduledAt: '2026-03-11T04:30:00.000Z' } }];
    act(() => navigation.goBack());
    fireEvent.press(screen.getByRole('button', { name: 'Confirm booking' }));
    await screen.findByText('Booked');
    expect([shownPages, sent('/orders')]).toEqual([[], 1]);
    await settle();
  },
);

test('nobody pays before it is known whether a credit covers the session', async () => {
  await chooseTime();
  const answer = later<[number, unknown]>();
  answerCredits = () => answer.promise;
  act(() => void cache.resetQueries({ queryKey: CREDITS_KEY }));
  fireEvent.press(await screen.findByRole('button', { name: 'Confirm booking', busy: true }));
  await act(async () => answer.give([500, {}]));
  await settle();
  expect(screen.queryByRole('button', { name: 'Confirm booking' })).toBeNull();

  const credit = { id: 'c1', amountCents: 118_000, expiresAt: '2026-06-01T00:00:00.000Z', source: {} };
  answerCredits = () => [200, { items: [credit] }];
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  fireEvent.press(await screen.findByRole('checkbox', { name: /^Use a session credit/ }));
  screen.getByRole('button', { name: 'Book with credit' });
  expect(sent('/orders')).toBe(0);
  await settle();
});

const spendCredit = async () => {
  const credit = { id: 'c1', amountCents: 118_000, expiresAt: '2026-06-01T00:00:00.000Z', source: {} };
  answerCredits = () => [200, { items: [credit] }];
  await act(() => cache.invalidateQueries({ queryKey: CREDITS_KEY }));
  await chooseTime();
  fireEvent.press(screen.getByRole('checkbox', { name: /^Use a session credit/ }));
  answerCredits = () => [200, { items: [] }];
  fireEvent.press(screen.getByRole('button', { name: 'Book with credit' }));
};

test('a payment whose answer was lost leads to its session before a credit is spent on another one', async () => {
  answerVerifying = () => 'no answer';
  await checkOut();
  say({ type: 'success', razorpayOrderId: 'o1', razorpayPaymentId: 'p1', razorpaySignature: 's1' });
  await screen.findByText('All requests', {}, { timeout: 10_000 });
  await settle();
  act(() => answerDialog('OK'));
  answerVerifying = () => [200, { booking: { id: 'b1', scheduledAt: '2026-03-11T04:30:00.000Z' } }];
  act(() => navigation.goBack());
  await spendCredit();
  await screen.findByText('Booked');
  expect(sent('/with-credit')).toBe(0);
  await settle();
});

test('a session whose answer was lost is found, and nobody is asked for money in place of the spent credit', async () => {
  await spendCredit();
  await screen.findByText('Booked', {}, { timeout: 10_000 });
  expect(openDialogs()).toEqual([]);
  await settle();
});

test('a session that could not be looked for is found before the member pays for another one', async () => {
  canReadBookings = false;
  await spendCredit();
  await waitFor(() => expect(openDialogs()).toHaveLength(1), { timeout: 15_000 });
  await settle();
  act(() => answerDialog('OK'));
  canReadBookings = true;
  fireEvent.press(screen.getByRole('button', { name: 'Confirm booking' }));
  await screen.findByText('Booked');
  expect(sent('/orders')).toBe(0);
  await settle();
}, 30_000);

test('an order that comes late opens no checkout over the page to which the member has gone', async () => {
  const order = later<[number, unknown]>();
  answerOrdering = () => order.promise;
  await chooseTime();
  fireEvent.press(screen.getByRole('button', { name: 'Confirm booking' }));
  await waitFor(() => expect(sent('/orders')).toBe(1));
  act(() => navigation.navigate('ProfessionalRelationship'));
  await act(async () => order.give([200, ORDER]));
  await settle();
  expect(shownPages).toEqual([]);
  // The form is as it was.
  act(() => navigation.goBack());
  answerOrdering = () => [200, ORDER];
  fireEvent.press(screen.getByRole('button', { name: 'Confirm booking' }));
  await waitFor(() => expect(shownPages).toHaveLength(1));
});

test('whoever gets no answer to an order reads that no checkout has begun', async () => {
  answerOrdering = () => 'no answer';
  await chooseTime();
  fireEvent.press(screen.getByRole('button', { name: 'Confirm booking' }));
  await waitFor(() => expect(openDialogs()).toHaveLength(1), { timeout: 10_000 });
  expect(openDialogs()[0]).toMatchObject({
    title: "Couldn't start checkout",
    message: 'Check your connection and try again.',
  });
  await settle();
});

test('what has become of an order is not told to the next member', async () => {
  const order = later<[number, unknown]>();
  answerOrdering = () => order.promise;
  await chooseTime();
  fireEvent.press(screen.getByRole('button', { name: 'Confirm booking' }));
  await waitFor(() => expect(sent('/orders')).toBe(1));
  await storeTokens('of the next member', 'too');
  await act(async () => order.give([409, { error: { code: 'payment_in_progress' } }]));
  await settle();
  expect(openDialogs()).toEqual([]);
  await clearTokens();
});

test('paid, and not booked: the page asks for another time, and charges nothing more', async () => {
  answerVerifying = () => [
    409,
    {
      error: {
        code: 'entitlement_activation_failed',
        message: 'That time is gone.',
        details: { paymentId: 'ours' },
      },
    },
  ];
  await checkOut();
  payment = 'paid';
  say({ type: 'success', razorpayOrderId: 'o1', razorpayPaymentId: 'p1', razorpaySignature: 's1' });
  await screen.findByRole('button', { name: 'Book this time' });
  expect(openDialogs()[0]).toMatchObject({
    title: 'Your payment went through',
    message: 'That time is gone.',
  });
  expect(requests.find(({ line }) => line.endsWith('/verify'))!.body).toEqual({
    razorpayOrderId: 'o1',
    razorpayPaymentId: 'p1',
    razorpaySignature: 's1',
  });
  await settle();
});

test('a time chosen with one professional is not booked with another, to whom a notice leads', async () => {
  fireEvent.press(await screen.findByRole('radio', { name: /^12:30/ }));
  expect(screen.queryByText('Choose a time to continue.')).toBeNull();
  // Whoever has been seen before is there at once.
  cache.setQueryData(['coaching', 'professional', 'neha'], PROFILE);
  act(() => navigation.navigate('BookingServiceSelection', { professionalId: 'neha' }));
  expect(screen.getByText('Choose a time to continue.')).toBeTruthy();
  await settle();
});

test('when a new day begins in India, the strip begins with it, and a time of the old one is dropped', async () => {
  fireEvent.press(await screen.findByRole('radio', { name: /^12:30/ }));
  expect(today()).toHaveTextContent('Today10');
  expect(screen.queryByText('Choose a time to continue.')).toBeNull();
  setNow('2026-03-10T18:31:00.000Z');
  act(() => setAppPhase('active'));
  await settle();
  expect(screen.getByText('Choose a time to continue.')).toBeTruthy();
  expect(today()).toHaveTextContent('Today11');
  expect(requests.filter(({ line }) => line.endsWith('date=2026-03-11'))).toHaveLength(1);
});

test('a time that has come under the open page is neither chosen nor on offer any more', async () => {
  setNow('2026-03-11T04:00:00.000Z');
  act(() => setAppPhase('active'));
  await chooseTime();
  expect(screen.queryByText('Choose a time to continue.')).toBeNull();
  const asked = sent('/availability');
  setNow('2026-03-11T04:31:00.000Z');
  act(() => setAppPhase('active'));
  await settle();
  expect(screen.getByText('Choose a time to continue.')).toBeTruthy();
  expect(sent('/availability')).toBe(asked + 1);
});
