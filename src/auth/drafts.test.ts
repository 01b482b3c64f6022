import type { KeyValueStore } from '../platform/keyValueStore';
import { createDraftStore, type DraftOwner } from './drafts';

const MARKER = 'quvera.draft.v2.pendingClear';
const meal = (userId: string) => `quvera.draft.v2.meal:${userId}`;
const message = (userId: string) => `quvera.draft.v2.aiCoach:${userId}`;
const record = (userId: string, data: unknown) => JSON.stringify({ v: 2, userId, data });

/** A phone whose storage can be made to fail, or to wait until `release` is called. */
const phone = (stored: Record<string, string> = {}) => {
  const entries = new Map(Object.entries(stored));
  let failing = (_operation: string, _key?: string) => false;
  let held: Promise<void> | undefined;
  const run = async <T>(operation: string, key: string | undefined, work: () => T) => {
    await held;
    if (failing(operation, key)) throw new Error('Storage failed');
    return work();
  };
  const store: KeyValueStore = {
    get: (key) => run('get', key, () => entries.get(key) ?? null),
    set: (key, value) => run('set', key, () => void entries.set(key, value)),
    remove: (...keys) =>
      run('remove', keys[0], () => {
        for (const key of keys) entries.delete(key);
      }),
    keys: () => run('keys', undefined, () => [...entries.keys()]),
  };
  return {
    entries,
    start: () => createDraftStore(store),
    fail: (when: typeof failing | null) => {
      failing = when ?? (() => false);
    },
    hold: () => {
      let release = () => {};
      held = new Promise((resolve) => {
        release = resolve;
      });
      return release;
    },
  };
};

test('a draft is for its member alone, and only until the sign-out', async () => {
  const drafts = phone().start();
  await drafts.initDrafts();
  drafts.setActiveDraftUser('a');
  const before = drafts.draftOwner('a');
  expect(await drafts.writeOwnedDraft('meal', before, { name: 'Dal' })).toBe(true);
  expect(await drafts.readOwnedDraft('meal', before)).toEqual({ name: 'Dal' });
  expect(await drafts.readOwnedDraft('aiCoach', before)).toBeNull();

  drafts.setActiveDraftUser('b');
  expect(await drafts.readOwnedDraft('meal', before)).toBeNull();

  drafts.setActiveDraftUser('a');
  expect(await drafts.clearDraftsForSignOut('a')).toBe(true);
  drafts.setActiveDraftUser('a');
  expect(await drafts.writeOwnedDraft('meal', before, 'late')).toBe(false);
  const after = drafts.draftOwner('a');
  expect(await drafts.readOwnedDraft('meal', after)).toBeNull();
  expect(await drafts.writeOwnedDraft('meal', after, 'new')).toBe(true);
  expect(await drafts.readOwnedDraft('meal', before)).toBeNull();
  expect(await drafts.readOwnedDraft('meal', after)).toBe('new');
});

test('reads and writes that already wait see the sign-out', async () => {
  const { entries, start, hold } = phone({ [meal('a')]: record('a', 'old') });
  const drafts = start();
  await drafts.initDrafts();
  drafts.setActiveDraftUser('a');
  const owner = drafts.draftOwner('a');
  const release = hold();
  const reading = drafts.readOwnedDraft('meal', owner);
  const writing = drafts.writeOwnedDraft('aiCoach', owner, 'late');
  const leaving = drafts.clearDraftsForSignOut('a');
  const writingAfter = drafts.writeOwnedDraft('meal', owner, 'later');
  release();
  expect(await Promise.all([reading, writing, leaving, writingAfter])).toEqual([null, false, true, false]);
  expect(entries.size).toBe(0);
});

test.each([
  ['an older version', '{"v":1,"userId":"a","data":"x"}', false],
  ['another member', record('b', 'x'), false],
  ['text that is not JSON', 'x', true],
])('a record of %s is not read', async (_what, text, stays) => {
  const { entries, start } = phone({ [meal('a')]: text });
  const drafts = start();
  drafts.setActiveDraftUser('a');
  expect(await drafts.readOwnedDraft('meal', drafts.draftOwner('a'))).toBeNull();
  expect(entries.has(meal('a'))).toBe(stays);
});

describe('the marker of unfinished sign-outs', () => {
  const both = {
    [meal('a')]: record('a', 1),
    [message('a')]: record('a', 2),
    [meal('b')]: record('b', 3),
    'logMeal.draft.v1': 'x',
    'vantorel.aiCoach.draft': 'x',
    'quvera.themeMode': 'dark',
  };
  test.each([
    ['lists one member', '["a"]', [meal('b'), 'quvera.themeMode']],
    ['is not JSON', '["a"', ['quvera.themeMode']],
    ['is not a list of ids', '[{"id":"a"}]', ['quvera.themeMode']],
  ])('%s', async (_what, marker, left) => {
    const { entries, start } = phone({ ...both, [MARKER]: marker });
    await start().initDrafts();
    expect([...entries.keys()]).toEqual(left);
  });

  test('a marker that can’t be read closes the store until it can', async () => {
    const { entries, start, fail } = phone({ [MARKER]: '["a"]', [meal('a')]: record('a', 'x') });
    const drafts = start();
    const owner: DraftOwner = drafts.draftOwner('a');
    fail((operation) => operation === 'get');
    await drafts.initDrafts();
    drafts.setActiveDraftUser('a');
    expect(await drafts.readOwnedDraft('meal', owner)).toBeNull();
    expect(await drafts.writeOwnedDraft('meal', owner, 'y')).toBe(false);
    fail(null);
    expect(await drafts.readOwnedDraft('meal', owner)).toBeNull();
    expect(entries.size).toBe(0);
    expect(await drafts.writeOwnedDraft('meal', owner, 'y')).toBe(true);
  });

  test.each([
    ['the next start', async ({ start }: ReturnType<typeof phone>) => start().initDrafts()],
    [
      'the member’s next draft',
      async (_phone: ReturnType<typeof phone>, drafts: ReturnType<typeof createDraftStore>) => {
        drafts.setActiveDraftUser('a');
        const owner = drafts.draftOwner('a');
        expect(await drafts.readOwnedDraft('meal', owner)).toBeNull();
        expect(await drafts.writeOwnedDraft('aiCoach', owner, 'new')).toBe(true);
        expect(await drafts.readOwnedDraft('aiCoach', owner)).toBe('new');
        await drafts.clearOwnedDraft('aiCoach', owner);
      },
    ],
  ])('a clean-up that failed is finished by %s', async (_by, finish) => {
    const device = phone({ [meal('a')]: record('a', 'secret') });
    const drafts = device.start();
    await drafts.initDrafts();
    device.fail((operation, key) => operation === 'remove' && key === meal('a'));
    expect(await drafts.clearDraftsForSignOut('a')).toBe(false);
    expect(device.entries.get(MARKER)).toBe('["a"]');
    device.fail(null);
    await finish(device, drafts);
    expect([...device.entries.keys()]).toEqual([]);
  });

  test('a member whom it could not name is named with the next one', async () => {
    const { entries, start, fail } = phone({ [meal('a')]: record('a', 1), [meal('b')]: record('b', 2) });
    const drafts = start();
    await drafts.initDrafts();
    fail((operation) => operation !== 'get');
    expect(await drafts.clearDraftsForSignOut('a')).toBe(false);
    fail((operation) => operation === 'remove');
    expect(await drafts.clearDraftsForSignOut('b')).toBe(false);
    expect(entries.get(MARKER)).toBe('["a","b"]');
  });
});

test('a sign-out waits three seconds for a stuck storage, and the clean-up goes on', async () => {
  jest.useFakeTimers();
  const { entries, start, hold } = phone({ [meal('a')]: record('a', 1) });
  const drafts = start();
  await drafts.initDrafts();
  const release = hold();
  const result = jest.fn();
  drafts.clearDraftsForSignOutWithin('a').then(result);
  await jest.advanceTimersByTimeAsync(2999);
  expect(result).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(result).toHaveBeenCalledWith(false);
  release();
  await jest.advanceTimersByTimeAsync(0);
  expect(entries.size).toBe(0);
  jest.useRealTimers();
});
