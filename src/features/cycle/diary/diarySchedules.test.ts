import { localDateString } from '../../../lib/dates/localDate';
import { createSeededRandom } from '../../../lib/seededRandom';
import { createCycleSession } from './createCycleSession';
import type { CycleDoc } from './cycleDoc';
import { createCycleStore, memberKey } from './cycleStore';
import { createUnreliableVault } from './unreliableVault';

const MEMBERS = ['asha', 'meera'];
const SEEDS = Number(process.env.DIARY_SEEDS ?? 400);
const STEPS = 40;

/** What the next start of the app may find of one member. */
type Expected = { confirmed: CycleDoc | null; writing: CycleDoc[]; erasing: number; mayBeEmpty: boolean };

const settled = () => new Promise(setImmediate);

/** Saves, loads and erasures for two members, on a vault that fails and in an app that is killed, as the seed has it. */
const live = async (seed: number) => {
  const random = createSeededRandom(seed);
  const { below } = random;
  const vault = createUnreliableVault(random);
  const expected = new Map<string, Expected>(
    MEMBERS.map((id) => [id, { confirmed: null, writing: [], erasing: 0, mayBeEmpty: true }]),
  );
  let version = 0;

  const expectNothingLeftOf = (memberId: string) => {
    const left = [...vault.values.keys()].filter((key) => key.startsWith(`${memberKey(memberId)}.`));
    expect({ seed, left }).toEqual({ seed, left: [] });
  };

  const openApp = () => {
    const store = createCycleStore(vault.storage);
    const save: typeof store.save = async (memberId, doc) => {
      const member = expected.get(memberId)!;
      member.writing.push(doc);
      const saved = await store.save(memberId, doc);
      member.writing.splice(member.writing.indexOf(doc), 1);
      if (saved) Object.assign(member, { confirmed: doc, mayBeEmpty: false });
      return saved;
    };
    const clear: typeof store.clear = async (memberId) => {
      const member = expected.get(memberId)!;
      member.erasing += 1;
      const cleared = await store.clear(memberId);
      member.erasing -= 1;
      member.mayBeEmpty = true;
      if (cleared) {
        member.confirmed = null;
        expectNothingLeftOf(memberId);
      }
      return cleared;
    };
    return createCycleSession({
      store: { load: store.load, save, clear },
      remind: async () => {},
      clearBackupCopies: async () => {},
    });
  };

  const finishAll = async () => {
    await settled();
    while (!vault.isIdle()) {
      vault.finishOne();
      await settled();
    }
  };

  const check = async () => {
    for (const memberId of MEMBERS) {
      const { confirmed, writing, erasing, mayBeEmpty } = expected.get(memberId)!;
      const loading = createCycleStore(vault.storage).load(memberId);
      await finishAll();
      const found = await loading;
      const allowed: unknown[] = [confirmed, ...writing]
        .filter((doc) => doc !== null)
        .map((doc) => ({ status: 'ok', doc }));
      if (erasing || mayBeEmpty) allowed.push({ status: 'empty' });
      expect({ seed, memberId, allowed }).toEqual({
        seed,
        memberId,
        allowed: expect.arrayContaining([found]),
      });
      if (found.status === 'empty') expectNothingLeftOf(memberId);
      // What was found is what counts from here on.
      const doc = found.status === 'ok' ? found.doc : null;
      expected.set(memberId, { confirmed: doc, writing: [], erasing: 0, mayBeEmpty: !doc });
    }
  };

  const change = (doc: CycleDoc): CycleDoc => {
    version += 1;
    const days = Array.from({ length: below(12) }, (_, day) => [
      `2026-01-${10 + day}`,
      { note: `${version} ${'दर्द '.repeat(35)}`.trim() },
    ]);
    return {
      ...doc,
      setup: { ...doc.setup, usualCycle: 15 + (version % 45) },
      days: Object.fromEntries(days),
    };
  };

  let session = openApp();
  for (let step = 0; step < STEPS; step += 1) {
    const memberId = MEMBERS[below(2)]!;
    const choice = below(100);
    if (choice < 15) void session.loadCycle(memberId, below(4) === 0);
    else if (choice < 40) void session.updateCycle(session.getCycleState().memberId ?? memberId, change);
    else if (choice < 46) void session.deleteCycleData(memberId);
    else if (choice < 49) void session.forgetCycleSession();
    else if (choice < 52) {
      vault.killApp();
      await settled();
      await check();
      session = openApp();
    } else if (choice < 60) vault.failOne();
    else if (choice < 66) await finishAll();
    else for (let count = below(12); count > 0; count -= 1, await settled()) vault.finishOne();
    await settled();
  }
  await finishAll();
  await check();
};

test('whatever fails, and whenever the app is killed, one whole diary is found or nothing is left', async () => {
  for (let seed = 1; seed <= SEEDS; seed += 1) await live(seed);
}, 600_000);

const open = async (memberId = 'asha') => {
  const vault = createUnreliableVault(createSeededRandom(1));
  const remind = jest.fn(async () => {});
  const session = createCycleSession({
    store: createCycleStore(vault.storage),
    remind,
    clearBackupCopies: async () => {},
  });
  const finish = async <Result>(work: Promise<Result>): Promise<Result> => {
    await settled();
    while (!vault.isIdle()) {
      vault.finishOne();
      await settled();
    }
    return work;
  };
  await finish(session.loadCycle(memberId));
  const note = (text: string) =>
    session.updateCycle(memberId, (doc) => ({
      ...doc,
      days: { ...doc.days, [`2026-01-0${text}`]: { note: text } },
    }));
  const noted = () => Object.values(session.getCycleState().doc?.days ?? {}).map(({ note }) => note);
  return { vault, session, remind, finish, note, noted };
};

test('a change made during an erasure does not bring the diary back', async () => {
  const { vault, session, finish, note } = await open();
  await finish(note('1'));
  const erasure = session.deleteCycleData('asha');
  expect([await note('2'), session.hasCycleData('asha')]).toEqual([false, false]);
  expect(await finish(erasure)).toBe(true);
  expect(vault.values.size).toBe(0);
  expect(session.getCycleState()).toEqual({ memberId: 'asha', status: 'ready', doc: null, saved: null });
  expect(await finish(note('3'))).toBe(true);
});

test("a former member's diary is erased without touching the reminder of who is signed in", async () => {
  const { session, remind, finish } = await open('ravi');
  // As after a start on a page that shows nothing of the diary.
  await session.forgetCycleSession();
  remind.mockClear();
  expect(await finish(session.deleteCycleData('asha'))).toBe(true);
  expect(remind).not.toHaveBeenCalled();
});

test('a diary that is out of sight reminds of nothing, and again once it is back', async () => {
  const { session, remind, finish } = await open();
  await finish(
    session.updateCycle('asha', (doc) => ({
      ...doc,
      setup: { done: true, usualCycle: 28, usualPeriod: 5 },
      prefs: { ...doc.prefs, reminder: true },
      days: { [localDateString()]: { flow: 'medium' } },
    })),
  );
  expect(remind).toHaveBeenLastCalledWith(expect.any(Date));
  session.putAwayCycle('asha', true);
  expect(remind).toHaveBeenLastCalledWith(null);
  await finish(session.loadCycle('asha', true));
  expect(remind).toHaveBeenLastCalledWith(null);
  session.putAwayCycle('asha', false);
  expect(remind).toHaveBeenLastCalledWith(expect.any(Date));
});

test('an erasure that failed half-way is finished by a second one', async () => {
  const { vault, session, finish, note } = await open();
  await finish(note('1'));
  const erasure = session.deleteCycleData('asha');
  await settled();
  vault.finishOne();
  await settled();
  vault.failOne();
  expect(await finish(erasure)).toBe(false);
  expect(vault.values.size).toBeGreaterThan(0);
  expect(await finish(session.deleteCycleData('asha'))).toBe(true);
  expect(vault.values.size).toBe(0);
});

test('two changes that could not be saved are both taken back', async () => {
  const { vault, finish, note, noted } = await open();
  await finish(note('1'));
  const changes = [note('2'), note('3')];
  expect(noted()).toEqual(['1', '2', '3']);
  for (const _ of changes) {
    await settled();
    vault.failOne();
  }
  expect(await finish(Promise.all(changes))).toEqual([false, false]);
  expect(noted()).toEqual(['1']);
});

test('the diary opens with the latest answer, so that no change is built on an earlier one', async () => {
  const { session, finish } = await open();
  const afterFirstAnswer = session.loadCycle('asha', true).then(() => session.getCycleState().status);
  void session.loadCycle('asha', true);
  expect(await finish(afterFirstAnswer)).toBe('loading');
  expect(session.getCycleState().status).toBe('ready');
});
