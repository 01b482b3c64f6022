import { secureStore } from '../../../../platform/secureStore.fake';
import { createWizardDraft } from './wizardDraft';

const DRAFT = 'onboardingWizardDraft';
const OWNER = 'onboardingWizardDraftOwner';

/** A phone's store whose operations end when the test lets them, so that any of them could be the slow one. */
const slowStore = (stored: Record<string, string> = {}) => {
  const items = new Map(Object.entries(stored));
  const log: string[] = [];
  const running: { name: string; end: () => void }[] = [];
  const failing = new Set<string>();

  const operation = <T>(name: string, effect: () => T) =>
    new Promise<T>((resolve, reject) => {
      const end = () => {
        log.push(name);
        if (failing.has(name)) reject(new Error('the phone refused'));
        else resolve(effect());
      };
      running.push({ name, end });
    });
  const settle = async () => {
    for (let turn = 0; turn < 10; turn += 1) await Promise.resolve();
  };
  return {
    items,
    log,
    failing,
    store: {
      get: (key: string) => operation(`get ${key}`, () => items.get(key) ?? null),
      set: (key: string, value: string) =>
        operation(`set ${value}`, () => {
          items.set(key, value);
        }),
      remove: (key: string) =>
        operation(`remove ${key}`, () => {
          items.delete(key);
        }),
    },
    /** Lets everything that was started end, the newest first: order must not rest on the phone's speed. */
    finish: async () => {
      await settle();
      while (running.length) {
        running.pop()?.end();
        await settle();
      }
    },
    step: async () => {
      await settle();
      running.shift()?.end();
      await settle();
    },
  };
};

test.each<[string, Record<string, string>, string | null]>([
  ['one of this member', { [DRAFT]: 'mine', [OWNER]: 'asha' }, 'mine'],
  ['one without a name', { [DRAFT]: 'mine' }, 'mine'],
  ["another member's", { [DRAFT]: 'health answers', [OWNER]: 'ravi' }, null],
  ['none', { [OWNER]: 'ravi' }, null],
])('the draft on the phone is %s', async (_, stored, found) => {
  const { store, items, finish } = slowStore(stored);
  const reading = createWizardDraft(store).read('asha');
  await finish();
  expect(await reading).toBe(found);
  expect(items.get(DRAFT) ?? null).toBe(found);
  expect(items.get(OWNER)).toBe('asha');
});

test('another member’s answers that can’t be deleted are neither shown nor taken over', async () => {
  const { store, items, failing, finish } = slowStore({ [DRAFT]: 'health answers', [OWNER]: 'ravi' });
  failing.add(`remove ${DRAFT}`);
  const draft = createWizardDraft(store);
  const reading = draft.read('asha').catch(() => 'failed');
  await finish();
  expect(await reading).toBe('failed');
  expect(items.get(OWNER)).toBe('ravi');

  failing.clear();
  draft.write('asha', 'mine');
  await finish();
  expect(Object.fromEntries(items)).toEqual({ [DRAFT]: 'mine', [OWNER]: 'asha' });
});

test('writes land in their order, and a newer one takes the place of one that waits', async () => {
  const { store, items, log, step, finish } = slowStore({ [OWNER]: 'asha' });
  const draft = createWizardDraft(store);
  draft.write('asha', 'first');
  await step();
  for (const text of ['second', 'third', 'fourth']) draft.write('asha', text);
  await finish();
  expect(items.get(DRAFT)).toBe('fourth');
  expect(log).toEqual([`get ${OWNER}`, 'set first', 'set fourth']);
});

test('deleting ends when nothing is left, whatever was still being written', async () => {
  const { store, items, step, finish } = slowStore({ [OWNER]: 'asha' });
  const draft = createWizardDraft(store);
  draft.write('asha', 'running');
  await step();
  draft.write('asha', 'waiting');
  let isGone = false;
  const clearing = draft.clear().then(() => {
    isGone = true;
  });
  await step();
  expect(isGone).toBe(false);
  await finish();
  await clearing;
  expect(items.has(DRAFT)).toBe(false);

  // What is written afterwards belongs to a wizard that goes on.
  draft.write('asha', 'later');
  await finish();
  expect(items.get(DRAFT)).toBe('later');
});

test.each([
  ['their own', 'asha', false],
  ["another member's", 'ravi', true],
])('a member who has finished: %s draft', async (_, owner, stays) => {
  const { store, items, finish } = slowStore({ [DRAFT]: 'health answers', [OWNER]: owner });
  createWizardDraft(store).clearFor('asha');
  await finish();
  expect(items.has(DRAFT)).toBe(stays);
});

test('a member who follows at once finds nothing of the one before', async () => {
  const draft = createWizardDraft(secureStore);
  draft.write('asha', 'health answers');
  draft.write('asha', 'more health answers');
  expect(await draft.read('ravi')).toBeNull();
  expect(await draft.read('ravi')).toBeNull();
  draft.write('ravi', 'his');
  expect(await draft.read('asha')).toBeNull();
});

test('a phone that refuses to delete holds nobody up', async () => {
  const { store, failing, finish } = slowStore();
  failing.add(`remove ${DRAFT}`);
  const clearing = createWizardDraft(store).clear();
  await finish();
  await expect(clearing).resolves.toBeUndefined();
});
