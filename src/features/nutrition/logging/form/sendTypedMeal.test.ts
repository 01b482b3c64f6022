import { randomUUID } from 'node:crypto';
import { QueryClient } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import type { MealLog } from '../../../../api/nutrition/mealLogs';
import {
  clearOwnedDraft,
  draftOwner,
  readOwnedDraft,
  setActiveDraftUser,
  writeOwnedDraft,
} from '../../../../auth/drafts';
import type { MealDraft } from './mealDraft';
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
};
const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });

let logged: Partial<MealLog>[];
let loggedAt: string;
/** What the connection does with the next meal. */
let onPost: () => Promise<unknown>;
let isListReadable: boolean;
let sent: ReturnType<typeof startFakeServer>;

const owner = () => draftOwner('asha');
/** The draft as it is sent again, some minutes later. */
const again = (minutes: number, former: MealDraft = draft) => {
  const now = new Date(Date.parse(attemptedAt) + minutes * 60_000).toISOString();
  return { ...former, attemptedAt, retriedAt: [...(former.retriedAt ?? []), now] };
};
const stored = () => readOwnedDraft('meal', owner());
const send = (change: Partial<MealToSend> = {}) =>
  sendTypedMeal({ draft, isSaved: false, owner: owner(), ...change }, cache, () => {});
const timesSent = () => sent.filter(({ line }) => line === 'POST /meal-logs').length;

beforeEach(async () => {
  setActiveDraftUser('asha');
  await clearOwnedDraft('meal', owner());
  logged = [];
  loggedAt = '2026-05-05T12:00:02.000Z';
  onPost = async () => {};
  isListReadable = true;
  sent = startFakeServer(async ({ line, body }) => {
    if (line.startsWith('GET')) return isListReadable ? [200, { items: logged }] : [500];
    const log = { ...(body as object), id: randomUUID(), loggedAt };
    logged.push(log);
    await onPost();
    return [200, log];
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

test('a retry finds the meal whose answer was lost', async () => {
  onPost = () => Promise.reject(new TypeError('Connection reset'));
  await expect(send()).rejects.toThrow();
  expect(await unsentMeal(owner())).toEqual(draft);
  await send({ draft: again(1) });
  expect([timesSent(), logged.length, await stored()]).toEqual([1, 1, null]);
});

test('a retry is sent when nobody can tell whether the meal arrived', async () => {
  onPost = () => Promise.reject(new TypeError('Connection reset'));
  await expect(send()).rejects.toThrow();
  onPost = async () => {};
  isListReadable = false;
  await send({ draft: again(1) });
  expect([timesSent(), await stored()]).toEqual([2, null]);
});

test('a retry finds the meal of an earlier retry, however long after the first attempt that was', async () => {
  onPost = () => Promise.reject(new TypeError('Connection reset'));
  await expect(send()).rejects.toThrow();
  logged = []; // it never got there
  loggedAt = '2026-05-05T12:45:02.000Z';
  await expect(send({ draft: again(45) })).rejects.toThrow();
  const found = await unsentMeal(owner());
  await send({ draft: again(46, found!) });
  expect([timesSent(), logged.length, await stored()]).toEqual([2, 1, null]);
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
  const corrected = { ...draft, calories: '700', attemptedAt: '2026-05-05T14:00:00.000Z' };
  await send({ draft: corrected, replaces: attemptedAt });
  expect(await unsentMeal(owner())).toBeNull();
});
