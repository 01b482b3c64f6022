import { QueryClient } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { clearOwnedDraft, draftOwner, setActiveDraftUser, writeOwnedDraft } from '../../../auth/drafts';
import { loadDraft, newClientId } from './aiCoachDraft';
import { isAtLimit } from './isAtLimit';
import { sendMessage } from './sendMessage';

const text = 'How much protein?';
const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
const owner = () => draftOwner('asha');
const send = (change = {}) =>
  sendMessage({ text, clientId: 'first', isTyped: true, owner: owner(), ...change }, cache);

type Answer = [number] | 'no answer';
let onPost: () => Promise<Answer>;
let onGet: () => Answer;
/** What the server has, whether or not it could say so. */
let stored: object[];
let sent: ReturnType<typeof startFakeServer>;

beforeEach(async () => {
  setActiveDraftUser('asha');
  await clearOwnedDraft('aiCoach', owner());
  stored = [];
  onPost = async () => [204];
  onGet = () => [200];
  sent = startFakeServer(async ({ line, body }) => {
    if (line.startsWith('POST')) {
      stored.push({ ...(body as object), role: 'user' });
      return onPost();
    }
    const answer = onGet();
    return answer === 'no answer' ? answer : [answer[0], { messages: stored }];
  });
});
afterEach(stopFakeServer);

test('a typed message is on the phone before it leaves, and until the server has it', async () => {
  const answer = later<Answer>();
  onPost = () => answer.promise;
  const sending = send();
  await waitFor(() => expect(sent).toHaveLength(1));
  expect(await loadDraft(owner())).toMatchObject({ text, clientId: 'first' });
  answer.give([204]);
  await sending;
  expect(await loadDraft(owner())).toBeNull();
});

test('what fails stays, but not where only the answer was lost', async () => {
  onPost = async () => [429];
  await expect(send()).rejects.toMatchObject({ response: { status: 429 } });
  expect(await loadDraft(owner())).toMatchObject({ text, clientId: 'first' });

  onPost = async () => 'no answer';
  await expect(send()).resolves.toEqual(expect.any(Number));
  expect(await loadDraft(owner())).toBeNull();

  onPost = async () => {
    stored = [];
    return [503];
  };
  await expect(send()).rejects.toMatchObject({ response: { status: 503 } });
  expect(await loadDraft(owner())).not.toBeNull();
});

test('neither a thread that can’t be read again nor a prompt touches the draft', async () => {
  onGet = () => [500];
  await expect(send()).resolves.toEqual(expect.any(Number));
  const draft = { text: 'Typed before', clientId: 'older', savedAt: '2026-05-05T12:00:00.000Z' };
  await writeOwnedDraft('aiCoach', owner(), draft);
  await send({ isTyped: false, owner: null });
  onPost = async () => [503];
  await expect(send({ isTyped: false, owner: null })).rejects.toThrow();
  expect(await loadDraft(owner())).toEqual(draft);
});

test.each([
  [{ text: ' ', clientId: 'a', savedAt: 'b' }],
  [{ text, savedAt: 'b' }],
  [{ text, clientId: 'a' }],
  ['text'],
])('%j is no draft', async (record) => {
  await writeOwnedDraft('aiCoach', owner(), record);
  expect(await loadDraft(owner())).toBeNull();
});

test('a client id holds the time and a little chance', () => {
  expect(newClientId(36 ** 2, 0.5)).toBe('100-i');
  expect(newClientId(36 ** 2, 0.123456789)).toMatch(/^100-[a-z\d]{8}$/);
});

const usage = (used: number) => ({ used, limit: 20, resetsAt: '2026-05-06T00:00:00.000Z' });
const [yesterday, today] = ['2026-05-04T23:59:00.000Z', '2026-05-05T12:00:00.000Z'].map(Date.parse);
test.each([
  ['nothing known', undefined, null, false],
  ['refused, and nothing known', undefined, today, true],
  ['one left', usage(19), null, false],
  ['none left', usage(20), null, true],
  ['refused with one left', usage(19), today, true],
  ['refused the day before', usage(0), yesterday, false],
])('%s', (_, read, refusedAt, expected) => {
  expect(isAtLimit(read, refusedAt ?? null)).toBe(expected);
});
