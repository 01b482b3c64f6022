import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Profile } from '../../src/api/account/auth';
import type { NotificationPreferences } from '../../src/api/reminders/notificationPreferences';
import type { NotificationPage } from '../../src/api/reminders/notifications';
import { notify } from '../frame/notify';
import { type ErrorBody, startTestServer } from '../testServer';

test('the inbox comes in pages that no dismissal or new notice can upset', async () => {
  const { request, signUp, services } = startTestServer();
  const { id, accessToken: token } = await signUp();
  const add = (title: string, kind: 'workout' | 'nutrition' | 'system' = 'system') =>
    notify(services, id, { kind, title, body: '' });
  const page = async (query = '') => {
    const { data } = await request<NotificationPage>('GET', `/notifications?${query}`, { token });
    return { ...data, titles: data.items.map(({ title }) => title).join() };
  };
  const ask = (path: string) => request('POST', `/notifications/${path}`, { token });

  // All of the same moment: the clock stands still.
  const ids = ['1', '2', '3', '4', '5'].map((title) => add(title, title === '2' ? 'workout' : 'nutrition'));
  const first = await page('limit=2');
  assert.deepEqual([first.titles, first.unreadCount], ['5,4', 5]);
  await ask(`${ids[3]}/dismiss`);
  add('6');
  const second = await page(`limit=2&cursor=${first.nextCursor}`);
  assert.equal(second.titles, '3,2');
  // What is written later than it has happened stands where it has happened.
  const anHourAgo = new Date(services.clock.now().getTime() - 3_600_000);
  notify(services, id, { kind: 'coach', title: '0', body: '' }, anHourAgo);
  const third = await page(`limit=1&cursor=${second.nextCursor}`);
  const last = await page(`limit=1&cursor=${third.nextCursor}`);
  assert.deepEqual([third.titles, last.titles, last.nextCursor], ['1', '0', null]);

  await ask(`${ids[4]}/read`);
  const unread = await page('filter=unread&limit=1');
  assert.deepEqual([unread.titles, unread.unreadCount], ['6', 5]);
  assert.equal((await page('filter=unread')).titles, '6,3,2,1,0');
  assert.equal((await page('category=workouts')).titles, '2');
  await ask('read-all');
  assert.equal((await page()).unreadCount, 0);
  assert.equal((await request('GET', '/notifications?limit=1000', { token })).status, 422);
});

test('notification preferences and the profile share one master switch', async () => {
  const { request, signUp } = startTestServer();
  const { accessToken: token } = await signUp();
  const path = '/users/me/notification-preferences';
  const change = (body: Partial<NotificationPreferences>) =>
    request<NotificationPreferences & ErrorBody>('PATCH', path, { token, body });
  const isOnInProfile = async () =>
    (await request<Profile>('GET', '/users/me', { token })).data.user.notificationsEnabled;

  const { data: initial } = await request<NotificationPreferences>('GET', path, { token });
  const { marketing, quietHoursStart, quietHoursEnd, frequencyCap, ...rest } = initial;
  assert.deepEqual([marketing, quietHoursStart, quietHoursEnd, frequencyCap], [false, null, null, null]);
  assert.ok(Object.values(rest).length === 6 && Object.values(rest).every((value) => value === true));

  await change({ masterEnabled: false });
  assert.equal(await isOnInProfile(), false);
  await request('PATCH', '/users/me', { token, body: { notificationsEnabled: true } });
  await change({ quietHoursStart: '22:00', quietHoursEnd: '07:00' });
  const { data } = await change({ frequencyCap: 5 });
  assert.deepEqual(data, {
    ...initial,
    quietHoursStart: '22:00',
    quietHoursEnd: '07:00',
    frequencyCap: 5,
  });
  assert.equal(await isOnInProfile(), true);

  for (const refused of [
    { quietHoursEnd: null },
    { quietHoursStart: '7:00' },
    { quietHoursStart: '24:00' },
  ]) {
    assert.equal((await change(refused)).status, 422, JSON.stringify(refused));
  }
});

test('each Monday tells once of the full week before, and after a long absence only of the last one', async () => {
  // The clock stands on a Monday, at half past nine in India.
  const { request, signUp } = startTestServer();
  const { accessToken: token } = await signUp();
  const inbox = async () => (await request<NotificationPage>('GET', '/notifications', { token })).data.items;
  const told = async (daysLater: number, hoursLater = 0) => {
    const minutes = (daysLater * 24 + hoursLater) * 60;
    await request('POST', '/test-controls/clock', { token, body: { minutes } });
    return (await inbox()).map(({ kind, createdAt }) => `${createdAt.slice(5, 16)} ${kind}`);
  };
  assert.deepEqual(await told(6), []);
  assert.deepEqual(await told(1, -2), []);
  assert.deepEqual(await told(0, 1), ['03-09T02:30 nutrition', '03-09T02:30 workout']);
  await request('POST', `/notifications/${(await inbox())[0]!.id}/dismiss`, { token });
  assert.deepEqual(await told(2), ['03-09T02:30 workout']);
  const afterAbsence = ['04-13T02:30 nutrition', '04-13T02:30 workout', '03-09T02:30 workout'];
  assert.deepEqual(await told(35), afterAbsence);
});
