import { QueryClient } from '@tanstack/react-query';
import { resetSecureStore } from '../../platform/secureStore.fake';
import { startFakeServer, stopFakeServer } from '../http/fakeServer';
import { storeTokens } from '../http/tokens';
import { notificationListQuery } from '../reminders/notifications';
import { linkPartnerCode } from '../training/partner';
import { updateProfile } from './account';
import { fetchSharing } from './sharing';
import { fetchSessions, revokeOtherSessions } from './signedInSessions';

afterEach(() => {
  stopFakeServer();
  resetSecureStore();
});

test('what is empty or not asked for is left out of a request', async () => {
  const sent = startFakeServer(() => [200, {}]);
  await updateProfile({ fullName: ' Asha ', phone: ' ' });
  await linkPartnerCode('GYM1');
  await linkPartnerCode('GYM1', true);
  expect(sent.map(({ body }) => body)).toEqual([
    { fullName: 'Asha' },
    { code: 'GYM1' },
    { code: 'GYM1', replace: true },
  ]);
});

test('the devices are asked for with the refresh token, where there is one', async () => {
  const sent = startFakeServer(() => [200, { items: [] }]);
  await fetchSessions();
  await revokeOtherSessions();
  await storeTokens('access', 'refresh');
  await fetchSessions();
  await revokeOtherSessions();
  expect(sent.map(({ headers, body }) => body ?? headers['x-refresh-token'])).toEqual([
    undefined,
    { refreshToken: null },
    'refresh',
    { refreshToken: 'refresh' },
  ]);
});

test('workouts and body progress count as shared where the server leaves them out', async () => {
  const flags = { steps: false, foodLogs: true, sleepRecovery: false };
  startFakeServer(() => [200, { items: [flags, { ...flags, workouts: false, bodyProgress: null }] }]);
  expect(await fetchSharing()).toEqual([
    { ...flags, workouts: true, bodyProgress: true },
    { ...flags, workouts: false, bodyProgress: true },
  ]);
});

test('the inbox asks page after page until no cursor is left', async () => {
  const pages = [{ nextCursor: 'a/b' }, { nextCursor: null }];
  const sent = startFakeServer(() => [200, pages[sent.length - 1]]);
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const { pages: read } = await cache.fetchInfiniteQuery({ ...notificationListQuery('workouts'), pages: 5 });
  expect(read).toEqual(pages);
  expect(sent.map(({ line }) => line.replace(/^.*notifications/, ''))).toEqual([
    '?category=workouts&limit=50',
    '?category=workouts&cursor=a%2Fb&limit=50',
  ]);
});
