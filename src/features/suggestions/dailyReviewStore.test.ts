import type { SuggestionDecision } from '../../lib/suggestions/decisions';
import { resetClock, setNow } from '../../platform/clock.fake';
import { keyValueStore, resetKeyValueStore } from '../../platform/keyValueStore.fake';
import { createDailyReviewStore } from './dailyReviewStore';

const MODE = 'vantorel.dailyReview.mode';
const DECISIONS = 'vantorel.dailyReview.decisions.asha';

const USED: SuggestionDecision = {
  key: 'lighter_day:2025-03-12',
  kind: 'lighter_day',
  date: '2025-03-12',
  outcome: 'used',
};

/** What a restarted app finds, once all is written. */
const opened = async (memberId = 'asha') => {
  await new Promise(setImmediate);
  const store = createDailyReviewStore(keyValueStore);
  await store.memberReady(memberId);
  return store;
};

beforeEach(() => {
  setNow('2025-03-12T12:00:00Z');
  resetKeyValueStore();
});
afterEach(resetClock);

test('a choice and the latest answers outlive the app, and not their 90 days', async () => {
  const store = await opened();
  expect(store.state()).toEqual({ ready: true, mode: 'ask', decisions: [] });

  store.setMode('weekly');
  store.record(USED);
  const skipped = { ...USED, key: 'light_week:2025-03-17', kind: 'light_week', outcome: 'skipped' } as const;
  store.record(skipped);
  store.record({ ...USED, outcome: 'skipped' });
  const decisions = [skipped, { ...USED, outcome: 'skipped' }];
  expect(store.state()).toEqual({ ready: true, mode: 'weekly', decisions });
  expect((await opened()).state()).toEqual({ ready: true, mode: 'weekly', decisions });

  setNow('2025-06-11T12:00:00Z');
  expect((await opened()).state().decisions).toEqual([]);
});

test("the next member on the phone finds the phone's choice and nobody's answers, which wait for who gave them", async () => {
  const store = await opened('asha');
  store.setMode('off');
  store.record(USED);
  await store.signedOut();
  expect(store.state().decisions).toEqual([]);
  // The answer to a switch may come after its member has left.
  store.record(USED);

  await store.memberReady('ravi');
  expect(store.state()).toEqual({ ready: true, mode: 'off', decisions: [] });
  expect((await opened('asha')).state().decisions).toEqual([USED]);
});

test.each([
  ['Weekly', '[', { mode: 'ask', decisions: [] }],
  ['off', '{}', { mode: 'off', decisions: [] }],
  ['weekly', JSON.stringify([null, 7, { date: '2025-03-12' }, USED]), { mode: 'weekly', decisions: [USED] }],
])('finds what can be read of %s and %s', async (mode, decisions, found) => {
  await keyValueStore.set(MODE, mode);
  await keyValueStore.set(DECISIONS, decisions);
  expect((await opened()).state()).toEqual({ ready: true, ...found });
});

test('answers that an earlier version kept without a name are those of the member who finds them', async () => {
  await keyValueStore.set('vantorel.dailyReview.decisions', JSON.stringify([USED]));
  expect((await opened('asha')).state().decisions).toEqual([USED]);
  expect((await opened('ravi')).state().decisions).toEqual([]);
});

test('a phone that reads and keeps nothing leaves the app as it is', async () => {
  const fail = async () => Promise.reject(new Error('full'));
  const store = createDailyReviewStore({ get: fail, set: fail, remove: fail, keys: fail });
  await store.memberReady('asha');
  store.record(USED);
  store.setMode('off');
  expect(store.state()).toEqual({ ready: true, mode: 'off', decisions: [USED] });
});

test('answers that the phone fails to read once are still there the next time', async () => {
  (await opened()).record(USED);
  await new Promise(setImmediate);
  let fails = true;
  const get = async (key: string) => {
    if (key === DECISIONS && fails) throw new Error('busy');
    return keyValueStore.get(key);
  };
  const store = createDailyReviewStore({ ...keyValueStore, get });
  await store.memberReady('asha');
  fails = false;
  const skipped = { ...USED, date: '2025-03-11', outcome: 'skipped' } as const;
  store.record(skipped);
  expect((await opened()).state().decisions).toEqual([USED, skipped]);
});
