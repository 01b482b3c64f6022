import assert from 'node:assert/strict';
import { test } from 'node:test';
import * as v from 'valibot';
import type { SignedInResponse } from '../../src/api/account/auth';
import { type ErrorBody, startTestServer } from '../testServer';
import { createApi } from './api';
import { area, publicArea } from './area';
import { text } from './schemas';

test('every failure comes in the same envelope and gives nothing away', async (t) => {
  const logged = t.mock.method(console, 'error', () => undefined);
  const faulty = publicArea('/faulty', ({ get, post, member }) => {
    get('/crash', () => {
      throw new Error('secret detail');
    });
    get('/late', async () => Promise.reject(new Error('secret detail')));
    get('/nobody', () => member().email);
    post('/', { body: v.object({ list: v.array(v.object({ name: text(5) })) }) }, () => undefined);
  });
  const { request } = startTestServer({ areas: [faulty], env: { MAX_BODY_BYTES: '100' } });
  const cases: [method: string, path: string, body: string | undefined, status: number, code: string][] = [
    ['GET', '/nowhere', undefined, 404, 'not_found'],
    ['PUT', '/faulty', undefined, 404, 'not_found'],
    ['GET', '/users/me', undefined, 401, 'unauthorized'],
    ['POST', '/faulty', '{"list', 400, 'invalid_json'],
    ['POST', '/faulty', JSON.stringify({ list: 'x'.repeat(100) }), 413, 'too_large'],
    ['POST', '/faulty', '[]', 422, 'validation_error'],
    ['POST', '/faulty', '{"list":[{}]}', 422, 'validation_error'],
    ['GET', '/faulty/crash', undefined, 500, 'internal_error'],
    ['GET', '/faulty/late', undefined, 500, 'internal_error'],
    ['GET', '/faulty/nobody', undefined, 500, 'internal_error'],
  ];
  for (const [method, path, body, status, code] of cases) {
    const answer = await request<ErrorBody>(method, path, { body, token: 'made-up' });
    assert.deepEqual([answer.status, answer.data.error.code], [status, code], `${method} ${path} ${body}`);
    assert.match(answer.data.error.message, /^[A-Z].+[.!]$/);
    assert.equal(typeof answer.data.error.details, 'object');
    assert.ok(!JSON.stringify(answer.data).includes('secret detail'));
  }
  const form = { 'content-type': 'text/plain' };
  assert.equal((await request('POST', '/faulty', { body: '{"list":[]}', headers: form })).status, 415);
  assert.equal(logged.mock.callCount(), 3);
  const { data } = await request<ErrorBody>('POST', '/faulty', { body: { list: [{}] } });
  assert.deepEqual(Object.keys(data.error.details.fieldErrors ?? {}), ['list.0.name']);
  const tooLong = await request<ErrorBody>('POST', '/faulty', { body: { list: [{ name: 'Turmeric' }] } });
  assert.equal(tooLong.data.error.message, 'Use at most 5 characters.');
});

test('what would take long to read is refused first', async () => {
  const { request, signUp } = startTestServer();
  const { accessToken: token } = await signUp();
  const statusOf = async (path: string, body: string) =>
    (await request('POST', path, { token, body })).status;
  assert.equal(await statusOf('/form-analysis', '['.repeat(1_000_000)), 413);
  assert.equal(await statusOf('/auth/login', ' '.repeat(30_000)), 413);
});

test('nobody sends more than their share of a day, not even in changes without words', async () => {
  const notes = area('/notes', ({ post }) => {
    post('/', { body: v.object({ words: v.string() }) }, () => undefined);
    post('/empty', () => undefined);
  });
  const { request, signUp, services, pass } = startTestServer({
    areas: [notes],
    env: { MAX_BYTES_A_DAY: '21000' },
  });
  const [asha, ravi] = [await signUp(), await signUp()];
  const send = async ({ id }: typeof asha, letters = 0) => {
    const { accessToken: token } = services.sessions.start(id, 'A phone');
    const body = letters ? { words: 'ö'.repeat(letters) } : undefined;
    return (await request('POST', letters ? '/notes' : '/notes/empty', { token, body })).status;
  };
  assert.deepEqual([await send(asha, 8000), await send(asha, 8000), await send(asha, 5)], [204, 429, 204]);
  assert.deepEqual([await send(asha), await send(asha)], [204, 429]);
  assert.equal(await send(ravi, 8000), 204);
  pass(24 * 60);
  assert.equal(await send(asha, 8000), 204);
});

test('whoever has sent photos until no more fit can still log a day, and take away what they like', async () => {
  const { signUp } = startTestServer({ env: { MAX_BYTES_A_DAY: '2000000' } });
  const { ask, send, password } = await signUp();
  const photo = (number: number) => ({
    imageData: `data:image/jpeg;base64,/9j/${`${number}`.repeat(100_000)}`,
  });
  const statuses: number[] = [];
  for (let number = 1; number < 30 && !statuses.includes(429); number += 1) {
    statuses.push((await send('POST', '/progress-photos', photo(number))).status);
  }
  assert.equal(statuses.at(-1), 429);
  for (let glass = 0; glass < 90; glass += 1) await ask('POST', '/water-logs', { glasses: 1 });
  let status = 200;
  while (status < 300) status = (await send('POST', '/water-logs', { glasses: 1 })).status;
  assert.equal(status, 429);
  await ask('DELETE', '/users/me', { password });
});

test('a change whose body comes late keeps what was changed meanwhile', async () => {
  const { app, request, signUp } = startTestServer();
  const { accessToken: token } = await signUp();
  const { readable: body, writable } = new TransformStream<Uint8Array, Uint8Array>();
  const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
  const late = app.request('/api/users/me', {
    method: 'PATCH',
    headers,
    body,
    duplex: 'half',
  } as RequestInit);
  await request('PATCH', '/users/me', { token, body: { unitPreferences: { height: 'ft' } } });
  const writer = writable.getWriter();
  await writer.write(Buffer.from('{"unitPreferences":{"weight":"lb"}}'));
  await writer.close();
  const { user } = (await (await late).json()) as SignedInResponse;
  assert.deepEqual(user.unitPreferences, { height: 'ft', weight: 'lb' });
});

test('a fixed path wins over a value in its place, wherever it was written', async () => {
  const songs = area('/songs', ({ get }) => {
    get('/:id', ({ params }) => ({ id: params.id }));
    get('/:id/weeks/:week', ({ params }) => params);
  });
  const mine = area('/songs/mine', ({ get }) => get('/', () => ({ mine: true })));
  const { request, signUp, services } = startTestServer({ areas: [songs, mine] });
  const { accessToken: token } = await signUp();
  const answerTo = async (path: string) => (await request('GET', path, { token })).data;
  assert.deepEqual(await answerTo('/songs/mine'), { mine: true });
  assert.deepEqual(await answerTo('/songs/a%2Fb'), { id: 'a/b' });
  assert.deepEqual(await answerTo('/songs/mine/weeks/2'), { id: 'mine', week: '2' });
  assert.throws(() => createApi(services, [songs, songs]), /answered twice/);
});

test("today is the member's, by the offset of their phone and the time they live in", async () => {
  const query = v.object({ offset: v.pipe(v.string(), v.transform(Number)) });
  const days = area('/days', ({ get, member, today, keepOffset }) => {
    get('/today', () => ({ date: today(member()) }));
    get('/arrive', { query }, ({ query: { offset } }) => {
      keepOffset(offset);
      return { date: today(member()) };
    });
  });
  const { request, signUp } = startTestServer({ areas: [days] });
  const [asha, other] = [await signUp(), await signUp()];
  const dateFrom = async (path: string, { accessToken: token } = asha) =>
    (await request<{ date: string }>('GET', `/days/${path}`, { token })).data.date;
  const letPass = (minutes: number) =>
    request('POST', '/test-controls/clock', { token: asha.accessToken, body: { minutes } });

  // It is 9:30 in India.
  await letPass(14 * 60 + 29);
  assert.equal(await dateFrom('today'), '2026-03-02');
  await letPass(1);
  assert.equal(await dateFrom('today'), '2026-03-03');
  assert.equal(await dateFrom('today', other), '2026-03-02');
  assert.equal(await dateFrom('arrive?offset=0'), '2026-03-02');
  assert.equal(await dateFrom('today'), '2026-03-02');

  const dateOnPhone = async (offset: string) => {
    const headers = { 'x-time-zone-offset': offset };
    const { data } = await request('GET', '/days/today', { token: asha.accessToken, headers });
    return data;
  };
  assert.deepEqual(await dateOnPhone('-330'), { date: '2026-03-03' });
  assert.deepEqual(await dateOnPhone('tomorrow'), { date: '2026-03-03' });
  assert.deepEqual(await dateOnPhone('600'), { date: '2026-03-02' });
});

test('several questions in one request are each answered as if they had come alone', async () => {
  const { request, signUp } = startTestServer();
  const { accessToken: token } = await signUp();
  const ask = (paths: string[], token?: string) =>
    request<{ status: number; body: string }[]>(
      'GET',
      `/several?${paths.map((path) => `of=${encodeURIComponent(path)}`).join('&')}`,
      { token },
    );
  const paths = ['/users/me', '/nutrition/summary?date=soon', '/nowhere', '/learn/articles'];
  const statuses = async (token?: string) => (await ask(paths, token)).data.map(({ status }) => status);
  assert.deepEqual(await statuses(token), [200, 422, 404, 200]);
  assert.deepEqual(await statuses(), [401, 401, 404, 401]);
  const { data } = await ask(paths, token);
  assert.deepEqual(JSON.parse(data[0]!.body), (await request('GET', '/users/me', { token })).data);
  const nested = ['/several?of=/users/me', '/users/../several?of=/users/me'];
  const inPieces = ['/progress-photos', '/workout-sessions'];
  assert.deepEqual(
    (await ask([...nested, ...inPieces, 'http://['], token)).data.map(({ status }) => status),
    [413, 413, 413, 413, 404],
  );
  const imageData = `data:image/jpeg;base64,/9j/${'A'.repeat(1_000_000)}`;
  await request('PUT', '/users/me/photo', { token, body: { imageData } });
  const askForPhotos = async (count: number) =>
    (await ask(Array<string>(count).fill('/users/me/photo'), token)).status;
  assert.deepEqual([await askForPhotos(10), await askForPhotos(30)], [200, 413]);
});

test('a change that comes behind several questions is made after all of them', async () => {
  let changes = 0;
  const changed = area('/changed', ({ get, post }) => {
    get('/', () => ({ changes }));
    post('/', () => {
      changes += 1;
    });
  });
  const { app, signUp } = startTestServer({ areas: [changed] });
  const { accessToken } = await signUp();
  const headers = { authorization: `Bearer ${accessToken}` };
  const asked = app.request('/api/several?of=/changed&of=/changed', { headers });
  await app.request('/api/changed', { method: 'POST', headers });
  const answer = { status: 200, body: '{"changes":0}' };
  assert.deepEqual([await (await asked).json(), changes], [[answer, answer], 1]);
});

test('nothing more is worked out for whoever has hung up', async () => {
  let asked = 0;
  const phone = new AbortController();
  const counted = area('/counted', ({ get }) => {
    get('/', () => {
      asked += 1;
      if (asked === 2) phone.abort();
      return {};
    });
  });
  const { app, signUp } = startTestServer({ areas: [counted] });
  const { accessToken } = await signUp();
  const ask = (path: string) =>
    app.request(path, { signal: phone.signal, headers: { authorization: `Bearer ${accessToken}` } });
  await ask(`/api/several?${'of=/counted&'.repeat(5)}`);
  await ask('/api/counted');
  assert.equal(asked, 2);
});
