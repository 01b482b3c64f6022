import { QueryClient } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import {
  clearOwnedDraft,
  draftOwner,
  readOwnedDraft,
  setActiveDraftUser,
  writeOwnedDraft,
} from '../../../../auth/drafts';
import { draftToSend } from './mealDraft';
import { type MealToSend, sendTypedMeal, unsentMeal } from './sendTypedMeal';

const attemptedAt = '2026-05-05T12:00:00.000Z';
const draft = {
  mealType: 'lunch' as const,
  name: 'Thali',
  calories: '650',
  protein: '',
  carbs: '',
  fat: '',
  attemptedAt,
  key: 'thali',
};
const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });

let logged: Map<unknown, object>;
const deleted = new Set<unknown>();
/** What the connection does with the next meal. */
let onPost: () => Promise<unknown>;
let sent: ReturnType<typeof startFakeServer>;

const owner = () => draftOwner('asha');
const stored = () => readOwnedDraft('meal', owner());
const send = (change: Partial<MealToSend> = {}) =>
  sendTypedMeal({ draft, isSaved: false, owner: owner(), ...change }, cache, () => {});
const timesSent = () => sent.filter(({ line }) => line === 'POST /meal-logs').length;

beforeEach(async () => {
  setActiveDraftUser('asha');
  await clearOwnedDraft('meal', owner());
  logged = new Map();
  deleted.clear();
  onPost = async () => {};
  sent = startFakeServer(async ({ line, body, headers }) => {
    if (line.startsWith('GET')) return [200, { items: [] }];
    const [method, path] = line.split(' ');
    const id = method === 'PATCH' ? path!.split('/').pop() : headers['idempotency-key'];
    if (deleted.has(id)) return method === 'PATCH' ? [404] : [200, { id }];
    logged.set(id, { ...logged.get(id), ...(body as object) });
    await onPost();
    return [200, { id }];
  });
});
afterEach(stopFakeServer);

test('a meal is on the phone before it leaves, and until the server has it', async () => {
  const answer = later<void>();
  onPost = () => answer.promise;
  const sending = send();
  await waitFor(() => expect(timesSent()).toBe(1));
  expect(await stored()).toEqual(draft);
  answer.give();
  await sending;
  expect(await stored()).toBeNull();
});

test('a meal that is sent again from its draft is the same request, and there once', async () => {
  onPost = () => Promise.reject(new TypeError('Connection reset'));
  await expect(send()).rejects.toThrow();
  const found = await unsentMeal(owner());
  expect(found).toEqual(draft);
  onPost = async () => {};
  await send({ draft: found! });
  expect([[...logged.values()], await stored()]).toEqual([
    [{ mealType: 'lunch', name: 'Thali', calories: 650, loggedAt: attemptedAt }],
    null,
  ]);
});

test.each([
  ['is changed by its correction', { calories: '700' }, ['lunch Thali 700']],
  [
    'stays beside the same food for another meal',
    { mealType: 'dinner' },
    ['lunch Thali 650', 'dinner Thali 650'],
  ],
  ['stays beside another food', { name: 'Idli' }, ['lunch Thali 650', 'lunch Idli 650']],
] as const)('a meal that arrived without an answer %s', async (_, change, meals) => {
  const { attemptedAt: _at, key, ...typed } = draft;
  const all = () => [...logged.values()].map((meal) => Object.values(meal).slice(0, 3).join(' '));
  onPost = () => Promise.reject(new TypeError('Connection reset'));
  await expect(send()).rejects.toThrow();
  await expect(send({ draft: draftToSend({ ...typed, ...change }, draft) })).rejects.toThrow();
  const found = await unsentMeal(owner());
  onPost = async () => {};
  await send({ draft: found! });
  expect(all()).toEqual(meals);
});

test('a correction is logged also when the meal that it corrects was deleted', async () => {
  deleted.add(draft.key);
  await send({ draft: draftToSend({ ...draft, calories: '700' }, draft) });
  expect([...logged.values()]).toEqual([expect.objectContaining({ name: 'Thali', calories: 700 })]);
});

test('a correction that is sent again is the same request: the member may have changed the meal since', async () => {
  const corrected = draftToSend({ ...draft, calories: '700' }, draft);
  onPost = async () => {
    if (sent.at(-1)!.line.startsWith('PATCH')) throw new TypeError('Connection reset');
  };
  await expect(send({ draft: corrected })).rejects.toThrow();
  onPost = async () => {};
  await send({ draft: corrected });
  const corrections = sent.filter(({ line }) => line.startsWith('PATCH'));
  expect(corrections.length).toBeGreaterThan(1);
  expect(new Set(corrections.map(({ headers }) => headers['idempotency-key']))).toEqual(
    new Set([corrected.key]),
  );
});

test('a dead connection has failed after a minute', async () => {
  jest.useFakeTimers();
  try {
    onPost = () => new Promise(() => {});
    const sending = expect(send()).rejects.toThrow('ECONNABORTED');
    await jest.advanceTimersByTimeAsync(60_000);
    await sending;
  } finally {
    jest.useRealTimers();
  }
  expect(await stored()).toEqual(draft);
});

test('a page that opens meanwhile waits for a meal that is on its way', async () => {
  const answer = later<void>();
  onPost = () => answer.promise;
  const sending = send();
  const found = unsentMeal(owner());
  answer.give();
  await sending;
  expect(await found).toBeNull();
});

test('a meal that arrives leaves the draft of a later one in its place', async () => {
  const other = { ...draft, name: 'Idli', attemptedAt: '2026-05-05T12:01:00.000Z' };
  onPost = async () => {
    await writeOwnedDraft('meal', owner(), other);
  };
  await send();
  expect(await stored()).toEqual(other);
});

test('a meal that waits for a connection outlives another one, and gives way to its own correction', async () => {
  const snack = { ...draft, name: 'Idli', attemptedAt: '2026-05-05T13:00:00.000Z' };
  onPost = () => Promise.reject(new TypeError('Connection reset'));
  await expect(send()).rejects.toThrow();
  await expect(send({ draft: snack })).rejects.toThrow();
  expect(await unsentMeal(owner())).toEqual(snack);
  onPost = async () => {};
  await send({ draft: snack });
  expect(await unsentMeal(owner())).toEqual(draft);
  await send({ draft: { ...draft, calories: '700' } });
  expect(await unsentMeal(owner())).toBeNull();
});
