import assert from 'node:assert/strict';
import { fillDemo } from '../server/demo/fillDemo';
import { PEOPLE } from '../server/demo/people';
import { startTestServer } from '../server/testServer';
import { findPages, type Page } from './pages';
import { type Answer, type Saved, type Sent, startPhone } from './startPhone';
import type { Screen } from './startScreen';

type Account = { email: string; password: string };

const PRIYA = { email: 'priya@demo.example', password: 'made just now' };
/** Some of the pages before the tabs come with one. */
const TOKENS = { token: 'A token', twoFactorToken: 'A token' };

export const server = startTestServer();
const { services } = server;

export const answerOf = async ({ url, method, headers, body }: Sent): Promise<Answer> => {
  const { pathname, search } = new URL(url);
  const answer = await server.app.request(pathname + search, { method, headers, body });
  return { status: answer.status, headers: [...answer.headers], text: await answer.text() };
};

export const openApp = (saved: Saved, screen: Screen, language = 'en-IN', answer = answerOf) =>
  startPhone({ screen, language, startedAt: server.now(), saved, answer });

/** Gives what the app then has on the phone. */
const signIn = async ({ email, password }: Account, screen: Screen) => {
  const saved = { secure: {}, stored: {} };
  const phone = await openApp(saved, screen);
  phone.press('I have an account. Sign In');
  await phone.settle();
  phone.type('Email', email);
  phone.type('Password', password);
  await phone.settle();
  phone.press('Log In');
  assert.deepEqual(await phone.settle(), []);
  return saved;
};

/** Presses what the steps name, and types what they have behind a `=`, as in "Weight in kg=61". Gives what has gone wrong. */
export const follow = async (phone: Awaited<ReturnType<typeof openApp>>, steps: readonly string[]) => {
  const faults: string[] = [];
  for (const step of steps) {
    const [, label, typed] = step.match(/^(.*?)(?:=(.*))?$/s)!;
    if (typed === undefined) phone.press(label!);
    else phone.type(label!, typed);
    faults.push(...(await phone.settle()));
  }
  return faults;
};

/** Asks as the member does on another device. */
export const askAs = (id: string) => {
  const { accessToken: token } = services.sessions.start(id, 'A tablet');
  return async <Data>(method: string, path: string, body?: object) => {
    const { status, data } = await server.request<Data>(method, path, { token, body });
    assert.ok(status < 300, `${method} ${path}: ${status} ${JSON.stringify(data)}`);
    return data;
  };
};

/** `pages` are those of the tabs. What comes before them the app itself lists. */
export type Owner = { saved: Saved; ask?: ReturnType<typeof askAs>; pages?: Page[] };
export const nobody: Owner = { saved: { secure: {}, stored: {} } };

export const signUpNewcomer = async (screen: Screen) => {
  const account = await server.signUp();
  return { saved: await signIn(account, screen), ask: askAs(account.id) };
};

/** A member with a history. */
export const signUpPriya = async (screen: Screen) => {
  const now = server.now();
  const setTime = (time: Date) => server.pass((time.getTime() - server.now().getTime()) / 60_000);
  const people = PEOPLE.filter(({ name }) => name === 'Priya Nair');
  await fillDemo(services, { setTime, now, offsetMinutes: -330, password: PRIYA.password, people });
  const { id } = services.db.members.find({ email: PRIYA.email })!;
  const ask = askAs(id);
  return { saved: await signIn(PRIYA, screen), ask, pages: await findPages({ id, services, ask }) };
};

/** Opens one page after the other, and gives each with what has gone wrong on the way. */
export async function* openPages({ saved, pages }: Owner, screen: Screen, language?: string) {
  let phone = await openApp(saved, screen, language);
  const listed = phone.navigation
    .getRootState()
    .routeNames.map((name) => ({ name, state: { routes: [{ name, params: TOKENS }] } }));
  for (const { name, state } of pages ?? listed) {
    const faults: string[] = [];
    const opens = async () => {
      phone.navigation.resetRoot(state);
      faults.push(...(await phone.settle()));
      return phone.navigation.getCurrentRoute()?.name === name;
    };
    // A running workout asks before it makes room.
    if (!(await opens())) {
      phone = await openApp(saved, screen, language);
      if (!(await opens())) faults.push("doesn't open");
    }
    yield { name, phone, faults };
  }
}
