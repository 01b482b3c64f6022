import type { User } from '../api/account/auth';
import { type SentRequest, stopFakeServer } from '../api/http/fakeServer';
import { createSeededRandom, type SeededRandom } from '../lib/seededRandom';
import * as disk from '../platform/keyValueStore.fake';
import { resetNetwork } from '../platform/network.fake';
import * as vault from '../platform/secureStore.fake';
import type { Session } from './session';

const SEEDS = Number(process.env.MEMBER_SEEDS ?? 15);
const STEPS = 30;

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

type Answer = [number, unknown?];
type Account = { user: User; password: string };

/** A server with accounts, on a network that loses requests, loses answers and delivers either late. */
const createServer = ({ below }: SeededRandom) => {
  const accounts = new Map<string, Account>();
  const deleted = new Set<string>();
  const holders = new Map<string, string>();
  let made = 0;
  let isSound = false;
  const late: (() => void)[] = [];
  const signIn = (id: string): Answer => {
    made += 1;
    const tokens = { accessToken: `a${made}`, refreshToken: `r${made}` };
    holders.set(tokens.accessToken, id).set(tokens.refreshToken, id);
    return [200, { user: accounts.get(id)!.user, onboardingCompleted: true, tokens }];
  };
  const endSessions = (id: string) => {
    for (const [token, holder] of holders) if (holder === id) holders.delete(token);
  };
  const remove = (id: string) => {
    accounts.delete(id);
    deleted.add(id);
    endSessions(id);
  };
  const work = ({ line, body, token }: SentRequest): Answer => {
    const sent = (body ?? {}) as Record<string, string> & { memberIds: string[] };
    const id = holders.get(token ?? '');
    if (line === 'POST /auth/login') {
      const found = accounts.get(sent.email!);
      return found?.password === sent.password
        ? signIn(sent.email!)
        : [401, { error: { code: 'invalid_credentials' } }];
    }
    if (line === 'POST /auth/deleted-members') {
      return [200, { deleted: sent.memberIds.filter((each) => deleted.has(each)) }];
    }
    if (line === 'POST /auth/refresh') {
      const holder = holders.get(sent.refreshToken!);
      return holder ? signIn(holder) : [401];
    }
    if (line === 'POST /auth/logout') {
      holders.delete(sent.refreshToken!);
      return [204];
    }
    if (!id) return [401];
    if (line === 'DELETE /users/me') {
      if (accounts.get(id)!.password !== sent.password) return [403, { error: { code: 'wrong_password' } }];
      remove(id);
      return [204];
    }
    return [200, { user: accounts.get(id)!.user, onboardingCompleted: true }];
  };
  return {
    accounts,
    holderOf: (token: string | null) => holders.get(token ?? ''),
    remove,
    endSessions,
    join: (id: string) => {
      accounts.set(id, { user: { id, email: id } as User, password: 'right' });
    },
    mend: () => {
      isSound = true;
      for (const deliver of late.splice(0)) deliver();
    },
    worsen: () => {
      isSound = false;
    },
    answer: (sent: SentRequest): Answer | 'no answer' | Promise<Answer> => {
      const fate = isSound ? 9 : below(10);
      if (fate === 0) return 'no answer';
      if (fate === 1) {
        work(sent);
        return 'no answer';
      }
      if (fate === 2) {
        return new Promise((resolve) => {
          late.push(() => resolve(work(sent)));
        });
      }
      return work(sent);
    },
  };
};

/**
 * Members come, go and delete their accounts, here and on other phones, while the network and the vault fail and the app
 * is closed, as the seed has it.
 */
const live = async (seed: number) => {
  const random = createSeededRandom(seed);
  const { below } = random;
  const server = createServer(random);
  const members = ['asha', 'meera', 'ravi'];
  for (const id of members) server.join(id);
  /** Those whose diaries lie on the phone, and those who have ever begun one. */
  const diaries = new Set<string>();
  const writers = new Set<string>();
  const log: string[] = [];
  let run = 0;
  const openApp = (): Session => {
    // The process ends, and with it all that modules remember but what lies on the disk.
    jest.resetModules();
    jest.doMock('../platform/secureStore.fake', () => vault);
    jest.doMock('../platform/keyValueStore.fake', () => disk);
    const { createSession } = require('./session') as typeof import('./session');
    const { startFakeServer } = require('../api/http/fakeServer') as typeof import('../api/http/fakeServer');
    run += 1;
    const own = run;
    startFakeServer((sent) => {
      const answer = server.answer(sent);
      if (typeof answer === 'string' || Array.isArray(answer)) return answer;
      return answer.then((late) => (own === run ? late : new Promise<never>(() => {})));
    });
    const session = createSession([
      {
        erase: async (id) => {
          const fate = below(6);
          if (fate === 0) return false;
          if (fate === 1) throw new Error('The vault is busy');
          if (fate === 2) await new Promise(() => {});
          diaries.delete(id);
          return true;
        },
      },
    ]);
    session.start();
    return session;
  };
  let session = openApp();
  const writeDiary = () => {
    const id = session.state().user?.id;
    if (!id || !server.accounts.has(id)) return;
    diaries.add(id);
    writers.add(id);
  };
  const ignore = () => undefined;
  for (let step = 0; step < STEPS; step += 1) {
    const member = members[below(members.length)]!;
    const choice = below(20);
    log.push(`${choice} ${member} as ${session.state().user?.id}`);
    if (choice < 6) {
      if (!session.state().user) {
        void session.actions.login({ email: member, password: below(5) ? 'right' : 'wrong' }).catch(ignore);
      }
    } else if (choice < 8) void session.actions.logout().catch(ignore);
    else if (choice < 11) {
      void session.actions.deleteAccount({ password: below(2) ? 'right' : 'wrong' }).catch(ignore);
    } else if (choice < 12) server.remove(member);
    else if (choice < 14) server.endSessions(member);
    else if (choice < 16) {
      jest.clearAllTimers();
      session = openApp();
    } else if (choice < 17) server.mend();
    else if (choice < 18) server.worsen();
    await pass(below(2) ? below(500) : below(40_000));
    writeDiary();
  }
  server.mend();
  await pass(100_000);
  // Whatever was left open, the next starts settle. Each erasure may fail again.
  for (let start = 0; start < 12; start += 1) {
    jest.clearAllTimers();
    session = openApp();
    await pass(30_000);
  }
  const holder = server.holderOf(await vault.secureStore.get('quvera.accessToken'));
  const alive = [...writers].filter((id) => server.accounts.has(id)).sort();
  expect({ seed, log, diaries: [...diaries].sort(), user: session.state().user?.id }).toEqual({
    seed,
    log,
    diaries: alive,
    user: holder,
  });
};

test('what only the phone holds of a member stays as long as the account, and no longer', async () => {
  jest.useFakeTimers();
  for (let seed = 1; seed <= SEEDS; seed += 1) {
    await live(seed);
    jest.clearAllTimers();
    stopFakeServer();
    resetNetwork();
    vault.resetSecureStore();
    disk.resetKeyValueStore();
  }
  jest.useRealTimers();
}, 600_000);
