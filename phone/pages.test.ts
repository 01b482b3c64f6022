import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { before, test } from 'node:test';
import { fillDemo } from '../server/demo/fillDemo';
import { PEOPLE } from '../server/demo/people';
import { startTestServer } from '../server/testServer';
import type { WaterLog } from '../src/api/nutrition/waterLogs';
import { findPages, type Page } from './pages';
import { type Answer, type Saved, type Sent, startPhone } from './startPhone';

type Account = { email: string; password: string };

const PRIYA = { email: 'priya@demo.example', password: 'made just now' };

const server = startTestServer();
const { services } = server;

const answerOf = async ({ url, method, headers, body }: Sent): Promise<Answer> => {
  const { pathname, search } = new URL(url);
  const answer = await server.app.request(pathname + search, { method, headers, body });
  return { status: answer.status, headers: [...answer.headers], text: await answer.text() };
};

const openApp = (saved: Saved, language = 'en-IN', answer = answerOf) =>
  startPhone({ language, startedAt: server.now(), saved, answer });

/** Gives what the app then has on the phone. */
const signIn = async ({ email, password }: Account) => {
  const saved = { secure: {}, stored: {} };
  const phone = await openApp(saved);
  phone.press('I have an account. Sign In');
  await phone.settle();
  phone.type('Email', email);
  phone.type('Password', password);
  await phone.settle();
  phone.press('Log In');
  assert.deepEqual(await phone.settle(), []);
  return saved;
};

/** Asks as the member does on another device. */
const askAs = (id: string) => {
  const { accessToken: token } = services.sessions.start(id, 'A tablet');
  return async <Data>(method: string, path: string, body?: object) => {
    const { status, data } = await server.request<Data>(method, path, { token, body });
    assert.ok(status < 300, `${method} ${path}: ${status} ${JSON.stringify(data)}`);
    return data;
  };
};

/** `pages` are those of the tabs. What comes before them the app itself lists. */
type Owner = { saved: Saved; ask?: ReturnType<typeof askAs>; pages?: Page[] };
const nobody: Owner = { saved: { secure: {}, stored: {} } };
let newcomer: Owner;
let priya: Required<Owner>;

before(async () => {
  const now = server.now();
  const setTime = (time: Date) => server.pass((time.getTime() - server.now().getTime()) / 60_000);
  const people = PEOPLE.filter(({ name }) => name === 'Priya Nair');
  await fillDemo(services, { setTime, now, offsetMinutes: -330, password: PRIYA.password, people });
  const { id } = services.db.members.find({ email: PRIYA.email })!;
  const ask = askAs(id);
  priya = { saved: await signIn(PRIYA), ask, pages: await findPages({ id, services, ask }) };
  const account = await server.signUp();
  newcomer = { saved: await signIn(account), ask: askAs(account.id) };
});

/** Some of those before the tabs come with one. */
const TOKENS = { token: 'A token', twoFactorToken: 'A token' };

/** Opens one page after the other, and gives what is wrong with them. */
const faultsOf = async ({ saved, pages }: Owner, language: string, isWrong: (text: string) => boolean) => {
  const faults: string[] = [];
  /** What lies beneath a page is read with it. */
  const known = new Set<string>();
  let phone = await openApp(saved, language);
  const listed = phone.navigation
    .getRootState()
    .routeNames.map((name) => ({ name, state: { routes: [{ name, params: TOKENS }] } }));
  for (const { name, state } of pages ?? listed) {
    const opens = async () => {
      phone.navigation.resetRoot(state);
      faults.push(...(await phone.settle()).map((fault) => `${name}: ${fault}`));
      return phone.navigation.getCurrentRoute()?.name === name;
    };
    // A running workout asks before it makes room.
    if (!(await opens())) {
      phone = await openApp(saved, language);
      if (!(await opens())) faults.push(`${name}: doesn't open`);
    }
    for (const text of phone.words()) {
      if (isWrong(text) && !known.has(text)) faults.push(`${name}: reads "${text}"`);
      known.add(text);
    }
  }
  return faults;
};

const textOfFailure = (language: string): string => {
  const catalogue = join(__dirname, `../src/i18n/catalogues/${language}.json`);
  return JSON.parse(readFileSync(catalogue, 'utf8')).common.somethingWentWrong;
};
const UNREADABLE = /undefined|NaN|\[object|Invalid Date|\{\{/;
/** Of this language a phone also takes the digits. */
const MARATHI = /\p{Script=Devanagari}/u;
/** By which readers find their language. */
const OWN_NAMES = ['मराठी', 'हिन्दी'];

for (const [language, phoneLanguage] of [
  ['en', 'en-IN'],
  ['en', 'mr-IN'],
  ['pa', 'mr-IN'],
] as const) {
  test(`every page opens, in the app's "${language}" on a phone set to "${phoneLanguage}"`, async () => {
    const failures = [textOfFailure('en'), textOfFailure(language)];
    const isWrong = (text: string) =>
      failures.includes(text) || UNREADABLE.test(text) || (MARATHI.test(text) && !OWN_NAMES.includes(text));
    const faults: string[] = [];
    for (const owner of [nobody, newcomer, priya]) {
      await owner.ask?.('PATCH', '/users/me', { languagePreference: language });
      faults.push(...(await faultsOf(owner, phoneLanguage, isWrong)));
    }
    assert.equal(faults.join('\n'), '');
  });
}

test('a glass of water whose answer breaks off on its way is asked for again and logged once', async () => {
  const { saved, ask } = priya;
  await ask('PATCH', '/users/me', { languagePreference: 'en' });
  const glasses = async () => {
    const { items } = await ask<{ items: WaterLog[] }>('GET', '/water-logs/today');
    return items.reduce((sum, log) => sum + log.glasses, 0);
  };
  const logged = await glasses();
  let sent = 0;
  const phone = await openApp(saved, 'en-IN', async (request) => {
    const answer = await answerOf(request);
    if (request.method !== 'POST' || !request.url.endsWith('/water-logs')) return answer;
    sent += 1;
    return sent > 1 ? answer : { ...answer, text: answer.text.slice(0, answer.text.length / 2) };
  });
  phone.press('Add 250 ml of water');
  assert.deepEqual(await phone.settle(), []);
  assert.deepEqual([sent, await glasses()], [2, logged + 1]);
});
