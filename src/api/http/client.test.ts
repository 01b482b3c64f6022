import { resetSecureStore, secureStore } from '../../platform/secureStore.fake';
import { apiClient } from './client';
import { ApiRequestError } from './errors';
import { later, type SentRequest, startFakeServer, stopFakeServer } from './fakeServer';
import { clearTokens, getStoredTokens, storeTokens } from './tokens';

const REFRESH = 'POST /auth/refresh';
const renewed = { tokens: { accessToken: 'new', refreshToken: 'r2' } };
const json = { 'Content-Type': 'application/json' };
const linesOf = (sent: SentRequest[]) => sent.map(({ line }) => line);

beforeEach(async () => {
  jest.useFakeTimers();
  await storeTokens('old', 'r1');
});
afterEach(() => {
  jest.useRealTimers();
  stopFakeServer();
  resetSecureStore();
});

/** Lets every timer run out; gives what the request failed with. */
const failureOf = async (work: Promise<unknown>) => {
  const failure = work.then(
    () => undefined,
    (error) => error,
  );
  await jest.advanceTimersByTimeAsync(20_000);
  return failure;
};

describe('what is sent and received', () => {
  test('parameters, headers, bodies and the token', async () => {
    const sent = startFakeServer(() => [200, { ok: true }]);
    const params = { q: 'dal & rice', page: 2, all: false, none: null, absent: undefined };
    await apiClient.get('/recipes', { params, headers: { 'X-Refresh-Token': 'r1' } });
    await apiClient.delete('/devices/push-token', { body: { token: 't' } });
    await apiClient.post('/notifications/read-all');
    expect(sent).toMatchObject([
      { line: 'GET /recipes?q=dal%20%26%20rice&page=2&all=false', headers: { 'x-refresh-token': 'r1' } },
      { line: 'DELETE /devices/push-token', body: { token: 't' }, token: 'old' },
      { line: 'POST /notifications/read-all', body: undefined },
    ]);
    expect(sent.map(({ headers }) => headers['content-type'])).toEqual([
      undefined,
      'application/json',
      undefined,
    ]);
  });

  test('an answer without a body is null, and raw bytes stay bytes', async () => {
    // One of several has the headers of them all.
    startFakeServer(({ line }) => (line.endsWith('zip') ? [200, 'PK'] : [204, undefined, json]));
    expect((await apiClient.delete('/users/me/photo')).data).toBeNull();
    expect((await apiClient.get('/zip', { bytes: true })).data).toEqual(new Uint8Array([80, 75]));
  });

  test.each([
    [500, 'a proxy', '<html>'],
    [422, { error: { code: 'validation_error' } }, { error: { code: 'validation_error' } }],
  ])('%i from %j is a failure that carries its body', async (status, _from, body) => {
    startFakeServer(() => [status, body]);
    const error = await failureOf(apiClient.get('/plans'));
    expect(error).toMatchObject({ response: { status, data: body }, code: undefined });
  });
});

describe('requests without an answer', () => {
  const fast = 'no answer' as const;
  const silence = new Promise<never>(() => {});
  const late = () => new Promise<typeof fast>((resolve) => setTimeout(resolve, 19_000, fast));
  test.each([
    ['get', 'no answer', () => fast, 'ERR_NETWORK', [0, 800, 2400], 2400],
    ['post', 'no answer', () => fast, 'ERR_NETWORK', [0], 0],
    ['delete', 'no answer', () => fast, 'ERR_NETWORK', [0], 0],
    ['get', 'silence', () => silence, 'ECONNABORTED', [0], 20_000],
    ['get', 'no answer, then silence', (n: number) => (n ? silence : fast), 'ECONNABORTED', [0, 800], 20_000],
    ['get', 'no answer after 19 seconds', late, 'ECONNABORTED', [0, 19_800], 20_000],
    ['put', 'silence', () => silence, 'ECONNABORTED', [0], 20_000],
    ['get', 'a lost proxy', () => [404, '<p>'] as [number, string], 'ERR_NETWORK', [0, 800, 2400], 2400],
    ['post', 'a gateway', () => [404, { error: 'Not Found' }] as [number, object], 'ERR_NETWORK', [0], 0],
    ['post', 'the page of a hotel', () => [200, '<p>'] as [number, string], 'ERR_NETWORK', [0], 0],
    ['post', 'a proxy without a target', () => [200, ''] as [number, string], 'ERR_NETWORK', [0], 0],
    ['get', 'a failure', () => [500] as [number], undefined, [0], 0],
  ] as const)('%s, %s', async (method, _what, answer, code, times, end) => {
    const start = Date.now();
    const sentAt: number[] = [];
    startFakeServer(() => answer(sentAt.push(Date.now() - start) - 1));
    let endedAt: number | undefined;
    const asked = apiClient[method]('/x').finally(() => {
      endedAt = Date.now() - start;
    });
    expect(await failureOf(asked)).toMatchObject({ code });
    expect({ sentAt, endedAt }).toEqual({ sentAt: times, endedAt: end });
  });

  test.each([
    ['half of a record', '{"glasses":', json, {}],
    ['nothing of a record', '', json, {}],
    ['nothing of a file', '', {}, { bytes: true }],
    ['half of a file', 'PK', { 'Content-Length': '4' }, { bytes: true }],
    ['the page of a hotel', '<p>', { 'Content-Type': 'text/html' }, { bytes: true }],
  ])(
    '%s, which a phone gives where the connection broke or isn’t open yet, is no answer',
    async (_what, came, headers, options) => {
      const sent = startFakeServer(() => [200, came, headers]);
      expect(await failureOf(apiClient.get('/x', options))).toMatchObject({
        response: undefined,
        code: 'ERR_NETWORK',
      });
      expect(sent).toHaveLength(3);
    },
  );

  test('megabytes have minutes to arrive, but no more than any answer to begin', async () => {
    const options = { timeout: 300_000 };
    startFakeServer(() => silence);
    expect(await failureOf(apiClient.get('/history', options))).toMatchObject({ reason: 'took all time' });

    const answerOver = (milliseconds: number) => {
      const text = () => new Promise<string>((resolve) => setTimeout(resolve, milliseconds, '["all"]'));
      const fetches = jest.fn(async () => Object.assign(new Response(), { text }));
      globalThis.fetch = fetches;
      const asked = apiClient.get('/history', options).catch((error) => error);
      return jest
        .advanceTimersByTimeAsync(1_000_000)
        .then(async () => [await asked, fetches.mock.calls.length]);
    };
    expect(await answerOver(200_000)).toMatchObject([{ data: ['all'] }, 1]);
    expect(await answerOver(400_000)).toMatchObject([{ code: 'ECONNABORTED', reason: 'took all time' }, 1]);
  });

  test('the time that a phone sleeps through is not taken for waiting', async () => {
    const sent = startFakeServer(() => (sent.length === 1 ? new Promise(() => {}) : [200, ['here']]));
    const asked = apiClient.get('/plans/current');
    await jest.advanceTimersByTimeAsync(1000);
    jest.setSystemTime(Date.now() + 60 * 60_000);
    await jest.advanceTimersByTimeAsync(20_000);
    expect((await asked).data).toEqual(['here']);
  });

  test('a caller who gives up is answered at once, and nothing more is sent', async () => {
    const sent = startFakeServer(() => new Promise(() => {}));
    const giveUp = new AbortController();
    const asked = apiClient.get('/users/me', { signal: giveUp.signal });
    await jest.advanceTimersByTimeAsync(100);
    giveUp.abort();
    await expect(asked).rejects.toMatchObject({ response: undefined, code: undefined });
    await jest.advanceTimersByTimeAsync(10_000);
    expect(sent).toHaveLength(1);
  });
});

describe('an expired access token', () => {
  test('one refresh serves all requests that need it, writes included', async () => {
    const sent = startFakeServer(({ line, token }) =>
      line === REFRESH ? [200, renewed] : token === 'new' ? [200, line] : [401],
    );
    await Promise.all([apiClient.get('/a'), apiClient.post('/b', { glasses: 1 }), apiClient.get('/c')]).catch(
      () => {},
    );
    expect(sent.filter(({ line }) => line === REFRESH)).toMatchObject([
      { body: { refreshToken: 'r1' }, token: null },
    ]);
    expect(linesOf(sent.filter(({ token }) => token === 'new')).sort()).toEqual([
      'GET /a',
      'GET /c',
      'POST /b',
    ]);
    expect(sent.at(-1)?.token).toBe('new');
    expect(await getStoredTokens()).toEqual({ accessToken: 'new', refreshToken: 'r2' });
  });

  test('an app that is closed while it writes the new pair never holds the old refresh token with the new access token', async () => {
    const written: string[] = [];
    const write = jest.spyOn(secureStore, 'set').mockImplementation(async (key) => {
      written.push(key);
      throw new Error('Closed');
    });
    startFakeServer(({ line }) => (line === REFRESH ? [200, renewed] : [401]));
    void apiClient.get('/a').catch(() => {});
    await jest.advanceTimersByTimeAsync(100);
    expect(written).toEqual(['quvera.refreshToken']);
    write.mockRestore();
  });

  test('a request is refreshed for once and sent four times at most', async () => {
    const refused = startFakeServer(({ line }) => (line === REFRESH ? [200, renewed] : [401]));
    const error = await failureOf(apiClient.post('/users/me/password'));
    expect(error.response.status).toBe(401);
    expect(error.reason).toBeUndefined();
    expect(refused).toHaveLength(3);

    const lost = startFakeServer(({ line, token }) =>
      line === REFRESH
        ? [200, { tokens: { accessToken: 'newer', refreshToken: 'r3' } }]
        : token === 'newer'
          ? 'no answer'
          : [401],
    );
    expect(await failureOf(apiClient.get('/plans'))).toMatchObject({ code: 'ERR_NETWORK' });
    expect(linesOf(lost)).toEqual(['GET /plans', REFRESH, 'GET /plans', 'GET /plans', 'GET /plans']);
  });

  test.each([
    ['refused with 400', () => [400], true],
    ['refused with 401', () => [401], true],
    ['refused with 403', () => [403], true],
    ['refused by a firewall', () => [403, { status: 403 }], false],
    ['refused by a gateway', () => [401, { error: { code: 401 } }], false],
    ['refused by a firewall with 401', () => [401, { status: 401, error: 'Unauthorized' }], false],
    ['answered 503', () => [503], false],
    ['answered without tokens', () => [200, {}], false],
    ['not answered', () => 'no answer', false],
    ['never answered', () => new Promise(() => {}), false],
  ] as [string, () => [number, object?] | 'no answer' | Promise<'no answer'>, boolean][])(
    'a refresh %s',
    async (_how, answer, sessionOver) => {
      const sent = startFakeServer(({ line }) => (line === REFRESH ? answer() : [401, { error: 'own' }]));
      const failures = await Promise.all([failureOf(apiClient.get('/a')), failureOf(apiClient.post('/b'))]);
      for (const failure of failures) {
        expect(failure.response).toEqual({ status: 401, data: { error: 'own' } });
        expect(failure.reason).toBe(sessionOver ? undefined : 'refresh failed');
      }
      expect(sent).toHaveLength(3);
      expect(await getStoredTokens()).toEqual(
        sessionOver ? { accessToken: null, refreshToken: null } : { accessToken: 'old', refreshToken: 'r1' },
      );
    },
  );

  test('without a refresh token a refused sign-in reaches its caller as it is', async () => {
    await clearTokens();
    const sent = startFakeServer(() => [401]);
    const error = await failureOf(apiClient.post('/auth/login', {}));
    expect(error.response.status).toBe(401);
    expect(error.reason).toBeUndefined();
    expect(linesOf(sent)).toEqual(['POST /auth/login']);
  });
});

describe('a change of member while requests are under way', () => {
  const signIn = () => storeTokens('next', 'n1');
  test.each([
    ['renewed, after a sign-out', 200, clearTokens, { accessToken: null, refreshToken: null }],
    ['renewed, after the next sign-in', 200, signIn, { accessToken: 'next', refreshToken: 'n1' }],
    ['refused, after the next sign-in', 401, signIn, { accessToken: 'next', refreshToken: 'n1' }],
  ])('a refresh that ends %s leaves the tokens alone', async (_when, status, change, stored) => {
    const answer = later<[number, unknown]>();
    const sent = startFakeServer(({ line }) => (line === REFRESH ? answer.promise : [401]));
    const asked = apiClient.post('/water-logs', { glasses: 1 }).catch((error) => error);
    await jest.advanceTimersByTimeAsync(0);
    // The change and the refresh's answer meet: whichever writes last must not undo the other.
    const changed = change();
    answer.give([status, renewed]);
    await changed;
    expect(await asked).toMatchObject({ response: { status: 401 } });
    expect(await getStoredTokens()).toEqual(stored);
    expect(linesOf(sent)).toEqual(['POST /water-logs', REFRESH]);
  });

  test('a former member’s answer reaches nobody', async () => {
    const answer = later<[number, unknown]>();
    startFakeServer(() => answer.promise);
    const asked = failureOf(apiClient.post('/workouts/start'));
    await signIn();
    answer.give([200, { id: 'theirs' }]);
    expect(await asked).toBeInstanceOf(ApiRequestError);
  });

  test.each([
    ['post', [401]],
    ['get', 'no answer'],
  ] as const)('a former member’s %s is not sent again for the next one', async (method, answer) => {
    const first = later<[number] | 'no answer'>();
    const sent = startFakeServer(() => first.promise);
    const asked = failureOf(apiClient[method]('/water-logs'));
    await clearTokens();
    await signIn();
    first.give(answer === 'no answer' ? answer : [...answer]);
    expect(await asked).toBeDefined();
    expect(sent).toHaveLength(1);
  });

  test('a replay that still waits is dropped too', async () => {
    const sent = startFakeServer(() => 'no answer');
    const asked = apiClient.get('/water-logs').catch((error) => error);
    await jest.advanceTimersByTimeAsync(100);
    await signIn();
    await jest.advanceTimersByTimeAsync(10_000);
    expect(await asked).toMatchObject({ code: 'ERR_NETWORK' });
    expect(sent).toHaveLength(1);
  });
});
