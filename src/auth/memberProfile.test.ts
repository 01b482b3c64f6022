import { focusManager } from '@tanstack/react-query';
import type { User } from '../api/account/auth';
import { later, startFakeServer } from '../api/http/fakeServer';
import { activeLanguage } from '../i18n/translate';
import { keyValueStore } from '../platform/keyValueStore.fake';
import { setOnline } from '../platform/network.fake';
import { CACHED_PROFILE, credentials, pass, ravi, signedIn, start } from './testSession';

test('profile changes reach the member, the saved profile and the language', async () => {
  const memberReady = jest.fn(async () => {});
  const sent = startFakeServer(({ line }) => {
    if (line === 'POST /auth/login') return [200, { ...signedIn(ravi), onboardingCompleted: false }];
    return [200, { user: { ...ravi, languagePreference: 'hi' } }];
  });
  const { session, login, markOnboardingCompleted, updateProfile } = await start([{ memberReady }]);
  await login(credentials);
  expect(memberReady).not.toHaveBeenCalled();
  markOnboardingCompleted();
  expect(session.state().onboardingCompleted).toBe(true);
  expect(await keyValueStore.get(CACHED_PROFILE)).toContain('"onboardingCompleted":false');
  await updateProfile({ fullName: ' Ravi ', phone: ' ' });
  expect(sent.at(-1)).toMatchObject({ line: 'PATCH /users/me', body: { fullName: 'Ravi' } });
  expect(sent.at(-1)?.body).not.toHaveProperty('phone');
  expect(activeLanguage()).toBe('hi');
  expect(await keyValueStore.get(CACHED_PROFILE)).toContain('"onboardingCompleted":true');
  expect(memberReady.mock.calls).toEqual([['ravi']]);
});

test('of two quick profile changes the later one wins, and none reaches the next member', async () => {
  let slow = later<[number, unknown]>();
  const sent = startFakeServer(({ line, body }) => {
    if (line === 'POST /auth/login') return [200, signedIn(ravi)];
    const { countryCode } = (body ?? {}) as Partial<User>;
    return countryCode === 'IN' ? slow.promise : [200, { user: { ...ravi, countryCode } }];
  });
  const changes = () => sent.filter(({ line }) => line === 'PATCH /users/me').length;
  const { session, login, logout, updateProfile } = await start();
  await login(credentials);
  const both = [updateProfile({ countryCode: 'IN' }), updateProfile({ countryCode: 'NP' })];
  await pass(0);
  expect(changes()).toBe(1);
  slow.give([200, { user: { ...ravi, countryCode: 'IN' } }]);
  await Promise.all(both);
  expect(session.state().user?.countryCode).toBe('NP');

  slow = later();
  const hanging = updateProfile({ countryCode: 'IN' }).catch(() => 'failed');
  const outlived = updateProfile({ countryCode: 'LK' }).catch(() => 'failed');
  await logout();
  await login(credentials);
  await pass(20_000);
  expect([await hanging, await outlived, changes()]).toEqual(['failed', 'failed', 3]);
});

test('a choice whose answer never came is shown as the account has it', async () => {
  let account: User = ravi;
  startFakeServer(({ line, body }) => {
    if (line === 'POST /auth/login') return [200, signedIn(ravi)];
    account = { ...account, ...(body as Partial<User>) };
    return line === 'PATCH /users/me' ? 'no answer' : [200, { user: account, onboardingCompleted: true }];
  });
  const { session, login, updateProfile } = await start();
  await login(credentials);
  await expect(updateProfile({ countryCode: 'NP' })).rejects.toThrow();
  await pass(0);
  expect(session.state().user?.countryCode).toBe('NP');
});

test('what another phone has changed is read after half a minute, and takes back no newer choice', async () => {
  let account: User = ravi;
  let slow: Promise<unknown> | undefined;
  const sent = startFakeServer(async ({ line, body }) => {
    if (line === 'POST /auth/login') return [200, signedIn(ravi)];
    account = { ...account, ...(body as Partial<User>) };
    const user = account;
    if (line === 'GET /users/me') await slow;
    return [200, { user, onboardingCompleted: true }];
  });
  const { session, login, updateProfile } = await start();
  await login(credentials);
  account = { ...ravi, fullName: 'Ravi of the tablet' };
  focusManager.onFocus();
  await pass(30_000);
  expect(sent.filter(({ line }) => line === 'GET /users/me')).toEqual([]);
  focusManager.onFocus();
  await pass(0);
  expect(session.state().user?.fullName).toBe('Ravi of the tablet');

  const answer = later<void>();
  slow = answer.promise;
  await pass(30_000);
  focusManager.onFocus();
  await updateProfile({ countryCode: 'NP' });
  answer.give();
  await pass(0);
  expect(session.state().user?.countryCode).toBe('NP');
});

test.each([
  ['said so', true, true],
  ['was out of reach until the network came back', 'later', true],
  ['said no', false, false],
])(
  'a start without a network right after the first questions is at the tabs if the server %s',
  async (_how, confirmed, atTabs) => {
    let isInReach = confirmed !== 'later';
    startFakeServer(({ line }) => {
      if (line === 'POST /auth/login') return [200, { ...signedIn(ravi), onboardingCompleted: false }];
      return isInReach ? [200, { user: ravi, onboardingCompleted: confirmed !== false }] : 'no answer';
    });
    const { session, login, markOnboardingCompleted } = await start();
    await login(credentials);
    markOnboardingCompleted();
    await pass(10_000);
    expect(session.state().onboardingCompleted).toBe(true);
    isInReach = true;
    setOnline(false);
    setOnline(true);
    await pass(0);

    startFakeServer(() => 'no answer');
    const { session: reopened } = await start();
    await pass(10_000);
    expect(reopened.state()).toMatchObject({ user: { id: 'ravi' }, onboardingCompleted: atTabs });
  },
);
