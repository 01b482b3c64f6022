import type { User } from '../api/account/auth';
import { later, startFakeServer } from '../api/http/fakeServer';
import { storeTokens } from '../api/http/tokens';
import { type Catalogue, catalogueLoaders } from '../i18n/catalogueLoaders';
import { activeLanguage } from '../i18n/translate';
import { saveCachedMe } from './cachedProfile';
import { asha, credentials, pass, profileOf, signedIn, start } from './testSession';

const openAs = async (languagePreference: User['languagePreference'], how: 'start' | 'sign-in') => {
  const user = { ...asha, languagePreference };
  startFakeServer(({ line }) => [200, line === 'POST /auth/login' ? signedIn(user) : profileOf(user)]);
  if (how === 'start') {
    await storeTokens('asha-1', 'asha-r1');
    await saveCachedMe(profileOf(user));
  }
  const { session, login } = await start();
  if (how === 'sign-in') void login(credentials);
  return () => {
    const { isLoading, user: member } = session.state();
    return !isLoading && member !== null;
  };
};

test.each([
  ['start', 'mr'],
  ['sign-in', 'bn'],
] as const)(
  'at a %s the app waits three seconds for its texts, and takes them later too',
  async (how, code) => {
    const texts = later<{ default: Catalogue }>();
    catalogueLoaders[code] = () => texts.promise;
    const isOpen = await openAs(code, how);
    await pass(2900);
    expect(isOpen()).toBe(false);
    await pass(200);
    expect([isOpen(), activeLanguage()]).toEqual([true, 'en']);
    texts.give({ default: {} });
    await pass(0);
    expect(activeLanguage()).toBe(code);
  },
);

test('texts that can’t be had keep nobody waiting, and are asked for again', async () => {
  const load = catalogueLoaders.gu;
  catalogueLoaders.gu = () => Promise.reject(new Error('Not found'));
  const isOpen = await openAs('gu', 'start');
  await pass(10);
  expect([isOpen(), activeLanguage()]).toEqual([true, 'en']);
  catalogueLoaders.gu = load;
  await pass(60_000);
  expect(activeLanguage()).toBe('gu');
});
